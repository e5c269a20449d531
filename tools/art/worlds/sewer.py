#!/usr/bin/env python3
"""Writes the sewer city, assets/art/worlds/sewer, where all that is flushed lives on."""

from stage import *
from crew import *
from looks import looks
import miners as m
import people
from people import pick


def far(p):
    p.fill(box(0, -520, S, 1800), "#0B2326")
    cx, cy = 1000, 1000
    rings = ((1480, "#0C2729"), (1250, "#0E2B2D"), (1060, "#12393A"), (880, "#174A47"), (710, "#1F5F55"), (550, "#2C7862"), (410, "#46976B"))
    luck = random.Random(5)
    for k, (r, c) in enumerate(rings):
        p.fill(oval(cx, cy, r, r * 1.0), mix(c, "#000000", .25))
        p.fill(oval(cx, cy, r - 16), c)
        joint, lit = mix(c, "#04181C", .34), mix(c, "#A6E07A", .12)
        width = r - (rings[k + 1][0] if k + 1 < len(rings) else r - 60)
        rows = 3 if k < 6 else 1
        if k < 6:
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
    # what holds the town up, and drips on it
    def pier():
        p.fill(box(-70, -520, 140, 1700), "#123735")
        p.fill(box(-70, -520, 34, 1700), "#1C4F49")
        for y in range(-480, 1150, 84):
            p.stroke(f"M-70 {y}H70", "#0B2326", 6)
        p.fill(box(-96, 1000, 192, 60, 8), "#1C4F49")
        p.fill(box(-96, 350, 192, 40, 8), "#1C4F49")
    around(p, pier)
    land(p, "100,1090:0 1100,1090:0", "#5B8F62", "#2E5A50", "#2E5A50")
    for x in range(20, S, 80):
        p.stroke(f"M{x} 1104v70", "#244A45", 5)


def shaft(p):
    # the shaft: a pipe that was too big for its purpose
    rust = tone("#CB6C3C", .45)
    p.solid(chunk("24,760 380,720 380,1240 24,1240", 10), rust, edge=12, inside=lambda: [p.stroke(f"M{x} 700V1260", rust.shade, 10) for x in (90, 210)])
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


def near(p):
    stone_ = tone("#6E6A78", .3)
    p.fill(box(-20, 1166, 2040, 360), stops(p, "ground", (0, "#7B7686"), (1, "#58536A")))
    p.fill(box(-20, 1166, 2040, 12), "#B5C98A")
    luck = random.Random(3)
    for j in range(5):
        y, h = 1178 + j * 66 + j * j * 2, 64 + j * 4
        p.stroke(f"M-20 {y}H2020", "#403C54", 6)
        cuts = [70 + (j % 2) * 70 + i * 143 + luck.uniform(-16, 16) for i in range(14)]
        for x, to in zip(cuts, cuts[1:]):
            if luck.random() < .3:
                p.fill(box(x + 6, y + 6, to - x - 12, h - 12, 8), luck.choice(("#8A8496", "#64607A", "#6F8A6A")), .45)
        for x in cuts:
            if x < S - 8:
                p.stroke(f"M{num(x)} {y}V{y + h}", "#403C54", 6)
    for x, w in ((120, 90), (620, 120), (1230, 100), (1560, 140)):
        p.fill(blob(f"{x},1170:0 {x + w},1170:0 {x + w * .9},1196 {x + w * .6},1188 {x + w * .4},1214 {x + w * .2},1190"), "#7FBF4A")
    # the way: nobody swims here twice
    p.solid(box(-30, 1496, 2060, 44, 4), tone("#8A8698", .5), edge=7)
    for x in range(60, S, 125):
        p.stroke(f"M{x} 1500v36", "#4D4963", 6)
    p.fill(box(-20, 1540, 2040, 240), stops(p, "slime", (0, "#5FA82A"), (.25, "#8FDB34"), (1, "#B7F04E")))
    for x, y, w in ((90, 1580, 160), (420, 1610, 220), (820, 1574, 150), (1150, 1624, 240), (1500, 1590, 170), (260, 1690, 260), (700, 1706, 190), (1020, 1690, 160), (1380, 1712, 260), (1760, 1680, 160)):
        p.fill(box(x, y, w, 14, 7), "#DDFB86", .9)
        p.fill(box(x + 30, y + 20, w * .6, 9, 5), "#4F9426", .5)
    for x, y, r in ((360, 1660, 20), (610, 1640, 13), (1310, 1668, 17), (1660, 1640, 22), (930, 1650, 11)):
        p.solid(oval(x, y, r), Tone("#F4FFC8", "#CBF56A", "#9BDD3C", "#5FA82A"), edge=3, line=5)
    # the cut edge: pipes, and what they carry
    below(p, "#1A3136", "#12262C")
    for y, c in ((1850, "#C4693A"), (1944, "#5C8C86"), (2060, "#8A6A9A"), (2180, "#C4693A"), (2300, "#5C8C86")):
        p.solid(box(-30, y - 30, 2060, 60, 4), tone(c, .5), edge=10)
        for x in range(80 if y < 1900 else 200, S - 40, 333):
            p.solid(box(x, y - 40, 34, 80, 6), tone(c, .5), edge=5)
    lip(p, Tone("#F0FFB0", "#B7F04E", "#8FDB34", "#4F9426"), drop=54, step=125)


def house(p):
    """A house of pipes. Rent is paid in corks."""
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


def daylight(p):
    """As much of it as is allowed in."""
    x, y = 1010, 480
    halo(p, x, y, 250, "#FFF7A8", .5, 150)
    p.fill(oval(x, y, 132, 52), "#0A1F22")
    p.fill(oval(x, y + 4, 116, 42), "#FFFBD0")
    for i in range(-3, 4):
        p.stroke(f"M{x + i * 32} {y - 44}V{y + 50}", "#0A1F22", 11)
    p.stroke(f"M{x - 124} {y + 4}H{x + 124}", "#0A1F22", 11)


def light(p):
    p.defs.append('<linearGradient id="ray" x2="0" y2="1"><stop offset="0" stop-color="#FFFBC8" stop-opacity="0.5"/><stop offset="1" stop-color="#F4FF9A" stop-opacity="0"/></linearGradient>')
    for a, b, c, d in ((904, 962, 640, 850), (976, 1040, 900, 1110), (1054, 1114, 1170, 1400)):
        p.fill(f"M{a} 490H{b}L{d} 1420H{c}Z", "url(#ray)")
    halo(p, 1010, 1365, 440, "#FFF7A8", .45, 105)


