#!/usr/bin/env python3
"""Writes what stands on the planet's map from the start: the reserves, assets/art/map/reserves, each also as the building
site that waits for its industry to grow, and the office.

A reserve stands on a terrace of its own, so that it also looks right where a shore runs below it.
"""

import random

from industry_buildings import flames
from parts import *

WIDE, HIGH, FOOT = 360, 330, 8
BASE = 288  # where the buildings stand


def terrace(p, colour="#B9A98E"):
    t = tone(colour, 0.5)
    p.solid(chunk("22,236 338,236 352,300 352,322 8,322 8,300", 6), STONE, edge=4, line=5, inside=lambda: (
        courses(p, 0, 360, 302, 326, STONE.shade, 11), p.fill(box(0, 300, 360, 3), WHITE, 0.35)))
    p.solid(chunk("22,236 338,236 352,300 8,300", 6), t, edge=3, line=3.5, inside=lambda: (
        p.stroke("M0 256H360M0 278H360M70 230L46 304M126 230L114 304M182 230V304M238 230L250 304M292 230L316 304", t.shade, 2.2, 0.45)))


def market_hall(p):
    """Everything made in the workshops, and everything that fell off a cart."""
    p.solid(chunk("50,130 310,130 310,288 50,288", 4), CREAM, edge=4, line=5)
    p.solid("M60 132Q70 34 180 34T300 132Z", GLASS, edge=6, line=5, inside=lambda: p.stroke(
        "M180 30V140M132 40Q108 80 108 140M228 40Q252 80 252 140M62 100H300M84 70H276", TEAL.shade, 5))
    p.solid(box(42, 124, 276, 15, 5), TEAL, edge=3, line=5)
    p.solid(oval(180, 100, 22), CLEAN, edge=3, line=4)
    p.stroke("M180 100V86M180 100L191 106", INK, 4)
    for x, t, goods in ((58, RED, "#F5A93A"), (142, BLUE, "#8CC152"), (226, GREEN, "#E5604D")):
        p.fill(box(x + 6, 196, 64, 60), "#5A4A55")
        for i in range(5):
            p.solid(oval(x + 13 + i * 13, 250, 9), tone(goods), edge=2, line=3)
        p.solid(box(x + 2, 254, 72, 34, 3), WOOD, edge=3, line=4)
        p.solid(blob(f"{x + 4},164:0 {x + 72},164:0 {x + 80},204:0 {x + 66},212 {x + 52},204:0 {x + 38},212 {x + 24},204:0 {x + 10},212 {x - 4},204:0"), t, edge=3, line=4,
                inside=lambda: [p.fill(chunk(f"{x + 10 + i * 24},160 {x + 22 + i * 24},160 {x + 22 + i * 26},216 {x + 6 + i * 26},216", 0), "#FBF4E6") for i in range(3)])


def racetrack(p):
    """Round and round, and still there first."""
    p.solid(blob("16,290 40,262 180,254 320,262 346,290 320,304 180,308 40,304"), COAL, edge=3, line=4, inside=lambda: p.stroke("M40 286Q180 270 320 286", WHITE, 3.4))
    p.solid(chunk("44,118 316,118 328,256 32,256", 4), CREAM, edge=4, line=5)
    luck = random.Random(4)
    for row in range(5):
        y = 142 + row * 23
        p.fill(box(34, y + 10, 292, 11), "#8C97AB")
        for seat in range(19):
            if luck.random() < 0.86:
                x = 50 + seat * 14.4
                p.fill(oval(x, y + 4, 6.4), luck.choice(("#F0B58C", "#C98A62", "#8A5A42")))
                p.fill(box(x - 6.5, y + 9, 13, 12, 4), luck.choice(("#F2745C", "#62B2F2", "#FFD257", "#7DD869", "#BE7CEB", "#F8F0E3")))
    p.solid(chunk("26,76 334,76 344,128 16,128", 6), RED, edge=5, line=5, inside=lambda: [p.fill(box(x, 70, 22, 70), "#FBF4E6") for x in range(38, 340, 44)])
    for x in (60, 180, 300):
        flag(p, x, 44, "#FFD257" if x == 180 else "#62B2F2", 26)
        p.stroke(f"M{x} 60V78", INK, 3)
    for x, t in ((78, BLUE), (214, YELLOW)):
        p.solid(blob(f"{x + 18},262:0 {x + 28},250 {x + 44},250 {x + 56},262:0"), GLASS, edge=2, line=3.4)
        p.solid(chunk(f"{x},262:4 {x + 62},262:6 {x + 82},274 {x + 82},284 {x},284", 3), t, edge=3, line=4)
        wheel(p, x + 18, 284, 10)
        wheel(p, x + 62, 284, 10)


