#!/usr/bin/env python3
"""Writes the moon, assets/art/worlds/moon: it is cheese, and everybody was right."""

from stage import *
from crew import *
from looks import looks
import miners as m
import people
from miners import BLACK


def far(p):
    sky(p, (0, "#0D0A26"), (0.26, "#1B1645"), (0.44, "#3E3479"), (0.56, "#7466AE"), (1, "#7466AE"))
    luck = random.Random(4)
    for _ in range(330):
        x, y = luck.uniform(8, S - 8), luck.uniform(-500, 960)
        p.fill(oval(x, y, luck.choice((2.6, 3.2, 4.4, 5.4))), luck.choice(("#FFFFFF", "#FFE9A8", "#CFC4FF")), round(luck.uniform(.4, 1) * (1 - .6 * max(0, y) / 960), 2))
    for x, y, s in ((560, 420, 20), (1330, 330, 24), (1240, 720, 15), (700, 790, 16), (300, 300, 22), (1720, 500, 20), (900, -120, 20), (300, -260, 16), (1500, -60, 18)):
        star4(p, x, y, s)
    halo(p, 1010, 600, 300, "#6FC3FF", 0.55)
    land(p, "-60,980:0 90,930 210,800 300,780 380,840 480,960 640,990 800,940 900,950 1040,990 1180,900 1270,790 1330,800 1420,860 1540,960 1700,930 1850,860 2060,960:0", "#A89CD6", "#8A7DBE", "#6F62A8")
    for x, y, r in ((300, 868, 44), (226, 930, 26), (1290, 880, 50), (1370, 940, 28), (1205, 950, 22), (820, 1000, 30), (1800, 940, 40)):
        p.fill(oval(x, y, r, r * .84), "#5B4E96")
        p.fill(oval(x + r * .16, y + r * .18, r * .8, r * .62), "#7C6EB4")
    land(p, "-60,1060:0 150,1030 330,1070 520,1020 700,1064 900,1040 1100,1074 1300,1030 1500,1066 1700,1030 2060,1070:0", "#CFC5EC", "#B0A5D8", "#9C90C8")
    for x, y, r in ((560, 1090, 60), (1010, 1110, 46), (1500, 1110, 56), (250, 1120, 50), (780, 1126, 30)):
        crater(p, x, y, r, "#7E72B0", "#FFCB52", "#DAD2F2", 0.3)
        p.fill(oval(x + r * .1, y + r * .06, r * .5, r * .1), "#FFE08A")


def home(p):
    """Asleep, with a plaster where the mine is."""
    ex, ey, r = 1010, 600, 168

    def face():
        p.fill(oval(ex, ey, r), stops(p, "sea", (0, "#7FD0FF"), (1, "#2F74CF")))
        for d in (f"{ex - 170},{ey - 60} {ex - 120},{ey - 130} {ex - 40},{ey - 150} {ex - 10},{ey - 100} {ex - 60},{ey - 60} {ex - 50},{ey - 10} {ex - 110},{ey + 20} {ex - 150},{ey}",
                  f"{ex + 40},{ey - 150} {ex + 110},{ey - 130} {ex + 170},{ey - 50} {ex + 130},{ey - 30} {ex + 80},{ey - 70} {ex + 30},{ey - 100}",
                  f"{ex + 10},{ey + 70} {ex + 90},{ey + 50} {ex + 130},{ey + 90} {ex + 70},{ey + 160} {ex},{ey + 150}",
                  f"{ex - 130},{ey + 80} {ex - 80},{ey + 70} {ex - 60},{ey + 120} {ex - 100},{ey + 130}"):
            p.fill(blob(d), "#4FAE63")
            p.fill(blob(d), "#8AD973", extra=' transform="translate(-6 -7)"')
        for x, y, w in ((-120, -96, 120), (30, -34, 130), (-60, 122, 110), (60, 108, 90)):
            p.fill(box(ex + x, ey + y, w, 17, 9), WHITE, 0.85)
        p.fill(f"M{ex + 60} {ey - 190}Q{ex + 150} {ey + 70} {ex - 110} {ey + 190}H{ex + 260}V{ey - 190}Z", "#14154F", 0.36)
        p.stroke(f"M{ex - 72} {ey + 4}q20 18 40 0M{ex + 18} {ey + 4}q20 18 40 0M{ex - 22} {ey + 50}q16 14 32 0", "#17306B", 9)
    clipped(p, oval(ex, ey, r), face)
    p.add(f'<g transform="translate({ex + 74} {ey - 74}) rotate(38)">')
    p.fill(box(-44, -15, 88, 30, 15), "#F6C79B")
    p.fill(box(-14, -15, 28, 30), "#E3A575")
    p.end()
    p.stroke(oval(ex, ey, r), "#CDEBFF", 5, 0.5)


def lander(p):
    # the shaft: somebody's lander, with the floor taken out
    gold = Tone("#FFF1B0", "#FFCE58", "#EE9E2C", "#B8681C")
    for d in ("M250 1060L96 1226", "M520 1060L634 1226"):
        p.stroke(d, INK, 34)
        p.stroke(d, STEEL.bottom, 20)
        p.stroke(d, STEEL.lit, 5)
    for x in (96, 634):
        p.solid(oval(x, 1230, 46, 14), STEEL, edge=5)
    p.solid(chunk("140,890:14 210,800:14 520,800:14 596,890:14 596,1080:14 520,1180:10 210,1180:10 140,1080:14"), gold, edge=12, inside=lambda: (
        [p.stroke(d, gold.shade, 5, .7) for d in ("M210 800L260 900L140 890M260 900L240 1080L140 1080M240 1080L210 1180M520 800L500 890L596 890M500 890L530 1060L596 1080", "M330 800L360 880L500 890M360 880L260 900")],
        p.fill("M210 800L260 900L360 880L330 800Z", gold.lit, .8), p.fill("M500 890L596 890L596 1080L530 1060Z", gold.shade, .45)))
    p.solid(chunk("378,1176:4 574,1176:4 592,1246:6 356,1246:6"), STEEL, edge=7, inside=lambda: [p.fill(f"M{x} 1250l34 -80h26l-34 80Z", "#F7B234") for x in range(340, 600, 56)])
    p.solid("M396 1182V1024Q396 934 476 934T556 1024V1182Z", Tone(*["#17122E"] * 4), edge=0, line=7)
    halo(p, 476, 1010, 96, "#FFC95C", .8)
    p.solid(oval(476, 964, 15), Tone("#FFF", "#FFF6C9", "#FFD76E", "#E5A23A"), edge=2, line=5)
    p.solid(chunk("230,806:10 220,690:50 270,600:60 460,600:60 512,690:50 500,806:10"), PAPER, edge=12, inside=lambda: (
        p.fill(box(200, 740, 340, 26), "#E5604D"), p.fill("M440 590H540V810H470Z", "#9A90C4", .35)))
    p.solid(oval(330, 680, 46), STEEL, edge=6)
    p.solid(oval(330, 680, 31), Tone("#D6F4FF", "#7CC4EE", "#3D86C4", "#2B5F98"), edge=3, line=5)
    p.glint(318, 666, 20)
    p.stroke("M470 604L520 520", INK, 13)
    p.stroke("M470 604L520 520", STEEL.top, 5)
    p.solid("M470 470Q560 450 590 540Q520 560 470 470Z", STEEL, edge=6)
    p.solid(oval(546, 486, 12), RED, edge=3, line=5)


