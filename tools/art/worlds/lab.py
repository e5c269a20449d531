#!/usr/bin/env python3
"""Clone Lab, where everything exists twice, once wrongly: its ores, miners and street."""

from stage import *
from crew import *
from looks import at
import miners as m
import people

GLASS = Tone("#FFFFFF", "#DFF8FC", "#B5E3EE", "#6FB2C6")
WHITEWARE = Tone("#FFFFFF", "#F4FAFD", "#D3E7F0", "#94BACB")
ROCK = "#A9B6C9"
PINK, CYAN, YOLK, VIOLET = "#FF6FB5", "#29B8D6", "#FFD23F", "#8C6FD0"


def sheen(p, d, width=13, alpha=.9):
    """The long reflection of a lamp on glass."""
    p.stroke(d, WHITE, width, alpha)


def bed(p, colour=ROCK, top=196, left=8, right=312):
    """The broken half of a stone in which a find still sits."""
    w = right - left
    at = lambda x, y: f"{left + w * x:.0f},{y}"
    stone(p, " ".join((at(0, 246), at(.03, top + 8), at(.11, top - 22), at(.24, top - 12), at(.34, top + 14), at(.62, top + 18), at(.76, top - 4), at(.88, top - 18), at(.98, top + 12), at(1, 248), at(.9, 272), at(.1, 272))),
          colour, (2, 12), .7)


# --- Stones, each with something not quite right

def sterile_stone(p):
    """Free of germs, and of any use."""
    stone(p, "50,108 108,60 206,54 268,104 288,178 262,244 80,246 36,188", ROCK, (2, 10), .64)
    bag = "M22 250Q8 150 44 84L64 36H256L278 84Q312 150 298 250Q160 284 22 250Z"
    p.fill(bag, "#C9F4FB", .5)
    p.stroke(bag, INK, 8)
    p.solid(box(56, 14, 208, 32, 9), tone(CYAN), edge=5, line=7)
    sheen(p, "M52 106Q34 160 46 222")
    p.solid(chunk("186,150 262,142 268,204 192,212", 5), PAPER, edge=4, line=6)
    for i, w in enumerate((6, 3, 8, 3, 6, 4)):
        p.fill(box(202 + i * 10, 158, w, 36), INK)


SHAPE = "18,226 26,120 82,48 170,26 252,66 300,146 304,226 262,268 62,268"


def daisy(p, x, y, petals, heart, n=7, s=1.0):
    p.stroke(f"M{x} {y}Q{x + 4 * s} {y + 24 * s} {x - 4 * s} {y + 46 * s}", "#3F8F48", 7 * s)
    for i in range(n):
        a = math.tau * i / n
        p.solid(oval(x + 18 * s * math.cos(a), y + 18 * s * math.sin(a), 11 * s), petals, edge=2, line=4.5)
    p.solid(oval(x, y, 12 * s), heart, edge=2, line=4.5)


def stone_copy(p):
    """Even the daisy came along. Nearly."""
    for x, y, s, colour, petals, heart in ((128, 8, .6, "#7FD6E4", tone("#8C6FD0", .4), tone("#FF6FB5")), (2, 76, .72, ROCK, PAPER, YELLOW)):
        p.add(f'<g transform="translate({x} {y}) scale({s})">')
        stone(p, SHAPE, colour, (2, 12), .7, line=8 / s)
        daisy(p, 112, 64, petals, heart, 7 if x < 100 else 5, 1.35)
        p.end()


def copy_of_the_copy(p):
    """The toner was running out."""
    shape = chunk(SHAPE, 12)
    for dx, colour in ((-11, "#3FD0EA"), (11, "#FF6FB5")):
        p.fill(shape, colour, .75, f' transform="translate({dx} {-dx * .5})"')
    stone(p, SHAPE, "#E3E6F0", (2, 12), .7, inside=lambda: [
        p.fill(box(0, y, 320, h), WHITE, .85) for y, h in ((64, 7), (96, 15), (150, 6), (172, 20), (224, 8))])
    for x, y, r in ((96, 130, 6), (210, 104, 5), (246, 200, 7), (120, 214, 5), (180, 148, 4)):
        p.fill(oval(x, y, r), INK, .7)


def petri_dish(p):
    """Somebody forgot his lunch in it, and won a prize."""
    stone(p, "30,270 44,234 116,226 206,228 276,232 292,270", ROCK, (0, 4), .6)
    p.add('<g transform="rotate(-7 160 140)">')
    p.solid(oval(160, 148, 148, 104), GLASS, edge=10)
    p.solid(oval(160, 134, 130, 86), Tone("#FFF6D8", "#FBE6B8", "#F2D08C", "#D9A95A"), edge=7, line=6, inside=lambda: [
        (p.fill(blob(f"{x - r},{y} {x - r * .4},{y - r * .8} {x + r * .6},{y - r * .7} {x + r},{y + r * .1} {x + r * .3},{y + r * .8} {x - r * .7},{y + r * .7}"), mix(c, INK, .25)),
         p.fill(oval(x - 2, y - 4, r * .78, r * .56), c), p.fill(oval(x - r * .3, y - r * .3, r * .2, r * .13), WHITE, .8))
        for x, y, r, c in ((84, 122, 30, "#7DF07A"), (140, 92, 20, PINK), (196, 148, 42, PINK), (246, 112, 20, CYAN), (128, 172, 24, VIOLET), (206, 82, 13, YOLK), (70, 160, 11, CYAN), (166, 126, 9, "#7DF07A"), (254, 150, 10, YOLK))])
    sheen(p, "M30 122Q50 70 104 50", 9)
    p.end()


def salt_cube(p):
    """Cut by a machine that knows no other shape. Shakes well."""
    t = Tone("#FFFFFF", "#F6FBFF", "#D6E3F2", "#A9BBD6")
    stone(p, "0,268 14,240 70,232 110,244 116,270", "#DDE6F2", (0, 3), .5, line=6)

    def faces():
        p.fill("M160 22L288 74L160 126L32 74Z", WHITE)
        p.fill("M32 74L160 126V272L32 210Z", p.gradient("#EDF5FC", "#CBD9EA"))
        p.fill("M160 126L288 74V210L160 272Z", p.gradient("#B8CAE2", "#94A9C9"))
        p.stroke("M160 126V272M32 74L160 126L288 74", WHITE, 6)
        for x, y in ((160, 52), (118, 68), (202, 68), (160, 74), (160, 98), (84, 76), (236, 76)):
            p.fill(oval(x, y, 10, 5), INK, .85)
    p.solid(chunk("160,22 288,74 288,210 160,272 32,210 32,74", 8), t, edge=0, inside=faces)
    p.solid(chunk("246,206 282,196 312,212 312,250 276,262 246,246", 5), t, edge=5, line=7)
    p.solid(chunk("214,244 236,238 256,248 254,270 226,274 212,264", 4), t, edge=4, line=6)
    p.glint(62, 110, 26, 24)


def blue_gel(p):
    """Wobbles before anyone has touched it."""
    gel = Tone("#E4FBFF", "#6FDCF2", "#2CA8DE", "#1C73B8")
    shape = "10,258 22,222 36,176 40,112 80,54 160,34 236,52 278,112 286,176 300,222 312,258 276,272 160,274 46,272"

    def within():
        stone(p, "120,206 128,160 166,136 212,148 230,192 204,226 146,228", "#5E7FC0", (2, 6), .6, line=0)
        p.fill(blob(shape), "#3FC3EC", .45)
        for x, y, r in ((96, 150, 13), (214, 100, 16), (118, 98, 9), (246, 178, 10), (74, 206, 8), (176, 84, 7)):
            p.fill(oval(x, y, r), "#D9F8FF", .6)
            p.fill(oval(x - r * .3, y - r * .3, r * .35), WHITE)
    p.solid(blob(shape), gel, edge=15, inside=within)
    sheen(p, "M70 118Q82 74 122 60", 15)
    p.fill(oval(148, 56, 8), WHITE, .9)