def gas_barn(p):
    """Two hundred cows can't be wrong, only windy."""
    p.stroke("M120 160V120H232V150", INK, 18)
    p.stroke("M120 160V120H232V150", "#F5A93A", 9)
    p.solid("M196 288V190Q196 126 258 126T320 190V288Z", GREEN, edge=8, line=5, inside=lambda: (
        p.stroke("M190 190H330M190 240H330M258 120V290", GREEN.shade, 4), p.fill(oval(232, 158, 14, 20), WHITE, 0.5, ' transform="rotate(30 232 158)"')))
    flames(p, 258, 124, 54)
    p.solid(chunk("34,180 62,118 120,88 178,118 206,180 206,288 34,288", 4), RED, edge=5, line=5, inside=lambda: planks(p, 40, 210, 80, 290, 15, RED.shade))
    p.stroke("M24 186L56 112L120 78L184 112L216 186", INK, 18)
    p.stroke("M24 186L56 112L120 78L184 112L216 186", PAPER.bottom, 9)
    p.solid(box(102, 118, 36, 32, 3), DARKWOOD, edge=2, line=4)
    p.solid(blob("102,150:0 106,138 118,134 132,138 138,150:0"), YELLOW, edge=1.5, line=3)
    p.solid(box(82, 204, 76, 84, 3), PAPER, edge=3, line=4.5, inside=lambda: p.stroke("M82 204L158 288M158 204L82 288M120 204V288", RED.top, 6))


def dry_dock(p):
    """Ships come out cleaner than their captains."""
    p.solid(box(40, 232, 280, 56, 8), DARKSTEEL, edge=4, line=5)
    hull(p, "M62 176H244L292 156Q288 262 250 262H104Q70 262 62 176Z", tone("#D9573F", 0.45), "#F4EBDD", 196, 5)
    p.fill("M74 222H282L270 240H80Z", "#8A3440", 0.7)
    p.solid(chunk("92,134 164,134 168,178 90,178", 4), CLEAN, edge=4, line=4.5)
    for x in (101, 121, 141):
        window(p, x, 146, 13, 14, x == 121)
    for x in (86, 150, 214):
        p.stroke(f"M{x} 282L{x + 14} 254", INK, 11)
        p.stroke(f"M{x} 282L{x + 14} 254", WOOD.top, 5)
    for x in (46, 300):
        p.solid(box(x, 66, 18, 222, 3), YELLOW, edge=3, line=5, inside=lambda: p.stroke("".join(f"M{x} {y}L{x + 18} {y + 20}" for y in range(70, 290, 40)), INK, 4))
    p.solid(box(20, 46, 322, 24, 5), YELLOW, edge=4, line=5, inside=lambda: p.stroke("".join(f"M{x} 46L{x + 20} 70L{x + 40} 46" for x in range(20, 340, 40)), YELLOW.shade, 4))
    p.solid(box(196, 32, 50, 40, 5), BLUE, edge=3, line=5)
    window(p, 208, 42, 26, 16, True)
    p.stroke("M221 72V124", INK, 4)
    p.stroke("M221 124v12a9 9 0 1 1 -12 8", INK, 6)


