"""The industries that drive, and the one that would rather graze. All of them look to the right."""

from parts import *


# -- cars: from a soapbox to something that has forgotten what wheels were for --

def soapbox(p):
    """Brakes with the shoes."""
    p.shadow(48, 62, 42, 5)
    flag(p, 12, 12)
    passenger(p, 38, 18, 8, "#4C8FC4", tone("#F0B64E"))
    p.solid(chunk("10,30 62,30 88,42 88,50 10,50", 2), WOOD, edge=3, inside=lambda: (
        planks(p, 24, 70, 26, 54, 14), p.fill(oval(50, 40, 7), "#F2745C"), p.fill(oval(50, 40, 3.4), WHITE)))
    for x in (24, 74):
        cartwheel(p, x, 53, 9)


def tourer(p):
    """Top speed: a goat."""
    p.shadow(52, 74, 46, 5)
    passenger(p, 50, 30, 7, "#8A6A4F", RED)
    p.stroke("M18 46V16M64 44L60 18", INK, 3.5)
    p.solid(chunk("10,12 62,10 66,19 12,21", 4), PAPER, edge=2, line=3.5)
    p.solid(chunk("8,42:8 58,42 62,38 92,38:4 94,60 8,62:8", 3), tone("#3F8F6E", 0.5), edge=3.5, inside=lambda: (
        p.stroke("M62 34V66", INK, 2.6), p.stroke("M70 44v12M78 44v12M86 44v12", "#2C6A50", 2.6)))
    p.solid(oval(94, 46, 5.5), GOLD, edge=1.5, line=3)
    p.stroke("M6 64Q22 44 38 62H64Q80 44 98 62", INK, 4.5)
    for x in (22, 80):
        cartwheel(p, x, 62, 11, GOLD)


def family_car(p):
    """The back seat asks when it will be there."""
    p.shadow(48, 64, 43, 5)
    p.solid(box(28, 5, 32, 9, 3), WOOD, edge=1.5, line=3)
    p.solid(blob("16,34:0 24,16 38,11 54,12 70,34:0", tension=0.9), RED, edge=3)
    p.solid(chunk("23,32 28,19 41,17 41,32", 3), GLASS, edge=1.5, line=3)
    p.solid(chunk("46,32 46,17 54,19 63,32", 3), GLASS, edge=1.5, line=3)
    p.fill(oval(34, 27, 4), INK, 0.5)
    p.solid(chunk("6,33:7 74,33:9 88,42:6 88,57:5 6,57:5", 5), RED, edge=3.5, inside=lambda: p.stroke("M0 47H100", "#FFD9C4", 2.6))
    p.solid(oval(83, 43, 4.5), YELLOW, edge=1, line=2.6)
    for x in (23, 68):
        wheel(p, x, 57, 9.5)


def city_bus(p):
    """Comes in threes, then not at all."""
    p.shadow(56, 84, 50, 5)
    p.solid(chunk("6,8:7 100,8:9 106,40:5 106,76:5 6,76:5"), YELLOW, edge=4, inside=lambda: (
        p.fill(box(0, 40, 112, 7), CREAM.top), p.fill(box(0, 66, 112, 12), "#E5933A")))
    for x in (14, 32, 50, 68):
        for y in (16, 49):
            p.solid(box(x, y, 14, 14, 2), GLASS, edge=1, line=2.6)
    p.solid(chunk("88,16 98,16 102,36 88,36", 2), GLASS, edge=1, line=2.6)
    p.solid(box(87, 48, 13, 26, 2), GLASS, edge=1, line=2.6)
    for x, y in ((39, 24), (57, 57), (21, 57)):
        p.fill(oval(x, y + 2, 4), INK, 0.55)
    for x in (26, 78):
        wheel(p, x, 76, 10)


def racer(p):
    """Always first at the next red light."""
    p.shadow(54, 52, 50, 5)
    p.stroke("M12 26V14", INK, 5)
    p.solid(chunk("2,8 22,10 22,16 4,17", 2), DARKSTEEL, edge=1.5, line=3)
    p.solid(blob("30,26:0 44,10 60,10 80,27:0", tension=0.9), GLASS, edge=2.5, line=3.5)
    p.solid(chunk("4,24:5 34,21 78,24:9 106,37:4 106,45:4 4,46:4"), BLUE, edge=3.5, inside=lambda: (
        p.stroke("M0 33L110 39", WHITE, 4.5), p.fill(box(0, 41, 112, 8), INK, 0.25)))
    p.solid(oval(46, 33, 7.5), CLEAN, edge=1, line=2.4)
    p.fill(chunk("99,35 105,38 99,40", 1), LIGHT)
    for x in (23, 83):
        wheel(p, x, 44, 10, GOLD)


