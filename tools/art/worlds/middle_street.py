#!/usr/bin/env python3
"""Writes who passes by in the Middle Ages, assets/art/worlds/middle/people, as townspeople.py does at home."""

from middle import *
from townspeople import draw_people


def pillory(p, look):
    """They let him out at weekends."""
    m.fringe(p, look)
    p.add('<g transform="rotate(-4 0 48)">')
    p.solid(box(-88, 32, 186, 36, 6), WOOD, edge=5, line=6, inside=lambda: (p.stroke("M-90 44H100M-60 58H60", WOOD.shade, 3, .7), p.fill(box(-88, 48, 190, 4), INK)))
    for x in (-66, 76):
        p.solid(oval(x, 50, 13), tone(people.SKINS[look["skin"]], .45), edge=2, line=5)
    for x in (-40, 50):
        p.solid(box(x - 6, 28, 12, 44, 3), DARKSTEEL, edge=2, line=4.5)
    p.end()


def patched(p, look, top):
    m.plain(p, look, top)
    p.fill(chunk(f"84,{top + 16} 106,{top + 14} 108,{top + 34} 86,{top + 36}", 2), "#D2404A")


STROLLERS = {
    "pilloried": dict(skin="pale", shirt="#8FB06A", trousers="#8A6248", hat=pillory, hair="#B5652F", face=m.tooth, clothes=patched,
                      walk=dict(arms=((-30, -160), (30, 160))), stand=dict(arms=((-30, -160), (30, 160)))),
}


if __name__ == "__main__":
    draw_people("worlds/middle/people", STROLLERS, sys.argv[1:])