def airport(p):
    """Departures on time, arrivals on foot."""
    p.solid(chunk("14,272 346,272 350,300 10,300", 3), COAL, edge=2, line=4, inside=lambda: p.stroke("M24 287h30M74 287h30M124 287h30M174 287h30M224 287h30M274 287h30M322 287h20", WHITE, 4.5))
    p.solid("M132 272V180Q132 116 232 116T332 180V272Z", STEEL, edge=7, line=5, inside=lambda: p.stroke("M232 110V280M180 120Q166 170 166 280M284 120Q298 170 298 280", STEEL.shade, 4))
    p.solid("M160 272V200Q160 154 232 154T304 200V272Z", COAL, edge=0, line=4.5)
    p.solid(blob("196,236:2 232,212 268,236:2 262,262 202,262"), CLEAN, edge=4, line=4)
    p.solid(chunk("164,240 300,240 296,250 168,250", 4), BLUE, edge=2, line=4)
    p.solid(chunk("224,214 240,214 238,192 226,192", 3), BLUE, edge=2, line=4)
    p.solid(oval(232, 238, 11), DARKSTEEL, edge=2, line=3.5)
    for x in (192, 272):
        wheel(p, x, 266, 6)
    p.solid(chunk("58,110 100,110 106,272 52,272", 3), CREAM, edge=5, line=5)
    for y in (142, 176, 210):
        window(p, 71, y, 16, 18, y == 176)
    p.solid(chunk("32,60 126,60 112,112 46,112", 5), GLASS, edge=4, line=5, inside=lambda: p.stroke("M60 56L66 116M98 56L92 116", INK, 4))
    p.solid(box(26, 48, 106, 15, 5), RED, edge=3, line=5)
    p.stroke("M80 48V16", INK, 5)
    p.solid(blob("82,16:0 112,20 124,30 108,34 82,32:0"), tone("#F0843E"), edge=2, line=3.5, inside=lambda: p.stroke("M96 10V40M112 10V40", WHITE, 5))


def hot_mountain(p):
    """They put a lid on it. It now wears it as a hat."""
    from rocks import stone
    glow(p, 176, 70, 130, 74, "#FF9A4A", 0.7)
    stone(p, "20,288 76,190 128,84 222,84 280,186 338,288", "#7B6A74", (4, 22), 0.45, 11, line=5)
    p.solid(blob("128,84:0 150,74 200,74 222,84:0 214,110 222,150 206,190:2 196,140 184,128 176,168 166,214:2 158,160 148,120 138,112"), FIRE, edge=5, line=4.5)
    flames(p, 176, 82, 66)
    for side, x in ((1, 62), (-1, 292)):
        p.add(f'<g transform="translate({x} 0) scale({side} 1)">')
        p.stroke("M0 244V190H44V150", INK, 19)
        p.stroke("M0 244V190H44V150", "#8FA3C0", 10)
        p.stroke("M-4 238V188H42V150", WHITE, 2.6, 0.6)
        p.solid(oval(22, 190, 12), RED, edge=2, line=4)
        p.solid(box(-30, 232, 62, 56, 5), DARKSTEEL, edge=4, line=5)
        p.solid(oval(0, 258, 15), CLEAN, edge=2, line=4)
        p.stroke("M0 258L8 249", "#DD5545", 4)
        p.end()


