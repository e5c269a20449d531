#!/usr/bin/env python3
"""Writes the miners who work around the ore, assets/art/miners: each with a way of hitting, and clothes to change into.

Everybody faces right; the game mirrors them. The feet stand on the pivot, and those who fly hover above it.
The first frame of `hit` is the blow itself, and what they rest in; `stand` is what the shop shows.
A new miner is one entry in MINERS; new clothes are one entry below it.
"""

import sys

from people import *

WIDE, HIGH, FEET, SIZE = 440, 370, 330, 0.78
BLACK = tone("#3B4058", 0.35)
GLASS = Tone("#D6F4FF", "#9AD8EE", "#5FAFD6", "#3F86B4")


def swing(down, up, lean=(16, -12), far=None, legs=((-16, 4), (20, 8)), bob=0, stretch=(-4, 5)):
    """A blow in six frames, the first of them the hit. `down` and `up`: upper arm, lower arm, tool."""
    def at(share, **more):
        a, b, held = (d + (u - d) * share for d, u in zip(down, up))
        pose = dict(arms=((a, b),) + ((far,) if far else ()), held=held, lean=lean[0] + (lean[1] - lean[0]) * share,
                    stretch=stretch[0] + (stretch[1] - stretch[0]) * share, legs=legs, bob=bob)
        return {**pose, **more}
    return [at(0), at(0.12), at(0.5), at(0.88), at(1, effort=True), at(0.42, effort=True)]


PICK = swing((62, 72, 100), (165, 200, -48))
AXE = swing((72, 84, 88), (150, 190, -62), (18, -16))
CALM = swing((74, 84, 82), (150, 190, -40), (7, -6), far=(8, 84))
PAN = swing((78, 88, 76), (170, 215, -60), (14, -10), far=(-40, -10))
STAND = dict(arms=((18, 62), (6, 22)), held=52)


# --- Heads: eyes, faces, hair

def glasses(p, blink, effort):
    eyes(p, blink, effort)
    for x in (11, 35):
        p.fill(oval(x, -3, 13), "#D6F4FF", 0.35)
        p.stroke(oval(x, -3, 13), INK, 4)
    p.stroke("M-2 -5L-24 -8", INK, 4)


def shades(p, blink, effort):
    p.solid(blob("-2,-14:0 24,-12 49,-14:0 47,4 36,8 26,-2 18,-2 12,8 0,5"), BLACK, edge=2.5, line=4)
    p.stroke("M-2 -9L-24 -8", INK, 5)
    p.stroke("M6 -6l6 6M34 -6l5 5", "#8FA6D8", 3)


def lashes(p, blink, effort):
    eyes(p, blink, effort)
    p.stroke("M6 -9L0 -14M12 -12L9 -18M29 -10L25 -15M35 -12L34 -18", INK, 3.5)


def painted(p, blink, effort):
    p.fill(box(2, -12, 44, 17, 7), "#3F6B45", 0.85)
    eyes(p, blink, effort)


def stare(colour):
    """Nothing but two lights in the dark."""
    def draw(p, blink, effort):
        for x in (12, 34):
            p.fill(oval(x, -3, 12), colour, 0.3)
            p.fill(box(x - 7, -4 if effort else -8, 14, 5 if effort else 11, 4), colour)
    return draw


def nothing(p, look, *_):
    pass


def grin(p, look, effort):
    p.solid("M8 21Q26 25 40 18Q38 38 24 38Q11 37 8 21Z", tone("#7A3A3A"), edge=0, line=4, inside=lambda: p.fill(box(6, 17, 40, 9), WHITE))


def lips(p, look, effort):
    p.stroke("M5 -18Q12 -24 19 -18M29 -18Q36 -23 42 -17", look["hair"] if look["hair"] != "#FFFFFF" else INK, 4)
    p.solid(blob("14,27:0 21,22 26,24 31,21 38,25:0 28,34"), RED, edge=1.5, line=3.5)


def granny(p, look, effort):
    p.stroke("M14 28Q24 22 36 27" if effort else "M13 25Q26 33 37 24", INK, 4)
    p.stroke("M-6 -16l-6 -4M-8 -9l-7 0M4 30q-4 3 -3 8", "#B86A45", 2.5)


def tooth(p, look, effort):
    p.stroke("M8 24Q24 30 38 22", INK, 4)
    p.solid(box(22, 25, 9, 11, 2.5), PAPER, edge=1.5, line=3)
    p.stroke("M6 -20L16 -23M30 -23L40 -19", tone(look["hair"], 0.3).shade, 4.5)


def handlebar(p, look, effort):
    p.solid(blob("28,14 44,20 58,10:0 56,28 40,32 28,24 16,32 2,28 0,10:0 14,20"), tone(look["hair"], 0.3), edge=2.5, line=4.5)


def stubble(p, look, effort):
    p.fill(blob("-16,14:0 2,10 44,10 36,34 10,40 -10,34"), INK, 0.18)
    p.stroke("M12 27L38 24" if not effort else "M14 29Q26 20 38 27", INK, 5)
    p.stroke("M3 -15L18 -13M30 -13L43 -17", INK, 5)


def sage(p, look, effort):
    """Eyebrows that have seen much, and a beard that has swept up after it."""
    white = tone(look["hair"], 0.5)
    p.solid(blob("8,24 26,21 42,24 44,44 36,70 30,98:0 20,74 8,46"), white, edge=3, line=4.5)
    p.solid(blob("28,14 44,22 46,44:0 34,28 18,28 4,46:0 8,22"), white, edge=2.5, line=4)
    p.solid(blob("2,-14 14,-20 18,-12 4,-8 -10,10:0"), white, edge=1.5, line=3.5)
    p.solid(blob("30,-12 40,-20 48,-12 56,8:0 44,-6"), white, edge=1.5, line=3.5)


def bun(p, look):
    hair = tone(look["hair"], 0.4)
    p.solid(oval(-42, -46, 21), hair, edge=3, inside=lambda: p.stroke("M-54 -46q10 -12 20 -2", hair.shade, 3))
    p.solid(oval(-24, -12, 27, 34), hair, edge=3)


def braid(p, look):
    hair = tone(look["hair"], 0.4)
    for i, (x, y) in enumerate(((-46, 66), (-50, 46), (-48, 26), (-42, 6))):
        p.solid(oval(x, y, 13 + i, 13), hair, edge=2.5)
    p.stroke("M-57 78L-37 80", RED.top, 7)
    p.solid(blob("-16,-48 -48,-34 -56,0 -40,18 -20,10"), hair, edge=4)


def long_hair(p, look):
    p.solid(blob("0,-50 -40,-48 -62,-20 -58,14 -70,44:0 -44,40 -38,52:0 -18,38 0,20"), tone(look["hair"], 0.4), edge=4)


def ponytail(p, look):
    p.solid(blob("-30,-40 -58,-52 -82,-36 -84,-4 -96,14:0 -68,10 -58,-16 -40,-18"), tone(look["hair"], 0.4), edge=4)


# --- Hats

def fringe(p, look):
    """A head of hair and nothing on it."""
    p.solid(blob("-46,2:0 -52,-34 -26,-60 12,-62 44,-40 49,-12:0 30,-28 14,-30 -8,-24 -22,-32 -28,-8"), tone(look["hair"], 0.4), edge=5)


def parted(p, look):
    hair = tone(look["hair"], 0.4)
    p.solid(blob("-44,-2:0 -50,-36 -24,-58 14,-60 44,-42 48,-18:0 26,-30 -4,-38 -22,-26 -30,-6"), hair, edge=5)
    p.stroke("M-8 -56Q-2 -44 -4 -38", hair.shade, 4)


def bald(p, look):
    p.glint(-12, -30, 16, -30, 0.7)


def top_hat(p, look):
    hat = tone(look["hatColour"], 0.4)
    p.solid(chunk("-32,-28:4 -38,-96:6 32,-98:6 28,-28:4"), hat, edge=6, inside=lambda: p.fill(box(-50, -50, 100, 15), RED.bottom))
    p.solid(blob("-54,-30 -30,-38 24,-38 54,-30 46,-20 -2,-24 -46,-20"), hat, edge=3)
    p.glint(-18, -78, 14, -75)


def night_cap(p, look):
    cap = tone(look["hatColour"], 0.5)
    p.solid(blob("-44,-18:0 -36,-54 0,-80 -40,-92 -74,-60 -84,-30:0 -66,-38 -50,-54 -46,-50 20,-66 48,-22:0"), cap, edge=5,
            inside=lambda: p.stroke("M-30 -90L-26 -20M0 -90L4 -20M28 -70L30 -20", WHITE, 7, 0.6))
    p.solid(box(-50, -28, 102, 17, 8), PAPER, edge=3)
    p.solid(oval(-82, -26, 12), PAPER, edge=3)


def ear_defenders(p, look):
    helmet(p, look)
    p.solid(oval(-22, 2, 15, 19), RED, edge=3.5, line=5)
    p.solid(oval(-20, 3, 8, 11), BLACK, edge=1.5, line=3)


def dentist_mirror(p, look):
    fringe(p, look)
    p.stroke("M-48 -22Q0 -42 48 -26", INK, 12)
    p.stroke("M-48 -22Q0 -42 48 -26", PAPER.top, 5)
    p.solid(oval(26, -42, 17), STEEL, edge=3, line=5)
    p.solid(oval(26, -42, 5), BLACK, edge=0, line=2)


def cowboy(p, look):
    hat = tone(look["hatColour"], 0.4)
    p.solid(blob("-34,-26:0 -34,-64 -18,-80 0,-70 18,-82 32,-62 34,-28:0"), hat, edge=5, inside=lambda: p.fill(box(-50, -44, 100, 12), look["shirt"]))
    p.solid(blob("-76,-44:0 -44,-36 0,-30 44,-36 78,-46:0 60,-18 0,-12 -58,-16"), hat, edge=4)


def grey_hair(p, look):
    hair = tone(look["hair"], 0.4)
    p.solid(blob("-44,4:0 -52,-28 -30,-56 4,-62 40,-44 48,-14:0 22,-34 -10,-34 -30,-14"), hair, edge=5,
            inside=lambda: p.stroke("M-40 -10Q-20 -50 20 -54M-34 0Q-26 -34 0 -42", hair.shade, 3))


