#!/usr/bin/env python3
"""Writes the ores, assets/art/mine/ores, in the order in which a player meets them.

Each has its own silhouette and its own way to hold its treasure. A new ore is one function here and
its place in PLANET; run the script with names to draw only those.
"""

from rocks import *


# --- Honest work

def stone_(p):
    """Just stone. Somebody has hit it before, and was sorry."""
    stone(p, "62,62 118,18 206,14 274,58 306,142 286,232 214,270 98,270 28,236 12,146", "#98A2B5")
    for turn in (38, -42):
        p.add(f'<g transform="rotate({turn} 212 116)">')
        p.solid(box(168, 102, 88, 28, 13), tone("#F0B98C", 0.6), edge=3, line=5)
        p.end()
    p.fill(oval(212, 116, 12), "#FFE3C4")


def clay(p):
    """Comes with its owner."""
    mound = blob("12,262:0 10,216 34,160 82,140 116,98 172,88 226,112 268,136 302,186 314,240 296,266 160,270 24,266")

    def thumbs():
        for d in ("M40 210Q80 170 128 196", "M60 238Q110 204 168 228", "M206 164Q250 156 284 200", "M190 222Q236 202 290 240"):
            p.stroke(d, "#A8573A", 9, 0.75)
            p.add(f'<g transform="translate(0 8)">')
            p.stroke(d, "#F0AF8A", 4, 0.8)
            p.end()
        p.fill(oval(188, 112, 34, 11), "#8A412C")
    p.solid(mound, tone("#D0805A"), edge=11, line=LINE, inside=thumbs)
    tube(p, "M192 124C198 90 150 84 164 54S206 30 222 36", "#F58FA0", 25, 7)
    for x, y in ((181, 93), (166, 74), (170, 50)):
        p.stroke(f"M{x - 7} {y + 5}L{x + 7} {y - 4}", "#C75D78", 3)
    eye(p, 214, 28, 8, (0.3, 0.1), 3)
    eye(p, 229, 31, 8, (0.3, 0.1), 3)
    p.solid("M152 114Q186 134 224 115Q232 140 188 142Q150 138 152 114Z", tone("#D0805A"), edge=0, line=0)


def coal(p):
    """A heap that blackens whoever looks at it for long."""
    stone(p, "96,116 122,46 190,16 250,52 262,136 180,176", "#4C546D", (2, 10), 0.5, 8)
    stone(p, "10,214 32,138 104,112 164,164 156,254 74,270 20,258", "#434A62", (4, 10), 0.5, 8)
    stone(p, "146,206 190,132 266,120 312,180 302,254 224,272 156,262", "#3B4159", (4, 10), 0.5, 8)
    for x, y in ((60, 152), (226, 150), (158, 50)):
        p.glint(x, y, 22, -30, 0.6)


def copper(p):
    """Green where it has been out in the rain."""
    stone(p, "14,212 40,98 90,34 166,46 226,10 290,70 308,164 282,252 190,270 70,266", "#8F8798", share=0.7)
    vein(p, "40,196:10 78,150:26 120,156:30 158,112:30 206,108:34 244,60:24 262,56:8", "#F08A45")
    vein(p, "104,236:8 134,200:22 172,212:28 214,182:26 270,196:10", "#F08A45")
    vein(p, "150,118:18 132,84:16 138,62:6", "#F08A45")
    for x, y, r in ((88, 158, 10), (214, 106, 13), (190, 206, 11), (140, 92, 7), (244, 74, 7)):
        p.fill(blob(f"{x - r * 1.4},{y} {x - r * .3},{y - r} {x + r * 1.3},{y - r * .4} {x + r},{y + r} {x - r * .7},{y + r * .9}"), "#5CC7A8")


def salt(p):
    """Pink, because it blushes when licked."""
    cube(p, 196, 70, 40, "#F2B7BC", turn=8)
    cube(p, 62, 66, 78, "#FBE6E6")
    cube(p, 10, 180, 44, "#F2B7BC", turn=-5)
    cube(p, 196, 158, 54, "#F9D3D4")
    cube(p, 104, 196, 42, "#FFF4F0", turn=4)


def iron(p):
    """In layers, and with the first screw already in."""
    text = "8,256 22,160 84,118 128,40 214,12 290,54 314,150 304,250 170,272 40,270"

    def bands():
        for i, colour in enumerate(("#8A7482", "#C8623F", "#6C6274", "#E08A55", "#7B6878", "#B5523A", "#645A6C")):
            y = 4 + i * 46
            p.fill(f"M-10 {y + 70}Q90 {y + 20} 170 {y + 18}T340 {y - 50}V330H-10Z", colour)
            p.stroke(f"M-10 {y + 72}Q90 {y + 22} 170 {y + 20}T340 {y - 48}", "#FFE3C4", 3, 0.3)
        relief(p, text, (4, 14), 0.72)
    p.solid(chunk(text, 12), tone("#8A7482"), edge=0, line=LINE, inside=bands)
    p.solid(chunk("196,112 230,98 262,114 264,150 232,168 198,150", 5), STEEL, edge=5, line=6)
    p.stroke("M214 144L248 122", INK, 9)


def sulphur(p):
    """Best mined with a peg on the nose."""
    for x, y, r in ((136, 62, 26), (164, 36, 30), (200, 26, 18), (246, 112, 16)):
        p.solid(oval(x, y, r, r * 0.86), tone("#CFE06B", 0.6), edge=5, line=6)
    rock = tone("#9C8A66")
    for d, x, y, rx in (("M186 262C206 220 210 180 216 142H274C278 190 296 230 314 262Z", 245, 142, 29),
                        ("M8 266C50 220 74 160 88 92H186C196 170 220 226 252 266Z", 137, 92, 49)):
        def crust():
            for k in range(4):
                at = y + 12 + k * 44
                p.fill(blob(f"{x - 150},{at + 26} {x - rx * .7},{at + 8} {x - rx * .2},{at + 30} {x + rx * .3},{at + 6} {x + rx * .8},{at + 34} {x + 150},{at + 14} {x + 150},{at + 32} {x},{at + 44} {x - 150},{at + 46}"), "#FFDB3D" if k % 2 == 0 else "#F2BE2E")
        p.solid(d, rock, edge=9, line=LINE, inside=crust)
        p.solid(oval(x, y, rx, rx * 0.3), Tone(*["#6B5A2A"] * 4), edge=0, line=LINE)


def quartz(p):
    """Grows where it likes, and it likes to lean."""
    prism(p, 196, 236, 52, 120, 62, "#C9DDF2")
    prism(p, 106, 226, 62, 160, -30, "#D4E4F5")
    prism(p, 152, 236, 92, 232, 17, "#DDEBF9")
    stone(p, "18,244 60,194 120,206 172,188 226,214 258,250 236,271 44,271", "#7F8AA2", (0, 8), 0.6)
    prism(p, 96, 252, 36, 64, -12, "#EAF3FC")


def silver(p):
    """Real silver grows in curls. Nobody taught it."""
    for d, w in (("M224 190C240 110 316 100 300 50S232 40 246 76", 24), ("M96 196C84 130 8 130 18 78S84 60 74 96", 24),
                 ("M158 206C168 140 108 104 126 58S202 28 206 72S164 104 162 80", 30)):
        tube(p, d, "#D5E0F0", w)
    stone(p, "10,232 50,174 122,160 176,184 240,160 296,200 312,250 270,271 50,271", "#59627F", (2, 10), 0.62)
    vein(p, "60,222:8 104,206:18 150,224:20 206,204:20 262,228:8", "#D5E0F0")


def ruby(p):
    """The mountain wears it on its chest."""
    stone(p, "208,160 246,112 290,142 306,214 290,262 202,268", "#7E6E86", (4, 10), 0.55)
    stone(p, "14,222 46,128 86,46 138,8 188,44 222,130 240,234 206,270 56,270", "#8B7C93", (6, 16), 0.66)
    gem(p, 128, 164, 72, "#F03E68", -8, 6)
    p.glint(102, 128, 22, -35)
    gem(p, 138, 54, 21, "#F03E68", 20)
    gem(p, 256, 198, 26, "#F03E68", 40)
    gem(p, 210, 244, 15, "#F03E68", 0)


# --- Old things

def petrified_wood(p):
    """Nobody told the beetle."""
    body = "M86 62L236 72C300 76 316 118 312 160S300 244 238 248L86 262Z"

    def bark():
        for y, bend in ((92, 8), (122, -6), (156, 5), (190, -8), (222, 4)):
            p.stroke(f"M120 {y}Q180 {y + bend * 2} 226 {y}T330 {y + bend}", "#4F4356", 7, 0.75)
            p.stroke(f"M120 {y + 6}Q180 {y + bend * 2 + 6} 226 {y + 6}T330 {y + bend + 6}", "#B9A4A0", 3, 0.6)
    p.solid(chunk("196,84 206,26 246,20 254,88", 8), tone("#86727C"), edge=6)
    p.solid(body, tone("#86727C"), edge=12, line=LINE, inside=bark)

    def rings():
        for k, colour in enumerate(("#F3D9A8", "#E79A4E", "#F6E4BE", "#C9553F", "#F0B765", "#7FC4C9", "#F6E4BE")):
            s = 1 - k * 0.14
            p.fill(blob(" ".join(f"{86 + x * s},{162 + y * s}" for x, y in ((-66, 4), (-50, -66), (-4, -96), (48, -70), (64, 0), (50, 72), (2, 98), (-52, 66)))), colour)
    p.solid(oval(86, 162, 72, 102), tone("#86727C"), edge=6, line=LINE, inside=rings)
    p.solid(oval(240, 178, 22, 16), tone("#4FB58B", 0.7), edge=4, line=5)
    p.stroke("M240 163V193M226 162L220 152M254 162L262 152M226 192L218 202M254 192L262 202", INK, 4)


