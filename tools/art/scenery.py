#!/usr/bin/env python3
"""Writes the town's street, assets/art/street, and what lies behind it, assets/art/far.

A hundred units are one unit of the world. Things stand on their pivot; tiles repeat sideways.
"""

import random

from hand import *

LINE = 6


def thing(name, w, h, draw, ground=None, folder="street/", line=LINE):
    """`ground` is how far above the lower edge its feet stand; without it the middle is the pivot."""
    p = Picture(w, h, line, **({} if ground is None else {"pivot": f"0.5 {ground / h:.3f}"}))
    draw(p)
    p.save(folder + name)


# --- The sky and what is far away: no outlines, paler the farther

def sky(*stops):
    def draw(p):
        p.defs.append('<linearGradient id="sky" x2="0" y2="1">' + "".join(f'<stop offset="{o}" stop-color="{c}"/>' for o, c in stops) + "</linearGradient>")
        p.fill(box(0, 0, 64, 2000), "url(#sky)")
    return draw


def cloud(lumps, base, colours=("#FFFFFF", "#EAF6FC", "#C9E3F1")):
    """A flat-bottomed heap; each lump is lit from the upper left."""
    lit, face, shade = colours

    def draw(p):
        left, right = min(x - r for x, _, r in lumps), max(x + r for x, _, r in lumps)
        p.defs.append(f'<clipPath id="floor"><path d="{box(left, 0, right - left, base, 26)}"/></clipPath>')
        p.add('<g clip-path="url(#floor)">')
        for colour, dx, dy, grow in ((shade, 0, 0, 0), (face, -5, -9, -3), (lit, -13, -19, -14)):
            p.fill("".join(oval(x + dx, y + dy, r + grow) for x, y, r in lumps if r + grow > 8), colour)
        p.end()
    return draw


def ridge(line, top, bottom, high, more=None):
    """A line of hills that begins and ends at one height, so that it repeats."""
    def draw(p):
        d = blob(f"-60,{line[0][1]} " + " ".join(f"{x},{y}" for x, y in line) + f" 1060,{line[0][1]}", closed=False)
        p.fill(d + f"V{high}H-60Z", p.gradient(top, bottom))
        if more:
            more(p)
    return draw


def mountains(p):
    """So far off that even their shadows are blue."""
    peaks = ((0, 190, 210), (190, 70, 250), (390, 170, 190), (560, 40, 270), (760, 140, 210), (900, 110, 200), (1000, 190, 210))
    for x, y, half in peaks:
        foot = y + half * 1.25
        p.fill(f"M{x - half} {num(foot)}L{x - 12} {y + 8}Q{x} {y - 4} {x + 14} {y + 10}L{x + half} {num(foot)}V420H{x - half}Z", "#A9CFE6")
        p.fill(f"M{x + 2} {y + 2}L{x + 14} {y + 10}L{x + half} {num(foot)}V420H{x + 34}L{x + 10} {y + 130}L{x + 30} {y + 78}Z", "#97C0DC")
        if y < 120:
            p.fill(f"M{x} {y}Q{x - 6} {y} {x - 12} {y + 8}L{x - 52} {y + 62}L{x - 26} {y + 54}L{x - 8} {y + 74}L{x + 14} {y + 52}L{x + 34} {y + 66}L{x + 50} {y + 56}L{x + 14} {y + 10}Q{x + 8} {y} {x} {y}Z", "#E3F3FA")
    p.fill(box(0, 300, 1000, 120), p.gradient("#A9CFE6/0", "#BCDDEB/1"))


def hill_houses(p):
    """A village that never has to work."""
    for x, y, s in ((640, 118, 1), (690, 108, 0.85), (732, 122, 0.9)):
        p.add(f'<g transform="translate({x} {y}) scale({s})">')
        p.fill("M-18 0V-26H18V0Z", "#DCE5D8")
        p.fill("M0 -26H18V0H0Z", "#C3D3CC")
        p.fill("M-24 -24L0 -46L24 -24Z", "#C9948C")
        p.end()
    for x, y, r in ((90, 142, 20), (122, 150, 15), (300, 92, 17), (326, 98, 22), (860, 158, 20), (890, 152, 14)):
        p.fill(oval(x, y, r, r * 1.1), "#84B89C")
        p.fill(oval(x - r * 0.22, y - r * 0.3, r * 0.66, r * 0.7), "#98C8A8")


