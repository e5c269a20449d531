#!/usr/bin/env python3
"""Writes what blocks the way down, assets/art/bosses: four big ones in parts that the game moves.

All parts of a boss are drawn on one canvas, so that they lie on each other at the same position, feet on
the pivot. Arms and wheels turn about a pivot of their own; the tables below say where that lies.
"""

from hand import *
from rocks import stone

WIDE, HIGH, FEET = 520, 450, 430
MOODS = ("idle", "hurt", "beaten")


def eye(p, x, y, r, mood, side, white="#FFF6C9", iris="#E5604D"):
    """`side` is -1 for the left eye and 1 for the right one."""
    if mood == "idle":
        p.solid(oval(x, y, r, r * 1.05), tone(white, 0.6), edge=3, line=6)
        p.fill(oval(x - side * r * 0.22, y + r * 0.2, r * 0.5, r * 0.55), iris)
        p.fill(oval(x - side * r * 0.22, y + r * 0.2, r * 0.26, r * 0.34), INK)
        p.fill(oval(x - side * r * 0.22 - r * 0.2, y - r * 0.05, r * 0.14), WHITE)
    elif mood == "hurt":
        p.stroke(f"M{x + side * r} {y - r * 0.7}L{x - side * r * 0.7} {y}L{x + side * r} {y + r * 0.7}", INK, 17)
        p.stroke(f"M{x + side * r} {y - r * 0.7}L{x - side * r * 0.7} {y}L{x + side * r} {y + r * 0.7}", white, 7)
    else:
        p.solid(oval(x, y, r, r * 1.05), tone(white, 0.6), edge=3, line=6)
        p.stroke(f"M{x} {y}q{r * .25} -{r * .3} {r * .4} 0t-{r * .5} {r * .3}t-{r * .4} -{r * .5}t{r * .7} -{r * .35}", INK, 4.5)


def brow(p, x, y, w, side, colours, mood, thick=22):
    """Comes down over the eye that dares to look."""
    down, up = (10, -16) if mood == "idle" else (-14, -4)
    a, b = (x - side * w / 2, y + down), (x + side * w / 2, y + up)
    p.solid(chunk(f"{a[0]},{a[1] - thick / 2} {b[0]},{b[1] - thick / 2} {b[0]},{b[1] + thick / 2} {a[0]},{a[1] + thick / 2}", 7), colours, edge=4, line=7)


def maw(p, x, y, w, h, mood, upper, lower, tooth=PAPER, inside="#5A2A3A"):
    """A mouth, and what is left in it."""
    def teeth():
        for i, long in enumerate(upper):
            a = x - w / 2 + w * (i + 0.12) / len(upper)
            if not (mood != "idle" and i == 1):
                p.solid(chunk(f"{a},{y - h} {a + w * 0.78 / len(upper)},{y - h} {a + w * 0.42 / len(upper)},{y - h / 2 + long}", 4), tooth, edge=2.5, line=5)
        for i, long in enumerate(lower):
            a = x - w / 2 + w * (i + 0.12) / len(lower)
            p.solid(chunk(f"{a},{y + h} {a + w * 0.78 / len(lower)},{y + h} {a + w * 0.36 / len(lower)},{y + h / 2 - long}", 4), tooth, edge=2.5, line=5)
        if mood == "beaten":
            p.solid(blob(f"{x + 6},{y + 2} {x + 44},{y + 2} {x + 46},{y + h * .7} {x + 26},{y + h} {x + 6},{y + h * .7}"), tone("#F07F8A", 0.4), edge=3, line=5)
    if mood == "idle":
        shape = f"{x - w / 2},{y - h * .2} {x},{y - h * .5} {x + w / 2},{y - h * .2} {x + w * .42},{y + h * .5} {x},{y + h * .36} {x - w * .42},{y + h * .5}"
    else:
        shape = f"{x - w * .34},{y - h * .4} {x},{y - h * .56} {x + w * .34},{y - h * .4} {x + w * .38},{y + h * .5} {x},{y + h * .66} {x - w * .38},{y + h * .5}"
    p.solid(blob(shape), Tone(*[inside] * 4), edge=0, line=8, inside=teeth)


def glow(p, x, y, r, colour, strength=0.6):
    p.fill(oval(x, y, r), p.gradient(f"{colour}/{strength}", f"{colour}/0", "out"))


