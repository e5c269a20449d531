#!/usr/bin/env python3
"""Writes what lies about on the planets' maps, assets/art/map/<planet>/decor. Houses may be built over any of it, so it is
flat or low. A picture's lower left corner is where it lies."""

from flora import *

LINE = 3.5


def part(p, d, t, inside=None, edge=3):
    p.solid(d, t, edge=edge, line=LINE, inside=inside)


def pond(water, rim, guest=None):
    def draw(p):
        p.fill(blob("8,58 30,28 82,16 142,22 176,50 160,88 104,102 44,94"), mix(rim, INK, 0.25))
        p.fill(blob("8,54 30,24 82,12 142,18 176,46 160,83 104,97 44,89"), rim)
        p.fill(blob("22,55 42,33 84,23 136,29 162,49 148,76 102,87 52,80"), water)
        p.stroke("M44 50h22M74 70h16M116 42h24", "#FFFFFF", 3, 0.5)
        if guest:
            guest(p)
    return draw


def duck(p):
    part(p, blob("84,54 98,44 116,50 130,44 126,60 112,66 94,65"), PAPER)
    part(p, oval(92, 42, 9), tone("#4F9A6E", 0.4), edge=2)
    p.fill(chunk("76,42 86,39 86,46", 1), "#F5A93A")
    p.fill(oval(90, 40, 1.8), INK)


def crocodile(p):
    """Two eyes and a smile, waiting for the post."""
    t = tone("#6F9A4A", 0.4)
    part(p, blob("58,60:0 74,50 100,52 122,48 140,60:0 100,66"), t)
    for x in (112, 128):
        part(p, oval(x, 47, 6.5), t, edge=2)
        p.fill(oval(x - 1, 46, 3), "#FFE27A")
        p.fill(oval(x - 1.5, 46, 1.4), INK)
    p.fill(oval(64, 55, 1.8), INK)


def lilies(p):
    for x, y, r in ((66, 62, 12), (96, 44, 10), (118, 64, 13)):
        p.fill(f"M{x} {y}L{x + r} {y - r * 0.4}A{r} {r * 0.6} 0 1 1 {x + r * 0.7} {y - r * 0.5}Z", "#6DB24C")
    for a in range(5):
        p.fill(oval(66 + 5 * math.cos(a * 1.26), 58 + 3 * math.sin(a * 1.26), 4, 3), "#FF9EBB")


def fishing_hole(p):
    p.fill(oval(104, 56, 17, 10), "#3F7FB0")
    p.stroke("M104 55L122 22", "#8A5A34", 3.5)
    part(p, box(126, 34, 20, 17, 3), RED)
    p.stroke("M40 62l24 -12l8 14M62 36l14 6", "#FFFFFF", 2.5, 0.9)


def swimmer(p):
    """Didn't read the sign. There is no sign."""
    part(p, oval(96, 58, 20, 11), RED)
    for x in (82, 110):
        p.fill(oval(x, 57, 4.5, 6), "#FFFFFF")
    part(p, oval(96, 44, 10), tone("#F2C39B", 0.4), edge=2)
    p.fill(f"M86 42a10 10 0 0 1 20 0Z", "#4C9BEA")


def leaves_on_it(p):
    for x, y, c in ((60, 50, "#D9573F"), (88, 62, "#F5B13D"), (112, 42, "#E5823A"), (132, 60, "#D9573F")):
        p.fill(blob(f"{x - 8},{y} {x},{y - 5} {x + 9},{y} {x},{y + 5}"), c)


def boulder(colour, top=None):
    def draw(p):
        from rocks import stone
        p.shadow(58, 84, 48, 8)
        stone(p, "12,84 20,46 42,22 70,18 98,44 106,84", colour, (0, 8), 0.5, 6, line=LINE)
        if top:
            part(p, blob("24,44:0 40,24 70,18 92,38:0 80,42 70,36 58,46 44,38 34,48"), tone(top, 0.4))
    return draw


def hay(p):
    p.shadow(60, 84, 50, 8)
    t = tone("#E5B84C", 0.5)
    for x, y in ((34, 62), (84, 64), (58, 36)):
        part(p, oval(x, y, 25, 21), t, inside=lambda: p.stroke(oval(x, y, 15, 12) + oval(x, y, 6, 5), t.shade, 2.5))


