#!/usr/bin/env python3
"""Writes the weather and what cold and heat do to the street: assets/art/fx, some of assets/art/street,
and the icons of the forecast."""

import random
import re

from hand import *
from icons import icon
from scenery import thing

SNOW = Tone("#FFFFFF", "#FBFEFF", "#DDF0FA", "#A9CFE6")


def effect(name, w, h, draw, pivot=None):
    p = Picture(w, h, 4, **({"pivot": pivot} if pivot else {}))
    draw(p)
    p.save("fx/" + name)


def streak(p):
    p.defs.append('<linearGradient id="drop" x2="0" y2="1"><stop offset="0" stop-color="#DDF3FF" stop-opacity="0"/><stop offset="1" stop-color="#DDF3FF" stop-opacity="0.85"/></linearGradient>')
    p.fill("M5 2L8 108Q8 114 5 114T2 108Z", "url(#drop)")


def splash(step):
    """A drop meets the street, in four frames."""
    def draw(p):
        r, up = (8, 20, 30, 38)[step], (10, 20, 17, 6)[step]
        alpha = (0.95, 0.9, 0.7, 0.35)[step]
        p.stroke(oval(44, 40, r, r * 0.3), "#CFEBFA", (6, 5, 4, 3)[step], alpha)
        for side, far_ in ((-1, 1), (1, 1), (-1, 0.45), (1, 0.5)):
            x, y = 44 + side * r * 0.75 * far_, 38 - up * (1 if far_ == 1 else 1.5)
            p.fill(oval(x, y, (3.6, 4, 3.4, 2.4)[step]), "#EAF8FF", alpha)
        if step == 0:
            p.fill("M40 38Q44 12 48 38Z", "#EAF8FF", alpha)
    return draw


def bolt(seed):
    """Straight from the sky, with a short stop on the way."""
    def draw(p):
        luck = random.Random(seed)

        def way(x, y, end, step, drift):
            spots = [(x, y)]
            while y < end:
                y += luck.uniform(0.6, 1.2) * step
                x = min(max(x + luck.uniform(-1, 1) * step * 0.75 + drift, 40), 260)
                spots.append((x, min(y, end)))
            return spots

        def ribbon(spots, w):
            left = [(x - w * (1 - i / len(spots)) - 1, y) for i, (x, y) in enumerate(spots)]
            right = [(x + w * (1 - i / len(spots)) + 1, y) for i, (x, y) in enumerate(spots)]
            return "M" + "L".join(f"{num(x)} {num(y)}" for x, y in left + right[::-1]) + "Z"
        main_way = way(150, 4, 690, 74, 0)
        shapes = [ribbon(main_way, 5)]
        for at, drift in ((3, 26), (5, -28)):
            x, y = main_way[min(at, len(main_way) - 2)]
            shapes.append(ribbon(way(x, y, y + 190, 46, drift), 2))
        for width, colour, alpha in ((40, "#9CC4FF", 0.14), (22, "#BFDBFF", 0.25), (8, "#FFF3B8", 0.9)):
            for d in shapes:
                p.add(f'<path d="{d}" fill="{colour}" stroke="{colour}" stroke-width="{width}" opacity="{alpha}"/>')
        for d in shapes:
            p.fill(d, "#FFFFFF")
    return draw


def flake(p):
    p.fill(oval(12, 12, 11), p.gradient("#FFFFFF/1", "#FFFFFF/0.1", "out"))


def shimmer(step):
    """Air that can't stand still over a hot street."""
    def draw(p):
        p.defs.append('<linearGradient id="air" x2="0" y2="1"><stop offset="0" stop-color="#FFF3D6" stop-opacity="0"/><stop offset="0.6" stop-color="#FFF3D6" stop-opacity="0.55"/><stop offset="1" stop-color="#FFF3D6" stop-opacity="0"/></linearGradient>')
        for i, x in enumerate((24, 66, 104, 150, 190)):
            a = math.tau * (step / 4 + i * 0.37)
            spots = [(x + 9 * math.sin(a + y / 26), y, 5.5 * math.sin(math.pi * y / 200)) for y in range(6, 201, 14)]
            p.fill("M" + "L".join(f"{num(px - w)} {y}" for px, y, w in spots) + "L" + "L".join(f"{num(px + w)} {y}" for px, y, w in reversed(spots)) + "Z", "url(#air)")
    return draw


def puddle(p):
    """The sky, borrowed."""
    p.fill(blob("14,32 40,14 96,18 140,8 194,16 226,32 190,48 130,44 84,54 36,46"), "#5E7C9C", 0.85)
    p.fill(blob("24,33 46,19 98,23 142,13 190,20 216,32 184,43 128,40 84,48 42,42"), p.gradient("#A9D6EE", "#7FB4D6"))
    p.stroke("M58 28h34M150 24h24M102 36h26", "#EAF8FF", 4.5, 0.9)


# --- Cold

