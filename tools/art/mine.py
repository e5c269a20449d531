#!/usr/bin/env python3
"""Writes what lies, rolls and flies in the mine: ores, cart, coins and particles.

An ore is one of eight rock shapes, the colour of its stone, and the colour of what is worth
digging for. A new ore is one line in ORES.
"""

import random

from hand import *

LINE = 8
WIDE, HIGH = 320, 280

STONE = tone("#8D97AB")

# Ore: shape, stone, treasure.
ORES = {
    "stone": ("boulder", "#8D97AB", None),
    "coal": ("slab", "#6F7891", "#39405A"),
    "copper": ("boulder", "#9A8F93", "#EE8A4A"),
    "iron": ("cubes", "#A08C8E", "#C9714F"),
    "silver": ("twins", "#7F8BA6", "#DCE6F5"),
    "gold": ("nugget", "#F5B13D", "#FFD98A"),
    "ruby": ("spire", "#8B7C93", "#EF476F"),
    "emerald": ("crystals", "#7C8D92", "#3CC98A"),
    "sapphire": ("geode", "#8490A8", "#3F8CF0"),
    "amethyst": ("crystals", "#87809F", "#B36AE2"),
    "amber": ("twins", "#A98661", "#FFAE3B"),
    "obsidian": ("spire", "#413B5E", "#8A6CF0"),
    "event-gold": ("cubes", "#F2A93B", "#FFE08A"),
    "cheese": ("slab", "#FFCB52", "#E59A2C"),
}


def facet(colour, nx, ny):
    """The colour of a face that looks this way: light comes from the upper left."""
    size = math.hypot(nx, ny) or 1
    light = (-0.5 * nx - 0.87 * ny) / size
    step = round(light * 3) / 3
    t = tone(colour)
    return mix(t.top, t.lit, step * 0.75) if step > 0 else mix(t.bottom, t.shade, -step * 1.15)


def stone(p, text, colour, push=(8, 18), share=0.6, radius=12, inside=None, line=LINE):
    """A rock with a front face, and facets from there to its outline."""
    corners = points(text)
    n = len(corners)
    cx, cy = sum(c[0] for c in corners) / n, sum(c[1] for c in corners) / n
    wobble = random.Random(text)
    front = [(cx + (x - cx) * share * wobble.uniform(0.9, 1.1) + push[0],
              cy + (y - cy) * share * wobble.uniform(0.9, 1.1) + push[1]) for x, y, _ in corners]
    t = tone(colour)

    def faces():
        for i, (x, y, _) in enumerate(corners):
            nx, ny, _ = corners[(i + 1) % n]
            a, b = front[i], front[(i + 1) % n]
            shade = facet(colour, ny - y, x - nx)
            out = 1.15
            p.add(f'<path d="M{num(cx + (x - cx) * out)} {num(cy + (y - cy) * out)}L{num(cx + (nx - cx) * out)} {num(cy + (ny - cy) * out)}'
                  f'L{num(b[0])} {num(b[1])}L{num(a[0])} {num(a[1])}Z" fill="{shade}" stroke="{shade}"/>')
        face = chunk(" ".join(f"{x},{y}" for x, y in front), 8)
        p.fill(face, p.gradient(t.top, t.bottom))
        x, y = front[0]
        for k in range(3):
            chip = wobble.uniform(0.2, 0.8), wobble.uniform(0.2, 0.8)
            px, py = cx + (chip[0] - 0.5) * 90 + push[0], cy + (chip[1] - 0.5) * 70 + push[1]
            p.fill(chunk(f"{px},{py} {px + 13},{py - 3} {px + 9},{py + 7}", 2), t.shade, 0.55)
        if inside:
            inside()
    p.solid(chunk(text, radius), t, edge=0, line=line, inside=faces)


def gem(p, x, y, size, colour, turn=0, line=4.5):
    """A lump of treasure that looks out of the rock."""
    t = tone(colour, 0.65)
    shape = [(-0.9, -0.2), (-0.35, -0.85), (0.45, -0.75), (0.95, 0.05), (0.5, 0.8), (-0.5, 0.75)]
    a = math.radians(turn)
    at = [(x + size * (u * math.cos(a) - v * math.sin(a)), y + size * (u * math.sin(a) + v * math.cos(a))) for u, v in shape]
    mid = (x - size * 0.08, y - size * 0.1)
    outline = chunk(" ".join(f"{u},{v}" for u, v in at), size * 0.16)

    def faces():
        for i, (u, v) in enumerate(at):
            nu, nv = at[(i + 1) % 6]
            shade = facet(colour, nv - v, u - nu)
            p.add(f'<path d="M{num(u)} {num(v)}L{num(nu)} {num(nv)}L{num(mid[0])} {num(mid[1])}Z" fill="{shade}" stroke="{shade}"/>')
        inner = " ".join(f"{mid[0] + (u - mid[0]) * 0.5},{mid[1] + (v - mid[1]) * 0.5}" for u, v in at)
        p.fill(chunk(inner, 2), p.gradient(t.lit, t.top))
    p.solid(outline, t, edge=0, line=line, inside=faces)


