"""The three industries that stand: workshops, power plants, and houses that want to be higher than their neighbours."""

from parts import *


# -- workshops: from a shed to a glass bubble that thinks for itself --

def shed(p):
    """The lock is worth more than what it guards."""
    p.shadow(50, 84, 42, 6)
    p.stroke("M72 34V11H81", INK, 10)
    p.stroke("M72 34V11H81", STEEL.top, 4)
    p.solid(chunk("18,42 50,15 84,42 82,84 19,84", 2), WOOD, edge=3, inside=lambda: (
        planks(p, 26, 84, 10, 90), p.fill(box(14, 36, 74, 9), INK, 0.14)))
    gable(p, 9, 92, 15, 49, "#5F9C98")
    door(p, 26, 54, 19, 30, DARKWOOD)
    window(p, 57, 54, 16, 14, True)
    p.solid(chunk("58,73 77,71 78,80 59,82", 1), STEEL, edge=1.5, line=2.6)
    p.fill(oval(62, 62, 3.2), INK)
    p.fill("M59 61l0 -5l3 3ZM65 61l0 -5l-3 3Z", INK)


def joinery(p):
    """Makes chairs, mostly for its own visitors."""
    p.shadow(52, 100, 46, 7)
    p.solid(chunk("73,10 86,10 86,40 73,40", 2), BRICK, edge=2, line=3.5)
    p.solid(box(70, 7, 19, 7, 2), STONE, edge=1, line=3)
    p.solid(chunk("13,48 91,48 89,100 15,100", 3), CREAM, edge=3.5, inside=lambda: p.fill(box(0, 48, 110, 13), INK, 0.15))
    slope(p, 5, 99, 20, 56, 14, "#D9573F")
    window(p, 22, 68)
    window(p, 70, 68, lit=True)
    door(p, 44, 69, 18, 31)
    p.solid(box(19, 85, 20, 6, 2), LEAF, edge=1, line=2.6)
    p.solid(box(67, 85, 20, 6, 2), tone("#F29BA6"), edge=1, line=2.6)


def mill_tower(p):
    p.shadow(64, 154, 42, 7)
    p.solid(chunk("46,64 82,64 94,154 34,154", 3), CREAM, edge=4, inside=lambda: (
        p.fill(box(20, 128, 90, 40), STONE.bottom), courses(p, 30, 100, 128, 156, STONE.shade), p.fill(box(76, 50, 30, 110), INK, 0.1)))
    p.solid("M40 68Q42 38 64 38T88 68Z", tone("#4C8FC4", 0.5), edge=3.5)
    window(p, 57, 92, 13, 15, True)
    door(p, 54, 126, 19, 28, DARKWOOD)


def mill_sails(p):
    for turn in range(4):
        p.add(f'<g transform="rotate({turn * 90 + 24} 62 62)">')
        p.solid(chunk("64,52 64,6 80,6 80,46", 2), PAPER, edge=2, line=3, inside=lambda: p.stroke("M60 18H84M60 30H84M60 42H84M72 0V60", "#B9A284", 2))
        p.stroke("M62 62V5", INK, 7)
        p.stroke("M62 62V6", WOOD.top, 2.6)
        p.end()
    p.solid(oval(62, 62, 7), RED, edge=2, line=3.5)


def windmill(p):
    """Grinds flour when there's wind, and teeth when there isn't."""
    mill_tower(p)
    p.add('<g transform="translate(2 -4)">')
    mill_sails(p)
    p.end()


def brickworks(p):
    """Built of its own bricks, which was the first thing it made."""
    p.shadow(56, 112, 50, 7)
    stack(p, 84, 12, 70, 15)

    def wall():
        courses(p, 0, 120, 70, 116, BRICK.shade)
        for x in (10, 41, 72):
            p.fill(f"M{x} 38L{x + 31} 61V68H{x}Z", "#8AD4F0")
            p.stroke(f"M{x} 68H{x + 31}", INK, 3)
    p.solid(chunk("8,64:2 8,38:2 39,60:1 39,38:2 70,60:1 70,38:2 104,62:3 103,112:3 9,112:3"), BRICK, edge=3.5, inside=wall)
    window(p, 17, 78, 14, 13, True)
    window(p, 37, 78, 14, 13)
    p.solid(box(62, 78, 32, 34, 3), YELLOW, edge=2.5, line=3.5, inside=lambda: p.stroke("M60 86H98M60 94H98M60 102H98", YELLOW.shade, 2.6))


