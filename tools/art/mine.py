#!/usr/bin/env python3
"""Writes what rolls, flies and breaks in the mine: cracks, ice, cart, tools, coins and particles."""

import random

from rocks import *


STAGES = 7


def branch(luck, start, angle, length):
    """A jagged line that leaves the middle, as its corners."""
    (x, y), way = start, [start]
    for _ in range(max(3, int(length / 24))):
        turn = angle + luck.choice((-1, 1)) * luck.uniform(0.3, 0.8)
        step = luck.uniform(18, 30)
        x, y = x + math.cos(turn) * step, y + math.sin(turn) * step * 0.92
        way.append((x, y))
    return way


def crack(p, way, grown, width, dark, light):
    """The part of a crack that has opened so far: wide at its root, and its far lip in the light."""
    reach = (len(way) - 1) * grown
    line = way[:int(reach) + 1]
    if int(reach) < len(way) - 1:
        (ax, ay), (bx, by), share = way[int(reach)], way[int(reach) + 1], reach - int(reach)
        line = line + [(ax + (bx - ax) * share, ay + (by - ay) * share)]
    left, right = [], []
    for i, (x, y) in enumerate(line):
        (ax, ay), (bx, by) = line[max(i - 1, 0)], line[min(i + 1, len(line) - 1)]
        size = math.hypot(bx - ax, by - ay) or 1
        w = width * (1 - i / len(line)) / 2
        left.append((x - (by - ay) / size * w, y + (bx - ax) / size * w))
        right.append((x + (by - ay) / size * w, y - (bx - ax) / size * w))
    d = "M" + "L".join(f"{num(a)} {num(b)}" for a, b in left + right[::-1]) + "Z"
    p.add(f'<path d="{d}" fill="{light}" stroke="{light}" stroke-width="3" opacity="0.5" transform="translate(3 4)"/>')
    p.add(f'<path d="{d}" fill="{dark}" stroke="{dark}" stroke-width="2"/>')


def cracks(name, seed, dark, light):
    """Laid over any ore, within its outline. Each stage is the one before, grown: the first is a scratch."""
    luck, lines = random.Random(seed), []
    for i, born in enumerate((0, 2, 1, 3, 0, 2, 4, 1, 3)):
        angle = i * math.tau / 9 + luck.uniform(-0.15, 0.15) + 0.5
        way = branch(luck, (160 + 9 * math.cos(angle), 146 + 8 * math.sin(angle)), angle, 205)
        lines.append((born, 1, way))
        for at, later in ((2, 1), (4, 2)):
            lines.append((born + later + 1, 0.55, branch(luck, way[at], angle + luck.choice((-0.9, 0.9)), 84)))
    for stage in range(1, STAGES + 1):
        p = Picture(WIDE, HIGH, LINE)
        for born, share, way in lines:
            age = stage - born
            if age > 0:
                crack(p, way, min(1, 0.04 + age * 0.17), share * (0.5 + age * 2.4), dark, light)
        if stage > 2:
            s = (stage - 2) / (STAGES - 2)
            p.fill(chunk(" ".join(f"{160 + x * s},{146 + y * s}" for x, y in ((-24, -6), (-6, -22), (16, -17), (27, 4), (10, 24), (-16, 18))), 2), dark)
        p.save(f"mine/{name}-{stage}")


def ice():
    """A block to lay over an ore; what is frozen in shows through."""
    p = Picture(368, 320, 8)
    text = "14,96 44,34 118,12 236,16 318,34 354,92 358,244 324,302 50,306 12,262"
    d = chunk(text, 16)

    def depth():
        p.fill(d, p.gradient("#D6F4FF/0.3", "#5DB8E0/0.58"))
        p.fill("M14 96L74 78L70 250L12 262Z", WHITE, 0.4)
        p.fill("M44 34L118 12L236 16L318 34L290 72L74 78L14 96Z", WHITE, 0.55)
        p.fill("M354 92L290 72L296 246L358 244Z", "#2F7FB5", 0.3)
        p.fill("M12 262L70 250L296 246L358 244L324 302L50 306Z", "#2F7FB5", 0.42)
        p.stroke("M70 250L74 78L290 72", WHITE, 5, 0.4)
        p.fill("M96 236L190 84H224L130 236Z", WHITE, 0.22)
        p.fill("M150 236L244 84H254L160 236Z", WHITE, 0.22)
        for x, y, r in ((100, 118, 7), (262, 196, 9), (246, 218, 5), (112, 206, 5), (272, 108, 5)):
            p.stroke(oval(x, y, r), WHITE, 3, 0.8)
    p.defs.append(f'<clipPath id="block"><path d="{d}"/></clipPath>')
    p.add('<g clip-path="url(#block)">')
    depth()
    p.end()
    p.stroke(d, "#2F6E9E", 8)
    p.solid(blob("10,92:0 34,28 112,4 238,8 324,26 358,90:0 340,80 326,104 306,66 282,76 262,56 232,90 208,52 160,60 138,48 116,84 92,58 64,74 46,110 30,84"),
            Tone(WHITE, WHITE, "#E3F5FF", "#A9DCF2"), edge=7, line=7, ink="#2F6E9E")
    p.save("mine/ice")


