#!/usr/bin/env python3
"""The Middle Ages, as monks drew them: ores, miners and the street."""

from stage import *
from crew import *
from looks import at
import miners as m
import people

ROCK = "#A79F94"
EARTH = "#8A6A4C"
SILVER = Tone("#FFFFFF", "#D6E2F2", "#A9BAD4", "#6C7FA0")
WAX = Tone("#FFFCEB", "#FBEFCB", "#EBD49C", "#BC9A62")


def pebbles(p, colour=ROCK):
    stone(p, "4,272 14,246 66,238 102,256 104,272", colour, (0, 3), .5, line=6)
    stone(p, "214,272 222,254 262,242 304,250 314,272", colour, (0, 3), .5, line=6)


def moss(p, d):
    p.fill(blob(d), "#4F8A3C")
    p.fill(blob(d), "#8CC152", extra=' transform="translate(-3 -5)"')


def block(p, top=170, colour=ROCK, overgrown=True):
    """A boulder that has something in its back."""
    stone(p, f"6,248 24,{top + 22} 84,{top - 16} 150,{top - 8} 234,{top - 18} 292,{top + 16} 314,246 274,272 44,272", colour, (2, 8), .68)
    if overgrown:
        moss(p, f"40,{top + 20} 84,{top - 10} 120,{top - 6} 112,{top + 8} 84,{top + 10} 70,{top + 30}")


def sparkle(p, x, y, s, c="#FFF6C9"):
    p.fill(f"M{x} {y - s}Q{x + s * .12} {y - s * .12} {x + s} {y}Q{x + s * .12} {y + s * .12} {x} {y + s}Q{x - s * .12} {y + s * .12} {x - s} {y}Q{x - s * .12} {y - s * .12} {x} {y - s}Z", c)


# --- What the field gives, and hard it is

def turnip(p):
    """Also money."""
    for d in ("150,96:0 96,60 60,6 110,14 150,60", "170,96:0 220,70 262,14 206,18 170,56", "160,100:0 134,50 158,6 186,48"):
        p.solid(blob(d), LEAF, edge=6, line=7)
    p.solid(blob("160,82 246,96 280,150 250,214 190,244 162,270:0 134,244 70,214 42,150 76,96"), tone("#F6EBD2"), edge=12, inside=lambda: p.fill(blob("20,60 300,60 300,150 240,136 190,158 140,138 90,158 20,146"), "#B9589A"))
    p.stroke("M86 188q22 10 40 2M214 200q18 2 30 -8", "#C9AE86", 7)
    for x in (132, 184):
        p.fill(oval(x, 178, 7, 10), INK)
    p.stroke("M144 204q14 10 28 0", INK, 6)
    pebbles(p)


def cobble(p):
    """The road to town, before it was trodden on."""
    for d, c in (("10,232 20,178 70,158 122,172 144,222 124,262 40,268", "#B9AE9C"), ("176,236 186,182 232,158 288,170 312,220 296,260 204,268", "#9A938C"),
                 ("92,240 104,186 152,166 206,182 232,228 214,266 116,270", "#D2C5AA"), ("48,148 62,94 112,74 160,90 180,140 158,176 76,176", "#CDBB9C"),
                 ("164,142 178,92 224,78 268,98 282,146 254,176 186,176", "#B4A99E"), ("96,82 112,34 160,16 208,32 226,80 200,108 124,108", "#E0D4B8")):
        x, y = points(d)[0][:2]
        p.solid(blob(d), tone(c, .6), edge=11, line=8)
        p.fill(box(x + 34, y - 48, 34, 9, 5), WHITE, .55)
    # the mason's cat was here first
    for x, y in ((132, 216), (162, 226)):
        p.fill(oval(x, y, 9, 8) + "".join(oval(x + a, y - b, 3.6, 4.6) for a, b in ((-10, 9), (-3.5, 14), (4, 14), (10, 9))), "#8A7A66")


def peat(p):
    """Earth that wants to be coal when it grows up."""
    t = tone("#6E4A36", .35)

    def sod(x, y, w, h, green):
        def fibres():
            for k in range(int(w / 26)):
                p.stroke(f"M{x + 14 + k * 26} {y + 22 + k * 7 % 18}l12 5M{x + 8 + k * 26} {y + h - 20 - k * 11 % 16}l14 -4", t.shade, 5)
            p.fill(box(x + w * .3, y + h * .5, 26, 7, 4), "#A87A52")
        p.solid(chunk(f"{x},{y} {x + w},{y} {x + w},{y + h} {x},{y + h}", 9), t, edge=8, inside=fibres)
        if green:
            d = f"M{x - 8} {y + 22}Q{x - 14} {y - 14} {x + 12} {y - 14}H{x + w - 12}Q{x + w + 14} {y - 14} {x + w + 8} {y + 20}" + "".join(
                f"q-9 {(20, 8, 14)[k % 3]} {-(w + 16) / 8:.1f} {(4, -6, 2)[k % 3]}" for k in range(8)) + "Z"
            p.solid(d, LEAF, edge=6)
    sod(12, 186, 142, 84, False)
    sod(166, 186, 142, 84, False)
    sod(56, 92, 206, 86, True)
    for x, h, a in ((96, 44, -8), (112, 60, 2), (206, 50, 4), (222, 36, 14)):
        p.stroke(f"M{x} 82q{a} {-h / 2} {a * 1.6} {-h}", INK, 13)
        p.stroke(f"M{x} 82q{a} {-h / 2} {a * 1.6} {-h}", LEAF.top, 6)
    p.solid(oval(160, 60, 17, 15), tone("#F0617A"), edge=4, line=6)
    p.stroke("M160 76V90", INK, 9)


def old_bread(p):
    """Baked in a hard winter. The knife is still in it."""
    crust = Tone("#FFDD9C", "#DE9A4C", "#B56E32", "#7A4524")
    p.add('<g transform="translate(228 66) rotate(24)">')
    p.solid(box(-13, -64, 26, 66, 10), tone("#7A4B3A"), edge=5)
    p.fill(oval(0, -46, 4) + oval(0, -20, 4), "#F6E9C8")
    p.solid(chunk("-16,0 16,0 14,70 -14,70", 2), SILVER, edge=5)
    p.end()
    p.solid(blob("8,224 14,152 70,96 160,80 250,98 304,152 312,224 286,264 160,272 34,264"), crust, edge=15, inside=lambda: (
        p.fill(oval(88, 250, 40, 14), "#8CC1A0", .8), p.fill(oval(250, 232, 26, 14), "#8CC1A0", .8), p.fill(oval(90, 246, 22, 7), "#C9EBD0", .9)))
    for x in (74, 136, 198):
        p.solid(blob(f"{x - 14},112:0 {x + 26},140 {x + 34},196:0 {x + 4},170 {x - 14},140"), Tone("#FFF6DC", "#FBE6B8", "#EBC98A", "#B5854A"), edge=4, line=6)
    p.stroke("M216 128l14 14l-8 16l18 18M228 158l20 4", INK, 6)


def candle_wax(p):
    """All that is left of the night of the long reading."""
    p.fill(oval(160, 62, 76, 62), p.gradient("#FFC95C/0.9", "#FFC95C/0", "out"))
    p.solid(blob("10,262 20,226 54,214 62,176 90,158 104,118 136,100 184,100 212,124 222,164 254,180 262,216 300,228 312,260 276,272 44,272"), WAX, edge=13, inside=lambda:
            p.stroke("M104 130Q98 172 108 196M218 170Q212 206 222 232M150 112V168M70 196Q64 224 72 246M186 122q8 40 0 64", WAX.shade, 7, .55))
    p.solid(oval(160, 108, 40, 13), Tone("#FFF6C0", "#FFE48A", "#FFC85A", "#D9952C"), edge=2, line=6)
    p.stroke("M160 108V84", INK, 10)
    p.solid(blob("160,6:0 184,46 178,82 160,92 142,82 136,46"), Tone("#FFF3A0", "#FFC23D", "#F5832E", "#D9501E"), edge=5, line=7)
    p.fill(blob("160,44:0 170,66 160,84 150,66"), "#FFFBD8")
    # somebody's place
    p.solid(chunk("196,240:2 288,230:2 292,256:2 200,268:2"), tone("#D2404A"), edge=4, line=6)
    p.fill(f"M216 238l14 -2l2 28l-8 -6l-6 8Z", "#FFD257")


def iron_nail(p):
    """For want of it, a kingdom. So there's a spare."""
    iron = Tone("#DDE3EE", "#98A3BA", "#717D98", "#4A5470")

    def nail(x, y, turn, h, bent=False):
        p.add(f'<g transform="translate({x} {y}) rotate({turn})">')
        if bent:
            d = f"M0 20V{-h * .4}Q0 {-h * .7} 34 {-h * .86}"
            p.stroke(d, INK, 40)
            p.stroke(d, iron.bottom, 25)
            p.stroke(d, iron.top, 13)
            p.add(f'<g transform="translate(40 {-h * .89}) rotate(62)">')
        else:
            p.solid(chunk(f"-15,{-h} 15,{-h} 15,20 -15,20", 2), iron, edge=6)
            p.add(f'<g transform="translate(0 {-h})">')
        p.solid(chunk("-38,-16 -22,-32 22,-32 38,-16 38,4 -38,4", 5), iron, edge=7)
        p.fill(chunk("-20,-28 18,-28 28,-17 -28,-17", 2), iron.lit)
        p.end()
        p.end()
    nail(86, 190, -19, 96)
    nail(222, 190, 2, 108, True)
    nail(160, 190, 2, 142)
    block(p, 180, "#A27F6A", False)
    for x, y in ((88, 192), (240, 190), (162, 196)):
        p.stroke(f"M{x - 24} {y + 4}l12 14l-6 16M{x + 18} {y + 6}l6 16", INK, 5)


def mossy_skull(p):
    """Was always a good listener."""
    bone_ = Tone("#FFFDF2", "#F3EBD6", "#DCCBAA", "#A58F74")
    p.solid(blob("62,178 40,120 66,50 154,20 248,48 284,118 262,180 236,206 232,258:14 92,258:14 90,206"), bone_, edge=14, inside=lambda: (
        p.stroke("M116 262V226M146 262V222M178 262V222M208 262V226", INK, 7),
        p.stroke("M100 222H226", bone_.shade, 6)))
    for x in (114, 208):
        p.solid(blob(f"{x - 34},146 {x - 26},112 {x + 8},104 {x + 34},130 {x + 26},168 {x - 10},174"), Tone(*["#2E2740"] * 4), edge=0, line=6)
    p.solid(blob("162,164:0 178,196 162,200 146,196"), Tone(*["#2E2740"] * 4), edge=0, line=5)
    moss(p, "48,104 62,52 130,16 206,22 256,50 226,66 198,52 176,78 148,54 120,74 94,66 84,96 64,92")
    # tenants
    p.stroke("M208 150Q214 118 228 96", INK, 13)
    p.stroke("M208 150Q214 118 228 96", "#5DA548", 6)
    for k in range(6):
        a = math.tau * k / 6
        p.solid(oval(230 + 17 * math.cos(a), 88 + 17 * math.sin(a), 12), tone("#FF7D8F"), edge=2, line=5)
    p.solid(oval(230, 88, 11), YELLOW, edge=2, line=5)
    for x in (104, 122):
        p.fill(oval(x, 144, 6), "#FFE07A")
    pebbles(p, "#8FA06A")


