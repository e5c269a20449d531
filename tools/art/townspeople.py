#!/usr/bin/env python3
"""Writes those who walk about in the street, assets/art/people: a picture of each standing, and eight of two steps.

Everybody faces right; the game mirrors them. Their soles are the lower edge of the picture. A new one is an entry in
TOWNSPEOPLE, and then in assets/data/street/passers-by.json: a look as people.py and miners.py know them, with how he
holds himself. `walk` and `stand` are poses of `person`; while he walks, arms that are not in `walk`, or None, swing.
"""

import sys

from miners import *

SIZE = 0.72
WIDE, HIGH = 420, 400


# --- What they carry, in a hand at (0, 0); it points up

def letter(p):
    p.solid(chunk("-26,-34 22,-34 22,-4 -26,-4", 3), PAPER, edge=2.5, line=4.5)
    p.stroke("M-24 -32L-2 -16L20 -32", INK, 3.5)
    p.fill(oval(14, -10, 3.5), "#E5604D")


def postcard(p):
    """It isn't addressed to her."""
    p.solid(chunk("-20,-34 24,-34 24,-2 -20,-2", 3), PAPER, edge=2.5, line=4.5, inside=lambda: (
        p.fill(box(-20, -34, 44, 18), "#8AD4F0"), p.fill(box(-20, -17, 44, 20), "#FFD98A"), p.fill(oval(12, -26, 5), "#F2745C")))


def baguettes(p):
    for turn in (-24, 14, -6):
        p.add(f'<g transform="rotate({turn})">')
        p.solid(box(-9, -88, 18, 92, 9), tone("#E2A55C", 0.5), edge=3, line=5, inside=lambda: p.stroke("M-8 -70l14 -7M-8 -52l14 -7M-8 -34l14 -7", "#A8692F", 4))
        p.end()
    p.solid(chunk("-22,-34 20,-36 15,16 -17,16", 4), tone("#D9B98C", 0.4), edge=3, line=5)


def cane(p):
    p.stroke("M0 0V-46", INK, 11)
    p.stroke("M0 0V-45", DARKWOOD.top, 5)
    p.stroke("M0 2Q2 14 14 10", INK, 11)
    p.stroke("M0 2Q2 14 14 10", DARKWOOD.top, 5)


def balloon(p):
    p.stroke("M0 0Q34 -70 20 -150", INK, 4)
    p.add('<g transform="translate(24 -60)">')
    p.solid(blob("-4,-170 30,-158 36,-124 14,-98 -4,-90:0 -22,-98 -44,-124 -38,-158"), RED, edge=6, line=6)
    p.glint(-20, -142, 17)
    p.end()


def closed_umbrella(p):
    p.add('<g transform="rotate(180)">')
    umbrella("#3B4058")(p)
    p.end()


def newspaper(p):
    p.solid(chunk("-34,-64 32,-60 32,-2 -34,-6", 3), PAPER, edge=2.5, line=5, inside=lambda: (
        p.fill(box(-26, -54, 24, 20), "#A9B3C4"), p.stroke("M6 -50H26M6 -42H26M6 -34H22M-26 -26H26M-26 -18H26", "#7D879C", 3)))


def camera(p):
    p.solid(box(-22, -30, 46, 32, 6), BLACK, edge=3, line=5)
    p.solid(box(-10, -38, 18, 10, 3), DARKSTEEL, edge=1.5, line=4)
    p.solid(oval(10, -14, 12), STEEL, edge=2, line=4)
    p.solid(oval(11, -14, 6), BLUE, edge=0, line=3)


def brush(p):
    p.solid(box(-4.5, -118, 9, 160, 4), WOOD, edge=2, line=5)
    p.solid(blob("-30,-120 -34,-138 -20,-150 0,-156 20,-150 34,-138 30,-120 0,-112"), BLACK, edge=4, line=5,
            inside=lambda: p.stroke("M0 -114V-160M-8 -114L-24 -156M8 -114L24 -156M-14 -116L-36 -140M14 -116L36 -140", "#6B768E", 3))


def bucket(p):
    p.stroke("M-16 14Q0 -12 16 14", INK, 5)
    p.solid(chunk("-18,10 18,10 14,34 -14,34", 4), BLUE, edge=3, line=4.5)
    p.fill(blob("-18,11 -12,3 0,7 10,2 18,11 0,15"), WHITE)


def lunchbox(p):
    p.stroke("M-11 7Q0 -8 11 7", INK, 6)
    p.solid(box(-21, 5, 42, 27, 6), RED, edge=3, line=4.5)
    p.solid(box(-5, 14, 10, 7, 2), GOLD, edge=1.5, line=3)


def briefcase(p):
    p.stroke("M-12 10Q0 -6 12 10", INK, 6)
    p.solid(box(-28, 8, 56, 38, 5), DARKWOOD, edge=3.5, line=5)
    p.solid(box(-5, 18, 10, 9, 2), GOLD, edge=1.5, line=3.5)


def fishing_rod(p):
    p.stroke("M0 24V-40Q2 -120 44 -158", INK, 9)
    p.stroke("M0 24V-40Q2 -118 42 -156", "#E2A55C", 4)
    p.stroke("M44 -158V-112", INK, 2.5)
    p.solid(blob("44,-112:0 58,-100 58,-82 46,-66:0 58,-52:0 44,-56 30,-52:0 42,-66:0 30,-82 30,-100"), tone("#8AD4F0", 0.6), edge=3.5, line=5)
    p.fill(oval(50, -98, 3), INK)


