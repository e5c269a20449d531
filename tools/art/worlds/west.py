#!/usr/bin/env python3
"""Writes the wild west, assets/art/worlds/west, where it is high noon all day."""

from stage import *
from crew import *
from looks import looks
import miners as m
import people
from people import pick


def far(p):
    sky(p, (0, "#A83A4C"), (0.2, "#DE5540"), (0.36, "#F98B3F"), (0.5, "#FFC65C"), (0.58, "#FFE190"), (1, "#FFE190"))
    halo(p, 1010, 800, 560, "#FFF0A0", .7)
    p.fill(oval(1010, 800, 250), "#FFF6C4")
    p.fill(oval(1010, 800, 232), stops(p, "sun", (0, "#FFFBE0"), (1, "#FFDF7A")))
    for x, y, w in ((240, 420, 420), (1180, 380, 480), (560, 560, 300), (1250, 640, 360), (60, 690, 380)):
        p.fill(box(x, y, w, 26, 13), "#FFD08A", .55)
        p.fill(box(x + w * .25, y - 20, w * .4, 26, 13), "#FFD08A", .55)
    # tables, and one that is taken
    def mesa(x, w, y, c, dark, lit):
        p.fill(chunk(f"{x},{y}:10 {x + w},{y}:10 {x + w + 16},{y + 130}:6 {x + w + 60},1120:0 {x - 60},1120:0 {x - 16},{y + 130}:6"), c)
        p.fill(chunk(f"{x + w * .66},{y}:4 {x + w},{y}:10 {x + w + 16},{y + 130}:6 {x + w + 60},1120:0 {x + w * .7},1120:0 {x + w * .6},{y + 110}:6"), dark)
        p.fill(box(x + 4, y + 2, w * .62, 10, 5), lit)
        p.fill(box(x - 6, y + 56, w * .6, 9, 4), dark, .7)
    mesa(1180, 150, 720, "#E2703F", "#CB5840", "#FFB06A")
    mesa(470, 190, 690, "#E2703F", "#CB5840", "#FFB06A")
    mesa(1620, 240, 760, "#E2703F", "#CB5840", "#FFB06A")
    mesa(60, 250, 800, "#CE5638", "#B0443C", "#F79A58")
    mesa(1390, 130, 850, "#CE5638", "#B0443C", "#F79A58")
    land(p, "-60,1010:0 300,1000 560,1030 900,1010 1200,1034 1600,1006 2060,1020:0", "#E98A4A", "#C25A3C", "#C25A3C")
    # main street, seen from the back, which is cheaper
    x = 620
    for i, (w, h) in enumerate(((120, 120), (150, 190), (104, 140), (170, 160), (110, 210), (130, 130))):
        c = ("#9C4038", "#AB4A3A", "#8E3838")[i % 3]
        p.fill(box(x, 1100 - h, w - 8, h), c)
        p.fill(chunk(f"{x - 8},{1100 - h - 34} {x + w * .24},{1100 - h - 34} {x + w * .3},{1100 - h - 62} {x + w * .64},{1100 - h - 62} {x + w * .7},{1100 - h - 34} {x + w},{1100 - h - 34} {x + w},{1110 - h} {x - 8},{1110 - h}", 4), mix(c, "#FFB06A", .22))
        for a in range(2):
            p.fill(box(x + 22 + a * (w - 76), 1100 - h + 36, 26, 36, 3), "#FFD97A")
        x += w
    land(p, "-60,1100:0 400,1090 900,1104 1400,1088 2060,1100:0", "#F7AE62", "#DE8146", "#DE8146")


def shaft(p):
    # the shaft: red rock, black hole, four beams and a prayer
    stone(p, "20,1240 8,1060 40,860 110,700 240,596 390,620 520,720 590,860 630,1060 640,1240", "#C9583A", (-10, 30), .76, 26, line=8)
    p.solid("M230 1236V960Q230 880 380 880T540 960V1236Z", Tone(*["#221424"] * 4), edge=0, line=7)
    halo(p, 400, 1000, 130, "#FFB04A", .85)
    for x in (206, 528):
        p.solid(box(x, 880, 46, 356, 6), WOOD, edge=9, inside=lambda: p.stroke(f"M{x + 18} 900V1230", WOOD.shade, 5))
    p.solid(chunk("160,846:6 624,832:6 626,890:6 162,902:6"), WOOD, edge=9, inside=lambda: p.stroke("M180 876L610 862", WOOD.shade, 5))
    p.stroke("M470 890V930", INK, 7)
    p.solid(box(452, 928, 38, 50, 10), Tone("#FFF", "#FFF0A0", "#FFC24E", "#C9782A"), edge=4)
    p.solid(blob("350,800 366,770 410,770 426,800 414,836 402,866 374,866 362,836"), PAPER, edge=6)
    for d in ("M358 784Q300 780 290 730", "M418 784Q476 780 486 730"):
        p.stroke(d, INK, 28)
        p.stroke(d, PAPER.top, 16)
    p.fill(oval(376, 802, 9, 11), INK)
    p.fill(oval(402, 802, 9, 11), INK)


def near(p):
    ground(p, "#F2A75E", "#DE8446", "#FFD08A")
    luck = random.Random(9)
    for x, y, w in ((700, 1240, 160), (1160, 1230, 120), (560, 1420, 200), (1300, 1400, 180), (900, 1440, 120)):
        p.fill(box(x, y, w, 10, 5), "#C26A38", .6)
    for x, y in ((690, 1330), (1380, 1330), (1180, 1440), (480, 1300)):
        p.stroke(f"M{x} {y}l-16 -26M{x + 6} {y}v-32M{x + 12} {y}l16 -24", "#A8702E", 7)
    # the way: wheel ruts, one of them square
    p.fill(box(-20, 1500, 2040, 270), "#C8703C")
    p.fill(box(-20, 1500, 2040, 10), "#A2532F")
    for y in (1580, 1690):
        p.fill(box(-20, y - 16, 2040, 32), "#AA5A32")
        p.fill(box(-20, y + 12, 2040, 7), "#E5955A")
    for i in range(26):
        x, y = luck.uniform(20, S - 20), luck.uniform(1530, 1750)
        p.fill(oval(x, y, luck.uniform(8, 16), 6), luck.choice(("#E5955A", "#9C4D2C")))
    # the walk: planks that creak in A minor
    for x in range(2, S, 100):
        p.solid(box(x, 1470 + luck.uniform(-3, 3), 96, 44, 5), luck.choice((WOOD, tone("#B97E4E", .4))), edge=5, line=5)
    # a skull who took the short cut
    p.solid(blob("700,1660 712,1630 752,1626 766,1650 756,1676 748,1704 720,1704 712,1680"), PAPER, edge=6)
    for d in ("M708 1640Q670 1640 660 1600", "M760 1636Q800 1634 806 1594"):
        p.stroke(d, INK, 24)
        p.stroke(d, PAPER.top, 13)
    p.fill(oval(724, 1654, 8, 10), INK)
    p.fill(oval(746, 1654, 8, 10), INK)
    # the cut edge: layers, bones, somebody's savings
    below(p, "#B5462F", "#8A3030")
    for y, c in ((1820, "#D9683A"), (1872, "#A33A30"), (1920, "#E8894A"), (1970, "#8A3030"), (2060, "#D9683A"), (2150, "#A33A30"), (2240, "#7A2A30"), (2330, "#B5462F")):
        p.fill(ridge(f"100,{y} 500,{y + 10} 900,{y - 8} 1300,{y + 8} 1700,{y - 8}") + f"V2440H-{S}Z", c)
    lip(p, tone("#D87E44", .6))