def duck(p):
    """On his way to the sea since 1987."""
    p.add('<g transform="translate(72 104) scale(1.1)">')
    p.solid(blob("-58,-14:0 -40,-30 -6,-24 6,-40 0,-66 20,-84 46,-76 52,-52 44,-34 54,-10 30,14 -30,14"), YELLOW, edge=7)
    p.solid(blob("44,-62 66,-58 64,-48 46,-46"), tone("#FF8A34", .5), edge=3, line=5)
    p.fill(oval(30, -62, 6), INK)
    p.end()


def swimmer(p):
    """Canvassing."""
    p.add('<g transform="translate(-1098 -1580)">')
    p.solid(blob("1120,1660:0 1126,1618 1160,1606 1176,1622 1190,1604 1222,1612 1250,1636 1340,1640 1362,1660:0"), tone("#4E8F4A", .5), edge=7)
    for x in (1148, 1200):
        p.solid(oval(x, 1614, 19), Tone("#FFFDE0", "#FFF0A0", "#FFD76E", "#C99A3A"), edge=2, line=5)
        p.fill(oval(x + 4, 1615, 5, 13), INK)
    p.fill(oval(1338, 1646, 5) + oval(1322, 1646, 5), INK)
    p.end()


# --- Ores: first what the walls are made of, then what got stuck, then what nobody admits to have flushed

ROCK = "#6A7D74"
SLIME = Tone("#F0FFB0", "#B7F04E", "#8FDB34", "#4F9426")


def mossy_brick(p):
    """Fell out of the ceiling. The ceiling is fine."""
    brick = tone("#C0664A", .45)
    p.add('<g transform="rotate(-4 160 170)">')
    p.solid(chunk("14,108 52,70 308,70 308,212 272,256 14,256", 8), brick, edge=0, inside=lambda: (
        p.fill("M0 108H272L312 66H46Z", brick.lit), p.fill("M272 108L312 66V216L272 260Z", brick.shade),
        [p.fill(oval(x, y, 8, 5), brick.shade, .7) for x, y in ((60, 150), (130, 220), (220, 160), (90, 200), (190, 130))]))
    p.solid(blob("6,100:0 50,62 150,56 312,62:0 296,96 270,120 246,150 222,116 186,112 168,140 146,112 96,114 76,170 52,120 14,124"), tone("#8FCB45", .5), edge=7, line=7)
    p.end()
    eye(p, 116, 190, 15, (.2, 0), 5)
    eye(p, 152, 188, 15, (.2, 0), 5)


def wet_gravel(p):
    """Each stone washed by hand. Nobody asked for it."""
    for text, c in (("60,150 96,110 150,116 168,160 130,190 76,186", "#8A9A92"), ("150,140 178,92 232,100 250,150 210,178 164,174", "#A8A08E"), ("14,236 34,186 86,176 118,214 104,262 40,266", "#7C8FA0"),
                    ("200,256 204,200 252,176 302,204 306,254 250,270", "#8A9A92"), ("96,266 104,206 150,184 206,202 216,260 156,274", "#9C8F88")):
        stone(p, text, c, (0, 4), .6, line=7)
    for x, y, s in ((56, 120, 1), (262, 96, 1.2), (200, 56, .8), (120, 70, 1)):
        p.solid(f"M{x} {y - 22 * s}Q{x + 22 * s} {y + 8 * s} {x} {y + 18 * s}Q{x - 22 * s} {y + 8 * s} {x} {y - 22 * s}Z", ICE, edge=3, line=5)
    p.glint(178, 126, 16)
    p.glint(50, 206, 14)


def rust(p):
    """Once a pipe, now an attitude."""
    t = tone("#C96A38", .45)
    flakes = lambda: [p.fill(chunk(f"{x},{y} {x + 26},{y - 8} {x + 34},{y + 12} {x + 8},{y + 18}", 3), c) for x, y, c in ((70, 140, "#8E4426"), (150, 190, "#E8955A"), (200, 120, "#8E4426"), (110, 220, "#8E4426"), (236, 200, "#E8955A"), (50, 200, "#E8955A"))]
    p.solid(chunk("36,112:10 210,80:10 232,244:10 48,262:10"), t, edge=14, inside=flakes)
    p.solid(oval(224, 160, 62, 92), t, edge=10)
    p.solid(oval(228, 160, 40, 66), Tone(*["#2A1820"] * 4), edge=0, line=7)
    for a in range(7):
        p.solid(oval(225 + 51 * math.cos(a * .9), 160 + 79 * math.sin(a * .9), 7), t, edge=2, line=4)
    p.fill(oval(222, 152, 6) + oval(240, 152, 6), "#FFF3A0")
    p.solid(chunk("30,98:6 74,92:6 80,270:6 36,272:6"), t, edge=8)


def lime_crust(p):
    """The kettle's favourite child."""
    for x, w, h, c in ((78, 70, 120, "#E9E2CC"), (240, 76, 140, "#DDD5C0"), (160, 96, 210, "#F4EEDC")):
        column(p, x, 250, w, h, c)
    for x, y in ((130, 44), (190, 60), (60, 128), (256, 118)):
        p.solid(blob(f"{x - 18},{y} {x - 8},{y - 12} {x + 12},{y - 10} {x + 18},{y + 4} {x + 8},{y + 30} {x - 2},{y + 10} {x - 12},{y + 22}"), tone("#FFFDF0", .6), edge=3, line=5)
    stone(p, "10,268 34,236 110,228 210,230 290,238 312,268", ROCK, (0, 4), .56, line=7)


def chewing_gum(p):
    """Strawberry, 1974. Still some taste left."""
    pink = tone("#FF8FB8", .6)
    for d in ("M70 250Q90 120 60 30", "M160 250Q170 140 190 22", "M250 250Q230 130 270 50"):
        p.stroke(d, INK, 32)
        p.stroke(d, pink.bottom, 20)
        p.stroke(d, pink.lit, 5)
    p.solid(blob("10,256:0 24,190 70,160 116,176 160,146 214,176 262,160 302,200 312,256:0 160,274"), pink, edge=14, inside=lambda: (
        [p.stroke(d, pink.shade, 6, .6) for d in ("M60 200Q90 226 130 210", "M190 216Q230 236 268 214")]))
    p.glint(66, 190, 24, -30)
    p.solid(oval(226, 118, 52), Tone("#FFE3EE", "#FFB3D0", "#FF8FB8", "#D95A8E"), edge=8, line=7)
    p.glint(208, 96, 20)