def near_trees(p):
    luck = random.Random(3)
    for x in (60, 100, 148, 420, 468, 505, 800, 850, 930):
        h, y = luck.uniform(56, 88), {0: 112, 1: 116, 2: 128}.get((60, 100, 148).index(x) if x < 200 else 9, 100 if x < 600 else 140)
        p.fill(f"M{x} {num(y - h)}L{x + 25} {y + 14}H{x - 25}Z", "#5E9C82")
        p.fill(f"M{x} {num(y - h)}L{x + 4} {y + 14}H{x - 25}Z", "#73B08F")


# --- Ground

def speckles(p, w, h, colours, count, seed, size=9, top=0):
    """Little stones, none across an edge, so that the tile repeats."""
    luck = random.Random(seed)
    for _ in range(count):
        s = luck.uniform(0.5, 1) * size
        x, y = luck.uniform(s + 2, w - s * 2 - 2), luck.uniform(top + s + 2, h - s - 2)
        p.fill(chunk(f"{x - s},{y} {x - s * 0.3},{y - s * 0.6} {x + s * 0.8},{y - s * 0.4} {x + s},{y + s * 0.4} {x - s * 0.4},{y + s * 0.6}", s * 0.3), luck.choice(colours))


def earth(p):
    p.fill(box(0, 0, 200, 200), "#9A6438")
    for x, y, w in ((20, 40, 60), (110, 84, 70), (34, 136, 54), (120, 170, 50)):
        p.fill(box(x, y, w, 9, 5), "#8A5730")
    speckles(p, 200, 200, ("#B57E4C", "#7A4C2A", "#AE7444"), 13, 5, 10)


def yard(p):
    """Trodden earth in front of the mine, where the coins land."""
    p.fill(box(0, 0, 200, 200), "#D6A26C")
    for x, y, w in ((16, 60, 84), (118, 34, 62), (60, 128, 90), (20, 172, 50), (140, 170, 44)):
        p.fill(box(x, y, w, 10, 5), "#C98F5A")
    speckles(p, 200, 200, ("#E8BE8B", "#B57E4C", "#C08650"), 11, 8, 8)


def turf(p):
    """Grass that hangs over the edge of whatever is below it."""
    drops = (13, 7, 15, 8, 11, 6, 14, 8)
    low = "M200 0V46"
    for i, drop in enumerate(drops):
        x = 200 - i * 25
        low += f"Q{x} {46 + drop} {x - 12.5} {46 + drop}T{x - 25} 46"
    shape = low + "V0Z"
    p.fill(shape, "#47803F")
    p.add('<g transform="translate(0 -9)">')
    p.fill(shape, p.gradient("#9ACB58", "#76B04A"))
    p.end()
    p.fill(box(0, 0, 200, 11), "#C4E27A")
    for x in (18, 62, 108, 150, 178):
        p.stroke(f"M{x} 30l4 -11M{x + 6} 31l1 -8", "#5F9A41", 4)
    p.stroke("M0 46" + "".join(f"q0 {d} 12.5 {d}t12.5 {-d}" for d in reversed(drops)), INK, 5)


def pavement(p, cracked=False):
    p.fill(box(0, 0, 200, 80), "#B9C0CC")
    for x, w, colour in ((3, 94, "#C9CFDA"), (103, 94, "#C2C9D5")):
        p.fill(box(x, 4, w, 50, 5), colour)
        p.fill(box(x, 4, w, 5, 2.5), "#E0E4EB")
    if cracked:
        p.stroke("M128 54l10 -16l-6 -10M138 38l13 -5", "#9AA3B5", 4)
        p.fill(chunk("22,54:0 34,38 52,42 60,54:0", 4), "#A3ABBA")
        p.stroke("M40 48v-12M44 48l6 -9", "#6BA544", 4)
    p.fill(box(0, 58, 200, 22), "#7D879C")
    p.fill(box(0, 58, 200, 5), "#DDE2EA")
    p.fill(box(0, 75, 200, 5), "#4A5368")
    p.fill(box(98, 58, 4, 22), "#5B6377")


