#!/usr/bin/env python3
"""Writes who passes by in the Clone Lab, assets/art/worlds/lab/people, as townspeople.py does at home."""

from lab import *
from townspeople import draw_people


def no_head(p, look, *_):
    """The serum works. Now for the one that undoes it."""
    p.solid(blob("-40,44:0 -34,26 0,20 36,26 44,42:0 20,58 -20,58"), tone(PINK), edge=5, line=5.5, inside=lambda: p.stroke("M-40 40Q0 50 44 38", "#FFFFFF", 5, .8))
    p.solid(blob("-38,46:0 -84,40 -98,62:0 -78,60 -92,80:0 -50,70 -34,58"), tone(PINK), edge=4, line=5)
    p.add('<g transform="translate(0 2)">')
    m.shades(p, False, False)
    p.end()
    hat = tone("#8C6FD0", .45)
    p.solid(blob("-40,-36:0 -38,-76 -12,-86 6,-76 28,-82 38,-44:0"), hat, edge=5, line=6, inside=lambda: p.fill(box(-50, -56, 100, 13), INK))
    p.solid(blob("-66,-34 -34,-46 32,-50 70,-28 42,-28 0,-34 -46,-22"), hat, edge=4, line=5.5)


STROLLERS = {
    "nobody": dict(skin="#F4F1F6", shirt="#E8C98A", trousers="#6B5B8F", boots="#3B4058", head=no_head, clothes=m.trench, size=(1, 1.1), apron=m.skirt("#E8C98A", 208, None, 2),
                   walk=dict(), stand=dict(arms=((40, 150), (10, 20)))),
}


if __name__ == "__main__":
    draw_people("worlds/lab/people", STROLLERS, sys.argv[1:])
