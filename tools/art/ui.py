#!/usr/bin/env python3
"""Writes the UI kit, assets/art/ui: one canvas unit an SVG unit, stretched by its data-border."""

from hand import *

NAVY = Tone("#566892", "#364364", "#2C3752", "#222B43")
RAISED = Tone("#7387B5", "#465680", "#3B4869", "#2A3450")
DULL_GOLD = Tone("#F0C067", "#A87A35", "#8C6128", "#5E3F1A")
SUNK = Tone("#1A2135", "#20283D", "#273049", "#3A4768")
LINE = 3


def ui(name, w, h, draw, border=None):
    p = Picture(w, h, LINE, **({"border": border} if border else {}))
    draw(p)
    p.save("ui/" + name)


def slab(p, x, y, w, h, r, lip, colours, lit=2.5, inside=None):
    """A plate with a thick lower edge, so that a thumb knows it can be pushed."""
    outer, face = box(x, y, w, h, r), box(x, y, w, h - lip, r)
    p.fill(outer, colours.shade)
    if lip > 4 and r < w / 2:
        p.stroke(f"M{x + r} {y + h - LINE}h{w - 2 * r}", mix(colours.shade, colours.top, 0.35), 2)
    p.solid(face, Tone(colours.lit, colours.top, colours.bottom, colours.bottom), edge=lit, line=0, inside=inside)
    p.stroke(outer)


def bolt(p, x, y, r=4, colours=STEEL):
    p.fill(oval(x + 0.8, y + 1.4, r + 0.6), INK, 0.5)
    p.fill(oval(x, y, r), colours.bottom)
    p.fill(oval(x - r * 0.2, y - r * 0.25, r * 0.68), colours.lit)
    p.stroke(f"M{num(x - r * 0.5)} {num(y + r * 0.35)}L{num(x + r * 0.45)} {num(y - r * 0.5)}", colours.shade, 1.4)


# --- Panels

def panel(colours, lip=0):
    return lambda p: slab(p, 2, 2, 60, 60, 16, lip, colours, 2)


def sunk(p):
    shape = box(2, 2, 60, 60, 14)
    p.solid(shape, SUNK, edge=0, inside=lambda: (
        p.stroke(box(3, 5, 58, 62, 14), "#161C2E", 5),
        p.stroke(box(1, -1, 62, 61.5, 14), "#43527A", 2.5)))


def portrait(p):
    """Lies upon somebody's picture, and rounds its corners."""
    p.stroke(box(3, 3, 58, 58, 12), INK, 5)


def paper(p):
    sheet = chunk("3,5:9 40,3:3 77,4:9 76,40:3 77,76:9 38,77:3 4,75:9 3,40:3")
    p.solid(sheet, PAPER, edge=3, inside=lambda: (
        p.fill(oval(68, 70, 9, 6), "#D9BF94", 0.35),
        p.stroke("M9 64l5 4M14 62l3 2.5", "#CFBC9F", 1.6),
        p.fill(oval(66, 12, 1.4), "#CFBC9F"), p.fill(oval(70, 15, 0.9), "#CFBC9F")))


def bar(p):
    p.fill(box(0, 0, 32, 59), p.gradient("#2F3A56", "#232B42"))
    p.fill(box(0, 0, 32, 2), "#4A5A82")
    p.fill(box(0, 54, 32, 5), "#1B2236")
    p.fill(box(0, 51.5, 32, 2.5), "#43527A")
    p.fill(box(0, 59, 32, 3), INK)


