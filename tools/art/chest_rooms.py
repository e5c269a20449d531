#!/usr/bin/env python3
"""Writes the places where chests are opened, assets/art/ui/chest-rooms, 960 by 1600 with the screen in the middle.

The vault lies deep in the mine. Its walls are drawn in pure red and its floor in pure green, so that each kind of chest
has a vault in its own colours. Planets and galaxies are opened under the stars, on some moon.
"""

import random

from hand import *

W, H = 960, 1600
GROUND = 1010  # where wall and floor meet


def red(share):
    return f"#{round(255 * share):02X}0000"


def green(share):
    return f"#00{round(255 * share):02X}00"


def facets(p, rnd, colour, area, size, low, high, count):
    x0, y0, x1, y1 = area
    for _ in range(count):
        x, y, r = rnd.uniform(x0, x1), rnd.uniform(y0, y1), rnd.uniform(size * 0.6, size * 1.4)
        corners = " ".join(f"{x + r * rnd.uniform(.7, 1.1) * math.cos(a)},{y + r * rnd.uniform(.5, .8) * math.sin(a)}"
                           for a in (i * math.tau / 6 + rnd.uniform(-.3, .3) for i in range(6)))
        p.fill(chunk(corners, 10), colour(rnd.uniform(low, high)))


def post(p, x, s):
    wood = tone("#7A5340", 0.25)

    def grain():
        p.fill(chunk(f"{x + 14 * s},250 {x + 44 * s},250 {x + 44 * s},{GROUND + 44} {x + 18 * s},{GROUND + 44}", 6), wood.shade, 0.6)
        p.stroke(f"M{x - 6} 420V640M{x + 6} 700V880M{x - 14} 930V990", wood.shade, 5)
    p.solid(chunk(f"{x - 34},230 {x + 34},230 {x + 40},{GROUND + 44} {x - 40},{GROUND + 44}", 8), wood, inside=grain)
    p.solid(chunk(f"{x - 44},516 {x + 44},516 {x + 45},558 {x - 45},558", 6), DARKSTEEL, edge=5)
    for dx in (-26, 26):
        p.fill(oval(x + dx, 537, 6), STEEL.lit)


def beam(p):
    wood = tone("#86604A", 0.3)
    p.solid(chunk("40,190 920,176 924,262 38,270", 10), wood,
            inside=lambda: p.stroke("M180 226L420 220M520 216L760 212M250 246L330 244", wood.shade, 5))


def lantern(p, x, y):
    p.fill(oval(x, y + 40, 190), p.gradient("#FFD98A/0.5", "#FFD98A/0", "out"))
    p.stroke(f"M{x} 262V{y}", INK, 7)
    p.solid(chunk(f"{x - 26},{y + 16} {x + 26},{y + 16} {x + 32},{y + 76} {x - 32},{y + 76}", 8), tone("#FFE9A8"), edge=0)
    p.fill(blob(f"{x},{y + 24}:0 {x + 14},{y + 50} {x},{y + 70} {x - 14},{y + 50}"), "#FF9F3A")
    p.stroke(f"M{x - 14} {y + 18}V{y + 76}M{x + 14} {y + 18}V{y + 76}", INK, 4)
    p.solid(chunk(f"{x - 30},{y - 2} {x + 30},{y - 2} {x + 38},{y + 20} {x - 38},{y + 20}", 6), DARKSTEEL, edge=4, line=7)
    p.solid(chunk(f"{x - 40},{y + 74} {x + 40},{y + 74} {x + 36},{y + 94} {x - 36},{y + 94}", 6), DARKSTEEL, edge=4, line=7)


def pickaxe(p, x, y, turn, scale):
    """One that nobody put away: it stands on its handle, which begins at (x, y)."""
    p.add(f'<g transform="translate({x} {y}) rotate({turn}) scale({scale})">')
    p.solid(chunk("-13,0 13,0 10,-262 -10,-262", 6), WOOD, edge=5)
    p.solid(blob("-112,-186:0 -72,-232 -22,-254:0 22,-254:0 72,-232 112,-186:0 64,-206 22,-212:0 -22,-212:0 -64,-206"), STEEL, edge=6)
    p.solid(box(-23, -264, 46, 60, 8), DARKSTEEL, edge=5)
    p.end()


def sacks(p, x, s):
    """What was stored here long ago, and who lives in it."""
    for dx, dy, r, colour in ((-30, 0, 66, "#8A7253"), (52, 14, 56, "#9C8260"), (10, -56, 50, "#AD916B")):
        cx, cy = x + dx * s, GROUND - 6 + dy
        p.solid(chunk(f"{cx - r * .16},{cy - r * .6} {cx - r * .42},{cy - r * 1.12} {cx - r * .05},{cy - r * 1.0} {cx + r * .44},{cy - r * 1.14} {cx + r * .2},{cy - r * .6}", 7),
                tone(colour, 0.3), edge=4)
        p.solid(blob(f"{cx - r},{cy + r * .5} {cx - r * .8},{cy - r * .3} {cx - r * .2},{cy - r * .75}:0 {cx + r * .25},{cy - r * .75}:0 {cx + r * .85},{cy - r * .25} {cx + r},{cy + r * .5}"), tone(colour, 0.3))
        p.stroke(f"M{cx - r * .24} {cy - r * .68}H{cx + r * .28}", "#D8C49A", 8)


