#!/usr/bin/env python3
"""Writes the land behind and along the street for the planets that came later: assets/art/far/<planet> and
assets/art/street/<planet>. The first two are in backdrop.py and scenery.py, which say how wide things are and where they
repeat.
"""

import random

import decor
from backdrop import TOWN, clipped, far, lights, ridge, sky, windows
from flora import FABRICS, fabric
from hand import *
from rocks import prism, stone
from scenery import LINE, Soil, earth, foliage, lawn, speckles, thing, turf, verge, yard

HAZE_TOP = 300


def haze(p, colour, top=HAZE_TOP, high=420, most=1):
    """What is far disappears below."""
    p.fill(box(0, top, 1000, high - top), p.gradient(f"{colour}/0", f"{colour}/{most}"))


def around(p, draw):
    """Repeats what reaches over the edge, so that the layer does."""
    p.group("row")
    draw()
    p.end()
    p.add('<use href="#row" x="-1000"/><use href="#row" x="1000"/>')


def town(walls, roof, mist, glass, round_=3, legs=None):
    """The next street. `roof` crowns a house: its left edge, upper edge, width and number."""
    def draw(p):
        x = 0
        for i, (w, h) in enumerate(TOWN):
            y, wall = 300 - h, walls[i % len(walls)]
            if legs:
                p.stroke(f"M{x + 16} 240V300M{x + w - 16} 240V300", legs, 9)
            p.fill(chunk(f"{x + 4},{y} {x + w - 4},{y} {x + w - 6},300:0 {x + 6},300:0", 5), wall)
            p.fill(box(x + w * 0.62, y, w * 0.38 - 5, h), mix(wall, "#5F6A96", 0.2))
            roof(p, x, y, w, i)
            x += w
        for window in windows(TOWN, 3, round_):
            p.fill(window, glass)
        haze(p, mist, 205, 300, 0.85)
    return draw


def gable(colours, top=None):
    """A pointed roof, and what lies on it."""
    def draw(p, x, y, w, i):
        c, peak = colours[i % len(colours)], y - w * 0.46
        p.fill(chunk(f"{x - 4},{y + 5} {num(x + w / 2)},{num(peak)} {x + w + 4},{y + 5}", 5), c)
        p.fill(chunk(f"{num(x + w / 2)},{num(peak + 3)}:1 {x + w + 3},{y + 5} {num(x + w * 0.62)},{y + 5}:1", 3), mix(c, "#5F6A96", 0.25))
        if top:
            top(p, x, y, w, i, peak)
    return draw


# --- Mushroom woods

def far_mushroom(p, x, y, r, cap, stem, dots=None):
    """`y` is the middle of the cap's lower edge."""
    p.fill(chunk(f"{x - r * 0.2},{y - 10}:2 {x + r * 0.2},{y - 10}:2 {x + r * 0.32},{y + r * 2.4}:0 {x - r * 0.32},{y + r * 2.4}:0"), stem)
    p.fill(f"M{num(x - r)} {num(y)}Q{num(x - r)} {num(y - r * 0.95)} {num(x)} {num(y - r * 0.95)}T{num(x + r)} {num(y)}Q{num(x)} {num(y + r * 0.34)} {num(x - r)} {num(y)}Z", cap)
    p.fill(f"M{num(x - r * 0.86)} {num(y - r * 0.16)}Q{num(x - r * 0.78)} {num(y - r * 0.86)} {num(x)} {num(y - r * 0.88)}Q{num(x - r * 0.5)} {num(y - r * 0.6)} {num(x - r * 0.6)} {num(y - r * 0.1)}Z", mix(cap, "#FFFFFF", 0.3))
    if dots:
        for a, b, s in ((-0.42, -0.5, 0.11), (0.1, -0.7, 0.1), (0.5, -0.4, 0.12), (0.05, -0.32, 0.08), (-0.7, -0.16, 0.07), (0.76, -0.1, 0.06)):
            p.fill(oval(x + a * r, y + b * r, s * r, s * r * 0.75), dots)


def mushroom_horizon(p):
    for x, y, r in ((120, 158, 88), (330, 124, 116), (520, 186, 70), (700, 134, 98), (880, 176, 76)):
        far_mushroom(p, x, y, r, "#BDB2E2", "#D3CAEC")
    haze(p, "#DCCDEC", 250)


def mushroom_tower(p):
    """Grew faster than the planning office."""
    far_mushroom(p, 440, 306, 306, "#C48FC0", "#E6D6E8", "#F1DCEF")
    for x, y in ((400, 380), (462, 420), (414, 468)):
        p.fill(f"M{x} {y + 34}V{y + 12}a13 13 0 0 1 26 0V{y + 34}Z", "#9A86B8")
    p.stroke("M520 330L560 640M546 326L588 640" + "".join(f"M{num(526 + i * 5.6)} {360 + i * 40}l27 -3" for i in range(7)), "#B9A3C9", 6)
    p.fill(box(0, 400, 880, 240), p.gradient("#DCCDEC/0", "#DCCDEC/1"))


def small_mushrooms(places, caps):
    def draw(p):
        for i, (x, y, r) in enumerate(places):
            far_mushroom(p, x, y, r, caps[i % len(caps)], "#DCE3DF", "#F3EDF6" if r > 20 else None)
    return draw


def cap_roof(p, x, y, w, i):
    c = ("#CF9FB0", "#B7A5CF", "#D9BA9E", "#A5C0C6")[i % 4]
    far_mushroom(p, x + w / 2, y + 10, w * 0.6, c, c, "#F3E8F0")


def big_mushroom(cap, dots="#FFF6E8"):
    """Three floors, cellar included, one owner."""
    def draw(p):
        p.shadow(170, 404, 92, 14)
        p.solid(blob("132,404:0 146,330 140,250 126,170:0 214,170:0 202,250 198,330 214,404:0 172,410"), PAPER, edge=8, inside=lambda: [
            p.stroke("M152 210Q160 300 154 390M186 210Q180 300 186 390", PAPER.shade, 4), p.fill(box(100, 160, 140, 30), INK, 0.16)])
        t = tone(cap, 0.45)
        p.solid("M22 176Q22 26 170 26T318 176Q250 212 170 212T22 176Z", t, edge=12, inside=lambda: [
            p.fill(oval(x, y, r, r * 0.8), dots) for x, y, r in ((92, 92, 24), (176, 62, 20), (246, 110, 26), (150, 138, 18), (50, 158, 14), (206, 176, 15), (296, 166, 12))])
        p.solid("M152 404V356a20 20 0 0 1 40 0V404Z", WOOD, edge=4)
        p.fill(oval(183, 380, 4), INK)
        p.solid(oval(170, 262, 16), Tone("#FFF3C4", "#FFE08A", "#F5C65A", "#C98F3A"), edge=3, line=5)
        p.stroke("M170 247V277M155 262H185", INK, 4)
    return draw


def mushroom_pair(p):
    p.shadow(130, 288, 90, 12)
    for x, top, r, c in ((176, 120, 62, "#3FA7A0"), (88, 70, 78, "#9A6AD6")):
        p.solid(blob(f"{x - 18},288:0 {x - 13},{(top + 288) / 2} {x - 20},{top + 20}:0 {x + 20},{top + 20}:0 {x + 13},{(top + 288) / 2} {x + 19},288:0"), PAPER, edge=6)
        p.solid(f"M{x - r} {top + 26}Q{x - r} {top - 52} {x} {top - 52}T{x + r} {top + 26}Q{x} {top + 52} {x - r} {top + 26}Z", tone(c, 0.45), edge=8, inside=lambda: [
            p.fill(oval(x + a * r, top + b, s, s * 0.8), "#F4E9FF") for a, b, s in ((-0.45, -8, 10), (0.1, -28, 11), (0.5, 0, 9), (-0.1, 12, 8))])


# --- Snow