def prism(p, x, y, w, h, lean, colour):
    """A crystal that grows from (x, y), leaning by so many degrees."""
    t = tone(colour, 0.6)
    p.add(f'<g transform="translate({num(x)} {num(y)}) rotate({lean})">')
    left, right, tip = -w / 2, w / 2, -h

    def faces():
        p.fill(f"M{num(left)} 0V{num(tip + w * 0.55)}L{num(-w * 0.12)} {num(tip)}V0Z", t.lit)
        p.fill(f"M{num(-w * 0.18)} 0V{num(tip + w * 0.72)}L{num(-w * 0.12)} {num(tip)}L{num(w * 0.2)} {num(tip + w * 0.62)}V0Z", p.gradient(t.top, t.bottom))
        p.fill(f"M{num(w * 0.2)} 0V{num(tip + w * 0.62)}L{num(-w * 0.12)} {num(tip)}L{num(right)} {num(tip + w * 0.45)}V0Z", t.shade)
        p.fill(f"M{num(left)} {num(tip + w * 0.55)}L{num(-w * 0.12)} {num(tip)}L{num(-w * 0.18)} {num(tip + w * 0.72)}Z", WHITE, 0.55)
    p.solid(chunk(f"{left},6 {left},{tip + w * 0.55} {-w * 0.12},{tip} {right},{tip + w * 0.45} {right},6", 4), t, edge=0, line=6.5, inside=faces)
    p.end()


# --- The eight shapes

def boulder(p, rock, ore):
    stone(p, "62,62 118,18 206,14 274,58 306,142 286,232 214,270 98,270 28,236 12,146", rock)
    if ore:
        for x, y, size, turn in ((118, 128, 36, 10), (206, 176, 42, -20), (208, 92, 24, 40), (92, 206, 23, 70), (262, 130, 17, 15)):
            gem(p, x, y, size, ore, turn)


def slab(p, rock, ore):
    stone(p, "34,112 96,58 214,50 286,92 310,168 292,244 218,268 82,268 20,242 10,176", rock, (4, 22), 0.66)
    for x, y, size, turn in ((96, 172, 38, -10), (190, 196, 44, 20), (238, 136, 30, 60), (150, 122, 22, 0), (54, 220, 17, 30)):
        gem(p, x, y, size, ore, turn)


def cheese(p, rock, ore):
    """Some planets are exactly what people always said they were."""
    stone(p, "34,112 96,58 214,50 286,92 310,168 292,244 218,268 82,268 20,242 10,176", rock, (4, 22), 0.72, 22)
    t = tone(ore)
    for x, y, r in ((92, 166, 30), (186, 206, 37), (226, 128, 23), (150, 116, 14), (48, 216, 13), (268, 196, 14)):
        p.fill(oval(x, y, r, r * 0.9), t.shade)
        p.fill(oval(x + r * 0.12, y + r * 0.17, r * 0.84, r * 0.7), p.gradient(t.bottom, t.top))


def spire(p, rock, ore):
    stone(p, "196,150 238,104 286,138 302,214 284,262 202,268", rock, (4, 10), 0.55)
    stone(p, "22,214 52,128 88,50 138,10 186,46 216,130 234,230 206,270 60,270", rock, (6, 16), 0.58)
    for x, y, size, turn in ((126, 106, 31, 15), (92, 184, 35, -25), (172, 196, 38, 30), (254, 196, 24, 0), (148, 50, 16, 0)):
        gem(p, x, y, size, ore, turn)


def twins(p, rock, ore):
    stone(p, "140,98 186,36 252,34 300,94 308,198 272,262 172,266 136,190", rock, (6, 16), 0.6)
    gem(p, 226, 104, 34, ore, 20)
    gem(p, 272, 168, 21, ore, 60)
    stone(p, "16,190 44,124 110,98 176,134 204,208 180,268 52,270 14,244", rock, (6, 14), 0.6)
    gem(p, 88, 184, 33, ore, -15)
    gem(p, 146, 216, 26, ore, 35)


