#!/usr/bin/env python3
"""Writes the cards: what they show, assets/art/icons/cards, 128 canvas units square, and the paper they are printed on,
assets/art/ui/cards, 200 by 280, for each rarity a front, a back and the bux of that colour.

The picture lies in the light window of the front, which is 176 by 176 units and begins 12 below the upper edge. The dark
strip below it is for texts. Each picture tells what its card does, so a new card is one function here. Miners' cards show
their heads, as miners.py draws them.
"""

import miners
from hand import *
from icons import star_path

SKIN = Tone("#FFE0BD", "#F9C49A", "#EDAA7C", "#C67F57")
PIG = Tone("#FFD9E6", "#FFB0C4", "#F48FAC", "#C25F86")
GEM = Tone("#EFFFFF", "#8CE9F5", "#4CC4E6", "#2A8CC4")
ELIXIR = Tone("#F7B0FA", "#DE78EC", "#A848D0", "#7A2FA0")
LEATHER = Tone("#D9966A", "#B56B45", "#96532F", "#65351F")
BLACK = tone("#434A66", 0.35)
CREAM = Tone("#FFFFFF", "#FFFDF7", "#F0E8DA", "#C3B9AC")
BRASS = Tone("#FFF3C4", "#FFD45E", "#E9A02F", "#A9661C")
ROCK = tone("#98A2B8", 0.5)


# -- pieces --

def coin(p, x, y, r=13, turn=0):
    p.add(f'<g transform="rotate({turn} {x} {y})">')
    p.solid(oval(x, y, r), GOLD, edge=2.4, line=4)
    p.stroke(oval(x, y, r * 0.58), "#C97A22", 2.2, 0.8)
    p.end()


def gem(p, x, y, w, turn=0):
    p.add(f'<g transform="rotate({turn} {x} {y})">')
    p.solid(chunk(f"{x - w / 2},{y - w * .08} {x - w * .27},{y - w * .38} {x + w * .27},{y - w * .38} {x + w / 2},{y - w * .08} {x},{y + w * .46}", 2),
            GEM, edge=2.6, line=4, inside=lambda: p.fill(f"M{x - w * .2} {y - w * .08}h{w * .4}L{x} {y + w * .46}Z", "#D5FBFF", 0.8))
    p.stroke(f"M{x - w * .46} {y - w * .08}H{x + w * .46}", WHITE, 2, 0.8)
    p.end()


def bottle(p, x, y, h=58):
    """Of milk, if one goes by the shape."""
    w = h * 0.46
    glass = chunk(f"{x - w * .26},{y}:2 {x + w * .26},{y}:2 {x + w * .3},{y + h * .26}:6 {x + w / 2},{y + h * .44}:6 {x + w / 2},{y + h}:5 {x - w / 2},{y + h}:5 {x - w / 2},{y + h * .44}:6 {x - w * .3},{y + h * .26}:6")
    p.solid(glass, Tone("#FFFFFF", "#E7F7FF", "#C9E6F7", "#7FA9CF"), edge=3, line=4.4, inside=lambda: (
        p.fill(box(x - w, y + h * .36, w * 2, h), p.gradient(ELIXIR.top, ELIXIR.bottom)), p.fill(oval(x, y + h * .37, w * .6, h * .05), ELIXIR.lit),
        p.fill(oval(x + w * .14, y + h * .66, 3.4) + oval(x - w * .1, y + h * .8, 2.4), ELIXIR.lit)))
    p.solid(box(x - w * .33, y - 4, w * .66, 10, 3), STEEL, edge=1.6, line=4)
    p.stroke(f"M{x - w * .3} {y + h * .52}V{y + h * .78}", WHITE, 3.4, 0.8)


def eye(p, x, y, r=5):
    p.fill(oval(x, y, r, r * 1.2), INK)
    p.fill(oval(x - r * .25, y - r * .4, r * .36), WHITE)


def straps(p, at, y, h):
    for x in at:
        p.solid(box(x, y, 11, h, 2), GOLD, edge=2, line=3.6)


def planks(p, *ys):
    p.stroke("".join(f"M0 {y}H128" for y in ys), WOOD.shade, 3)


# -- the pictures --

def milk_round(p):
    p.solid("M14 74V62Q14 34 40 34H88Q114 34 114 62V74Z", DARKWOOD, edge=4, inside=lambda: p.fill("M24 76V64Q24 46 42 46H86Q104 46 104 64V76Z", "#3A2733"))
    for x, y in ((40, 14), (88, 14), (64, 6)):
        bottle(p, x, y, 76)
    p.solid(chunk("10,74:3 118,74:3 112,118:8 16,118:8"), WOOD, edge=5, inside=lambda: planks(p, 96))
    straps(p, (24, 93), 73, 45)
    p.solid(box(55, 70, 18, 22, 5), GOLD, edge=2.6, line=4)
    p.fill(oval(64, 80, 3.4) + box(62.4, 80, 3.2, 8), INK)


