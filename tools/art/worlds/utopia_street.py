#!/usr/bin/env python3
"""Writes who passes by in Utopia, assets/art/worlds/utopia/people, as townspeople.py does at home."""

from utopia import *
from townspeople import draw_people


def lion_head(p, look):
    mane, fur = tone("#E8896A", .5), tone("#FFD27A", .5)
    p.solid("M-34 46A24 24 0 0 1 -66 16A24 24 0 0 1 -72 -26A26 26 0 0 1 -42 -62A27 27 0 0 1 4 -78A26 26 0 0 1 46 -56A20 20 0 0 1 54 -24L40 44Z", mane, edge=8, line=6)
    for x in (-22, 24):
        p.solid(oval(x, -46, 12), fur, edge=3, line=5)
    p.solid(blob("0,-44 32,-36 48,-10 60,8 56,28 30,40 0,42 -24,34 -34,6 -28,-30"), fur, edge=6)
    p.fill(blob("24,12 56,4 60,24 34,38 20,30"), "#FFF6E0")
    p.solid(blob("42,0:0 62,0 56,13 46,11"), ROSE, edge=2, line=4.5)
    dots(p, 10, -10)
    p.stroke("M52 14Q48 28 32 24", INK, 4)


def lion_tail(p, look, top):
    tube(p, f"M84 {top + 52}C40 {top + 76} 26 {top + 40} 14 {top + 10}", "#FFD27A", 10, 7)
    p.solid(blob(f"14,{top + 18} -4,{top + 4} 6,{top - 22}:0 28,{top - 4}"), tone("#E8896A", .5), edge=3, line=5)


def lamb(p):
    """Lies down with him. He reads to it."""
    p.solid("M-34 4A18 18 0 0 1 -36 -28A20 20 0 0 1 -4 -40A19 19 0 0 1 26 -28A16 16 0 0 1 24 4Z", MARBLE, edge=5, line=5.5)
    p.solid(blob("18,-46 40,-50 52,-36 46,-20 28,-18 16,-28"), tone("#F2C9B0", .5), edge=3, line=5)
    p.solid(blob("16,-50 2,-56 -2,-44 14,-38"), tone("#F2C9B0", .5), edge=2, line=4.5)
    p.fill(oval(34, -38, 3.5, 5), INK)


STROLLERS = {
    "lion": dict(masked(lion_head, shirt="#A2EBBE", trousers="#FFD27A", boots="#FFD27A", behind=lion_tail, clothes=cardigan, tool=lamb) | dict(skin="#FFD27A"), size=(1.12, 1.04), swing=32,
                 walk=dict(arms=((34, 84), (44, 90)), held=0, lean=-3), stand=dict(arms=((34, 84), (44, 90)), held=-6, lean=-5)),
}


if __name__ == "__main__":
    draw_people("worlds/utopia/people", STROLLERS, sys.argv[1:])