def snowy_peaks(p):
    def row():
        for x, y, half in ((110, 120, 200), (330, 30, 240), (560, 130, 190), (760, 50, 230), (940, 150, 170)):
            foot = y + half * 1.2
            p.fill(f"M{x - half} {num(foot)}L{x - 10} {y + 6}Q{x} {y - 4} {x + 11} {y + 8}L{x + half} {num(foot)}V420H{x - half}Z", "#EAF4FB")
            p.fill(f"M{x + 2} {y}L{x + 11} {y + 8}L{x + half} {num(foot)}V420H{x + 20}L{x + 36} {y + 190}L{x + 8} {y + 120}L{x + 24} {y + 62}Z", "#BFD9EC")
            p.fill(f"M{x - 30} {y + 90}l20 -28l8 34l18 -20l2 46l-26 26Z", "#A9C6DE", 0.7)
    around(p, row)
    haze(p, "#E3F0F8", 240)


def white_mountain(p):
    """The lift stops halfway. So do most visitors."""
    d = chunk("0,640:0 120,430:20 230,330:20 350,120:26 420,60:22 480,110:22 560,250:20 690,380:24 880,640:0")
    p.fill(d, "#F3F9FD")
    clipped(p, d, lambda: [p.fill("M420 60L480 110L560 250L690 380L880 640H500L470 470L520 360L440 240Z", "#C6DDEE"),
                           p.fill("M330 190l40 40l-22 40l46 70l-60 -40l-30 20Z", "#B5D0E5"), p.fill("M200 400l60 20l30 60l50 10l-80 30l-90 -50Z", "#D5E6F2")])
    p.stroke("M120 520L430 250", "#8FA9C4", 4)
    for x, y in ((190, 459), (280, 381), (364, 307)):
        p.stroke(f"M{x} {y}v16", "#8FA9C4", 4)
        p.fill(box(x - 13, y + 16, 26, 17, 5), "#D98A7C")
    p.fill(box(0, 400, 880, 240), p.gradient("#E3F0F8/0", "#E3F0F8/1"))


def white_pines(places, dark="#8FB3C0"):
    def draw(p):
        for x, y, s in places:
            p.fill("".join(chunk(f"{x},{y - a * s}:2 {x + b * s},{y - c * s}:4 {x - b * s},{y - c * s}:4") for a, b, c in ((92, 18, 52), (70, 25, 26), (46, 31, 0))), dark)
            p.fill("".join(chunk(f"{x},{y - a * s}:2 {x + b * s},{y - c * s}:3 {x - b * s},{y - c * s}:3") for a, b, c in ((92, 11, 66), (66, 15, 44), (42, 18, 20))), "#F7FBFE")
    return draw


def snow_on_roof(p, x, y, w, i, peak):
    p.fill(chunk(f"{x - 8},{y + 2}:5 {num(x + w / 2)},{num(peak - 8)}:6 {x + w + 8},{y + 2}:5 {x + w - 8},{y + 3}:5 {num(x + w / 2)},{num(peak + 18)}:6 {x + 10},{y + 3}:5"), "#FFFFFF")


def snow_pine(p):
    from scenery import pine
    pine(p)
    snow = Tone("#FFFFFF", "#FBFEFF", "#DCEBF5", "#A9C3D8")
    for y, half, h in ((380, 106, 150), (282, 86, 138), (186, 64, 172)):
        top, low = y - h * (1 if h > 160 else 0.62), y - h * 0.3
        p.solid(blob(f"120,{num(top)} {num(120 + half * 0.3)},{num(low - 30)} {num(120 + half * 0.68)},{num(low + 10)} {num(120 + half * 0.4)},{num(low + 2)} {num(120 + half * 0.16)},{num(low + 22)} {num(120 - half * 0.1)},{num(low + 2)} {num(120 - half * 0.4)},{num(low + 20)} {num(120 - half * 0.66)},{num(low + 8)} {num(120 - half * 0.3)},{num(low - 30)}"), snow, edge=4, line=4)


def igloo(p):
    """Warm inside, if you bring somebody."""
    p.shadow(130, 150, 112, 12)
    snow = Tone("#FFFFFF", "#F4FAFE", "#D3E6F2", "#A4C2D8")
    p.solid("M24 150Q24 26 120 26T216 150Z", snow, edge=7, inside=lambda: p.stroke("M20 62H220M14 104H226M74 26V62M146 26V62M48 62V104M108 62V104M176 62V104M78 104V150M198 104V150", "#A9C6DC", 4))
    p.solid("M96 152V112a34 34 0 0 1 68 0V152Z", snow, edge=5)
    p.fill("M110 152V116a20 20 0 0 1 40 0V152Z", "#3F5570")


# --- Autumn

def mauve_ridges(p):
    for y, colour, seed in ((110, "#C9B5D0", 3), (170, "#CBAAB8", 8), (230, "#D6B2A6", 12)):
        luck = random.Random(seed)
        line = [(x, y + luck.uniform(-44, 30)) for x in range(0, 1000, 125)]
        spots = [(x - 1000, z) for x, z in line[-2:]] + line + [(x + 1000, z) for x, z in line[:3]]
        p.fill(blob(" ".join(f"{x},{num(z)}" for x, z in spots), closed=False) + "V420H-250Z", colour)
    haze(p, "#F2D9B8", 240)


def red_mountain(p):
    """Changes its clothes once a year."""
    d = blob("0,640:0 110,470 240,300 360,130 450,96 530,170 640,330 770,480 880,640:0")
    p.fill(d, "#B98E9C")

    def woods():
        luck = random.Random(6)
        for y in range(330, 640, 26):
            for x in range(40, 860, 34):
                if luck.random() < (y - 280) / 260:
                    p.fill(oval(x + luck.uniform(-12, 12), y, 24, 21), luck.choice(("#D9825C", "#E0A45E", "#C96A58", "#E8BC6C")))
        p.fill("M450 96L530 170L640 330L880 640H560L520 400L470 250Z", "#7A5A86", 0.22)
    clipped(p, d, woods)
    p.fill(box(0, 420, 880, 220), p.gradient("#F2D9B8/0", "#F2D9B8/1"))


def autumn_woods(base, places, colours):
    def draw(p):
        luck = random.Random(base)
        for x, y, n in places:
            for k in range(n):
                a, b, r = x + luck.uniform(-16, 16) + k * 25, y + luck.uniform(-8, 10), luck.uniform(17, 25)
                c = luck.choice(colours)
                p.fill(box(a - 2.5, b, 5, r + 16), "#A3705C")
                p.fill(oval(a, b, r, r * 1.08), c)
                p.fill(oval(a - r * 0.25, b - r * 0.3, r * 0.58, r * 0.6), mix(c, "#FFF0C0", 0.35))
    return draw


def chimney_smoke(p, x, y, w, i, peak):
    if i % 2 == 0:
        p.fill(box(x + w * 0.66, peak + 4, 14, 36), "#A9817C")
        for k, (dx, r) in enumerate(((7, 8), (14, 11), (10, 14))):
            p.fill(oval(x + w * 0.66 + dx, peak - 8 - k * 17, r), "#FFFFFF", 0.45)


def autumn_oak(colour):
    def draw(p):
        p.shadow(170, 404, 96, 15)
        p.solid(blob("140,404:0 150,350 144,290 116,240:0 136,236 162,268 176,220:0 198,224 194,280 200,350 218,404:0 176,396"), WOOD, edge=7,
                inside=lambda: p.stroke("M166 300Q170 340 164 380M184 330V372", WOOD.shade, 4))
        foliage(p, "70,228 24,190 26,134 66,100 80,44 140,18 200,20 246,56 280,100 316,140 308,204 262,242 204,236 168,256 120,244",
                ((108, 92, 40), (204, 82, 44), (82, 172, 38), (170, 166, 46), (256, 168, 34)), tone(colour, 0.42))
        for x, y in ((60, 392), (96, 404), (252, 398), (286, 388)):
            p.fill(blob(f"{x - 11},{y} {x},{y - 6} {x + 12},{y + 1} {x},{y + 6}"), colour)
    return draw


# --- Jungle

