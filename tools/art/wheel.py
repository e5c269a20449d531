#!/usr/bin/env python3
"""The wheel of fortune: assets/art/ui/wheel for its window, assets/art/street for the one outside, and its icon.

It is the shaft's own winding wheel, borrowed, and the pointer is the beak of the canary that left the mine for this.
The rim is drawn in pure red, and the cells of the events' wheel in pure red and green: each world has them in colours
of its own. So has the canary its hat.
"""

import icons
import ui
from chests import sparkle
from hand import *

CELLS, R = 8, 270
FAIR = (("#FFE08A", "#F7B940"), ("#8FDCA0", "#4FB36B"), ("#FFB39A", "#EC6A55"), ("#9CD3FF", "#4C9BE6")) * 2
PURE = (("#FF8A8A", "#F01818"), ("#8AFF8A", "#18F018")) * 4
NIGHT = ("#4B3F9E", "#1F1A4E")
RAREST = 4  # its cell is the sky by night
RIM = Tone("#FFA8A8", "#FF3A3A", "#DC1414", "#A00000")
YELLOW = Tone("#FFF7B8", "#FFE15A", "#FBC02F", "#D08A1E")
BULB = Tone("#FFFFFF", "#FFF8D0", "#FFD966", "#D9952C")
DARKBULB = Tone("#FFD9A0", "#F0A860", "#C97A3A", "#8A4B27")


def spot(angle, r):
    """A point of the wheel: clockwise from the top."""
    t = math.radians(angle - 90)
    return r * math.cos(t), r * math.sin(t)


def wedge(a, b, r, x=0, y=0):
    (ax, ay), (bx, by) = spot(a, r), spot(b, r)
    return (f"M{x} {y}L{num(x + ax)} {num(y + ay)}A{r} {r} 0 {int(b - a > 180)} 1 {num(x + bx)} {num(y + by)}Z")


def disc(colours, r=R, line=6):
    """The part that turns, its cells clockwise from the top."""
    def draw(p):
        c = p.width / 2
        p.add(f'<g transform="translate({num(c)} {num(c)})">')
        for i in range(CELLS):
            lit, deep = NIGHT if i == RAREST else colours[i]
            p.defs.append(f'<radialGradient id="cell{i}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="{r}">'
                          f'<stop offset=".2" stop-color="{lit}"/><stop offset="1" stop-color="{deep}"/></radialGradient>')
            p.fill(wedge(i * 45 - 22.5, i * 45 + 22.5, r), f"url(#cell{i})")
        for a, share, size in ((-15, .89, 11), (13, .93, 7), (16, .7, 8), (-14, .52, 7), (4, .37, 6), (-3, .955, 5)):
            x, y = spot(RAREST * 45 + a, share * r)
            sparkle(p, round(x, 1), round(y, 1), round(size * r / R, 1), "#FFE9A8")
        for i in range(CELLS):
            x, y = spot(i * 45 + 22.5, r)
            p.stroke(f"M0 0L{num(x)} {num(y)}", INK, line * 1.5)
            p.stroke(f"M0 0L{num(x)} {num(y)}", "#FFF3D0", line * 0.6)
        p.stroke(oval(0, 0, r - line * .8), WHITE, line * .7, .35)
        p.stroke(oval(0, 0, r), INK, line)
        p.end()
    return draw


def rim(outer=318, inner=264, line=7):
    """Stands still around the disc: planks, where it takes the colour of wood."""
    def draw(p):
        c = p.width / 2
        ring = oval(c, c, outer) + f"M{num(c - inner)} {num(c)}a{inner} {inner} 0 1 0 {2 * inner} 0a{inner} {inner} 0 1 0 {-2 * inner} 0Z"
        p.defs.append(f'<clipPath id="ring"><path clip-rule="evenodd" d="{ring}"/></clipPath>')
        p.add('<g clip-path="url(#ring)">')

        def grain():
            for share in (.3, .7):
                p.stroke(oval(c, c, inner + share * (outer - inner)), RIM.shade, line * .4, .6)
            for a in range(11, 360, 45):
                (ax, ay), (bx, by) = spot(a, inner), spot(a, outer)
                p.stroke(f"M{num(c + ax)} {num(c + ay)}L{num(c + bx)} {num(c + by)}", RIM.shade, line * .55)
        p.solid(oval(c, c, outer), RIM, edge=line * 1.3, line=0, inside=grain)
        p.stroke(oval(c, c + line * .4, inner + line * .4), RIM.shade, line * 1.3)
        p.end()
        p.stroke(oval(c, c, outer), INK, line)
        p.stroke(oval(c, c, inner), INK, line)
    return draw


def bulbs(all_lit):
    """The fair's own, 24 around the rim but for the canary's seat."""
    def draw(p):
        for i in range(1, 24):
            x, y = spot(i * 15, 291)
            lit = all_lit or i % 2 == 0
            if lit:
                p.fill(oval(326 + x, 326 + y, 25), p.gradient(f"#FFE9A0/{.95 if all_lit else .75}", "#FFE9A0/0", "out"))
            p.solid(oval(326 + x, 326 + y, 11.5), BULB if lit else DARKBULB, edge=3, line=4)
    return draw