def sheep(p):
    """Counts people before it falls asleep."""
    p.shadow(52, 78, 34, 6)
    p.stroke("M36 60v16M48 62v15M62 62v15M72 60v15", INK, 6)
    part(p, blob("20,52 22,34 36,26 50,22 66,25 80,34 84,50 74,62 56,66 38,64"), PAPER)
    part(p, oval(20, 44, 11, 13), tone("#5B6377", 0.3), edge=2)
    p.fill(oval(16, 42, 1.9), "#FFFFFF")


def picnic(p):
    cloth = chunk("10,44 72,28 108,58 40,80", 4)
    part(p, cloth, RED, edge=0, inside=lambda: p.stroke("M24 38L60 76M44 32L80 70M62 28L98 64M24 56L88 40M38 70L100 52", "#FFFFFF", 6, 0.8))
    part(p, chunk("50,30 80,30 76,52 54,52", 4), WOOD, inside=lambda: p.stroke("M48 40h34", WOOD.shade, 3))
    p.stroke("M54 31q11 -20 22 0", INK, 4)
    part(p, oval(38, 56, 7), RED, edge=2)


def log_pile(p):
    p.shadow(60, 80, 50, 7)
    for x, y in ((30, 66), (60, 66), (90, 66), (45, 42), (75, 42), (60, 18)):
        part(p, oval(x, y, 14), tone("#D9AE78", 0.4), inside=lambda: p.stroke(oval(x, y, 7), WOOD.shade, 2.5), edge=2)


def bones(p):
    """Dinner, some time ago."""
    bone = "#F6EBD3"
    for width, colour in ((11, mix(bone, INK, 0.55)), (6, bone)):
        p.stroke("M42 70Q90 54 146 66M62 64q-4 -34 14 -42M84 60q-2 -34 16 -40M106 59q2 -32 18 -36M126 62q4 -24 16 -26", colour, width)
    part(p, blob("6,64 12,48 30,46 44,58 42,74 20,80"), tone(bone, 0.4), edge=2)
    p.fill(oval(24, 58, 5), INK)


def jars(p):
    p.shadow(50, 78, 40, 7)
    for x, s, c in ((28, 1, "#C9714B"), (66, 1.25, "#D98A5C")):
        part(p, blob(f"{x - 7 * s},{78 - 44 * s}:0 {x - 17 * s},{78 - 26 * s} {x - 9 * s},78:0 {x + 9 * s},78:0 {x + 17 * s},{78 - 26 * s} {x + 7 * s},{78 - 44 * s}:0"), tone(c, 0.5),
             inside=lambda: p.stroke(f"M0 {num(78 - 26 * s)}h110", "#F7E3BE", 5))
        part(p, oval(x, 78 - 44 * s, 10 * s, 4 * s), tone(c, 0.3), edge=1)


def camel(p):
    p.shadow(62, 84, 40, 6)
    t = tone("#D9A05F", 0.4)
    p.stroke("M40 58v25M50 60v23M76 60v23M86 58v25", INK, 9)
    p.stroke("M40 58v24M50 60v22M76 60v22M86 58v24", t.bottom, 4)
    part(p, blob("30,58 32,42 42,40 50,24 60,38 70,38 80,24 90,42 94,56 80,64 44,65"), t)
    part(p, blob("88,52 96,40 98,22 110,18 120,26 112,32 106,34 104,50 96,60"), t)
    p.fill(oval(108, 24, 1.8), INK)


def snail(p):
    """On its way to the office since Monday."""
    p.shadow(58, 72, 46, 6)
    t = tone("#E2B58C", 0.4)
    part(p, blob("8,70:0 30,58 78,60 88,40 98,38 104,52 96,70:0"), t)
    p.stroke("M92 40L86 24M98 39L102 23", INK, 4)
    part(p, oval(48, 44, 27), tone("#B07CE0", 0.5), inside=lambda: p.stroke("M48 46a6 6 0 1 1 8 -5a14 14 0 1 1 -22 6a21 21 0 0 1 30 -22", "#7A4BB0", 4))