def snow_on(name, depth=17):
    """Lays snow on whatever of a finished picture lies open to the sky, as a picture of the same size."""
    with open(os.path.join(ART, name + ".svg"), encoding="utf-8") as file:
        root, drawing = file.read().split(">", 1)
    w, h = re.search(r'width="([\d.]+)" height="([\d.]+)"', root).groups()
    # Ground shadows carry none, nor does what is as good as upright.
    solid = '<feComponentTransfer result="%s"><feFuncA type="linear" slope="9" intercept="-4"/></feComponentTransfer>'
    steps = ['<feOffset in="SourceAlpha"/>', solid % "thing",
             f'<feOffset dy="{depth}" result="below"/>',
             '<feComposite in="thing" in2="below" operator="out"/>',
             f'<feGaussianBlur stdDeviation="{num(depth * 0.3)}"/>', solid % "heap",
             f'<feOffset dy="{num(-depth * 0.35)}" result="lit"/>',
             '<feMorphology in="heap" operator="dilate" radius="4" result="outline"/>']
    for colour, shape in ((INK, "outline"), (SNOW.shade, "heap"), (SNOW.top, "lit")):
        steps += [f'<feFlood flood-color="{colour}"/>', f'<feComposite in2="{shape}" operator="in" result="{shape}-face"/>']
    steps += ['<feComposite in="lit-face" in2="heap" operator="in" result="lit-face"/>', '<feMerge>',
              *(f'<feMergeNode in="{shape}-face"/>' for shape in ("outline", "heap", "lit")), '</feMerge>']
    start = f'<filter id="snow" filterUnits="userSpaceOnUse" width="{w}" height="{h}" color-interpolation-filters="sRGB">'
    with open(os.path.join(ART, name + "-snow.svg"), "w", encoding="utf-8") as file:
        file.write(f'{root}>\n<defs>{start}\n  ' + "\n  ".join(steps) + '\n</filter></defs>\n<g filter="url(#snow)">'
                   + drawing.replace("</svg>", "</g>\n</svg>"))


# How deep it lies on what stands in the street. Run this again after drawing one of them anew.
SNOWED = {"oak": 34, "pine": 26, "birch": 30, "bush": 20, "lamp": 16, "fence": 15, "lift": 15, "crates": 17, "windmill": 26,
          "garage": 20, "kiosk": 20, "bench": 12, "bin": 14, "mailbox": 13, "smoke-stack": 22, "parking-sign": 14,
          "barrier-post": 14, "board": 18, "hydrant": 12, "locked-sign": 15, "desert/cactus": 22, "desert/dry-tree": 16,
          "desert/red-rock": 26, "desert/agave": 13, "desert/cactus-round": 16}


def snow_ground(p):
    """Lies on the lawn as long as nobody has to shovel it."""
    d = "M0 30Q50 4 100 26T200 30V96Q180 112 160 98T118 100T76 96T36 102T0 96Z"
    p.fill(d, "#A9CFE6", extra=' transform="translate(0 6)"')
    p.fill(d, p.gradient("#FFFFFF", "#DDF0FA"))
    p.stroke("M30 60q16 -9 32 0M118 74q16 -9 32 0M82 44q12 -7 24 0", "#BFE0F0", 5)


def snow_drifts(p):
    """What lies on yards and lots: people walk there, so the ground shows through."""
    luck = random.Random(14)
    p.fill(box(0, 0, 600, 250), "#EDF5FA", 0.72)
    for x, y, w in ((90, 30, 190), (300, 44, 210), (510, 26, 170), (80, 112, 130), (262, 136, 190), (470, 118, 180), (140, 208, 220), (380, 222, 180), (536, 200, 110)):
        h = luck.uniform(26, 36)
        edge = [(x + w / 2 * math.cos(a) * luck.uniform(0.82, 1.1), y + h / 2 * math.sin(a) * luck.uniform(0.8, 1.15)) for a in (i * math.tau / 11 for i in range(11))]
        d = blob(" ".join(f"{num(min(max(a, 4), 596))},{num(b)}" for a, b in edge))
        p.fill(d, "#BFD8E8", 0.8, ' transform="translate(0 5)"')
        p.fill(d, "#F4FAFD")


def snow_pavement(p):
    """Trodden by those who had to."""
    p.fill(box(0, 0, 200, 60), p.gradient("#FBFEFF", "#E3EFF7"))
    for x, y in ((24, 22), (58, 34), (92, 22), (126, 34), (160, 22), (190, 34)):
        p.fill(oval(x - 3, y, 8, 4) + oval(x - 15 if x > 30 else x - 14, y, 4, 3), "#BDD6E6")
    p.fill("M0 54H200V64" + "q-12 9 -25 0" * 8 + "Z", "#FBFEFF")
    p.stroke("M200 64" + "q-12 9 -25 0" * 8, "#A9C3D8", 4)


def snow_road(p):
    """One rut for each wheel, and nobody leaves them."""
    p.fill(box(0, 0, 400, 240), "#E3EDF5")
    p.fill(box(0, 0, 400, 10), "#B9CCDC")
    for x, y, w in ((30, 34, 110), (236, 26, 120), (70, 120, 150), (280, 128, 90), (20, 216, 120), (210, 222, 140)):
        p.fill(box(x, y, w, 8, 4), "#FBFEFF")
    for y in (56, 86, 162, 192):
        for colour, high, low in (("#C6D5E2", 9, 3), ("#A3B3C6", 4, 2)):
            top = "".join(f"q25 {-low} 50 0t50 0" for _ in range(4))
            back = "".join(f"q-25 {low} -50 0t-50 0" for _ in range(4))
            p.fill(f"M0 {y - high}{top}V{y + high}{back}Z", colour)