def glass_tower(p):
    """Nobody knows what is made on floors three to nine, least of all those who work there."""
    p.shadow(48, 172, 42, 7)
    p.stroke("M62 24V6", INK, 3.5)
    p.fill(oval(62, 6, 3.4), "#F2745C")
    p.solid(chunk("56,54 88,62 87,172 56,172", 3), tone("#3C7FC0", 0.4), edge=3, inside=lambda: panes(p, 63, 72, 2, 9, 11, 11, 7, 6, "#2B5C95", 1))

    def glass():
        p.fill("M10 190L66 60V20L10 90Z", WHITE, 0.28)
        p.fill("M30 190L76 96V80L18 190Z", WHITE, 0.2)
        for y in range(42, 160, 13):
            p.stroke(f"M8 {y + 4}L72 {y - 2}", "#3F86B4", 2.2)
        p.stroke("M32 20V180M52 20V180", "#3F86B4", 2.2)
    p.solid(chunk("12,44:4 66,22:7 70,172:2 12,172:2"), Tone("#F4FDFF", "#A6E2F8", "#58AEDD", "#2F76AC"), edge=4, inside=glass)
    p.solid(box(20, 150, 42, 22, 2), Tone("#FFF6D8", "#FFE08A", "#FFC257", "#D98E22"), edge=2, line=3, inside=lambda: p.stroke("M34 148V174M48 148V174", INK, 2.4))
    p.solid(box(14, 144, 54, 7, 3), CLEAN, edge=1.5, line=3)


def think_dome(p):
    """It has ideas. Its people carry them out, and the cups."""
    p.shadow(60, 138, 54, 8)
    p.solid(chunk("22,104 98,104 108,138 12,138", 5), CLEAN, edge=4, inside=lambda: p.fill(box(0, 126, 130, 5), "#57D6E8"))
    glow(p, 60, 70, 58, 58, "#7DF0FF", 0.4)

    def garden():
        p.fill(blob("12,104:0 30,84 52,92 74,82 108,104:0"), "#6BBF5E")
        for x, y, r in ((40, 74, 11), (72, 66, 14), (88, 84, 8)):
            p.stroke(f"M{x} {y}V104", WOOD.shade, 4)
            p.fill(oval(x, y, r), LEAF.bottom)
            p.fill(oval(x - r * 0.3, y - r * 0.3, r * 0.55), LEAF.lit, 0.7)
        p.fill(oval(42, 48, 16, 26), WHITE, 0.3, ' transform="rotate(28 42 48)"')
    p.solid("M16 106Q12 24 60 24T104 106Z", Tone("#FFFFFF", "#D5F8FF", "#8FDDF0", "#48A9C9"), edge=4, inside=garden)
    p.stroke("M60 25Q34 50 36 105M60 25Q86 50 84 105M19 72H101", "#3F86B4", 2.4, 0.7)
    p.solid(oval(60, 106, 54, 8), CLEAN, edge=3, line=3.5)
    p.solid("M50 138V122a10 10 0 0 1 20 0V138Z", Tone(*["#57D6E8"] * 4), edge=0, line=3)
    p.stroke("M60 23V10", INK, 3.5)
    p.solid(oval(60, 8, 5), PURPLE, edge=1.5, line=3)


def smoke(p):
    """Rises from where the lower edge of the picture is, and leans in the wind."""
    for x, y, r in ((17, 62, 6), (21, 50, 9), (15, 36, 11), (25, 22, 13), (17, 11, 8)):
        p.fill(oval(x, y, r), "#E9E6EC", 0.82)
        p.fill(oval(x - r * 0.25, y - r * 0.3, r * 0.62), WHITE, 0.8)