def soap_stub(p):
    """Clean on all sides, and lonely."""
    p.solid(blob("24,226 22,176 70,142 180,130 280,146 304,190 296,236 220,258 90,258"), tone("#8FD6E8", .7), edge=15, inside=lambda: p.fill(blob("70,176 160,160 262,174 266,200 170,214 76,204"), "#5FB4D0", .5))
    p.stroke("M104 186q16 -10 32 0t32 0t32 0t32 0", "#F1FCFF", 8)
    for x, y, r in ((90, 110, 34), (150, 74, 46), (216, 112, 28), (258, 60, 20), (70, 50, 16), (190, 22, 12)):
        p.fill(oval(x, y, r), "#E2F8FF", .55)
        p.stroke(oval(x, y, r), INK, 6)
        p.glint(x - r * .34, y - r * .4, r * .5)


def hairball(p):
    """It moved. It was probably the water."""
    hair = tone("#8A5A3C", .4)
    p.solid(blob("20,190 6,150:0 44,146 40,90:0 84,104 96,40:0 136,78 170,14:0 190,74 248,46:0 242,104 306,110:0 278,152 312,200:0 272,206 280,262:0 220,250 160,274 100,252 44,264:0 50,222"), hair, edge=12, inside=lambda: [
        p.stroke(d, c, 7) for d, c in (("M60 190Q120 90 220 120T250 220", hair.shade), ("M90 230Q70 130 170 110T270 170", hair.lit), ("M120 246Q160 160 230 200", hair.shade), ("M110 120Q160 70 220 90", hair.lit), ("M70 160Q90 230 180 240", hair.lit))])
    p.add('<g transform="rotate(24 226 80)">')
    p.solid(box(186, 64, 86, 20, 6), tone("#FF8FB8", .5), edge=3, line=6)
    for i in range(6):
        p.solid(box(190 + i * 13, 80, 8, 34, 3), tone("#FF8FB8", .5), edge=1.5, line=4)
    p.end()
    eye(p, 128, 168, 17, (.2, .1), 5)
    eye(p, 172, 166, 13, (.2, .1), 5)


def rubber_duck(p):
    """Million-year-old rubber."""
    stone(p, "8,232 24,130 92,96 220,92 296,134 312,232 268,270 52,270", ROCK, (2, 10), .8)
    p.solid(blob("70,206:0 62,160 92,140 132,152 146,118 132,86 150,44 196,32 236,54 238,96 222,124 246,160 236,206:0 206,226 104,226"), YELLOW, edge=10)
    p.solid(blob("226,68 270,76 266,94 224,98"), tone("#FF8A34", .5), edge=4, line=6)
    eye(p, 198, 70, 13, (.3, 0), 4)
    p.solid(blob("98,172:0 132,158 168,176 150,200 116,200"), YELLOW, edge=5, line=6)
    p.solid(blob("24,226:0 60,204 100,222 150,212 210,226 262,206 298,228:0 280,262 240,246 200,264 150,250 96,266 46,254"), SLIME, edge=6, line=6)


def lost_ring(p):
    """She said yes. Then she did the dishes."""
    stone(p, "6,246 30,196 100,176 220,178 290,198 314,246 262,272 58,272", ROCK, (0, 8), .68)
    p.stroke(oval(160, 166, 66), INK, 42)
    p.stroke(oval(160, 166, 66), GOLD.bottom, 27)
    p.stroke("M104 132A66 66 0 0 1 150 101", GOLD.lit, 9)
    gem(p, 160, 66, 50, "#6FD3F2", 8, 7)
    p.glint(142, 46, 20)
    stone(p, "60,274 76,232 130,222 196,224 246,236 262,274", ROCK, (0, 5), .6, line=7)


def bath_plug(p):
    """Do not pull."""
    rings = "M160 140C160 100 120 96 120 66S170 30 214 44"
    p.stroke(rings, INK, 19)
    p.add(f'<path d="{rings}" fill="none" stroke="{STEEL.top}" stroke-width="11" stroke-dasharray="2 16"/>')
    p.solid(chunk("38,178:22 282,178:22 256,250:12 64,250:12"), tone("#4A4F66", .4), edge=13)
    p.solid(oval(160, 174, 124, 36), tone("#6B7088", .4), edge=7)
    p.stroke(oval(160, 152, 18, 22), INK, 18)
    p.stroke(oval(160, 152, 18, 22), STEEL.top, 8)
    p.solid(chunk("206,24:6 300,36:6 292,92:6 198,80:6"), RED, edge=5, line=7)
    p.stroke("M222 46L280 53M219 62L258 67", WHITE, 7)
    p.solid(blob("20,268:0 60,244 120,256 200,244 262,258 302,268:0 160,276"), SLIME, edge=4, line=6)


def fishbone(p):
    """All the good bits had other plans."""
    white = tone("#F4EEDC", .6)
    stone(p, "8,250 36,204 110,190 216,192 286,206 314,250 262,272 58,272", ROCK, (0, 8), .66)
    p.add('<g transform="rotate(-26 160 130)">')
    for x, h in ((112, 50), (146, 62), (180, 54), (212, 40)):
        d = f"M{x - 14} {130 - h}Q{x + 8} {130 - h * .5} {x} 130Q{x + 8} {130 + h * .5} {x - 14} {130 + h}"
        p.stroke(d, INK, 21)
        p.stroke(d, white.top, 10)
    p.stroke("M70 130H250", INK, 25)
    p.stroke("M70 130H250", white.top, 13)
    p.solid(blob("236,130 292,74:0 284,130 292,186:0"), white, edge=6, line=7)
    p.solid(blob("2,132 34,86 88,82 96,130 88,178 34,178"), white, edge=8)
    p.fill(oval(52, 116, 10), INK)
    p.stroke("M8 142L34 140", INK, 6)
    p.end()


def slime_pearl(p):
    """The oyster would like to stay anonymous."""
    shell = tone("#8C6FB8", .5)
    p.solid(blob("24,150:0 20,70 70,26 160,10 250,26 300,70 296,150:0 160,182"), shell, edge=12, inside=lambda: [p.stroke(f"M160 190L{x} 0", shell.shade, 7, .7) for x in (10, 64, 112, 160, 208, 256, 310)])
    p.fill(oval(160, 150, 120, 34), "#3B2550")
    p.solid(blob("24,160:0 90,190 230,190 296,160:0 292,226 220,264 100,264 28,226"), shell, edge=12, inside=lambda: [p.stroke(f"M160 280L{x} 150", shell.shade, 7, .6) for x in (20, 90, 160, 230, 300)])
    p.solid(oval(160, 142, 50), SLIME, edge=9)
    p.glint(142, 120, 22)
    p.solid(blob("70,178:0 110,170 210,170 252,178:0 242,214 222,192 196,228 172,194 140,212 112,192 88,206"), SLIME, edge=4, line=6)


