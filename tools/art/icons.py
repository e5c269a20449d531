#!/usr/bin/env python3
"""Writes the icons, assets/art/icons: 64 canvas units square, readable at 28 in a line of text."""

from hand import *

SKIN = Tone("#FFE0BD", "#F9C49A", "#EDAA7C", "#C67F57")
PINK = Tone("#FFD9E6", "#FF9EBB", "#F07FA3", "#BC5380")
CYAN = Tone("#EFFFFF", "#8CE9F5", "#4CC4E6", "#2A8CC4")
TEAL = Tone("#C4FFEC", "#5FE0BE", "#33BF9F", "#1E8580")
CREAM = Tone("#FFFFFF", "#FFFDF7", "#F0E8DA", "#C3B9AC")


def icon(name, draw, text=None, size=64):
    p = Picture(size, size, 3.2, **({"text": text} if text else {}))
    draw(p)
    p.save("icons/" + name)


def coin(p):
    """Stamped with the town's pickaxe."""
    thick = "M4.5 29a27.5 26 0 0 1 55 0V35a27.5 26 0 0 1-55 0Z"
    p.fill(thick, GOLD.shade)
    p.stroke("M12 50.5Q20 58.5 32 58.5", "#E3922B", 2)
    p.solid(oval(32, 29.5, 27, 25.5), GOLD, edge=2.6, line=0)
    p.stroke("M5 31a27 25.5 0 0 0 54 0", "#8F5417", 2)
    p.stroke(thick)
    p.fill(oval(32, 30, 20, 19), "#E3922B")
    p.fill(oval(32.5, 31.2, 19, 17.8), p.gradient("#FFC24D", "#FFD774"))
    mark = "M24 43L38.5 25"
    head = blob("21,22:0 31,17 43,22 49,33:0 43,28 34,24 27,23")
    p.stroke(mark, "#B8701C", 5.5)
    p.fill(head, "#B8701C")
    p.glint(16.5, 15, 8, -42)


def stone(p):
    outer = chunk("16,9:3 48,9:3 61,26:3 32,59:4 3,26:3")

    def facets():
        p.fill("M0 26H21L32 60Z", "#3FB2E0")
        p.fill("M21 26H43L32 60Z", "#74DDF2")
        p.fill("M43 26H64L32 60Z", "#2C86C6")
        p.fill("M0 26L14 8L21 26Z", "#A5F0FA")
        p.fill("M14 8H32L21 26Z", "#E9FEFF")
        p.fill("M32 8L43 26H21Z", "#B5F3FB")
        p.fill("M32 8H50L43 26Z", "#6BCFEE")
        p.fill("M50 8L64 26H43Z", "#3E9BD3")
        p.fill("M43 26L32 60L38 26Z", "#52BFE6")
    p.solid(outer, CYAN, edge=0, inside=facets)


def diamond(p):
    stone(p)
    p.fill("M52 3Q53 9 59 10Q53 11 52 17Q51 11 45 10Q51 9 52 3Z", WHITE)


def employee(p):
    """Everybody here has a moustache, or wants one."""
    p.solid(chunk("6,62:2 9,51:7 32,46:9 55,51:7 58,62:2"), tone("#4C8FD6"), edge=2)
    p.solid(oval(32, 36, 19, 19), SKIN, edge=3)
    for x in (24.5, 40):
        p.fill(oval(x, 30.5, 3, 3.8), INK)
        p.fill(oval(x - 0.8, 29, 1), WHITE)
    p.solid(blob("32,39 40,39 50,43:0 44,51 32,47 20,51 14,43:0 24,39"), tone("#8A4B27"), edge=2, line=2.6)
    p.solid(oval(32.5, 37, 6.5, 5.5), tone("#F7A184"), edge=1.5, line=2.6)
    p.solid("M12 23Q11 3 32 3T52 23Z", YELLOW, edge=3)
    p.solid(box(6, 18.5, 52, 8, 4), YELLOW, edge=2)
    p.solid(oval(32, 13, 7), Tone("#FFFFFF", "#FFFDE8", "#FFF1A8", "#E0B64A"), edge=2, line=2.8)


def power(p):
    hexagon = chunk("32,3 57,17 57,47 32,61 7,47 7,17", 6)
    p.solid(hexagon, PURPLE, edge=3.5)
    p.solid(chunk("37,11:2 18,36:2 29,36:1 25,54:2 47,27:2 35,27:1 41,11:2"), YELLOW, edge=2, line=3)