def watering_can(p):
    p.stroke("M-14 8Q0 -12 14 8", INK, 6)
    p.solid(chunk("-16,6 16,6 18,32 -18,32", 5), GREEN, edge=3, line=4.5)
    p.solid(chunk("16,24 38,4 43,9 17,32", 2), GREEN, edge=2, line=4)



def knitting(p):
    p.stroke("M-24 -30L14 2M24 -30L-14 2", INK, 7)
    p.stroke("M-24 -30L14 2M24 -30L-14 2", STEEL.top, 3)
    p.solid(chunk("-18,-14 18,-14 24,58 8,54 -10,60 -22,54", 5), tone("#8C62C9", 0.5), edge=3, line=5,
            inside=lambda: [p.stroke(f"M-26 {y}H28", "#F2B33D", 6) for y in (6, 26, 46)])



def pot_plant(p):
    """Somewhere behind it is Gerald."""
    for points, c in (("-4,-40:0 -52,-62 -64,-104 -24,-86", "#6BA544"), ("0,-40:0 -26,-96 -8,-160 14,-100", "#8CC152"), ("8,-40:0 46,-74 84,-70 52,-42", "#6BA544"),
                      ("6,-40:0 18,-100 60,-130 40,-74", "#8CC152"), ("-2,-38:0 -44,-40 -72,-62 -30,-28", "#8CC152"), ("6,-38:0 56,-34 74,-8 36,-18", "#5B9442")):
        p.solid(blob(points), tone(c, 0.5), edge=4, line=5)
    p.solid(chunk("-30,-34:4 34,-34:4 24,26:8 -20,26:8"), tone("#D9764A", 0.5), edge=5)
    p.solid(box(-36, -46, 76, 17, 6), tone("#D9764A", 0.5), edge=3)


def book_pile(p):
    """He has read them all, and is bringing them back because of the endings."""
    y = 8
    for w, h, dx, c in ((70, 15, 0, "#4C9BEA"), (58, 13, 5, "#E5604D"), (64, 16, -4, "#6CCB5F"), (50, 12, 6, "#F5B13D"), (60, 14, -2, "#B36AE2"), (44, 12, 7, "#5BC2B0")):
        y -= h + 2
        left = 8 + dx - w / 2
        p.solid(box(left, y, w, h, 3), tone(c, 0.5), edge=2.5, line=4.5, inside=lambda: p.fill(box(left + w - 9, y + 3, 20, h - 6), PAPER.top))


def bouquet(p):
    for x, y, c in ((-14, -38, "#EF8FA8"), (4, -48, "#FFD257"), (18, -36, "#F8F4EA"), (0, -30, "#F2745C")):
        p.solid(oval(x, y, 11), tone(c, 0.5), edge=2, line=4)
    p.solid(chunk("-14,-24 16,-24 5,14 -4,14", 3), LEAF, edge=2, line=4.5)


def coffee(p):
    p.stroke("M-3 -42q-5 -6 0 -11M7 -42q-5 -6 0 -11", "#F4EBDD", 3.5)
    p.solid(chunk("-13,-34 15,-34 11,6 -9,6", 3), PAPER, edge=2.5, line=4.5, inside=lambda: p.fill(box(-20, -22, 40, 14), "#9A6438"))
    p.solid(box(-16, -39, 34, 8, 3), DARKWOOD, edge=1.5, line=4)


def wand(p):
    p.solid(box(-4, -44, 8, 52, 3), BLACK, edge=1.5, line=4.5, inside=lambda: p.fill(box(-6, -46, 12, 10), WHITE))
    p.fill("M0 -72l5 10l11 2l-8 8l2 11l-10 -5l-10 5l2 -11l-8 -8l11 -2Z", "#FFD257")


def lone_wheel(p):
    """The rest of the bicycle left on Thursday."""
    p.stroke(oval(8, 4, 31), INK, 13)
    p.stroke(oval(8, 4, 31), "#6B768E", 5)
    for a in range(0, 180, 30):
        dx, dy = 28 * math.cos(math.radians(a)), 28 * math.sin(math.radians(a))
        p.stroke(f"M{num(8 - dx)} {num(4 - dy)}L{num(8 + dx)} {num(4 + dy)}", "#D5DBE6", 2)
    p.solid(oval(8, 4, 6), STEEL, edge=1.5, line=4)


def sceptre(p):
    p.solid(box(-4, -52, 8, 70, 3), GOLD, edge=2, line=4.5)
    p.solid(oval(0, -60, 12), RED, edge=3, line=4.5)


def parrot(p):
    p.solid(blob("-4,-2 -14,-20 -8,-42 10,-46 20,-32 14,-8 4,16:0 -6,14:0"), GREEN, edge=3, line=5, inside=lambda: p.fill(blob("-20,-24 0,-20 -2,10 -24,10"), "#4C9BEA"))
    p.solid(blob("16,-38:0 30,-32 20,-22:0"), YELLOW, edge=1.5, line=4)
    p.fill(oval(9, -34, 3.5), INK)


# --- What they wear on their heads

def post_cap(p, look):
    cap(p, look)
    p.solid(oval(22, -44, 9), GOLD, edge=2, line=4)