# -- power plants: whatever burns, splits or shines --

def flames(p, x, y, size):
    """As high as `size`, standing on the point."""
    s = size / 30
    p.solid(blob(" ".join(f"{num(x + a * s)},{num(y + b * s)}" + (":2" if b < -20 else "") for a, b in
                          ((-12, -4), (-12, -14), (-8, -22), (-3, -14), (2, -30), (7, -16), (12, -20), (13, -8), (9, 0), (-8, 0)))), FIRE, edge=2, line=3)
    p.fill(oval(x + s, y - 6 * s, 5 * s, 6 * s), "#FFF3B0")


def kiln(p):
    """Turns good wood into coal and a good mood into a cough."""
    p.shadow(52, 86, 46, 7)
    p.solid("M14 86Q10 24 48 22T84 86Z", tone("#C98F5A", 0.4), edge=4, inside=lambda: p.stroke("M10 64Q46 52 90 64M14 44Q46 34 82 44", "#8A5730", 2.6, 0.6))
    p.solid(box(38, 12, 20, 15, 4), tone("#A8714A"), edge=2, line=3.5)
    p.solid("M32 86V66a16 16 0 0 1 32 0V86Z", COAL, edge=0, line=3.5)
    flames(p, 48, 85, 24)
    for x, y in ((80, 80), (93, 80), (87, 70)):
        p.solid(oval(x, y, 6.5), WOOD, edge=1.5, line=3)
        p.stroke(oval(x, y, 2.6), WOOD.shade, 1.8)


def watermill(p):
    """Runs on rain, which is why the plants spare the clouds."""
    p.shadow(60, 104, 54, 7)
    p.solid(chunk("40,48 106,48 104,104 42,104", 3), STONE, edge=3.5, inside=lambda: (
        courses(p, 40, 110, 54, 108, STONE.shade, 10), p.fill(box(30, 46, 90, 12), INK, 0.16)))
    slope(p, 33, 113, 20, 55, 12, "#8A6A4F")
    window(p, 84, 68, lit=True)
    p.fill(oval(34, 101, 33, 9), "#58B7DD")
    p.stroke(oval(34, 72, 26), INK, 13)
    p.stroke(oval(34, 72, 26), WOOD.top, 6)
    for turn in range(8):
        a = math.pi * (turn / 4 + 0.12)
        c, s = math.cos(a), math.sin(a)
        p.stroke(f"M{num(34 + 6 * c)} {num(72 + 6 * s)}L{num(34 + 32 * c)} {num(72 + 32 * s)}", INK, 5.5)
        p.stroke(f"M{num(34 + 6 * c)} {num(72 + 6 * s)}L{num(34 + 31 * c)} {num(72 + 31 * s)}", WOOD.bottom, 2)
    p.solid(oval(34, 72, 6), DARKSTEEL, edge=1.5, line=3)
    p.stroke("M12 101q6 -5 12 0M32 104q6 -5 12 0M46 98q5 -4 10 0", "#E4F8FF", 3)


def coal_plant(p):
    """Three chimneys: one for the smoke, one for the steam, one so that it looks right."""
    p.shadow(58, 134, 52, 7)
    for x, top in ((14, 26), (36, 12), (58, 26)):
        stack(p, x, top, 92, 15)
    p.solid(chunk("8,84 80,84 80,134 8,134", 3), BRICK, edge=3.5, inside=lambda: courses(p, 0, 90, 88, 138, BRICK.shade))
    for x in (16, 33, 50):
        p.solid(f"M{x} 120V106a6 6 0 0 1 12 0V120Z", Tone(*["#FFC95C"] * 4), edge=0, line=3)
    p.solid(chunk("68,72 106,62 106,134 68,134", 3), DARKSTEEL, edge=3.5, inside=lambda: p.stroke("M78 60V136M90 60V136", DARKSTEEL.shade, 2.4))
    p.solid(blob("82,134:0 88,118 98,112 110,120 116,134:0"), tone("#3A4058", 0.2), edge=2.5, line=3.5)


