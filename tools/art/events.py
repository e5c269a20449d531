#!/usr/bin/env python3
"""What all timed events have in common: frames, medals, hollows for their prizes, the bus stop. Their worlds are in `worlds`."""

import random

import icons
import ui
from hand import *

BRONZE = tone("#D98A52", .55)


def frame(p):
    """The window's props and corners around whatever world lies behind."""
    p.defs.append(f'<clipPath id="ring"><path clip-rule="evenodd" d="{box(0, 0, 160, 160)}{box(21, 21, 118, 118, 12)}"/></clipPath>')
    p.add('<g clip-path="url(#ring)">')
    ui.window(p)
    p.end()
    p.stroke(box(21, 21, 118, 118, 12), INK, 3.5)
    plate = chunk("3,3:19 45,3:6 45,25:5 31,27:5 27,31:5 25,45:5 3,45:6")
    dark = Tone(GREY.top, GREY.top, GREY.bottom, GREY.shade)
    for i, (turn, light) in enumerate((("", STEEL), ("translate(160 0) scale(-1 1)", dark),
                                       ("translate(0 160) scale(1 -1)", dark), ("translate(160 160) scale(-1 -1)", GREY))):
        p.group(f"plate{i + 1}", turn)
        p.solid(plate, light, edge=0 if i else 2.5)
        p.end()
    for x, y in ((16, 16), (36, 14), (14, 36)):
        for sx, sy in ((x, y), (160 - x, y), (x, 160 - y), (160 - x, 160 - y)):
            ui.bolt(p, sx, sy, 3.6)


def hollow(p):
    """Takes the colour of the ground's shade, and lets the ground shine through where it's shallow."""
    p.fill(oval(110, 96, 102, 90), p.gradient("#FFFFFF/1", "#FFFFFF/0.55"))
    p.fill(oval(113, 108, 94, 76), p.gradient("#FFFFFF/0.4", "#FFFFFF/0", "out"))


def hollow_rim(p):
    p.stroke(oval(108, 93, 104, 91), WHITE, 7, .5)
    p.stroke(oval(110, 96, 102, 90), INK, 4)


def medal(colours, stars):
    """Cut from tin; the number is how many dents it has."""
    def draw(p):
        for s in (-1, 1):
            p.solid(chunk(f"{31 + s * 3},36:0 {31 + s * 22},40:0 {31 + s * 25},64:0 {31 + s * 14},58:0 {31 + s * 5},65:0"), RED, edge=2, line=3)
        p.solid(oval(31, 27, 25), colours, edge=3.5, line=3.2)
        p.stroke(oval(31, 27, 18), colours.shade, 2, .8)
        size = (13, 6.5, 5.5)[stars - 1]
        for i in range(stars):
            p.fill(icons.star_path(31 + (i - (stars - 1) / 2) * (14, 14, 10)[stars - 1], 27, size, .5, 1), colours.shade)
    return draw


def button(p):
    """For all who are no medallists: where one would hang."""
    p.solid(oval(31, 30, 19), Tone("#8FA3D0", "#64769F", "#53648C", "#3B496C"), edge=3, line=3)
    p.fill(icons.star_path(31, 30, 10, .5, 1), "#3B496C")


def big_medal(p):
    """Its middle is left to the event."""
    ribbon = Tone("#C7B6FF", "#8E7FE0", "#6B5BC4", "#453A92")
    for s in (-1, 1):
        p.solid(chunk(f"{165 + s * 10},150:0 {165 + s * 54},150:0 {165 + s * 120},4:4 {165 + s * 58},4:4"), ribbon, edge=6, line=6,
                inside=lambda: p.stroke(f"M{165 + s * 32} 150L{165 + s * 89} 0", "#FFD257", 12))
    p.solid(oval(165, 238, 150), GOLD, edge=10, line=7)
    p.solid(oval(165, 238, 126), Tone("#7A4A14", "#B5752A", "#C98A35", "#F0BE62"), edge=4, line=5)
    p.glint(70, 146, 30)