def toque(p, look):
    p.solid(blob("-40,-30:0 -58,-66 -44,-96 -16,-94 2,-112 26,-96 52,-92 56,-62 40,-30:0"), PAPER, edge=6,
            inside=lambda: p.stroke("M-20 -34V-64M2 -34V-74M24 -34V-64", "#CFBC9F", 4))
    p.solid(box(-46, -38, 92, 22, 6), PAPER, edge=4)


def flat_cap(p, look):
    hat = tone(look["hatColour"], 0.4)
    p.solid(blob("-48,-20:0 -50,-48 -20,-62 20,-56 62,-30 60,-20 30,-24 0,-22"), hat, edge=5,
            inside=lambda: p.stroke("M-40 -60L-30 -10M-16 -66L-8 -10M8 -64L14 -10M32 -54L36 -10M-60 -40H60", hat.shade, 3, 0.6))


def propeller_cap(p, look):
    p.solid("M-46 -18Q-48 -66 0 -66T46 -18Z", YELLOW, edge=6, inside=lambda: (
        p.fill("M-50 -10L0 -70L-16 -10Z", RED.top), p.fill("M0 -70L50 -10L16 -10Z", BLUE.top)))
    p.stroke("M0 -66V-82", INK, 6)
    p.solid(blob("0,-84:0 -34,-94 -38,-82"), GREEN, edge=2, line=4.5)
    p.solid(blob("0,-84:0 34,-94 38,-82"), GREEN, edge=2, line=4.5)


def bowler(p, look):
    hat = tone(look["hatColour"], 0.4)
    p.solid("M-38 -26Q-42 -84 0 -84T38 -26Z", hat, edge=5, inside=lambda: p.fill(box(-50, -42, 100, 12), INK))
    p.solid(blob("-58,-34 -40,-28 0,-30 40,-28 58,-34 48,-18 0,-16 -48,-18"), hat, edge=3)


def sun_hat(p, look):
    straw = tone("#F2D08A", 0.5)
    p.solid(blob("-34,-30:0 -30,-66 0,-74 30,-66 34,-30:0"), straw, edge=5, inside=lambda: p.fill(box(-50, -48, 100, 13), look["hatColour"]))
    p.solid(blob("-72,-26 -40,-38 0,-40 42,-38 76,-26 40,-18 0,-22 -40,-18"), straw, edge=4)


def knight_helmet(p, look):
    """He has an appointment with a dragon, at half past nine."""
    p.solid(blob("-20,-62:0 -50,-92 -78,-72 -70,-46:0 -44,-58 -24,-50"), RED, edge=4)
    p.solid("M-50 30V-16Q-46 -66 4 -66Q48 -64 52 -16V14L34 40H-36Z", STEEL, edge=6)
    p.solid(chunk("-6,-20:4 62,-20:10 54,18:8 -2,18:4"), DARKSTEEL, edge=3, line=5)
    p.fill(box(8, -10, 44, 9, 2), INK)
    p.fill(oval(20, -5.5, 3), WHITE)
    p.fill(oval(38, -5.5, 3), WHITE)
    for x in (10, 22, 34):
        p.fill(oval(x, 9, 2.6), INK)


def souwester(p, look):
    hat = tone(look["hatColour"], 0.5)
    p.solid("M-44 -20Q-44 -72 4 -70T46 -22Z", hat, edge=6, inside=lambda: p.stroke("M4 -72V-20", hat.shade, 4))
    p.solid(blob("-74,2 -46,-28 0,-30 46,-32 66,-22 44,-16 0,-18 -36,-4 -62,14"), hat, edge=4)


def wild_hair(p, look):
    """Thinks too fast for a comb."""
    p.solid(blob("-40,4:0 -70,0:0 -54,-18 -80,-36:0 -54,-42 -60,-74:0 -32,-62 -14,-90:0 0,-64 24,-86:0 28,-58 56,-62:0 46,-36 50,-16:0 20,-36 -10,-38 -30,-16"),
            tone(look["hair"], 0.5), edge=5)


def beekeeper_veil(p, look):
    sun_hat(p, look)
    p.fill(blob("-52,-24:0 54,-24:0 56,20 44,48 -40,48 -54,20"), "#E9E6E1", 0.35)
    p.stroke("M-52 -24Q-60 20 -40 48H44Q60 20 54 -24M-24 -24V48M4 -24V48M30 -24V48M-54 0H56M-50 24H54", INK, 2.5, 0.6)
    for x, y in ((-66, -66), (66, -52)):
        p.solid(oval(x, y, 8, 6), YELLOW, edge=1.5, line=3.5)
        p.fill(oval(x - 2, y - 8, 5, 4), WHITE, 0.9)


def sleeping_cat(p, look):
    """Comes along wherever it is warm."""
    grey_hair(p, look)
    fur = tone("#F2A65A", 0.5)
    p.solid(blob("-44,-52:0 -52,-74 -24,-88 16,-86 42,-74 46,-54:0 0,-64"), fur, edge=4, inside=lambda: p.stroke("M-20 -90V-74M-4 -92V-74M12 -90V-74", "#A35F2C", 5))
    p.solid(blob("24,-80 28,-98:0 40,-90 54,-98:0 58,-78 46,-64 30,-66"), fur, edge=3)
    p.stroke("M34 -78q4 4 8 0M46 -78q4 4 7 0", INK, 3)
    p.stroke("M-44 -56Q-70 -50 -62 -28", INK, 13)
    p.stroke("M-44 -56Q-70 -50 -62 -28", fur.top, 6)


