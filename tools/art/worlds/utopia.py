#!/usr/bin/env python3
"""Utopia, which is perfect but for one hole: its ores, miners and street."""

from stage import *
from crew import *
from looks import at
import miners as m
import people

MARBLE = Tone("#FFFFFF", "#FFFBF6", "#F3DEE9", "#CFA9CC")
ROSE = tone("#FF8FBC", .6)
MINT = tone("#8FE3B4", .6)
LILAC = tone("#CDA6F5", .6)
SOFT = Tone("#FFFFFF", "#F3E9FA", "#D3C0EA", "#9F86C6")
CLOUD = Tone("#FFFFFF", "#FFF6FA", "#F3D3E4", "#C79BC4")
PEBBLE = "#E9D9EA"
RAINBOW = ("#FF8FA8", "#FFB98A", "#FFE68A", "#A5EBB0", "#9CD2FF", "#C9A5F7")


def heart(x, y, s):
    """A heart whose tip is s below (x, y)."""
    return (f"M{num(x)} {num(y + s)}C{num(x - s * 1.35)} {num(y + s * .2)} {num(x - s * 1.2)} {num(y - s * .85)} {num(x - s * .55)} {num(y - s * .85)}"
            f"Q{num(x - s * .12)} {num(y - s * .85)} {num(x)} {num(y - s * .42)}Q{num(x + s * .12)} {num(y - s * .85)} {num(x + s * .55)} {num(y - s * .85)}"
            f"C{num(x + s * 1.2)} {num(y - s * .85)} {num(x + s * 1.35)} {num(y + s * .2)} {num(x)} {num(y + s)}Z")


def star4(p, x, y, s, c="#FFFFFF"):
    p.fill(f"M{x} {y - s}Q{x + s * .12} {y - s * .12} {x + s} {y}Q{x + s * .12} {y + s * .12} {x} {y + s}Q{x - s * .12} {y + s * .12} {x - s} {y}Q{x - s * .12} {y - s * .12} {x} {y - s}Z", c)


def star5(x, y, r, inner=.5, turn=-90):
    pts = []
    for k in range(10):
        a = math.radians(turn + k * 36)
        q = r if k % 2 == 0 else r * inner
        pts.append(f"{num(x + q * math.cos(a))},{num(y + q * math.sin(a))}")
    return chunk(" ".join(pts), r * .12)


def bed(p, top=214, colour=PEBBLE):
    """A stone that holds what it has, gladly."""
    stone(p, f"8,248 20,{top + 14} 70,{top - 12} 122,{top + 8} 200,{top + 8} 252,{top - 12} 300,{top + 14} 312,248 280,272 40,272", colour, (2, 10), .7)


def pillow(p, y, high, t, corners=GOLD):
    p.solid(blob(f"4,{y}:0 60,{y - 12} 160,{y - 20} 260,{y - 12} 316,{y}:0 306,{y + high * .4} 318,{y + high}:0 270,{y + high - 4} 160,{y + high + 2} 50,{y + high - 4} 2,{y + high}:0 14,{y + high * .4}"), t, edge=11, inside=lambda:
            p.stroke(f"M30 {y + 24}Q160 {y + 42} 290 {y + 24}", t.shade, 6))
    for x, cy in ((16, y + 4), (304, y + 4), (16, y + high - 4), (304, y + high - 4)):
        p.solid(oval(x, cy, 11), corners, edge=3, line=5)


def fluff(p, x, y, s, t=CLOUD, line=8, inside=None):
    """A cloud, s wide from its middle to its side."""
    k = s / 100
    at = lambda a, b: f"{num(x + a * k)} {num(y + b * k)}"
    r = lambda v: num(v * k)
    p.solid(f"M{at(-62, 46)}A{r(38)} {r(38)} 0 0 1 {at(-74, -26)}A{r(44)} {r(44)} 0 0 1 {at(-6, -58)}A{r(42)} {r(42)} 0 0 1 {at(66, -28)}A{r(38)} {r(38)} 0 0 1 {at(64, 46)}Z", t, edge=14 * k ** .5, line=line, inside=inside)


# --- Stones that mean well

def gift_pebble(p):
    """A pebble, but they thought of you."""
    p.solid(blob("160,70 254,86 304,150 290,226 220,268 100,268 30,226 16,150 66,86"), SOFT, edge=15, inside=lambda: (
        p.fill(box(134, 0, 52, 300), "#FF8FBC"), p.fill(box(134, 0, 12, 300), "#FFC9DE"), p.fill("M0 150Q160 190 320 150V196Q160 236 0 196Z", "#FF8FBC"), p.fill("M0 150Q160 190 320 150V160Q160 200 0 160Z", "#FFC9DE")))
    for k in (-1, 1):
        p.solid(blob(f"160,74:0 {160 + k * 40},14 {160 + k * 96},10 {160 + k * 100},60 {160 + k * 60},84"), tone("#FF7DB0", .6), edge=7, line=7)
    p.solid(oval(160, 72, 20), tone("#FF7DB0", .6), edge=5, line=7)


def warm_sand(p):
    """Gets between no toes. It asks first."""
    sand = Tone("#FFF6D6", "#FFE0A0", "#F5C274", "#C98F4E")
    grains = lambda x0, x1, y0, y1: [p.fill(oval(x0 + (k * 47) % (x1 - x0), y0 + (k * 31) % (y1 - y0), 3.6), "#D9A05A", .7) for k in range(14)]
    p.solid(blob("4,268:0 40,222 110,206 220,206 286,224 316,268:0 160,274"), sand, edge=9, inside=lambda: grains(30, 290, 226, 266))
    for x, w, top in ((40, 72, 142), (208, 72, 142)):
        p.solid(f"M{x - 6} 232L{x} {top}H{x + w}L{x + w + 6} 232Z", sand, edge=8, inside=lambda: grains(x, x + w, top + 24, 226))
        p.solid("M" + "L".join(f"{x - 4 + a} {top + b}" for a, b in ((0, 6), (0, -22), (20, -22), (20, -8), (30, -8), (30, -22), (50, -22), (50, -8), (60, -8), (60, -22), (80, -22), (80, 6))) + "Z", sand, edge=5, line=7)
    p.solid("M92 236V128H228V236Z", sand, edge=9, inside=lambda: grains(96, 224, 140, 230))
    p.solid("M84 132V96H108V112H128V96H150V112H170V96H192V112H212V96H236V132Z", sand, edge=6, line=7)
    p.solid("M132 236V196Q132 166 160 166T188 196V236Z", tone("#C98458"), edge=0, line=7)
    p.stroke("M160 96V22", INK, 13)
    p.stroke("M160 96V24", MARBLE.top, 5)
    p.solid(heart(192, 44, 26), ROSE, edge=5, line=7)
    p.solid(blob("262,258:0 250,232 264,222 276,214 288,222 302,232 290,258:0"), tone("#FF9CCB"), edge=4, line=6, inside=lambda: p.stroke("M276 262V216M270 262L258 224M282 262L294 224", "#D95A94", 4))


def polite_stone(p):
    """After you."""
    stone(p, "20,224 26,140 84,92 170,80 252,100 298,156 304,226 262,270 60,270", "#C9B8DE", (2, 10), .72)
    for x in (126, 204):
        p.stroke(f"M{x - 15} 168q15 -19 30 0", INK, 8)
    p.stroke("M144 196q20 15 42 0", INK, 7)
    p.fill(oval(98, 188, 16, 10) + oval(232, 188, 16, 10), "#FF8FBC", .7)
    p.solid("M160 244L112 220V268ZM160 244L208 220V268Z", ROSE, edge=5, line=7)
    p.solid(oval(160, 244, 13), ROSE, edge=3, line=6)
    # the hat is on its way up
    p.add('<g transform="translate(218 74) rotate(24) scale(.92)">')
    hat = tone("#6B4FA0", .5)
    p.solid(chunk("-42,12 -48,-48 48,-48 42,12", 6), hat, edge=8, inside=lambda: p.fill(box(-60, -12, 120, 17), "#FFD27A"))
    p.solid(blob("-74,10 -40,2 40,2 74,10 44,26 0,30 -44,26"), hat, edge=5)
    p.end()
    p.stroke("M146 66q6 -14 18 -22M134 46q8 -16 22 -26", "#FFFFFF", 8)


def soft_flint(p):
    """Strikes no sparks. Strikes up friendships."""
    t = tone("#9FB4E8", .6)
    p.solid(blob("8,200 26,132 84,108 120,50 196,34 250,80 300,128 312,206 262,262 160,272 56,262"), t, edge=18, inside=lambda: (
        p.stroke("M122 60Q130 120 96 150T60 256M96 150Q170 160 206 128T300 140M206 128Q196 196 216 266M206 128Q206 80 190 40", t.shade, 7, .75)))
    for x, y in ((96, 150), (206, 128)):
        p.fill("".join(f"M{x} {y}l{num(34 * math.cos(a))} {num(34 * math.sin(a))}l{num(9 * math.sin(a))} {num(-9 * math.cos(a))}Z" for a in (k * math.tau / 6 for k in range(6))), t.shade, .4)
        p.solid(oval(x, y, 17), GOLD, edge=4, line=7)
        p.fill(oval(x - 5, y, 2.6) + oval(x + 5, y, 2.6), GOLD.shade)
    p.solid(chunk("236,196:3 288,184:3 294,214:3 242,226:3"), PAPER, edge=4, line=6)
    p.fill(heart(265, 205, 10), "#FF6FA8")
    p.glint(146, 66, 30, -30)