def mushroom_ring(p):
    for i in range(9):
        a = i / 9 * math.tau - 1.2
        p.add(f'<g transform="translate({num(72 + 56 * math.cos(a))} {num(58 + 30 * math.sin(a))}) scale(0.42)">')
        mushroom(("#D9534F", "#E2A14F", "#9A6AD6")[i % 3])(p)
        p.end()


def puffball(p):
    p.shadow(50, 74, 36, 7)
    t = tone("#D6C6E8", 0.5)
    part(p, blob("14,56 20,32 48,20 76,32 84,56 68,72 30,72"), t)
    for x, y, r in ((36, 40, 4), (56, 34, 5), (64, 52, 4), (44, 58, 3)):
        p.fill(oval(x, y, r), t.shade)
    p.fill("".join(oval(x, y, 2.4) for x, y in ((44, 12), (54, 6), (62, 14), (38, 4))), "#F4E6FF")


def snowman(p):
    """Melts at the thought of industry."""
    p.shadow(44, 92, 30, 6)
    snow = Tone("#FFFFFF", "#F6FBFE", "#D9E9F4", "#A9C6DC")
    part(p, oval(44, 70, 24, 22), snow)
    part(p, oval(44, 36, 17), snow)
    p.fill(oval(38, 33, 2.2) + oval(50, 33, 2.2) + oval(44, 62, 2.2) + oval(44, 73, 2.2), INK)
    p.fill(chunk("44,37 60,41 44,43", 1), "#F08A3C")
    part(p, chunk("32,22 34,4 54,4 56,22", 2), DARKSTEEL, edge=2)
    p.stroke("M22 66L6 52M66 66L82 50", "#7A5A48", 4)


def penguin(p):
    for x, s in ((26, 1), (62, 0.8)):
        p.shadow(x, 76, 16 * s, 4)
        part(p, oval(x, 76 - 25 * s, 17 * s, 25 * s), tone("#3F4A66", 0.35))
        p.fill(oval(x - 2, 76 - 19 * s, 11 * s, 17 * s), "#FFFFFF")
        p.fill(chunk(f"{x - 8 * s},{76 - 37 * s} {x + 4 * s},{76 - 37 * s} {x - 2 * s},{76 - 30 * s}", 1), "#F5A93A")
        p.fill(oval(x - 6 * s, 76 - 42 * s, 2) + oval(x + 3 * s, 76 - 42 * s, 2), "#FFFFFF")


def sled(p):
    p.shadow(60, 64, 48, 6)
    p.stroke("M12 58H96Q112 56 108 40M30 58V44M84 58V44", INK, 8)
    p.stroke("M12 58H96Q112 56 108 40M30 58V44M84 58V44", "#B4BDCE", 3.5)
    part(p, box(14, 32, 84, 13, 4), RED)
    part(p, blob("28,32:0 30,14 44,10 60,14 62,32:0"), tone("#62B2F2", 0.4))


def ice_blocks(p):
    p.shadow(60, 78, 48, 7)
    for x, y, s in ((14, 42, 36), (56, 46, 32), (34, 12, 32)):
        part(p, chunk(f"{x},{y} {x + s},{y} {x + s},{y + s} {x},{y + s}", 4), ICE, inside=lambda: p.stroke(f"M{x + 8} {y + s - 10}L{x + s - 10} {y + 8}", "#FFFFFF", 4, 0.8))


def pumpkins(p):
    p.shadow(62, 78, 52, 7)
    for x, y, r in ((30, 60, 20), (92, 62, 18), (60, 50, 27)):
        t = tone("#EE8A34", 0.45)
        part(p, oval(x, y, r, r * 0.84), t, inside=lambda: p.stroke(oval(x, y, r * 0.45, r * 0.84) + f"M{x} {num(y - r)}V{num(y + r)}", t.shade, 2.6))
        p.stroke(f"M{x} {num(y - r * 0.8)}q1 -8 8 -9", "#5F7A3C", 5)
    p.fill(chunk("48,46 54,38 60,46", 1) + chunk("64,46 70,38 76,46", 1) + "M46 56Q61 70 78 56Q61 62 46 56Z", "#7A3A1E")


