#!/usr/bin/env python3
"""Writes the ground of every planet's map, assets/art/map/<planet>: 45 tiles, the water around them, and `growth`,
pictures of what grows on a tile of inner land, from the barest to the lushest.

A tile is one world unit large and shows where its four corners lie in the sea. At the edge of a tile every shore lies
at the same distance from it, so any two tiles fit. The map is seen from the south and a little above.
"""

import random

from flora import FABRICS, FLORA, fabric
from hand import *

# Where the beach and the grass begin, from the outer edge of a tile; in the south there is a bank below the grass.
BEACH, GREEN, BANK = 16, 29, 8

# What a planet's ground is made of.
Ground = namedtuple("Ground", "green lit shade bank beach wet foam shallow sea wave")

GROUNDS = {
    "maa": Ground("#93C858", "#A9D86B", "#7DB84E", "#B98A55", "#F1DDA6", "#D9BF85", "#FFFFFF", "#A5E6EA", "#4FAEDB", "#7CC8EA"),
    "aavikko": Ground("#EDB972", "#F7CD8F", "#DDA25C", "#B8653F", "#F9DFAF", "#DDB47F", "#FFFDF2", "#9BE0CF", "#3FA6A8", "#6CC4C0"),
    "sieni": Ground("#7FB7A0", "#98CDB2", "#69A08F", "#7A5A86", "#D9C3E0", "#B79BC6", "#FBF1FF", "#B9A9EE", "#6C6BC4", "#8D8DDD"),
    "lumi": Ground("#EEF6FB", "#FFFFFF", "#D5E5F1", "#9DBBD6", "#C9DFEE", "#A5C5DE", "#FFFFFF", "#A9DDF2", "#4D8FC4", "#79B2DC"),
    "syksy": Ground("#DDB04C", "#EDC768", "#C99A3C", "#8F5B38", "#E9CFA0", "#C7A673", "#FFFBEF", "#9CCBD6", "#47809F", "#6D9FBA"),
    "viidakko": Ground("#5FAE53", "#78C463", "#4B9748", "#7A5A36", "#E5D193", "#C0A86C", "#FAFFF0", "#93E3C2", "#2C9C93", "#58BAAB"),
    "suo": Ground("#8A9A55", "#9FAE67", "#758647", "#5C4A36", "#A5935F", "#857549", "#DDE3B8", "#8FA36B", "#54705A", "#6F8A6C"),
    "biitsi": Ground("#FBE3AC", "#FFF0C8", "#EFD08F", "#D9A968", "#FFF3D3", "#EBCB96", "#FFFFFF", "#A8F4E8", "#2FC0D6", "#6BDCE6"),
    "seka": Ground("#8FBF7F", "#A6D194", "#79AA6C", "#8A5F7C", "#F0DCC0", "#CDB196", "#FFFFFF", "#A9C4EA", "#4F78B5", "#7B9FD2"),
    "kivi": Ground("#A7AFBD", "#BCC4D0", "#919AAA", "#5F6880", "#C9C3BC", "#A39E9C", "#F2F7FA", "#8FB7BF", "#3F6476", "#5F8596"),
}

# The tile indexes that the map knows, by where there is sea. A bay is sea in one corner only.
KINDS = {
    "se": (2, 15, 16, 17, 18), "sw": (10, 11, 12, 13, 14), "s": (1, 19, 20, 21, 22), "n": (8, 23, 24, 25, 26),
    "nw": (7, 27, 28, 29, 30), "ne": (9, 31, 32, 33, 34), "w": (3, 35, 36, 37, 38), "e": (6, 39, 40, 41, 42),
    "inland": (4,), "bay-ne": (5,), "bay-nw": (43,), "bay-se": (44,), "bay-sw": (45,),
}