def rose_quartz(p):
    """No thorns. They were given notice."""
    for x, a, h in ((74, -34, 96), (246, 34, 96), (110, -14, 70), (210, 14, 70)):
        prism(p, x, 236, 44, h, a, "#8FE3B4")
    for n, r, tint, turn in ((7, 104, "#FF7DB8", 0), (6, 76, "#FF9CCB", 14), (5, 50, "#FFB8DA", 40)):
        for k in range(n):
            a = math.tau * k / n + math.radians(turn) + math.pi / 2
            b = math.pi / n * 1.12
            x, y = 160, 122
            pts = [(r * .28, -b), (r * .86, -b * .86), (r, -b * .2), (r * .97, b * .3), (r * .8, b * .9), (r * .28, b)]
            d = chunk(" ".join(f"{num(x + q * math.cos(a + t))},{num(y + q * math.sin(a + t) * .98)}" for q, t in pts), 3)
            light = (-math.cos(a) * .5 - math.sin(a) * .87)
            c = mix(tint, "#FFFFFF", .42 * light) if light > 0 else mix(tint, "#B0328A", -.4 * light)
            p.solid(d, tone(c, .7), edge=6, line=7)
    gem(p, 160, 122, 25, "#FFE0EE", 20, 6)
    bed(p, 226)


def sugar_lump(p):
    """For the unicorn. One lump is fine, he says of each."""
    t = Tone("#FFFFFF", "#FFFFFF", "#F1E6F6", "#C3B0D6")

    def lump(x, y, s):
        def faces():
            p.fill(f"M{x} {y + s * .28}L{x + s * .5} {y + s * .52}V{y + s * 1.06}L{x} {y + s * .8}Z", "#F6EDFA")
            p.fill(f"M{x + s * .5} {y + s * .52}L{x + s} {y + s * .28}V{y + s * .8}L{x + s * .5} {y + s * 1.06}Z", "#D6C3E6")
            for k in range(26):
                gx, gy = x + (k * 37 % 100) / 100 * s, y + s * .12 + (k * 53 % 90) / 100 * s
                p.fill(chunk(f"{gx},{gy} {gx + 6},{gy} {gx + 6},{gy + 6} {gx},{gy + 6}", 1), ("#FFFFFF", "#CDB8E0")[k % 2], .9)
            p.stroke(f"M{x} {y + s * .28}L{x + s * .5} {y + s * .52}L{x + s} {y + s * .28}M{x + s * .5} {y + s * .52}V{y + s * 1.06}", WHITE, 5)
        p.solid(chunk(f"{x + s * .5},{y} {x + s},{y + s * .26} {x + s},{y + s * .8} {x + s * .5},{y + s * 1.06} {x},{y + s * .8} {x},{y + s * .26}", 7), t, edge=0, inside=faces)
    lump(18, 132, 132)
    lump(170, 132, 132)
    lump(94, 22, 132)
    tongs = "M268 18Q224 44 232 84M292 34Q268 60 244 98"
    p.stroke(tongs, INK, 19)
    p.stroke(tongs, GOLD.top, 9)
    p.solid(oval(284, 22, 16), GOLD, edge=4, line=6)


def cushioned_rock(p):
    """So that nobody gets hurt."""
    stone(p, "40,150 64,66 130,24 210,26 268,74 288,150 250,196 80,196", "#D9CBEA", (2, 8), .66)
    p.stroke("M132 106q10 -12 22 0M186 106q10 -12 22 0M150 140q20 14 40 0", INK, 7)
    pillow(p, 196, 72, ROSE)


# --- Held, never kept

def heart_stone(p):
    """Breaks only for others."""
    t = ("#FFD6E8", "#FF9CC8", "#FF6FAE", "#E34A94", "#C43A86")
    out = "M160 262L22 128Q4 56 60 26Q122 8 160 66Q198 8 260 26Q316 56 298 128Z"

    def faces():
        for d, c in (("M0 0H320V280H0Z", t[1]), ("M22 128L60 26L100 92L92 150Z", t[0]), ("M60 26L160 66L100 92Z", "#FFEAF3"), ("M160 66L100 92L92 150L160 200L228 150L220 92Z", t[1]),
                     ("M160 66L260 26L220 92Z", t[1]), ("M260 26L298 128L228 150L220 92Z", t[2]), ("M22 128L92 150L160 262Z", t[2]), ("M298 128L228 150L160 262Z", t[4]),
                     ("M92 150L160 200L160 262Z", t[2]), ("M228 150L160 200L160 262Z", t[3])):
            p.fill(d, c)
        p.fill("M110 100L160 76L150 150Z", WHITE, .35)
    p.solid(out, tone("#FF8FC0"), edge=0, inside=faces)
    p.glint(74, 66, 32, -50)
    for text in ("30,272 50,238 104,230 140,250 130,272", "186,272 190,244 240,230 284,248 292,272"):
        stone(p, text, "#F2DDEA", (0, 4), .5, line=7)


def four_leaf_clover(p):
    """The fourth is on with tape. It counts."""
    g = Tone("#E3FFC9", "#7FDB7A", "#3FB36B", "#257F55")
    p.stroke("M160 120Q168 186 148 238", INK, 27)
    p.stroke("M160 120Q168 186 148 238", g.bottom, 14)
    for a in (-135, -45, 45, 135):
        p.add(f'<g transform="translate(160 112) rotate({a + 90})">')
        p.solid("M0 4C-24 -26 -66 -36 -62 -74Q-56 -104 -26 -102Q-8 -100 0 -84Q8 -100 26 -102Q56 -104 62 -74C66 -36 24 -26 0 4Z", g, edge=9 if a < 0 else 7, inside=lambda: (
            p.stroke("M0 0V-62", "#D3F7B0", 6), p.stroke("M-40 -66Q-30 -44 -6 -28M40 -66Q30 -44 6 -28", "#D3F7B0", 5, .8)))
        p.end()
    for turn, x, y in ((-45, 192, 142),):
        p.add(f'<g transform="translate({x} {y}) rotate({turn})">')
        p.solid(chunk("-36,-12 -30,-6 -36,0 -30,6 -36,12 36,12 30,6 36,0 30,-6 36,-12", 0), Tone("#FFFBE8", "#FFEFB8", "#F5DD98", "#D1B066"), edge=0, line=5)
        p.end()
    bed(p, 220)


def bottled_laugh(p):
    """Shake well. It doesn't mind."""
    glass = "M130 44H190V84Q262 104 262 168V236H58V168Q58 104 130 84Z"
    p.solid(glass, Tone("#FFFFFF", "#FFF3B8", "#FFD27A", "#E09A4A"), edge=10, inside=lambda: [p.fill(oval(x, y, r), WHITE, .75) for x, y, r in ((86, 156, 8), (240, 150, 10), (232, 206, 7), (92, 210, 9), (146, 74, 7), (172, 92, 5))])
    p.solid("M96 158Q160 184 224 158Q222 226 160 226T96 158Z", tone("#8A2F5A"), edge=0, line=7, inside=lambda: (p.fill("M90 150Q160 196 230 150V172Q160 200 90 172Z", WHITE), p.fill(oval(162, 226, 34, 20), "#FF7DA0")))
    p.stroke("M104 140q14 -22 28 0M188 140q14 -22 28 0", INK, 8)
    p.fill(oval(88, 150, 6, 9), "#7CC9F5")
    p.add('<g transform="translate(176 22) rotate(14)">')
    p.solid(chunk("-34,-16 34,-16 28,20 -28,20", 8), tone("#C98F5A"), edge=6, line=7)
    p.end()
    p.stroke("M220 36l24 -14M224 58l28 2M104 36l-24 -14M100 58l-28 2", "#FFB02E", 8)
    bed(p, 222)


def silver_lining(p):
    """The cloud itself was sold separately."""
    silver = Tone("#FFFFFF", "#F1F6FF", "#B5C3DC", "#6E7FA6")
    p.fill(oval(160, 130, 158, 128), p.gradient("#FFFFFF/0.95", "#FFFFFF/0", "out"))
    fluff(p, 160, 132, 132, silver)
    fluff(p, 160, 137, 102, Tone("#B5ADC9", "#9A92B8", "#7E779E", "#5C5680"), line=6)
    star4(p, 70, 70, 28)
    star4(p, 252, 92, 20)
    star4(p, 214, 40, 14)
    bed(p, 222)


def free_lunch(p):
    """They said that there's no such thing. It was behind the rock."""
    p.solid(oval(160, 204, 150, 26), Tone("#FFFFFF", "#F1F4FB", "#C6CFE2", "#8C97B5"), edge=7)
    bun = Tone("#FFE7B5", "#F0B45E", "#D98E3E", "#9A5A2A")
    p.solid(box(56, 168, 208, 36, 16), bun, edge=6)
    p.solid("M48 168Q60 150 80 164T112 164T146 164T180 164T212 164T244 164T272 168L262 182H58Z", LEAF, edge=4, line=7)
    p.solid(chunk("62,142 258,142 276,156 230,158 210,182 188,158 44,156", 4), YELLOW, edge=4, line=7)
    p.solid(box(50, 118, 220, 30, 14), tone("#E5604D"), edge=6, line=7)
    p.solid("M52 124Q48 50 160 48T268 124Z", bun, edge=11, inside=lambda: [p.fill(oval(x, y, 8, 5), "#FFF3D0") for x, y in ((112, 74), (150, 64), (190, 74), (132, 94), (172, 92), (220, 98), (92, 100))])
    p.stroke("M160 52V14", INK, 11)
    p.stroke("M160 50V16", "#F6E9C8", 5)
    p.solid(oval(160, 22, 17, 19), tone("#7FB84A"), edge=4, line=6)
    p.fill(oval(168, 24, 5), "#E5483D")
    p.stroke("M264 132Q288 148 282 176", INK, 5)
    p.add('<g transform="translate(274 200) rotate(-8)">')
    p.solid(chunk("-34,-28 34,-28 34,28 -34,28 -46,0", 5), PAPER, edge=4, line=6)
    p.stroke(oval(2, 0, 12, 16), "#E5486F", 8)
    p.end()
    bed(p, 222)


