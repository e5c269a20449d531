"""The hand that draws the game's pictures: its colours, its line, and how light falls on a thing.

The scripts beside this one write families of SVG files with it, so that a coin, a crate and a
button look drawn on the same afternoon. Shapes are SVG path texts; `chunk` and `blob` make them
from a few corner points.
"""

import math
import os
import re
from collections import namedtuple

ART = os.path.join(os.path.dirname(__file__), "..", "..", "assets", "art")

INK = "#2A3044"
DEEP = "#1D2233"
WHITE = "#FFFFFF"

# The colours of one material: its lit edge, the soft gradient of its face, its shaded edge.
Tone = namedtuple("Tone", "lit top bottom shade")


def rgb(colour):
    return [int(colour[i:i + 2], 16) for i in (1, 3, 5)]


def mix(a, b, share):
    """The colour `share` of the way from a to b."""
    return "#" + "".join(f"{round(x + (y - x) * share):02X}" for x, y in zip(rgb(a), rgb(b)))


def tone(colour, lit=0.5, shade=1.0):
    """A material of one colour. Light is warm and shadow leans to violet, as under a big sky."""
    r, g, b = rgb(colour)
    dark = "#" + "".join(f"{round(x):02X}" for x in (r * 0.70, g * 0.64, b * 0.76))
    return Tone(mix(colour, "#FFF7DC", lit), mix(colour, "#FFF0C0", 0.14), mix(colour, dark, 0.22),
                mix(colour, dark, shade))


GOLD = Tone("#FFEDB8", "#FFD166", "#F5A93A", "#C97A22")
WOOD = Tone("#E0AE78", "#C98F5A", "#AE7444", "#80512D")
DARKWOOD = Tone("#B57E4C", "#9A6438", "#85532D", "#5E3A20")
STEEL = Tone("#E3E9F2", "#B4BDCE", "#939EB3", "#6A748B")
DARKSTEEL = Tone("#8E99B0", "#6B768E", "#566078", "#3F4860")
GREEN = Tone("#B6F09A", "#7DD869", "#5DBD55", "#3F8F48")
BLUE = Tone("#A9DCFF", "#62B2F2", "#4492E0", "#2F6BB5")
YELLOW = Tone("#FFF0B0", "#FFD257", "#F7B234", "#C77D1E")
RED = Tone("#FFB59E", "#F2745C", "#DD5545", "#A93A3D")
GREY = Tone("#D5DBE6", "#A5AFC1", "#8C97AB", "#677188")
PURPLE = Tone("#E6BCFF", "#BE7CEB", "#A05CD6", "#6F3CA6")
PAPER = Tone("#FFFBF2", "#F8F0E3", "#EEE2CF", "#CFBC9F")
ICE = Tone("#F1FCFF", "#B5E8FA", "#7CCBEC", "#4AA3CF")
LEAF = Tone("#C4E27A", "#8CC152", "#6BA544", "#47803F")


def num(value):
    return f"{round(value, 1) + 0:g}"


def points(text):
    """Reads "x,y x,y:r": corners, each with its own rounding if it says one."""
    result = []
    for word in text.split():
        place, _, radius = word.partition(":")
        x, y = place.split(",")
        result.append((float(x), float(y), float(radius) if radius else None))
    return result


def chunk(text, radius=4):
    """A closed shape with straight sides and rounded corners: rocks, planks, gems, houses."""
    corners = points(text)
    d = ""
    for i, (x, y, own) in enumerate(corners):
        r = radius if own is None else own
        ends = []
        for nx, ny, _ in (corners[i - 1], corners[(i + 1) % len(corners)]):
            length = math.hypot(nx - x, ny - y) or 1
            t = min(r, length * 0.48) / length
            ends.append((x + (nx - x) * t, y + (ny - y) * t))
        (ax, ay), (bx, by) = ends
        d += f"{'L' if d else 'M'}{num(ax)} {num(ay)}"
        if r:
            d += f"Q{num(x)} {num(y)} {num(bx)} {num(by)}"
    return d + "Z"