def leaf_pile(p):
    p.shadow(60, 76, 52, 7)
    luck = random.Random(8)
    part(p, blob("8,76:0 24,50 46,34 64,28 88,44 112,76:0"), tone("#D9772F", 0.4))
    for _ in range(26):
        x = luck.uniform(20, 100)
        y = luck.uniform(40 + abs(x - 60) * 0.7, 72)
        p.fill(blob(f"{x - 7},{y} {x},{y - 4} {x + 7},{y + 1} {x},{y + 4}"), luck.choice(("#EDA83A", "#C4483A", "#F2C35B", "#E56B35")))
    p.stroke("M74 34L104 4", "#8A5A34", 5)


def scarecrow(p):
    """Has a degree. Scares nobody."""
    p.shadow(46, 92, 22, 5)
    p.stroke("M46 92V30M12 42H80", INK, 9)
    p.stroke("M46 92V30M12 42H80", WOOD.top, 4)
    part(p, chunk("24,36 68,36 64,72 28,72", 4), tone("#5D7FA8", 0.4), inside=lambda: p.fill(box(36, 50, 12, 12, 2), "#E5B84C"))
    part(p, oval(46, 24, 13), tone("#E9CFA0", 0.4), edge=2)
    p.fill(oval(42, 23, 1.9) + oval(51, 23, 1.9), INK)
    part(p, blob("26,16:0 38,12 46,0 54,12 66,16:0"), tone("#C4483A", 0.4), edge=2)


def idol(p):
    """Listens to everybody, answers nobody."""
    p.shadow(50, 92, 40, 7)
    t = tone("#8E98A8", 0.45)
    part(p, chunk("16,92:4 20,22:12 34,8:10 66,8:10 80,22:12 84,92:4"), t, edge=5, inside=lambda: [
        p.fill(box(14, 30, 72, 10, 4), t.shade), p.fill(box(26, 42, 16, 9, 3) + box(58, 42, 16, 9, 3), INK),
        p.fill(chunk("44,40 56,40 60,64 40,64", 3), t.lit), p.fill(box(32, 74, 36, 7, 3), INK)])
    p.fill(blob("16,26 26,6 46,4 40,12 28,20 24,32"), "#6DAF48")
    p.fill(blob("70,92 84,74 92,92"), "#5FAE53")


def flytrap(p):
    p.shadow(46, 88, 26, 6)
    p.stroke("M46 88Q34 66 46 46", INK, 10)
    p.stroke("M46 88Q34 66 46 46", "#5DB04A", 5)
    part(p, "M46 86Q14 86 8 66Q34 62 46 86Q60 62 86 68Q78 88 46 86Z", tone("#5DB04A", 0.4), edge=2)
    part(p, "M14 34Q18 4 48 6T82 34Q64 28 48 34T14 34Z", tone("#D9486B", 0.4))
    part(p, "M16 40Q32 46 48 40T80 40Q74 60 48 60T16 40Z", tone("#D9486B", 0.4))
    p.fill("".join(chunk(f"{x},33 {x + 8},33 {x + 4},41", 0) for x in (22, 34, 46, 58, 68)), "#FFFFFF")


def columns(p):
    p.shadow(62, 86, 52, 7)
    t = tone("#C9C3B0", 0.45)
    for x, top in ((14, 40), (48, 12), (84, 56)):
        part(p, chunk(f"{x},{top + 6} {x + 9},{top} {x + 26},{top + 4} {x + 26},84 {x},84", 2), t, inside=lambda: p.stroke(f"M{x + 9} {top}V84M{x + 18} {top}V84", t.shade, 2.5))
        part(p, box(x - 4, 78, 34, 9, 3), t, edge=2)
    p.stroke("M50 30q10 8 4 18t8 16", "#5FAE53", 4)


def toad(p):
    """Waits for a princess with a mining licence."""
    p.shadow(50, 78, 42, 7)
    from rocks import stone
    stone(p, "10,78 16,56 40,46 78,48 92,78", "#8C8A78", (0, 5), 0.4, 5, line=LINE)
    t = tone("#8FB04A", 0.4)
    part(p, blob("26,54 30,36 50,28 72,36 76,54 50,60"), t)
    for x in (40, 60):
        part(p, oval(x, 28, 7), t, edge=2)
        p.fill(oval(x, 27, 3.2), "#FFE27A")
        p.fill(oval(x, 27, 1.5), INK)
    p.stroke("M38 44Q50 52 62 44", INK, 3)
    p.fill(chunk("42,20:1 42,8:1 47,13:1 51,6:1 55,13:1 60,8:1 60,20:1"), "#F5B13D")


