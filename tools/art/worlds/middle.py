#!/usr/bin/env python3
"""The Middle Ages, as monks drew them: ores, miners and the street."""

import os
import sys

sys.path.append(os.path.join(os.path.dirname(__file__), ".."))

import miners as m
import people
from crew import *
from hand import *
from rocks import *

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
    p.fill(oval(160, 62, 120, 100), p.gradient("#FFC95C/0.7", "#FFC95C/0", "out"))
    p.solid(blob("10,262 20,226 54,214 62,176 90,158 104,118 136,100 184,100 212,124 222,164 254,180 262,216 300,228 312,260 276,272 44,272"), WAX, edge=13, inside=lambda:
            p.stroke("M104 130Q98 172 108 196M218 170Q212 206 222 232M150 112V168M70 196Q64 224 72 246M186 122q8 40 0 64", WAX.shade, 7, .55))
    p.solid(oval(160, 108, 40, 13), Tone("#FFF6C0", "#FFE48A", "#FFC85A", "#D9952C"), edge=2, line=6)
    p.stroke("M160 108V84", INK, 10)
    p.solid(blob("160,6:0 184,46 178,82 160,92 142,82 136,46"), Tone("#FFF3A0", "#FFC23D", "#F5832E", "#D9501E"), edge=5, line=7)
    p.fill(blob("160,44:0 170,66 160,84 150,66"), "#FFFBD8")
    for x, y, h in ((66, 216, 20), (254, 214, 24)):
        p.stroke(f"M{x} {y}v-{h - 10}", INK, 9)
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
    nail(236, 190, 14, 118, True)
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
    for x, h in ((54, 34), (86, 22), (222, 26), (256, 42)):
        p.solid(f"M{x - 12} {30 + abs(160 - x) * .16}h24l-11 {h}Z", Tone(WHITE, "#E6FAFF", "#B5E8FA", "#7CCBEC"), edge=2, line=5)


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


ORES = (turnip, cobble, peat, old_bread, candle_wax, iron_nail, mossy_skull,
        sword_in_stone, rusty_helmet, relic_sock, goblet, gargoyle, royal_potato, bell,
        crown, round_table, dragons_tooth, catapult, frozen_knight, philosophers_stone, half_a_kingdom)


if __name__ == "__main__":
    draw_all("worlds/middle/ores", ORES)