def refinery(p):
    """The flame on top has burnt since somebody lost the tap."""
    p.shadow(60, 134, 54, 7)
    p.stroke("M94 134V34", INK, 9)
    p.stroke("M94 134V34", STEEL.top, 3.5)
    flames(p, 94, 34, 24)
    p.solid(chunk("44,26:6 64,26:6 64,134 44,134", 3), STEEL, edge=3.5, inside=lambda: (
        p.fill(box(40, 44, 30, 6), RED.top), p.fill(box(40, 86, 30, 6), RED.top)))
    for y in (36, 60, 76, 102):
        p.stroke(f"M38 {y}H70", INK, 3.4)
    p.stroke("M30 98V58H46M62 70H78V104", INK, 10)
    p.stroke("M30 98V58H46M62 70H78V104", "#F5A93A", 4.5)
    p.solid(oval(27, 108, 20), TEAL, edge=4, inside=lambda: p.stroke("M0 108H60", TEAL.shade, 3))
    p.stroke("M14 124L11 134M40 124L43 134", INK, 4.5)
    p.solid(box(66, 100, 40, 34, 3), CREAM, edge=3, inside=lambda: p.fill(box(60, 98, 50, 8), INK, 0.14))
    window(p, 72, 112, 12, 11, True)
    window(p, 89, 112, 12, 11)


def reactor(p):
    """Perfectly safe, says the sign, which glows a little."""
    p.shadow(62, 128, 58, 7)
    for x, y, w in ((31, 44, 21), (78, 26, 26)):
        p.solid(f"M{x - w * 0.74} {y}H{x + w * 0.74}Q{x + w * 0.48} {y + 44} {x + w} 128H{x - w}Q{x - w * 0.48} {y + 44} {x - w * 0.74} {y}Z", CREAM, edge=4.5, inside=lambda x=x, y=y, w=w: (
            p.fill(box(x - w, y + 8, w * 2, 8), "#DD5545"), p.fill(box(x + w * 0.35, y, w, 110), INK, 0.1)))
        p.fill(oval(x, y + 1, w * 0.62, 3.4), INK)
    p.solid("M40 128V104Q40 88 56 88T72 104V128Z", GREEN, edge=3, line=3.5)
    p.solid(chunk("57,94 49,109 55,109 52,121 64,105 57,105", 1), YELLOW, edge=0, line=2.4)


def second_sun(p):
    """Somebody asked for more light in the canteen."""
    glow(p, 60, 58, 60, 58, "#FFC24A", 0.85)
    p.shadow(60, 142, 48, 7)
    p.solid(chunk("28,118 92,118 102,142 18,142", 5), DARKSTEEL, edge=3.5, inside=lambda: p.fill(box(0, 126, 130, 5), "#FFD257"))
    for side in (1, -1):
        p.add(f'<g transform="translate(60 0) scale({side} 1)">')
        p.solid(blob("10,120:0 40,104 52,70 44,34:0 38,38:0 40,70 28,94 6,104:0"), STEEL, edge=3, line=3.5)
        p.end()
    p.solid(oval(60, 58, 30), Tone("#FFFFFF", "#FFF3B0", "#FFB93E", "#F2745C"), edge=5, inside=lambda: (
        p.stroke("M28 52q16 -10 32 2t34 -4M34 72q14 6 26 -2t26 4", "#FFE27A", 5), p.fill(oval(51, 46, 12, 9), WHITE, 0.75)))
    for x in (47, 70):
        p.fill(oval(x, 60, 2.8), INK)
    p.stroke("M53 66q6 6 12 0", INK, 2.8)


# -- the city: from an inn to a needle that tickles the moon --

