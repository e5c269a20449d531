#!/usr/bin/env python3
"""Writes the moon, assets/art/worlds/moon: it is cheese, and everybody was right."""

from stage import *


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
        for x in range(0, S, 50):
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


def rocket(p):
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


HOLE = "M396 1182V1024Q396 934 476 934T556 1024V1182Z"


if __name__ == "__main__":
    draw("moon", far, surface, lander, HOLE, 400, rocket, home, {"dog": lambda: thing("worlds/moon/dog", 260, 170, dog)})
