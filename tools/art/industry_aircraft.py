"""The industries that fly, and the one that doesn't come back down. All of them look to the right."""

from parts import *


def propeller(p, x, y, r=20):
    p.solid(oval(x, y, 3.6, r), STEEL, edge=1.2, line=3)
    p.solid(oval(x - 2, y, 4.4), DARKSTEEL, edge=1, line=3)


def jet(p, x, y, w=30, h=13, colours=CLEAN):
    p.solid(chunk(f"{x},{y - h * 0.35} {x + w},{y - h / 2}:3 {x + w},{y + h / 2}:3 {x},{y + h * 0.35}", 3), colours, edge=2, line=3.2)
    p.fill(oval(x + w, y, 2.6, h * 0.4), INK)


def exhaust(p, x, y, size=1.0):
    """Fire to the left of the point."""
    p.solid(blob(" ".join(f"{num(x + a * size)},{num(y + b * size)}" + (":2" if a < -12 else ":0" if a == 2 else "") for a, b in
                          ((2, -9), (-8, -11), (-18, -9), (-14, -4), (-32, 0), (-14, 4), (-18, 9), (-8, 11), (2, 9)))), FIRE, edge=2, line=3.2)
    p.fill(oval(x - 4 * size, y, 8 * size, 4.5 * size), "#FFF3B0")


def ground_shadow(p):
    """Tells that something is far above it."""
    p.shadow(55, 14, 52, 12)


# -- aviation --

def pedal_plane(p):
    """Lands when the legs do."""
    p.stroke("M46 22L58 64M74 22L64 64M16 40L58 62", INK, 3.5)
    p.solid(chunk("4,30 20,28 24,46 8,50", 4), PAPER, edge=2, line=3.5)
    p.stroke("M58 62L70 52H84M58 62L84 74L70 52", INK, 5)
    p.stroke("M58 62L70 52H84M58 62L84 74L70 52", TEAL.top, 2)
    cartwheel(p, 50, 76, 10, STEEL)
    cartwheel(p, 86, 76, 10, STEEL)
    p.stroke("M62 50L74 62L70 74", INK, 8)
    p.stroke("M62 50L74 62L70 74", BLUE.top, 3.4)
    p.solid(blob("54,52 58,36 68,32 74,40 70,54"), RED, edge=2, line=3.2)
    passenger(p, 72, 26, 8, "#8A6A4F", body=False)
    p.solid(blob("14,14:2 50,6 100,8 112,16 100,22 50,22 18,22:2"), PAPER, edge=3.5, inside=lambda: p.stroke("M34 4V26M54 4V26M74 4V26M94 4V26", "#CFBC9F", 3))
    propeller(p, 110, 60, 17)
    p.stroke("M88 62H104", INK, 4)


def biplane(p):
    """Writes adverts into the sky, with spelling mistakes."""
    p.solid(chunk("8,14 20,14 30,36 12,40", 3), YELLOW, edge=2.5, line=3.5)
    p.stroke("M44 18L48 64M82 18L80 64", INK, 3.6)
    p.solid(blob("6,38:2 40,30 76,30 100,36 102,54 84,60 44,58"), RED, edge=4, inside=lambda: p.stroke("M0 48H110", "#FFE3C9", 4))
    p.solid(blob("50,30:0 40,20 28,24 36,30"), tone("#4C8FC4"), edge=1, line=2.8)
    passenger(p, 58, 24, 8, "#8A6A4F", body=False)
    p.solid(chunk("34,9 94,7 98,16 36,18", 4), YELLOW, edge=2.5, line=3.5)
    p.solid(chunk("32,60 92,58 96,68 34,70", 4), YELLOW, edge=2.5, line=3.5)
    p.stroke("M76 66L78 76", INK, 4.5)
    wheel(p, 80, 79, 7)
    propeller(p, 108, 45, 24)