def wrestling_mask(p, look):
    mask = tone(look["hatColour"], 0.5)
    p.solid("M-46 14Q-56 -48 0 -50T47 10Q34 16 40 -2A10 11 0 1 0 22 -4A12 12 0 1 0 2 6Q-2 44 -20 40Q-40 34 -46 14Z", mask, edge=5,
            inside=lambda: p.fill("M-60 -60L0 -20L14 -60Z", "#FFD257"))
    p.solid(blob("-44,-8:0 -70,-18 -66,0 -74,14 -46,4:0"), mask, edge=2.5)


def mohawk(p, look):
    hair = tone(look["hatColour"], 0.4)
    p.solid(blob("-40,-22:0 -66,-40:0 -46,-54 -56,-80:0 -28,-72 -24,-102:0 0,-78 18,-100:0 24,-70 44,-74:0 34,-40 10,-44 -20,-38"), hair, edge=5)
    p.solid(oval(-24, 18, 6), GOLD, edge=1.5, line=3)


def beanie(p, look):
    hat = tone(look["hatColour"], 0.5)
    p.solid(oval(-6, -78, 13), PAPER, edge=3)
    p.solid("M-44 -20Q-46 -72 0 -72T46 -20Z", hat, edge=6, inside=lambda: p.stroke("M-26 -80L-30 -20M-8 -80V-20M12 -80L14 -20M30 -70L34 -20", hat.shade, 4, 0.6))
    p.solid(box(-50, -32, 102, 20, 9), hat, edge=3.5)


def fur_hat(p, look):
    fur = tone(look["hatColour"], 0.5)
    p.solid(blob("-46,-16 -56,6 -50,30 -30,34 -24,12 -26,-16"), fur, edge=4)
    p.solid(blob("-50,-24 -56,-52 -34,-76 0,-82 34,-76 54,-52 50,-24 0,-18"), fur, edge=6,
            inside=lambda: p.stroke("M-38 -44l-6 8M-20 -60l-6 8M0 -44l-6 8M22 -62l-6 8M36 -42l-6 8M-6 -70l-4 6", fur.shade, 4))
    p.solid(oval(30, -48, 9), RED, edge=2, line=4)


def beaver(p, look):
    fur = tone(look["hatColour"], 0.3)
    for x in (-34, 16):
        p.solid(oval(x, -58, 13), fur, edge=3)
        p.fill(oval(x + 1, -57, 6), "#F2B8A0")
    p.solid("M-50 24Q-62 -58 0 -62Q40 -62 56 -28Q60 -18 48 -20Q10 -30 -12 -20Q-26 -2 -18 40Q-42 40 -50 24Z", fur, edge=6)
    p.solid(oval(56, -26, 9, 7), BLACK, edge=1.5, line=3.5)
    p.fill(oval(26, -42, 5), INK)
    p.solid(box(36, -21, 15, 12, 2), PAPER, edge=1.5, line=3.5)


def hood(p, look):
    cloth = tone(look["shirt"], 0.4)
    p.solid("M-48 34Q-66 -56 -4 -66Q40 -66 52 -28Q52 -18 40 -22Q10 -34 -4 -14Q-12 10 2 42Q-30 52 -48 34Z", cloth, edge=6)


def comb_over(p, look):
    hair = tone(look["hair"], 0.4)
    p.solid(blob("-46,10:0 -50,-20 -34,-34 -26,-18 -24,8"), hair, edge=3)
    p.stroke("M-38 -34Q-10 -62 34 -40M-36 -28Q-8 -54 30 -34", INK, 6)
    p.stroke("M-38 -34Q-10 -62 34 -40M-36 -28Q-8 -54 30 -34", hair.top, 2.5)


def cardboard(p, look):
    """It says ROBOT on the inside."""
    card = tone("#C99A63", 0.4)

    def print_():
        p.fill(box(-60, -10, 120, 7), card.shade, 0.35)
        p.fill(box(-56, 20, 26, 30), "#8FB8D8", 0.6)
        p.fill(box(2, 14, 42, 16, 3), INK)
        for x in (6, 14, 22, 30, 38):
            p.fill(box(x, 17, 4, 10), "#FFD257")
    p.solid(chunk("-52,-56 52,-58 54,44 -52,46", 4), card, edge=5, inside=print_)
    for x, r in ((14, 12), (38, 10)):
        p.solid(oval(x, -16, r), BLACK, edge=0, line=4)
        p.fill(oval(x, -16, r * 0.5), "#8CF0A0")
    p.stroke("M-16 -58L-22 -84", INK, 6)
    p.solid(oval(-22, -88, 9), RED, edge=2, line=4)


def head_band(p, look):
    fringe(p, look)
    band = tone(look["hatColour"], 0.5)
    p.solid(blob("-44,-20:0 -72,-34 -84,-22:0 -62,-14 -80,0:0 -52,0 -42,-10:0"), band, edge=2.5, line=5)
    p.solid(blob("-49,-24:0 0,-42 50,-28:0 49,-14:0 0,-26 -48,-8:0"), band, edge=3, line=5)


def bush(p, look):
    leaf = tone("#6FAE4A", 0.4)
    p.solid(blob("-50,0 -74,-22 -56,-44 -60,-74 -26,-78 -8,-102 18,-82 46,-86 50,-56 70,-40 54,-20 20,-26 -6,-20 -22,8 -30,34 -54,26"), leaf, edge=6,
            inside=lambda: p.stroke("M-44 -30l8 10l8 -10M-14 -60l8 10l8 -10M18 -50l8 10l8 -10M-30 0l6 8l6 -8M-40 -60l6 8l8 -8", leaf.shade, 5))
    p.solid(blob("10,-96 22,-112 38,-104 44,-92:0 30,-88"), BLUE, edge=2, line=4)
    p.fill(oval(30, -102, 2.5), INK)


def snorkel(p, look):
    fringe(p, look)
    p.stroke("M-50 14V-76", INK, 14)
    p.stroke("M-50 14V-76", "#FFB02E", 7)
    p.stroke("M-46 -24L10 -34", INK, 10)
    p.solid(box(2, -54, 50, 28, 11), BLUE, edge=3)
    p.solid(box(9, -49, 36, 17, 7), ICE, edge=1.5, line=3)


def space_helmet(p, look):
    p.fill(oval(4, -6, 66, 64), "#BFE6F5", 0.3)
    p.stroke(oval(4, -6, 66, 64), INK, 6)
    p.stroke("M-44 -28Q-34 -52 -8 -60", WHITE, 8, 0.8)


def antennae(p, look):
    fringe(p, look)
    p.stroke("M-10 -56Q-16 -84 -2 -92M18 -56Q20 -82 36 -84", INK, 6)
    p.solid(oval(0, -94, 9), YELLOW, edge=2, line=4)
    p.solid(oval(38, -86, 9), YELLOW, edge=2, line=4)


def towel(p, look):
    cloth = tone(look["hatColour"], 0.5)
    p.solid(blob("-44,-10:0 -56,-44 -34,-78 0,-70 26,-86 44,-52 48,-18:0 4,-30"), cloth, edge=5,
            inside=lambda: p.stroke("M-40 -20Q-10 -60 30 -70M-20 -20Q10 -40 46 -40", cloth.shade, 5, 0.6))


def bonsai(p, look):
    """He waters it every morning, and then dries his ears."""
    p.stroke("M-4 -78Q-14 -90 0 -100T-4 -118", INK, 13)
    p.stroke("M-4 -78Q-14 -90 0 -100T-4 -118", DARKWOOD.top, 6)
    for x, y, rx in ((-24, -108, 20), (22, -106, 18), (-2, -128, 25)):
        p.solid(blob(f"{x - rx},{y + 6} {x - rx * .6},{y - 9} {x},{y - 14} {x + rx * .7},{y - 8} {x + rx},{y + 6} {x},{y + 9}"), LEAF, edge=3.5, line=5)
    p.solid(chunk("-26,-80 20,-80 14,-54 -20,-54", 5), tone("#4C78B8", 0.5), edge=3.5, line=5)


def white_band(p, look):
    p.solid(blob("-44,-22:0 -70,-14 -80,0:0 -58,0 -44,-12:0"), PAPER, edge=2, line=4)
    p.solid(blob("-49,-26:0 0,-40 50,-28:0 49,-14:0 0,-25 -48,-12:0"), PAPER, edge=3, line=5)
    bonsai(p, {})


def ninja(p, look):
    cloth = tone(look["shirt"], 0.35)
    p.solid("M-46 12Q-56 -54 0 -54T48 -16L2 -18Q-14 -10 -6 12L46 14Q44 44 2 44Q-34 42 -46 12Z", cloth, edge=6)
    p.solid(blob("-44,-10:0 -76,-24 -66,-6 -80,10 -46,2:0"), cloth, edge=3)
    bonsai(p, {})


def straw_hat(p, look):
    straw = tone("#E8C270", 0.5)
    p.solid("M-72 -18L-4 -66L74 -20Q0 -4 -72 -18Z", straw, edge=6, inside=lambda: p.stroke("M-4 -70L-40 0M-4 -70L-14 0M-4 -70L14 0M-4 -70L44 0", straw.shade, 3.5))
    bonsai(p, {})


def bicorne(badge):
    def draw(p, look):
        hat = tone(look["hatColour"], 0.35)
        p.solid(blob("-78,-18:0 -60,-56 -30,-84 4,-94 40,-82 66,-52 78,-16:0 40,-30 0,-34 -44,-28"), hat, edge=6,
                inside=lambda: p.stroke("M-78 -18Q-60 -56 -30 -84T40 -82T78 -16", GOLD.top, 13))
        badge(p)
    return draw


def cockade(p):
    for r, colour in ((14, "#E5604D"), (9.5, "#F8F0E3"), (5, "#4C9BEA")):
        p.fill(oval(6, -60, r), colour)
    p.stroke(oval(6, -60, 14), INK, 4)


def skull(p):
    p.stroke("M-14 -48L26 -70M26 -48L-14 -70", PAPER.top, 6)
    p.solid(blob("-10,-64 6,-76 22,-64 16,-50 -4,-50"), PAPER, edge=2, line=4)
    p.fill(oval(0, -62, 3.5), INK)
    p.fill(oval(12, -62, 3.5), INK)