def land(kind, inset, seed, low=0):
    """The outline of what lies `inset` from the sea: the beach, or the grass, which follows it more or less. It goes on
    beyond the tile, so that no line runs along an edge."""
    luck = random.Random(seed)
    narrow = random.Random(seed + inset)
    w, n, e, s = inset, inset, 100 - inset, 100 - inset - low
    a, b = -60, 160

    def line(at, inward):
        """A shore from 0 to 100 that ends as straight as it began."""
        way = inward * (luck.uniform(-5, 9) + narrow.uniform(-2, 4))
        return list(zip((-20, 0, 8, 30, 54, 77, 92, 100, 120), (at, at, at, at + way * 0.55, at + way, at + way * 0.45, at, at, at)))

    def through(spots):
        return blob(" ".join(f"{x},{y}" for x, y in spots), closed=False)

    def bend(x1, y1, x2, y2, upright):
        """From one edge of the tile to another; `upright` is how it starts."""
        h1, h2 = luck.uniform(0.5, 0.72), luck.uniform(0.5, 0.72)
        dx, dy = x2 - x1, y2 - y1
        p1, p2 = ((x1, y1 + dy * h1), (x2 - dx * h2, y2)) if upright else ((x1 + dx * h1, y1), (x2, y2 - dy * h2))
        return f"C{num(p1[0])} {num(p1[1])} {num(p2[0])} {num(p2[1])} {num(x2)} {num(y2)}"

    if kind == "inland":
        return box(a, a, b - a, b - a)
    if kind in "ns":
        return through(line(n if kind == "n" else s, 1 if kind == "n" else -1)) + (f"V{b}H{a}Z" if kind == "n" else f"V{a}H{a}Z")
    if kind in "we":
        return through([(y, x) for x, y in line(w if kind == "w" else e, 1 if kind == "w" else -1)]) + (f"H{b}V{a}Z" if kind == "w" else f"H{a}V{a}Z")
    return {
        "nw": lambda: f"M{w} {b}V100{bend(w, 100, 100, n, True)}H{b}V{b}Z",
        "ne": lambda: f"M{a} {n}H0{bend(0, n, e, 100, False)}V{b}H{a}Z",
        "sw": lambda: f"M{w} {a}V0{bend(w, 0, 100, s, True)}H{b}V{a}Z",
        "se": lambda: f"M{a} {s}H0{bend(0, s, e, 0, False)}V{a}H{a}Z",
        "bay-ne": lambda: f"M{e} {a}V0{bend(e, 0, 100, n, True)}H{b}V{b}H{a}V{a}Z",
        "bay-nw": lambda: f"M{a} {n}H0{bend(0, n, w, 0, False)}V{a}H{b}V{b}H{a}Z",
        "bay-se": lambda: f"M{b} {s}H100{bend(100, s, e, 100, False)}V{b}H{a}V{a}H{b}Z",
        "bay-sw": lambda: f"M{w} {b}V100{bend(w, 100, 0, s, True)}H{a}V{a}H{b}V{b}Z",
    }[kind]()


def tile(planet, kind, seed):
    ground = GROUNDS[planet]

    def draw(p):
        if kind == "inland":
            p.fill(box(0, 0, 100, 100), ground.green)
            return
        luck = random.Random(seed)
        p.defs.append(f'<path id="beach" d="{land(kind, BEACH, seed)}"/>')
        p.defs.append(f'<path id="green" d="{land(kind, GREEN, seed, BANK // 2)}"/>')
        p.defs.append('<clipPath id="dry"><use href="#beach"/></clipPath><clipPath id="grown"><use href="#green"/></clipPath>')
        p.add(f'<g fill="none" stroke="{ground.foam}"><use href="#beach" stroke-width="17" opacity="0.28"/>'
              '<use href="#beach" stroke-width="8" opacity="0.75"/></g>')
        p.add(f'<use href="#beach" fill="{ground.beach}"/>')
        p.add(f'<g clip-path="url(#dry)" fill="none"><use href="#beach" stroke="{ground.wet}" stroke-width="9"/>')
        for _ in range(5):
            x, y = luck.uniform(8, 90), luck.uniform(8, 90)
            p.fill(oval(x, y, luck.uniform(1.2, 2.4)), luck.choice((ground.wet, ground.foam)))
        p.end()
        # the grass hangs over its bank in the south, and casts a little shade elsewhere
        p.add(f'<use href="#green" fill="{mix(ground.wet, ground.bank, 0.25)}" transform="translate(3 {BANK + 3})"/>')
        p.add(f'<use href="#green" fill="{ground.bank}" transform="translate(0 {BANK})"/>')
        p.add(f'<use href="#green" fill="{ground.green}"/>')
        p.add(f'<g clip-path="url(#grown)" fill="none"><use href="#green" stroke="{ground.lit}" stroke-width="7"/></g>')
        # as far from the shore, and from the neighbours, as they need
        room = {"n": (30, 58, 70, 86), "s": (30, 28, 70, 52), "w": (54, 30, 72, 84), "e": (28, 30, 46, 84)}.get(kind)
        if kind.startswith("bay"):
            room = (32, 40, 68, 72)
        if room:
            plant(p, planet, luck, (luck.choice((1, 2, 2)), luck.choice((0, 0, 1)), 0), room, 0.7)
    return draw