def water_tower(p):
    """The only thing in town that isn't dry. It leaks."""
    x = 1352
    p.shadow(x, 1206, 150, 16)
    for a, b in ((-74, -100), (74, 100)):
        p.stroke(f"M{x + a} 960L{x + b} 1200", INK, 32)
        p.stroke(f"M{x + a} 960L{x + b} 1200", WOOD.bottom, 19)
        p.stroke(f"M{x + a - 4} 960L{x + b - 4} 1200", WOOD.lit, 5)
    p.stroke(f"M{x - 84} 1030L{x + 94} 1150M{x + 84} 1030L{x - 94} 1150", INK, 20)
    p.stroke(f"M{x - 84} 1030L{x + 94} 1150M{x + 84} 1030L{x - 94} 1150", DARKWOOD.top, 10)
    p.solid(chunk(f"{x - 108},770:8 {x + 108},770:8 {x + 98},970:8 {x - 98},970:8"), WOOD, edge=12, inside=lambda: (
        [p.stroke(f"M{x + a} 760V980", WOOD.shade, 6) for a in (-66, -24, 18, 60)], p.fill(box(x - 120, 806, 240, 15), DARKSTEEL.top), p.fill(box(x - 120, 916, 240, 15), DARKSTEEL.top)))
    p.solid(f"M{x - 136} 778L{x} 668L{x + 136} 778Z", tone("#C24A38", .5), edge=10)
    p.stroke(f"M{x - 60} 860Q{x - 120} 900 {x - 126} 1196", "#8ADDF2", 9)
    p.fill(oval(x - 60, 860, 8), INK)
    p.fill(oval(x - 126, 1202, 40, 9), "#8ADDF2")


def weed(p):
    """Has right of way."""
    p.solid(oval(65, 65, 50), tone("#C98F5A", .4), edge=6, line=0)
    luck = random.Random(8)
    for k in range(12):
        p.add(f'<g transform="rotate({luck.uniform(0, 180):.0f} 65 65)">')
        p.stroke(oval(65, 65, luck.uniform(28, 50), luck.uniform(10, 44)), "#8A5A2E" if k < 7 else "#E8BE86", 5)
        p.end()
    p.stroke(oval(65, 65, 51), INK, 6)


def vultures(p):
    """Somebody must be late."""
    for x, y, s in ((150, 90, 1.1), (244, 50, .8), (60, 146, .65)):
        p.stroke(f"M{x - 44 * s} {y - 14 * s}Q{x - 18 * s} {y - 26 * s} {x} {y}Q{x + 18 * s} {y - 26 * s} {x + 44 * s} {y - 14 * s}", "#8E3340", 10 * s)


# --- Ores: what lies about, then what it holds, then what somebody would like back

ROCK = "#C9683F"
CLAY = "#D98A4E"


def bed(p, top=200, colour=ROCK):
    """The red ground in which a find still sits."""
    stone(p, f"8,250 34,{top + 6} 100,{top - 8} 160,{top + 4} 224,{top - 8} 288,{top + 8} 314,250 264,272 56,272", colour, (0, 8), .66)


def dry_clay(p):
    """Last rain: ask your grandfather."""
    stone(p, "8,224 32,138 96,92 226,88 292,140 312,222 270,268 46,270", CLAY, (0, 10), .82)
    p.stroke("M70 150L112 176L100 222M112 176L168 162L214 190L258 170M168 162L160 120M214 190L204 244", "#8E4A2C", 8)
    p.solid("M138 100V52Q138 22 162 22T186 52V100Z", tone("#5F9A4E", .5), edge=6, line=7)
    p.stroke("M186 66H212V42", INK, 22)
    p.stroke("M186 66H212V42", "#6FB05C", 10)
    p.solid(oval(162, 22, 11), tone("#FF7E9D", .5), edge=2, line=5)


def red_sand(p):
    """Gets everywhere. This is where it started."""
    sand = tone("#E5704A", .6)
    p.solid(blob("4,264:0 46,222 96,150 150,96 176,88 208,126 262,208 316,264:0 160,274"), sand, edge=14, inside=lambda: (
        [p.stroke(d, sand.shade, 7, .5) for d in ("M70 210Q120 180 170 206T270 226", "M104 166Q146 140 190 160T236 186", "M40 244Q110 226 180 246")],))
    p.solid(chunk("174,96:4 232,20:4 246,32:4 194,112:4"), WOOD, edge=4, line=7)
    p.solid(blob("206,136 172,110 144,128 132,168:0 166,178 198,164"), STEEL, edge=6, line=7)


def flint(p):
    """Short-tempered since the Stone Age."""
    stone(p, "18,220 40,130 104,70 176,84 196,150 168,226 96,262 40,254", "#5B5F78", (2, 8), .62)
    stone(p, "176,232 196,170 244,140 296,168 308,224 274,264 208,264", "#6F738E", (0, 6), .6)
    p.solid(chunk("196,132:2 190,92:2 214,108:2 222,52:2 242,96:2 274,50:2 270,102:2 312,96:2 278,132:2 240,142:2", 2), Tone("#FFFBE0", "#FFE070", "#FF9A3D", "#E5604D"), edge=7, line=7)
    p.fill(chunk("214,126 218,108 234,116 246,92 254,114 274,112 256,130", 2), WHITE)


def cow_pat(p):
    """Fresh. The cow apologises for nothing."""
    t = tone("#8A6038", .45)
    for x, y, rx, ry in ((160, 222, 146, 46), (160, 176, 110, 40), (162, 134, 72, 32)):
        p.solid(oval(x, y, rx, ry), t, edge=11)
    p.solid(blob("126,126:0 140,92 172,84 168,62:0 200,82 202,116 192,130:0 160,140"), t, edge=7)
    for x, y in ((60, 96), (262, 110), (238, 50)):
        p.fill(oval(x - 8, y - 8, 9, 6) + oval(x + 8, y - 8, 9, 6), "#E2F8FF", .9)
        p.stroke(oval(x - 8, y - 8, 9, 6) + oval(x + 8, y - 8, 9, 6), INK, 3)
        p.fill(oval(x, y, 8, 7), INK)
    p.stroke("M74 86q20 -18 40 -2M248 96q-16 -14 -26 -2", INK, 4, .5)
    p.solid(blob("240,208:0 252,186 276,182 272,206"), LEAF, edge=2, line=5)