def false_teeth(p):
    """Still biting. It's nothing personal."""
    gum, white = tone("#F0708A", .5), tone("#FFFBF0", .7)
    def row(y, sign):
        for i in range(6):
            h = (46, 54, 58, 58, 54, 46)[i]
            p.solid(box(58 + i * 34.5, y if sign > 0 else y - h, 32, h, 10), white, edge=5, line=6)
    p.solid(blob("30,110 44,52 110,22 210,22 276,52 290,110 260,112 60,112"), gum, edge=10)
    p.solid(blob("30,196 60,190 260,190 290,196 280,246 210,270 110,270 40,246"), gum, edge=10)
    p.fill(blob("52,104 268,104 262,200 58,200"), "#5A2036")
    row(98, 1)
    row(214, -1)
    p.glint(88, 52, 26, -25)
    p.stroke("M6 128l18 10M2 160h20M314 128l-18 10M318 160h-20", YELLOW.top, 8)


def wedding_cake(p):
    """The ring is further up the pipe."""
    cream = tone("#FFF6EA", .7)
    for x, y, w, h in ((160, 262, 280, 74), (160, 190, 200, 66), (160, 128, 124, 56)):
        p.solid(box(x - w / 2, y - h, w, h, 12), cream, edge=9)
        n = round(w / 34)
        p.solid(f"M{x - w / 2} {y - h + 10}" + f"q{num(w / n / 2)} 34 {num(w / n)} 0" * n + f"V{y - h}H{x - w / 2}Z", tone("#FF9CC2", .6), edge=4, line=6)
    for x, c in ((140, "#3B4058"), (178, "#FFFFFF")):
        p.solid(chunk(f"{x - 14},74 {x - 9},36 {x + 9},36 {x + 14},74", 5), tone(c, .4), edge=3, line=5)
        p.solid(oval(x, 24, 12), tone("#F9C9A2", .5), edge=2, line=5)
    p.solid(blob("226,116:0 250,112 264,140 256,176 238,150"), SLIME, edge=3, line=6)
    p.solid(blob("18,206:0 60,196 84,208 70,236 52,220 38,256 24,230"), SLIME, edge=3, line=6)


def golden_tap(p):
    """Drips diamonds on public holidays."""
    stone(p, "20,266 34,196 110,172 220,176 292,206 300,266", ROCK, (0, 8), .7)
    tube(p, "M132 206V112Q132 78 170 78H206Q244 78 244 124V138", "#FFC23D", 46)
    p.solid(box(100, 186, 64, 28, 8), GOLD, edge=5)
    p.solid(box(214, 130, 60, 24, 8), GOLD, edge=5)
    p.stroke("M156 74V40", INK, 24)
    p.stroke("M156 74V40", GOLD.top, 12)
    p.solid(box(92, 14, 128, 28, 13), RED, edge=6)
    p.solid("M244 164Q268 204 244 224Q220 204 244 164Z", SLIME, edge=4, line=6)
    p.glint(122, 120, 26, -80)


def message_in_a_bottle(p):
    """It says: please do not flush bottles."""
    p.add('<g transform="translate(12 12) scale(0.93 0.95)">')
    p.add('<g transform="rotate(-24 160 150)">')
    glass = "M20 100H176Q200 100 214 122L232 134H296V180H232L214 192Q200 214 176 214H20Q4 214 4 196V118Q4 100 20 100Z"
    p.fill(glass, "#8FE0B4", .65)
    p.solid(chunk("34,126:5 164,120:5 168,190:5 38,196:5"), PAPER, edge=6, line=6)
    p.stroke("M56 142L146 138M56 158L148 154M58 174L114 172", "#8E86A8", 6)
    p.stroke(glass, INK, 8)
    p.stroke("M24 116H168", WHITE, 9, .9)
    p.solid(box(284, 132, 40, 50, 8), WOOD, edge=6, line=7)
    p.end()
    p.solid(blob("4,260:0 40,226 90,240 140,222 200,240 250,220 300,236 316,262:0 160,274"), SLIME, edge=8)
    p.end()


def piano(p):
    """The plumber who got it in has left no instructions."""
    black = tone("#4A4560", .5)
    p.solid(chunk("34,30:8 286,30:8 286,250:5 34,250:5"), black, edge=12)
    p.solid(chunk("56,52:5 264,52:5 264,112:5 56,112:5"), black, edge=5, line=6)
    p.solid(chunk("112,62 204,58 208,112 116,112", 3), PAPER, edge=4, line=5)
    p.stroke("M128 76H190M128 90H190", INK, 3.5)
    p.fill(oval(140, 78, 5) + oval(166, 90, 5) + oval(182, 74, 5), INK)
    p.solid(chunk("14,134:5 306,134:5 306,172:5 14,172:5"), PAPER, edge=6, inside=lambda: (
        [p.stroke(f"M{14 + i * 22.5} 130V180", INK, 3.500) for i in range(14)], [p.fill(box(30 + i * 22.5, 130, 12, 26), INK) for i in range(12) if i % 7 not in (2, 6)]))
    p.solid(chunk("6,168:4 314,168:4 314,190:4 6,190:4"), black, edge=5)
    for x in (44, 252):
        p.solid(box(x, 186, 24, 82, 5), black, edge=5, line=7)
    p.solid(blob("200,18:0 240,10 306,20 304,66 284,52 268,96 250,50 226,60 212,36"), SLIME, edge=5, line=6)


def submarine(p):
    """Looking for the sea. Has been told: left."""
    p.add('<g transform="translate(14 10) scale(0.93 0.95)">')
    p.stroke("M176 60V22H214", INK, 25)
    p.stroke("M176 60V22H214", YELLOW.bottom, 12)
    p.solid(chunk("122,56:12 206,56:12 218,118:5 108,118:5"), YELLOW, edge=8)
    p.solid(blob("14,116:0 -2,92 22,86 44,128 44,196 22,238 -2,232 14,206:0"), RED, edge=6)
    p.solid(blob("26,164 76,110 170,98 264,112 308,162 264,216 170,230 76,216"), YELLOW, edge=15, inside=lambda: p.fill(blob("0,200 170,196 330,190 300,240 160,250 40,240"), "#E5604D"))
    for x in (104, 172, 240):
        p.solid(oval(x, 158, 25), STEEL, edge=4, line=6)
        p.solid(oval(x, 158, 15), ICE, edge=2, line=5)
    p.fill(oval(168, 158, 4, 6) + oval(180, 158, 4, 6), INK)
    p.solid(blob("2,262:0 50,230 100,246 170,232 240,248 290,230 318,262:0 160,276"), SLIME, edge=7)
    p.end()