def crown_braid(p, look):
    hair = tone(look["hair"], 0.4)
    p.solid(blob("-46,2:0 -52,-34 -26,-58 12,-60 44,-40 48,-12:0 24,-32 -8,-28 -26,-10"), hair, edge=5)
    for i in range(6):
        p.solid(oval(-34 + i * 14, -48 - 10 * math.sin((i + 0.5) * math.pi / 6), 10, 8), hair, edge=2, line=4)


def veil(p, look):
    """She isn't running away. She is only early, in the other direction."""
    p.fill(blob("-20,-56 -70,-30 -84,30 -70,80:0 -30,60 -20,10"), "#FFFFFF", 0.8)
    p.stroke(blob("-20,-56 -70,-30 -84,30 -70,80:0 -30,60 -20,10"), INK, 4)
    crown_braid(p, look)


def rabbit_hat(p, look):
    for x, tip in ((-12, -26), (10, 16)):
        p.solid(blob(f"{x - 9},-92:0 {tip - 10},-136 {tip + 4},-142 {x + 9},-92:0"), PAPER, edge=3, line=5)
    top_hat(p, look)


def cycle_helmet(p, look):
    hat = tone(look["hatColour"], 0.5)
    p.solid("M-48 -16Q-54 -62 0 -64Q46 -62 54 -20Q20 -28 -48 -16Z", hat, edge=5, inside=lambda: p.stroke("M-36 -44Q-10 -56 30 -50M-40 -30Q-6 -42 40 -36", INK, 6, 0.6))
    p.stroke("M-30 -16L-14 30L4 38", INK, 4)


def crown(p, look):
    fringe(p, look)
    p.solid("M-30 -42L-42 -86L-20 -68L-2 -94L16 -68L38 -84L32 -42Q0 -52 -30 -42Z", GOLD, edge=5)
    for x, c in ((-16, "#E5604D"), (0, "#4C9BEA"), (17, "#7DD869")):
        p.solid(oval(x, -57, 5.5), tone(c, 0.5), edge=1, line=3)


def bubble_helmet(p, look):
    fringe(p, look)
    space_helmet(p, look)


# --- What they wear

def post_bag(p, look, top):
    p.stroke(f"M84 {top + 2}L136 {top + 46}", INK, 12)
    p.stroke(f"M84 {top + 2}L136 {top + 46}", DARKWOOD.lit, 5)
    p.solid(box(108, top + 38, 54, 36, 6), tone("#C98F5A", 0.5), edge=4)
    p.solid(chunk(f"106,{top + 36} 164,{top + 36} 158,{top + 56} 112,{top + 56}", 5), tone("#C98F5A", 0.5), edge=3)
    p.solid(chunk(f"124,{top + 26} 146,{top + 24} 147,{top + 38} 125,{top + 38}", 2), PAPER, edge=1.5, line=4)


def bakers_apron(p, look, top):
    p.solid(chunk(f"92,{top + 10}:6 140,{top + 12}:6 146,{top + 74}:8 78,{top + 74}:8 76,{top + 44}:6"), PAPER, edge=4)
    p.fill(oval(116, top + 30, 8, 5), "#E2CFAE")
    p.fill(oval(104, top + 54, 6, 8), "#E2CFAE")


def school_bag(p, look, top):
    p.solid(box(22, top - 8, 60, 66, 16), tone("#4C9BEA", 0.5), edge=5, inside=lambda: p.fill(box(20, top + 28, 60, 9), "#FFD257"))
    p.solid(box(34, top + 34, 32, 20, 6), tone("#4C9BEA", 0.5), edge=2.5, line=4.5)
    p.stroke(f"M36 {top - 8}V{top - 24}", INK, 7)
    p.stroke(f"M36 {top - 8}V{top - 23}", "#F2B33D", 3)


def hawaii(p, look, top):
    p.fill(box(66, top + 50, 84, 30), look["trousers"])
    for x, y in ((84, 10), (108, 26), (132, 10), (90, 42), (126, 42)):
        for a in range(5):
            p.fill(oval(x + 5.5 * math.cos(a * 1.257), top + y + 5.5 * math.sin(a * 1.257), 4), "#FFF3DC")
        p.fill(oval(x, top + y, 3), "#FFB02E")


def double_bass(p, look, top):
    """Takes up two seats on the tram, and sings on one."""
    t = tone("#B5652F", 0.5)
    p.add(f'<g transform="translate(54 {num(top + 20)}) rotate(-14)">')
    p.solid(box(-7, -150, 14, 90, 4), DARKWOOD, edge=3, line=5)
    p.solid(oval(0, -156, 13), DARKWOOD, edge=3, line=5)
    p.solid(blob("0,-72 28,-66 36,-40 26,-16 44,20 34,52 0,62 -34,52 -44,20 -26,-16 -36,-40 -28,-66"), t, edge=6)
    p.stroke("M-16 -4q-8 10 0 20M16 -4q8 10 0 20", INK, 4)
    p.stroke("M-3 -140V30M3 -140V30", PAPER.top, 2)
    p.solid(box(-14, 30, 28, 7, 2), DARKWOOD, edge=1.5, line=4)
    p.end()