def shards():
    """Pale, so that they can be tinted as the ore they fly from."""
    for i, text in enumerate(("6,30 22,5 52,12 57,38 30,56", "8,16 40,5 56,26 44,54 14,48", "5,40 30,6 55,34 40,50", "12,8 50,14 54,44 22,54"), 1):
        p = Picture(62, 62, 5)
        stone(p, text, "#C9D1DE", (-2, -2), 0.45, 4, line=5)
        p.save(f"mine/shard-{i}")
        p = Picture(62, 62, 5)
        stone(p, text, "#A5E2F7", (-2, -2), 0.45, 4, line=5)
        p.glint(26, 22, 12)
        p.save(f"mine/ice-shard-{i}")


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


def treasure():
    """What else falls out of an ore."""
    p = Picture(124, 76, 6)
    ingot(p, 62, 38, 1, line=6)
    p.glint(40, 22, 14, 0)
    p.save("mine/gold-bar")

    from icons import money_bag
    p = Picture(112, 116, 3.2)
    p.group("bag", "scale(1.75) translate(0 -1)")
    money_bag(p)
    p.end()
    p.save("mine/money-bag")


# --- The drill

def drill():
    """Points down at the ore. The bit turns in six frames; where it meets the body is the pivot of both."""
    p = Picture(230, 230, 7, pivot="0.5 0.05")
    for d in ("M58 96C14 92 10 46 46 34", "M172 96C216 92 220 46 184 34"):
        tube(p, d, "#6B768E", 17, 7)
    for x in (50, 180):
        p.solid(box(x - 15, 18, 30, 32, 10), RED, edge=4)
    p.solid(box(132, 6, 22, 54, 6), DARKSTEEL, edge=4)
    p.solid(chunk("58,50 172,50 184,78 178,158 150,184 80,184 52,158 46,78", 14), YELLOW, edge=9,
            inside=lambda: [p.fill(f"M{x} 190L{x + 26} 144H{x + 46}L{x + 20} 190Z", INK) for x in (30, 74, 118, 162)])
    p.solid(oval(115, 100, 31), STEEL, edge=5)
    p.solid(oval(115, 100, 21), PAPER, edge=3, line=4)
    p.stroke("M115 102L126 88", "#E5483D", 5)
    for x in (64, 166):
        p.fill(oval(x, 74, 4.5), YELLOW.shade)
    p.solid(chunk("74,182 156,182 148,218 82,218", 6), DARKSTEEL, edge=6)
    p.save("mine/drill/body")

    for frame in range(6):
        p = Picture(120, 164, 7, pivot="0.5 0.96")
        steel = Tone("#F4F8FF", "#C6D0E2", "#9AA7C0", "#616D88")

        def groove():
            for k in range(-1, 6):
                y = k * 32 + frame * 32 / 6
                p.fill(f"M0 {num(y + 22)}Q60 {num(y + 30)} 120 {num(y - 12)}V{num(y + 1)}Q60 {num(y + 44)} 0 {num(y + 35)}Z", "#56627E")
                p.stroke(f"M0 {num(y + 38)}Q60 {num(y + 47)} 120 {num(y + 4)}", WHITE, 3, 0.8)
            p.fill("M84 0H120V164H60Z", DEEP, 0.22)
        p.solid(chunk("12,20:5 108,20:5 94,74:10 60,158:4 26,74:10", 6), steel, edge=6, inside=groove)
        p.solid(box(8, 6, 104, 20, 7), DARKSTEEL, edge=4)
        p.save(f"mine/drill/bit-{frame + 1}")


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

    for frame, (inner, outer, rays) in enumerate(((0, 26, 5), (0, 58, 8), (20, 62, 8), (42, 64, 8), (54, 64, 8)), 1):
        p = Picture(140, 140)
        for colour, grow in (("#FF9A3D", 1), ("#FFE27A", 0.74), (WHITE, 0.42)):
            for i in range(rays):
                length = outer * (1 if i % 2 == 0 else 0.72)
                near, far = inner, inner + (length - inner) * (0.5 + 0.5 * grow)
                wide = (10, 15, 9, 6, 4)[frame - 1] * grow
                middle = near + (far - near) * (0.16 if inner == 0 else 0.5)
                p.add(f'<path d="M{num(near)} 0L{num(middle)} {num(-wide)}L{num(far)} 0L{num(middle)} {num(wide)}Z" fill="{colour}" '
                      f'transform="translate(70 70) rotate({num(i * 360 / rays + 12)})"/>')
            if inner == 0:
                p.fill(oval(70, 70, outer * 0.3 * grow), colour)
        p.save(f"fx/hit-{frame}")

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
    cracks("cracks", 11, INK, "#FFFFFF")
    cracks("ice-cracks", 23, "#F6FDFF", "#2F7FB5")
    ice()
    shards()
    cart()
    coins()
    treasure()
    drill()
    particles()