def window(p):
    """Pit props and steel corners around a quiet panel."""
    outer = box(3, 3, 154, 154, 20)
    p.solid(outer, WOOD, edge=3, line=0, inside=lambda: [
        p.fill(box(0, 3, 160, 19), p.gradient("#D49C66", "#B57B49")),
        p.fill(box(0, 138, 160, 20), p.gradient("#B57B49", "#8C5A34")),
        p.stroke("M3 9.500h154M3 16h154M3 145h154M3 151h154M9 3v154M15 3v154M145 3v154M151 3v154", "#8F5D37", 1.6, 0.55),
        p.stroke("M20 4.800h120", "#F1C794", 2)])
    p.solid(box(21, 21, 118, 118, 12), NAVY, edge=0, inside=lambda: p.stroke(box(22, 24, 116, 120, 12), "#212A41", 5))
    p.stroke(outer)
    plate = chunk("3,3:19 45,3:6 45,25:5 31,27:5 27,31:5 25,45:5 3,45:6")
    for i, (turn, light) in enumerate((("", STEEL), ("translate(160 0) scale(-1 1)", STEEL),
                                       ("translate(0 160) scale(1 -1)", GREY), ("translate(160 160) scale(-1 -1)", GREY))):
        p.group(f"corner{i + 1}", turn)
        p.solid(plate, light if not i % 3 else Tone(light.top, light.top, light.bottom, light.shade), edge=2.5 if i == 0 else 0)
        p.end()
    for x, y in ((16, 16), (36, 14), (14, 36)):
        for sx, sy in ((x, y), (160 - x, y), (x, 160 - y), (160 - x, 160 - y)):
            bolt(p, sx, sy, 3.6)


def ribbon(p):
    """A cloth banner for a window's name; its tails hang behind."""
    cloth = Tone("#FFD78A", "#F9A83F", "#EE8B2C", "#C0631D")
    tail = Tone("#D97A28", "#CF7024", "#B85B1C", "#8E4115")
    for side, turn in (("left", None), ("right", "translate(200 0) scale(-1 1)")):
        p.group(side, turn)
        p.solid(chunk("4,20:3 46,20:0 46,76:0 4,76:3 17,48:2"), tail, edge=0)
        p.fill("M28 67L46 67L46 77Z", "#6E2F10")
        p.stroke("M28 67L46 77V66")
        p.end()
    p.solid(chunk("27,5:7 173,5:7 173,67:3 27,67:3"), cloth, edge=2.5, inside=lambda: [
        p.stroke("M27 12.500H173M27 59.500H173", "#FFD991", 2, 0.8),
        p.fill(box(27, 63, 146, 5), "#D0701F")])


# --- Things to push

def sunken(colours):
    """How a button looks with a thumb on it: less light, and no lit edge."""
    return Tone(colours.top, mix(colours.top, colours.bottom, 0.8), mix(colours.bottom, colours.shade, 0.25), colours.shade)


def button(colours, pressed):
    def draw(p):
        top, lip = (8, 4) if pressed else (2, 10)
        shine = None if pressed else lambda: p.fill(box(7, top + 5, 66, 22, 12), colours.lit, 0.28)
        slab(p, 2, top, 76, 84 - top, 19, lip, sunken(colours) if pressed else colours, 2.5, shine)
        if not pressed:
            p.glint(17, top + 12, 9, -38)
    return draw


def poor_button(colours):
    """What the player can't pay for yet: the button keeps its colour and loses its shine."""
    dull = Tone(*(mix(colour, "#39466A", 0.58) for colour in (colours.top, colours.top, colours.bottom, colours.shade)))
    return lambda p: slab(p, 2, 2, 76, 82, 19, 10, dull, 2)


def icicles(p):
    """They hang from a large button's upper edge, longest where they cover neither its picture nor its name."""
    for x, long in ((12, 46), (29, 27), (45, 14), (99, 13), (115, 30), (132, 42)):
        p.solid(f"M{x - 8} 10H{x + 8}Q{x + 5} {10 + long * 0.6:g} {x} {12 + long}Q{x - 5} {10 + long * 0.6:g} {x - 8} 10Z", ICE, edge=2, line=2.6)
    p.solid("M2 12Q0 3 14 4Q34 0 52 4T92 4T128 4Q144 2 142 12Q138 20 126 16T96 17T66 15T38 18Q24 21 14 17Q3 20 2 12Z",
            Tone("#FFFFFF", "#F3FBFF", "#D5EEF9", "#A9D6EA"), edge=2, line=2.6)