def hover_car(p):
    """Parks wherever it likes, as nobody has painted lines up there."""
    glow(p, 52, 60, 50, 14, "#57E0F0", 0.9)
    p.shadow(52, 66, 34, 4)
    p.solid(blob("28,30:0 36,8 62,6 82,30:0"), GLASS, edge=3, inside=lambda: (p.fill(oval(52, 22, 6), INK, 0.45), p.fill(box(44, 28, 17, 9, 4), INK, 0.45)))
    p.solid(blob("4,34 20,27 58,27 88,30 102,40 84,50 48,54 16,48"), TEAL, edge=4, inside=lambda: p.fill(box(0, 41, 110, 20), CLEAN.bottom))
    p.stroke("M8 41H98", INK, 2.6)
    p.solid(chunk("4,30 12,12 24,14 22,30", 3), PURPLE, edge=2, line=3.5)
    for x in (28, 74):
        p.solid(oval(x, 51, 11, 4.6), Tone("#FFFFFF", "#C8FBFF", "#57E0F0", "#2E9DB8"), edge=1.5, line=3)
    p.fill(oval(96, 37, 3), LIGHT)


# -- livestock: everything that eats grass and then lets the air know. `step` is -1, 0 or 1 --

def leg(p, x, y, length, w, colours, swing, hoof=None, line=3.2):
    p.add(f'<g transform="rotate({num(swing)} {x} {y})">')
    p.solid(box(x - w / 2, y - w * 0.4, w, length + w * 0.4, w * 0.3), colours, edge=1.5, line=line)
    if hoof:
        p.fill(box(x - w / 2 + 1, y + length - 5, w - 2, 4, 1), hoof)
    p.end()


def legs(p, places, y, length, w, colours, step, hoof=None, far=None):
    """From back to front: a pair behind the belly, a darker one, and a pair before it."""
    for i, x in enumerate(places):
        shade = far or Tone(colours.top, colours.bottom, colours.shade, colours.shade)
        leg(p, x, y, length, w, shade if i % 2 else colours, step * (20 if i % 2 else -20), hoof)


def hen(p, step=0):
    """Knows the way to the cornflakes."""
    p.shadow(33, 62, 22, 4)
    for x, side in ((28, 1), (37, -1)):
        turn = step * side * 22
        p.add(f'<g transform="rotate({turn} {x} 46)">')
        p.stroke(f"M{x} 44V61H{x + 6}", INK, 5.5)
        p.stroke(f"M{x} 44V61H{x + 5}", "#F5A93A", 2.4)
        p.end()
    p.solid(blob("10,32 2,16:2 13,20 14,10:2 24,22 20,36"), tone("#C9694A"), edge=2, line=3)
    p.solid(blob("10,30 22,30 34,26 38,12 49,10 54,18 51,34 42,48 24,50 12,42"), CLEAN, edge=3, line=3.5)
    p.solid(blob("16,33:0 34,32 36,40 26,44 16,39"), CREAM, edge=1.5, line=2.8)
    p.solid(blob("38,13:0 38,5 43,8 46,3 49,8 54,6 51,14:0"), RED, edge=1, line=2.8)
    p.solid(chunk("53,17 63,21 53,24", 1), YELLOW, edge=1, line=2.6)
    p.fill(oval(52, 28, 2.6, 4), "#DD5545")
    p.fill(oval(47, 17, 2.3), INK)


def sheep(p, step=0):
    """A cloud that came down for the clover."""
    p.shadow(46, 74, 35, 5)
    legs(p, (24, 32, 56, 64), 54, 20, 8, COAL, step)
    p.solid(blob("10,40 8,28 16,22 20,13 31,14 39,7 49,11 59,8 66,16 76,20 78,32 74,42 76,52 64,56 56,62 45,58 34,62 26,56 14,55"), Tone(WHITE, "#FBF7EE", "#E6DFDC", "#B9AEBC"), edge=4.5, inside=lambda: (
        p.stroke("M24 34q6 -7 12 0M42 46q6 -7 12 0M44 26q6 -7 12 0M22 48q5 -6 10 0", "#D3C8CC", 3)))
    p.solid(blob("66,20 78,14 90,21 92,34 85,45 74,44 67,34"), COAL, edge=2.5, line=3.5)
    p.solid(blob("64,19 70,9 80,8 84,16 76,21 68,24"), CLEAN, edge=2, line=3)
    p.solid(blob("68,26 57,29 60,36 68,34"), COAL, edge=1, line=2.8)
    p.fill(oval(82, 27, 3.6), WHITE)
    p.fill(oval(83, 27.5, 2), INK)