def moon(p):
    p.solid("M14 -76A17 17 0 1 0 20 -50A14 14 0 0 1 14 -76Z", YELLOW, edge=2, line=4)


def wide_hat(p, look):
    fringe(p, look)
    hat = tone(look["hatColour"], 0.4)
    p.solid(blob("-36,-34:0 -30,-66 0,-74 30,-66 34,-36:0"), hat, edge=5, inside=lambda: p.fill(box(-50, -50, 100, 13), look["trousers"]))
    p.solid(blob("-76,-22 -50,-42 0,-44 52,-46 84,-30 52,-24 0,-26 -46,-14"), hat, edge=4)


def fedora(p, look):
    fringe(p, look)
    hat = tone(look["hatColour"], 0.4)
    p.solid(blob("-36,-34:0 -36,-70 -10,-78 6,-68 28,-74 36,-38:0"), hat, edge=5, inside=lambda: p.fill(box(-50, -50, 100, 13), INK))
    p.solid(blob("-60,-28 -30,-42 30,-44 66,-22 40,-24 0,-30 -44,-18"), hat, edge=4)


def bat_ears(p, look):
    p.solid(blob("-46,8:0 -54,-34 -30,-62 0,-58 30,-62 50,-30 48,-8:0 22,-24:0 4,-46 -14,-24 -28,-4"), tone(look["hair"], 0.4), edge=5)
    p.solid(blob("-20,10 -44,-16:0 -34,12"), tone(SKINS.get(look["skin"], look["skin"]), 0.45), edge=2, line=4)


# --- Clothes, drawn on the shirt from (70, top) to (146, top + 62)

def stripes(colour):
    def draw(p, look, top):
        for x in range(76, 146, 15):
            p.stroke(f"M{x} {top - 4}V{top + 70}", colour, 6)
    return draw


def tailcoat(p, look, top):
    p.fill(chunk(f"112,{top - 4} 150,{top - 4} 146,{top + 66} 116,{top + 44}", 2), PAPER.top)
    for y in (22, 36, 50):
        p.fill(oval(128, top + y, 3), INK)
    p.solid(f"M118 {top + 8}L130 {top + 2}V{top + 16}ZM142 {top + 2}L130 {top + 9}L142 {top + 16}Z", RED, edge=0, line=3.5)


def vest(p, look, top):
    """Seen from the moon, which is the idea."""
    p.fill(box(66, top - 4, 84, 72), "#FF8A34")
    p.fill(box(66, top + 34, 84, 11), "#F7F9C4")
    p.stroke(f"M96 {top - 4}V{top + 36}M130 {top - 4}V{top + 36}", "#F7F9C4", 9)


def white_coat(p, look, top):
    p.stroke(f"M122 {top}V{top + 64}", "#B9C6D6", 3)
    p.fill(box(92, top + 22, 22, 17, 3), "#C6DCEB")
    p.stroke(f"M99 {top + 16}v12M106 {top + 14}v14", "#4AA3CF", 3.5)


def fringed(p, look, top):
    p.fill(box(66, top + 38, 84, 30), look["trousers"])
    for x in range(72, 146, 9):
        p.stroke(f"M{x} {top + 24}v14", "#F3D9A8", 4.5)
    p.stroke(f"M70 {top + 24}H146", "#F3D9A8", 4.5)


def plaid(p, look, top):
    for x in range(78, 146, 19):
        p.stroke(f"M{x} {top - 4}V{top + 66}", INK, 7, 0.4)
    for y in (10, 29, 48):
        p.stroke(f"M66 {top + y}H150", INK, 7, 0.4)
    p.stroke(f"M98 {top - 4}L92 {top + 66}M130 {top - 4}V{top + 66}", look["trousers"], 8)


def plain(p, look, top):
    p.fill(box(66, top + 46, 84, 30), look["trousers"])
    p.stroke(f"M66 {top + 46}H150", INK, 6)


def fur_coat(p, look, top):
    p.fill(box(112, top - 4, 18, 80), "#F8F0E3")
    for y in (14, 34):
        p.stroke(f"M108 {top + y}H134", "#6B4226", 6)


def belly(p, look, top):
    p.fill(oval(122, top + 40, 26, 34), "#EBC59A")


def pocket(p, look, top):
    p.fill(chunk(f"92,{top + 34} 134,{top + 34} 140,{top + 56} 86,{top + 56}", 5), tone(look["shirt"]).shade, 0.7)
    p.stroke(f"M112 {top}v18M124 {top}v14", PAPER.top, 4)
    p.fill(chunk(f"104,{top + 20} 110,{top + 20} 110,{top + 26} 104,{top + 26}", 0), "#8CF0A0")


def tie(p, look, top):
    plain(p, look, top)
    p.solid(chunk(f"118,{top} 130,{top} 134,{top + 40} 126,{top + 48} 118,{top + 40}", 3), tone("#D9573F"), edge=2, line=3.5)


def bolts(p, look, top):
    p.fill(box(90, top + 16, 42, 26, 3), "#8B6540")
    for x, c in ((98, "#F2745C"), (111, "#FFD257"), (124, "#7DD869")):
        p.fill(oval(x, top + 29, 5), c)


def carrots(p, look, top):
    """An army marches on its stomach."""
    plain(p, look, top)
    p.stroke(f"M76 {top}L142 {top + 46}", DARKWOOD.top, 15)
    for i in range(5):
        x, y = 82 + i * 13, top + 4 + i * 9
        p.fill(f"M{x} {y - 6}h9l-3 19z", "#FF9A3D")
        p.stroke(f"M{x + 4} {y - 6}v-6", "#6BA544", 4)


def leaves(p, look, top):
    for i, (x, y) in enumerate(((78, 8), (96, 22), (116, 6), (134, 24), (82, 40), (104, 46), (126, 44))):
        p.fill(blob(f"{x - 9},{top + y}:0 {x},{top + y - 7} {x + 10},{top + y}:0 {x},{top + y + 7}"), ("#A3CF62", "#4F8A3C")[i % 2])


def leather(p, look, top):
    p.fill(chunk(f"114,{top - 4} 140,{top - 4} 136,{top + 64} 120,{top + 64}", 2), "#E9E6E1")
    p.stroke(f"M114 {top - 2}L121 {top + 64}", "#D5DBE6", 3.5)
    p.fill(box(66, top + 50, 84, 8), "#8E99B0")


def space_suit(p, look, top):
    p.fill(box(94, top + 20, 38, 22, 4), "#6B768E")
    for x, c in ((103, "#F2745C"), (115, "#7DD869"), (125, "#FFD257")):
        p.fill(oval(x, top + 28, 4), c)
    p.stroke(f"M66 {top + 52}H150", "#4C9BEA", 7)


def bee_stripes(p, look, top):
    for y in (12, 36, 58):
        p.stroke(f"M66 {top + y}Q106 {top + y + 7} 150 {top + y}", INK, 12)


def robe(p, look, top):
    cloth = tone(look["shirt"])
    p.fill(chunk(f"108,{top - 6} 138,{top - 6} 124,{top + 34}", 2), SKINS.get(look["skin"], look["skin"]))
    p.stroke(f"M106 {top - 6}L124 {top + 34}L140 {top - 6}", cloth.lit, 9)
    p.stroke(f"M66 {top + 42}H150", cloth.lit, 9)


def lapels(p, look, top):
    p.fill(chunk(f"112,{top - 4} 142,{top - 4} 128,{top + 36}", 2), "#3B4058")
    p.stroke(f"M112 {top - 4}L128 {top + 36}L142 {top - 4}M128 {top + 36}V{top + 66}", GOLD.shade, 4)


def gi(p, look, top):
    p.stroke(f"M100 {top - 4}L128 {top + 40}M140 {top - 4}L112 {top + 40}", tone(look["shirt"]).shade, 6)
    p.fill(box(66, top + 40, 84, 13), INK)
    p.fill(chunk(f"118,{top + 50} 126,{top + 50} 122,{top + 70} 112,{top + 68}", 2), INK)


def uniform(p, look, top):
    p.fill(chunk(f"110,{top - 4} 150,{top - 4} 150,{top + 66} 116,{top + 66}", 2), "#F8F0E3")
    for y in (10, 24, 38):
        p.fill(oval(118, top + y, 4), "#F5A93A")
    p.stroke(f"M74 {top + 4}L146 {top + 44}", "#E5604D", 10)


def trench(p, look, top):
    cloth = tone(look["shirt"])
    p.stroke(f"M112 {top - 4}L126 {top + 20}L140 {top - 4}M126 {top + 20}V{top + 66}", cloth.shade, 5)
    for y in (28, 50):
        p.fill(oval(116, top + y, 3.5), cloth.shade)
        p.fill(oval(135, top + y, 3.5), cloth.shade)
    p.fill(box(66, top + 36, 84, 9), cloth.shade)


def pearls(p, look, top):
    for i in range(6):
        p.fill(oval(104 + i * 7, top + 4 + (i * (5 - i)) * 1.8, 4.2), "#FFF8E8")


# --- What is worn over it, or behind

def napkin(p, look, top):
    p.solid(blob(f"84,{top + 2} 110,{top - 4} 138,{top + 2} 134,{top + 14} 124,{top + 30}:0 106,{top + 15} 86,{top + 14}"), tone("#E5604D", 0.5), edge=2.5, line=4.5)
    for x, y in ((98, 7), (112, 8), (125, 8), (122, 18)):
        p.fill(oval(x, top + y, 2.6), WHITE)


def skirt(colour, hem, apron=None, flare=0):
    """Down to the boots; what is worn under it is nobody's business."""
    def draw(p, look, top):
        t = tone(colour, 0.45)
        p.solid(chunk(f"76,{top + 46}:8 138,{top + 46}:8 {150 + flare},{hem}:8 {62 - flare},{hem}:8"), t, edge=4.5, inside=lambda: (
            p.stroke(f"M92 {top + 60}L{82 - flare / 2} {hem}M112 {top + 60}V{hem}M130 {top + 60}L{136 + flare / 2} {hem}", t.shade, 4, 0.7),
            apron and p.fill(chunk(f"106,{top + 44} 142,{top + 44} {148 + flare / 2},{hem - 8} 104,{hem - 8}", 5), apron)))
    return draw


