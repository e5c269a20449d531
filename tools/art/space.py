#!/usr/bin/env python3
"""Writes what hangs in space beside the planets of globes.py: stars, galaxies, and what is left of a planet that was mined.

A galaxy is two pictures: its arms, which turn, and its middle, which doesn't.
"""

import random

from globes import C, R, SIZE as GLOBE
from hand import *

GALAXY = 560
MIDDLE = GALAXY / 2


def sparkle(x, y, r):
    """A star with four long rays."""
    q = r * 0.13
    return (f"M{num(x)} {num(y - r)}Q{num(x + q)} {num(y - q)} {num(x + r)} {num(y)}Q{num(x + q)} {num(y + q)} {num(x)} {num(y + r)}"
            f"Q{num(x - q)} {num(y + q)} {num(x - r)} {num(y)}Q{num(x - q)} {num(y - q)} {num(x)} {num(y - r)}Z")


# -- the sky: pictures that are repeated, so nothing crosses their edges --

def stars(name, size, small, large, colours):
    luck = random.Random(name)
    p = Picture(size, size, scale=1)
    p.fill(box(0, 0, size, size), "#FFFFFF", 0.004)
    for _ in range(small):
        r = luck.uniform(0.8, 2.1)
        p.fill(oval(luck.uniform(4, size - 4), luck.uniform(4, size - 4), r), luck.choice(colours), round(luck.uniform(0.35, 0.95), 2))
    for _ in range(large):
        x, y, r = luck.uniform(30, size - 30), luck.uniform(30, size - 30), luck.uniform(7, 15)
        colour = luck.choice(colours)
        p.fill(oval(x, y, r * 1.4), p.gradient(f"{colour}/0.4", f"{colour}/0", "out"))
        p.fill(sparkle(x, y, r), "#FFFFFF", 0.9)
    p.save(f"ui/{name}")


# -- galaxies --

def arm(begin, turns, width, inner=34, outer=262):
    """One arm of a spiral, thickest in its first half."""
    there, back = [], []
    steps = 30
    for i in range(steps + 1):
        t = i / steps
        a = begin + turns * math.tau * t
        r = inner * (outer / inner) ** (t ** 0.86)
        w = width * math.sin(math.pi * min(1, 0.1 + t * 0.9)) ** 0.7 * (0.45 + 0.75 * t) + 0.5
        for line, way in ((there, 1), (back, -1)):
            line.append((MIDDLE + (r + way * w) * math.cos(a), MIDDLE + (r + way * w) * math.sin(a)))
    return blob(" ".join(f"{x:.1f},{y:.1f}" for x, y in there + back[::-1]))


def galaxy(number, arms, turns, colours, core, width=34):
    deep, mid, light = colours
    luck = random.Random(f"galaxy {number}")
    p = Picture(GALAXY, GALAXY, scale=1.5)
    p.fill(oval(MIDDLE, MIDDLE, 278), p.gradient(f"{mid}/0.5", f"{deep}/0", "out"))
    for share, colour, alpha in ((1.5, deep, 0.45), (1, mid, 0.85), (0.48, light, 0.9)):
        for i in range(arms):
            p.fill(arm(i / arms * math.tau + (1 - share) * 0.1, turns, width * share), colour, alpha)
    for i in range(150):
        one = luck.randrange(arms) / arms * math.tau
        t = luck.uniform(0.12, 1)
        a = one + turns * math.tau * t + luck.gauss(0, 0.13)
        r = 34 * (262 / 34) ** (t ** 0.86) + luck.gauss(0, 12)
        x, y, s = MIDDLE + r * math.cos(a), MIDDLE + r * math.sin(a), luck.uniform(1.2, 3.6)
        if i % 16 == 0:
            p.fill(sparkle(x, y, s * 4), "#FFFFFF", 0.95)
        else:
            p.fill(oval(x, y, s), luck.choice(("#FFFFFF", light, "#FFE9B0")), 0.9)
    p.fill(oval(MIDDLE, MIDDLE, 96), p.gradient("#FFF6DC/0.95", f"{light}/0", "out"))
    p.save(f"icons/galaxies/arms-{number}")

    p = Picture(160, 160, 4, scale=2)
    p.fill(oval(80, 80, 78), p.gradient("#FFF3C8/0.9", f"{light}/0", "out"))
    core(p)
    p.save(f"icons/galaxies/core-{number}")


def sleeper(p):
    """Nobody has told it yet that it is a star."""
    p.solid(oval(80, 80, 42), GOLD, edge=5)
    for x in (64, 94):
        p.stroke(f"M{x - 8} 78q8 8 16 0", INK, 4.5)
    p.stroke("M73 96q7 5 13 0", INK, 4)
    for x, y, s in ((112, 40, 9), (127, 24, 6)):
        p.stroke(f"M{x - s} {y - s}h{2 * s}l{-2 * s} {2 * s}h{2 * s}", "#FFFFFF", 4)
    p.glint(58, 56, 10, -45)