def eyes(p, x, y):
    for dx in (0, 24):
        p.fill(oval(x + dx, y, 8, 10), "#FFE58A")
        p.fill(oval(x + dx + 2, y + 1, 3, 5), DEEP)


def rails(p):
    for i, y in enumerate((1100, 1190, 1310, 1460)):
        w = 330 + i * 70
        p.fill(chunk(f"{480 - w},{y} {480 + w},{y} {480 + w * 1.03},{y + 18 + i * 6} {480 - w * 1.03},{y + 18 + i * 6}", 8), green(0.70))


def vault(p):
    rnd = random.Random(7)
    p.fill(box(0, 0, W, H), red(0.80))
    facets(p, rnd, red, (0, 120, W, GROUND), 90, 0.74, 0.92, 90)
    facets(p, rnd, red, (120, 300, W - 120, GROUND - 100), 46, 0.84, 1.0, 26)
    p.fill(f"M0 {GROUND}Q240 {GROUND - 26} 480 {GROUND - 6}T{W} {GROUND - 8}V{H}H0Z", green(0.90))
    facets(p, rnd, green, (0, GROUND + 60, W, H), 80, 0.80, 0.98, 46)
    rails(p)
    p.fill(f"M0 {GROUND - 2}Q240 {GROUND - 28} 480 {GROUND - 8}T{W} {GROUND - 10}V{GROUND + 22}Q480 {GROUND} 0 {GROUND + 26}Z", green(0.6))
    # The two pure colours must not touch: where they mix, neither would be changed.
    p.stroke(f"M-10 {GROUND}Q240 {GROUND - 26} 480 {GROUND - 6}T{W + 10} {GROUND - 8}", "#40384A", 9)
    p.fill("M0 0H960V176L900 176L60 190H0Z", red(0.45))
    eyes(p, 620, 128)
    sacks(p, 296, 1)
    post(p, 200, 1)
    post(p, 760, -1)
    beam(p)
    lantern(p, 208, 330)
    lantern(p, 752, 372)
    pickaxe(p, 670, 1030, 10, 0.87)


def space(p):
    rnd = random.Random(11)
    p.fill(box(0, 0, W, H), p.gradient("#1B1A4A", "#4A2F7E"))
    for d, colour in (("-80,420 200,300 420,380 700,220 1040,300 1040,480 720,460 480,600 200,520 -80,640", "#7A4FC0/0.55"),
                      ("-80,760 240,640 520,740 760,600 1040,680 1040,820 760,800 500,900 200,840 -80,920", "#3F7FC9/0.45")):
        colour, alpha = colour.split("/")
        p.fill(blob(d), colour, float(alpha))
    for _ in range(170):
        x, y, r = rnd.uniform(0, W), rnd.uniform(0, H), rnd.choice((1.6, 2.2, 2.2, 3.4))
        p.fill(oval(x, y, r), rnd.choice((WHITE, "#FFF3C4", "#BFE6F5")), round(rnd.uniform(0.4, 0.95), 2))
    for x, y, r in ((220, 210, 20), (770, 150, 15), (690, 560, 13), (150, 640, 12)):
        p.fill(f"M{x} {y - r}Q{x + 2} {y - 2} {x + r} {y}Q{x + 2} {y + 2} {x} {y + r}Q{x - 2} {y + 2} {x - r} {y}Q{x - 2} {y - 2} {x} {y - r}Z", WHITE)
    p.stroke("M600 402Q700 300 866 300", "#F7D28A", 16, 0.5)  # a neighbour, with its ring
    p.solid(oval(736, 352, 74), tone("#D98A5F"), edge=12, line=0)
    p.stroke("M600 402Q740 424 866 300", "#F7D28A", 16, 0.9)
    p.solid(oval(206, 430, 38), tone("#6FC7B5"), edge=8, line=0)
    shapes = random.Random(3)
    ground = f"M-60 {GROUND + 60}Q480 {GROUND - 130} 1020 {GROUND + 60}V{H + 40}H-60Z"
    p.solid(ground, Tone("#B9AEE6", "#8D82C8", "#5B5298", "#5B5298"), edge=14, line=0, inside=lambda: (
        facets(p, shapes, lambda v: mix("#5B5298", "#9C92D4", v), (0, GROUND + 90, W, H), 80, 0.3, 0.75, 40)))
    for x, y, rx in ((200, 1076, 70), (770, 1110, 88), (560, 1030, 34), (120, 1330, 96), (850, 1390, 110), (420, 1480, 80)):
        p.fill(oval(x, y, rx, rx * 0.27), "#4E4686")
        p.fill(oval(x + rx * 0.08, y + rx * 0.07, rx * 0.86, rx * 0.19), "#6A60A6")


def shade(p):
    """Lies over either: all eyes on the chest."""
    p.fill(box(0, 0, 240, 400), p.gradient("#1D2233/0", "#1D2233/0.8", "out"))


if __name__ == "__main__":
    for name, draw in (("vault", vault), ("space", space)):
        picture = Picture(W, H, 8, scale="1")
        draw(picture)
        picture.save("ui/chest-rooms/" + name)
    picture = Picture(240, 400, 8, scale="0.5")
    shade(picture)
    picture.save("ui/chest-rooms/shade")