def flying_barman(p):
    for x in (24, 104):
        p.stroke(f"M64 40L{x} 30", INK, 13)
        p.stroke(f"M64 40L{x} 30", STEEL.top, 5)
        p.solid(oval(x, 22, 23, 6), CREAM, edge=2, line=4)
        p.solid(box(x - 5, 18, 10, 16, 3), DARKSTEEL, edge=1.6, line=4)
    p.solid(chunk("36,30 92,30 98,60 78,72 50,72 30,60", 10), BLACK, edge=5)
    p.solid(chunk("48,40 80,40 84,52 76,58 52,58 44,52", 6), tone("#7BE5D0"), edge=0, line=4)
    eye(p, 56, 49, 4)
    eye(p, 72, 49, 4)
    p.solid(blob("64,70:0 48,62 46,80 64,72:0 82,80 80,62"), RED, edge=2, line=4)
    p.stroke("M64 76V90", INK, 6)
    p.solid(chunk("50,90:2 78,90:2 82,120:8 46,120:8"), Tone("#FFFFFF", "#E7F7FF", "#C9E6F7", "#7FA9CF"), edge=3, line=4.6,
            inside=lambda: (p.fill(box(40, 98, 50, 30), p.gradient(ELIXIR.top, ELIXIR.bottom)), p.fill(box(40, 97, 50, 4), ELIXIR.lit)))
    p.stroke("M70 104L84 80L92 78", INK, 8)
    p.stroke("M70 104L84 80L92 78", "#FFD257", 3.6)


def lost_wallets(p):
    p.fill(oval(64, 110, 56, 14), "#1D2233")
    p.stroke(oval(64, 110, 56, 14), "#7D879C", 5)
    p.stroke("M36 20V4M64 14V2M92 22V8", "#8AD4F0", 5)
    p.add('<g transform="rotate(-14 64 62)">')
    p.solid(chunk("30,28 90,28 90,60 30,60", 3), GREEN, edge=3, line=4.4)
    p.solid(oval(60, 42, 9), GREEN, edge=0, line=3)
    p.solid(chunk("16,44 108,44 108,98 16,98", 9), LEATHER, edge=5, inside=lambda: p.fill(box(0, 44, 128, 8), LEATHER.lit, 0.5))
    p.stroke("M24 90H100", "#E8B48C", 2.6, 0.7)
    p.solid(chunk("84,60 112,60 112,82 84,82", 8), LEATHER, edge=3, line=4.6)
    p.solid(oval(94, 71, 4.5), GOLD, edge=1, line=3)
    p.end()
    coin(p, 26, 108, 12)
    coin(p, 84, 114, 9)


def cash_register(p):
    p.stroke("M100 22L112 10M108 34L122 30M88 14L92 2", "#FFD257", 5)
    p.solid(chunk("30,18 82,18 82,42 30,42", 6), BRASS, edge=4)
    p.solid(box(38, 24, 36, 12, 3), CREAM, edge=0, line=3.4)
    p.stroke("M44 30H56M62 30H68", "#DD5545", 4)
    p.solid(chunk("26,38:4 90,38:4 112,84:4 16,84:4"), RED, edge=5)
    for row, (y, x0, n) in enumerate(((50, 36, 4), (62, 32, 4), (74, 28, 4))):
        for k in range(n):
            p.solid(oval(x0 + k * (13 + row * 1.6), y, 5), CREAM, edge=1, line=3)
    p.stroke("M101 72L114 48", INK, 9)
    p.stroke("M101 72L114 48", STEEL.top, 4)
    p.solid(oval(115, 45, 7), BLACK, edge=2, line=4)
    p.solid(chunk("8,82 120,82 120,100 8,100", 3), DARKWOOD, edge=3)
    for x in (22, 42, 62, 84, 104):
        coin(p, x, 100, 11)
    p.solid(chunk("4,100:2 124,100:2 120,122:5 8,122:5"), WOOD, edge=4)
    p.solid(box(52, 107, 24, 8, 4), GOLD, edge=1.6, line=3.6)


def early_rooster(p):
    for k in range(9):
        a = math.pi * (k + 0.5) / 9
        p.stroke(f"M{num(64 - 46 * math.cos(a))} {num(94 - 46 * math.sin(a))}L{num(64 - 62 * math.cos(a))} {num(94 - 62 * math.sin(a))}", "#FFB347", 6)
    p.solid("M22 98A42 42 0 0 1 106 98Z", YELLOW, edge=4)
    p.solid(blob("40,36 44,18 54,26 58,8 68,22 78,8 82,28 88,40 70,46"), RED, edge=3)
    p.solid(blob("42,118:0 32,84 40,46 62,28 86,44 88,70 102,118:0"), CREAM, edge=5, inside=lambda: p.fill("M20 128L38 92L50 108L62 92L76 108L90 92L110 128Z", "#E8743B"))
    p.solid(blob("80,46:0 112,38:0 92,58 116,68:0 82,66:0"), YELLOW, edge=2.4, line=4.4)
    p.solid(blob("84,66:0 96,74 92,92 82,88 78,74"), RED, edge=2, line=4)
    eye(p, 72, 48, 5.5)
    p.stroke("M62 38L78 37", INK, 4)
    p.solid(chunk("4,106 124,106 124,122 4,122", 4), WOOD, edge=3)


def stuffed_lid(p):
    p.solid("M12 58L22 24Q26 10 42 12L98 22Q114 26 112 42L108 68Z", WOOD, edge=5, inside=lambda: p.stroke("M16 42L112 58", WOOD.shade, 3))
    for x, y in ((24, 66), (44, 58), (66, 56), (88, 62), (106, 70), (34, 74), (56, 70), (78, 72), (98, 78)):
        coin(p, x, y, 14)
    p.solid(chunk("10,76:3 118,76:3 112,120:8 16,120:8"), WOOD, edge=5, inside=lambda: planks(p, 98))
    straps(p, (24, 93), 75, 45)
    p.solid(box(53, 72, 22, 24, 5), GOLD, edge=2.6, line=4)
    p.fill(oval(64, 82, 3.6) + box(62.2, 82, 3.6, 9), INK)
    coin(p, 118, 104, 9, 20)
    coin(p, 6, 96, 8)