def karst(p):
    def row():
        for x, y, w, c in ((90, 150, 84, "#A3D3C4"), (230, 60, 96, "#94C9BA"), (372, 170, 70, "#A3D3C4"), (540, 90, 110, "#94C9BA"), (700, 160, 80, "#A3D3C4"), (862, 50, 92, "#94C9BA")):
            d = blob(f"{x - w * 0.62},420:0 {x - w * 0.55},{y + 120} {x - w * 0.5},{y + 34} {x - w * 0.2},{y} {x + w * 0.22},{y + 6} {x + w * 0.5},{y + 44} {x + w * 0.54},{y + 130} {x + w * 0.66},420:0")
            p.fill(d, c)
            p.fill(blob(f"{x + w * 0.14},420:0 {x + w * 0.1},{y + 140} {x + w * 0.24},{y + 40} {x + w * 0.5},{y + 50} {x + w * 0.54},{y + 130} {x + w * 0.66},420:0"), "#7FB8AE", 0.8)
            p.fill(blob(f"{x - w * 0.56},{y + 42} {x - w * 0.3},{y - 8} {x + w * 0.2},{y - 10} {x + w * 0.56},{y + 48} {x + w * 0.2},{y + 34} {x - w * 0.1},{y + 52}"), "#86C79A")
    around(p, row)
    haze(p, "#CDEBD3", 230)


def waterfall(p):
    """Comes from somewhere. Nobody has been up there twice."""
    d = blob("60,640:0 80,420 120,230 190,120 330,80 430,104 560,86 690,140 770,260 800,430 830,640:0")
    p.fill(d, "#7FB89C")
    clipped(p, d, lambda: [p.fill("M560 86L690 140L770 260L830 640H600L640 400L590 250Z", "#659F8C"), p.fill(blob("60,190 190,90 430,70 690,110 790,240 640,180 520,150 420,170 300,140 190,200"), "#93CC92"),
                           p.fill("M380 150Q440 160 470 146L486 640H360Z", "#EAFBFA"), p.stroke("M400 170L390 640M430 172V640M456 166L464 640", "#A9DCE2", 8),
                           p.fill("".join(oval(x, y, r) for x, y, r in ((340, 500, 46), (420, 520, 54), (505, 504, 46))), "#FFFFFF", 0.75)])
    for x, y, h in ((150, 210, 90), (250, 130, 70), (700, 190, 100)):
        p.stroke(f"M{x} {y}q10 {h * 0.5} -4 {h}", "#5F9F74", 9)
    p.fill(box(0, 420, 880, 220), p.gradient("#CDEBD3/0", "#CDEBD3/1"))


def canopy(places, colours, palms=()):
    """The jungle's roof. It has no gaps, and no floor that anybody has seen."""
    def draw(p):
        for x, y, r, c in places:
            p.fill(oval(x, y, r, r * 0.8), colours[c])
            p.fill(oval(x - r * 0.25, y - r * 0.26, r * 0.6, r * 0.42), mix(colours[c], "#F4FFC0", 0.26))
        for x, y, s in palms:
            p.stroke(f"M{x} {y}q{4 * s} {-30 * s} {10 * s} {-56 * s}", "#8C8A62", 6 * s)
            a, b = x + 10 * s, y - 56 * s
            for dx, dy, ex, ey in ((-22, -18, -40, 4), (-8, -28, -28, -24), (14, -28, 32, -22), (26, -14, 42, 8)):
                p.fill(f"M{num(a)} {num(b)}Q{num(a + dx * s)} {num(b + dy * s)} {num(a + ex * s)} {num(b + ey * s)}Q{num(a + dx * s * 0.7)} {num(b + dy * s * 0.3)} {num(a)} {num(b)}Z", colours[0])
    return draw


def bumps(y, r, seed, count=15):
    luck = random.Random(seed)
    return [(x * 1000 / count + 1000 / count / 2, y + luck.uniform(-16, 16), r * luck.uniform(0.85, 1.05), x % 3) for x in range(count)]


def thatch(p, x, y, w, i):
    c = ("#C9B27A", "#B9A36E", "#D3BE88")[i % 3]
    p.fill(chunk(f"{x - 12},{y + 22}:4 {num(x + w * 0.34)},{num(y - w * 0.36)}:12 {num(x + w * 0.66)},{num(y - w * 0.36)}:12 {x + w + 12},{y + 22}:4"), c)
    p.stroke("".join(f"M{num(x + w * k)} {num(y - w * 0.2)}L{num(x + w * (k * 1.2 - 0.1))} {y + 18}" for k in (0.3, 0.5, 0.7)), mix(c, INK, 0.2), 3)


def tall_palm(colour, lean=0):
    """Leans towards the office, for the shade. It has it backwards."""
    def draw(p):
        p.shadow(170, 424, 70, 12)
        p.solid(blob("142,424:0 150,320 162,220 184,130:0 206,134 190,226 182,322 190,424:0"), WOOD, edge=7, inside=lambda: p.stroke("".join(f"M120 {y}q40 14 100 0" for y in range(156, 420, 27)), WOOD.shade, 5))
        t = tone(colour, 0.42)
        for d in ("192,138:0 130,96 64,104 18,168:0 70,146 130,146", "192,138:0 250,110 312,136 330,206:0 282,170 236,158", "192,138:0 150,60 86,26 34,56:0 92,66 140,108",
                  "192,138:0 216,54 276,18 324,42:0 270,64 224,112", "192,138:0 168,70 176,20 206,6:0 204,56 206,104", "192,138:0 150,166 122,216 122,262:0 154,214 190,178", "192,138:0 232,170 256,214 250,268:0 222,212 196,176"):
            p.solid(blob(d), t, edge=6, line=5)
        for x, y in ((178, 150), (206, 152), (192, 166)):
            p.solid(oval(x, y, 14), DARKWOOD, edge=4, line=5)
    return draw


def giant_leaves(p):
    p.shadow(120, 206, 88, 11)
    for turn, h, c in ((-62, 150, "#3F9A4E"), (60, 156, "#3F9A4E"), (-30, 184, "#57B052"), (28, 188, "#57B052"), (0, 196, "#6DC25C")):
        t = tone(c, 0.4)
        p.add(f'<g transform="rotate({turn} 120 206)">')
        p.solid(f"M120 208Q{120 - h * 0.34} {208 - h * 0.5} 120 {208 - h}Q{120 + h * 0.34} {208 - h * 0.5} 120 208Z", t, edge=6, line=5,
                inside=lambda: p.stroke(f"M120 208V{208 - h}" + "".join(f"M120 {208 - h * k}l-26 -18M120 {208 - h * k}l26 -18" for k in (0.3, 0.48, 0.66)), t.shade, 4))
        p.end()


# --- Swamp

def mist_and_trees(p):
    for y, c in ((110, "#C6C9A2"), (190, "#B3BA92")):
        p.fill(box(0, y, 1000, 420 - y), p.gradient(f"{c}/0", f"{c}/1"))
    for x, y, s, c in ((90, 270, 1.2, "#A2A983"), (290, 260, 1.6, "#979F7A"), (470, 280, 1, "#A2A983"), (640, 262, 1.5, "#979F7A"), (860, 274, 1.25, "#A2A983")):
        p.stroke("".join(f"M{num(x + a * s)} {num(y + b * s)}L{num(x + d * s)} {num(y + e * s)}" for a, b, d, e in
                         ((0, 40, 0, -70), (0, -20, -34, -64), (0, -36, 36, -84), (-20, -46, -50, -50), (20, -66, 52, -66), (0, -70, -10, -104), (36, -84, 34, -108))), c, 8 * s)
    haze(p, "#D3D3A8", 260)


def old_stump(p):
    """Was a tree, then a hotel, then a rumour."""
    d = blob("90,640:0 190,560 240,420 236,280 220,180:0 280,210 330,130 380,200 440,110 500,196 560,140 600,220 650,170:0 640,300 650,430 700,560 800,640:0")
    p.fill(d, "#8F8B6A")
    clipped(p, d, lambda: [p.fill("M500 100L680 160L650 430L820 640H520L540 400Z", "#777757"), p.stroke("M300 230Q310 420 270 620M390 230Q380 420 400 640M470 220Q490 420 470 640M570 240Q560 420 610 620", "#7D7A5C", 9),
                           p.fill(blob("236,280 330,250 420,300 380,340 300,320 250,350"), "#A3A868")])
    for x, y, w in ((330, 390, 40), (470, 350, 34), (410, 480, 46)):
        p.fill(f"M{x} {y + w * 1.3}V{y + w * 0.5}a{w / 2} {w / 2} 0 0 1 {w} 0V{y + w * 1.3}Z", "#F0E08A")
    p.fill(box(0, 430, 880, 210), p.gradient("#D3D3A8/0", "#D3D3A8/1"))


