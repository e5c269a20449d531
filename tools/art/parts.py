"""What the industries are put together from: wheels and windows, roofs and chimneys, hulls, wings and passengers.

All of it is drawn for the map of a planet, where a cell is 100 units wide, and in the light of hand.py.
"""

from hand import *

LINE = 4

GLASS = Tone("#F4FDFF", "#BDEBFA", "#7CC3E4", "#4E93BE")
CREAM = tone("#F3E6CC", 0.5)
CLEAN = Tone(WHITE, "#F8F6F2", "#DDDCE6", "#A8A8BE")
BRICK = tone("#C9695A", 0.4)
STONE = tone("#9AA3B5", 0.45)
RUBBER = tone("#4A5068", 0.25)
TEAL = tone("#3FB6A0", 0.5)
NAVY = tone("#43598F", 0.35)
COAL = tone("#4C5470", 0.3)
SKIN = tone("#F0B58C", 0.4)
FIRE = Tone("#FFF6C9", "#FFD257", "#F58B3A", "#DD5545")
LIGHT, DARK = "#FFE08A", "#33507F"  # a window in which somebody still works, and one where they have gone home


# -- houses --

def window(p, x, y, w=14, h=15, lit=False):
    p.fill(box(x, y, w, h, 2), "#FFD976" if lit else "#8AD4F0")
    p.fill(box(x, y, w, h * 0.3, 1), INK, 0.18)
    p.stroke(box(x, y, w, h, 2), INK, 3)


def panes(p, x, y, columns, rows, dx=10, dy=11, w=6, h=7, dark=DARK, seed=0):
    """The windows of a large house, too small for frames."""
    for row in range(rows):
        for column in range(columns):
            lit = (row * 3 + column * 5 + row * column + seed) % 4 != 0
            p.fill(box(x + column * dx, y + row * dy, w, h, 1), LIGHT if lit else dark)


def door(p, x, y, w=17, h=28, colours=WOOD):
    p.solid(box(x, y, w, h, 3), colours, edge=2, line=3)
    p.fill(oval(x + w - 5, y + h * 0.55, 1.9), INK)


def slope(p, left, right, top, bottom, inset, colour, line=LINE):
    """The side of a roof that faces us, in rows of tiles."""
    t = tone(colour, 0.5)

    def rows():
        for y in range(int(top) + 9, int(bottom), 9):
            p.stroke(f"M{left} {y}H{right}", t.shade, 2.2, 0.7)
    p.solid(chunk(f"{left + inset},{top} {right - inset},{top} {right},{bottom} {left},{bottom}", 4), t, edge=3, inside=rows, line=line)


def gable(p, left, right, peak, eaves, colour):
    """The edge of a roof that we see from its narrow side."""
    d = f"M{left} {eaves}L{(left + right) / 2} {peak}L{right} {eaves}"
    p.stroke(d, INK, 13)
    p.stroke(d, colour, 6)
    p.stroke(f"M{left} {eaves - 1}L{(left + right) / 2} {peak - 1}", mix(colour, WHITE, 0.45), 2)


def stack(p, x, top, bottom, w=14, colours=BRICK, band="#F4EBDD"):
    """A chimney, with the ring that keeps it together."""
    p.solid(chunk(f"{x + 1.5},{top} {x + w - 1.5},{top} {x + w},{bottom} {x},{bottom}", 2), colours, edge=2.5, line=3.5,
            inside=lambda: p.fill(box(x - 2, top + 9, w + 4, 6), band))
    p.solid(box(x - 2, top - 3, w + 4, 8, 3), DARKSTEEL, edge=1.5, line=3)


def planks(p, left, right, top, bottom, step=9, colour=WOOD.shade):
    for x in range(int(left), int(right), step):
        p.stroke(f"M{x} {top}V{bottom}", colour, 2, 0.65)


def courses(p, left, right, top, bottom, colour, step=9):
    """Rows of bricks, from where one can't count them."""
    for row, y in enumerate(range(int(top), int(bottom), step)):
        p.stroke(f"M{left} {y}H{right}", colour, 1.6, 0.5)
        for x in range(int(left) + (row % 2) * 8, int(right), 16):
            p.stroke(f"M{x} {y}v{step}", colour, 1.6, 0.35)


# -- what rolls --