def flying_boat(p):
    """Half boat, half aeroplane, wholly wet."""
    p.solid(chunk("8,8 24,8 36,38 14,44", 4), tone("#3E8FC0", 0.45), edge=3, line=3.5)
    p.solid(blob("6,42:3 40,34 90,32 122,40 130,52 112,66 66,68 34,56"), CLEAN, edge=4, inside=lambda: p.fill("M0 54Q70 52 140 54V80H0Z", "#3E8FC0"))
    for x in (54, 70, 86):
        p.solid(oval(x, 45, 4.4), GLASS, edge=1, line=2.6)
    p.solid(blob("98,36:0 106,30 118,38:0 114,44 98,43"), GLASS, edge=1.5, line=3)
    p.stroke("M74 34V24M92 34V24", INK, 4.5)
    p.solid(chunk("44,14:4 112,12:4 116,22 42,25", 4), YELLOW, edge=3, line=3.5)
    p.solid(chunk("72,6:5 100,6:5 100,21:5 72,21:5", 5), DARKSTEEL, edge=2, line=3.2)
    propeller(p, 104, 14, 13)
    p.stroke("M56 24L52 72", INK, 3.4)
    p.solid(blob("36,72 50,68 68,72 60,80 44,80"), YELLOW, edge=2, line=3.2)


def propliner(p):
    """Serves tomato juice, because up there people like it."""
    p.solid(chunk("6,6 24,6 40,36 14,42", 4), tone("#2F8F87", 0.5), edge=3, line=3.5)
    p.solid(blob("4,44:4 40,33 96,31 130,37 144,48 128,60 80,64 34,58"), STEEL, edge=4.5, inside=lambda: p.stroke("M0 50H150", "#2F8F87", 5))
    for x in range(46, 112, 11):
        p.fill(box(x, 39, 6, 6, 2), DARK)
    p.solid(chunk("118,38 128,38 136,46 120,46", 2), GLASS, edge=1, line=2.8)
    p.solid(chunk("60,56 96,54 76,80 50,82", 5), tone("#2F8F87", 0.5), edge=3, line=3.5)
    p.solid(box(68, 58, 36, 15, 7), STEEL, edge=2.5, line=3.4)
    propeller(p, 108, 65, 17)


def jetliner(p):
    """Your luggage sends its love from another continent."""
    p.solid(chunk("4,2 24,4 46,34 18,40", 4), BLUE, edge=3, line=3.5)
    p.solid(chunk("84,30 96,30 78,10 68,10", 3), tone("#9FB4D0"), edge=2, line=3.2)
    p.solid(blob("4,42:4 44,30 110,28 142,33 160,45 142,56 90,60 36,55"), CLEAN, edge=4.5, inside=lambda: (
        p.fill("M0 50Q90 54 170 46V70H0Z", BLUE.bottom), p.fill(box(0, 50, 170, 2), INK, 0.2)))
    for x in range(46, 130, 9):
        p.fill(box(x, 38, 5, 6, 2), DARK)
    p.solid(chunk("136,35 146,36 153,42 137,42", 2), GLASS, edge=1, line=2.8)
    jet(p, 76, 68, 28, 14)
    p.solid(chunk("70,50 104,50 60,86 44,86", 4), tone("#B9C7DC", 0.5), edge=3, line=3.5)


def flying_wing(p):
    """So quiet that it hums to itself."""
    glow(p, 22, 46, 22, 20, "#57E0F0", 0.8)
    p.solid(blob("40,42:0 14,8:3 36,10 92,36:0"), tone("#8D7BD0", 0.45), edge=3, line=3.5)
    p.solid(blob("18,46:3 62,30 118,32 158,46:4 118,58 60,62"), CLEAN, edge=4.5, inside=lambda: p.fill("M0 50Q90 56 170 47V80H0Z", PURPLE.bottom, 0.8))
    p.solid(blob("96,38:0 108,31 130,36 140,44:0 118,46"), GLASS, edge=2, line=3.2)
    p.solid(blob("96,52:0 50,86:2 30,86:2 44,56:0"), PURPLE, edge=4, line=3.5, inside=lambda: p.stroke("M90 50L34 94", "#8FF0FF", 4))
    for x in (54, 68, 82):
        p.fill(oval(x, 44, 3.2), "#57D6E8")
    p.fill(oval(17, 46, 4, 7), "#C8FBFF")