def pools(places, water, reeds):
    def draw(p):
        for x, y, w in places:
            p.fill(oval(x, y, w, w * 0.16), mix(water, INK, 0.12))
            p.fill(oval(x, y + 3, w * 0.94, w * 0.13), water)
            p.fill(box(x - w * 0.4, y + 2, w * 0.3, 3, 1.5), "#F4F4CE", 0.7)
            for k in range(5):
                a = x + w * (0.55 + k * 0.08)
                p.stroke(f"M{num(a)} {num(y + 4)}q-1 -16 {k - 2} {-30 - k % 3 * 9}", reeds, 3.5)
                p.stroke(f"M{num(a + k - 2)} {num(y - 26 - k % 3 * 9)}v10", "#8F6A4A", 6)
    return draw


def crooked(p, x, y, w, i):
    c = ("#8F8470", "#7F8B78", "#9A8A66")[i % 3]
    lean = (14, -12, 8)[i % 3]
    p.fill(chunk(f"{x - 6},{y + 6}:3 {num(x + w / 2 + lean)},{num(y - w * 0.58)}:4 {x + w + 6},{y + 6}:3"), c)
    p.fill(oval(x + w * 0.3, y - 4, 15, 7) + oval(x + w * 0.74, y + 1, 12, 6), "#93A35E")


def dead_tree(p):
    """Retired."""
    p.shadow(150, 388, 80, 12)
    p.solid(blob("112,388:0 136,320 130,250 96,200 44,178 20,120:0 60,158 104,172 132,200 130,120 96,60:0 144,104 162,164 196,112 196,50:0 220,112 190,186 176,214 232,196 276,140:0 254,214 184,256 172,320 196,388:0 152,378"),
            tone("#857862", 0.4), edge=8, inside=lambda: p.stroke("M150 250Q156 310 142 366M146 190V230", "#5A4E40", 5))
    for x, y, h in ((44, 172, 54), (78, 190, 70), (216, 204, 60), (250, 186, 50), (128, 130, 40)):
        p.solid(blob(f"{x - 11},{y}:0 {x - 8},{y + h * 0.6} {x},{y + h} {x + 7},{y + h * 0.5} {x + 12},{y}:0"), tone("#8FA85A", 0.4), edge=3, line=4)
    p.fill(oval(146, 290, 15, 18), INK)
    p.fill(oval(141, 288, 3.6) + oval(153, 288, 3.6), "#FFE27A")


def willow(p):
    """Has heard it all, and takes it to heart."""
    p.shadow(170, 404, 100, 14)
    p.solid(blob("136,404:0 152,330 142,230 152,150:0 192,150 198,240 190,330 212,404:0"), tone("#8A7355", 0.4), edge=7)
    t = tone("#93AE5E", 0.42)
    foliage(p, "40,170 30,110 80,50 160,24 250,42 310,104 304,170 240,190 160,182 90,194", ((100, 96, 40), (200, 84, 44), (262, 130, 30)), t)
    for x, h in ((42, 150), (76, 190), (108, 120), (232, 130), (266, 196), (300, 146)):
        p.solid(blob(f"{x - 17},150:0 {x - 14},{150 + h * 0.6} {x},{150 + h} {x + 13},{150 + h * 0.6} {x + 17},150:0"), t, edge=5, line=5)


def tall_reeds(p):
    p.shadow(80, 206, 56, 9)
    for x, h, lean in ((28, 120, -12), (52, 170, -4), (80, 186, 4), (104, 150, 10), (128, 112, 18)):
        p.stroke(f"M{x} 206Q{x} {206 - h * 0.6} {x + lean} {206 - h}", INK, 11)
        p.stroke(f"M{x} 206Q{x} {206 - h * 0.6} {x + lean} {206 - h}", "#7F9A4E", 5.5)
        if h > 115:
            p.solid(box(x + lean - 9, 206 - h - 8, 18, 46, 9), DARKWOOD, edge=3, line=4.5)


# --- Beach

def open_sea(p):
    p.fill(box(0, 116, 1000, 304), p.gradient("#7FDCE6", "#BDF0EC"))
    p.fill(box(0, 116, 1000, 5), "#D9FAF8")
    for x, w, h in ((150, 150, 46), (620, 210, 70)):
        p.fill(f"M{x - w / 2} 118Q{x - w * 0.3} {118 - h} {x} {118 - h * 0.7}T{x + w / 2} 118Z", "#9AD8C4")
    for x, y, s in ((350, 150, 1), (820, 168, 1.3), (470, 128, 0.6)):
        p.fill(f"M{x} {y}l{34 * s} 0l{-6 * s} {9 * s}h{-22 * s}Z", "#D98A7C")
        p.fill(f"M{num(x + 15 * s)} {y - 3}V{num(y - 44 * s)}L{num(x + 38 * s)} {y - 3}ZM{num(x + 11 * s)} {y - 3}V{num(y - 32 * s)}L{num(x - 6 * s)} {y - 3}Z", "#FFFFFF")
    luck = random.Random(2)
    for _ in range(22):
        x, y = luck.uniform(20, 920), luck.uniform(136, 280)
        p.fill(box(x, y, luck.uniform(24, 60), 4, 2), "#F0FFFE", 0.7)


def volcano(p):
    """Snores. The guide says that's normal."""
    d = blob("40,640:0 190,500 300,320 366,190:0 420,206 480,190:0 560,330 680,500 850,640:0", tension=0.7)
    p.fill(d, "#A9C5A0")
    clipped(p, d, lambda: [p.fill("M480 190L560 330L850 640H520L500 430L450 300Z", "#86AC96"), p.fill(blob("360,186:0 420,206 486,186:0 500,250 470,230 450,290 420,240 390,280 376,236 350,250"), "#E59A7C")])
    p.fill(box(0, 420, 880, 220), p.gradient("#BDF0EC/0", "#BDF0EC/1"))


def snore(p):
    """One breath of his; the game lets them rise."""
    puffs = ((40, 74, 30), (76, 46, 36), (118, 60, 32), (144, 84, 22), (88, 86, 30))
    d = "".join(oval(x, y, r) for x, y, r in puffs)  # one shape, or seams show through it
    p.fill(d, "#D3E4EC")
    clipped(p, d, lambda: p.fill("".join(oval(x - 5, y - 12, r) for x, y, r in puffs), "#FFFFFF"))


def surf(p):
    """The waves come in one after the other, like Mondays."""
    p.fill(box(0, 96, 1000, 40), p.gradient("#7FE0E0/0", "#7FE0E0/1"))
    p.fill(box(0, 135, 1000, 185), p.gradient("#7FE0E0", "#C9F6EC"))
    for y, c in ((170, "#F4FFFE"), (214, "#E4FBF8")):
        p.fill("M0 %d" % y + "q31 -16 62.5 0t62.5 0" * 8 + "v12" + "q-31 -14 -62.5 0t-62.5 0" * 8 + "Z", c, 0.9)


def beach_huts(p, x, y, w, i):
    c = ("#E58F82", "#6FB7D9", "#F2C166", "#7FC7A4")[i % 4]
    for k in range(1, 6, 2):
        p.fill(box(x + 5 + (w - 10) * k / 6, y, (w - 10) / 6, 300 - y), mix(c, "#FFFFFF", 0.35))
    p.fill(chunk(f"{x - 4},{y + 6}:3 {num(x + w / 2)},{num(y - w * 0.36)}:3 {x + w + 4},{y + 6}:3"), c)


