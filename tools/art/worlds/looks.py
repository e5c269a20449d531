"""How a world looks from the town: its icon, the picture that invites there, its medal, and its stop in the car park.

`looks` draws all of them from what the world has already, so run it after the rest.
"""

import re

from stage import *

placed = 0


def place(p, name, x, y, scale=1, turn=0, flip=False):
    """Another picture of the game within this one, with its pivot at (x, y)."""
    global placed
    placed += 1
    with open(os.path.join(ART, name + ".svg"), encoding="utf-8") as file:
        head, body = re.match(r"(<svg[^>]*>)(.*)</svg>", file.read(), re.S).groups()
    width, height = (float(re.search(rf' {s}="([\d.]+)', head).group(1)) for s in ("width", "height"))
    pivot = re.search(r'data-pivot="([\d.-]+) ([\d.-]+)"', head)
    px, py = map(float, pivot.groups()) if pivot else (0.5, 0.5)
    for before in ('id="', r"url(#", 'href="#'):
        body = body.replace(before, f"{before}q{placed}-")
    p.add(f'<g transform="translate({num(x)} {num(y)}) rotate({turn}) scale({-scale if flip else scale} {scale}) translate({num(-px * width)} {num(-(1 - py) * height)})">{body}')
    p.end()


def at(p, x, y, scale, draw, turn=0):
    p.add(f'<g transform="translate({num(x)} {num(y)}) rotate({turn}) scale({scale})">')
    draw()
    p.end()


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


def medal(p, icon, ribbon):
    """The icon on a ribbon, and for once awake."""
    for s in (-1, 1):
        p.solid(chunk(f"{165 + s * 10},150:0 {165 + s * 54},150:0 {165 + s * 120},4:4 {165 + s * 58},4:4"), ribbon, edge=6, line=6,
                inside=lambda: p.stroke(f"M{165 + s * 32} 150L{165 + s * 89} 0", "#FFD257", 12))
    p.solid(oval(165, 238, 148), GOLD, edge=10, line=7)
    p.fill(oval(165, 238, 126), GOLD.shade, .5)
    p.line = 2
    at(p, 165, 238, 4.1, lambda: at(p, -32, -32, 1, lambda: icon(p, True)))


def stop(p, icon, frame):
    """A bus stop; whatever goes there stands beside it. The time is written into its window."""
    p.shadow(170, 428, 150, 14)
    for x in (62, 278):
        p.solid(box(x - 10, 150, 20, 278, 4), STEEL, edge=5, line=7)
        p.solid(box(x - 22, 412, 44, 18, 6), DARKSTEEL, edge=4, line=6)
    p.solid(box(12, 150, 316, 172, 20), frame, edge=9, line=8)
    p.solid(box(34, 172, 272, 128, 12), Tone(*["#120E2C"] * 4), edge=0, line=6)
    for i in range(9):
        for y in (161, 311):
            p.fill(oval(36 + i * 33.5, y, 5.5), "#FFE9A0" if (i + y) % 2 else "#FFC24D")
    p.line = 3
    at(p, 170, 84, 2.5, lambda: at(p, -32, -32, 1, lambda: icon(p, False)))


def looks(world, icon, ribbon, frame, far, sign, landmark, sky, soil, deep, ore, crew, floor=None):
    """`icon(p, glad)` is drawn on 64 by 64. `ore` and the two of the `crew` are names of this world's pictures."""
    if not wanted("looks"):
        return
    thing(f"icons/worlds/{world}", 64, 64, lambda p: icon(p, False), 3)
    thing(f"ui/worlds/{world}/launch", 640, 660, lambda p: launch(p, world, far, sign, landmark, sky, soil, deep, ore, crew, floor and (lambda: floor(p))), 0)
    thing(f"ui/worlds/{world}/medal", 330, 400, lambda p: medal(p, icon, ribbon), 6)
    thing(f"worlds/{world}/stop", 340, 440, lambda p: stop(p, icon, frame), 7, pivot="0.5 0.025")