def turquoise(p):
    """Somebody stacked it, millions of years ago, and then was called to dinner."""
    for x, y, rx, ry, seed in ((158, 216, 142, 54, 1), (170, 128, 100, 44, 2), (148, 62, 62, 30, 3), (160, 24, 27, 17, 4)):
        luck = random.Random(seed)

        def web():
            for k in range(max(2, int(rx / 24))):
                ax = x - rx + (k + 0.6) * 48 + luck.uniform(-8, 8)
                p.stroke(f"M{num(ax)} {num(y - ry)}l{num(luck.uniform(-12, 16))} {num(ry * .7)}l{num(luck.uniform(8, 26))} {num(ry * .5)}l{num(luck.uniform(-22, 6))} {num(ry)}", "#87613E", 5)
                p.stroke(f"M{num(ax + 4)} {num(y - ry * .3)}l{num(30)} {num(luck.uniform(-14, 14))}", "#87613E", 4)
        p.solid(oval(x, y, rx, ry), tone("#3CC6C4", 0.6), edge=ry * 0.2, line=LINE, inside=web)
        p.glint(x - rx * 0.5, y - ry * 0.45, rx * 0.22 + 4, -20)


def ammonite(p):
    """Moved out long ago and left the lights on."""
    shell = "M152 14C70 14 14 74 14 144S74 266 152 266H300Q312 266 312 250V172Q312 160 298 160H284C284 72 228 14 152 14Z"
    cx, cy = 146, 142

    def at(turn, share=1.0):
        r = 128 * 0.78 ** (turn / math.tau * 2.2) * share
        return cx + r * math.cos(turn), cy + r * math.sin(turn)

    def ribs():
        p.fill(shell, p.gradient("#FFC98F", "#D98A6E"))
        colours = ("#F4A35E", "#F7C873", "#7FD0B8", "#8CB3EE", "#D790D8")
        for k in range(44):
            a = k * math.tau / 15 + 0.1
            (x1, y1), (x2, y2) = at(a), at(a + math.tau, 1.0)
            (x3, y3), (x4, y4) = at(a + 0.2), at(a + 0.2 + math.tau, 1.0)
            p.fill(f"M{num(x1)} {num(y1)}L{num(x3)} {num(y3)}L{num(x4)} {num(y4)}L{num(x2)} {num(y2)}Z", colours[k * 5 // 44 if k < 44 else 4], 0.9)
        for x in (190, 222, 254, 286):
            p.stroke(f"M{x} 280Q{x + 14} 220 {x - 4} 176", "#A85A48", 7, 0.7)
    p.solid(shell, tone("#E79A6A"), edge=10, line=LINE, inside=ribs)
    spiral = "M284 160" + "".join(f"L{num(x)} {num(y)}" for x, y in (at(0.14 + k * 0.2) for k in range(1, 92)))
    p.stroke(spiral, INK, 6)
    p.glint(64, 74, 30, -45)


def marble(p):
    """The sculptor got as far as the nose."""
    text = "40,270 14,212 30,92 78,30 150,10 240,22 290,76 308,190 282,270"
    white = "#E9EAF0"

    def veins():
        for d in ("M20 110Q80 60 120 84T220 30", "M60 280Q90 210 60 170", "M180 280Q200 220 260 230T310 170", "M224 20Q250 80 300 90"):
            p.stroke(d, "#A9AEC4", 6, 0.8)
            p.stroke(d, "#D8B26A", 2)
    stone(p, text, white, (2, 14), 0.82, 8, inside=veins)
    shade = "#9AA0BC"
    for x in (112, 206):
        p.stroke(f"M{x - 24} 118Q{x} 100 {x + 24} 116", shade, 9)
        p.solid(f"M{x - 24} 138Q{x} 118 {x + 24} 138Q{x} 156 {x - 24} 138Z", tone("#FFFFFF"), edge=3, line=5, ink="#6E7591")
    p.solid(blob("150,116:0 172,116:0 182,160 208,196 190,216 160,212 134,216 120,196 144,160"), tone("#F6F6FA"), edge=8, line=7)
    p.stroke("M138 242Q160 232 186 240", shade, 8)


def amber(p):
    """He only wanted to sit down for a moment."""
    stone(p, "10,250 26,204 80,196 118,236 106,271 24,271", "#8C6B50", (0, 6), 0.5)
    stone(p, "206,240 240,200 296,206 314,252 300,271 214,271", "#8C6B50", (0, 6), 0.5)
    drop = "M168 8C196 68 274 112 274 186C274 242 224 270 160 270S50 240 50 182C50 112 140 80 168 8Z"

    def inside():
        p.fill(drop, p.gradient("#FFE07A", "#FF9A1F", "out"))
        p.fill(oval(166, 176, 82, 74), "#FFE28A", 0.55)
        p.fill("M40 190Q80 262 170 256T290 180V290H30Z", "#E0700F", 0.6)
    p.solid(drop, tone("#FFAE3B", 0.8), edge=10, line=LINE, inside=inside)
    bug = "#6B3214"
    for turn in (-28, 24):
        p.add(f'<g transform="rotate({turn} 168 160)">')
        p.fill(oval(168, 122, 15, 38), "#FFF6D0", 0.85)
        p.stroke(oval(168, 122, 15, 38), bug, 3)
        p.end()
    p.stroke("M150 176L118 160L104 182M156 186L130 196L122 220M180 186L206 196L214 220M186 176L218 160L232 182", bug, 6)
    p.fill(oval(168, 184, 17, 33), bug)
    p.stroke("M153 188H183M155 200H181", "#E79A3C", 4)
    p.fill(oval(168, 148, 14), bug)
    eye(p, 160, 144, 8, (0.2, 0.2), 2)
    eye(p, 177, 144, 8, (-0.2, 0.2), 2)
    for x, y, r in ((98, 128, 7), (226, 138, 9), (212, 118, 5)):
        p.stroke(oval(x, y, r), "#FFF2C0", 3)
    p.glint(122, 92, 30, -50)


def malachite(p):
    """Bubbled up once, and stayed that way."""
    for x, y, r in ((96, 92, 66), (212, 78, 72), (266, 186, 50), (56, 206, 50), (160, 186, 84)):
        def rings():
            for k, colour in enumerate(("#1F8B61", "#5FDBA0", "#17724F", "#3DBD82", "#A6F2C6", "#1F8B61")):
                s = 0.84 - k * 0.145
                if s > 0.08:
                    p.fill(blob(" ".join(f"{x + r * .08 + r * s * math.cos(a) * (1 + .08 * math.sin(3 * a + r))},{y + r * .06 + r * s * math.sin(a)}" for a in (i * math.tau / 9 for i in range(9)))), colour)
        p.solid(oval(x, y, r), tone("#2FAF77", 0.6), edge=r * 0.1, line=LINE, inside=rings)
        p.glint(x - r * 0.5, y - r * 0.56, r * 0.3, -40)


def fools_gold(p):
    """Glitters, and knows what you think."""
    for d, colour in (("M96 84C50 66 20 74 12 110C36 104 60 120 84 128Z", "#4C9BEA"), ("M170 70C210 20 262 22 280 62C246 62 220 90 196 120Z", "#4C9BEA"),
                      ("M82 126C70 60 110 14 158 10C148 46 190 70 198 122Z", "#E5604D")):
        p.solid(d, tone(colour), edge=6)
    cube(p, 200, 166, 50, "#CDB053", turn=10)
    cube(p, 50, 122, 88, "#DCC061")
    cube(p, 10, 206, 32, "#CDB053", turn=-8)
    for x, y in ((14, 112), (282, 64), (160, 14)):
        ball(p, x + (6 if x < 20 else 0), y, 12, "#FFD257", line=5, shine=False)
    p.stroke("M70 176Q88 168 104 188M166 188Q180 170 204 176", INK, 8)
    p.stroke("M96 214Q136 250 186 206", INK, 8)


def emerald(p):
    """A staircase for somebody with very good taste."""
    green = "#22BF7C"
    for x, y, w, h in ((206, 210, 74, 176), (136, 212, 78, 128), (272, 226, 66, 112), (68, 230, 72, 82), (172, 246, 76, 106), (238, 254, 62, 50), (110, 256, 62, 34), (30, 254, 42, 22)):
        column(p, x, y, w, h, green)
    p.glint(184, 60, 24, -60)
    p.glint(148, 164, 18, -60)


def pearl(p):
    """Opens up once it knows you."""
    upper = blob("22,170:0 16,100 52,44 108,16 160,10 212,16 268,44 304,100 298,170:0 160,206")

    def nacre():
        for k, colour in enumerate(("#F7C9DC", "#E6CDF7", "#CFE3FA", "#FBE9F0")):
            s = 0.88 - k * 0.15
            p.fill(oval(160, 150, 150 * s, 140 * s), colour)
        for k in range(-3, 4):
            p.stroke(f"M{160 + k * 18} 170Q{160 + k * 40} 90 {160 + k * 46} {24 + abs(k) * 10}", WHITE, 4, 0.6)
    p.solid(upper, tone("#7C7394"), edge=8, line=LINE, inside=nacre)
    p.solid(blob("30,186:0 90,160 160,152 230,160 290,186:0 230,236 90,236"), tone("#F48FA6"), edge=6, line=6)
    ball(p, 160, 150, 52, "#F3EEF7", inside=lambda: (p.fill(oval(176, 172, 26, 18), "#F9C6D8", 0.7), p.fill(oval(142, 176, 16, 12), "#BFE0F7", 0.8)))

    def ribs():
        for k in range(-4, 5):
            p.stroke(f"M{160 + k * 33} 180Q{160 + k * 24} 240 {160 + k * 14} 280", "#5A5273", 6, 0.7)
    p.solid(blob("14,176:0 88,212 160,220 232,212 306,176:0 290,234 228,268 160,274 92,268 30,234"), tone("#8E84A6"), edge=8, line=LINE, inside=ribs)


def sapphire(p):
    """Plain outside, and a cathedral within."""
    rock, ore = "#8490A8", "#3F8CF0"
    stone(p, "58,70 116,20 212,16 282,64 308,148 284,234 206,270 96,268 28,232 12,142", rock, (6, 10), 0.8)
    t = tone(ore, 0.6)
    hollow = "54,104 116,50 214,50 268,108 274,184 222,242 112,246 52,188"
    p.solid(chunk(hollow, 16), Tone(*[mix(rock, "#FFFFFF", 0.66)] * 4), edge=0, line=6)

    def inner(share):
        return chunk(" ".join(f"{164 + (x - 164) * share},{149 + (y - 149) * share}" for x, y, _ in points(hollow)), 12)
    p.fill(inner(0.88), t.shade)
    p.fill(inner(0.76), mix(t.shade, DEEP, 0.45))
    for x, y, w, h, lean in ((92, 172, 28, 56, 62), (236, 172, 28, 54, -60), (126, 222, 36, 84, 20), (206, 222, 36, 80, -18), (166, 230, 46, 122, 2)):
        prism(p, x, y, w, h, lean, ore)


# --- Strange things

def lava(p):
    """Still cooling down after an argument."""
    text = "52,92 104,28 200,14 272,52 308,132 294,224 226,270 96,270 24,232 12,150"
    plates = ("60,60 104,20 156,30 140,84 92,110 50,100", "170,20 236,24 250,66 214,98 156,84", "266,60 310,120 306,168 252,150 230,104",
              "18,116 84,122 102,170 60,206 6,190", "104,118 150,98 208,112 222,158 176,190 122,172", "236,166 300,182 296,230 244,246 206,208",
              "20,214 64,220 100,190 146,204 136,262 60,280", "160,208 194,206 234,254 218,280 150,280")

    def crust():
        p.fill(chunk(text, 12), p.gradient("#FFF0A0", "#FF7A2B", "out"))
        for plate in plates:
            p.solid(chunk(plate, 6), tone("#574A5C", 0.35), edge=6, line=0)
        relief(p, text, (4, 10), 0.8)
    p.solid(chunk(text, 12), tone("#FF8A3C"), edge=0, line=LINE, inside=crust)


def magnetite(p):
    """Borrows spoons."""
    way = "M74 64V142A86 86 0 0 0 246 142V64"

    def nail(x, y, turn):
        p.add(f'<g transform="translate({x} {y}) rotate({turn})">')
        p.solid(chunk("-5,-26 5,-26 4,22 0,34 -4,22", 1), STEEL, edge=2, line=5)
        p.solid(box(-13, -33, 26, 9, 4), STEEL, edge=2, line=5)
        p.end()
    p.stroke(way, INK, 88)
    p.stroke(way, "#9C3A44", 72)
    p.add('<g transform="translate(-5 -7)">')
    p.stroke(way, "#E0604F", 56)
    p.end()
    p.stroke("M50 96V146A112 112 0 0 0 84 226", "#FFB59E", 9)
    for x in (34, 206):
        p.solid(chunk(f"{x - 4},22 {x + 82},22 {x + 84},88 {x - 4},88", 8), STEEL, edge=9)
    nail(134, 62, 80)
    nail(178, 36, -84)
    p.add('<g transform="translate(284 78) rotate(24)">')
    p.solid(box(-6, -10, 12, 84, 5), STEEL, edge=2, line=5)
    p.solid(oval(0, -26, 17, 24), STEEL, edge=5, line=5)
    p.end()


def amethyst(p):
    """Hums a little when nobody is there."""
    stone(p, "28,268 10,176 34,78 96,18 172,8 250,44 300,128 306,220 286,269", "#76718F", (2, 10), 0.86)
    hollow = "64,266 48,180 66,100 112,52 172,42 228,70 264,140 268,216 252,266"
    p.solid(chunk(hollow, 14), Tone(*["#3B2466"] * 4), edge=0, line=6)
    p.fill(oval(160, 196, 66, 80), "#8C4FD0", 0.45)
    ring = ((64, 236, 76, 30), (58, 186, 84, 32), (74, 128, 66, 34), (104, 84, 60, 32), (148, 58, 60, 34), (196, 62, 62, 34), (236, 100, 66, 34), (258, 152, 72, 34), (262, 206, 76, 32), (256, 246, 70, 28))
    for k, (x, y, h, w) in enumerate(ring):
        lean = math.degrees(math.atan2(160 - x, y - 190)) + (8 if k % 2 else -8)
        prism(p, x, y, w, h, lean, "#B36AE2" if k % 2 else "#9A55D8")
    for x, w, h, lean in ((104, 38, 70, -10), (214, 40, 78, 12), (158, 48, 108, -2)):
        prism(p, x, 262, w, h, lean, "#C98BF2")


def mercury(p):
    """Won't be told where to stay."""
    metal = Tone("#FFFFFF", "#E6EEF8", "#AFBDD4", "#65759A")

    def mirror(x, y, rx, ry):
        def room():
            p.fill(blob(f"{x - rx},{y + ry * .2} {x - rx * .4},{y - ry * .05} {x + rx * .2},{y + ry * .22} {x + rx},{y - ry * .1} {x + rx},{y + ry * .3} {x + rx * .2},{y + ry * .55} {x - rx * .5},{y + ry * .36} {x - rx},{y + ry * .5}"), "#56668E")
        return room
    stone(p, "10,196 30,92 84,34 170,12 240,44 282,110 276,196 226,240 60,240", "#C4584E", (0, 8), 0.7)
    p.solid(chunk("78,104 104,62 150,50 196,66 212,106 180,132 108,134", 8), Tone(*["#4A2436"] * 4), edge=0, line=6)
    p.solid(blob("112,98 144,84 178,98 184,128 178,168 214,206 282,214 308,244 276,268 160,274 40,268 14,242 46,214 96,206 116,168 108,128"), metal, edge=10)
    p.stroke("M124 118Q132 166 112 202M64 244Q150 256 236 240", WHITE, 8, 0.9)
    p.stroke("M164 124Q158 176 190 212Q220 226 262 228", "#8393B5", 7)
    for x, y, r in ((232, 142, 25), (66, 156, 16), (292, 182, 15)):
        p.solid(oval(x, y, r, r * 1.06), metal, edge=r * 0.16, line=LINE - 1, inside=mirror(x, y, r, r))
        p.glint(x - r * 0.3, y - r * 0.5, r * 0.5, -35)
    p.glint(74, 230, 26, -12)


def glowcaps(p):
    """Night light of the moles."""
    stone(p, "10,238 44,180 124,160 210,166 284,188 312,240 276,271 42,271", "#5F6C7E", (2, 8), 0.6)
    p.fill(blob("20,222 50,184 126,164 210,170 280,192 300,222 262,208 236,224 200,200 160,218 120,196 84,222 52,206"), "#6FAF5E")
    for x, y, h, w, lean in ((252, 200, 66, 92, 10), (66, 208, 74, 100, -10), (158, 210, 128, 158, 2)):
        p.add(f'<g transform="translate({x} {y}) rotate({lean})">')
        p.solid(chunk(f"{-w * .12},8 {-w * .09},{-h} {w * .09},{-h} {w * .13},8", 4), tone("#D9F4EC"), edge=4, line=7)
        cap = f"M{num(-w * .5)} {num(-h + 6)}C{num(-w * .5)} {num(-h - w * .52)} {num(w * .5)} {num(-h - w * .52)} {num(w * .5)} {num(-h + 6)}Q0 {num(-h + 24)} {num(-w * .5)} {num(-h + 6)}Z"

        def dots():
            for u, v, r in ((-0.22, 0.16, 0.075), (0.06, 0.28, 0.09), (0.29, 0.1, 0.06), (0.05, 0.06, 0.045)):
                p.fill(oval(w * u, -h - w * v, w * r), "#F4FFE9")
        p.solid(cap, Tone("#D8FFF6", "#5FF0DF", "#22BFD0", "#1682A6"), edge=w * 0.06, line=LINE, inside=dots)
        p.end()


def watermelon_tourmaline(p):
    """A real stone. Bring a spoon all the same."""
    text = "10,72 214,72 222,98 250,104 262,84 280,72 310,72 292,160 236,232 160,270 84,232 28,160"

    def layers():
        for share, colour in ((1, "#2E9E62"), (0.93, "#7FDB9A"), (0.85, "#F3FFE9"), (0.79, "#F25A7E")):
            p.fill(chunk(" ".join(f"{160 + (x - 160) * share},{52 + (y - 52) * share}" for x, y in ((-2, 40), (322, 40), (292, 160), (236, 232), (160, 270), (84, 232), (28, 160))), 4), colour)
        p.fill("M40 60L160 60L96 190Z", "#FF8FA4", 0.8)
        p.fill("M160 60L96 190L160 236Z", "#F7708D", 0.9)
        p.fill("M280 60L224 188L160 236Z", "#D23E69", 0.7)
        for x, y, turn in ((86, 112, 20), (140, 104, 5), (196, 122, -10), (122, 158, 12), (172, 172, -5), (238, 138, -22), (152, 212, 0)):
            p.add(f'<g transform="translate({x} {y}) rotate({turn})">')
            p.fill("M0 -13Q10 2 6 9Q0 14 -6 9Q-10 2 0 -13Z", INK)
            p.end()
    p.solid(chunk(text, 7), tone("#2E9E62"), edge=0, line=LINE, inside=layers)
    p.glint(64, 96, 26, 0)


def meteorite(p):
    """Was on its way to somewhere else."""
    p.solid(blob("70,90 110,44 128,52 190,12 186,42 260,6:0 238,58 312,44:0 276,106 314,118:0 268,170 250,220 140,200"), Tone("#FFD98A", "#FF9A3D", "#F0603C", "#C43D3A"), edge=8)
    p.fill(blob("100,110 150,66 190,56 186,78 246,44:0 228,90 280,82:0 250,130 240,180 130,200"), "#FFE27A")
    stone(p, "10,184 36,118 98,86 166,96 214,144 222,208 184,258 112,272 42,250", "#6A5C72", (-4, 4), 0.7)
    for x, y, r in ((92, 150, 27), (156, 202, 22), (70, 214, 16), (166, 140, 12), (114, 238, 9)):
        p.fill(oval(x, y, r, r * 0.88), "#352C42")
        p.fill(oval(x + r * .14, y + r * .2, r * 0.82, r * 0.64), "#8C7A92")


def opal(p):
    """Couldn't decide on a colour, and was right."""
    stone(p, "8,224 40,160 100,140 220,142 284,164 312,228 274,270 44,271", "#7A5B4C", (0, 10), 0.7)
    luck = random.Random(5)
    colours = ("#5CE0D0", "#FF7FB0", "#FFD75E", "#7C9BFF", "#8CF08C", "#FF9D6B", "#C58BFF", "#4FC3F7")

    def fire():
        p.fill(oval(160, 122, 124, 110), "#26306E")
        for j in range(7):
            for i in range(8):
                x, y = 30 + i * 38 + (j % 2) * 19 + luck.uniform(-7, 7), 4 + j * 34 + luck.uniform(-7, 7)
                corners = " ".join(f"{x + luck.uniform(11, 24) * math.cos(a)},{y + luck.uniform(10, 21) * math.sin(a)}" for a in (k * math.tau / 6 for k in range(6)))
                p.fill(chunk(corners, 1), luck.choice(colours), luck.choice((1, 0.85, 0.5)))
        p.fill(oval(132, 70, 78, 38), WHITE, 0.2)
    p.solid(oval(160, 122, 124, 110), Tone("#FFFFFF", "#F2F4FF", "#CFD8FA", "#8E8AD0"), edge=12, line=LINE, inside=fire)
    p.glint(96, 62, 44, -38)
    stone(p, "22,234 58,206 110,226 150,210 204,232 256,204 300,236 270,270 48,271", "#8D6A57", (0, 6), 0.5)


def uranium(p):
    """The frog says it's perfectly safe. All three eyes say so."""
    gems = ((88, 190, 44, 0), (186, 212, 37, 30), (256, 160, 38, -20), (150, 148, 20, 50), (40, 232, 15, 0), (262, 234, 18, 20))

    def glow():
        for x, y, size, _ in gems:
            p.fill(oval(x, y, size * 1.8), p.gradient("#D2FF6A", "#B6FF4A/0", "out"))
    stone(p, "8,226 26,146 92,108 196,112 278,98 310,176 304,252 226,271 44,270", "#55636B", (4, 10), 0.76, inside=glow)
    for x, y, size, turn in gems:
        gem(p, x, y, size, "#9CF03A", turn)
    frog = tone("#58B368", 0.5)
    p.solid(blob("104,116:0 84,96 98,64 146,54 196,62 212,96 192,116:0 148,122"), frog, edge=7)
    p.stroke("M112 90Q148 108 188 88", INK, 6)
    for x, y in ((110, 54), (184, 52), (147, 38)):
        p.solid(oval(x, y, 21), frog, edge=4, line=7)
        eye(p, x, y - 1, 13, (0.12, 0.1), 3)


def diamond(p):
    """The stone all other stones write home about."""
    for text in ("14,268 30,198 92,184 134,234 120,271", "306,268 292,198 226,184 186,234 200,271"):
        stone(p, text, "#6F7B96", (0, 6), 0.5)
    t = ("#F2FFFF", "#B9F3FB", "#7FDFF2", "#49B9E4", "#2E8CCB", "#DFFBFF")
    outer = "74,14 246,14 308,92 160,262 12,92"

    def cuts():
        for d, colour in (("M12 92L74 14L104 92Z", t[1]), ("M74 14L104 92L160 14Z", t[0]), ("M160 14L104 92H216Z", t[5]), ("M160 14L216 92L246 14Z", t[2]), ("M246 14L216 92L308 92Z", t[3]),
                          ("M12 92H104L160 262Z", t[2]), ("M104 92H160V262Z", t[0]), ("M160 92H216L160 262Z", t[1]), ("M216 92H308L160 262Z", t[4]), ("M48 92L86 92L160 262Z", t[5])):
            p.fill(d, colour)
        p.stroke("M12 92H308M104 92L160 262L216 92", WHITE, 3, 0.7)
    p.solid(chunk(outer, 7), ICE, edge=0, line=LINE, inside=cuts)
    stone(p, "92,270 112,232 160,222 212,234 230,271", "#8390AC", (0, 4), 0.5)
    for x, y, s in ((58, 52, 24), (268, 48, 32), (212, 150, 17)):
        p.fill(f"M{x} {y - s}Q{x + s * .14} {y - s * .14} {x + s} {y}Q{x + s * .14} {y + s * .14} {x} {y + s}Q{x - s * .14} {y + s * .14} {x - s} {y}Q{x - s * .14} {y - s * .14} {x} {y - s}Z", WHITE)


def dragon_egg(p):
    """Knocks back."""
    for text in ("6,262 18,198 76,178 112,232 96,271", "314,262 300,196 244,180 206,232 224,271"):
        stone(p, text, "#6B6076", (0, 6), 0.5)
    egg = "M160 8C226 8 262 104 262 172C262 236 218 268 160 268S58 236 58 172C58 104 94 8 160 8Z"

    def scales():
        for j in range(9):
            for i in range(7):
                x, y = 40 + i * 42 + (j % 2) * 21, 4 + j * 31
                p.solid(f"M{x - 22} {y}H{x + 22}V{y + 14}Q{x + 18} {y + 34} {x} {y + 42}Q{x - 18} {y + 34} {x - 22} {y + 14}Z",
                        tone(("#D7473F", "#E4593F", "#C93A48")[(i + j) % 3], 0.55), edge=4, line=3, ink="#7A2436")
        p.fill("M196 0H300V300H170Q262 200 196 0Z", DEEP, 0.22)
    p.solid(egg, tone("#D7473F"), edge=0, line=LINE, inside=scales)
    p.solid(chunk("84,128 106,104 126,122 150,98 178,120 204,102 232,128 210,152 188,172 158,158 130,174 106,154", 3), Tone(*["#33233F"] * 4), edge=0, line=6)
    for x in (132, 186):
        p.solid(oval(x, 136, 15, 17), Tone("#FFF6B0", "#FFE45E", "#FFC12E", "#E08A1E"), edge=3, line=3)
        p.fill(oval(x + 2, 137, 3.6, 13), INK)
    p.glint(102, 66, 32, -58)
    stone(p, "76,268 110,240 160,248 214,238 250,271", "#7E728A", (0, 4), 0.5)


# --- Things to eat. Don't

def cheese(p):
    """Some moons are exactly what people always said they were."""
    moon = "M206 10C96 6 22 76 22 150S92 272 184 270C240 268 284 240 304 200C220 230 138 196 140 124C142 72 170 32 206 10Z"

    def holes():
        for x, y, r in ((88, 98, 25), (74, 172, 19), (134, 214, 29), (204, 238, 17), (112, 146, 10), (140, 50, 12), (46, 128, 8)):
            p.fill(oval(x, y, r, r * 0.9), "#C9822A")
            p.fill(oval(x + r * 0.13, y + r * 0.18, r * 0.83, r * 0.69), "#F0AE3E")
    p.solid(moon, Tone("#FFF3B5", "#FFD45E", "#F9B93F", "#D08A2A"), edge=12, inside=holes)
    fur = tone("#A9A3B8")
    tube(p, "M264 206C312 210 306 150 290 138", "#F2A0AE", 9, 7)
    p.solid(blob("178,206:0 178,166 206,138 240,146 262,180 262,212:0 220,218"), fur, edge=7, line=7)
    for x, y in ((186, 116), (232, 112)):
        p.solid(oval(x, y, 19, 20), fur, edge=4, line=7)
        p.fill(oval(x + 1, y + 2, 10, 11), "#F2A0AE")
    p.solid(oval(206, 144, 30, 26), fur, edge=5, line=7)
    for x in (196, 218):
        p.fill(oval(x, 140, 4.5, 6), INK)
    p.fill(oval(206, 155, 6, 4.5), "#E8607A")


def chocolate(p):
    """Melts when praised."""
    bar = "30,96 74,20 260,58 300,84 290,118 302,138 264,240 40,206 18,190"
    p.add('<g transform="translate(160 144) rotate(-7) scale(0.93) translate(-160 -136)">')

    def pieces():
        for j in range(3):
            for i in range(4):
                x, y = 34 + i * 70, 26 + j * 64
                p.solid(box(x, y, 62, 56, 7), Tone("#C98A5C", "#94593A", "#7E472E", "#4E2A20"), edge=6, line=3, ink="#4E2A20")
                p.stroke(f"M{x + 18} {y + 38}L{x + 42} {y + 18}", "#B47850", 5)
    p.solid(blob("24,18:0 302,18:0 296,52 306,74 286,92 296,124 278,150 290,186 300,212:0 24,212:0"), tone("#7E472E"), edge=0, inside=pieces)
    wrap = Tone("#FFFFFF", "#D9E2F0", "#AEBBD2", "#7A89A8")
    p.solid(chunk("10,128 40,144 72,126 106,146 142,128 176,148 212,130 250,150 300,134 308,248 14,248", 5), wrap, edge=7)
    p.solid(chunk("10,166 312,166 312,238 10,238", 5), tone("#D9486A"), edge=7)
    ball(p, 160, 202, 20, "#FFD257", line=5, shine=False)
    p.end()


def honeycomb(p):
    """The bees have been told. The bees disagree."""
    def cell(x, y, r, colour):
        ring = " ".join(f"{x + r * math.cos(a)},{y + r * math.sin(a)}" for a in (k * math.tau / 6 for k in range(6)))
        p.solid(chunk(ring, 6), tone("#FFC23D", 0.6), edge=6, line=7)
        inner = " ".join(f"{x + r * .62 * math.cos(a)},{y + r * .62 * math.sin(a)}" for a in (k * math.tau / 6 for k in range(6)))
        p.solid(chunk(inner, 4), Tone(*[colour] * 4), edge=0, line=0)
        p.fill(chunk(" ".join(f"{x + 3 + r * .5 * math.cos(a)},{y + 5 + r * .48 * math.sin(a)}" for a in (k * math.tau / 6 for k in range(6))), 4), mix(colour, "#FFE9A0", 0.45))
    r = 47
    for x, y, colour in ((72, 96, "#B8651B"), (72, 178, "#E08A1E"), (144, 54, "#E08A1E"), (144, 136, "#F5A623"), (144, 218, "#B8651B"), (216, 96, "#E08A1E"), (216, 178, "#7A3F17"), (276, 212, "#E08A1E")):
        cell(x, y, r if x < 270 else 34, colour)
    p.solid("M100 196Q118 188 134 200V236Q134 250 126 250T118 236V226Q112 220 108 228V262Q106 274 98 272T92 258V214Z", Tone("#FFF0A8", "#FFC23D", "#F59A1E", "#D0741A"), edge=4, line=6)
    for turn in (-28, 18):
        p.add(f'<g transform="rotate({turn} 252 56)">')
        p.solid(oval(252, 30, 15, 25), Tone(WHITE, "#EAF6FF", "#CBE6F7", "#A2C9E4"), edge=3, line=5)
        p.end()

    def stripes():
        p.stroke("M246 40V94M268 40V94", INK, 10)
    p.solid(oval(252, 66, 36, 25), YELLOW, edge=5, line=7, inside=stripes)
    eye(p, 226, 60, 9, (-0.25, 0.1), 3)


def popcorn(p):
    """Coal's neighbour from when it was warm."""
    stone(p, "26,236 60,196 260,196 298,238 270,270 50,270", "#8A7A74", (0, 6), 0.6)
    luck = random.Random(3)
    for x, y, s in ((230, 58, 0.8), (62, 128, 0.95), (136, 82, 1.1), (262, 138, 1), (196, 134, 1.15), (106, 188, 1.1), (46, 204, 0.75), (178, 210, 1.05), (256, 212, 0.9), (60, 44, 0.62)):
        turn = luck.uniform(0, 6)
        lobes = [(x + 25 * s * math.cos(turn + k * 1.57), y + 24 * s * math.sin(turn + k * 1.57), luck.uniform(20, 27) * s) for k in range(4)]
        for a, b, r in lobes:
            p.fill(oval(a, b, r + 5), INK)
        for a, b, r in lobes:
            p.fill(oval(a, b, r - 1), "#E9C583")
            p.fill(oval(a - r * .1, b - r * .13, r * 0.84), "#FFF3D2")
            p.fill(oval(a - r * .26, b - r * .32, r * 0.4), WHITE)
        p.fill(oval(x, y, 8 * s, 7 * s), "#E89A35")


def pizza_stone(p):
    """Delivered 65 million years late. No tip."""
    stone(p, "30,272 46,222 120,206 220,208 280,226 296,272", "#77809A", (0, 4), 0.5)
    luck = random.Random(8)
    p.add('<g transform="translate(6 12) scale(0.96 0.94)">')
    cut = "M160 124L262 34A134 122 0 1 0 294 126Z"

    def topping():
        p.fill(oval(160, 126, 112, 101), "#D8452F")
        p.fill(blob(" ".join(f"{160 + (103 + 6 * (k % 2)) * math.cos(a)},{126 + (90 + 7 * (k % 2)) * math.sin(a)}" for k, a in ((k, k * math.tau / 18) for k in range(18)))), "#FFD45E")
        for x, y in ((104, 76), (172, 60), (78, 146), (146, 188), (214, 176), (136, 126), (240, 140)):
            p.solid(oval(x, y, 20, 18), tone("#D9503F"), edge=4, line=4, ink="#8E2A2A")
        for k in range(9):
            p.fill(oval(luck.uniform(70, 200), luck.uniform(60, 200), 6, 5), luck.choice(("#4E9A45", "#3C3A50")))
    p.solid(cut, Tone("#FFE0A8", "#E5AB62", "#CC8945", "#935A2E"), edge=7, inside=topping)
    p.end()


def rock_candy(p):
    """The dentist's favourite mountain."""
    def stripe(x, w, h, colour, lean, hook=0):
        p.add(f'<g transform="translate({x} 250) rotate({lean})">')
        d = f"M0 -12V{-h}" + (f"C0 {-h - hook * 1.5} {hook * 2} {-h - hook * 1.5} {hook * 2} {-h}V{-h + 14}" if hook else "")
        p.stroke(d, INK, w + LINE)
        p.stroke(d, "#FFF4F2", w - LINE)
        p.add(f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{w - LINE}" stroke-dasharray="16 18" stroke-linecap="butt"/>')
        p.add(f'<g transform="translate({-w * .2} 0)">')
        p.stroke(d, WHITE, w * 0.12, 0.7)
        p.end()
        p.end()
    stripe(72, 44, 110, "#4FC3A8", -14, 0)
    stripe(258, 44, 96, "#F5A93A", 15, 0)
    stripe(130, 50, 162, "#EF4F6E", -4, 38)
    swirl = (212, 122)
    p.solid(box(206, 150, 14, 90, 5), tone("#FFF4F2"), edge=3, line=6)

    def wind():
        for k in range(6):
            a = k * math.tau / 6
            p.fill(f"M{swirl[0]} {swirl[1]}Q{num(swirl[0] + 44 * math.cos(a))} {num(swirl[1] + 44 * math.sin(a))} {num(swirl[0] + 90 * math.cos(a + .7))} {num(swirl[1] + 90 * math.sin(a + .7))}L{num(swirl[0] + 90 * math.cos(a + 1.25))} {num(swirl[1] + 90 * math.sin(a + 1.25))}Q{num(swirl[0] + 44 * math.cos(a + .55))} {num(swirl[1] + 44 * math.sin(a + .55))} {swirl[0]} {swirl[1]}Z", "#B36AE2")
    p.solid(oval(*swirl, 56), tone("#FFF0FA"), edge=6, line=LINE, inside=wind)
    p.glint(184, 90, 24, -45)
    stone(p, "12,250 40,214 104,222 158,206 214,224 274,212 308,252 280,271 38,271", "#F2A6C0", (0, 4), 0.6)


def jelly(p):
    """Wobbles when you look away. That helmet isn't ours."""
    p.solid(oval(160, 248, 150, 23), Tone("#FFFFFF", "#E4EAF4", "#C3CEE0", "#8F9DBA"), edge=6)
    body = "M40 240C28 222 50 200 62 130C58 116 66 104 80 100C86 54 106 30 126 32C140 14 180 14 194 32C214 30 234 54 240 100C254 104 262 116 258 130C270 200 292 222 280 240C250 258 70 258 40 240Z"

    def within():
        p.fill(oval(160, 200, 104, 40), "#FFB2CC", 0.4)
        p.solid("M122 180Q120 136 160 134T198 180Z", YELLOW, edge=4, line=5, ink="#8A2F5E")
        p.solid(box(110, 174, 100, 14, 6), YELLOW, edge=3, line=5, ink="#8A2F5E")
        for x, y in ((92, 160), (224, 190), (204, 92), (130, 86), (90, 218)):
            p.fill(oval(x, y, 8), "#FFD1E0", 0.8)
        p.fill(body, "#E8487F", 0.34)
        for d in ("M104 96Q86 180 84 250", "M160 40Q158 80 160 118", "M216 96Q234 180 238 250"):
            p.stroke(d, "#A82660", 7, 0.45)
    p.solid(body, Tone("#FFC2D6", "#FF7FA8", "#E94F86", "#B22E68"), edge=12, inside=within)
    p.glint(92, 86, 34, -62)
    ball(p, 160, 24, 16, "#E03A4E", line=6)


# --- Things that shouldn't be here

def odd_socks(p):
    """So this is where they go."""
    def sock(x, y, s, turn, colours, flip=1):
        p.add(f'<g transform="translate({x} {y}) rotate({turn}) scale({s * flip} {s})">')
        d = "M-20 -70H22V4Q24 16 44 20Q66 26 62 46Q56 60 24 56Q-20 52 -22 20Z"

        def bands():
            for k in range(6):
                p.fill(f"M-40 {-58 + k * 24}H80V{-46 + k * 24}H-40Z", colours[1])
            p.fill(oval(58, 46, 22), colours[2])
        p.solid(d, tone(colours[0]), edge=5, line=7 / s, inside=bands)
        p.solid(box(-26, -82, 54, 18, 7), tone(colours[2]), edge=3, line=7 / s)
        p.end()
    sock(80, 84, 0.92, 196, ("#F5B13D", "#E5604D", "#4C9BEA"))
    sock(236, 86, 0.95, 170, ("#6CCB5F", "#F4EBDD", "#B36AE2"), -1)
    stone(p, "12,204 40,134 116,108 206,104 282,130 312,208 284,264 180,272 40,266", "#8792A8", share=0.72)
    p.solid(chunk("58,176 96,148 150,158 204,144 262,170 230,198 176,188 122,204 84,196", 4), Tone(*["#2B3147"] * 4), edge=0, line=6)
    sock(112, 222, 0.66, 14, ("#F4EBDD", "#EF476F", "#EF476F"))
    sock(208, 214, 0.6, -12, ("#4C9BEA", "#FFD257", "#2F6BB5"), -1)


def peeping_stone(p):
    """Mine it, and it feels watched too."""
    stone(p, "34,78 92,20 180,34 238,12 296,84 312,178 276,262 170,271 50,266 8,182", "#6F6A86", (4, 8), 0.86)
    p.solid(chunk("48,116 100,62 172,72 232,56 272,112 276,186 232,234 150,238 72,226 40,170", 18), Tone(*["#1D1A2E"] * 4), edge=0, line=7)
    for x, y, r, look, colour in ((112, 118, 21, (0.2, 0.2), "#FFE45E"), (160, 118, 21, (-0.1, 0.2), "#FFE45E"), (208, 168, 15, (-0.3, 0), "#8CF08C"), (242, 168, 15, (-0.3, 0), "#8CF08C"),
                                  (82, 178, 12, (0.3, -0.2), "#FF9EBB"), (108, 180, 12, (0.3, -0.2), "#FF9EBB"), (220, 96, 10, (-0.2, 0.3), "#7FDFF2"), (242, 98, 10, (-0.2, 0.3), "#7FDFF2"), (158, 204, 14, (0, -0.3), "#FFB02E")):
        p.solid(oval(x, y, r, r * 1.1), Tone(WHITE, colour, mix(colour, "#D9803A", 0.2), colour), edge=2, line=0)
        p.fill(oval(x + look[0] * r, y + look[1] * r, r * 0.42, r * 0.52), "#14111F")
        p.fill(oval(x + look[0] * r - r * .16, y + look[1] * r - r * .2, r * 0.14), WHITE)


def sleeping_stone(p):
    """Five more minutes, it says, and means years."""
    stone(p, "14,206 34,132 94,88 206,82 284,126 310,204 286,262 180,272 42,266", "#A3A0AE", share=0.8)
    p.solid(blob("66,112:0 84,62 140,22 206,22 262,52 296,100 292,140 276,138 262,104 236,84 242,112:0 150,92"), tone("#5B7FD6"), edge=8)
    for d in ("M112 50Q124 70 122 92", "M172 22Q184 50 186 88", "M226 36Q226 56 214 82"):
        p.stroke(d, "#F4EBDD", 10)
    p.solid(blob("50,122 64,100 154,84 246,104 256,126 154,108 60,138"), PAPER, edge=5, line=7)
    ball(p, 286, 152, 21, "#FFF6E6", line=7, shine=False)
    for x in (108, 196):
        p.stroke(f"M{x - 26} 166Q{x} 186 {x + 26} 164", INK, 8)
    p.solid(blob("132,178 152,166 174,178 176,202 152,212 130,202"), tone("#B9B3BE"), edge=5, line=6)
    p.solid(blob("152,206:0 190,204 236,218 258,244:0 216,246 152,228 88,246 46,244:0 70,218 114,204"), PAPER, edge=6, line=7)
    p.solid(oval(190, 192, 22), Tone("#FFFFFF", "#D6F4FF", "#AEE3F7", "#7CCBEC"), edge=4, line=5)
    p.glint(183, 183, 11)


def microchip(p):
    """Grown, not built. Has opinions on updates."""
    for k in range(5):
        for d in (f"M{74 + k * 43} 20V60", f"M{74 + k * 43} 230V266", f"M14 {62 + k * 38}H50", f"M270 {62 + k * 38}H306"):
            p.stroke(d, INK, 22)
            p.stroke(d, "#F5C04A", 9)
    board = "40,58 66,36 262,40 284,64 280,226 254,248 60,246 36,220"

    def tracks():
        for d in ("M90 40V76L118 100", "M142 40V90", "M30 118H70L96 132", "M30 196H88L112 178", "M160 250V200", "M206 250V214L190 190", "M290 96H246L222 116", "M290 172H220", "M232 40V70L204 96", "M90 250V214"):
            p.stroke(d, "#8CF0B4", 6)
        for x, y in ((118, 100), (96, 132), (222, 116), (90, 214), (246, 206), (64, 70)):
            p.fill(oval(x, y, 9), "#F5C04A")
            p.fill(oval(x, y, 4), "#1F6B57")
    p.solid(chunk(board, 9), Tone("#7FE0B4", "#2F9E7C", "#237F69", "#15584D"), edge=8, inside=tracks)
    p.solid(chunk("108,96 212,96 214,190 106,190", 9), Tone("#7885A8", "#434D6B", "#353D57", "#20263A"), edge=7, line=7)
    for x in (138, 182):
        p.fill(box(x - 9, 122, 18, 20, 4), "#7CF7FF")
    p.stroke("M138 162H146L152 168H168L174 162H182", "#7CF7FF", 6)
    p.solid(oval(248, 74, 9), RED, edge=2, line=4)


def haunted_stone(p):
    """Only says boo if asked."""
    white = Tone("#FFFFFF", "#F4F7FF", "#D3DDF7", "#A3AEDC")
    p.solid(blob("100,146 44,130 18,146 30,172 100,186:0"), white, edge=6)
    p.solid(blob("96,236:0 78,190 70,118 92,44 150,12 212,28 244,92 252,130 292,116 304,140 262,176 256,212 236,240:0 160,250"), white, edge=10)
    for x in (134, 192):
        p.fill(oval(x, 88, 13, 19), INK)
        p.fill(oval(x - 4, 81, 4.5, 6), WHITE)
    p.fill(oval(162, 128, 15, 19), INK)
    p.fill(oval(162, 138, 10, 8), "#E8607A")
    for x in (108, 218):
        p.fill(oval(x, 116, 13, 8), "#FFB2CC", 0.8)
    stone(p, "8,240 36,192 88,204 122,178 168,214 214,188 268,204 312,244 286,271 34,271", "#665F80", (0, 6), 0.62)
    p.stroke("M150 232L166 246L158 260M236 220L228 238", INK, 5)


def pixel_ore(p):
    """From a time when everything was bigger and square."""
    rows = ("..####..####..", ".#oooo##mmmm#.", "#owwommommmms#", "#owoommmmmmms#", "#oommmmmmmmss#", "#ommmmmmmmmss#", ".#mmmmmmmmss#.", "..#mmmmmmss#..", "...#mmmmss#...", "....#mmss#....", ".....#ss#.....", "......##......")
    colour = {"#": INK, "o": "#FF9EBB", "w": "#FFFFFF", "m": "#F03E68", "s": "#A8235C"}
    s = 22
    for j, row in enumerate(rows):
        for i, c in enumerate(row):
            if c != ".":
                p.add(f'<rect x="{6 + i * s}" y="{6 + j * s}" width="{s + 0.6}" height="{s + 0.6}" fill="{colour[c]}"/>')


def thundercloud(p):
    """Grumbles from four to five."""
    for text in ("120,160:2 76,214:2 108,212:1 84,266:1 160,196:2 128,198:1 156,160:2", "220,160:2 196,204:2 222,202:1 206,246:1 266,188:2 238,190:1 256,160:2"):
        p.solid(chunk(text), YELLOW, edge=5, line=7)
    cloud = "M60 178C14 178 -2 126 34 104C24 62 72 40 98 56C112 8 196 2 214 48C254 30 292 58 282 98C326 118 312 178 262 178Z"

    def weather():
        for x, y, r in ((96, 92, 46), (170, 74, 56), (238, 96, 44)):
            p.fill(oval(x, y, r), "#A7A9D6", 0.5)
        p.fill("M0 150Q80 128 160 148T320 140V200H0Z", "#494E80", 0.6)
    p.solid(cloud, Tone("#D5D8F5", "#8A8EC4", "#6A6DA6", "#45487C"), edge=10, inside=weather)
    p.stroke("M98 98L134 112M224 98L190 112", INK, 9)
    for x in (122, 202):
        p.fill(oval(x, 124, 9, 11), INK)
        p.fill(oval(x - 3, 120, 3), WHITE)
    p.stroke("M142 156Q162 138 184 156", INK, 8)


def discolite(p):
    """Found by following the music."""
    stone(p, "34,270 58,226 124,212 202,212 266,228 290,271", "#5A4F78", (0, 4), 0.6)
    colours = ("#FF7FB0", "#7FDFF2", "#FFD75E", "#B48CFF", "#DCE6F5", "#9FB2D0", "#F2F6FF", "#7C8DB5", "#8CF0B4", "#C5D2E8")
    luck = random.Random(21)

    def tiles():
        p.fill(oval(160, 122, 116), "#4A5478")
        for j in range(-5, 6):
            lat = j * math.pi / 11
            half = math.pi / 11 * 0.43
            n = 9
            for i in range(n):
                lon = (i - (n - 1) / 2) * math.pi / n
                w = math.pi / n * 0.43
                at = [(160 + 114 * math.cos(lat + v * half) * math.sin(lon + u * w), 122 + 114 * math.sin(lat + v * half)) for u, v in ((-1, -1), (1, -1), (1, 1), (-1, 1))]
                light = math.cos(lat + 0.5) * math.cos(lon + 0.6)
                c = luck.choice(colours)
                p.fill("M" + "L".join(f"{num(a)} {num(b)}" for a, b in at) + "Z", mix(mix("#3A4468", c, min(1, 0.45 + light * 0.6)), WHITE, max(0, light - 0.82) * 3))
    p.solid(oval(160, 122, 114), STEEL, edge=0, line=LINE, inside=tiles)
    p.solid(chunk("72,104 152,104 146,146 130,156 96,156 80,144", 9), Tone("#6C5C98", "#2A2442", "#1E1932", "#120F20"), edge=5, line=6)
    p.solid(chunk("168,104 248,104 240,144 224,156 190,156 174,146", 9), Tone("#6C5C98", "#2A2442", "#1E1932", "#120F20"), edge=5, line=6)
    p.stroke("M146 108H174", INK, 9)
    p.glint(98, 122, 20, -45)
    p.glint(194, 122, 20, -45)
    for x, y, s in ((84, 44, 24), (272, 60, 18)):
        p.fill(f"M{x} {y - s}Q{x} {y} {x + s} {y}Q{x} {y} {x} {y + s}Q{x} {y} {x - s} {y}Q{x} {y} {x} {y - s}Z", WHITE)


def invisible_ore(p):
    """You're looking straight at it."""
    text = "44,96 102,26 200,14 276,62 308,150 280,240 200,268 92,268 26,232 12,160"
    d = chunk(text, 14)
    p.fill(d, "#E6F3FF", 0.42)
    p.add(f'<path d="{d}" fill="none" stroke="{INK}" stroke-width="9" stroke-dasharray="24 19"/>')
    p.stroke("M78 114Q96 70 140 56", WHITE, 10, 0.9)
    p.stroke("M160 50L170 48", WHITE, 10, 0.9)
    p.add('<g transform="rotate(7 178 168)">')
    p.solid(box(126, 112, 104, 100, 4), Tone("#FFF9C9", "#FFEE8C", "#FADB62", "#D9AE3A"), edge=4, line=6)
    p.solid(chunk("206,212 230,188 230,212", 2), tone("#FFF6C0"), edge=0, line=4)
    p.stroke("M178 134V176M160 160L178 180L196 160", "#D9483F", 9)
    p.end()
    p.solid(oval(181, 112, 11), RED, edge=3, line=5)


def rainbow(p):
    """The pot of gold was moved for safety reasons."""
    for k, colour in enumerate(("#F0566A", "#FF9D4A", "#FFD75E", "#6FD66F", "#4FB3F0", "#A06CE0")):
        r = 124 - k * 15
        d = f"M{160 - r} 220V140A{r} {r} 0 0 1 {160 + r} 140V220"
        if k == 0:
            p.stroke("M80 220V140A80 80 0 0 1 240 140V220".replace("80 220", "74 220").replace("80 80", "86 86").replace("240", "246"), INK, 106)
        p.stroke(d, colour, 16)
    p.stroke("M40 120A122 118 0 0 1 110 30", WHITE, 7, 0.7)
    stone(p, "6,262 18,204 70,184 128,206 138,250 120,271 20,271", "#8E97B5", (0, 6), 0.55)
    stone(p, "182,252 196,204 250,182 302,204 314,258 298,271 200,271", "#8E97B5", (0, 6), 0.55)
    gem(p, 74, 232, 21, "#FFD257", 10)
    gem(p, 252, 230, 21, "#FFD257", -30)


def time_crystal(p):
    """Was mined tomorrow."""
    glass = "84,44 236,44 228,96 178,138 228,184 236,234 84,234 92,184 142,138 92,96"

    def sand():
        p.fill("M0 0H320V280H0Z", p.gradient("#BDF4FF", "#8C7BFF"))
        p.fill("M80 40H160L142 138L92 96Z", WHITE, 0.4)
        p.fill("M160 240L178 138L232 186V240Z", "#4B3BB8", 0.35)
        p.fill("M98 92Q130 78 160 86T224 92L180 136H140Z", "#FFD257")
        p.fill("M84 240V222Q120 214 160 172Q200 214 236 222V240Z", "#FFC23D")
        p.stroke("M160 134V180", "#FFE9A0", 7)
        for x, y in ((112, 196), (206, 200), (186, 66), (128, 62)):
            p.fill(oval(x, y, 5), "#FFF3C4")
    for x, lean in ((66, -11), (254, 11)):
        prism(p, x, 236, 40, 150, lean, "#9C86FF")
    p.solid(chunk(glass, 8), ICE, edge=0, line=LINE, inside=sand)
    stone(p, "58,40 84,12 160,6 238,12 264,40 240,62 84,62", "#6C5FB0", (0, 2), 0.6)
    stone(p, "24,250 64,222 160,214 258,222 298,252 270,273 50,273", "#6C5FB0", (0, 2), 0.6)
    gem(p, 160, 34, 17, "#FFD257", 10)
    p.glint(108, 84, 24, -70)


def sun_crumb(p):
    """Fell off at breakfast. Please don't look without its glasses."""
    rays = []
    for k in range(24):
        a = k * math.tau / 24 - 0.1
        r = (136, 100)[k % 2] + (6 if k % 4 == 0 else 0)
        rays.append(f"{160 + r * 1.1 * math.cos(a)},{140 + r * 0.94 * math.sin(a)}")
    p.solid(chunk(" ".join(rays), 7), Tone("#FFE27A", "#FF9D2E", "#F5693A", "#D0453A"), edge=6)
    p.solid(oval(160, 140, 94, 90), Tone("#FFFCE0", "#FFF08A", "#FFC93C", "#F59A2E"), edge=11, line=0)
    dark = Tone("#7F8BB5", "#2A3044", "#1D2233", "#10131F")
    p.stroke("M70 112L250 112", INK, 11)
    for text in ("82,108 154,108 150,142 134,158 104,158 86,140", "166,108 238,108 234,140 216,158 186,158 170,142"):
        p.solid(chunk(text, 9), dark, edge=5, line=5)
    p.glint(104, 126, 20)
    p.glint(188, 126, 20)
    p.stroke("M122 178Q160 214 200 176", "#A8481E", 9)
    for x in (94, 226):
        p.fill(oval(x, 176, 14, 9), "#FF8A5C", 0.7)


def pocket_galaxy(p):
    """Contains two small mines, one of them yours."""
    stone(p, "36,88 102,22 196,10 276,52 312,140 290,230 206,271 88,268 18,224 8,150", "#4C4470", (4, 8), 0.86)
    hollow = chunk("52,108 112,50 198,42 262,80 284,146 262,210 196,242 104,238 46,200 36,148", 18)
    luck = random.Random(4)

    def sky():
        p.fill(hollow, p.gradient("#4C2F9C", "#130E30", "out"))
        for arm in range(2):
            for k in (i / 4 for i in range(184)):
                a = k * 0.115 + arm * math.pi
                r = 8 + k * 2.6
                x, y = 160 + r * math.cos(a), 144 + r * 0.66 * math.sin(a) + r * 0.2 * math.cos(a)
                p.fill(oval(x, y, 19 - k * 0.27, 14 - k * 0.2), mix("#FFD1F0", "#4FB3F0" if arm else "#D05CE0", min(1, k / 30)), 0.13)
        for k in range(34):
            p.fill(oval(luck.uniform(50, 270), luck.uniform(54, 232), luck.uniform(1.6, 4.4)), luck.choice((WHITE, "#FFE9A0", "#BFF3FF")))
        p.fill(oval(160, 144, 30, 22), "#FFF0C8", 0.8)
        p.fill(oval(160, 144, 17, 13), WHITE)
    p.solid(hollow, Tone(*["#130E30"] * 4), edge=0, line=7, inside=sky)
    ball(p, 232, 96, 14, "#FF9D6B", line=4, shine=False)
    p.stroke("M210 102Q232 112 254 88", "#FFE9A0", 4)


def black_hole(p):
    """Handle with a very long stick. The stick is gone."""
    def ring(front):
        clip = "M-170 0H170V90H-170Z" if front else "M-170 -90H170V0H-170Z"
        name = "front" if front else "back"
        p.defs.append(f'<clipPath id="{name}"><path d="{clip}"/></clipPath>')
        p.add(f'<g transform="translate(160 140) rotate(-16)" clip-path="url(#{name})">')
        for rx, ry, w, colour in ((118, 34, 62, INK), (118, 34, 47, "#F0603C"), (114, 32, 33, "#FF9D2E"), (108, 29, 17, "#FFE27A"), (104, 27, 6, WHITE)):
            p.stroke(oval(0, 0, rx, ry), colour, w)
        p.end()
    ring(False)
    p.fill(oval(160, 140, 93), INK)
    p.fill(oval(160, 140, 87), "#FFB23E")
    p.fill(oval(160, 140, 81), "#7A2F9C")
    p.fill(oval(160, 140, 77), "#0B0916")
    p.fill(oval(134, 104, 8, 10), WHITE)
    p.fill(oval(176, 96, 8, 10), WHITE)
    ring(True)
    stone(p, "26,52 48,26 82,36 88,68 58,84 32,76", "#8D97AB", (0, 2), 0.5, 5, line=6)
    stone(p, "240,226 262,208 288,220 286,246 256,254", "#8D97AB", (0, 2), 0.5, 4, line=6)
    p.add('<g transform="translate(252 40) rotate(38)">')
    p.solid(box(-5, -8, 10, 56, 4), STEEL, edge=2, line=5)
    p.solid(oval(0, -18, 13, 18), STEEL, edge=4, line=5)
    p.end()
    cube(p, 60, 222, 17, "#FBE6E6", 5, 20)


def impossible_stone(p):
    """Three corners, four sides, no explanation."""
    cx, cy, near, wide = 160, 172, 30, 31
    normals = [(math.cos(a), math.sin(a)) for a in (math.pi / 2, math.pi / 2 + math.tau / 3, math.pi / 2 + 2 * math.tau / 3)]

    def cross(i, a, j, b):
        (ax, ay), (bx, by) = normals[i % 3], normals[j % 3]
        det = ax * by - ay * bx
        return cx + (a * by - b * ay) / det, cy + (ax * b - bx * a) / det
    middle, far = near + wide, near + 2 * wide
    faces = []
    for k in range(3):
        start = cross(k - 1, far, k, middle)
        nx, ny = normals[(k + 1) % 3]
        cut = nx * (start[0] - cx) + ny * (start[1] - cy)
        faces.append([start, cross(k, far, k + 1, cut), cross(k, far, k + 1, middle), cross(k + 1, middle, k + 2, near), cross(k + 1, near, k + 2, near), cross(k + 1, near, k, middle)])
    luck = random.Random(2)
    for face, colour in zip(faces, ("#7B4FD8", "#FFC23D", "#3FC9D6")):
        text = " ".join(f"{x},{y}" for x, y in face)

        def grain():
            for k in range(26):
                x, y, s = luck.uniform(10, 310), luck.uniform(10, 270), luck.uniform(5, 11)
                p.fill(chunk(f"{x},{y} {x + s * 1.6},{y - s * .4} {x + s},{y + s}", 1), tone(colour).lit, 0.6)
        p.solid(chunk(text, 2), tone(colour, 0.6), edge=5, line=LINE, inside=grain)
    for x, y, s in ((72, 70, 26), (258, 92, 20), (238, 30, 13)):
        p.solid(f"M{x} {y - s}Q{x + s * .2} {y - s * .2} {x + s} {y}Q{x + s * .2} {y + s * .2} {x} {y + s}Q{x - s * .2} {y + s * .2} {x - s} {y}Q{x - s * .2} {y - s * .2} {x} {y - s}Z", YELLOW, edge=0, line=5)


PLANET = [stone_, clay, coal, copper, salt, iron, sulphur, quartz, silver, ruby,
          petrified_wood, turquoise, ammonite, marble, amber, malachite, fools_gold, emerald, pearl, sapphire,
          lava, magnetite, amethyst, mercury, glowcaps, watermelon_tourmaline, meteorite, opal, uranium, diamond, dragon_egg,
          cheese, chocolate, honeycomb, popcorn, pizza_stone, rock_candy, jelly,
          odd_socks, peeping_stone, sleeping_stone, microchip, haunted_stone, pixel_ore, thundercloud, discolite, invisible_ore,
          rainbow, time_crystal, sun_crumb, pocket_galaxy, black_hole, impossible_stone]


# --- Ores of special levels

def obsidian(p):
    """Sharp enough to cut short a conversation."""
    for x, y, w, h, lean in ((84, 232, 60, 126, -28), (240, 232, 64, 146, 24), (128, 240, 74, 196, -10), (188, 244, 84, 226, 7)):
        prism(p, x, y, w, h, lean, "#4A3F78")
    stone(p, "10,246 52,202 112,224 160,206 216,228 268,204 312,248 286,271 36,271", "#3A3358", (0, 4), 0.6)
    for d in ("M182 90L176 190", "M112 100L122 190", "M262 132L248 190"):
        p.stroke(d, "#B79CFF", 7, 0.85)


def black_obsidian(p):
    """Obsidian is afraid of it."""
    spikes = []
    for k in range(18):
        a = k * math.tau / 18 + 0.12
        r = (138, 90)[k % 2] * (1.06 if k % 4 == 0 else 0.97)
        spikes.append((160 + r * 1.08 * math.cos(a), 140 + r * 0.92 * math.sin(a)))

    def blades():
        for k, (x, y) in enumerate(spikes):
            nx, ny = spikes[(k + 1) % 18]
            light = -0.5 * (ny - y) + 0.87 * (nx - x)
            p.fill(f"M{num(x)} {num(y)}L{num(nx)} {num(ny)}L160 140Z", "#4B4A63" if light > 12 else "#2B2A3E" if light > -12 else "#14131F")
    p.solid(chunk(" ".join(f"{x},{y}" for x, y in spikes), 2), Tone(*["#1B1A28"] * 4), edge=0, line=LINE, ink="#FF7A3C", inside=blades)
    p.solid(chunk("104,128 138,92 188,90 222,128 214,178 170,202 122,190", 6), Tone("#FFF3B0", "#FFB23E", "#F0603C", "#A82E3A"), edge=6, line=6)
    p.fill(oval(162, 146, 13, 40), "#14131F")


def gold(p):
    """Nearly nothing but treasure, and as soft as butter."""
    t = Tone("#FFF3C4", "#FFD261", "#F3A232", "#C0701D")
    lumps = blob("34,150 52,88 108,72 136,26 204,16 250,58 256,108 300,140 310,206 276,260 198,268 150,262 88,272 30,246 12,196")

    def dents():
        for x, y, rx, ry in ((104, 118, 42, 26), (196, 64, 40, 25), (248, 162, 32, 23), (96, 202, 40, 24), (188, 196, 36, 22)):
            p.fill(oval(x + 5, y + 9, rx, ry), t.shade, 0.55)
            p.fill(oval(x, y, rx, ry), t.top)
            p.fill(oval(x - rx * 0.2, y - ry * 0.26, rx * 0.7, ry * 0.55), t.lit, 0.9)
    p.solid(lumps, t, edge=13, line=LINE, inside=dents)
    p.glint(92, 108, 26, -30)
    p.glint(188, 52, 24, -30)


def event_gold(p):
    """Cast first, buried later. Nobody remembers why."""
    ingot(p, 168, 46, 1.02, -74)
    ingot(p, 84, 88, 0.94, -128)
    ingot(p, 244, 90, 0.94, -40)
    stone(p, "10,214 40,136 110,102 214,100 284,136 312,212 282,262 176,272 44,266", "#6E7FA8", (2, 8), 0.72)
    ingot(p, 124, 176, 1.05, -8)
    ingot(p, 214, 216, 0.95, 7)


SPECIAL = [obsidian, black_obsidian, gold, event_gold]


if __name__ == "__main__":
    draw_all("mine/ores", PLANET + SPECIAL)