def surface(p):
    ground(p, "#E4DEF4", "#BDB3DC", "#FBF8FF")
    for x, y, r in ((700, 1226, 62), (1180, 1214, 46), (430, 1330, 76), (1420, 1318, 84), (760, 1420, 54), (1230, 1404, 40), (160, 1250, 60), (1700, 1250, 70), (1000, 1420, 26)):
        crater(p, x, y, r, "#8D81B8", "#A79CCC", "#F6F2FF")
    # small step marks
    for i in range(7):
        p.fill(oval(520 + i * 40, 1400 + (i % 2) * 20, 12, 7), "#9488BE", 0.8)
    # the way: what rolled here had six wheels
    p.fill(box(-20, 1500, 2040, 270), "#A196C8")
    p.fill(box(-20, 1500, 2040, 12), "#8478AE")
    for y in (1580, 1690):
        p.fill(box(-20, y - 26, 2040, 52), "#9084BA")
        for x in range(17, S, 50):
            p.stroke(f"M{x} {y - 18}l16 18l-16 18", "#776BA4", 9)
    luck = random.Random(8)
    for x in range(40, S, 80):
        s = luck.uniform(.8, 1.25)
        stone(p, " ".join(f"{x + a * s:.0f},{1500 + b * s:.0f}" for a, b in ((-30, 12), (-22, -14), (4, -22), (28, -10), (32, 14))), luck.choice(("#D8D0EC", "#C7BDE2")), (2, 5), 0.6, 7, line=5)
    # the cut edge: everybody was right
    below(p, "#F5AE36", "#FFC94A", "#F0A030", "#E08E26")
    for i in range(44):
        x, y, r = 50 + i * 179 % 1900, 1850 + i * 13 + luck.uniform(-20, 20), luck.uniform(20, 44)
        p.fill(oval(x, y, r, r * .9), "#C97E22")
        p.fill(oval(x + r * .14, y + r * .18, r * .82, r * .68), "#E59A30")
    lip(p, tone("#B9AFDA", .6))


def rocket(p, flag=True):
    """For the way home, when the cheese is gone; and a flag that has never seen wind."""
    rx = 1352
    p.shadow(rx, 1204, 130, 16)
    for side in (-1, 1):
        p.solid(blob(f"{rx + side * 40},1010:0 {rx + side * 110},1090 {rx + side * 120},1200:0 {rx + side * 60},1160:0 {rx + side * 36},1170:0"), RED, edge=8)
    p.solid(chunk(f"{rx - 44},1160:6 {rx + 44},1160:6 {rx + 34},1192:4 {rx - 34},1192:4"), DARKSTEEL, edge=5)
    p.solid(f"M{rx - 62} 1164C{rx - 92} 1000 {rx - 74} 800 {rx} 716C{rx + 74} 800 {rx + 92} 1000 {rx + 62} 1164Z", PAPER, edge=13, inside=lambda: (
        p.fill(f"M{rx - 100} 830H{rx + 100}V700H{rx - 100}Z", p.gradient("#F2745C", "#D9503F")), p.fill(f"M{rx + 30} 830H{rx + 100}V700H{rx}Z", "#A93A3D", .6),
        [p.fill(box(rx - 100 + i * 40, 1084 + j * 28, 20, 28), INK, .85) for i in range(5) for j in (0,)], [p.fill(box(rx - 80 + i * 40, 1112, 20, 28), INK, .85) for i in range(5)]))
    p.solid(oval(rx, 910, 40), GOLD, edge=5)
    p.solid(oval(rx, 910, 27), Tone("#D6F4FF", "#7CC4EE", "#3D86C4", "#2B5F98"), edge=3, line=5)
    p.glint(rx - 9, 899, 17)
    if not flag:
        return
    p.stroke("M1190 1190V1050", INK, 13)
    p.stroke("M1190 1190V1050", STEEL.lit, 5)
    p.solid(chunk("1190,1050:2 1274,1054:4 1274,1106:4 1190,1104:2", 3), tone("#FFB84A", .5), edge=5, line=5)
    p.fill(oval(1220, 1070, 7), "#C9782A")
    p.fill(oval(1246, 1086, 9), "#C9782A")


def dog(p):
    """Nobody told her to come back."""
    white, brown = Tone("#FFFFFF", "#F4EFFB", "#CFC5E6", "#9A8CC4"), "#8A6FB0"
    p.add('<g transform="translate(120 96)">')
    for d in ("M-44 14L-78 34L-88 26", "M-30 20L-52 50L-64 48", "M30 18L58 40L70 34", "M18 22L36 52L48 52"):
        p.stroke(d, INK, 22)
        p.stroke(d, white.bottom, 12)
    p.stroke("M-50 -8Q-84 -14 -84 -46", INK, 20)
    p.stroke("M-50 -8Q-84 -14 -84 -46", white.top, 10)
    p.solid(blob("-56,-14 -30,-28 24,-28 46,-14 44,14 18,26 -34,24 -56,10"), white, edge=6, line=6, inside=lambda: p.fill(blob("-40,-40 0,-36 2,-6 -22,4 -44,-10"), brown))
    p.solid(blob("38,-42 60,-56 82,-44 88,-30 108,-24 106,-8 84,-2 56,-4 40,-18"), white, edge=5, line=5.5)
    p.solid(blob("42,-44 60,-50 58,-24 46,-6 32,-14"), tone(brown, 0.4), edge=3, line=5)
    p.fill(oval(106, -20, 7, 6), INK)
    p.fill(oval(78, -30, 4.5, 6), INK)
    p.stroke("M100 -8q-10 6 -18 2", INK, 4)
    p.fill(oval(70, -26, 54), "#BFE6FF", 0.22)
    p.stroke(oval(70, -26, 54), INK, 6)
    p.stroke("M32 -46Q42 -66 64 -70", WHITE, 7, 0.9)
    p.solid(chunk("-20,-34 14,-34 10,-50 -16,-50", 5), RED, edge=3, line=5)
    p.end()


# --- Ores: first stones, then stones that hold something, then the thing itself

ROCK = "#B5AAD2"


def moon_dust(p):
    """Swept up once. By evening it was back."""
    p.solid(blob("6,262:0 30,214 84,178 130,128 176,112 214,146 258,196 304,232 314,262:0 160,272"), tone("#CFC6E6", .7), edge=12, inside=lambda: (
        [p.fill(oval(x, y, r, r * .5), "#9C90C8", .55) for x, y, r in ((90, 226, 20), (170, 178, 17), (226, 228, 23), (150, 240, 14), (60, 244, 10), (196, 138, 9))],
        [p.fill(oval(x, y, 4), WHITE) for x, y in ((120, 190), (196, 206), (150, 150), (250, 214), (76, 206))]))
    p.stroke("M214 168L276 34", INK, 20)
    p.stroke("M214 168L276 34", WOOD.top, 9)
    p.solid(chunk("180,150:8 244,178:8 238,230:4 208,226:4 188,216:4 160,204:4"), YELLOW, edge=6, line=7, inside=lambda: p.stroke("M196 164L178 214M214 170L200 226M230 180L224 232", YELLOW.shade, 5))