def snake_skin(p):
    """The snake went shopping."""
    bed(p, 204)
    d = "M44 232C40 170 130 196 130 140S40 96 88 52S206 40 196 104S130 170 190 190S290 160 268 84"
    p.stroke(d, INK, 50)
    p.stroke(d, "#A9B86A", 35)
    p.add(f'<path d="{d}" fill="none" stroke="#6F8A3F" stroke-width="24" stroke-dasharray="11 19"/>')
    p.stroke(d, "#E2EAA8", 5, .7)
    p.solid(blob("240,92:0 244,54 268,36 294,52 298,92:0 270,102"), tone("#A9B86A", .5), edge=6, line=7)
    p.fill(oval(258, 66, 5) + oval(280, 66, 5), INK)
    p.solid(chunk("16,208:5 66,196:5 74,232:5 24,244:5"), PAPER, edge=4, line=6)
    p.stroke("M30 216L58 209M33 228L52 223", "#E5604D", 5)


def rusty_nail(p):
    """Holds the whole town together. Please put it back."""
    t = tone("#B5603A", .45)
    p.add('<g transform="rotate(12 160 140)">')
    p.solid(chunk("136,40:3 184,40:3 172,214:3 160,250:2 148,214:3"), t, edge=8, inside=lambda: [p.fill(oval(x, y, 7, 10), "#8E4426") for x, y in ((150, 90), (170, 130), (154, 176))])
    p.solid(chunk("92,14:10 228,14:10 222,46:10 98,46:10"), t, edge=8)
    p.end()
    bed(p, 196)
    p.stroke("M130 200L112 232M182 200L204 226L196 250", INK, 5)
    p.stroke("M232 62l24 -10M238 92h26M66 54l-22 -14", YELLOW.top, 8)


def cactus_stone(p):
    """Hug at your own risk."""
    green = tone("#5F9A4E", .5)
    p.solid(blob("22,236 18,150 60,84 160,52 260,84 302,150 298,236 240,266 80,266"), green, edge=15, inside=lambda: [
        p.stroke(d, green.shade, 8, .8) for d in ("M160 40V280", "M104 50Q64 150 90 280", "M216 50Q256 150 230 280", "M50 80Q20 170 40 270", "M270 80Q300 170 280 270")])
    for x, y in ((132, 104), (190, 106), (134, 160), (192, 170), (80, 130), (244, 138), (66, 196), (256, 206), (132, 222), (188, 230)):
        p.stroke(f"M{x - 10} {y - 8}L{x} {y}L{x + 10} {y - 8}M{x} {y}V{y - 14}", PAPER.top, 5)
    for a in range(6):
        p.solid(oval(160 + 25 * math.cos(a * math.tau / 6), 46 + 17 * math.sin(a * math.tau / 6), 17, 13), tone("#FF7E9D", .6), edge=3, line=5)
    p.solid(oval(160, 46, 13, 10), YELLOW, edge=3, line=5)


def horseshoe(p):
    """Luck, by the hundredweight."""
    stone(p, "14,262 22,170 92,120 224,116 300,178 308,262 270,272 44,272", ROCK, (2, 10), .74)
    for x, y, turn, c in ((92, 172, -24, "#8E99B0"), (228, 176, 26, "#A5AFC1"), (160, 104, 4, "#FFC23D")):
        p.add(f'<g transform="translate({x} {y}) rotate({turn})">')
        p.solid("M-62 58C-78 -24 -52 -74 0 -74S78 -24 62 58L34 54C46 -6 34 -42 0 -42S-46 -6 -34 54Z", tone(c, .6), edge=7, line=7)
        for a, b in ((-54, 16), (-50, -22), (50, -22), (54, 16), (-26, -54), (26, -54)):
            p.fill(oval(a * .92, b, 5), INK)
        p.end()


def star(x, y, r, n=5, inner=.46, turn=-90):
    return " ".join(f"{x + (r, r * inner)[i % 2] * math.cos(math.radians(turn + i * 180 / n)):.1f},{y + (r, r * inner)[i % 2] * math.sin(math.radians(turn + i * 180 / n)):.1f}" for i in range(2 * n))


def sheriffs_star(p):
    """The law was here. It has gone to lunch."""
    bed(p, 206)
    p.add('<g transform="rotate(-8 160 130)">')
    p.solid(chunk(star(160, 128, 116, 5, .52), 5), GOLD, edge=12)
    for i in range(5):
        a = math.radians(-90 + i * 72)
        p.solid(oval(160 + 116 * math.cos(a), 128 + 116 * math.sin(a), 15), GOLD, edge=4, line=7)
    p.solid(oval(160, 130, 40), GOLD, edge=5, line=6)
    p.stroke("M142 138q18 14 36 0M146 120v2M174 120v2", GOLD.shade, 8)
    p.end()
    stone(p, "70,274 86,240 140,230 200,232 240,244 256,274", ROCK, (0, 5), .6, line=7)


def dinosaur_toe(p):
    """The rest is asleep. Probably."""
    skin = tone("#7FA86A", .5)
    stone(p, "8,252 20,176 80,140 160,132 246,140 300,178 314,252 266,272 54,272", ROCK, (0, 8), .74)
    for x, y, w, h in ((76, 176, 74, 104), (244, 180, 74, 100), (160, 190, 92, 150)):
        p.solid(f"M{x - w / 2} {y + 50}V{y - h * .4}Q{x - w / 2} {y - h} {x} {y - h}T{x + w / 2} {y - h * .4}V{y + 50}Q{x} {y + 72} {x - w / 2} {y + 50}Z", skin, edge=10, inside=lambda: [p.stroke(f"M{x - w / 2 - 4} {b}Q{x} {b + 14} {x + w / 2 + 4} {b}", skin.shade, 6, .7) for b in (y - 8, y + 16)])
        p.solid(f"M{x - w * .3} {y - h * .62}Q{x - w * .3} {y - h - 26} {x} {y - h - 30}Q{x + w * .3} {y - h - 26} {x + w * .3} {y - h * .62}Q{x} {y - h * .5} {x - w * .3} {y - h * .62}Z", tone("#E5604D", .55), edge=5, line=7)
        p.glint(x - w * .1, y - h * .9, w * .2, -70)
    stone(p, "6,272 22,236 90,222 160,232 232,222 298,238 314,272", ROCK, (0, 5), .6, line=7)


def silver_spur(p):
    """The horse threw it away."""
    bed(p, 206)
    p.stroke("M58 60C40 150 90 196 160 186S230 130 222 60", INK, 42)
    p.stroke("M58 60C40 150 90 196 160 186S230 130 222 60", STEEL.bottom, 26)
    p.stroke("M54 66C42 140 84 182 148 178", STEEL.lit, 7)
    p.stroke("M196 166L246 196", INK, 32)
    p.stroke("M196 166L246 196", STEEL.bottom, 17)
    p.solid(chunk(star(256, 198, 52, 8, .56), 3), GOLD, edge=6, line=7)
    p.solid(oval(256, 198, 11), STEEL, edge=2, line=5)
    for x in (56, 222):
        p.solid(oval(x, 58, 17), DARKSTEEL, edge=4, line=6)
    p.solid(blob("40,50:0 66,24 140,16 210,24 238,48:0 210,52 140,40 68,52"), DARKWOOD, edge=5, line=7)