def lab_rats_cheese(p):
    """Whoever finds the way may eat the wall."""
    t = Tone("#FFF3B5", "#FFD65E", "#F9B63A", "#CC8426")

    def maze():
        p.fill("M0 118H320V300H0Z", p.gradient("#FFCB4E", "#F3A634"))
        p.fill("M0 118H320V126H0Z", "#FFE99A")
        d = ("M24 150H92V182H58V214H24M92 214V246H24M124 134V214H158V150H192V182M226 134V166H260V214H192V246H126M294 150V214M226 246H294M226 198V214")
        p.stroke(d, "#B26A1C", 13)
        p.add('<g transform="translate(2 3)">')
        p.stroke(d, "#8A4E17", 5)
        p.end()
    p.solid(chunk("10,122:8 250,34:26 310,118:8 308,262:10 12,262:10"), t, edge=8, inside=maze)
    for x, y, r in ((150, 96, 15), (222, 72, 18), (262, 102, 9)):
        p.fill(oval(x, y, r, r * .6), "#CF8528")
        p.fill(oval(x + 2, y + 3, r * .8, r * .42), "#EDA838")
    rat = tone("#C9CFDC", .5)
    p.solid(blob("256,264:0 252,236 266,220 290,226 306,250 296,264:0"), rat, edge=5, line=6)
    p.solid(oval(266, 222, 10), tone("#F5A9C4"), edge=2, line=5)
    p.fill(oval(290, 242, 4.5), INK)
    p.solid(oval(305, 252, 6), tone(PINK), edge=1, line=4)


# --- Stone that holds a thing

def helix(p, x, top, high, wide, turns=.92, shift=.55, thick=1.0):
    wave = lambda t: wide * math.sin(shift + t * math.tau * turns)
    n = 8
    for k in range(n):
        t = (k + .3) / n
        y, d = top + t * high, wave(t)
        p.stroke(f"M{num(x + d)} {num(y)}H{num(x - d)}", INK, 22 * thick)
        p.stroke(f"M{num(x + d)} {num(y)}H{num(x - d)}", (YOLK, VIOLET, "#7DF07A")[k % 3], 10 * thick)
    for sign, c in ((-1, CYAN), (1, "#FF5FAE")):
        t = tone(c, .6)
        d = "M" + "L".join(f"{num(x + sign * wave(i / 40))} {num(top + i / 40 * high)}" for i in range(41))
        p.stroke(d, INK, 44 * thick)
        p.stroke(d, t.bottom, 28 * thick)
        p.add('<g transform="translate(-4 -4)">')
        p.stroke(d, t.lit, 7 * thick)
        p.end()


def dna_crystal(p):
    """Grows into whoever touches it."""
    prism(p, 66, 236, 46, 110, -24, "#7FD6E4")
    prism(p, 254, 238, 46, 124, 22, "#FF9CCB")
    helix(p, 160, 22, 200, 62, thick=.9)
    bed(p, top=206)


def spare_ear(p):
    """For those who weren't listening."""
    skin = tone("#F7BFA0", .5)
    p.solid(blob("128,232:0 98,170 96,92 138,30 204,26 244,78 236,136 206,170 196,214 178,240:0"), skin, edge=13)
    p.stroke("M134 148Q118 74 168 62Q214 60 208 108Q202 136 176 146", INK, 17)
    p.stroke("M134 148Q118 74 168 62Q214 60 208 108Q202 136 176 146", "#DB8F76", 9)
    p.stroke("M148 128Q156 98 176 104Q186 122 164 144Q148 162 162 182", "#B86A5A", 12)
    p.solid(oval(160, 196, 16), GOLD, edge=3, line=6)
    p.glint(122, 74, 22, -65)
    bed(p, top=214)


def square_egg(p):
    """The hen has asked not to be named."""
    shell = Tone("#FFFFFF", "#FFF3DF", "#F0D3AE", "#C79C72")
    p.solid("M160 12C236 12 250 40 252 116C254 204 240 224 160 224S66 204 68 116C70 40 84 12 160 12Z", shell, edge=16, inside=lambda: [
        p.fill(oval(x, y, r, r * .86), "#C98F62", .75) for x, y, r in ((110, 60, 9), (140, 40, 5), (196, 56, 8), (226, 96, 6), (98, 132, 6), (212, 132, 9), (156, 78, 5), (88, 90, 5), (182, 100, 4))])
    p.stroke("M66 120L92 96L112 124L136 100L158 128L182 102L206 126L228 100L254 122", INK, 7)
    p.glint(104, 42, 26, -35)
    cup = tone("#5CC4E0", .6)
    p.solid("M52 148H268Q268 212 214 226L222 258H98L106 226Q52 212 52 148Z", cup, edge=9, inside=lambda: (p.fill(box(40, 166, 240, 15), WHITE), p.fill(box(40, 190, 240, 7), WHITE)))
    bed(p, top=228)


def bottled_idea(p):
    """It came to her in the shower. The stopper was a reflex."""
    p.fill(oval(160, 124, 158, 132), p.gradient("#FFE98A/0.85", "#FFE98A/0", "out"))
    bottle = "M134 34H186V72Q252 92 252 158V232H68V158Q68 92 134 72Z"
    p.solid(bottle, Tone("#FFFFFF", "#E6FBFF", "#BDEBF5", "#7FC2D6"), edge=9, inside=lambda: p.fill(oval(160, 156, 110), p.gradient("#FFF3A0/1", "#FFF3A0/0", "out")))
    p.solid("M160 92C204 92 222 130 206 162Q192 180 188 200H132Q128 180 114 162C98 130 116 92 160 92Z", Tone("#FFFFFF", "#FFF3A0", "#FFCF3F", "#E0982E"), edge=7, line=7)
    p.stroke("M144 196L138 152L152 166L160 148L168 166L182 152L176 196", "#E07A2E", 6)
    p.solid(box(132, 198, 56, 20, 5), STEEL, edge=3, line=6)
    p.solid(chunk("128,6 192,6 186,46 134,46", 8), tone("#C98F5A"), edge=6, line=7)
    sheen(p, "M86 166Q88 118 122 98")
    bed(p, top=214)


def glowing_pickle(p):
    """Sour is a kind of current."""
    p.fill(oval(160, 120, 160, 126), p.gradient("#B8FF5A/0.9", "#B8FF5A/0", "out"))
    p.add('<g transform="rotate(-15 160 120)">')
    for side in (-1, 1):
        x = 160 + side * 126
        p.stroke(f"M{x} 118H{x + side * 30}", INK, 16)
        p.stroke(f"M{x} 118H{x + side * 30}", STEEL.top, 7)
        for dy in (-13, 0, 13):
            p.stroke(f"M{x - side * 24} {118 + dy}H{x}", INK, 12)
            p.stroke(f"M{x - side * 24} {118 + dy}H{x}", STEEL.lit, 5)
    p.solid(blob("44,118 62,76 112,62 164,70 218,60 262,82 276,122 256,162 206,176 154,166 104,178 62,160"), Tone("#F6FFB0", "#B8F04A", "#6FC42E", "#3F8A2E"), edge=12, inside=lambda: (
        p.fill(oval(160, 116, 84, 40), p.gradient("#FFFFC0/0.95", "#FFFFC0/0", "out")),
        [p.fill(oval(x, y, 7, 5), "#3F8A2E", .8) for x, y in ((78, 108), (102, 148), (124, 86), (150, 142), (186, 92), (206, 150), (238, 104), (240, 138), (92, 84))]))
    p.glint(92, 92, 26, -20)
    p.end()
    p.stroke("M24 132Q2 190 40 220M300 100Q322 170 286 220", INK, 13)
    p.stroke("M24 132Q2 190 40 220", "#FF5F6F", 6)
    p.stroke("M300 100Q322 170 286 220", "#3F8FE0", 6)
    bed(p, top=206)


def brain_in_a_jar(p):
    """Thinks that it has a body. Nobody tells it."""
    jar = "M64 62H256Q270 62 270 84V224Q270 240 254 240H66Q50 240 50 224V84Q50 62 64 62Z"
    p.solid(jar, Tone("#FFFFFF", "#D5FBE6", "#8FE8C4", "#5AB894"), edge=9)
    brain = tone("#FF8FB8", .6)
    p.solid(blob("74,160 76,118 108,92 150,90 172,86 214,96 244,128 242,168 216,192 178,194 160,204 136,194 96,194"), brain, edge=9, line=7, inside=lambda:
            p.stroke("M160 88Q152 120 164 146T158 204M92 130q22 -16 32 4t-24 26M130 110q16 10 4 26M124 176q10 -20 30 -10M196 112q-18 6 -12 24t28 4M226 140q-22 8 -14 28M186 172q10 -14 26 0", brain.shade, 7))
    for x in (122, 190):
        p.fill(oval(x, 150, 29, 27), "#E6FBFF", .75)
        p.stroke(oval(x, 150, 29, 27), INK, 8)
        p.fill(oval(x + 5, 152, 7, 9), INK)
    p.stroke("M151 146Q156 140 161 146", INK, 7)
    for x, y, r in ((76, 90, 7), (242, 92, 9), (228, 210, 6), (84, 214, 8)):
        p.fill(oval(x, y, r), WHITE, .85)
    p.solid(box(46, 28, 228, 40, 12), tone(CYAN), edge=7)
    sheen(p, "M68 92V150", 10)
    bed(p, top=222)


