#!/usr/bin/env python3
"""Writes the small games, assets/art/games: the slope that the company car rolls down, the ramp, the sea behind it and
what floats there, and the court of the paddle game.

A picture's unit is a hundredth of the game's, as everywhere in the world. Road, turf and earth lie along the slope, and
repeat; the sky and the far shore are those of the planet of beaches.
"""

import random

from hand import *
from scenery import speckles

# The road, seen from its first lane's middle, as assets/templates/games/CarGame.json has it.
NEAR, FAR, DIVIDER = -0.75, 2.55, 0.9
SLOPE, RISE = math.radians(-38), math.radians(15)
LOWER_END = 38.01, -21.48
RAMP_AT, TURN = 4, 25  # where the ramp begins below that point, and the degrees it turns a unit

ASPHALT = tone("#7E87A0", 0.3)
TURF = tone("#7DB84E", 0.5)
SEA, DEEP_SEA, FOAM = "#3FA5CF", "#16497E", "#F1FCFF"


def picture(name, w, h, draw, line=5, **data):
    p = Picture(w, h, line, **data)
    draw(p)
    p.save("games/" + name)


# --- The slope, in pieces ten units long

def kerb(p, y, h):
    for i in range(10):
        p.fill(box(i * 100, y, 100, h), "#E5604D" if i % 2 else "#FFF7EA")
    p.fill(box(0, y, 1000, h * 0.25), WHITE, 0.35)
    p.fill(box(0, y + h * 0.75, 1000, h * 0.25), INK, 0.25)


def road(p):
    h = round((FAR - NEAR) * 100)
    p.fill(box(0, 0, 1000, h), p.gradient(ASPHALT.bottom, ASPHALT.top))
    rnd = random.Random(4)
    for _ in range(26):
        x, y = rnd.uniform(40, 900), rnd.uniform(50, h - 60)
        p.fill(box(x, y, rnd.uniform(30, 120), 5, 3), rnd.choice((WHITE, INK)), 0.1)
    # An old patch, and the bolt that somebody's car left here.
    p.fill(chunk("610,214 720,208 730,264 604,268", 8), ASPHALT.shade, 0.35)
    p.fill(oval(300, 96, 7), STEEL.top)
    middle = (FAR - DIVIDER) * 100
    for x in (50, 550):
        p.fill(box(x, middle - 7, 270, 14, 6), "#FFF7EA", 0.92)
    kerb(p, 0, 22)
    kerb(p, h - 28, 28)


def turf_near(p):
    """Hangs over the earth."""
    low = " ".join(f"{x},{num(46 + 18 * math.sin(x / 1000 * math.tau * 4) + 9 * math.sin(x / 1000 * math.tau * 9))}"
                   for x in range(1000, -1, -25))
    p.fill(f"M0 0H1000L" + "L".join(low.split()) + "Z", TURF.shade)
    p.add('<g transform="translate(0 -14)">')
    p.fill(f"M0 0H1000L" + "L".join(low.split()) + "Z", p.gradient(TURF.top, TURF.bottom))
    p.end()


def turf_far(p):
    """Grows behind the road, against the sky."""
    top = " ".join(f"{x},{num(34 + 12 * math.sin(x / 1000 * math.tau * 3) + 8 * math.sin(x / 1000 * math.tau * 11))}"
                   for x in range(0, 1001, 20))
    p.fill("M0 140L" + "L".join(top.split()) + "L1000 140Z", p.gradient(TURF.lit, TURF.bottom))
    rnd = random.Random(8)
    for _ in range(34):
        x, y = rnd.uniform(12, 980), rnd.uniform(66, 124)
        p.stroke(f"M{num(x)} {num(y)}l-6 -18M{num(x + 5)} {num(y)}l5 -15", TURF.shade, 5, 0.7)
    for x, colour in ((130, "#FFF7EA"), (410, "#FFD257"), (700, "#FF9EBB"), (890, "#FFF7EA")):
        p.fill(oval(x, 84, 9), colour)
        p.fill(oval(x, 84, 3.5), GOLD.shade)


