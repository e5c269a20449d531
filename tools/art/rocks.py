"""What the ground is made of: faceted rock, and the ways in which a treasure sits in it.

Ores, artifacts, the planet and the town build with it. An ore is drawn on 320 by 280 units with its
feet near the lower edge, so that all of them stand on the same ground.
"""

import random
import sys

from hand import *

LINE = 8
WIDE, HIGH = 320, 280


def facet(colour, nx, ny):
    """The colour of a face that looks this way: light comes from the upper left."""
    size = math.hypot(nx, ny) or 1
    light = (-0.5 * nx - 0.87 * ny) / size
    step = round(light * 3) / 3
    t = tone(colour)
    return mix(t.top, t.lit, step * 0.75) if step > 0 else mix(t.bottom, t.shade, -step * 1.15)


def stone(p, text, colour, push=(8, 18), share=0.6, radius=12, inside=None, line=LINE):
    """A rock with a front face, and facets from there to its outline."""
    corners = points(text)
    n = len(corners)
    cx, cy = sum(c[0] for c in corners) / n, sum(c[1] for c in corners) / n
    wobble = random.Random(text)
    front = [(cx + (x - cx) * share * wobble.uniform(0.9, 1.1) + push[0],
              cy + (y - cy) * share * wobble.uniform(0.9, 1.1) + push[1]) for x, y, _ in corners]
    t = tone(colour)

    def faces():
        for i, (x, y, _) in enumerate(corners):
            nx, ny, _ = corners[(i + 1) % n]
            a, b = front[i], front[(i + 1) % n]
            shade = facet(colour, ny - y, x - nx)
            out = 1.15
            p.add(f'<path d="M{num(cx + (x - cx) * out)} {num(cy + (y - cy) * out)}L{num(cx + (nx - cx) * out)} {num(cy + (ny - cy) * out)}'
                  f'L{num(b[0])} {num(b[1])}L{num(a[0])} {num(a[1])}Z" fill="{shade}" stroke="{shade}"/>')
        face = chunk(" ".join(f"{x},{y}" for x, y in front), 8)
        p.fill(face, p.gradient(t.top, t.bottom))
        x, y = front[0]
        for k in range(3):
            chip = wobble.uniform(0.2, 0.8), wobble.uniform(0.2, 0.8)
            px, py = cx + (chip[0] - 0.5) * 90 + push[0], cy + (chip[1] - 0.5) * 70 + push[1]
            p.fill(chunk(f"{px},{py} {px + 13},{py - 3} {px + 9},{py + 7}", 2), t.shade, 0.55)
        if inside:
            inside()
    p.solid(chunk(text, radius), t, edge=0, line=line, inside=faces)


def gem(p, x, y, size, colour, turn=0, line=4.5):
    """A lump of treasure that looks out of the rock."""
    t = tone(colour, 0.65)
    shape = [(-0.9, -0.2), (-0.35, -0.85), (0.45, -0.75), (0.95, 0.05), (0.5, 0.8), (-0.5, 0.75)]
    a = math.radians(turn)
    at = [(x + size * (u * math.cos(a) - v * math.sin(a)), y + size * (u * math.sin(a) + v * math.cos(a))) for u, v in shape]
    mid = (x - size * 0.08, y - size * 0.1)
    outline = chunk(" ".join(f"{u},{v}" for u, v in at), size * 0.16)

    def faces():
        for i, (u, v) in enumerate(at):
            nu, nv = at[(i + 1) % 6]
            shade = facet(colour, nv - v, u - nu)
            p.add(f'<path d="M{num(u)} {num(v)}L{num(nu)} {num(nv)}L{num(mid[0])} {num(mid[1])}Z" fill="{shade}" stroke="{shade}"/>')
        inner = " ".join(f"{mid[0] + (u - mid[0]) * 0.5},{mid[1] + (v - mid[1]) * 0.5}" for u, v in at)
        p.fill(chunk(inner, 2), p.gradient(t.lit, t.top))
    p.solid(outline, t, edge=0, line=line, inside=faces)