def inn(p):
    """The rooms are upstairs, and so are the guests, after nine."""
    p.shadow(52, 124, 46, 7)

    def timber():
        d = "M18 76H88M34 40V76M70 40V76M34 76L52 46L70 76M18 76L34 52M86 76L70 52"
        p.stroke(d, DARKWOOD.bottom, 5)
    p.solid(chunk("20,78 84,78 84,124 20,124", 2), STONE, edge=3.5, inside=lambda: courses(p, 16, 90, 84, 128, STONE.shade, 10))
    p.solid(chunk("14,50 52,18 90,50 90,80 14,80", 2), CREAM, edge=3.5, inside=timber)
    gable(p, 8, 96, 17, 56, "#B5523C")
    window(p, 44, 54, 16, 16, True)
    door(p, 43, 94, 19, 30, DARKWOOD)
    window(p, 25, 92, 13, 14, True)
    window(p, 67, 92, 13, 14)
    p.stroke("M84 90H103", INK, 3.5)
    p.solid(box(91, 92, 13, 14, 2), GOLD, edge=1.5, line=3)


def townhouses(p):
    """Three neighbours, one staircase, no peace."""
    p.shadow(58, 142, 52, 7)
    for x, top, w, colour, roof in ((5, 52, 34, "#F0B64E", "#7A4B58"), (77, 46, 34, "#6FB3A8", "#51627E"), (38, 26, 40, "#E88972", "#5A4A6B")):
        t = tone(colour, 0.45)
        mid = x + w / 2
        p.solid(chunk(f"{x},{top + 18}:1 {x + 7},{top + 18}:1 {x + 7},{top + 9}:1 {x + 13},{top + 9}:1 {x + 13},{top}:1 {x + w - 13},{top}:1 {x + w - 13},{top + 9}:1 "
                      f"{x + w - 7},{top + 9}:1 {x + w - 7},{top + 18}:1 {x + w},{top + 18}:1 {x + w},142:2 {x},142:2"), t, edge=3,
                inside=lambda: p.fill(box(x, top + 26, w, 3), WHITE, 0.5))
        p.fill(oval(mid, top + 13, 4), DARK)
        y = top + 33
        while y < 112:
            for at, lit in ((mid - 12, y % 2), (mid + 3, (y + 1) % 2)):
                p.fill(box(at, y, 9, 11, 1.5), LIGHT if lit else "#BFE6F5")
                p.stroke(box(at, y, 9, 11, 1.5), INK, 2)
            y += 19
        p.solid(box(mid - 7, 120, 14, 22, 3), tone(roof), edge=1.5, line=3)


def town_hall(p):
    """Its clock is right once a day. The other time was too expensive."""
    p.shadow(56, 184, 50, 7)
    for x, at in ((8, 13), (74, 83)):
        p.solid(chunk(f"{x},108 {x + 30},108 {x + 30},184 {x},184", 2), CREAM, edge=3)
        slope(p, x - 4, x + 34, 92, 112, 6, "#4E9C9A", 3.5)
        panes(p, at, 122, 2, 3, 10, 17, 6, 10)
    p.solid(chunk("33,58 79,58 79,184 33,184", 2), CREAM, edge=3.5, inside=lambda: p.fill(box(68, 50, 14, 140), INK, 0.09))
    p.solid(chunk("28,62 56,16:3 84,62", 3), tone("#4E9C9A", 0.5), edge=4)
    p.stroke("M56 18V5", INK, 3.5)
    p.solid(oval(56, 7, 4), GOLD, edge=1, line=2.6)
    p.solid(oval(56, 84, 16), CLEAN, edge=2.5, line=3.5)
    p.stroke("M56 84V74M56 84L64 88", INK, 3.4)
    p.solid(box(28, 106, 56, 7, 2), PAPER, edge=2, line=3)
    panes(p, 41, 120, 3, 2, 12, 15, 7, 10, seed=1)
    p.solid("M46 184V164a10 10 0 0 1 20 0V184Z", DARKWOOD, edge=2, line=3.5)