def truffle_pig(p):
    for side in (1, -1):
        p.add(f'<g transform="translate({64 - 64 * side} 0) scale({side} 1)">')
        p.solid(blob("26,50:0 10,18:0 42,20 52,36"), PIG, edge=3)
        p.end()
    p.solid(blob("64,22 98,32 112,62 100,94 64,106 28,94 16,62 30,32"), PIG, edge=6)
    eye(p, 42, 54, 6)
    eye(p, 86, 54, 6)
    p.stroke("M34 42L48 40M80 40L94 42", "#C25F86", 4)
    p.add('<g transform="rotate(-8 64 100)">')
    p.solid(blob("24,94:0 104,94:0 108,84 118,88 116,98 122,104 112,112 104,104:0 24,104:0 18,114 8,108 12,98 6,92 16,84"), CREAM, edge=3)
    p.end()
    p.solid(oval(64, 76, 26, 19), Tone("#FFE3EC", "#FF9EBB", "#EE7FA0", "#BC5380"), edge=4)
    p.fill(oval(55, 76, 5, 7.5) + oval(73, 76, 5, 7.5), "#8A3A5C")
    p.fill(blob("40,68 50,62 58,64 52,72 44,74"), "#9A6438", 0.8)
    p.fill(oval(88, 84, 5, 4) + oval(96, 76, 3), "#9A6438", 0.8)


def old_bellows(p):
    """Seen from above: two boards, the leather between them, and a breath."""
    p.add('<g transform="translate(8 -6) rotate(-42 56 72) scale(0.94)">')
    for y in (60, 84):
        p.solid(box(-16, y - 5, 42, 11, 5), DARKWOOD, edge=2.4, line=4.6)
    board = "14,72 22,50 46,40 70,50 90,68:0 90,76:0 70,94 46,104 22,94"
    p.add('<g transform="translate(-3 9)">')
    p.solid(blob(board), DARKWOOD, edge=4)
    p.end()
    p.solid(blob(board), LEATHER, edge=4)
    p.solid(chunk("86,66 112,69 112,76 86,79", 2), BRASS, edge=2.4, line=4.4)
    p.solid(blob("22,70 30,52 48,45 66,54 84,69:0 66,86 48,94 30,88"), WOOD, edge=4)
    for x, y in ((32, 58), (48, 51), (64, 59), (32, 82), (48, 88), (64, 80)):
        p.fill(oval(x, y, 2.8), GOLD.top)
    p.solid(oval(48, 70, 8), Tone(*["#4A2E22"] * 4), edge=0, line=3.4)
    p.end()
    p.add('<g transform="translate(78 -4) scale(0.78)">')
    p.solid(blob("34,3:0 38,15 46,23 52,14:0 58,36 50,55 32,61 14,55 6,38 12,22:0 18,28 26,20"), Tone("#FFC46B", "#FF8A3C", "#E8482F", "#B32C33"), edge=3, line=6)
    p.fill(blob("33,25:0 39,35 46,38 44,52 32,58 20,52 18,40:0 25,40"), p.gradient("#FFD84F", "#FFA62E"))
    p.end()


def red_pen(p):
    p.add('<g transform="rotate(-6 60 64)">')
    p.solid(chunk("16,8 92,8 92,118 16,118", 5), PAPER, edge=5)
    for k, y in enumerate((26, 40, 54, 68, 82)):
        p.stroke(f"M28 {y}H{(80, 70, 78, 74, 60)[k]}", "#A9B3C4", 5)
    for y in (26, 54, 82):
        p.stroke(f"M22 {y + 3}Q40 {y - 5} 54 {y + 2}T86 {y - 3}", "#E5484D", 5.5)
    p.solid(oval(36, 102, 9), RED, edge=2, line=3.6)
    p.end()
    p.add('<g transform="rotate(38 90 70)">')
    p.solid(chunk("82,92:2 98,92:2 92,116:3 88,116:3"), STEEL, edge=2, line=4.4)
    p.solid(chunk("79,22 101,22 101,94 79,94", 5), RED, edge=4.5)
    p.solid(box(79, 12, 22, 18, 6), BLACK, edge=2.4, line=4.6)
    p.stroke("M103 26V58", INK, 7)
    p.stroke("M103 26V58", GOLD.top, 3)
    p.end()


def free_doughnuts(p):
    hook = "M64 2V26Q64 34 70 36"
    p.stroke("M64 0V30", INK, 4)
    p.solid(oval(64, 74, 46, 44), tone("#E0A35E"), edge=5)
    icing = blob("64,34 92,40 106,62 102,84 92,80 84,96 72,90 60,102 48,92 36,96 28,82 20,78 22,58 38,40")
    p.solid(icing, Tone("#FFD9E6", "#FF9EC4", "#F27BAA", "#BC5380"), edge=4, line=4)
    for x, y, a, c in ((40, 54, 30, "#FFD257"), (54, 44, -40, "#62B2F2"), (80, 46, 20, "#7DD869"), (94, 60, 70, "#FFD257"), (92, 76, -20, "#F8F0E3"), (34, 72, -60, "#7DD869"),
                       (46, 84, 10, "#F8F0E3"), (70, 92, 50, "#62B2F2"), (82, 84, -50, "#FFD257")):
        p.add(f'<g transform="rotate({a} {x} {y})">')
        p.fill(box(x - 5, y - 2, 10, 4, 2), c)
        p.end()
    p.solid(oval(64, 70, 15, 14), Tone(*["#31405F"] * 4), edge=0)
    p.stroke("M64 26V72Q64 84 74 82T80 68L72 74", INK, 10)
    p.stroke("M64 26V72Q64 84 74 82T80 68L72 74", STEEL.lit, 4)
    p.glint(40, 44, 9)