def crystals(p, rock, ore):
    for x, y, w, h, lean in ((118, 210, 50, 158, -24), (214, 214, 54, 166, 22), (164, 214, 68, 204, -2), (80, 226, 36, 84, -46), (250, 228, 38, 86, 45)):
        prism(p, x, y, w, h, lean, ore)
    stone(p, "12,222 58,182 122,200 168,178 222,202 272,184 310,226 290,268 32,270", rock, (2, 10), 0.62)
    prism(p, 112, 244, 32, 72, -14, ore)
    prism(p, 218, 248, 28, 58, 12, ore)


def nugget(p, rock, ore):
    """Nearly nothing but treasure, and as soft as butter."""
    t = Tone("#FFF3C4", "#FFD261", "#F3A232", "#C0701D") if rock == "#F5B13D" else tone(rock, 0.6)
    lumps = blob("34,150 52,88 108,72 136,26 204,16 250,58 256,108 300,140 310,206 276,260 198,268 150,262 88,272 30,246 12,196")

    def dents():
        for x, y, rx, ry in ((104, 118, 42, 26), (196, 64, 40, 25), (248, 162, 32, 23), (96, 202, 40, 24), (188, 196, 36, 22)):
            p.fill(oval(x + 5, y + 9, rx, ry), t.shade, 0.55)
            p.fill(oval(x, y, rx, ry), t.top)
            p.fill(oval(x - rx * 0.2, y - ry * 0.26, rx * 0.7, ry * 0.55), t.lit, 0.9)
    p.solid(lumps, t, edge=13, line=LINE, inside=dents)
    p.glint(92, 108, 26, -30)
    p.glint(188, 52, 24, -30)


def geode(p, rock, ore):
    stone(p, "58,70 116,20 212,16 282,64 308,148 284,234 206,270 96,268 28,232 12,142", rock, (6, 10), 0.8)
    t = tone(ore, 0.6)
    hollow = "72,108 124,66 206,66 252,116 258,176 212,226 122,232 70,186"
    p.solid(chunk(hollow, 16), Tone(*[mix(rock, "#FFFFFF", 0.62)] * 4), edge=0, line=6)

    def inner(share):
        return chunk(" ".join(f"{164 + (x - 164) * share},{149 + (y - 149) * share}" for x, y, _ in points(hollow)), 12)
    p.fill(inner(0.86), t.shade)
    p.fill(inner(0.72), mix(t.shade, DEEP, 0.45))
    for x, y, w, h, lean in ((104, 170, 22, 44, 60), (226, 172, 22, 42, -58), (134, 204, 28, 62, 20), (196, 206, 28, 60, -18), (166, 212, 34, 84, 2)):
        prism(p, x, y, w, h, lean, ore)


def cubes(p, rock, ore):
    def cube(x, y, s, colour, line=LINE):
        t = tone(colour, 0.6)
        top = f"{x},{y} {x + s},{y - s * .42} {x + 2 * s},{y} {x + s},{y + s * .42}"
        outline = chunk(f"{x},{y} {x + s},{y - s * .42} {x + 2 * s},{y} {x + 2 * s},{y + s * 1.08} {x + s},{y + s * 1.5} {x},{y + s * 1.08}", 7)

        def faces():
            p.fill(chunk(top, 0), t.lit)
            p.fill(f"M{num(x)} {num(y)}L{num(x + s)} {num(y + s * .42)}V{num(y + s * 1.6)}H{num(x)}Z", p.gradient(t.top, t.bottom))
            p.fill(f"M{num(x + 2 * s)} {num(y)}L{num(x + s)} {num(y + s * .42)}V{num(y + s * 1.6)}H{num(x + 2 * s)}Z", t.shade)
            p.stroke(f"M{num(x + s * .15)} {num(y + s * .3)}l{num(s * .6)} {num(s * .25)}", t.lit, s * 0.08, 0.7)
        p.solid(outline, t, edge=0, line=line, inside=faces)
    cube(92, 56, 70, rock)
    cube(20, 124, 62, ore)
    cube(178, 120, 63, rock)
    cube(112, 160, 50, ore)
    cube(34, 214, 30, rock, 6)
    cube(222, 222, 26, ore, 6)


SHAPES = {"boulder": boulder, "slab": slab, "spire": spire, "twins": twins, "crystals": crystals, "nugget": nugget, "geode": geode, "cubes": cubes}


def ores():
    for name, (shape, rock, ore) in ORES.items():
        p = Picture(WIDE, HIGH, LINE)
        (cheese if name == "cheese" else SHAPES[shape])(p, rock, ore)
        p.save("mine/ores/" + name)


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
    ores()
    cracks()
    shards()
    cart()
    coins()
    particles()