def left_hand(p):
    """The right one is in another stone, and they miss each other."""
    glove = Tone("#FFF3B0", "#FFD95A", "#F7B936", "#C98426")
    p.solid(box(112, 140, 104, 110, 14), glove, edge=9)
    for x, y, h, a in ((104, 118, 104, -15), (136, 100, 112, -4), (172, 100, 106, 6), (204, 116, 88, 17)):
        p.add(f'<g transform="translate({x} {y + 34}) rotate({a})">')
        p.solid(box(-18, -h, 36, h + 26, 18), glove, edge=6)
        p.end()
    p.solid(blob("112,152:0 96,132 64,120 42,130 44,152 74,170 110,206 168,214 222,186 224,140 190,122 150,122"), glove, edge=8)
    p.fill(blob("118,150 150,130 190,132 212,146 206,180 170,200 128,190"), glove.top)
    p.stroke("M104 150L116 148M136 158q20 12 40 0", glove.shade, 7)
    p.solid(box(96, 212, 134, 30, 12), tone("#FF6FB5"), edge=6, line=7)
    p.glint(60, 134, 18, 20)
    bed(p, top=226)


# --- The thing itself

def robot_heart(p):
    """Beats for whoever has the spanner."""
    for d in ("M108 80V30H70", "M212 80V36H256V62"):
        p.stroke(d, INK, 46)
        p.stroke(d, "#D97A4A", 30)
        p.add('<g transform="translate(-5 -5)">')
        p.stroke(d, "#FFC79A", 8)
        p.end()
    steel = Tone("#FFFFFF", "#FF9CC0", "#E5447F", "#9E2B66")
    p.solid("M160 268C20 190 6 130 24 88Q46 44 98 46Q140 50 160 86Q180 50 222 46Q274 44 296 88C314 130 300 190 160 268Z", steel, edge=14, inside=lambda: (
        p.stroke("M160 80V130M60 60Q100 120 60 180M262 60Q224 120 262 180", steel.shade, 6, .7)))
    for x, y in ((52, 104), (268, 104), (92, 196), (228, 196), (96, 66), (224, 66)):
        p.solid(oval(x, y, 9), STEEL, edge=2, line=5)
    p.solid(oval(160, 150, 56), STEEL, edge=6, line=7)
    p.solid(oval(160, 150, 40), Tone(*["#1F2A4A"] * 4), edge=0, line=5)
    p.stroke("M124 152H142L150 130L162 174L172 144L178 152H196", "#7DF07A", 7)
    p.glint(72, 84, 26)


def tiny_elephant(p):
    """To scale with the peanut."""
    shell = tone("#E2A85E", .5)
    p.solid(blob("6,214 20,172 70,164 118,178 164,168 236,158 300,176 316,220 292,262 226,270 162,254 112,266 44,266 14,246"), shell, edge=12, inside=lambda: (
        p.stroke("M30 176Q60 220 30 262M72 168Q94 216 70 264M114 176Q126 216 112 262M156 168Q146 212 164 254M200 162Q190 214 206 268M246 160Q256 214 246 270M288 172Q304 214 286 262", shell.shade, 5, .6),
        p.stroke("M10 206Q160 190 310 206M16 238Q160 226 306 240", shell.shade, 5, .5)))
    e = tone("#B7A6EC", .5)
    p.solid(blob("216,118:0 240,104 238,132"), e, edge=2, line=5)
    for x in (134, 192):
        p.solid(box(x - 16, 132, 32, 46, 9), e, edge=4, line=7)
    p.solid(blob("112,118 118,72 164,56 210,70 226,110 210,150 164,158 122,150"), e, edge=9, line=7)
    trunk = "M92 104Q54 118 52 84Q50 58 72 56"
    p.stroke(trunk, INK, 31)
    p.stroke(trunk, e.top, 17)
    p.solid(blob("124,34 152,52 156,86 136,114 100,118 76,98 76,62 96,38"), e, edge=8, line=7)
    p.solid(blob("134,48 172,34 196,62 184,102 150,110:0 140,80"), e, edge=7, line=7, inside=lambda: p.fill(blob("146,62 170,52 182,72 172,94 152,96"), "#FFB3D6"))
    for x in (90, 114):
        p.fill(oval(x, 78, 5.5, 8), INK)
        p.fill(oval(x - 1.5, 75, 2), WHITE)
    p.fill(oval(104, 98, 9, 5), "#FF7DAE", .6)


def fiend(p, x, y, s, skin, horn, eyes, grin=True):
    p.add(f'<g transform="translate({x} {y}) scale({s})">')
    t = tone(skin, .5)
    line = 8 / s ** .6
    for k in (-1, 1):
        p.solid(blob(f"{k * 40},-176:0 {k * 96},-196 {k * 104},-244:0 {k * 62},-226 {k * 14},-200:0"), tone(horn), edge=6, line=line)
        p.solid(blob(f"{k * 92},-110 {k * 124},-78 {k * 116},-38 {k * 90},-48 {k * 80},-80"), t, edge=6, line=line)
    p.solid(blob("-104,0:0 -112,-90 -86,-174 0,-208 86,-174 112,-90 104,0:0"), t, edge=14, line=line)
    if eyes == 1:
        eye(p, 0, -126, 38, (.15, .1), line * .8)
    else:
        for k in (-1, 0, 1):
            eye(p, k * 52, -132 - (10 if not k else 0), 22, (.15 * (k or 1), .1), line * .7)
    p.solid("M-64 -76Q0 -52 64 -76Q56 -28 0 -28T-64 -76Z", tone("#6B2A4A"), edge=0, line=line * .8, inside=lambda: [p.fill(f"M{a} -82l13 26l13 -26Z", WHITE) for a in (-54, -14, 26)])
    p.solid(chunk("-10,-26 10,-26 18,0 -18,0", 2), tone("#E5483D"), edge=3, line=line * .7)
    p.end()


def cloned_boss(p):
    """Both say that they are the one in charge."""
    fiend(p, 216, 236, .72, "#7DDD6E", "#FFD23F", 3)
    fiend(p, 120, 272, .88, "#8C6FD0", "#FFF3DC", 1)


def dinosaur(p):
    """Extinct, until Tuesday."""
    g = tone("#6FCB5F", .5)
    belly = "#F4F0B0"
    p.solid(blob("196,206:0 258,214 296,180 304,132:0 312,210 280,258 200,264:0"), g, edge=9)
    for x, y, a in ((196, 66, 10), (220, 102, 28), (232, 146, 46), (262, 184, 20)):
        p.add(f'<g transform="translate({x} {y}) rotate({a})">')
        p.solid("M-18 12L4 -24L20 12Z", tone(PINK), edge=4, line=7)
        p.end()
    p.solid(blob("118,268:0 92,220 104,150 140,104 196,90 228,140 240,206 224,268:0"), g, edge=12, inside=lambda: p.fill(blob("90,280 92,210 112,150 152,140 166,190 160,280"), belly))
    for x in (120, 206):
        p.solid(blob(f"{x - 40},270:0 {x - 34},244 {x},236 {x + 30},250 {x + 30},271:0"), g, edge=6, line=7)
    arm = "M136 170Q112 166 104 184"
    p.stroke(arm, INK, 28)
    p.stroke(arm, g.top, 14)
    p.solid(blob("30,116 26,84 60,58 118,50:0 126,26 176,14 220,40 224,88 190,120 128,136 66,138"), g, edge=11)
    p.stroke("M30 106Q90 124 154 96", INK, 7)
    for x in (48, 68, 88, 108):
        p.solid(f"M{x - 7} {111 + (x > 90) * -3}h16l-7 15Z", PAPER, edge=0, line=4)
    p.solid(oval(152, 62, 18), Tone(WHITE, WHITE, "#E6ECF5", "#B9C4D6"), edge=3, line=6)
    p.fill(oval(148, 64, 9), INK)
    p.fill(oval(44, 82, 5), INK)
    # he was in a hurry
    p.solid("M116 38Q124 4 172 8Q216 12 224 50L206 36L192 52L174 32L156 46L140 28Z", PAPER, edge=7, line=7, inside=lambda: [p.fill(oval(x, y, 7), CYAN) for x, y in ((146, 20), (186, 18), (206, 34))])