def blob(text, closed=True, tension=1.0):
    """A smooth line through the points: clouds, hats, hills. A point with ":0" stays a corner."""
    p = points(text)
    n = len(p)
    d = f"M{num(p[0][0])} {num(p[0][1])}"
    for i in range(n if closed else n - 1):
        a, b, c, e = (p[(i + k) % n] if closed else p[min(max(i + k, 0), n - 1)] for k in (-1, 0, 1, 2))
        t = tension / 6
        b1 = (b[0], b[1]) if b[2] == 0 else (b[0] + (c[0] - a[0]) * t, b[1] + (c[1] - a[1]) * t)
        c1 = (c[0], c[1]) if c[2] == 0 else (c[0] - (e[0] - b[0]) * t, c[1] - (e[1] - b[1]) * t)
        d += f"C{num(b1[0])} {num(b1[1])} {num(c1[0])} {num(c1[1])} {num(c[0])} {num(c[1])}"
    return d + ("Z" if closed else "")


def box(x, y, w, h, r=0):
    """A rounded rectangle."""
    r = min(r, w / 2, h / 2)
    if not r:
        return f"M{num(x)} {num(y)}h{num(w)}v{num(h)}h{num(-w)}Z"
    a = f"a{num(r)} {num(r)} 0 0 1 "
    return (f"M{num(x + r)} {num(y)}h{num(w - 2 * r)}{a}{num(r)} {num(r)}v{num(h - 2 * r)}{a}{num(-r)} {num(r)}"
            f"h{num(2 * r - w)}{a}{num(-r)} {num(-r)}v{num(2 * r - h)}{a}{num(r)} {num(-r)}Z")


def oval(cx, cy, rx, ry=None):
    ry = rx if ry is None else ry
    return (f"M{num(cx - rx)} {num(cy)}a{num(rx)} {num(ry)} 0 1 1 {num(2 * rx)} 0"
            f"a{num(rx)} {num(ry)} 0 1 1 {num(-2 * rx)} 0Z")