def splits(p, x, y, r, stage):
    """What the miners have done to a core so far."""
    if stage:
        p.stroke(f"M{x - r * .2} {y - r}l{r * .3} {r * .6}l-{r * .4} {r * .4}l{r * .3} {r * .7}M{x + r * .1} {y - r * .4}l{r * .6} -{r * .2}", INK, 5)
    if stage == 2:
        p.stroke(f"M{x - r * .9} {y + r * .1}l{r * .6} -{r * .1}l{r * .2} {r * .5}M{x + r * .1} {y + r * .4}l{r * .7} {r * .1}", INK, 5)


# --- Old Grumble: lay down for a moment when the planet was young

ROCK, MOSS = "#8B93A8", tone("#7FB24A", 0.4)


def grumble_body(p):
    p.shadow(0, -4, 200, 18)
    for x, s in ((-92, 1), (92, -1)):
        stone(p, f"{x - 56},-6 {x - 52},-50 {x - 14},-76 {x + 34},-66 {x + 56},-34 {x + 52},-4", mix(ROCK, INK, 0.12), (3, 8), 0.6, 12)
    stone(p, "-160,-70 -182,-160 -150,-262 -84,-324 18,-344 106,-314 164,-240 180,-150 154,-66 70,-30 -80,-30", ROCK, (2, 16), 0.72, 18)
    p.solid(blob("-152,-236:0 -142,-300 -96,-344 -60,-336 -30,-372 14,-356 50,-372 84,-336 120,-330 158,-262:0 134,-276 112,-258 86,-290 54,-268 20,-300 -18,-274 -54,-296 -82,-262 -112,-282"), MOSS, edge=8, line=8,
            inside=lambda: p.stroke("M-110 -310l8 14l8 -14M-50 -330l8 14l8 -14M10 -338l8 14l8 -14M70 -320l8 14l8 -14M112 -300l6 12l8 -12", MOSS.shade, 6))
    # a family has moved in
    p.solid(blob("-10,-366:0 56,-372:0 48,-344 24,-336 0,-342"), WOOD, edge=4, line=6, inside=lambda: p.stroke("M-4 -356L52 -346M4 -346L50 -362", WOOD.shade, 4))
    for x in (8, 34):
        p.solid(oval(x, -378, 12, 13), YELLOW, edge=3, line=5)
        p.fill(oval(x - 2, -381, 2.4), INK)
        p.solid(f"M{x + 4} -383l13 4l-13 5z", tone("#FF8A34"), edge=0, line=3.5)


def grumble_face(p, mood):
    for side in (-1, 1):
        eye(p, side * 56, -214, 29, mood, side, "#FFF0A8", "#F08A34")
        brow(p, side * 60, -246, 104, side, tone("#6B7389", 0.4), mood, 26)
    maw(p, 0, -146, 190, 62, mood, (22, 38, 26, 36, 24), (24, 34, 26, 32))


def grumble_core(p, stage):
    glow(p, 0, -72, (70, 56, 36)[stage], "#FFB02E")
    t = tone(("#FFA62E", "#F07F3A", "#A8705A")[stage], 0.65)
    p.solid(chunk("0,-106 32,-86 30,-54 0,-36 -30,-54 -32,-86", 5), t, edge=0, line=7, inside=lambda: (
        p.fill("M0 -110L-34 -86L-12 -78Z", t.lit), p.fill("M0 -110L34 -86L12 -78L-12 -78Z", t.top), p.fill("M34 -90V-50L0 -30L12 -78Z", t.shade)))
    splits(p, 0, -72, 30, stage)


def rock_arm(side):
    def draw(p):
        x = side * 172
        stone(p, " ".join(f"{x + side * a},{b}" for a, b in ((-26, -206), (10, -222), (40, -190), (44, -130), (18, -106), (-18, -122))), mix(ROCK, WHITE, 0.08), (2, 8), 0.6, 12)
        stone(p, " ".join(f"{x + side * a},{b}" for a, b in ((-36, -116), (4, -136), (56, -112), (66, -60), (38, -24), (-16, -26), (-44, -66))), ROCK, (2, 10), 0.6, 14)
        p.stroke(" ".join(f"M{x + side * a} -62v28" for a in (-8, 12, 32)), INK, 6, 0.6)
    return draw