def gold_quarry(p):
    """What glitters here is gold. What doesn't is the reason for the noise."""
    from rocks import stone
    stone(p, "30,288 44,210 92,160 146,172 178,118 240,108 290,158 334,226 338,288", "#B98A5E", (6, 26), 0.5, 12, line=5)
    for x, y, s in ((92, 204, 1.1), (244, 152, 1.3), (290, 226, 1), (186, 166, 0.8)):
        p.add(f'<g transform="translate({x} {y}) scale({s})">')
        p.solid(chunk("-18,8 -12,-10 2,-18 16,-8 18,8 0,16", 3), GOLD, edge=3, line=4)
        p.glint(-5, -5, 9)
        p.end()
    p.solid("M116 288V238a34 34 0 0 1 68 0V288Z", Tone(*["#2B2438"] * 4), edge=0, line=5)
    p.stroke("M112 290V236a38 38 0 0 1 76 0V290", INK, 14)
    p.stroke("M112 290V236a38 38 0 0 1 76 0V290", WOOD.top, 7)
    p.stroke("M244 286L206 66M276 286L240 60", INK, 12)
    p.stroke("M244 286L206 66M276 286L240 60", YELLOW.bottom, 5.5)
    p.stroke("".join(f"M{212 + i * 8} {96 + i * 46}L{250 + i * 7} {112 + i * 46}" for i in range(4)), INK, 5)
    p.solid(oval(222, 62, 34), DARKSTEEL, edge=5, line=5)
    for turn in range(8):
        a = math.pi * turn / 4
        p.solid(oval(222 + 34 * math.cos(a), 62 + 34 * math.sin(a), 10), YELLOW, edge=2, line=4)
    p.solid(oval(222, 62, 11), RED, edge=2, line=4)
    for i in range(5):
        p.solid(oval(40 + i * 17, 282 - (i % 2) * 12, 12), GOLD, edge=3, line=4)


def grand_bank(p):
    """The vault is round, so that nothing sits in a corner."""
    p.stroke("M180 60V16", INK, 5)
    p.solid("M182 18q14 -6 26 0t22 0v18q-10 6 -22 0t-26 0Z", RED, edge=2, line=3.5)
    p.solid("M112 122Q112 52 180 52T248 122Z", GOLD, edge=8, line=5, inside=lambda: p.stroke("M180 48V130M148 58Q134 90 136 126M212 58Q226 90 224 126", GOLD.shade, 4))
    p.solid(chunk("44,170 316,170 316,270 44,270", 3), CREAM, edge=4, line=5, inside=lambda: p.fill(box(40, 168, 280, 16), INK, 0.16))
    p.solid(chunk("24,172 180,108 336,172", 6), PAPER, edge=5, line=5)
    p.solid(oval(180, 148, 17), GOLD, edge=3, line=4)
    p.fill(chunk("180,138 189,148 180,158 171,148", 1), "#FFF6D8")
    for x in (60, 106, 228, 274):
        p.solid(box(x, 186, 26, 80, 4), CLEAN, edge=4, line=4.5, inside=lambda: p.stroke(f"M{x + 9} 180V270M{x + 17} 180V270", "#C9C4D2", 2.6))
        p.solid(box(x - 5, 178, 36, 11, 3), PAPER, edge=2, line=4)
    p.solid(oval(180, 230, 35), STEEL, edge=5, line=5)
    p.stroke(oval(180, 230, 22), INK, 4)
    for turn in range(3):
        a = math.pi * turn / 3 + 0.3
        p.stroke(f"M{num(180 - 27 * math.cos(a))} {num(230 - 27 * math.sin(a))}L{num(180 + 27 * math.cos(a))} {num(230 + 27 * math.sin(a))}", INK, 5)
    p.solid(oval(180, 230, 8), GOLD, edge=2, line=3.5)
    p.solid(box(30, 264, 300, 13, 3), STONE, edge=3, line=4.5)
    p.solid(box(20, 275, 320, 14, 3), STONE, edge=3, line=4.5)


