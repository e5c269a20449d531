#!/usr/bin/env python3
"""Writes who and what passes by on the moon, assets/art/worlds/moon, as townspeople.py and cars.py do at home."""

from moon import *
from townspeople import AHEAD, draw_people, in_far_hand
import cars


def cardboard_rocket(p, look):
    """One small step, and then home for tea."""
    card = tone("#D9A86A", .5)
    for d in ("-40,30:0 -84,70 -80,108:0 -40,84:0", "44,30:0 86,66 88,106:0 44,84:0"):
        p.solid(blob(d), RED, edge=5, line=5.5)
    p.solid("M-50 92V-20C-50 -76 -20 -112 4 -132C28 -112 58 -76 58 -20V92Z", card, edge=8, line=6, inside=lambda: (
        p.fill("M-60 -62H70V-140H-60Z", p.gradient("#F2745C", "#D9503F")),
        p.fill(box(-60, 62, 130, 11), card.shade, .5),
        p.fill(chunk("-44,30 -12,26 -10,38 -42,42", 2), "#F4EBDD", .8)))
    p.solid(oval(12, -8, 39), STEEL, edge=4, line=5)
    p.solid(oval(12, -8, 29), tone("#DFA06E", .45), edge=0, line=4.5, inside=lambda: (
        p.fill(blob("-22,-22 -6,-44 34,-40 46,-16:0 20,-26"), "#4A3530"), p.fill(oval(-2, 6, 7, 5) + oval(30, 6, 6, 5), "#F07F6A", .5)))
    dots(p, 4, -10)
    p.stroke("M8 6q8 7 16 0", INK, 4)


def dog_on_a_lead(p):
    """Who walks whom depends on the gravity."""
    d = "M0 0Q44 -60 30 -150"
    p.stroke(d, INK, 9)
    p.stroke(d, "#E5604D", 4)
    white = Tone("#FFFFFF", "#F4EFFB", "#CFC5E6", "#9A8CC4")
    p.add('<g transform="translate(30 -176) rotate(-14)">')
    for d in ("M-30 8L-44 34", "M-16 12L-22 38", "M10 12L20 38", "M22 6L38 30"):
        p.stroke(d, INK, 17)
        p.stroke(d, white.bottom, 8)
    p.stroke("M-38 -8Q-62 -14 -58 -38", INK, 15)
    p.stroke("M-38 -8Q-62 -14 -58 -38", white.top, 7)
    p.solid(blob("-44,-8 -22,-22 18,-20 32,-6 26,12 -20,18 -42,10"), white, edge=4, line=5, inside=lambda: p.fill(blob("-30,-30 2,-26 0,-4 -20,2"), "#B5703F"))
    p.solid(blob("20,-38 42,-44 56,-30 76,-22 72,-8 46,-4 24,-14"), white, edge=4, line=5)
    p.solid(blob("22,-40 36,-40 32,-14 22,-8 14,-22"), tone("#B5703F", .4), edge=2, line=4.5)
    p.fill(oval(74, -19, 6, 5), INK)
    p.fill(oval(50, -27, 3.5, 5), INK)
    bowl(p, 44, 40, 46, -22)
    p.end()


def two_buns(p, look):
    hair = tone(look["hair"], .4)
    for x, y, r in ((-36, -52, 20), (-8, -66, 22)):
        p.solid(oval(x, y, r), hair, edge=3, line=5)
    m.fringe(p, look)


def martian_head(p, look):
    """Lives one planet up. The drilling has woken him again."""
    red = tone("#E5604D", .5)
    for x, tip, y in ((-16, -34, -98), (20, 36, -104)):
        p.stroke(f"M{x} -44Q{x} -78 {tip} {y}", INK, 13)
        p.stroke(f"M{x} -44Q{x} -78 {tip} {y}", red.top, 6)
        p.solid(oval(tip, y - 4, 12), YELLOW, edge=3, line=5)
    p.solid(blob("0,-52 40,-44 56,-8 44,26 16,46 -18,42 -46,20 -54,-14 -38,-44"), red, edge=6)
    for x, y in ((-2, -8), (34, -8), (17, -30)):
        p.solid(oval(x, y, 13), PAPER, edge=0, line=4.5, inside=lambda: (p.fill(oval(x + 3, y + 3, 5, 6), INK), p.fill(box(x - 15, y - 15, 30, 13), red.shade), p.stroke(f"M{x - 15} {y - 2}h30", INK, 4)))
    p.stroke("M10 26Q20 16 32 24", INK, 5)


