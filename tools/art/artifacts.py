#!/usr/bin/env python3
"""Writes the artifacts, assets/art/mine/artifacts: what somebody lost, left or hid before us.

Each stands on its rock or sticks in it. A new one is one function here and its place in ARTIFACTS.
"""

from rocks import *


def first_miners_boot(p):
    """He went home on the right one."""
    leather = tone("#A9683F", 0.45)
    for x, lean, colour in ((124, -14, "#FFD257"), (168, 10, "#EF6F8E")):
        p.add(f'<g transform="translate({x} 70) rotate({lean})">')
        tube(p, "M0 20V-34", "#6BA544", 8, 6)
        for k in range(6):
            a = k * math.tau / 6
            p.solid(oval(14 * math.cos(a), -40 + 14 * math.sin(a), 9), tone(colour), edge=2, line=4)
        p.fill(oval(0, -40, 10), "#8A4B27" if colour[1:3] == "FF" else "#FFF0B0")
        p.end()
    stone(p, "10,246 46,204 150,196 270,202 312,244 284,271 36,271", "#8490A8", (0, 6), 0.62)

    def seams():
        p.fill("M60 180H300V240H60Z", leather.shade, 0.3)
        p.stroke("M94 128Q140 140 196 126", leather.shade, 6)
        p.fill(chunk("108,146 144,142 148,176 110,180", 5), "#5B8FD0")
        p.stroke("M106 150L150 146M108 174L148 170", "#F4EBDD", 3)
    p.solid(blob("92,70:0 198,66:0 200,134 222,152 272,164 290,196 288,218:0 88,218:0 98,150"), leather, edge=10, line=LINE, inside=seams)
    p.solid(blob("84,60 146,70 206,56 210,82 146,92 84,84"), tone("#C98F5A"), edge=5, line=7)
    for y in (106, 128):
        p.stroke(f"M176 {y}L208 {y + 10}", "#F4EBDD", 8)
    p.solid(chunk("82,212 294,212 296,234 172,234 168,228 142,228 138,236 82,236", 5), DARKWOOD, edge=4)


def lost_dentures(p):
    """Still biting. Grandma is on her way."""
    stone(p, "60,148 104,110 214,108 266,152 258,212 196,232 102,230 62,200", "#8D97AB", (2, 8), 0.6)
    gum = Tone("#FFC4CE", "#FF8FA4", "#EC6A86", "#B23F62")
    tooth = Tone(WHITE, "#FFFDF4", "#F0E8D6", "#C9BCA2")
    for k in range(6):
        x = 52 + k * 37
        shape = chunk(f"{x},76 {x + 36},76 {x + 33},{126 + (8 if k in (2, 3) else 0)} {x + 4},{126 + (8 if k in (2, 3) else 0)}", 9)
        p.solid(shape, GOLD if k == 4 else tooth, edge=4, line=6)
        p.solid(chunk(f"{x + 4},{196 - (6 if k in (2, 3) else 0)} {x + 33},{196 - (6 if k in (2, 3) else 0)} {x + 36},242 {x},242", 9), tooth, edge=4, line=6)
    p.solid(blob("30,118 28,60 84,18 160,10 236,18 292,60 290,118 270,110 258,90 224,82 160,88 96,82 62,90 50,110"), gum, edge=9)
    p.solid(blob("30,196 28,234 84,264 160,272 236,264 292,234 290,196 270,208 256,226 222,234 160,230 98,234 64,226 50,208"), gum, edge=9)
    p.glint(88, 44, 32, -24)
    p.glint(216, 96, 12, -45)


