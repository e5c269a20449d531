#!/usr/bin/env python3
"""Writes what flies past with a gift: the balloons and drones in assets/art/powerups, and the icons of power-ups.

A balloon carries its icon on a string, and bursts into rubber that the game tints. A drone's rotors and load are
pictures of their own.
"""

from hand import *
from icons import icon, star_path

SKIN = Tone("#FFE0BD", "#F9C49A", "#EDAA7C", "#C67F57")
ORANGE = tone("#F2703F", 0.5)
SILVER = Tone("#FFFFFF", "#DCE4F2", "#AEB9D2", "#77829E")


# -- icons --

def pointing_hand(p, colours):
    p.solid(blob("20,62 12,48 13,38 20,35 20,12 25,6 31,7 34,13 34,28 52,33 56,42 51,62:0"), colours, edge=3)
    p.stroke("M34 28V40M42.500 31V40M49.500 33V40", colours.shade, 2.4)


def frenzy(p):
    """Not a finger can be seen any more."""
    p.solid(star_path(30, 22, 21, 0.6, 1), YELLOW, edge=2)
    p.add('<g transform="translate(7 7) scale(0.9)">')
    pointing_hand(p, tone("#E5604D", 0.5))
    p.end()


def helmet(p):
    p.stroke("M6 30L1 26M8 17L4 11M18 7L16 1", "#FFD257", 4)
    p.solid("M9 45Q8 12 34 12T58 45Z", YELLOW, edge=4, inside=lambda: p.fill(box(29, 8, 10, 40), "#F7B234"))
    p.solid(box(3, 42, 59, 11, 5), YELLOW, edge=2.5)
    p.solid(oval(22, 30, 10), Tone("#FFFFFF", "#FFFDE8", "#FFF1A8", "#E0B64A"), edge=2)
    p.glint(44, 21, 7, 40)


def disco_ball(p):
    """Hangs at the town's only disco, which is a garage."""
    p.stroke("M32 0V10", INK, 4)

    def mirrors():
        for row in range(-3, 4):
            y = 35 + row * 8
            half = math.sqrt(max(26 ** 2 - (row * 8) ** 2, 0))
            for i in range(-3, 3):
                a, b = (math.sin(k * math.pi / 6) * half for k in (i, i + 1))
                colour = ("#F9B7E8", "#FFFFFF", "#8CE9F5", "#C9D2E6", "#BE7CEB", "#FFE58A")[(i * 5 + row * 4) % 6]
                p.fill(box(32 + a, y - 4, b - a, 8), colour)
                p.stroke(f"M{num(32 + a)} {num(y - 4)}h{num(b - a)}v8", "#77829E", 1.2)
        p.fill(oval(44, 48, 24), "#6F3CA6", 0.22)
    p.solid(oval(32, 35, 26), SILVER, edge=0, inside=mirrors)
    p.fill("M16 14Q17 22 25 23Q17 24 16 32Q15 24 7 23Q15 22 16 14Z", WHITE)


def price_tag(p):
    p.stroke("M46 16Q56 2 61 10", INK, 5)
    p.stroke("M46 16Q56 2 61 10", "#E0AE78", 2)
    p.solid(chunk("34,8:4 54,9:4 56,30:4 26,60:4 4,38:4"), GREEN, edge=3.5)
    p.fill(oval(46, 18, 4.5), INK)
    p.stroke("M37 31L22 45", WHITE, 5)
    for x, y in ((23, 34), (36, 42)):
        p.stroke(oval(x, y, 3.4), WHITE, 3.4)


def finger_on_holiday(p):
    """It has earned it."""
    pointing_hand(p, tone("#5FA8E8", 0.5))
    p.stroke("M32 57Q37 60 42 56", INK, 2.6)
    p.stroke("M11 42H57", INK, 4)
    for x in (15, 36):
        p.solid(f"M{x} 40h17v5q-1 8 -8.500 8t-8.500 -8Z", Tone("#7FC4F5", "#3E6FB5", "#2A3F78", "#1D2233"), edge=1.5, line=2.8)
    p.glint(21, 45, 4)


def clover(p):
    p.stroke("M33 34Q34 50 45 61", INK, 8)
    p.stroke("M33 34Q34 50 45 61", "#47803F", 3.6)
    for turn in (0, 90, 180, 270):
        p.add(f'<g transform="rotate({turn + 45} 32 30)">')
        p.solid("M32 30Q16 20 19 9Q22 0 32 6Q42 0 45 9Q48 20 32 30Z", GREEN, edge=2.4, line=3)
        p.stroke("M32 25V13", "#B6F09A", 2)
        p.end()