def royal_throne(p):
    """Where kings think."""
    p.add('<g transform="translate(8 26) scale(0.9)">')
    white = Tone("#FFFFFF", "#F8F6FF", "#D9D5EC", "#9A92BC")
    p.solid(chunk("84,28:10 236,28:10 230,122:8 90,122:8"), white, edge=10)
    p.solid("M74 34L62 -2L104 18L160 -14L216 18L258 -2L246 34Z", GOLD, edge=6, line=7)
    p.solid(chunk("110,182:5 210,182:5 224,268:10 96,268:10"), white, edge=9)
    p.solid("M42 134H278Q276 214 206 222H114Q44 214 42 134Z", white, edge=12)
    p.solid(oval(160, 134, 124, 30), RED, edge=8)
    p.solid(oval(160, 134, 82, 15), Tone(*["#3B2550"] * 4), edge=0, line=6)
    p.solid(oval(160, 66, 13), GOLD, edge=3, line=5)
    p.stroke("M250 62V96", INK, 5)
    p.solid(oval(250, 104, 11), GOLD, edge=2, line=5)
    p.end()


def sunken_bank(p):
    """Deposits are still welcome. Withdrawals need a snorkel."""
    p.add('<g transform="translate(10 10) scale(0.94)">')
    t = tone("#A9C4B8", .5)
    p.add('<g transform="rotate(-7 160 180)">')
    p.solid(chunk("40,116 280,116 280,244 40,244", 4), tone("#6F8F88", .4), edge=6)
    for x in (62, 120, 178, 236):
        p.solid(box(x - 14, 118, 30, 130, 4), t, edge=6, line=6)
    p.solid(chunk("16,118:4 160,26:6 304,118:4"), t, edge=10)
    p.solid(oval(160, 86, 23), GOLD, edge=5, line=6)
    p.stroke("M160 74V98M170 78Q150 74 152 84T168 90Q168 98 150 94", GOLD.shade, 4)
    p.end()
    p.solid(blob("0,264:0 20,206 60,222 110,206 150,226 210,204 260,222 304,200 320,262:0 160,280"), SLIME, edge=8)
    for x, y, r in ((70, 186, 10), (100, 60, 8), (276, 176, 12)):
        p.solid(oval(x, y, r), SLIME, edge=2, line=5)
    p.end()


def clean_water(p):
    """The rarest thing down here. It comes with a guard."""
    p.solid("M96 36H224L210 232Q208 250 190 250H130Q112 250 110 232Z", Tone("#FFFFFF", "#E6F8FF", "#B5E8FA", "#6FB8D6"), edge=8, inside=lambda: (
        p.fill("M60 88Q130 70 160 88T260 86V260H60Z", p.gradient("#8FDDF8", "#4CB4E6")), p.fill(blob("90,90 160,82 230,92 160,102"), "#D8F6FF")))
    p.stroke("M124 110L134 220", WHITE, 11, .85)
    for x, y, s in ((258, 50, 22), (58, 84, 16), (262, 160, 13), (50, 190, 11)):
        star4(p, x, y, s, "#FFF3A0")
    p.solid(chunk("36,248:6 284,248:6 300,274:5 20,274:5"), GOLD, edge=6)
    p.solid(chunk("82,244:8 238,244:8 246,258:5 74,258:5"), RED, edge=4, line=6)


def sewer_gold(p):
    """Money doesn't smell, they say. They haven't been here."""
    ingot(p, 84, 88, .94, -128)
    ingot(p, 168, 46, 1.02, -74)
    ingot(p, 244, 90, .94, -40)
    stone(p, "10,214 40,136 110,102 214,100 284,136 312,212 282,262 176,272 44,266", ROCK, (2, 8), .72)
    ingot(p, 124, 190, 1.05, -8)
    ingot(p, 214, 222, .95, 7)
    p.solid(blob("34,140:0 108,98 216,96 290,138:0 276,176 256,144 228,188 202,142 166,152 140,136 112,166 86,138 60,196"), SLIME, edge=6, line=7)


ORES = [mossy_brick, wet_gravel, rust, lime_crust, chewing_gum, soap_stub, hairball, rubber_duck, lost_ring, bath_plug, fishbone, slime_pearl, false_teeth,
        wedding_cake, golden_tap, message_in_a_bottle, piano, submarine, royal_throne, sunken_bank, clean_water, sewer_gold]


# --- Who works there

def rat_head(p, look):
    fur = tone("#8E8296", .45)
    for x, r in ((-34, 24), (12, 21)):
        p.solid(oval(x, -50, r), fur, edge=4, line=5)
        p.fill(oval(x + 2, -48, r * .56), "#F2A0AE")
    p.solid(blob("0,-46 30,-36 50,-8 74,12 66,26 30,36 0,40 -30,34 -46,10 -40,-30"), fur, edge=6)
    p.solid(oval(72, 14, 9, 8), tone("#F07F8A", .5), edge=2, line=4.5)
    dots(p, 16, -8)
    p.solid(box(40, 28, 13, 13, 2), PAPER, edge=1, line=3.5)
    p.stroke("M44 18l-22 6M44 22l-18 12", INK, 3)
    hat = tone("#3F7FD0", .5)
    p.solid("M-36 -30Q-34 -66 4 -66T42 -36Z", hat, edge=4, line=5)
    p.solid(blob("16,-40:0 50,-44 70,-32 40,-26:0"), hat, edge=2, line=4.5)


def rat_tail(p, look, top):
    tube(p, f"M84 {top + 54}C40 {top + 60} 30 {top + 20} 4 {top + 40}", "#F2A0AE", 9, 7)


def plunger(p):
    p.solid(box(-5, -78, 10, 100, 4), WOOD, edge=2, line=5)
    p.solid("M-32 -96Q-30 -64 -10 -62H10Q30 -64 32 -96Q0 -106 -32 -96Z", RED, edge=4, line=5)


def brass_helmet(p, look):
    """Takes it off only to wash. So never."""
    p.solid(oval(2, -4, 60, 58), GOLD, edge=8, line=6)
    p.solid(oval(22, -6, 32), Tone("#C9861F", "#E0982E", "#C97A22", "#9A5A18"), edge=3, line=5)
    p.solid(oval(22, -6, 23), Tone("#D9FFF2", "#8FE0C0", "#4FAF9A", "#357F78"), edge=2, line=4.5)
    dots(p, 12, -6)
    p.solid(oval(-32, -4, 13), GOLD, edge=3, line=5)
    p.solid(box(-46, 44, 96, 17, 8), GOLD, edge=3, line=5)
    p.stroke("M-10 -60V-76", INK, 13)
    p.stroke("M-10 -60V-76", GOLD.top, 6)


