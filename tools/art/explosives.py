#!/usr/bin/env python3
"""Writes what goes off: explosives for the street and as icons, the cart that brings them, and the bangs.

An explosive is drawn once, 160 units square, and becomes both pictures. A new one is one entry in EXPLOSIVES.
"""

import random

from hand import *

FUSE = "#E8D3A8"


def fuse(p, d, x, y):
    """Shorter than one would like."""
    p.stroke(d, INK, 13)
    p.stroke(d, FUSE, 5)
    p.fill(oval(x, y, 21), p.gradient("#FFC95C/0.8", "#FFC95C/0", "out"))
    star = " ".join(f"{x + r * math.cos(i * math.pi / 6)},{y + r * math.sin(i * math.pi / 6)}" for i, r in enumerate((17, 7) * 6))
    p.fill(chunk(star, 1), "#FF8A34")
    p.fill(oval(x, y, 6), "#FFF2B8")


def dynamite(p):
    """Wrapped as a present, so that it's a surprise."""
    fuse(p, "M80 34Q84 10 110 16", 114, 17)
    for x, y in ((36, 36), (104, 34), (66, 26)):
        p.solid(box(x - 8, y, 36, 116, 8), RED, edge=6, line=8)
        p.fill(oval(x + 10, y + 9, 11, 4.5), "#FFD9C8")
    p.solid(box(18, 84, 124, 24, 6), YELLOW, edge=4, line=8)
    p.solid(blob("80,96:0 48,66 36,80 40,104 56,112"), YELLOW, edge=4, line=7)
    p.solid(blob("80,96:0 112,66 124,80 120,104 104,112"), YELLOW, edge=4, line=7)
    p.solid(box(70, 84, 20, 24, 7), YELLOW, edge=3, line=7)


def keg(p):
    """Somebody lives in it. He has been told."""
    fuse(p, "M104 40Q116 16 134 26", 137, 28)

    def staves():
        p.stroke("M44 20Q36 80 44 150M68 20V150M92 20V150M116 20Q124 80 116 150", WOOD.shade, 5)
        p.fill(box(0, 48, 160, 14), DARKSTEEL.top)
        p.fill(box(0, 116, 160, 14), DARKSTEEL.top)
        p.fill(oval(80, 89, 20), "#E5604D")
        p.fill(blob("80,102 68,96 70,84 78,74:0 84,84 92,82:0 92,96"), "#FFD257")
    p.solid("M30 40Q8 92 30 146Q80 160 130 146Q152 92 130 40Z", WOOD, edge=8, line=8, inside=staves)
    p.solid(oval(80, 40, 50, 14), DARKWOOD, edge=4, line=8)
    p.solid(oval(62, 30, 17, 15), GREY, edge=4, line=6)
    for x in (50, 74):
        p.solid(oval(x, 18, 8), GREY, edge=2, line=5)
    for x in (57, 68):
        p.fill(oval(x, 28, 2.6), INK)
    p.fill(oval(63, 35, 3), "#F07FA3")


def crate(p):
    """This side up, it says, on the side that isn't."""
    fuse(p, "M58 34Q50 10 30 16", 26, 17)
    for x, y in ((30, 34), (52, 24), (74, 32), (96, 26)):
        p.solid(box(x, y, 26, 60, 6), RED, edge=4, line=7)
        p.fill(oval(x + 13, y + 7, 7, 3), "#FFD9C8")
    p.solid(chunk("12,66 148,66 144,150 16,150", 6), WOOD, edge=6, line=8, inside=lambda: (
        p.stroke("M0 94H160M0 122H160", WOOD.shade, 6), p.fill(box(14, 60, 16, 100), DARKWOOD.top), p.fill(box(130, 60, 16, 100), DARKWOOD.top),
        p.stroke("M80 138V84M62 120L80 140L98 120", "#E5604D", 11)))
    for x, y in ((22, 78), (138, 78), (24, 140), (136, 140)):
        p.fill(oval(x, y, 4), INK)