def plain_brain(p):
    p.solid(blob("32,9 43,9 50,15 54,23 50,32 42,40 32,45 22,46 13,40 9,30 12,20 20,12"), PINK, edge=3)
    folds = ("M32 11Q28 18 33 23T31 34", "M18 19Q25 18 24 25Q18 27 17 32", "M44 16Q37 18 41 24Q46 25 45 30", "M24 39Q28 34 34 40M39 34Q37 38 42 40")
    for fold in folds:
        p.stroke(fold, "#B84F7E", 3)


def brain(p):
    """It has its own ring, and so thinks it's a planet."""
    p.stroke("M47 19C60 13 62 20 50 32", INK, 8.5)
    p.stroke("M47 19C60 13 62 20 50 32", "#8C62E0", 3.4)
    plain_brain(p)
    front = "M14 39C0 51 5 58 22 51S48 36 55 27"
    p.stroke(front, INK, 8.5)
    p.stroke(front, "#A77BF0", 3.6)
    p.fill("M53 42Q54 50 62 51Q54 52 53 60Q52 52 44 51Q52 50 53 42Z", "#FFE58A")
    p.glint(20, 20, 6, -50)


def flask_round(p):
    p.solid(chunk("25,13:2 39,13:2 39,30:2 25,30:2"), ICE, edge=2)
    glass = oval(32, 41, 20, 19)

    def juice():
        p.fill("M8 38Q20 33 32 38T58 36V64H8Z", p.gradient("#E57BF0", "#A23FCB"))
        p.fill("M8 38Q20 33 32 38T58 36V40Q45 44 32 42T8 42Z", "#F7B0FA")
        p.fill(oval(26, 49, 3.2), "#F7B0FA")
        p.fill(oval(37, 52, 2.2), "#F7B0FA")
        p.fill(oval(40, 46, 1.6), "#F7B0FA")
    p.solid(glass, Tone("#FFFFFF", "#E7F7FF", "#C9E6F7", "#7FA9CF"), edge=3, inside=juice)
    p.fill(box(27, 24, 10, 6), "#E7F7FF")
    p.solid(box(21, 14, 22, 6, 3), ICE, edge=1.5)
    p.solid(chunk("26,4:3 38,4:3 37,14:1 27,14:1"), WOOD, edge=2)
    p.glint(20, 33, 8, -50)


def flask_cone(p):
    glass = chunk("25,10:1 39,10:1 39,26:3 57,53:7 50,60:5 14,60:5 7,53:7 25,26:3")

    def juice():
        p.fill("M0 42Q14 37 30 42T64 41V64H0Z", p.gradient("#5FE8BE", "#1FA38F"))
        p.fill("M0 42Q14 37 30 42T64 41V45Q46 48 30 46T0 46Z", "#C4FFE8")
        p.fill(oval(24, 53, 3), "#B5FBE0")
        p.fill(oval(35, 51, 2), "#B5FBE0")
        p.fill(oval(42, 55, 2.4), "#B5FBE0")
    p.solid(glass, Tone("#FFFFFF", "#E7F7FF", "#C9E6F7", "#7FA9CF"), edge=3, inside=juice)
    p.solid(box(20, 6, 24, 7.5, 3.7), ICE, edge=1.5)
    p.glint(25, 31, 8, -58)


def cards(p):
    for turn, colours in ((-14, BLUE), (8, PAPER)):
        p.group("back" if turn < 0 else "front", f"rotate({turn} 32 40)")
        x = 9 if turn < 0 else 19
        p.solid(box(x, 9, 34, 46, 6), colours, edge=2.5)
        if turn > 0:
            p.solid(star_path(36, 32, 12.5, 0.55), YELLOW, edge=1.5, line=2.6)
        p.end()


def star_path(cx, cy, r, inner=0.5, radius=2.5):
    corners = []
    for i in range(10):
        a, q = math.radians(i * 36 - 90), r if i % 2 == 0 else r * inner
        corners.append(f"{cx + q * math.cos(a)},{cy + q * math.sin(a)}:{radius if i % 2 == 0 else 1}")
    return chunk(" ".join(corners))