def croc_head(p, look):
    """Elected by those who were still there in the morning."""
    green = tone("#5FA84E", .5)
    p.solid(blob("-44,-20 -20,-44 12,-40 40,-20 92,-18 104,-4 100,20 60,28 20,36 -20,38 -46,18"), green, edge=6, inside=lambda: [p.fill(oval(x, y, 4), green.shade) for x, y in ((-30, 4), (-16, 18), (-34, 20), (60, -8), (76, -6))])
    for x in (2, 28):
        p.solid(oval(x, -40, 15), green, edge=3, line=5)
        p.fill(oval(x + 2, -42, 9), "#FFF0A0")
        p.fill(oval(x + 5, -42, 3, 7), INK)
    p.stroke("M18 10L98 6", INK, 5)
    for x in (36, 54, 72, 88):
        p.solid(f"M{x - 6} 9L{x} 22L{x + 6} 8Z", PAPER, edge=0, line=3.5)
    p.fill(oval(94, -10, 3.5), INK)
    p.add('<g transform="translate(-4 -20) scale(0.78)">')
    m.top_hat(p, dict(hatColour="#3B4058"))
    p.end()


def chain_of_office(p, look, top):
    m.tailcoat(p, look, top)
    p.stroke(f"M84 {top}Q112 {top + 60} 142 {top}", INK, 13)
    p.stroke(f"M84 {top}Q112 {top + 60} 142 {top}", GOLD.top, 7)
    p.solid(oval(113, top + 36, 12), GOLD, edge=2, line=4)


def croc_tail(p, look, top):
    p.solid(blob(f"84,{top + 48}:0 40,{top + 62} 6,{top + 94}:0 44,{top + 98} 86,{top + 78}:0"), tone("#5FA84E", .5), edge=5)


def frog_head(p, look):
    """Has been promised. In writing."""
    green = tone("#8CCB45", .55)
    p.solid(blob("0,-36 40,-32 60,-6 54,24 20,40 -16,40 -50,22 -52,-8 -32,-30"), green, edge=6, inside=lambda: p.fill(blob("-30,26 10,30 60,18 50,50 -20,50"), "#E9F5B0"))
    for x in (-16, 32):
        p.solid(oval(x, -40, 20), green, edge=4, line=5.5)
        p.fill(oval(x + 3, -41, 12), WHITE)
        p.fill(oval(x + 6, -40, 6, 8), INK)
    p.solid(blob("20,14:0 32,4 42,8 52,4 60,14:0 42,28"), RED, edge=2, line=4.5)
    p.solid("M-18 -58L-28 -94L-6 -78L8 -100L22 -78L44 -94L34 -58Q8 -66 -18 -58Z", GOLD, edge=4, line=5)


def clipboard_only(p):
    """No tools. He was only asked for a price."""
    p.solid(box(-30, -92, 60, 76, 6), WOOD, edge=3, line=5)
    p.solid(box(-23, -82, 46, 60, 3), PAPER, edge=2, line=4)
    p.stroke("M-14 -68H12M-14 -56H14M-14 -44H4", "#8E86A8", 4)
    p.solid(box(-12, -98, 24, 14, 4), STEEL, edge=2, line=4)
    p.stroke("M-14 -30H14", "#E5483D", 5)


def wrench(p, look, top):
    people.overalls(p, look, top)
    p.solid(box(112, top + 36, 10, 34, 3), STEEL, edge=1, line=3.5)


def fish_head(p, look):
    """Flushed on a Monday. Remembers who."""
    t = tone("#FF8A34", .55)
    p.solid(blob("-34,-24:0 -78,-56 -86,-16 -74,12 -86,42 -40,26:0"), t, edge=4, line=5.5)
    p.solid(blob("-20,-42:0 -8,-78 30,-72 26,-44:0"), t, edge=3, line=5)
    p.solid(blob("0,-50 40,-40 64,-8 52,26 14,44 -24,36 -46,6 -36,-32"), t, edge=7, inside=lambda: (
        [p.stroke(f"M{x} {y}q8 8 0 16", t.shade, 4) for x, y in ((-24, -20), (-10, -6), (-26, 4), (-8, 16), (-20, 26), (4, -24))]))
    eye(p, 22, -12, 16, (.3, .1), 4.5)
    p.stroke("M4 -34L38 -22", INK, 8)
    p.solid(blob("48,10 66,4 68,22 50,30 40,20"), tone("#E5604D", .5), edge=2, line=4.5)


def pigeon_head(p, look):
    """Works nights. Pigeons have no idea it's always night."""
    grey = tone("#8C97B8", .5)
    p.solid(blob("0,-48 34,-38 48,-8 40,24 10,42 -26,36 -44,10 -40,-28"), grey, edge=6, inside=lambda: (p.fill(blob("-50,14 0,20 50,10 50,60 -50,60"), "#7DBF9A"), p.fill(blob("-50,28 0,34 50,24 50,60 -50,60"), "#B583C9")))
    p.solid(blob("40,-8:0 74,4 60,14 38,12:0"), YELLOW, edge=2, line=5)
    p.solid(oval(40, -12, 9, 7), PAPER, edge=1.5, line=4)
    for x in (10,):
        p.solid(oval(x, -12, 13), tone("#FF9A3D", .5), edge=2, line=4.5)
        p.fill(oval(x + 2, -11, 5.500), INK)
    p.stroke("M-4 -19L24 -16", INK, 6)
    p.add('<g transform="translate(-2 -10) scale(0.9)">')
    people.helmet(p, dict(hatColour="#5BC2B0"))
    p.end()


def tail_feathers(p, look, top):
    for y in (40, 54):
        p.solid(blob(f"86,{top + y}:0 40,{top + y + 8} 14,{top + y + 28}:0 50,{top + y + 34} 88,{top + y + 18}:0"), tone("#6F7AA0", .5), edge=4, line=5)


def mushroom(p, look):
    """Dish of the day: not him."""
    p.solid(blob("-78,-18:0 -70,-62 -20,-96 30,-94 76,-58 84,-16:0 40,-4 0,-8 -40,-2"), RED, edge=8, line=6, inside=lambda: [
        p.fill(oval(x, y, r, r * .8), PAPER.top) for x, y, r in ((-44, -44, 14), (4, -72, 15), (46, -44, 13), (0, -28, 9), (-16, -92, 8), (74, -22, 8))])