def yolk(p):
    """Sunny side up."""
    p.solid(blob("30,76 38,48 62,36 84,26 112,40 128,66 122,96 132,116 104,130 76,122 50,132 34,108"), PAPER, edge=5)
    p.solid(oval(82, 80, 29), YELLOW, edge=5)
    p.glint(70, 66, 11, -45)


def eye(p):
    """It looks back."""
    p.solid(oval(80, 80, 44), tone("#F4FBFF"), edge=5)
    p.solid(oval(86, 84, 24), tone("#8C62E0"), edge=3)
    p.fill(oval(88, 86, 11), INK)
    p.fill(oval(81, 77, 6), "#FFFFFF")
    p.stroke("M40 58Q78 28 122 62", INK, 9)


def plug(p):
    """Somebody might pull it."""
    p.solid(oval(80, 84, 44, 40), STEEL, edge=5)
    for x, y in ((58, 70), (80, 62), (102, 70), (62, 96), (98, 96), (80, 104)):
        p.fill(oval(x, y, 6), INK)
    p.stroke("M80 82q-4 -30 18 -38t22 -26", INK, 9)
    p.stroke("M80 82q-4 -30 18 -38t22 -26", "#FFD257", 4)


# -- a planet that was left: a bite is missing, and somebody has put a plaster on --

# The hole that the game cuts into the planet's picture (hajonnutMat in assets/templates/space/Planet.json): its middle,
# seen from that of the planet with y up, and half its width. It is almost a box; the crust around it makes it round.
BITE = (46, -54, 52)


def mined():
    p = Picture(GLOBE, GLOBE, 5, scale=1.5)
    x, y, r = C + BITE[0], C - BITE[1], BITE[2]
    outer = oval(x, y, r * 1.26)
    p.defs.append(f'<clipPath id="ball"><path d="{oval(C, C, R + 2.5)}"/></clipPath>')
    p.add('<g clip-path="url(#ball)">')
    luck = random.Random("mined")
    turn = [(k / 24 * math.tau, r * luck.uniform(0.84, 0.96)) for k in range(24)]
    rough = chunk(" ".join(f"{x + far * math.cos(a):.1f},{y + far * math.sin(a):.1f}" for a, far in turn), 3)
    p.add(f'<path d="{outer}{rough}" fill="#7C4C33" fill-rule="evenodd"/>')
    p.add(f'<path d="{outer}{oval(x, y, r * 1.15)}" fill="#C98F5A" fill-rule="evenodd"/>')
    p.stroke(rough, INK, 5)
    p.stroke(outer, INK, 4)
    p.end()
    for crack in (f"M{x - 54} {y - 36}l-12 -10l2 -15l-15 -8", f"M{x - 8} {y - 65}l-6 -15l12 -12l-5 -15", f"M{x - 65} {y + 6}l-16 2l-8 12"):
        p.stroke(crack, INK, 5)
    for a, b, size, colour in ((212, 196, 1.1, "#8C97AB"), (192, 228, 0.75, "#C98F5A"), (234, 224, 0.6, "#7D879C"), (176, 202, 0.55, "#9A6438")):
        p.add(f'<g transform="translate({a} {b}) scale({size})">')
        p.solid(chunk("-13,-6 -4,-14 10,-10 14,3 5,13 -9,10", 3), tone(colour), edge=4)
        p.end()
    p.add(f'<g transform="translate({C - 34} {C - 24})">')
    for turn in (-38, 42):
        p.add(f'<g transform="rotate({turn})">')
        p.solid(box(-30, -9, 60, 18, 9), tone("#F3CFA0"), edge=3, line=4)
        p.fill(box(-9, -7, 18, 14, 2), "#FFF1DC")
        p.end()
    p.end()
    p.save("icons/planets/mined")


def pencil(p):
    p.add('<g transform="rotate(45 32 32)">')
    p.solid(chunk("24,4:5 40,4:5 40,14:0 24,14:0"), tone("#F08CA8"), edge=2)
    p.solid(box(24, 12, 16, 32), YELLOW, edge=3)
    p.solid(chunk("24,43:0 40,43:0 32,60:2"), tone("#F3D9B0"), edge=2)
    p.fill(chunk("29,53:0 35,53:0 32,60:1"), INK)
    p.end()


def main():
    stars("stars-far", 500, 130, 0, ("#BFE6F5", "#FFFFFF", "#D9C9FF", "#FFE9C9"))
    stars("stars-near", 900, 52, 11, ("#BFE6F5", "#FFFFFF", "#FFE9B0"))
    galaxy(1, 2, 0.95, ("#4B4FB8", "#7C7FEA", "#C9D3FF"), sleeper, 40)
    galaxy(2, 4, 0.62, ("#B0552E", "#F2A24B", "#FFE3A6"), yolk, 27)
    galaxy(3, 3, 0.8, ("#8A2F8F", "#E06BC0", "#FFD0F0"), eye, 32)
    galaxy(4, 5, 0.7, ("#1F6F78", "#3FBFA8", "#C6FFE6"), plug, 22)
    mined()
    p = Picture(64, 64, 3)
    pencil(p)
    p.save("icons/pencil")


if __name__ == "__main__":
    main()
