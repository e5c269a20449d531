#!/usr/bin/env python3
"""Writes the planet map, assets/art/map: tiles of one world unit, and what stands on them.

The map is seen from the south and a little above: southern shores show their cliff. Every shore
meets the edge of its tile at the same place, so any two tiles fit.
"""

import random

from hand import *
from scenery import foliage

GRASS, SEA = "#93C858", "#58B7DD"
NEAR, SOUTH, CLIFF = 32, 47, 27  # where the grass ends, from the outer edge; how high the cliff is
LINE = 4


def tufts(p, seed, flowers=0, patch=False):
    luck = random.Random(seed)
    for _ in range(4):
        x, y, r = luck.uniform(26, 74), luck.uniform(16, 84), luck.uniform(10, 23)
        p.fill(oval(x, y, r, r * 0.42), luck.choice(("#8ABF51", "#9DD063")))
    if patch:
        p.fill(blob("26,52 42,38 66,40 80,54 66,68 40,66"), "#C9A063")
        p.fill(blob("30,53 44,42 64,43 75,54 64,64 42,62"), "#D9B378")
    for _ in range(3):
        x, y = luck.uniform(14, 84), luck.uniform(18, 88)
        p.stroke(f"M{num(x)} {num(y)}l-3 -7M{num(x)} {num(y)}l1 -9M{num(x)} {num(y)}l5 -6", "#67A03F", 2.4)
    for _ in range(flowers):
        x, y = luck.uniform(14, 86), luck.uniform(14, 86)
        p.fill(oval(x, y, 3.6), luck.choice(("#FFFFFF", "#FFD257", "#FF9EBB")))
        p.fill(oval(x, y, 1.4), "#E5933A")


def grass(seed, **more):
    def draw(p):
        p.fill(box(0, 0, 100, 100), GRASS)
        tufts(p, seed, **more)
    return draw


def waves(p, places):
    for x, y, w in places:
        p.stroke(f"M{x} {y}q{w / 4} -6 {w / 2} 0t{w / 2} 0", "#8FD6EE", 3.5)


def sea(*places):
    def draw(p):
        p.fill(box(0, 0, 100, 100), SEA)
        waves(p, places)
    return draw


FAR = 160  # how far a shore goes on beyond its tile, so that no line runs along the tile's edge


def land(side, variant):
    """The outline of the grass in a shore tile; `side` is where the sea lies."""
    w, e, n, s = NEAR, 100 - NEAR, NEAR, 100 - SOUTH
    a, b, o = -60, FAR, 5 if variant % 2 else -5
    wave = {
        "n": f"M{a} {b}V{n}H0C20 {n} 26 {n + o} 44 {n + o}S74 {n - o * .6} 82 {n}S94 {n} 100 {n}H{b}V{b}Z",
        "s": f"M{a} {a}V{s}H0C20 {s} 24 {s - o} 42 {s - o}S70 {s + o * .6} 80 {s}S94 {s} 100 {s}H{b}V{a}Z",
        "w": f"M{b} {a}H{w}V0C{w} 20 {w + o} 26 {w + o} 44S{w - o * .6} 72 {w} 82S{w} 94 {w} 100V{b}H{b}Z",
        "e": f"M{a} {a}H{e}V0C{e} 20 {e - o} 26 {e - o} 44S{e + o * .6} 72 {e} 82S{e} 94 {e} 100V{b}H{a}Z",
        "nw": f"M{b} {b}H{w}V100C{w} 80 {w} {n} 100 {n}H{b}Z",
        "ne": f"M{a} {b}H{e}V100C{e} 80 {e} {n} 0 {n}H{a}Z",
        "sw": f"M{b} {a}H{w}V0C{w} 20 {w + 8} {s} 100 {s}H{b}Z",
        "se": f"M{a} {a}H{e}V0C{e} 20 {e - 8} {s} 0 {s}H{a}Z",
        "inner-nw": f"M{a} {b}V{n}H0Q{w} {n} {w} 0V{a}H{b}V{b}Z",
        "inner-ne": f"M{b} {b}V{n}H100Q{e} {n} {e} 0V{a}H{a}V{b}Z",
        "inner-sw": f"M{a} {a}V{s}H{w - 20}Q{w} {s} {w} {s + 20}V{b}H{b}V{a}Z",
        "inner-se": f"M{b} {a}V{s}H{e + 20}Q{e} {s} {e} {s + 20}V{b}H{a}V{a}Z",
    }
    return wave[side]