class Picture:
    """One SVG file being drawn, back to front."""

    def __init__(self, width, height, line=None, **data):
        self.width, self.height = width, height
        self.line = line if line is not None else max(2, 0.04 * min(width, height))
        self.data = data
        self.defs, self.body, self.gradients, self.count = [], [], {}, 0

    def add(self, text):
        self.body.append(text)

    def group(self, name, transform=None):
        self.add(f'<g id="{name}"' + (f' transform="{transform}"' if transform else "") + ">")

    def end(self):
        self.add("</g>")

    def gradient(self, top, bottom, way="down"):
        """A soft change from one colour to the other; "out" runs from the middle to the rim."""
        key = (top, bottom, way)
        if key not in self.gradients:
            name = f"g{len(self.gradients) + 1}"
            self.gradients[key] = name
            stops = []
            for offset, colour in ((0, top), (1, bottom)):
                colour, _, alpha = colour.partition("/")
                stops.append(f'<stop offset="{offset}" stop-color="{colour}"'
                             + (f' stop-opacity="{alpha}"' if alpha else "") + "/>")
            kind = {"down": 'linearGradient id="%s" x2="0" y2="1"', "right": 'linearGradient id="%s"',
                    "out": 'radialGradient id="%s"'}[way] % name
            self.defs.append(f"<{kind}>{''.join(stops)}</{kind.split()[0]}>")
        return f"url(#{self.gradients[key]})"

    def fill(self, d, colour, alpha=None, extra=""):
        """A flat shape without an outline."""
        self.add(f'<path d="{d}" fill="{colour}"' + (f' opacity="{alpha}"' if alpha else "") + extra + "/>")

    def stroke(self, d, colour=INK, width=None, alpha=None):
        self.add(f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{num(width or self.line)}"'
                 + (f' opacity="{alpha}"' if alpha else "") + "/>")

    def solid(self, d, colours, edge=None, line=None, inside=None, name=None, ink=INK):
        """A thing with a lit edge up left, a shaded one down right, and the outline around it.

        `inside` draws more within the outline: a function, called while the shape clips."""
        self.count += 1
        s = name or f"s{self.count}"
        edge = self.line if edge is None else edge
        line = self.line if line is None else line
        self.defs.append(f'<path id="{s}" d="{d}"/>')
        self.defs.append(f'<clipPath id="{s}-in"><use href="#{s}"/></clipPath>')
        face = self.gradient(colours.top, colours.bottom)
        self.add(f'<g clip-path="url(#{s}-in)">')
        if edge:
            a, b = num(edge * 0.8), num(edge * 1.1)
            self.defs.append(f'<clipPath id="{s}-lit"><use href="#{s}" transform="translate(-{a} -{b})"/></clipPath>')
            self.add(f'<use href="#{s}" fill="{colours.shade}"/>')
            self.add(f'<g clip-path="url(#{s}-lit)"><use href="#{s}" fill="{face}"/>'
                     f'<use href="#{s}" fill="{colours.lit}" transform="translate(-{num(edge * 2)} -{num(edge * 2)})"/>'
                     f'<use href="#{s}" fill="{face}" transform="translate({num(edge * 0.6)} {num(edge * 0.8)})"/></g>')
        else:
            self.add(f'<use href="#{s}" fill="{face}"/>')
        if inside:
            inside()
        self.add("</g>")
        if line:
            self.add(f'<use href="#{s}" fill="none" stroke="{ink}" stroke-width="{num(line)}"/>')

    def glint(self, x, y, size=6, angle=-45, alpha=0.85):
        """The dash and dot of light that every shiny thing here has, up left."""
        self.add(f'<g transform="translate({num(x)} {num(y)}) rotate({num(angle)})" fill="#FFF" opacity="{alpha}">'
                 f'<path d="{box(-size / 2, -size * 0.17, size, size * 0.34, size)}"/>'
                 f'<path d="{oval(size * 0.86, 0, size * 0.17)}"/></g>')

    def shadow(self, cx, cy, rx, ry):
        """The flat shadow of a thing that stands on the ground."""
        self.fill(oval(cx, cy, rx, ry), DEEP, 0.25)

    def save(self, name):
        data = "".join(f' data-{key}="{value}"' for key, value in self.data.items())
        w, h = num(self.width), num(self.height)
        text = (f'<svg xmlns="http://www.w3.org/2000/svg" width="{w}" height="{h}" viewBox="0 0 {w} {h}"{data}'
                ' stroke-linejoin="round" stroke-linecap="round">\n')
        if self.defs:
            text += "<defs>\n" + "\n".join("  " + line for line in self.defs) + "\n</defs>\n"
        text += "\n".join(self.body) + "\n</svg>\n"
        path = os.path.join(ART, name + ".svg")
        os.makedirs(os.path.dirname(path), exist_ok=True)
        with open(path, "w", encoding="utf-8") as file:
            file.write(text)


placed = 0


def place(p, name, x, y, scale=1, turn=0, flip=False):
    """Another picture of the game within this one, with its pivot at (x, y)."""
    global placed
    placed += 1
    with open(os.path.join(ART, name + ".svg"), encoding="utf-8") as file:
        head, body = re.match(r"(<svg[^>]*>)(.*)</svg>", file.read(), re.S).groups()
    width, height = (float(re.search(rf' {s}="([\d.]+)', head).group(1)) for s in ("width", "height"))
    pivot = re.search(r'data-pivot="([\d.-]+) ([\d.-]+)"', head)
    px, py = map(float, pivot.groups()) if pivot else (0.5, 0.5)
    for before in ('id="', r"url(#", 'href="#'):
        body = body.replace(before, f"{before}q{placed}-")
    p.add(f'<g transform="translate({num(x)} {num(y)}) rotate({turn}) scale({-scale if flip else scale} {scale}) translate({num(-px * width)} {num(-(1 - py) * height)})">{body}')
    p.end()
