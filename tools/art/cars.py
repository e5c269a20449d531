#!/usr/bin/env python3
"""Writes what drives through the street, assets/art/street/cars: all kinds of cars, and the one with the money.

They drive to the right, as people walk; the game mirrors them. Wheels are pictures of their own, and turn.
"""

from hand import *
from miners import bun, fringe, granny, long_hair, shades
from people import SKINS, beard, cap, freckles, head, helmet, moustache, smile
from town import GLASS, light

LINE = 6
GROUND = 14  # below the wheels

LAMP = Tone("#FFFFFF", "#FFF6C9", "#FFDF8A", "#E5A23A")
TAIL = Tone("#FFB59E", "#F2604C", "#D2403C", "#8E2A33")
CREAM = Tone("#FFFBF0", "#FBEFD8", "#F0DDBB", "#CBB28C")
PINK = Tone("#FFDCE6", "#FF9FB8", "#F0809F", "#BE5878")
DARK = "#2B3350"


def nothing(*_):
    pass


def car(w, h):
    """A picture that stands on its wheels."""
    return Picture(w, h, LINE, pivot=f"0.5 {GROUND / h:.4f}")


def rider(p, x, y, size=0.6, blink=False, **look):
    """Somebody's head, wherever one looks out."""
    look = {"skin": "pale", "hair": "#8A4B27", "hat": nothing, "hatColour": "#E5604D", "face": smile, **look}
    p.add(f'<g transform="translate({x} {y}) scale({size})">')
    head(p, look, tone(SKINS.get(look["skin"], look["skin"]), 0.45), blink, False)
    p.end()


def window(p, shape, who=None, shine=None):
    """Glass, with whoever sits behind it."""
    def inside():
        if who:
            who()
        if shine:
            x, y, h = shine
            p.fill(f"M{x} {y}h16l{-h * 0.4} {h}h-16Z", WHITE, 0.35)
    p.solid(shape, GLASS, edge=0, line=LINE * 0.9, inside=inside)


def arches(p, h, wheels):
    """The dark in which wheels turn: x and radius of each."""
    for x, r in wheels:
        p.fill(oval(x, h - GROUND - r, r + 9), INK)


def lamps(p, front, back):
    x, y = front
    p.solid(oval(x, y, 12, 15), LAMP, edge=2, line=5)
    x, y = back
    p.solid(box(x - 6, y - 12, 12, 24, 4), TAIL, edge=2, line=5)


def rust(p, x, y, size=1.0):
    p.fill(blob(f"{x},{y} {x + 18 * size},{y - 8 * size} {x + 34 * size},{y + 2 * size} {x + 22 * size},{y + 14 * size} {x + 4 * size},{y + 12 * size}"), "#9A5A3A", 0.6)


WHEELS = {  # radius, rim and spokes of each kind
    "wheel": (40, STEEL, 5), "wheel-cream": (38, CREAM, 4), "wheel-red": (40, RED, 6),
    "wheel-tractor": (72, tone("#F2B33D", 0.55), 8), "wheel-gold": (42, GOLD, 6), "wheel-wood": (44, WOOD, 8)}


def wheel(p, c, y, kind):
    r, rim, spokes = WHEELS[kind]
    p.solid(oval(c, y, r), DARKSTEEL, edge=4)
    for i in range(12):
        a = math.tau * i / 12
        p.stroke(f"M{num(c + (r - 7) * math.cos(a))} {num(y + (r - 7) * math.sin(a))}L{num(c + (r - 3) * math.cos(a))} {num(y + (r - 3) * math.sin(a))}", INK, 3.5)
    p.solid(oval(c, y, r * 0.6), rim, edge=3, line=4.5)
    for i in range(spokes):
        a = math.tau * i / spokes - math.pi / 2
        p.stroke(f"M{num(c)} {num(y)}L{num(c + r * 0.5 * math.cos(a))} {num(y + r * 0.5 * math.sin(a))}", rim.shade, r * 0.16)
    p.solid(oval(c, y, r * 0.17), rim, edge=1.5, line=4)


# --- Who lives here, drives

