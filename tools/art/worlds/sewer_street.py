#!/usr/bin/env python3
"""Writes who passes by in Sewer City, assets/art/worlds/sewer/people, as townspeople.py does at home."""

from sewer import *
from townspeople import draw_people


def bathing_cap(p, look):
    """Took the long slide."""
    p.solid("M-47 -6Q-52 -58 2 -58T49 -14Q0 -30 -47 -6Z", tone(look["hatColour"], .5), edge=6, inside=lambda: [p.fill(oval(x, y, 5), WHITE) for x, y in ((-34, -24), (-16, -42), (8, -48), (30, -38), (-8, -28), (16, -32))])
    p.stroke("M-50 18V-66", INK, 15)
    p.stroke("M-50 18V-66", "#FFB02E", 7)
    p.solid(box(0, -20, 50, 30, 12), tone("#E5604D", .5), edge=3, line=5)
    p.solid(box(7, -14, 36, 18, 7), ICE, edge=1.5, line=4)
    p.fill(oval(18, -4, 4, 6) + oval(34, -4, 4, 6), INK)


STROLLERS = {
    "bather": dict(skin="pale", shirt="#F8F0E3", trousers="#F9C9A2", boots="#8FDB34", hat=bathing_cap, hatColour="#5FC4E0", hair="#8A4B27", face=m.handlebar, eyes=no_eyes, clothes=m.stripes("#E5604D"), apron=m.swim_ring,
                   size=(1.14, .98), lift=74, walk=dict(arms=((-50, -34), (50, 66)), lean=-3), stand=dict(arms=((-46, 20), (60, 150)))),
}


if __name__ == "__main__":
    draw_people("worlds/sewer/people", STROLLERS, sys.argv[1:])
