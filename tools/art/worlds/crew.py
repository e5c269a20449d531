"""The miners of other worlds: the common build of the street's own, with heads, tools and habits from elsewhere."""

import os
import sys

sys.path.append(os.path.join(os.path.dirname(__file__), ".."))

import cards
from hand import *
from miners import canvas, human, nothing, STAND, PICK, AXE, CALM, PAN, HOP, HACK, LUNGE, swing
from stage import part, rails, thing, wanted, without, SHAFT


def no_eyes(p, blink, effort):
    pass


def masked(hat, **look):
    """Somebody whose hat is his whole head."""
    return dict(dict(skin="pale", hair="#FFFFFF"), hat=hat, face=nothing, eyes=no_eyes, **look)


def dots(p, x, y, look=0):
    """A pair of plain eyes, the first at (x, y)."""
    for ex in (x, x + 22):
        p.fill(oval(ex, y, 5, 7), INK)
        p.fill(oval(ex - 1.5, y - 3, 1.8, 2.2), WHITE)


def limb(p, d, t, width):
    p.stroke(d, INK, width + 11)
    p.stroke(d, t.shade, width)
    p.add('<g transform="translate(-1.5 -2)">')
    p.stroke(d, t.top, width - 4)
    p.end()


def held(p, x, y, turn, tool):
    p.add(f'<g transform="translate({num(x)} {num(y)}) rotate({num(turn)})">')
    tool(p)
    p.end()


def between(values, i):
    """The value of a frame: at rest the first one's."""
    return values[i or 0]


def draw_crew(folder, miners):
    """What the shop shows, and the six frames of the blow; the names after the script's own pick some."""
    for name, draw in miners.items():
        if len(sys.argv) > 1 and name not in sys.argv:
            continue
        for i in (None, 0, 1, 2, 3, 4, 5):
            p = canvas()
            draw(p, i)
            p.end()
            p.save(f"{folder}/{name}/" + ("stand" if i is None else f"hit-{i + 1}"))


def worker(look, poses=PICK, at=(0, 0), size=1.0):
    """Somebody of the common build who hits in these poses."""
    def draw(p, i):
        human({**look, "frame": i or 0}, dict(STAND if i is None else poses[i]), at, size)(p)
    return draw


def draw_cards(world, miners, heads):
    """The pictures on their cards; `heads` as in cards.py, for those whose head is elsewhere."""
    for name, draw in miners.items():
        if wanted("cards"):
            cards.save(f"icons/cards/{world}/{name}", cards.portrait(lambda p, look, i: draw(p, i), None, *heads.get(name, (8, -128, .7))))


def draw_pieces(pictures):
    """Each has its name, its size, who draws it, how far its foot is above the lower edge, if it has one, and its outline."""
    for name, w, h, draw, foot, line in pictures:
        if wanted(name.rsplit("/", 1)[1]):
            scale = {"scale": 0.6} if w > 2040 and not name.startswith("far/") else {}
            thing(name, w, h, draw, line, **({} if foot is None else {"pivot": f"0.5 {foot / h:.3f}"}), **scale)


def draw_shaft(world, shaft, hole, left, x, y):
    """The shaft, drawn from the stage's (x, y), and again without its hole."""
    def placed(p):
        p.add(f'<g transform="translate({x} {y})">')
        shaft(p)
        p.end()

    def whole(p):
        p.shadow(380, 1238, 320, 18)
        placed(p)
        rails(p, left)
    if wanted("shaft"):
        part(f"worlds/{world}/shaft", SHAFT, whole, 8)
        part(f"worlds/{world}/shaft-front", SHAFT, lambda p: without(p, hole, placed), 8)


def draw_lamps(world, shaft, x, y):
    """What shines of the shaft at night."""
    def placed(p):
        p.add(f'<g transform="translate({x} {y})">')
        shaft(p)
        p.end()
    if wanted("lamps"):
        part(f"worlds/{world}/lamps", SHAFT, placed, 0)