def road(p):
    """Two lanes; the town repairs it with whatever is at hand."""
    p.fill(box(0, 0, 400, 240), "#5F687E")
    p.fill(box(0, 0, 400, 12), "#4A5368")
    p.fill(box(0, 226, 400, 14), "#6E778C")
    speckles(p, 400, 222, ("#6B748A", "#555E73"), 26, 4, 7, 12)
    for x in (50, 250):
        p.fill(chunk(f"{x},112 {x + 100},112 {x + 96},125 {x - 4},125", 4), "#F0E6CF")


def road_patch(p):
    p.fill(chunk("8,14 96,6 112,62 74,78 4,70", 12), "#4F586D")
    p.stroke("M22 28L86 24M20 58L62 64", "#5F687E", 5)


def road_crack(p):
    p.stroke("M8 10l24 14l-10 18l28 14l6 18M22 42l-14 10", "#4A5368", 6)


def manhole(p):
    """Nobody remembers what it leads to."""
    p.fill(oval(60, 32, 56, 27), "#3F4658")
    p.fill(oval(60, 29, 52, 24), "#7D879C")
    p.fill(oval(60, 30, 45, 19), "#6B748A")
    for x, y in ((36, 25), (60, 20), (84, 25), (30, 35), (60, 32), (90, 35), (48, 42), (72, 42)):
        p.fill(box(x - 7, y - 2.5, 14, 5, 2.5), "#4A5368")


def verge(p):
    """Grass along the back of the yard, where the near hills end."""
    d = "M200 60V26"
    for x, y in ((184, 30), (176, 14), (166, 28), (142, 22), (134, 6), (126, 20), (96, 30), (88, 12), (76, 26), (50, 24), (42, 8), (32, 24), (14, 30), (8, 16)):
        d += f"L{x} {y}"
    p.fill(d + "L0 26V60Z", "#6BA544")
    p.fill(d.replace("V26", "V36") + "L0 36V60Z", "#8CC152", extra=' transform="translate(0 12)"')
    p.fill(box(0, 50, 200, 10), "#5B9440")


# --- Trees and street things

def foliage(p, shape, clumps, t, edge=10):
    def leaves():
        for x, y, r in clumps:
            p.fill(oval(x + r * 0.15, y + r * 0.25, r), t.shade, 0.45)
            p.fill(oval(x, y, r), mix(t.top, t.bottom, 0.35))
            p.fill(oval(x - r * 0.25, y - r * 0.3, r * 0.62), t.lit, 0.55)
    p.solid(blob(shape), t, edge=edge, inside=leaves)


def oak(p):
    p.shadow(170, 404, 96, 15)
    p.solid(blob("140,404:0 150,350 144,290 116,240:0 136,236 162,268 176,220:0 198,224 194,280 200,350 218,404:0 176,396"), WOOD, edge=7,
            inside=lambda: p.stroke("M166 300Q170 340 164 380M184 330V372", WOOD.shade, 4))
    foliage(p, "70,228 24,190 26,134 66,100 80,44 140,18 200,20 246,56 280,100 316,140 308,204 262,242 204,236 168,256 120,244", ((108, 92, 40), (204, 82, 44), (82, 172, 38), (170, 166, 46), (256, 168, 34)), LEAF)


def pine(p):
    p.shadow(120, 434, 68, 13)
    p.solid(chunk("104,350 136,350 142,432 98,432", 6), DARKWOOD, edge=5)
    t = tone("#4F9A6E", 0.42)
    for y, half, h in ((380, 106, 150), (282, 86, 138), (186, 64, 172)):
        shape = f"M120 {y - h}L{120 + half} {y - 22}Q{120 + half + 8} {y} {120 + half - 18} {y - 2}Q{120 + half * 0.55} {y + 16} {120 + half * 0.25} {y}Q120 {y + 18} {120 - half * 0.3} {y}Q{120 - half * 0.6} {y + 14} {120 - half + 18} {y - 2}Q{120 - half - 8} {y} {120 - half} {y - 22}Z"
        p.solid(shape, t, edge=9, inside=lambda: p.stroke(f"M{num(120 - half * 0.4)} {y - 40}l-12 18M{num(120 + half * 0.1)} {y - 52}l-6 20M{num(120 + half * 0.5)} {y - 34}l2 16", t.shade, 5))