# --- Found, and not yet let go

def sword_in_stone(p):
    """Everybody has tried. Now try with a drill."""
    p.fill(oval(170, 90, 110, 110), p.gradient("#FFF1A8/0.8", "#FFF1A8/0", "out"))
    p.add('<g transform="translate(166 122) rotate(8)">')
    p.solid(chunk("-16,-40 16,-40 16,110 -16,110", 2), SILVER, edge=6)
    p.stroke("M0 -34V100", "#7E92B4", 5)
    p.solid(box(-60, -56, 120, 23, 10), GOLD, edge=5)
    p.solid(box(-11, -92, 22, 38, 5), tone("#3E62B8"), edge=4, line=7)
    p.solid(oval(0, -98, 17), GOLD, edge=4, line=7)
    p.fill(oval(0, -98, 7), "#E5483D")
    p.end()
    block(p, 174)
    p.fill(chunk("138,178 196,176 184,192 150,194", 3), INK, .75)


def rusty_helmet(p):
    """To let, furnished."""
    rust = Tone("#F7C9A0", "#C9825A", "#A05A44", "#6B3A38")
    p.solid(blob("76,222:0 70,150 84,74 160,34 236,74 250,150 244,222:0"), rust, edge=13, inside=lambda: (
        p.stroke("M160 30V110", rust.shade, 8), [p.fill(oval(x, y, r, r * .7), "#E8A86A", .8) for x, y, r in ((108, 96, 12), (214, 110, 16), (226, 200, 12), (100, 198, 9), (196, 66, 7))]))
    p.solid(chunk("88,116:12 232,116:12 226,168:12 94,168:12"), Tone(*["#241B2E"] * 4), edge=0, line=7)
    p.solid(chunk("148,108 172,108 178,212 142,212", 4), rust, edge=4, line=7)
    # blue tit, mother of four
    bird = tone("#4C9BEA")
    p.solid(blob("100,166:0 98,138 116,124 136,134 142,166:0"), bird, edge=4, line=5)
    p.fill(oval(122, 142, 4.5), INK)
    p.solid("M134 142l16 5l-15 6Z", tone("#FFB02E"), edge=0, line=4)
    for x, h in ((190, 26), (208, 22)):
        p.solid(blob(f"{x - 10},168:0 {x - 9},{168 - h} {x + 9},{168 - h} {x + 10},168:0"), bird, edge=2, line=4)
        p.fill(f"M{x - 6} {168 - h + 2}L{x} {168 - h - 10}L{x + 6} {168 - h + 2}Z", "#FF7A3D")
    p.solid(blob("160,40:0 142,8 176,6 214,18 246,6 236,36 200,44"), tone("#D2404A"), edge=5, line=7)
    block(p, 222)


def relic_sock(p):
    """The left one of a very holy man. It's the smell that heals."""
    for i in range(12):
        a = math.tau * i / 12
        p.fill(f"M{num(160 + 70 * math.cos(a - .1))} {num(112 + 70 * math.sin(a - .1))}L{num(160 + 136 * math.cos(a))} {num(112 + 108 * math.sin(a))}L{num(160 + 70 * math.cos(a + .1))} {num(112 + 70 * math.sin(a + .1))}Z", "#FFD75E")
    p.solid("M56 226V112Q56 22 160 22T264 112V226Z", GOLD, edge=11, inside=lambda: p.stroke("M76 226V114Q76 42 160 42T244 114V226", GOLD.shade, 5))
    p.solid("M92 214V118Q92 62 160 62T228 118V214Z", Tone(*["#3B4FA0"] * 4), edge=0, line=7, inside=lambda: [sparkle(p, x, y, 8, "#FFE07A") for x, y in ((112, 110), (206, 104), (200, 196), (124, 82), (116, 176))])
    sock = tone("#F6F0E0")
    p.solid(blob("142,84:0 190,84:0 188,136 196,164 184,192 140,200 112,194 108,176 124,164 144,150"), sock, edge=6, line=7, inside=lambda: (
        p.fill(box(120, 84, 90, 13), "#D2404A"), p.fill(box(120, 105, 90, 9), "#D2404A"), p.fill(oval(116, 190, 20, 16), "#D2404A"), p.fill(oval(190, 166, 13, 18), "#D2404A")))
    p.solid(chunk("152,130 172,130 172,148 152,148", 2), tone("#8CC152"), edge=2, line=4)
    for x in (74, 246):
        p.solid(oval(x, 150, 10), tone("#3FC98A" if x < 100 else "#E5483D"), edge=2, line=5)
    block(p, 228)


def goblet(p):
    """Still half full, say some."""
    p.solid(chunk("142,150 178,150 186,236 134,236", 5), GOLD, edge=6)
    p.solid(oval(160, 176, 29, 16), GOLD, edge=5, line=7)
    p.solid("M64 40H256Q262 160 160 162T64 40Z", GOLD, edge=12, inside=lambda: p.stroke("M60 88Q160 118 260 88", GOLD.shade, 6))
    p.solid(oval(160, 42, 96, 24), Tone("#FFF3C4", "#E0982E", "#C97A22", "#8A5018"), edge=2)
    p.fill(oval(160, 48, 80, 15), "#A32F4E")
    p.fill(oval(140, 45, 36, 5), "#E5607D")
    for x, y, c in ((100, 112, "#E5483D"), (160, 126, "#3FA0EA"), (220, 112, "#5DBD55")):
        p.solid(oval(x, y, 14, 15), tone(c, .6), edge=3, line=6)
        p.fill(oval(x - 4, y - 5, 3.5), WHITE, .9)
    p.glint(92, 78, 24, -70)
    p.solid(oval(214, 22, 12, 10), tone("#6B7AA0"), edge=3, line=5)
    p.fill(oval(204, 16, 10, 5) + oval(224, 14, 10, 5), "#DCEFFF", .9)
    block(p, 216)


def gargoyle(p):
    """Spits on everybody below, in all weathers and in good faith."""
    g = tone("#9AA0B0", .5)
    for k in (-1, 1):
        p.solid(blob(f"{160 + k * 50},150:0 {160 + k * 96},70 {160 + k * 148},54:0 {160 + k * 132},100:0 {160 + k * 148},128:0 {160 + k * 120},148:0 {160 + k * 124},178:0 {160 + k * 70},204"), g, edge=8)
        p.solid(blob(f"{160 + k * 34},60:0 {160 + k * 46},16 {160 + k * 82},10:0 {160 + k * 76},44 {160 + k * 60},78"), g, edge=5)
    p.solid(blob("98,236:0 92,186 122,152 198,152 228,186 222,236:0"), g, edge=9)
    p.solid(blob("160,46 214,62 232,106 208,150 160,166 112,150 88,106 106,62"), g, edge=11)
    p.stroke("M106 86Q124 74 144 92M214 86Q196 74 176 92", INK, 9)
    for x in (130, 190):
        p.solid(oval(x, 102, 14, 12), Tone("#FFF3B0", "#FFE07A", "#FFC23D", "#D9861E"), edge=2, line=5)
        p.fill(oval(x + (3 if x < 160 else -3), 103, 5), INK)
    p.solid(blob("118,128:0 160,138 202,128:0 190,154 160,160 130,154"), Tone(*["#3B3048"] * 4), edge=0, line=6)
    for x in (132, 176):
        p.fill(f"M{x} 131h13l-6 14Z", PAPER.top)
    water = "M160 148Q164 200 156 246"
    p.stroke(water, INK, 30)
    p.stroke(water, "#5FB8F2", 17)
    p.stroke("M156 152Q160 200 152 242", "#D6F2FF", 5)
    block(p, 222)
    p.solid(oval(158, 238, 46, 12), Tone("#D6F2FF", "#7CC9F5", "#4FA3E0", "#3478B8"), edge=2, line=6)


def royal_potato(p):
    """By the grace of gravy."""
    stone(p, "6,270 30,226 110,214 220,216 288,226 314,270", EARTH, (0, 6), .6)
    p.solid(blob("54,196 48,130 88,86 160,74 236,94 272,150 262,214 206,244 112,242"), tone("#D9A45E"), edge=13)
    for x, y in ((96, 210), (224, 214), (240, 160), (82, 150), (170, 226)):
        p.fill(oval(x, y, 9, 5), "#A8743A")
    for x in (136, 190):
        eye(p, x, 150, 16, (.1, .1), 4.5)
    p.stroke("M140 192q24 16 50 -2", INK, 6)
    p.solid("M92 96L74 18L120 52L158 6L196 50L244 14L232 98Q160 74 92 96Z", GOLD, edge=9)
    for x, y, c in ((122, 74, "#E5483D"), (160, 66, "#4C9BEA"), (200, 74, "#7DD869")):
        p.solid(oval(x, y, 10), tone(c), edge=2, line=4.5)


# --- The thing itself

def bell(p):
    """Rings by itself whenever soup is ready."""
    wood = WOOD
    for x in (22, 270):
        p.solid(chunk(f"{x},40 {x + 28},40 {x + 34},270 {x - 6},270", 4), wood, edge=6)
    p.solid(box(6, 20, 308, 34, 8), wood, edge=7)
    bronze = Tone("#FFF3B0", "#F2B84A", "#C9822E", "#84501E")
    p.solid(box(142, 40, 36, 30, 8), DARKSTEEL, edge=4)
    p.solid(oval(166, 246, 19), DARKSTEEL, edge=5)
    p.add('<g transform="rotate(-6 160 60)">')
    p.solid("M160 62C226 62 226 120 232 174Q238 214 266 232H54Q82 214 88 174C94 120 94 62 160 62Z", bronze, edge=14, inside=lambda: (
        p.stroke("M80 186Q160 204 240 186M92 140Q160 154 228 140", bronze.shade, 7), p.fill("M132 160l28 -10l28 10l-28 12Z", "#FFE9A0", .7)))
    p.stroke("M206 230L192 196L208 176L196 152", INK, 8)
    p.solid("M186 176l30 -12l6 15l-30 12Z", tone("#E8C9A0"), edge=2, line=4)
    p.glint(122, 92, 30, -60)
    p.end()
    p.stroke("M12 130q-10 26 0 52M308 130q10 26 0 52", "#FFE07A", 8)