def stepped_tower(p):
    """Every floor was meant to be the last, and then the neighbours built on."""
    p.shadow(54, 200, 48, 7)
    t = tone("#E0A468", 0.5)
    p.stroke("M54 30V6", INK, 4.5)
    p.stroke("M54 30V8", GOLD.top, 1.6)
    p.solid(chunk("42,36 54,22:3 66,36 66,70 42,70", 2), TEAL, edge=3, line=3.5)
    for x, top, w, seed in ((32, 56, 44, 0), (20, 96, 68, 2), (8, 142, 92, 1)):
        p.solid(box(x, top, w, 200 - top, 3), t, edge=3.5, inside=lambda: [p.fill(box(a, top, 3, 200), t.shade, 0.45) for a in range(x + 10, x + w, 12)])
        panes(p, x + 4.5, top + 10, round((w - 4) / 12), 3, 12, 12, 5, 8, "#6B4238", seed)
        p.solid(box(x - 3, top - 3, w + 6, 7, 2), PAPER, edge=1.5, line=3)
    p.solid("M44 200V186a10 10 0 0 1 20 0V200Z", GOLD, edge=2, line=3.5)


def sky_bridge(p):
    """The bridge was built because both had forgotten their sandwiches in the other one."""
    p.shadow(58, 208, 52, 7)
    for x, top, t, seed in ((8, 34, tone("#3FB6A0", 0.5), 0), (68, 14, tone("#4C8FE0", 0.5), 1)):
        def face():
            p.fill(f"M{x} 216L{x + 40} 110V50L{x} 150Z", WHITE, 0.2)
            panes(p, x + 6, top + 22, 3, 15, 10, 11, 6, 6, t.shade, seed)
        p.solid(chunk(f"{x},{top + 14}:4 {x + 40},{top}:5 {x + 40},208:2 {x},208:2"), t, edge=4, inside=face)
    p.solid(box(44, 96, 28, 16, 2), CLEAN, edge=2, line=3.5)
    p.fill(box(48, 101, 20, 5, 1), "#5FAFD6")
    p.solid(box(44, 146, 28, 10, 2), CLEAN, edge=2, line=3.5)
    p.solid(box(36, 188, 44, 20, 3), GLASS, edge=2, line=3.5, inside=lambda: p.stroke("M51 180V210M65 180V210", INK, 2.4))
    p.stroke("M98 18V4", INK, 3.5)
    p.fill(oval(98, 4, 3.4), "#F2745C")


def needle(p):
    """The lift takes so long that it serves breakfast."""
    p.shadow(58, 226, 44, 7)
    glow(p, 58, 74, 56, 40, "#D79BFF", 0.5)
    p.stroke("M58 40V6", INK, 4.5)
    p.stroke("M58 40V8", "#E6BCFF", 1.6)
    p.solid("M52 34H64Q64 130 88 226H28Q52 130 52 34Z", CLEAN, edge=3.5, inside=lambda: (
        p.fill("M58 20V240H100V20Z", PURPLE.bottom, 0.16), p.stroke("M30 196H90M36 172H80M42 150H74", "#8FDDF0", 4)))

    def ring(y, rx, ry, colours, lights):
        p.solid(blob(f"{58 - rx},{y} {58 - rx * 0.6},{y - ry} {58 + rx * 0.6},{y - ry} {58 + rx},{y} {58 + rx * 0.55},{y + ry} {58 - rx * 0.55},{y + ry}"), colours, edge=3, line=3.5)
        for i in range(lights):
            p.fill(oval(58 - rx * 0.68 + i * rx * 1.36 / (lights - 1), y - 1, 3), LIGHT)
    ring(120, 30, 9, TEAL, 4)
    ring(74, 50, 15, PURPLE, 6)
    p.solid("M36 61Q38 40 58 40T80 61Q58 68 36 61Z", GLASS, edge=3, line=3.5)
    p.solid("M48 226V210a10 10 0 0 1 20 0V226Z", Tone(*["#8FDDF0"] * 4), edge=0, line=3.5)


WORKSHOPS = ((shed, 100, 92), (joinery, 104, 108), (windmill, 128, 162), (brickworks, 112, 120), (glass_tower, 96, 180), (think_dome, 120, 146))
POWER_PLANTS = ((kiln, 104, 94), (watermill, 118, 112), (coal_plant, 120, 142), (refinery, 116, 142), (reactor, 124, 136), (second_sun, 120, 150))
CITY = ((inn, 112, 132), (townhouses, 116, 150), (town_hall, 112, 192), (stepped_tower, 108, 208), (sky_bridge, 116, 216), (needle, 116, 234))