def ladle(p):
    p.solid(box(-4, -64, 8, 88, 4), STEEL, edge=2, line=4.5)
    p.solid("M-26 -92H26Q24 -58 0 -58T-26 -92Z", STEEL, edge=4, line=5)
    p.solid(oval(0, -92, 26, 8), SLIME, edge=2, line=4.5)


def horned_helmet(p, look):
    """It isn't over until the pipes sing back."""
    p.solid(blob("-40,-10:0 -62,30 -74,70 -54,78 -36,50 -28,10:0"), tone("#F2C95A", .5), edge=4, line=5)
    for s in (-1, 1):
        p.solid(blob(f"{s * 34},-44:0 {s * 66},-50 {s * 74},-92:0 {s * 48},-78 {s * 22},-58:0"), PAPER, edge=4, line=5)
    p.solid("M-46 -16Q-48 -66 2 -66T50 -18Q0 -32 -46 -16Z", GOLD, edge=6, line=5.5)


def aria(p, look, effort):
    p.stroke("M4 -18q8 -8 16 -2M28 -20q8 -6 14 0", "#8A5A2E", 4)
    if effort:
        p.solid(oval(26, 28, 11, 14), tone("#7A3A3A"), edge=0, line=4)
    else:
        m.lips(p, look, effort)


def turtle_head(p, look):
    """The shell is being washed."""
    t = tone("#A4C65A", .5)
    p.solid(blob("0,-42 36,-36 58,-10 54,18 24,34 -4,40 -34,32 -44,4 -34,-30"), t, edge=6, inside=lambda: p.stroke("M-14 14Q-4 26 4 38", t.shade, 4))
    dots(p, 20, -10)
    p.stroke("M24 18Q42 22 54 10", INK, 4)
    cap = tone("#5FC4E0", .5)
    p.solid(blob("-46,-14:0 -52,-50 -16,-76 30,-70 52,-40 50,-20:0 0,-30"), cap, edge=5, inside=lambda: [p.fill(oval(x, y, 5), WHITE) for x, y in ((-30, -36), (-6, -54), (20, -44), (38, -34), (-10, -36))])


def tub(p, look, top):
    white = Tone("#FFFFFF", "#F8F6FF", "#D9D5EC", "#9A92BC")
    for x in (58, 150):
        p.solid(oval(x, top + 86, 11), GOLD, edge=3, line=5)
    p.solid(f"M34 {top + 26}H176Q176 {top + 84} 138 {top + 86}H72Q34 {top + 84} 34 {top + 26}Z", white, edge=7)
    p.solid(box(26, top + 18, 158, 15, 7), white, edge=3, line=5)
    for x, r in ((52, 13), (74, 17), (100, 12), (126, 16), (154, 13)):
        p.solid(oval(x, top + 14, r), ICE, edge=3, line=4.5)


def ghost(p, i):
    """Once a hot bath, on a Sunday, with foam. Cold ever since."""
    sway = 0 if i is None else (14, 10, 2, -8, -12, 2)[i]
    up = 0 if i is None else (0, 4, 10, 14, 16, 6)[i]
    t = Tone("#FFFFFF", "#E2F8FF", "#A9DDF0", "#6FAFCB")
    p.shadow(0, 0, 44 - up, 7)
    p.add(f'<g transform="translate(0 {-18 - up}) rotate({sway} 0 -40)" opacity="0.94">')
    p.solid(blob("0,-168 44,-150 58,-104 56,-50 70,0:0 40,-16 22,4:0 0,-14 -22,4:0 -40,-16 -66,-2:0 -54,-60 -54,-110 -40,-150"), t, edge=9, line=6)
    for x, y, r in ((-30, -160, 16), (-4, -176, 21), (26, -164, 16), (46, -150, 10)):
        p.solid(oval(x, y, r), ICE, edge=3, line=5)
    for x in (4, 32):
        p.fill(oval(x, -112, 7, 11), INK)
        p.fill(oval(x - 2, -116, 2.5, 3.5), WHITE)
    p.fill(oval(20, -84, 9, 12 if i in (4, 5) else 6), INK)
    p.fill(oval(-6, -94, 8, 5) + oval(46, -94, 8, 5), "#FF9CC2", .6)
    turn = 62 if i is None else (100, 88, 40, -16, -48, 30)[i]
    hand = (52, -70) if i is None else ((66, -62), (66, -68), (62, -86), (34, -104), (10, -120), (56, -90))[i]
    held(p, *hand, turn, brush)
    p.solid(oval(*hand, 14), t, edge=4, line=5)
    p.end()


def brush(p):
    p.solid(box(-5, -70, 10, 92, 5), WOOD, edge=2, line=5)
    p.solid(box(-14, -100, 24, 44, 10), WOOD, edge=3, line=5)
    for y in (-94, -83, -72, -61):
        p.solid(box(8, y, 16, 7, 2), PAPER, edge=1, line=3.5)


MINERS = {
    "rat": worker(masked(rat_head, shirt="#E5604D", trousers="#3F7FD0", boots="#FFC23D", behind=rat_tail, tool=plunger) | dict(skin="#8E8296")),
    "diver": worker(masked(brass_helmet, shirt="#4E8F7A", trousers="#3F7566", boots="#6B768E", clothes=m.plain) | dict(skin="tan"), CALM),
    "mayor": worker(masked(croc_head, shirt="#3B4058", trousers="#5B6377", boots="#2F3448", clothes=chain_of_office, behind=croc_tail, tool=m.golden_pick) | dict(skin="#5FA84E"), HACK),
    "frog": worker(masked(frog_head, shirt="#B3264A", trousers="#8CCB45", boots="#8CCB45", clothes=m.uniform) | dict(skin="#8CCB45"), HOP),
    "plumber": worker(dict(skin="pale", shirt="#5FA3C9", trousers="#3F5573", hat=people.cap, hatColour="#CB6C3C", hair="#4A3530", face=m.stubble, clothes=wrench, tool=clipboard_only), CALM),
    "goldfish": worker(masked(fish_head, shirt="#FF8A34", trousers="#CB5A2C", boots="#6B4A3A", clothes=m.plain) | dict(skin="#FF8A34"), AXE),
    "pigeon": worker(masked(pigeon_head, shirt="#8C97B8", trousers="#6F7AA0", boots="#F0708A", clothes=m.vest, behind=tail_feathers) | dict(skin="#8C97B8")),
    "mushroom": worker(dict(skin="#F4E6CF", shirt="#FFFFFF", trousers="#6B667A", hat=mushroom, hair="#6B4226", face=m.handlebar, clothes=m.white_coat, apron=m.napkin, tool=ladle), PAN),
    "singer": worker(dict(skin="pale", shirt="#8C62C9", trousers="#8C62C9", boots="#FFC23D", hat=horned_helmet, hair="#F2C95A", face=aria, eyes=m.lashes, clothes=m.pearls, apron=m.skirt("#8C62C9", 226, None, 14), tool=pick), HACK, size=1.04),
    "turtle": worker(masked(turtle_head, shirt="#A4C65A", trousers="#A4C65A", boots="#7FA03F", clothes=m.nothing, apron=tub, tool=brush) | dict(skin="#A4C65A"), PAN),
    "ghost": ghost,
}