def prism(p, x, y, w, h, lean, colour):
    """A crystal that grows from (x, y), leaning by so many degrees."""
    t = tone(colour, 0.6)
    p.add(f'<g transform="translate({num(x)} {num(y)}) rotate({lean})">')
    left, right, tip = -w / 2, w / 2, -h

    def faces():
        p.fill(f"M{num(left)} 0V{num(tip + w * 0.55)}L{num(-w * 0.12)} {num(tip)}V0Z", t.lit)
        p.fill(f"M{num(-w * 0.18)} 0V{num(tip + w * 0.72)}L{num(-w * 0.12)} {num(tip)}L{num(w * 0.2)} {num(tip + w * 0.62)}V0Z", p.gradient(t.top, t.bottom))
        p.fill(f"M{num(w * 0.2)} 0V{num(tip + w * 0.62)}L{num(-w * 0.12)} {num(tip)}L{num(right)} {num(tip + w * 0.45)}V0Z", t.shade)
        p.fill(f"M{num(left)} {num(tip + w * 0.55)}L{num(-w * 0.12)} {num(tip)}L{num(-w * 0.18)} {num(tip + w * 0.72)}Z", WHITE, 0.55)
    p.solid(chunk(f"{left},6 {left},{tip + w * 0.55} {-w * 0.12},{tip} {right},{tip + w * 0.45} {right},6", 4), t, edge=0, line=6.5, inside=faces)
    p.end()


def vein(p, text, colour, line=5):
    """A streak of treasure through the rock: "x,y:width" from one end to the other."""
    way = points(text)
    left, right = [], []
    for i, (x, y, width) in enumerate(way):
        (ax, ay, _), (bx, by, _) = way[max(i - 1, 0)], way[min(i + 1, len(way) - 1)]
        length = math.hypot(bx - ax, by - ay) or 1
        nx, ny = (ay - by) / length * width / 2, (bx - ax) / length * width / 2
        left.append(f"{x + nx},{y + ny}")
        right.append(f"{x - nx},{y - ny}")
    p.solid(chunk(" ".join(left + right[::-1]), 3), tone(colour, 0.65), edge=3, line=line)


def tube(p, d, colour, width, line=LINE):
    """A round thing that bends: a worm, a wire, a cable."""
    t = tone(colour, 0.7)
    p.stroke(d, INK, width + line)
    p.stroke(d, t.shade, width - line * 0.5)
    p.add(f'<g transform="translate({num(-width * 0.07)} {num(-width * 0.1)})">')
    p.stroke(d, t.top, width * 0.62)
    p.end()
    p.add(f'<g transform="translate({num(-width * 0.14)} {num(-width * 0.2)})">')
    p.stroke(d, t.lit, max(2, width * 0.16))
    p.end()


def ball(p, x, y, rx, colour, ry=None, line=LINE, inside=None, shine=True):
    ry = ry or rx
    p.solid(oval(x, y, rx, ry), tone(colour, 0.6), edge=max(3, rx * 0.13), line=line, inside=inside)
    if shine:
        p.glint(x - rx * 0.4, y - ry * 0.5, rx * 0.4, -38)


def cube(p, x, y, s, colour, line=LINE, turn=0, inside=None):
    """A cube seen from above a corner; (x, y) is its left upper corner, s the width of a side."""
    t = tone(colour, 0.6)
    p.add(f'<g transform="rotate({turn} {num(x + s)} {num(y + s * 0.5)})">')
    outline = chunk(f"{x},{y} {x + s},{y - s * .42} {x + 2 * s},{y} {x + 2 * s},{y + s * 1.08} {x + s},{y + s * 1.5} {x},{y + s * 1.08}", 7)

    def faces():
        p.fill(chunk(f"{x},{y} {x + s},{y - s * .42} {x + 2 * s},{y} {x + s},{y + s * .42}", 0), t.lit)
        p.fill(f"M{num(x)} {num(y)}L{num(x + s)} {num(y + s * .42)}V{num(y + s * 1.6)}H{num(x)}Z", p.gradient(t.top, t.bottom))
        p.fill(f"M{num(x + 2 * s)} {num(y)}L{num(x + s)} {num(y + s * .42)}V{num(y + s * 1.6)}H{num(x + 2 * s)}Z", t.shade)
        p.stroke(f"M{num(x + s * .15)} {num(y + s * .3)}l{num(s * .6)} {num(s * .25)}", t.lit, s * 0.08, 0.7)
        if inside:
            inside()
    p.solid(outline, t, edge=0, line=line, inside=faces)
    p.end()