def sunken_boat(p):
    p.fill(blob("4,64 30,50 110,52 136,66 108,82 28,82"), "#4F6B5C")
    part(p, blob("16,66:0 12,34 40,44 92,38 124,58:0 96,72 40,74"), tone("#8A6A48", 0.4), inside=lambda: p.stroke("M10 50Q60 60 124 52M12 62Q60 70 120 60", "#5E452E", 3))
    p.stroke("M62 44L74 8M66 18L88 26", INK, 7)
    p.stroke("M62 44L74 8M66 18L88 26", "#A5835A", 3)


def wisp(p):
    """A light that knows a short cut."""
    p.shadow(36, 80, 18, 5)
    p.stroke("M40 80V18H22V28", INK, 8)
    p.stroke("M40 80V18H22V28", "#7A6A58", 3.5)
    p.fill(oval(22, 42, 22), "#D9F27A", 0.3)
    part(p, box(13, 28, 18, 24, 5), Tone("#FFFFFF", "#F4FFB8", "#CBE86A", "#93B04A"), edge=2)


def stump(p):
    p.shadow(48, 74, 40, 6)
    part(p, blob("14,74:0 22,52 24,36:0 70,36:0 72,54 82,74:0 48,70"), DARKWOOD)
    part(p, oval(47, 36, 24, 10), tone("#D9AE78", 0.4), edge=2, inside=lambda: p.stroke(oval(47, 36, 13, 5), WOOD.shade, 2.4))
    p.fill(oval(36, 60, 3) + oval(48, 60, 3), "#FFE27A")


def sandcastle(p):
    p.shadow(60, 84, 52, 7)
    t = tone("#EBC27E", 0.5)
    for x, top, w in ((14, 44, 26), (80, 44, 26), (42, 20, 36)):
        part(p, chunk(f"{x},{top} {x + w * 0.2},{top} {x + w * 0.2},{top + 7} {x + w * 0.4},{top + 7} {x + w * 0.4},{top} {x + w * 0.6},{top} {x + w * 0.6},{top + 7} {x + w * 0.8},{top + 7} {x + w * 0.8},{top} {x + w},{top} {x + w + 4},84 {x - 4},84", 1), t)
    p.fill("M52 84V66a8 8 0 0 1 16 0V84Z", "#8A6238")
    p.stroke("M60 20V4", INK, 3.5)
    p.fill(chunk("61,4 76,9 61,14", 1), "#E5604D")


def beach_ball(p):
    p.shadow(42, 72, 28, 6)
    part(p, oval(40, 44, 28), PAPER, edge=4, inside=lambda: [p.fill(f"M38 20Q{a} 30 {b} 70L{c} 72Q{d} 30 38 20Z", colour) for a, b, c, d, colour in
                                                             ((6, 8, 26, 24, "#E5604D"), (40, 40, 58, 64, "#4C9BEA"), (72, 76, 90, 92, "#FFD257"))])


def surfboard(p):
    p.shadow(34, 92, 16, 4)
    p.add('<g transform="rotate(8 34 50)">')
    part(p, "M34 4Q56 40 46 92H22Q12 40 34 4Z", tone("#3FC0C9", 0.5), inside=lambda: p.fill(box(30, 0, 8, 100), "#FFFFFF"))
    p.end()


def crab(p):
    """Collects rent for the beach, sideways."""
    p.shadow(50, 64, 36, 6)
    t = tone("#E8623F", 0.45)
    p.stroke("M24 50L10 60M28 56L18 66M76 50L90 60M72 56L82 66", INK, 5)
    for x, m in ((14, 1), (86, -1)):
        part(p, f"M{x} 34q{-10 * m} -16 {4 * m} -24l{2 * m} 12l{9 * m} -7q{5 * m} 14 {-6 * m} 20Z", t, edge=2)
    part(p, blob("22,48 30,34 50,30 70,34 78,48 64,60 36,60"), t)
    for x in (42, 58):
        p.stroke(f"M{x} 34V24", INK, 3)
        p.fill(oval(x, 22, 4.5), "#FFFFFF")
        p.fill(oval(x, 22, 2), INK)