def armour(p, look, top):
    for y in (16, 32, 48):
        p.stroke(f"M66 {top + y}Q106 {top + y + 8} 150 {top + y}", STEEL.shade, 4)
    p.fill(chunk(f"100,{top + 4} 126,{top + 4} 126,{top + 24} 113,{top + 34} 100,{top + 24}", 3), "#4C9BEA")
    p.fill(box(110, top + 6, 6, 24), "#FFD257")


def ladder(p, look, top):
    """The corners of this town are all worn round by it."""
    p.add(f'<g transform="translate(100 {num(top + 8)}) rotate(-9)">')
    for x in range(-112, 120, 28):
        p.solid(box(x, -20, 7, 26, 2), WOOD, edge=1.5, line=4)
    for y in (-26, 2):
        p.solid(box(-130, y, 262, 9, 4), WOOD, edge=2, line=4.5)
    p.end()


def two_in_a_coat(p, look, top):
    """An entirely ordinary adult."""
    t = tone(look["shirt"], 0.45)
    p.solid(chunk(f"76,{top - 2}:10 136,{top - 2}:10 148,230:8 66,230:8"), t, edge=5, inside=lambda: (
        p.stroke(f"M114 {top - 6}V232", t.shade, 5), p.fill(box(60, top + 38, 100, 11), t.shade)))
    for y in (16, 62, 78):
        p.fill(oval(124, top + y, 4), t.shade)
    p.fill(oval(116, top + 56, 17, 11), INK)
    for x in (110, 123):
        p.fill(oval(x, top + 55, 5, 6), WHITE)
        p.fill(oval(x + 1.5, top + 56, 2.5, 3.5), INK)


def oilskin(p, look, top):
    t = tone(look["shirt"], 0.5)
    p.solid(chunk(f"74,{top + 40}:8 140,{top + 40}:8 150,{top + 78}:8 66,{top + 78}:8"), t, edge=4.5)
    for y in (12, 30, 52):
        p.solid(box(112, top + y, 16, 7, 3), BLACK, edge=1, line=3)


def shopping(p, look, top):
    skirt(look["trousers"], top + 82, None, 4)(p, look, top)
    p.solid(chunk(f"60,{top + 54} 92,{top + 54} 96,{top + 92} 56,{top + 92}", 4), tone("#EF8FA8", 0.5), edge=3.5, line=5)
    p.stroke(f"M66 {top + 54}Q76 {top + 36} 86 {top + 54}", INK, 5)


def running_shirt(p, look, top):
    p.fill(box(66, top + 44, 84, 34), look["trousers"])
    p.stroke(f"M72 {top + 48}H146", PAPER.top, 4)
    p.fill(box(94, top + 12, 30, 22, 3), PAPER.top)
    p.stroke(f"M104 {top + 16}V{top + 30}M113 {top + 17}l6 0l-4 13", INK, 4)



def wedding_dress(p, look, top):
    skirt("#F8F4EA", top + 82, None, 10)(p, look, top)


def ermine(p, look, top):
    p.solid(blob(f"84,{top} 122,{top} 112,{top + 40} 96,{top + 86}:0 60,{top + 88} 36,{top + 88}:0 56,{top + 40}"), RED, edge=5, inside=lambda: p.fill(box(20, top + 74, 100, 20), "#F8F0E3"))


def shoulder_parrot(p, look, top):
    p.add(f'<g transform="translate(48 {num(top - 2)}) scale(-0.95 0.95)">')
    parrot(p)
    p.end()


def shawl_short(p, look, top):
    t = tone(look["shirt"], 0.5)
    skirt(look["trousers"], top + 84, "#F8F0E3")(p, look, top)
    p.solid(blob(f"70,{top + 30}:0 78,{top - 2} 110,{top - 8} 140,{top} 148,{top + 28}:0 126,{top + 20} 108,{top + 44}:0 92,{top + 22}"), tone(look["hatColour"], 0.5), edge=3.5, line=5)


def medal_row(p, look, top):
    p.stroke(f"M112 {top - 4}V{top + 66}", tone(look["shirt"]).shade, 5)
    for i, c in enumerate(("#FFD257", "#E5604D", "#4C9BEA")):
        p.fill(box(118 + i * 8, top + 10, 5, 7), c)
        p.fill(oval(120.5 + i * 8, top + 20, 3.6), "#F5B13D")


# The far arm, held out to carry something beside his head and not before it.
AHEAD = (70, 92)


def in_far_hand(tool, turn=0):
    """For `behind`: what is in the hand of an arm held AHEAD."""
    def draw(p, look, top):
        x, y = reach(reach((124, top + 18), AHEAD[0], 21), AHEAD[1], 20)
        p.add(f'<g transform="translate({num(x)} {num(y)}) rotate({turn})">')
        tool(p)
        p.end()
    return draw


# --- How they walk

SWING = 42


def stride(look):
    """The way that two steps take somebody, in units of the world: what passers-by.json calls "askel"."""
    return round(4 * 0.33 * SIZE * look.get("size", (1, 1))[0] * math.sin(math.radians(look.get("swing", SWING))), 2)


def step(i, frames=8, swing=SWING, lift=56):
    """The legs at one picture of two steps, and how far that brings the body down."""
    a = math.tau * i / frames
    forth, up = math.sin(a), math.cos(a)
    legs = ((swing * forth, max(0, up) * lift + 3), (-swing * forth, max(0, -up) * lift + 3))
    return legs, (1.5 * abs(forth) - 5 * abs(forth * up)) * swing / SWING - 0.5, forth