def thumb_on_the_scale(p):
    p.solid(chunk("34,64:6 94,64:6 110,120:8 18,120:8"), tone("#4FA88F"), edge=5)
    p.solid(oval(64, 93, 22), PAPER, edge=0, line=4.4)
    for k in range(7):
        a = math.pi * (k * 40 - 210) / 180
        p.stroke(f"M{num(64 + 15 * math.cos(a))} {num(93 + 15 * math.sin(a))}L{num(64 + 18 * math.cos(a))} {num(93 + 18 * math.sin(a))}", "#7D879C", 2.6)
    p.stroke("M64 93L78 98", "#E5484D", 5)
    p.fill(oval(64, 93, 4), INK)
    p.solid(chunk("58,52 70,52 72,66 56,66", 1), STEEL, edge=2, line=4.4)
    p.solid(chunk("20,28 34,14 52,20 56,44 18,46", 4), ROCK, edge=4, inside=lambda: p.fill(oval(32, 30, 5) + oval(44, 38, 4), GOLD.top))
    p.solid("M6 42H122Q118 58 96 58H32Q10 58 6 42Z", STEEL, edge=3.5)
    p.solid(chunk("74,43:7 72,22:9 88,16:9 96,30:1 124,8:2 128,44:2 100,50:8 88,46:3"), SKIN, edge=3.5)
    p.solid(blob("76,38:0 75,28 80,22 85,28 86,38:0"), Tone("#FFFFFF", "#FFE9DC", "#F7CDB5", "#D79A7A"), edge=1, line=3)
    p.solid(chunk("114,4 128,0 128,52 118,52", 2), BLUE, edge=3)


def full_piggy(p):
    for x, y, r in ((42, 20, 11), (64, 10, 13), (86, 22, 11), (24, 36, 8), (104, 38, 8)):
        coin(p, x, y, r)
    for x in (34, 78):
        p.solid(box(x, 94, 16, 24, 4), PIG, edge=3)
    p.stroke("M14 66Q2 62 6 52Q12 46 14 56", INK, 9)
    p.stroke("M14 66Q2 62 6 52Q12 46 14 56", PIG.top, 4)
    p.solid(blob("14,72 26,46 56,36 88,42 104,58 108,84 90,104 52,108 24,98"), PIG, edge=6)
    p.solid(blob("76,46:0 92,28:0 98,50"), PIG, edge=2.5)
    p.solid(oval(110, 74, 10, 14), Tone("#FFE3EC", "#FF9EBB", "#EE7FA0", "#BC5380"), edge=3)
    p.fill(oval(108, 70, 2.2, 3.4) + oval(108, 79, 2.2, 3.4), "#8A3A5C")
    p.solid(box(42, 38, 28, 7, 3.5), Tone(*["#5A2F4A"] * 4), edge=0, line=3.4)
    eye(p, 88, 64, 5)
    p.stroke("M92 86Q86 92 80 86", "#8A3A5C", 4)
    p.glint(32, 62, 12, -50)
    p.stroke("M58 66L52 78L62 82L54 94", "#8A3A5C", 3.4)


def magpie(p):
    p.solid(blob("18,70:0 0,112:0 16,108 22,120:0 46,92:0"), tone("#3E6FA8", 0.4), edge=4)
    p.solid(blob("40,96 20,74 34,42 60,20 86,26 94,50 84,84 62,102"), BLACK, edge=6, inside=lambda: p.fill(blob("56,64 92,54 86,92 62,108 48,92"), "#F4F7FB"))
    p.solid(blob("26,60:0 46,52 62,64 60,84 40,98:0"), tone("#4C8FD6"), edge=4)
    p.stroke("M50 102L46 120M66 102L68 120M38 122H54M60 122H76", INK, 5)
    p.solid(chunk("88,34:1 122,42:3 90,54:1"), DARKSTEEL, edge=3)
    p.stroke("M56 32H92", LEATHER.bottom, 7)
    p.solid(oval(78, 36, 13), LEATHER, edge=2, line=4)
    p.solid(oval(78, 36, 8), CREAM, edge=0, line=3)
    eye(p, 80, 36, 3.6)
    gem(p, 106, 66, 36, 12)
    p.stroke("M112 46L108 54", INK, 3.4)
    p.fill("M116 14Q118 22 126 24Q118 26 116 34Q114 26 106 24Q114 22 116 14Z", "#FFE58A")


def false_bottom(p):
    p.solid("M14 44V34Q14 10 38 10H90Q114 10 114 34V44Z", WOOD, edge=5, inside=lambda: planks(p, 28))
    p.solid(chunk("14,42 114,42 112,86 16,86", 3), WOOD, edge=5, inside=lambda: planks(p, 64))
    straps(p, (25, 92), 10, 76)
    p.stroke("M14 43H114", INK, 5)
    p.solid(box(53, 36, 22, 24, 5), GOLD, edge=2.6, line=4)
    p.fill(oval(64, 46, 3.6) + box(62.2, 46, 3.6, 9), INK)
    p.solid(chunk("16,84:2 112,84:2 116,98:2 12,98:2"), Tone(*["#33253A"] * 4), edge=0)
    for x, w, t in ((30, 24, -14), (52, 28, 6), (76, 26, -6), (98, 24, 14)):
        gem(p, x, 94, w, t)
    p.solid(chunk("4,98:2 124,98:2 120,122:5 8,122:5"), DARKWOOD, edge=4)
    p.solid(oval(64, 110, 6), GOLD, edge=1.6, line=4)