def crown(p):
    """Heavy. That's why there's a cushion."""
    p.fill(oval(160, 120, 158, 130), p.gradient("#FFE98A/0.75", "#FFE98A/0", "out"))
    p.solid(blob("8,208:0 50,194 160,188 270,194 312,208:0 304,232 314,266:0 270,260 160,270 50,260 6,266:0 16,232"), tone("#D2404A", .6), edge=11)
    for x, y in ((18, 212), (302, 212), (18, 260), (302, 260)):
        p.solid(oval(x, y, 11), GOLD, edge=3, line=5)
    p.solid(oval(160, 186, 116, 26), tone("#7A3FA8"), edge=0)
    p.solid("M44 186L22 66L96 118L160 26L224 118L298 66L276 186Q160 236 44 186Z", GOLD, edge=13, inside=lambda: (
        p.stroke("M36 148Q160 196 284 148", GOLD.shade, 6), p.fill("M160 26L196 130L160 176L124 130Z", GOLD.lit, .6)))
    for x, y, r, c in ((22, 62, 15, "#4C9BEA"), (160, 24, 18, "#E5483D"), (298, 62, 15, "#4C9BEA")):
        p.solid(oval(x, y, r), tone(c, .6), edge=4, line=7)
        p.fill(oval(x - r * .3, y - r * .3, r * .25), WHITE)
    for x, y, c in ((84, 180, "#5DBD55"), (160, 194, "#E5483D"), (236, 180, "#5DBD55")):
        p.solid(chunk(f"{x},{y - 17} {x + 19},{y} {x},{y + 17} {x - 19},{y}", 3), tone(c, .6), edge=4, line=6)


def round_table(p):
    """Nobody sits at the end of it. The cat sits in the middle."""
    for x in (66, 242):
        p.solid(chunk(f"{x - 14},130 {x + 14},130 {x + 20},270 {x - 20},270", 4), DARKWOOD, edge=6)
    p.solid(f"M10 116A150 76 0 0 0 310 116V140A150 76 0 0 1 10 140Z", DARKWOOD, edge=6)

    def top():
        for i in range(12):
            a, b = math.tau * i / 12, math.tau * (i + 1) / 12
            p.fill(f"M160 112L{num(160 + 160 * math.cos(a))} {num(112 + 84 * math.sin(a))}L{num(160 + 160 * math.cos(b))} {num(112 + 84 * math.sin(b))}Z", ("#F6E9C8", "#3F8F5A")[i % 2])
        p.fill(oval(160, 112, 60, 30), "#F6E9C8")
        p.stroke(oval(160, 112, 60, 30), "#C9922E", 6)
    p.solid(oval(160, 112, 150, 76), WOOD, edge=4, inside=top)
    p.stroke(oval(160, 112, 141, 69), "#C98F5A", 9)
    for x, y in ((62, 116), (258, 106), (196, 160)):
        p.solid(chunk(f"{x - 13},{y - 30} {x + 13},{y - 30} {x + 8},{y - 8} {x + 3},{y} {x + 9},{y + 7} {x - 9},{y + 7} {x - 3},{y} {x - 8},{y - 8}", 2), GOLD, edge=3, line=5)
    p.solid(oval(110, 158, 25, 12), PAPER, edge=3, line=5)
    p.solid(blob("92,154 104,140 122,142 128,154 110,160"), tone("#C9713A"), edge=3, line=5)
    cat = tone("#F2A24A")
    p.solid(blob("122,120:0 124,84 146,70 186,76 200,104 196,124 160,130"), cat, edge=5, line=7, inside=lambda: p.stroke("M170 70V96M184 74V98M156 70V92", cat.shade, 6))
    p.solid("M108 62L112 30L128 44Q140 40 150 44L166 30L168 64Q168 92 138 92T108 62Z", cat, edge=5, line=7)
    p.stroke("M122 66q6 6 12 0M144 66q6 6 12 0", INK, 5)
    p.fill("M134 74h9l-4.5 6Z", "#E5607D")
    p.stroke("M196 112Q226 118 222 94", INK, 17)
    p.stroke("M196 112Q226 118 222 94", cat.top, 8)


def dragons_tooth(p):
    """The gold one. The dentist is still away."""
    tooth = Tone("#FFFFFF", "#FBF4E2", "#E3D0B0", "#A98F74")
    p.solid(blob("48,112:0 44,60 86,24 128,38 160,48 196,36 238,24 276,62 272,114 258,190 236,262 206,266 194,206 160,178 126,206 112,266 84,262 62,190"), tooth, edge=16, inside=lambda: (
        p.fill("M20 0H300V86Q270 110 240 92T180 100T120 94T60 104L20 90Z", GOLD.top), p.fill("M20 0H300V40Q230 66 160 62T20 60Z", GOLD.lit),
        p.stroke("M20 90Q60 104 60 104T120 94T180 100T240 92T300 86", GOLD.shade, 7), p.fill("M232 60H300V280H210Q250 180 232 60Z", "#C9A884", .4)))
    p.glint(84, 66, 32, -35)
    p.stroke("M104 136Q108 176 96 210", WHITE, 12, .9)
    sparkle(p, 232, 60, 26, "#FFFFFF")
    p.solid(blob("180,150 194,130 214,138 216,160 196,168"), Tone(*["#5A3F4A"] * 4), edge=0, line=6)
    p.fill(oval(196, 148, 4) + oval(206, 148, 4), "#FFE07A")
    pebbles(p, "#7E8A6E")


def wheel(p, x, y, r):
    p.solid(oval(x, y, r), WOOD, edge=5)
    p.solid(oval(x, y, r * .66), tone("#5E3A28"), edge=0, line=6)
    for a in (0, 45, 90, 135):
        dx, dy = r * .7 * math.cos(math.radians(a)), r * .7 * math.sin(math.radians(a))
        p.stroke(f"M{num(x - dx)} {num(y - dy)}L{num(x + dx)} {num(y + dy)}", WOOD.top, 7)
    p.solid(oval(x, y, r * .25), STEEL, edge=2, line=5)


def catapult(p):
    """Loaded with cheese: one should negotiate first."""
    p.solid(chunk("92,212 114,60 138,60 150,212", 4), DARKWOOD, edge=5)
    p.solid(chunk("20,188 300,188 300,222 20,222", 6), WOOD, edge=7)
    beam = "M58 196L232 62"
    p.stroke(beam, INK, 37)
    p.stroke(beam, WOOD.bottom, 22)
    p.stroke("M54 190L228 56", WOOD.lit, 6)
    p.solid(box(98, 50, 48, 30, 8), STEEL, edge=5)
    p.solid(oval(122, 144, 19), STEEL, edge=5, line=7)
    p.stroke("M40 196L66 152M250 196L216 92", INK, 14)
    p.stroke("M40 196L66 152M250 196L216 92", "#E8C9A0", 6)
    p.solid(blob("198,70:0 216,104 258,96 284,52:0 262,58 226,72"), DARKWOOD, edge=5)
    p.solid(oval(242, 46, 46, 40), Tone("#FFF3B5", "#FFD65E", "#F9B63A", "#CC8426"), edge=8, inside=lambda: [
        (p.fill(oval(x, y, r), "#CF8528"), p.fill(oval(x + 2, y + 3, r * .75), "#EDA838")) for x, y, r in ((222, 36, 9), (258, 54, 11), (252, 24, 6), (230, 64, 6))])
    wheel(p, 72, 230, 38)
    wheel(p, 246, 230, 38)


def frozen_knight(p):
    """Only wanted to wait until it stopped snowing."""
    ice = Tone("#FFFFFF", "#C9F1FC", "#7CCBEC", "#3F93C9")

    def inside():
        steel = STEEL
        p.fill("M0 0H320V280H0Z", p.gradient("#D9F6FF", "#8ED4F0"))
        p.solid(blob("96,290:0 92,196 118,168 202,168 228,196 224,290:0"), steel, edge=6, line=7, inside=lambda: (p.fill(box(118, 196, 42, 90), "#D2404A"), p.fill(box(160, 196, 42, 90), "#3E62B8")))
        p.solid(blob("146,72:0 112,34 74,46 86,68 70,88 112,92"), tone("#D2404A"), edge=4, line=7)
        p.solid(chunk("108,88:20 160,66:24 212,88:20 216,160:12 160,182:14 104,160:12"), steel, edge=8, line=7)
        p.fill(box(116, 110, 88, 24, 5), INK)
        for x in (140, 180):
            p.fill(oval(x, 122, 9, 8), WHITE)
            p.fill(oval(x + 3, 124, 4), INK)
        p.stroke("M160 140V174M140 146v14M180 146v14", steel.shade, 6)
        p.fill("M0 0H320V280H0Z", "#9FE0F8", .42)
        p.fill("M34 20L120 14L70 280H20Z", WHITE, .42)
        p.fill("M150 0L176 0L112 280H88Z", WHITE, .3)
        p.fill("M250 40L312 90V280H230Z", "#3F93C9", .28)
        p.stroke("M250 40L232 276M36 92L74 68", WHITE, 6, .9)
    p.solid(chunk("28,78:8 66,30:8 166,14:8 262,30:8 298,92:8 304,250:10 280,272:10 34,272:10 16,246:10", 8), ice, edge=0, inside=inside)