# --- Heat

def cracked_ground(p):
    """The ground, asking for water."""
    cracks = "M10 74L60 62L92 82L150 66L196 84L262 64L318 78L390 66M60 62L48 32L76 12M92 82L104 112L90 132M150 66L162 36L140 14M162 36L206 22M196 84L214 116L258 128M262 64L270 30L310 14M318 78L336 108L322 130M270 30L236 10M336 108L380 116"
    p.add('<g transform="translate(0 3)">')
    p.stroke(cracks, "#FFE0A6", 7, 0.5)
    p.end()
    p.stroke(cracks, "#7A4530", 8)
    p.stroke(cracks, "#4A2A2A", 4)


def glowing_ground(p):
    """Later. By then the ground has stopped asking."""
    cracked_ground(p)
    p.fill(oval(200, 72, 190, 64), p.gradient("#FF9A4A/0.5", "#FF9A4A/0", "out"))
    p.stroke("M60 62L92 82L150 66L196 84L262 64L318 78M150 66L162 36M196 84L214 116M262 64L270 30", "#FFB04A", 5)
    p.stroke("M92 82L150 66L196 84L262 64", "#FFF0B8", 2.5)


# --- The forecast

PUFF = Tone("#FFFFFF", "#FFFFFF", "#DCEAF4", "#A9C3D8")
DARK = Tone("#C4CEDF", "#A5B1C8", "#8794AF", "#66738F")


def puff(p, x=0, y=0, colours=PUFF, s=1.0):
    p.add(f'<g transform="translate({x} {y}) scale({s})">')
    p.solid("M16 50a11 11 0 0 1 -1 -22a15 15 0 0 1 28 -6a13 13 0 0 1 6 28Z", colours, edge=3, line=3.2 / s)
    p.end()


def disc(p, x, y, r):
    for i in range(8):
        a = math.tau * i / 8
        p.add(f'<g transform="translate({num(x)} {num(y)}) rotate({i * 45})">')
        p.solid(chunk(f"{-r * 0.42},{-r - 2} 0,{-r * 1.75} {r * 0.42},{-r - 2}", 1.5), YELLOW, edge=0, line=2.8)
        p.end()
    p.solid(oval(x, y, r), YELLOW, edge=2.6, line=3.2)


def drops(p, colours=BLUE):
    for x, y in ((20, 48), (32, 52), (44, 48)):
        p.solid(f"M{x + 2} {y}Q{x + 5} {y + 6} {x + 1} {y + 9}T{x - 4} {y + 5}Q{x - 2} {y + 2} {x + 2} {y}Z", colours, edge=0, line=2.6)


def sunny(p):
    disc(p, 32, 32, 15.5)
    p.glint(27, 25, 6)


def partly_cloudy(p):
    disc(p, 23, 22, 11)
    puff(p, 5, 11, s=0.92)


def rainy(p):
    drops(p)
    puff(p, 0, -4, DARK)


def lightning(p):
    puff(p, 0, -6, DARK)
    p.solid(chunk("35,34:1.5 23,50:1.5 31,50:1 27,62:1.5 44,45:1.5 35,45:1 41,34:1.5"), YELLOW, edge=1.8, line=3)


def snowy(p):
    for x, y in ((18, 53), (32, 57), (46, 53)):
        for width, colour in ((5.6, INK), (2.4, "#EAF8FF")):
            p.stroke(f"M{x - 4.5} {y}h9M{x - 2.3} {y - 4}l4.6 8M{x + 2.3} {y - 4}l-4.6 8", colour, width)
    puff(p, 0, -6)


def main():
    effect("rain-streak", 10, 116, streak)
    for i in range(4):
        effect(f"splash-{i + 1}", 88, 56, splash(i), "0.5 0.28")
        effect(f"shimmer-{i + 1}", 216, 206, shimmer(i), "0.5 0")
    for i, seed in enumerate((5, 12, 23), 1):
        effect(f"bolt-{i}", 300, 700, bolt(seed), "0.5 1")
    effect("snow", 24, 24, flake)
    thing("puddle", 240, 60, puddle)
    thing("snow", 200, 114, snow_ground)
    thing("snow-drifts", 600, 250, snow_drifts)
    thing("snow-pavement", 200, 80, snow_pavement)
    thing("snow-road", 400, 240, snow_road)
    for name, depth in SNOWED.items():
        snow_on("street/" + name, depth)
    thing("cracks-dry", 400, 144, cracked_ground)
    thing("cracks-glowing", 400, 144, glowing_ground)
    for name, draw in (("sunny", sunny), ("partly-cloudy", partly_cloudy), ("rainy", rainy), ("lightning", lightning), ("snowy", snowy)):
        icon("weather-" + name, draw)


if __name__ == "__main__":
    main()