def rocket(p):
    """Bites on impact."""
    p.add('<g transform="translate(8 14) scale(0.88) rotate(35 80 80)">')
    p.fill(blob("66,18:0 60,0 80,-22:0 100,0 94,18:0"), "#FF8A34")
    p.fill(blob("72,18:0 80,-8:0 88,18:0"), "#FFF2B8")
    for side in (-1, 1):
        p.solid(blob(f"{80 + side * 22},54:0 {80 + side * 52},14:0 {80 + side * 50},46 {80 + side * 26},84:0"), BLUE, edge=4, line=8)

    def paint():
        p.fill(box(40, 98, 80, 80), WHITE, 0.9)
        p.fill(chunk("48,112 112,112 102,140 58,140", 4), "#7A2F3E")
        for x in (56, 69, 82, 95):
            p.fill(f"M{x} 110h12l-6 15zM{x + 3} 143h12l-6 -14z", WHITE)
    p.solid("M56 22H104Q116 100 80 166Q44 100 56 22Z", tone("#8FA6C8", 0.5), edge=7, line=8, inside=paint)
    for x in (67, 93):
        p.solid(oval(x, 86, 10), PAPER, edge=2, line=5)
        p.fill(oval(x, 89, 4.5), INK)
    p.stroke("M54 70L74 78M106 70L86 78", INK, 8)
    p.end()


def round_one(p):
    """Has never hurt anybody. Has never gone off, either."""
    p.add('<g transform="translate(5 9) scale(0.93) rotate(-14 80 80)">')
    p.solid(chunk("50,8 110,8 98,46 62,46", 5), YELLOW, edge=5, line=8, inside=lambda: [p.fill(f"M{x} 0h14l-14 50h-14z", INK) for x in (52, 80, 108)])
    for side in (-1, 1):
        p.solid(chunk(f"{80 + side * 18},42 {80 + side * 48},4 {80 + side * 54},30 {80 + side * 30},56", 5), DARKSTEEL, edge=4, line=8)

    def face():
        p.fill(box(0, 60, 160, 14), "#FFD257")
        p.fill(oval(50, 122, 10, 6), "#F07FA3", 0.8)
        p.fill(oval(112, 122, 10, 6), "#F07FA3", 0.8)
    p.solid(oval(80, 98, 58, 56), tone("#4F5A78", 0.5), edge=8, line=8, inside=face)
    for x in (62, 98):
        p.fill(oval(x, 102, 7, 9), WHITE)
        p.fill(oval(x + 1, 104, 4, 5), INK)
    p.stroke("M66 122Q80 136 94 122", WHITE, 6)
    p.add('<g transform="rotate(-28 116 84)">')
    p.solid(box(96, 76, 40, 15, 7), tone("#F2C59A", 0.5), edge=2, line=5)
    p.fill(box(110, 78, 12, 11), "#D99A6A")
    p.end()
    p.glint(46, 84, 16, -45)
    p.end()


EXPLOSIVES = {"dynamite": dynamite, "powder-keg": keg, "blasting-crate": crate, "rocket": rocket, "round-one": round_one}


# -- what is sold together --

def stick(p, x, y, turn=0, colours=RED):
    p.add(f'<g transform="rotate({turn} {x} {y + 60})">')
    fuse(p, f"M{x} {y + 4}Q{x + 2} {y - 12} {x + 10} {y - 14}", x + 11, y - 14)
    p.solid(box(x - 13, y, 26, 84, 6), colours, edge=4, line=7)
    p.fill(oval(x, y + 7, 7, 3), "#FFD9C8")
    p.end()