def key(p):
    p.group("key", "rotate(45 32 32)")
    p.solid(chunk("28,26:1 36,26:1 36,62:3 28,62:3"), TEAL, edge=1.5)
    p.solid(chunk("35,43:1 46,43:2 46,50:2 35,50:1"), TEAL, edge=1.5)
    p.solid(chunk("35,53:1 44,53:2 44,60:2 35,60:1"), TEAL, edge=1.5)
    p.fill(box(30, 30, 4, 30), TEAL.top)
    p.solid(oval(32, 16, 15.5), TEAL, edge=3)
    p.solid(oval(32, 16, 6), SUNKEN, edge=0)
    p.end()
    p.glint(37.5, 13.5, 6, -35)


SUNKEN = Tone(*["#23476B"] * 4)


def ingots(p):
    def ingot(x, y):
        p.solid(chunk(f"{x + 6},{y}:2 {x + 24},{y}:2 {x + 30},{y + 20}:3 {x},{y + 20}:3"), GOLD, edge=1.5)
        p.fill(chunk(f"{x + 8},{y + 3}:1 {x + 22},{y + 3}:1 {x + 23.5},{y + 8}:1 {x + 6.5},{y + 8}:1"), GOLD.lit)
        p.fill(oval(x + 15, y + 14, 4, 2.6), GOLD.shade)
    ingot(2, 37)
    ingot(32, 37)
    ingot(17, 15)
    p.fill("M50 5Q51 12 58 13Q51 14 50 21Q49 14 42 13Q49 12 50 5Z", WHITE)


def lock(p):
    p.stroke("M19 32V21a13 13 0 0 1 26 0V32", INK, 13)
    p.stroke("M19 32V21a13 13 0 0 1 26 0V32", "#9AA5B8", 6.6)
    p.stroke("M17.8 32V21a14 14 0 0 1 10-13", "#E3E9F2", 2.4)
    p.solid(chunk("10,28 54,28 53,60 11,60", 8), GOLD, edge=3.5)
    p.fill("M32 37a5.5 5.5 0 0 1 3.3 9.900L37 54H27L28.7 46.900A5.5 5.5 0 0 1 32 37Z", INK)


def flame(p):
    outer = blob("34,3:0 38,15 46,23 52,14:0 58,36 50,55 32,61 14,55 6,38 12,22:0 18,28 26,20")
    p.solid(outer, Tone("#FFC46B", "#FF8A3C", "#E8482F", "#B32C33"), edge=3)
    p.fill(blob("33,25:0 39,35 46,38 44,52 32,58 20,52 18,40:0 25,40"), p.gradient("#FFD84F", "#FFA62E"))
    p.fill(blob("32,41:0 38,49 32,56 26,50"), "#FFF6BF")


def gear(p):
    corners = []
    for i in range(8):
        for da, r in ((-15, 20.5), (-10, 28.5), (10, 28.5), (15, 20.5)):
            a = math.radians(i * 45 + da)
            corners.append(f"{32 + r * math.cos(a)},{32 + r * math.sin(a)}")
    p.solid(chunk(" ".join(corners), 2.2), STEEL, edge=3)
    p.stroke(oval(32, 32, 13.5), STEEL.shade, 2, 0.6)
    p.solid(oval(32, 32, 8.5), Tone(*["#3F4860"] * 4), edge=0)


def note(p):
    p.solid("M24 14Q24 10 28 9L52 4Q56 3 56 7V43A8.5 7.5 0 1 1 48 36V21L32 24.500V49A8.5 7.5 0 1 1 24 42Z", CREAM, edge=2.5)


def speaker(p):
    p.solid(chunk("5,23:4 17,23:1 33,9:4 33,55:4 17,41:1 5,41:4"), CREAM, edge=2.5)
    waves = "M41 25Q46 32 41 39M49 17Q59 32 49 47"
    p.stroke(waves, INK, 11)
    p.stroke(waves, WHITE, 5)


def chart(p):
    p.solid("M5 15L22 8L42 15L59 8V49L42 56L22 49L5 56Z", PAPER, edge=2.5, inside=lambda: (
        p.fill("M0 40Q14 28 24 38T40 36T64 26V64H0Z", "#8FCB6B"),
        p.fill("M0 50Q12 42 22 49T42 47T64 40V64H0Z", "#62B2F2"),
        p.fill("M22 8V49L5 56V15Z", "#FFF", 0.28), p.fill("M42 15L59 8V49L42 56Z", "#2A3044", 0.12)))
    p.stroke("M22 10V47M42 17V54", INK, 2, 0.5)
    p.stroke("M13 42Q20 30 28 34T40 28", "#DD5545", 3.2)
    cross = "M43 19l8 8M51 19l-8 8"
    p.stroke(cross, "#DD5545", 4.6)


