#!/usr/bin/env python3
"""Writes the time warps, assets/art/icons/warp-*: a hole in time, and what fell into it. The more time, the larger."""

from hand import *

CREAM = Tone("#FFFFFF", "#FFFDF7", "#F0E8DA", "#C3B9AC")
NIGHT = Tone("#8C9BE8", "#5566BE", "#3F4E9E", "#2B356F")


def hole(p, colours, turn):
    """Three arms that wind inwards."""
    def arms():
        for arm in range(3):
            d = "M"
            for step in range(15):
                angle, r = math.radians(turn + arm * 120 + step * 17), 46 - step * 2.8
                d += f"{num(48 + r * math.cos(angle))} {num(48 + r * math.sin(angle))}" + ("L" if step < 14 else "")
            p.stroke(d, colours.lit, 5, alpha=0.75)
    p.solid(oval(48, 48, 44), colours, edge=4, inside=arms)
    for x, y in ((20, 26), (78, 32), (70, 77), (24, 74)):
        p.fill(oval(x, y, 2.2), WHITE)


def egg_timer(p):
    hole(p, BLUE, 0)
    glass = "M33 24H63Q63 40 52 48Q63 56 63 72H33Q33 56 44 48Q33 40 33 24Z"

    def sand():
        p.fill("M30 34H66V40L48 50L30 40Z", "#F5A93A")
        p.fill("M30 74V68Q48 54 66 68V74Z", "#F5A93A")
        p.stroke("M48 48V66", "#F5A93A", 2.6)
    p.solid(glass, Tone("#FFFFFF", "#E7F7FF", "#C9E6F7", "#7FA9CF"), edge=3, inside=sand)
    p.solid(box(27, 17, 42, 9, 4), WOOD, edge=2)
    p.solid(box(27, 70, 42, 9, 4), WOOD, edge=2)


def alarm_clock(p):
    hole(p, tone("#33BF9F"), 40)
    p.stroke("M33 72L27 80M63 72L69 80", INK, 6)
    for x, turn in ((31, -38), (65, 38)):
        p.add(f'<g transform="rotate({turn} {x} 27)">')
        p.solid(f"M{x - 11} 30Q{x - 11} 18 {x} 18Q{x + 11} 18 {x + 11} 30Z", YELLOW, edge=2)
        p.end()
    p.solid(oval(48, 51, 25), RED, edge=3.5)
    p.solid(oval(48, 51, 17.5), PAPER, edge=0, line=3)
    p.stroke("M48 40V51L56 55", INK, 4.4)


def sun_and_moon(p):
    hole(p, YELLOW, 80)
    for ray in range(5):
        angle = math.radians(112 + ray * 34)
        p.stroke(f"M{num(48 + 27 * math.cos(angle))} {num(48 + 27 * math.sin(angle))}"
                 f"L{num(48 + 36 * math.cos(angle))} {num(48 + 36 * math.sin(angle))}", "#C77D1E", 5)

    def night():
        p.fill("M48 0H96V96H48Z", p.gradient("#5566BE", "#3F4E9E"))
        for x, y in ((58, 38), (64, 52), (55, 61)):
            p.fill(oval(x, y, 2), WHITE)
    p.solid(oval(48, 48, 24), Tone("#FFF7DC", "#FFE08A", "#FFC648", "#D98E22"), edge=3, inside=night)
    p.stroke("M48 24V72", INK, 3)
    p.fill(oval(37, 43, 2.8), INK)
    p.stroke("M35 55Q40 60 45 58", INK, 3)
    p.stroke("M54 45Q57 48 60 45", WHITE, 2.6)


def calendar_leaf(p, x=0, y=0, turn=0, mark=True):
    p.add(f'<g transform="translate({x} {y}) rotate({turn} 48 50)">')
    p.solid(chunk("27,26 69,26 69,74 27,74", 5), CREAM, edge=3)
    p.solid(chunk("27,26:5 69,26:5 69,40:0 27,40:0"), RED, edge=2)
    p.stroke("M37 20V31M59 20V31", INK, 5)
    if mark:
        p.solid("M48 46a11 11 0 1 0 10 16a10 10 0 0 1-10-16Z", YELLOW, edge=1.5, line=2.6)
    p.end()


def day(p):
    hole(p, NIGHT, 20)
    calendar_leaf(p, turn=-7)


def week(p):
    hole(p, PURPLE, 60)
    for x, turn in ((-9, -20), (8, 17)):
        calendar_leaf(p, x, 0, turn, mark=False)
    calendar_leaf(p, mark=False)
    for i in range(7):
        p.fill(oval(36 + i % 4 * 8 + i // 4 * 4, 51 + i // 4 * 11, 3), "#5DBD55" if i < 6 else "#DD5545")


def main():
    for name, draw in (("hour", egg_timer), ("4-hours", alarm_clock), ("half-day", sun_and_moon), ("day", day), ("week", week)):
        p = Picture(96, 96, 4, scale=3)  # offers show them large
        draw(p)
        p.save("icons/warp-" + name)


if __name__ == "__main__":
    main()