def pickup():
    """Brings whatever fits, and a dog that doesn't mind."""
    w, h = 446, 262
    p = car(w, h)
    red = tone("#D9674A", 0.45)
    # the dog, all ears
    p.solid(blob("66,150 60,96 84,66 118,70 134,96 124,150"), tone("#C98F5A"), edge=4)
    p.solid(blob("112,84 146,86 160,98 152,112 120,112"), tone("#E9C79A"), edge=3)
    p.solid(oval(157, 93, 8, 7), tone("#3F4658"), edge=1, line=4)
    p.solid(blob("84,70:0 54,66 34,84 30,104 48,102 76,92:0"), tone("#8A5A36"), edge=3)
    p.fill(oval(112, 86, 5, 7), INK)
    p.fill(oval(110.5, 83, 1.8), WHITE)
    p.solid(blob("126,112 140,112 138,134 128,132"), PINK, edge=1, line=4)
    # sacks
    p.solid(blob("16,150 14,112 40,100 64,112 66,150"), tone("#D8B98A"), edge=5)
    p.stroke("M34 104l8 -12M40 103l-4 -13", INK, 5)

    def panels():
        p.fill(box(0, 188, w, 40), red.shade, 0.4)
        p.stroke("M204 136V214M318 136V214", red.shade, 4.5)
        p.fill(box(20, 150, 176, 8, 4), red.shade, 0.7)
        p.fill(box(20, 172, 176, 8, 4), red.shade, 0.7)
        rust(p, 336, 186, 1.1)
        rust(p, 210, 200, 0.8)
        arches(p, h, ((96, 40), (352, 40)))
    p.solid(chunk("12,136:5 200,136:3 208,56:18 292,56:22 332,132:8 412,140:24 428,180:10 426,216:8 14,216:8"), red, edge=7, inside=panels)
    window(p, chunk("224,76:8 286,76:10 312,130:6 224,130:6"), lambda: rider(p, 258, 108, 0.58, hat=cap, hatColour="#4C8FD6", face=beard, hair="#E9E6E1"), (234, 70, 64))
    p.solid(box(296, 150, 26, 9, 4), STEEL, edge=1.5, line=4)
    p.solid(box(400, 200, 40, 16, 7), STEEL, edge=3, line=5)
    p.solid(box(4, 200, 34, 16, 7), STEEL, edge=3, line=5)
    lamps(p, (420, 168), (18, 166))
    p.save("street/cars/pickup")


def bubble():
    """Moves house today. All of it."""
    w, h = 330, 330
    p = car(w, h)
    mint = tone("#5FC3A6", 0.5)
    # cactus, floor lamp and a rolled carpet
    p.solid(blob("98,112 92,40 108,18 124,40 120,112"), LEAF, edge=4)
    p.solid(blob("118,82 140,78 138,50 150,48 154,84 140,98 118,98"), LEAF, edge=3)
    p.fill(oval(106, 24, 8, 6), "#FF7FA0")
    p.solid(chunk("80,88 136,88 128,122 88,122", 4), tone("#C8703F"), edge=3)
    p.stroke("M196 118L206 52", INK, 11)
    p.stroke("M196 118L206 52", STEEL.top, 4)
    p.solid(chunk("190,18:5 224,20:5 240,62:5 172,56:5"), tone("#F2B33D", 0.6), edge=4)
    # the mattress
    p.solid(blob("34,126 40,108 160,102 284,112 294,130 280,146 160,132 50,144"), CREAM, edge=5, inside=lambda: [
        p.stroke(f"M{x} 90V150", "#8DB4DC", 9, 0.8) for x in range(54, 290, 30)])

    def panels():
        p.fill(box(0, 268, w, 40), mint.shade, 0.45)
        p.stroke("M176 214V290", mint.shade, 4.5)
        p.fill(box(0, 238, w, 10), CREAM.top)
        arches(p, h, ((82, 34), (246, 34)))
    p.solid(blob("18,288:0 12,236 36,206 62,152 110,128 190,128 238,150 268,204 306,222 318,256 314,288:0"), mint, edge=7, inside=panels)
    window(p, chunk("178,148:8 218,150:18 248,206:6 178,206:6"), lambda: rider(p, 206, 182, 0.56, skin="brown", back=long_hair, hat=fringe, hair="#6B4350"), (186, 142, 68))
    window(p, chunk("76,206:6 96,160:18 160,148:6 160,206:6"), lambda: [
        p.solid(box(84, 168, 80, 60, 6), tone("#C98F5A"), edge=4), p.stroke("M122 168V226", "#F0DDBB", 10)], (100, 142, 68))
    # what holds it all
    p.stroke("M104 128Q98 116 104 104M226 134Q232 120 226 106", "#E5604D", 7)
    p.solid(box(196, 220, 26, 9, 4), STEEL, edge=1.5, line=4)
    lamps(p, (306, 242), (18, 244))
    p.solid(box(290, 276, 34, 14, 6), STEEL, edge=3, line=5)
    p.solid(box(4, 276, 32, 14, 6), STEEL, edge=3, line=5)
    p.save("street/cars/bubble")