def souvenirs(p):
    p.stroke("M46 36V24Q46 16 54 16H74Q82 16 82 24V36", INK, 13)
    p.stroke("M46 36V24Q46 16 54 16H74Q82 16 82 24V36", LEATHER.lit, 5.5)
    p.solid(chunk("8,34 120,34 120,116 8,116", 11), LEATHER, edge=6)
    for x in (24, 92):
        p.solid(box(x, 34, 12, 82, 1), DARKWOOD, edge=2, line=4)
        p.solid(box(x - 2, 62, 16, 12, 2), GOLD, edge=2, line=3.6)
    p.solid(oval(64, 58, 17), BLUE, edge=3, line=4, inside=lambda: (p.fill("M40 64L56 52L66 60L78 50L90 70V80H40Z", CREAM.top)))
    p.solid(oval(56, 50, 3.4), YELLOW, edge=0, line=0)
    p.add('<g transform="rotate(-10 64 94)">')
    p.solid(box(44, 83, 40, 22, 3), RED, edge=2.4, line=4, inside=lambda: p.fill(box(58, 80, 9, 30) + box(40, 90, 50, 8), WHITE))
    p.end()
    p.solid(star_path(104, 100, 13, 0.5, 2), YELLOW, edge=2, line=4)
    coin(p, 14, 112, 11)
    coin(p, 32, 118, 9)


def horseshoe(p):
    p.stroke("M14 18L4 8M30 8L26 -2M8 36L-4 34M114 18L124 8M98 8L102 -2M120 36L132 34", "#FFD257", 6)
    shoe = "M30 110Q8 84 14 54Q24 14 64 14Q104 14 114 54Q120 84 98 110L80 102Q94 82 90 60Q84 40 64 40Q44 40 38 60Q34 82 48 102Z"
    p.solid(shoe, STEEL, edge=6)
    for x, y in ((25, 64), (34, 42), (94, 42), (103, 64), (29, 86), (99, 86), (64, 27)):
        p.fill(oval(x, y, 4), INK)
    for x, t in ((39, 24), (89, -24)):
        p.add(f'<g transform="rotate({t} {x} 106)">')
        p.solid(box(x - 13, 99, 26, 13, 3), DARKSTEEL, edge=2, line=4.4)
        p.end()
    p.solid(star_path(64, 78, 24, 0.5, 4), YELLOW, edge=3.5)
    p.glint(30, 30, 10, -40)


def iron_finger(p):
    p.solid(star_path(50, 30, 34, 0.62, 2), YELLOW, edge=3)
    p.solid(chunk("40,26:10 62,26:10 62,66:2 96,72:8 102,108:6 92,124:4 44,124:4 24,92:8 30,78:7 40,82:1"), STEEL, edge=6)
    p.stroke("M40 46H62M40 62H62", INK, 4)
    p.stroke("M74 72V94M88 74V96", "#6A748B", 4)
    for x, y in ((46, 54), (56, 54), (70, 108), (86, 108)):
        p.fill(oval(x, y, 2.6), INK)
    p.solid(chunk("38,112 102,112 106,126 36,126", 3), LEATHER, edge=3)
    p.glint(47, 36, 9, 90)


def soft_spot(p):
    p.solid(chunk("8,112 14,60 38,26 82,24 112,56 120,112 96,122 26,122", 8), ROCK, edge=7)
    p.stroke("M92 50L84 66L96 74", "#677188", 4)
    for r, colour in ((24, "#E5604D"), (16, "#FFF8EC"), (8, "#E5604D")):
        p.fill(oval(50, 92, r, r * 0.9), colour)
    p.stroke(oval(50, 92, 24, 21.6), INK, 3.6)
    p.stroke("M46 56Q54 46 62 56M76 54Q84 44 92 54", INK, 5)
    p.solid("M60 66Q74 72 86 64Q86 82 74 82Q62 82 60 66Z", tone("#7A3A3A"), edge=0, line=4, inside=lambda: p.fill(oval(74, 82, 9, 6), "#F2745C"))
    p.fill(oval(48, 66, 6, 4) + oval(96, 62, 6, 4), "#F7A184", 0.8)
    p.solid(blob("46,92:0 22,86 6,66 2,40:0 18,44 28,56 38,70"), tone("#62B2F2", 0.6), edge=3.5)
    p.stroke("M52 97Q30 80 6 46", INK, 3.6)


def second_breakfast(p):
    p.solid(chunk("84,90 122,112 114,126 78,102", 5), DARKWOOD, edge=3.5)
    p.solid(oval(56, 64, 53, 51), DARKSTEEL, edge=6)
    p.solid(oval(56, 64, 43, 41), BLACK, edge=0, line=3.4)
    for path, yolk in (("40,30 54,34 58,50 48,62 32,62 20,50 26,36", (39, 47)), ("76,32 88,42 90,58 78,66 66,60 62,46 66,36", (76, 49))):
        p.solid(blob(path), CREAM, edge=3, line=4)
        p.solid(oval(*yolk, 10, 9.5), YELLOW, edge=2.4, line=3.4)
        p.fill(oval(yolk[0] - 3, yolk[1] - 3, 2.6), WHITE)
    bacon = "M26 74Q34 94 56 92T86 74"
    p.stroke(bacon, INK, 17)
    p.stroke(bacon, "#D9503F", 10)
    p.stroke(bacon, "#FFC9B0", 3.4)
    p.stroke("M96 16Q90 8 98 0M112 26Q106 16 114 8", "#D5DBE6", 4.6, 0.9)