def lounger(p):
    p.shadow(60, 76, 50, 6)
    p.stroke("M22 60L16 76M88 60L94 76", INK, 6)
    part(p, chunk("8,30 20,24 44,54 108,54 108,64 38,64", 4), WOOD)
    part(p, chunk("14,26 22,20 46,48 104,48 104,56 40,56", 4), tone("#4C9BEA", 0.45), edge=2)


def button(colour):
    def draw(p):
        p.shadow(52, 70, 44, 10)
        t = tone(colour, 0.5)
        part(p, oval(50, 50, 42, 28), tone(colour, 0.2), edge=0)
        part(p, oval(50, 44, 42, 28), t, inside=lambda: p.stroke(oval(50, 44, 30, 19), t.shade, 3))
        p.fill("".join(oval(x, y, 4.5, 3.5) for x in (42, 58) for y in (39, 50)), INK)
        p.stroke("M42 39L58 50M58 39L42 50", "#FFF6E8", 3)
    return draw


def spool(p):
    p.shadow(44, 88, 34, 6)
    part(p, box(20, 22, 48, 56, 3), tone("#E5708F", 0.45), inside=lambda: p.stroke("".join(f"M16 {y}L72 {y - 6}" for y in range(32, 84, 8)), "#A93A5E", 2.5))
    for y in (10, 74):
        part(p, box(10, y, 68, 14, 5), WOOD)
    p.stroke("M66 70Q92 78 100 90", "#E5708F", 3.5)


def pincushion(p):
    """Also the local hedgehog."""
    p.shadow(50, 80, 42, 7)
    for x, y, c in ((26, 20, "#F5B13D"), (44, 8, "#4C9BEA"), (64, 12, "#FFFFFF"), (78, 26, "#6CCB5F")):
        p.stroke(f"M{x} {y}L{num(x * 0.6 + 20)} 50", "#5B6377", 3)
        p.fill(oval(x, y, 5), c)
    part(p, blob("8,64 18,40 50,32 82,40 92,64 74,80 26,80"), RED, inside=lambda: p.stroke("M50 30V82M50 32Q24 50 26 82M50 32Q76 50 74 82", RED.shade, 3))


def yarn(p):
    p.shadow(44, 74, 34, 7)
    t = tone("#6FA8DC", 0.5)
    part(p, oval(42, 46, 30), t, inside=lambda: p.stroke("M14 36Q42 18 70 40M12 48Q42 30 72 52M18 62Q44 42 66 66M30 20Q22 48 40 76M46 16Q40 46 58 74", t.shade, 3))
    p.stroke("M64 68Q86 78 96 66T118 72", t.top, 4)


def geode(p):
    p.shadow(56, 78, 46, 7)
    from rocks import stone
    stone(p, "8,78 14,40 40,20 74,20 100,44 106,78", "#7D879C", (0, 8), 0.5, 6, line=LINE)
    part(p, blob("30,62 38,40 58,34 80,44 84,64 58,72"), tone("#7A4BB0", 0.2), edge=0)
    for x, y, h in ((42, 62, 16), (54, 66, 24), (66, 64, 18), (76, 62, 12)):
        p.fill(chunk(f"{x - 6},{y} {x - 4},{y - h * 0.7} {x},{y - h} {x + 4},{y - h * 0.7} {x + 6},{y}", 0), "#D6A8FF")
        p.fill(chunk(f"{x - 5},{y} {x - 3},{y - h * 0.7} {x},{y - h} {x},{y}", 0), "#F4E6FF")


def standing_stones(p):
    """A calendar. It is always lunch."""
    p.shadow(74, 86, 64, 8)
    t = tone("#97A1B2", 0.45)
    for x, top, w in ((12, 34, 24), (48, 26, 22), (84, 28, 22), (120, 44, 22)):
        part(p, chunk(f"{x + 2},{top} {x + w - 2},{top + 3} {x + w},86 {x},86", 4), t)
    part(p, chunk("42,12 112,14 112,28 42,28", 4), t)


def ammonite(p):
    t = tone("#D9C7A5", 0.45)
    p.shadow(50, 72, 42, 7)
    part(p, oval(48, 44, 36, 29), t, inside=lambda: [p.stroke("M50 46a7 6 0 1 1 9 -5a17 14 0 1 1 -27 8a26 21 0 1 1 42 9", t.shade, 4),
                                                     p.stroke("M18 30l10 6M34 17l5 10M56 15l-2 11M76 26l-9 7M84 44l-11 1", t.shade, 3)])