def column(p, x, y, w, h, colour, line=7):
    """A six-sided pillar with a flat top, whose foot stands at (x, y)."""
    t = tone(colour, 0.65)
    l, r, top, d = x - w / 2, x + w / 2, y - h, w * 0.2
    outline = chunk(f"{l},{top} {x - w * .2},{top - d} {x + w * .24},{top - d} {r},{top} {r},{y} {x + w * .2},{y + d} {x - w * .24},{y + d} {l},{y}", 4)

    def faces():
        a, b = x - w * 0.24, x + w * 0.2
        p.fill(f"M{num(l)} {num(top)}L{num(a)} {num(top + d)}V{num(y + d)}H{num(l)}Z", mix(t.lit, t.top, 0.35))
        p.fill(f"M{num(a)} {num(top + d)}H{num(b)}V{num(y + d)}H{num(a)}Z", p.gradient(t.top, t.bottom))
        p.fill(f"M{num(b)} {num(top + d)}L{num(r)} {num(top)}V{num(y + d)}H{num(b)}Z", t.shade)
        p.fill(f"M{num(l)} {num(top)}L{num(x - w * .2)} {num(top - d)}H{num(x + w * .24)}L{num(r)} {num(top)}L{num(b)} {num(top + d)}H{num(a)}Z", t.lit)
    p.solid(outline, t, edge=0, line=line, inside=faces)


def relief(p, text, push=(8, 18), share=0.6):
    """Lays the light of a faceted rock over what is drawn in it."""
    corners = points(text)
    cx, cy = (sum(c[i] for c in corners) / len(corners) for i in (0, 1))
    front = [(cx + (x - cx) * share + push[0], cy + (y - cy) * share + push[1]) for x, y, _ in corners]
    for i, (x, y, _) in enumerate(corners):
        j = (i + 1) % len(corners)
        nx, ny = corners[j][1] - y, x - corners[j][0]
        light = (-0.5 * nx - 0.87 * ny) / (math.hypot(nx, ny) or 1)
        face = f"M{num(x)} {num(y)}L{num(corners[j][0])} {num(corners[j][1])}L{num(front[j][0])} {num(front[j][1])}L{num(front[i][0])} {num(front[i][1])}Z"
        p.fill(face, "#FFF7DC" if light > 0 else DEEP, round(0.08 + abs(light) * 0.3, 2))


def eye(p, x, y, r, look=(0, 0), line=4.5):
    p.solid(oval(x, y, r), Tone(WHITE, WHITE, "#E6ECF5", "#B9C4D6"), edge=r * 0.16, line=line)
    p.fill(oval(x + look[0] * r, y + look[1] * r, r * 0.5), DEEP)
    p.fill(oval(x + look[0] * r - r * 0.16, y + look[1] * r - r * 0.2, r * 0.16), WHITE)


def bone(p, x, y, length, turn, colour="#F1E7D2", size=9, line=5):
    p.add(f'<g transform="translate({x} {y}) rotate({turn})">')
    a, b = -length / 2, length / 2
    d = (f"M{num(a)} {-size * .5}A{size} {size} 0 1 0 {num(a - size * .9)} 0A{size} {size} 0 1 0 {num(a)} {size * .5}"
         f"H{num(b)}A{size} {size} 0 1 0 {num(b + size * .9)} 0A{size} {size} 0 1 0 {num(b)} {-size * .5}Z")
    p.solid(d, tone(colour), edge=2.5, line=line)
    p.end()


def ingot(p, x, y, s=1.0, turn=0, line=LINE):
    """A bar of gold 100 units long, (x, y) in its middle."""
    p.add(f'<g transform="translate({num(x)} {num(y)}) rotate({turn}) scale({s})">')

    def faces():
        p.fill("M-60 30L-38 -10H38L60 30Z", p.gradient("#FFD261", "#F3A232"))
        p.fill("M-38 -10H38L28 -28H-28Z", "#FFF3C4")
        p.fill("M38 -10L60 34H52L30 -10Z", GOLD.shade, 0.8)
        p.stroke("M-20 4H20L26 16H-26Z", GOLD.shade, 4)
    p.solid(chunk("-52,28 -38,-10 -28,-28 28,-28 38,-10 52,28", 4), GOLD, edge=0, line=line / s, inside=faces)
    p.end()


def draw_all(folder, pictures):
    """Draws each function's picture under its name; the names after the script's own pick some."""
    for draw in pictures:
        name = draw.__name__.strip("_").replace("_", "-")
        if len(sys.argv) == 1 or name in sys.argv:
            p = Picture(WIDE, HIGH, LINE)
            draw(p)
            p.save(f"{folder}/{name}")