def earth(p):
    """Pale, for each background gives it a colour of its own."""
    p.fill(box(0, 0, 1000, 1000), "#FFFFFF")
    rnd = random.Random(15)
    for _ in range(46):
        x, y, r = rnd.uniform(40, 940), rnd.uniform(30, 960), rnd.uniform(8, 34)
        x, y = min(max(x, r + 6), 994 - r), min(max(y, r + 6), 994 - r)
        p.fill(oval(x + 3, y + 4, r, r * 0.7), "#B9A79C")
        p.fill(oval(x, y, r, r * 0.7), "#E3D6CC")
    # Who has been here before.
    p.add('<g transform="translate(660 640) rotate(-24)">')
    p.stroke("M0 0H170M40 -34Q52 0 40 34M78 -40Q92 0 78 40M116 -34Q130 0 116 34", "#F7F0E8", 16)
    p.fill(blob("170,-30 214,-34 240,-10 236,20 200,32 172,22"), "#F7F0E8")
    p.fill(oval(208, -8, 8), "#A8958A")
    p.end()


# --- The ramp, the cliff it stands on, the sea

def on_road(s, across):
    """A point of the road, `s` below the lower end of the slope, as the car drives it."""
    x, y = LOWER_END
    flat = min(s, RAMP_AT)
    x, y, angle = x + flat * math.cos(SLOPE), y + flat * math.sin(SLOPE), SLOPE
    rest, step = s - flat, 0.02
    while rest > 0:
        angle = min(RISE, angle + math.radians(TURN) * step)
        x, y, rest = x + step * math.cos(angle), y + step * math.sin(angle), rest - step
    return x - math.sin(angle) * across, y + math.cos(angle) * across


TAKE_OFF = 15.1


def ramp(p):
    left, top = 39.5, -17

    def at(x, y):
        return (x - left) * 100, (top - y) * 100

    def edge(across, start=RAMP_AT, end=TAKE_OFF, steps=40):
        return [at(*on_road(start + (end - start) * i / steps, across)) for i in range(steps + 1)]

    def join(points):
        return "M" + "L".join(f"{num(x)} {num(y)}" for x, y in points) + "Z"

    # Behind the bend both edges would cross: there the far one is a corner.
    far = [at(*on_road(RAMP_AT, FAR))]
    (ax, ay), (bx, by) = on_road(TAKE_OFF, FAR), on_road(RAMP_AT, FAR)
    t = ((bx - ax) * math.sin(SLOPE) - (by - ay) * math.cos(SLOPE)) / (math.cos(RISE) * math.sin(SLOPE) - math.sin(RISE) * math.cos(SLOPE))
    corner = ax + t * math.cos(RISE), ay + t * math.sin(RISE)
    far += [at(*corner), at(ax, ay)]
    near = edge(NEAR)
    ground = (top + 25.6) * 100
    # trestles
    for s in (8.2, 10.6, 13.0, 14.8):
        x, y = at(*on_road(s, NEAR))
        p.solid(box(x - 13, y, 26, ground - y + 40, 4), DARKWOOD, edge=4)
    x1, y1 = at(*on_road(8.2, NEAR))
    x2, y2 = at(*on_road(13.0, NEAR))
    p.stroke(f"M{num(x1)} {num(ground)}L{num(x2)} {num(y2 + 50)}", INK, 26)
    p.stroke(f"M{num(x1)} {num(ground)}L{num(x2)} {num(y2 + 50)}", WOOD.bottom, 15)

    def planks():
        for i in range(40):
            s = RAMP_AT + i * 0.45
            (ax, ay), (bx, by) = at(*on_road(s, NEAR)), at(*on_road(s, FAR + 0.4))
            if s > 6.3 or s < RAMP_AT + 0.1:
                p.stroke(f"M{num(ax)} {num(ay)}L{num(bx)} {num(by)}", WOOD.shade, 4, 0.75)
        # arrows that say: up!
        for s in (8.4, 10.2, 12.0):
            tip, low, high = at(*on_road(s + 1.1, DIVIDER)), at(*on_road(s, 0.0)), at(*on_road(s, 1.8))
            p.stroke(f"M{num(low[0])} {num(low[1])}L{num(tip[0])} {num(tip[1])}L{num(high[0])} {num(high[1])}", "#FFF7EA", 34)
        # The last planks are a chequered flag.
        for i in range(2):
            for j in range(6):
                a, b = NEAR + 0.55 * j, NEAR + 0.55 * (j + 1)
                s = TAKE_OFF - 1.0 + i * 0.5
                p.fill(join([at(*on_road(s, a)), at(*on_road(s + 0.5, a)), at(*on_road(s + 0.5, b)), at(*on_road(s, b))]),
                       "#FFF7EA" if (i + j) % 2 else INK)
    p.solid(join(near + far[::-1]), WOOD, edge=7, inside=planks)
    # its side
    side = near + [(x, y + 42) for x, y in reversed(near)]
    p.solid(join(side), tone("#E5604D", 0.4), edge=5)
    # a flag on each corner
    for across in (FAR - 0.1, NEAR + 0.1):
        x, y = at(*on_road(TAKE_OFF - 0.2, across))
        p.solid(box(x - 6, y - 150, 12, 152, 4), STEEL, edge=3)
        p.solid(blob(f"{x - 4},{y - 148}:0 {x - 50},{y - 138} {x - 92},{y - 146}:0 {x - 74},{y - 120} {x - 90},{y - 96}:0 {x - 48},{y - 92} {x - 4},{y - 98}:0"), YELLOW, edge=4)