def cow(p, step=0):
    """The mother of all greenhouse gases."""
    p.shadow(54, 88, 42, 5)
    p.stroke("M12 36Q2 44 6 60", INK, 4)
    p.fill(oval(6, 62, 4), INK)
    legs(p, (24, 35, 62, 72), 60, 27, 10, CREAM, step, "#5A4A55")
    p.solid(blob("10,34 20,24 46,25 72,27 76,44 70,62 40,66 15,60"), CREAM, edge=4, inside=lambda: (
        p.fill(oval(29, 31, 14, 12), "#5A4A55"), p.fill(oval(55, 55, 12, 10), "#5A4A55")))
    p.solid(oval(42, 66, 9, 5), tone("#F29BA6"), edge=1.5, line=3)
    p.solid(blob("66,16 56,16 60,25"), CREAM, edge=1, line=3)
    p.solid(blob("92,14 101,13 97,23"), CREAM, edge=1, line=3)
    p.stroke("M70 12q-4 -4 -2 -9M90 11q4 -4 2 -9", INK, 4.5)
    p.solid(blob("66,16 79,9 92,16 94,32 97,42 88,50 73,50 64,43 66,30"), CREAM, edge=3, line=3.5)
    p.solid(oval(81, 42, 15, 9), tone("#F2A9A6"), edge=2, line=3)
    for x in (75, 87):
        p.fill(oval(x, 41, 2.2), INK)
        p.fill(oval(x, 26, 2.8), INK)


def horse(p, step=0):
    """Laughs at cars, from behind."""
    coat, mane = tone("#B5713F", 0.4), tone("#5E3A2C", 0.35)
    p.shadow(56, 102, 42, 5)
    p.solid(blob("20,42:0 7,46 4,66 11,82:0 15,66 21,56"), mane, edge=2, line=3)
    legs(p, (25, 36, 66, 77), 64, 36, 9, coat, step, "#3F2A28")
    p.solid(blob("14,44 26,36 48,40 66,38 82,44 84,58 74,70 46,70 22,70 13,58"), coat, edge=4)
    p.solid(blob("60,48:0 70,24 80,12 92,13 106,32 104,41 92,40 87,36 84,56:0"), coat, edge=3.5)
    p.solid(blob("80,14:0 72,10 60,24 54,44:0 63,42 68,30 78,23"), mane, edge=2, line=3)
    p.solid(chunk("79,13 81,2 88,12", 1), coat, edge=1, line=3)
    p.fill(oval(92, 23, 2.8), INK)
    p.fill(oval(102, 35, 1.8), INK)
    p.solid(blob("34,40:0 50,38 64,42:0 60,56 38,56"), RED, edge=2, line=3)


def elephant(p, step=0):
    """Remembers every tin of peanuts, and who ate it."""
    skin = tone("#8FA0BC", 0.45)
    p.shadow(62, 112, 52, 6)
    p.stroke("M14 50Q4 60 9 74", INK, 4.5)
    legs(p, (27, 42, 66, 80), 80, 30, 17, skin, step * 0.7, "#F4EBDD")
    p.solid(blob("12,54 18,30 42,18 68,20 88,30 92,60 84,84 50,90 22,84"), skin, edge=5)
    p.solid(blob("74,34 82,16 102,12 116,24 118,44 124,66 122,86:3 112,88:3 111,70 104,58 86,58"), skin, edge=4)
    p.solid(chunk("100,58 116,62 120,56 104,50", 2), CLEAN, edge=1, line=2.8)
    p.solid(blob("60,22 76,18 90,30 90,54 76,66 62,54 56,38"), tone("#A7B4CC", 0.5), edge=3, line=3.5, inside=lambda: p.fill(oval(75, 42, 10, 14), "#E3A9B4", 0.55))
    p.fill(oval(105, 34, 3), INK)
    p.solid(blob("22,26:0 44,14 64,18:0 62,38 26,44"), PURPLE, edge=2, line=3, inside=lambda: p.stroke("M20 40L66 32", GOLD.top, 4))