def unread_message(p):
    """It says: please reply by Tuesday."""
    p.add('<g transform="translate(168 140) rotate(24)">')
    glass = Tone("#E9FFF6", "#9FE3CC", "#66BFA5", "#3A8A7C")
    p.solid(chunk("-18,-142 18,-142 16,-112 -16,-112", 4), WOOD, edge=4, line=7)
    body = chunk("-23,-118:4 23,-118:4 23,-62:20 64,-28:24 64,112 -64,112 -64,-28:24 -23,-62:20", 8)

    def letter():
        p.add('<g transform="rotate(-16 0 30)">')
        p.solid(box(-36, -16, 72, 108, 8), PAPER, edge=6, line=5)
        p.solid(oval(0, 36, 15), RED, edge=3, line=4)
        p.stroke("M-36 18H36", "#D9483F", 8)
        p.solid(oval(0, 20, 15), RED, edge=3, line=4)
        p.end()
        p.fill("M-70 -130H-40V120H-70Z", WHITE, 0.35)
    p.solid(body, glass, edge=8, line=LINE, inside=letter)
    p.solid(box(-27, -120, 54, 18, 7), glass, edge=3, line=7)
    p.stroke("M-46 -14V52", WHITE, 9, 0.85)
    p.end()
    stone(p, "8,250 34,196 96,206 140,188 196,214 252,196 296,222 314,256 286,272 30,272", "#D8B27C", (0, 6), 0.6)
    p.solid(chunk("248,218 262,226 276,218 274,234 286,244 270,248 262,262 254,248 238,246 250,234", 3), tone("#F5846A"), edge=2.5, line=5)


def warm_teapot(p):
    """Still warm. Nobody wants to talk about it."""
    for d in ("M134 68C112 54 154 42 134 20", "M176 64C154 48 198 38 178 18"):
        p.stroke(d, INK, 20)
        p.stroke(d, "#F4F8FF", 11)
    china = Tone("#FFFFFF", "#F7F5EF", "#DDE0EC", "#A6AFC9")
    p.stroke("M236 122C304 96 314 190 234 200", INK, 30)
    p.stroke("M236 122C304 96 314 190 234 200", china.bottom, 14)
    p.solid(chunk("92,158:6 58,142:8 44,96:8 12,88:4 24,76:4 64,80:10 82,116:10 104,118:4", 8), china, edge=6)
    stone(p, "26,262 66,216 160,208 250,214 296,258 270,272 52,272", "#8490A8", (0, 4), 0.6)

    def flowers():
        for x, y, s in ((118, 152, 1), (176, 178, 1.25), (214, 128, 0.8)):
            for k in range(5):
                a = k * math.tau / 5 - 1.5
                p.fill(oval(x + 13 * s * math.cos(a), y + 13 * s * math.sin(a), 9 * s), "#4C83D9")
            p.fill(oval(x, y, 6.5 * s), "#FFD257")
        p.stroke("M60 204Q160 234 260 204", "#4C83D9", 8)
    p.solid(blob("158,82 222,98 250,150 232,208 196,226 120,226 84,208 66,150 94,98"), china, edge=11, line=LINE, inside=flowers)
    p.solid("M108 98Q158 54 208 98Q158 114 108 98Z", china, edge=5)
    ball(p, 158, 70, 13, "#4C83D9", line=6, shine=False)


def sword_in_wrong_stone(p):
    """The right one is two streets down. He pulled for years."""
    stone(p, "14,262 30,196 84,158 214,152 280,184 308,262 270,272 40,272", "#7E89A0", (2, 8), 0.66)
    p.add('<g transform="rotate(9 160 170)">')
    p.solid(chunk("138,70 182,70 180,194 160,204 140,194", 2), Tone(WHITE, "#E9F0FA", "#B9C6DC", "#8593B2"), edge=7)
    p.stroke("M160 82V186", "#8593B2", 7)
    p.solid(chunk("92,54:8 112,70:4 160,60:4 208,70:4 228,54:8 222,86:8 160,84:4 98,86:8", 6), GOLD, edge=5)
    p.solid(box(147, 24, 26, 42, 6), tone("#8E3F63"), edge=4, line=7)
    p.stroke("M150 38L170 34M150 52L170 48", "#FFD98A", 4)
    ball(p, 160, 17, 14, "#3FB2E0", line=6)
    gem(p, 160, 72, 12, "#F03E68", 10, 4)
    p.end()
    p.fill(chunk("108,196 124,184 170,190 194,182 206,196 176,206 136,204", 4), "#3F4860")
    p.solid(chunk("132,188 152,202 178,190 196,206 160,216 122,206", 3), tone("#98A2B5"), edge=0, line=0)
    tube(p, "M210 262C190 224 226 212 236 238S270 244 262 218", "#D9A867", 12, 6)