def cliff(p):
    """Ends the land. To the left it fades into the earth."""
    stone = tone("#A87850", 0.35)
    shape = chunk("0,0:0 372,4:20 402,70 388,190 430,320 410,470 470,640 452,860 520,1100 500,1400 570,1700 560,2100:0 0,2100:0", 18)
    p.defs.append('<linearGradient id="fade"><stop offset="0" stop-color="#FFF" stop-opacity="0"/><stop offset="0.35" stop-color="#FFF"/></linearGradient>'
                  '<mask id="land" maskUnits="userSpaceOnUse" x="0" y="0" width="600" height="2100"><rect width="600" height="2100" fill="url(#fade)"/></mask>')
    p.add('<g mask="url(#land)">')

    def faces():
        for d in ("330,0 402,70 388,190 340,240 300,120", "388,190 430,320 410,470 350,420 340,240",
                  "410,470 470,640 452,860 380,760 350,420", "452,860 520,1100 500,1400 420,1240 380,760",
                  "500,1400 570,1700 560,2100 470,2100 420,1240"):
            p.fill(chunk(d, 8), stone.shade, 0.55)
        for x, y, w in ((120, 260, 130), (210, 620, 110), (170, 980, 150), (300, 1500, 110)):
            p.stroke(f"M{x} {y}l{w} 24l-30 46", stone.shade, 7, 0.7)
    p.solid(shape, stone, edge=9, inside=faces)
    p.end()
    p.fill(blob("60,0:0 372,-6 408,30 396,66 372,40 344,84 316,38 286,66 250,34 210,60 170,30 130,46 96,26 60,30:0"), p.gradient(TURF.top, TURF.bottom))