# --- Rusty Gnasher: dug tunnels for the town until it tasted somebody's sandwich

RUST = tone("#C8603F", 0.45)


def gnasher_body(p):
    p.shadow(0, -4, 210, 18)
    for x in (-92, 74):
        p.stroke(f"M{x + 8} -290V-398", INK, 38)
        p.stroke(f"M{x + 8} -290V-398", DARKSTEEL.top, 24)
        p.stroke(f"M{x + 2} -290V-398", DARKSTEEL.lit, 6)
        p.solid(chunk(f"{x - 18},-412 {x + 34},-412 {x + 28},-390 {x - 12},-390", 5), DARKSTEEL, edge=4, line=7)

    def plates():
        for x in (-160, -62, 62, 160):
            p.stroke(f"M{x} -340V-40", RUST.shade, 5)
        p.fill(box(-200, -330, 400, 20), RUST.lit, 0.5)
        p.fill(chunk("-170,-292 -104,-296 -100,-244 -166,-240", 4), "#4E9C9A")
        for x, y in ((-162, -284), (-112, -288), (-110, -250), (-158, -248)):
            p.fill(oval(x, y, 4), INK)
        p.fill(chunk("96,-118 180,-134 180,-60 110,-60", 12), "#8A3E32", 0.6)
        for i in range(9):
            p.fill(oval(-176 + i * 44, -320, 6), RUST.shade)
    p.solid(chunk("-152,-340:22 152,-340:22 190,-260:20 186,-56:14 -186,-56:14 -190,-260:20"), RUST, edge=9, line=9, inside=plates)
    for x in (-142, 142):
        p.solid(box(x - 62, -88, 124, 84, 40), DARKSTEEL, edge=6, line=8)
        for i in range(5):
            p.fill(box(x - 54 + i * 24, -16, 14, 14, 3), INK)
        for a in (-34, 0, 34):
            p.solid(oval(x + a, -46, 16), STEEL, edge=3, line=5)


def gnasher_cutter(p):
    """The wheel of teeth. It turns."""
    cx, cy, r = 0, -164, 122
    for i in range(12):
        a = math.tau * i / 12
        b = [(cx + q * math.cos(a + d), cy + q * math.sin(a + d)) for q, d in ((r - 8, -0.2), (r + 18, 0.04), (r - 8, 0.2))]
        p.solid(chunk(" ".join(f"{x},{y}" for x, y in b), 4), STEEL, edge=3, line=6)
    p.solid(oval(cx, cy, r), DARKSTEEL, edge=8, line=9)
    p.solid(oval(cx, cy, r - 26), Tone(*["#3A2230"] * 4), edge=0, line=7)
    for i in range(8):
        a = math.tau * i / 8 + 0.3
        b = [(cx + q * math.cos(a + d), cy + q * math.sin(a + d)) for q, d in ((r - 24, -0.22), (r - 62, 0), (r - 24, 0.22))]
        p.solid(chunk(" ".join(f"{x},{y}" for x, y in b), 4), PAPER, edge=3, line=6)


def gnasher_core(p, stage):
    glow(p, 0, -164, (78, 60, 40)[stage], "#FF7A2E", 0.9)
    t = tone(("#FF8A34", "#E5604D", "#7A4A50")[stage], 0.7)
    p.solid(blob("0,-140:0 -42,-172 -34,-202 -12,-202 0,-186:0 12,-202 34,-202 42,-172"), t, edge=6, line=7)
    p.glint(-18, -186, 14, -45)
    splits(p, 0, -172, 28, stage)


def gnasher_face(p, mood):
    for side in (-1, 1):
        x = side * 74
        glow(p, x, -316, 56, "#FFF2B8", 0.5 if mood == "idle" else 0.15)
        p.solid(oval(x, -316, 39), STEEL, edge=5, line=8)
        eye(p, x, -314, 28, mood, side, "#FFF2B8", "#F08A34")
        if mood == "idle":
            brow(p, x, -340, 92, side, tone("#A8482F", 0.4), mood, 22)
        else:
            p.solid(chunk(f"{x - 44},-356 {x + 44},-350 {x + 42},-334 {x - 42},-338", 6), tone("#A8482F", 0.4), edge=4, line=7)