def birch(p):
    p.shadow(130, 424, 66, 12)
    bark = Tone("#FFFFFF", "#F6F1E6", "#E2DCD0", "#B3ADAB")
    p.solid(blob("112,424:0 120,330 116,230 124,140:0 142,140 144,240 142,340 152,424:0"), bark, edge=5, inside=lambda: [
        p.stroke(f"M{x} {y}h{w}", "#4A4550", 6) for x, y, w in ((112, 262, 14), (132, 296, 14), (116, 340, 11), (134, 376, 12))])
    foliage(p, "62,214 32,170 44,112 70,68 98,22 142,10 178,40 202,92 230,140 224,194 184,224 140,214 104,232", ((112, 72, 34), (86, 146, 34), (168, 112, 32), (154, 178, 34)), tone("#E0B33E", 0.5))


def bush(p):
    p.shadow(100, 112, 88, 11)
    foliage(p, "18,112:0 10,78 34,52 58,54 78,22 118,18 140,44 172,50 190,80 182,112:0 100,116", ((64, 72, 25), (118, 56, 28), (152, 84, 22)), LEAF, 7)
    for x, y in ((44, 90), (92, 44), (104, 92), (160, 70)):
        p.fill(oval(x, y, 6.5), "#A93A3D")
        p.fill(oval(x - 1.2, y - 1.6, 4.8), "#F2745C")


def lamp(p):
    p.shadow(70, 428, 40, 9)
    p.solid(chunk("62,110 78,110 80,400 60,400", 3), DARKSTEEL, edge=4)
    p.solid(chunk("50,392:6 90,392:6 98,428:5 42,428:5"), DARKSTEEL, edge=5)
    p.solid(box(52, 178, 36, 13, 5), STEEL, edge=3)
    p.solid(chunk("40,46:4 100,46:4 88,112:4 52,112:4"), Tone("#FFFFFF", "#FFF6C9", "#FFD76E", "#E5A23A"), edge=5,
            inside=lambda: p.fill(oval(66, 78, 13, 18), "#FFFDF0"))
    p.stroke("M70 48V110", INK, 4)
    p.solid(chunk("30,48:6 48,22:6 92,22:6 110,48:6"), DARKSTEEL, edge=4)
    p.solid(oval(70, 15, 8), GOLD, edge=3)
    p.solid(box(44, 106, 52, 13, 5), DARKSTEEL, edge=3)


def fence(p):
    """Every second plank is straight."""
    for y in (44, 96):
        p.fill(box(-10, y, 220, 18), WOOD.bottom)
        p.fill(box(-10, y, 220, 5), WOOD.lit)
        p.stroke(f"M-10 {y}H210M-10 {y + 18}H210")
    for x, lean, h, t in ((8, 0, 14, WOOD), (58, 3, 4, tone("#BF8552")), (108, -2, 18, WOOD), (156, 2, 8, tone("#B57B4A"))):
        p.add(f'<g transform="rotate({lean} {x + 18} 140)">')
        p.solid(chunk(f"{x},{h + 18}:3 {x + 18},{h}:4 {x + 36},{h + 18}:3 {x + 35},142:3 {x + 1},142:3"), t, edge=5, inside=lambda: p.stroke(f"M{x + 22} 72v22M{x + 13} 112v14", t.shade, 3.5))
        for y in (53, 105):
            p.fill(oval(x + 18, y, 3.2), INK)
        p.end()


