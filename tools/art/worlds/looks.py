"""How a world looks from the town: its icon, its medal, and the picture that invites there.

`looks` draws all of them from what the world has already, so run it after the rest.
"""

from stage import *


def at(p, x, y, scale, draw, turn=0, line=None, flip=False, mirror=False):
    """Another drawing within this one: what it calls (0, 0) lies on (x, y). It may have an outline of its own."""
    own = p.line
    p.line = line or own
    p.add(f'<g transform="translate({num(x)} {num(y)}) rotate({turn}) scale({-scale if flip else scale} {-scale if mirror else scale})">')
    draw()
    p.end()
    p.line = own


def launch(p, world, far, sign, landmark, sky, soil, deep, ore, crew, floor=None):
    """Its upper edge is plain sky, its lower one what the world is made of: the window goes on in these two colours."""
    p.add('<g transform="scale(0.86) translate(-716 -258)">')
    far(p)
    if sign:
        sign(p)
    p.end()
    p.fill(box(0, 0, 640, 150), p.gradient(f"{sky}/1", f"{sky}/0"))
    p.solid("M-30 700V520Q320 400 670 520V700Z", soil, edge=9, line=0, inside=floor)
    p.line = 7
    at(p, 534, 522, .64, lambda: at(p, -1352, -1200, 1, lambda: landmark(p)), 6)
    p.shadow(322, 612, 150, 17)
    place(p, f"worlds/{world}/ores/{ore}", 316, 514, .86)
    for name, x, y, flip in zip(crew, (132, 505), (612, 616), (False, True)):
        place(p, f"worlds/{world}/miners/{name}/hit-{5 if flip else 1}", x, y, 1.02, 0, flip)
    edge = "M-20 700V640" + "".join(f"q20 {12 if i % 2 else 30} 54 {(-6, 8)[i % 2]}" for i in range(13)) + "V700Z"
    p.fill(edge, INK, extra=' transform="translate(0 -5)"')
    p.fill(edge, deep)


def looks(world, icon, far, sign, landmark, sky, soil, deep, ore, crew, floor=None, below=None):
    """`icon(p, glad)` is drawn on 64 by 64; glad, it is the medal. `ore` and the two of the `crew` are names of this world's
    pictures. `below` draws what lies in the ground, near the edges of 640 by 460."""
    if not wanted("looks"):
        return
    thing(f"icons/worlds/{world}", 64, 64, lambda p: icon(p, False), 3)
    thing(f"ui/worlds/{world}/medal", 260, 260, lambda p: at(p, 0, 0, 260 / 64, lambda: icon(p, True)), 2)
    thing(f"ui/worlds/{world}/launch", 640, 660, lambda p: launch(p, world, far, sign, landmark, sky, soil, deep, ore, crew, floor and (lambda: floor(p))), 0)
    if below:
        thing(f"ui/worlds/{world}/below", 640, 460, below)