def sea(p):
    """Before everything that sinks in it."""
    w, h, top = 2000, 1700, 60
    line = [(x, top + 16 * math.sin(x / w * math.tau * 5) + 9 * math.sin(x / w * math.tau * 8 + 1)) for x in range(0, w + 1, 20)]
    wave = "L".join(f"{x} {num(y)}" for x, y in line)
    p.fill(f"M0 {h}L{wave}L{w} {h}Z", p.gradient(SEA + "/0.82", DEEP_SEA + "/0.98"))
    p.stroke("M" + wave, FOAM, 15, 0.95)
    lower = "L".join(f"{x} {num(y + 34)}" for x, y in line)
    p.stroke("M" + lower, FOAM, 6, 0.35)
    for x, y, s, colour in ((340, 420, 1.0, "#F2B33D"), (430, 470, 0.7, "#F2B33D"), (1260, 330, 0.8, "#F2745C"), (1560, 760, 1.5, "#2C5F96"), (760, 980, 1.2, "#2C5F96")):
        p.add(f'<g transform="translate({x} {y}) scale({s})" opacity="0.75">')
        p.fill(blob("0,0:0 34,-26 84,-18 108,0:0 84,18 34,26"), colour)
        p.fill(chunk("8,0 -30,-24 -22,0 -30,24", 4), colour)
        p.fill(oval(86, -4, 4), DEEP)
        p.end()
    # A cart that once took the bend too fast.
    p.add('<g transform="translate(1010 620) rotate(24)" opacity="0.5">')
    p.fill(chunk("0,0 130,0 108,76 22,76", 8), "#1B3C66")
    p.fill(oval(34, 90, 18) + oval(98, 90, 18), "#1B3C66")
    p.end()


def waves(p):
    """Farther out; the game lays several of them behind each other."""
    w, h = 1000, 420
    line = [(x, 34 + 13 * math.sin(x / w * math.tau * 4) + 6 * math.sin(x / w * math.tau * 7 + 2)) for x in range(0, w + 1, 20)]
    wave = "L".join(f"{x} {num(y)}" for x, y in line)
    p.fill(f"M0 {h}L{wave}L{w} {h}Z", p.gradient("#6CC6E0", "#3E9ECB"))
    p.stroke("M" + wave, FOAM, 9, 0.8)
    for x, y in ((120, 110), (420, 160), (760, 100), (880, 210), (250, 240)):
        p.fill(box(x, y, 90, 8, 4), FOAM, 0.4)


# --- What stands and lies there

def sign(p, board=PAPER):
    p.solid(box(151, 150, 18, 480, 6), WOOD, edge=4)
    p.solid(chunk("14,20 306,14 310,150 10,156", 14), board, edge=7, inside=lambda: p.fill(box(0, 128, 320, 40), "#E5604D"))
    for x in (34, 286):
        p.fill(oval(x, 40, 6), STEEL.shade)
    # the buoy, and a crab that has come up to watch
    p.solid(blob("84,640 96,586 160,566 224,586 236,640 210,676 110,676"), tone("#E5604D", 0.5), edge=7, inside=lambda: p.fill(box(60, 608, 200, 26), "#FFF7EA"))


def trophy(p):
    p.stroke("M34 30Q4 30 14 58Q22 76 44 72M106 30Q136 30 126 58Q118 76 96 72", INK, 20)
    p.stroke("M34 30Q4 30 14 58Q22 76 44 72M106 30Q136 30 126 58Q118 76 96 72", GOLD.bottom, 9)
    p.solid(chunk("30,12:6 110,12:6 100,74:24 84,94:6 56,94:6 40,74:24", 8), GOLD, edge=6)
    p.solid(box(42, 92, 56, 22, 5), DARKWOOD, edge=3)
    p.glint(52, 34, 14, -70)


def seagull(p):
    """It sits on every sign, and doesn't mind."""
    p.solid(blob("20,60:0 44,34 84,34 104,18 122,22 122,40 104,62 72,74 40,72"), tone("#F7F3EC", 0.5), edge=4)
    p.solid(blob("16,52:0 48,40 82,46 66,62 34,64"), STEEL, edge=3)
    p.solid("M120 26L144 34L120 40Z", GOLD, edge=0, line=4)
    p.fill(oval(112, 28, 3.5), INK)
    p.stroke("M66 74V90M80 72V90", GOLD.shade, 5)


def boost(p):
    """A plate of arrows: over it!"""
    p.solid(chunk("34,8 262,8 232,112 4,112", 16), tone("#3E9C4F", 0.5), edge=6)
    for x in (40, 104, 168):
        p.stroke(f"M{x + 14} 30L{x + 54} 60L{x + 2} 92", "#FFF0A8", 20)
        p.stroke(f"M{x + 14} 30L{x + 54} 60L{x + 2} 92", WHITE, 8)


