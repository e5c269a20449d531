#!/usr/bin/env python3
"""Writes the ores, assets/art/mine/ores, in the order in which a player meets them.

Each has its own silhouette and its own way to hold its treasure. A new ore is one function here and
its place in PLANET; run the script with names to draw only those.
"""

import sys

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


PLANET = [stone_, clay, coal, copper, salt, iron, sulphur, quartz, silver, ruby,
          petrified_wood, turquoise, ammonite, marble, amber, malachite, fools_gold, emerald, pearl, sapphire]


# --- Ores of special levels

SPECIAL = []


def main():
    for draw in PLANET + SPECIAL:
        name = draw.__name__.strip("_").replace("_", "-")
        if len(sys.argv) == 1 or name in sys.argv:
            p = Picture(WIDE, HIGH, LINE)
            draw(p)
            p.save("mine/ores/" + name)


if __name__ == "__main__":
    main()
