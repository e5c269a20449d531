#!/usr/bin/env python3
"""Writes what rolls, flies and breaks in the mine: cracks, ice, cart, tools, coins and particles."""

import random

from rocks import *


def crack(p, start, angle, length, width, luck):
    """A jagged wedge from the middle outwards, with its far lip in the light."""
    x, y = start
    left, right = [], []
    steps = max(3, int(length / 26))
    for i in range(steps + 1):
        w = width * (1 - i / steps)
        nx, ny = -math.sin(angle), math.cos(angle)
        left.append((x + nx * w / 2, y + ny * w / 2))
        right.append((x - nx * w / 2, y - ny * w / 2))
        turn = angle + luck.choice((-1, 1)) * luck.uniform(0.35, 0.75)
        x, y = x + math.cos(turn) * length / steps, y + math.sin(turn) * length / steps
    d = "M" + "L".join(f"{num(a)} {num(b)}" for a, b in left + right[::-1]) + "Z"
    p.add(f'<path d="{d}" fill="#FFF" opacity="0.35" transform="translate(3 4)"/>')
    p.add(f'<path d="{d}" fill="{INK}" stroke="{INK}" stroke-width="2"/>')
    return [((a[0] + b[0]) / 2, (a[1] + b[1]) / 2) for a, b in zip(left, right)]