def cairn(p):
    p.shadow(44, 88, 36, 6)
    from rocks import stone
    for d, c in (("10,88 14,66 40,60 74,66 78,88", "#7D879C"), ("20,64 26,46 48,42 68,48 70,64", "#9AA3B5"), ("28,46 34,30 48,26 60,32 62,46", "#8B95A8"), ("36,28 40,16 50,14 56,28", "#B4BDCE")):
        stone(p, d, c, (0, 4), 0.5, 5, line=LINE)


# What lies where, with the size of its picture.
DECOR = {
    "maa": {"pond": (184, 108, pond("#62B8E0", "#C9A063", duck)), "hay": (120, 94, hay), "sheep": (100, 86, sheep), "picnic": (120, 88, picnic), "logs": (120, 88, log_pile), "boulder": (120, 94, boulder("#A5AFC1", "#7DB84E"))},
    "aavikko": {"oasis": (184, 108, pond("#4FC0B8", "#8FB85A", lilies)), "bones": (156, 88, bones), "jars": (100, 88, jars), "camel": (126, 92, camel), "boulder": (120, 94, boulder("#D07A50")), "stump": (100, 82, stump)},
    "sieni": {"pond": (184, 108, pond("#9C8CF0", "#5B8F83", lilies)), "ring": (146, 104, mushroom_ring), "snail": (116, 80, snail), "puffball": (100, 84, puffball), "boulder": (120, 94, boulder("#8C86A8", "#7FB7A0")), "stump": (100, 82, stump)},
    "lumi": {"pond": (184, 108, pond("#BFE8F7", "#FFFFFF", fishing_hole)), "snowman": (90, 100, snowman), "penguins": (90, 84, penguin), "sled": (124, 74, sled), "ice": (120, 88, ice_blocks), "boulder": (120, 94, boulder("#9FB2C8", "#FFFFFF"))},
    "syksy": {"pond": (184, 108, pond("#6D9FBA", "#A8702E", leaves_on_it)), "pumpkins": (124, 88, pumpkins), "leaves": (122, 86, leaf_pile), "scarecrow": (92, 100, scarecrow), "hay": (120, 94, hay), "logs": (120, 88, log_pile)},
    "viidakko": {"pond": (184, 108, pond("#3FAE9C", "#3F8540", crocodile)), "idol": (100, 102, idol), "flytrap": (94, 96, flytrap), "columns": (124, 96, columns), "stump": (100, 82, stump), "boulder": (120, 94, boulder("#8E98A8", "#5FAE53"))},
    "suo": {"pond": (184, 108, pond("#5C7A66", "#6B6A3C", crocodile)), "toad": (102, 86, toad), "boat": (140, 88, sunken_boat), "wisp": (60, 88, wisp), "stump": (100, 82, stump), "lilies": (184, 108, pond("#54705A", "#62713A", lilies))},
    "biitsi": {"pool": (184, 108, pond("#5AD6E2", "#FFFFFF", swimmer)), "castle": (120, 92, sandcastle), "ball": (84, 82, beach_ball), "surfboard": (70, 100, surfboard), "crab": (100, 74, crab), "lounger": (120, 84, lounger)},
    "seka": {"button": (104, 84, button("#F2B84B")), "button-blue": (104, 84, button("#6FA8DC")), "spool": (104, 98, spool), "pincushion": (100, 90, pincushion), "yarn": (122, 84, yarn), "pond": (184, 108, pond("#7FA8DC", "#FFF6E8", duck))},
    "kivi": {"geode": (114, 88, geode), "stones": (156, 96, standing_stones), "ammonite": (100, 82, ammonite), "cairn": (90, 96, cairn), "boulder": (120, 94, boulder("#8E98AB", "#8FA86B")), "pond": (184, 108, pond("#5F9AA8", "#7D879C"))},
}


def main():
    for planet, things in DECOR.items():
        for name, (w, h, draw) in things.items():
            p = Picture(w, h, LINE, pivot="0 0")
            draw(p)
            p.save(f"map/{planet}/decor/{name}")


if __name__ == "__main__":
    main()