def dressing_gown(p, look, top):
    m.skirt(look["shirt"], 218, None, 4)(p, look, top)
    p.stroke(f"M76 {top + 46}H142", INK, 14)
    p.stroke(f"M76 {top + 46}H142M120 {top + 48}l-4 30", "#FFC94A", 7)


def alarm_clock(p):
    p.stroke("M-18 -4L-24 8M18 -4L24 8", INK, 8)
    for x in (-17, 17):
        p.solid(oval(x, -62, 12, 10), GOLD, edge=2, line=4.5)
    p.solid(oval(0, -30, 32), tone("#5FB8F2", .5), edge=4, line=5.5)
    p.solid(oval(0, -30, 22), PAPER, edge=0, line=4)
    p.stroke("M0 -30V-45M0 -30L11 -24", INK, 5)


def baker_boy_bowl(p, look):
    p.solid(blob("-40,-26:0 -46,-52 -10,-60 34,-56 46,-40 44,-24:0 0,-34"), PAPER, edge=4, line=5)
    bowl(p, 70, 64)


def rolling_cheese(p, look, top):
    """From under the shop: he has dug himself a cellar. Two steps turn it on by one hole of five."""
    x, y = 202, 183

    def holes():
        for k in range(5):
            a = math.tau / 5 * (k + look["frame"] / 8) - 1.2
            for far, r, late in ((27, 10, 0), (12, 5, .7)):
                hx, hy = x + far * math.cos(a + late), y + far * math.sin(a + late)
                p.fill(oval(hx, hy, r), "#D98E26")
                p.fill(oval(hx + 1.5, hy + 2.5, r * .76), "#F0AC3C")
    p.solid(oval(x, y, 52), tone("#E5604D", .5), edge=5, line=6)
    p.solid(oval(x, y, 42), Tone("#FFF3B5", "#FFD65E", "#F9B63A", "#CC8426"), edge=5, line=4.5, inside=holes)


def apron(p, look, top):
    p.solid(chunk(f"90,{top + 10}:6 142,{top + 12}:6 148,{top + 74}:8 78,{top + 74}:8 76,{top + 44}:6"), PAPER, edge=4)


def star_gazer(p, look):
    """Has been looking for the Earth for years. It's behind him."""
    cone = tone("#3F3A8C", .5)
    p.solid(blob("-44,-26:0 -30,-84 -34,-146:0 14,-92 44,-30:0"), cone, edge=6, line=6, inside=lambda: [star4(p, x, y, s, "#FFD257") for x, y, s in ((-12, -52, 14), (16, -64, 9), (-16, -96, 10))])
    p.solid(blob("-62,-22 -30,-38 34,-40 64,-26 40,-16 0,-22 -36,-14"), cone, edge=3, line=5.5)
    p.add('<g transform="translate(34 -6) rotate(-16)">')
    p.solid(box(0, -12, 46, 24, 4), DARKWOOD, edge=3, line=5)
    p.solid(box(42, -16, 46, 32, 4), GOLD, edge=4, line=5)
    p.solid(box(84, -21, 30, 42, 5), DARKWOOD, edge=4, line=5)
    p.solid(box(110, -24, 11, 48, 4), GOLD, edge=3, line=5)
    p.end()


def starry_robe(p, look, top):
    m.skirt(look["shirt"], 220, None, 8)(p, look, top)
    for x, y, s in ((90, 66, 9), (124, 58, 7), (112, 78, 6)):
        star4(p, x, top + y, s, "#FFD257")