def bootprint(p):
    """One small step, and then the other one."""
    stone(p, "10,214 30,120 100,66 208,58 288,112 312,206 268,266 54,268", ROCK, (0, 12), .8)
    p.add('<g transform="translate(164 172) rotate(24)">')
    p.fill(chunk("-30,-74:26 30,-74:26 28,4:8 -28,4:8") + chunk("-26,20:6 26,20:6 26,62:20 -26,62:20"), "#6F639E")
    for y in (-56, -38, -20, -2, 34, 50):
        p.fill(box(-24, y - 6, 48, 9, 3), "#9F94C6")
    p.end()


def grey_pebble(p):
    """Grade: pebble. Colour: yes."""
    p.solid(blob("38,220 30,150 80,88 170,70 258,104 296,176 276,242 200,268 96,264"), tone("#A9A6B8", .6), edge=16, inside=lambda: (
        p.fill(blob("60,150 150,112 270,150 262,166 150,132 66,168"), WHITE, .55), p.fill(oval(222, 216, 12, 8) + oval(96, 214, 9, 6) + oval(176, 190, 7, 5), "#77738C")))
    p.glint(92, 116, 30, -32)
    p.stroke("M236 106Q262 66 250 40", INK, 5)
    p.solid(chunk("222,8:6 292,18:6 286,62:6 234,54:12 212,34:8"), PAPER, edge=4, line=6)
    p.stroke("M240 26L274 31M240 40L262 43", "#8E86A8", 5)


def crater_rim(p):
    """The middle was already gone."""
    stone(p, "8,210 26,156 70,120 160,104 252,118 298,160 314,216 280,262 160,274 40,262", ROCK, (0, 16), .84)
    p.solid(oval(160, 162, 108, 42), Tone("#E8E2F6", "#6F62A8", "#4E4388", "#3B3270"), edge=0, line=7, inside=lambda: p.fill(oval(164, 178, 96, 34), "#5B4E96"))
    p.stroke("M56 152Q90 122 160 120", "#FFFFFF", 7, .8)
    p.stroke("M160 176V58", INK, 14)
    p.stroke("M160 176V58", STEEL.lit, 6)
    p.solid(chunk("164,56:3 236,60:5 218,80:3 236,102:5 164,98:3"), RED, edge=5, line=6)
    p.fill(oval(160, 178, 16, 6), "#2E2660")


def cold_lava(p):
    """Has been told to come back when it's warm."""
    stone(p, "12,236 30,160 76,104 132,58 204,52 260,104 300,178 310,240 268,268 52,268", "#4E4A6E", (4, 12), .76)
    for d in ("M70 250Q60 180 110 150T140 70", "M160 262Q140 210 180 176T206 84", "M246 254Q262 200 224 168"):
        p.stroke(d, "#1E1A3C", 17)
        p.stroke(d, "#6FC6F0", 8)
        p.stroke(d, "#E2F8FF", 3)
    p.solid(blob("44,138:0 110,166 196,168 280,140:0 288,172 200,202 110,200 36,172:0"), RED, edge=6, line=7, inside=lambda: [p.stroke(f"M{x} 130V210", PAPER.top, 10) for x in (72, 122, 172, 222, 266)])
    p.solid(chunk("212,178 252,174 262,244 222,250", 5), RED, edge=5, line=7, inside=lambda: p.stroke("M208 226L270 220", PAPER.top, 10))


def star_sand(p):
    """Somebody small was here, with a bucket."""
    sand = tone("#F4CE86", .7)
    p.solid(blob("4,264:0 34,232 110,222 220,222 290,234 316,264:0 160,274"), sand, edge=8)
    for x, w, top in ((72, 70, 128), (248, 70, 132), (160, 110, 66)):
        p.solid(chunk(f"{x - w * .42},{top} {x + w * .42},{top} {x + w * .56},248 {x - w * .56},248", 5), sand, edge=10, line=7, inside=lambda: [
            p.fill(oval(x + a, b, 4), c) for a, b, c in ((-12, top + 40, "#C98F4A"), (14, top + 64, WHITE), (-4, top + 88, "#C98F4A"), (20, top + 24, WHITE))])
        for k in (-1, 0, 1):
            p.solid(box(x + k * w * .31 - w * .13, top - 22, w * .26, 30, 3), sand, edge=4, line=6)
    for x, y, s in ((160, 142, 30), (74, 176, 15), (246, 184, 15)):
        star4(p, x, y, s)
    p.stroke("M160 46V8", INK, 7)
    p.solid("M162 6L206 20L162 34Z", BLUE, edge=3, line=5)


def moon_cheese(p):
    """The crust is grey so that nobody asks."""
    stone(p, "12,222 24,130 78,52 160,18 240,40 296,116 310,214 262,266 60,268", ROCK, (2, 8), .8)

    def holes():
        for x, y, r in ((128, 150, 23), (196, 132, 17), (176, 200, 27), (232, 194, 15), (106, 206, 14), (150, 104, 9)):
            p.fill(oval(x, y, r, r * .9), "#C9822A")
            p.fill(oval(x + r * .14, y + r * .2, r * .82, r * .66), "#EBA636")
    p.solid(chunk("84,238 70,176 92,112 132,92 152,66 196,84 236,86 252,140 274,190 246,244", 10), Tone("#FFF3B5", "#FFD65E", "#F9B63A", "#CC8426"), edge=10, inside=holes)
    p.glint(116, 122, 22)


def blue_cheese(p):
    """From the far side. One smells why nobody goes."""
    def mould():
        for x, y, r in ((86, 208, 20), (150, 228, 14), (196, 196, 24), (256, 222, 17), (120, 178, 10), (288, 180, 12), (52, 238, 10)):
            p.fill(blob(f"{x - r},{y} {x - r * .3},{y - r * .7} {x + r},{y - r * .2} {x + r * .4},{y + r * .6}"), "#4E86C8")
            p.fill(oval(x - r * .1, y - r * .1, r * .45, r * .3), "#8CC0EE")
        p.fill("M0 168L210 30L330 148L20 172Z", "#FFFDF0")
        for x, y in ((150, 124), (210, 100), (246, 130), (100, 148)):
            p.fill(oval(x, y, 12, 6), "#6FA2D8")
    p.solid(chunk("14,164:10 206,58:14 306,138:10 306,250:12 20,262:12"), Tone("#FFFDF0", "#FBF0CC", "#EBDCA8", "#B9A46A"), edge=9, inside=mould)
    p.stroke("M18 172L304 148", INK, 5, .4)
    for x, y in ((92, 72), (128, 34), (60, 40)):
        p.stroke(f"M{x} {y + 34}q-12 -12 0 -20t0 -20", "#8FC96A", 8, .9)