def poker_chip(p):
    """All in. All the way in."""
    for x, y, c in ((92, 214, "#4C9BEA"), (92, 184, "#F8F0E3"), (92, 154, "#E5604D"), (232, 222, "#5F9A4E"), (232, 192, "#F8F0E3")):
        t = tone(c, .5)
        p.solid(f"M{x - 74} {y}V{y + 22}A74 26 0 0 0 {x + 74} {y + 22}V{y}Z", t, edge=5, line=7, inside=lambda: [p.fill(box(x + a, y - 4, 18, 60), WHITE if c != "#F8F0E3" else "#E5604D") for a in (-56, -10, 36)])
        p.solid(oval(x, y, 74, 26), t, edge=5, line=7)
    p.add('<g transform="rotate(14 196 92)">')
    p.solid(oval(196, 92, 82), RED, edge=10, inside=lambda: [p.fill(f"M196 92L{196 + 100 * math.cos(a - .17):.0f} {92 + 100 * math.sin(a - .17):.0f}L{196 + 100 * math.cos(a + .17):.0f} {92 + 100 * math.sin(a + .17):.0f}Z", WHITE) for a in (k * math.pi / 3 for k in range(6))])
    p.solid(oval(196, 92, 54), PAPER, edge=5, line=6)
    p.solid("M196 128C150 96 158 62 180 64Q192 66 196 78Q200 66 212 64C234 62 242 96 196 128Z", RED, edge=4, line=6)
    p.end()


def whisky_barrel(p):
    """Aged twelve years. Then another twelve, because nobody found it."""
    p.solid("M54 30H266Q306 146 266 262H54Q14 146 54 30Z", WOOD, edge=13, inside=lambda: (
        [p.stroke(d, WOOD.shade, 6) for d in ("M104 20Q78 146 104 272", "M160 20V272", "M216 20Q242 146 216 272")], [p.fill(box(0, y, 320, 24), DARKSTEEL.top) for y in (52, 216)], [p.fill(box(0, y + 18, 320, 6), DARKSTEEL.shade) for y in (52, 216)]))
    p.solid(chunk("98,104:6 222,104:6 222,188:6 98,188:6"), PAPER, edge=6, line=7)
    p.stroke("M126 126L152 166M152 126L126 166M168 126L194 166M194 126L168 166", INK, 9)
    p.solid(oval(160, 246, 16), DARKWOOD, edge=3, line=6)
    p.solid("M160 252Q174 274 160 278Q146 274 160 252Z", tone("#F2B23D", .6), edge=2, line=4)


def gold_tooth(p):
    """Its owner smiles less now."""
    bed(p, 208)
    p.solid(blob("62,60 100,26 160,42 220,26 258,60 254,130 236,190 218,238 190,230 180,178 160,164 140,178 130,230 102,238 84,190 66,130"), GOLD, edge=17)
    p.glint(104, 72, 36, -40)
    star4(p, 252, 40, 28, "#FFFDE0")
    star4(p, 62, 196, 16, "#FFFDE0")
    p.stroke("M116 128q10 -12 20 0M184 128q10 -12 20 0M136 148q24 18 48 0", GOLD.shade, 8)
    stone(p, "50,274 66,240 126,228 196,228 254,242 270,274", ROCK, (0, 5), .6, line=7)


def bank_safe(p):
    """Robbed so often that it has a guest book."""
    stone(p, "10,270 26,218 96,204 230,206 296,222 310,270", ROCK, (0, 6), .6)
    p.add('<g transform="rotate(-5 160 130)">')
    p.solid(box(46, 16, 228, 222, 16), tone("#5A6C86", .5), edge=13, line=8)
    p.solid(box(72, 42, 176, 170, 10), tone("#6F83A0", .5), edge=8, line=6)
    p.solid(oval(164, 128, 48), GOLD, edge=7, line=7)
    for a in range(3):
        t = math.radians(a * 60 + 15)
        p.stroke(f"M{num(164 - 40 * math.cos(t))} {num(128 - 40 * math.sin(t))}L{num(164 + 40 * math.cos(t))} {num(128 + 40 * math.sin(t))}", GOLD.shade, 8)
    p.solid(oval(164, 128, 15), GOLD, edge=3, line=5)
    for x, y in ((92, 62), (228, 62), (92, 192), (228, 192)):
        p.fill(oval(x, y, 6), INK, .6)
    p.end()
    p.solid(blob("236,214:0 262,190 292,196 300,226 284,262 244,262 230,236"), tone("#D9A86A", .5), edge=6)
    p.stroke("M240 204q26 12 50 -2", INK, 5)


def church_bell(p):
    """Rang at high noon. Nobody has dared to stop it."""
    p.stroke("M160 40V10", INK, 34)
    p.stroke("M160 40V14", WOOD.top, 20)
    p.solid(oval(160, 236, 26), DARKSTEEL, edge=5)
    p.solid("M160 32C228 34 232 96 238 146Q244 196 288 222Q290 240 274 240H46Q30 240 32 222Q76 196 82 146C88 96 92 34 160 32Z", GOLD, edge=15, inside=lambda: (p.fill(box(0, 178, 320, 12), GOLD.shade, .7), p.fill(box(0, 112, 320, 8), GOLD.shade, .6)))
    p.glint(116, 84, 32, -62)
    p.stroke("M200 190L186 216L204 240", INK, 7)
    p.stroke("M22 110q-14 30 0 60M298 110q14 30 0 60", INK, 7, .6)
    stone(p, "8,274 22,250 84,240 110,258 116,274", ROCK, (0, 3), .5, line=7)
    stone(p, "204,274 212,250 262,244 302,256 312,274", ROCK, (0, 3), .5, line=7)


def saloon_door(p):
    """Still swinging. Whoever left, left fast."""
    for x in (6, 286):
        p.solid(box(x, 6, 28, 264, 5), DARKWOOD, edge=7)
    for x, turn in ((34, -7), (164, 9)):
        p.add(f'<g transform="rotate({turn} {x + (0 if x < 100 else 122)} 140)">')
        top = f"M{x} 40Q{x + 61} {92 if x < 0 else 26} {x + 122} 40V226Q{x + 61} 246 {x} 226Z"
        p.solid(top, WOOD, edge=9, inside=lambda: (p.fill(box(x + 16, 64, 90, 138, 4), WOOD.shade), [p.fill(box(x + 16, y, 90, 12, 3), WOOD.lit) for y in range(68, 200, 19)]))
        p.end()
    p.solid(chunk("96,100:5 226,94:5 228,136:5 98,142:5"), PAPER, edge=5, line=7)
    p.stroke("M116 122h18M144 121h30M184 119h22", "#A93A3D", 9)