def ice(p):
    """A puddle that nobody warned the car of, and who is frozen into it."""
    p.solid(blob("10,70 30,34 86,22 128,8 190,20 240,26 270,58 250,92 196,100 140,118 80,104 34,104"), ICE, edge=8)
    p.fill(blob("104,66:0 124,50 156,50 174,64:0 156,78 124,78"), "#F2A05C", 0.7)
    p.fill(chunk("108,64 86,50 90,78", 3), "#F2A05C", 0.7)
    p.fill(oval(158, 61, 4), INK)
    p.stroke("M52 64l24 -16M200 44l26 14l-6 18M70 90l22 -8", WHITE, 6)
    p.glint(210, 34, 16, 10)


def duck(p):
    """What floats where a car went down."""
    p.solid(blob("58,96 40,62 62,44 92,58 118,56 122,24 150,8 182,20 190,50 176,70 186,96 160,124 84,124"), YELLOW, edge=7)
    p.solid(blob("74,84 96,72 128,80 118,104 88,106"), tone("#F2A93D", 0.5), edge=4)
    p.solid(blob("186,38:0 214,36 222,46 208,56 186,56:0"), tone("#E8743B"), edge=2)
    p.fill(oval(164, 36, 7, 9), INK)
    p.fill(oval(161.5, 32, 2.6), WHITE)
    # the driver's hat
    p.solid(blob("112,16:0 116,-8 150,-18 178,-8 184,14:0 150,8"), tone("#4C6FB5"), edge=4)
    p.solid(blob("20,120 60,104 130,100 200,104 240,120 200,142 130,148 60,142"), tone("#F7F3EC", 0.5), edge=6, inside=lambda: [
        p.fill(box(x, 90, 34, 70), "#E5604D") for x in (48, 126, 200)])


def speed_line(p):
    p.fill(box(0, 0, 300, 8, 4), p.gradient("#FFFFFF/0", "#FFFFFF/0.85", "right"))


def drop(p):
    p.fill(blob("20,2 34,24 32,40 20,46 8,40 6,24"), "#8FD6F0")
    p.fill(oval(15, 28, 4, 7), WHITE, 0.9)


def flame(p):
    """Out of the exhaust. It points where the car comes from."""
    p.fill(blob("100,30:0 70,6 40,16 2,30:0 40,46 70,54"), "#F5843D")
    p.fill(blob("100,30:0 76,16 54,22 30,30:0 54,40 76,44"), "#FFD257")


def horn(p):
    p.solid(blob("4,34 8,22 20,20 26,28 26,40 20,48 8,46"), tone("#E5604D"), edge=3)
    p.solid("M24 30L44 24L58 8Q62 34 58 58L44 44L24 38Z", GOLD, edge=3)
    p.glint(50, 24, 6, -60)


# --- The paddle game: chalk on the shift board, played with a coin and two planks

CHALK = "#F4EBDD"


def court(p):
    """The frame's inner edge is where the coin bounces."""
    def slate():
        p.fill(box(0, 0, 1060, 1880), p.gradient("#47566F", "#35425C"))
        rnd = random.Random(3)
        for _ in range(30):
            x, y = rnd.uniform(0, 900), rnd.uniform(0, 1800)
            p.stroke(f"M{num(x)} {num(y)}q60 {num(rnd.uniform(-40, 40))} {num(rnd.uniform(90, 160))} 0", WHITE, 26, 0.025)
    p.solid(box(4, 4, 1052, 1872, 26), WOOD, edge=7, line=8)
    for y in (310, 700, 1180, 1570):
        p.stroke(f"M17 {y}v90M1043 {y + 60}v70", WOOD.shade, 4, 0.7)
    p.solid(box(30, 30, 1000, 1820, 8), BLUE, edge=0, line=8, inside=slate)
    for x in (19, 1041):
        for y in (19, 1861):
            p.solid(oval(x, y, 9), STEEL, edge=3, line=4)
    for i in range(17):
        p.fill(box(60 + i * 57, 936, 34, 9, 4), CHALK, 0.75)
    p.stroke(oval(530, 940, 130), CHALK, 7, 0.5)
    for y, way in ((30, 1), (1850, -1)):  # each player's end
        p.stroke(f"M290 {y + 6 * way}v{214 * way}q0 {30 * way} 30 {30 * way}h420q30 0 30 {-30 * way}v{-214 * way}", CHALK, 7, 0.5)
    # How the last games went, and who kept the score.
    p.stroke("M90 1060v70M116 1056v74M142 1062v70M168 1058v72M78 1116L184 1072M214 1060v70", CHALK, 7, 0.45)
    p.stroke("M90 760v70M116 756v74", CHALK, 7, 0.45)
    p.stroke("M842 1150q-14 -40 -4 -92l30 26q24 -8 48 0l30 -26q10 52 -4 92q-50 34 -100 0M872 1116v8M912 1116v8M884 1138q8 8 16 0"
             "M832 1128l-34 -6M832 1142l-34 8M952 1128l34 -6M952 1142l34 8", CHALK, 6, 0.45)