def black_hole_sample(p):
    """Keep the lid on. Ask the last assistant."""
    p.solid(box(36, 238, 248, 32, 10), WHITEWARE, edge=6)
    glass = "M60 244V108Q60 20 160 20T260 108V244Z"
    p.solid(glass, Tone("#F3ECFF", "#5A4A9C", "#2E2563", "#1A1440"), edge=9, inside=lambda: (
        p.fill(oval(160, 140, 120), p.gradient("#FF8FE0/0.8", "#FF8FE0/0", "out")),
        [p.fill(oval(x, y, r), WHITE) for x, y, r in ((96, 86, 4), (214, 70, 5), (232, 190, 4), (90, 200, 5), (150, 50, 3), (120, 222, 3))]))
    p.add('<g transform="rotate(-18 160 140)">')
    for rx, ry, c, w in ((96, 32, "#FF7DB8", 15), (80, 25, "#FFB84A", 13), (64, 18, "#FFF3B0", 9)):
        p.stroke(oval(160, 140, rx, ry), c, w)
    p.fill(oval(160, 138, 48), "#0C0820")
    p.stroke(oval(160, 138, 49), "#FFE9A0", 5)
    p.stroke("M64 140A96 32 0 0 0 256 140", "#FF7DB8", 15)
    p.stroke("M80 140A80 25 0 0 0 240 140", "#FFB84A", 13)
    p.stroke("M96 140A64 18 0 0 0 224 140", "#FFF3B0", 9)
    p.end()
    sheen(p, "M82 128Q84 62 134 44", 12)
    p.solid(oval(160, 18, 13), tone(CYAN), edge=4, line=7)
    for i in range(5):
        p.fill(f"M{62 + i * 44} 262l14 -16h18l-14 16Z", YOLK)


def your_twin(p):
    """Knows your password, and likes your mother more."""
    p.solid(box(70, 40, 180, 212, 44), Tone("#FFE6F3", "#FFB0D6", "#FF6FB5", "#C9408A"), edge=10)
    skin = tone("#F9C9A2", .5)
    p.solid(blob("104,250:0 108,196 136,176 184,176 212,196 216,250:0"), tone("#4A7FC4"), edge=7, line=7)
    p.solid(blob("160,90 200,100 212,136 200,174 160,186 120,174 108,136 120,100"), skin, edge=7, line=7)
    hat = YELLOW
    p.solid("M104 124Q104 70 160 70T216 124Z", hat, edge=7, line=7)
    p.solid(box(96, 116, 128, 15, 7), hat, edge=4, line=6)
    p.solid(oval(160, 98, 14), Tone("#FFFFFF", "#FFFDE0", "#FFF0A0", "#E0B64A"), edge=3, line=5)
    p.stroke("M128 148q9 8 18 0M174 148q9 8 18 0", INK, 6)
    p.solid(blob("160,158:0 176,156 196,170:0 172,174 160,168 148,174 124,170:0 144,156"), tone("#7A4B27", .3), edge=2, line=5)
    for x, y, r in ((92, 120, 8), (232, 170, 7), (226, 96, 6), (94, 210, 6), (140, 60, 6)):
        p.fill(oval(x, y, r), WHITE, .8)
    sheen(p, "M90 190V124Q92 92 112 74", 11)
    p.solid(chunk("62,62:8 84,12:12 236,12:12 258,62:8"), WHITEWARE, edge=8)
    p.solid(chunk("56,236:8 264,236:8 282,272:8 38,272:8"), WHITEWARE, edge=8)
    for x, c in ((120, PINK), (160, YOLK), (200, "#7DF07A")):
        p.solid(oval(x, 254, 10), tone(c), edge=2, line=5)


def first_stone(p):
    """All others are copies. It doesn't let on."""
    p.fill(oval(160, 120, 158, 140), p.gradient("#FFF1A8/0.9", "#FFF1A8/0", "out"))
    p.solid(chunk("54,220:6 266,220:6 294,272:8 26,272:8"), tone(VIOLET, .5), edge=8)
    p.solid(box(116, 234, 88, 26, 5), GOLD, edge=4, line=6)
    p.fill(box(154, 239, 12, 16, 2), GOLD.shade)
    p.solid(blob("54,214:0 70,186 160,180 250,186 266,214:0 250,228 160,232 70,228"), tone("#E5486F"), edge=7, line=7)
    stone(p, "84,188 90,130 126,92 176,86 222,112 238,160 226,196 110,200", "#B9B3A8", (2, 8), .62)
    dome = "M44 222V118Q44 12 160 12T276 118V222Z"
    p.fill(dome, "#D5F6FF", .28)
    p.stroke(dome, INK, 8)
    sheen(p, "M66 150V118Q68 54 128 38", 12)
    p.solid(oval(160, 14, 10), GOLD, edge=3, line=6)

def lab_gold(p):
    """Made from lead, by mistake, while looking for the coffee."""
    stone(p, "6,250 22,196 84,170 160,176 236,168 298,196 314,250 278,272 42,272", ROCK, (2, 10), .7)
    ingot(p, 96, 168, .92, -7)
    ingot(p, 226, 172, .92, 9)
    p.fill(oval(160, 92, 104, 92), p.gradient("#FFE98A/0.85", "#FFE98A/0", "out"))
    glass = "M138 26H182V66L234 152Q240 176 216 178H104Q80 176 86 152L138 66Z"
    p.solid(glass, GLASS, edge=8, inside=lambda: (
        p.fill("M60 112Q110 98 160 112T260 112V200H60Z", p.gradient("#FFE07A", "#F5A93A")), p.fill("M60 112Q110 98 160 112T260 112V122Q210 108 160 122T60 122Z", "#FFF6C9"),
        [p.fill(oval(x, y, r), "#FFF6C9", .9) for x, y, r in ((132, 144, 8), (182, 138, 6), (166, 160, 9), (118, 162, 5), (204, 158, 6))]))
    p.solid(box(126, 14, 68, 20, 8), GLASS, edge=4, line=7)
    sheen(p, "M144 76L112 132", 9)


ORES = (sterile_stone, stone_copy, copy_of_the_copy, petri_dish, salt_cube, blue_gel, lab_rats_cheese,
        dna_crystal, spare_ear, square_egg, bottled_idea, glowing_pickle, brain_in_a_jar, left_hand,
        robot_heart, tiny_elephant, cloned_boss, dinosaur, black_hole_sample, your_twin, first_stone)


# --- Miners

TIM = dict(skin="pale", shirt="#F8F0E3", trousers="#8C6FD0", hat=people.helmet, hatColour="#FFC93F", hair="#B5652F", face=m.tooth, eyes=m.glasses)


def wild_hair(p, look):
    p.solid(blob("-44,4:0 -74,2 -58,-18 -84,-36 -54,-44 -62,-74 -34,-62 -22,-90 -4,-66 16,-92 24,-62 50,-76 46,-46 62,-36 46,-22:0 26,-36 0,-34 -22,-28 -28,-6"), PAPER, edge=5)
    p.stroke("M-46 -24Q0 -42 48 -26", INK, 12)
    for x in (10, 35):
        p.solid(oval(x, -30, 14), tone(PINK), edge=2.5, line=4.5)
        p.solid(oval(x, -30, 8), ICE, edge=1, line=3)


def flask(p):
    """What drips from it has already eaten two benches."""
    p.solid(box(-7, -64, 14, 84, 4), GLASS, edge=2, line=5)
    p.solid(blob("-10,-58:0 -40,-92 -20,-116 20,-116 40,-92 10,-58:0"), Tone("#D8FFD0", "#8DF08A", "#4FD06A", "#2A8F48"), edge=4, line=5)
    p.fill(oval(-8, -96, 6) + oval(12, -88, 4), WHITE, .9)


def wrong_end(p):
    """He had it explained twice."""
    p.solid(box(-5, -72, 10, 66, 4), WOOD, edge=2, line=5)
    p.add('<g transform="translate(0 -48) rotate(180)">')
    p.solid(blob("-42,-52:0 -26,-70 0,-78 26,-70 42,-52:0 24,-61 0,-65 -24,-61"), STEEL, edge=3, line=5)
    p.solid(chunk("-8,-82 8,-82 8,-60 -8,-60", 3), DARKSTEEL, edge=2, line=4.5)
    p.end()


def sprouting(p, look):
    people.helmet(p, look)
    p.stroke("M-4 -72Q-8 -88 -2 -100", INK, 11)
    p.stroke("M-4 -72Q-8 -88 -2 -100", LEAF.top, 5)
    for k in (-1, 1):
        p.solid(blob(f"-2,-100:0 {-2 + k * 14},-122 {-2 + k * 40},-118:0 {-2 + k * 28},-98"), LEAF, edge=3, line=5)