def crate(p, x, y, s, t=WOOD):
    def boards():
        p.stroke(f"M{x} {y + s * 0.36}h{s}M{x} {y + s * 0.66}h{s}", t.shade, 4)
        p.fill(f"M{x} {y + s * 0.82}L{x + s * 0.82} {y}H{x + s}V{num(y + s * 0.18)}L{num(x + s * 0.18)} {y + s}H{x}Z", p.gradient(t.lit, t.top))
        p.stroke(f"M{x} {num(y + s * 0.82)}L{num(x + s * 0.82)} {y}M{x + s} {num(y + s * 0.18)}L{num(x + s * 0.18)} {y + s}", t.shade, 4)
        p.stroke(box(x + 8, y + 8, s - 16, s - 16, 2), t.top, 17)
        p.stroke(box(x + 18, y + 18, s - 36, s - 36, 2), t.shade, 4)
    p.solid(chunk(f"{x},{y} {x + s},{y + 2} {x + s - 1},{y + s} {x + 1},{y + s}", 7), t, edge=0, inside=boards)
    for u in (0.1, 0.9):
        for v in (0.1, 0.9):
            p.fill(oval(x + s * u, y + s * v, 3.4), INK)


def crates(p):
    p.shadow(140, 228, 130, 12)
    crate(p, 14, 112, 116)
    crate(p, 138, 124, 104, tone("#B98050"))
    p.add('<g transform="rotate(-7 90 60)">')
    crate(p, 62, 22, 88, tone("#CF9A62"))
    p.end()


def barrel(p):
    p.shadow(70, 154, 58, 10)
    t = tone("#B06A3C", 0.45)

    def staves():
        p.stroke("M44 10Q32 84 44 156M70 10V156M96 10Q108 84 96 156", t.shade, 4)
        for y in (38, 118):
            p.fill(f"M0 {y}Q70 {y + 12} 140 {y}V{y + 15}Q70 {y + 27} 0 {y + 15}Z", p.gradient("#B4BDCE", "#7D879C"))
            p.stroke(f"M0 {y}Q70 {y + 12} 140 {y}M0 {y + 15}Q70 {y + 27} 0 {y + 15}", INK, 4)
        p.fill("M94 8Q128 84 96 158H140V8Z", INK, 0.16)
    p.solid("M30 22Q10 84 30 150Q70 164 110 150Q130 84 110 22Z", t, edge=6, inside=staves)
    p.solid(oval(70, 22, 40, 12), DARKWOOD, edge=4)


# --- Buildings

def pane(p, x, y, w, h, lit=False, frame=PAPER, sill=True):
    """A window; somebody is still at work where it is lit."""
    glass = Tone(*["#FFE59A", "#FFE9A8", "#FFC95C", "#F0A93A"]) if lit else Tone("#D6F4FF", "#9AD8EE", "#5FAFD6", "#3F86B4")
    p.solid(box(x, y, w, h, 7), frame, edge=4)

    def shine():
        p.fill(f"M{x} {num(y + h * 0.62)}L{num(x + w * 0.7)} {y}H{num(x + w * 0.95)}L{x} {num(y + h * 0.9)}Z", WHITE, 0.35)
        p.fill(box(x, y, w, 15), INK, 0.18)
    p.solid(box(x + 10, y + 10, w - 20, h - 20, 3), glass, edge=0, line=4, inside=shine)
    p.stroke(f"M{num(x + w / 2)} {y + 10}V{y + h - 10}", INK, 10)
    p.stroke(f"M{num(x + w / 2)} {y + 10}V{y + h - 10}", frame.bottom, 4)
    if sill:
        p.solid(box(x - 9, y + h - 6, w + 18, 14, 5), frame, edge=3, line=5)


def bricks(p, x, y, rows, colour="#C9765A"):
    """Where the plaster came off, and nobody had time."""
    t = tone(colour)
    for r, (start, count) in enumerate(rows):
        for i in range(count):
            p.fill(box(x + start + i * 27, y + r * 14, 24, 11, 2.5), t.bottom if (r + i) % 3 else t.shade)