def squeezed(p, w, h, draw):
    """Draws w by h units into the whole picture, for the game stretches it to that again."""
    p.add(f'<g transform="scale({100 / w:.4f} {100 / h:.4f})">')
    draw()
    p.end()


def paddle(p, colours):
    def plank():
        p.solid(box(3, 3, 214, 39, 13), colours, edge=5, line=6,
                inside=lambda: p.stroke("M62 17H112M126 27H160M74 30H94", colours.shade, 3, 0.6))
        for x in (3, 181):
            p.solid(box(x, 3, 36, 39, 12), DARKSTEEL, edge=4, line=6)
            p.fill(oval(x + 18, 22, 4.5), STEEL.lit)
    squeezed(p, 220, 45, plank)


def paddle_mark(p):
    """Between two of these the coin makes the plank longer."""
    squeezed(p, 20, 68, lambda: p.solid(box(3, 3, 14, 62, 7), GREEN, edge=3, line=5))


def puck(p):
    place(p, "icons/coin", 50, 50, 100 / 64)


if __name__ == "__main__":
    picture("road", 1000, 330, road, scale=0.8)
    picture("turf-near", 1000, 90, turf_near, scale=0.8, pivot="0.5 1")
    picture("turf-far", 1000, 140, turf_far, scale=0.8, pivot="0.5 0")
    picture("earth", 1000, 1000, earth, scale=0.5)
    picture("ramp", 1350, 1000, ramp, line=7, pivot="0 1")
    picture("cliff", 600, 2100, cliff, line=7, scale=0.6, pivot="0 1")
    picture("sea", 2000, 1700, sea, scale=0.6, pivot="0 0.965")
    picture("waves", 1000, 420, waves, scale=0.6, pivot="0.5 0.92")
    picture("sign", 320, 690, sign, line=6, pivot="0.5 0.07")
    picture("sign-record", 320, 690, lambda p: sign(p, GOLD), line=6, pivot="0.5 0.07")
    picture("trophy", 140, 120, trophy, pivot="0.5 0.05")
    picture("seagull", 150, 94, seagull, pivot="0.5 0.04")
    picture("boost", 266, 120, boost)
    picture("ice", 280, 126, ice)
    picture("duck", 260, 170, duck, pivot="0.5 0.3")
    picture("speed-line", 300, 8, speed_line)
    picture("drop", 40, 48, drop)
    picture("flame", 104, 60, flame, pivot="1 0.5")
    picture("court", 1060, 1880, court, scale=0.7)
    picture("paddle", 100, 100, lambda p: paddle(p, WOOD), scale=2)
    picture("paddle-red", 100, 100, lambda p: paddle(p, RED), scale=2)
    picture("paddle-mark", 100, 100, paddle_mark)
    picture("puck", 100, 100, puck)
    icon = Picture(64, 64, 3)
    horn(icon)
    icon.save("icons/horn")
    print("take-off at", [round(v, 3) for v in on_road(TAKE_OFF, 0)])