def bite(p):
    """A shovel, from a garden that he never speaks of."""
    p.solid(box(-5, -60, 10, 82, 4), WOOD, edge=2, line=5)
    p.solid(chunk("-24,-62:5 24,-62:5 22,-92:12 0,-116:8 -22,-92:12"), tone("#7DD869"), edge=4, line=5, inside=lambda: p.stroke("M0 -60V-90", GREEN.shade, 5))


def upside_down(p, i):
    """He says that it's the others."""
    kick = between((26, 18, 0, -14, -20, 10), i)
    pose = dict(STAND if i is None else HACK[i], legs=((-16 - kick, 8), (20 + kick, 22)))
    p.add('<g transform="translate(-6 -200) scale(1 -1)">')
    human(TIM, pose)(p)
    p.end()


def sheep_head(wool, face):
    def draw(p, look):
        t, f = tone(wool, .6), tone(face, .45)
        p.solid(blob("-30,-8 -62,2 -66,20 -48,22 -26,8"), f, edge=3, line=5)
        p.solid(blob("-10,-40 26,-34 52,-8 62,18 50,38 18,40 -14,26 -30,0"), f, edge=5, line=5.5)
        dots(p, 14, -4)
        p.stroke("M44 20q6 4 12 0M50 22v8q-8 8 -18 2", INK, 4)
        p.solid("M-40 4a22 22 0 0 1 -8 -34a24 24 0 0 1 20 -34a26 26 0 0 1 42 -4a22 22 0 0 1 30 24a16 16 0 0 1 -20 22a20 20 0 0 1 -30 4a20 20 0 0 1 -22 20Z", t, edge=5, line=5.5)
    return draw


def wool(colour):
    def draw(p, look, top):
        t = tone(colour, .6)
        d = f"M72 {top + 14}" + "a15 15 0 0 1 24 -12a16 16 0 0 1 28 0a15 15 0 0 1 20 16a15 15 0 0 1 4 24a15 15 0 0 1 -12 20a16 16 0 0 1 -26 6a16 16 0 0 1 -28 0a15 15 0 0 1 -18 -22a15 15 0 0 1 8 -32Z"
        p.solid(d, t, edge=6, line=5.5)
        p.stroke(f"M92 {top + 24}q8 -8 14 0M114 {top + 40}q8 -8 14 0M90 {top + 50}q8 -8 14 0", t.shade, 4)
    return draw


def sheep_twice(p, i):
    """The first one was in all the papers. So was the second."""
    for x, y, hide, face, late in ((58, -10, "#5B5F78", "#F2DCCB", 3), (-58, 0, "#FBF6EC", "#5B4F66", 0)):
        look = masked(sheep_head(hide, face), shirt=face, trousers=face, boots="#3B4058", apron=wool(hide))
        pose = dict(STAND if i is None else PICK[(i + late) % 6])
        human(dict(look, skin=face), pose, (x - 12, y), .8)(p)


def hazard_hood(p, look):
    suit = tone("#FFD23F", .5)
    p.solid(blob("-52,44:0 -60,-20 -38,-62 4,-72 46,-60 60,-20 56,46:0 4,54"), suit, edge=7, line=6)
    p.solid(box(-14, -36, 68, 56, 18), Tone("#E9FBFF", "#B5ECF6", "#7CC8DE", "#4A98B8"), edge=4, line=5.5, inside=lambda: p.fill(oval(20, 12, 30, 26), "#F9C9A2", .75))
    for x in (10, 34):
        p.fill(oval(x, -8, 6, 9), INK)
        p.fill(oval(x - 2, -12, 2.4), WHITE)
    p.stroke("M14 10q8 -7 16 0", INK, 4)
    p.stroke("M-4 -24L6 -32", WHITE, 6, .9)
    p.solid(oval(22, 36, 14), DARKSTEEL, edge=3, line=5)
    p.fill(oval(22, 36, 5), INK)


def hazard_suit(p, look, top):
    p.stroke(f"M108 {top}V{top + 70}", "#C9861F", 5)
    p.solid(f"M122 {top + 12}l17 30h-34Z", Tone(*[INK] * 4), edge=0, line=0)
    p.fill(f"M122 {top + 20}l10 18h-20Z", "#FFD23F")


def air_bottle(p, look, top):
    p.solid(box(48, top - 6, 32, 72, 14), tone(CYAN), edge=4, line=5.5)
    p.solid(box(56, top - 16, 16, 13, 3), STEEL, edge=2, line=5)
    p.stroke(f"M64 {top - 14}Q62 {top - 46} 92 {top - 34}", INK, 11)
    p.stroke(f"M64 {top - 14}Q62 {top - 46} 92 {top - 34}", "#8E99B0", 5)


def tongs(p):
    """Nobody gets nearer than this on an intern's pay."""
    p.solid(box(-5, -74, 10, 94, 4), STEEL, edge=2, line=5)
    for k in (-1, 1):
        p.stroke(f"M0 -70Q{k * 24} -78 {k * 20} -104", INK, 13)
        p.stroke(f"M0 -70Q{k * 24} -78 {k * 20} -104", "#FF6FB5", 6)
    stone(p, "-15,-90 -6,-108 12,-106 17,-90 6,-80 -8,-80", ROCK, (1, 2), .5, 3, line=5)


def rat_head(p, look):
    fur = tone("#F4F1F6", .6)
    for x, r in ((-32, 25), (14, 21)):
        p.solid(oval(x, -48, r), fur, edge=4, line=5)
        p.fill(oval(x + 2, -46, r * .56), "#F7A4BC")
    p.solid(blob("0,-46 30,-36 50,-8 74,12 66,26 30,36 0,40 -30,34 -46,10 -40,-30"), fur, edge=6)
    p.solid(oval(72, 14, 9, 8), tone("#F07F9A"), edge=2, line=4.5)
    m.glasses(p, False, False)
    p.solid(box(40, 28, 13, 12, 2), PAPER, edge=1, line=3.5)
    p.stroke("M50 20l22 10M46 24l14 16", INK, 3)
    p.stroke("M-30 -30L-52 -54", INK, 10)
    p.stroke("M-30 -30L-52 -54", "#FFD23F", 5)


def rat_tail(p, look, top):
    tube(p, f"M84 {top + 54}C40 {top + 60} 30 {top + 20} 4 {top + 40}", "#F7A4BC", 9, 7)


def clipboard(p):
    """Everything is written down, most of it about you."""
    p.solid(chunk("-31,-94 31,-94 31,-12 -31,-12", 6), WOOD, edge=3, line=5)
    p.fill(box(-24, -84, 48, 66, 2), WHITE)
    p.stroke("M-16 -66H4M-16 -52H10M-16 -38H0", "#8E99B0", 4)
    p.stroke("M8 -66l5 6l9 -12M8 -38l5 6l9 -12", "#4FB36B", 4.5)
    p.solid(box(-14, -102, 28, 14, 4), STEEL, edge=2, line=4.5)


def half_a_twin(p, i):
    """The other half is in the post."""
    def pot(p, look, top):
        p.solid(f"M52 {top + 40}H160L150 {top + 88}H62Z", GLASS, edge=6, line=6, inside=lambda: p.fill(box(40, top + 50, 130, 50), PINK, .75))
        p.fill(oval(84, top + 66, 5) + oval(126, top + 74, 6) + oval(106, top + 62, 4), WHITE, .85)
        p.solid(box(46, top + 32, 120, 15, 7), WHITEWARE, edge=3, line=5.5)
        for x in (74, 138):
            p.solid(oval(x, top + 94, 13), DARKSTEEL, edge=3, line=5.5)
            p.fill(oval(x, top + 94, 4), PAPER.top)
    look = dict(skin="pale", shirt="#FF9CCB", trousers="#FF9CCB", hat=m.parted, hair="#B5652F", face=m.grin, clothes=m.nothing, apron=pot)
    pose = dict(STAND if i is None else HACK[i], legs=None, bob=0)
    pose["lean"] = pose.get("lean", 0) * .45
    p.shadow(0, 0, 56, 8)
    human(look, pose)(p)


def screen_head(p, look):
    steel = WHITEWARE
    p.stroke("M-8 -54V-82", INK, 9)
    p.solid(oval(-8, -86, 10), tone(PINK), edge=2, line=5)
    for x in (-56, 50):
        p.solid(box(x, -16, 16, 30, 6), tone(CYAN), edge=3, line=5)
    p.solid(box(-48, -56, 106, 100, 24), steel, edge=8, line=6)
    p.solid(box(-28, -38, 78, 62, 15), Tone(*["#233058"] * 4), edge=0, line=5)
    p.stroke("M-8 -8q7 -10 14 0M20 -8q7 -10 14 0", "#7DF0E0", 6)
    p.stroke("M4 12q10 -7 20 0", "#7DF0E0", 5)
    p.fill(oval(-10, 4, 4, 7), "#7DC8FF")