# -- space travel --

def firework_rider(p):
    """Step one: light it. There is no step two."""
    exhaust(p, 32, 60, 0.95)
    for x, y in ((8, 44), (14, 76), (6, 68)):
        p.fill(chunk(f"{x - 4},{y} {x},{y - 4} {x + 4},{y} {x},{y + 4}", 0), "#FFD257")
    p.solid(box(30, 48, 66, 25, 6), RED, edge=4, inside=lambda: [p.stroke(f"M{x} 40L{x + 14} 80", "#FFE3C9", 6) for x in (34, 54, 74)])
    p.solid(chunk("94,44:3 122,60:4 94,77:3"), GOLD, edge=3, line=3.5)
    p.stroke("M60 44L66 64L58 76", INK, 9)
    p.stroke("M60 44L66 64L58 75", BLUE.top, 3.8)
    p.solid(blob("46,48:0 46,32 56,26 66,32 66,48:0"), BLUE, edge=2.5, line=3.5)
    p.stroke("M62 34L82 46", INK, 8)
    p.stroke("M62 34L81 45", BLUE.top, 3.2)
    p.solid(oval(60, 16, 12), SKIN, edge=2, line=3.2)
    p.solid("M46 16a14 14 0 0 1 28 0Z", STEEL, edge=2, line=3.2)
    p.fill(oval(66, 19, 2), INK)


def airship(p):
    """Nothing happens for hours, and everybody claps."""
    p.solid(chunk("8,16 26,14 44,34 22,42", 4), YELLOW, edge=3, line=3.5)
    p.solid(chunk("8,78 26,80 44,58 22,50", 4), YELLOW, edge=3, line=3.5)
    p.stroke("M82 78V88M118 78V88", INK, 3.5)

    def seams():
        p.fill("M0 46Q90 64 190 46V100H0Z", "#E07B3E", 0.9)
        p.stroke("M60 4Q44 46 60 88M100 2V90M138 4Q154 46 138 88", "#CFBC9F", 2.6)
    p.solid(blob("10,46:4 46,16 100,8 152,20 180,46 152,70 100,82 46,74"), PAPER, edge=5, inside=seams)
    p.solid(chunk("72,84:4 132,84:4 124,102:5 78,102:5"), WOOD, edge=2.5, line=3.5)
    for x in (84, 98, 112):
        p.fill(box(x, 89, 8, 7, 1), LIGHT)
    propeller(p, 66, 92, 12)


def rocket(p):
    """Next stop: nowhere yet."""
    exhaust(p, 36, 44, 1.1)
    p.solid(chunk("34,32 60,30 46,6 26,8", 4), RED, edge=3, line=3.5)
    p.solid(chunk("34,56 60,58 46,82 26,80", 4), RED, edge=3, line=3.5)
    p.solid("M36 26Q84 12 116 24Q140 32 152 44Q140 56 116 64Q84 76 36 62Q30 44 36 26Z", CLEAN, edge=4.5, inside=lambda: (
        p.fill(box(122, 0, 50, 100), RED.top), p.fill("M0 54Q90 70 160 50V100H0Z", INK, 0.1)))
    p.stroke("M122 27V61", INK, 3)
    p.solid(oval(98, 42, 10), BLUE, edge=2, line=3.5)
    p.solid(oval(70, 42, 6.5), BLUE, edge=1.5, line=3)
    p.stroke("M36 44H56", INK, 4.5)