def townsman(look, i):
    """He is drawn standing if i is None."""
    pose = dict(look.get("stand" if i is None else "walk", {}))
    rest = look.get("walk", {})
    pose.setdefault("lean", rest.get("lean", 3 if i is not None else 0))
    if i is None:
        pose.setdefault("arms", ((-6, 14), (8, 22)))
        pose.setdefault("legs", ((-5, 0), (6, 3)))
        pose["bob"] = 0.3
    else:
        legs, drop, forth = step(i, swing=look.get("swing", SWING), lift=look.get("lift", 56))
        arms = pose.get("arms", ())
        free = ((-38 * forth, -38 * forth + 28), (38 * forth, 38 * forth + 30))
        pose.update(legs=legs, bob=drop, arms=tuple(own or swung for own, swung in zip((*arms, None, None), free)))
        pose["stretch"] = pose.get("stretch", 0) + 1.5 * abs(math.cos(math.tau * i / 8))
    wide, high = look.get("size", (1, 1))
    if "tool" not in look and "held" in pose:
        del pose["held"]
    look = {**look, "tool": look.get("stand tool", look.get("tool")) if i is None else look.get("tool"), "frame": i or 0}
    p = Picture(WIDE * SIZE, HIGH * SIZE, LINE, pivot="0.5 0")
    p.group("person", f"translate({num(WIDE * SIZE / 2)} {num(HIGH * SIZE)}) scale({num2(SIZE * wide)} {num2(SIZE * high)}) translate(-105 -{GROUND + 4})")
    person(p, look, **pose)
    p.end()
    return p


def num2(value):
    return f"{value:.3f}"


def creature(size=1):
    """A picture for somebody who is built differently. He stands at (0, 0)."""
    p = Picture(WIDE * SIZE, HIGH * SIZE, LINE, pivot="0.5 0")
    p.group("creature", f"translate({num(WIDE * SIZE / 2)} {num(HIGH * SIZE)}) scale({SIZE * size:.3f}) translate(0 -3)")
    return p


def webbed_feet(p, i, beak, x=-6, apart=7):
    """Two legs at one picture of two steps; gives how far he waddles to the side with them."""
    turn = 0 if i is None else math.sin(math.tau * i / 8)
    for side in (-1, 1):
        swing = 0 if i is None else 30 * turn * side
        up = 0 if i is None else max(0, math.cos(math.tau * i / 8) * side) * 9
        hip = (x + apart * side, -40)
        foot = (hip[0] + 32 * math.sin(math.radians(swing)), -4 - up)
        p.stroke(f"M{hip[0]} {hip[1]}L{num(foot[0])} {num(foot[1])}", INK, 13)
        p.stroke(f"M{hip[0]} {hip[1]}L{num(foot[0])} {num(foot[1])}", beak.top, 6)
        p.solid(chunk(f"{num(foot[0] - 8)},{num(foot[1] - 5)} {num(foot[0] + 20)},{num(foot[1] + 4)} {num(foot[0] - 8)},{num(foot[1] + 4)}", 3), beak, edge=2, line=4.5)
    return turn


def two_legs(p, i, trousers, boots, x=0, apart=8, swing=SWING):
    """A person's, for a body of another kind; gives how far that comes down with them."""
    legs, drop, _ = (((-5, 0), (6, 3)), 0, 0) if i is None else step(i, swing=swing)
    for side, bent in ((1, legs[1]), (-1, legs[0])):
        leg(p, (x + apart * side, -45 + drop), *bent, trousers, boots)
    return drop


def goose(i):
    """Has a season ticket, and opinions."""
    p = creature(0.95)
    white, beak = tone("#F8F4EA", 0.7), tone("#FF9A3D", 0.5)
    turn = webbed_feet(p, i, beak)
    p.add(f'<g transform="rotate({num(4 * turn)} -6 -40)">')
    p.solid(blob("-78,-92:0 -40,-86 6,-98 38,-84 44,-58 20,-34 -28,-32 -58,-54"), white, edge=6)
    p.solid(blob("-50,-78 -14,-84 16,-70 6,-52 -26,-46 -60,-62:0"), white, edge=4, line=5)
    nod = 5 * turn
    p.solid(blob(f"12,-74 {14 + nod},-118 {18 + nod},-146 {36 + nod},-160 {56 + nod},-150 {56 + nod},-132 {40 + nod},-124 40,-96 40,-70"), white, edge=5)
    p.add(f'<g transform="translate({num(40 + nod)} -140)">')
    p.solid(blob("12,-8:0 44,-2 46,4 12,8:0"), beak, edge=3, line=5)
    p.fill(oval(3, -5, 4, 5.5), INK)
    p.fill(oval(2, -7, 1.6), WHITE)
    p.add('<g transform="translate(-2 4) scale(0.62)">')
    bowler(p, dict(hatColour="#4A5470"))
    p.end()
    p.end()
    p.solid(f"M{24} -84L{44} -94V-74ZM{62} -94L44 -84L62 -74Z", RED, edge=0, line=4)
    p.add('<g transform="translate(-22 -62) scale(0.8)">')
    briefcase(p)
    p.end()
    p.end()
    p.end()
    return p


# --- Who they are

