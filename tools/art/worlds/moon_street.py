#!/usr/bin/env python3
"""Writes who passes by on the moon, assets/art/worlds/moon/people, as townspeople.py does at home."""

from moon import *
from townspeople import draw_people


def cardboard_rocket(p, look):
    """One small step, and then home for tea."""
    card = tone("#D9A86A", .5)
    for d in ("-40,30:0 -84,70 -80,108:0 -40,84:0", "44,30:0 86,66 88,106:0 44,84:0"):
        p.solid(blob(d), RED, edge=5, line=5.5)
    p.solid("M-50 92V-20C-50 -76 -20 -112 4 -132C28 -112 58 -76 58 -20V92Z", card, edge=8, line=6, inside=lambda: (
        p.fill("M-60 -62H70V-140H-60Z", p.gradient("#F2745C", "#D9503F")),
        p.fill(box(-60, 62, 130, 11), card.shade, .5),
        p.fill(chunk("-44,30 -12,26 -10,38 -42,42", 2), "#F4EBDD", .8)))
    p.solid(oval(12, -8, 39), STEEL, edge=4, line=5)
    p.solid(oval(12, -8, 29), tone("#DFA06E", .45), edge=0, line=4.5, inside=lambda: (
        p.fill(blob("-22,-22 -6,-44 34,-40 46,-16:0 20,-26"), "#4A3530"), p.fill(oval(-2, 6, 7, 5) + oval(30, 6, 6, 5), "#F07F6A", .5)))
    dots(p, 4, -10)
    p.stroke("M8 6q8 7 16 0", INK, 4)


STROLLERS = {
    "rocket-boy": dict(masked(cardboard_rocket, shirt="#5FB8F2", trousers="#4A5B8F", boots="#FFC94A") | dict(skin="tan"), size=(.74, .76), lift=70,
                       walk=dict(arms=((-44, -30), (44, 60))), stand=dict(arms=((-56, -40), (60, 76)))),
}


if __name__ == "__main__":
    draw_people("worlds/moon/people", STROLLERS, sys.argv[1:])