def gnasher_claw(p):
    for a, b in (((-176, -230), (-222, -168)), ((-222, -168), (-206, -116))):
        p.stroke(f"M{a[0]} {a[1]}L{b[0]} {b[1]}", INK, 34)
        p.stroke(f"M{a[0]} {a[1]}L{b[0]} {b[1]}", YELLOW.bottom, 20)
    for x, y in ((-176, -230), (-222, -168)):
        p.solid(oval(x, y, 18), DARKSTEEL, edge=4, line=6)
    p.solid(blob("-240,-122:0 -174,-122:0 -166,-84 -190,-46:0 -196,-82 -206,-40:0 -216,-82 -232,-44:0 -248,-84"), STEEL, edge=6, line=8)


def gnasher_drill(p):
    for a, b in (((176, -230), (222, -176)), ((222, -176), (206, -128))):
        p.stroke(f"M{a[0]} {a[1]}L{b[0]} {b[1]}", INK, 34)
        p.stroke(f"M{a[0]} {a[1]}L{b[0]} {b[1]}", YELLOW.bottom, 20)
    for x, y in ((176, -230), (222, -176)):
        p.solid(oval(x, y, 18), DARKSTEEL, edge=4, line=6)
    p.solid(chunk("172,-132:6 242,-132:6 238,-112 208,-30:6 176,-112"), STEEL, edge=6, line=8,
            inside=lambda: p.stroke("M168 -96L246 -116M178 -70L240 -92M188 -46L230 -64", STEEL.shade, 9))


# --- Mama Mole: was asleep. Was

FUR = tone("#6B5468", 0.35)
GOWN = tone("#EF7FA8", 0.45)
SKIN = tone("#F5A9A0", 0.5)


def mole_body(p):
    p.shadow(0, -4, 205, 18)
    p.solid(blob("-150,-60 -166,-150 -140,-252 -96,-330 -30,-362 40,-360 104,-326 142,-250 166,-150 150,-60 80,-26 -80,-26"), FUR, edge=10, line=9)

    def cloth():
        for x, y in ((-130, -130), (-104, -70), (-146, -84), (132, -128), (104, -76), (148, -90), (-112, -172), (114, -176)):
            p.fill(oval(x, y, 10), "#FFD9E6")
        p.fill(blob("-46,-250 46,-250 74,-150 60,-10 -60,-10 -74,-150"), "#D9B9C0")
    p.solid(blob("-140,-226:0 -60,-204 0,-216 60,-204 140,-226:0 172,-150 168,-50 90,-16 0,-12 -90,-16 -168,-50 -172,-150"), GOWN, edge=9, line=9, inside=cloth)
    p.stroke("M-46 -208Q-78 -140 -60 -16M46 -208Q78 -140 60 -16", INK, 24)
    p.stroke("M-46 -208Q-78 -140 -60 -16M46 -208Q78 -140 60 -16", "#FFD9E6", 12)
    # curlers
    for i, (x, y, turn) in enumerate(((-98, -326, -34), (-52, -360, -18), (0, -374, 0), (52, -360, 18), (98, -326, 34))):
        p.add(f'<g transform="translate({x} {y}) rotate({turn})">')
        p.solid(box(-24, -17, 48, 34, 12), tone(("#8CD8F0", "#FFD257", "#8CE0A8", "#FFD257", "#8CD8F0")[i], 0.5), edge=5, line=7, inside=lambda: p.stroke("M-10 -20V20M8 -20V20", FUR.bottom, 7))
        p.end()
    # her hole
    for x, y, r in ((-170, -16, 34), (-118, -12, 26), (-60, -8, 24), (0, -6, 26), (64, -8, 25), (122, -12, 28), (172, -16, 34)):
        stone(p, f"{x - r},{y + 14} {x - r * .7},{y - r * .7} {x},{y - r} {x + r * .8},{y - r * .6} {x + r},{y + 14}", "#A9713F", (2, 6), 0.6, 10, line=7)