def philosophers_stone(p):
    """Turns lead into gold, and every conversation to itself."""
    p.fill(oval(160, 126, 158, 140), p.gradient("#FF8A5A/0.75", "#FF8A5A/0", "out"))
    c = "#E5385A"
    out = "56,118 96,46 160,18 226,46 266,118 240,190 160,230 82,190"
    t = tone(c, .6)

    def faces():
        pts = [(x, y) for x, y, _ in points(out)]
        mid = [(160 + (x - 160) * .5, 112 + (y - 116) * .5) for x, y in pts]
        for i, (x, y) in enumerate(pts):
            nx, ny = pts[(i + 1) % 8]
            shade = facet(c, ny - y, x - nx)
            p.fill(f"M{x} {y}L{nx} {ny}L{num(mid[(i + 1) % 8][0])} {num(mid[(i + 1) % 8][1])}L{num(mid[i][0])} {num(mid[i][1])}Z", shade)
        p.fill(chunk(" ".join(f"{x},{y}" for x, y in mid), 2), p.gradient("#FF9CA8", "#F0506E"))
    p.solid(chunk(out, 6), t, edge=0, inside=faces)
    p.stroke("M70 108L40 96M250 108L280 96", INK, 8)
    for x in (124, 196):
        p.fill(oval(x, 116, 29), "#E9FBFF", .8)
        p.stroke(oval(x, 116, 29), GOLD.shade, 13)
        p.stroke(oval(x, 116, 29), GOLD.top, 6)
        p.fill(oval(x, 120, 8, 10), INK)
        p.fill(oval(x - 3, 115, 3), WHITE)
    p.stroke("M153 110q7 -7 14 0", GOLD.shade, 9)
    beard = Tone("#FFFFFF", "#F4F1EA", "#DAD2CC", "#A59AA6")
    p.solid(blob("160,150 186,142 224,160 246,154:0 232,202 206,240 176,272:0 160,256 146,272:0 114,240 88,202 74,154:0 96,160 134,142"), beard, edge=9, inside=lambda: p.stroke("M130 180Q138 220 150 244M192 180Q184 220 172 244M108 180Q112 206 126 222M212 180Q208 206 196 222", beard.shade, 6))
    p.stroke("M146 170q14 9 28 0", INK, 6)


def half_a_kingdom(p):
    """The princess kept the half with the cellar."""
    earth = tone("#8A5A40", .4)
    p.solid(chunk("34,172:2 262,172:2 262,262:4 210,272:8 96,270:14 44,232:14"), earth, edge=8, inside=lambda: (
        p.fill(box(0, 172, 330, 24), "#6BA544"), [p.fill(oval(x, y, r, r * .7), c) for x, y, r, c in ((80, 220, 12, "#B58A62"), (140, 240, 15, "#6B4432"), (190, 214, 9, "#B58A62"), (108, 252, 8, "#6B4432"), (226, 246, 12, "#B58A62"))]))
    p.solid(blob("20,186 60,164 120,156 190,160 262,160:0 262,186:0 200,192 150,186 100,194 60,186"), LEAF, edge=6)
    wall = tone("#F0E2C0", .6)

    def tower(x, w, top, roof):
        p.solid(box(x, top, w, 176 - top, 2), wall, edge=6, line=7)
        p.solid(f"M{x - 10} {top + 4}L{x + w / 2} {top - w * 1.1}L{x + w + 10} {top + 4}Z", tone(roof), edge=6, line=7)
        p.fill(f"M{x + w * .36} {top + 34}v-12q{w * .14} -10 {w * .28} 0v12Z", "#3B4A7A")
    tower(64, 44, 90, "#3E62B8")
    p.solid(chunk("104,110 118,110 118,122 136,122 136,110 152,110 152,122 170,122 170,110 200,110 200,178 104,178", 2), wall, edge=6, line=7)
    p.solid("M116 178V152Q116 134 136 134T156 152V178Z", DARKWOOD, edge=4, line=6)
    # the cut goes right through the keep
    p.solid("M196 178V62H262V178Z", wall, edge=6, line=7)
    p.solid("M184 68L262 10V68Z", tone("#D2404A"), edge=6, line=7)
    p.solid(box(246, 62, 16, 200, 1), tone("#C98F5A"), edge=0, line=6, inside=lambda: [p.fill(box(240, y, 30, 6), INK, .35) for y in (92, 128, 164)])
    p.stroke("M286 8V40M286 62V94M286 116V148M286 170V202M286 224V256", "#FFF3C4", 9)
    p.solid(oval(44, 150, 22, 25), LEAF, edge=5, line=6)
    p.stroke("M44 170V184", INK, 9)

def middle_gold(p):
    """A dragon slept on it. The dents are his."""
    for x, y in ((64, 214), (112, 196), (164, 190), (212, 196), (258, 214), (88, 234), (236, 236), (140, 216), (188, 216)):
        p.solid(oval(x, y, 30, 25), GOLD, edge=5, line=7)
        p.fill(oval(x, y, 13, 10), GOLD.shade, .45)
    stone(p, "2,272 16,238 62,232 104,248 160,238 222,250 268,234 306,242 318,272", ROCK, (0, 6), .6)
    ingot(p, 108, 150, .86, -10)
    ingot(p, 214, 152, .86, 12)
    ingot(p, 160, 116, .96, 0)
    p.solid("M112 88L100 26L134 52L160 12L186 52L220 26L208 88Q160 104 112 88Z", GOLD, edge=8)
    for x, y, c in ((134, 76, "#4C9BEA"), (160, 80, "#E5483D"), (186, 76, "#4C9BEA")):
        p.solid(oval(x, y, 8), tone(c), edge=2, line=4.5)
    sparkle(p, 262, 120, 20)
    sparkle(p, 56, 132, 15)


ORES = (turnip, cobble, peat, old_bread, candle_wax, iron_nail, mossy_skull,
        sword_in_stone, rusty_helmet, relic_sock, goblet, gargoyle, royal_potato, bell,
        crown, round_table, dragons_tooth, catapult, frozen_knight, philosophers_stone, half_a_kingdom)


# --- Miners

def great_helm(p, look):
    p.solid(blob("-10,-60:0 -44,-104 -84,-92 -70,-66 -92,-50 -50,-46 -14,-52:0"), RED, edge=4)
    p.solid(chunk("-48,-52:16 2,-62:20 50,-50:16 54,36:10 4,52:12 -46,38:10"), STEEL, edge=8, line=6)
    p.fill(box(-4, -16, 58, 12, 3), INK)
    p.fill(box(8, -13, 9, 6, 2) + box(32, -13, 9, 6, 2), WHITE)
    p.stroke("M24 -50V40", STEEL.shade, 6)
    for y in (12, 24, 36):
        p.fill(oval(10, y, 3.4) + oval(38, y, 3.4), INK)


def tabard(p, look, top):
    p.fill(box(66, top - 4, 43, 80), "#D2404A")
    p.fill(box(109, top - 4, 43, 80), "#3E62B8")
    p.fill(box(66, top + 44, 84, 9), "#6B4226")
    p.fill(oval(110, top + 22, 10), "#FFD257")


def snail(p, i):
    """Enters for every tournament. Has always just missed it."""
    body, shell = tone("#E9C98A"), tone("#C95A6A", .45)
    push = between((22, 16, 4, -8, -12, 6), i) if i is not None else 0
    aim = 5 if i is None else (12, 8, -8, -22, -26, -2)[i]
    p.shadow(0, 0, 90, 9)
    p.add(f'<g transform="translate({num(push - 8)} 0) rotate({num(push / 5)} 0 0)">')
    p.solid(blob("-104,-2:0 -60,-20 20,-24 46,-60 50,-100 70,-112 92,-100 90,-70 84,-30 70,-2:0"), body, edge=7, line=6)
    p.solid(oval(-24, -66, 62), shell, edge=9, line=7)
    p.stroke("M-70 -62A46 46 0 1 1 -6 -24A34 34 0 1 1 -40 -84A22 22 0 0 1 -14 -58", "#7E2E48", 9)
    p.solid(chunk("44,-140:12 74,-152:14 104,-140:12 106,-96:8 74,-86:8 44,-96:8"), STEEL, edge=5, line=6)
    p.fill(box(68, -124, 40, 10, 3), INK)
    if i not in (4, 5):
        p.fill(oval(82, -119, 4) + oval(98, -119, 4), WHITE)
    p.solid(blob("58,-146:0 40,-176 8,-170 22,-152 2,-140 44,-138:0"), BLUE, edge=3, line=5)
    p.add(f'<g transform="translate(66 -70) rotate({aim})">')
    p.stroke("M-48 0H84", INK, 18)
    p.stroke("M-48 0H84", WOOD.top, 9)
    p.solid("M78 -16L128 0L78 16Z", STEEL, edge=3, line=5)
    p.solid(chunk("10,-15 22,-19 22,19 10,15", 3), tone("#D2404A"), edge=3, line=5)
    p.end()
    p.end()


def fools_cap(p, look):
    for d, c, bx, by in (("-44,-16:0 -58,-58 -96,-66 -106,-34:0 -78,-40 -62,-4", "#D2404A", -106, -28), ("0,-30:0 28,-80 74,-74 86,-38:0 62,-50 46,-14:0", "#FFC83E", 87, -32), ("-46,-18:0 -34,-62 -14,-96 18,-114:0 22,-74 46,-24:0", "#3E62B8", 18, -118)):
        p.solid(blob(d), tone(c), edge=5, line=5.5)
        p.solid(oval(bx, by, 9), GOLD, edge=2, line=4.5)
    p.solid(blob("-48,-18:0 0,-36 49,-22:0 48,-8:0 0,-20 -47,-2:0"), PAPER, edge=3, line=5)


def motley(p, look, top):
    for j in range(5):
        for i in range(5):
            if (i + j) % 2:
                p.fill(f"M{70 + i * 20} {top + j * 18 - 18}l10 18l-10 18l-10 -18Z", "#FFC83E")
    p.solid("M78 %d" % (top + 6) + "l12 16l10 -14l12 16l12 -16l10 14l10 -16V%dH78Z" % (top - 8), PAPER, edge=2, line=4.5)


def marotte(p):
    """Does the second voice. Gets the better lines."""
    p.solid(box(-5, -62, 10, 84, 4), WOOD, edge=2, line=5)
    for k, c in ((-1, "#3E62B8"), (1, "#D2404A")):
        p.solid(blob(f"0,-96:0 {k * 16},-124 {k * 38},-116 {k * 40},-96:0 {k * 26},-102 {k * 16},-84"), tone(c), edge=3, line=5)
        p.solid(oval(k * 40, -92, 6), GOLD, edge=1, line=4)
    p.solid(oval(0, -80, 20), tone("#F9C9A2"), edge=4, line=5)
    p.fill(oval(-6, -84, 3, 4) + oval(8, -84, 3, 4), INK)
    p.stroke("M-8 -73q9 7 17 0", INK, 4)


def tonsure(p, look):
    hair = tone(look["hair"], .4)
    p.glint(-10, -36, 16, -25, .8)
    p.solid(blob("-47,8:0 -53,-18 -44,-30 -20,-26 10,-30 40,-34 50,-18 46,-8:0 20,-16 -6,-12 -22,-14 -28,4"), hair, edge=4)


def hiccup(p, look, effort):
    if effort:
        p.solid(oval(28, 27, 8, 9), tone("#7A3A3A"), edge=0, line=4)
        for x, y, r in ((54, 14, 6), (66, -2, 8), (76, -24, 10)):
            p.fill(oval(x, y, r), "#FFF6C9", .9)
            p.stroke(oval(x, y, r), INK, 3.5)
    else:
        p.stroke("M13 25Q26 32 36 23", INK, 4)
    p.fill(oval(4, 14, 11, 7) + oval(44, 12, 7, 6), "#F0617A", .5)