def stone_age_alarm_clock(p):
    """Rings once every ice age. Snoozed twice."""
    for x, turn in ((92, -34), (228, 34)):
        p.add(f'<g transform="rotate({turn} {x} 52)">')
        stone(p, f"{x - 48},66 {x - 38},28 {x},10 {x + 38},28 {x + 48},66", "#C9A274", (0, 2), 0.6, 10)
        p.end()
    bone(p, 160, 42, 24, 90)
    for x, turn in ((92, 26), (228, -26)):
        p.add(f'<g transform="rotate({turn} {x} 246)">')
        p.solid(box(x - 14, 222, 28, 46, 10), tone("#7D879C"), edge=5)
        p.end()
    text = "62,92 118,48 202,48 262,92 276,160 244,226 190,254 128,254 76,226 44,160"
    stone(p, text, "#98A2B5", (0, 4), 0.86)
    p.solid(oval(160, 152, 83, 78), Tone("#FFF6E0", "#F1E2C2", "#E0CBA0", "#B5986A"), edge=7, line=6)
    for k in range(12):
        a = k * math.tau / 12
        p.stroke(f"M{num(160 + 66 * math.cos(a))} {num(152 + 62 * math.sin(a))}L{num(160 + 74 * math.cos(a))} {num(152 + 69 * math.sin(a))}", "#6B4226", 9 if k % 3 == 0 else 5)
    bone(p, 184, 138, 46, -30, size=7)
    bone(p, 148, 122, 52, 68, size=7)
    ball(p, 160, 154, 10, "#D9603F", line=5, shine=False)


def pharaohs_duck(p):
    """He was buried with everything he needed."""
    stone(p, "8,268 30,218 82,218 92,196 238,196 248,218 294,218 314,268", "#E0BD85", (0, 4), 0.7, 5)
    duck = Tone("#FFF6BE", "#FFDF58", "#FCC033", "#D8922A")
    p.solid(blob("60,150 76,132 120,138 180,128 236,132 290,96:0 288,160 258,206 190,222 116,216 72,194"), duck, edge=10)
    p.solid(blob("168,164 214,148 254,152 236,188 196,196 164,186"), duck, edge=6, line=6)
    cloth = tone("#3F7FD6")

    def stripes():
        for k in range(9):
            p.fill(f"M20 {6 + k * 26}Q120 {-14 + k * 26} 220 {6 + k * 26}V{18 + k * 26}Q120 {-2 + k * 26} 20 {18 + k * 26}Z", "#FFCB48")
    p.solid(chunk("74,26 110,8 152,12 186,44 206,150 188,184 164,186 156,120 72,120 66,168 48,170 42,134 54,66", 12), cloth, edge=6, line=LINE, inside=stripes)
    p.solid(blob("108,36 150,52 160,92 144,132 108,144 72,132 58,92 68,52"), duck, edge=7)
    p.solid(blob("28,104 62,92 92,104 90,122 60,132 30,122"), tone("#FF8A3C"), edge=4, line=7)
    p.stroke("M32 112Q60 118 88 112", INK, 4)
    for x in (78, 122):
        p.fill(oval(x, 78, 9, 12), INK)
        p.fill(oval(x - 3, 74, 3.5), WHITE)
        p.stroke(f"M{x + 6} 84L{x + 22} 92", INK, 5)
    p.solid(chunk("96,40 108,6 120,40", 4), GOLD, edge=3, line=6)