def hub(p):
    p.solid(oval(62, 62, 56), STEEL, edge=6, line=6)
    for a in range(0, 360, 60):
        x, y = spot(a, 42)
        ui.bolt(p, 62 + x, 62 + y, 5)
    p.solid(oval(62, 62, 27), RED, edge=5, line=5)
    p.glint(53, 51, 12)


def canary(cheer=False):
    """The tip of its beak is the wheel's pointer, at 100, 204 of 200 x 210."""
    def draw(p):
        p.add('<g transform="translate(10 46)">')
        for s in (-1, 1):
            wing = (f"{90 + 34 * s},78 {90 + 62 * s},30 {90 + 84 * s},10:0 {90 + 80 * s},44:0 {90 + 88 * s},54:0 {90 + 72 * s},76 {90 + 46 * s},104"
                    if cheer else
                    f"{90 + 36 * s},66 {90 + 62 * s},84 {90 + 68 * s},112 {90 + 58 * s},128:0 {90 + 48 * s},116:0 {90 + 42 * s},124:0 {90 + 30 * s},104")
            p.solid(blob(wing), YELLOW, edge=4, line=5)
        p.solid(blob("90,24 128,38 142,76 130,112 90,126 50,112 38,76 52,38"), YELLOW, edge=7, line=5.5)
        p.fill(oval(62, 92, 10, 7) + oval(118, 92, 10, 7), "#FF9E6B", .7)
        p.solid(chunk("68,88:10 112,88:10 90,158:3"), Tone("#FFD08A", "#FF9838", "#F07A22", "#B5521A"), edge=4, line=5.5)
        p.stroke("M74 98Q90 104 106 98", "#B5521A", 4)
        for x in (70, 110):
            if cheer:
                p.stroke(f"M{x - 9} 76q9 -13 18 0", INK, 5.5)
            else:
                p.fill(oval(x, 72, 9, 11), INK)
                p.fill(oval(x - 2, 68, 3.6), WHITE)
        p.end()
    return draw


# --- Hats, in the same 200 x 210: the canary belongs to whatever world it is in

def helmet(p):
    p.solid("M56 94Q56 54 100 54T144 94Z", RED, edge=5, line=5.5)
    p.solid(box(46, 88, 108, 14, 7), RED, edge=3, line=5.5)
    p.solid(oval(100, 76, 14), Tone("#FFFFFF", "#FFFDE8", "#FFF1A8", "#E0B64A"), edge=3, line=5)


def fishbowl(p):
    p.fill(oval(100, 118, 72, 64), "#BFE6F5", .22)
    p.stroke(oval(100, 118, 72, 64), INK, 5)
    p.stroke("M46 96Q56 72 82 64", WHITE, 7, .9)


def snorkel(p):
    """And a frog, who has seen a crown and made plans."""
    p.stroke("M152 132V58", INK, 18)
    p.stroke("M152 132V58", "#FF8A3D", 9)
    p.solid(box(141, 40, 22, 20, 5), tone("#FFC24D"), edge=3, line=5)
    p.solid("M66 78Q64 46 100 46T134 78Q118 86 100 86T66 78Z", tone("#7CC043"), edge=5, line=5.5)
    for x in (82, 118):
        p.solid(oval(x, 46, 12), tone("#8FD654"), edge=3, line=5)
        p.fill(oval(x, 46, 5, 6), INK)
    p.stroke("M86 68Q100 76 114 68", INK, 4)


def stetson(p):
    felt = tone("#B5713D")
    p.solid(blob("62,84 64,42 84,34 100,44 116,34 136,42 138,84"), felt, edge=6, line=5.5)
    p.fill(box(62, 68, 76, 13), "#A83F38")
    p.solid(blob("20,70 44,86 100,90 156,86 180,70 172,100 100,106 28,100"), felt, edge=5, line=5.5)
    p.fill(icons.star_path(100, 75, 9, .5, 1), "#FFD257")


def twin(p):
    """The lab needed only one. It has the other one's eyes."""
    p.solid(blob("100,34 122,44 128,66 118,86 100,92 82,86 72,66 78,44"), tone("#FF8FC6"), edge=5, line=5)
    p.solid(chunk("88,68:5 112,68:5 100,92:2"), Tone("#FFD08A", "#FF9838", "#F07A22", "#B5521A"), edge=2, line=4.5)
    p.fill(oval(90, 58, 5, 7) + oval(112, 58, 7, 5), INK)
    p.stroke("M100 34Q98 22 108 18", INK, 5)


def crown(p):
    p.solid(chunk("58,92:3 50,46:3 76,66:3 100,36:3 124,66:3 150,46:3 142,92:3"), GOLD, edge=6, line=5.5)
    for x, y, colour in ((50, 44, "#D2404A"), (100, 34, "#2F5FC8"), (150, 44, "#D2404A")):
        p.solid(oval(x, y, 8), tone(colour), edge=2, line=4.5)
    p.fill(box(64, 78, 72, 6, 3), GOLD.shade, .7)