def rainbow(p):
    for i, colour in enumerate(RAINBOW[:5]):
        p.stroke(f"M{8 + i * 4.600} 46a{24 - i * 4.600} {27 - i * 4.600} 0 0 1 {48 - i * 9.200} 0", colour, 5.200)
    p.stroke("M5 46a27 30 0 0 1 54 0M28.500 46a3.500 5 0 0 1 7 0", INK, 3)
    for x in (15, 49):
        p.solid(blob(f"{x - 14},52 {x - 8},43 {x},40 {x + 8},43 {x + 14},52 {x},57"), Tone("#FFF", "#FFF", "#E3E9F1", "#B9C3D3"), edge=2)


RAINBOW = ("#F2605A", "#F9A03F", "#FFDC57", "#6CCB5F", "#52A8EC", "#A56BDB")


# -- balloons --

def balloon(colours, pattern):
    """150 by 214: the string ends in the middle of the lower edge, where the icon hangs."""
    def draw(p):
        p.stroke("M75 158Q66 176 76 190T75 214", INK, 3.6)
        p.solid(chunk("75,146:2 88,164:3 62,164:3"), colours, edge=2, line=5)
        p.solid("M75 152C36 138 10 104 10 68A65 63 0 0 1 140 68C140 104 114 138 75 152Z", colours, edge=7, inside=lambda: pattern(p))
        p.fill("M28 60Q32 32 56 24Q64 24 60 31Q42 40 38 62Q32 70 28 60Z", WHITE, 0.75)
        p.fill(oval(34, 80, 5, 6), WHITE, 0.75)
    return draw


def bangs(p):
    for x, y, r in ((84, 74, 38), (126, 124, 20), (20, 112, 16), (122, 20, 15)):
        p.fill(star_path(x, y, r, 0.55, 1), "#FFD257")
        p.fill(star_path(x, y, r * 0.55, 0.55, 1), "#FFF6D0")


def dungarees(p):
    """With a pocket for the sandwich."""
    p.fill("M0 84H150V170H0Z", "#4C8FD6")
    p.fill(box(36, 0, 15, 90) + box(99, 0, 15, 90), "#4C8FD6")
    p.stroke("M0 84H150M54 100H96V120Q75 134 54 120Z", "#2F6BB5", 4)
    for x in (43.5, 106.5):
        p.fill(oval(x, 92, 6), "#FFE58A")
        p.stroke(oval(x, 92, 6), INK, 2.6)


def mirrors(p):
    colours = ("#F9B7E8", "#E6BCFF", "#8CE9F5", "#FFFFFF", "#BE7CEB", "#C9D2E6", "#FFE58A")
    for row in range(8):
        y = 4 + row * 20
        half = math.sqrt(max(1 - ((y - 64) / 92) ** 2, 0)) * 68
        for i in range(-4, 4):
            a, b = (math.sin(k * math.pi / 8) * half for k in (i, i + 1))
            p.fill(box(75 + a, y, b - a, 20), colours[(i * 3 + row * 5) % 7])
            p.stroke(f"M{num(75 + a)} {y}h{num(b - a)}v20", "#77829E", 2)


def bargains(p):
    p.add('<g transform="rotate(-24 75 76)">')
    p.fill(box(-20, 46, 190, 58), "#FFF8DC")
    p.fill(box(-20, 52, 190, 5) + box(-20, 93, 190, 5), "#E5604D")
    p.end()
    p.stroke("M92 56L60 98", "#E5604D", 9)
    for x, y in ((58, 66), (94, 88)):
        p.stroke(oval(x, y, 8), "#E5604D", 7)


def beach(p):
    for i in range(4):
        p.fill(f"M{i * 44 - 8} 0h22Q{i * 44 + 26 - i * 8} 80 75 156Q{i * 44 - 4 - i * 8} 80 {i * 44 - 8} 0Z", "#F2FBFF", 0.85)


def clovers(p):
    for x, y, r in ((84, 72, 14), (30, 106, 8), (118, 120, 8), (124, 28, 8), (46, 22, 7)):
        leaves = "".join(oval(x + dx * r * 0.72, y + dy * r * 0.72, r * 0.74) for dx, dy in ((-1, -1), (1, -1), (-1, 1), (1, 1)))
        p.stroke(f"M{x} {y}q2 {r} {r} {r * 2}", "#47803F", r * 0.3)
        p.fill(leaves, "#47803F")
        p.fill("".join(oval(x + dx * r * 0.72 - 1, y + dy * r * 0.72 - 1.5, r * 0.56) for dx, dy in ((-1, -1), (1, -1), (-1, 1), (1, 1))), "#7DD869")


def all_colours(p):
    for i, colour in enumerate(RAINBOW):
        p.fill(f"M-10 {i * 26 - 2}Q75 {i * 26 + 22} 160 {i * 26 - 2}V170H-10Z", colour)