def great_light(p):
    """So bright that ships come to read."""
    glow(p, 180, 66, 170, 62, "#FFE27A", 0.95)
    from rocks import stone
    stone(p, "44,290 62,238 116,214 188,206 262,220 300,244 318,290", "#8D97AB", (8, 20), 0.5, 9, line=5)
    p.solid(chunk("146,104 214,104 236,262 124,262", 4), CLEAN, edge=7, line=5, inside=lambda: [p.fill(chunk(f"90,{y + 12} 270,{y - 6} 270,{y + 22} 90,{y + 40}", 0), RED.top) for y in (116, 172, 228)])
    p.solid(box(132, 92, 96, 15, 4), DARKSTEEL, edge=3, line=5)
    p.stroke("M134 92V76M150 92V76M210 92V76M226 92V76M134 77H226", INK, 4)
    p.solid(chunk("152,44 208,44 208,92 152,92", 3), Tone("#FFFFFF", "#FFF6C9", "#FFD257", "#F0A93A"), edge=3, line=5)
    flames(p, 180, 90, 42)
    p.solid("M142 46Q180 -6 218 46Z", RED, edge=5, line=5)
    p.solid(oval(180, 14, 6), GOLD, edge=1.5, line=4)
    p.solid("M164 262V234a16 16 0 0 1 32 0V262Z", BLUE, edge=3, line=4.5)
    window(p, 170, 146, 20, 22, True)
    p.solid(chunk("236,226 300,226 300,274 236,274", 3), CREAM, edge=3, line=4.5)
    slope(p, 226, 310, 194, 232, 14, "#4C8FC4", 4.5)
    window(p, 246, 242, 16, 16)
    window(p, 274, 242, 16, 16, True)


def launch_pad(p):
    """The countdown starts again whenever somebody sneezes."""
    p.solid(chunk("70,262 290,262 308,290 52,290", 4), DARKSTEEL, edge=4, line=5, inside=lambda: p.stroke("".join(f"M{x} 262L{x - 16} 292" for x in range(70, 330, 32)), YELLOW.top, 9))
    for x in (64, 104):
        p.stroke(f"M{x} 264V44", INK, 11)
        p.stroke(f"M{x} 264V46", "#E5604D", 5)
    p.stroke("".join(f"M64 {y}L104 {y - 32}M64 {y - 32}L104 {y}M64 {y}H104" for y in range(256, 60, -32)), INK, 4)
    p.stroke("M104 92H156M104 172H150", INK, 14)
    p.stroke("M104 92H156M104 172H150", "#F5A93A", 6)
    p.solid(chunk("150,190 118,240 124,264 164,244", 6), RED, edge=5, line=5)
    p.solid(chunk("226,190 258,240 252,264 212,244", 6), RED, edge=5, line=5)

    def nose():
        p.fill(box(100, 0, 180, 66), RED.top)
        p.fill(box(208, 0, 60, 280), INK, 0.1)
    p.solid("M188 14Q228 56 228 130Q228 200 214 252H162Q148 200 148 130Q148 56 188 14Z", CLEAN, edge=7, line=5, inside=nose)
    p.stroke("M155 66H221", INK, 4)
    p.solid(oval(188, 108, 19), BLUE, edge=4, line=4.5)
    p.solid(oval(188, 158, 12), BLUE, edge=3, line=4)
    p.stroke("M188 196V250", INK, 6)
    p.solid(chunk("172,252 204,252 212,266 164,266", 3), STEEL, edge=2, line=4)
    for x, r in ((142, 17), (120, 12), (238, 18), (262, 12), (170, 12), (214, 13)):
        p.solid(oval(x, 278, r), CLEAN, edge=3, line=4)
    p.solid(chunk("272,196 330,196 336,288 268,288", 4), CREAM, edge=4, line=5)
    p.solid(box(264, 186, 78, 14, 4), BLUE, edge=3, line=4.5)
    p.solid(box(280, 210, 44, 22, 3), Tone(*["#2B3B5E"] * 4), edge=0, line=4)
    p.stroke("M284 224l8 -6l8 4l9 -8l11 5", "#7DF07A", 3)
    p.solid(oval(306, 172, 17, 11), STEEL, edge=3, line=4)
    p.stroke("M306 182V188", INK, 5)