def mole_face(p, mood):
    p.solid(blob("-86,-312 -40,-324 0,-320 40,-324 86,-312 84,-288 44,-280 0,-290 -44,-280 -84,-288"), tone("#7C6BD0", 0.5), edge=5, line=7) if mood == "idle" else None
    for side in (-1, 1):
        eye(p, side * 50, -262, 18, mood, side, "#FFF6E0", "#B36AE2")
        if mood == "idle":
            p.stroke(f"M{side * 24} -272L{side * 78} -292", INK, 11)
            p.stroke(f"M{side * 38} -240q{side * 14} 8 {side * 28} 0", INK, 5)
    maw(p, 0, -188, 116, 40, mood, (0, 0), (4, 8, 4), PAPER)
    p.solid(box(-20, -204, 19, 26, 4), PAPER, edge=3, line=5)
    if mood == "idle":
        p.solid(box(1, -204, 19, 26, 4), PAPER, edge=3, line=5)
    p.solid(blob("-44,-222 -30,-246 0,-254 30,-246 44,-222 28,-204 0,-200 -28,-204"), SKIN, edge=6, line=8)
    for x in (-13, 13):
        p.fill(oval(x, -222, 6, 8), "#8A3E4E")
    p.stroke("M-52 -222L-96 -232M-52 -212L-94 -206M52 -222L96 -232M52 -212L94 -206", INK, 4)


def mole_core(p, stage):
    """The alarm clock that did it."""
    glow(p, 0, -100, (86, 66, 44)[stage], "#FF5F4E", 0.7)
    p.stroke("M-58 -196L-14 -140M58 -196L14 -140", GOLD.shade, 7)
    for side in (-1, 1):
        p.solid(oval(side * 26, -140, 17, 14), GOLD, edge=4, line=6)
        p.stroke(f"M{side * 22} -66l{side * 10} 14", INK, 10)
    p.solid(oval(0, -100, 41), tone(("#F2554A", "#D9605A", "#8A5A62")[stage], 0.5), edge=6, line=8)
    p.solid(oval(0, -100, 28), PAPER, edge=0, line=5)
    p.stroke("M0 -100V-119M0 -100L13 -92" if stage < 2 else "M0 -100L-12 -86M0 -100l-14 -4", INK, 6)
    splits(p, 0, -100, 26, stage)


def mole_arm(side):
    def draw(p):
        p.solid(blob(f"{side * 128},-216:0 {side * 176},-200 {side * 214},-140 {side * 206},-104 {side * 164},-104 {side * 140},-150"), GOWN, edge=7, line=9)
        p.stroke(f"M{side * 162} -104H{side * 208}", INK, 24)
        p.stroke(f"M{side * 162} -104H{side * 208}", "#FFD9E6", 12)
        p.solid(blob(f"{side * 154},-96 {side * 214},-96 {side * 228},-66 {side * 204},-46 {side * 164},-46 {side * 146},-70"), SKIN, edge=6, line=8)
        for i in range(4):
            x = side * (156 + i * 19)
            p.solid(chunk(f"{x - 8},-58 {x + 8},-58 {x + side * 5},{-18 + abs(i - 1.5) * 6}", 3), PAPER, edge=3, line=6)
    return draw


# --- The Landlord: the planet is his, and the rent is due

LAVA = tone("#FF8A34", 0.6)
BASALT = "#544A66"


def lord_body(p):
    p.shadow(0, -4, 205, 18)
    for x in (-66, 66):
        stone(p, f"{x - 50},-4 {x - 44},-60 {x + 44},-60 {x + 52},-4", mix(BASALT, INK, 0.2), (2, 6), 0.6, 10)
    stone(p, "-166,-70 -190,-170 -140,-246 -60,-262 60,-262 140,-246 190,-170 166,-70 90,-36 -90,-36", BASALT, (0, 10), 0.84, 16)
    p.stroke("M-172 -150l26 14l-8 28l22 18M170 -168l-24 20l10 24l-20 22M-150 -216l22 10M146 -214l-18 12", INK, 13)
    p.stroke("M-172 -150l26 14l-8 28l22 18M170 -168l-24 20l10 24l-20 22M-150 -216l22 10M146 -214l-18 12", LAVA.top, 6)

    def cloth():
        for x in range(-110, 120, 22):
            p.stroke(f"M{x} -260V-30", "#8F2F46", 6, 0.7)
    p.solid(chunk("-104,-236:10 104,-236:10 122,-120:14 98,-44:8 10,-34:4 0,-56:2 -10,-34:4 -98,-44:8 -122,-120:14"), tone("#B8405A", 0.4), edge=7, line=8, inside=cloth)
    p.solid("M-64 -240L0 -176L64 -240Z", PAPER, edge=4, line=7)
    stone(p, "-96,-206 -108,-270 -84,-330 -30,-348 34,-348 86,-330 108,-268 94,-206 40,-190 -40,-190", mix(BASALT, WHITE, 0.06), (0, 10), 0.8, 16)
    # the hat, which smokes
    p.solid(blob("-128,-326 -60,-342 0,-346 60,-342 128,-326 110,-304 0,-314 -110,-304"), tone("#3F3856", 0.3), edge=6, line=8)
    p.solid(chunk("-82,-330:6 -58,-412:6 58,-412:6 82,-330:6 0,-336"), tone("#3F3856", 0.3), edge=7, line=8, inside=lambda: (
        p.fill(box(-100, -358, 200, 16), "#B8405A"),
        p.fill(blob("-60,-420 60,-420 56,-396 44,-372 34,-394 20,-398 8,-366 -6,-396 -26,-398 -36,-380 -48,-398"), LAVA.top),
        p.fill(blob("-50,-420 50,-420 40,-404 0,-408 -40,-402"), "#FFE58A")))