def fallen_star(p):
    """Made a wish on the way down: not to land."""
    stone(p, "8,236 40,186 110,166 214,166 284,188 314,238 270,270 50,270", ROCK, (0, 8), .7)
    pts = [(160 + (118, 62)[i % 2] * math.cos(math.radians(i * 36 - 78)), 124 + (118, 62)[i % 2] * math.sin(math.radians(i * 36 - 78)), (16, 8)[i % 2]) for i in range(10)]
    p.solid(chunk(" ".join(f"{x:.0f},{y:.0f}:{r}" for x, y, r in pts)), YELLOW, edge=12)
    p.stroke("M120 112l18 14M138 112l-18 14M180 116l18 14M198 116l-18 14M142 156q18 -14 36 2", INK, 7)
    p.add('<g transform="translate(208 76) rotate(30)">')
    p.solid(box(-34, -12, 68, 24, 11), tone("#F0B98C", .6), edge=3, line=5)
    p.end()
    stone(p, "60,272 78,232 130,220 196,226 238,240 250,272", ROCK, (0, 6), .6, line=7)


def frozen_sneeze(p):
    """Bless whoever it was."""
    for x, y, w, h, lean, c in ((160, 216, 54, 190, 0, "#A6E8E0"), (116, 220, 48, 160, -32, "#8FDCF0"), (206, 220, 48, 160, 30, "#B8F0C8"), (80, 236, 40, 78, -62, "#A6E8E0"), (244, 236, 40, 78, 60, "#8FDCF0")):
        prism(p, x, y, w, h, lean, c)
    stone(p, "28,262 52,214 116,196 206,196 270,214 296,262 240,272 80,272", ROCK, (0, 8), .64)
    for x, y, r in ((40, 84, 11), (284, 72, 9), (110, 30, 8), (226, 24, 11)):
        p.solid(oval(x, y, r), tone("#B8F0C8", .7), edge=3, line=5)


def lost_bolt(p):
    """Belongs to something that is still up there."""
    p.add('<g transform="rotate(14 160 150)">')
    p.solid(box(128, 70, 64, 170, 6), STEEL, edge=9, inside=lambda: [p.stroke(f"M120 {y}L200 {y - 14}", STEEL.shade, 8) for y in range(100, 260, 24)])
    p.solid(chunk("84,30:8 118,8:8 202,8:8 236,30:8 236,76:8 202,96:8 118,96:8 84,76:8"), STEEL, edge=10, inside=lambda: (
        p.fill("M202 0V100H240V0Z", STEEL.shade), p.stroke("M118 6V98M202 6V98", STEEL.shade, 4)))
    p.glint(140, 34, 24, 0)
    p.end()
    stone(p, "8,250 34,196 94,176 150,190 226,174 290,196 314,250 266,272 50,272", ROCK, (0, 8), .66)
    p.stroke("M120 198L104 226L120 248M196 194L216 222", INK, 5)


def old_flag(p):
    """Bleached white. By now the moon has surrendered."""
    p.stroke("M92 250L70 12", INK, 20)
    p.stroke("M92 250L70 12", STEEL.top, 9)
    p.solid(blob("76,22:0 140,34 200,14 286,30:0 276,76 292,118 284,142:0 210,128 150,152 88,136:0"), PAPER, edge=9, line=7, inside=lambda: (
        [p.stroke(f"M70 {y}Q150 {y + 22} 210 {y}T300 {y + 6}", c, 13, .55) for y, c in ((48, "#F2A79A"), (84, "#A9C4E8"), (120, "#F2A79A"))]))
    p.solid(chunk("196,62 240,56 246,96 204,102", 4), BLUE, edge=4, line=5)
    p.stroke("M190 70l12 -2M194 90l12 -2M212 50l2 12M230 48l2 12M242 66l10 -2M244 84l10 -2", INK, 4)
    stone(p, "14,254 40,206 104,190 196,196 270,210 306,254 260,272 60,272", ROCK, (0, 8), .66)


def golf_ball(p):
    """Hole in one. The one is the moon."""
    def dimples():
        for j in range(9):
            for i in range(9):
                x, y = 44 + i * 32 + (j % 2) * 16, 14 + j * 28
                d = math.hypot(x - 160, y - 126) / 118
                if d < .95:
                    p.fill(oval(x, y, 9 * (1 - d * .3), 8 * (1 - d * .3)), "#B9BED6", .9)
                    p.fill(oval(x + 2, y + 2.5, 7 * (1 - d * .3), 6 * (1 - d * .3)), "#E9ECF6")
    p.solid(oval(160, 126, 118), Tone("#FFFFFF", "#FBFCFF", "#DCE0EF", "#9AA0C4"), edge=14, inside=dimples)
    p.glint(100, 66, 40, -42)
    stone(p, "4,250 40,208 96,214 130,238 196,238 236,210 286,212 316,250 284,272 34,272", ROCK, (0, 6), .6)


def space_glove(p):
    """Thumbs up. The rest of him is fine, thank you."""
    white = Tone("#FFFFFF", "#F4F2FA", "#D5CFE6", "#9A92BC")
    for x, y in ((206, 96), (212, 126), (208, 156), (196, 184)):
        p.solid(box(x - 90, y - 18, 116, 37, 18), white, edge=7, line=7)
    p.solid(blob("84,98 104,70 118,20 142,8 162,24 158,70 172,92 168,196 92,206 78,160"), white, edge=10, inside=lambda: p.stroke("M150 94Q172 96 176 108", white.shade, 6))
    p.solid(box(78, 196, 122, 30, 10), RED, edge=6, line=7)
    p.fill(oval(128, 34, 14, 11), "#8EA6D8")
    stone(p, "20,262 46,222 110,212 200,214 272,226 302,262 240,272 80,272", ROCK, (0, 6), .6)


def satellite(p):
    """Watched the weather. There was none."""
    def panel(x):
        p.solid(chunk(f"{x},76 {x + 92},76 {x + 92},170 {x},170", 5), tone("#3F6FC8", .5), edge=7, line=7, inside=lambda: (
            [p.stroke(f"M{x + a} 70V180", "#A9DCFF", 5) for a in (31, 61)], [p.stroke(f"M{x} {y}H{x + 100}", "#A9DCFF", 5) for y in (107, 139)]))
    p.add('<g transform="rotate(-9 160 130)">')
    p.stroke("M90 124H230", INK, 20)
    p.stroke("M90 124H230", STEEL.top, 9)
    panel(14)
    panel(214)
    p.solid(chunk("116,74:12 204,74:12 204,186:12 116,186:12"), GOLD, edge=11, inside=lambda: p.stroke("M116 110L160 74L204 120L150 190L116 110M204 120L116 160", GOLD.shade, 5, .6))
    p.stroke("M160 74V46", INK, 9)
    p.solid(blob("112,52:0 122,22 160,14 198,22 208,52:0 160,60"), STEEL, edge=6, line=7)
    p.solid(oval(160, 16, 9), RED, edge=2, line=5)
    p.solid(oval(160, 130, 22), ICE, edge=5, line=6)
    p.glint(154, 122, 13)
    p.end()
    stone(p, "40,264 66,220 126,198 200,198 262,216 284,264 220,273 100,273", ROCK, (0, 6), .6)