def steam_engine(p):
    """Late. Has been since the tracks were stolen."""
    black = tone("#4A4F66", .45)
    p.solid(chunk("72,96:3 80,52:3 60,20:5 130,20:5 110,52:3 118,96:3"), black, edge=7)
    for x, y, r in ((128, 8, 15), (158, -2, 20), (196, 6, 16)):
        p.fill(oval(x, y + 10, r), "#FFF3E0", .9)
    p.solid(chunk("196,60:5 300,60:5 300,206:5 196,206:5"), RED, edge=10)
    p.solid(chunk("186,42:6 312,42:6 308,66:5 190,66:5"), DARKWOOD, edge=6)
    p.solid(box(224, 84, 50, 46, 8), Tone("#FFFDE0", "#FFE58A", "#FFC24E", "#C9782A"), edge=4, line=7)
    p.solid(box(40, 92, 172, 100, 36), black, edge=12, inside=lambda: [p.fill(box(x, 80, 12, 130), GOLD.bottom) for x in (96, 152)])
    p.solid(oval(50, 142, 30, 46), STEEL, edge=6, line=7)
    p.fill(oval(44, 134, 5, 7) + oval(60, 134, 5, 7), INK)
    p.stroke("M42 158q10 8 20 0", INK, 5)
    p.solid(chunk("6,236:5 46,186:5 60,190:5 60,236:5"), RED, edge=6, line=7)
    for x, r in ((94, 30), (160, 30), (246, 40)):
        p.solid(oval(x, 264 - r, r), GOLD, edge=6, line=7)
        p.solid(oval(x, 264 - r, r * .4), black, edge=3, line=5)
    p.stroke("M94 234H246", INK, 15)
    p.stroke("M94 234H246", STEEL.lit, 6)


def tumbleweed_of_gold(p):
    """Rolled through a rich town."""
    p.solid(oval(160, 148, 122), Tone("#FFF3C4", "#D9962E", "#B8701F", "#8A4E17"), edge=10)
    luck = random.Random(3)
    for k in range(15):
        rx, ry, turn = luck.uniform(70, 116), luck.uniform(26, 104), luck.uniform(0, 180)
        p.add(f'<g transform="rotate({turn:.0f} 160 148)">')
        p.stroke(oval(160, 148, rx, ry), "#8A4E17" if k < 6 else "#C97A22" if k < 8 else "#FFD166" if k < 13 else "#FFF3C4", 9 if k < 8 else 7)
        p.end()
    p.stroke(oval(160, 148, 122), INK, 8)
    for x, y, s in ((78, 60, 24), (250, 82, 18), (196, 214, 20), (288, 226, 13)):
        star4(p, x, y, s, "#FFFDE0")
    p.stroke("M4 240h36M0 216h22M10 262h60", INK, 6, .5)


def wanted_poster(p):
    """Wanted: whoever drew this."""
    p.solid(box(146, 120, 28, 154, 4), DARKWOOD, edge=6)
    p.add('<g transform="rotate(-4 160 120)">')
    p.solid(chunk("50,8:3 96,14:3 140,6:3 200,14:3 268,6:3 272,112:3 264,170:3 272,234:3 208,228:3 150,238:3 92,230:3 48,236:3 54,140:3"), Tone("#FFF6DC", "#F7E3B4", "#E8C98A", "#B58A4E"), edge=9, inside=lambda: (
        p.stroke("M84 40H236", "#8A4B2E", 17), p.stroke("M104 204H216", "#8A4B2E", 13)))
    p.solid(box(96, 62, 128, 122, 4), PAPER, edge=5, line=6)
    p.solid(oval(160, 130, 36, 34), tone("#F0B98C", .5), edge=5, line=6)
    p.solid(blob("92,104:0 130,110 190,110 228,104:0 200,122 160,118 120,122"), DARKWOOD, edge=3, line=6)
    p.solid(blob("126,108:0 130,78 160,84 190,78 194,108:0"), DARKWOOD, edge=4, line=6)
    p.fill(box(126, 134, 68, 34, 4), "#E5604D")
    p.fill(oval(148, 126, 5) + oval(172, 126, 5), INK)
    p.end()
    p.solid(oval(160, 20, 9), STEEL, edge=2, line=5)
    stone(p, "78,274 92,246 140,238 196,240 236,250 248,274", ROCK, (0, 4), .56, line=7)


def sunset(p):
    """Everybody rides into it. Mind the queue."""
    def sky():
        for y, c in ((0, "#A83A4C"), (54, "#DE5540"), (104, "#F98B3F"), (148, "#FFC65C")):
            p.fill(box(0, y, 320, 200), c)
        for i in range(12):
            a = math.pi + i * math.pi / 11
            p.stroke(f"M160 196L{160 + 220 * math.cos(a):.0f} {196 + 220 * math.sin(a):.0f}", "#FFE190", 10, .45)
        p.fill(oval(160, 196, 74), "#FFF6C4")
        p.fill(oval(160, 196, 64), "#FFDF7A")
        p.fill(blob("-20,214:0 80,200 160,208 240,198 340,214:0 340,300:0 -20,300:0"), "#8E3340")
        p.fill(box(92, 170, 10, 36, 5) + box(76, 176, 8, 16, 4) + box(76, 186, 20, 8, 4) + box(110, 168, 8, 18, 4) + box(98, 180, 20, 8, 4), "#5A2036")
    p.solid(box(20, 14, 280, 232, 14), GOLD, edge=8, inside=lambda: clipped(p, box(42, 36, 236, 188, 6), sky))
    p.stroke(box(42, 36, 236, 188, 6), INK, 6)
    for x in (70, 250):
        p.solid(chunk(f"{x - 24},272 {x - 12},240 {x + 12},240 {x + 24},272", 4), DARKWOOD, edge=5, line=7)


def west_gold(p):
    """The rush was yesterday. You're just in time."""
    ingot(p, 84, 88, .94, -128)
    ingot(p, 168, 46, 1.02, -74)
    ingot(p, 244, 90, .94, -40)
    stone(p, "10,214 40,136 110,102 214,100 284,136 312,212 282,262 176,272 44,266", ROCK, (2, 8), .72, inside=lambda: p.stroke("M40 180L90 168L104 132M230 120L246 160L300 172", "#8E3A2C", 7))
    ingot(p, 124, 190, 1.05, -8)
    ingot(p, 214, 222, .95, 7)


ORES = [dry_clay, red_sand, flint, cow_pat, snake_skin, rusty_nail, cactus_stone, horseshoe, sheriffs_star, dinosaur_toe, silver_spur, poker_chip, whisky_barrel,
        gold_tooth, bank_safe, church_bell, saloon_door, steam_engine, tumbleweed_of_gold, wanted_poster, sunset, west_gold]


# --- Who works there

def vest_and_star(p, look, top):
    p.fill(box(66, top - 4, 26, 80), look["trousers"])
    p.fill(box(130, top - 4, 26, 80), look["trousers"])
    p.fill(box(66, top + 46, 84, 30), "#5B6FA0")
    p.fill(box(66, top + 44, 84, 9), "#6B4226")
    p.solid(chunk(star(110, top + 26, 14), 2), GOLD, edge=1.5, line=3.5)