def empty_chest(p, look, top):
    """Made to measure. Nothing has fitted yet."""
    p.fill(f"M112 {top + 54}Q84 {top + 34} 92 {top + 18}Q104 {top + 8} 112 {top + 22}Q120 {top + 8} 132 {top + 18}Q140 {top + 34} 112 {top + 54}Z", "#233058")
    p.stroke(f"M112 {top + 54}Q84 {top + 34} 92 {top + 18}Q104 {top + 8} 112 {top + 22}Q120 {top + 8} 132 {top + 18}Q140 {top + 34} 112 {top + 54}Z", "#FF6FB5", 4)


def spanner(p):
    p.solid(chunk("-10,18 10,18 9,-50 24,-64 20,-88 9,-78 9,-66 -9,-66 -9,-78 -20,-88 -24,-64 -9,-50", 4), STEEL, edge=4, line=5)


def scarf_and_rollers(p, look):
    cloth = tone("#FF6FB5", .5)
    p.solid(blob("-46,4:0 -54,-34 -28,-66 10,-68 44,-46 50,-14:0 18,-30 -14,-24 -30,-4"), cloth, edge=6, inside=lambda: [
        p.fill(oval(x, y, 4.5), WHITE) for x, y in ((-38, -20), (-22, -46), (4, -54), (-4, -36), (28, -44), (36, -26))])
    p.solid(blob("-40,-4:0 -68,-6 -62,12 -76,22 -46,14:0"), cloth, edge=3, line=5)
    for x, y in ((0, -36), (24, -34)):
        p.solid(box(x, y, 21, 14, 6), tone(CYAN), edge=2, line=4.5)


def mop(p):
    """Has wiped away more evidence than soup."""
    p.solid(box(-5, -78, 10, 104, 4), WOOD, edge=2, line=5)
    for x, h, c in ((-26, 34, "#E6F3F7"), (26, 34, "#D5E6EE"), (-14, 44, "#FFFFFF"), (14, 44, "#EDF6FA"), (0, 48, "#FFFFFF")):
        d = f"M{x * .3} -78Q{x * 1.2} -88 {x} {-78 - h}"
        p.stroke(d, INK, 20)
        p.stroke(d, c, 10)
    p.solid(box(-18, -86, 36, 16, 5), tone(CYAN), edge=3, line=5)


def keys(p, look, top):
    m.skirt("#5CC4E0", 218, "#F8F0E3")(p, look, top)
    p.stroke(oval(94, top + 62, 9), INK, 8)
    p.stroke(oval(94, top + 62, 9), GOLD.top, 3.5)
    for a in (-14, 2, 18):
        p.stroke(f"M94 {top + 70}l{a} 18", INK, 9)
        p.stroke(f"M94 {top + 70}l{a} 18", GOLD.top, 4)


MINERS = {
    "professor": worker(dict(skin="pale", shirt="#FFFFFF", trousers="#8FCBDB", boots=PINK, hat=wild_hair, hair="#FFFFFF", face=m.grin, clothes=m.white_coat, tool=flask), PAN),
    "tim": worker(TIM),
    "other-tim": worker(dict(TIM, tool=wrong_end, apron=m.napkin), HACK),
    "green-tim": worker(dict(TIM, skin="#9BE07F", hat=sprouting, hatColour="#FF7A4A", hair="#3F7F48", tool=bite), AXE),
    "upside-down-tim": upside_down,
    "sheep": sheep_twice,
    "intern": worker(masked(hazard_hood, shirt="#FFD23F", trousers="#FFD23F", boots="#3B4058", clothes=hazard_suit, behind=air_bottle, tool=tongs), CALM),
    "lab-rat": worker(masked(rat_head, shirt="#FFFFFF", trousers="#DCE6EE", boots="#F7A4BC", clothes=m.white_coat, behind=rat_tail, tool=clipboard) | dict(skin="#F7A4BC"), PAN, size=.94),
    "half-a-twin": half_a_twin,
    "soulful-robot": worker(masked(screen_head, shirt="#F4FAFD", trousers="#8E99B0", boots="#5B6377", clothes=empty_chest, tool=spanner) | dict(skin="#C6D2E0"), PICK, size=1.04),
    "cleaner": worker(dict(skin="brown", shirt="#5CC4E0", trousers="#5CC4E0", boots="#F8F0E3", hat=scarf_and_rollers, hair="#5A3A3A", face=m.lips, eyes=m.glasses, clothes=m.nothing, apron=keys, tool=mop), AXE, size=.96),
}

# What their cards show of them: the middle of the head, and its size.
HEADS = {"upside-down-tim": (2, -72, .7), "sheep": (-60, -106, .8), "lab-rat": (20, -122, .7), "intern": (8, -130, .64), "soulful-robot": (8, -134, .62)}


# --- The street


def clone(p, x, y, s, wrong=0, lying=False):
    """Everybody you know, asleep: one grew green, one upside down."""
    p.add(f'<g transform="translate({x} {y}) scale({s} {-s if wrong == 2 else s})">')
    suit, hat, skin = (("#8C6FD0", "#FFC93F", "#FFDCC2"), ("#4FAE63", "#FF7A4A", "#B8F08C"), ("#8C6FD0", "#FFC93F", "#FFDCC2"))[wrong]
    p.fill(blob("-34,20 -40,70 -30,130 30,130 40,70 34,20"), suit)
    for k in (-1, 1):
        p.fill(box(k * 18 - 13, 110, 26, 56, 12), suit)
        p.fill(box(k * 42 - 11, 30, 22, 66, 11), suit)
    p.fill(oval(0, -10, 44, 42), skin)
    p.fill("M-46 -18Q-46 -66 0 -66T46 -18Z", hat)
    p.fill(box(-52, -24, 104, 12, 6), hat)
    p.stroke("M-22 2q7 6 14 0M8 2q7 6 14 0M-6 18q6 4 12 0", "#8A4B6A", 4)
    p.end()


def wall(p):
    """480 wide, and repeats: panels, and light without a shadow."""
    p.fill(box(0, 0, 480, 1500), stops(p, "wall", (0, "#F7FDFF"), (.4, "#E9F8FC"), (.68, "#C6EAF3"), (1, "#C6EAF3")))
    for x in (0, 240):
        p.fill(box(x, 0, 8, 1500), "#B5DFEA", .8)
        p.fill(box(x + 8, 0, 5, 1500), WHITE, .9)
    for y in (220, 670, 1100):
        p.fill(box(0, y, 480, 8), "#B5DFEA", .8)
    p.fill(oval(124, 432, 108, 28), "#8FD3E4")
    p.fill(oval(124, 438, 97, 22), WHITE)


def tanks(p):
    """1110 wide, and repeats: rows of five, each with one mistake."""
    p.fill(box(0, 430, 1110, 130), stops(p, "base", (0, "#7CBFD2"), (1, "#A9DCE8")))
    for i in range(5):
        x, wrong = 111 + i * 222, (0, 0, 2, 0, 1)[i]
        p.fill(chunk(f"{x - 84},408 {x + 84},408 {x + 92},490 {x - 92},490", 10), "#8FCBDB")
        p.fill(box(x - 76, 54, 152, 364, 70), stops(p, f"t{i}", (0, "#FFD0E8"), (1, "#FF85C1")))
        clone(p, x, 176 if wrong != 2 else 290, .8, wrong)
        p.fill(box(x - 60, 92, 18, 280, 9), WHITE, .7)
        p.fill(box(x - 34, 126, 7, 170, 4), WHITE, .5)
        for bx, by, r in ((38, 116, 9), (50, 160, 6), (30, 340, 8), (-20, 376, 6)):
            p.fill(oval(x + bx, by, r), WHITE, .6)
        p.fill(chunk(f"{x - 80},72 {x - 62},14 {x + 62},14 {x + 80},72", 12), "#8FCBDB")
        p.fill(chunk(f"{x - 76},56 {x - 62},14 {x + 20},14 {x + 10},56", 10), "#C9EEF5")
        p.fill(oval(x, 450, 11), "#6CF08A" if not wrong else "#FF4F5E")


def tanks_lit(p):
    for i in range(5):
        x = 111 + i * 222
        p.fill(box(x - 76, 54, 152, 364, 70), "#FF6FB5", .16)
        p.fill(oval(x, 236, 110, 230), p.gradient("#FF9AD0/0.5", "#FF9AD0/0", "out"))