def house_loses(p):
    for turn, colours in ((-30, RED), (-4, BLUE), (22, PAPER)):
        p.add(f'<g transform="rotate({turn} 64 124)">')
        p.solid(box(38, 30, 52, 74, 7), colours, edge=4.5)
        if turn == 22:
            p.solid(chunk("70,40:2 48,70:2 60,70:1 55,94:2 80,62:2 67,62:1 76,40:2"), YELLOW, edge=3, line=4.4)
        else:
            p.stroke(box(45, 37, 38, 60, 4), WHITE, 3, 0.7)
        p.end()
    p.solid(chunk("32,102:8 92,96:10 100,126:2 40,128:2"), CREAM, edge=4)
    p.solid(chunk("50,98:7 62,96:7 64,114:6 52,116:6"), SKIN, edge=2.6, line=4.2)
    p.solid(chunk("66,95:7 78,94:7 80,112:6 68,114:6"), SKIN, edge=2.6, line=4.2)
    p.fill("M20 8Q22 17 31 19Q22 21 20 30Q18 21 9 19Q18 17 20 8Z", "#FFE58A")


def dominoes(p):
    p.stroke("M84 14Q104 20 114 40M66 6Q76 4 86 8", "#8AD4F0", 5)
    for x, turn, colours, dots in ((68, 36, tone("#C9714F"), "#FFD98A"), (44, 23, tone("#5FA8A0"), "#D6F4FF"), (21, 9, ROCK, "#FFD257")):
        p.add(f'<g transform="translate({x} 112) rotate({turn})">')
        p.solid(chunk("-16,-86 14,-88 17,-50 16,0 -16,0 -18,-44", 5), colours, edge=5)
        p.stroke("M-16 -44H15", INK, 3.6)
        for dx, dy in ((-6, -72), (7, -60), (-7, -30), (7, -30), (-7, -14), (7, -14)):
            p.solid(oval(dx, dy, 4), Tone(*[dots] * 4), edge=0, line=2.4)
        p.end()
    p.solid(chunk("4,112 124,112 124,124 4,124", 4), WOOD, edge=3)


def big_hammer(p):
    p.solid(star_path(40, 96, 38, 0.55, 2), YELLOW, edge=3)
    p.add('<g transform="rotate(-38 64 64)">')
    p.solid(chunk("55,40 73,40 75,132 53,132", 4), WOOD, edge=4)
    p.end()
    p.add('<g transform="rotate(52 52 52)">')
    p.solid(chunk("4,26 100,26 104,74 0,74", 7), STEEL, edge=7)
    p.solid(box(-2, 22, 18, 56, 5), DARKSTEEL, edge=4)
    p.solid(box(88, 22, 18, 56, 5), DARKSTEEL, edge=4)
    p.solid(box(40, 22, 22, 56, 4), RED, edge=4)
    p.end()
    p.stroke("M104 12q5 -8 10 0q5 -8 10 0M92 30q4 -6 8 0q4 -6 8 0", INK, 4)


def golden_goose(p):
    for x, y in ((22, 112), (44, 116), (66, 112), (88, 116), (108, 112), (34, 102), (56, 104), (78, 102), (98, 104)):
        coin(p, x, y, 12)
    p.add('<g transform="translate(0 8)">')
    p.solid(blob("26,66:0 2,58:0 14,78 30,96 62,104 92,98 102,78 94,62 76,66 62,58 44,58"), BRASS, edge=6)
    p.solid(blob("76,74:0 70,50 74,28 86,14 102,16 108,30 100,42 96,54 102,78:0"), BRASS, edge=5)
    p.solid(chunk("104,22:1 126,32:3 104,38:1"), tone("#F2703F"), edge=3)
    eye(p, 95, 26, 4.6)
    p.solid(blob("34,70:0 56,64 74,74 66,92 44,92"), GOLD, edge=4)
    p.stroke("M48 78Q58 80 66 76M50 86Q58 88 64 84", "#C97A22", 3.4)
    p.solid(chunk("78,10:1 80,-4:1 87,4:1 94,-6:1 98,4:1 106,-2:1 104,13:1"), RED, edge=2, line=4)
    p.end()
    p.fill("M28 20Q30 30 40 32Q30 34 28 44Q26 34 16 32Q26 30 28 20Z", "#FFE58A")


def thinking_cap(p):
    brain = Tone("#FFD9E6", "#FF9EBB", "#F07FA3", "#BC5380")
    p.solid(blob("64,40 96,46 114,66 112,92 94,110 64,116 34,110 16,92 14,66 32,46"), brain, edge=6)
    for fold in ("M64 60Q56 76 66 88T62 114", "M34 70Q44 68 44 80Q32 84 32 94", "M94 68Q82 72 88 82Q98 86 98 96", "M48 104Q54 94 64 102M78 96Q84 104 94 102"):
        p.stroke(fold, "#B84F7E", 5)
    p.solid("M16 62Q18 18 64 18T112 62Z", BLUE, edge=5, inside=lambda: (
        p.stroke("M10 48L24 38L38 48L52 38L66 48L80 38L94 48L108 38L120 48", WHITE, 6), p.stroke("M26 30H102", "#FFD257", 5)))
    p.solid(box(10, 54, 108, 19, 9), RED, edge=4, inside=lambda: p.stroke("".join(f"M{x} 54V74" for x in range(20, 118, 11)), RED.shade, 3))
    p.solid(oval(64, 14, 14), CREAM, edge=4)
    p.stroke("M56 10L60 14M66 6L68 12M72 16L68 20M60 22L58 18", "#C3B9AC", 3)