def shuttle(p):
    """Brings the milk to the moon, where it is weightless but dear."""
    for y in (40, 58):
        exhaust(p, 34, y, 0.8)
    p.solid(chunk("26,2 44,4 66,32 32,36", 4), CLEAN, edge=3, line=3.5, inside=lambda: p.fill(box(20, 0, 40, 9), BLUE.top))
    p.solid(blob("32,32:3 70,28 116,28 144,36 160,52 140,62 90,66 32,64:3"), CLEAN, edge=4.5, inside=lambda: p.fill("M0 56Q90 60 170 50V100H0Z", COAL.bottom))
    p.solid(chunk("126,34 138,37 146,46 128,45", 2), GLASS, edge=1.5, line=3)
    p.stroke("M60 30V56M112 29V56", "#A8A8BE", 2.4)
    p.solid(box(66, 34, 38, 12, 3), STEEL, edge=1.5, line=2.8)
    p.solid(chunk("86,54 116,56 50,84 34,82", 4), CLEAN, edge=3, line=3.5, inside=lambda: p.fill(chunk("120,62 50,92 20,90", 0), COAL.bottom))


def space_station(p):
    """The rent is low. The stairs are long."""
    for x in (4, 124):
        for y in (20, 62):
            p.solid(box(x, y, 52, 30, 2), tone("#31559C", 0.45), edge=2.5, line=3.4, inside=lambda: p.stroke(f"M{x + 13} {y}v30M{x + 26} {y}v30M{x + 39} {y}v30M{x} {y + 15}h52", "#9AD8EE", 1.8))
    p.stroke("M20 56H160", INK, 9)
    p.stroke("M20 56H160", STEEL.top, 3.6)
    p.stroke(oval(90, 56, 44, 40), INK, 18)
    p.stroke(oval(90, 56, 44, 40), CLEAN.bottom, 10)
    p.stroke("M48 48Q54 18 90 16", WHITE, 3.6)
    for turn in range(12):
        a = math.pi * (turn + 0.5) / 6
        p.fill(oval(90 + 44 * math.cos(a), 56 + 40 * math.sin(a), 3), "#2F6BB5" if turn % 3 else "#F5A93A")
    p.stroke("M90 18V94", INK, 7)
    p.solid(oval(90, 56, 17), GOLD, edge=4, line=3.5)
    p.solid(oval(90, 56, 8), GLASS, edge=1.5, line=3)


def star_cruiser(p):
    """Takes you to your leader, with one change at Saturn."""
    glow(p, 92, 77, 78, 21, "#C98CFF", 0.95)
    p.solid("M54 42Q54 6 92 6T130 42Q92 54 54 42Z", Tone("#FFFFFF", "#D5F8FF", "#8FDDF0", "#48A9C9"), edge=4, inside=lambda: (
        p.fill(oval(92, 30, 10, 11), "#6BBF5E"), p.fill(box(80, 40, 24, 14, 7), "#6BBF5E"), p.fill(oval(88, 28, 2.6, 3.6), INK), p.fill(oval(97, 28, 2.6, 3.6), INK)))
    p.solid(blob("6,56 36,40 92,36 148,40 178,56 150,72 92,78 34,72"), PURPLE, edge=5, inside=lambda: p.fill("M0 58Q92 74 184 58V100H0Z", INK, 0.16))
    p.stroke("M10 55Q92 72 174 55", "#F1D9FF", 3.4)
    for x, y in ((34, 53), (62, 57), (92, 59), (122, 57), (150, 53)):
        p.solid(oval(x, y, 5.4), Tone("#FFFFFF", "#FFF3B0", "#FFD257", "#E5933A"), edge=1, line=2.8)
    for x in (62, 92, 122):
        p.solid(oval(x, 78, 9, 4.4), Tone("#FFFFFF", "#C8FBFF", "#57E0F0", "#2E9DB8"), edge=1, line=3)


AVIATION = ((pedal_plane, 118, 92), (biplane, 116, 90), (flying_boat, 136, 86), (propliner, 148, 90), (jetliner, 164, 92), (flying_wing, 164, 96))
SPACE = ((firework_rider, 128, 86), (airship, 186, 108), (rocket, 158, 88), (shuttle, 166, 90), (space_station, 180, 112), (star_cruiser, 184, 100))
