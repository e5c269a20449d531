#!/usr/bin/env python3
"""Writes who and what passes by in the Wild West, assets/art/worlds/west, as townspeople.py and cars.py do at home."""

from west import *
from townspeople import AHEAD, draw_people, in_far_hand, post_bag
import cars


def rider_hat(p, look):
    p.solid(blob("-40,-60:0 -72,-84 -84,-120:0 -44,-108 -22,-66"), PAPER, edge=4, line=5)
    m.cowboy(p, look)


def saddle(p, look, top):
    """The pony has the day off."""
    leather = tone("#B5652F", .5)
    p.solid(blob(f"86,{top + 4}:0 62,{top - 16} 44,{top - 4} 42,{top + 30} 30,{top + 58} 50,{top + 66} 88,{top + 60}:0"), leather, edge=5, line=5.5)
    p.solid(blob(f"60,{top - 8} 48,{top - 30} 64,{top - 36} 76,{top - 12}"), leather, edge=3, line=5)
    p.stroke(f"M50 {top + 50}V{top + 74}", INK, 12)
    p.stroke(f"M50 {top + 50}V{top + 74}", DARKWOOD.lit, 5)
    p.stroke(oval(50, top + 84, 9), INK, 10)
    p.stroke(oval(50, top + 84, 9), GOLD.top, 4)


def under_the_cloth(p, look, *_):
    """Nobody has seen his face. He has everybody's."""
    for d in ("M84 10L64 112", "M92 10L96 116", "M98 10L126 110"):
        p.stroke(d, INK, 12)
        p.stroke(d, WOOD.top, 5)
    p.solid(box(54, -38, 56, 52, 5), WOOD, edge=5, line=6, inside=lambda: p.fill(box(50, -16, 64, 7), DARKWOOD.top))
    p.solid(box(106, -26, 22, 28, 4), GOLD, edge=4, line=5.5)
    p.solid(oval(130, -12, 8, 17), Tone("#D6F4FF", "#7CC4EE", "#3D86C4", "#2B5F98"), edge=2, line=5)
    cloth = tone("#4A4560", .45)
    p.solid(blob("0,-56 40,-52 66,-46:0 68,20:0 44,30 40,52:0 14,46 -6,66:0 -26,50 -58,64:0 -54,16 -50,-22 -34,-48"), cloth, edge=7, line=6, inside=lambda: p.stroke("M-20 -40Q-40 0 -34 60M10 -50Q0 0 6 56M60 -40Q30 -10 34 50", cloth.shade, 5, .7))


def flash_pan(p):
    p.solid(box(-5, -54, 10, 76, 4), DARKWOOD, edge=2, line=5)
    p.solid(box(-34, -68, 68, 15, 4), STEEL, edge=3, line=5)
    p.fill(blob("-26,-69:0 -14,-78 0,-74 12,-80 26,-69:0"), "#F4EBDD")


def plume(p, look):
    hair = tone(look["hair"], .45)
    for x, y, r in ((-46, -44, 22), (-30, -70, 20), (-52, -14, 17)):
        p.solid(oval(x, y, r), hair, edge=4, line=5)
    m.fringe(p, look)
    p.solid("M-2 -62C-30 -100 -24 -150 22 -150C62 -150 74 -116 54 -100C62 -124 34 -128 24 -112C12 -94 22 -76 18 -58Z", tone("#FFC65C", .5), edge=6, line=6, inside=lambda: p.stroke("M8 -64C-8 -98 0 -136 34 -138", "#C9862A", 4, .8))
    p.add('<g transform="translate(10 -46) rotate(14) scale(.56)">')
    m.top_hat(p, dict(hatColour="#4A4560"))
    p.end()


def ruffles(p, look, top):
    """High noon, twice on Saturdays."""
    for y, w, c in ((76, 24, "#F8F0E3"), (58, 16, "#DE5540")):
        n = 5
        left, right = 72 - w, 144 + w
        wide = (right - left) / n
        p.solid(f"M84 {top + 40}L{left} {top + y}" + "".join(f"q{wide / 2:.1f} 20 {wide:.1f} 0" for _ in range(n)) + f"L132 {top + 40}Z", tone(c, .45), edge=3.5, line=5)
    p.solid(chunk(f"76,{top + 38}:5 138,{top + 38}:5 140,{top + 50}:5 74,{top + 50}:5"), tone("#A83F38", .5), edge=3, line=5)