def round_button(colours, pressed):
    def draw(p):
        top, lip = (5, 3) if pressed else (2, 6)
        shown = sunken(colours) if pressed else colours
        slab(p, 2, top, 76, 76 + lip, 38, lip, shown, 2.5)
        if not pressed:
            p.glint(20, top + 17, 10, -42)
    return draw


def tab(active):
    def draw(p):
        if active:
            p.solid("M2 66V20a16 16 0 0 1 16-16h44a16 16 0 0 1 16 16v46Z", RAISED, edge=2.5, line=0)
            p.stroke("M2 66V20a16 16 0 0 1 16-16h44a16 16 0 0 1 16 16v46")
            p.fill(box(22, 9, 36, 4, 2), "#FFD166")
        else:
            p.solid("M2 66V26a14 14 0 0 1 14-14h48a14 14 0 0 1 14 14v40Z", Tone("#3E4B6D", "#2B3550", "#232B42", "#1B2236"),
                    edge=2, line=0)
            p.stroke("M2 66V26a14 14 0 0 1 14-14h48a14 14 0 0 1 14 14v40")
            p.fill(box(0, 60, 80, 6), "#1B2236", 0.6)
    return draw


def track(colours, w, h):
    def draw(p):
        r = (h - 4) / 2
        p.solid(box(2, 2, w - 4, h - 4, r), Tone(*[colours.bottom] * 4), edge=0, inside=lambda: (
            p.stroke(box(3, 4.5, w - 6, h + 6, r), colours.shade, 5),
            p.stroke(f"M{num(r + 2)} {num(h - 5)}h{num(w - 2 * r - 4)}", colours.top, 2)))
    return draw


def knob(d, colours=PAPER, grip=True):
    def draw(p):
        r = (d - 8) / 2
        slab(p, 2, 2, d - 4, d - 4, (d - 4) / 2, 5, colours, 2)
        if grip:
            m = d / 2
            p.stroke(f"M{num(m - 5)} {num(m - 6)}v8M{num(m)} {num(m - 6)}v8M{num(m + 5)} {num(m - 6)}v8", colours.shade, 2.5)
    return draw


def checkbox(on):
    def draw(p):
        if on:
            slab(p, 2, 2, 44, 44, 11, 4, GREEN, 2.5)
            tick = "M13 23l8 8 14-16"
            p.stroke(tick, INK, 11)
            p.stroke(tick, WHITE, 6)
        else:
            p.solid(box(2, 2, 44, 44, 11), SUNK, edge=0, inside=lambda: (
                p.stroke(box(3, 5, 42, 46, 11), "#161C2E", 5), p.stroke(box(1, -1, 46, 45.5, 11), "#43527A", 2.5)))
    return draw


def fill(colours):
    """The coloured part of a progress bar: candy with a light stripe; works cut off at any width."""
    def draw(p):
        p.fill(box(0, 0, 48, 24, 10), p.gradient(colours.top, colours.bottom))
        p.fill("M3 24Q0 22 0 17Q5 20 10 20H38Q43 20 48 17Q48 22 45 24Q42 24 38 24H10Z", colours.shade, 0.7)
        p.fill(box(7, 4, 34, 4.5, 2.2), colours.lit, 0.9)
    return draw


def shine(p):
    """Light and shade of a progress bar, to lie over one whose colour changes."""
    p.fill("M3 24Q0 22 0 17Q5 20 10 20H38Q43 20 48 17Q48 22 45 24Q42 24 38 24H10Z", "#7A1F2A", 0.45)
    p.fill(box(7, 4, 34, 4.5, 2.2), "#FFFFFF", 0.5)


def row(colours):
    def draw(p):
        slab(p, 2, 2, 76, 76, 15, 5, colours, 2)
        for x, y in ((11, 11), (69, 11), (11, 64), (69, 64)):
            p.fill(oval(x, y, 2.4), colours.shade)
            p.fill(oval(x - 0.4, y - 0.5, 1.3), colours.lit)
    return draw