def office(p):
    p.shadow(320, 782, 290, 17)
    wall = tone("#F2CF92", 0.55)
    # chimney and dish behind the roof
    p.solid(chunk("452,60 506,60 506,190 452,190", 4), tone("#C0654C"), edge=6, inside=lambda: bricks(p, 452, 84, ((-12, 3), (4, 3), (-12, 3), (4, 3), (-12, 3)), "#B0563F"))
    p.solid(box(442, 48, 74, 20, 5), GREY, edge=4)
    p.stroke("M196 150V92", INK, 13)
    p.stroke("M196 150V92", "#939EB3", 5)
    p.solid("M160 62Q176 118 236 104Z", STEEL, edge=5)
    p.stroke("M198 84L214 62", INK, 5)
    p.fill(oval(216, 59, 7), RED.top)

    def plaster():
        p.fill(box(60, 400, 520, 17), wall.shade, 0.5)
        bricks(p, 88, 330, ((0, 2), (12, 2), (2, 1)))
        bricks(p, 482, 640, ((14, 3), (0, 4), (12, 3), (26, 1)))
        bricks(p, 506, 250, ((12, 2), (0, 2)))
        p.fill(box(60, 728, 520, 60), "#8D97AB")
        p.fill(box(60, 728, 520, 8), "#C3CBD9")
        for i in range(9):
            p.fill(box(66 + i * 60 - (20 if i % 2 else 0), 742, 52, 15, 5), "#A5AFC1", 0.8)
            p.fill(box(50 + i * 60 + (14 if i % 2 else 0), 762, 50, 15, 5), "#7D879C", 0.8)
    p.solid(chunk("84,190:4 560,190:4 568,780:6 72,780:6"), wall, edge=9, inside=plaster)

    roof = tone("#D9573F", 0.5)

    def tiles():
        for row in range(5):
            y = 118 + row * 24
            for i in range(28):
                x = i * 25 - (12 if row % 2 else 0)
                p.stroke(f"M{x} {y}q12.5 17 25 0", roof.shade, 4)
        for x, y in ((212, 166), (412, 190), (337, 142)):
            p.fill(f"M{x} {y}h25q-12.5 17 -25 0v-22h25v22Z", roof.lit, 0.55)
    p.solid(chunk("142,96:9 498,90:9 612,214:10 34,218:10"), roof, edge=8, inside=tiles)
    p.solid(box(28, 206, 590, 21, 8), PAPER, edge=4)

    # a clock that is right twice a day
    p.solid(chunk("254,126:5 320,66:8 386,126:5 386,232:5 254,232:5"), wall, edge=7)
    p.solid(chunk("320,46:7 410,122:6 396,140:5 320,80:3 244,140:5 230,122:6"), roof, edge=5)
    p.solid(oval(320, 166, 39), GOLD, edge=5)
    p.solid(oval(320, 166, 28), PAPER, edge=0, line=4)
    p.stroke("M320 166V147M320 166L333 173", INK, 5.5)

    pane(p, 112, 262, 104, 112)
    pane(p, 268, 262, 104, 112, True)
    pane(p, 424, 262, 104, 112)
    # somebody's cat
    p.fill(blob("300,364:0 302,336 296,318:0 307,324 318,324 328,318:0 326,340 340,352 338,364:0"), INK)
    p.fill(oval(307, 334, 2.5), "#FFE08A")
    p.fill(oval(317, 334, 2.5), "#FFE08A")

    p.solid(box(64, 418, 512, 22, 7), WOOD, edge=5)
    pane(p, 104, 480, 124, 132, True)
    pane(p, 412, 480, 124, 132)
    for x in (104, 412):
        p.solid(chunk(f"{x - 6},612 {x + 130},612 {x + 122},648 {x + 2},648", 6), tone("#7E9A5B"), edge=5)
        for i, colour in enumerate(("#F2745C", "#FFD257", "#FF9EBB", "#F2745C")):
            cx, cy = x + 17 + i * 30, 604 - (i % 2) * 9
            p.stroke(f"M{cx} 618V{cy}", "#47803F", 6)
            p.solid(oval(cx, cy, 12), tone(colour, 0.5), edge=3, line=4)
            p.fill(oval(cx, cy, 4), "#FFF3C4")
    # door, steps and awning
    p.solid(box(256, 530, 128, 222, 10), PAPER, edge=5)
    door = tone("#3F8FA6", 0.45)
    p.solid(box(272, 546, 96, 206, 5), door, edge=6, inside=lambda: [
        p.stroke(box(x, y, 30, h, 4), door.shade, 5) for x, y, h in ((284, 650, 76), (326, 650, 76))])
    p.solid(box(286, 562, 68, 68, 8), Tone("#FFE9A8", "#FFE59A", "#FFC95C", "#F0A93A"), edge=0, line=5)
    p.solid(oval(356, 666, 7), GOLD, edge=2, line=4)
    p.solid(chunk("238,748 402,748 412,786 228,786", 5), STEEL, edge=5)

    def stripes():
        for i in range(4):
            p.fill(f"M{262 + i * 34} 468H{279 + i * 34}L{num(261 + i * 39.5)} 540H{num(241 + i * 39.5)}Z", RED.top)
    p.solid("M250 468H390L414 530q-13.500 16 -27 0q-13.500 16 -27 0q-13.500 16 -27 0q-13.500 16 -26 0q-13.500 16 -27 0q-13.500 16 -27 0q-13.500 16 -27 0Z".replace(".500", ".5"), PAPER, edge=5, inside=stripes)
    # drainpipe, held by hope
    p.stroke("M556 226V300L548 320V560L556 580V770", INK, 19)
    p.stroke("M556 226V300L548 320V560L556 580V770", "#939EB3", 9)
    p.stroke("M553 226V300L545 320V560L553 580V770", "#D5DBE6", 3)
    for y in (286, 470, 690):
        p.solid(box(538, y, 32, 12, 3), DARKSTEEL, edge=2, line=4)