def fan(p):
    for k in range(-3, 4):
        p.add(f'<g transform="rotate({k * 17})">')
        p.solid(chunk("-4,0 4,0 13,-66 0,-74 -13,-66", 3), tone(("#FFC65C", "#DE5540")[k % 2], .5), edge=2.5, line=4.5)
        p.end()


def bison_head(p, look):
    """At home on the range. Out for eggs."""
    wool, face = tone("#6B4226", .4), tone("#9A6438", .4)
    for d in ("-40,-30:0 -78,-36 -88,-78:0 -64,-62 -30,-56:0", "34,-34:0 70,-44 78,-84:0 54,-70 20,-58:0"):
        p.solid(blob(d), PAPER, edge=4, line=5.5)
    p.solid("M-52 34A26 26 0 0 1 -62 -10A26 26 0 0 1 -44 -50A30 30 0 0 1 4 -68A28 28 0 0 1 46 -46A22 22 0 0 1 52 -10L40 40Z", wool, edge=7, line=6)
    p.solid(blob("8,-30 40,-26 56,2 68,22 58,42 32,46 8,38 -4,10"), face, edge=5, line=5.5)
    p.solid(blob("42,14 66,10 74,26 62,40 44,36"), tone("#4A3530", .35), edge=2, line=4.5)
    dots(p, 16, -6)
    p.solid(blob("8,36:0 34,44 54,40:0 46,66 30,88:0 14,66"), wool, edge=4, line=5)


def poncho(p, look, top):
    t = tone("#DE5540", .5)
    p.solid(blob(f"82,{top - 4} 132,{top - 4} 152,{top + 40} 156,{top + 62}:0 108,{top + 78} 60,{top + 62}:0 64,{top + 36}"), t, edge=5, line=5.5, inside=lambda: (
        p.stroke(f"M56 {top + 48}Q108 {top + 66} 158 {top + 48}", "#FFC65C", 8), p.stroke(f"M60 {top + 32}Q108 {top + 48} 152 {top + 32}", "#5F9A4E", 8)))


def egg_basket(p):
    p.add('<g transform="translate(6 2) scale(.84)">')
    p.stroke("M-26 20Q0 -26 26 20", INK, 12)
    p.stroke("M-26 20Q0 -26 26 20", WOOD.top, 5)
    for x in (-15, 2, 17):
        p.solid(oval(x, 16, 10, 13), PAPER, edge=2, line=4.5)
    p.solid(chunk("-34,18 34,18 26,48 -26,48", 6), WOOD, edge=4, line=5, inside=lambda: p.stroke("M-36 28H36M-36 38H36M-18 14V50M0 14V50M18 14V50", WOOD.shade, 3.5))
    p.end()


def borrowed_hat(p, look):
    """Deputy until supper."""
    p.add('<g transform="translate(2 8) scale(1.42 1.3)">')
    m.cowboy(p, look)
    p.end()


def big_star(p, look, top):
    people.overalls(p, look, top)
    p.solid(chunk(star(112, top + 22, 22), 2), GOLD, edge=2, line=4.5)


def hobby_horse(p):
    p.solid(box(-6, -40, 12, 116, 5), WOOD, edge=2, line=5)
    p.add('<g transform="translate(4 -44) rotate(-14)">')
    p.solid(blob("-10,-34:0 -36,-30 -34,12:0 -8,20:0"), tone("#F8F0E3", .4), edge=3, line=5)
    p.solid(blob("-16,24:0 -18,-12 -8,-42 10,-40 24,-26 56,-8 58,12 40,20 18,10 14,26:0"), tone("#B5703F", .5), edge=5, line=5.5)
    p.solid(blob("-8,-38:0 -4,-62:0 10,-40:0"), tone("#B5703F", .5), edge=2, line=4.5)
    p.fill(oval(14, -18, 4.5, 6), INK)
    p.stroke("M36 -18L30 12M34 0L-14 4", "#DE5540", 6)
    p.end()