def picnic(p):
    """The ants stay away."""
    p.stroke("M26 92Q30 22 80 22Q130 22 134 92", INK, 21)
    p.stroke("M26 92Q30 22 80 22Q130 22 134 92", WOOD.top, 8)
    for x, y, turn in ((54, 46, -8), (106, 46, 8), (80, 38, 0)):
        stick(p, x, y, turn)

    def wicker():
        for y in range(92, 160, 16):
            p.stroke(f"M0 {y}H160", WOOD.shade, 4)
        for i, x in enumerate(range(20, 150, 20)):
            p.stroke(f"M{x} {84 + 16 * (i % 2)}v14M{x} {116 + 16 * (i % 2)}v14", DARKWOOD.top, 6)
    p.solid(chunk("14,82 146,82 134,150 26,150", 8), WOOD, edge=6, line=8, inside=wicker)

    def checks():
        for x in range(28, 140, 24):
            p.fill(box(x, 70, 12, 60), "#E5604D", 0.85)
    p.solid(chunk("20,78 140,78 118,98 98,90 80,112 62,90 42,98", 4), PAPER, edge=3, line=7, inside=checks)


def birthday(p):
    """One should blow the candles out rather soon."""
    for x, turn in ((48, -6), (80, 0), (112, 6)):
        stick(p, x, 34, turn, BLUE if x == 80 else RED)
    p.solid(box(8, 136, 144, 16, 8), PAPER, edge=3, line=7)
    p.solid(box(20, 84, 120, 58, 10), tone("#B9744C", 0.5), edge=6, line=8, inside=lambda: p.fill(box(0, 116, 160, 8), "#FFF2D8"))
    p.solid(blob("18,92 24,76 80,72 136,76 142,92 138,110 124,106 112,96 100,116 86,112 76,98 62,108 50,118 38,102 26,108"), tone("#F4A3BC", 0.5), edge=5, line=7)
    for x, y, colour in ((38, 86, "#FFD257"), (62, 90, "#7FD3F2"), (90, 86, "#FFD257"), (118, 90, "#7FD3F2")):
        p.fill(oval(x, y, 4), colour)


def new_year(p):
    """The bottle was full at eleven."""
    for x, y, r, colour in ((24, 36, 12, "#FFD257"), (134, 66, 13, "#FF8A9E"), (30, 92, 9, "#7FD3F2")):
        star = " ".join(f"{x + q * math.cos(i * math.pi / 4)},{y + q * math.sin(i * math.pi / 4)}" for i, q in enumerate((r, r * 0.4) * 4))
        p.fill(chunk(star, 1), colour)
    p.stroke("M84 40V110", INK, 14)
    p.stroke("M84 40V110", WOOD.top, 5)
    for side in (-1, 1):
        p.solid(blob(f"{84 + side * 14},44:0 {84 + side * 32},66:0 {84 + side * 30},78:0 {84 + side * 12},68:0"), YELLOW, edge=3, line=7)
    p.solid("M66 70V34Q68 12 84 2Q100 12 102 34V70Z", RED, edge=5, line=8, inside=lambda: p.fill("M50 58L118 36V50L50 72Z", "#FFF2D8"))
    p.solid("M72 84H96V104Q116 112 116 128V146Q116 154 108 154H60Q52 154 52 146V128Q52 112 72 104Z", GREEN, edge=6, line=8)
    p.solid(box(52, 122, 64, 20, 2), PAPER, edge=2, line=6)
    p.solid(box(68, 80, 32, 12, 5), YELLOW, edge=3, line=6)


SETS = {"picnic": picnic, "birthday": birthday, "new-year": new_year}