def mine_mouth(p):
    """Where the carts come from: props, a hoist that squeaks, and a lot of dark."""
    p.shadow(280, 548, 270, 15)
    # the hoist behind the hill
    for d in ("M178 420L262 66", "M404 420L318 66"):
        p.stroke(d, INK, 32)
        p.stroke(d, WOOD.bottom, 20)
        p.add('<g transform="translate(-4 0)">')
        p.stroke(d, WOOD.lit, 5)
        p.end()
    p.stroke("M224 228L372 296M360 228L206 296", INK, 22)
    p.stroke("M224 228L372 296M360 228L206 296", DARKWOOD.top, 11)
    p.solid(box(206, 206, 170, 24, 6), WOOD, edge=5)
    p.stroke("M290 80V330", INK, 7)
    p.solid(oval(290, 72, 56), STEEL, edge=7)
    p.fill(oval(290, 72, 40), INK)
    p.stroke("M290 32V112M250 72H330M262 44L318 100M318 44L262 100", STEEL.bottom, 8)
    p.solid(oval(290, 72, 13), GOLD, edge=4)
    p.solid(chunk("236,118 344,118 350,142 230,142", 5), DARKSTEEL, edge=4)

    from mine import stone
    stone(p, "16,470 40,350 104,268 206,224 330,216 444,262 520,344 548,462 540,544 20,544", "#8D97AB", (0, 20), 0.72, 22, line=LINE)
    foliage(p, "96,288:0 120,246 166,232 196,210 250,212 280,222:0 236,236 200,240 160,268 128,284", (), LEAF, 6)
    p.solid(chunk("150,544:2 150,376:50 214,300:50 346,300:50 410,376:50 410,544:2"), Tone("#11162A", "#11162A", "#2A2B45", "#11162A"), edge=0, inside=lambda: (
        p.fill("M196 544V400Q210 346 280 342T364 400V544Z", "#0B0F1F"),
        p.fill(oval(280, 560, 96, 40), "#5A4A55", 0.6)))
    p.fill(oval(256, 430, 5), "#FFE58A")
    p.fill(oval(278, 430, 5), "#FFE58A")

    for x, lean in ((128, 2), (386, -3)):
        p.add(f'<g transform="rotate({lean} {x + 22} 544)">')
        p.solid(chunk(f"{x},322 {x + 44},322 {x + 46},546 {x - 2},546", 7), WOOD, edge=7, inside=lambda: p.stroke(f"M{x + 16} 350V440M{x + 29} 400V520M{x + 14} 470V530", WOOD.shade, 4))
        p.end()
    p.solid(chunk("92,288 470,276 474,324 96,334", 9), WOOD, edge=8, inside=lambda: p.stroke("M120 306L250 302M300 312L440 306M180 320H280", WOOD.shade, 4))
    for x, y in ((116, 312), (148, 310), (412, 301), (446, 299)):
        p.fill(oval(x + 1, y + 2, 7), INK)
        p.fill(oval(x - 0.5, y, 5), STEEL.top)
    # the sign
    p.solid(chunk("206,250 358,244 362,336 210,342", 12), tone("#F5B13D", 0.5), edge=6)
    p.add('<g transform="translate(284 294) rotate(4)">')
    for turn in (1, -1):
        p.add(f'<g transform="scale({turn} 1) rotate(45)">')
        p.stroke("M0 32V-26", INK, 9)
        p.fill(blob("-34,-12:0 -20,-28 0,-35 20,-28 34,-12:0 18,-19 0,-23 -18,-19"), INK)
        p.end()
    p.end()
    # lantern
    p.stroke("M428 328V350", INK, 6)
    p.solid(chunk("412,354 444,354 448,396 408,396", 6), Tone("#FFFFFF", "#FFF3B8", "#FFC95C", "#F0A93A"), edge=4)
    p.solid(chunk("408,350 448,350 440,340 416,340", 3), DARKSTEEL, edge=2)
    p.solid(box(404, 392, 48, 12, 4), DARKSTEEL, edge=2)


