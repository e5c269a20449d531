#!/usr/bin/env python3
"""Writes west."""

from stage import *


def west_far(p):
    p.fill(box(0, 0, S, S), stops(p, "sky", (0, "#A83A4C"), (0.2, "#DE5540"), (0.36, "#F98B3F"), (0.5, "#FFC65C"), (0.58, "#FFE190"), (1, "#FFE190")))
    halo(p, 930, 800, 560, "#FFF0A0", .7)
    p.fill(oval(930, 800, 250), "#FFF6C4")
    p.fill(oval(930, 800, 232), stops(p, "sun", (0, "#FFFBE0"), (1, "#FFDF7A")))
    for x, y, w in ((240, 420, 420), (1180, 380, 480), (560, 560, 300), (1250, 640, 360), (60, 690, 380)):
        p.fill(box(x, y, w, 26, 13), "#FFD08A", .55)
        p.fill(box(x + w * .25, y - 20, w * .4, 26, 13), "#FFD08A", .55)
    for x, y, s in ((760, 520, 1), (850, 480, .7), (690, 590, .6)):
        p.stroke(f"M{x - 44 * s} {y - 14 * s}Q{x - 18 * s} {y - 26 * s} {x} {y}Q{x + 18 * s} {y - 26 * s} {x + 44 * s} {y - 14 * s}", "#8E3340", 10 * s)
    # tables, and one that is taken
    def mesa(x, w, y, c, dark, lit):
        p.fill(chunk(f"{x},{y}:10 {x + w},{y}:10 {x + w + 16},{y + 130}:6 {x + w + 60},1120:0 {x - 60},1120:0 {x - 16},{y + 130}:6"), c)
        p.fill(chunk(f"{x + w * .66},{y}:4 {x + w},{y}:10 {x + w + 16},{y + 130}:6 {x + w + 60},1120:0 {x + w * .7},1120:0 {x + w * .6},{y + 110}:6"), dark)
        p.fill(box(x + 4, y + 2, w * .62, 10, 5), lit)
        p.fill(box(x - 6, y + 56, w * .6, 9, 4), dark, .7)
    mesa(1180, 150, 720, "#E2703F", "#CB5840", "#FFB06A")
    mesa(430, 190, 690, "#E2703F", "#CB5840", "#FFB06A")
    mesa(1640, 240, 760, "#E2703F", "#CB5840", "#FFB06A")
    mesa(60, 250, 800, "#CE5638", "#B0443C", "#F79A58")
    mesa(1390, 130, 850, "#CE5638", "#B0443C", "#F79A58")
    land(p, "-60,1010:0 300,1000 560,1030 900,1010 1200,1034 1600,1006 2060,1020:0", "#E98A4A", "#C25A3C", "#C25A3C")
    # main street, seen from the back, which is cheaper
    x = 560
    for i, (w, h) in enumerate(((120, 120), (150, 190), (104, 140), (170, 160), (110, 210), (130, 130))):
        c = ("#9C4038", "#AB4A3A", "#8E3838")[i % 3]
        p.fill(box(x, 1100 - h, w - 8, h), c)
        p.fill(chunk(f"{x - 8},{1100 - h - 34} {x + w * .24},{1100 - h - 34} {x + w * .3},{1100 - h - 62} {x + w * .64},{1100 - h - 62} {x + w * .7},{1100 - h - 34} {x + w},{1100 - h - 34} {x + w},{1110 - h} {x - 8},{1110 - h}", 4), mix(c, "#FFB06A", .22))
        for a in range(2):
            p.fill(box(x + 22 + a * (w - 76), 1100 - h + 36, 26, 36, 3), "#FFD97A")
        x += w
    land(p, "-60,1100:0 400,1090 900,1104 1400,1088 2060,1100:0", "#F7AE62", "#DE8146", "#DE8146")


def west_shaft(p):
    # the shaft: red rock, black hole, four beams and a prayer
    stone(p, "-60,1236 -60,760 60,640 220,590 380,620 520,720 590,860 640,1060 660,1236", "#C9583A", (-10, 30), .76, 26, line=8)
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


def west_near(p):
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
        x, y = luck.uniform(0, 2000), luck.uniform(1530, 1750)
        p.fill(oval(x, y, luck.uniform(8, 16), 6), luck.choice(("#E5955A", "#9C4D2C")))
    # the walk: planks that creak in A minor
    for x in range(-20, 2020, 92):
        p.solid(box(x, 1470 + luck.uniform(-3, 3), 88, 44, 5), luck.choice((WOOD, tone("#B97E4E", .4))), edge=5, line=5)
    # a skull who took the short cut
    p.solid(blob("700,1660 712,1630 752,1626 766,1650 756,1676 748,1704 720,1704 712,1680"), PAPER, edge=6)
    for d in ("M708 1640Q670 1640 660 1600", "M760 1636Q800 1634 806 1594"):
        p.stroke(d, INK, 24)
        p.stroke(d, PAPER.top, 13)
    p.fill(oval(724, 1654, 8, 10), INK)
    p.fill(oval(746, 1654, 8, 10), INK)
    # the cut edge: layers, bones, somebody's savings
    p.fill(box(-20, 1765, 2040, 260), "#B5462F")
    for y, c in ((1820, "#D9683A"), (1872, "#A33A30"), (1920, "#E8894A"), (1970, "#8A3030")):
        p.fill(blob(f"-60,{y}:0 300,{y + 10} 700,{y - 8} 1100,{y + 8} 1500,{y - 8} 2060,{y}:0", closed=False) + "V2010H-60Z", c)
    lip(p, tone("#D87E44", .6))
    p.shadow(340, 1236, 350, 22)
    west_shaft(p)
    inside(p, 'west')
    # water tower: the only thing in town that isn't dry, and it leaks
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


def saguaro(p, x, y, s, hat=False):
    green = tone("#5E9A4E", .5)
    p.add(f'<g transform="translate({x} {y}) scale({s})">')
    p.shadow(0, 0, 60, 10)
    for d in ("M0 -90H-58V-160", "M0 -130H54V-210"):
        p.stroke(d, INK, 46)
        p.stroke(d, green.bottom, 34)
        p.stroke(d, green.lit, 6)
    p.solid("M-30 0V-250Q-30 -284 0 -284T30 -250V0Z", green, edge=9, inside=lambda: [p.stroke(f"M{a} -280V0", green.shade, 5, .7) for a in (-8, 12)])
    if hat:
        from miners import cowboy
        p.add('<g transform="translate(4 -246) scale(0.86)">')
        cowboy(p, dict(hatColour="#B57E4C", shirt="#E5604D"))
        p.end()
    p.end()


