"""The miners of other worlds: the common build of the street's own, with heads, tools and habits from elsewhere."""

import os
import sys

sys.path.append(os.path.join(os.path.dirname(__file__), ".."))

from hand import *
from miners import canvas, human, nothing, STAND, PICK, AXE, CALM, PAN, HOP, HACK, LUNGE, swing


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


def card(p, draw, face):
    """Who looks at the player from his card."""
    def portrait():
        p.add(f'<g transform="translate(64 70) scale(0.7) translate({-face[0]} {-face[1]})">')
        draw(p, None)
        p.end()
    p.solid(oval(64, 64, 58), Tone("#FFF3D6", "#BFE6F5", "#7AB3DC", "#5B8FBF"), edge=5, inside=portrait)


def draw_crew(folder, miners, faces={}):
    """What the shop shows, the six frames of the blow, and the card; the names after the script's own pick some. `faces` are
    the places of those who are lower than others, or stand beside themselves."""
    for name, draw in miners.items():
        if len(sys.argv) > 1 and name not in sys.argv and "miners" not in sys.argv:
            continue
        for i in (None, 0, 1, 2, 3, 4, 5):
            p = canvas()
            draw(p, i)
            p.end()
            p.save(f"{folder}/{name}/" + ("stand" if i is None else f"hit-{i + 1}"))
        p = Picture(128, 128, 5.2)
        card(p, draw, faces.get(name, (8, -128)))
        p.save(f"icons/cards/{folder.split('/')[1]}/{name}")


def worker(look, poses=PICK, at=(0, 0), size=1.0):
    """Somebody of the common build who hits in these poses."""
    def draw(p, i):
        human({**look, "frame": i or 0}, dict(STAND if i is None else poses[i]), at, size)(p)
    return draw