def folk(skin, shirt, trousers, hat, hair, face, walk=None, stand=None, **more):
    return dict(skin=skin, shirt=shirt, trousers=trousers, hat=hat, hair=hair, face=face, walk=walk or {}, stand=stand or {}, **more)


TOWNSPEOPLE = {
    "postwoman": folk("tan", "#4C78B8", "#3F5573", post_cap, "#7A3B2E", smile, hatColour="#4C78B8", back=ponytail, eyes=lashes, clothes=plain, apron=post_bag, tool=letter, **{"stand tool": postcard},
                      walk=dict(arms=((34, 78),), held=8), stand=dict(arms=((48, 116), (30, 84)), held=12)),
    "baker": folk("pale", "#F8F0E3", "#8FA6C9", toque, "#B5652F", moustache, size=(1.16, 0.98), clothes=nothing, apron=bakers_apron, tool=baguettes,
                  walk=dict(arms=((24, 92),), held=14), stand=dict(arms=((24, 92),), held=14)),
    "pensioner": folk("pale", "#9A7B5B", "#6B6377", flat_cap, "#E9E6E1", beard, hatColour="#7D879C", size=(0.98, 0.92), clothes=medal_row, tool=cane, swing=24, lift=34,
                      walk=dict(arms=((28, 46),), held=172, lean=13), stand=dict(arms=((30, 44), (28, 50)), held=176, lean=11)),
    "schoolboy": folk("brown", "#F2745C", "#4A6FB5", propeller_cap, "#3E2F3A", grin, size=(0.72, 0.7), clothes=stripes("#F8F0E3"), behind=school_bag, tool=balloon, swing=42, lift=62,
                      walk=dict(arms=((30, 120),), held=-6), stand=dict(arms=((30, 120),), held=4)),
    "clerk": folk("pale", "#4A5470", "#3F4658", bowler, "#5A3A2E", handlebar, hatColour="#4A5470", size=(0.88, 1.2), eyes=glasses, clothes=tie, tool=closed_umbrella, boots="#2F3448",
                  walk=dict(arms=((8, 18),), held=16), stand=dict(arms=((56, 96), (50, 88)), held=6), **{"stand tool": newspaper}),
    "tourist": folk("#F2A58A", "#2FA89A", "#E2C48A", sun_hat, "#C9A04A", grin, hatColour="#E5604D", size=(1.26, 0.94), eyes=shades, clothes=hawaii, tool=camera, boots="#F4F1E8",
                    walk=dict(arms=((28, 96),), held=0), stand=dict(arms=((60, 150), (52, 140)), held=4, lean=-4)),
    "sweep": folk("brown", "#3B4058", "#3B4058", top_hat, "#2A3044", grin, hatColour="#3B4058", clothes=medal_row, boots="#2F3448", tool=brush,
                  walk=dict(arms=((20, 130),), held=-24), stand=dict(arms=((30, 60),), held=6)),
    "bassist": folk("dark", "#E9E6E1", "#5B3F66", parted, "#2F2A3A", smile, eyes=shades, clothes=tie, behind=double_bass,
                    walk=dict(lean=12), stand=dict(lean=4, arms=((-10, 40), (26, 70)))),
    "plant-lover": folk("tan", "#B36AE2", "#5B7FB8", fringe, "#8A4B27", smile, clothes=plain, tool=pot_plant,
                        walk=dict(arms=((40, 78), (52, 82)), held=0, lean=-5), stand=dict(arms=((40, 78), (52, 82)), held=0, lean=-8)),
    "knight": folk("#B4BDCE", "#B4BDCE", "#8E99B0", knight_helmet, "#6B768E", nothing, eyes=nothing, clothes=armour, boots="#8E99B0", tool=lunchbox,
                   walk=dict(arms=((6, 10),), held=0), stand=dict(arms=((4, 8), (20, 120)), held=0)),
    "window-cleaner": folk("pale", "#F5B13D", "#4A6FB5", beanie, "#8A4B27", freckles, hatColour="#4E9A63", apron=ladder, tool=bucket,
                           walk=dict(arms=((2, 8),), held=0), stand=dict(arms=((2, 6),), held=0)),
    "angler": folk("tan", "#F2C33D", "#4E6A55", souwester, "#E9E6E1", beard, hatColour="#F2C33D", clothes=nothing, apron=oilskin, boots="#4E6A55", tool=fishing_rod,
                   walk=dict(arms=((26, 86),), held=-22), stand=dict(arms=((34, 90),), held=-6)),
    "professor": folk("pale", "#6B8F4E", "#8A6248", wild_hair, "#EDEFF5", moustache, eyes=glasses, clothes=tie, tool=book_pile, size=(0.92, 1.02),
                      walk=dict(arms=((38, 84), (44, 88)), held=0, lean=-4), stand=dict(arms=((38, 84), (44, 88)), held=0, lean=-7)),
    "adult": folk("pale", "#D6B183", "#8A7A6B", fedora, "#E8743B", freckles, hatColour="#C49A66", size=(0.98, 1.16), clothes=nothing, apron=two_in_a_coat, swing=22, lift=30,
                  walk=dict(arms=((4, 10), (10, 16)), lean=-2), stand=dict(arms=((-8, 20), (14, 20)), lean=5)),
    "cat-lady": folk("tan", "#8C62C9", "#A33A4E", sleeping_cat, "#D5DBE6", granny, hatColour="#5BC2B0", back=bun, eyes=glasses, clothes=nothing, apron=shawl_short, size=(1.02, 0.86), swing=26, lift=36, tool=knitting,
                     walk=dict(arms=((30, 84),), held=0, lean=5), stand=dict(arms=((34, 88), (40, 90)), held=0)),
    "runner": folk("brown", "#FF7A59", "#4A5B8F", head_band, "#3E2F3A", smile, hatColour="#FFD257", clothes=running_shirt, boots="#F4F8FB", size=(0.9, 1.08), swing=50, lift=80,
                   walk=dict(lean=12), stand=dict(arms=((30, -60), (36, -50)), lean=22, effort=True)),
    "beekeeper": folk("brown", "#6CCB5F", "#8A6248", beekeeper_veil, "#5A3A2E", smile, hatColour="#F5B13D", eyes=lashes, tool=watering_can, size=(1.04, 1),
                     walk=dict(arms=((6, 10),), held=0), stand=dict(arms=((40, 66),), held=24)),
    "shopper": folk("dark", "#E5476F", "#5B3F8F", wide_hat, "#2F2A3A", lips, hatColour="#F2B33D", back=long_hair, eyes=lashes, clothes=pearls, apron=shopping, boots="#F2B33D", size=(0.96, 1.1), swing=28, lift=36,
                    walk=dict(), stand=dict(arms=((-14, 120), (10, 24)))),
    "bride": folk("pale", "#F8F4EA", "#F8F4EA", veil, "#B5652F", lips, eyes=lashes, clothes=pearls, apron=wedding_dress, boots="#EF6FA0", tool=bouquet, swing=40, lift=60,
                  walk=dict(arms=((34, 62),), held=24, lean=9), stand=dict(arms=((34, 62),), held=18)),
    "pirate": folk("tan", "#A33A4E", "#4A4560", bicorne(skull), "#5A3A2E", beard, hatColour="#3B4058", clothes=stripes("#F4F1E8"), behind=shoulder_parrot, size=(1.08, 1.02),
                   walk=dict(lean=0), stand=dict(arms=((-30, 60), (20, 30)))),
    "astronaut": folk("dark", "#EEF2F8", "#D5DBE6", bubble_helmet, "#2F2A3A", smile, clothes=space_suit, boots="#8E99B0", tool=coffee, size=(1.1, 1.02), swing=30,
                      walk=dict(arms=((30, 92),), held=4), stand=dict(arms=((40, 116),), held=0)),
    "magician": folk("pale", "#4A3F66", "#3B2F4E", rabbit_hat, "#2F2A3A", handlebar, hatColour="#3B4058", clothes=tailcoat, behind=cape("#B36AE2", 84), tool=wand, size=(0.94, 1.1),
                     walk=dict(arms=((20, 70),), held=30), stand=dict(arms=((70, 130),), held=20)),
    "cyclist": folk("tan", "#FFD257", "#3B4058", cycle_helmet, "#7A3B2E", stubble, hatColour="#E5604D", eyes=shades, clothes=running_shirt, tool=lone_wheel,
                    walk=dict(arms=((20, 40),), held=0), stand=dict(arms=((20, 40), (60, 150)), held=0)),
    "king": folk("pale", "#8CC7F0", "#8CC7F0", crown, "#E9E6E1", sage, clothes=stripes("#F8F0E3"), behind=ermine, boots="#EF8FA8", tool=sceptre, size=(1.14, 0.94), swing=26, lift=36,
                 walk=dict(arms=((44, 84),), held=24), stand=dict(arms=((44, 84),), held=16)),
    "goose": (goose, 0.44),
}


