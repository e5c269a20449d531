#!/usr/bin/env python3
"""Writes sewer."""

from stage import *


def sewer_far(p):
    p.fill(box(0, 0, S, S), "#0B2326")
    cx, cy = 960, 1000
    rings = ((1250, "#0E2B2D"), (1060, "#12393A"), (880, "#174A47"), (710, "#1F5F55"), (550, "#2C7862"), (410, "#46976B"))
    luck = random.Random(5)
    for k, (r, c) in enumerate(rings):
        p.fill(oval(cx, cy, r, r * 1.0), mix(c, "#000000", .25))
        p.fill(oval(cx, cy, r - 16), c)
        joint, lit = mix(c, "#04181C", .34), mix(c, "#A6E07A", .12)
        width = r - (rings[k + 1][0] if k + 1 < len(rings) else r - 60)
        rows = 3 if k < 5 else 1
        if k < 5:
            for j in range(rows):
                rr = r - 16 - width * (j + 1) / rows
                p.stroke(oval(cx, cy, rr + width / rows * .5), lit, 0.1)
                p.stroke(oval(cx, cy, rr), joint, 5)
                n = int(rr / 14)
                for i in range(n):
                    a = math.pi + math.pi * (i + .5 * (j % 2)) / n
                    p.stroke(f"M{num(cx + rr * math.cos(a))} {num(cy + rr * math.sin(a))}L{num(cx + (rr + width / rows) * math.cos(a))} {num(cy + (rr + width / rows) * math.sin(a))}", joint, 4)
    # the glow at the tunnel's end, and the town that lives in it
    p.fill(oval(cx, cy, 350), stops(p, "glow", (0, "#7CC46A"), (.5, "#D5F27A"), (1, "#D5F27A")))
    x = cx - 380
    for i, (w, h) in enumerate(((70, 90), (60, 150), (80, 120), (56, 220), (88, 160), (64, 250), (74, 190), (60, 270), (84, 170), (60, 210), (76, 120), (60, 80))):
        c = ("#3F8A62", "#357A5C", "#48966A")[i % 3]
        p.fill(chunk(f"{x},{1080 - h} {x + w + 1},{1080 - h} {x + w + 1},1110 {x},1110", 14 if i % 2 else 4), c)
        if i % 3 == 1:
            p.stroke(f"M{x + w / 2} {1080 - h}v-34h26", c, 14)
        for a in range(2):
            for b in range(int(h / 44)):
                if luck.random() < .7:
                    p.fill(box(x + 12 + a * (w - 34), 1098 - h + b * 40, 13, 18, 4), "#FFF3A0")
        x += w
    # daylight, as far as it's allowed in
    p.fill(oval(700, 330, 116, 46), "#0A1F22")
    p.fill(oval(700, 334, 102, 38), "#FFFBD0")
    for i in range(-3, 4):
        p.stroke(f"M{700 + i * 28} 290V378", "#0A1F22", 10)
    p.stroke("M590 334H810", "#0A1F22", 10)
    land(p, "-60,1090:0 2060,1090:0", "#5B8F62", "#2E5A50", "#2E5A50")
    for x in range(0, 2000, 70):
        p.stroke(f"M{x} 1104v70", "#244A45", 5)


def sewer_shaft(p):
    # the shaft: a pipe that was too big for its purpose
    rust = tone("#CB6C3C", .45)
    p.solid(chunk("-40,760 380,720 380,1240 -40,1240", 10), rust, edge=12, inside=lambda: [p.stroke(f"M{x} 700V1260", rust.shade, 10) for x in (60, 200)])
    p.solid(oval(400, 970, 226, 268), rust, edge=16, line=8)
    for i in range(14):
        a = math.tau * i / 14 + .2
        p.solid(oval(400 + 200 * math.cos(a), 970 + 240 * math.sin(a), 13), rust, edge=3, line=4.5)
    p.solid(oval(404, 972, 170, 208), Tone(*["#0A1A1E"] * 4), edge=0, line=8)
    halo(p, 420, 1080, 150, "#A6E83A", .55)
    for x, y in ((366, 930), (400, 930)):
        p.fill(oval(x, y, 8), "#FFF3A0")
    p.solid(blob("236,1030:0 262,1120 300,1146 320,1190 352,1186 370,1150 420,1150 440,1206 476,1200 490,1150 548,1120 572,1030:0 590,1130 574,1204 520,1240 300,1240 224,1180"),
            Tone("#F0FFB0", "#B7F04E", "#8FDB34", "#4F9426"), edge=9)