def shore(side, variant=1):
    def draw(p):
        d = land(side, variant)
        p.defs.append(f'<path id="land" d="{d}"/>')
        p.defs.append('<clipPath id="grass"><use href="#land"/></clipPath>')
        low = f'transform="translate(0 {CLIFF})"' if "s" in side else ""
        p.fill(box(0, 0, 100, 100), SEA)
        for colour, width in (("#7CCBE8", 34), ("#C9F0FA", 16), (INK, 6)):
            p.add(f'<g fill="{colour}" stroke="{colour}" stroke-width="{width}"><use href="#land"/>' + (f'<use href="#land" {low}/>' if low else "") + "</g>")
        if low:
            p.add(f'<use href="#land" fill="#B57B49" {low}/>')
            p.add('<g clip-path="url(#cliff)">')
            p.defs.append(f'<clipPath id="cliff"><use href="#land" {low}/></clipPath>')
            p.add('<use href="#land" fill="#8A5730" transform="translate(0 9)"/>')
            luck = random.Random(side + str(variant))
            for x in range(12, 100, 22):
                y = 100 - SOUTH + luck.uniform(13, 19)
                if side in ("s", "sw", "se"):
                    p.fill(box(x - 5, y, luck.uniform(8, 14), 5, 2.5), "#D09A63")
            p.end()
        p.add('<use href="#land" fill="#5F9A41"/>')
        p.add('<g clip-path="url(#grass)">')
        p.add('<use href="#land" fill="#C4E27A" transform="translate(0 -4)"/>')
        p.add(f'<use href="#land" fill="{GRASS}" transform="translate(0 {-4 if low else 4})"/>')
        p.end()
    return draw


# --- What stands on the map

def thing(name, w, h, draw, ground=8):
    p = Picture(w, h, LINE, pivot=f"0.5 {ground / h:.3f}")
    draw(p)
    p.save("map/" + name)


def tree(p):
    p.shadow(42, 88, 28, 7)
    p.solid(chunk("36,62 48,62 50,90 34,90", 3), WOOD, edge=3)
    foliage(p, "10,52 8,32 22,12 42,5 62,12 76,32 74,52 58,66 42,68 24,66", ((30, 28, 12), (54, 32, 12), (38, 50, 11)), LEAF, 4)


def pine(p):
    p.shadow(40, 100, 25, 6)
    p.solid(chunk("35,80 45,80 46,102 34,102", 2), DARKWOOD, edge=2)
    t = tone("#4F9A6E", 0.42)
    p.solid(chunk("40,34:4 72,86:6 8,86:6"), t, edge=5)
    p.solid(chunk("40,5:4 65,56:6 15,56:6"), t, edge=5)


def palm(p):
    p.shadow(48, 104, 24, 6)
    p.solid(blob("42,106:0 46,80 54,44:0 63,46 58,80 56,106:0"), WOOD, edge=3, inside=lambda: p.stroke("M40 92h20M42 78h20M44 64h20", WOOD.shade, 3))
    t = tone("#5DB06A", 0.45)
    for d in ("58,46:0 40,34 20,36 6,52:0 24,50 44,54", "58,46:0 52,24 34,10 16,12:0 32,24 44,42", "58,46:0 66,22 84,12 98,20:0 82,26 70,42", "58,46:0 78,36 96,44 104,62:0 86,54 70,54"):
        p.solid(blob(d), t, edge=3)
    for x, y in ((52, 51), (64, 52)):
        p.solid(oval(x, y, 5.5), DARKWOOD, edge=2, line=3)