def retired_robot(p):
    """Forty years at the conveyor belt. Now it keeps birds."""
    metal = Tone("#D8F0E8", "#8CBFB5", "#6A9F9A", "#47736F")
    tube(p, "M236 62V24", "#939EB3", 9, 6)
    ball(p, 236, 20, 13, "#E5604D", line=6)
    for x in (28, 264):
        p.solid(box(x, 116, 30, 62, 9), DARKSTEEL, edge=5)

    def rust():
        for x, y, r in ((76, 220, 44), (250, 84, 32), (60, 78, 16)):
            p.fill(blob(f"{x - r},{y} {x - r * .3},{y - r * .7} {x + r * .6},{y - r * .5} {x + r},{y + r * .3} {x + r * .2},{y + r * .8} {x - r * .6},{y + r * .6}"), "#C8703F", 0.8)
    p.solid(chunk("58,66 262,58 268,246 52,246", 22), metal, edge=11, line=LINE, inside=rust)
    p.solid(chunk("78,96 242,92 244,164 78,166", 20), Tone(*["#26304A"] * 4), edge=0, line=7)
    for x in (122, 200):
        p.solid(oval(x, 130, 24), Tone("#FFFBD0", "#FFE27A", "#FFC23D", "#E0922A"), edge=4, line=0)
        p.fill(f"M{x - 30} 98H{x + 30}V130H{x - 30}Z", "#26304A")
        p.stroke(f"M{x - 25} 130H{x + 25}", metal.lit, 7)
    for k in range(5):
        p.stroke(f"M{112 + k * 24} 192V208", INK, 10)
    p.stroke("M104 184H216M104 216H216", INK, 6)
    p.solid(blob("70,62:0 80,36 122,30 168,36 180,62:0 124,78"), tone("#B98A50"), edge=5, line=7)
    p.stroke("M80 50L118 62M100 42L146 66M142 40L170 58M112 66L160 46", "#7A5330", 4)
    p.solid(blob("98,40 96,14 118,4 136,16 160,26 146,44:0 118,48"), tone("#5B9FE6"), edge=4, line=6)
    p.solid(chunk("98,14 78,22 98,28", 2), tone("#FF9D3C"), edge=2, line=5)
    p.fill(oval(112, 18, 4.5), INK)
    stone(p, "8,252 40,212 84,232 124,222 170,238 222,220 272,214 312,250 288,272 32,272", "#7E8A70", (0, 6), 0.6)


def genies_lamp(p):
    """Out to lunch. Wishes are taken again from two."""
    smoke = Tone("#F1DCFF", "#C99BF2", "#A56FE0", "#7444AE")
    p.solid(blob("44,150:0 24,116 50,92 36,58 74,22 128,12 176,22 190,54 172,84 128,90 96,102 78,126"), smoke, edge=8)
    for x, tines in ((96, True), (142, False)):
        p.stroke(f"M{x} 44V78", INK, 14)
        p.stroke(f"M{x} 44V78", WHITE, 6)
        if tines:
            p.stroke(f"M{x - 11} 26V40Q{x} 52 {x + 11} 40V26M{x} 26V46", INK, 12)
            p.stroke(f"M{x - 11} 26V40Q{x} 52 {x + 11} 40V26M{x} 26V46", WHITE, 5)
        else:
            p.solid(oval(x, 35, 11, 15), Tone(*[WHITE] * 4), edge=0, line=5)
    stone(p, "22,268 60,230 156,222 254,228 300,266 276,273 44,273", "#6F6A86", (0, 4), 0.6)
    p.stroke("M240 146C306 116 316 206 236 198", INK, 28)
    p.stroke("M240 146C306 116 316 206 236 198", GOLD.bottom, 12)
    p.solid(chunk("126,210 192,210 210,246 108,246", 6), GOLD, edge=6)
    p.solid(blob("24,142:0 62,144 104,156 168,142 232,142 258,158 244,196 200,222 130,222 88,204 58,168"), GOLD, edge=11)
    p.solid("M116 148Q168 96 222 146Q168 162 116 148Z", GOLD, edge=6)
    ball(p, 168, 112, 11, "#F5B13D", line=6, shine=False)
    gem(p, 168, 184, 22, "#3CC98A", 10, 5)
    p.glint(98, 174, 26, 20)