def habit(p, look, top):
    m.skirt("#8A5A3C", 226, None, 4)(p, look, top)
    p.stroke(f"M76 {top + 46}H140", INK, 11)
    p.stroke(f"M76 {top + 46}H140M122 {top + 48}q6 16 0 34", "#F6E9C8", 5)
    p.solid(blob(f"74,{top + 12}:0 84,{top - 6} 108,{top - 10} 134,{top - 6} 144,{top + 10}:0 124,{top + 18} 92,{top + 20}"), tone("#8A5A3C"), edge=3, line=5)


def tankard(p):
    """Against the hiccup. That is how it began."""
    p.stroke("M20 -56q26 0 22 -24t-24 -16", INK, 17)
    p.stroke("M20 -56q26 0 22 -24t-24 -16", DARKWOOD.top, 7)
    p.solid(box(-7, -50, 14, 64, 4), DARKWOOD, edge=2, line=5)
    p.solid(chunk("-24,-104 24,-104 28,-44 -28,-44", 5), WOOD, edge=4, line=5, inside=lambda: (p.fill(box(-40, -92, 80, 8), STEEL.top), p.fill(box(-40, -62, 80, 8), STEEL.top)))
    p.solid(blob("-28,-98:0 -30,-114 -12,-122 4,-116 22,-122 32,-108 26,-98:0 14,-92 4,-100 -10,-90"), PAPER, edge=3, line=5)


def witch_hat(p, look):
    hair = tone(look["hair"], .4)
    p.solid(blob("-36,-30 -62,-6 -60,26 -74,48:0 -48,44 -40,54:0 -22,24 -18,-10"), hair, edge=4)
    hat = tone("#5B4A9C", .4)
    p.solid(blob("-40,-30:0 -28,-74 -6,-104 -34,-132:0 14,-126 30,-90 42,-34:0"), hat, edge=6, line=6, inside=lambda: p.fill(box(-60, -54, 130, 15), "#FFC83E"))
    p.solid(blob("-82,-22:0 -40,-42 0,-44 44,-42 82,-26:0 52,-18 0,-20 -50,-12"), hat, edge=4, line=5.5)


def wart(p, look, effort):
    m.tooth(p, look, effort)
    p.solid(oval(44, 14, 4.5), tone("#7DB05A"), edge=1, line=3)


def broom(p):
    """Second gear is gone."""
    p.solid(box(-5, -70, 10, 94, 4), WOOD, edge=2, line=5)
    p.solid(blob("-10,-70:0 -30,-96 -34,-130:0 -20,-122 -10,-134:0 0,-122 12,-134:0 20,-122 34,-130:0 30,-96 10,-70:0"), tone("#E0A84A"), edge=4, line=5)
    p.stroke("M-14 -122L-6 -84M14 -122L6 -84", "#A8743A", 4)
    p.solid(box(-15, -84, 30, 14, 4), tone("#D2404A"), edge=2, line=5)
    p.add('<g transform="translate(0 -34) rotate(-18)">')
    p.solid(box(-19, -8, 38, 16, 7), tone("#F6C79B"), edge=2, line=4.5)
    p.fill(box(-7, -8, 14, 16), "#E3A575")
    p.end()


def disguise(p, look):
    """Nobody recognises him. It's the moustache."""
    cloth = tone("#8A7A5A")
    p.solid("M-48 34Q-66 -56 -4 -62Q40 -62 52 -28Q52 -18 40 -22Q10 -34 -4 -14Q-12 10 2 42Q-30 52 -48 34Z", cloth, edge=6, inside=lambda: p.fill(chunk("-46,-16 -26,-20 -24,2 -44,4", 3), "#B5653F"))
    p.solid("M-40 -42L-50 -92L-22 -70L4 -106L28 -72L56 -92L46 -42Q4 -60 -40 -42Z", GOLD, edge=5, line=6)
    for x, c in ((-22, "#3E62B8"), (4, "#D2404A"), (30, "#3E62B8")):
        p.solid(oval(x, -58, 6), tone(c), edge=1, line=3.5)


def joke_glasses(p, blink, effort):
    for x in (10, 36):
        p.fill(oval(x, -4, 14), WHITE, .6)
        p.stroke(oval(x, -4, 14), INK, 6)
    p.stroke("M-4 -6L-24 -8", INK, 5)
    dots(p, 12, -3)


def hoe(p):
    p.solid(box(-5, -92, 10, 114, 4), WOOD, edge=2, line=5)
    p.solid(chunk("-6,-102 44,-88 40,-64 -6,-84", 3), STEEL, edge=3, line=5)
    p.fill(oval(-1, -6, 3), GOLD.top)


def sackcloth(p, look, top):
    p.fill(chunk(f"86,{top + 14} 108,{top + 12} 108,{top + 34} 88,{top + 36}", 2), "#7E9A5A")
    p.stroke(f"M66 {top + 46}H150", INK, 12)
    p.stroke(f"M66 {top + 46}H150", "#E8C9A0", 5)
    p.fill(f"M64 {top + 66}V{top + 54}H150V{top + 66}Z", "#F4F1EA")
    for x in range(78, 146, 13):
        p.fill(f"M{x} {top + 56}l3 8h-6Z", INK)


def beret(p, look):
    m.fringe(p, look)
    hat = tone(look["hatColour"], .45)
    p.solid(blob("14,-62:0 -24,-104 -76,-112 -92,-92:0 -64,-92 -40,-62 -8,-46:0"), PAPER, edge=4, line=5)
    p.solid(blob("-58,-30 -50,-62 -8,-74 38,-66 54,-42 46,-24 0,-36 -42,-18"), hat, edge=5, line=6)


def lute(p):
    """Knows the song about the duck. All forty verses."""
    p.solid(blob("0,-50 -30,-66 -36,-98 -18,-124 0,-128 18,-124 36,-98 30,-66"), tone("#D98A4A"), edge=5, line=5.5, inside=lambda: p.stroke("M-20 -120Q-28 -96 -18 -64M20 -120Q28 -96 18 -64", WOOD.shade, 3))
    p.solid(oval(0, -92, 10), Tone(*["#4A2E2A"] * 4), edge=0, line=3.5)
    p.solid(box(-6, -80, 12, 88, 3), DARKWOOD, edge=2, line=5)
    p.solid(chunk("-10,8 10,8 18,26 4,34 -12,20", 3), DARKWOOD, edge=2, line=5)
    p.stroke("M-3 -114V10M3 -114V10", "#FFF3C4", 2)


def doublet(p, look, top):
    m.stripes("#FFC83E")(p, look, top)
    p.fill(box(66, top + 46, 84, 9), "#6B4226")


def beak_mask(p, look):
    leather = tone("#E9DCC0")
    p.solid("M-46 26Q-58 -50 0 -54Q44 -52 50 -14Q48 34 4 46Q-28 46 -46 26Z", tone("#4A4560", .35), edge=6, line=6)
    p.solid(blob("2,-20:0 34,-26 70,-8 104,34:0 70,28 34,34 6,28:0"), leather, edge=6, line=5.5, inside=lambda: p.stroke("M0 12Q50 8 100 34", leather.shade, 4))
    for x, r in ((8, 15), (36, 10)):
        p.solid(oval(x, -10, r), Tone("#FFE0A0", "#E5604D", "#B5394A", "#7A2A3A"), edge=2, line=5)
        p.fill(oval(x - r * .3, -10 - r * .3, r * .28), WHITE, .9)
    # the cold
    p.solid(blob("92,30:0 102,52 94,64 84,54"), Tone("#E9FFE0", "#B5EFA0", "#8CD87A", "#5AA84E"), edge=2, line=4.5)
    hat = tone("#3B3A55", .35)
    p.solid(chunk("-32,-42:6 -28,-92:10 28,-92:10 34,-42:6"), hat, edge=5, line=6, inside=lambda: p.fill(box(-60, -60, 120, 12), "#D2404A"))
    p.solid(blob("-72,-38 -40,-50 40,-50 76,-34 40,-32 0,-36 -40,-30"), hat, edge=3, line=5.5)


def handkerchief(p, look, top):
    m.skirt("#4A4560", 224, None, 2)(p, look, top)
    p.solid(blob(f"112,{top + 30}:0 132,{top + 22} 148,{top + 36} 140,{top + 56} 124,{top + 66}:0 108,{top + 54}"), PAPER, edge=3, line=5)
    p.fill(oval(126, top + 44, 4) + oval(136, top + 38, 3), "#D2404A")


def thermometer(p):
    """Two yards, for use at a distance."""
    p.solid(box(-8, -92, 16, 114, 8), Tone("#FFFFFF", "#F4FAFD", "#D3E7F0", "#94BACB"), edge=3, line=5)
    p.stroke("M0 -84V0", "#E5483D", 5)
    p.stroke("M2 -70H8M2 -56H8M2 -42H8M2 -28H8", INK, 3)
    p.solid(oval(0, -100, 16), RED, edge=3, line=5)
    p.glint(-4, -105, 9)