def rainbows_end(p):
    """Was in the pot all along, folded."""
    bow = lambda i: f"M{num(258 - i * 3)} {num(26 + i * 13)}Q{num(150 + i * 12)} {num(24 + i * 16)} {num(110 + i * 14)} 176"
    for i in (0, 5):
        p.stroke(bow(i), INK, 27)
    for i, c in enumerate(RAINBOW):
        p.stroke(bow(i), c, 16)
    fluff(p, 252, 66, 64)
    pot = tone("#6B4FA0", .5)
    for x, y in ((78, 156), (122, 146), (166, 142), (210, 150), (238, 160)):
        p.solid(oval(x, y, 24), GOLD, edge=4, line=6)
        p.fill(oval(x, y, 10), GOLD.shade, .5)
    p.solid("M46 176H268Q300 250 230 268H84Q14 250 46 176Z", pot, edge=12)
    p.solid(box(34, 160, 246, 32, 14), pot, edge=6)
    p.glint(80, 212, 30, -70)


def good_nights_sleep(p):
    """Please dig quietly."""
    moon = Tone("#FFFBD8", "#FFE793", "#FFCB5C", "#D99A3A")
    p.solid("M196 8A112 112 0 1 0 272 176A92 92 0 1 1 196 8Z", moon, edge=13)
    p.stroke("M84 116q14 14 28 0M96 156q14 9 26 -2", INK, 8)
    cap = tone("#8FA8F0", .6)
    p.solid(blob("78,66:0 118,12 178,2 224,22 262,14 286,48 282,84:0 258,58 220,56 196,46:0 150,44 96,84:0"), cap, edge=8, line=7, inside=lambda: p.stroke("M120 0L140 80M170 0L180 80M226 0L220 80M262 0L250 80", WHITE, 11, .7))
    p.solid(oval(284, 92, 17), PAPER, edge=5, line=7)
    for x, y, s in ((214, 120, 20), (246, 150, 13)):
        p.stroke(f"M{x - s} {y - s}H{x + s}L{x - s} {y + s}H{x + s}", INK, s * .8)
        p.stroke(f"M{x - s} {y - s}H{x + s}L{x - s} {y + s}H{x + s}", WHITE, s * .36)
    pillow(p, 208, 62, LILAC, MARBLE)


# --- The thing itself, at last

def cloud_nine(p):
    """One to eight are being cleaned."""
    p.fill(oval(160, 130, 158, 136), p.gradient("#FFFFFF/1", "#FFFFFF/0", "out"))
    fluff(p, 160, 168, 140)
    fluff(p, 76, 222, 62, line=7)
    fluff(p, 250, 226, 56, line=7)
    nine = "M198 88A38 38 0 1 0 184 118Q196 108 198 88ZM198 88Q206 140 166 170"
    p.stroke(nine, INK, 44)
    p.stroke(nine, GOLD.bottom, 28)
    p.add('<g transform="translate(-3 -4)">')
    p.stroke(nine, GOLD.lit, 11)
    p.end()
    for x in (112, 236):
        star4(p, x, 44 if x < 200 else 60, 17, "#FFD27A")


def clean_inbox(p):
    """Nobody has ever seen one in the wild."""
    p.fill(oval(160, 116, 158, 120), p.gradient("#FFFBD8/0.95", "#FFFBD8/0", "out"))
    box_ = Tone("#FFFFFF", "#BFE6FF", "#7CBDEE", "#4A82BE")
    p.solid("M52 104L80 44H240L268 104Z", tone("#4F7FC0", .3), edge=0)
    p.solid(chunk("36,104:10 92,104:6 116,148:10 204,148:10 228,104:6 284,104:10 302,262:14 18,262:14"), box_, edge=13)
    p.stroke("M58 190Q160 212 262 190", box_.shade, 7, .6)
    p.solid(oval(160, 222, 30), MINT, edge=5, line=7)
    p.stroke("M146 222l10 11l19 -22", WHITE, 9)
    for x, y, s in ((160, 66, 34), (110, 46, 18), (212, 34, 22), (84, 84, 12), (236, 82, 14)):
        star4(p, x, y, s, "#FFFFFF")


def world_peace(p):
    """Handle with both hands."""
    sea = Tone("#E4FAFF", "#8FD6F7", "#4FA3E6", "#2F6FB5")
    p.solid(oval(160, 160, 110), sea, edge=13, inside=lambda: [
        (p.fill(blob(d), "#4FB37E"), p.fill(blob(d), "#9FEBA8", extra=' transform="translate(-4 -5)"')) for d in
        ("50,120 84,74 136,62 150,90 118,118 124,150 84,170 56,158", "178,90 226,80 276,130 262,170 230,150 208,166 186,134", "118,200 168,188 206,214 180,262 140,266 116,236")])
    # somebody hugs it
    arms = tone("#FFB98A", .5)
    for k in (-1, 1):
        d = f"M{160 + k * 118} 186Q{160 + k * 84} 232 {160 + k * 24} {212 + k * 6}"
        p.stroke(d, INK, 42)
        p.stroke(d, ROSE.bottom, 28)
        p.stroke(d, ROSE.lit, 6)
        p.solid(oval(160 + k * 20, 212 + k * 6, 21, 18), arms, edge=5, line=7)
    white = MARBLE
    p.solid(blob("120,58:0 98,46 76,50:0 92,28 124,24 138,12 160,16 168,30 206,4 244,4:0 230,32 196,50 176,66 144,70"), white, edge=7)
    p.solid("M138 16L118 22L136 30Z", tone("#FFB02E"), edge=0, line=6)
    p.fill(oval(150, 24, 5), INK)
    p.stroke("M130 30Q116 44 102 40", INK, 9)
    p.stroke("M130 30Q116 44 102 40", LEAF.top, 4)
    p.solid(blob("112,36:0 102,26 90,32:0 100,42"), LEAF, edge=2, line=5)
    p.glint(92, 96, 30)


def lost_time(p):
    """Found behind the sofa, with three minutes of somebody else's."""
    p.add('<g transform="translate(9 8) scale(.94) rotate(-9 160 160)">')
    for k in (-1, 1):
        p.solid(blob(f"{160 + k * 78},140:0 {160 + k * 104},84 {160 + k * 146},62:0 {160 + k * 150},96 {160 + k * 136},112:0 {160 + k * 148},130 {160 + k * 128},146:0 {160 + k * 134},168 {160 + k * 84},184:0"), MARBLE, edge=7)
    p.stroke(oval(160, 34, 22), INK, 21)
    p.stroke(oval(160, 34, 22), GOLD.top, 9)
    p.solid(box(143, 50, 34, 30, 6), GOLD, edge=4, line=7)
    p.solid(oval(160, 168, 98), GOLD, edge=12)
    p.solid(oval(160, 168, 76), Tone("#FFFFFF", "#FFFDF6", "#F1E3EE", "#D1B5CE"), edge=4, line=6)
    for k in range(12):
        a = math.tau * k / 12
        p.fill(oval(160 + 62 * math.cos(a), 168 + 62 * math.sin(a), 6 if k % 3 == 0 else 3.6), "#B36AC9")
    p.stroke("M160 168L132 138M160 168L190 124", INK, 10)
    p.solid(oval(160, 168, 11), tone("#FF6FA8"), edge=2, line=5)
    p.glint(94, 110, 28)
    p.end()


def perfect_monday(p):
    """Starts at eleven, and ends with cake."""
    p.solid(box(26, 40, 268, 230, 20), Tone("#FFFFFF", "#FFFDF8", "#F3E1EC", "#CBA6C8"), edge=11, inside=lambda: p.fill(box(0, 0, 320, 98), p.gradient("#FF9CC4", "#FF6FA8")))
    p.stroke("M26 98H294", INK, 7)
    for x in (92, 228):
        p.solid(box(x - 11, 18, 22, 52, 11), STEEL, edge=4, line=6)
    sun = "#FFC23D"
    for k in range(12):
        a = math.tau * k / 12
        p.stroke(f"M{num(160 + 66 * math.cos(a))} {num(182 + 66 * math.sin(a))}L{num(160 + 80 * math.cos(a))} {num(182 + 80 * math.sin(a))}", sun, 12)
    p.solid(oval(160, 182, 52), YELLOW, edge=9, line=7)
    p.solid(blob("108,172:0 134,164 160,170 186,164 212,172:0 208,190 182,194 160,178 138,194 112,190"), tone("#4A4570"), edge=3, line=5)
    p.stroke("M124 176l12 8M176 176l12 8", WHITE, 5)
    p.stroke("M140 206q20 16 40 0", INK, 7)
    p.solid(f"M246 270Q242 226 250 218H304Q310 226 306 270Z", MINT, edge=6, line=7)
    p.solid(oval(277, 218, 28, 10), PAPER, edge=2, line=6)
    p.fill(oval(277, 219, 19, 5), "#8A5A40")
    p.stroke("M268 200q-9 -12 0 -22t0 -20M288 200q-9 -12 0 -22", WHITE, 7, .9)


def wish(p):
    """Just the one. It's in working order."""
    p.fill(oval(160, 110, 158, 110), p.gradient("#FFF1A8/1", "#FFF1A8/0", "out"))
    for i, c in enumerate(("#FF9CC4", "#FFE68A", "#9CD2FF")):
        d = f"M{178 + i * 14} {126 + i * 8}Q{256 + i * 8} {170 + i * 6} {226 + i * 26} 262"
        p.stroke(d, INK, 31)
    for i, c in enumerate(("#FF9CC4", "#FFE68A", "#9CD2FF")):
        p.stroke(f"M{178 + i * 14} {126 + i * 8}Q{256 + i * 8} {170 + i * 6} {226 + i * 26} 262", c, 20)
    p.solid(star5(134, 112, 112, .56, -100), Tone("#FFFDE0", "#FFE27A", "#FFC040", "#DB8E2A"), edge=14)
    for x in (104, 152):
        p.fill(oval(x, 108, 9, 13), INK)
        p.fill(oval(x - 3, 102, 3.6), WHITE)
    p.solid("M112 134Q130 142 148 132Q146 158 130 158T112 134Z", tone("#9A3F4A"), edge=0, line=5)
    p.fill(oval(84, 130, 12, 8) + oval(174, 126, 12, 8), "#FF9A6B", .8)
    for x, y, s in ((268, 60, 18), (36, 214, 16), (290, 120, 11), (92, 246, 12)):
        star4(p, x, y, s, WHITE)