def lord_face(p, mood):
    for side in (-1, 1):
        eye(p, side * 42, -272, 22, mood, side, "#FFE58A", "#E5483B")
        brow(p, side * 46, -300, 76, side, LAVA, mood, 18)
    if mood != "beaten":
        p.stroke(oval(42, -272, 31), INK, 13)
        p.stroke(oval(42, -272, 31), GOLD.top, 6)
        p.stroke("M72 -262Q92 -230 76 -196", GOLD.shade, 5)
    maw(p, 0, -212, 84, 30, mood, (0, 6, 0), (2, 4), GOLD)
    drop = 0 if mood == "idle" else 10
    p.solid(blob(f"0,-240 30,-246 62,-232 {92},{-254 + drop * 3}:0 88,{-222 + drop} 56,-212 24,-218 0,-226 -24,-218 -56,-212 -88,{-222 + drop} -92,{-254 + drop * 3}:0 -62,-232 -30,-246"), LAVA, edge=5, line=7)


def lord_core(p, stage):
    """He carries the deeds over his heart."""
    glow(p, 0, -122, (92, 70, 46)[stage], "#5FE0FF", 0.8)
    t = tone(("#3FC0F0", "#5F9BD0", "#6B7389")[stage], 0.65)
    p.solid(oval(0, -122, 42), GOLD, edge=5, line=7)
    p.solid(oval(0, -122, 31), t, edge=5, line=6, inside=lambda: (
        p.fill(blob("-30,-136 -10,-146 4,-132 -6,-116 -26,-114"), "#7DD869" if stage < 2 else "#5B6377"),
        p.fill(blob("8,-118 30,-124 28,-100 10,-98"), "#7DD869" if stage < 2 else "#5B6377")))
    p.glint(-12, -140, 12, -45)
    splits(p, 0, -122, 30, stage)


def lord_bill(p):
    stone(p, "-150,-226 -196,-214 -226,-160 -212,-120 -176,-124 -158,-168", BASALT, (2, 8), 0.6, 12)
    p.solid(blob("-250,-126:0 -186,-132:0 -182,-70 -196,-24 -176,-6:0 -226,2 -246,-10 -258,-70"), PAPER, edge=5, line=7, inside=lambda: (
        p.stroke("M-240 -104h44M-244 -86h50M-246 -68h36M-246 -50h48", "#8D97AB", 5), p.stroke("M-240 -30h36", "#E5604D", 8)))
    stone(p, "-244,-128 -232,-152 -196,-156 -176,-136 -182,-108 -216,-100 -240,-108", mix(BASALT, WHITE, 0.1), (2, 6), 0.6, 12)


def lord_gavel(p):
    p.stroke("M208 -60V-214", INK, 26)
    p.stroke("M208 -60V-214", WOOD.top, 13)
    p.solid(box(158, -264, 100, 58, 10), WOOD, edge=6, line=8, inside=lambda: (p.fill(box(172, -270, 13, 70), GOLD.top), p.fill(box(232, -270, 13, 70), GOLD.top)))
    stone(p, "150,-226 186,-206 214,-160 206,-116 172,-118 154,-166", BASALT, (2, 8), 0.6, 12)
    stone(p, "176,-130 186,-154 222,-156 240,-134 234,-106 200,-98 180,-108", mix(BASALT, WHITE, 0.1), (2, 6), 0.6, 12)