# What most of them have with them when it rains.
UMBRELLAS = {"red": "#E5604D", "blue": "#4C9BEA", "yellow": "#FFC93F", "green": "#5FB36B", "pink": "#EF8FA8"}


def open_umbrella(colour):
    """Its canopy lies on the pivot, and the pole hides behind whoever holds it."""
    p = Picture(150, 130, 4, pivot=f"0.5 {70 / 130:.3f}")
    t = tone(colour, 0.5)
    p.solid(box(72, 50, 6, 74, 3), WOOD, edge=1.5, line=4)
    p.solid("M8 60Q14 10 75 8Q136 10 142 60Q130 50 119 58Q108 48 97 58Q86 48 75 58Q64 48 53 58Q42 48 31 58Q20 50 8 60Z", t, edge=4.5, line=4.5,
            inside=lambda: p.stroke("M75 8Q50 26 53 58M75 8Q100 26 97 58M75 8Q26 22 31 58M75 8Q124 22 119 58", t.shade, 3))
    p.solid(oval(75, 7, 4), WOOD, edge=1, line=3.5)
    return p


def draw_people(folder, people, wanted):
    """Each is a look, or has a function that draws him, with the length of his two steps."""
    for name, look in people.items():
        if wanted and name not in wanted:
            continue
        draw, askel = look if isinstance(look, tuple) else (lambda i: townsman(look, i), stride(look))
        for i in (None, *range(8)):
            draw(i).save(f"{folder}/{name}/" + ("stand" if i is None else f"walk-{i + 1}"))
        print(f'{{ "sprite": "{folder}/{name}/stand", "askel": {askel} }}')


if __name__ == "__main__":
    for name, colour in UMBRELLAS.items():
        open_umbrella(colour).save(f"people/umbrellas/{name}")
    draw_people("people", TOWNSPEOPLE, sys.argv[1:])