def ice_cream():
    """Sells ice cream to people who live in the snow, and does well."""
    w, h = 450, 400
    p = car(w, h)
    # the cone
    p.solid(chunk("120,60:4 204,60:4 168,150:6 156,150:6"), tone("#E0A458", 0.5), edge=4, inside=lambda: [
        p.stroke(f"M{x} 50l50 110M{x + 60} 50l-50 110", "#A86B30", 3.5) for x in range(60, 220, 20)])
    p.solid(blob("106,66 104,40 128,14 162,8 196,14 220,40 218,66 204,78 188,66 172,80 154,68 138,80 122,70"), PINK, edge=7)
    p.solid(oval(166, 8 + 8, 12), RED, edge=3)
    p.fill(chunk("130,40 138,36 140,42 132,46", 1), "#5BC2F0")
    p.fill(chunk("186,38 194,42 190,48 184,44", 1), "#FFD257")
    p.fill(chunk("158,46 166,44 167,50 159,52", 1), "#7DD869")

    def panels():
        p.fill(box(0, 290, w, 80), p.gradient(PINK.top, PINK.bottom))
        p.fill(blob("0,296 30,306 60,294 90,306 120,294 150,306 180,294 210,306 240,294 270,306 300,294 330,306 360,294 390,306 420,294 450,306 450,280:0 0,280:0"), CREAM.bottom)
        p.stroke("M318 176V360", CREAM.shade, 4.5)
        arches(p, h, ((100, 38), (350, 38)))
    p.solid(chunk("16,148:20 300,148:12 346,160:26 382,246:14 424,262:24 434,300:8 432,352:8 16,352:10"), CREAM, edge=8, inside=panels)

    # the hatch, and the seller behind it
    def seller():
        p.fill(box(50, 190, 230, 110), p.gradient("#4A5578", "#343D5C"))
        p.solid(oval(138, 210, 14), tone("#EDF3FA"), edge=2, line=5)
        p.solid(oval(190, 210, 14), tone("#EDF3FA"), edge=2, line=5)
        p.solid(blob("120,300 122,232 142,210 186,210 208,232 210,300"), tone("#EDF3FA", 0.6), edge=5)
        p.solid(blob("152,252 166,244 184,246 194,258 184,272 160,270"), tone("#D9E2EE", 0.6), edge=2, line=4)
        p.fill(oval(180, 252, 8, 6), INK)
        p.fill(oval(150, 240, 5, 6), INK)
        p.fill(oval(182, 238, 5, 6), INK)
        p.solid(chunk("134,212 200,212 194,184 140,184", 8), CREAM, edge=3, line=5)
    p.solid(box(58, 194, 212, 86, 8), GLASS, edge=0, inside=seller)
    p.solid(box(48, 276, 232, 16, 6), WOOD, edge=3, line=5)
    for i in range(7):
        x = 46 + i * 34
        shade = RED if i % 2 == 0 else CREAM
        p.solid(chunk(f"{x + 6},168:3 {x + 40},168:3 {x + 34},206:16 {x},206:16"), shade, edge=3, line=4.5)
    window(p, chunk("330,182:10 342,184:10 366,244:6 330,244:6"), None, (336, 176, 74))
    lamps(p, (424, 292), (20, 300))
    p.solid(box(402, 338, 42, 16, 7), STEEL, edge=3, line=5)
    p.solid(box(6, 338, 34, 16, 7), STEEL, edge=3, line=5)
    p.save("street/cars/ice-cream")