def haggling_aunt(p):
    p.solid(blob("10,126:0 16,102 40,94 72,94 92,104 98,126:0"), tone("#8C62C9"), edge=5)
    p.solid(blob("52,8 82,16 92,44 86,76 70,96 36,96 18,76 12,44 24,16"), RED, edge=6)
    for x, y in ((26, 30), (44, 16), (64, 14), (82, 30), (18, 56), (86, 58)):
        p.fill(oval(x, y, 3.8), "#FFF3DC")
    p.solid(oval(52, 56, 28, 31), SKIN, edge=4)
    p.fill(blob("26,44:0 34,28 52,24 70,28 78,44:0 66,34 52,32 38,34"), "#D5DBE6")
    for x in (40, 64):
        p.solid(oval(x, 52, 10), Tone("#FFFFFF", "#E9F7FF", "#CDE9F7", "#9AC4DE"), edge=0, line=4)
        eye(p, x + 2, 53, 3.6)
    p.stroke("M50 52H54M30 38L46 42M74 38L58 42", INK, 4)
    p.stroke("M44 76Q52 70 62 75", "#A33A4E", 5)
    p.solid(chunk("40,92 52,100 64,92 62,110 52,102 42,110", 3), RED, edge=2, line=4)
    p.add('<g transform="rotate(14 98 92)">')
    p.solid(chunk("76,82:8 90,70:4 122,70:5 122,114:5 90,114:4 76,102:8"), GREEN, edge=4)
    p.fill(oval(87, 92, 4), INK)
    p.stroke("M100 80V104M94 86Q100 80 107 86M94 98Q100 104 107 98", WHITE, 4)
    p.stroke("M90 110L118 74", "#E5484D", 7)
    p.end()


def brass_band(p):
    p.solid("M58 30H76V92Q76 106 62 106Q48 106 48 92V66H34V94Q34 120 62 120T90 94V30Z", BRASS, edge=4)
    p.solid("M6 14Q30 26 33 68H49Q52 26 76 14Q40 2 6 14Z", BRASS, edge=5)
    p.solid(oval(41, 14, 36, 10), Tone(*["#8F5417"] * 4), edge=0, line=5)
    for x in (56, 68, 80):
        p.solid(box(x - 1, 50, 9, 26, 3), STEEL, edge=2, line=3.6)
        p.solid(box(x - 2, 44, 11, 7, 3), CREAM, edge=1.2, line=3.4)
    p.stroke("M88 32H104", INK, 12)
    p.stroke("M88 32H104", BRASS.top, 5)
    p.solid(box(101, 23, 9, 18, 4), STEEL, edge=2, line=4)
    for x, y in ((108, 78), (100, 108)):
        p.fill(oval(x, y, 7, 5.6), "#8AD4F0")
        p.stroke(f"M{x + 6} {y - 1}V{y - 22}L{x + 15} {y - 17}", "#8AD4F0", 4.4)


# -- what a miner's card does for him --

def badge(colours, draw):
    def whole(p):
        p.solid(oval(32, 32, 28), colours, edge=3)
        draw(p)
    return whole


def coffee(p):
    p.stroke("M24 20Q20 15 25 11M34 20Q30 15 35 11", WHITE, 3)
    p.stroke("M43 29Q54 29 52 37T42 43", INK, 8)
    p.stroke("M43 29Q54 29 52 37T42 43", CREAM.top, 3)
    p.solid(chunk("16,24:2 45,24:2 42,49:6 20,49:6"), CREAM, edge=2.4, inside=lambda: p.fill(oval(30.5, 26, 13, 3.4), "#7A4A2B"))


def spinach(p):
    p.solid(blob("22,22:0 14,8 26,10 32,4 38,10 50,8 42,22:0"), LEAF, edge=2)
    p.solid(chunk("18,20 46,20 46,52 18,52", 3), STEEL, edge=2.4, inside=lambda: p.fill(box(10, 27, 44, 17), "#F8F0E3"))
    p.solid(blob("32,28 39,32 37,40 32,42 27,40 25,32"), GREEN, edge=1.4, line=2.4)


# -- the paper they are printed on --

# For each rarity its colour, and how many gems are on the back.
RARITIES = {"common": ("#A9B3C4", 1), "uncommon": ("#5FC36B", 2), "rare": ("#4C9BEA", 3), "epic": ("#B36AE2", 4), "legendary": ("#FFB02E", 5)}


def corners(p, t, grand):
    """Fittings that grow with the rarity."""
    for sx, sy in ((1, 1), (-1, 1), (1, -1), (-1, -1)):
        p.add(f'<g transform="translate({100 - 100 * sx} {140 - 140 * sy}) scale({sx} {sy})">')
        p.solid(chunk("4,4:12 40,4:3 30,14:2 14,30:2 4,40:3") if grand else chunk("4,4:12 24,4:3 4,24:3"), t, edge=2.4, line=3)
        p.end()


def front(colour, gems):
    t, paper = tone(colour, 0.6), tone(mix(colour, "#FFFBF2", 0.72), 0.6)

    def window(p):
        for k in range(12):
            a, b = (math.tau * (k + d) / 12 for d in (0, 0.5))
            p.fill(f"M100 100L{num(100 + 190 * math.cos(a))} {num(100 + 190 * math.sin(a))}L{num(100 + 190 * math.cos(b))} {num(100 + 190 * math.sin(b))}Z", WHITE, 0.34)

    def draw(p):
        p.solid(box(3, 3, 194, 274, 16), t, edge=5, line=5)
        p.solid(box(12, 12, 176, 176, 10), paper, edge=0, line=4, inside=lambda: window(p))
        p.solid(box(12, 196, 176, 72, 9), Tone(*[mix(colour, "#232B42", 0.78)] * 4), edge=0, line=4)
        if gems > 2:
            corners(p, BRASS if gems == 5 else tone(mix(colour, "#FFFFFF", 0.35), 0.6), gems > 3)
    return draw