def burst(t):
    """White, for any colour: the bang, the scraps, and the rag that falls."""
    rubber = Tone("#FFFFFF", "#FFFFFF", "#EFEFEF", "#C8C8C8")

    def draw(p):
        if t == 2:
            p.stroke("M75 92Q62 120 78 140T70 176", INK, 3.6)
            p.solid(blob("75,104:0 52,92 40,66:0 58,74 62,50:0 76,72 96,48:0 94,74 114,70:0 98,94"), rubber, edge=4, line=5)
            return
        r = (46, 58)[t]
        if t == 0:
            p.fill(star_path(75, 78, 66, 0.6, 1), WHITE)
        for i in range(9):
            a = math.tau * i / 9 + 0.3 * t
            x, y, s = 75 + r * math.cos(a), 78 + r * math.sin(a), (17, 11)[t] * (1, 0.7, 1.2)[i % 3]
            corners = " ".join(f"{num(x + s * k * math.cos(a + turn + i * t))},{num(y + s * k * math.sin(a + turn + i * t))}:2" for turn, k in ((0, 1.2), (2, 0.8), (4, 0.9)))
            p.solid(chunk(corners), rubber, edge=2, line=4)
    return draw


# -- drones --

def eyes(p, x, y, r=9, gap=26):
    for dx in (-gap / 2, gap / 2):
        p.fill(oval(x + dx, y, r, r * 1.1), INK)
        p.fill(oval(x + dx, y, r * 0.72, r * 0.82), "#8CF5D8")
        p.fill(oval(x + dx - r * 0.2, y - r * 0.3, r * 0.25), WHITE)


def drone(shape, colours, more=None, hook="M100 96V122"):
    """200 by 124: rotors turn at 30 and 170, 30 from the top; the load hangs at the middle of the lower edge."""
    def draw(p):
        p.stroke(hook, INK, 9)
        p.stroke(hook, STEEL.top, 3)
        for side in (-1, 1):
            arm = f"M100 66Q{100 + side * 46} 66 {100 + side * 70} 46"
            p.stroke(arm, INK, 17)
            p.stroke(arm, DARKSTEEL.top, 7)
            p.solid(box(100 + side * 70 - 11, 32, 22, 24, 6), DARKSTEEL, edge=3, line=5)
        p.solid(shape, colours, edge=6, line=6, inside=more and (lambda: more(p)))
        eyes(p, 100, 66)
    return draw


def rotor(p):
    """Seen from the side; the game lets it turn."""
    p.solid(blob("4,12 24,5 50,10 76,5 96,12 76,17 50,13 24,17"), Tone("#FFFFFF", "#E3E9F2", "#B4BDCE", "#939EB3"), edge=2, line=4)
    p.solid(oval(50, 12, 6), DARKSTEEL, edge=1, line=3.5)


def main():
    for name, draw in (("touch", frenzy), ("miners", helmet), ("rush-hour", disco_ball), ("sale", price_tag),
                       ("autotap", finger_on_holiday), ("profit", clover), ("rainbow", rainbow)):
        icon("powerup-" + name, draw)

    def save(name, draw, width, height, pivot):
        p = Picture(width, height, 6, pivot=pivot)
        draw(p)
        p.save("powerups/" + name)

    for name, colours, pattern in (("touch", ORANGE, bangs), ("miners", YELLOW, dungarees), ("rush-hour", SILVER, mirrors),
                                   ("sale", GREEN, bargains), ("autotap", BLUE, beach), ("profit", GOLD, clovers),
                                   ("rainbow", RED, all_colours)):
        save("balloon-" + name, balloon(colours, pattern), 150, 214, "0.5 0.64")
    for i in range(3):
        save(f"burst-{i + 1}", burst(i), 150, 214, "0.5 0.64")

    save("drone-coins", drone(oval(100, 66, 36, 32), tone("#F2745C")), 200, 124, "0.5 0.5")
    save("drone-lorry", drone(box(48, 34, 104, 64, 16), YELLOW, lambda p: (
        p.fill(box(40, 84, 120, 20), INK), p.fill("".join(f"M{x} 84h12l-10 16h-12Z" for x in range(48, 170, 24)), "#FFD257")),
        "M74 90L100 122L126 90"), 200, 124, "0.5 0.5")
    save("drone-diamond", drone(chunk("100,30:8 148,58:8 128,98:8 72,98:8 52,58:8"), ICE, lambda p: (
        p.fill("M100 26L52 58H148Z", "#F1FCFF", 0.8), p.fill("M148 58L128 100L112 58Z", "#4AA3CF", 0.5)),
        "M84 92L78 112L90 122M116 92L122 112L110 122"), 200, 124, "0.5 0.5")
    save("drone-gold", drone(chunk("66,34:8 134,34:8 150,96:8 50,96:8"), GOLD, lambda p: p.stroke("M40 88H160", GOLD.shade, 5)), 200, 124, "0.5 0.5")
    save("drone-post", drone(box(54, 32, 92, 66, 30), tone("#5F7FD9"), lambda p: (
        p.fill(box(40, 82, 120, 30), "#F8F0E3"), p.stroke("M40 82H160", INK, 3))), 200, 124, "0.5 0.5")
    save("rotor", rotor, 100, 24, "0.5 0.5")


if __name__ == "__main__":
    main()
