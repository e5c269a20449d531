#!/usr/bin/env python3
"""Where players meet: the stage of the leaderboards, and the cloud that keeps the key to the town."""

import icons
import ui
from events import BRONZE
from hand import *

FLAGS = ("#F2745C", "#FFD257", "#7DD869", "#62B2F2", "#D79BFF")


def bunting(p, x0, y0, x1, y1, sag, count):
    """A line of little flags that hangs through."""
    def at(t):
        return x0 + (x1 - x0) * t, y0 + (y1 - y0) * t + sag * 4 * t * (1 - t)
    for i in range(count):
        (ax, ay), (bx, by) = at((i + 0.14) / count), at((i + 0.86) / count)
        flag = chunk(f"{num(ax)},{num(ay)}:1 {num(bx)},{num(by)}:1 {num((ax + bx) / 2)},{num((ay + by) / 2 + 30)}:2")
        p.solid(flag, tone(FLAGS[i % len(FLAGS)], 0.5), edge=1.6, line=3)
    p.stroke(f"M{x0} {y0}Q{num((x0 + x1) / 2)} {num((y0 + y1) / 2 + sag * 2)} {x1} {y1}", INK, 3)


def step(p, x, top, width, colours):
    """Boards on a crate, and a carpet of the place's metal in front."""
    p.solid(box(x, top + 10, width, 300, 6), WOOD, edge=5, inside=lambda: [
        p.stroke(f"M{x} {y}h{width}", WOOD.shade, 3, 0.55) for y in range(top + 62, 480, 46)])
    p.solid(box(x + 16, top + 16, width - 32, 300, 4), colours, edge=4, line=4, inside=lambda: p.fill(
        box(x + 16, top + 16, width - 32, 14), INK, 0.18))
    p.solid(box(x - 9, top, width + 18, 24, 9), colours, edge=3.5)
    p.glint(x + 34, top + 9, 10, 0)


def podium(p):
    """The sun comes up behind the first place, whoever that is."""
    p.fill(box(0, 0, 678, 460), p.gradient("#5DB4E8", "#FFE7AE"))
    p.fill(oval(339, 210, 250), p.gradient("#FFF6D0/0.95", "#FFF6D0/0", "out"))
    for i in range(14):
        a = math.radians(i * 360 / 14 + 6)
        b = a + math.radians(11)
        p.fill(f"M339 220L{num(339 + 620 * math.cos(a))} {num(220 + 620 * math.sin(a))}"
               f"L{num(339 + 620 * math.cos(b))} {num(220 + 620 * math.sin(b))}Z", "#FFFFFF", 0.2)
    for x, y, s in ((70, 110, 1), (600, 150, 0.8)):
        p.fill(blob(f"{x - 60 * s},{y} {x - 30 * s},{y - 26 * s} {x + 6 * s},{y - 34 * s} {x + 38 * s},{y - 20 * s} {x + 62 * s},{y}"), WHITE, 0.85)
    p.fill(blob("-40,360:0 60,286 190,318 330,276 470,312 600,272 730,350:0 730,480:0 -40,480:0"), p.gradient("#7FB36B", "#4C8A55"))
    # The mine is far away, but it's the reason for all this.
    p.add('<g opacity="0.8">')
    p.stroke("M34 306L58 214M98 306L74 214M46 262H86M52 262L82 236M80 262L54 236", "#55704F", 7)
    p.fill(oval(66, 212, 15), "#55704F")
    p.fill(oval(66, 212, 7), "#A5D39A")
    p.end()
    bunting(p, -20, 78, 220, 104, 26, 7)
    bunting(p, 458, 104, 698, 78, 26, 7)
    step(p, 30, 300, 206, STEEL)
    step(p, 442, 326, 206, BRONZE)
    step(p, 228, 252, 222, GOLD)


def porter(p):
    """He never sleeps, and never forgets a face. Names are another matter."""
    p.shadow(126, 176, 104, 10)
    sky = Tone("#FFFFFF", "#F3F9FF", "#CFE3F7", "#9DBEDF")
    body = blob("36,134 22,108 40,82 62,78 72,46 112,30 152,42 168,70 200,74 222,104 208,136 160,146 90,146")
    p.solid(body, sky, edge=6, line=4.5, inside=lambda: p.fill(oval(130, 150, 110, 26), "#9DBEDF", 0.45))
    # A cap that was made for a smaller cloud.
    p.solid(chunk("84,40:4 90,8:7 146,8:7 152,40:4"), RED, edge=3.5, line=4)
    p.solid(box(80, 30, 76, 13, 5), GOLD, edge=2, line=3.5)
    p.solid(oval(118, 20, 7.5), GOLD, edge=1.8, line=3)
    for x in (98, 140):
        p.fill(oval(x, 84, 7.5, 9.5), INK)
        p.fill(oval(x - 2.4, 80, 2.8), WHITE)
        p.fill(oval(x + (-17 if x < 119 else 17), 100, 9, 5.5), "#F9A8A0", 0.75)
    p.stroke("M107 102Q119 115 131 102", INK, 4.5)
    # The desk, its bell, and the key that is yours.
    p.solid(box(8, 126, 236, 52, 8), WOOD, edge=4.5, line=4.5, inside=lambda: p.stroke("M8 152h236", WOOD.shade, 2.5, 0.6))
    p.solid(box(2, 118, 248, 17, 7), DARKWOOD, edge=3, line=4.5)
    p.solid("M30 118a21 21 0 0 1 42 0Z", GOLD, edge=3, line=4)
    p.solid(oval(51, 95, 4.5), GOLD, edge=1, line=3)
    p.add('<g transform="translate(196 84) rotate(18)">')
    p.solid("M-4 10h8v34h10v7h-10v5h7v7h-15Z", GOLD, edge=2, line=3.6)
    p.solid(oval(0, 0, 15) + oval(0, 0, 5.5), GOLD, edge=2.4, line=3.6)
    p.end()


def podium_icon(p):
    """Who stands on it is told elsewhere."""
    for x, top, width, colours in ((5, 36, 20, STEEL), (39, 41, 20, BRONZE), (21, 25, 22, GOLD)):
        p.solid(box(x, top, width, 59 - top, 3), colours, edge=2)
    p.fill(icons.star_path(32, 41, 7.5, .5, 1), GOLD.shade)
    p.solid(icons.star_path(32, 13, 11, .5, 1), YELLOW, edge=1.6, line=3)


def picture(name, width, height, draw, line=4.5, **data):
    p = Picture(width, height, line, **data)
    draw(p)
    p.save("ui/service/" + name)


def main():
    picture("podium", 678, 460, podium, scale=1.5)
    picture("porter", 252, 188, porter)
    icons.icon("podium", podium_icon)


if __name__ == "__main__":
    main()