def mountain(p):
    from rocks import stone
    p.shadow(110, 158, 100, 11)
    stone(p, "130,60 164,34 202,112 208,156 120,158", "#8D97AB", (0, 12), 0.5, 8, line=LINE)
    stone(p, "8,150 44,78 84,14 104,10 138,72 172,148 150,162 24,162", "#8D97AB", (2, 16), 0.5, 8, line=LINE)
    p.solid(chunk("62,54:3 84,14:8 104,10:8 124,46:3 110,42:3 100,58:4 88,44:3 76,60:4"), Tone("#FFFFFF", "#FBFEFF", "#D6EEF8", "#A9CFE6"), edge=4)


def small_window(p, x, y, w=15, h=17, lit=False):
    p.fill(box(x, y, w, h, 2), "#FFD976" if lit else "#8AD4F0")
    p.fill(box(x, y, w, 5, 1), INK, 0.18)
    p.stroke(box(x, y, w, h, 2), INK, 3)


def roof(p, left, right, top, bottom, inset, colour):
    """The slope that faces us."""
    t = tone(colour, 0.5)

    def rows():
        for y in range(int(top) + 11, int(bottom), 11):
            p.stroke(f"M{left} {y}H{right}", t.shade, 2.4, 0.7)
    p.solid(chunk(f"{left + inset},{top} {right - inset},{top} {right},{bottom} {left},{bottom}", 5), t, edge=4, inside=rows)


def house(wall, top, chimney=True):
    def draw(p):
        p.shadow(64, 112, 56, 9)
        if chimney:
            p.solid(chunk("84,10 99,10 99,40 84,40", 3), GREY, edge=2.5)
        p.solid(chunk("16,52 112,52 110,114 18,114", 4), tone(wall, 0.55), edge=4, inside=lambda: p.fill(box(0, 52, 128, 16), INK, 0.16))
        roof(p, 6, 122, 20, 62, 16, top)
        small_window(p, 28, 76)
        small_window(p, 85, 76, lit=True)
        p.solid(box(54, 76, 20, 39, 4), WOOD, edge=2.5)
        p.fill(oval(69, 97, 2.2), INK)
    return draw


def chimney_stack(p, x, top, bottom, w=22):
    t = tone("#C0654C", 0.45)
    p.solid(chunk(f"{x + 2},{top} {x + w - 2},{top} {x + w},{bottom} {x},{bottom}", 2), t, edge=4, inside=lambda: [
        p.fill(box(x - 4, top + 16, w + 8, 9), "#F4EBDD"), p.fill(box(x + w * 0.68, top, w, bottom - top), t.shade, 0.6)])
    p.solid(box(x - 3, top - 4, w + 6, 11, 4), DARKSTEEL, edge=2.5)


def factory_saw(p):
    """Makes whatever the other factories forgot."""
    p.shadow(104, 148, 94, 11)
    chimney_stack(p, 150, 14, 84)
    t = tone("#8FA3C0", 0.5)
    p.solid(chunk("14,78:3 14,48:3 58,74:2 58,48:3 102,74:2 102,48:3 146,74:2 194,74:4 192,150:4 16,150:4"), t, edge=5, inside=lambda: [
        p.fill(f"M{x} 40L{x + 44} 74V84H{x}Z", "#5FAFD6") for x in (14, 58, 102)] + [p.fill(box(0, 128, 210, 24), t.shade, 0.5)])
    p.stroke("M16 84H192", INK, 3.5)
    for x in (28, 56, 84):
        small_window(p, x, 96, 18, 17, x == 56)
    p.solid(box(122, 96, 56, 56, 4), YELLOW, edge=3, inside=lambda: p.stroke("M118 108H182M118 120H182M118 132H182", YELLOW.shade, 3.5))


def factory_tanks(p):
    """Something bubbles in there, and nobody asks."""
    p.shadow(104, 154, 94, 11)
    for x, colour in ((18, GREEN), (66, PURPLE)):
        p.solid(f"M{x} 58Q{x + 24} 34 {x + 48} 58V132Q{x + 24} 146 {x} 132Z", STEEL, edge=6, inside=lambda: (
            p.fill(box(x, 82, 50, 22), colour.bottom), p.fill(box(x, 82, 50, 5), colour.lit), p.fill(box(x + 36, 30, 20, 120), INK, 0.14)))
    p.stroke("M42 44V22H136V64", INK, 15)
    p.stroke("M42 44V22H136V64", "#E5933A", 7)
    p.solid(chunk("108,66 192,66 190,154 110,154", 5), tone("#D58B62", 0.5), edge=5, inside=lambda: p.fill(box(100, 66, 100, 15), INK, 0.16))
    roof(p, 100, 200, 46, 78, 9, "#5D7FA8")
    small_window(p, 122, 92, 20, 18, True)
    small_window(p, 158, 92, 20, 18)
    p.solid(box(136, 120, 30, 35, 4), DARKSTEEL, edge=2.5)