def bus():
    """The early shift, on its way home. Or the late one, on its way there."""
    w, h = 610, 330
    p = car(w, h)
    sun = tone("#F2B33D", 0.55)
    # luggage
    for x, y, a, b, c in ((80, 34, 96, 52, "#9A6438"), (184, 22, 70, 64, "#4E8F86"), (262, 42, 110, 44, "#B5503F")):
        t = tone(c)
        p.solid(box(x, y, a, b, 8), t, edge=5, line=5, inside=lambda: p.stroke(f"M{x + a * 0.3} {y}v{b}M{x + a * 0.7} {y}v{b}", t.shade, 7))
    p.solid(blob("392,86 384,54 400,34 420,40 424,58 446,52 452,74 438,88"), tone("#F4F1EA"), edge=4)
    p.solid(chunk("412,26 420,14 424,26 432,18 432,36 412,38", 2), RED, edge=1, line=4)
    p.fill(oval(416, 46, 4, 5), INK)
    p.solid("M428 46L446 50L428 57Z", GOLD, edge=0, line=4)

    def panels():
        p.fill(box(0, 212, w, 12), "#FFF3DC")
        p.fill(box(0, 262, w, 40), sun.shade, 0.45)
        p.stroke("M458 96V284M398 96V284", sun.shade, 4.5)
        rust(p, 220, 250, 1.2)
        arches(p, h, ((120, 42), (476, 42)))
    p.solid(chunk("14,88:24 440,86:20 478,100:24 502,182:10 572,194:30 590,236:10 588,282:8 16,282:10"), sun, edge=8, inside=panels)
    people = (
        (34, dict(face=moustache, hat=helmet, hatColour="#FFC93F", blink=True)),
        (124, dict(skin="brown", back=long_hair, hair="#6B4350", hat=fringe)),
        (214, dict(skin="tan", face=freckles, hat=cap, hatColour="#5BC2B0", hair="#E8743B")),
        (304, dict(face=granny, hat=bun, hair="#C9CED8", skin="pale")))
    for x, look in people:
        window(p, box(x, 114, 78, 74, 12), lambda: rider(p, x + 36, 160, 0.58, **look), (x + 14, 108, 86))
    window(p, chunk("410,114:8 452,114:14 478,184:8 410,184:8"), lambda: rider(p, 436, 158, 0.58, hat=cap, hatColour="#4C6FB5", face=moustache, hair="#4A3A3A", skin="dark"), (416, 108, 86))
    lamps(p, (582, 222), (20, 236))
    p.solid(box(556, 268, 46, 17, 7), STEEL, edge=3, line=5)
    p.solid(box(4, 268, 36, 17, 7), STEEL, edge=3, line=5)
    p.save("street/cars/bus")


def tractor():
    """Has right of way, as it sees it."""
    w, h = 420, 320
    p = car(w, h)
    green = tone("#63A84F", 0.5)
    # a bale of hay, and who thinks it's hers
    p.solid(box(10, 138, 92, 82, 12), tone("#E7BE5A", 0.5), edge=6, inside=lambda: [
        p.stroke(f"M{x} {y}l16 {d}", "#B58A34", 4) for x, y, d in ((24, 158, 4), (56, 150, -3), (30, 186, -4), (66, 178, 5), (44, 204, 2))])
    p.solid(blob("26,140 22,112 40,102 52,112 72,104 84,118 74,140"), tone("#C9814A"), edge=3)
    p.solid(blob("64,108 66,88 82,84 90,98 82,112"), tone("#C9814A"), edge=2)
    p.solid(blob("68,88 70,76 78,82 84,74 86,88"), RED, edge=1, line=4)
    p.fill(oval(80, 95, 3.5), INK)
    p.solid("M89 95L102 99L89 104Z", GOLD, edge=0, line=4)
    # the driver, in the open
    p.solid(chunk("132,232 136,154 186,150 196,232", 16), tone("#8C62C9"), edge=5)
    rider(p, 166, 124, 0.78, face=granny, hat=bun, hair="#E3E6EC", skin="tan")
    p.stroke("M178 176L216 186", INK, 24)
    p.stroke("M178 176L216 186", tone("#8C62C9").top, 13)
    p.stroke("M214 168L232 204", INK, 13)
    p.stroke("M214 168L232 204", DARKSTEEL.top, 5)
    # the stack
    p.solid(box(312, 84, 17, 96, 4), DARKSTEEL, edge=3)
    p.solid(box(306, 80, 29, 14, 4), DARKSTEEL, edge=2, line=5)

    def panels():
        p.fill(box(220, 196, 170, 9, 4), "#FFF3DC", 0.9)
        for x in (286, 306, 326, 346):
            p.stroke(f"M{x} 216V246", green.shade, 7)
        p.fill(box(0, 258, w, 40), green.shade, 0.45)
    p.solid(chunk("104,212:10 214,212:8 226,176:12 384,180:18 396,270:8 104,274:8"), green, edge=7, inside=panels)
    p.solid(blob("36,216:0 50,166 96,142 150,148 190,178 204,226:0 172,226:0 120,184 66,226:0"), tone("#D9674A", 0.5), edge=4)
    p.solid(oval(392, 208, 11, 14), LAMP, edge=2, line=5)
    p.save("street/cars/tractor")


