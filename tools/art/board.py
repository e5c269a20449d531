#!/usr/bin/env python3
"""Writes the portraits of the company's board, assets/art/ui/board: those who show the player around.

Each looks out of a frame of his own colour. A new member is an entry in BOARD, and one in `boardMembers` of
assets/data/container.json.
"""

from visitors import *

SIDE = 176


def wrench(p):
    p.solid(box(-6, -44, 12, 62, 5), STEEL, edge=2, line=5)
    p.solid("M-18 -70L-8 -58H8L18 -70Q26 -48 8 -40H-8Q-26 -48 -18 -70Z", STEEL, edge=2.5, line=5)


def microphone(p):
    p.solid(box(-6, -34, 12, 50, 4), BLACK, edge=2, line=4.5)
    p.solid(oval(0, -46, 15, 17), STEEL, edge=3, line=5, inside=lambda: p.stroke("M-18 -50H18M-18 -42H18M-6 -66V-26M6 -66V-26", "#7D879C", 2))


# Who they are, and the colour behind them.
BOARD = {
    "assistant": ("#8AD4F0", folk("tan", "#F2745C", "#3F5573", fringe, "#7A3B2E", smile, back=ponytail, eyes=glasses, clothes=plain, stand=dict(arms=((-6, 14), (8, 22))))),
    "accountant": ("#B9E3A8", folk("pale", "#F4F1E8", "#3F4658", visor, "#5A3A2E", moustache, eyes=glasses, clothes=tie, stand=dict(arms=((-6, 14), (8, 22))))),
    "engineer": ("#FFD98A", folk("dark", "#4C9BEA", "#4A6FB5", helmet, "#2F2A3A", grin, hatColour="#FFC93F", tool=wrench, stand=dict(arms=((56, 74), (-8, 20)), held=58))),
    "lawyer": ("#C9B4E8", folk("pale", "#46508A", "#46508A", slick, "#3B3450", pencil_moustache, eyes=half_closed, clothes=sharp_suit, stand=dict(arms=((-6, 14), (8, 22))))),
    "investor": ("#F3B6A6", folk("pale", "#5B3F66", "#3B4058", top_hat, "#E9E6E1", handlebar, hatColour="#3B4058", clothes=tailcoat, zoom=0.83, stand=dict(arms=((-6, 14), (8, 22))))),
    "event-host": ("#FFE27A", folk("brown", "#EF6FA0", "#7C4DD0", quiff, "#C24E1A", huge_grin, eyes=shades, clothes=tie, tool=microphone, zoom=0.83, stand=dict(arms=((52, 84), (-8, 20)), held=30))),
}


def portrait_of(name, colour, look):
    p = Picture(SIDE, SIDE, 3)

    def member():
        p.fill(oval(SIDE * 0.4, SIDE * 0.36, SIDE * 0.44), "#FFFFFF", 0.35)
        zoom = look.get("zoom", 1)
        p.add(f'<g transform="translate({num(86 - 112 * zoom)} {num(SIDE - 196 * zoom)}) scale({zoom})">')
        person(p, look, legs=None, **look["stand"])
        p.end()

    p.solid(box(3, 3, SIDE - 6, SIDE - 6, 30), tone(colour, 0.5), edge=4, line=0, inside=member)
    p.stroke(box(3, 3, SIDE - 6, SIDE - 6, 30), INK, 5)
    p.save(f"ui/board/{name}")


if __name__ == "__main__":
    for name, (colour, look) in BOARD.items():
        portrait_of(name, colour, look)