def dinosaur(p, step=0):
    """Extinct once already, and in no mood to try it again."""
    skin = tone("#62B06A", 0.5)
    p.shadow(66, 124, 50, 6)
    legs(p, (42, 56, 78, 90), 92, 30, 17, skin, step * 0.7, "#F4EBDD")
    p.solid(blob("2,98:2 16,78 30,58 54,48 78,52 92,46 98,26 108,10 122,7 137,14 138,24 126,29 116,30 112,50 110,74 98,96 66,104 38,100 20,94"), skin, edge=5, inside=lambda: (
        p.fill(blob("30,104 60,90 90,92 108,70 120,110 60,120"), "#D9E8A0", 0.85),
        [p.fill(oval(x, y, r, r * 0.8), "#3F8F5A", 0.7) for x, y, r in ((44, 62, 7), (60, 58, 5), (74, 64, 7), (30, 76, 5), (98, 50, 4), (58, 74, 4))]))
    for x, y, turn in ((30, 57, -38), (46, 48, -20), (63, 46, 2), (80, 48, -6), (92, 36, -68), (99, 18, -50)):
        p.add(f'<g transform="translate({x} {y}) rotate({turn})">')
        p.solid(chunk("-6,4 0,-8 6,4", 1), tone("#F0A04E"), edge=1, line=2.8)
        p.end()
    p.fill(oval(121, 15, 3.2), WHITE)
    p.fill(oval(122, 15.4, 2), INK)
    p.stroke("M124 24q7 0 11 -4", INK, 2.6)


# -- haulage: whatever is too heavy for everybody else --

def wheelbarrow(p):
    """One horsepower, minus the horse."""
    p.shadow(54, 86, 46, 5)
    trousers, vest = tone("#4F6A94", 0.4), tone("#E5933A", 0.4)
    leg(p, 22, 60, 26, 9, trousers, 22, INK)
    leg(p, 26, 60, 26, 9, trousers, -18, INK)
    p.solid(blob("14,36 24,30 34,36 33,62:0 15,62:0"), vest, edge=2.5, line=3.5)
    passenger(p, 26, 20, 10, "#F0B64E", body=False)
    for x, y, r, c in ((68, 38, 10, "#8D97AB"), (84, 36, 11, "#E0A94A"), (76, 28, 10, "#7D879C")):
        p.solid(blob(f"{x - r},{y} {x - r * 0.5},{y - r}:1 {x + r * 0.6},{y - r * 0.9} {x + r},{y + 2} {x},{y + r}"), tone(c), edge=2, line=3)
    p.solid(chunk("54,42 102,40 92,64 64,64", 3), TEAL, edge=3.5)
    p.stroke("M28 44L58 58H66M66 64L60 84", INK, 7)
    p.stroke("M29 44L58 58H66", WOOD.top, 2.8)
    wheel(p, 88, 75, 10)


def tractor(p):
    """Slower than walking, and prouder."""
    p.shadow(56, 90, 50, 5)
    p.stroke("M80 46V20", INK, 8)
    p.stroke("M80 46V22", STEEL.top, 3)
    passenger(p, 34, 26, 8, "#6BA544", tone("#F2745C"))
    p.stroke("M14 44V10H54L60 44", INK, 4.5)
    p.solid(box(8, 5, 52, 8, 4), GREEN, edge=2, line=3.5)
    p.solid(chunk("50,42 98,44:6 100,68 50,70", 3), GREEN, edge=3.5, inside=lambda: p.stroke("M74 50H104M74 57H104M74 64H104", GREEN.shade, 3))
    p.solid(chunk("12,48 56,46 56,70 14,70", 4), GREEN, edge=3)
    p.solid(oval(34, 64, 25), RUBBER, edge=4, line=4)
    for turn in range(10):
        a = math.pi * turn / 5
        p.stroke(f"M{num(34 + 19 * math.cos(a))} {num(64 + 19 * math.sin(a))}L{num(34 + 24 * math.cos(a + 0.2))} {num(64 + 24 * math.sin(a + 0.2))}", "#6A7288", 3.4)
    p.solid(oval(34, 64, 12), YELLOW, edge=2.5, line=3)
    wheel(p, 90, 76, 13, YELLOW)


def timber_lorry(p):
    """Half a forest, on its way to become shelves for books about trees."""
    p.shadow(66, 82, 60, 5)
    for x, y in ((20, 46), (38, 46), (56, 46), (74, 46), (29, 31), (47, 31), (65, 31), (38, 16), (56, 16)):
        p.solid(oval(x, y, 9.6), WOOD, edge=2, line=3.2)
        p.stroke(oval(x, y, 4.4), WOOD.shade, 2)
    p.stroke("M7 62V26M87 62V26", INK, 5.5)
    p.solid(chunk("92,20:5 112,20:6 124,42 126,66 92,66", 4), BLUE, edge=3.5)
    p.solid(chunk("100,27 110,27 117,42 100,42", 2), GLASS, edge=1.5, line=3)
    p.solid(oval(122, 55, 3.6), YELLOW, edge=1, line=2.4)
    p.solid(box(4, 58, 122, 10, 3), DARKSTEEL, edge=2, line=3.5)
    for x in (22, 44, 106):
        wheel(p, x, 72, 11)


