#!/usr/bin/env python3
"""Writes the cars that stand in the car park, assets/art/street/parked: small ones, with nobody in them, that look to
the left. Their owners are at work, or say so.
"""

from hand import *
from scenery import thing

WIDE, HIGH = 230, 170
ROAD = 150
GLAZED = Tone("#E3F6FF", "#A5D9F0", "#6DB2D6", "#4585AE")


def tyre(p, x, r=21, hub=STEEL):
    p.solid(oval(x, ROAD - r, r), tone("#4B5470", 0.3), edge=3.5, line=5)
    p.solid(oval(x, ROAD - r, r * 0.5), hub, edge=2, line=4)


def car(body, glass, paint, wheels=(58, 166), hub=STEEL, on_top=None, inside=None):
    """A body with its windows; then what makes it somebody's."""
    def draw(p):
        p.shadow(113, ROAD + 1, 104, 8)
        if on_top:
            on_top(p)
        colours = tone(paint, 0.5)

        def arches():
            for x in wheels:
                p.fill(oval(x, ROAD - 20, 28), INK)
            if inside:
                inside(p, colours)
        p.solid(body, colours, edge=6, line=6, inside=arches)
        for pane in glass:
            p.solid(chunk(pane, 7), GLAZED, edge=0, line=4.5, inside=lambda: p.fill("M40 110L90 30H106L56 110ZM130 110L176 30H186L140 110Z", WHITE, 0.4))
        p.solid(oval(17, 108, 6, 8), YELLOW, edge=1.5, line=4)
        p.solid(box(206, 100, 8, 14, 3), RED, edge=1, line=4)
        for x in (8, 196):
            p.solid(box(x, 126, 28, 10, 4), STEEL, edge=2, line=4)
        for x in wheels:
            tyre(p, x, hub=hub)
    return draw


MINI = blob("10,132:0 10,100 34,90 66,86 84,54 128,46 172,54 196,88 214,98 216,132:0")
HATCH = chunk("10,134:6 12,98:12 56,88:8 88,50:10 190,50:10 214,92:8 216,134:6")
VAN = chunk("10,134:6 12,92:12 42,78:8 64,30:12 208,30:12 216,60:8 216,134:6")


def flower_on_roof(p):
    p.stroke("M128 52Q124 30 130 14", "#47803F", 6)
    for a in range(6):
        p.solid(oval(130 + 11 * math.cos(a * math.tau / 6), 14 + 11 * math.sin(a * math.tau / 6), 7), tone("#FF9EBB", 0.5), edge=1, line=3.5)
    p.solid(oval(130, 14, 6), YELLOW, edge=1, line=3.5)


def surfboard(p):
    p.solid(blob("58,38 100,26 170,26 206,34 170,42 100,44"), tone("#FFD257", 0.5), edge=3, line=5, inside=lambda: p.stroke("M58 36H206", "#E5604D", 5))
    p.stroke("M100 42V56M168 42V56", INK, 6)


def pigeon(p):
    """He has been circling the car park for an hour."""
    p.solid(blob("118,30 136,14 158,18 178,26:0 160,38 134,42"), tone("#9AA3B5", 0.5), edge=3, line=4.5)
    p.solid(oval(124, 18, 11), tone("#7D879C", 0.5), edge=2, line=4.5)
    p.fill(oval(121, 16, 2.6), INK)
    p.solid(chunk("113,17 102,21 113,24", 1), YELLOW, edge=0, line=3.5)


def taxi_lamp(p):
    p.solid(box(118, 34, 42, 18, 5), PAPER, edge=2.5, line=5)
    p.fill(oval(139, 43, 4), "#F5B13D")


def chequers(p, colours):
    for i in range(12):
        p.fill(box(12 + i * 18, 100 + (i % 2) * 7, 18, 7), INK)


def patches(p, colours):
    p.fill(chunk("104,96 132,94 134,118 106,120", 3), "#9AD1EC")
    p.fill(chunk("176,64 198,62 200,82 178,84", 3), "#F2B33D")
    p.stroke("M104 96l-4 -3M132 94l4 -4M134 118l4 4M106 120l-4 4", WHITE, 3)


def curtains(p, colours):
    p.fill(box(0, 106, 230, 9), WHITE, 0.85)


def covered(p):
    """Nobody has ever seen what is below it."""
    p.shadow(113, ROAD + 1, 104, 8)
    for x in (58, 166):
        tyre(p, x)
    cloth = tone("#B9A7DE", 0.5)
    p.solid(blob("4,138:0 8,100 40,84 74,78 90,46 134,38 180,48 204,86 222,104 226,138:0 208,130 190,140 168,130 146,141 124,131 100,141 78,130 54,140 30,131"), cloth, edge=7, line=6,
            inside=lambda: p.stroke("M74 78Q96 92 90 130M180 48Q168 90 178 132M40 84Q44 110 34 130M134 38Q130 90 136 130", cloth.shade, 5))
    p.solid(chunk("96,100 124,98 126,118 98,120", 3), PAPER, edge=2, line=4)
    p.fill("M104 113a7 7 0 1 1 12 -6q-6 2 -6 5", INK)


def scooter(p):
    p.shadow(113, ROAD + 1, 72, 7)
    tyre(p, 66, 19)
    tyre(p, 158, 19)
    paint = tone("#5BC2B0", 0.5)
    p.stroke("M70 122L86 64L72 58", INK, 13)
    p.stroke("M70 122L86 64L72 58", STEEL.top, 5)
    p.solid(blob("80,84:0 94,84 96,116 124,120 132,92 166,90 184,108 182,128:0 84,130 72,116"), paint, edge=5, line=6)
    p.solid(box(122, 78, 52, 15, 7), DARKWOOD, edge=3, line=5)
    p.solid(oval(78, 76, 10), YELLOW, edge=2, line=4.5)
    p.solid("M130 80Q130 52 152 52Q174 52 174 80Z", RED, edge=4, line=5, inside=lambda: p.fill(box(120, 64, 60, 8), WHITE))


PARKED = {
    "mini": car(MINI, ("82,84 96,60 124,54 124,86", "136,86 136,54 162,60 180,86"), "#E5604D", on_top=flower_on_roof),
    "surfer": car(HATCH, ("72,88 94,60 124,60 124,90", "136,90 136,60 182,60 196,90"), "#4C9BEA", on_top=surfboard),
    "taxi": car(HATCH, ("72,88 94,60 124,60 124,90", "136,90 136,60 182,60 196,90"), "#F7B93A", on_top=taxi_lamp, inside=chequers),
    "patched": car(MINI, ("82,84 96,60 124,54 124,86", "136,86 136,54 162,60 180,86"), "#8CC152", on_top=pigeon, inside=patches, hub=DARKWOOD),
    "camper": car(VAN, ("50,82 72,42 98,42 98,84", "112,84 112,44 150,44 150,84", "162,84 162,44 202,44 204,84"), "#F08A5D", inside=curtains, hub=PAPER),
    "covered": covered,
    "scooter": scooter,
}


if __name__ == "__main__":
    for name, draw in PARKED.items():
        thing(name, WIDE, HIGH, draw, HIGH - ROAD, "street/parked/", 6)