def sewer_near(p):
    stone_ = tone("#6E6A78", .3)
    p.fill(box(-20, 1166, 2040, 360), stops(p, "ground", (0, "#7B7686"), (1, "#58536A")))
    p.fill(box(-20, 1166, 2040, 12), "#B5C98A")
    luck = random.Random(3)
    for j in range(5):
        y = 1178 + j * 66 + j * j * 2
        h = 64 + j * 4
        p.stroke(f"M-20 {y}H2020", "#403C54", 6)
        x = -40 + (j % 2) * 70
        while x < 2020:
            w = luck.uniform(120, 170)
            p.stroke(f"M{num(x)} {y}V{y + h}", "#403C54", 6)
            if luck.random() < .3:
                p.fill(box(x + 6, y + 6, w - 12, h - 12, 8), luck.choice(("#8A8496", "#64607A", "#6F8A6A")), .45)
            x += w
    for x, w in ((120, 90), (620, 120), (1230, 100), (1560, 140)):
        p.fill(blob(f"{x},1170:0 {x + w},1170:0 {x + w * .9},1196 {x + w * .6},1188 {x + w * .4},1214 {x + w * .2},1190"), "#7FBF4A")
    # the way: nobody swims here twice
    p.solid(box(-30, 1496, 2060, 44, 4), tone("#8A8698", .5), edge=7)
    for x in range(40, 2000, 150):
        p.stroke(f"M{x} 1500v36", "#4D4963", 6)
    p.fill(box(-20, 1540, 2040, 240), stops(p, "slime", (0, "#5FA82A"), (.25, "#8FDB34"), (1, "#B7F04E")))
    for x, y, w in ((90, 1580, 160), (420, 1610, 220), (820, 1574, 150), (1150, 1624, 240), (1500, 1590, 170), (260, 1690, 260), (700, 1706, 190), (1020, 1690, 160), (1380, 1712, 260), (1760, 1680, 160)):
        p.fill(box(x, y, w, 14, 7), "#DDFB86", .9)
        p.fill(box(x + 30, y + 20, w * .6, 9, 5), "#4F9426", .5)
    for x, y, r in ((360, 1660, 20), (610, 1640, 13), (1310, 1668, 17), (1660, 1640, 22), (930, 1650, 11)):
        p.solid(oval(x, y, r), Tone("#F4FFC8", "#CBF56A", "#9BDD3C", "#5FA82A"), edge=3, line=5)
    # the mayor
    p.solid(blob("1120,1660:0 1126,1618 1160,1606 1176,1622 1190,1604 1222,1612 1250,1636 1340,1640 1362,1660:0"), tone("#4E8F4A", .5), edge=7)
    for x in (1148, 1200):
        p.solid(oval(x, 1614, 19), Tone("#FFFDE0", "#FFF0A0", "#FFD76E", "#C99A3A"), edge=2, line=5)
        p.fill(oval(x + 4, 1615, 5, 13), INK)
    p.fill(oval(1338, 1646, 5), INK)
    p.fill(oval(1322, 1646, 5), INK)
    # a duck, on his way to the sea since 1987
    p.add('<g transform="translate(640 1640) scale(1.1)">')
    p.solid(blob("-58,-14:0 -40,-30 -6,-24 6,-40 0,-66 20,-84 46,-76 52,-52 44,-34 54,-10 30,14 -30,14"), YELLOW, edge=7)
    p.solid(blob("44,-62 72,-58 70,-48 46,-46"), tone("#FF8A34", .5), edge=3, line=5)
    p.fill(oval(30, -62, 6), INK)
    p.end()
    # the cut edge: pipes, and what they carry
    p.fill(box(-20, 1765, 2040, 260), "#1A3136")
    for y, c in ((1850, "#C4693A"), (1944, "#5C8C86")):
        p.solid(box(-30, y - 30, 2060, 60, 4), tone(c, .5), edge=10)
        for x in range(80 if y < 1900 else 200, 2000, 330):
            p.solid(box(x, y - 40, 34, 80, 6), tone(c, .5), edge=5)
    lip(p, Tone("#F0FFB0", "#B7F04E", "#8FDB34", "#4F9426"), drop=54, step=150)
    p.shadow(380, 1240, 330, 22)
    sewer_shaft(p)
    inside(p, 'sewer')
    # a house of pipes; rent is paid in corks
    x = 1350
    p.shadow(x, 1206, 150, 16)
    teal, copper = tone("#4FA39A", .5), tone("#D9793F", .5)
    p.stroke(f"M{x + 90} 1170V800Q{x + 90} 740 {x + 30} 740H{x - 40}", INK, 66)
    p.stroke(f"M{x + 90} 1170V800Q{x + 90} 740 {x + 30} 740H{x - 40}", copper.bottom, 52)
    p.stroke(f"M{x + 82} 1170V806Q{x + 82} 732 {x + 30} 730H{x - 40}", copper.lit, 9)
    p.solid(box(x - 66, 700, 30, 80, 8), copper, edge=6)
    p.solid(chunk(f"{x - 84},880:26 {x + 64},880:26 {x + 64},1200:6 {x - 84},1200:6"), teal, edge=12, inside=lambda: [p.stroke(f"M{x - 90} {y}H{x + 80}", teal.shade, 8) for y in (960, 1090)])
    p.solid(chunk(f"{x - 102},846:10 {x + 82},846:10 {x + 82},890:10 {x - 102},890:10"), copper, edge=7)
    for wx, wy in ((x - 54, 980), (x + 8, 980), (x + 8, 1112)):
        p.solid(box(wx, wy, 40, 54, 18), Tone("#FFFDE0", "#FFF3A0", "#FFD75E", "#E5A23A"), edge=3)
    p.solid(box(x - 58, 1110, 48, 92, 20), DARKWOOD, edge=4)
    p.solid(oval(x + 90, 1010, 44), RED, edge=6)
    p.fill(oval(x + 90, 1010, 25), INK)
    p.stroke(f"M{x + 56} 1010H{x + 124}M{x + 90} 976V1044", RED.top, 11)
    p.solid(oval(x + 90, 1010, 12), RED, edge=2, line=4)


def sewer_light(p):
    p.defs.append('<linearGradient id="ray" x2="0" y2="1"><stop offset="0" stop-color="#FFFBC8" stop-opacity="0.6"/><stop offset="1" stop-color="#F4FF9A" stop-opacity="0"/></linearGradient>')
    for a, b, c, d in ((606, 664, 680, 860), (676, 722, 900, 1070), (734, 794, 1110, 1390)):
        p.fill(f"M{a} 336H{b}L{d} 1440H{c}Z", "url(#ray)")
    halo(p, 1000, 1350, 470, "#FFF7A8", .55, 110)