def ten_gallons(p, look):
    """There is a sheriff under it. Somebody checked."""
    p.add('<g transform="translate(0 2) scale(1.36)">')
    m.cowboy(p, look)
    p.end()


def neckerchief(p, look, top):
    p.solid(blob(f"80,{top + 4} 110,{top - 6} 142,{top + 4} 132,{top + 18} 116,{top + 34}:0 96,{top + 18}"), RED, edge=3, line=5)


def cactus(p, i):
    """Arms open. Nobody comes."""
    green = tone("#5FA653", .5)
    swing_ = (20, 17, 6, -8, -12, 4)[i or 0] if i is not None else 0
    p.shadow(0, 0, 46, 8)
    for x in (-18, 18):
        p.solid(chunk(f"{x - 16},-16 {x + 12},-16 {x + 24},0 {x - 16},0", 5), tone("#8A4B2E", .4), edge=3, line=5)

    def arm_(j):
        d = "M" + "L".join(f"{num(a)} {num(b)}" for a, b in j)
        p.stroke(d, INK, 36)
        p.stroke(d, green.bottom, 25)
        p.stroke(d, green.lit, 5)
    share = 0 if i is None else (0, .12, .5, .9, 1, .45)[i]
    lerp = lambda a, b: tuple((x + (u - x) * share, y + (v - y) * share) for (x, y), (u, v) in zip(a, b))
    far = lerp(((30, -86), (70, -92), (88, -60)), ((30, -90), (60, -110), (48, -150)))
    near = lerp(((-26, -76), (24, -66), (76, -54)), ((-26, -84), (-58, -100), (-46, -150)))
    p.add(f'<g transform="rotate({swing_} 0 -14)">')
    arm_(far)
    p.solid("M-42 -14V-140Q-42 -190 0 -190T42 -140V-14Q0 -4 -42 -14Z", green, edge=9, line=6, inside=lambda: [p.stroke(f"M{x} -190V0", green.shade, 5, .7) for x in (-22, -2, 20)])
    for a, b in ((-30, -40), (-8, -60), (26, -36), (-28, -110), (10, -24), (30, -84)):
        p.stroke(f"M{a - 5} {b - 5}l5 5l5 -5", PAPER.top, 4)
    dots(p, 8, -136)
    p.solid(blob("20,-122 30,-116 44,-120 52,-108:0 34,-102 20,-108 6,-102 -8,-108:0 4,-118"), tone("#6B4226", .3), edge=2, line=4.5)
    held(p, *near[-1], 98 - 128 * share, pick)
    arm_(near)
    p.add('<g transform="translate(2 -160)">')
    m.cowboy(p, dict(hatColour="#E8B45E", shirt="#E5604D"))
    p.end()
    p.end()


def horse_head(p, look):
    """Has heard about riders. Is against it."""
    coat, mane = tone("#B5703F", .45), tone("#4A3530", .35)
    p.solid(blob("-16,-44:0 -52,-50 -66,-14 -58,22 -66,56:0 -34,40 -20,8"), mane, edge=4, line=5)
    for x in (-16, 10):
        p.solid(blob(f"{x - 10},-38:0 {x - 4},-76:0 {x + 14},-42:0"), coat, edge=3, line=5)
    p.solid(blob("-10,-46 26,-42 44,-18 70,6 76,28 58,42 32,36 6,40 -30,36 -42,8 -34,-28"), coat, edge=6, inside=lambda: (p.fill(blob("44,2 90,0 90,50 40,50 38,24"), "#F3E0C4"), p.fill(blob("14,-44 26,-40 46,-4 34,2"), PAPER.top)))
    dots(p, 8, -12)
    p.fill(oval(62, 18, 4, 5), INK)
    p.stroke("M48 32Q58 34 66 28", INK, 4)
    p.solid(blob("-14,-44:0 0,-62 26,-54 32,-34:0 18,-30 6,-36"), mane, edge=3, line=5)


def horse_tail(p, look, top):
    p.solid(blob(f"84,{top + 44}:0 42,{top + 40} 22,{top + 70} 16,{top + 106}:0 48,{top + 96} 80,{top + 66}:0"), tone("#4A3530", .35), edge=4)


def bandit(p, look):
    m.fringe(p, look)
    p.add('<g transform="translate(0 2)">')
    m.cowboy(p, look)
    p.end()
    p.solid(blob("-44,8:0 0,12 48,6:0 46,28 28,48:0 4,54:0 -24,44 -44,28"), RED, edge=4, line=5, inside=lambda: [p.fill(oval(x, y, 3.5), WHITE) for x, y in ((-24, 24), (-4, 34), (18, 24), (34, 30), (8, 16))])


def iron_ball(p, look, top):
    p.add(f'<path d="M84 {top + 90}Q50 {top + 104} 34 {top + 88}" fill="none" stroke="{INK}" stroke-width="9" stroke-dasharray="5 12"/>')
    p.solid(oval(18, top + 82, 19), m.BLACK, edge=4, line=5)


def stovepipe(p, look):
    m.fringe(p, look)
    hat = tone(look["hatColour"], .4)
    p.solid(chunk("-32,-30:4 -30,-116:6 30,-116:6 30,-30:4"), hat, edge=6, inside=lambda: p.fill(box(-50, -52, 100, 13), "#6F7AA0"))
    p.solid(blob("-52,-30 -30,-38 26,-38 52,-30 44,-22 -2,-24 -44,-22"), hat, edge=3)


def tape_measure(p):
    """Only curious."""
    p.solid(box(-6, -102, 12, 124, 2), YELLOW, edge=2, line=5, inside=lambda: [p.fill(box(-8, y, 9, 3), INK) for y in range(-96, 14, 10)])
    p.solid(box(-17, -8, 34, 32, 9), STEEL, edge=3, line=5)


def banjo(p):
    """The ore has asked him to stop."""
    p.solid(box(-6, -66, 12, 80, 3), WOOD, edge=2, line=5)
    p.solid(oval(0, -88, 33), GOLD, edge=4, line=5)
    p.solid(oval(0, -88, 24), PAPER, edge=2, line=4)
    p.stroke("M-3 10V-104M3 10V-104", INK, 2)
    p.fill(box(-12, -106, 24, 5, 2), INK)
    p.solid(chunk("-10,8:3 10,8:3 13,28:4 -13,28:4"), RED, edge=2, line=4.5)


def vulture_head(p, look):
    """Not in a hurry. You go on."""
    skin = tone("#F2A08A", .5)
    p.solid(blob("0,-42 28,-34 40,-8 30,18 16,44 -20,44 -26,16 -38,-10 -28,-34"), skin, edge=6, inside=lambda: p.stroke("M-20 26Q0 34 20 26M-18 38Q0 46 18 38", skin.shade, 4))
    p.solid(blob("30,-14:0 62,-12 78,8 70,30:0 58,14 34,10:0"), YELLOW, edge=3, line=5)
    for x in (8,):
        p.solid(oval(x, -10, 13), PAPER, edge=2, line=4.5)
        p.fill(oval(x + 3, -7, 5), INK)
        p.fill("M-8 -26H24V-12H-8Z", skin.bottom)
        p.stroke("M-6 -12H22", INK, 5)
    for x, h in ((-12, 20), (2, 26), (16, 18)):
        p.stroke(f"M{x} -40q-4 -{h * .5} {x * .3} -{h}", INK, 5)
    p.solid(blob("-46,36:0 -50,56 -24,66 0,58 24,66 48,54 42,36:0 20,44 0,36 -22,46"), PAPER, edge=4, line=5)