def cart():
    """Same rails, same wheels. The cushion was the driver's idea."""
    p = Picture(340, 190, 8, pivot="0.5 0.3")
    p.solid(chunk("40,150 300,150 300,172 40,172", 7), DARKSTEEL, edge=4)
    p.solid(blob("30,40:0 44,8 90,2 130,10 170,2 212,10 256,2 298,10 310,40:0"), tone("#EF9AB4", 0.5), edge=6,
            inside=lambda: p.stroke("M92 4Q86 20 92 40M172 4Q166 20 172 40M254 4Q248 20 254 40", "#BC5380", 4))
    steel = tone("#4F5A78", 0.45)

    def hazard():
        for x in range(-40, 360, 56):
            p.fill(f"M{x} 170L{x + 44} 112H{x + 72}L{x + 28} 170Z", "#FFC93F")
        p.stroke("M0 108H340", INK, 6)
        p.fill(oval(170, 76, 24), "#E5604D")
        p.fill(blob("170,92 156,86 158,70 168,58:0 174,70 184,68:0 184,86"), "#FFD257")
    p.solid(chunk("14,32:4 326,32:4 300,156:16 40,156:16"), steel, edge=8, inside=hazard)
    p.solid(box(6, 22, 328, 24, 10), STEEL, edge=5)
    for x in (30, 92, 170, 248, 310):
        p.fill(oval(x, 35, 6), STEEL.shade)
        p.fill(oval(x - 1, 33, 4.4), STEEL.lit)
    p.solid(chunk("316,96 336,96 336,118 312,118", 6), DARKSTEEL, edge=3, line=6)
    p.save("mine/explosives-cart")


# --- Bangs

def lumps(luck, count, r, spread):
    """Where the balls of a cloud lie around its middle."""
    found = []
    for i in range(count):
        a = math.tau * i / count + luck.uniform(-0.2, 0.2)
        d = r * spread * luck.uniform(0.8, 1.1)
        found.append((d * math.cos(a), d * math.sin(a) * 0.92, r * luck.uniform(0.36, 0.52)))
    return found + [(0, 0, r * 0.72)]


def cloud(p, x, y, balls, colours, whole=True):
    """One cloud in several colours, the hotter the farther in, with ink around it. Once it has come apart, each ball has its own light."""
    for a, b, r in balls:
        p.fill(oval(x + a, y + b, r + 5), INK)
    for size, dx, colour in colours:
        for a, b, r in balls:
            pull = 0.5 + size / 2 if whole else 1
            p.fill(oval(x + a * pull + dx, y + b * pull + dx * 1.4, r * size), colour)


def burst(p, x, y, points_, r1, r2, colour, luck):
    at = []
    for i in range(points_ * 2):
        r = (r1 if i % 2 else r2) * luck.uniform(0.85, 1.12)
        at.append(f"{x + r * math.cos(math.pi * i / points_)},{y + r * math.sin(math.pi * i / points_)}")
    p.fill(chunk(" ".join(at), 3), colour)


def debris(p, x, y, reach, seed, size):
    luck = random.Random(seed)
    for _ in range(9):
        a, d, s = luck.uniform(0, math.tau), reach * luck.uniform(0.75, 1.1), size * luck.uniform(0.6, 1.3)
        u, v = x + d * math.cos(a), y + d * math.sin(a) * 0.9 + reach * 0.06
        p.solid(chunk(f"{u - s},{v} {u - s * .2},{v - s} {u + s},{v - s * .3} {u + s * .5},{v + s}", 2), GREY, edge=2, line=5)


SMOKE = ("#8791A8", "#A9B2C4", "#CBD2DE")