# Each part: what draws it, and where it turns if not at the feet. They lie on each other in this order.
BOSSES = {
    "grumble": {"body": (grumble_body,), "core": (grumble_core,), "face": (grumble_face,), "left-arm": (rock_arm(-1), (-160, -196)), "right-arm": (rock_arm(1), (160, -196))},
    "gnasher": {"body": (gnasher_body,), "face": (gnasher_face,), "cutter": (gnasher_cutter, (0, -164)), "core": (gnasher_core,),
                "left-arm": (gnasher_claw, (-176, -230)), "right-arm": (gnasher_drill, (176, -230))},
    "mama-mole": {"body": (mole_body,), "core": (mole_core,), "face": (mole_face,), "left-arm": (mole_arm(-1), (-140, -200)), "right-arm": (mole_arm(1), (140, -200))},
    "landlord": {"body": (lord_body,), "core": (lord_core,), "face": (lord_face,), "left-arm": (lord_bill, (-160, -206)), "right-arm": (lord_gavel, (160, -206))},
}

FACES = {"grumble": (0, -205, 0.185), "gnasher": (0, -230, 0.165), "mama-mole": (0, -250, 0.2), "landlord": (0, -290, 0.2)}


def whole(p, name, mood="idle"):
    """The boss as he stands there, for pictures of him."""
    for part, (draw, *_) in BOSSES[name].items():
        draw(p, *{"face": (mood,), "core": (MOODS.index(mood),)}.get(part, ()))


def save(path, draw, pivot=None):
    x, y = pivot or (0, 0)
    p = Picture(WIDE, HIGH, 8, pivot=f"{(WIDE / 2 + x) / WIDE:.4f} {(HIGH - FEET - y) / HIGH:.4f}")
    p.group("part", f"translate({WIDE / 2} {FEET})")
    draw(p)
    p.end()
    p.save(path)


def portrait(name):
    x, y, size = FACES[name]
    p = Picture(64, 64, 3.2)
    p.defs.append(f'<clipPath id="frame"><path d="{oval(32, 32, 28)}"/></clipPath>')
    p.fill(oval(32, 32, 28), p.gradient("#4A5470", "#232B42"))
    p.add(f'<g clip-path="url(#frame)"><g transform="translate(32 34) scale({size}) translate({-x} {-y})">')
    p.line = 11
    whole(p, name)
    p.add("</g></g>")
    p.stroke(oval(32, 32, 28), INK, 7)
    p.stroke(oval(32, 32, 28), "#E5604D", 3)
    p.save("icons/boss-" + name)


def warning():
    """What stands before a boss's level: horns, teeth, and no explanation."""
    p = Picture(64, 64, 3.2)
    for side in (-1, 1):
        x = 32 + side * 16
        p.solid(blob(f"{x - 6},24:0 {x + side * 12},20 {x + side * 12},4:0 {x + side * 3},10 {x + side * -7},13:0"), PAPER, edge=2)
    p.solid(chunk("12,16:8 52,16:8 57,36:8 46,50:4 44,60:4 20,60:4 18,50:4 7,36:8"), RED, edge=3)
    for side in (-1, 1):
        x = 32 + side * 11
        p.fill(f"M{x - side * 8} 36L{x + side * 9} 26Q{x + side * 9} 42 {x} 41Q{x - side * 6} 41 {x - side * 8} 36Z", INK)
        p.fill(oval(x + side * 1, 35.5, 2.5), "#FFE58A")
    p.fill(box(20, 47, 24, 10, 3), INK)
    for x in (21, 27, 33, 39):
        p.fill(f"M{x} 47h5l-2.5 7z", PAPER.top)
    p.save("icons/boss")


if __name__ == "__main__":
    for name, parts in BOSSES.items():
        for part, (draw, *pivot) in parts.items():
            path = f"bosses/{name}/{part}"
            if part == "face":
                for mood in MOODS:
                    save(f"{path}-{mood}", lambda p: draw(p, mood))
            elif part == "core":
                for stage in range(3):
                    save(f"{path}-{stage + 1}", lambda p: draw(p, stage))
            else:
                save(path, draw, *pivot)
        portrait(name)
    warning()