def rex_with_a_cold(p):
    """So that's what really happened."""
    bones = Tone("#FFFFF2", "#F4E9CF", "#DFCDA6", "#AD9468")
    stone(p, "90,268 110,222 200,208 284,214 314,262 290,272", "#8C7A70", (0, 4), 0.6)

    def holes():
        p.fill(oval(196, 84, 33, 30), "#3A2F3C")
        p.fill(blob("112,82 140,66 152,92 128,106"), "#3A2F3C")
        p.fill(oval(52, 82, 11, 8), "#3A2F3C")
        p.stroke("M250 50Q270 90 246 130", bones.shade, 6)
    jaw = blob("52,170:0 120,182 196,170 236,138 268,150 250,206 196,226 110,224 62,204")
    p.solid(jaw, bones, edge=8)
    for k in range(6):
        x = 66 + k * 23
        p.solid(chunk(f"{x},182 {x + 9},158 {x + 18},184", 2), tone("#FFFDF4"), edge=2, line=5)
    for k in range(7):
        x = 34 + k * 24
        p.solid(chunk(f"{x},126 {x + 22},126 {x + 11},{158 + (8 if k % 2 else 0)}", 2), tone("#FFFDF4"), edge=2, line=5)
    p.solid(blob("20,116 20,76 60,52 130,46 176,22 240,18 286,50 292,110 262,152 216,142 184,132 100,136 40,138"), bones, edge=10, line=LINE, inside=holes)
    p.solid(oval(200, 86, 14), Tone(WHITE, "#FFF3C4", "#FFE08A", "#E0A84A"), edge=2, line=0)
    p.fill(oval(197, 88, 6), INK)
    p.fill("M165 82Q166 56 196 55Q226 56 229 78Q198 66 165 82Z", bones.shade)
    p.stroke("M164 82Q198 66 230 80", INK, 6)
    p.add('<g transform="rotate(24 40 160)">')
    p.solid(box(6, 146, 62, 15, 8), tone("#F4F8FF"), edge=3, line=6)
    p.fill(box(16, 150, 34, 6, 3), "#E5483D")
    p.end()
    scarf = tone("#E5604D")
    p.solid(chunk("232,206 262,202 286,268 250,274", 6), scarf, edge=5, line=7)
    p.solid(blob("196,214 238,190 282,146 308,162 292,206 240,238 202,240"), scarf, edge=6)
    p.stroke("M238 196L256 226M270 168L294 190", "#FFE3C4", 9)
    p.solid(blob("18,88 38,84 44,100 34,124 20,124 12,108"), Tone("#E9FBFF", "#9FE08C", "#7CC96B", "#4E9A45"), edge=3, line=5)


