#!/usr/bin/env python3
"""Writes who passes by in the Wild West, assets/art/worlds/west/people, as townspeople.py does at home."""

from west import *
from townspeople import draw_people, post_bag


def rider_hat(p, look):
    p.solid(blob("-40,-60:0 -72,-84 -84,-120:0 -44,-108 -22,-66"), PAPER, edge=4, line=5)
    m.cowboy(p, look)


def saddle(p, look, top):
    """The pony has the day off."""
    leather = tone("#B5652F", .5)
    p.solid(blob(f"86,{top + 4}:0 62,{top - 16} 44,{top - 4} 42,{top + 30} 30,{top + 58} 50,{top + 66} 88,{top + 60}:0"), leather, edge=5, line=5.5)
    p.solid(blob(f"60,{top - 8} 48,{top - 30} 64,{top - 36} 76,{top - 12}"), leather, edge=3, line=5)
    p.stroke(f"M50 {top + 50}V{top + 74}", INK, 12)
    p.stroke(f"M50 {top + 50}V{top + 74}", DARKWOOD.lit, 5)
    p.stroke(oval(50, top + 84, 9), INK, 10)
    p.stroke(oval(50, top + 84, 9), GOLD.top, 4)


STROLLERS = {
    "courier": dict(skin="tan", shirt="#FFC65C", trousers="#5B7FB8", boots="#5E3A20", hat=rider_hat, hatColour="#A83F38", hair="#4A3530", back=people.mop, face=people.freckles, behind=saddle, apron=post_bag,
                    size=(.96, 1.04), swing=48, lift=78, walk=dict(lean=10), stand=dict(arms=((30, -50), (36, -40)), lean=18, effort=True)),
}


if __name__ == "__main__":
    draw_people("worlds/west/people", STROLLERS, sys.argv[1:])