def badge(p):
    p.solid(oval(18, 18, 15.5), RED, edge=3)
    p.glint(12, 10.5, 6)


def field(p):
    p.solid(box(2, 2, 60, 56, 12), Tone(*["#FBF5EA"] * 4), edge=0, inside=lambda: (
        p.stroke(box(3.5, 5, 57, 62, 12), "#D8C8AD", 5), p.stroke("M14 55.500h36", "#FFF", 2)))


def dropdown_arrow(p):
    p.solid(chunk("5,8 31,8 18,25", 5), PAPER, edge=2)


def scroll_back(p):
    p.fill(box(2, 0, 12, 40, 6), "#1B2236", 0.7)


def scroll_bar(p):
    p.solid(box(1.5, 1.5, 13, 41, 6.5), GREY, edge=2, line=2)


def bubble(p):
    """Somebody says something; the tail is a picture of its own and goes under the border."""
    p.solid(box(2, 2, 76, 68, 22), PAPER, edge=3)


def bubble_tail(p):
    p.solid("M4 0Q8 20 3 30Q22 22 30 0Z", Tone(*["#EEE2CF"] * 4), edge=0, line=0)
    p.stroke("M4 1.500Q8 20 3 30Q22 22 30 1.5")


def tooltip(p):
    p.solid(box(2, 2, 52, 52, 13), Tone("#4A5A82", "#27304A", "#1F273C", "#171E30"), edge=2)


RARITIES = {"common": "#A9B3C4", "uncommon": "#5FC36B", "rare": "#4C9BEA", "epic": "#B36AE2", "legendary": "#FFB02E"}


def rarity(colour, rank):
    """The frame of a card: the rarer, the more its corners boast."""
    t = tone(colour, 0.55)

    def draw(p):
        outer, hole = box(4, 4, 112, 112, 18), box(17, 17, 86, 86, 9)
        p.defs.append(f'<clipPath id="ring"><path clip-rule="evenodd" d="{outer}{hole}"/></clipPath>')
        p.add('<g clip-path="url(#ring)">')
        p.solid(outer, t, edge=3.5, line=0)
        p.stroke(box(16, 15, 88, 89, 10), t.shade, 5)
        p.stroke(box(16.5, 18, 87, 87, 9), t.lit, 3.5)
        p.end()
        p.stroke(outer)
        p.stroke(hole)
        for x, y in ((10.5, 10.5), (109.5, 10.5), (10.5, 109.5), (109.5, 109.5)):
            if rank == 0:
                p.fill(oval(x + 1.5 * (1 if x < 60 else -1), y + 1.5 * (1 if y < 60 else -1), 2.6), t.shade)
            elif rank < 3:
                x, y = (x + 2 if x < 60 else x - 2), (y + 2 if y < 60 else y - 2)
                r = 4 + rank * 1.8
                p.solid(chunk(f"{x},{y - r} {x + r},{y} {x},{y + r} {x - r},{y}", 1.5), t, edge=1.5, line=2.4)
            else:
                x, y = (x + 3 if x < 60 else x - 3), (y + 3 if y < 60 else y - 3)
                r = 9.5
                gem = tone("#FF6F91", 0.6) if rank == 4 else t
                p.solid(chunk(f"{x},{y - r} {x + r},{y} {x},{y + r} {x - r},{y}", 2), GOLD if rank == 4 else tone("#D9A8F5"),
                        edge=1.5, line=2.6)
                p.fill(chunk(f"{x},{y - 5} {x + 5},{y} {x},{y + 5} {x - 5},{y}", 1), gem.shade)
                p.fill(chunk(f"{x - 0.5},{y - 4.5} {x + 3},{y - 1} {x - 0.5},{y + 2.5} {x - 4},{y - 1}", 1), gem.lit)
    return draw