def factory_dome(p):
    """The newest one; it has a dome because the town hall hasn't."""
    p.shadow(104, 154, 94, 11)
    chimney_stack(p, 22, 34, 110, 20)
    chimney_stack(p, 50, 18, 110, 20)
    p.solid("M84 92Q84 26 136 26T188 92Z", tone("#4FB7B0", 0.55), edge=7, inside=lambda: p.stroke("M136 20V96M110 26Q100 60 102 96M162 26Q172 60 170 96", "#2F8785", 3.5))
    p.stroke("M136 26V10", INK, 4)
    p.solid(chunk("137,6 158,12 137,19", 2), RED, edge=1.5, line=3)
    p.solid(chunk("12,90 196,90 194,154 14,154", 5), tone("#EAD9B8", 0.6), edge=5, inside=lambda: p.fill(box(0, 90, 210, 10), INK, 0.16))
    p.solid(box(8, 84, 192, 13, 5), PAPER, edge=3)
    for x in (26, 52, 146, 172):
        small_window(p, x - 2, 108, 17, 22, x == 52)
    p.solid("M84 155V126a19 19 0 0 1 38 0V155Z", Tone(*["#3A4460"] * 4), edge=0)
    p.fill("M90 155V138H116V155Z", "#FFC95C", 0.85)


def boat(p):
    """It came for the gold and stayed for the soup."""
    p.fill(oval(60, 92, 52, 10), "#C9F0FA", 0.8)
    p.stroke("M58 70V10", INK, 9)
    p.stroke("M58 70V12", WOOD.top, 3)
    p.solid(blob("64,14:0 92,28 98,60:0 80,64 64,62:0 70,38"), PAPER, edge=4, inside=lambda: p.stroke("M60 34L100 38M62 50L104 54", RED.top, 6))
    p.solid(blob("52,22:0 40,42 24,60:0 38,64 52,62:0"), PAPER, edge=3)
    p.solid("M10 70H112Q106 96 88 96H34Q16 96 10 70Z", tone("#B0603C", 0.45), edge=5, inside=lambda: p.stroke("M0 79H120", "#F4EBDD", 4))


def main():
    def tile(name, draw):
        p = Picture(100, 100, LINE)
        draw(p)
        p.save("map/" + name)

    tile("grass-1", grass(1))
    tile("grass-2", grass(2))
    tile("grass-3", grass(5, flowers=5))
    tile("grass-4", grass(9, patch=True))
    tile("sea-1", sea())
    tile("sea-2", sea((16, 34, 34), (52, 70, 30)))
    tile("sea-3", sea((48, 26, 36)))
    for side in "nesw":
        for variant in (1, 2):
            tile(f"shore-{side}-{variant}", shore(side, variant))
    for side in ("ne", "se", "sw", "nw"):
        tile(f"shore-{side}", shore(side))
        tile(f"shore-inner-{side}", shore("inner-" + side))

    thing("tree", 84, 98, tree)
    thing("pine", 80, 108, pine)
    thing("palm", 110, 112, palm)
    thing("mountain", 216, 172, mountain, 14)
    thing("house-red", 128, 122, house("#F4E3C3", "#D9573F"))
    thing("house-blue", 128, 122, house("#EFD0A6", "#4C8FC4", False))
    thing("house-green", 128, 122, house("#E9E2D6", "#5E9F63"))
    thing("factory-saw", 208, 160, factory_saw, 10)
    thing("factory-tanks", 208, 166, factory_tanks, 12)
    thing("factory-dome", 208, 166, factory_dome, 12)
    thing("boat", 120, 104, boat, 14)


if __name__ == "__main__":
    main()