def shawl(p, look, top):
    skirt(look["trousers"], 224, "#F8F0E3")(p, look, top)
    t = tone(look["hatColour"], 0.5)
    p.solid(blob(f"70,{top + 30}:0 78,{top - 2} 110,{top - 8} 140,{top} 148,{top + 28}:0 126,{top + 20} 108,{top + 44}:0 92,{top + 22}"), t, edge=3.5, line=5)
    p.stroke(f"M78 {top + 20}l5 9M92 {top + 17}l4 9M126 {top + 14}l-4 8M138 {top + 18}l-2 9", t.shade, 4)


def cape(colour, length=70):
    def draw(p, look, top):
        p.solid(blob(f"84,{top} 122,{top} 112,{top + 40} 92,{top + length + 16}:0 70,{top + length + 8} 40,{top + length + 20}:0 56,{top + 40}"), tone(colour, 0.4), edge=5)
    return draw


def flat_tail(p, look, top):
    t = tone("#7B5440", 0.3)
    p.solid(blob(f"82,{top + 46} 58,{top + 44} 28,{top + 60} 22,{top + 82} 44,{top + 90} 74,{top + 70}"), t, edge=4,
            inside=lambda: p.stroke(f"M30 {top + 60}l30 26M44 {top + 52}l26 22M24 {top + 84}l34 -34M40 {top + 92}l36 -36", t.shade, 3))


def swim_ring(p, look, top):
    p.solid(box(60, top + 32, 92, 25, 12), tone("#FFD257", 0.5), edge=4)
    p.solid(blob(f"140,{top + 38} 142,{top + 12} 154,{top + 4} 170,{top + 12} 166,{top + 24} 158,{top + 26} 158,{top + 42}"), tone("#FFD257", 0.5), edge=3.5, line=5)
    p.solid(blob(f"164,{top + 12} 180,{top + 16} 166,{top + 22}"), tone("#FF8A34"), edge=1.5, line=3.5)
    p.fill(oval(157, top + 13, 3), INK)


def barrel(p, look, top):
    """All in, and then some."""
    t = WOOD
    p.stroke(f"M84 {top + 22}V{top - 4}M132 {top + 22}V{top - 4}", INK, 12)
    p.stroke(f"M84 {top + 22}V{top - 4}M132 {top + 22}V{top - 4}", DARKWOOD.top, 5)
    p.solid(f"M68 {top + 16}Q56 {top + 46} 68 {top + 78}H148Q160 {top + 46} 148 {top + 16}Z", t, edge=5, inside=lambda: (
        p.stroke(f"M90 {top + 10}Q84 {top + 46} 90 {top + 90}M110 {top + 10}V{top + 90}M130 {top + 10}Q136 {top + 46} 130 {top + 90}", t.shade, 4),
        p.fill(box(50, top + 26, 120, 9), DARKSTEEL.top), p.fill(box(50, top + 60, 120, 9), DARKSTEEL.top)))