def pickaxe(p):
    p.group("pickaxe", "rotate(45 32 32)")
    p.solid(chunk("28.5,12:2 35.5,12:2 36.5,64:3 27.5,64:3"), WOOD, edge=1.6)
    p.solid(blob("3,27:0 12,10 32,3 52,10 61,27:0 48,19 32,17 16,19"), STEEL, edge=2.5)
    p.solid(chunk("25,4 39,4 39,20 25,20", 3), DARKSTEEL, edge=2)
    p.end()


def mine_shop(p):
    """A stall with a striped awning, and the one thing that everybody comes for."""
    p.solid(chunk("9,24:1 55,24:1 55,60:3 9,60:3"), DARKWOOD, edge=2)
    p.solid(chunk("4,48:2 60,48:2 60,60:3 4,60:3"), WOOD, edge=2.5)
    awning = "M11 4H53L62 23Q61 31 54 31Q47 31 46 25Q45 31 39 31Q33 31 32 25Q31 31 25 31Q19 31 18 25Q17 31 10 31Q3 31 2 23Z"
    p.solid(awning, RED, edge=2.5, inside=lambda: p.fill("M22 0H32V34H18V25ZM43 0H56L64 34H46V25Z", "#FFF3DC"))
    p.group("ware", "translate(11 22) scale(0.64)")
    pickaxe(p)
    p.end()


def cart(p):
    p.solid(blob("12,24 17,13 26,15 32,7 41,12 48,12 54,24"), GOLD, edge=3)
    p.stroke("M25 16Q26 21 31 22M41 13Q39 19 43 22", GOLD.shade, 2.4)
    for x in (20, 45):
        p.solid(oval(x, 53, 7.5), DARKSTEEL, edge=2)
        p.fill(oval(x, 53, 2.2), "#C7D0DF")
    p.solid(chunk("6,23:3 59,23:3 53,49:5 12,49:5"), tone("#C05B3C"), edge=3)
    p.stroke("M23 29L24.5 44M42 29L40.5 44", "#7A3328", 2.6)
    p.solid(box(3, 20, 59, 7.5, 3), STEEL, edge=1.6)


def chest(p):
    p.solid("M6 32V24Q6 9 20 9H44Q58 9 58 24V32Z", WOOD, edge=3, inside=lambda: p.stroke("M6 20H58", WOOD.shade, 2))
    p.solid(chunk("6,30:1 58,30:1 57,57:5 7,57:5"), WOOD, edge=3, inside=lambda: p.stroke("M6 44H58", WOOD.shade, 2))
    for x in (12, 44):
        p.solid(chunk(f"{x},9:2 {x + 8},9:2 {x + 8},57:1 {x},57:1"), GOLD, edge=1.5, line=2.6)
    p.stroke("M6 31H58", INK, 3)
    p.solid(chunk("25,25 39,25 39,41 25,41", 4), GOLD, edge=2)
    p.fill("M32 29.500a3 3 0 0 1 1.6 5.500V37.500H30.400V35A3 3 0 0 1 32 29.500Z", INK)


def money_bag(p):
    """Patched once already: it was too full before."""
    cloth = tone("#C98F5A")
    p.solid(blob("21,6 27,10 32,5 38,10 44,6 41,16 39,23 25,23 23,16"), cloth, edge=2.5)
    p.solid(blob("32,19 43,24 54,38 55,51 46,60 32,61 18,60 9,51 10,38 21,24"), cloth, edge=3.5)
    p.stroke("M23 21.5Q32 26 41 21.5", INK, 7)
    p.stroke("M23 21.5Q32 26 41 21.5", "#F4EBDD", 3)
    p.solid(oval(31, 43, 11, 11), GOLD, edge=2.5, line=2.8)
    p.stroke("M31 37V49", "#B36B1E", 3)
    p.solid(chunk("44,46:1 52,44:1 53,52:1 46,54:1"), tone("#5B8FD0"), edge=1.5, line=2)