def site(p, building):
    """As much of it as the workers have managed between breaks."""
    p.defs.append('<clipPath id="done"><path d="M0 340V214L60 206L84 226L150 218L166 196L232 204L246 228L306 216L360 222V340Z"/></clipPath>')
    p.add('<g clip-path="url(#done)">')
    building(p)
    p.end()

    def pole(x, top):
        p.stroke(f"M{x} {BASE}V{top}", INK, 9)
        p.stroke(f"M{x} {BASE}V{top}", "#F5A93A", 4)
    for x, top in ((36, 146), (112, 130), (248, 150), (324, 140)):
        pole(x, top)
    for a, b, y in ((22, 126, 184), (234, 338, 190), (22, 126, 242), (234, 338, 246)):
        p.solid(box(a, y, b - a, 11, 2), WOOD, edge=2.5, line=4)
    p.stroke("M146 288L162 182M172 288L188 182", INK, 8)
    p.stroke("M146 288L162 182M172 288L188 182" + "".join(f"M{150 + i * 3.4} {266 - i * 20}h24" for i in range(4)), WOOD.top, 3.6)
    passenger(p, 64, 156, 12, "#FFD257", tone("#F0843E"))
    p.solid(chunk("286,166 312,166 309,190 289,190", 3), STEEL, edge=2, line=4)
    p.solid(box(190, 248, 44, 40, 3), WOOD, edge=4, line=4.5, inside=lambda: p.stroke("M190 248L234 288M234 248L190 288", WOOD.shade, 5))
    for x in (18, 276):
        p.solid(box(x, 280, 66, 13, 2), CLEAN, edge=2, line=4, inside=lambda: [p.fill(chunk(f"{x + i * 22},276 {x + 11 + i * 22},276 {x + 2 + i * 22},298 {x - 9 + i * 22},298", 0), RED.top) for i in range(4)])
        p.stroke(f"M{x + 10} 293V306M{x + 56} 293V306", INK, 6)


def office(p):
    """The small one with the large flag: all of this is run from there."""
    p.shadow(68, 146, 58, 8)
    p.stroke("M68 34V6", INK, 4)
    p.solid("M69 6q10 -5 19 0t17 0v15q-8 5 -17 0t-19 0Z", YELLOW, edge=2, line=3.2)
    p.solid(chunk("96,30 108,30 108,56 96,56", 2), BRICK, edge=2, line=3.5)
    p.solid(chunk("18,66 118,66 116,146 20,146", 3), tone("#F2C98A", 0.55), edge=4, inside=lambda: (
        p.fill(box(0, 66, 140, 8), INK, 0.16), p.fill(box(0, 138, 140, 10), STONE.bottom)))
    slope(p, 8, 128, 42, 70, 20, "#D9573F")
    p.solid(chunk("50,48 68,32 86,48 86,74 50,74", 2), tone("#F2C98A", 0.55), edge=2, line=3.5)
    p.stroke("M44 50L68 30L92 50", INK, 9)
    p.stroke("M44 50L68 30L92 50", "#F2745C", 3.8)
    p.solid(oval(68, 57, 9.5), CLEAN, edge=1.5, line=3)
    p.stroke("M68 57V51M68 57L72 59", INK, 2.4)
    for x in (27, 60, 93):
        window(p, x, 80, 16, 17, x != 60)
    p.solid(box(15, 103, 106, 6, 2), WOOD, edge=1.5, line=3)
    door(p, 58, 118, 20, 28, tone("#3E8FA0"))
    window(p, 27, 115, 18, 18)
    window(p, 91, 115, 18, 18, True)
    p.solid(chunk("52,109 84,109 89,121 47,121", 2), RED, edge=1.5, line=3, inside=lambda: [p.fill(box(x, 106, 6, 20), "#FBF4E6") for x in (54, 66, 78)])


# In the order of the industries that open them.
RESERVES = (market_hall, racetrack, gas_barn, dry_dock, airport, hot_mountain, gold_quarry, grand_bank, great_light, launch_pad)


def main():
    for building in RESERVES:
        for name, draw in (("", building), ("-site", lambda p: site(p, building))):
            p = Picture(WIDE, HIGH, 5, pivot=f"0.5 {FOOT / HIGH:.3f}")
            terrace(p)
            draw(p)
            p.save("map/reserves/" + building.__name__.replace("_", "-") + name)
    p = Picture(136, 154, LINE, pivot=f"0.5 {FOOT / 154:.3f}", scale=2)
    office(p)
    p.save("map/office")


if __name__ == "__main__":
    main()