def wing_coat(p, look, top):
    p.solid(blob(f"84,{top + 10}:0 46,{top + 40} 20,{top + 92}:0 44,{top + 82} 52,{top + 98}:0 66,{top + 84} 84,{top + 88}:0"), tone("#4A4560", .4), edge=5)


def bonnet(p, look):
    m.grey_hair(p, look)
    cloth = tone("#8FC6E8", .5)
    p.solid(blob("-44,26:0 -62,0 -56,-46 -20,-72 26,-68 54,-38 58,-14:0 24,-34 -8,-32 -24,-8 -26,22:0"), cloth, edge=6, inside=lambda: [p.fill(oval(x, y, 4), WHITE) for x, y in ((-42, -10), (-38, -38), (-12, -52), (16, -52), (40, -34))])


def needle(p):
    """The fastest one west of the haberdasher's."""
    p.solid(chunk("-5,22 5,22 6,-70 0,-116 -6,-70", 2), STEEL, edge=2, line=5)
    p.stroke("M0 14V2", INK, 4)
    p.stroke("M0 12Q-30 30 -14 46T-34 64", INK, 7)
    p.stroke("M0 12Q-30 30 -14 46T-34 64", "#E5604D", 3)


def one_haircut(p, look):
    hair = tone(look["hair"], .4)
    p.solid(blob("-46,4:0 -54,-30 -44,-52 -48,-72 -20,-74 4,-84 30,-74 52,-70 48,-46 52,-20 48,-8:0 26,-28 0,-24 -24,-28 -30,-4"), hair, edge=5)
    p.solid(blob("-6,-30 -4,-44 10,-48 24,-42 22,-30 8,-24"), hair, edge=2.5, line=4.5)
    p.stroke("M2 -36q8 -6 14 2", hair.shade, 3.5)


def razor(p):
    p.solid(chunk("-8,24 8,24 10,-40 -10,-40", 5), m.BLACK, edge=3, line=5)
    p.solid(chunk("-12,-38:3 14,-38:3 20,-104:8 -10,-110:2"), STEEL, edge=4, line=5)
    p.fill(oval(12, -84, 11, 14) + oval(16, -64, 9, 10), WHITE)


def pole_apron(p, look, top):
    for i in range(5):
        p.stroke(f"M60 {top + i * 22}L152 {top - 26 + i * 22}", ("#E5604D", "#4C9BEA")[i % 2], 8)


def bowler(p, look):
    m.fringe(p, look)
    hat = tone(look["hatColour"], .45)
    p.solid("M-38 -24Q-40 -76 2 -76T42 -26Z", hat, edge=6, inside=lambda: p.fill(box(-50, -42, 110, 12), "#5F9A4E"))
    p.solid(blob("-58,-26 -34,-34 36,-36 62,-28 44,-18 0,-22 -42,-16"), hat, edge=3)


def snake_oil(p):
    """Cures everything but the taste."""
    p.solid(box(-10, -106, 20, 20, 4), WOOD, edge=2, line=5)
    p.solid(chunk("-10,-88:2 10,-88:2 10,-72:6 27,-56:9 27,12:8 -27,12:8 -27,-56:9 -10,-72:6"), tone("#7FBF4A", .55), edge=4, line=5)
    p.solid(box(-20, -44, 40, 40, 4), PAPER, edge=2, line=4)
    p.stroke("M8 -38C-16 -38 -10 -26 2 -24S8 -10 -12 -12", "#3F7F48", 5.5)


def tumbleweed(p, i):
    """Only came to change direction. That was in spring."""
    roll = 0 if i is None else (40, 20, -30, -70, -90, -20)[i]
    x = 0 if i is None else (16, 12, 0, -12, -16, 0)[i]
    y = -66 if i is None else (-62, -68, -88, -96, -92, -80)[i]
    p.shadow(x, 0, 52, 8)
    p.add(f'<g transform="translate({x} {y}) rotate({roll})">')
    p.solid(oval(0, 0, 62), tone("#C98F5A", .4), edge=7, line=0)
    luck = random.Random(5)
    for k in range(13):
        p.add(f'<g transform="rotate({luck.uniform(0, 180):.0f})">')
        p.stroke(oval(0, 0, luck.uniform(38, 62), luck.uniform(14, 54)), "#8A5A2E" if k < 7 else "#E8BE86", 5)
        p.end()
    p.stroke(oval(0, 0, 63), INK, 6)
    for a in range(9):
        t = a * math.tau / 9
        p.stroke(f"M{num(62 * math.cos(t))} {num(62 * math.sin(t))}l{num(13 * math.cos(t + .5))} {num(13 * math.sin(t + .5))}", INK, 5)
    p.end()
    p.add(f'<g transform="translate({x + 8} {y})">')
    for ex in (-10, 22):
        p.solid(oval(ex, -8, 15), PAPER, edge=2, line=4.5)
        p.fill(oval(ex + 4, -7, 6), INK)
    p.stroke("M-4 20q10 8 22 0" if i not in (4, 5) else "M-4 24q10 -8 22 0", INK, 5)
    p.end()


MINERS = {
    "sheriff": worker(dict(skin="tan", shirt="#F2E3C6", trousers="#8A4B2E", boots="#5E3A20", hat=ten_gallons, hatColour="#9A5A34", hair="#4A3530", face=m.handlebar, clothes=vest_and_star, apron=neckerchief)),
    "cactus": cactus,
    "horse": worker(masked(horse_head, shirt="#5B7FB8", trousers="#B5703F", boots="#4A3530", clothes=people.overalls, behind=horse_tail) | dict(skin="#B5703F"), HACK),
    "robber": worker(dict(skin="pale", shirt="#F8F0E3", trousers="#4A4560", hat=bandit, hatColour="#3B4058", hair="#4A3530", face=m.nothing, clothes=m.stripes("#4A4560"), behind=iron_ball), CALM),
    "undertaker": worker(dict(skin="#D9D5E4", shirt="#3B4058", trousers="#3B4058", boots="#2F3448", hat=stovepipe, hatColour="#3B4058", hair="#6F7AA0", face=people.smile, clothes=m.tailcoat, tool=tape_measure), CALM, size=1.04),
    "banjo-player": worker(dict(skin="brown", shirt="#FFC65C", trousers="#5B7FB8", hat=m.cowboy, hatColour="#D9A55A", hair="#3E2F3A", face=m.grin, clothes=people.overalls, tool=banjo), AXE),
    "vulture": worker(masked(vulture_head, shirt="#4A4560", trousers="#4A4560", boots="#F2A08A", clothes=m.nothing, behind=wing_coat) | dict(skin="#F2A08A"), CALM),
    "needle-granny": worker(dict(skin="tan", shirt="#E5604D", trousers="#A83F38", hat=bonnet, hatColour="#8FC6E8", hair="#D5DBE6", face=m.granny, eyes=m.glasses, clothes=m.nothing, apron=m.skirt("#A83F38", 224, "#F8F0E3", 4), tool=needle), m.LUNGE, size=.88),
    "barber": worker(dict(skin="pale", shirt="#FFFFFF", trousers="#4A4560", hat=one_haircut, hair="#3E2F3A", face=m.handlebar, clothes=pole_apron, tool=razor), PAN),
    "oil-seller": worker(dict(skin="tan", shirt="#8C62C9", trousers="#5F9A4E", boots="#3B4058", hat=bowler, hatColour="#8A4B2E", hair="#E8743B", face=m.grin, clothes=m.lapels, tool=snake_oil), HOP),
    "tumbleweed": tumbleweed,
}