def play(p):
    p.solid(chunk("15,7:6 56,32:7 15,57:6"), CREAM, edge=3)


ARROW = "4,32:4 31,7:4 31,21:1 59,21:4 59,43:4 31,43:1 31,57:4"


def arrow(way):
    """Turned corner by corner, so that the light stays where it is."""
    def draw(p):
        turned = []
        for x, y, r in points(ARROW):
            x, y = {"left": (x, y), "right": (64 - x, y), "up": (y, x), "down": (y, 64 - x)}[way]
            turned.append(f"{x},{y}:{r}")
        p.solid(chunk(" ".join(turned)), CREAM, edge=3)
    return draw


def thick_line(d, colours, width=11):
    def draw(p):
        p.stroke(d, INK, width + 6.4)
        p.stroke(d, colours.bottom, width)
        p.add('<g transform="translate(-0.8 -1.2)">')
        p.stroke(d, colours.top, width - 3)
        p.end()
    return draw


def hammer(p):
    p.add('<g transform="rotate(40 32 32)">')
    p.solid(box(28, 22, 9, 40, 3), WOOD, edge=2)
    p.solid(chunk("12,8 44,8 52,14 52,20 44,24 12,24", 3), STEEL, edge=2.5)
    p.end()


def question(p):
    thick_line("M21 20Q22 9 33 9T44 21Q44 29 32 33V40", CREAM, 9)(p)
    thick_line("M32 54V54.1", CREAM, 10)(p)


def clock(p):
    p.solid(chunk("25,2 39,2 39,10 25,10", 2), RED, edge=1.5)
    p.solid(oval(32, 35, 26), RED, edge=3.5)
    p.solid(oval(32, 35, 18.5), PAPER, edge=0, line=2.8)
    p.stroke("M32 21V23M32 47V49M18 35H20M44 35H46", "#A9B3C4", 2.6)
    p.stroke("M32 25V35L39 40", INK, 4.4)


def star(p):
    p.solid(star_path(32, 34, 31, 0.56, 6), YELLOW, edge=3.5)
    p.glint(28, 19, 7, -62)


def heart(p):
    p.solid("M32 58C18 48 4 37 4 22C4 5 25 3 32 16C39 3 60 5 60 22C60 37 46 48 32 58Z", Tone("#FFC0C0", "#FF7484", "#E64A62", "#A62F50"), edge=3.5)
    p.glint(15, 16, 9, -42)


def gift(p):
    p.solid(chunk("9,30:1 55,30:1 53,59:4 11,59:4"), BLUE, edge=3)
    p.solid(chunk("26,28 38,28 38,59 26,59", 1), YELLOW, edge=1.5, line=2.6)
    p.solid(box(5, 20, 54, 13, 4), BLUE, edge=2.5)
    p.solid(chunk("26,20 38,20 38,33 26,33", 1), YELLOW, edge=1.5, line=2.6)
    p.solid(blob("32,19:0 22,20 12,14 15,5 25,6"), YELLOW, edge=2, line=2.8)
    p.solid(blob("32,19:0 42,20 52,14 49,5 39,6"), YELLOW, edge=2, line=2.8)
    p.solid(oval(32, 17, 5.5), YELLOW, edge=1.5, line=2.8)


def trophy(p):
    handles = "M18 13H8Q7 28 20 31M46 13H56Q57 28 44 31"
    p.stroke(handles, INK, 10.5)
    p.stroke(handles, "#F5A93A", 4.2)
    p.solid(chunk("28,36 36,36 37,50 27,50", 1), GOLD, edge=1.5)
    p.solid(chunk("18,48:3 46,48:3 49,60:3 15,60:3"), DARKWOOD, edge=2)
    p.solid("M14 5H50Q52 39 32 41Q12 39 14 5Z", GOLD, edge=3.5)
    p.solid(star_path(32, 20, 9, 0.52, 1), Tone("#FFF", "#FFF8DC", "#FFF0BC", "#E8B14A"), edge=0, line=2.2, ink="#B8701C")


