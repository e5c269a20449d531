#!/usr/bin/env python3
"""Writes the industries that heat up the planets, assets/art/icons/industries: whatever they make, it smokes."""

from hand import *

SMOKE = Tone("#FFFFFF", "#E4E1E6", "#C6C0CE", "#9A92A8")
BRICK = tone("#C9695A", 0.4)
WATER = tone("#4FB3D9", 0.5)
GLASS = "#CFF1FF"
CREAM = tone("#F3E6CC", 0.5)
RUBBER = tone("#4A5068", 0.25)


def smoke(p, x, y, size, drift=1):
    """A puff that rises from a point and drifts to one side."""
    for dx, dy, r in ((0.1, -0.25, 0.32), (0.55, -0.75, 0.45), (1.2, -1.2, 0.55)):
        p.solid(oval(x + drift * dx * size, y + dy * size, r * size), SMOKE, edge=2, line=3)


def wheel(p, x, y, r):
    p.solid(oval(x, y, r), RUBBER, edge=2)
    p.solid(oval(x, y, r * 0.45), STEEL, edge=1, line=2)


def waves(p, y):
    def foam():
        for x in range(-4, 100, 16):
            p.stroke(f"M{x} {y + 10}q4 -5 8 0", "#DDF6FF", 3, 0.8)
    p.solid(blob(f"5,{y + 3}:0 17,{y - 1} 29,{y + 4} 41,{y - 1} 53,{y + 4} 65,{y - 1} 79,{y + 4} 91,{y}:0 86,{y + 17} 48,{y + 21} 10,{y + 17}"),
            WATER, edge=3, inside=foam)


def workshop(p):
    smoke(p, 28, 30, 15)
    p.solid(chunk("21,28 35,28 37,62 19,62", 2), BRICK, edge=3)
    p.solid(box(18, 25, 20, 8, 3), CREAM, edge=2)

    def bricks():
        for row, y in enumerate(range(52, 90, 9)):
            p.stroke(f"M8 {y}H90", BRICK.shade, 1.6, 0.5)
    p.solid(chunk("10,60 36,46 36,60 62,46 62,60 87,46 87,87 10,87", 3), BRICK, edge=3.5, inside=bricks)
    p.solid(box(20, 67, 15, 20, 2), DARKWOOD, edge=2, line=3)
    for x in (45, 64):
        p.solid(box(x, 66, 13, 11, 2), YELLOW, edge=1.5, line=3)


def car(p):
    smoke(p, 17, 66, 12, -0.45)
    p.solid(blob("30,52:0 38,31 50,26 64,28 76,52:0", tension=0.9), RED, edge=3)
    p.solid(chunk("38,50 43,35 53,33 53,50", 3), Tone(WHITE, GLASS, "#93D2EE", "#5FA4C8"), edge=1.5, line=3)
    p.solid(chunk("58,50 58,33 65,35 71,50", 3), Tone(WHITE, GLASS, "#93D2EE", "#5FA4C8"), edge=1.5, line=3)
    p.solid(chunk("18,50:7 82,50:9 90,60:6 90,75:5 18,75:5", 5), RED, edge=3.5)
    p.solid(oval(85, 60, 4.5), YELLOW, edge=1, line=2.6)
    p.solid(box(10, 68, 11, 6, 2), STEEL, edge=1, line=2.6)
    wheel(p, 34, 76, 11)
    wheel(p, 72, 76, 11)


def cow(p):
    smoke(p, 70, 36, 14)
    for x in (26, 37, 58, 68):
        p.solid(box(x, 66, 9, 22, 2), CREAM, edge=2, line=3)
    p.stroke("M18 50Q8 56 11 72", INK, 4)
    p.fill(oval(11, 74, 4), INK)

    def patches():
        p.fill(oval(34, 46, 12, 9), "#5A4A55")
        p.fill(oval(56, 68, 9, 8), "#5A4A55")
    p.solid(blob("16,48 26,39 50,40 74,42 78,58 72,73 44,76 20,72"), CREAM, edge=3.5, inside=patches)
    p.solid(oval(44, 77, 9, 5.5), tone("#F29BA6"), edge=1.5, line=3)
    p.solid(blob("60,32 52,31 55,39"), CREAM, edge=1, line=3)
    p.solid(blob("83,30 92,29 88,38"), CREAM, edge=1, line=3)
    p.solid(blob("60,32 72,26 84,32 85,48 88,57 79,64 65,64 57,57 60,46"), CREAM, edge=3)
    p.solid(oval(72.5, 57, 14, 8.5), tone("#F2A9A6"), edge=2, line=3)
    for x in (67, 78):
        p.fill(oval(x, 56, 2.2), INK)
        p.fill(oval(x, 43, 2.8), INK)