def explosion():
    """Eight frames: a flash, a ball of fire, and the smoke that is left of it."""
    size, middle = 520, 260
    for i in range(8):
        luck = random.Random(4)
        p = Picture(size, size, 6)
        if i == 0:
            burst(p, middle, middle, 11, 70, 150, INK, random.Random(3))
            burst(p, middle, middle, 11, 62, 138, "#FFB02E", random.Random(3))
            burst(p, middle, middle, 11, 44, 100, "#FFF2B8", random.Random(5))
        elif i < 4:
            r = (0, 130, 176, 196)[i]
            burst(p, middle, middle, 13, r * 1.02, r * (1.36, 1.36, 1.26, 1.16)[i], "#FFD257", random.Random(9))
            colours = [(1, 0, "#E5483B"), (0.88, -2, "#FF8A34"), (0.66, -5, "#FFC93F")] + ([(0.42, -6, "#FFF7D6")] if i < 3 else [])
            cloud(p, middle, middle, lumps(luck, 9, r, 0.62), colours)
            debris(p, middle, middle, r * 1.2, 7, 9)
        else:
            r = (200, 206, 208, 208)[i - 4]
            balls = [(a * (1, 1.06, 1.14, 1.2)[i - 4], b * 1.04 - (i - 4) * 12, s * (0.98, 0.82, 0.6, 0.34)[i - 4]) for a, b, s in lumps(luck, 9, r, 0.62)]
            if i > 4:
                balls = balls[:-1]
            fire = [(0.6, 4, "#E5483B"), (0.42, 4, "#FF8A34")] if i == 4 else [(0.34, 6, "#D9785A")] if i == 5 else []
            cloud(p, middle, middle, balls, [(1, 0, SMOKE[0]), (0.88, -3, SMOKE[1]), (0.6, -7, SMOKE[2])] + fire, i == 4)
            if i < 6:
                debris(p, middle, middle + (i - 3) * 18, 235, 7, 8)
        p.save(f"mine/explosion-{i + 1}")


def nuke():
    """The big one, in five frames. The cloud seems to have enjoyed it."""
    wide, high, x, ground = 1200, 1100, 600, 980
    for i in range(5):
        p = Picture(wide, high, 10, pivot=f"0.5 {(high - ground) / high:.3f}", scale=0.5)
        luck = random.Random(2)
        if i == 0:
            burst(p, x, 560, 15, 230, 460, "#FFB02E", random.Random(3))
            burst(p, x, 560, 15, 180, 350, "#FFE58A", random.Random(5))
            p.fill(oval(x, 560, 190), "#FFFBEA")
            p.save("mine/nuke-1")
            continue
        hot = i < 4
        rim, body, light = ("#E5483B", "#FF8A34", "#FFD257") if i < 3 else ("#B8574E", "#E88A5A", "#F7C98A") if hot else SMOKE
        foot = [(a * s, -30 + (k % 2) * 16, 90 * (0.8, 1, 1.1, 1)[i - 1]) for k, a in enumerate((-400, -300, -200, -100, 0, 100, 200, 300, 400)) for s in ((0.55, 0.85, 1.05, 1.15)[i - 1],)]
        top = ground - (270, 560, 650, 665)[i - 1]
        stem = [(luck.uniform(-26, 26), ground - 40 - k * 74, 112 - 8 * min(k, 6)) for k in range(int((ground - top) / 74))]
        layers = [(1, 0, rim), (0.9, -6, body), (0.6, -16, light)]
        cloud(p, x, 0, stem, layers)
        cloud(p, x, ground, foot, layers)
        r = (240, 270, 290, 300)[i - 1]
        cap = [(a * 1.34, b * 0.72, s) for a, b, s in lumps(luck, 11, r, 0.72)]
        cloud(p, x, top, cap, layers + ([(0.34, -20, "#FFF7D6")] if i == 1 else []))
        if i > 1:
            for side in (-1, 1):
                p.stroke(f"M{x + side * 86 - 34} {top - 4}q34 -44 68 0", INK, 17)
                p.fill(oval(x + side * 150, top + 44, 34, 20), "#F07F6A", 0.6)
            p.stroke(f"M{x - 44} {top + 40}q44 50 88 0", INK, 17)
        p.save(f"mine/nuke-{i + 1}")


if __name__ == "__main__":
    for name, draw in EXPLOSIVES.items():
        p = Picture(160, 160, 8)
        draw(p)
        p.save("mine/explosives/" + name)
        p = Picture(64, 64, 8)
        p.add('<g transform="scale(0.4)">')
        draw(p)
        p.end()
        p.save("icons/" + name)
    for name, draw in SETS.items():
        p = Picture(96, 96, 8)
        p.add('<g transform="scale(0.6)">')
        draw(p)
        p.end()
        p.save("icons/explosives/" + name)
    cart()
    explosion()
    nuke()