def parasols(places):
    def draw(p):
        for x, y, s, c in places:
            p.stroke(f"M{x} {y}V{num(y - 52 * s)}", "#F7EBD6", 5 * s)
            p.fill(f"M{num(x - 36 * s)} {num(y - 44 * s)}Q{num(x - 28 * s)} {num(y - 76 * s)} {x} {num(y - 76 * s)}T{num(x + 36 * s)} {num(y - 44 * s)}Z", c)
            p.fill(f"M{num(x - 13 * s)} {num(y - 44 * s)}Q{num(x - 12 * s)} {num(y - 70 * s)} {x} {num(y - 76 * s)}Q{num(x + 12 * s)} {num(y - 70 * s)} {num(x + 13 * s)} {num(y - 44 * s)}Z", "#FFFFFF", 0.85)
            p.fill(chunk(f"{x + 14 * s},{y - 2} {x + 54 * s},{y - 2} {x + 60 * s},{y + 7} {x + 8 * s},{y + 7}", 3), mix(c, "#FFFFFF", 0.4))
    return draw


def parasol(p):
    p.shadow(150, 316, 96, 13)
    p.solid(chunk("144,60 156,60 160,314 148,314", 3), PAPER, edge=4)
    t = tone("#F2745C", 0.45)
    p.solid("M14 138Q20 30 146 26Q276 28 288 134Q250 112 218 134Q184 112 150 136Q116 114 84 138Q52 116 14 138Z", t, edge=9, inside=lambda: [
        p.fill(d, "#FFFBF2") for d in ("M84 140Q84 60 146 24Q112 50 84 140ZM48 150Q40 60 146 24Q80 60 84 140Z", "M150 140Q146 70 146 24Q206 60 218 138Z")])
    p.solid(oval(146, 24, 9), GOLD, edge=3, line=5)


# --- Patchwork