def dragon(p, i):
    """Fire comes tomorrow, says his mother. Today there's smoke, and a bit of fire."""
    g, belly, wing = tone("#5DBB6A"), "#F6E9A8", tone("#D2404A")
    lean = between((14, 9, -4, -14, -17, 0), i) if i is not None else 0
    flap = between((-24, -10, 14, 26, 30, 6), i)
    p.shadow(-26, 0, 62, 9)
    p.add(f'<g transform="translate(-26 0) rotate({lean * .7} 0 -10)">')
    p.solid(blob("-30,-30:0 -74,-20 -104,-44 -104,-84:0 -84,-66 -56,-60 -26,-74:0"), g, edge=5, line=6)
    p.solid("M-104 -74l-18 -26l30 4Z", wing, edge=3, line=5)
    p.add(f'<g transform="rotate({flap} -24 -96)">')
    p.solid(blob("-22,-92:0 -52,-146 -104,-160:0 -98,-130 -108,-108:0 -78,-104 -66,-78:0 -44,-80"), wing, edge=5, line=6)
    p.end()
    for x in (-20, 20):
        p.solid(blob(f"{x - 20},0:0 {x - 18},-20 {x + 6},-24 {x + 28},-12 {x + 28},1:0"), g, edge=4, line=5.5)
    p.solid(blob("0,-118 34,-104 46,-62 34,-16 0,-8 -36,-18 -46,-60 -34,-104"), g, edge=7, line=6, inside=lambda: (
        p.fill(blob("6,-104 52,-90 60,-30 20,-8 2,-50"), belly), p.stroke("M0 -76H60M-2 -54H60M2 -32H60", "#D9BE6A", 4)))
    for x, y in ((-36, -106), (-46, -72), (-44, -40)):
        p.solid(f"M{x - 2} {y - 12}L{x - 24} {y - 4}L{x} {y + 12}Z", tone("#FFC83E"), edge=2, line=4.5)
    p.add(f'<g transform="translate(14 -132) rotate({-lean * .4})">')
    for d in ("-22,-36:0 -38,-58 -34,-78:0 -14,-62 -2,-42", "6,-42:0 8,-66 22,-78:0 28,-56 22,-38"):
        p.solid(blob(d), PAPER, edge=3, line=5)
    p.solid(blob("-40,4 -36,-32 -4,-46 30,-34 46,-14 78,-8 82,16 58,28 20,34 -24,30"), g, edge=7, line=6)
    p.fill(oval(70, -1, 4, 3), INK)
    if i in (3, 4, 5):
        p.stroke("M8 -16l12 4M34 -14l-10 3", INK, 5)
        p.solid(oval(2, 16, 15, 10), tone("#F9A07A"), edge=2, line=4.5)
    else:
        dots(p, 8, -12)
    if i in (0, 1):
        p.solid(blob("44,14:0 82,10 78,30 50,30:0"), tone("#7A2A3A"), edge=0, line=5)
    else:
        p.stroke("M36 20Q56 24 74 14", INK, 5)
    p.end()
    if i == 0:
        p.fill(blob("88,-124:0 116,-146 130,-132 162,-138 152,-120 180,-106 150,-98 158,-82 128,-92 108,-84 88,-106:0"), "#FF7A3D")
        p.fill(blob("94,-118:0 118,-130 140,-116 150,-110 132,-104 112,-98 94,-108:0"), "#FFF0A0")
    if i in (1, 2):
        m.puff(p, 104 + i * 8, -118 - i * 10, 13 - i * 2)
    p.end()


def executioner(p, look):
    cloth = tone("#5B3F6E", .35)
    p.solid("M-46 40Q-60 -20 -40 -54Q-20 -76 0 -88Q24 -74 42 -54Q58 -20 50 30L24 26L4 44L-18 34Z", cloth, edge=6, line=6)
    for x in (10, 34):
        p.fill(oval(x, -6, 10, 11), WHITE)
        p.fill(oval(x + 1, -3, 4), INK)
    p.stroke("M0 -22L16 -26M44 -22L30 -26", INK, 4)
    p.fill(oval(6, 14, 6, 9), "#9FD8FF")


def big_axe(p):
    """Only ever used for logs and weddings."""
    p.solid(box(-6, -98, 12, 122, 4), DARKWOOD, edge=2, line=5)
    for k in (-1, 1):
        p.solid(blob(f"{k * 6},-92:0 {k * 22},-92 {k * 40},-112:0 {k * 50},-78 {k * 40},-46:0 {k * 22},-64 {k * 6},-64:0"), STEEL, edge=4, line=5)
    p.solid(box(-8, -42, 17, 20, 4), PAPER, edge=2, line=4.5)


FAINT = m.swing((62, 74, 96), (160, 196, -56), (14, -34), legs=((-14, 4), (18, 8)))


def hennin(p, look):
    """Pointed, for the look. And for doors."""
    m.fringe(p, look)
    veil = tone("#F6B8D6", .6)
    p.solid(blob("-66,-128:0 -108,-96 -96,-40 -112,2:0 -84,-10 -72,-60 -50,-100"), veil, edge=4, line=5)
    p.solid(chunk("-42,-32:6 -66,-136:5 32,-56:6"), tone("#D2404A"), edge=6, line=6, inside=lambda: p.stroke("M-70 -70L10 -90M-66 -96L-20 -116", "#FFC83E", 8))
    p.solid(blob("-48,-24:0 -4,-54 42,-50:0 46,-36:0 0,-38 -44,-10:0"), GOLD, edge=3, line=5)


def sword(p):
    p.solid(chunk("-10,-20 10,-20 9,-98 0,-118 -9,-98", 2), SILVER, edge=4, line=5)
    p.stroke("M0 -30V-96", "#7E92B4", 3)
    p.solid(box(-27, -26, 54, 13, 6), GOLD, edge=3, line=5)
    p.solid(box(-6, -14, 12, 30, 4), tone("#3E62B8"), edge=2, line=4.5)
    p.solid(oval(0, 20, 9), GOLD, edge=2, line=4.5)


def gown(p, look, top):
    m.skirt("#4C8FE0", 226, "#A9DCFF", 8)(p, look, top)
    p.stroke(f"M76 {top + 46}H140", "#FFC83E", 8)


MINERS = {
    "knight": worker(masked(great_helm, shirt="#A5AFC1", trousers="#7D879C", boots="#6A748B", clothes=tabard), m.swing((66, 76, 98), (160, 196, -48), (5, -5), legs=((-10, 0), (12, 0)))),
    "snail": snail,
    "jester": worker(dict(skin="pale", shirt="#D2404A", trousers="#3E62B8", boots="#FFC83E", hat=fools_cap, hair="#8A4B27", face=m.grin, clothes=motley, tool=marotte), HOP),
    "monk": worker(dict(skin="pale", shirt="#8A5A3C", trousers="#8A5A3C", hat=tonsure, hair="#B57E4C", face=hiccup, clothes=nothing, apron=habit, tool=tankard), PAN, size=1.02),
    "witch": worker(dict(skin="#B5DB8A", shirt="#5B4A9C", trousers="#5B4A9C", boots="#3B3A55", hat=witch_hat, hair="#F08A4B", face=wart, eyes=m.lashes, clothes=nothing, apron=m.skirt("#5B4A9C", 222, "#FFC83E", 4), tool=broom), AXE),
    "king": worker(dict(skin="pale", shirt="#A88F62", trousers="#7A6248", hat=disguise, hair="#4A3530", face=people.moustache, eyes=joke_glasses, clothes=sackcloth, tool=hoe), AXE),
    "bard": worker(dict(skin="tan", shirt="#3F9A6E", trousers="#D2404A", boots="#FFC83E", hat=beret, hatColour="#3F9A6E", hair="#6B4226", back=m.long_hair, face=people.smile, eyes=m.lashes, clothes=doublet, tool=lute), LUNGE),
    "plague-doctor": worker(masked(beak_mask, shirt="#4A4560", trousers="#3B3A55", boots="#2F3448", clothes=nothing, apron=handkerchief, tool=thermometer), CALM, size=1.04),
    "dragon": dragon,
    "headsman": worker(masked(executioner, shirt="#F9C9A2", trousers="#5B3F6E", boots="#3B3A55", clothes=m.plain, tool=big_axe), FAINT, size=1.12),
    "damsel": worker(dict(skin="brown", shirt="#4C8FE0", trousers="#4C8FE0", boots="#FFC83E", hat=hennin, hair="#4A2F3A", back=m.braid, face=m.lips, eyes=m.lashes, clothes=m.pearls, apron=gown, tool=sword), LUNGE),
}

# What their cards show of them: the middle of the head, and its size.
HEADS = {"snail": (72, -116, .8), "dragon": (8, -134, .7), "jester": (0, -140, .56), "witch": (0, -142, .56), "king": (4, -144, .6), "damsel": (-6, -146, .54), "headsman": (8, -148, .62), "plague-doctor": (20, -140, .58), "knight": (2, -138, .62)}


# --- The street


def sky(p):
    """840 wide, and repeats: gold leaf, where the budget allowed."""
    p.fill(box(0, 0, 840, 1500), stops(p, "sky", (0, "#1A348A"), (.16, "#1F3E9C"), (.33, "#2F5FC8"), (.54, "#6E9FE4"), (.76, "#F3E4B4"), (1, "#F3E4B4")))
    for j in range(-2, 6):
        for i in range(6):
            sparkle(p, 35 + i * 140 + (j % 2) * 70, 300 + j * 92, 13, mix("#6E9FE4" if j > 3 else "#2F5FC8", "#FFD968", .8 - max(j, 0) * .12))


def sun_rays(p, x, y, s, line=0):
    for i in range(16):
        p.add(f'<g transform="translate({x} {y}) rotate({i * 22.5}) scale({s})">')
        d = "M-22 -108L0 -196L22 -108Z" if i % 2 else "M-20 -104q30 -30 8 -48t12 -46q-2 24 18 46t-4 50Z"
        if line:
            p.solid(d, GOLD, edge=5, line=line / s)
        else:
            p.fill(d, "#FFC83E")
        p.end()


def sun_face(p, x, y, s, line=0, awake=False):
    p.add(f'<g transform="translate({x} {y}) scale({s})">')
    if line:
        p.solid(oval(0, 0, 112), Tone("#FFFBD0", "#FFE27A", "#FFB93A", "#D9861E"), edge=12, line=line / s)
    else:
        p.fill(oval(0, 0, 112), "#E59A26")
        p.fill(oval(0, 0, 103), stops(p, "sun", (0, "#FFE68A"), (1, "#FFC038")))
    dark = "#A85A1C" if not line else "#8A3F14"
    p.stroke("M-52 -26q18 -14 36 0M16 -26q18 -14 36 0M0 -18q-16 34 4 38M-34 48q34 20 62 -6", dark, 8 if not line else 11)
    p.fill(oval(-33, -10, 8, 9) + oval(35, -10, 8, 9), dark)
    p.fill(oval(-58, 22, 18, 11) + oval(62, 22, 18, 11), "#F08A4A", .7)
    p.end()


def rays(p):
    sun_rays(p, 200, 200, 1)


def sign(p):
    sun_face(p, 120, 120, 1)


def cloud(p):
    """As monks draw them: with a snail's shell at each end. 320 wide."""
    p.add('<g transform="translate(155 116)">')
    p.fill(oval(-92, 0, 52) + oval(-20, -34, 66) + oval(64, -16, 60) + oval(128, 10, 34) + box(-92, 0, 220, 52, 26), "#FFF9E6")
    p.fill(box(-104, 32, 236, 18, 9), "#E4D3A8", .8)
    for cx, cy, r in ((-92, 2, 34), (-16, -32, 44), (66, -12, 40)):
        p.stroke(f"M{cx - r} {cy}A{r} {r} 0 1 1 {cx + r * .5} {cy + r * .7}A{r * .62} {r * .62} 0 1 1 {cx - r * .1} {cy - r * .5}A{r * .4} {r * .4} 0 0 1 {cx + r * .2} {cy + r * .2}", "#7FA3DA", 8)
    p.end()