def alien_egg(p):
    """Boil for three minutes, then run."""
    green = tone("#8FD65A", .6)
    p.solid("M160 14C236 14 268 130 268 184C268 240 222 262 160 262S52 240 52 184C52 130 84 14 160 14Z", green, edge=16, inside=lambda: [
        p.fill(oval(x, y, r, r * .85), "#5FA83A") for x, y, r in ((96, 110, 20), (228, 134, 22), (178, 232, 18), (86, 214, 22), (150, 50, 12), (216, 86, 11))])
    p.solid(chunk("100,160 128,134 150,150 176,126 196,148 226,134 214,186 192,178 166,198 146,180 118,194", 2), Tone(*["#243A2A"] * 4), edge=0, line=6)
    eye(p, 164, 162, 18, (.1, 0), 0)
    p.glint(104, 72, 32, -60)
    stone(p, "20,272 36,236 96,226 122,250 130,272", ROCK, (0, 4), .5, line=7)
    stone(p, "190,272 200,240 250,226 298,244 306,272", ROCK, (0, 4), .5, line=7)


def moon_rover(p):
    """Parked for fifty years. The ticket is astronomical."""
    p.stroke("M232 130V40", INK, 9)
    p.solid(blob("188,52:0 200,18 232,8 264,18 276,52:0 232,62"), GOLD, edge=7, line=7)
    p.solid(chunk("20,128:10 64,128:6 82,176:8 296,170:10 300,204:10 30,208:10"), STEEL, edge=10)
    p.solid(chunk("96,94:10 150,86:10 160,172:6 104,174:6"), RED, edge=8, line=7)
    p.solid(chunk("166,120:6 216,116:6 220,172:4 168,172:4"), PAPER, edge=6, line=7)
    p.stroke("M30 128L60 84", INK, 9)
    p.solid(oval(62, 80, 13), DARKSTEEL, edge=3, line=5)
    for x in (66, 164, 262):
        p.solid(oval(x, 224, 44), tone("#5B5F78", .4), edge=9, inside=lambda: [p.stroke(f"M{x} 224L{num(x + 50 * math.cos(a))} {num(224 + 50 * math.sin(a))}", "#3B4058", 5) for a in (k * math.pi / 5 for k in range(10))])
        p.solid(oval(x, 224, 18), GOLD, edge=4, line=6)
    p.solid(chunk("178,126 206,122 210,150 182,154", 2), YELLOW, edge=3, line=5)


def comet_tail(p):
    """The front end got away."""
    for d, c in (("M60 220C120 230 210 150 312 6C250 60 180 80 70 130Z", "#5FB8F2"), ("M66 206C130 206 200 130 290 28C220 70 150 100 76 146Z", "#A9E4FF"), ("M74 196C130 190 180 130 250 66C190 90 140 120 84 156Z", "#F1FCFF")):
        p.fill(d, c)
    p.stroke("M60 220C120 230 210 150 312 6C250 60 180 80 70 130", INK, 8)
    for x, y, s in ((262, 140, 16), (212, 200, 12), (180, 36, 14), (290, 200, 9)):
        star4(p, x, y, s, "#FFE08A")
    stone(p, "14,196 30,142 78,116 136,132 164,186 150,242 100,268 44,254", "#7FC8EE", (2, 10), .66)
    p.solid(box(50, 176, 76, 34, 8), RED, edge=4, line=6)
    p.stroke("M62 186H114M62 198H96", WHITE, 5)


def bottled_vacuum(p):
    """Nothing in it, and plenty of that."""
    p.solid(chunk("124,6:8 196,6:8 188,50:4 132,50:4"), WOOD, edge=7, line=7)
    glass = "M130 44H190V78Q190 92 218 106Q252 124 252 162V232Q252 262 222 262H98Q68 262 68 232V162Q68 124 102 106Q130 92 130 78Z"
    p.fill(glass, "#C9EEFF", .55)
    p.fill(glass, p.gradient("#1B1645/0.15", "#1B1645/0.75"))
    for x, y, s in ((112, 150, 9), (210, 140, 12), (160, 118, 7), (226, 246, 8)):
        star4(p, x, y, s)
    p.stroke(glass, INK, 8)
    p.stroke("M90 142Q82 180 88 226", WHITE, 12, .85)
    p.solid(chunk("108,172 220,168 222,226 110,230", 4), PAPER, edge=5, line=6)
    p.stroke("M126 190H180M126 208H204", "#8E86A8", 6)
    p.solid(box(120, 54, 80, 14, 7), STEEL, edge=3, line=5)


def dark_side(p):
    """Bring your own lamp."""
    def halves():
        p.fill("M160 0C90 60 90 210 160 280H0V0Z", "#E9E4F6")
        for x, y, r in ((78, 110, 20), (66, 180, 14), (100, 222, 13)):
            p.fill(oval(x, y, r, r * .9), "#B5AAD2")
        for x, y, r in ((206, 82, 22), (236, 186, 18), (170, 220, 13)):
            p.fill(oval(x, y, r, r * .9), "#1E1A44")
    p.solid(oval(160, 136, 126), Tone("#FFFFFF", "#39326E", "#28225A", "#17133C"), edge=10, inside=halves)
    for x, y in ((186, 138), (218, 138)):
        p.fill(oval(x, y, 8, 10), "#FFE58A")
        p.fill(oval(x + 2, y + 1, 3, 6), INK)
    stone(p, "44,272 70,238 130,228 200,230 256,240 278,272", ROCK, (0, 5), .56, line=7)


def spare_moon(p):
    """Every planet should carry one."""
    t = Tone("#FFFDEB", "#FFEFB0", "#F7D77E", "#C79A48")
    p.solid(oval(160, 138, 122), t, edge=16, inside=lambda: [(p.fill(oval(x, y, r, r * .86), "#E0B45C"), p.fill(oval(x + r * .15, y + r * .2, r * .8, r * .62), "#F0CB78"))
                                                             for x, y, r in ((106, 62, 20), (228, 120, 18), (74, 150, 16), (250, 176, 15), (154, 226, 20))])
    for d in ("M66 66L254 210", "M254 66L66 210"):
        p.stroke(d, INK, 34)
        p.stroke(d, "#E5604D", 20)
        p.stroke(d, "#FFB59E", 5)
    p.solid(box(122, 102, 76, 72, 14), STEEL, edge=8)
    p.solid(oval(160, 138, 18), DARKSTEEL, edge=4, line=5)


def moon_gold(p):
    """Shipped up at great cost, and down again at greater."""
    ingot(p, 84, 88, .94, -128)
    ingot(p, 168, 46, 1.02, -74)
    ingot(p, 244, 90, .94, -40)
    stone(p, "10,214 40,136 110,102 214,100 284,136 312,212 282,262 176,272 44,266", ROCK, (2, 8), .72, inside=lambda: [
        crater(p, x, y, r, "#8D81B8", "#A79CCC", "#F6F2FF", .6) for x, y, r in ((84, 232, 20), (252, 168, 18), (74, 160, 11))])
    ingot(p, 124, 176, 1.05, -8)
    ingot(p, 214, 216, .95, 7)