def cells(p, x, y, r, line=0, awake=False):
    """What the lab is about: one became two, and one of them came out green."""
    pink, green = tone("#FF8FC4", .6), tone("#8BE07A", .6)
    ink = INK if line else "#A83F7E"
    for k, t, dark in ((1, green, "#3F9A4E"), (-1, pink, "#D9509A")):
        cx, cy = x + k * r * .44, y + k * r * .10
        p.solid(oval(cx, cy, r * .58, r * .62), t, edge=r * .07, line=line)
        p.fill(oval(cx + k * r * .06, cy + r * .02, r * .40, r * .41), mix(t.top, "#FFFFFF", .25), .6)
        w = r * .075
        for e in (-1, 1):
            ex = cx + e * r * .2
            if awake or (k == 1 and e == 1):
                p.fill(oval(ex, cy - r * .05, r * .055, r * .085), ink)
            else:
                p.stroke(f"M{num(ex - r * .1)} {num(cy - r * .05)}q{num(r * .1)} {num(r * .1)} {num(r * .2)} 0", ink, w)
        p.stroke(f"M{num(cx - r * .11)} {num(cy + r * .2)}q{num(r * .11)} {num(r * (.12 if k < 0 else -.1))} {num(r * .22)} 0", ink, w)


def sign(p):
    """A window into the microscope: 400 wide."""
    halo(p, 200, 200, 200, "#FFFFFF", 1)
    p.fill(oval(200, 200, 176), "#5FB3C9")
    p.fill(oval(197, 196, 170), "#A5E2EE")
    p.fill(oval(200, 200, 150), "#3E8FA8")
    p.fill(oval(200, 200, 143), stops(p, "lens", (0, "#FFFDF0"), (1, "#D9F8EE")))
    for a in range(0, 360, 30):
        t = math.radians(a)
        p.fill(oval(200 + 160 * math.cos(t), 200 + 160 * math.sin(t), 6), "#3E8FA8")
    cells(p, 200, 200, 126)
    for x, y, s in ((200, 92, 9), (118, 268, 7), (286, 140, 8), (246, 300, 10), (140, 116, 6)):
        p.fill(oval(x, y, s), "#8C6FD0", .5)
    p.stroke("M84 160A122 122 0 0 1 134 96", WHITE, 14, .95)


def claw(p):
    """Brings a new arrival. Everybody has to start somewhere."""
    p.fill(box(86, 0, 108, 46, 10), "#E8489A")
    p.fill(box(86, 0, 108, 14, 7), "#FF9CCB")
    p.stroke("M140 46V108", "#3E8FA8", 10)
    clone(p, 140, 208, .8, 0)
    p.stroke("M140 104L92 142L104 190M140 104L188 142L176 190", "#3E8FA8", 13)


def bubble(p):
    p.fill(oval(10, 10, 9), WHITE, .6)
    p.fill(oval(7, 7, 3), WHITE)


def rail(p):
    p.fill(box(0, 0, 100, 24), "#5FB3C9")
    p.fill(box(0, 0, 100, 8), "#A5E2EE")
    p.fill(oval(50, 15, 4), "#3E8FA8")


def floor(p):
    """3400 wide. It is wiped twice a day, once with the wrong end of the mop."""
    p.fill(box(0, 0, 3400, 390), stops(p, "floor", (0, "#D3EEF5"), (1, "#F8FEFF")))
    p.fill(box(0, 0, 3400, 12), WHITE)
    for y in (14, 62, 126, 214, 326):
        p.fill(box(0, y, 3400, 6), "#9FD6E3")
    for i in range(-22, 23):
        p.stroke(f"M{1700 + i * 110} 14L{1700 + i * 200} 390", "#9FD6E3", 5)
    for x, w in ((700, 70), (1330, 70), (1820, 60), (2140, 70), (2600, 70)):
        p.fill(f"M{x} 16H{x + w}L{x + w * 1.6 + (x - 1700) * .5:.0f} 380H{x + (x - 1700) * .5 - w * .4:.0f}Z", "#FF8FC4", .2)


def hazard(p, y, w):
    p.fill(box(0, y, w, 34), "#FFD23F")
    for x in range(-70, w + 70, 70):
        p.fill(f"M{x} {y + 34}L{x + 30} {y}H{x + 62}L{x + 32} {y + 34}Z", INK)
    p.stroke(f"M-20 {y}H{w + 20}M-20 {y + 34}H{w + 20}", INK, 6)


def belt(p):
    """280 wide, and repeats."""
    p.fill(box(0, 0, 280, 262), stops(p, "belt", (0, "#3A4568"), (1, "#4C5A86")))
    for x in range(20, 280, 56):
        p.fill(box(x, 34, 6, 228), "#2A3350")
    hazard(p, 3, 280)


def mugs(p):
    """1250 wide, and repeats. The order said: five mugs, pink."""
    for i in range(5):
        x, y = 81 + i * 250, 116
        p.shadow(x + 44, y + 10, 62, 11)
        c = tone("#FF7DBB" if i != 3 else "#7FDD6E", .55)
        for ink, w in ((INK, 21), (c.bottom, 10)):
            p.stroke(f"M{x + 90} {y - 68}q34 0 32 26t-34 22", ink, w)
        p.solid(box(x, y - 92, 88, 96, 14), c, edge=8, line=7)
        p.fill(oval(x + 44, y - 82, 32, 7), "#6B3A5A")
        p.stroke(f"M{x + 22} {y - 44}q8 7 16 0M{x + 50} {y - 44}q8 7 16 0M{x + 36} {y - 24}q8 {6 if i != 3 else -7} 16 0", mix(c.shade, INK, .3), 5)


def cut(p):
    """1200 wide, and repeats: cables, each of them important."""
    p.fill(box(0, 0, 1200, 500), "#23406A")
    for y, c in ((78, "#FF6FB5"), (116, "#4FD6E8"), (158, "#FFD23F"), (204, "#8C6FD0"), (252, "#7DF07A"), (306, "#FF6FB5"), (356, "#4FD6E8"), (412, "#FFD23F")):
        d = f"M-120 {y}" + "".join(f"q60 {(-1) ** i * 26} 120 0" for i in range(12))
        p.stroke(d, "#152848", 26)
        p.stroke(d, c, 15)
    # the one that somebody took for unimportant
    p.add('<g transform="rotate(-12 604 104)">')
    p.solid(box(552, 88, 104, 34, 16), tone("#E9B48C", .5), edge=4, line=6)
    p.fill(box(586, 91, 36, 28, 3), "#F7D9BC")
    for x, y in ((566, 99), (566, 111), (642, 99), (642, 111)):
        p.fill(oval(x, y, 2.5), "#B07A55")
    p.end()
    p.fill(box(0, 0, 1200, 44), p.gradient("#E3E9F2", "#939EB3"))
    p.stroke("M-20 3H1220M-20 44H1220", INK, 7)
    for x in range(60, 1200, 120):
        p.fill(oval(x, 24, 7), STEEL.shade)


HOLE = oval(396, 1006, 168)


def shaft(p):
    """An airlock, so that nothing gets in. Things get out all the time."""
    p.solid(chunk("100,640:10 100,160:90 200,50:90 560,50:90 640,160:70 640,640:10"), WHITEWARE, edge=15, line=8, inside=lambda: p.stroke("M470 0V130M110 560H640M600 560V640", "#B5D3DF", 6))
    p.solid(oval(396, 406, 222), Tone("#B8F4FA", "#5CD3E4", "#34AEC6", "#20809C"), edge=12, line=8)
    for i in range(12):
        p.add(f'<g transform="rotate({i * 30} 396 406)">')
        p.fill(box(378, 192, 36, 30, 5), INK if i % 2 else "#FFD23F")
        p.end()
    p.solid(oval(396, 406, 168), Tone(*["#2B1440"] * 4), edge=0, line=8)
    halo(p, 396, 406, 166, "#FF4FA8", .95)
    p.stroke(oval(396, 406, 120), "#FF9AD0", 7, .8)
    p.stroke(oval(396, 406, 76), "#FFC6E4", 6, .8)
    p.solid(box(214, 610, 380, 34, 6), STEEL, edge=6)
    p.solid(box(560, 90, 62, 84, 12), DARKSTEEL, edge=5)
    p.solid(oval(591, 130, 20), GREEN, edge=3, line=5)
    # the way in for the cat, who was never cloned. Once was enough
    p.solid(box(140, 534, 66, 76, 16), tone(CYAN), edge=5, line=6)
    p.solid("M158 606V580L164 562L172 572H182L190 562L194 582V606Z", Tone(*[INK] * 4), edge=0, line=0)
    p.fill(oval(170, 582, 3.5) + oval(183, 582, 3.5), "#FFD23F")