def lollipop(p, x, y, s, c="#3F8E4E", lit="#6BB65A"):
    p.fill(box(x - 6 * s, y - 40 * s, 12 * s, 44 * s), "#8A5A3C")
    p.fill(oval(x, y - 66 * s, 34 * s, 40 * s), c)
    p.fill(oval(x - 6 * s, y - 73 * s, 25 * s, 29 * s), lit)
    for a, b in ((-12, -80), (8, -64), (-4, -52), (12, -88)):
        p.fill(oval(x + a * s, y + b * s, 4.5 * s), "#F2C14A")


def castle(p, x, y, s):
    p.add(f'<g transform="translate({x} {y}) scale({s})">')
    face, shade, roof = "#F6E9C8", "#D8C29A", "#D2404A"

    def tower(tx, w, h, c=roof):
        p.fill(box(tx, -h, w, h), face)
        p.fill(box(tx + w * .62, -h, w * .38, h), shade)
        p.fill(box(tx - 8, -h - 2, w + 16, 16), face)
        p.fill(f"M{tx - 14} {-h}L{tx + w / 2} {-h - w * 1.7}L{tx + w + 14} {-h}Z", c)
        p.fill(f"M{tx + w / 2} {-h - w * 1.7}L{tx + w + 14} {-h}H{tx + w * .62}Z", mix(c, "#3A1E4A", .35))
        p.stroke(f"M{tx + w / 2} {-h - w * 1.7}v-34", "#8A5A3C", 5)
        p.fill(f"M{tx + w / 2} {-h - w * 1.7 - 34}l44 12l-44 14Z", "#F2C14A")
        p.fill(f"M{tx + w * .3} {-h + 66}v-22q{w * .1} -18 {w * .2} 0v22Z", "#3B4A7A")
    tower(-190, 74, 220)
    tower(126, 66, 190, "#3E62B8")
    tower(-100, 62, 300, "#3E62B8")
    tower(-20, 92, 370)
    p.fill(box(-200, -130, 400, 130), face)
    p.fill(box(60, -130, 140, 130), shade)
    for k in range(10):
        p.fill(box(-200 + k * 41, -152, 24, 26), face)
    p.fill("M-40 0V-60Q-40 -96 0 -96T40 -60V0Z", "#3B3550")
    for bx, c in ((-130, "#D2404A"), (94, "#3E62B8")):
        p.fill(f"M{bx} -112h40v66l-20 -16l-20 16Z", c)
    p.end()


def mill(p, x, y, s):
    """Four sails, two of them for show."""
    p.add(f'<g transform="translate({x} {y}) scale({s})">')
    p.fill("M-40 0L-26 -130H26L40 0Z", "#F6E9C8")
    p.fill("M8 0V-130H26L40 0Z", "#D8C29A")
    p.fill("M-34 -126Q0 -190 34 -126Z", "#D2404A")
    for a in (20, 110, 200, 290):
        p.add(f'<g transform="translate(0 -134) rotate({a})">')
        p.fill(box(-4, -100, 8, 100), "#8A5A3C")
        p.fill(box(2, -96, 26, 74, 3), "#FFF9E6")
        p.end()
    p.end()


def far_land(p):
    """2000 wide, and repeats: a castle on its own hill, a mill, and an orchard in between."""
    p.add('<g transform="translate(0 200)">')
    land(p, "0,384 180,410 380,420 580,340 800,300 990,330 1160,400 1420,360 1640,400 1840,410", "#CFE3A6", "#A6CF92", "#8CBF86", 880)
    castle(p, 810, 344, .8)
    mill(p, 1640, 420, .9)
    land(p, "0,470 220,520 420,450 640,510 860,450 1080,500 1280,450 1500,520 1760,450", "#A9D672", "#74B75C", "#5FA552", 880)
    for x, y, s in ((620, 540, 1), (690, 530, .8), (940, 510, .9), (1030, 520, 1.15), (530, 520, 1.2), (1180, 530, 1.2), (1260, 520, .9), (1420, 530, 1), (300, 540, 1.1), (210, 540, .8), (90, 510, 1), (1800, 510, 1.1), (1890, 520, .8)):
        lollipop(p, x, y, s)
    land(p, "0,600 320,584 700,610 1100,586 1500,610", "#8CCB5A", "#4E9A48", "#3F8644", 880)
    p.end()


def flower(p, x, y, c, s=1.0):
    p.stroke(f"M{x} {y}v{num(26 * s)}", "#1F5A38", 5 * s)
    p.fill("".join(oval(x + 9 * s * math.cos(a), y + 9 * s * math.sin(a), 7 * s) for a in (k * math.tau / 5 for k in range(5))), c)
    p.fill(oval(x, y, 5 * s), "#FFE07A")


def meadow(p):
    """1220 wide, and repeats: sown by somebody with a ruler."""
    p.fill(box(0, 0, 1220, 340), stops(p, "ground", (0, "#3F8F4A"), (.6, "#2F7A44"), (1, "#2F7A44")))
    p.fill(box(0, 0, 1220, 9), "#8CD05A")
    luck = random.Random(11)
    for j in range(4):
        for i in range(10):
            x, y = 44 + i * 119 + (j % 2) * 58 + luck.uniform(-10, 10), 46 + j * 68 + luck.uniform(-8, 8)
            flower(p, round(x), round(y), luck.choice(("#F2576A", "#FFFFFF", "#FFC83E", "#8FB4FF")), .85 + j * .13)


def cobbles(p):
    """1000 wide, and repeats: each laid by a different apprentice."""
    luck = random.Random(11)
    p.fill(box(0, 0, 1000, 300), "#8A8072")
    for j in range(5):
        y, widths = 44 + j * 50, []
        while sum(widths) < 920:
            widths.append(luck.uniform(66, 104))
        scale = 1000 / sum(widths)
        x = 0 if j % 2 else -46
        colours = [luck.choice(("#D9CDB4", "#C9BCA4", "#E6DCC4", "#B9AE9C")) for _ in widths]
        for w, c in list(zip(widths, colours)) + [(widths[0], colours[0])]:
            w *= scale
            p.fill(box(x + 4, y, w - 8, 44, 18), mix(c, "#5A4E5E", .35))
            p.fill(box(x + 4, y, w - 11, 38, 17), c)
            p.fill(box(x + 12, y + 4, w * .4, 7, 4), "#FFF8E4", .7)
            x += w
    t = tone("#CFC3A8", .5)
    p.fill(box(0, 0, 1000, 42), p.gradient(t.lit, t.bottom))
    p.stroke("M-20 3H1020M-20 42H1020", INK, 7)
    for x in range(62, 1000, 125):
        p.stroke(f"M{x} 8v30", "#8A8072", 6)


def cut(p):
    """1200 wide, and repeats: roots, and a king who was mislaid."""
    luck = random.Random(3)
    p.fill(box(0, 0, 1200, 500), stops(p, "below", (0, "#7A4E34"), (1, "#4E3030")))
    for _ in range(32):
        p.fill(oval(luck.uniform(24, 1176), luck.uniform(84, 480), luck.uniform(9, 20), 9), luck.choice(("#9A6A48", "#5E3C30")))
    p.solid(blob("560,150 570,108 620,102 640,136 628,170 580,174"), PAPER, edge=5, line=7)
    p.fill(oval(588, 138, 8) + oval(616, 138, 8), INK)
    p.solid("M560 112L552 66L578 88L600 58L620 86L646 62L640 106Z", GOLD, edge=5, line=7)
    grass = tone("#4E9A48", .6)
    d = "M-60 -30V12" + "".join(f"q30 {(34, 20, 28, 40)[i % 4]} 60 0q30 {(-8, 0, -14, -4)[i % 4]} 60 0" for i in range(11)) + "V-30Z"
    p.fill(d, grass.shade)
    p.fill(d, p.gradient(grass.top, grass.bottom), extra=' transform="translate(0 -8)"')
    p.stroke(d, INK, 6)


HOLE = "M216 1240V980Q216 850 350 850T484 980V1240Z"


def shaft(p):
    """A gate. The password is a cough."""
    stone_ = tone("#D9CBAA", .55)

    def masonry(x0, x1, y0, y1):
        for j, y in enumerate(range(y0, y1, 56)):
            p.stroke(f"M{x0} {y}H{x1}", stone_.shade, 5, .7)
            for x in range(x0 + (j % 2) * 46, x1, 92):
                p.stroke(f"M{x} {y}v56", stone_.shade, 5, .7)
    p.solid(box(250, 180, 400, 480, 4), stone_, edge=12, line=8, inside=lambda: masonry(250, 650, 180, 660))
    p.solid(chunk("230,190:3 230,120:3 288,120:3 288,154:2 338,154:2 338,120:3 400,120:3 400,154:2 450,154:2 450,120:3 512,120:3 512,154:2 562,154:2 562,120:3 670,120:3 670,190:3"), stone_, edge=9, line=8)
    p.solid("M316 660V400Q316 270 450 270T584 400V660Z", Tone(*["#1E1830"] * 4), edge=0, line=8)
    halo(p, 460, 460, 140, "#FFB04A", .7)
    for x in (350, 400, 450, 500, 550):
        p.stroke(f"M{x} 270V430", INK, 17)
        p.stroke(f"M{x} 270V426", DARKSTEEL.top, 8)
        p.fill(f"M{x - 11} 424h22l-11 30Z", INK)
    p.stroke("M322 330H578M318 386H582", INK, 17)
    p.stroke("M322 330H578M318 386H582", DARKSTEEL.top, 8)
    for c, w in ((INK, 40), (stone_.shade, 27), (stone_.lit, 14)):
        p.stroke("M316 660V400Q316 270 450 270T584 400V660", c, w)
    for tx, w, top, c in ((580, 146, 220, RED), (140, 150, 220, BLUE)):
        p.solid(box(tx, top, w, 660 - top, 4), stone_, edge=11, line=8, inside=lambda: masonry(tx, tx + w, top, 660))
        p.solid(f"M{tx - 24} {top + 8}L{tx + w / 2} {top - 200}L{tx + w + 24} {top + 8}Z", c, edge=12, line=8)
        p.solid(f"M{tx + w * .36} {top + 110}v-50q{w * .14} -34 {w * .28} 0v50Z", Tone("#FFF", "#FFE58A", "#FFC24E", "#C9782A"), edge=0, line=7)
    p.solid("M610 350H696V520L653 486L610 520Z", RED, edge=6, line=7)
    p.fill("M653 378l12 26l28 3l-20 19l6 28l-26 -14l-26 14l6 -28l-20 -19l28 -3Z", "#FFD257")
    # the guard is at lunch
    p.solid(chunk("170,480:5 258,474:5 262,540:5 174,546:5"), WOOD, edge=4, line=6)
    p.solid(oval(202, 512, 17, 13), PAPER, edge=3, line=5)
    p.solid("M228 500l14 -2l3 24l-14 2Z", SILVER, edge=2, line=4.5)