ORES = [moon_dust, bootprint, grey_pebble, crater_rim, cold_lava, star_sand, moon_cheese, blue_cheese, fallen_star, frozen_sneeze, lost_bolt, old_flag,
        golf_ball, space_glove, satellite, alien_egg, moon_rover, comet_tail, bottled_vacuum, dark_side, spare_moon, moon_gold]


# --- Who works there

SUIT = dict(shirt="#EEF2F8", trousers="#D5DBE6", boots="#8E99B0", clothes=m.space_suit)


def bowl(p, rx=74, ry=70, x=4, y=-8):
    """The glass that keeps the nothing out."""
    p.fill(oval(x, y, rx, ry), "#BFE6F5", .24)
    p.stroke(oval(x, y, rx, ry), INK, 6)
    p.stroke(f"M{x - rx * .72} {y - ry * .3}Q{x - rx * .58} {y - ry * .72} {x - rx * .2} {y - ry * .84}", WHITE, 8, .9)


def fish_bowl(p, look):
    """The fish pays half the rent."""
    m.fringe(p, look)
    p.fill("M-64 -18Q-30 -30 4 -18T72 -18Q70 58 4 58T-64 -18Z", "#4FB8F0", .38)
    bowl(p, 70, 66)
    p.solid(blob("-44,-34 -26,-46 -8,-36 4,-46:0 4,-22:0 -8,-32 -26,-24"), tone("#FF8A34", .5), edge=2, line=4)
    p.fill(oval(-32, -37, 2.8), INK)
    p.solid(box(-34, 46, 76, 16, 8), STEEL, edge=3, line=5)


def cow_head(p, look):
    for a, b in ((-30, -50), (30, -54)):
        p.solid(blob(f"{a - 8},-36:0 {a - 12},-58 {b * .3 + a},-78:0 {a + 12},-54 {a + 10},-36:0"), tone("#E8D2A0", .5), edge=2, line=4.5)
    p.solid(blob("-44,-24 -76,-34 -74,-10 -46,-4"), PAPER, edge=3, line=5)
    p.solid(blob("0,-50 34,-42 48,-12 58,8 56,34 30,46 2,44 -30,34 -46,8 -42,-34"), PAPER, edge=6, inside=lambda: (
        p.fill(blob("-50,-60 -4,-54 -2,-20 -24,-6 -52,-10"), "#4A4560"), p.fill(blob("10,6 70,0 70,56 4,52"), "#FFB3BE")))
    dots(p, 12, -10)
    p.fill(oval(28, 22, 4, 5) + oval(46, 20, 4, 5), INK)
    bowl(p, 78, 72, 6)


def hair_up(p, look):
    """Down is a matter of opinion."""
    hair = tone(look["hair"], .4)
    for d in ("-34,-34:0 -52,-66 -40,-108:0 -22,-80 -10,-44:0", "-14,-44:0 -20,-84 0,-132:0 14,-86 14,-44:0", "10,-44:0 22,-78 44,-112:0 46,-70 36,-36:0"):
        p.solid(blob(d), hair, edge=4, line=5)
    p.solid(blob("-46,2:0 -52,-30 -26,-52 12,-54 44,-36 49,-12:0 26,-28 -4,-26 -28,-8"), hair, edge=5)
    p.solid(blob("-18,-44:0 -34,-62 -40,-44 -30,-36:0"), RED, edge=2, line=4.5)
    p.solid(blob("-18,-44:0 -8,-64 4,-48 -6,-38:0"), RED, edge=2, line=4.5)


def mouse_head(p, look):
    fur = tone("#B9B4C8", .5)
    for x, r in ((-40, 33), (16, 30)):
        p.solid(oval(x, -52, r), fur, edge=5, line=5.5)
        p.fill(oval(x + 3, -49, r * .6), "#F7B4C0")
    p.solid(blob("0,-44 34,-34 56,-6 72,14 62,28 26,38 -6,38 -34,28 -46,4 -38,-30"), fur, edge=6)
    p.solid(oval(70, 12, 9), tone("#F07F8A", .5), edge=2, line=4.5)
    dots(p, 16, -8)
    p.stroke("M36 28q10 -8 18 0M28 14L-2 6M28 20L-2 24", INK, 3.5)


def tape(p, look, top):
    """Still the same. It must be the tape."""
    t = tone("#B9B4C8", .5)
    p.solid(blob(f"70,{top + 20} 106,{top + 8} 146,{top + 20} 162,{top + 46} 140,{top + 72} 106,{top + 76} 74,{top + 70} 58,{top + 46}"), t, edge=5)
    d = f"M58 {top + 44}Q110 {top + 64} 161 {top + 44}"
    p.stroke(d, INK, 21)
    p.stroke(d, YELLOW.top, 12)
    p.stroke(f"M76 {top + 45}v8M90 {top + 49}v8M104 {top + 51}v8M118 {top + 51}v8M132 {top + 49}v8M146 {top + 45}v8", INK, 3)


def mouse_tail(p, look, top):
    tube(p, f"M80 {top + 62}C40 {top + 70} 34 {top + 30} 4 {top + 44}", "#F2A0AE", 9, 7)


def celery(p):
    """Low in fat. It hits like it, too."""
    for x, c in ((-9, "#9CCF6A"), (9, "#B6E07E"), (0, "#C9EE96")):
        p.solid(box(x - 6, -74, 12, 92, 5), tone(c, .5), edge=2, line=4.5)
    for x, y in ((-20, -84), (20, -86), (0, -102)):
        p.solid(blob(f"{x - 16},{y + 10} {x - 12},{y - 10} {x + 2},{y - 14} {x + 15},{y - 4} {x + 12},{y + 12}"), LEAF, edge=3, line=5)


def battery_head(p, look):
    """One per cent, and saving it for the weekend."""
    p.stroke("M0 -48V-74", INK, 8)
    p.solid(oval(0, -80, 10), RED, edge=2, line=4.5)
    p.solid(chunk("-50,-50:18 52,-50:18 56,38:16 -46,38:16"), tone("#C6D2E0", .6), edge=7)
    p.solid(box(-22, -32, 70, 50, 12), Tone(*["#20263A"] * 4), edge=0, line=5)
    p.stroke("M-4 -14h12M22 -14h12", "#F2745C", 6)
    p.stroke(box(-4, -2, 36, 13, 3), "#F2745C", 3.5)
    p.fill(box(-1, 1, 5, 7), "#F2745C")


def cord(p, look, top):
    d = f"M84 {top + 52}C30 {top + 50} 40 {top + 96} 2 {top + 86}"
    p.stroke(d, INK, 13)
    p.stroke(d, "#5B6377", 5)
    p.solid(box(-22, top + 72, 26, 26, 6), YELLOW, edge=3, line=5)
    p.stroke(f"M-22 {top + 79}h-12M-22 {top + 91}h-12", INK, 6)


def sun_hat(p, look):
    straw = tone("#F2C96E", .5)
    p.solid(blob("-34,-30:0 -28,-60 2,-68 30,-60 36,-32:0"), straw, edge=5, inside=lambda: p.fill(box(-50, -48, 110, 12), "#E5604D"))
    p.solid(blob("-64,-28 -30,-40 34,-42 66,-32 40,-20 0,-24 -36,-16"), straw, edge=4)
    bowl(p, 78, 70, 4, -14)