def stitched(p, d, colour="#FFF6E8", width=5):
    p.add(f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-dasharray="16 12" opacity="0.85"/>')


def patched(p, d, colours, size, dim=0.0, mist="#DDE6F2"):
    """Covers a shape with squares of cloth."""
    def squares():
        luck = random.Random(d)
        n = round(1000 / size)
        for row in range(8):
            for column in range(n):
                c = mix(colours[(column * 3 + row * 5 + luck.randrange(2)) % len(colours)], mist, dim)
                p.fill(box(column * size, row * size, size, size), c)
                if (row + column) % 3 == 0:
                    p.fill("".join(oval(column * size + size * u, row * size + size * v, size * 0.07) for u in (0.28, 0.72) for v in (0.28, 0.72)), mix(c, "#FFFFFF", 0.4))
                elif (row + column) % 3 == 1:
                    p.stroke("".join(f"M{num(column * size + size * u)} {row * size}v{size}" for u in (0.25, 0.5, 0.75)), mix(c, "#FFFFFF", 0.25), size * 0.08)
        lines = "".join(f"M0 {row * size}H1000" for row in range(1, 8)) + "".join(f"M{num(column * size)} 0V420" for column in range(n + 1))
        stitched(p, lines, "#FFF9EE", size * 0.05)
    clipped(p, d, squares)


CLOTH = ("#A9CFA0", "#F2C9A0", "#A9C3E2", "#E9B0B4", "#C9B5DD", "#F0DE9A")


def quilted(line, high, size, dim, more=lambda p: None):
    def draw(p):
        d = blob(f"-60,{line[-2][1]} " + " ".join(f"{x},{y}" for x, y in line) + f" 1060,{line[1][1]}", closed=False)
        patched(p, d + f"V{high}H-60Z", CLOTH, size, dim)
        p.stroke(d, mix("#FFFFFF", "#DDE6F2", dim), 7)
        more(p)
    return draw


def pincushion_mountain(p):
    """The highest pin has a view of the whole drawer."""
    for x, y, c in ((250, 60, "#F2B84B"), (340, 20, "#6FA8DC"), (440, 50, "#FFFFFF"), (540, 14, "#8FCB8A"), (630, 70, "#E5708F")):
        p.stroke(f"M{x} {y}L{num(x * 0.8 + 90)} 260", "#A9B3C8", 8)
        p.fill(oval(x, y + 6, 22), mix(c, "#DDE6F2", 0.25))
    d = blob("60,640:0 70,420 150,250 300,170 450,156 600,176 740,260 810,420 820,640:0")
    p.fill(d, "#E0A0A6")
    clipped(p, d, lambda: [p.fill("M560 150L820 260L830 640H560L620 400Z", "#C98A9A"), p.stroke("M450 150V640M450 150Q200 260 180 640M450 150Q700 260 710 640", "#C58796", 11)])
    stitched(p, "M110 460Q440 540 790 460")
    p.fill(box(0, 420, 880, 220), p.gradient("#DDE6F2/0", "#DDE6F2/1"))


def patched_roof(p, x, y, w, i, peak):
    c = CLOTH[(i * 2 + 1) % 6]
    p.fill(chunk(f"{num(x + w * 0.34)},{num(y - w * 0.16)} {num(x + w * 0.6)},{num(y - w * 0.2)} {num(x + w * 0.62)},{y - 1} {num(x + w * 0.36)},{y}", 3), c)
    stitched(p, f"M{x + 4} {y + 1}L{num(x + w / 2)} {num(peak + 9)}L{x + w - 4} {y + 1}", width=3)


def pompoms(places):
    def draw(p):
        for x, y, r, c in places:
            p.stroke(f"M{x} {y}v{r * 2}", "#B99A8A", 5)
            rays = "".join(f"M{x} {y}L{num(x + r * math.cos(a / 14 * math.tau))} {num(y + r * math.sin(a / 14 * math.tau))}" for a in range(14))
            p.stroke(rays, c, r * 0.36)
            p.fill(oval(x - r * 0.2, y - r * 0.24, r * 0.5), mix(c, "#FFFFFF", 0.35))
    return draw


def pompom_tree(colour):
    """Needs no water, only brushing."""
    def draw(p):
        p.shadow(150, 404, 76, 13)
        p.solid(chunk("136,190 166,190 172,404 130,404", 5), tone("#B98A7A", 0.45), edge=6, inside=lambda: stitched(p, "M151 200V400"))
        t = tone(colour, 0.42)
        luck = random.Random(colour)
        ends = [(150 + luck.uniform(112, 128) * math.cos(a / 26 * math.tau), 142 + luck.uniform(108, 124) * math.sin(a / 26 * math.tau)) for a in range(26)]
        rays = "".join(f"M150 142L{num(x)} {num(y)}" for x, y in ends)
        p.stroke(rays, INK, 34)
        p.stroke(rays, t.shade, 22)
        for far_, colour_, width in ((0.82, t.bottom, 20), (0.6, t.top, 20)):
            p.stroke("".join(f"M150 142L{num(150 + (x - 150) * far_ - 6)} {num(142 + (y - 142) * far_ - 8)}" for x, y in ends), colour_, width)
        p.stroke("".join(f"M{num(136 + (x - 150) * 0.2)} {num(122 + (y - 142) * 0.2)}L{num(136 + (x - 150) * 0.42)} {num(120 + (y - 142) * 0.42)}" for x, y in ends[::2]), t.lit, 7)
    return draw


def button_flower(p):
    """Opens at nine, closes with a click."""
    p.shadow(80, 232, 44, 9)
    p.stroke("M80 232Q66 160 80 96", INK, 13)
    p.stroke("M80 232Q66 160 80 96", "#7FB06A", 7)
    p.solid(blob("76,200 30,190 20,158 60,168"), tone("#8FBF7F", 0.4), edge=4, line=5)
    t = tone("#F2B84B", 0.5)
    p.solid(oval(80, 64, 52), t, edge=8, inside=lambda: p.stroke(oval(80, 64, 35), t.shade, 5))
    for x in (67, 93):
        for y in (51, 77):
            p.fill(oval(x, y, 7), INK)
    p.stroke("M67 51L93 77M93 51L67 77", "#FFF6E8", 6)


# --- Stone

def columns(p):
    def row():
        luck = random.Random(9)
        x = 0
        while x < 1000:
            w = 50
            y = 110 + 80 * math.sin(x / 1000 * math.tau * 2) + luck.uniform(-36, 36)
            p.fill(chunk(f"{x},{y + 12}:0 {x + 14},{y}:0 {x + 36},{y}:0 {x + 50},{y + 12}:0 {x + 50},420:0 {x},420:0"), "#B9C3D3")
            p.fill(box(x + 14, y + 16, 22, 420), "#AAB6C9")
            p.fill(box(x + 36, y + 12, 14, 420), "#98A6BD")
            x += w
    row()
    haze(p, "#D5D9E0", 230)


def stone_face(p):
    """Saw the mine open. Will see it close."""
    d = chunk("60,640:0 110,330:40 210,130:50 360,60:40 560,70:50 690,170:50 760,350:40 820,640:0")
    p.fill(d, "#A3AEC2")
    clipped(p, d, lambda: [p.fill("M560 60L700 160L830 640H560L600 400Z", "#8795AE"), p.fill(chunk("400,290 480,290 510,460 370,460", 14), "#B9C3D3"), p.fill(chunk("480,290 510,460 450,460", 8), "#94A1B8"),
                           p.fill(box(240, 262, 150, 26, 12) + box(492, 262, 150, 26, 12), "#7F8DA6"), p.fill(box(276, 300, 80, 22, 10) + box(526, 300, 80, 22, 10), "#5F6C88"),
                           p.fill(box(330, 506, 220, 22, 11), "#6E7B95"), p.fill(blob("150,240 330,80 560,76 720,220 600,140 480,120 330,140"), "#9FB090", 0.7)])
    p.fill(box(0, 430, 880, 210), p.gradient("#D5D9E0/0", "#D5D9E0/1"))


def menhirs(places, colour):
    def draw(p):
        for x, y, w, h in places:
            p.fill(chunk(f"{x},{y} {x + w * 0.1},{y - h} {x + w * 0.8},{y - h - 6} {x + w},{y}", 7), colour)
            p.fill(chunk(f"{x + w * 0.6},{y} {x + w * 0.55},{y - h} {x + w * 0.8},{y - h - 6} {x + w},{y}", 5), mix(colour, "#4F5D7A", 0.25))
    return draw


def crystals_far(places):
    def draw(p):
        for x, y, s, c in places:
            for dx, h, w, lean in ((-20, 46, 18, -14), (0, 80, 24, 0), (22, 54, 18, 12)):
                p.fill(chunk(f"{x + dx * s - w * s / 2},{y}:0 {x + (dx + lean) * s - w * s / 2},{y - h * s * 0.75}:1 {x + (dx + lean) * s},{y - h * s}:1 {x + (dx + lean) * s + w * s / 2},{y - h * s * 0.75}:1 {x + dx * s + w * s / 2},{y}:0"), c)
                p.fill(chunk(f"{x + dx * s - w * s / 2},{y}:0 {x + (dx + lean) * s - w * s / 2},{y - h * s * 0.75}:1 {x + (dx + lean) * s},{y - h * s}:1 {x + dx * s},{y}:0"), mix(c, "#FFFFFF", 0.4))
    return draw


def battlements(p, x, y, w, i):
    c = ("#A3A9B5", "#B3ADA9", "#97A1B0")[i % 3]
    p.fill(box(x, y - 6, w, 16, 3), mix(c, INK, 0.1))
    for k in range(4):
        p.fill(box(x + k * (w - 16) / 3, y - 20, 16, 18, 3), mix(c, INK, 0.1))


def crystal_cluster(colour):
    def draw(p):
        p.shadow(150, 364, 110, 14)
        for x, y, w, h, lean in ((92, 362, 62, 190, -24), (210, 362, 60, 210, 22), (150, 366, 84, 320, -3), (110, 368, 44, 110, -38), (196, 368, 46, 120, 34)):
            prism(p, x, y, w, h, lean, colour)
        stone(p, "40,372 60,338 110,330 190,334 244,346 262,372", "#7D879C", (0, 8), 0.6, 10, line=LINE)
    return draw


def stacked(p):
    """A neighbour's hobby. He has eternity."""
    p.shadow(130, 336, 100, 13)
    for d, c in (("20,338 34,270 90,246 180,250 232,278 240,338", "#7D879C"), ("52,250 62,196 110,178 176,184 204,212 198,252", "#9AA3B5"), ("76,186 86,138 130,124 170,134 182,164 172,188", "#8B95A8"),
                 ("96,130 104,88 138,76 162,94 160,130", "#A9B1C0"), ("112,80 120,44 142,38 154,62 148,82", "#8E98AB")):
        stone(p, d, c, (0, 10), 0.6, 14, line=LINE)


def mossy_rock(p):
    p.shadow(120, 148, 104, 12)
    stone(p, "16,150 34,78 84,38 150,34 206,84 222,150", "#8E98AB", (0, 12), 0.6, 12, line=LINE)
    p.solid(blob("40,80:0 84,34 150,30 204,84:0 178,74 160,92 134,70 108,88 84,72 64,94"), tone("#8FA86B", 0.42), edge=5, line=5)


# --- The ground, from which all else takes its colours

SOILS = {
    "sieni": Soil("#86BBA4", "#6FA692", "#4F8A7E", "#A9D8BF", "#CDB7CF", "#B79FBC", "#E4D3E4", "#6E4F7C", "#5F4370", ("#9A74A8", "#553A66", "#8A6699"), "#4F7F76", "#BDE6CF"),
    "lumi": Soil("#F1F8FC", "#DCEAF4", "#A9C3D8", "#FFFFFF", "#D3DEE8", "#BFCEDC", "#EEF4F9", "#6F87A3", "#617A98", ("#9DB5CC", "#54698A", "#87A1BC"), "#9FBDD6", "#FFFFFF"),
    "syksy": Soil("#DDB255", "#CB9A42", "#A8702E", "#F2D07A", "#D3A579", "#BE8F64", "#E8C79E", "#8A5536", "#7B4A2E", ("#B0764C", "#6B3F26", "#A2683F"), "#9A6A2E", "#F7DB92"),
    "viidakko": Soil("#5FAE55", "#4B9748", "#35783B", "#8FD36E", "#B99A68", "#A58556", "#D3B685", "#6E4E30", "#614428", ("#94704A", "#54391F", "#86623C"), "#2F6E38", "#9CDC78"),
    "suo": Soil("#93A15A", "#7C8A4A", "#5A6B35", "#B8C47E", "#A39266", "#8F7E55", "#BFAF82", "#54463A", "#4A3D33", ("#7A6850", "#3F342B", "#6B5A45"), "#59652F", "#C3CE8A"),
    "biitsi": Soil("#FBE4B0", "#F2D497", "#D9B272", "#FFF3D3", "#E2BE8C", "#D3AD7A", "#F4DDB4", "#D9A968", "#CD9A58", ("#EBC48A", "#B98748", "#F2D09A"), "#D0A05C", "#FFF6DC"),
    "seka": Soil("#9CC78C", "#86B47A", "#5F9068", "#C3E2B0", "#D9B9A9", "#C9A596", "#EBD3C6", "#8A6F9A", "#7C628C", ("#B094C0", "#6B5280", "#A083B0"), "#6A8F6C", "#D6EEC4"),
    "kivi": Soil("#ABB4C2", "#97A1B2", "#6E7A90", "#CBD3DE", "#C2B9B0", "#ADA49C", "#D9D2CA", "#5F6880", "#545D74", ("#8792A8", "#48516A", "#7A859C"), "#66718A", "#D9E0E9"),
}


def with_marks(ground, marks):
    def draw(p):
        ground(p)
        marks(p)
    return draw


def felt(p):
    for x in (40, 140, 240, 340):
        stitched(p, f"M{x} 20l30 34M{x + 30} 20l-30 34M{x - 30} 150l26 30M{x - 4} 150l-26 30", width=4.5)
    stitched(p, "M0 100H400M0 214H400", width=4)


def fallen_leaves(p):
    luck = random.Random(11)
    for _ in range(34):
        x, y = luck.uniform(14, 386), luck.uniform(24, 246)
        p.fill(blob(f"{x - 9},{y} {x},{y - 5} {x + 10},{y + 1} {x},{y + 5}"), luck.choice(("#D9573F", "#E5823A", "#F2C35B", "#B95A32")))


def tiny_mushrooms(p):
    for x, y, c in ((60, 96, "#E58AA8"), (190, 62, "#F2C35B"), (318, 128, "#B07CE0"), (128, 206, "#E58AA8"), (356, 222, "#F2C35B"), (236, 176, "#B07CE0")):
        p.stroke(f"M{x} {y}v-14", "#F6EBDD", 7)
        p.fill(f"M{x - 13} {y - 11}Q{x} {y - 36} {x + 13} {y - 11}Z", c)
        p.fill(oval(x - 3, y - 19, 2.8), "#FFFFFF")


def bog(p):
    for x, y, w in ((90, 84, 56), (290, 70, 48), (200, 168, 70), (350, 200, 44), (52, 214, 40)):
        p.fill(oval(x, y, w, w * 0.25), "#6B6A3C")
        p.fill(oval(x, y + 2, w * 0.9, w * 0.2), "#6E8A7A")
        p.fill(box(x - w * 0.4, y, w * 0.4, 4, 2), "#C3D6B8", 0.7)


def shells_and_prints(p):
    for x, y in ((60, 70), (250, 110), (140, 190), (340, 60), (320, 214)):
        p.fill(f"M{x} {y + 9}L{x - 12} {y - 5}Q{x} {y - 18} {x + 12} {y - 5}Z", "#F7B8A0" if x % 20 else "#FFFFFF")
        p.stroke(f"M{x} {y + 8}V{y - 10}M{x} {y + 8}l-6 -15M{x} {y + 8}l6 -15", "#D98A72", 2)
    for i in range(6):
        x, y = 130 + i * 32, 146 - (i % 2) * 14
        p.fill(oval(x, y, 7, 4) + oval(x + 9, y - 1, 3, 2.5), "#E2C083")


def slabs(p):
    luck = random.Random(4)
    for y in range(16, 240, 44):
        x = 12 + luck.uniform(0, 26)
        while x < 340:
            w = luck.uniform(46, 84)
            d = chunk(f"{x},{y + luck.uniform(0, 6)} {x + w},{y + luck.uniform(0, 6)} {x + w - 3},{y + 32} {x + 4},{y + 34}", 9)
            p.fill(d, "#7F8A9E", 0.55, ' transform="translate(2 4)"')
            p.fill(d, luck.choice(("#B4BDCA", "#A3ADBC", "#BFC7D2")))
            x += w + luck.uniform(8, 26)


def drifts(p):
    for x, y, w in ((40, 60, 130), (230, 96, 140), (80, 160, 150), (260, 206, 120)):
        p.fill(f"M{x} {y}q{w * 0.3} -24 {w * 0.55} -10t{w * 0.45} 10Z", "#C9DEEC")
        p.fill(f"M{x} {y - 4}q{w * 0.3} -22 {w * 0.52} -10t{w * 0.36} 8Z", "#FFFFFF")


MARKS = {"sieni": tiny_mushrooms, "lumi": drifts, "syksy": fallen_leaves, "suo": bog, "biitsi": shells_and_prints, "seka": felt, "kivi": slabs}

HILLS = ((0, 130), (160, 150), (330, 86), (500, 128), (690, 96), (860, 146), (1000, 130))
NEAR = ((0, 126), (130, 108), (300, 150), (460, 92), (640, 138), (820, 134), (1000, 126))

GREENS = ("#7FC28A", "#6FB67E", "#8CCB8E")
DEEPS = ("#5CA566", "#4F985C", "#6DB46C")

# The sky, the farthest layer, the mountain before it, the far hills, the next street with its windows, the near hills.
BEHIND = {
    "sieni": (((0, "#7F83CC"), (0.46, "#CDBBEA"), (1, "#F6E1EE")), mushroom_horizon, mushroom_tower,
              ridge(HILLS, "#A9C9CC", "#C5D9DC", 320, small_mushrooms(((110, 126, 30), (150, 140, 20), (420, 96, 34), (462, 112, 22), (760, 104, 32), (808, 124, 20)), ("#CC94AC", "#B29CCB", "#D9B594")), "#BFDAD9"),
              (("#E9DFE6", "#DCD6E6", "#E6DCCF"), cap_roof, "#B9D8CF", "#9C93BE", 8),
              ridge(NEAR, "#86B8A8", "#A0CBB9", 300, small_mushrooms(((70, 104, 26), (214, 124, 34), (262, 136, 22), (540, 98, 30), (720, 128, 38), (770, 140, 22), (920, 122, 26)), ("#CB6F7E", "#9C7FC6", "#D69A66")), "#A6D2BF")),
    "lumi": (((0, "#7FAFD6"), (0.48, "#C9E1F1"), (1, "#FBEFE6")), snowy_peaks, white_mountain,
             ridge(HILLS, "#DCEBF5", "#EDF5FA", 320, white_pines(((100, 134, 0.62), (140, 142, 0.5), (390, 100, 0.66), (430, 108, 0.5), (600, 112, 0.56), (780, 114, 0.66), (820, 128, 0.5))), "#F7FBFE", (("#C3D9E9", "330,86:0 430,130 520,150 460,230 360,280 300,280 360,180 350,120"), ("#C3D9E9", "690,96:0 790,140 880,160 810,230 720,290 640,280 710,200"))),
             (("#D3B9A2", "#C9C3BC", "#C99F8C", "#BFCBD6"), gable(("#9A8A96", "#8796AE", "#A68D86"), snow_on_roof), "#E6F1F8", "#F0CF8C", 3),
             ridge(NEAR, "#EAF3F9", "#F7FBFE", 300, white_pines(((60, 118, 0.9), (110, 112, 0.7), (250, 146, 0.84), (520, 108, 0.9), (566, 122, 0.66), (770, 140, 0.9), (930, 132, 0.74)), "#6F9CA8"), "#FFFFFF", (("#CFE0EC", "460,92:0 570,130 660,150 600,210 540,300 420,300 500,210 480,140"), ("#CFE0EC", "130,108:0 230,140 310,160 250,220 170,300 70,300 170,210")))),
    "syksy": (((0, "#6F9CC9"), (0.4, "#B9CBD8"), (0.62, "#F6DCB2"), (1, "#FBE6C4")), mauve_ridges, red_mountain,
              ridge(HILLS, "#D9B27A", "#E8C893", 320, autumn_woods(1, ((40, 118, 5), (300, 70, 6), (640, 82, 6), (820, 118, 3)), ("#D99A66", "#E2B06E", "#CE8468", "#E8C27C")), "#EFD3A0"),
              (("#D9B59A", "#E2CBA9", "#CFA793", "#D6C3B5"), gable(("#B4695C", "#A07466", "#C07C58"), chimney_smoke), "#EFD3A0", "#F4D58A", 3),
              ridge(NEAR, "#D09A4C", "#E0B061", 300, autumn_woods(2, ((16, 92, 4), (200, 118, 5), (430, 66, 4), (690, 112, 6), (880, 104, 4)), ("#D9693F", "#E59A42", "#C4503E", "#EDBA58")), "#E9C277")),
    "viidakko": (((0, "#58B5B8"), (0.46, "#B5E3CF"), (1, "#F3F3CE")), karst, waterfall,
                 ridge(HILLS, "#8FCB9A", "#A8D9AC", 320, canopy(bumps(150, 52, 1), ("#8CC797", "#9BD2A2", "#83BF92"), ((180, 120, 0.9), (560, 110, 1), (840, 118, 0.8))), "#B2E0B2"),
                 (("#CDB48A", "#C2A67C", "#D6C196"), thatch, "#9CD3A0", "#F2D98C", 3, "#A58D62"),
                 ridge(NEAR, "#63AE6C", "#7CC07C", 300, canopy(bumps(150, 56, 5, 13), DEEPS, ((90, 118, 1.4), (390, 110, 1.6), (700, 116, 1.3), (930, 116, 1.1))), "#86CB82")),
    "suo": (((0, "#8B9A7A"), (0.44, "#C9C998"), (1, "#F0E3AE")), mist_and_trees, old_stump,
            ridge(((0, 150), (200, 158), (400, 140), (600, 156), (800, 144), (1000, 150)), "#A9B07F", "#BFC493", 320, pools(((140, 190, 84), (470, 178, 100), (800, 192, 90)), "#D0D3A6", "#8C9862"), "#C3C896"),
            (("#A99F84", "#9DA48C", "#B3A27E"), crooked, "#C0C792", "#F0E08A", 6, "#7F7860"),
            ridge(((0, 140), (200, 130), (400, 150), (600, 134), (800, 148), (1000, 140)), "#8A9658", "#A0AA68", 300, pools(((110, 172, 92), (400, 182, 76), (700, 174, 104), (900, 186, 60)), "#A9B58A", "#66743A"), "#A8B26C")),
    "biitsi": (((0, "#3FA9E0"), (0.46, "#A6E3F4"), (1, "#E9FBF6")), open_sea, volcano,
               surf,
               (("#F6E7D2", "#F2DCD0", "#E6F0F0"), beach_huts, "#F9E7BE", "#7FAFC4", 3),
               ridge(NEAR, "#F4DCA4", "#FBEBC4", 300, parasols(((80, 128, 0.9, "#EE8A76"), (240, 158, 0.8, "#7FBCE6"), (530, 122, 0.95, "#F6C560"), (760, 150, 0.85, "#EE8A76"), (920, 142, 0.7, "#8FD0A8"))), "#FFF3D6")),
    "seka": (((0, "#7FB0DC"), (0.48, "#C6DDF0"), (1, "#FBEFE2")), quilted(((0, 130), (180, 60), (360, 140), (540, 40), (760, 130), (900, 90), (1000, 130)), 420, 62.5, 0.6), pincushion_mountain,
             quilted(HILLS, 320, 50, 0.36, pompoms(((120, 118, 20, "#E2A3B2"), (420, 84, 22, "#EBCB8E"), (590, 90, 17, "#A9C6E2"), (800, 102, 21, "#E2A3B2")))),
             (("#EBD9C6", "#D6E0E9", "#EBCFCB", "#DDE6CB"), gable(("#C98A97", "#7F9CC4", "#C9A35E", "#8FB07F"), patched_roof), "#DDE6E2", "#8A8FB8", 8),
             quilted(NEAR, 300, 62.5, 0.1, pompoms(((80, 84, 27, "#E58AA0"), (240, 110, 24, "#F0C36C"), (560, 88, 28, "#8DB6DC"), (740, 108, 25, "#E58AA0"), (930, 98, 24, "#A9CC8C"))))),
    "kivi": (((0, "#6F86A8"), (0.46, "#B9C6D6"), (1, "#F1E6DC")), columns, stone_face,
             ridge(HILLS, "#B0BAC8", "#C6CDD8", 320, menhirs(((90, 138, 26, 50), (130, 142, 24, 66), (172, 146, 26, 44), (400, 108, 30, 64), (448, 116, 26, 46), (760, 118, 28, 58), (806, 130, 26, 42)), "#9AA6B9"), "#D0D6DF"),
             (("#C2C3C6", "#B5B9C2", "#CCC4BC"), battlements, "#C9CED7", "#F0CF8C", 6),
             ridge(NEAR, "#98A3B4", "#AFB8C6", 300, crystals_far(((80, 120, 0.8, "#A48FD6"), (250, 146, 0.9, "#7FB4DC"), (540, 112, 0.85, "#7FCBB0"), (740, 140, 1, "#A48FD6"), (930, 134, 0.7, "#7FB4DC"))), "#BCC4D0")),
}


def doubled(draw):
    """What lies about on the map, twice as large."""
    def larger(p):
        p.add('<g transform="scale(2)">')
        draw(p)
        p.end()
    return larger


# What stands along the street: width, height, how far above the lower edge its feet are, and the drawing.
NEARBY = {
    "sieni": {"mushroom-red": (340, 424, 20, big_mushroom("#D9534F")), "mushroom-gold": (340, 424, 20, big_mushroom("#E2A14F")), "mushrooms": (260, 304, 16, mushroom_pair),
              "snail": (232, 160, 18, doubled(decor.snail)), "puffball": (200, 168, 20, doubled(decor.puffball))},
    "lumi": {"pine": (240, 450, 18, snow_pine), "igloo": (250, 166, 16, igloo), "snowman": (180, 200, 16, doubled(decor.snowman)), "penguins": (180, 168, 16, doubled(decor.penguin)), "sled": (248, 148, 20, doubled(decor.sled))},
    "syksy": {"oak-red": (340, 424, 20, autumn_oak("#D9573F")), "oak-gold": (340, 424, 20, autumn_oak("#EDA83A")), "pumpkins": (248, 176, 20, doubled(decor.pumpkins)), "leaves": (244, 172, 20, doubled(decor.leaf_pile)), "scarecrow": (184, 200, 16, doubled(decor.scarecrow))},
    "viidakko": {"palm": (350, 440, 16, tall_palm("#45A050")), "leaves": (240, 222, 16, giant_leaves), "flytrap": (188, 192, 16, doubled(decor.flytrap)), "idol": (200, 204, 20, doubled(decor.idol)), "columns": (248, 192, 20, doubled(decor.columns))},
    "suo": {"dead-tree": (300, 404, 16, dead_tree), "willow": (340, 420, 16, willow), "reeds": (160, 220, 14, tall_reeds), "toad": (204, 172, 16, doubled(decor.toad)), "wisp": (120, 176, 16, doubled(decor.wisp))},
    "biitsi": {"palm": (350, 440, 16, tall_palm("#5DB66A")), "parasol": (300, 332, 16, parasol), "surfboard": (140, 200, 16, doubled(decor.surfboard)), "castle": (240, 184, 16, doubled(decor.sandcastle)), "crab": (200, 148, 20, doubled(decor.crab))},
    "seka": {"pompom-red": (300, 420, 16, pompom_tree("#E5708F")), "pompom-blue": (300, 420, 16, pompom_tree("#6FA8DC")), "button": (160, 244, 12, button_flower), "spool": (208, 196, 20, doubled(decor.spool)), "pincushion": (200, 180, 20, doubled(decor.pincushion)), "yarn": (244, 168, 20, doubled(decor.yarn))},
    "kivi": {"crystal": (300, 384, 18, crystal_cluster("#BE7CEB")), "crystal-blue": (300, 384, 18, crystal_cluster("#62B2F2")), "stacked": (260, 352, 16, stacked), "rock": (240, 166, 16, mossy_rock), "geode": (228, 176, 20, doubled(decor.geode))},
}


def main():
    for planet, (heaven, horizon, mountain, hills, (walls, roof, mist, glass, round_, *legs), near) in BEHIND.items():
        folder = planet + "/"
        far(folder + "sky-day", 64, 2000, sky(*heaven))
        far(folder + "mountains", 1000, 420, horizon)
        far(folder + "mountain", 880, 640, mountain)
        far(folder + "hills-far", 1000, 320, hills)
        far(folder + "town", 1000, 300, town(walls, roof, mist, glass, round_, *legs))
        far(folder + "town-lights", 1000, 300, lights(TOWN, 3, round_))
        far(folder + "hills-near", 1000, 300, near)
    far("biitsi/snore", 180, 124, snore)
    for planet, soil in SOILS.items():
        folder = f"street/{planet}/"
        grows = planet in ("sieni", "syksy", "viidakko", "suo")
        ground = lawn(soil, grows)
        thing("lawn", 400, 260, with_marks(ground, MARKS[planet]) if planet in MARKS else ground, folder=folder)
        thing("yard", 1560, 252, yard(soil), folder=folder)
        thing("earth", 200, 200, earth(soil), folder=folder)
        thing("turf", 200, 90, turf(soil, grows), folder=folder)
        thing("verge", 200, 60, verge(soil, grows), folder=folder)
        for name, (w, h, feet, draw) in NEARBY[planet].items():
            thing(name, w, h, draw, feet, folder)


if __name__ == "__main__":
    main()