def bus(p):
    """The noon coach. It has never been late, or anything else."""
    p.shadow(150, 524, 136, 14)
    p.solid(chunk("56,176:8 120,170:8 120,206:6 56,206:6"), DARKWOOD, edge=6)
    p.solid(chunk("132,150:6 196,150:6 196,206:4 132,206:4"), tone("#C9714F", .5), edge=6, inside=lambda: p.fill(box(156, 140, 12, 80), "#6B4226"))
    p.solid(oval(222, 188, 22, 18), tone("#D9A86A", .5), edge=5)
    p.solid(chunk("22,204:8 278,204:8 270,226:5 30,226:5"), DARKWOOD, edge=6)
    p.solid("M34 226H266Q276 330 238 430H62Q24 330 34 226Z", RED, edge=13, inside=lambda: (p.fill(box(0, 366, 300, 14), GOLD.top), p.fill("M0 380H300V440H0Z", "#A83F38")))
    for x in (58, 196):
        p.solid(box(x, 250, 46, 62, 8), Tone("#FFFDE0", "#FFE58A", "#FFC24E", "#C9782A"), edge=5)
    p.solid(box(116, 246, 68, 172, 10), WOOD, edge=7)
    p.solid(box(128, 260, 44, 54, 6), ICE, edge=4, line=6)
    p.solid(oval(170, 346, 6), GOLD, edge=1, line=4)
    for x, r in ((66, 56), (232, 60)):
        c = 522 - r
        p.stroke(oval(x, c, r - 8), INK, 25)
        p.stroke(oval(x, c, r - 8), GOLD.bottom, 12)
        for a in range(4):
            dx, dy = (r - 12) * math.cos(a * math.pi / 4), (r - 12) * math.sin(a * math.pi / 4)
            p.stroke(f"M{num(x - dx)} {num(c - dy)}L{num(x + dx)} {num(c + dy)}", INK, 14)
            p.stroke(f"M{num(x - dx)} {num(c - dy)}L{num(x + dx)} {num(c + dy)}", GOLD.top, 5)
        p.solid(oval(x, c, 14), DARKWOOD, edge=3, line=6)


def bus_lit(p):
    """One passenger sleeps in his hat, the other one in his boots."""
    for x in (81, 219):
        halo(p, x, 281, 80, "#FFC24E", 0.6)
    for x in (58, 196):
        p.fill(box(x + 3, 253, 40, 56, 6), p.gradient("#FFF6C8", "#FFC95C"))
    p.fill(box(131, 263, 38, 48, 4), p.gradient("#FFF6C8", "#FFC95C"))
    p.fill("M61 309V303Q66 292 74 290Q70 284 71 276L62 273Q70 268 73 268Q75 256 82 260Q90 255 91 268Q96 268 101 272L92 276Q93 284 89 290Q96 293 101 303V309Z", "#6B3F2E")
    p.fill("M206 309V268H216V296Q232 296 232 309Z", "#6B3F2E")


def high_noon(p, glad):
    """It has been noon here for a hundred and forty years."""
    for i in range(12):
        a = math.radians(i * 30)
        p.solid(f"M{num(32 + 20 * math.cos(a - .2))} {num(32 + 20 * math.sin(a - .2))}L{num(32 + 30.5 * math.cos(a))} {num(32 + 30.5 * math.sin(a))}L{num(32 + 20 * math.cos(a + .2))} {num(32 + 20 * math.sin(a + .2))}Z", tone("#F98B3F", .5), edge=0, line=2.5)
    p.solid(oval(32, 32, 22), Tone("#FFFBE0", "#FFE58A", "#FFC65C", "#E58A2E"), edge=3.5)
    if glad:
        p.stroke("M20 30q4 -5 8 0M36 30q4 -5 8 0", INK, 2.8)
        p.solid("M25 36Q32 39 39 36Q38 45 32 45T25 36Z", tone("#8A3B2A"), edge=0, line=1.6)
    else:
        p.solid(blob("15,25:0 32,27 49,25:0 47,35 38,37 33,30 31,30 26,37 17,35"), m.BLACK, edge=1, line=2)
        p.stroke("M25 43q7 3 13 -1", INK, 2.8)


def bones(p):
    for x, y, w, c in ((0, 60, 130, "#D9683A"), (520, 34, 120, "#D9683A"), (0, 290, 70, "#8E3028"), (570, 320, 70, "#8E3028"), (0, 428, 190, "#D9683A"), (440, 440, 200, "#8E3028")):
        p.fill(box(x, y, w, 14, 7), c, .6)
    bone(p, 40, 112, 40, 28)
    bone(p, 598, 90, 36, -40)
    bone(p, 596, 408, 44, 16)
    p.solid(oval(48, 408, 15), GOLD, edge=3, line=4)


def ruts(p):
    for x, y, w in ((40, 540, 140), (420, 520, 160), (200, 640, 180), (480, 620, 130)):
        p.fill(box(x, y, w, 10, 5), "#C26A38", .6)


HOLE = "M230 1236V960Q230 880 380 880T540 960V1236Z"


if __name__ == "__main__":
    draw("west", far, near, shaft, HOLE, 236, water_tower, None, lamps(("471,953,32,44", "#FFC24E")), {"weed": lambda: thing("worlds/west/weed", 130, 130, weed), "bus": lambda: thing("worlds/west/bus", 300, 540, bus, pivot="0.5 0.030"),
        "bus-lit": lambda: thing("worlds/west/bus-lit", 300, 540, bus_lit, pivot="0.5 0.030"), "birds": lambda: thing("worlds/west/vultures", 300, 170, vultures)})
    draw_all("worlds/west/ores", ORES)
    draw_crew("worlds/west/miners", MINERS)
    draw_cards("west", MINERS, {"tumbleweed": (8, -68, .7), "needle-granny": (4, -112, .7)})
    looks("west", high_noon, far, None, water_tower, "#B2414A", tone("#F2A75E", .4), "#DB7A45", "horseshoe", ("sheriff", "cactus"), ruts, bones)