def mole_kings_crown(p):
    """He isn't finished with it."""
    fur = tone("#6E5E70", 0.4)
    p.solid(blob("84,240:0 76,170 98,122 160,104 222,122 244,170 236,240:0"), fur, edge=10)

    def velvet():
        p.fill("M70 92H250V122H70Z", GOLD.shade, 0.5)
    p.solid(chunk("72,132:8 54,34:5 104,72:5 160,10:5 216,72:5 266,34:5 248,132:8"), GOLD, edge=9, line=LINE, inside=velvet)
    p.solid(blob("66,120 160,136 254,120 254,142 160,158 66,142"), Tone("#FFF3C4", "#FFD261", "#F3A232", "#C0701D"), edge=5, line=7)
    for x, y in ((54, 32), (160, 14), (266, 32)):
        ball(p, x, y + 2, 12, "#F4F0FA", line=6, shine=False)
    for x, y, colour, size in ((160, 94, "#F03E68", 21), (102, 102, "#3F8CF0", 14), (218, 102, "#3CC98A", 14)):
        gem(p, x, y, size, colour, 10, 5)
    for x in (122, 198):
        p.stroke(f"M{x - 12} 176Q{x} 166 {x + 12} 176", INK, 7)
    p.stroke("M116 204L70 196M116 212L72 220M204 204L250 196M204 212L248 220", INK, 4)
    p.solid(blob("160,184 188,192 190,210 160,224 130,210 132,192"), tone("#FF9EB0"), edge=5, line=7)
    p.glint(148, 196, 12)
    stone(p, "6,256 36,220 90,232 120,226 160,240 202,226 234,232 284,218 314,254 288,273 30,273", "#9A6438", (0, 6), 0.6)
    for x in (76, 212):
        p.solid(blob(f"{x},232 {x + 12},218 {x + 30},220 {x + 36},236 {x + 26},250 {x + 6},248"), tone("#FFB2BE"), edge=4, line=6)
        p.stroke(f"M{x + 12} 236V250M{x + 24} 236V250", INK, 4)


def queens_other_throne(p):
    """The one without visitors."""
    shine = Tone("#FFF8D0", "#FFDC6B", "#F8B138", "#C77A1E")
    stone(p, "14,268 44,232 150,226 268,230 308,266 280,273 40,273", "#8B7FA8", (0, 4), 0.6)
    p.solid(chunk("190,94 288,94 282,178 196,178", 8), shine, edge=9)
    p.solid(box(180, 76, 116, 24, 8), shine, edge=5)
    p.solid(chunk("198,78:3 190,26:4 216,48:4 238,12:4 260,48:4 286,26:4 278,78:3"), shine, edge=5)
    gem(p, 238, 58, 13, "#F03E68", 10, 4)
    p.solid(blob("52,160:0 236,160:0 226,204 192,222 196,250:0 104,250:0 108,226 66,200"), shine, edge=11)
    p.solid(blob("34,152 60,134 150,130 238,138 246,156 220,168 60,170"), tone("#C93A5B"), edge=6)
    p.stroke("M66 147Q140 139 204 145", "#FF9EB0", 6)
    gem(p, 140, 196, 19, "#4C9BEA", 20, 5)
    p.solid(box(22, 66, 50, 12, 6), STEEL, edge=3, line=6)
    p.solid(box(26, 44, 54, 50, 12), PAPER, edge=6, line=7)
    p.solid(chunk("60,70 80,70 82,128 72,122 62,130", 2), PAPER, edge=3, line=6)
    p.solid(oval(34, 69, 10, 24), PAPER, edge=3, line=6)
    p.fill(oval(34, 69, 3.5, 9), "#B08A5A")
    p.glint(78, 186, 24, 60)
    p.glint(208, 116, 20, -45)


def ufo_with_ticket(p):
    """Two minutes. They were only gone two minutes."""
    p.add('<g transform="rotate(-13 160 130)">')
    p.solid("M88 118C88 28 232 28 232 118Z", Tone("#F1FFFC", "#A6F0E4", "#6FD3D0", "#3E9DAE"), edge=8)
    p.solid(blob("132,118:0 128,84 142,62 160,58 178,62 192,84 188,118:0"), tone("#8CD668"), edge=5, line=6)
    for x in (146, 174):
        p.fill(oval(x, 84, 9, 12), INK)
        p.fill(oval(x - 3, 80, 3), WHITE)
    p.stroke("M152 106Q160 100 168 106", INK, 5)
    p.stroke("M108 92Q114 66 134 54", WHITE, 8, 0.8)
    hull = Tone("#F4EEFF", "#C3B6EE", "#9484D0", "#5F4FA0")
    p.solid(blob("8,148 60,116 160,104 260,116 312,148 258,184 160,196 62,184"), hull, edge=11)
    for k, colour in enumerate(("#FFD257", "#FF7FA0", "#7CF7FF", "#8CF08C", "#FFD257")):
        ball(p, 52 + k * 54, 150 + (8, 16, 18, 16, 8)[k], 13, colour, line=5, shine=False)
    p.stroke("M186 112L226 66", INK, 7)
    p.add('<g transform="rotate(16 222 90)">')
    p.solid(chunk("196,62 250,62 250,126 196,126", 3), PAPER, edge=4, line=6)
    p.stroke("M206 78H240M206 92H232", "#8D97AB", 6)
    p.solid(oval(232, 110, 9), RED, edge=2, line=4)
    p.end()
    p.end()
    stone(p, "8,258 36,204 104,220 150,196 206,214 250,178 304,204 314,256 288,273 30,273", "#7B6F92", (0, 6), 0.62)
    p.solid(chunk("66,172 106,164 112,224 74,230", 8), YELLOW, edge=6, line=7)
    p.solid(oval(90, 198, 12), DARKSTEEL, edge=3, line=5)