def task(p):
    """What is left to do. The last line is too long to be read today."""
    p.solid(chunk("9,9:5 55,9:5 54,61:5 10,61:5"), WOOD, edge=3)
    p.solid(chunk("15,16:2 49,16:2 48,55:2 16,55:2"), PAPER, edge=1.5, line=2.4)
    p.stroke("M20 28l3.5 4L29 24.5M20 40l3.5 4L29 36.5", "#3E9A4B", 3.6)
    p.stroke("M34 29H43M34 41H43", INK, 2.8)
    p.stroke("M21 50Q24 47.5 27 50T33 50T39 50T44 50", INK, 2)
    p.solid(chunk("22,5:4 42,5:4 44,17:3 20,17:3"), GREY, edge=2)


def order(p):
    """What a customer wants, how many, and by when. The gravy is his."""
    p.solid("M10 4H54V56L46.7 60L39.3 56L32 60L24.7 56L17.3 60L10 56Z", PAPER, edge=2.5)
    p.fill(oval(45, 47, 4.5, 3.5), "#C98F5A", 0.55)
    p.solid(chunk("32,11:2 43,18:2 41,30:2 25,31:2 20,20:2"), PURPLE, edge=2.5, line=2.8)
    p.fill("M32 13L37 20L28 22Z", WHITE, 0.55)
    p.stroke("M18 39H46M18 47H35", INK, 3)


def contract(p):
    """Signed and sealed. Nobody has read the small print."""
    p.solid(chunk("12,8:3 52,8:3 52,56:3 12,56:3"), PAPER, edge=2.5)
    p.stroke("M19 24H45M19 31H45M19 38H31", "#A9B3C4", 2.8)
    p.solid(box(7, 3, 50, 11, 5.5), PAPER, edge=2)
    p.stroke("M18 49Q21 42 24 47T30 46", "#4C8FD6", 2.8)
    p.solid(chunk("38,46 43,50 48,46 51,62:1 43.5,57:1 36,62:1", 1), RED, edge=1, line=2.6)
    p.solid(oval(43.5, 44, 9.5), RED, edge=2, line=2.8)
    p.fill(star_path(43.5, 44, 5, 0.5, 0), YELLOW.top)


def calendar(p):
    """One leaf a day."""
    p.solid(chunk("7,10:5 57,10:5 57,60:5 7,60:5"), PAPER, edge=2.5, inside=lambda: p.fill("M0 0H64V25H0Z", "#E5604D"))
    p.stroke("M8 25H56", INK, 2.6)
    for x in (20, 44):
        p.solid(box(x - 3.5, 3, 7, 14, 3.5), GREY, edge=1, line=2.6)
    for x, y in ((18, 35), (32, 35), (46, 35), (18, 48)):
        p.fill(box(x - 4, y - 3.5, 8, 7, 2), "#A9B3C4")
    p.stroke("M28 47l4 4.500L39 43", "#3E9A4B", 4)


def balloon(p):
    p.stroke("M32 47Q27 53 33 56T31 62", INK, 3)
    p.solid(chunk("32,43 38,50 26,50", 1.5), RED, edge=1, line=2.8)
    p.solid("M32 3C46 3 54 13 54 24C54 36 42 46 32 46C22 46 10 36 10 24C10 13 18 3 32 3Z", RED, edge=3)
    p.solid(star_path(32, 25, 11, 0.54, 2), YELLOW, edge=1.5, line=2.6)
    p.glint(17, 14, 7, -42)


def drone(p):
    """It is paid by the parcel."""
    arms = "M11 18V25H53V18"
    p.stroke(arms, INK, 8)
    p.stroke(arms, "#8D98AC", 3)
    for x in (12, 52):
        p.solid(box(x - 9.5, 11, 19, 6.5, 3), STEEL, edge=1.2, line=2.6)
    p.solid(box(14, 17, 36, 25, 11), BLUE, edge=2.5)
    for x in (25, 39):
        p.fill(oval(x, 29, 4.2), INK)
        p.fill(oval(x, 29, 2.4), "#8CF5C4")
    p.solid(chunk("22,44:2 42,44:2 42,61:2 22,61:2"), WOOD, edge=2, line=2.8)
    p.stroke("M32 45V60", "#FFE3A8", 4)