def bus(p):
    """The tub that goes down there. Whoever pulls the plug walks."""
    white = Tone("#FFFFFF", "#F8F6FF", "#D9D5EC", "#9A92BC")
    p.shadow(150, 524, 130, 14)
    p.stroke("M150 400V150", INK, 19)
    p.stroke("M150 400V150", WOOD.top, 9)
    p.solid("M160 166Q262 236 240 352Q200 330 160 338Z", tone("#5FC4E0", .5), edge=7, inside=lambda: [p.fill(oval(x, y, 10), WHITE) for x, y in ((184, 220), (212, 266), (180, 292), (222, 318))])
    p.solid("M140 190Q70 250 84 346Q112 330 140 338Z", tone("#5FC4E0", .5), edge=7)
    p.solid("M114 156Q118 108 150 106T186 156Q150 142 114 156Z", RED, edge=5)
    for x in (78, 222):
        p.solid(oval(x, 494, 27), DARKSTEEL, edge=6)
        p.solid(oval(x, 494, 10), GOLD, edge=2, line=5)
    p.solid("M22 372H278Q280 478 214 484H86Q20 478 22 372Z", white, edge=12)
    p.solid(box(10, 358, 280, 24, 12), white, edge=5)
    for x, r in ((54, 20), (88, 26), (196, 24), (236, 28), (266, 14)):
        p.solid(oval(x, 354, r), ICE, edge=4, line=5.5)
    p.solid(box(118, 410, 66, 36, 6), SLIME, edge=4, line=6)


def bus_lit(p):
    """A night light behind the sail, and who is in the bath already."""
    halo(p, 164, 258, 134, "#FFD76E", 0.5)
    p.fill("M160 166Q262 236 240 352Q200 330 160 338Z", "#FFE9A0", 0.75)
    p.fill("M140 190Q70 250 84 346Q112 330 140 338Z", "#FFD76E", 0.6)
    p.fill("M224 318Q232 290 208 292Q202 296 196 290Q206 262 186 258Q166 260 170 280L158 286L171 290Q174 298 170 306Q172 322 192 324Q214 326 224 318Z", "#4A5A6E", 0.8)
    halo(p, 151, 428, 90, "#A6F04A", 0.6)
    p.fill(box(122, 414, 58, 28, 4), "#D9FF8A")


def grate(p, glad):
    """Where the day comes in, as far as it's allowed to."""
    p.solid(oval(32, 32, 28), tone("#5C8C86", .5), edge=4)
    p.solid(oval(32, 32, 20.5), Tone("#FFFFFF", "#FFFBD0", "#FFF3A0", "#E0C45A"), edge=0, line=2.5)
    if glad:
        p.stroke("M20 30q4 -5 8 0M36 30q4 -5 8 0", INK, 2.8)
        p.solid("M25 37Q32 40 39 37Q38 46 32 46T25 37Z", tone("#8A3B2A"), edge=0, line=1.6)
    else:
        for x in (22, 32, 42):
            p.stroke(f"M{x} 13V51", INK, 6)
            p.stroke(f"M{x} 13V51", "#4FA39A", 2.6)
    p.solid(blob("5,40:0 12,38 22,48 32,46 44,50 54,38 59,40:0 52,56 44,58 40,63 35,58 22,59 18,62 12,54"), SLIME, edge=1.5, line=2.5)


def bubbles(p):
    for x, y, r in ((20, 82, 16), (616, 92, 20), (588, 122, 8), (18, 270, 12), (620, 300, 14), (40, 430, 24), (84, 446, 10), (600, 430, 18), (560, 448, 8)):
        p.solid(oval(x, y, r), Tone("#F4FFC8", "#CBF56A", "#9BDD3C", "#5FA82A"), edge=3, line=4)
    p.solid(blob("180,452:0 192,440 190,424 208,420 220,432 222,446 232,452:0"), YELLOW, edge=3, line=4)


def flags(p):
    for x in range(-30, 700, 130):
        p.stroke(f"M{x} 400L{x + (x - 320) * .3} 700", "#4D4963", 6)
    for y in (500, 560, 616):
        p.stroke(f"M-20 {y}Q320 {y - 50} 660 {y}", "#4D4963", 6)


HOLE = oval(404, 972, 170, 208)


if __name__ == "__main__":
    draw("sewer", far, near, shaft, HOLE, 240, house, daylight, lamps(("366,930,9 400,930,9", "#FFF3A0")), {
        "landmark-lit": lambda: part("worlds/sewer/landmark-lit", LANDMARK, lamps(("1316,1007,38,52 1378,1007,38,52 1378,1139,38,52", "#FFD76E")), scale=0.5),
        "light": lambda: part("worlds/sewer/light", (560, 380, 900, 1100), light, scale=0.5), "duck": lambda: thing("worlds/sewer/duck", 150, 140, duck), "mayor": lambda: thing("worlds/sewer/swimmer", 290, 100, swimmer),
        "bus": lambda: thing("worlds/sewer/bus", 300, 540, bus, pivot="0.5 0.030"),
        "bus-lit": lambda: thing("worlds/sewer/bus-lit", 300, 540, bus_lit, pivot="0.5 0.030"),
        "drip": lambda: thing("worlds/sewer/drip", 40, 70, lambda p: p.solid("M20 4Q38 40 20 64Q2 40 20 4Z", SLIME, edge=3, line=5))})
    draw_all("worlds/sewer/ores", ORES)
    draw_crew("worlds/sewer/miners", MINERS)
    draw_cards("sewer", MINERS, {})
    looks("sewer", grate, far, daylight, house, "#0B2326", tone("#7B7686", .4), "#B7F04E", "rubber-duck", ("rat", "diver"), flags, bubbles)