def nothing_at_all(p):
    """Genuine. Comes with a certificate."""
    d = blob("58,204:0 46,146 74,80 156,36 236,58 274,132 264,204:0")
    p.fill(d, WHITE, .28)
    for colour, width in ((INK, 17), ("#FFFFFF", 8)):
        p.add(f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-dasharray="25 27"/>')
    p.solid(blob("22,214:0 60,198 160,192 260,198 298,214:0 286,232 160,238 34,232"), tone("#9A6BD6", .6), edge=6, line=7)
    p.solid(chunk("34,222:5 286,222:5 300,272:6 20,272:6"), MARBLE, edge=7)
    p.solid(box(112, 234, 96, 26, 5), GOLD, edge=4, line=6)
    p.stroke("M128 247H192", GOLD.shade, 6)
    for x in (10, 310):
        p.solid(oval(x + (6 if x < 100 else -6), 116, 11), GOLD, edge=3, line=6)
        p.stroke(f"M{x + (6 if x < 100 else -6)} 130V268", INK, 13)
        p.stroke(f"M{x + (6 if x < 100 else -6)} 130V266", GOLD.top, 5)

def utopia_gold(p):
    """A heart of it."""
    p.fill(oval(160, 116, 150, 128), p.gradient("#FFF1A8/0.95", "#FFF1A8/0", "out"))
    p.solid(heart(160, 124, 112), GOLD, edge=18, inside=lambda: (
        p.fill("M60 20L120 110L40 130Z", GOLD.lit, .7), p.fill("M160 76L120 110L160 180L204 110Z", GOLD.lit, .5), p.fill("M204 110L300 60L280 150Z", GOLD.shade, .25), p.fill("M160 180L204 110L250 170L160 250Z", GOLD.shade, .35)))
    p.glint(92, 66, 34, -50)
    star4(p, 246, 54, 22)
    star4(p, 42, 168, 14)
    bed(p, 216)
    ingot(p, 66, 214, .6, -12)
    ingot(p, 256, 214, .6, 12)


ORES = (gift_pebble, warm_sand, polite_stone, soft_flint, rose_quartz, sugar_lump, cushioned_rock,
        heart_stone, four_leaf_clover, bottled_laugh, silver_lining, free_lunch, rainbows_end, good_nights_sleep,
        cloud_nine, clean_inbox, world_peace, lost_time, perfect_monday, wish, nothing_at_all)


# --- Miners

def ring_of_light(p, y=-92):
    p.stroke(oval(0, y, 40, 11), INK, 15)
    p.stroke(oval(0, y, 40, 11), GOLD.top, 7)


def flower_crown(p, look):
    p.solid(blob("-44,2:0 -56,-30 -30,-58 6,-62 42,-44 48,-14:0 22,-34 -10,-34 -28,-10"), tone(look["hair"]), edge=5)
    for x, y, c in ((-42, -26, "#FF7DAE"), (-24, -46, "#FFD257"), (2, -54, "#9CD2FF"), (28, -48, "#FF7DAE"), (44, -32, "#FFD257")):
        p.solid("".join(oval(x + 8 * math.cos(a), y + 8 * math.sin(a), 7) for a in (k * math.tau / 5 for k in range(5))), tone(c, .6), edge=0, line=3.5)
        p.fill(oval(x, y, 7), "#FFF6C0")
    ring_of_light(p)


def angel_wings(p, look, top):
    turn = (0, 6, 14, 20, 24, 8)[look.get("frame", 0)]
    p.add(f'<g transform="rotate({turn} 84 {num(top + 24)})">')
    p.solid(blob(f"88,{top + 14}:0 52,{top - 24} 8,{top - 30}:0 16,{top - 2}:0 4,{top + 8}:0 22,{top + 26}:0 16,{top + 38}:0 48,{top + 52} 88,{top + 42}:0"), MARBLE, edge=5, line=5.5)
    p.stroke(f"M30 {top - 6}Q50 {top + 2} 66 {top + 14}M34 {top + 22}Q50 {top + 24} 68 {top + 28}", MARBLE.shade, 4)
    p.end()


def duster(p):
    p.solid(box(-5, -50, 10, 70, 4), WOOD, edge=2, line=5)
    p.solid(blob("0,-46 22,-56 34,-76 24,-92 30,-112 8,-108 0,-124 -10,-108 -30,-112 -24,-92 -34,-76 -22,-56"), LILAC, edge=5, line=5)


def butler(p, i):
    """The ore is served."""
    white = Tone("#FFFFFF", "#FBFBFF", "#DCDCF2", "#9A98C8")
    lean = 4 if i is None else (18, 13, 0, -9, -12, 4)[i]
    # shoulder, elbow, hand, and how the pickaxe is turned
    elbow, hand, turn = ((26, -86), (58, -96), 24) if i is None else (((22, -70), (62, -82), 96), ((22, -72), (62, -90), 82), ((24, -96), (44, -134), 30), ((-44, -118), (-40, -156), -22), ((-56, -112), (-54, -152), -40), ((6, -110), (30, -150), 16))[i]
    p.shadow(0, 0, 46, 8)
    p.solid(oval(0, -24, 24), DARKSTEEL, edge=4, line=6)
    p.solid(oval(0, -24, 9), GOLD, edge=2, line=4)
    p.add(f'<g transform="rotate({lean} 0 -24)">')
    p.solid(chunk("-34,-120:18 34,-120:18 26,-46:14 -26,-46:14"), white, edge=7, line=6, inside=lambda: (p.fill("M-4 -124H40V-40H4Z", "#3B4058"), p.fill("M10 -124L22 -90L34 -124Z", WHITE)))
    p.solid("M10 -108L24 -101V-115ZM38 -115L24 -108L38 -101Z", RED, edge=0, line=3.5)
    p.solid(oval(4, -158, 46, 40), white, edge=7, line=6)
    p.solid(box(-8, -176, 54, 36, 16), Tone(*["#2A2550"] * 4), edge=0, line=5)
    p.stroke("M4 -158q7 -8 13 0M26 -158q7 -8 13 0" if i not in (4, 5) else "M4 -160h13M26 -160h13", "#7DF0E0", 5)
    p.stroke("M-6 -196V-214", INK, 8)
    p.solid(oval(-6, -218, 9), tone("#FF7DAE"), edge=2, line=4.5)
    held(p, *hand, turn, m.golden_pick)
    d = f"M-22 -100L{elbow[0]} {elbow[1]}L{hand[0]} {hand[1]}"
    p.stroke(d, INK, 22)
    p.stroke(d, white.bottom, 12)
    p.solid(oval(*hand, 12), white, edge=3, line=5)
    p.end()


def unicorn(p, i):
    """Was born with it. The thread he had cut later."""
    coat, mane = MARBLE, ("#FF9CC4", "#C9A5F7", "#9CD2FF")
    reach_, dip = (0, 0) if i is None else ((24, 34), (20, 30), (2, 8), (-12, -10), (-16, -16), (6, 16))[i]
    p.shadow(-24, 0, 78, 9)
    p.add('<g transform="translate(-34 0)">')
    wave = (0, 6, 10, 6, 0, -4)[i or 0]
    for k, c in enumerate(mane):
        d = f"M-56 -92Q{-96 - k * 7} {-96 + k * 14} {-92 - wave + k * 8} {-34 + k * 6}"
        p.stroke(d, INK, 24)
        p.stroke(d, c, 14)
    for x, far in ((-34, 1), (38, 1), (-50, 0), (22, 0)):
        t = Tone(*[coat.bottom] * 2, coat.shade, coat.shade) if far else coat
        p.solid(chunk(f"{x},-58 {x + 24},-58 {x + 21},0 {x + 2},0", 4), t, edge=4, line=5.5)
        p.solid(chunk(f"{x},-14 {x + 23},-14 {x + 25},1 {x - 1},1", 3), GOLD, edge=2, line=5)
    p.add(f'<g transform="translate({reach_ * .5} 0)">')
    p.solid(blob("-62,-76 -44,-112 4,-112 44,-112 62,-84 50,-50 0,-42 -50,-46"), coat, edge=8, line=6)
    p.fill(heart(-26, -76, 13), "#FF8FBC")
    p.add(f'<g transform="rotate({dip} 34 -92)">')
    p.solid(blob("18,-92:0 34,-152 60,-166 78,-130 62,-78:0"), coat, edge=5, line=6)
    for k, c in enumerate(mane):
        x, y = 44 - k * 11, -168 + k * 25
        p.solid(oval(x, y, 20, 18), tone(c, .6), edge=4, line=5.5)
    p.solid(blob("44,-168 74,-184 98,-166 130,-142 126,-116 98,-114 66,-122 46,-138"), coat, edge=6, line=6)
    p.fill(oval(116, -130, 18, 13), "#FFC6DC")
    p.fill(oval(122, -134, 3, 4), INK)
    p.stroke("M104 -120q8 4 14 0", INK, 4)
    if i in (3, 4):
        p.stroke("M76 -150l12 4", INK, 5)
    else:
        p.fill(oval(82, -150, 5.5, 8), INK)
        p.fill(oval(80, -153, 2, 2.6), WHITE)
        p.stroke("M76 -158l-6 -4M80 -160l-3 -6", INK, 3.5)
    p.solid("M54 -172L58 -202L76 -180Z", coat, edge=3, line=5)
    # the drill, and its thread, which turns
    p.add('<g transform="translate(96 -168) rotate(56)">')
    p.solid(box(-15, -14, 30, 18, 5), DARKSTEEL, edge=3, line=5)
    off = (i or 0) * 5 % 15
    p.solid("M-13 -12L0 -82L13 -12Z", GOLD, edge=3, line=5.5, inside=lambda: [p.stroke(f"M-18 {y - off}L18 {y - 10 - off}", GOLD.shade, 4.5) for y in range(0, -90, -15)])
    p.end()
    p.end()
    p.end()
    p.end()
    if i == 0:
        p.stroke("M122 -96l18 -12M128 -72l22 4M120 -50l14 14", YELLOW.top, 7)


def yogi(p, i):
    """Was asked once whether he could get out again. He's still considering it."""
    skin, cloth = tone("#A86C45", .45), tone("#FF9A3D")
    hover = 26 + (0, 3, 7, 9, 7, 3)[i or 0]
    hit = 0 if i is None else (22, 14, -4, -16, -20, 2)[i]
    p.shadow(0, 0, 44, 7)
    p.add(f'<g transform="translate(0 {-hover}) rotate({hit} 0 -40)">')
    # the far leg goes up behind the head, and waves
    limb(p, "M14 -30Q76 -70 44 -146Q30 -176 -4 -172", cloth, 24)
    p.solid(blob("-8,-188 -34,-186 -50,-174 -40,-160 -10,-158"), skin, edge=3, line=5)
    for k in range(3):
        p.stroke(f"M{-44 + k * 6} {-180 - k * 2}l4 6", INK, 3)
    p.solid(chunk("-30,-92:14 28,-92:14 34,-24:14 -34,-24:14"), skin, edge=5, line=5.5, inside=lambda: p.fill("M-40 -60L40 -34V0H-40Z", "#FF9A3D"))
    p.add('<g transform="translate(2 -122) scale(.9)">')
    look = dict(skin="brown", hair="#F4F1EA", hat=topknot, face=wise, eyes=closed)
    people.head(p, look, skin, True, i in (4, 5))
    p.end()
    # the near leg went round the front, met an arm, and stayed
    limb(p, "M-22 -34Q-74 -18 -40 0Q10 16 52 -14Q66 -34 42 -52", cloth, 25)
    p.solid(blob("44,-70 30,-54 32,-40 52,-42 66,-62"), skin, edge=3, line=5)
    limb(p, "M-24 -78Q-64 -60 -40 -36Q-6 -14 22 -34", skin, 15)
    p.solid(oval(26, -36, 11), skin, edge=2, line=5)
    x, y, t = (56, -110, 20) if i is None else ((72, -88, 84), (68, -96, 70), (52, -128, 26), (24, -172, -14), (14, -176, -26), (50, -140, 18))[i]
    held(p, x, y, t, gong_stick)
    limb(p, f"M20 -80Q{44 if x > 40 else 50} {-92 if y < -120 else -66} {x} {y}", skin, 15)
    p.solid(oval(x, y, 11), skin, edge=2, line=5)
    p.end()


def topknot(p, look):
    hair = tone(look["hair"], .5)
    p.solid(oval(-4, -66, 17, 15), hair, edge=3, line=5)
    p.solid(blob("-46,0:0 -52,-32 -26,-54 10,-56 42,-40 48,-18:0 14,-38 -18,-32 -28,-6"), hair, edge=4, line=5)
    p.fill(oval(24, -24, 4.5), "#E5483D")


def closed(p, *_):
    p.stroke("M6 -4q6 6 12 0M28 -4q6 6 12 0", INK, 4)


def wise(p, look, effort):
    white = tone(look["hair"], .5)
    p.solid(blob("6,22 26,20 44,22 42,42 28,66:0 12,46"), white, edge=3, line=4.5)


def gong_stick(p):
    p.solid(box(-4, -58, 9, 76, 4), WOOD, edge=2, line=5)
    p.solid(oval(0, -70, 18), ROSE, edge=4, line=5)
    p.stroke("M-14 -66Q0 -58 14 -66", GOLD.top, 4)


def cloud(p, i):
    """House-trained. Nearly."""
    y = -122 + (0, 2, 8, 12, 8, 2)[i or 0]
    p.shadow(10, 0, 66, 8)
    x = 12 if i is None else (16, 14, 6, 0, -4, 10)[i]
    p.solid(chunk("-104,0 -98,-50 -84,-50 -78,0", 3), WOOD, edge=3, line=5.5)
    p.solid(oval(-91, -54, 13), GOLD, edge=3, line=5)
    lead = f"M-91 -50Q-70 -24 -48 -50T{x - 34} {y + 34}"
    p.stroke(lead, INK, 13)
    p.stroke(lead, "#E5486F", 6)
    if i in (0, 1):
        bolt = "M%d -82L%d -40H%dL%d -4L%d -52H%dL%d -82Z" % (x + 20, x + 12, x + 28, x + 24, x + 52, x + 36, x + 48)
        p.solid(bolt, YELLOW, edge=4, line=6)
    puffed = 1.0 if i is None else (.96, .98, 1.02, 1.08, 1.12, 1.04)[i]
    p.add(f'<g transform="translate({x} {y}) scale({puffed})">')
    dark = i in (3, 4, 5)
    fluff(p, 0, 0, 92, Tone("#F1ECFF", "#CFC6E8", "#A99FCC", "#756B9E") if dark else CLOUD, 6)
    p.fill(oval(-14, 18, 11, 7) + oval(56, 18, 11, 7), "#FF9CC4", .8)
    if dark:
        p.stroke("M-6 -6l16 6M50 -6l-16 6", INK, 5)
        p.solid(oval(22, 20, 8, 7), tone("#7A3A5A"), edge=0, line=4)
    else:
        dots(p, 8, 2)
        p.stroke("M12 18q8 8 17 0", INK, 4.5)
    p.solid(blob("-40,34:0 0,48 44,36:0 42,50 0,60 -38,48:0"), tone("#E5486F"), edge=3, line=5)
    p.solid(oval(4, 58, 10), GOLD, edge=2, line=4.5)
    p.end()


def sun_hat(p, look):
    m.fringe(p, look)
    straw = tone("#F2CB7A")
    p.solid(blob("-40,-34:0 -34,-66 0,-76 32,-66 40,-38:0"), straw, edge=5, line=6, inside=lambda: p.fill(box(-60, -52, 120, 14), "#8FE3B4"))
    p.solid(blob("-80,-14 -46,-38 0,-42 50,-40 84,-20 50,-18 0,-26 -44,-14"), straw, edge=4, line=5.5)
    for x, c in ((-22, "#FF7DAE"), (-8, "#FFFFFF")):
        p.solid(oval(x, -46, 8), tone(c, .6), edge=2, line=4)


def scissors(p):
    """One blade of grass at a time, and only if it agrees."""
    for k in (-1, 1):
        p.add(f'<g transform="rotate({k * 11} 0 -50)">')
        p.solid(chunk(f"{-k * 8},-44 {k * 8},-48 {k * 4},-122 {-k * 2},-118", 3), STEEL, edge=3, line=5)
        p.stroke(oval(k * -8, -10, 12, 18), INK, 16)
        p.stroke(oval(k * -8, -10, 12, 18), "#FF8FBC", 7)
        p.end()
    p.solid(oval(0, -48, 6), GOLD, edge=1, line=4)


def garden_apron(p, look, top):
    p.solid(chunk(f"88,{top + 20}:6 140,{top + 20}:6 148,{top + 76}:8 82,{top + 76}:8"), MINT, edge=4, line=5.5)
    p.fill(box(98, top + 46, 38, 18, 4), MINT.shade, .6)
    for k in range(4):
        p.stroke(f"M{102 + k * 9} {top + 48}v-14", "#3F9A5A", 5)


def swan(p, i):
    """Would you mind awfully if I pecked this?"""
    white = MARBLE
    # where the head is, and how it is turned
    hx, hy, turn = (34, -142, 0) if i is None else ((64, -84, 30), (62, -94, 22), (42, -134, 4), (10, -154, -14), (2, -156, -20), (42, -130, 6))[i]
    p.shadow(-18, 0, 74, 9)
    for x in (-34, -4):
        p.stroke(f"M{x} -26V-4H{x + 18}", INK, 15)
        p.stroke(f"M{x} -26V-4H{x + 18}", "#FF9A3D", 7)
    p.solid(blob("-104,-72:0 -74,-40 -50,-24 0,-20 34,-38 32,-66 -2,-84 -44,-80 -76,-70"), white, edge=8, line=6)
    neck = f"M14 -54C58 -70 {hx - 46} {hy + 34} {hx - 6} {hy}"
    p.stroke(neck, INK, 37)
    p.stroke(neck, white.bottom, 25)
    p.stroke(neck, white.top, 13)
    lift = (0, 4, 16, 30, 36, 14)[i or 0]
    p.add(f'<g transform="rotate({lift} -6 -58)">')
    p.solid(blob("2,-60:0 -30,-86 -72,-92 -112,-86:0 -92,-70:0 -98,-58:0 -72,-50:0 -70,-38:0 -30,-32 0,-42"), white, edge=7, line=6)
    p.stroke("M-78 -70Q-52 -70 -34 -60M-60 -50Q-46 -52 -30 -46", white.shade, 4)
    p.end()
    p.solid("M12 -58L-6 -72V-42ZM16 -58L36 -72V-42Z", tone("#6B4FA0"), edge=3, line=5)
    p.solid(oval(14, -57, 7), tone("#6B4FA0"), edge=2, line=4.5)
    p.add(f'<g transform="translate({hx} {hy}) rotate({turn})">')
    p.solid(oval(0, 0, 27, 24), white, edge=5, line=6)
    p.solid(blob("16,-10:0 40,-4 64,10:0 40,16 14,12:0"), tone("#FF9A3D"), edge=4, line=5.5)
    p.fill(blob("14,-12:0 30,-6 26,4 14,4:0"), INK)
    p.fill(oval(4, -4, 5, 6.5), INK)
    p.stroke(oval(4, -4, 12), INK, 8)
    p.stroke(oval(4, -4, 12), GOLD.top, 3.5)
    p.stroke("M-2 8Q-10 22 -6 36", GOLD.shade, 3.5)
    hat = tone("#3B4568")
    p.solid(chunk("-18,-20:3 -20,-54:4 16,-54:4 14,-20:3"), hat, edge=4, line=5.5, inside=lambda: p.fill(box(-30, -34, 60, 9), "#FF8FBC"))
    p.solid(box(-30, -25, 56, 10, 5), hat, edge=3, line=5)
    p.end()
    if i == 0:
        p.stroke("M136 -74l16 -10M142 -50l18 2", YELLOW.top, 7)


def laurels(p, look):
    hair = tone(look["hair"], .5)
    p.solid(blob("-46,12:0 -58,-12 -48,-30 -28,-28 -22,0"), hair, edge=4, line=5)
    for k in range(6):
        a = math.radians(-175 + k * 30)
        x, y = 2 + 46 * math.cos(a), -10 + 44 * math.sin(a)
        p.add(f'<g transform="translate({num(x)} {num(y)}) rotate({-175 + k * 30 + 118})">')
        p.solid(blob("0,12:0 -9,0 0,-16:0 9,0"), LEAF, edge=2, line=4.5)
        p.end()


def toga(p, look, top):
    m.skirt("#FFFBF6", 224, None, 4)(p, look, top)
    p.solid(blob(f"76,{top + 8}:0 100,{top - 6} 128,{top + 30} 148,{top + 58}:0 140,{top + 76} 112,{top + 44} 74,{top + 34}:0"), tone("#CDA6F5", .6), edge=4, line=5.5)


def column_stick(p):
    """On loan from a temple."""
    p.solid(chunk("-11,18 11,18 10,-84 -10,-84", 2), MARBLE, edge=4, line=5, inside=lambda: p.stroke("M-3 20V-84M5 20V-84", MARBLE.shade, 3))
    p.solid(box(-20, -98, 40, 17, 5), MARBLE, edge=3, line=5)
    for x in (-18, 18):
        p.solid(oval(x, -88, 9), MARBLE, edge=2, line=4.5)


NOD = m.swing((70, 84, 92), (140, 180, -30), (24, -4), far=(30, 130))


def evil_hat(p, look):
    m.top_hat(p, dict(look, hatColour="#4A3F66"))
    p.solid(heart(0, -43, 14), ROSE, edge=2, line=4)


def cardigan(p, look, top):
    p.fill(box(112, top - 4, 14, 80), "#F6E9C8")
    p.stroke(f"M112 {top - 4}V{top + 66}M126 {top - 4}V{top + 66}", "#3F8F6E", 4)
    for y in (14, 32, 50):
        p.fill(oval(105, top + y, 4), "#FFD257")
    p.fill(heart(88, top + 30, 9), "#FF8FBC")


def watering_can(p):
    """It was a death ray. The tulips like it better."""
    t = tone("#9A6BD6", .5)
    p.stroke("M-12 8Q-34 -24 -14 -52", INK, 15)
    p.stroke("M-12 8Q-34 -24 -14 -52", t.top, 7)
    p.solid(chunk("-20,-38 22,-38 26,-84 -24,-84", 6), t, edge=4, line=5)
    p.stroke("M2 -82L4 -112", INK, 21)
    p.stroke("M2 -82L4 -112", t.top, 11)
    p.solid(chunk("-12,-110 20,-110 28,-124 -20,-124", 4), GOLD, edge=3, line=5)
    p.solid(oval(2, -60, 10), Tone("#E9FFB0", "#B8F04A", "#7DCB3A", "#4A8F2E"), edge=2, line=4.5)


def cupid(p, i):
    """Love at first strike."""
    skin = tone("#F9C9A2")
    hover = 52 + (0, 4, 8, 10, 8, 4)[i or 0]
    pull = (2, 4, 12, 24, 30, 16)[i or 0]
    flap = (0, 22, -6, 20, -8, 18)[i or 0]
    p.shadow(0, 0, 44, 7)
    p.add(f'<g transform="translate(-22 {-hover})">')
    p.add(f'<g transform="rotate({flap} -20 -56)">')
    p.solid(blob("-16,-62:0 -50,-98 -92,-104:0 -82,-82:0 -96,-70:0 -74,-56:0 -78,-42:0 -40,-34 -14,-42:0"), MARBLE, edge=5, line=5.5)
    p.end()
    limb(p, "M14 -12L34 4L24 22", skin, 19)
    limb(p, "M-8 -10L-12 14L-32 20", skin, 19)
    p.solid(blob("-28,-66 0,-78 28,-66 34,-32 18,-8 -16,-8 -32,-30"), skin, edge=6, line=5.5)
    p.solid(blob("-33,-30:0 0,-18 35,-32:0 26,-2 0,4 -24,-2"), PAPER, edge=4, line=5.5)
    p.add('<g transform="translate(4 -104)">')
    look = dict(skin="pale", hair="#FFD257", hat=baby_curls, face=people.smile)
    people.head(p, look, skin, False, i in (3, 4))
    p.end()
    # the bow, and what he shoots
    p.add('<g transform="translate(84 -58)">')
    p.stroke(f"M-6 -58L{-18 - pull} 0L-6 58", INK, 8)
    p.stroke(f"M-6 -58L{-18 - pull} 0L-6 58", WHITE, 3)
    p.stroke("M-10 -60Q34 -46 16 0Q34 46 -10 60", INK, 18)
    p.stroke("M-10 -60Q34 -46 16 0Q34 46 -10 60", "#FF6FA8", 9)
    if i not in (0, 1):
        held(p, -10 - pull, 0, 90, m.golden_pick)
    p.end()
    limb(p, "M22 -56L58 -62L96 -58", skin, 15)
    p.solid(oval(98, -58, 11), skin, edge=2, line=5)
    limb(p, f"M-16 -54L{8 - pull} -34L{64 - pull} -56", skin, 15)
    p.solid(oval(64 - pull, -57, 11), skin, edge=2, line=5)
    p.end()
    if i == 0:
        held(p, 92, -hover - 58, 90, m.golden_pick)
        p.stroke("M84 %dh-22M88 %dh-16" % (-hover - 76, -hover - 40), WHITE, 6, .9)


def baby_curls(p, look):
    hair = tone(look["hair"], .5)
    p.solid("M-46 4A17 17 0 0 1 -46 -28A19 19 0 0 1 -24 -56A21 21 0 0 1 14 -60A19 19 0 0 1 44 -40A13 13 0 0 1 46 -18Q24 -24 16 -34Q-4 -18 -24 -24Q-28 -6 -46 4Z", hair, edge=5, line=5.5)
    p.stroke("M-30 -34q10 -8 16 2M0 -46q10 -8 16 2", hair.shade, 4)


def private_weather(p, look):
    """His own. He had to apply for it."""
    m.comb_over(p, look)
    p.add('<g transform="translate(0 -92)">')
    fluff(p, 0, 0, 52, Tone("#E4E0F2", "#A9A2C6", "#857DA8", "#5C5680"), 5.5)
    p.end()
    f = look.get("frame", 0)
    for x, y in ((-24, 0), (0, 8), (24, 2)):
        yy = -60 + (y + f * 5) % 18
        p.stroke(f"M{x} {yy}l-3 9", INK, 8)
        p.stroke(f"M{x} {yy}l-3 9", "#7CC9F5", 4)


def grumble(p, look, effort):
    p.stroke("M12 31Q24 20 38 29", INK, 5)
    p.stroke("M2 -20L18 -13M44 -20L29 -13", tone(look["hair"]).shade, 6)


def rosette(p, look, top):
    m.trench(p, look, top)
    for k in (-1, 1):
        p.fill(chunk(f"{96 + k * 2},{top + 30} {96 + k * 11},{top + 28} {96 + k * 12},{top + 56} {96 + k * 5},{top + 50}", 1), "#E5486F")
    p.solid(star5(96, top + 22, 16, .8), ROSE, edge=2, line=4)
    p.fill(oval(96, top + 22, 7), WHITE)


def newspaper(p):
    """Only the letters page, and only his own."""
    p.solid(box(-13, -92, 26, 112, 8), PAPER, edge=4, line=5, inside=lambda: p.stroke("M-6 -80H12M-6 -68H12M-6 -56H6M-6 -40H12M-6 -28H12M-6 -16H8", "#9A93A8", 4))
    p.solid(oval(0, -92, 13, 6), PAPER, edge=0, line=4.5)
    p.stroke("M-4 -92q4 -3 8 0", INK, 3)


MINERS = {
    "angel": worker(dict(skin="brown", shirt="#FFFBF2", trousers="#BFEFD0", boots="#FFD27A", hat=flower_crown, hair="#6B3F5A", face=people.smile, eyes=m.lashes, clothes=m.robe, behind=angel_wings, tool=duster, back=m.long_hair), PAN),
    "butler": butler,
    "unicorn": unicorn,
    "yogi": yogi,
    "cloud": cloud,
    "gardener": worker(dict(skin="tan", shirt="#FFC9DE", trousers="#9C86D6", boots="#FFD27A", hat=sun_hat, hair="#E8743B", back=m.ponytail, face=people.smile, eyes=m.glasses, apron=garden_apron, tool=scissors), CALM),
    "swan": swan,
    "philosopher": worker(dict(skin="pale", shirt="#FFFBF6", trousers="#FFFBF6", boots="#D9A45E", hat=laurels, hair="#F4F1EA", face=people.beard, clothes=nothing, apron=toga, tool=column_stick), NOD),
    "villain": worker(dict(skin="#D9CDEB", shirt="#5CB88C", trousers="#6B5B8F", boots="#FF9CC4", hat=evil_hat, hair="#3B2F4E", face=m.handlebar, clothes=cardigan, behind=m.cape("#6B2F7E", 84), tool=watering_can), AXE),
    "cupid": cupid,
    "grump": worker(dict(skin="pale", shirt="#8E8AA6", trousers="#6B6785", boots="#4A4560", hat=private_weather, hair="#8A8296", face=grumble, clothes=rosette, tool=newspaper), HACK),
}

# What their cards show of them: the middle of the head, and its size.
HEADS = {"angel": (4, -142, .6), "butler": (2, -164, .74), "unicorn": (44, -142, .62), "yogi": (0, -150, .72), "cloud": (14, -124, .6), "swan": (32, -146, .8), "villain": (8, -146, .56), "cupid": (-18, -156, .72), "grump": (8, -148, .56), "gardener": (6, -132, .62)}


# --- The street


def sky(p):
    p.fill(box(0, 0, 64, 1500), stops(p, "sky", (0, "#957BE6"), (.16, "#A58CF0"), (.33, "#CDA6F5"), (.54, "#FFB9DA"), (.71, "#FFD9D2"), (.85, "#FFF4D8"), (1, "#FFF4D8")))


def rainbow(p):
    """It never rains, but the bow had been ordered. 1400 wide."""
    for i, c in enumerate(RAINBOW):
        r = 680 - i * 30
        p.stroke(f"M{700 - r} 700A{r} {r} 0 0 1 {700 + r} 700", c, 31, .8)


def puffs(p):
    """360 wide."""
    lumps = ((-120, 10, 50), (-60, -24, 66), (20, -44, 78), (96, -12, 62), (150, 16, 40))
    p.add('<g transform="translate(172 126)">')
    for d, r, colour in (((0, 0), 0, "#F3BEDC"), ((-4, -9), 5, "#FFE3EF"), ((-12, -20), 20, "#FFFFFF")):
        p.fill("".join(oval(a + d[0], b + d[1], q - r) for a, b, q in lumps) + (box(-120, 10, 270, 50, 25) if not r else ""), colour)
    p.end()


def island(p, x, y, s):
    """The city. Perfect, but for one hole."""
    p.add(f'<g transform="translate({num(x)} {num(y)}) scale({s})">')
    rock = "M-150 0H150C142 40 116 56 104 70C86 90 70 96 52 116C36 136 20 176 6 176C-10 176 -18 130 -40 116C-60 102 -90 92 -108 66C-124 46 -144 40 -150 0Z" + "M-32 62a34 34 0 1 0 68 0a34 34 0 1 0 -68 0Z"
    for tx, w, h in ((-84, 24, 130), (-34, 30, 190), (28, 38, 290), (96, 24, 150)):
        p.fill(f"M{tx - w} 4C{tx - w * .5} {-h * .5} {tx - w * .7} {-h * .7} {tx} {-h}C{tx + w * .7} {-h * .7} {tx + w * .5} {-h * .5} {tx + w} 4Z", "#FFFDF8")
        p.fill(f"M{tx} {-h}C{tx + w * .7} {-h * .7} {tx + w * .5} {-h * .5} {tx + w} 0H{tx + w * .3}Q{tx + w * .1} {-h * .5} {tx} {-h}Z", "#F0CFE6")
        p.stroke(f"M{tx - w * .62} {-h * .52}q{w * .62} 16 {w * 1.24} 0", "#FFD27A", 9)
    p.fill(rock, p.gradient("#E0C6F8", "#B08AE0"), extra=' fill-rule="evenodd"')
    p.fill("M-132 14H-30C-52 30 -54 60 -46 90C-70 80 -90 70 -100 52C-112 38 -128 34 -132 14Z", "#F1E0FF", .7)
    p.fill(box(-156, -10, 312, 24, 12), "#A8EBC8")
    p.fill(box(-150, -10, 200, 8, 4), "#DFFFEA")
    p.fill("M84 12h26l6 130q-18 20 -36 0Z", "#D8F6FF", .9)
    p.end()


def sign(p):
    """340 wide."""
    island(p, 170, 320, 1)


def islet(p):
    """200 wide."""
    p.fill("M22 70H178C168 108 130 112 112 140Q100 168 92 140C74 112 32 108 22 70Z", p.gradient("#E0C6F8", "#C09AE8"))
    p.fill(box(16, 60, 168, 18, 9), "#A8EBC8")
    p.fill(box(96, 30, 7, 32), "#FFF7EE")
    p.fill(heart(100, 26, 24), "#F7A8CF")


def far_land(p):
    """2000 wide, and repeats."""
    land(p, "0,130 250,70 560,130 860,80 1200,140 1500,74 1760,124", "#E9FBD8", "#BFEFD0", "#A4E3C6", 480)
    for i in range(16):
        x, h = 62 + i * 125, 60 + (i * 37) % 70
        y = 186 - h * .2
        p.fill(box(x - 5, y - 4, 10, 44), "#FFF7EE")
        p.fill(heart(x, y - 26, 38), "#F7A8CF")
        p.fill(heart(x - 6, y - 32, 25), "#FFD0E6")
    land(p, "0,226 400,206 900,230 1400,206", "#F2FFE4", "#B2EFC4", "#8FE0B4", 480)


def lawn(p):
    """3400 wide: mown in stripes, by somebody who liked it."""
    p.fill(box(0, 0, 3400, 340), stops(p, "lawn", (0, "#A2EBBE"), (1, "#74D6A4")))
    p.fill(box(0, 0, 3400, 11), "#EFFFE6")
    for i in range(-18, 19):
        p.fill(f"M{1700 + i * 130} 11H{1765 + i * 130}L{1700 + (i + .5) * 230} 340H{1700 + i * 230}Z", "#C6F7D2", .65)
    for x, y in ((1340, 270), (2100, 84), (1460, 70), (1950, 270), (1150, 214), (820, 90), (620, 260), (2420, 240), (2760, 100), (300, 180), (3100, 220)):
        p.fill(heart(x, y, 20), "#FF8FB8")


def river(p):
    """1200 wide, and repeats: marble, warm from below, and then lemonade."""
    p.fill(box(0, 0, 1200, 300), stops(p, "river", (0, "#F583B6"), (.3, "#FF9CC6"), (1, "#FFC4DC")))
    for x, y, w in ((40, 92, 180), (330, 132, 160), (640, 98, 210), (930, 138, 170), (180, 212, 200), (560, 244, 190), (900, 222, 160)):
        p.fill(box(x, y, w, 12, 6), WHITE, .8)
    luck = random.Random(4)
    for _ in range(20):
        p.fill(oval(luck.uniform(12, 1188), luck.uniform(82, 280), luck.uniform(4, 9)), "#FFF3F8", .9)
    p.fill(box(0, 0, 1200, 52), p.gradient("#FFFFFF", "#F3DDE6"))
    p.stroke("M-20 3H1220M-20 52H1220", INK, 7)
    for x in range(50, 1200, 200):
        p.stroke(f"M{x} 8v40", "#E4C0D4", 5)
        p.fill(heart(x + 100, 27, 12), "#FFD27A")


def floating_swan(p):
    """Keeps to the right. 170 wide."""
    p.add('<g transform="translate(88 124) scale(1.15)">')
    p.fill(oval(-8, 6, 74, 9), "#E56FA4", .5)
    p.solid(blob("-60,0:0 -76,-34 -50,-26 -30,-40 10,-36 20,-20 26,-60 12,-88 30,-104 50,-90 46,-60 48,-10 20,10 -40,10"), MARBLE, edge=7, line=6)
    p.solid(blob("46,-92 70,-84 46,-78"), tone("#FF9A3D"), edge=2, line=5)
    p.fill(oval(36, -90, 5), INK)
    p.end()


def cut(p):
    """1040 wide, and repeats: clouds. Nobody has asked what holds them. White signs lie before the lower ones."""
    p.fill(box(0, 0, 1040, 500), stops(p, "below", (0, "#E9B6E4"), (1, "#B79CF0")))
    for y, c, off in ((120, "#FFE3F3", 0), (176, "#F3C8EC", 65), (246, "#DBAEEC", 0)):
        for x in range(off - 130, 1240, 130):
            p.fill(oval(x, y, 82, 50), c)
        p.fill(box(0, y, 1040, 500), c)
    for x in (260, 780):
        p.stroke(f"M{x - 24} 240q10 12 20 0M{x + 6} 240q10 12 20 0M{x - 10} 262q10 9 20 0", "#A56FBE", 6)
    p.fill(box(0, 0, 1040, 40), p.gradient("#FFF4E0", "#FFD98A"))
    p.stroke("M-20 3H1060M-20 40H1060", INK, 7)


HOLE = "M210 1240V930Q210 760 380 760T550 930V1240Z"


def shaft(p):
    """There's a hole in paradise, so it got a frame."""
    p.solid("M110 660V320Q110 60 380 60T650 320V660Z", MARBLE, edge=15, line=8)
    p.solid("M210 660V350Q210 180 380 180T550 350V660Z", Tone(*["#5A3F8C"] * 4), edge=0, line=8)
    halo(p, 380, 460, 190, "#FFC6E6", .8)
    p.stroke("M172 656V340Q172 132 380 132T588 340V656", GOLD.bottom, 13)
    p.stroke("M169 656V338Q169 128 380 128", GOLD.lit, 5)
    for side in (-1, 1):
        p.solid(blob(f"{380 + side * 164},300:0 {380 + side * 60},270 {380 + side * 20},210:0 {380 + side * 130},220 {380 + side * 172},320 {380 + side * 166},540:0 {380 + side * 112},550:0 {380 + side * 124},410"), tone("#FF8FBC", .6), edge=8, line=7)
        p.solid(box(380 + side * 138 - 36, 436, 72, 22, 8), GOLD, edge=4, line=5)
    for x, y in ((118, 510), (108, 380), (150, 240), (640, 540), (654, 400), (612, 256), (250, 110), (520, 120), (380, 60)):
        p.solid(oval(x, y, 28), tone("#FF7DAE", .6), edge=5, line=5)
        p.stroke(f"M{x - 10} {y}q10 -14 18 0t-14 8", "#C93F7E", 4.5)
        p.solid(blob(f"{x + 22},{y + 16}:0 {x + 44},{y + 14} {x + 54},{y + 30}:0 {x + 34},{y + 34}"), LEAF, edge=2, line=4.5)


def shaft_lit(p):
    halo(p, 380, 440, 250, "#FFC6E6", .75)
    for x, y in ((118, 510), (108, 380), (150, 240), (640, 540), (654, 400), (612, 256), (250, 110), (520, 120), (380, 60)):
        halo(p, x, y, 46, "#FFE6A8", .9)
        p.fill(oval(x, y, 11), "#FFF8D8")


def tree(p):
    """Without a fault. 340 wide, its foot at 530."""
    x = 170
    p.solid(f"M{x - 22} 530C{x - 10} 414 {x - 14} 334 {x - 16} 264H{x + 16}C{x + 14} 334 {x + 10} 414 {x + 22} 530Z", MARBLE, edge=7, line=7)
    p.solid(f"M{x} 314C{x - 190} 204 {x - 190} 14 {x - 80} 14C{x - 30} 14 {x - 4} 48 {x} 76C{x + 4} 48 {x + 30} 14 {x + 80} 14C{x + 190} 14 {x + 190} 204 {x} 314Z", tone("#FF9CCB", .65), edge=16, line=8, inside=lambda: [
        p.fill(oval(a, b, 30, 20), "#FFC9E2", .8) for a, b in ((x - 90, 84), (x - 30, 144), (x + 60, 94), (x + 20, 204), (x - 70, 175))])
    for a, b in ((-70, 124), (20, 174), (84, 114), (-10, 244)):
        p.solid(oval(x + a, b, 17), GOLD, edge=3, line=5)
        p.glint(x + a - 5, b - 6, 8)


def tree_lit(p):
    for a, b in ((-70, 124), (20, 174), (84, 114), (-10, 244)):
        halo(p, 170 + a, b, 56, "#FFE08A", .9)
        p.fill(oval(170 + a, b, 15), "#FFF6C9")


PIECES = (
    ("far/worlds/utopia/sky", 64, 1500, sky, None, 0), ("far/worlds/utopia/rainbow", 1400, 700, rainbow, None, 0), ("far/worlds/utopia/land", 2000, 480, far_land, None, 0), ("far/worlds/utopia/sign", 340, 510, sign, None, 0),
    ("far/worlds/utopia/islet", 200, 180, islet, None, 0), ("far/worlds/utopia/cloud", 364, 200, puffs, None, 0),
    ("worlds/utopia/ground", 3400, 340, lawn, None, 0), ("worlds/utopia/way", 1200, 300, river, None, 7), ("worlds/utopia/cut", 1040, 500, cut, None, 7),
    ("worlds/utopia/landmark", 340, 550, tree, 20, 8), ("worlds/utopia/landmark-lit", 340, 550, tree_lit, 20, 0), ("worlds/utopia/swan", 176, 150, floating_swan, 26, 6))


# --- How it looks from outside

def bow(p, x, y, r, wide, line):
    """The rainbow, and the cloud that it comes out of."""
    out = f"M{num(x - r)} {y}A{r} {r} 0 0 1 {num(x + r)} {y}H{num(x + r - wide)}A{num(r - wide)} {num(r - wide)} 0 0 0 {num(x - r + wide)} {y}Z"
    band = wide / 6
    p.solid(out, PAPER, edge=0, line=line, inside=lambda: [
        p.stroke(f"M{num(x - r + (i + .5) * band)} {y + band}V{y}A{num(r - (i + .5) * band)} {num(r - (i + .5) * band)} 0 0 1 {num(x + r - (i + .5) * band)} {y}V{y + band}", c, band + .6) for i, c in enumerate(("#FF7D9C", "#FFAE6E", "#FFE070", "#8FE39C", "#7CC6FF", "#BC8FF5"))])


def icon(p):
    """What one sees of it from here: the rainbow."""
    bow(p, 32, 42, 29, 17, 2.8)
    fluff(p, 15, 46, 16, line=2.8)
    fluff(p, 47, 44, 19, line=2.8)
    p.stroke("M41 45q2.500 3 5 0M50 45q2.500 3 5 0", INK, 2.4)


def medal(p):
    """Its cloud has woken up for this."""
    p.solid(oval(130, 130, 124), tone("#CDA6F5", .6), edge=8, line=7)
    p.add('<g transform="translate(-29 -33) scale(1.22)">')
    bow(p, 130, 146, 84, 44, 5.5)
    fluff(p, 130, 160, 74, line=6)
    for x in (108, 152):
        p.fill(oval(x, 152, 7, 10), INK)
        p.fill(oval(x - 2.5, 148, 2.8), WHITE)
    p.fill(oval(92, 168, 10, 6) + oval(168, 168, 10, 6), "#FF8FB8", .9)
    p.solid("M114 166Q130 172 146 166Q144 186 130 186T114 166Z", tone("#8A2F5A"), edge=0, line=5, inside=lambda: p.fill(oval(131, 186, 10, 6), "#FF7DA0"))
    p.end()


def launch(p):
    p.fill(box(0, 0, 640, 660), stops(p, "far", (0, "#CDA6F5"), (.1, "#CDA6F5"), (.4, "#FFB9DA"), (.58, "#FFD9D2"), (.7, "#FFF4D8"), (1, "#FFF4D8")))
    at(p, -130, 130, .62, lambda: rainbow(p))
    at(p, 10, 86, .55, lambda: puffs(p))
    at(p, 440, 60, .5, lambda: puffs(p))
    at(p, 112, 36, .82, lambda: sign(p))
    at(p, -300, 326, .62, lambda: far_land(p))
    at(p, -540, 452, .506, lambda: lawn(p))
    p.shadow(521, 516, 70, 10)
    at(p, 402, 146, .7, lambda: tree(p), line=8)
    p.shadow(306, 612, 138, 15)
    at(p, 176, 384, .82, lambda: cloud_nine(p), line=8)
    at(p, 102, 606, .95, lambda: MINERS["angel"](p, 0), line=5.5)
    at(p, 520, 612, .95, lambda: MINERS["butler"](p, 2), line=5.5, flip=True)
    p.fill(box(0, 632, 640, 40), "#F9DCEE")
    p.solid(box(-10, 616, 660, 24, 4), Tone("#FFFFFF", "#FFF4E0", "#FFD98A", "#E5A95A"), edge=4, line=5)


def below(p):
    """Clouds. Nobody has asked what holds them."""
    for x in range(-20, 700, 84):
        p.fill(oval(x, 30 + (x // 84) % 2 * 14, 56, 34), "#FFEAF6")
    for x, y, r in ((10, 300, 34), (40, 322, 26), (630, 290, 34), (600, 316, 26)):
        p.fill(oval(x, y, r, r * .7), WHITE)


def bus(p):
    """Leaves when everybody has had a good breakfast. 300 wide."""
    p.shadow(150, 520, 74, 12)
    for x in (-1, 1):
        p.stroke(f"M{150 + x * 74} 270L{150 + x * 40} 420M{150 + x * 22} 300L{150 + x * 22} 420", INK, 5)
    p.solid(heart(150, 172, 146), ROSE, edge=18, line=8, inside=lambda: (
        [p.fill(f"M150 340C{150 + a} 200 {150 + a} 90 {150 + a * .8} 20H{150 + b * .8}C{150 + b} 90 {150 + b} 200 150 340Z", "#FFE0EE", .9) for a, b in ((-130, -78), (-26, 26), (78, 130))]))
    p.glint(62, 92, 40, -50)
    p.solid(chunk("98,412 202,412 192,512 108,512", 12), WOOD, edge=8, line=7, inside=lambda: [p.stroke(f"M90 {y}H210", WOOD.shade, 5, .7) for y in (440, 464, 488)])
    p.solid(box(88, 402, 124, 22, 10), GOLD, edge=5, line=6)
    p.solid(box(92, 506, 116, 16, 7), GOLD, edge=4, line=6)
    p.solid(chunk("140,442 184,438 186,470 142,474", 3), PAPER, edge=3, line=5)
    p.stroke("M150 450h24M150 461h14", "#E5604D", 4.5)


def bus_lit(p):
    """The burner warms the whole heart."""
    halo(p, 150, 190, 150, "#FFC8A0", 0.5)
    p.fill(heart(150, 172, 138), p.gradient("#FFD9E8/0.25", "#FFE39A/0.85"))
    halo(p, 150, 372, 74, "#FFB04A", 0.8)
    p.fill("M150 322Q176 366 164 388Q158 400 150 400T136 388Q124 366 150 322Z", "#FF9A3D")
    p.fill("M150 352Q164 376 158 390Q154 398 150 398T142 390Q136 376 150 352Z", "#FFF6C8")


FACE = (
    ("icons/worlds/utopia", 64, 64, icon, None, 3), ("ui/worlds/utopia/medal", 260, 260, medal, None, 6),
    ("ui/worlds/utopia/launch", 640, 660, launch, None, 7), ("ui/worlds/utopia/below", 640, 460, below, None, 5),
    ("worlds/utopia/bus", 300, 540, bus, 16, 7), ("worlds/utopia/bus-lit", 300, 540, bus_lit, 16, 7))


if __name__ == "__main__":
    draw_all("worlds/utopia/ores", (*ORES, utopia_gold))
    draw_crew("worlds/utopia/miners", MINERS)
    draw_cards("utopia", MINERS, HEADS)
    draw_shaft("utopia", shaft, HOLE, 216, 0, 580)
    draw_lamps("utopia", shaft_lit, 0, 580)
    draw_pieces(PIECES + FACE)