def snow_globe(p):
    """It's our town. Somebody in there is holding a snow globe."""
    def town():
        p.fill("M0 0H320V280H0Z", p.gradient("#3D5FA8", "#BFE6F5"))
        p.fill(blob("20,190 90,130 150,160 230,120 310,180 310,280 20,280"), "#8FB4DC")
        p.fill(blob("20,206 100,176 170,186 250,172 310,200 310,280 20,280"), "#F4FAFF")
        p.add('<g transform="translate(160 196) scale(1.2) translate(-164 -192)">')
        p.solid(chunk("138,160 172,160 172,192 138,192", 2), tone("#5B9FD6"), edge=3, line=4)
        p.solid(chunk("130,164 155,140 180,164", 3), tone("#F4FAFF"), edge=2, line=4)
        p.fill(box(149, 170, 12, 12, 2), "#FFE27A")
        p.solid(chunk("92,142 146,142 146,192 92,192", 2), tone("#D9785A"), edge=4, line=5)
        p.solid(chunk("82,146 118,112 156,146", 3), tone("#F4FAFF"), edge=3, line=5)
        p.fill(box(110, 160, 16, 16, 2), "#FFE27A")
        p.stroke("M176 192L196 104L216 192M184 158H208", INK, 9)
        p.stroke("M176 192L196 104L216 192M184 158H208", "#C98F5A", 4)
        p.solid(oval(196, 98, 15), STEEL, edge=3, line=5)
        p.solid(chunk("230,196 244,150 258,196", 3), tone("#4E9A6B"), edge=3, line=5)
        p.end()
        for x, y, r in ((88, 88, 6), (130, 60, 7), (168, 82, 5), (226, 74, 7), (246, 118, 5), (66, 130, 5), (158, 136, 5), (196, 46, 5), (226, 142, 4), (112, 104, 4)):
            p.fill(oval(x, y, r), WHITE)
    p.solid(oval(160, 118, 110), ICE, edge=0, line=LINE, inside=town)
    p.stroke("M72 110Q78 64 116 42", WHITE, 12, 0.85)
    p.stroke("M134 33L140 31", WHITE, 12, 0.85)
    p.solid(chunk("72,206 248,206 262,236 58,236", 7), GOLD, edge=6)
    stone(p, "20,268 46,230 160,222 274,230 302,268 276,273 44,273", "#5D4F80", (0, 2), 0.64)
    for x, colour in ((92, "#3CC98A"), (160, "#F03E68"), (228, "#3F8CF0")):
        gem(p, x, 248, 15, colour, 10, 5)


ARTIFACTS = [first_miners_boot, lost_dentures, unread_message, warm_teapot, sword_in_wrong_stone, stone_age_alarm_clock, pharaohs_duck,
             retired_robot, genies_lamp, rex_with_a_cold, mole_kings_crown, queens_other_throne, ufo_with_ticket, snow_globe]


if __name__ == "__main__":
    draw_all("mine/artifacts", ARTIFACTS)