STROLLERS = {
    "rocket-boy": dict(masked(cardboard_rocket, shirt="#5FB8F2", trousers="#4A5B8F", boots="#FFC94A") | dict(skin="tan"), size=(.74, .76), lift=70,
                       walk=dict(arms=((-44, -30), (44, 60))), stand=dict(arms=((-56, -40), (60, 76)))),
    "dog-lady": dict(SUIT, skin="brown", shirt="#FFC94A", trousers="#F4F1FA", boots="#EF6FA0", hat=two_buns, hair="#B5406B", face=m.lips, eyes=m.lashes, behind=in_far_hand(dog_on_a_lead), lift=76,
                     walk=dict(arms=(None, AHEAD), lean=-4), stand=dict(arms=((-20, 10), AHEAD), lean=-8)),
    "martian": dict(masked(martian_head, shirt="#8C7BE0", trousers="#E5604D", boots="#FF9CCB", clothes=m.robe, apron=dressing_gown, behind=in_far_hand(alarm_clock, 40)) | dict(skin="#E5604D"), size=(.94, 1.16), swing=28, lift=36,
                    walk=dict(arms=(None, AHEAD), lean=4), stand=dict(arms=((-50, 40), AHEAD), lean=3)),
    "cheesemonger": dict(skin="pale", shirt="#5FB8F2", trousers="#4A5B8F", hat=baker_boy_bowl, hair="#B5652F", face=m.handlebar, clothes=nothing, apron=apron, behind=rolling_cheese, size=(1.08, 1.04), swing=31,
                         walk=dict(arms=((60, 84), (62, 96)), lean=0), stand=dict(arms=((-30, 60), (62, 96)), lean=0)),
    "star-gazer": dict(skin="tan", shirt="#4F49A6", trousers="#4F49A6", boots="#FFC94A", hat=star_gazer, hair="#F1EFFA", face=m.sage, clothes=nothing, apron=starry_robe, size=(.98, .96), swing=28, lift=36,
                       walk=dict(arms=((-10, 10), (72, 140)), lean=-6), stand=dict(arms=((-24, 60), (72, 140)), lean=-12)),
}


# --- What drives there

def buggy():
    """The passenger is insured. The driver isn't."""
    w, h = 400, 300
    p = cars.car(w, h)
    # what it hears home with, and a flag that has never seen wind
    p.stroke("M356 200V96", INK, 13)
    p.stroke("M356 200V96", STEEL.top, 5)
    p.add('<g transform="translate(356 88) rotate(24)">')
    p.solid("M-44 0Q-40 38 0 38T44 0Q0 12 -44 0Z", STEEL, edge=5, line=6)
    p.stroke("M0 8V-18", INK, 8)
    p.solid(oval(0, -22, 9), RED, edge=2, line=5)
    p.end()
    p.stroke("M34 206V60", INK, 11)
    p.stroke("M34 206V60", STEEL.lit, 4)
    p.solid(chunk("36,62 104,66 104,106 36,102", 3), tone("#5FB8F2", .5), edge=4, line=5.5)
    star4(p, 70, 84, 13)
    # a cheese, belted in
    p.solid(oval(124, 156, 50), RED, edge=5)
    p.solid(oval(124, 156, 40), Tone("#FFF3B5", "#FFD65E", "#F9B63A", "#CC8426"), edge=4, line=4.5, inside=lambda: [
        p.fill(oval(x, y, r), "#D98E26") for x, y, r in ((106, 138, 9), (140, 132, 6), (148, 160, 10), (112, 172, 7), (128, 152, 5), (132, 182, 6))])
    p.stroke("M88 120L152 200", INK, 17)
    p.stroke("M88 120L152 200", "#4A5B8F", 8)
    # and who drives
    p.solid(chunk("204,222 210,148 262,146 274,222", 16), tone("#EEF2F8", .5), edge=5)
    cars.rider(p, 238, 112, .74, skin="tan", hair="#4A3530", hat=lambda p, look: (m.fringe(p, look), bowl(p, 66, 62)), face=m.grin)
    p.stroke("M240 174L284 184", INK, 25)
    p.stroke("M240 174L284 184", "#DDE3EE", 14)
    p.stroke("M286 206L292 172", INK, 13)
    p.stroke("M286 206L292 172", STEEL.top, 5)
    p.solid(oval(293, 168, 10), RED, edge=2, line=5)
    p.solid(chunk("178,140:8 196,136:8 204,200:6 186,212:6"), RED, edge=4)
    p.solid(chunk("16,204:10 384,204:16 374,244:10 26,244:10"), GOLD, edge=8, inside=lambda: (
        p.stroke("M60 200L84 250L120 200L156 250L196 200L232 250L270 200L306 250L344 200", GOLD.shade, 4, .6)))
    p.solid(oval(380, 222, 12, 14), cars.LAMP, edge=2, line=5)
    p.save("worlds/moon/buggy")



if __name__ == "__main__":
    draw_people("worlds/moon/people", STROLLERS, sys.argv[1:])
    if wanted("buggy"):
        buggy()