def shaft_lit(p):
    halo(p, 396, 406, 250, "#FF6FB5", .75)
    p.fill(oval(396, 406, 120), "#FF9AD0", .35)
    halo(p, 591, 130, 50, "#8CF08A", .95)


def column(p):
    """The recipe, in a jar. 260 wide, its foot at 510."""
    x = 130
    p.fill(box(x - 88, 40, 176, 440, 30), "#DFF8FC", .75)
    n = 26
    for k in range(0, n, 2):
        t = k / (n - 1)
        y, a = 66 + t * 392, t * math.tau * 1.5
        u, v = x + 62 * math.sin(a), x - 62 * math.sin(a)
        for c, w in ((INK, 13), ((YOLK, VIOLET, "#7DF07A")[k // 2 % 3], 6)):
            p.stroke(f"M{num(u)} {num(y)}H{num(v)}", c, w)
    for side, c in ((1, "#FF5FAE"), (-1, CYAN)):
        d = "M" + "L".join(f"{num(x + side * 62 * math.sin(t / 60 * math.tau * 1.5))} {num(66 + t / 60 * 392)}" for t in range(61))
        p.stroke(d, INK, 29)
        p.stroke(d, c, 18)
        p.add('<g transform="translate(-3 -3)">')
        p.stroke(d, tone(c, .6).lit, 5)
        p.end()
    p.stroke(box(x - 88, 40, 176, 440, 30), INK, 7)
    p.fill(box(x - 72, 80, 18, 340, 9), WHITE, .85)
    p.solid(chunk(f"{x - 104},10:14 {x + 104},10:14 {x + 104},66:8 {x - 104},66:8"), WHITEWARE, edge=8)
    p.solid(chunk(f"{x - 110},460:8 {x + 110},460:8 {x + 120},514:8 {x - 120},514:8"), WHITEWARE, edge=8)
    for k, c in enumerate(("#FF5FAE", "#FFD23F", "#7DF07A")):
        p.solid(oval(x - 40 + k * 40, 489, 11), tone(c), edge=2, line=4.5)


def column_lit(p):
    halo(p, 130, 260, 130, "#FF9AD0", .5, 260)
    for k, c in enumerate(("#FF5FAE", "#FFD23F", "#7DF07A")):
        halo(p, 90 + k * 40, 489, 26, c, 1)


PIECES = (
    ("far/worlds/lab/wall", 480, 1500, wall, None, 0), ("far/worlds/lab/tanks", 1110, 560, tanks, None, 0), ("far/worlds/lab/tanks-lit", 1110, 560, tanks_lit, None, 0), ("far/worlds/lab/sign", 400, 400, sign, None, 0),
    ("far/worlds/lab/claw", 280, 400, claw, None, 0), ("far/worlds/lab/rail", 100, 24, rail, None, 0), ("far/worlds/lab/bubble", 20, 20, bubble, None, 0),
    ("worlds/lab/ground", 3400, 390, floor, None, 0), ("worlds/lab/way", 280, 262, belt, None, 7), ("worlds/lab/mugs", 1250, 150, mugs, None, 7), ("worlds/lab/cut", 1200, 500, cut, None, 7),
    ("worlds/lab/landmark", 260, 534, column, 20, 7), ("worlds/lab/landmark-lit", 260, 534, column_lit, 20, 0))


# --- How it looks from outside

def icon(p):
    cells(p, 32, 31, 29, 2.8)


def medal(p):
    p.solid(oval(130, 130, 124), Tone("#FFFFFF", "#EFFFFA", "#BFEFE6", "#6FB2C6"), edge=8, line=7)
    cells(p, 130, 125, 106, 7, True)
    p.glint(66, 64, 24)


def launch(p):
    """Sky and sign above, then a tank, an ore and two who dig it up."""
    p.fill(box(0, 0, 640, 660), stops(p, "far", (0, "#F7FDFF"), (.12, "#F7FDFF"), (.75, "#C6EAF3"), (1, "#C6EAF3")))
    for x in range(20, 640, 150):
        p.fill(box(x, 70, 5, 420), p.gradient("#B5DFEA/0", "#B5DFEA"))
    at(p, -60, 226, .62, lambda: tanks(p))
    at(p, 96, 66, .72, lambda: sign(p))
    p.fill(box(0, 458, 640, 190), p.gradient("#D3EEF5", "#F8FEFF"))
    for y in (458, 486, 526, 580):
        p.fill(box(0, y, 640, 4), "#9FD6E3")
    for i in range(-9, 10):
        p.stroke(f"M{320 + i * 74} 460L{320 + i * 140} 640", "#9FD6E3", 4)
    p.shadow(530, 510, 84, 10)
    at(p, 434, 124, .74, lambda: column(p), line=7)
    p.shadow(316, 612, 132, 16)
    at(p, 186, 376, .84, lambda: robot_heart(p), line=8)
    at(p, 116, 606, .95, lambda: MINERS["professor"](p, 0), line=5.5)
    at(p, 512, 612, .95, lambda: MINERS["green-tim"](p, 2), line=5.5, flip=True)
    p.fill(box(0, 628, 640, 40), "#9ADDEB")
    p.solid(box(-10, 620, 660, 20, 3), STEEL, edge=4, line=5)


def below(p):
    """Cables, each of them important."""
    for x, c in ((8, "#FF6FB5"), (30, "#FFD23F"), (610, "#8C6FD0"), (632, "#4FC86A")):
        d = f"M{x} -20" + "".join(f"q{(-1) ** i * 9} 30 0 60" for i in range(7))
        p.stroke(d, "#2F7F9C", 14)
        p.stroke(d, c, 7)


def bus(p):
    """Seats four, or eight of two people."""
    p.shadow(176, 322, 168, 13)

    def van(s, tint):
        body = WHITEWARE
        for x in (74, 248):
            p.solid(oval(x, 178, 32), DARKSTEEL, edge=6, line=7 / s)
            p.solid(oval(x, 178, 13), tone(tint), edge=3, line=5 / s)
        p.solid("M14 172V92Q14 14 96 14H210Q284 14 308 92L320 118V172Q320 178 312 178H284A36 36 0 0 0 212 178H110A36 36 0 0 0 38 178H22Q14 178 14 172Z", body, edge=10, line=7 / s, inside=lambda: p.fill(box(0, 128, 340, 16), tint))
        p.solid("M212 34H222Q268 40 286 96H212Z", ICE, edge=4, line=6 / s)
        p.solid(box(44, 38, 146, 60, 26), Tone("#FFE0F0", "#FFA8D2", "#FF6FB5", "#C9408A"), edge=5, line=6 / s, inside=lambda: [clone(p, x, 74, .34, w) for x, w in ((84, 0), (118, 0), (152, 1))])
        p.glint(66, 56, 16)
        p.solid(oval(308, 132, 10), YELLOW, edge=3, line=5 / s)
    at(p, 10, 110, 1, lambda: van(1, "#5CD3E4"))
    # its copy, which had been asked for the right way up
    at(p, 92, 116, .5, lambda: van(.6, "#FF6FB5"), mirror=True)


def bus_lit(p):
    """They read on the way; their copies read the same page. 80 wider than the bus, as its headlights reach beyond it."""
    def van(glow):
        halo(p, 117, 68, 118, glow, 0.5)
        p.fill(box(48, 42, 138, 52, 22), "#FFF3D0", 0.5)
        halo(p, 308, 132, 66, "#FFE58A", 0.8)
        p.fill(oval(308, 132, 9), "#FFFDE8")
    at(p, 50, 110, 1, lambda: van("#FF8FC8"))
    at(p, 132, 116, .5, lambda: van("#7DE3F0"), mirror=True)


FACE = (
    ("icons/worlds/lab", 64, 64, icon, None, 3), ("ui/worlds/lab/medal", 260, 260, medal, None, 6),
    ("ui/worlds/lab/launch", 640, 660, launch, None, 7), ("ui/worlds/lab/below", 640, 460, below, None, 5),
    ("worlds/lab/bus", 350, 338, bus, 16, 7), ("worlds/lab/bus-lit", 430, 338, bus_lit, 16, 7))


if __name__ == "__main__":
    draw_all("worlds/lab/ores", (*ORES, lab_gold))
    draw_crew("worlds/lab/miners", MINERS)
    draw_cards("lab", MINERS, HEADS)
    draw_shaft("lab", shaft, HOLE, 300, 0, 600)
    draw_lamps("lab", shaft_lit, 0, 600)
    draw_pieces(PIECES + FACE)