# --- What grows

# How many low, middling and high plants stand on a tile; each step has some pictures.
STEPS = ((2, 0, 0), (2, 0, 0), (3, 0, 0), (3, 1, 0), (3, 1, 0), (2, 1, 1), (2, 1, 3), (1, 0, 5))
VARIANTS = 3
MARGIN = 84  # around the tile, for those that reach over its edge


def plant(p, planet, luck, amounts, room, size=1.0):
    """Plants grow within `room`, from north to south; what lies flat comes first."""
    left, top, right, bottom = room
    plants = []
    for level, amount in enumerate(amounts):
        for _ in range(amount if FLORA[planet][level] else 0):
            for _ in range(40):
                x, y = luck.uniform(left, right), luck.uniform(top, bottom)
                if all(math.hypot(x - one[0], (y - one[1]) * 1.6) > (24, 32, 33)[level] for one in plants):
                    plants.append((x, y, level, luck.choice(FLORA[planet][level]), size * luck.uniform(0.85, 1.15)))
                    break
    for x, y, _, draw, scale in sorted(plants, key=lambda one: (one[2] > 0, one[1])):
        p.add(f'<g transform="translate({num(x)} {num(y)}) scale({scale:.2f})">')
        draw(p)
        p.end()


def growth(planet, step, variant):
    def draw(p):
        luck = random.Random(f"{planet}{step}{variant}")
        if planet == "seka":
            p.add(f'<g transform="translate({MARGIN} {MARGIN})">')
            fabric(*FABRICS[(step * VARIANTS + variant) % len(FABRICS)])(p)
            p.end()
        # What stands upright may reach over the edges, which breaks up the rows. The tiles to the right and below are
        # drawn over it, so what lies flat keeps away from where the trees of its neighbours are.
        low, middling, high = STEPS[step]
        plant(p, planet, luck, (low, 0, 0), (MARGIN + 12, MARGIN + 4, MARGIN + 98, MARGIN + 100))
        plant(p, planet, luck, (0, middling and luck.choice((0, 1, 2)), high), (MARGIN - 20, MARGIN - 12, MARGIN + 80, MARGIN + 98))
    return draw


def main():
    for planet, ground in GROUNDS.items():
        for kind, indexes in KINDS.items():
            for index in indexes:
                p = Picture(100, 100, 0)
                tile(planet, kind, index * 7 + 1)(p)
                p.save(f"map/{planet}/tile-{index}")
        for i in range(len(STEPS) * VARIANTS):
            p = Picture(100 + 2 * MARGIN, 100 + 2 * MARGIN, 0)
            growth(planet, i // VARIANTS, i % VARIANTS)(p)
            p.save(f"map/{planet}/growth/{i + 1}")
        p = Picture(320, 320, 0, scale=0.25)
        p.defs.append('<radialGradient id="soft">' + "".join(f'<stop offset="{i / 8}" stop-color="{ground.shallow}" stop-opacity="{0.62 * (1 - (i / 8) ** 2) ** 2:.3f}"/>' for i in range(9)) + "</radialGradient>")
        p.fill(box(0, 0, 320, 320), "url(#soft)")
        p.save(f"map/{planet}/shallows")
        p = Picture(800, 800, 0, scale=0.4)
        p.fill(box(0, 0, 800, 800), ground.sea)
        luck = random.Random(planet)
        for _ in range(26):
            x, y, w = luck.uniform(20, 700), luck.uniform(30, 770), luck.uniform(36, 70)
            p.stroke(f"M{num(x)} {num(y)}q{num(w / 4)} -7 {num(w / 2)} 0t{num(w / 2)} 0", ground.wave, 5, round(luck.uniform(0.25, 0.6), 2))
        p.save(f"map/{planet}/sea")


if __name__ == "__main__":
    main()