def wheel(p, x, y, r, hub=STEEL):
    p.solid(oval(x, y, r), RUBBER, edge=2, line=3.5)
    p.solid(oval(x, y, r * 0.45), hub, edge=1, line=2)


def cartwheel(p, x, y, r, colours=WOOD):
    """Of wood, or of wire: one can see through it."""
    p.stroke(oval(x, y, r), INK, 7)
    p.stroke(oval(x, y, r), colours.top, 2.8)
    for turn in range(4):
        a = math.pi * (turn / 4 + 0.1)
        p.stroke(f"M{num(x - r * math.cos(a))} {num(y - r * math.sin(a))}L{num(x + r * math.cos(a))} {num(y + r * math.sin(a))}", INK, 2.4)
    p.solid(oval(x, y, r * 0.28), colours, edge=1, line=2.4)


def tracks(p, x, y, w, h=20):
    """Endless, like the work."""
    p.solid(box(x, y, w, h, h / 2), RUBBER, edge=2.5, line=3.5)
    count = round((w - h) / 14)
    for i in range(count + 1):
        at = x + h / 2 + i * (w - h) / count
        p.solid(oval(at, y + h / 2, h * 0.24), STEEL, edge=1, line=2.2)


# -- what floats --

def foam(p, x, y, rx):
    """Where a hull stands in the water. Drawn below it."""
    p.fill(oval(x, y, rx, rx * 0.12 + 3), "#C9F0FA", 0.8)


def wash(p, left, right, y):
    """The waves that lick at a hull. Drawn over it."""
    d = f"M{left - 8} {y + 7}Q{left - 10} {y} {left} {y}"
    count = round((right - left) / 15)
    d += f"q{num((right - left) / count / 2)} -7 {num((right - left) / count)} 0" * count
    p.fill(d + f"Q{right + 10} {y} {right + 8} {y + 7}Q{(left + right) / 2} {y + 13} {left - 8} {y + 7}Z", "#C9F0FA")
    p.stroke(f"M{left + 12} {y + 3}h14M{(left + right) / 2} {y + 5}h18", WHITE, 2.4, 0.9)


def hull(p, d, colours, band=None, y=0, line=LINE):
    p.solid(d, colours, edge=4, line=line, inside=(lambda: p.stroke(f"M-10 {y}H260", band, 4)) if band else None)


def funnel(p, x, top, bottom, w=12, colours=RED, lean=2, band=WHITE):
    p.solid(chunk(f"{x - lean},{top} {x + w - lean},{top} {x + w},{bottom} {x},{bottom}", 2), colours, edge=2, line=3,
            inside=lambda: p.fill(box(x - 8, top + 6, w + 16, 5), band))
    p.fill(box(x - lean + 1, top, w - 2, 4, 1), INK)


# -- who is along --

def passenger(p, x, y, r=7, hat="#D9573F", shirt=BLUE, body=True):
    """Somebody who looks to the right, from the hat to where his seat begins."""
    if body:
        p.solid(blob(f"{x - r * 1.1},{y + r * 2.6}:0 {x - r},{y + r * 1.2} {x},{y + r * 0.6} {x + r},{y + r * 1.2} {x + r * 1.1},{y + r * 2.6}:0"), shirt, edge=1.5, line=3)
    p.solid(oval(x, y, r), SKIN, edge=1.5, line=3)
    p.fill(oval(x + r * 0.45, y + r * 0.1, 1.5), INK)
    p.solid(f"M{num(x - r * 1.05)} {num(y - r * 0.25)}A{num(r * 1.05)} {num(r * 1.1)} 0 0 1 {num(x + r * 1.05)} {num(y - r * 0.25)}L{num(x + r * 1.7)} {num(y - r * 0.1)}Z",
            tone(hat), edge=1, line=2.6)


def flag(p, x, y, colour="#E5604D", w=15):
    p.stroke(f"M{x} {y + 16}V{y - 2}", INK, 3)
    p.solid(f"M{x} {y - 1}q{w / 3} -4 {w * 0.55} 0t{w * 0.45} 1v8q{-w / 4} 3 {-w * 0.45} -1t{-w * 0.55} 0Z", tone(colour), edge=1, line=2.4)


def glow(p, x, y, rx, ry, colour, strength=0.75):
    p.fill(oval(x, y, rx, ry), p.gradient(f"{colour}/{strength}", f"{colour}/0", "out"))