def shaft_lit(p):
    for x, y in ((653, 306), (215, 306)):
        halo(p, x, y, 84, "#FFD27A", .9)
        p.solid(f"M{x - 20} {y + 24}v-50q20 -34 41 0v50Z", Tone("#FFF", "#FFF0A8", "#FFD257", "#FFB63E"), edge=0, line=7)
    halo(p, 460, 460, 190, "#FFB04A", .7)


def tent(p):
    """For the tournament. Today: miners against dragon, return match. 360 wide, its foot at 560."""
    x = 180
    p.solid(chunk(f"{x - 118},286:4 {x + 118},286:4 {x + 140},560:8 {x - 140},560:8"), PAPER, edge=10, line=7, inside=lambda: [
        p.fill(f"M{x + a * 40 - 19} 276H{x + a * 40 + 19}L{x + a * 47 + 23} 566H{x + a * 47 - 23}Z", "#D2404A") for a in (-2, 0, 2)])
    p.solid(f"M{x} 96Q{x + 50} 236 {x + 158} 288H{x - 158}Q{x - 50} 236 {x} 96Z", RED, edge=10, line=7, inside=lambda: [
        p.fill(f"M{x} 86L{x + a * 62 - 26} 296H{x + a * 62 + 26}Z", "#F8F0E3") for a in (-1.05, 1.05)])
    p.solid(f"M{x - 158} 286" + "q20 52 39.5 0" * 8 + "Z", GOLD, edge=4, line=6)
    p.solid(f"M{x - 40} 560L{x} 366L{x + 40} 560Z", Tone(*["#2A1E38"] * 4), edge=0, line=6)
    # the dragon is early
    for e in (-11, 11):
        p.fill(oval(x + e, 480, 7, 8), "#FFD95A")
        p.fill(oval(x + e, 481, 2, 7), INK)
    p.stroke(f"M{x} 102V8", INK, 13)
    p.stroke(f"M{x} 102V8", GOLD.top, 5)


def pennant(p, i):
    """96 wide: it flies in four frames."""
    a = (0, 5, 0, -5)[i]
    p.solid(blob(f"6,8:0 40,{12 + a} 92,{30 - a}:0 44,{44 + a} 6,54:0"), BLUE, edge=5, line=6)


def tent_lit(p):
    halo(p, 180, 430, 150, "#FFC05A", .75)
    p.fill("M142 560L180 372L218 560Z", "#FFB84A", .8)
    for e in (-11, 11):
        p.fill(oval(180 + e, 480, 7, 8), INK)


def passing_snail(p):
    """Late for the tournament since last year."""
    p.add('<g transform="translate(120 150)">')
    snail(p, None)
    p.end()


PIECES = (
    ("far/worlds/middle/sky", 840, 1500, sky, None, 0), ("far/worlds/middle/land", 2000, 1080, far_land, None, 0), ("far/worlds/middle/rays", 400, 400, rays, None, 0), ("far/worlds/middle/sign", 240, 240, sign, None, 0),
    ("far/worlds/middle/cloud", 320, 180, cloud, None, 0),
    ("worlds/middle/ground", 1220, 340, meadow, None, 0), ("worlds/middle/way", 1000, 300, cobbles, None, 7), ("worlds/middle/cut", 1200, 500, cut, None, 7),
    ("worlds/middle/landmark", 360, 580, tent, 20, 7), ("worlds/middle/landmark-lit", 360, 580, tent_lit, 20, 0), ("worlds/middle/snail", 290, 190, passing_snail, 40, 6),
    *((f"worlds/middle/pennant-{i + 1}", 100, 64, lambda p, i=i: pennant(p, i), None, 6) for i in range(4)))


# --- How it looks from outside

def icon(p):
    """On blue, as in the book that it's cut out of."""
    p.solid(oval(32, 32, 29.5), tone("#3E62B8", .5), edge=2.5, line=3)
    sun_rays(p, 32, 32, .134, 1.6)
    sun_face(p, 32, 32, .15, 2)


def medal(p):
    p.solid(oval(130, 130, 124), tone("#3E62B8", .5), edge=9, line=7)
    sun_rays(p, 130, 130, .58, 5.5)
    p.add('<g transform="translate(130 130) scale(.66)">')
    p.solid(oval(0, 0, 112), Tone("#FFFBD0", "#FFE27A", "#FFB93A", "#D9861E"), edge=12, line=9)
    for x in (-36, 36):
        p.fill(oval(x, -16, 11, 16), INK)
        p.fill(oval(x - 4, -23, 4.5), WHITE)
    p.stroke("M-56 -46q18 -14 36 -2M20 -48q18 -12 36 2", "#A85A1C", 9)
    p.solid("M-42 22Q0 38 42 22Q40 66 0 66T-42 22Z", tone("#8A3B2A"), edge=0, line=7, inside=lambda: p.fill(oval(2, 66, 26, 16), "#F2745C"))
    p.fill(oval(-70, 20, 18, 12) + oval(70, 20, 18, 12), "#F2745C", .6)
    p.end()


def launch(p):
    p.fill(box(0, 0, 640, 660), stops(p, "far", (0, "#2F5FC8"), (.1, "#2F5FC8"), (.42, "#6E9FE4"), (.68, "#F3E4B4"), (1, "#F3E4B4")))
    for j in range(3):
        for i in range(6):
            sparkle(p, 60 + i * 104 + (j % 2) * 52, 60 + j * 62, 9, mix("#2F5FC8", "#FFD968", .8 - j * .2))
    at(p, 420, 70, .62, lambda: cloud(p))
    at(p, 172, 14, .84, lambda: rays(p))
    at(p, 239, 81, .84, lambda: sign(p))
    at(p, -380, 150, .6, lambda: far_land(p))
    at(p, 0, 452, .55, lambda: meadow(p))
    p.shadow(516, 516, 96, 11)
    at(p, 390, 118, .7, lambda: tent(p), line=7)
    at(p, 514, 134, .7, lambda: pennant(p, 1), line=6)
    p.shadow(316, 612, 138, 15)
    at(p, 182, 380, .84, lambda: crown(p), line=8)
    at(p, 104, 606, .95, lambda: MINERS["knight"](p, 0), line=5.5)
    at(p, 524, 612, .8, lambda: snail(p, 4), line=5.5, flip=True)
    grass = tone("#4E9A48", .6)
    d = "M-30 600V634" + "".join(f"q15 {(18, 10, 15, 20)[i % 4]} 30 0q15 {(-5, 0, -7, -2)[i % 4]} 30 0" for i in range(12)) + "V600Z"
    p.fill(box(0, 626, 640, 40), "#D3A277")
    p.solid(d, grass, edge=5, line=5)


def below(p):
    """Stones, and what the mole has read."""
    for x, y, r in ((20, 20, 12), (90, 10, 8), (560, 12, 10), (620, 30, 13), (14, 110, 9), (626, 120, 9), (18, 300, 12), (618, 290, 10), (12, 380, 9), (630, 370, 12), (216, 278, 7), (420, 280, 8)):
        p.fill(oval(x, y, r, r * .7), "#B5825A")
        p.fill(oval(x - 2, y - 2, r * .7, r * .4), "#E8C29A")


def bus(p):
    """One horsepower, as soon as the horse is back. 420 wide."""
    p.shadow(226, 352, 210, 13)
    at(p, 318, 352, .8, lambda: snail(p, None))
    p.stroke("M196 292Q244 322 280 308", INK, 13)
    p.stroke("M196 292Q244 322 280 308", "#D2404A", 6)
    body = tone("#D2404A", .5)
    p.add('<g transform="translate(0 30)">')
    p.solid("M24 96Q20 40 70 36H164Q214 40 210 96L196 226Q192 250 168 250H66Q42 250 38 226Z", body, edge=11, line=7, inside=lambda: (
        p.fill(box(0, 168, 240, 14), "#FFC83E"), p.fill(lily(117, 214), "#FFC83E")))
    for x in (54, 130):
        p.solid(f"M{x} 150V92Q{x} 66 {x + 26} 66T{x + 52} 92V150Z", ICE, edge=5, line=6)
        p.glint(x + 15, 86, 14)
    p.solid("M62 40L50 -4L84 18L117 -14L150 18L184 -4L172 40Z", GOLD, edge=7, line=7)
    p.end()
    for x, r in ((64, 46), (176, 40)):
        wheel(p, x, 352 - r, r)


def bus_lit(p):
    """Candles, and a king who thinks that nobody can see him."""
    for x in (54, 130):
        halo(p, x + 26, 140, 90, "#FFC24E", 0.6)
        p.fill(f"M{x + 3} 177V122Q{x + 3} 99 {x + 26} 99T{x + 49} 122V177Z", p.gradient("#FFF6C8", "#FFC24E"))
    p.fill("M58 177Q60 162 70 160Q66 154 67 146L65 130L73 137L80 127L87 137L95 130L93 146Q94 154 90 160Q100 162 102 177Z", "#6E2F3A")
    p.fill(box(151, 152, 10, 25, 2), "#FFFBF0")
    p.fill("M156 128Q166 142 156 150Q146 142 156 128Z", "#FF8A3D")


def lily(x, y):
    """A lily, for the coat of arms."""
    return blob(f"{x},{y - 24}:0 {x + 12},{y - 4} {x + 6},{y + 12} {x},{y + 22}:0 {x - 6},{y + 12} {x - 12},{y - 4}") + blob(f"{x + 8},{y + 8}:0 {x + 22},{y - 12} {x + 30},{y}:0 {x + 20},{y + 12}") + blob(f"{x - 8},{y + 8}:0 {x - 22},{y - 12} {x - 30},{y}:0 {x - 20},{y + 12}")


FACE = (
    ("icons/worlds/middle", 64, 64, icon, None, 3), ("ui/worlds/middle/medal", 260, 260, medal, None, 6),
    ("ui/worlds/middle/launch", 640, 660, launch, None, 7), ("ui/worlds/middle/below", 640, 460, below, None, 5),
    ("worlds/middle/bus", 450, 368, bus, 16, 7), ("worlds/middle/bus-lit", 450, 368, bus_lit, 16, 7))


if __name__ == "__main__":
    draw_all("worlds/middle/ores", (*ORES, middle_gold))
    draw_crew("worlds/middle/miners", MINERS)
    draw_cards("middle", MINERS, HEADS)
    draw_shaft("middle", shaft, HOLE, 222, -100, 580)
    draw_lamps("middle", shaft_lit, -100, 580)
    draw_pieces(PIECES + FACE)