def steamer(p):
    smoke(p, 48, 25, 14)
    p.solid(chunk("40,24 56,24 56,48 40,48", 2), RED, edge=2.5)
    p.fill(box(41, 30, 14, 6), WHITE)
    p.solid(box(27, 43, 46, 19, 3), CREAM, edge=3)
    for x in (37, 50, 63):
        p.solid(oval(x, 52, 4), BLUE, edge=1, line=2.6)
    p.solid(chunk("9,58:3 90,56:3 78,82:8 22,82:8", 4), tone("#43598F", 0.35), edge=3.5)
    waves(p, 72)


def plane(p):
    smoke(p, 25, 62, 11, -0.8)
    p.solid(chunk("14,30 25,30 36,48 20,52", 3), YELLOW, edge=2.5)
    p.solid(blob("14,46:0 40,38 66,36 84,44 85,54 70,62 42,62"), RED, edge=3.5)
    p.solid(blob("50,39 56,29 66,29 73,38"), Tone(WHITE, GLASS, "#93D2EE", "#5FA4C8"), edge=1.5, line=3)
    p.solid(chunk("40,53 63,53 48,77 31,77", 5), YELLOW, edge=3)
    p.solid(oval(88, 49, 4, 21), STEEL, edge=1.5, line=3)
    p.solid(oval(86, 49, 5), DARKSTEEL, edge=1, line=3)
    p.glint(31, 47, 7, 0)


def power_plant(p):
    smoke(p, 25, 35, 13)
    smoke(p, 62, 28, 13)
    for x, y, w in ((27, 34, 17), (64, 26, 21)):
        p.solid(f"M{x - w * 0.72} {y}H{x + w * 0.72}Q{x + w * 0.45} 58 {x + w} 87H{x - w}Q{x - w * 0.45} 58 {x - w * 0.72} {y}Z", CREAM, edge=3.5)
        p.stroke(f"M{x - w * 0.66} {y + 9}H{x + w * 0.66}", "#DD5545", 5)
    p.solid(box(33, 66, 30, 21, 3), STEEL, edge=3)
    p.solid(chunk("50,67 41,78 47,78 44,86 55,75 49,75", 1), YELLOW, edge=0, line=2.2)


def dump_truck(p):
    smoke(p, 68, 29, 12)
    p.solid(box(65, 27, 6, 20, 2), DARKSTEEL, edge=1.5, line=3)
    p.solid(blob("14,40 24,25 37,30 49,23 61,38 56,44 18,44"), tone("#8A7568"), edge=3)
    p.solid(chunk("6,38 66,38 58,65 17,65", 4), YELLOW, edge=3.5)
    for x in (24, 37, 50):
        p.stroke(f"M{x} 44V60", YELLOW.shade, 3, 0.7)
    p.solid(chunk("63,44 81,44 91,59 91,72 63,72", 4), YELLOW, edge=3)
    p.solid(chunk("70,49 79,49 85,59 70,59", 2), Tone(WHITE, GLASS, "#93D2EE", "#5FA4C8"), edge=1, line=3)
    p.solid(box(12, 64, 77, 9, 3), DARKSTEEL, edge=2)
    wheel(p, 29, 74, 15)
    wheel(p, 73, 74, 15)


def skyscraper(p):
    smoke(p, 62, 21, 12)
    p.stroke("M40 4V18", INK, 4)
    p.fill(oval(40, 5, 3.4), "#F2745C")
    p.solid(box(57, 17, 10, 22, 2), BRICK, edge=2, line=3)
    p.solid(box(8, 46, 30, 42, 3), PURPLE, edge=3)
    p.solid(box(62, 38, 26, 50, 3), tone("#3FB6A0"), edge=3)
    p.solid(chunk("28,20:3 40,12:3 58,20:3 58,88:3 28,88:3"), BLUE, edge=3.5)
    for x, top, columns in ((33, 28, 3), (14, 54, 2), (68, 46, 2)):
        for row in range(int((82 - top) / 10)):
            for column in range(columns):
                lit = (row * 3 + column * 2 + x) % 5 != 0
                p.fill(box(x + column * 8, top + row * 10, 5, 6, 1), "#FFE9A0" if lit else "#33507F")