def close(p):
    slab(p, 2, 2, 56, 56, 17, 7, RED, 2.5)
    cross = "M20 17.500l20 20M40 17.500l-20 20"
    p.stroke(cross, INK, 13)
    p.stroke(cross, WHITE, 7.5)


# --- Plain shapes, tinted in the game

def soft_shadow(p):
    """Rings of thin darkness under a panel: softer than an edge, and cheaper than a blur."""
    for i in range(12):
        p.fill(box(i * 1.7, i * 1.7, 72 - i * 3.4, 72 - i * 3.4, 26 - i * 1.2), DEEP, 0.055)


def glow(p):
    p.defs.append('<radialGradient id="g"><stop offset="0" stop-color="#FFF"/><stop offset=".35" stop-color="#FFF" stop-opacity=".55"/>'
                  '<stop offset=".7" stop-color="#FFF" stop-opacity=".13"/><stop offset="1" stop-color="#FFF" stop-opacity="0"/></radialGradient>')
    p.fill(oval(64, 64, 64), "url(#g)")


def sparkle(p):
    p.fill("M32 2Q35 29 62 32Q35 35 32 62Q29 35 2 32Q29 29 32 2Z", WHITE)


def rays(p):
    """Light that turns slowly behind a prize."""
    p.defs.append('<radialGradient id="g" gradientUnits="userSpaceOnUse" cx="128" cy="128" r="126"><stop offset=".1" stop-color="#FFF" stop-opacity=".9"/>'
                  '<stop offset="1" stop-color="#FFF" stop-opacity="0"/></radialGradient>')
    d = ""
    for i in range(12):
        a, b = math.radians(i * 30 - (8 if i % 2 else 5)), math.radians(i * 30 + (8 if i % 2 else 5))
        d += f"M128 128L{num(128 + 126 * math.cos(a))} {num(128 + 126 * math.sin(a))}L{num(128 + 126 * math.cos(b))} {num(128 + 126 * math.sin(b))}Z"
    p.fill(d, "url(#g)")


def race_way(p):
    """Where the cart of a race rolls along: over the hills, and the flags at the far end are out already."""
    def land():
        p.fill(oval(92, 60, 30), "#FFF3C4", 0.9)
        p.fill(oval(92, 60, 44), "#FFF3C4", 0.3)
        for x, y, size in ((30, 104, 0.8), (196, 34, 1), (392, 22, 0.7), (530, 40, 1.1)):
            p.fill(oval(x, y, 30 * size, 10 * size) + oval(x + 16 * size, y - 8 * size, 18 * size, 13 * size), "#FFFFFF", 0.75)
        p.fill(blob("0,190:0 0,128:0 90,112 190,138 300,108 420,136 520,110 592,126:0 592,190:0"), "#A9CFC3")
        p.fill(blob("0,200:0 0,152:0 120,142 250,160 380,140 500,158 592,146:0 592,200:0"), "#8CC28B")
        p.fill(blob("0,272:0 0,172:0 150,168 300,173 450,167 592,172:0 592,272:0"), p.gradient("#C98F5A", "#80512D"))
        p.stroke("M0 172Q150 164 300 172T592 171", "#6BA544", 9)
        p.stroke("M0 169Q150 161 300 169T592 168", "#B7DE74", 3)
        for x, y in ((24, 250), (118, 238), (226, 258), (330, 236), (438, 256), (560, 244)):
            p.fill(oval(x, y, 7, 4), "#5E3A20", 0.5)
    p.solid(box(2, 2, 588, 268, 14), Tone("#BFE6F5", "#7AB3DC", "#CFEBF5", "#4AA3CF"), edge=0, inside=land)