def cracks():
    """Laid over any ore, within its outline."""
    for stage, (rays, length, width) in enumerate(((5, 105, 11), (8, 170, 17)), 1):
        p, luck = Picture(WIDE, HIGH, LINE), random.Random(11)
        for i in range(rays):
            angle = i * math.tau / rays + luck.uniform(-0.25, 0.25) - 0.4
            line = crack(p, (160, 150), angle, length * luck.uniform(0.8, 1.15), width, luck)
            if stage == 2 or i % 2:
                crack(p, line[len(line) // 2], angle + luck.choice((-0.8, 0.8)), length * 0.42, width * 0.55, luck)
        p.fill(chunk("146,142 158,132 174,140 178,156 164,168 148,162", 3), INK)
        p.save(f"mine/cracks-{stage}")


def shards():
    """Pale, so that they can be tinted as the ore they fly from."""
    for i, text in enumerate(("6,30 22,5 52,12 57,38 30,56", "8,16 40,5 56,26 44,54 14,48", "5,40 30,6 55,34 40,50", "12,8 50,14 54,44 22,54"), 1):
        p = Picture(62, 62, 5)
        stone(p, text, "#C9D1DE", (-2, -2), 0.45, 4, line=5)
        p.save(f"mine/shard-{i}")


# --- The cart and its rail

def cart():
    rust = tone("#C8603F", 0.45)
    p = Picture(340, 190, 8, pivot="0.5 0.3")
    p.solid(chunk("40,150 300,150 300,172 40,172", 7), DARKSTEEL, edge=4)

    def boards():
        p.fill("M0 118H340V170H0Z", rust.shade, 0.35)
        for x, lean in ((92, 5), (170, 0), (248, -5)):
            p.stroke(f"M{x} 36L{x + lean} 160", rust.shade, 12)
            p.stroke(f"M{x - 4} 36L{x + lean - 4} 160", rust.lit, 3, 0.7)
        p.fill(chunk("54,118 84,112 88,146 60,150", 9), "#8A3E32", 0.5)
        p.fill(chunk("262,60 292,56 290,84 268,90", 9), "#E59A6A", 0.55)
    p.solid(chunk("14,32:4 326,32:4 300,156:16 40,156:16"), rust, edge=8, inside=boards)
    p.solid(box(6, 14, 328, 28, 10), STEEL, edge=5)
    for x in (30, 92, 170, 248, 310):
        p.fill(oval(x + 1, 30, 6.5), STEEL.shade)
        p.fill(oval(x - 0.5, 27.5, 4.6), STEEL.lit)
    p.solid(chunk("316,96 336,96 336,118 312,118", 6), DARKSTEEL, edge=3, line=6)
    p.save("mine/cart")

    p = Picture(84, 84, 7)
    p.solid(oval(42, 42, 37), DARKSTEEL, edge=5)
    p.solid(oval(42, 42, 25), STEEL, edge=3, line=4)
    for i in range(5):
        a = math.radians(i * 72 - 90)
        p.fill(oval(42 + 15 * math.cos(a), 42 + 15 * math.sin(a), 5), "#3F4860")
    p.fill(oval(42, 42, 6), "#3F4860")
    p.save("mine/cart-wheel")

    p = Picture(200, 44, 5)
    for x in (14, 64, 114, 164):
        p.solid(chunk(f"{x},14 {x + 26},14 {x + 24},40 {x - 2},40", 4), DARKWOOD, edge=3)
    p.fill(box(-6, 5, 212, 15), STEEL.bottom)
    p.fill(box(-6, 5, 212, 5), STEEL.lit)
    p.fill(box(-6, 15, 212, 5), STEEL.shade)
    p.stroke("M-6 4H206M-6 21H206", INK, 5)
    p.save("mine/rail")


# --- Coins in the world

def coins():
    """Half a turn in eight frames; a coin looks the same from behind."""
    for i in range(8):
        p = Picture(64, 68, 5)
        turn = math.pi * i / 8
        rx = max(27 * abs(math.cos(turn)), 2)
        depth = 9 * math.sin(turn)
        side = -1 if i < 4 else 1
        x, back = 32 - side * depth / 2, 32 + side * depth / 2
        rim = oval(back, 34, rx, 28)
        middle = box(min(x, back), 6, abs(x - back), 56)
        p.add(f'<g stroke="{INK}" stroke-width="10"><path d="{rim}"/><path d="{oval(x, 34, rx, 28)}"/><path d="{middle}"/></g>')
        p.add(f'<g fill="{GOLD.shade}"><path d="{rim}"/><path d="{middle}"/></g>')
        p.solid(oval(x, 34, rx, 28), GOLD, edge=min(4, rx / 3), line=0)
        if rx > 8:
            p.fill(oval(x, 34, rx * 0.68, 19), "#DE8D29")
            p.fill(oval(x + rx * 0.05, 35.5, rx * 0.62, 17.5), p.gradient("#FFC552", "#FFD978"))
            s = rx / 27
            p.add(f'<g transform="translate({num(x)} 34) scale({round(s, 2)} 1)">')
            p.stroke("M-8 13L6-5", "#B8701C", 5)
            p.fill(blob("-11,-9:0 -1,-13 11,-8 16,4:0 10,-2 2,-6 -5,-7"), "#B8701C")
            p.end()
        p.save(f"mine/coin-{i + 1}")


# --- Particles

def particles():
    p = Picture(120, 120)
    for x, y, r in ((42, 70, 32), (76, 74, 30), (60, 44, 32)):
        p.fill(oval(x, y, r), "#B9C2D2")
    for x, y, r in ((38, 64, 25), (72, 68, 23), (57, 38, 26)):
        p.fill(oval(x, y, r), "#DDE3EC")
    for x, y, r in ((34, 58, 14), (52, 30, 16)):
        p.fill(oval(x, y, r), "#F7F9FC")
    p.save("fx/smoke")

    p = Picture(80, 56)
    for x, y, r in ((22, 34, 18), (56, 36, 16), (39, 26, 20)):
        p.fill(oval(x, y, r), "#C9A67E")
    for x, y, r in ((19, 30, 13), (53, 32, 11), (36, 21, 15)):
        p.fill(oval(x, y, r), "#E6CBA6")
    p.save("fx/dust")

    p = Picture(64, 24)
    p.fill("M2 12Q34 4 54 3A9 9 0 0 1 54 21Q34 20 2 12Z", "#FF9A3D")
    p.fill("M18 12Q38 7 53 7A5 5 0 0 1 53 17Q38 17 18 12Z", "#FFF2B8")
    p.save("fx/spark")

    from icons import star_path
    p = Picture(48, 48, 3.5)
    p.solid(star_path(24, 25.5, 22, 0.52, 4), YELLOW, edge=2.5)
    p.save("fx/star")

    p = Picture(56, 56, 5)
    arm = "M28 28V5M28 13L21 7M28 13L35 7"
    for width, colour in ((8, "#4AA3CF"), (4, "#F1FCFF")):
        for i in range(6):
            p.add(f'<path d="{arm}" fill="none" stroke="{colour}" stroke-width="{width}" transform="rotate({i * 60} 28 28)"/>')
    p.save("fx/snowflake")

    p = Picture(16, 64)
    p.fill("M8 2Q10 36 14 50A6.5 7 0 1 1 2 50Q6 36 8 2Z", "#BFE6F5", 0.85)
    p.fill(oval(6, 52, 2, 4), WHITE)
    p.save("fx/rain")

    for i, t in enumerate((LEAF, tone("#EFA23B"), tone("#D9603F")), 1):
        p = Picture(48, 40, 2.5)
        p.solid(blob("4,34:0 8,14 26,4 44,5:0 42,22 28,33 12,31"), t, edge=2.5, inside=lambda: p.stroke("M4 35Q20 24 36 11M18 25L16 15M26 19L25 10M18 25L29 27", t.shade, 2))
        p.stroke("M3 37L8 31", INK, 3)
        p.save(f"fx/leaf-{i}")

    p = Picture(320, 60)
    p.shadow(160, 30, 156, 27)
    p.save("fx/shadow")


if __name__ == "__main__":
    cracks()
    shards()
    cart()
    coins()
    particles()