def roadster():
    """Saw the town, liked the dust, came again."""
    w, h = 460, 250
    p = car(w, h)
    blue = tone("#4C8FD6", 0.55)
    # a little passenger with goggles
    p.solid(blob("118,150 112,104 132,84 160,90 170,112 164,150"), tone("#F4F1EA"), edge=4)
    p.solid(blob("124,88:0 104,74 96,96 112,110:0"), tone("#8A5A36"), edge=2)
    p.solid(blob("156,108 178,106 186,116 178,126 158,124"), tone("#F4F1EA"), edge=2)
    p.fill(oval(184, 112, 5), INK)
    p.stroke("M116 104L160 102", INK, 8)
    p.solid(oval(156, 102, 12), ICE, edge=2, line=5)
    # and the lady
    p.solid(chunk("204,170 208,118 252,114 262,170", 14), tone("#E5604D"), edge=4)
    rider(p, 236, 86, 0.7, skin="tan", eyes=shades, hat=lady_hat, hatColour="#FBEFD8", hair="#5A2F2A")
    p.solid(chunk("290,144:3 306,78:5 316,78:5 304,146:3"), STEEL, edge=2, line=5)
    p.fill(chunk("312,90 326,140 306,142", 3), "#D6F4FF", 0.55)

    def panels():
        p.fill(box(0, 182, w, 40), blue.shade, 0.45)
        p.fill(blob("40,168 160,160 300,166 440,160 440,170 300,176 160,170 40,176"), "#FFF3DC")
        p.stroke("M190 146V204M284 146V204", blue.shade, 4.5)
        arches(p, h, ((94, 38), (368, 38)))
    p.solid(blob("10,204:0 12,168 46,140 110,132:0 190,146 290,144:0 380,138 434,154 448,180 446,204:0"), blue, edge=7, inside=panels)
    p.solid(box(258, 156, 24, 8, 4), STEEL, edge=1.5, line=4)
    lamps(p, (438, 170), (18, 172))
    p.solid(box(412, 192, 42, 14, 6), STEEL, edge=3, line=5)
    p.solid(box(4, 192, 36, 14, 6), STEEL, edge=3, line=5)
    p.save("street/cars/roadster")

    # her scarf, which the wind holds
    for i in range(4):
        a = math.tau * i / 4
        p = Picture(130, 70, 5, pivot="0.94 0.5")
        y = [35 + 11 * math.sin(a + k * 1.1) * (k / 4) for k in range(5)]
        top = " ".join(f"{120 - 27 * k},{num(y[k] - 9 - k)}" for k in range(5))
        low = " ".join(f"{120 - 27 * k},{num(y[k] + 9 + k)}" for k in reversed(range(5)))
        p.solid(blob(f"{top} {low}"), tone("#F2B33D", 0.6), edge=3)
        p.save(f"street/cars/scarf-{i + 1}")


def lady_hat(p, look):
    hat = tone(look["hatColour"], 0.6)
    p.solid(blob("-42,-22:0 -40,-60 0,-72 38,-56 42,-24:0"), hat, edge=5, inside=lambda: p.fill(box(-60, -40, 120, 14), "#E5604D"))
    p.solid(blob("-74,-8 -40,-28 10,-32 60,-24 78,-4 40,-14 -30,-14"), hat, edge=3)


# --- The money