def main():
    ui("panel", 64, 64, panel(NAVY), "20 20 20 20")
    ui("panel-raised", 64, 64, panel(RAISED, 5), "20 24 20 20")
    ui("panel-gold", 64, 64, panel(DULL_GOLD, 5), "20 24 20 20")
    ui("panel-sunk", 64, 64, sunk, "20 20 20 20")
    ui("portrait", 64, 64, portrait, "20 20 20 20")
    ui("panel-paper", 80, 80, paper, "24 24 24 24")
    ui("bar", 32, 62, bar, "4 14 4 4")
    ui("window", 160, 160, window, "52 52 52 52")
    ui("ribbon", 200, 80, ribbon, "58 20 58 20")
    for name, colours in (("green", GREEN), ("blue", BLUE), ("yellow", YELLOW), ("red", RED), ("purple", PURPLE), ("grey", GREY)):
        ui(f"button-{name}", 80, 86, button(colours, False), "30 34 30 30")
        ui(f"button-{name}-pressed", 80, 86, button(colours, True), "30 34 30 30")
    for name, colours in (("green", GREEN), ("blue", BLUE)):
        ui(f"button-{name}-poor", 80, 86, poor_button(colours), "30 34 30 30")
    ui("icicles", 144, 68, icicles)
    ui("round", 80, 86, round_button(BLUE, False))
    ui("round-pressed", 80, 86, round_button(BLUE, True))
    ui("tab-active", 80, 66, tab(True), "26 10 26 28")
    ui("tab", 80, 66, tab(False), "26 10 26 28")
    ui("toggle-on", 92, 48, track(Tone("#8BE077", "#8BE077", "#57B552", "#3F8F48"), 92, 48))
    ui("toggle", 92, 48, track(Tone("#7C88A1", "#6F7B95", "#525D78", "#3A4460"), 92, 48))
    ui("toggle-knob", 52, 54, knob(52))
    ui("slider", 48, 24, track(Tone("#43527A", "#43527A", "#232B42", "#161C2E"), 48, 24), "14 0 14 0")
    ui("slider-knob", 52, 54, knob(52, YELLOW))
    ui("checkbox", 48, 48, checkbox(False))
    ui("checkbox-on", 48, 48, checkbox(True))
    ui("progress", 56, 32, track(Tone("#43527A", "#43527A", "#232B42", "#161C2E"), 56, 32), "18 0 18 0")
    white = Tone("#FFFFFF", "#F4F4F4", "#DADADA", "#B4B4B4")  # to be tinted
    for name, colours in (("green", GREEN), ("yellow", YELLOW), ("blue", BLUE), ("red", RED), ("white", white)):
        ui(f"progress-{name}", 48, 24, fill(colours), "14 0 14 0")
    ui("progress-shine", 48, 24, shine, "14 0 14 0")
    ui("row", 80, 80, row(RAISED), "24 26 24 24")
    ui("row-golden", 80, 80, row(Tone("#EBC983", "#B08538", "#94692B", "#5E4420")), "24 26 24 24")
    ui("badge", 36, 36, badge)
    ui("field", 64, 60, field, "18 18 18 18")
    ui("dropdown-arrow", 36, 32, dropdown_arrow)
    ui("scroll-back", 16, 40, scroll_back, "0 10 0 10")
    ui("scroll-bar", 16, 44, scroll_bar, "0 12 0 12")
    ui("bubble", 80, 72, bubble, "28 28 28 28")
    ui("bubble-tail", 34, 34, bubble_tail)
    ui("tooltip", 56, 56, tooltip, "18 18 18 18")
    for rank, (name, colour) in enumerate(RARITIES.items()):
        ui(f"rarity-{name}", 120, 120, rarity(colour, rank), "32 32 32 32")
    ui("close", 60, 60, close)
    ui("shadow", 72, 72, soft_shadow, "30 30 30 30")
    ui("white", 4, 4, lambda p: p.fill(box(0, 0, 4, 4), WHITE))
    ui("circle", 64, 64, lambda p: p.fill(oval(32, 32, 31), WHITE))
    ui("ring", 64, 64, lambda p: p.stroke(oval(32, 32, 27), WHITE, 7))
    ui("glow", 128, 128, glow)
    ui("sparkle", 64, 64, sparkle)
    ui("rays", 256, 256, rays)
    ui("race-way", 592, 272, race_way)


if __name__ == "__main__":
    main()