def needed(p):
    """A tab that stands on the next row: the way there is told where it leads."""
    p.solid("M2 50V18a16 16 0 0 1 16-16h44a16 16 0 0 1 16 16v32Z", Tone("#8BD47C", "#4B9A58", "#3B8049", "#2C6438"), edge=2.5, line=3)


def plate(p):
    p.solid(box(2, 2, 60, 60, 14), Tone(*["#F1C766"] * 4), edge=0, line=0, inside=lambda: p.stroke(box(1, 4, 62, 64, 14), "#D49A38", 5))


def following(p):
    p.solid(box(2, 2, 76, 76, 17), Tone(*["#C98A2C"] * 4), edge=0)
    p.solid(box(2, 2, 76, 70, 17), Tone("#5F76B4", "#5F76B4", "#4A5D92", "#4A5D92"), edge=0, line=0,
            inside=lambda: p.stroke(box(5.5, 5.5, 69, 63, 14), "#FFD257", 5))
    p.stroke(box(2, 2, 76, 76, 17))


def confetti(p):
    """Around a medal, so that nobody's face is hit."""
    luck = random.Random(12)
    for i in range(84):
        a, r = math.radians(luck.uniform(0, 360)), luck.uniform(250, 520)
        x, y = 360 + r * .68 * math.cos(a), 505 + r * .96 * math.sin(a)
        colour = luck.choice(("#FFD257", "#F2745C", "#7DD869", "#62B2F2", "#FFFFFF", "#D79BFF"))
        p.add(f'<g transform="translate({num(x)} {num(y)}) rotate({luck.randrange(360)})">')
        if i % 5 == 0:
            p.stroke("M-14 0q7 -12 14 0t14 0", colour, 5)
        else:
            p.fill(box(-8, -5, 16, luck.choice((8, 10, 13)), 2), colour)
        p.end()


def bus_stop(p):
    """The event's icon hangs above it, and the bus stands beside it, whatever that is."""
    p.shadow(170, 348, 150, 14)
    for x in (62, 278):
        p.solid(box(x - 10, 70, 20, 278, 4), STEEL, edge=5, line=7)
        p.solid(box(x - 22, 332, 44, 18, 6), DARKSTEEL, edge=4, line=6)
    p.solid(box(12, 70, 316, 172, 20), Tone("#8E7FE0", "#4E41A0", "#372C7C", "#231B57"), edge=9, line=8)
    p.solid(box(34, 92, 272, 128, 12), Tone(*["#120E2C"] * 4), edge=0, line=6)
    for i in range(9):
        for y in (81, 231):
            p.fill(oval(36 + i * 33.5, y, 5.5), "#FFE9A0" if (i + y) % 2 else "#FFC24D")


def save(name, width, height, draw, line=4, **data):
    p = Picture(width, height, line, **data)
    draw(p)
    p.save(name)


def main():
    ui.ui("events/frame", 160, 160, frame, "52 52 52 52")
    ui.ui("events/needed", 80, 50, needed, "24 4 24 22")
    ui.ui("events/next", 80, 80, following, "26 28 24 24")
    ui.ui("events/plate", 64, 64, plate, "20 20 20 20")
    save("ui/events/hollow", 220, 192, hollow)
    save("ui/events/hollow-rim", 220, 192, hollow_rim)
    for i, colours in enumerate((GOLD, STEEL, BRONZE), 1):
        save(f"ui/events/medal-{i}", 62, 68, medal(colours, i), 3)
    save("ui/events/medal-none", 62, 68, button, 3)
    save("ui/events/medal", 330, 400, big_medal, 6)
    save("ui/events/confetti", 720, 1010, confetti)
    save("street/bus-stop", 340, 360, bus_stop, 7, pivot="0.5 0.03")


if __name__ == "__main__":
    main()