STROLLERS = {
    "courier": dict(skin="tan", shirt="#FFC65C", trousers="#5B7FB8", boots="#5E3A20", hat=rider_hat, hatColour="#A83F38", hair="#4A3530", back=people.mop, face=people.freckles, behind=saddle, apron=post_bag,
                    size=(.96, 1.04), swing=48, lift=78, walk=dict(lean=10), stand=dict(arms=((30, -50), (36, -40)), lean=18, effort=True)),
    "photographer": dict(skin="pale", shirt="#8A6248", trousers="#5B6FA0", boots="#3B4058", head=under_the_cloth, clothes=m.plaid, tool=flash_pan, swing=28, lift=40,
                         walk=dict(arms=((10, 60), (64, 100)), held=-10, lean=3), stand=dict(arms=((-50, -140), (64, 100)), held=10, lean=6)),
    "dancer": dict(skin="pale", shirt="#DE5540", trousers="#4A4560", boots="#A83F38", hat=plume, hair="#E8743B", face=m.lips, eyes=m.lashes, clothes=m.pearls, apron=ruffles, behind=in_far_hand(fan, 24), size=(.94, 1.08), swing=40, lift=70,
                   walk=dict(arms=((-50, 60), AHEAD), lean=-2), stand=dict(arms=((-50, 60), AHEAD), lean=-7)),
    "bison": dict(masked(bison_head, shirt="#6B4226", trousers="#6B4226", boots="#3E2F3A", clothes=nothing, apron=poncho, tool=egg_basket) | dict(skin="#6B4226"), size=(1.3, 1.1), swing=28, lift=38,
                  walk=dict(arms=((40, 96),), held=0, lean=4), stand=dict(arms=((44, 100), (10, 24)), held=0, lean=1)),
    "deputy": dict(skin="pale", shirt="#F8F0E3", trousers="#5B7FB8", boots="#9A5A34", hat=borrowed_hat, hatColour="#C98F5A", hair="#E8743B", face=people.freckles, clothes=big_star, behind=in_far_hand(hobby_horse, 30), size=(.72, .72), lift=80,
                   walk=dict(arms=((44, 84), AHEAD), lean=4), stand=dict(arms=((-40, 80), AHEAD), lean=-2)),
}


# --- What drives there

def schooner():
    """A prairie schooner. Somebody took it at its word."""
    w, h = 470, 330
    p = cars.car(w, h)
    # mast and sail
    p.solid(box(292, 8, 14, 220, 4), WOOD, edge=4)
    p.solid(blob("312,26:0 356,32 410,24:0 438,62 416,112:0 360,104 312,114:0 332,70"), PAPER, edge=8, inside=lambda: (
        p.fill(chunk("340,52 366,50 368,76 342,78", 2), "#DE5540"), p.fill(chunk("384,72 410,68 412,94 386,98", 2), "#5B7FB8"), p.stroke("M336 50l6 4M364 46l6 4M382 70l6 4M408 66l5 4", INK, 3)))
    p.solid(chunk("296,8 348,2 334,16 350,28 296,26", 2), RED, edge=3, line=5)
    # the captain, who looks for a coast
    p.solid(chunk("370,200 376,160 418,158 428,200", 14), tone("#5B7FB8", .5), edge=5)
    cars.rider(p, 400, 138, .58, skin="tan", hat=m.cowboy, hatColour="#8A4B2E", shirt="#FFC65C", hair="#E9E6E1", face=people.beard)
    # the hoops with their canvas
    p.solid("M38 196C18 140 30 76 78 68C104 52 128 60 150 62C176 52 204 58 222 66C266 74 280 140 264 196Z", PAPER, edge=10, inside=lambda: (
        p.stroke("M96 60Q76 130 92 200M152 56V200M208 60Q228 130 212 200", PAPER.shade, 6), p.fill(oval(248, 150, 26, 44), "#4A2E2A")))
    p.solid("M14 178Q90 196 230 192T452 164Q450 232 404 258H62Q22 240 14 178Z", tone("#A83F38", .5), edge=8, inside=lambda: (
        p.stroke("M10 206Q200 226 460 196M20 232Q200 246 450 226", "#6E2430", 5), p.fill("M10 176Q90 196 230 190T456 162V176Q330 204 230 204T10 190Z", "#FFC65C")))
    # it has never found anything to hold on to
    p.stroke("M34 190V222", INK, 8)
    p.stroke("M34 218V262M14 244Q34 274 54 244M22 226H46", INK, 17)
    p.stroke("M34 218V262M14 244Q34 274 54 244M22 226H46", STEEL.top, 7)
    p.save("worlds/west/schooner")



if __name__ == "__main__":
    draw_people("worlds/west/people", STROLLERS, sys.argv[1:])
    if wanted("schooner"):
        schooner()