def money_car():
    """A bank that has had enough of keeping things."""
    w, h = 560, 300
    p = car(w, h)
    violet = tone("#8C62C9", 0.55)
    # a heap behind the open flap
    for x, y in ((40, 96), (78, 84), (120, 92), (60, 70), (98, 66), (160, 94), (196, 88), (136, 70)):
        p.solid(oval(x, y, 21), GOLD, edge=4, line=5)
        p.stroke(f"M{x - 5} {y + 8}L{x + 5} {y - 6}", GOLD.shade, 5)

    def panels():
        p.fill(box(0, 214, w, 70), p.gradient(violet.top, violet.bottom))
        p.fill(box(0, 208, w, 9), INK)
        p.fill(box(0, 110, w, 14), GOLD.lit, 0.8)
        p.stroke("M330 96V260M452 150V260", GOLD.shade, 5)
        for x in range(36, 330, 42):
            p.fill(oval(x + 1, 140, 5), GOLD.shade)
            p.fill(oval(x, 138, 4), GOLD.lit)
            p.fill(oval(x + 1, 196, 5), GOLD.shade)
            p.fill(oval(x, 194, 4), GOLD.lit)
        arches(p, h, ((116, 42), (430, 42)))
    p.solid(chunk("14,104:10 336,100:8 350,52:18 426,52:22 462,138:10 528,150:28 544,190:10 542,254:8 14,254:10"), GOLD, edge=9, inside=panels)
    # the safe's door, which nobody locks
    p.solid(oval(226, 166, 38), STEEL, edge=5)
    p.solid(oval(226, 166, 24), DARKSTEEL, edge=3, line=4)
    for i in range(3):
        a = math.tau * i / 3 - 0.5
        p.stroke(f"M226 166L{num(226 + 30 * math.cos(a))} {num(166 + 30 * math.sin(a))}", INK, 11)
        p.stroke(f"M226 166L{num(226 + 30 * math.cos(a))} {num(166 + 30 * math.sin(a))}", GOLD.top, 5)
    p.solid(oval(226, 166, 8), GOLD, edge=2, line=4)
    window(p, chunk("360,72:8 420,72:10 446,136:6 360,136:6"), lambda: rider(p, 394, 116, 0.54, face=moustache, hat=top_hat, hatColour="#3F4658", hair="#C9CED8"), (370, 66, 76))
    p.glint(52, 128, 18, 0)
    p.glint(490, 164, 14, 10)
    # a crown for a figure on the bonnet
    p.solid(chunk("494,152 490,126 502,138 510,122 518,138 530,128 526,154", 2), GOLD, edge=3, line=5)
    lamps(p, (534, 184), (20, 186))
    p.solid(box(504, 240, 48, 18, 7), GOLD, edge=3, line=5)
    p.solid(box(4, 240, 38, 18, 7), GOLD, edge=3, line=5)
    p.save("street/cars/money-car")

    # the pig on its roof, which sneezes coins
    p = Picture(230, 200, LINE, pivot="0.5 0.04")
    for x in (62, 92, 138, 166):
        p.solid(box(x - 12, 150, 26, 40, 7), PINK, edge=3)
    p.solid(blob("18,112 26,62 70,32 130,30 176,50 198,92 194,138 160,166 70,168 30,150"), PINK, edge=9)
    p.solid(blob("132,50:0 126,18 150,14 166,44:0"), PINK, edge=3)
    p.solid(oval(200, 104, 22, 26), PINK, edge=4)
    p.fill(oval(194, 104, 4, 8), "#8E3A56")
    p.fill(oval(207, 104, 4, 8), "#8E3A56")
    p.fill(oval(164, 84, 7, 10), INK)
    p.fill(oval(161, 80, 2.6, 3.4), WHITE)
    p.fill(oval(150, 116, 14, 9), "#E5604D", 0.45)
    p.stroke("M168 134Q180 144 192 136", INK, 5)
    p.stroke("M20 100Q2 96 6 82Q14 72 18 84", INK, 6)
    p.solid(box(78, 27, 44, 11, 5), DARKSTEEL, edge=0, line=5)
    p.glint(62, 66, 20, -40)
    p.save("street/cars/pig")


def top_hat(p, look):
    hat = tone(look["hatColour"], 0.4)
    p.solid(chunk("-34,-30 -40,-92 36,-92 32,-30", 6), hat, edge=5, inside=lambda: p.fill(box(-60, -50, 120, 14), "#E5604D"))
    p.solid(chunk("-56,-36 54,-36 56,-24 -56,-24", 5), hat, edge=2)


def beam():
    """What a headlight does to the night."""
    p = Picture(360, 150, pivot="0.111 0.62")
    p.add('<defs><linearGradient id="beam"><stop offset="0" stop-color="#FFF0B0" stop-opacity="0.75"/><stop offset="1" stop-color="#FFF0B0" stop-opacity="0"/></linearGradient></defs>')
    p.fill("M40 50L360 0V150L40 64Z", "url(#beam)")
    light(p, 40, 57, 40, "#FFF6D0", 0.95)
    p.save("street/cars/beam")

    p = Picture(80, 80)
    light(p, 40, 40, 40, "#FF5A48", 0.9)
    p.save("street/cars/tail-light")


if __name__ == "__main__":
    for kind, (r, _, _) in WHEELS.items():
        p = Picture(2 * r + 8, 2 * r + 8, LINE)
        wheel(p, r + 4, r + 4, kind)
        p.save(f"street/cars/{kind}")
    pickup()
    bubble()
    ice_cream()
    bus()
    tractor()
    roadster()
    money_car()
    beam()