def holiday(p, look, top):
    for x, y, c in ((80, 10, "#FFD257"), (104, 30, "#FF8FB8"), (132, 8, "#FFD257"), (84, 44, "#FF8FB8"), (130, 40, "#FFD257"), (108, 54, "#FFFFFF"), (112, 6, "#FFFFFF")):
        p.fill("".join(oval(x + 6 * math.cos(a), top + y + 6 * math.sin(a), 5) for a in (k * math.tau / 5 for k in range(5))), c)


def beach_towel(p, look, top):
    """He always knows where it is."""
    p.stroke(f"M80 {top + 4}L134 {top + 42}", INK, 8)
    p.solid(box(118, top + 34, 36, 26, 5), BLACK, edge=3, line=5)
    p.solid(oval(138, top + 47, 9), ICE, edge=2, line=4)
    p.solid(blob(f"74,{top - 2}:0 102,{top - 6}:0 104,{top + 54}:0 66,{top + 56}:0"), PAPER, edge=3, line=5, inside=lambda: [p.fill(box(50, top + y, 70, 9), "#4C9BEA") for y in (6, 26, 46)])


def twin(p, i, x, size, look, poses):
    human(look, dict(STAND if i is None else poses[i]), (x, 0), size)(p)


def twins(p, i):
    """He breathes in when she breathes out."""
    a = dict(SUIT, skin="brown", hair="#4A3530", face=people.smile, hat=lambda p, look: (m.fringe(p, look), bowl(p, 66, 62)))
    b = dict(a, shirt="#FFE3A0", trousers="#F2C15E", eyes=m.lashes, back=m.ponytail)
    other = None if i is None else (i + 3) % 6
    twin(p, other, -64, .8, b, PICK)
    d = "M-92 -142C-130 -220 -10 -236 0 -186S20 -216 40 -150"
    p.stroke(d, INK, 14)
    p.stroke(d, "#E5604D", 7)
    twin(p, i, 50, .84, a, PICK)


def trainee(p, look):
    """Will write a report. It will be short, and end with an invasion."""
    skin = tone("#8FD65A", .5)
    p.solid(blob("0,-62 46,-54 62,-16 44,22 14,44 -14,40 -44,16 -54,-22 -40,-52"), skin, edge=6)
    for x, w in ((4, 17), (38, 14)):
        p.solid(blob(f"{x - w},-18 {x},-30 {x + w},-10 {x + w * .6},8 {x - w * .5},8"), Tone(*["#1B1A33"] * 4), edge=0, line=4)
        p.fill(oval(x - 4, -16, 5, 6), WHITE)
    p.stroke("M12 26q10 7 20 0", INK, 4)
    p.add('<g transform="translate(0 -22) scale(0.92)">')
    people.helmet(p, dict(hatColour="#FF9A3D"))
    p.end()


def learner(p, look, top):
    m.vest(p, look, top)
    p.solid(box(90, top + 10, 34, 34, 4), PAPER, edge=2, line=4)
    p.stroke(f"M101 {top + 18}v17h12", "#E5483D", 6)


def wolf_head(p, look):
    """Stands on it, and is looking for it."""
    fur, pale = tone("#7F88A8", .45), "#E6E9F4"
    p.add('<g transform="rotate(-24)">')
    p.solid(blob("-34,-34:0 -44,-84:0 -8,-56 -4,-38:0"), fur, edge=4, line=5)
    p.solid(blob("2,-40:0 12,-86:0 34,-52 30,-32:0"), fur, edge=4, line=5)
    p.solid(blob("0,-48 32,-38 48,-18 84,-6:12 86,10 54,20 40,34 4,44:0 -10,38 -34,46:0 -40,26 -56,24:0 -46,0 -44,-28"), fur, edge=6, inside=lambda: p.fill(blob("30,6 90,-2 90,30 40,44 0,50 -4,30"), pale))
    p.solid(oval(84, -4, 10, 8), BLACK, edge=2, line=4)
    p.stroke("M78 14Q58 24 44 16", INK, 4.5)
    dots(p, 16, -14)
    p.end()


def grey_tail(p, look, top):
    p.solid(blob(f"84,{top + 50}:0 46,{top + 44} 18,{top + 66} 8,{top + 96}:0 46,{top + 98} 82,{top + 76}:0"), tone("#7F88A8", .45), edge=5, inside=lambda: p.fill(oval(14, top + 94, 22), "#E6E9F4"))


def granny_bowl(p, look):
    m.grey_hair(p, look)
    bowl(p, 72, 66)


def knitting(p):
    """Four hundred thousand kilometres. She has done the collar."""
    for lean in (-20, 20):
        p.add(f'<g transform="rotate({lean} 0 10)">')
        p.solid(box(-4, -92, 8, 112, 4), STEEL, edge=2, line=4.5)
        p.solid(oval(0, -94, 8), RED, edge=2, line=4)
        p.end()
    p.solid(chunk("-30,-62 30,-62 26,-14 -26,-14", 6), tone("#5FB8F2", .5), edge=4, line=5, inside=lambda: [p.stroke(f"M-34 {y}" + "l7 7l7 -7" * 5, WHITE, 4, .8) for y in (-52, -38, -24)])


def wool_ball(p, look, top):
    m.shawl(p, look, top)
    p.stroke(f"M136 {top + 96}Q168 {top + 92} 172 {top + 60}", INK, 8)
    p.stroke(f"M136 {top + 96}Q168 {top + 92} 172 {top + 60}", "#5FB8F2", 3.5)


def crescent(p, look):
    """Lived there since the beginning. Then came the mine."""
    t = Tone("#FFFDEB", "#FFEFB0", "#F7D06A", "#C79A48")
    p.solid("M34 -70C-34 -76 -66 -34 -60 6C-54 46 -10 66 36 50C22 42 18 34 20 26L34 20Q40 12 26 8Q10 -2 14 -22Q18 -52 34 -70Z", t, edge=8, line=6, inside=lambda: [p.fill(oval(x, y, r), "#E8BC5C") for x, y, r in ((-38, 12, 8), (-30, -40, 6), (-16, 40, 7))])
    p.fill(oval(0, -16, 5.5, 8), INK)
    p.fill(oval(-1.5, -19, 2, 2.6), WHITE)
    p.stroke("M-10 -32q8 -6 14 0M4 32q8 -6 14 -2", INK, 4.5)
    cap = tone("#5B8FD0", .5)
    p.solid(blob("-62,-20:0 -56,-62 -10,-94 30,-82 40,-64:0 4,-56 -30,-40"), cap, edge=5, inside=lambda: p.stroke("M-50 -90L-30 -20M-16 -100L4 -30", WHITE, 8, .6))
    p.solid(blob("-50,-58:0 -84,-58 -92,-26:0 -74,-38 -58,-34:0"), cap, edge=3, line=5)
    p.solid(oval(-90, -20, 11), PAPER, edge=3, line=5)