def galaxy(p):
    """From far away. The light in the middle has been left on."""
    p.group("galaxy", "rotate(-24 32 32)")
    p.solid(oval(32, 32, 29, 18), tone("#6A55C8"), edge=2.5)
    p.stroke("M12 35Q14 20 33 21T47 33Q44 40 35 39", "#D7B8FF", 4.2)
    p.stroke("M52 29Q50 44 31 43T17 31Q20 24 29 25", "#9FC8FF", 4.2)
    p.end()
    p.solid(oval(32, 32, 8.5), YELLOW, edge=2, line=2.8)
    for x, y in ((9, 13), (53, 52), (50, 9)):
        p.fill(f"M{x} {y - 6}Q{x + 1} {y - 1} {x + 6} {y}Q{x + 1} {y + 1} {x} {y + 6}Q{x - 1} {y + 1} {x - 6} {y}Q{x - 1} {y - 1} {x} {y - 6}Z", WHITE)


def season_pass(colours, seal):
    """A ticket for a month. It has been in somebody's back pocket for most of that."""
    def draw(p):
        p.group("ticket", "rotate(-14 32 32)")
        p.solid("M7 14H57Q61 14 61 18V26A6.500 6.500 0 0 0 61 39V47Q61 51 57 51H7Q3 51 3 47V39A6.500 6.500 0 0 0 3 26V18Q3 14 7 14Z", colours, edge=3)
        p.stroke("M47 20V22M47 27V29M47 35V37M47 42V44", INK, 2.6)
        p.solid(star_path(26, 33.5, 13.5, 0.54, 2), seal, edge=1.5, line=2.6)
        p.end()
    return draw


def race(p):
    """The flag at the end of every race. It has been waved a lot."""
    p.solid(chunk("8,3:3 15,3:3 17,61:3 10,61:3"), WOOD, edge=1.6)
    cloth = "M15 8Q25 2 36 8T59 7L57 40Q46 46 36 41T17 42Z"

    def checks():
        for row in range(4):
            for column in range(5):
                if (row + column) % 2 == 0:
                    x, y = 15 + column * 9.2, 3 + row * 10.5
                    dip = (0, -1.5, 1, 3, 0)[column]
                    p.fill(box(x, y + dip, 9.2, 10.5), "#3F4860")
    p.solid(cloth, CREAM, edge=2, inside=checks)


def home(p):
    p.solid(chunk("12,28:1 52,28:1 51,59:4 13,59:4"), PAPER, edge=3)
    p.solid(chunk("26,39:5 38,39:5 38,60:1 26,60:1"), WOOD, edge=1.5, line=2.8)
    p.solid(chunk("43,8 51,8 51,24 43,24", 2), GREY, edge=1.5)
    p.solid(chunk("32,4:4 61,30:4 55,36:4 32,17:2 9,36:4 3,30:4"), RED, edge=2.5)


def office(p):
    """Two floors are at work; somebody upstairs waters his plant."""
    p.solid(chunk("13,17:2 51,17:2 50,60:3 14,60:3"), tone("#7FA6D9"), edge=3)
    p.solid(chunk("9,9:3 55,9:3 57,18:3 7,18:3"), RED, edge=2.5)
    for y, lights in ((24, "#FFE58A"), (42, "#FFE58A")):
        for x in (19, 35):
            p.fill(box(x, y, 10, 11, 2), lights)
            p.stroke(box(x, y, 10, 11, 2), INK, 2.2)
    p.stroke("M24 34V29", "#3F8F48", 2.2)
    p.fill(oval(22, 28.5, 2.2) + oval(26, 28, 2.2), "#5DBD55")
    p.stroke("M14 38.5H50", INK, 2.2)


def people(p):
    for x, y, colours in ((18, 8, BLUE), (46, 8, GREEN), (32, 14, YELLOW)):
        p.solid(f"M{x - 15} {y + 47}V{y + 38}Q{x - 14} {y + 25} {x} {y + 25}T{x + 15} {y + 38}V{y + 47}Z", colours, edge=2.5)
        p.solid(oval(x, y + 12, 11), SKIN, edge=2.5)
    p.fill(oval(28.5, 25, 2, 2.6) + oval(37, 25, 2, 2.6), INK)
    p.stroke("M29 31.5Q32.5 34 36 31.5", INK, 2.2)


def shirt(p):
    """Red and green take the colours of whoever wears it."""
    cloth, trim = Tone("#FF7070", "#F20000", "#D00000", "#960000"), Tone("#80FF80", "#00F200", "#00CC00", "#009600")
    p.solid(chunk("20,6:4 44,6:4 61,20:4 52,34:3 47,31:2 47,59:4 17,59:4 17,31:2 12,34:3 3,20:4"), cloth, edge=3, inside=lambda: (
        p.fill("M0 15L12 36L18 32L7 13Z", trim.bottom), p.fill("M64 15L52 36L46 32L57 13Z", trim.shade),
        p.fill("M10 50H54V62H10Z", trim.bottom)))
    p.solid("M19 6H45Q44 22 32 22Q20 22 19 6Z", trim, edge=2)
    p.fill("M24 4.5H40Q39 14 32 14Q25 14 24 4.5Z", INK)