def halo(p):
    p.stroke(oval(100, 46, 40, 13), INK, 18)
    p.stroke(oval(100, 46, 40, 13), "#FFD257", 9)
    p.stroke("M66 40Q80 34 100 34", "#FFF6D0", 4)


def stand(p):
    """Pit props: the mine stands still for it."""
    for s in (-1, 1):
        p.solid(chunk(f"{350 + s * 20},10:4 {350 + s * 62},10:4 {350 + s * 318},560:4 {350 + s * 262},560:4"), WOOD, edge=6, line=6)
    p.solid(box(80, 470, 540, 40, 6), DARKWOOD, edge=5, line=6)


def spotlight(p):
    """All cells but the uppermost go dark."""
    p.fill(wedge(22.5, 337.5, 264, 270, 270), "#1D1636", .62)


# --- In the street

def street_wheel(p):
    """180 across, without what turns."""
    rim(84, 68, 6)(p)
    for i in range(1, 12):
        x, y = spot(i * 30, 76)
        p.solid(oval(p.width / 2 + x, p.width / 2 + y, 5), BULB, edge=1, line=3)


def street_glow(p):
    """What its bulbs give at night, around them and on the wood."""
    c = p.width / 2
    p.fill(oval(c, c, c), p.gradient("#FFD978/0.75", "#FFD978/0", "out"))


def street_bulbs(p):
    c = p.width / 2
    for i in range(1, 12):
        x, y = spot(i * 30, 76)
        p.fill(oval(c + x, c + y, 20), p.gradient("#FFE9A0/0.9", "#FFD978/0", "out"))
        p.fill(oval(c + x, c + y, 5), "#FFFDF0")


def street_stand(p):
    """Stands on 110, 236. The board below the wheel has the spins on it."""
    for s in (-1, 1):
        p.solid(chunk(f"{110 + s * 4},90:2 {110 + s * 22},90:2 {110 + s * 84},236:2 {110 + s * 62},236:2"), WOOD, edge=5, line=6)


def street_board(p):
    p.solid(box(4, 4, 132, 48, 10), DARKWOOD, edge=4, line=6)
    p.solid(box(14, 13, 112, 30, 6), Tone(*["#2B3556"] * 4), edge=0, line=3)


def street_canary(p):
    p.add('<g transform="scale(.42)">')
    canary()(p)
    p.end()


def icon(p):
    for i in range(8):
        p.fill(wedge(i * 45 - 22.5, i * 45 + 22.5, 25, 32, 35), (FAIR[i][1] if i != RAREST else "#4B3F9E"))
    for i in range(4):
        (ax, ay), (bx, by) = spot(i * 45 + 22.5, 25), spot(i * 45 + 202.5, 25)
        p.stroke(f"M{num(32 + ax)} {num(35 + ay)}L{num(32 + bx)} {num(35 + by)}", INK, 1.8)
    p.stroke(oval(32, 35, 24.5), INK, 8.5)
    p.stroke(oval(32, 35, 24.5), "#FFF3D0", 3.6)
    p.solid(oval(32, 35, 6), STEEL, edge=1.6, line=2.6)
    p.solid(chunk("22,2:3 42,2:3 32,21:2"), RED, edge=2.2, line=3)


def save(name, width, height, draw, line=4, **data):
    p = Picture(width, height, line, **data)
    draw(p)
    p.save(name)


def main():
    large = {"scale": 1.5}
    save("ui/wheel/disc", 552, 552, disc(FAIR), **large)
    save("ui/wheel/disc-event", 552, 552, disc(PURE), **large)
    save("ui/wheel/rim", 652, 652, rim(), **large)
    save("ui/wheel/bulbs", 652, 652, bulbs(False), **large)
    save("ui/wheel/bulbs-lit", 652, 652, bulbs(True), **large)
    save("ui/wheel/spotlight", 540, 540, spotlight, scale=0.5)
    save("ui/wheel/stand", 700, 570, stand, **large)
    save("ui/wheel/hub", 124, 124, hub)
    save("ui/wheel/canary", 200, 210, canary())
    save("ui/wheel/canary-cheers", 200, 210, canary(True))
    for name, hat in (("mine", helmet), ("moon", fishbowl), ("sewer", snorkel), ("west", stetson), ("lab", twin), ("middle", crown), ("utopia", halo)):
        save("ui/wheel/hat-" + name, 200, 210, hat)
    save("street/wheel-disc", 144, 144, disc(FAIR, 69, 4), 6)
    save("street/wheel-rim", 180, 180, street_wheel, 6)
    save("street/wheel-glow", 360, 360, street_glow, scale=0.5)
    save("street/wheel-bulbs", 200, 200, street_bulbs)
    save("street/wheel-stand", 220, 240, street_stand, 6, pivot="0.5 0.02")
    save("street/wheel-board", 140, 56, street_board, 6)
    save("street/wheel-canary", 84, 88, street_canary, 6, pivot="0.5 0.03")
    icons.icon("wheel", icon)


if __name__ == "__main__":
    main()