def excavator(p):
    """Digs a hole to put the earth from the last hole into."""
    p.shadow(58, 110, 50, 6)
    p.stroke("M64 66L92 22L122 44L120 70", INK, 16)
    p.stroke("M64 66L92 22L122 44L120 68", YELLOW.bottom, 8.5)
    p.stroke("M66 60L91 22L120 42", YELLOW.lit, 2.6)
    for x, y in ((92, 23), (121, 45)):
        p.solid(oval(x, y, 5), DARKSTEEL, edge=1, line=3)
    p.solid(blob("110,68:0 134,66:0 138,82 128,94 110,90:2 104,82:2"), DARKSTEEL, edge=3, line=3.5)
    p.solid(chunk("8,56:6 34,52 34,82 8,82", 4), DARKSTEEL, edge=3)
    p.solid(chunk("28,36:5 62,36:5 74,58 74,84 28,84", 4), YELLOW, edge=4)
    p.solid(chunk("40,43 58,43 67,58 67,66 40,66", 2), GLASS, edge=1.5, line=3)
    p.fill(oval(52, 56, 5), INK, 0.5)
    p.solid(box(30, 80, 36, 8), DARKSTEEL, edge=1, line=3)
    tracks(p, 6, 86, 86, 23)


def dump_truck(p):
    """The driver needs a ladder, and then a friend to tell him what's below."""
    p.shadow(70, 114, 62, 6)
    p.solid(blob("18,42 32,20 52,28 70,12 92,24 100,42 90,50 28,50"), tone("#8A7568"), edge=3.5)
    for x, y in ((44, 32), (70, 24), (84, 34)):
        p.fill(chunk(f"{x - 5},{y} {x},{y - 5} {x + 6},{y} {x},{y + 5}", 1), "#FFD257")
    p.solid(chunk("6,40 112,34:4 114,44 94,48 80,82 22,82", 4), YELLOW, edge=4, inside=lambda: p.stroke("M36 48L42 86M54 48L57 86M74 48L71 86", YELLOW.shade, 3.6, 0.7))
    p.solid(chunk("88,56 116,56 130,70 132,94 84,94", 4), YELLOW, edge=3.5)
    p.solid(chunk("98,61 113,61 121,72 98,72", 2), GLASS, edge=1.5, line=3)
    p.stroke("M126 78V96M134 78V96M126 84H134M126 90H134", INK, 2.6)
    p.solid(box(14, 80, 116, 11, 3), DARKSTEEL, edge=2, line=3.5)
    for x in (38, 100):
        wheel(p, x, 92, 21)


def earth_borer(p):
    """Went looking for the middle of the planet, and brought back a postcard."""
    glow(p, 122, 66, 34, 44, "#D79BFF", 0.55)
    p.shadow(68, 114, 62, 6)
    p.solid(chunk("12,36:8 70,28:8 98,38 98,90 12,90", 5), CLEAN, edge=4.5, inside=lambda: (
        p.fill(box(0, 68, 110, 9), PURPLE.bottom), p.fill(box(0, 77, 110, 20), INK, 0.12)))
    p.solid(blob("38,36:0 44,12 66,10 78,34:0"), GLASS, edge=3, line=3.5, inside=lambda: p.fill(oval(60, 27, 6), INK, 0.5))

    def thread():
        for x in range(92, 156, 13):
            p.stroke(f"M{x} 10L{x + 16} 110", "#6F3CA6", 4)
            p.stroke(f"M{x + 4} 10L{x + 20} 110", "#F1D9FF", 2)
    p.solid(chunk("96,30:3 150,64:5 96,98:3"), PURPLE, edge=4, inside=thread)
    p.solid(box(89, 28, 12, 72, 4), DARKSTEEL, edge=2, line=3.5)
    for x in (22, 38, 54, 70):
        p.fill(oval(x, 60, 3.4), "#57D6E8")
    tracks(p, 6, 88, 90, 25)


CARS = ((soapbox, 96, 68), (tourer, 106, 80), (family_car, 96, 70), (city_bus, 112, 90), (racer, 112, 58), (hover_car, 106, 72))
LIVESTOCK = ((hen, 66, 68), (sheep, 96, 80), (cow, 106, 94), (horse, 112, 108), (elephant, 130, 118), (dinosaur, 144, 130))
HAULAGE = ((wheelbarrow, 108, 92), (tractor, 110, 96), (timber_lorry, 132, 88), (excavator, 142, 116), (dump_truck, 140, 120), (earth_borer, 156, 120))