def ocean_liner(p):
    for x in (27, 47, 67):
        smoke(p, x, 24, 10)
    for x in (27, 47, 67):
        p.solid(chunk(f"{x - 6},23 {x + 6},23 {x + 4},42 {x - 8},42", 2), RED, edge=2, line=3)
        p.fill(box(x - 5, 28, 10, 4), INK)
    p.solid(box(20, 38, 56, 11, 3), WHITE_PAINT, edge=2)
    p.solid(box(13, 46, 69, 13, 3), WHITE_PAINT, edge=2)
    for x in range(20, 80, 8):
        p.fill(oval(x, 53, 2.2), "#2F6BB5")
    for x in range(27, 74, 8):
        p.fill(box(x - 2, 41, 4, 4, 1), "#2F6BB5")
    p.solid(chunk("4,56:3 94,55:3 80,84:8 18,84:8", 4), tone("#39415C", 0.3), edge=3.5)
    p.stroke("M13 65H85", GOLD.top, 3)
    waves(p, 74)


WHITE_PAINT = Tone(WHITE, "#F8F6F2", "#DDDCE6", "#A8A8BE")


def rocket(p):
    p.add('<g transform="rotate(42 48 48)">')
    smoke(p, 40, 104, 13, -0.5)
    smoke(p, 56, 104, 13, 0.5)
    p.solid(blob("37,74:0 34,88 41,86 48,101:0 55,86 62,88 59,74:0"), Tone("#FFF0A8", "#FFC648", "#F2745C", "#DD5545"), edge=2, line=3)
    p.solid(chunk("32,50 18,72 20,80 36,72", 4), RED, edge=2.5)
    p.solid(chunk("64,50 78,72 76,80 60,72", 4), RED, edge=2.5)

    def nose():
        p.fill(box(20, -8, 60, 28), RED.top)
    p.solid("M48 -4Q68 16 66 46Q66 64 60 76H36Q30 64 30 46Q28 16 48 -4Z", WHITE_PAINT, edge=3.5, inside=nose)
    p.solid(oval(48, 38, 9), BLUE, edge=2)
    p.stroke("M48 58V78", INK, 4)
    p.end()


def halo(p):
    p.solid(oval(48, 50, 45), Tone("#FFF7DC", "#FFE08A", "#FFC04A", "#D98E22"), edge=3, line=3)


def blaze(p):
    p.solid(blob("10,88 4,62 12,38 17,50 24,16:2 35,34 48,2:2 61,34 73,14:2 79,50 85,36 92,62 86,88 48,95"),
            Tone("#FFE08A", "#FF9A4A", "#F2604C", "#B8363C"), edge=3, line=3)
    p.fill(blob("22,86 18,66 28,50 34,60 48,28 62,60 69,50 78,66 74,86 48,92"), "#FFD257", 0.8)


# An industry grows from one to many, until the sky glows: what lies behind, and who stands where, from back to front,
# with their size.
GENERATIONS = (
    (None, ((0, 0, 1),)),
    (None, ((0, 0, 0.64), (23, 25, 0.76))),
    (None, ((0, 2, 0.56), (43, 2, 0.56), (15, 29, 0.7))),
    (halo, ((2, 10, 0.5), (46, 10, 0.5), (17, 33, 0.64))),
    (blaze, ((2, 20, 0.5), (46, 20, 0.5), (17, 38, 0.6))))


def main():
    for draw in (workshop, car, cow, steamer, plane, power_plant, dump_truck, skyscraper, ocean_liner, rocket):
        for number, (backdrop, places) in enumerate(GENERATIONS, 1):
            p = Picture(96, 96, 4)
            if backdrop:
                backdrop(p)
            for x, y, size in places:
                p.add(f'<g transform="translate({x} {y}) scale({size})">')
                draw(p)
                p.end()
            p.save(f"icons/industries/{draw.__name__.replace('_', '-')}-{number}")


if __name__ == "__main__":
    main()