def back(colour, gems, emblem=None):
    t, dark = tone(colour, 0.6), tone(mix(colour, "#2A3044", 0.45), 0.3)

    def lozenges(p):
        for row in range(-1, 12):
            for column in range(-1, 8):
                x, y = 16 + column * 28 + (row % 2) * 14, 14 + row * 24
                p.fill(f"M{x} {y - 10}l8 10l-8 10l-8 -10Z", t.top, 0.3)

    def pickaxe(p, way):
        p.add(f'<g transform="translate(100 140) scale({way} 1) rotate(45)">')
        p.solid(box(-5, -44, 10, 92, 4), WOOD, edge=2.4, line=4.4)
        p.solid(blob("-42,-22:0 -26,-42 0,-52 26,-42 42,-22:0 22,-34 0,-37 -22,-34"), STEEL, edge=3, line=4.4)
        p.end()

    def draw(p):
        p.solid(box(3, 3, 194, 274, 16), t, edge=5, line=5)
        p.solid(box(14, 14, 172, 252, 10), dark, edge=0, line=4, inside=lambda: lozenges(p))
        p.solid(oval(100, 140, 62), t, edge=5, line=5)
        p.solid(oval(100, 140, 50), dark, edge=0, line=4)
        if emblem:
            p.add('<g transform="translate(62 102) scale(0.6)">')
            emblem(p)
            p.end()
        else:
            pickaxe(p, -1)
            pickaxe(p, 1)
        for k in range(gems):
            x = 100 + (k - (gems - 1) / 2) * 24
            for y in (44, 236):
                p.solid(chunk(f"{x},{y - 11} {x + 8},{y} {x},{y + 11} {x - 8},{y}", 2), BRASS if gems == 5 else t, edge=2, line=3.4)
        corners(p, BRASS if gems == 5 else tone(mix(colour, "#FFFFFF", 0.35), 0.6), gems > 3)
    return draw


def bux(colour):
    """Good for nothing but looks: a brass-rimmed token with a coat hanger, 128 square."""
    t = tone(colour, 0.6)

    def draw(p):
        corners = " ".join(f"{num(64 + 56 * math.cos(math.tau * k / 8 + 0.39))},{num(64 + 56 * math.sin(math.tau * k / 8 + 0.39))}" for k in range(8))
        inner = " ".join(f"{num(64 + 42 * math.cos(math.tau * k / 8 + 0.39))},{num(64 + 42 * math.sin(math.tau * k / 8 + 0.39))}" for k in range(8))
        p.solid(chunk(corners, 8), BRASS, edge=6)
        p.solid(chunk(inner, 6), t, edge=4, line=4)
        hanger = "M64 52Q64 46 69 44T70 34Q62 30 58 37M64 52L36 74Q32 80 40 81H88Q96 80 92 74Z"
        p.stroke(hanger, INK, 12)
        p.stroke(hanger, WHITE, 5.4)
        p.glint(34, 40, 10)
    return draw


def heap(draw_one):
    """As packs of bux are sold."""
    def draw(p):
        for x, y, s, turn in ((0, 30, 0.56, -14), (56, 28, 0.56, 12), (28, 0, 0.56, 4), (26, 44, 0.62, -4)):
            p.add(f'<g transform="translate({x} {y}) scale({s}) rotate({turn} 64 64)">')
            draw_one(p)
            p.end()
    return draw


# -- everything --

PICTURES = (milk_round, flying_barman, lost_wallets, cash_register, early_rooster, stuffed_lid, truffle_pig, old_bellows, red_pen, free_doughnuts,
            thumb_on_the_scale, full_piggy, magpie, false_bottom, souvenirs, horseshoe, iron_finger, soft_spot, second_breakfast, house_loses, dominoes,
            big_hammer, golden_goose, thinking_cap, haggling_aunt, brass_band)

# What the picture of a miner's card shows of him when he stands: the middle, and how much larger or smaller than he is.
HEADS = {"picky-tim": (8, -128, 0.7), "fiona-fatale": (8, -138, 0.6), "nap-carnage": (-70, -130, 0.7)}


def save(name, draw, width=128, height=128, line=5.2):
    p = Picture(width, height, line)
    draw(p)
    p.save(name)


def portrait(draw_miner, look, x, y, zoom):
    """A miner as his card shows him."""
    def head(p):
        p.add(f'<g transform="translate(64 70) scale({zoom}) translate({-x} {-y})">')
        draw_miner(p, look, None)
        p.end()
    return lambda p: p.solid(oval(64, 64, 58), Tone("#FFF3D6", "#BFE6F5", "#7AB3DC", "#5B8FBF"), edge=5, inside=lambda: head(p))


def main():
    for draw in PICTURES:
        # A little smaller, so that hammers and tails don't stick out.
        def framed(p):
            p.add('<g transform="translate(6 6) scale(0.91)">')
            draw(p)
            p.end()
        save("icons/cards/" + draw.__name__.replace("_", "-"), framed)
    save("icons/cards/miner-speed", badge(BLUE, coffee), 64, 64, 3.2)
    save("icons/cards/miner-damage", badge(RED, spinach), 64, 64, 3.2)
    for name, (draw_miner, wardrobe) in miners.MINERS.items():
        save("icons/cards/" + name, portrait(draw_miner, next(iter(wardrobe.values())), *HEADS.get(name, HEADS["picky-tim"])))
    for rarity, (colour, gems) in RARITIES.items():
        save("ui/cards/front-" + rarity, front(colour, gems), 200, 280)
        save("ui/cards/back-" + rarity, back(colour, gems), 200, 280)
        save("ui/cards/bux-back-" + rarity, back(colour, gems, bux(colour)), 200, 280)
        save("icons/bux-" + rarity, bux(colour))
        save("icons/bux-pack-" + rarity, heap(bux(colour)))


if __name__ == "__main__":
    main()