def main():
    thing("sky-day", 64, 2000, sky((0, "#7AB3DC"), (0.48, "#BFE6F5"), (1, "#E6F6F4")), folder="far/")
    thing("sky-dusk", 64, 2000, sky((0, "#5B4A92"), (0.14, "#7D5BA6"), (0.32, "#D9789A"), (0.46, "#F7B267"), (1, "#FFDFA0")), folder="far/")
    thing("sky-night", 64, 2000, sky((0, "#151B3A"), (0.5, "#27386B"), (1, "#4E6C9E")), folder="far/")
    thing("cloud-1", 560, 220, cloud(((90, 160, 62), (190, 110, 88), (310, 100, 92), (420, 140, 74), (490, 170, 48)), 204), folder="far/")
    thing("cloud-2", 400, 170, cloud(((70, 126, 46), (150, 86, 66), (250, 96, 68), (330, 130, 46)), 158), folder="far/")
    thing("cloud-3", 680, 200, cloud(((80, 152, 44), (170, 122, 68), (280, 126, 62), (390, 88, 80), (500, 122, 66), (600, 156, 42)), 186), folder="far/")
    thing("cloud-4", 260, 120, cloud(((52, 88, 34), (122, 62, 50), (200, 84, 38)), 110), folder="far/")
    thing("mountains", 1000, 420, mountains, folder="far/")
    thing("hills-far", 1000, 320, ridge(((0, 130), (160, 150), (330, 86), (500, 128), (690, 96), (860, 146), (1000, 130)), "#A3D0BC", "#B9DCCB", 320, hill_houses), folder="far/")
    thing("hills-near", 1000, 300, ridge(((0, 126), (130, 108), (300, 150), (460, 92), (640, 138), (820, 134), (1000, 126)), "#7FBF8E", "#9ACB9A", 300, near_trees), folder="far/")

    thing("earth", 200, 200, earth)
    thing("yard", 200, 200, yard)
    thing("turf", 200, 90, turf)
    thing("pavement", 200, 80, pavement)
    thing("pavement-cracked", 200, 80, lambda p: pavement(p, True))
    thing("road", 400, 240, road)
    thing("road-patch", 116, 84, road_patch)
    thing("road-crack", 64, 80, road_crack)
    thing("manhole", 120, 62, manhole)
    thing("verge", 200, 60, verge)

    thing("oak", 340, 424, oak, 20)
    thing("pine", 240, 450, pine, 18)
    thing("birch", 260, 440, birch, 16)
    thing("bush", 200, 128, bush, 15)
    thing("lamp", 140, 440, lamp, 12)
    thing("fence", 200, 148, fence, 6)
    thing("crates", 264, 244, crates, 16)
    thing("barrel", 140, 168, barrel, 14)
    thing("office", 640, 800, office)
    thing("mine-mouth", 560, 566, mine_mouth)


if __name__ == "__main__":
    main()