def rocket_pack(p, look, top):
    f = look.get("frame", 0)
    for x in (52, 74):
        long = 40 + 16 * ((f + x // 22) % 2)
        y = top + 64
        p.fill(blob(f"{x - 12},{y} {x + 12},{y} {x + 9},{y + long * 0.5} {x},{y + long}:0 {x - 9},{y + long * 0.5}"), "#FF8A34")
        p.fill(blob(f"{x - 6},{y} {x + 6},{y} {x + 4},{y + long * 0.35} {x},{y + long * 0.62}:0 {x - 4},{y + long * 0.35}"), "#FFF2B8")
        p.solid(chunk(f"{x - 8},{top + 54} {x + 8},{top + 54} {x + 12},{top + 68} {x - 12},{top + 68}", 3), DARKSTEEL, edge=2, line=4.5)
        p.solid(f"M{x - 13} {top + 58}V{top + 8}Q{x} {top - 22} {x + 13} {top + 8}V{top + 58}Z", tone(look["pack"], 0.5), edge=4)
        p.fill(box(x - 11, top + 34, 22, 7), PAPER.top)


def wings(p, look, top):
    rocket_pack(p, look, top)
    turn = (0, -16)[look.get("frame", 0) % 2]
    p.add(f'<g transform="rotate({turn} 84 {num(top + 16)})" opacity="0.9">')
    p.solid(blob(f"84,{top + 18} 40,{top - 34} 6,{top - 34} 6,{top - 4} 44,{top + 16}"), ICE, edge=4)
    p.solid(blob(f"84,{top + 22} 40,{top + 14} 10,{top + 24} 18,{top + 42} 52,{top + 40}"), ICE, edge=4)
    p.end()


# --- Tools: the handle lies in the hand, at (0, 0), and points up

def golden_pick(p):
    pick(p, GOLD)


def toothbrush(p):
    p.solid(box(-6, -84, 12, 104, 6), BLUE, edge=2.5, line=5)
    p.solid(chunk("4,-86 22,-84 20,-72 23,-62 20,-50 4,-48", 2), PAPER, edge=2, line=4.5)
    p.fill(blob("10,-82 24,-86 30,-74 24,-66 28,-54 16,-54"), "#8CE0D0")


def axe(p):
    p.solid(box(-5, -82, 10, 104, 4), WOOD, edge=2, line=5)
    p.solid(blob("-10,-80:0 14,-78 34,-92:0 42,-66 34,-42:0 14,-54 -10,-54:0"), STEEL, edge=4, line=5)


def pan(p):
    p.solid(box(-5, -46, 10, 62, 5), DARKWOOD, edge=2, line=5)
    p.solid(oval(0, -72, 30), DARKSTEEL, edge=4, line=5)
    p.solid(oval(1, -71, 20), BLACK, edge=0, line=3)
    p.fill(blob("-10,-76 2,-86 14,-74 8,-60 -8,-62"), WHITE)
    p.fill(oval(2, -72, 6), "#FFB02E")


def slipper(p):
    t = tone("#EF6FA0", 0.5)
    p.solid(blob("-12,10 10,10 12,-20 18,-52 4,-72 -14,-56 -10,-20"), t, edge=4, line=5)
    p.solid(blob("-16,-36:0 2,-42 18,-36:0 17,-58 -14,-60"), tone("#FFD9E6", 0.5), edge=2.5, line=4.5)
    p.solid(oval(0, -60, 8), PAPER, edge=2, line=4)


def handbag(p):
    p.stroke("M0 4Q-24 -24 -18 -42M0 4Q24 -24 18 -42", INK, 10)
    p.stroke("M0 4Q-24 -24 -18 -42M0 4Q24 -24 18 -42", BLACK.lit, 4)
    p.solid(chunk("-34,-84 34,-84 28,-38 -28,-38", 9), tone("#4A4560", 0.4), edge=4, line=5)
    for x in (-20, 0, 20):
        p.solid(f"M{x - 6} -80L{x} -94L{x + 6} -80Z", STEEL, edge=0, line=3.5)
    p.solid(oval(0, -44, 7), GOLD, edge=2, line=4)


def keyboard(p):
    p.stroke("M0 20Q-18 44 -2 54", INK, 5)
    p.solid(chunk("-20,-86 18,-86 18,18 -20,18", 5), tone("#C6CCDA", 0.5), edge=3, line=5)
    for i in range(7):
        for x in (-13, -3, 7):
            p.fill(box(x, -80 + i * 13, 8, 10, 2), "#E5604D" if (i, x) == (0, 7) else "#4A5470")


def mouse(p):
    """On its cable, as a morning star."""
    p.stroke("M0 14Q6 -16 -8 -34T0 -60", INK, 7)
    p.stroke("M0 14Q6 -16 -8 -34T0 -60", "#C6CCDA", 3)
    p.solid(blob("0,-58 20,-64 24,-86 12,-104 -12,-104 -24,-86 -18,-64"), PAPER, edge=4, line=5)
    p.stroke("M-22 -86H22M0 -104V-86", INK, 3.5)


def spanner(p):
    p.solid(chunk("-10,18 10,18 9,-50 24,-64 20,-88 9,-78 9,-66 -9,-66 -9,-78 -20,-88 -24,-64 -9,-50", 4), tone("#C99A63", 0.4), edge=4, line=5)


def guitar(p):
    p.solid(chunk("-7,10 7,10 14,34 -4,40 -12,30", 3), RED, edge=2, line=4.5)
    p.solid(blob("-10,-52 -26,-36:0 -32,-62 -24,-76 -36,-98 -16,-116 16,-116 36,-98 24,-76 30,-62 22,-40:0 10,-52"), RED, edge=4, line=5,
            inside=lambda: p.fill(blob("-4,-60 -18,-74 -20,-100 -2,-112 -6,-84"), PAPER.top))
    p.solid(box(-6, -70, 12, 86, 3), WOOD, edge=2, line=5)
    p.stroke("M-4 -50H4M-4 -36H4M-4 -22H4", INK, 2.5)
    p.fill(box(-9, -84, 18, 6, 2), INK)
    p.fill(box(-9, -100, 18, 6, 2), INK)


def bamboo(p):
    p.solid(box(-5, -104, 10, 132, 5), tone("#B5C95A", 0.5), edge=2.5, line=5, inside=lambda: [p.fill(box(-9, y, 18, 4), "#6B8F3E") for y in (-78, -50, -22, 6)])
    p.solid(blob("4,-80:0 14,-96 30,-98:0 20,-82"), LEAF, edge=2, line=4)


def wooden_sword(p):
    p.solid(blob("-6,-6 -7,-60 4,-112:0 10,-60 6,-6"), WOOD, edge=3, line=5)
    p.solid(box(-14, -12, 28, 8, 3), BLACK, edge=2, line=4)
    p.solid(box(-5, -6, 10, 32, 4), RED, edge=2, line=4.5)


def rake(p):
    p.solid(box(-4, -88, 8, 116, 4), WOOD, edge=2, line=5)
    p.solid(chunk("-26,-98 26,-98 26,-86 -26,-86", 3), STEEL, edge=2.5, line=4.5)
    for x in (-20, -7, 7, 20):
        p.solid(box(x - 3, -116, 6, 20, 2), STEEL, edge=1.5, line=4)


def flag(p):
    p.solid(box(-4, -100, 8, 122, 4), STEEL, edge=2, line=4.5)
    p.solid(blob("4,-100:0 28,-94 52,-100:0 52,-62:0 28,-58 4,-62:0"), tone("#F08A4B", 0.5), edge=3, line=5)
    p.fill(oval(28, -79, 10), PAPER.top)


def sting(p):
    p.solid(blob("-14,10 14,10 18,-20 12,-50 0,-96:0 -12,-50 -18,-20"), YELLOW, edge=4, line=5, inside=lambda: [
        p.fill(box(-30, y, 60, 12), INK) for y in (-58, -32, -6)])


def umbrella(colour):
    def draw(p):
        t = tone(colour, 0.5)
        p.stroke("M0 -10V20Q0 34 -12 32", INK, 11)
        p.stroke("M0 -10V20Q0 34 -12 32", WOOD.top, 5)
        p.stroke("M0 -96V-118", INK, 9)
        p.stroke("M0 -96V-117", STEEL.lit, 4)
        p.solid(blob("-6,-14:0 -16,-40 -8,-98:0 8,-98:0 16,-40 6,-14:0 0,-20"), t, edge=3, line=5, inside=lambda: p.stroke("M0 -98L-6 -10M4 -98L9 -14", t.shade, 3))
    return draw


def magnifier(p):
    p.solid(box(-6, -36, 12, 58, 5), DARKWOOD, edge=2, line=5)
    p.solid(oval(0, -64, 30), GOLD, edge=3, line=5)
    p.solid(oval(0, -64, 20), ICE, edge=0, line=4)
    p.glint(-6, -72, 13, -45)


# --- Those who are built differently

def canvas(frame=0):
    p = Picture(WIDE * SIZE, HIGH * SIZE, LINE, pivot=f"0.5 {(HIGH - FEET) / HIGH:.3f}")
    p.group("miner", f"scale({SIZE}) translate({WIDE / 2} {FEET})")
    return p


def human(look, pose, at=(0, 0), size=1.0):
    """The common build."""
    def draw(p):
        p.add(f'<g transform="translate({at[0]} {at[1]}) scale({size}) translate(-105 -{GROUND})">')
        person(p, look, **pose)
        p.end()
    return draw


def worker(poses, at=(0, 0), size=1.0):
    """Somebody of the common build, who hits in these poses."""
    def draw(p, look, i):
        human({**look, "frame": i or 0}, STAND if i is None else poses[i], at, size)(p)
    return draw


def flash(p, x, y, size):
    """What leaves a muzzle first."""
    p.fill(blob(f"{x},{y - size * .3}:0 {x + size * .5},{y - size * .8}:0 {x + size * .7},{y - size * .3} {x + size * 1.6},{y}:0 {x + size * .7},{y + size * .3} {x + size * .5},{y + size * .8}:0 {x},{y + size * .3}:0"), "#FF8A34")
    p.fill(blob(f"{x},{y - size * .18} {x + size * .9},{y}:0 {x},{y + size * .18}"), "#FFF2B8")


def puff(p, x, y, r):
    for dx, dy, s in ((0, 0, 1), (1.1, -0.4, 0.7), (0.5, -1, 0.6)):
        p.fill(oval(x + dx * r, y + dy * r, r * s), "#C9D1DE", 0.9)
        p.fill(oval(x + dx * r - r * 0.15, y + dy * r - r * 0.2, r * s * 0.7), "#F7F9FC")


def driller(p, look, i):
    """The drill shakes Doris as much as the ore."""
    def drill(p):
        p.solid(box(-7, -118, 14, 42, 3), STEEL, edge=2, line=5)
        p.solid(chunk("-17,-82 17,-82 19,-10 -19,-10", 7), tone(look["tool colour"], 0.5), edge=4, line=5, inside=lambda: [
            p.fill(box(-30, y, 60, 5), INK, 0.4) for y in (-66, -54, -42)])
        p.solid(box(-30, -10, 60, 14, 6), BLACK, edge=2.5, line=5)
    if i is None:
        human({**look, "tool": drill}, dict(arms=((30, 60),), held=150))(p)
        return
    shake = (0, -5, 2, -3, 3, -6)[i]
    human({**look, "tool": drill}, dict(arms=((48 + shake, 78),), held=108 + shake, lean=11 + shake / 3, bob=abs(shake) / 3, effort=i in (1, 3, 5),
                                        stretch=shake / 2, legs=((-18, 6), (22, 10))))(p)
    if i % 2:
        p.stroke("M-70 -120q-9 12 0 24M-82 -126q-12 18 0 36", INK, 4, 0.5)


def gunner(p, look, i):
    """Fires what the kitchen had left over."""
    pushed = (7, 4, 2, 0, 0, 0)[i or 0]

    def gun(p):
        look["gun"](p)
        if i == 5:
            p.add('<g transform="rotate(-90)">')
            flash(p, 84, 0, 30)
            p.end()
    if i is None:
        human({**look, "tool": look["gun"]}, dict(arms=((20, 60),), held=38))(p)
        return
    human({**look, "tool": gun}, dict(arms=((18 - pushed * 3, 74 - pushed),), held=88 - pushed, lean=4 - pushed, effort=i in (4, 5), legs=((-22, 4), (22, 10))))(p)


def sprout_gun(p):
    """For Brussels sprouts. He never liked them."""
    p.solid(box(-12, -84, 24, 76, 5), tone("#5E7A4C", 0.4), edge=4, line=5)
    p.solid(chunk("-17,-90 17,-90 15,-72 -15,-72", 3), DARKSTEEL, edge=3, line=5)
    p.solid(oval(-22, -38, 17), LEAF, edge=3, line=5)
    p.solid(chunk("-11,-10 11,-10 15,26 -8,26", 5), DARKWOOD, edge=3, line=5)


def water_pistol(p):
    p.solid(box(-11, -74, 22, 66, 7), tone("#FF9A3D", 0.5), edge=4, line=5)
    p.solid(box(-6, -88, 12, 16, 3), RED, edge=2, line=4.5)
    p.solid(chunk("-36,-52 -10,-56 -10,-16 -36,-20", 10), Tone("#F1FCFF", "#A9DCFF", "#62B2F2", "#2F6BB5"), edge=3, line=5)
    p.solid(chunk("-11,-10 11,-10 15,14 -8,14", 5), tone("#FF9A3D", 0.5), edge=3, line=5)


def flier(poses):
    """Hangs from the pack, legs trailing, and sways with each blow."""
    def draw(p, look, i):
        pose = dict(STAND if i is None else poses[i])
        pose["legs"] = ((-34, 40), (-14, 46))
        human({**look, "frame": i or 0}, {**pose, "lean": pose.get("lean", 0) + 8}, (10, -46))(p)
    return draw


def lotus(p, look, i):
    """Never in a hurry, never on the ground. The ore comes apart out of respect."""
    pose = dict(STAND, legs=None, blink=True) if i is None else dict(CALM[i], legs=None)
    float_ = 0 if i is None else (0, 2, 5, 6, 5, 2)[i]

    def crossed(p, look, top):
        t = tone(look["trousers"], 0.4)
        skin = tone(SKINS.get(look["skin"], look["skin"]), 0.4)
        for x in (54, 152):
            p.solid(oval(x, top + 74, 14, 10), skin, edge=2.5)
        p.solid(blob(f"70,{top + 48} 106,{top + 44} 142,{top + 48} 168,{top + 66} 150,{top + 82} 106,{top + 84} 60,{top + 82} 42,{top + 66}"), t, edge=5,
                inside=lambda: p.stroke(f"M64 {top + 78}Q104 {top + 52} 150 {top + 78}", t.shade, 5))
    human({**look, "apron": crossed}, pose, (0, -34 - float_))(p)


def idler(p, look, i):
    """Lets others do the work: here, a machine that nobody understands."""
    def chair(p, look, top):
        p.stroke(f"M62 {top + 84}L134 {top + 108}M134 {top + 84}L62 {top + 108}", INK, 11)
        p.stroke(f"M62 {top + 84}L134 {top + 108}M134 {top + 84}L62 {top + 108}", STEEL.top, 5)
        p.solid(chunk(f"44,{top - 4} 62,{top - 8} 74,{top + 62} 134,{top + 64} 134,{top + 80} 62,{top + 80}", 6), tone("#4C9BEA", 0.5), edge=4)
    typing = (0, 8, 0, 8, 0, 8)[i or 0]
    # the machine: a fan, a dish, and a light that means something
    p.add('<g transform="translate(-104 0)">')
    p.stroke("M0 -84V-216", INK, 12)
    p.stroke("M0 -84V-216", STEEL.top, 5)
    p.solid(chunk("-34,-92 34,-92 34,0 -34,0", 6), BLACK, edge=5)
    p.solid(oval(0, -52, 24), DARKSTEEL, edge=3)
    for a in range(3):
        turn = a * 120 + (i or 0) * 35
        p.add(f'<path d="M0 -52Q14 -66 4 -74Q-10 -70 0 -52Z" fill="#D5DBE6" transform="rotate({turn} 0 -52)"/>')
    for x, on in ((-20, 0), (-8, 1), (4, 2), (16, 0)):
        p.fill(box(x, -16, 8, 6, 1.5), "#8CF0A0" if i is None or (on + i) % 3 else "#E5604D")
    p.add('<g transform="translate(0 -222) rotate(12)">')
    p.solid(blob("8,-40:0 -14,-28 -22,0 -14,28 8,40:0"), PAPER, edge=4)
    p.solid(oval(8, 0, 11, 40), GREY, edge=3, line=5)
    p.stroke("M8 0H28", INK, 6)
    p.solid(oval(30, 0, 7), RED, edge=2, line=4)
    if i in (0, 4):
        p.fill(oval(32, 0, 17), "#8CF0A0", 0.5)
    p.end()
    p.end()
    human({**look, "behind": chair}, dict(legs=((76, 78), (82, 74)), arms=((12 + typing, 70 + typing), (30 - typing, 78)), lean=-7, bob=12))(p)
    if i == 5:
        beam = "M-68 -216L-38 -222L-14 -200L22 -210L52 -186L92 -190"
        p.stroke(beam, "#8CF0A0", 15, 0.5)
        p.stroke(beam, WHITE, 6)
    p.add('<g transform="translate(52 -62)">')
    p.solid(chunk("-30,6 18,6 20,13 -30,13", 3), STEEL, edge=2, line=5)
    p.solid(chunk("16,8 30,-28 37,-26 24,11", 3), DARKSTEEL, edge=2, line=5)
    p.end()


def cabin():
    """The roof he sits on. What hums inside pays for the roof."""
    p = Picture(216, 270, 5, pivot="0.5 0.044")

    def wall():
        for x in range(24, 200, 26):
            p.stroke(f"M{x} 20V270", "#4E9C9A", 3.5, 0.7)
        for y in (110, 132, 154):
            p.fill(box(116, y, 62, 13, 3), "#2B3349")
            for i, c in enumerate(("#8CF0A0", "#8CF0A0", "#FFD257", "#E5604D")):
                p.fill(box(122 + i * 13, y + 4, 7, 5, 1), c)
    p.shadow(108, 258, 96, 9)
    p.solid(chunk("22,30 194,30 190,260 26,260", 4), tone("#6FB5B0", 0.45), edge=4.5, inside=wall)
    p.solid(box(40, 118, 56, 142, 5), DARKWOOD, edge=4)
    p.solid(oval(85, 194, 4.5), GOLD, edge=1.5, line=3.5)
    p.solid(f"M56 142q12 -14 24 0v22h-24z", GLASS, edge=0, line=4)
    p.solid(chunk("4,12 212,12 204,42 12,42", 5), STEEL, edge=4)
    p.stroke("M190 60q22 20 8 60t6 70", INK, 6)
    p.save("miners/cabin")


def muscles(p, look, i):
    """Skips leg day."""
    punches = [((84, 88), (10, 120), 12), ((76, 96), (10, 110), 8), ((10, 100), (0, 96), 0), ((-50, 70), (30, 110), -10), ((-64, 60), (40, 120), -13), ((30, 80), (10, 110), 4)]
    near, far, lean = ((-38, 34), (38, -20), 0) if i is None else punches[i]
    skin, shirt, trousers = tone(SKINS.get(look["skin"], look["skin"]), 0.45), tone(look["shirt"], 0.45), tone(look["trousers"], 0.45)
    boot = tone(look.get("boots", "#E9E6E1"), 0.4)
    hip = (0, -44)
    leg(p, (12, -42), 12, 6, skin, boot)
    leg(p, (-10, -42), -12, 0, skin, boot)
    p.solid(chunk("-26,-66 28,-66 28,-32 4,-34 2,-28 -26,-30", 7), trousers, edge=3.5)
    p.add(f'<g transform="rotate({lean} 0 -50)">')

    def fist(shoulder, upper, lower, sleeve):
        elbow = reach(shoulder, upper, 33)
        hand = reach(elbow, lower, 32)
        limb(p, [shoulder, elbow], sleeve, 33)
        limb(p, [elbow, hand], sleeve, 25)
        p.solid(oval(*hand, 18, 17), tone(look["gloves"], 0.5), edge=4)
        p.stroke(f"M{num(hand[0] + 4)} {num(hand[1] - 9)}v9M{num(hand[0] + 11)} {num(hand[1] - 6)}v8", INK, 3, 0.5)
    fist((44, -128), *far, Tone(skin.bottom, skin.bottom, skin.shade, skin.shade))

    def chest():
        look["clothes"](p, shirt)
        p.stroke("M10 -126Q12 -108 8 -100M-22 -102Q-4 -92 8 -100Q30 -90 44 -104", skin.shade, 4, 0.8)
    p.solid(blob("-58,-130 -30,-152 20,-154 56,-134 52,-96 30,-60 -24,-60 -52,-94"), skin, edge=6, inside=chest)
    p.add('<g transform="translate(12 -168) scale(0.72)">')
    head(p, look, skin, False, i in (4, 5))
    p.end()
    fist(((-38, -30, -38, -42, -44, -30)[i] + (34 if i < 2 else 0) if i is not None else -38, -126), *near, skin)
    p.end()
    if i == 0:
        p.stroke("M70 -168l10 -16M92 -152l18 -10M94 -104l18 8", YELLOW.top, 7)


def vest_top(p, shirt):
    p.fill("M-34 -170L-26 -118Q-16 -100 8 -100Q34 -100 36 -118L34 -170H60V-40H-60V-96L-50 -130V-170Z", p.gradient(shirt.top, shirt.bottom))
    p.fill(chunk("-12,-92 28,-92 26,-84 -10,-84", 2), WHITE, 0.8)


def marble(p, shirt):
    p.stroke("M-46 -120Q-20 -110 -16 -84T10 -64M20 -150Q22 -130 46 -118", "#A9B3C4", 3.5)


def leopard(p, shirt):
    p.fill("M-60 -150L-30 -160Q0 -90 60 -92V-40H-70Z", p.gradient(shirt.top, shirt.bottom))
    for x, y in ((-40, -130), (-24, -104), (-40, -84), (2, -82), (26, -74), (-10, -68), (-34, -112)):
        p.fill(oval(x, y, 5, 4), "#6B4226")


def penguin(p, look, i):
    """Has no pickaxe, and never missed it."""
    tilt = 0 if i is None else (36, 30, 8, -14, -20, 14)[i]
    flap = 18 if i is None else (56, 48, 24, 60, 76, 40)[i]
    black, white, beak = tone(look["coat"], 0.35), tone("#F8F4EA", 0.7), tone("#FF9A3D", 0.5)
    p.shadow(0, 0, 46, 8)
    for x in (-20, 16):
        p.solid(blob(f"{x - 12},-10 {x + 10},-14 {x + 26},-4 {x + 20},4 {x - 10},4"), beak, edge=3)
    p.add(f'<g transform="rotate({tilt} 0 -14)">')
    p.solid(blob("-40,-20:0 -70,0:0 -30,-4"), black, edge=3)
    p.solid(blob("0,-152 34,-140 44,-112 42,-84 50,-46 34,-10 0,-4 -36,-10 -50,-46 -42,-88 -42,-114 -30,-142"), black, edge=6, inside=lambda: (
        p.fill(blob("34,-92 12,-80 0,-46 12,-8 60,-10 70,-60"), white.top),
        p.fill(oval(34, -114, 28, 22), white.top), look["clothes"](p, look)))
    eyes_ = i in (4, 5)
    for x in (14, 36):
        if eyes_:
            p.stroke(f"M{x - 6} -122l11 3", INK, 4.5)
        else:
            p.fill(oval(x, -119, 5, 7), INK)
            p.fill(oval(x - 1.5, -122, 1.8, 2.2), WHITE)
    p.solid(blob("28,-116:0 46,-114 84,-100:0 56,-96 28,-98:0"), beak, edge=3.5, inside=lambda: p.stroke("M26 -106L80 -101", beak.shade, 3.5))
    look["dress"](p, look)
    p.add(f'<g transform="rotate({flap} -26 -88)">')
    p.solid(blob("-38,-92 -14,-92 -16,-50 -30,-32:0 -42,-56"), black, edge=4)
    p.end()
    p.end()
    if i == 0:
        p.stroke("M112 -78l16 -6M108 -58l16 6", YELLOW.top, 7)


def scarf_and_helmet(p, look):
    t = tone("#E5604D", 0.5)
    p.solid(blob("-44,-94:0 0,-84 46,-90:0 46,-74 0,-68 -46,-78:0"), t, edge=3, line=5)
    p.solid(chunk("-38,-84 -20,-80 -24,-40 -46,-44", 3), t, edge=3, line=5, inside=lambda: p.stroke("M-50 -52L-10 -48M-50 -68L-10 -64", PAPER.top, 5))
    p.add('<g transform="translate(2 -114) scale(0.8)">')
    helmet(p, dict(hatColour="#FFC93F"))
    p.end()


def crown_and_ermine(p, look):
    p.solid(blob("-48,-92:0 0,-82 48,-90:0 54,-64 24,-58 0,-66 -30,-54 -60,-62:0"), PAPER, edge=4, line=5)
    for x, y in ((-36, -72), (-14, -76), (10, -74), (34, -72)):
        p.fill(f"M{x} {y - 5}l4 11h-8z", INK)
    p.solid("M-30 -140L-40 -184L-18 -166L-2 -192L14 -168L36 -186L30 -142Q0 -150 -30 -140Z", GOLD, edge=5)
    for x, c in ((-16, "#E5604D"), (0, "#4C9BEA"), (17, "#7DD869")):
        p.solid(oval(x, -154, 5.5), tone(c, 0.5), edge=1, line=3)


def bathing_things(p, look):
    p.solid(box(-60, -56, 118, 28, 14), tone("#F2745C", 0.5), edge=4, inside=lambda: [p.fill(box(x, -60, 16, 40), PAPER.top) for x in (-48, -8, 32)])
    straw = tone("#E8C270", 0.5)
    p.solid(blob("-28,-142:0 -24,-172 0,-180 24,-172 28,-142:0"), straw, edge=4, inside=lambda: p.fill(box(-40, -156, 90, 10), BLUE.top))
    p.solid(blob("-58,-144 0,-154 60,-146 40,-134 0,-134 -40,-132"), straw, edge=3)
    p.add('<g transform="translate(2 -116)">')
    shades(p, False, False)
    p.end()


def lucky_cat(p, look, i):
    """Waves luck in, and the ore to pieces."""
    waves = [(64, 84), (70, 96), (110, 150), (140, 182), (150, 196), (110, 120)]
    near = (150, 190) if i is None else waves[i]
    lean = 0 if i is None else (9, 6, 0, -5, -6, 3)[i]
    fur, inner = tone(look["fur"], 0.55), "#F2A0A0"
    p.shadow(0, 0, 52, 8)
    p.add(f'<g transform="rotate({lean} 0 -10)">')
    p.solid(blob("-40,-20 -70,-20 -82,-48 -70,-64 -62,-48 -52,-40 -34,-44"), fur, edge=4)

    def coat():
        look["clothes"](p, look)
    p.solid(blob("0,-98 34,-88 48,-50 46,-8 20,2 -24,2 -48,-8 -50,-48 -34,-88"), fur, edge=6, inside=coat)
    for x in (-24, 24):
        p.solid(blob(f"{x - 18},-8 {x - 8},-18 {x + 10},-18 {x + 22},-6 {x + 16},4 {x - 14},4"), fur, edge=3)
    p.solid(blob("20,-58 36,-50 40,-30 28,-20 14,-30"), fur, edge=3)
    p.add('<g transform="translate(6 -126)">')
    for x, tip in ((-36, -46), (28, 46)):
        p.solid(blob(f"{x - 12},-18:0 {tip - 6},-62:0 {x + 24},-36:0"), fur, edge=4)
        p.fill(blob(f"{x - 3},-28:0 {tip - 4},-52:0 {x + 12},-36:0"), inner)
    p.solid(blob("0,-46 36,-38 52,-6 42,24 0,36 -42,24 -52,-6 -36,-38"), fur, edge=6, inside=lambda: look["mask"](p, look))
    for x in (-4, 32):
        if i in (None, 0, 1, 2, 3):
            p.stroke(f"M{x - 9} 0q9 -11 18 0", INK, 5)
        else:
            p.stroke(f"M{x - 8} -6l14 5l-14 5" if x < 0 else f"M{x + 8} -6l-14 5l14 5", INK, 4.5)
    p.fill(blob("10,8 20,8 15,14"), "#E5604D")
    p.stroke("M15 13q-6 8 -13 3M15 13q6 8 13 3", INK, 3.5)
    p.stroke("M-24 8L-42 4M-24 15L-42 18M44 8L60 4M44 15L58 18", INK, 3)
    look["dress"](p, look)
    p.end()
    shoulder = (-32, -76)
    elbow = reach(shoulder, near[0], 32)
    hand = reach(elbow, near[1], 34)
    limb(p, [shoulder, elbow, hand], fur, 23)
    p.solid(oval(*hand, 18), fur, edge=4)
    p.fill(oval(hand[0] + 2, hand[1] + 2, 7), inner)
    p.end()
    if i == 0:
        p.stroke("M64 -112l12 -14M76 -92l18 -4M70 -60l16 8", YELLOW.top, 7)


def collar(p, look):
    p.solid(blob("-40,28:0 0,40 42,26:0 42,40 0,54 -40,42:0"), RED, edge=2.5, line=5)
    p.solid(oval(4, 52, 13), GOLD, edge=3, line=5)
    p.stroke("M-4 54H12M4 54V62", INK, 3.5)


def coin_in_paw(p, look):
    p.solid(oval(20, -32, 21, 26), GOLD, edge=4, line=5)
    p.fill(box(15, -46, 10, 28, 3), GOLD.shade)


def patches(p, look):
    p.fill(blob("-60,-60 -10,-50 -14,-18 -50,-4"), "#F2A65A")
    p.fill(blob("24,-56 60,-40 56,-12 34,-20"), "#5B5F78")


def tabby(p, look):
    p.stroke("M-8 -50V-26M6 -50V-28M20 -50V-26M-60 -6H-36M-58 8H-38M60 -6H46", "#A35F2C", 7)


def panels(p, look):
    p.stroke("M-60 -20H60M2 -60V-20", "#7D879C", 3.5)
    for x, y in ((-32, -30), (34, -30), (-34, 20), (38, 16)):
        p.fill(oval(x, y, 3.5), "#5B6377")


def headscarf(p, look):
    p.solid(blob("-52,-4:0 -46,-34 0,-52 46,-36 54,-10:0 4,-26"), tone("#4C78B8", 0.5), edge=4, line=5, inside=lambda: [
        p.fill(oval(x, y, 4), PAPER.top) for x, y in ((-32, -24), (-12, -36), (12, -38), (34, -28), (0, -28))])
    p.solid(blob("-46,-12:0 -72,-22 -66,-4 -74,12 -48,0:0"), tone("#4C78B8", 0.5), edge=3, line=5)


def wind_up_key(p, look):
    collar(p, look)
    p.stroke("M-2 -46V-66", INK, 9)
    p.solid(oval(-14, -72, 13), GOLD, edge=3, line=5)
    p.solid(oval(10, -72, 13), GOLD, edge=3, line=5)


def gunnery(p, look, i):
    """Sleeps through everything but his own cannon."""
    back = 0 if i is None else (17, 11, 5, 0, 0, 0)[i]
    asleep = i in (2, 3)
    arms = ((-6, 14), (14, 60)) if i is None else (((20, 60), (14, 60)), ((10, 40), (14, 60)), ((-4, 20), (14, 60)), ((-4, 20), (14, 60)), ((34, 96), (14, 60)), ((150, 170), (14, 60)))[i]
    pose = dict(arms=arms, blink=asleep, lean=(0 if i is None else (-14, -8, 4, 8, 0, -6)[i]), effort=i == 5, stretch=(0 if i is None else (4, 2, -2, -4, 0, 2)[i]))
    human(look, pose, (-64, 0), 0.8)(p)
    if asleep:
        p.fill(oval(-12, -92, 9 + i * 2), "#BFE6F5", 0.75)
        p.stroke(oval(-12, -92, 9 + i * 2), INK, 4)
        p.fill(oval(-17, -98, 3.5), WHITE)
    p.add(f'<g transform="translate({46 - back} 0) rotate({-back / 3} 0 -20)">')
    look["cannon"](p)
    if i == 5:
        flash(p, 74, -78, 40)
    if i == 0:
        puff(p, 84, -88, 13)
    p.end()


def bronze(p):
    p.solid(chunk("-58,-6 -44,-16 20,-52 30,-36 -30,0 -58,2", 5), WOOD, edge=4)
    p.add('<g transform="rotate(-14 0 -52)">')
    p.solid(oval(-50, -52, 9), GOLD, edge=2.5)
    p.solid(chunk("-44,-74:14 52,-68:3 52,-36:3 -44,-30:14"), GOLD, edge=6, inside=lambda: p.stroke("M-18 -80V-24M20 -80V-24", GOLD.shade, 6))
    p.solid(box(48, -74, 16, 44, 5), GOLD, edge=4)
    p.end()
    wheel(p, 2, -26, 26)


def wheel(p, x, y, r):
    p.solid(oval(x, y, r), DARKWOOD, edge=4)
    p.solid(oval(x, y, r * 0.62), tone("#3B2F3A"), edge=0, line=3.5)
    for a in (0, 60, 120):
        dx, dy = r * 0.66 * math.cos(math.radians(a)), r * 0.66 * math.sin(math.radians(a))
        p.stroke(f"M{num(x - dx)} {num(y - dy)}L{num(x + dx)} {num(y + dy)}", WOOD.top, 5)
    p.solid(oval(x, y, r * 0.22), GOLD, edge=1.5, line=3.5)


def ship_gun(p):
    p.solid(chunk("-50,-6 -50,-30 -26,-30 -26,-44 28,-44 40,-6", 4), DARKWOOD, edge=4)
    p.add('<g transform="rotate(-8 0 -60)">')
    p.solid(oval(-50, -60, 9), DARKSTEEL, edge=2.5)
    p.solid(chunk("-44,-82:14 52,-78:3 52,-42:3 -44,-38:14"), BLACK, edge=6, inside=lambda: p.stroke("M-18 -90V-30M20 -90V-30", DARKSTEEL.top, 6))
    p.solid(box(48, -84, 16, 48, 5), DARKSTEEL, edge=4)
    p.end()
    for x in (-34, 22):
        wheel(p, x, -10, 14)


def pillow_gun(p):
    """Loaded with feathers. The ore doesn't know."""
    p.add('<g transform="rotate(-14 0 -52)">')
    cloth = tone("#8CC7F0", 0.5)
    p.solid(blob("-62,-66:0 -30,-78 30,-80 60,-72:0 64,-52 60,-30:0 20,-26 -30,-24 -60,-34:0"), cloth, edge=6,
            inside=lambda: p.stroke("M-36 -90V-14M-10 -90V-14M16 -90V-14M42 -90V-14", WHITE, 7, 0.8))
    p.fill(oval(62, -51, 7, 17), INK)
    p.end()
    wheel(p, 2, -24, 24)


# --- Who they are, and their wardrobes

HOP = swing((62, 72, 96), (160, 196, -44), (14, -10))
LUNGE = [dict(arms=(a, (-70, -100)), held=h, lean=l, legs=g, effort=e) for a, h, l, g, e in (
    ((84, 92), 92, 20, ((-40, 0), (46, 40)), False), ((72, 98), 90, 15, ((-34, 0), (38, 34)), False), ((20, 90), 74, 4, ((-18, 4), (20, 14)), False),
    ((-30, 80), 78, -6, ((-12, 4), (14, 10)), False), ((-44, 74), 84, -9, ((-12, 6), (16, 14)), True), ((40, 88), 90, 10, ((-26, 2), (32, 26)), True))]
HACK = swing((70, 86, 86), (165, 196, -40), (16, -12))

MINERS = {
    "picky-tim": (worker(PICK), {
        "overalls": dict(skin="pale", shirt="#F8F0E3", trousers="#4A7FC4", hat=helmet, hatColour="#FFC93F", hair="#B5652F", face=tooth, eyes=glasses, apron=napkin),
        "sunday-best": dict(skin="pale", shirt="#3B4058", trousers="#5B6377", boots="#2F3448", hat=top_hat, hatColour="#3B4058", hair="#B5652F", face=tooth, eyes=glasses, clothes=tailcoat, tool=golden_pick),
        "night-shift": dict(skin="pale", shirt="#8CC7F0", trousers="#8CC7F0", boots="#EF8FA8", hat=night_cap, hatColour="#5B8FD0", hair="#B5652F", face=tooth, eyes=glasses, clothes=stripes("#F8F0E3"), tool=toothbrush)}),
    "peck-penguin": (penguin, {
        "helmet": dict(coat="#3E4A6B", clothes=nothing, dress=scarf_and_helmet),
        "emperor": dict(coat="#3A3550", clothes=nothing, dress=crown_and_ermine),
        "holiday": dict(coat="#4A6A80", clothes=nothing, dress=bathing_things)}),
    "doris-drrr": (driller, {
        "roadworks": dict(skin="tan", shirt="#FFB02E", trousers="#4A5B8F", hat=ear_defenders, hatColour="#F08A4B", hair="#7A3B2E", back=curls, face=grin, eyes=lashes, clothes=vest, **{"tool colour": "#FFC93F"}),
        "dentist": dict(skin="tan", shirt="#F4F8FB", trousers="#8CD8CC", boots="#F4F8FB", hat=dentist_mirror, hair="#7A3B2E", back=curls, face=grin, eyes=lashes, clothes=white_coat, **{"tool colour": "#8CE0D0"}),
        "rodeo": dict(skin="tan", shirt="#C9714F", trousers="#5B7FB8", hat=cowboy, hatColour="#B57E4C", hair="#7A3B2E", back=curls, face=grin, eyes=lashes, clothes=fringed, **{"tool colour": "#B36AE2"})}),
    "whackbuelita": (worker(PAN, size=0.88), {
        "kitchen": dict(skin="tan", shirt="#8C62C9", trousers="#7B4F8F", hat=grey_hair, hatColour="#E5604D", hair="#D5DBE6", back=bun, face=granny, eyes=glasses, apron=shawl, tool=pan),
        "wrestler": dict(skin="tan", shirt="#2FA89A", trousers="#2FA89A", boots="#FFD257", hat=wrestling_mask, hatColour="#E5476F", hair="#D5DBE6", back=bun, face=granny, clothes=nothing,
                         behind=cape("#E5476F"), apron=skirt("#FFD257", 206, None, 6), tool=slipper),
        "rocker": dict(skin="tan", shirt="#3B4058", trousers="#A33A4E", boots="#2F3448", hat=mohawk, hatColour="#F05FA0", hair="#D5DBE6", face=granny, eyes=shades, clothes=leather, apron=skirt("#A33A4E", 212), tool=handbag)}),
    "lumberjane": (worker(AXE, size=1.1), {
        "plaid": dict(skin="pale", shirt="#D9483B", trousers="#4F6B8F", hat=beanie, hatColour="#4E9A63", hair="#E8743B", back=braid, face=smile, eyes=lashes, clothes=plaid, tool=axe),
        "winter": dict(skin="pale", shirt="#8A6248", trousers="#5B6377", hat=fur_hat, hatColour="#B5835A", hair="#E8743B", back=braid, face=smile, eyes=lashes, clothes=fur_coat, tool=axe),
        "beaver": dict(skin="pale", shirt="#9A6B4A", trousers="#9A6B4A", hat=beaver, hatColour="#9A6B4A", hair="#E8743B", back=braid, face=smile, eyes=lashes, clothes=belly, behind=flat_tail, tool=axe)}),
    "bill-h4cm4n": (worker(HACK), {
        "hoodie": dict(skin="#4A4560", shirt="#454C66", trousers="#5B7FB8", boots="#F2F4F8", hat=hood, hair="#2A3044", face=nothing, eyes=stare("#8CF0A0"), clothes=pocket, tool=keyboard),
        "office": dict(skin="pale", shirt="#F4F8FB", trousers="#8A7A6B", hat=comb_over, hair="#7A5B3B", face=handlebar, eyes=glasses, clothes=tie, tool=mouse),
        "robot": dict(skin="pale", shirt="#C99A63", trousers="#C99A63", boots="#8E99B0", hat=cardboard, hair="#7A5B3B", face=nothing, clothes=bolts, tool=spanner)}),
    "flex-jake": (muscles, {
        "gym": dict(skin="brown", shirt="#FFC93F", trousers="#E5604D", gloves="#E5604D", hat=head_band, hatColour="#4C9BEA", hair="#3E2F3A", face=grin, clothes=vest_top),
        "marble": dict(skin="#E6EAF0", shirt="#E6EAF0", trousers="#8CC152", boots="#D5DBE6", gloves="#E6EAF0", hat=fringe, hair="#D5DBE6", face=smile, clothes=marble),
        "strongman": dict(skin="pale", shirt="#F2B33D", trousers="#F2B33D", boots="#6B4A3A", gloves="#9A6438", hat=bald, hair="#5A3A2E", face=handlebar, clothes=leopard)}),
    "ron-jambo": (gunner, {
        "jungle": dict(skin="tan", shirt="#6B8F4E", trousers="#5E6B45", hat=head_band, hatColour="#E5604D", hair="#4A3530", back=long_hair, face=stubble, eyes=painted, clothes=carrots, gun=sprout_gun),
        "bush": dict(skin="tan", shirt="#6FAE4A", trousers="#4F8A3C", hat=bush, hair="#4A3530", face=stubble, eyes=painted, clothes=leaves, gun=sprout_gun),
        "pool": dict(skin="tan", shirt="#E8A87C", trousers="#EF5F7F", boots="#4C9BEA", hat=snorkel, hair="#4A3530", back=long_hair, face=stubble, clothes=plain, apron=swim_ring, gun=water_pistol)}),
    "joan-jetpack": (flier(HOP), {
        "leather": dict(skin="pale", shirt="#3B4058", trousers="#5B5F8F", boots="#E5604D", hat=fringe, hair="#4A3F66", back=long_hair, face=lips, eyes=lashes, clothes=leather, behind=rocket_pack, pack="#E5604D", tool=guitar),
        "astronaut": dict(skin="pale", shirt="#EEF2F8", trousers="#D5DBE6", boots="#8E99B0", hat=lambda p, look: (fringe(p, look), space_helmet(p, look)), hair="#4A3F66", face=lips, eyes=lashes, clothes=space_suit, behind=rocket_pack, pack="#B4BDCE", tool=flag),
        "bee": dict(skin="pale", shirt="#FFC93F", trousers="#3B4058", hat=antennae, hair="#4A3F66", face=lips, eyes=lashes, clothes=bee_stripes, behind=wings, pack="#FFC93F", tool=sting)}),
    "cryptominer": (idler, {
        "bathrobe": dict(skin="pale", shirt="#E58FB0", trousers="#F2C9D8", boots="#F8F0E3", hat=towel, hatColour="#F8F0E3", hair="#C9A04A", face=smile, eyes=shades, clothes=robe),
        "gold": dict(skin="pale", shirt="#F5B13D", trousers="#E09A2E", boots="#FFD257", hat=top_hat, hatColour="#F5B13D", hair="#C9A04A", face=grin, eyes=shades, clothes=lapels),
        "barrel": dict(skin="pale", shirt="#F9C9A2", trousers="#F9C9A2", boots="#F9C9A2", hat=parted, hair="#C9A04A", face=freckles, clothes=nothing, apron=barrel)}),
    "sensei-banzai": (lotus, {
        "white-belt": dict(skin="tan", shirt="#F4F1E8", trousers="#E3DDCF", hat=white_band, hair="#F4F1E8", face=sage, clothes=gi, tool=bamboo),
        "ninja": dict(skin="tan", shirt="#4B4670", trousers="#3F3A5E", hat=ninja, hair="#F4F1E8", face=sage, clothes=gi, tool=wooden_sword),
        "gardener": dict(skin="tan", shirt="#D98A4B", trousers="#5F8F5A", hat=straw_hat, hair="#F4F1E8", face=sage, clothes=overalls, tool=rake)}),
    "mineki-neko": (lucky_cat, {
        "porcelain": dict(fur="#F6F1E8", clothes=coin_in_paw, mask=patches, dress=collar),
        "alley": dict(fur="#E59A55", clothes=nothing, mask=tabby, dress=headscarf),
        "clockwork": dict(fur="#AEB9CC", clothes=coin_in_paw, mask=panels, dress=wind_up_key)}),
    "nap-carnage": (gunnery, {
        "general": dict(skin="pale", shirt="#3F5FA8", trousers="#F4F1E8", boots="#3B4058", hat=bicorne(cockade), hatColour="#3B4568", hair="#5A3A2E", face=smile, clothes=uniform, cannon=bronze),
        "pirate": dict(skin="pale", shirt="#A33A4E", trousers="#4A4560", boots="#6B4226", hat=bicorne(skull), hatColour="#3B4058", hair="#5A3A2E", face=beard, clothes=stripes("#F4F1E8"), cannon=ship_gun),
        "pyjamas": dict(skin="pale", shirt="#8CC7F0", trousers="#8CC7F0", boots="#F4F1E8", hat=bicorne(moon), hatColour="#5B6FB8", hair="#5A3A2E", face=smile, clothes=stripes("#F4F1E8"), cannon=pillow_gun)}),
    "fiona-fatale": (worker(LUNGE, size=1.04), {
        "evening": dict(skin="brown", shirt="#D93A55", trousers="#D93A55", boots="#D93A55", hat=wide_hat, hatColour="#3B4058", hair="#3E2F3A", back=long_hair, face=lips, eyes=lashes, clothes=pearls, apron=skirt("#D93A55", 222, None, 4), tool=umbrella("#3B4058")),
        "detective": dict(skin="brown", shirt="#D6B183", trousers="#A9885E", hat=fedora, hatColour="#C49A66", hair="#3E2F3A", back=ponytail, face=lips, eyes=lashes, clothes=trench, apron=skirt("#D6B183", 214), tool=magnifier),
        "vampire": dict(skin="#CFC6DC", shirt="#4A3F66", trousers="#3B2F4E", boots="#2F3448", hat=bat_ears, hair="#3E2F4E", back=long_hair, face=lips, eyes=lashes, clothes=pearls, behind=cape("#A32F4E", 84), apron=skirt("#4A3F66", 224), tool=umbrella("#A32F4E"))}),
}


def main(wanted):
    for name, (draw, wardrobe) in MINERS.items():
        if wanted and name not in wanted:
            continue
        for clothes, look in wardrobe.items():
            for i in (None, 0, 1, 2, 3, 4, 5):
                p = canvas()
                draw(p, look, i)
                p.end()
                p.save(f"miners/{name}/{clothes}/" + ("stand" if i is None else f"hit-{i + 1}"))


if __name__ == "__main__":
    cabin()
    main(sys.argv[1:])