def shopping_bag(p):
    """For what isn't dug up here."""
    p.stroke("M21 26V17a11 11 0 0 1 22 0V26", INK, 10)
    p.stroke("M21 26V17a11 11 0 0 1 22 0V26", "#FFF3DC", 3.8)
    p.solid(chunk("10,21:3 54,21:3 58,60:4 6,60:4"), YELLOW, edge=3.5)
    p.add('<g transform="translate(15.5 25.5) scale(0.52)">')
    line, p.line = p.line, 5.4
    stone(p)
    p.line = line
    p.end()


def stairs(p):
    """A present waits on the last step."""
    p.solid(chunk("3,50:2 20,50:0 20,41:2 37,41:0 37,32:2 61,32:2 61,61:3 3,61:3"), CREAM, edge=3,
            inside=lambda: p.stroke("M20 50V62M37 41V62", CREAM.shade, 2))
    p.solid(chunk("38,14:1 60,14:1 59,32:2 39,32:2"), RED, edge=2, line=2.8)
    p.solid(box(45.5, 14, 7, 18), YELLOW, edge=1, line=2.4)
    for s in (-1, 1):
        p.solid(blob(f"49,14:0 {49 + 11 * s},13 {49 + 12 * s},3 {49 + 5 * s},4"), YELLOW, edge=1.2, line=2.6)


def buzz(p):
    """A phone that is felt."""
    waves = "M9 22Q4 32 9 42M55 22Q60 32 55 42"
    p.stroke(waves, INK, 10)
    p.stroke(waves, YELLOW.bottom, 4.4)
    p.add('<g transform="rotate(9 32 32)">')
    p.solid(box(18, 5, 28, 54, 7), DARKSTEEL, edge=2.5)
    p.solid(box(22.5, 12, 19, 35, 2), CYAN, edge=0, line=2.4)
    p.fill(oval(32, 53, 2.4), "#E3E9F2")
    p.end()


def main():
    texts = (("coin", coin), ("diamond", diamond), ("employee", employee), ("power-point", power), ("galaxy-brain", brain),
             ("elixir-event", flask_cone), ("cards", cards), ("elixir", flask_round), ("event-key", key), ("event-gold", ingots),
             ("lock", lock), ("flame", flame))
    for i, (name, draw) in enumerate(texts):
        icon(name, draw, "11 §" if name == "flame" else str(i))
    for name, draw in (("gear", gear), ("note", note), ("speaker", speaker), ("map", chart),
                       ("pickaxe", pickaxe), ("mine-shop", mine_shop), ("cart", cart), ("chest", chest), ("money-bag", money_bag), ("play", play),
                       ("question", question), ("clock", clock), ("star", star), ("heart", heart), ("gift", gift),
                       ("trophy", trophy), ("home", home), ("office", office), ("people", people), ("shirt", shirt), ("task", task),
                       ("race", race), ("hammer", hammer), ("order", order), ("contract", contract), ("calendar", calendar),
                       ("balloon", balloon), ("drone", drone), ("galaxy", galaxy), ("shop", shopping_bag),
                       ("stairs", stairs), ("buzz", buzz)):
        icon(name, draw)
    icon("season-pass", season_pass(BLUE, PAPER))
    icon("season-pass-premium", season_pass(GOLD, RED))
    for way in ("left", "right", "up", "down"):
        icon("arrow-" + way, arrow(way), "12 →" if way == "right" else None)
    icon("tick", thick_line("M12 34L26 48L53 17", Tone("#D6FFB8", "#93E87B", "#5DBD55", "#3F8F48")))
    icon("plus", thick_line("M32 14V50M14 32H50", Tone("#D6FFB8", "#93E87B", "#5DBD55", "#3F8F48")))
    icon("cross", thick_line("M15 15L49 49M49 15L15 49", Tone("#FFB59E", "#F98870", "#DD5545", "#A93A3D")))


if __name__ == "__main__":
    main()