def suitcase(p):
    p.stroke("M-16 -40V-26Q-16 -8 0 -8T16 -26V-40", INK, 15)
    p.stroke("M-16 -40V-26Q-16 -8 0 -8T16 -26V-40", DARKWOOD.top, 6)
    p.solid(box(-42, -98, 84, 60, 9), tone("#C9714F", .5), edge=5, line=5.5, inside=lambda: (p.fill(box(-24, -100, 9, 70), "#8A4B2E"), p.fill(box(15, -100, 9, 70), "#8A4B2E")))
    p.solid(oval(0, -70, 11), YELLOW, edge=2, line=4)


MINERS = {
    "goldfish": worker(dict(SUIT, skin="pale", hat=fish_bowl, hair="#B5652F", face=people.moustache, behind=m.rocket_pack, pack="#E5604D")),
    "cow": worker(masked(cow_head, shirt="#FFC94A", trousers="#E59A30", clothes=m.space_suit) | dict(skin="#F8F0E3"), HACK),
    "upward-girl": lambda p, i: m.flier(HOP)(p, dict(skin="tan", shirt="#5FB8F2", trousers="#3F6FC8", boots="#FFC94A", hat=hair_up, hair="#E8743B", face=people.freckles, eyes=m.lashes), i),
    "mouse": worker(masked(mouse_head, shirt="#B9B4C8", trousers="#E5604D", boots="#F2A0AE", clothes=m.nothing, apron=tape, behind=mouse_tail, tool=celery) | dict(skin="#B9B4C8"), PAN),
    "robot": worker(masked(battery_head, shirt="#C6D2E0", trousers="#8E99B0", boots="#5B6377", clothes=m.bolts, behind=cord) | dict(skin="#DCE3EC"), CALM),
    "tourist": worker(dict(skin="pale", shirt="#2FA8C4", trousers="#F2E3C6", boots="#E5604D", hat=sun_hat, hair="#B5652F", face=m.grin, eyes=m.shades, clothes=holiday, apron=beach_towel), PICK),
    "twins": twins,
    "alien": worker(masked(trainee, shirt="#4A5B8F", trousers="#4A5B8F", clothes=learner) | dict(skin="#8FD65A"), AXE),
    "wolf": worker(masked(wolf_head, shirt="#D9573F", trousers="#5B5F8F", clothes=m.plaid, behind=grey_tail) | dict(skin="#7F88A8"), HACK),
    "granny": worker(dict(skin="pale", shirt="#BE7CEB", trousers="#8C62C9", hat=granny_bowl, hatColour="#FF9CCB", hair="#D5DBE6", back=m.bun, face=m.granny, eyes=m.glasses, clothes=m.nothing, apron=wool_ball, tool=knitting), CALM, size=.88),
    "moon-man": worker(masked(crescent, shirt="#8CC7F0", trousers="#8CC7F0", boots="#EF8FA8", clothes=m.stripes("#F8F0E3"), tool=suitcase) | dict(skin="#FFE08A"), PAN),
}


def bus(p):
    """What goes there from the car park. It has a ticket."""
    p.add('<g transform="translate(-1202 -684)">')
    rocket(p, flag=False)
    p.end()
    p.add('<g transform="translate(184 330) rotate(9)">')
    p.solid(box(-21, -28, 42, 56, 4), PAPER, edge=2, line=5)
    p.stroke("M-12 -14H12M-12 -2H12M-12 10H2", "#E5604D", 5)
    p.end()


def bus_lit(p):
    """The cat is in already, and the engine keeps warm."""
    halo(p, 150, 226, 140, "#FFD76E", 0.6)
    p.fill(oval(150, 226, 26), p.gradient("#FFFBE0", "#FFCF5C"))
    p.fill("M133 246Q130 228 136 224L135 209L144 216H156L165 209L164 224Q170 228 167 246Q150 256 133 246Z", "#5A3F4A")
    p.fill(oval(144, 226, 2.6) + oval(156, 226, 2.6), "#FFF3B0")
    halo(p, 150, 512, 120, "#FF9A4A", 0.7)


def cheese_moon(p, glad):
    """From the town it is the moon that says where one goes; the Earth would mean the map."""
    def holes():
        for x, y, r in ((16, 18, 6), (50, 44, 6.5), (42, 12, 4), (14, 46, 4)):
            p.fill(oval(x, y, r, r * .88), "#CF8528")
            p.fill(oval(x + r * .13, y + r * .2, r * .83, r * .65), "#EDA838")
    p.solid(oval(32, 32, 28), Tone("#FFF1B0", "#FFCF55", "#F8B23A", "#C97E22"), edge=4, inside=holes)
    if not glad:
        p.stroke("M20 31q4.5 4.500 9 0M36 31q4.5 4.500 9 0M27 42q5.5 5 11 0", INK, 3.2)
        return
    p.stroke("M18 30q4.500 -5 9 0M37 30q4.500 -5 9 0", INK, 2.6)
    p.solid("M25 37Q32 40 39 37Q38 47 32 47T25 37Z", tone("#8A3B2A"), edge=0, line=1.6, inside=lambda: p.fill(oval(32, 47, 5, 3.5), "#F2745C"))
    p.fill(oval(15, 37, 3.8, 2.5) + oval(49, 37, 3.8, 2.5), "#F2745C", .45)


def cheese_holes(p):
    for x, y, r in ((26, 100, 22), (606, 46, 26), (330, 22, 9), (20, 290, 26), (560, 16, 8), (614, 330, 17), (596, 430, 30), (46, 438, 22), (320, 446, 12)):
        p.fill(oval(x, y, r, r * .88), "#CF8528")
        p.fill(oval(x + r * .13, y + r * .2, r * .83, r * .65), "#EDA838")


def craters(p):
    for x, y, r in ((70, 545, 44), (580, 560, 50), (440, 500, 26), (200, 500, 22), (330, 620, 30), (150, 610, 20)):
        crater(p, x, y, r, "#8D81B8", "#A79CCC", "#F6F2FF")


HOLE = "M396 1182V1024Q396 934 476 934T556 1024V1182Z"


if __name__ == "__main__":
    draw("moon", far, surface, lander, HOLE, 400, rocket, home, lamps(("476,964,14 330,680,30", "#FFD76E"), ("546,486,11", "#FF7A5A")), {"landmark-lit": lambda: part("worlds/moon/landmark-lit", LANDMARK, lamps(("1352,910,26", "#FFD76E")), scale=0.5), "dog": lambda: thing("worlds/moon/dog", 260, 170, dog), "bus": lambda: thing("worlds/moon/bus", 300, 540, bus, pivot="0.5 0.030"),
        "bus-lit": lambda: thing("worlds/moon/bus-lit", 300, 540, bus_lit, pivot="0.5 0.030")})
    draw_all("worlds/moon/ores", ORES)
    draw_crew("worlds/moon/miners", MINERS)
    draw_cards("moon", MINERS, {"twins": (0, -106, .7), "granny": (4, -112, .7)})
    looks("moon", cheese_moon, far, home, rocket,
          "#1B1645", Tone("#FBF8FF", "#E9E3F7", "#BDB3DC", "#BDB3DC"), "#FFC94A", "moon-cheese", ("goldfish", "cow"), craters, cheese_holes)
