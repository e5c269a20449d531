#!/usr/bin/env python3
"""Writes who and what passes by in Utopia, assets/art/worlds/utopia, as townspeople.py and cars.py do at home."""

from utopia import *
from townspeople import draw_people
import cars


def lion_head(p, look):
    mane, fur = tone("#E8896A", .5), tone("#FFD27A", .5)
    p.solid("M-34 46A24 24 0 0 1 -66 16A24 24 0 0 1 -72 -26A26 26 0 0 1 -42 -62A27 27 0 0 1 4 -78A26 26 0 0 1 46 -56A20 20 0 0 1 54 -24L40 44Z", mane, edge=8, line=6)
    for x in (-22, 24):
        p.solid(oval(x, -46, 12), fur, edge=3, line=5)
    p.solid(blob("0,-44 32,-36 48,-10 60,8 56,28 30,40 0,42 -24,34 -34,6 -28,-30"), fur, edge=6)
    p.fill(blob("24,12 56,4 60,24 34,38 20,30"), "#FFF6E0")
    p.solid(blob("42,0:0 62,0 56,13 46,11"), ROSE, edge=2, line=4.5)
    dots(p, 10, -10)
    p.stroke("M52 14Q48 28 32 24", INK, 4)


def lion_tail(p, look, top):
    tube(p, f"M84 {top + 52}C40 {top + 76} 26 {top + 40} 14 {top + 10}", "#FFD27A", 10, 7)
    p.solid(blob(f"14,{top + 18} -4,{top + 4} 6,{top - 22}:0 28,{top - 4}"), tone("#E8896A", .5), edge=3, line=5)


def lamb(p):
    """Lies down with him. He reads to it."""
    wool, face = Tone("#FFFFFF", "#FFFBF6", "#EFDDEB", "#BE9CC2"), tone("#8C6F9E", .5)
    p.add('<g transform="translate(2 14)">')
    for x in (-18, 10):
        p.solid(box(x, 8, 12, 24, 5), face, edge=2, line=5)
    p.solid("M-34 16A19 19 0 0 1 -38 -16A21 21 0 0 1 -4 -30A20 20 0 0 1 28 -16A17 17 0 0 1 26 16Z", wool, edge=5, line=5.5)
    p.solid(blob("24,-22 12,-30 8,-18 22,-10"), face, edge=2, line=4.5)
    p.solid(blob("24,-30 44,-32 60,-16 56,2 38,4 24,-8"), face, edge=3, line=5)
    p.solid("M20 -26A9 9 0 0 1 28 -40A10 10 0 0 1 44 -38A8 8 0 0 1 46 -28Z", wool, edge=2, line=4.5)
    p.fill(oval(42, -17, 4, 5.5), WHITE)
    p.fill(oval(43, -16, 2.5, 3.5), INK)
    p.end()


def blanket(p, look, top):
    """A good night's sleep, to take away."""
    t = tone("#B9A3F0", .5)
    p.solid(blob(f"88,{top - 6} 124,{top - 2} 116,{top + 40} 96,{top + 78}:0 66,{top + 98} 20,{top + 98} -22,{top + 98}:0 -10,{top + 76} 30,{top + 60} 52,{top + 24}"), t, edge=6, line=6, inside=lambda: [
        star4(p, x, top + y, s, "#FFF6C9") for x, y, s in ((80, 20, 11), (64, 56, 12), (30, 80, 9), (92, 50, 8))])


def pillow(p):
    p.solid(blob("-38,-52:4 0,-44 40,-54:4 34,-18 42,16:4 0,10 -36,18:4 -32,-18"), MARBLE, edge=6, line=5.5, inside=lambda: p.fill(heart(2, -26, 13), "#FF9CCB"))


def cat_on_top(p, look):
    """Fetches cats from trees. This one wasn't done there."""
    m.parted(p, look)
    p.solid(blob("-48,-18:0 0,-26 48,-20:0 48,4 34,10 24,0 14,10 -2,4 -20,2 -46,4"), tone("#FF6FA8", .5), edge=3, line=5)
    for x in (12, 34):
        p.fill(oval(x, -5, 7, 6), WHITE)
        p.fill(oval(x + 1, -4, 3.5, 4.5), INK)
    fur = tone("#F2A65A", .5)
    p.stroke("M-34 -62Q-74 -66 -66 -104", INK, 15)
    p.stroke("M-34 -62Q-74 -66 -66 -104", fur.top, 7)
    p.solid(blob("-40,-50:0 -44,-76 -14,-92 16,-88 30,-66 30,-48:0 0,-58"), fur, edge=5, line=5.5, inside=lambda: p.stroke("M-24 -96V-76M-8 -98V-78M8 -98V-80", "#B86A2E", 5))
    p.solid(blob("8,-92 10,-118:0 24,-106 38,-118:0 46,-92 36,-74 18,-74"), fur, edge=4, line=5)
    p.stroke("M16 -92l8 4M40 -92l-7 4", INK, 4)
    p.stroke("M22 -80q6 -5 12 0", INK, 3.5)


def hero(p, look, top):
    p.fill(box(66, top + 42, 84, 30), look["trousers"])
    p.fill(box(66, top + 40, 84, 10), "#FFD27A")
    p.solid(heart(112, top + 18, 17), tone("#FFD27A", .5), edge=2, line=4.5)


def rosy_curls(p, look):
    hair = tone(look["hair"], .5)
    p.solid("M-42 20A20 20 0 0 1 -62 -12A23 23 0 0 1 -50 -48A25 25 0 0 1 -10 -70A25 25 0 0 1 34 -62A20 20 0 0 1 52 -26A12 12 0 0 1 44 -12Q20 -20 10 -34Q-12 -12 -28 -14Q-24 10 -42 20Z", hair, edge=6, line=6)
    p.stroke("M-44 -26q12 -10 20 4M-14 -48q12 -10 20 4", hair.shade, 4)
    p.solid(heart(-26, -58, 13), tone("#FF5F92", .5), edge=2, line=4.5)


def big_heart(p, look, top):
    p.fill(heart(110, top + 32, 26), "#FF5F92")
    p.fill(heart(106, top + 28, 14), "#FFC2DA")


def blessed_bowler(p, look):
    """From the tax office. It was too much again."""
    m.fringe(p, look)
    hat = tone("#7A6BB0", .45)
    p.solid("M-38 -26Q-42 -84 0 -84T38 -26Z", hat, edge=5, line=6, inside=lambda: p.fill(box(-50, -42, 100, 12), "#FFD27A"))
    p.solid(blob("-58,-34 -40,-28 0,-30 40,-28 58,-34 48,-18 0,-16 -48,-18"), hat, edge=3, line=5.5)
    ring_of_light(p, -108)


def refund(p):
    t = tone("#FFFBF6", .5)
    for x, y in ((-12, -24), (4, -30), (18, -23)):
        p.solid(oval(x, y, 11), GOLD, edge=3, line=4.5)
    p.solid(blob("-18,-18:0 0,-14 24,-18:0 26,-8 42,14 32,38 2,42 -28,38 -38,14 -22,-8"), t, edge=6, line=5.5, inside=lambda: p.fill(heart(2, 16, 14), "#FF8FBC"))
    p.solid(box(-23, -18, 48, 11, 5), ROSE, edge=2, line=4.5)


STROLLERS = {
    "lion": dict(masked(lion_head, shirt="#A2EBBE", trousers="#FFD27A", boots="#FFD27A", behind=lion_tail, clothes=cardigan, tool=lamb) | dict(skin="#FFD27A"), size=(1.12, 1.04), swing=32,
                 walk=dict(arms=((14, 66), (30, 80)), held=0, lean=-3), stand=dict(arms=((14, 66), (30, 80)), held=-4, lean=-5)),
    "sleeper": dict(skin="brown", shirt="#BFE6FF", trousers="#BFE6FF", boots="#FF9CCB", hat=m.night_cap, hatColour="#FF9CCB", hair="#4A3530", face=people.smile, eyes=closed, clothes=m.stripes("#FFFFFF"), behind=blanket, tool=pillow, swing=26, lift=34,
                    walk=dict(arms=((10, 56), (26, 84)), held=8, lean=-2), stand=dict(arms=((10, 60), (26, 90)), held=14, lean=7)),
    "hero": dict(skin="pale", shirt="#7FC4F5", trousers="#FF6FA8", boots="#FFD27A", hat=cat_on_top, hair="#3B2F4E", face=m.grin, eyes=no_eyes, clothes=hero, behind=m.cape("#FF6FA8", 74), size=(1.22, 1.02), swing=40,
                 walk=dict(lean=-2), stand=dict(arms=((-50, 70), (50, -70)), lean=-4)),
    "hugger": dict(skin="tan", shirt="#FFB8D6", trousers="#A2EBBE", boots="#FFFBF6", hat=rosy_curls, hair="#FF8F6B", face=m.grin, eyes=closed, clothes=big_heart, apron=m.skirt("#A2EBBE", 212, None, 8), size=(1.14, .94), swing=30, lift=44,
                   walk=dict(arms=((-70, -96), (70, 96)), lean=-3), stand=dict(arms=((-84, -112), (84, 112)), lean=-7)),
    "refunder": dict(skin="pale", shirt="#9C8FD0", trousers="#7A6BB0", boots="#5B4F8A", hat=blessed_bowler, hair="#B5652F", face=people.smile, eyes=m.glasses, clothes=m.tie, tool=refund, size=(.9, 1.2), swing=34,
                     walk=dict(arms=((20, 84), (40, 92)), held=0, lean=-3), stand=dict(arms=((24, 92), (44, 96)), held=4, lean=4)),
}


# --- What drives there

def swan_boat():
    """She could swim. She likes the view."""
    w, h = 400, 320
    p = cars.car(w, h)
    p.fill(oval(196, 302, 180, 14), "#E56FA4", .5)
    # an awning on two poles
    for x in (78, 214):
        p.stroke(f"M{x} 230V92", INK, 12)
        p.stroke(f"M{x} 230V92", GOLD.top, 5)
    p.solid("M40 98Q56 48 146 44Q236 48 252 98" + "q-13 16 -26.5 0" * 8 + "Z", ROSE, edge=6, inside=lambda: [p.fill(f"M146 40L{x} 120h27Z", "#FFFBF6") for x in (40, 93, 146, 199)])
    p.solid(heart(146, 34, 17), GOLD, edge=3, line=5)
    # the passenger, in a hat
    white = MARBLE
    p.solid(blob("96,240 88,196 112,170 150,172 176,200 176,240"), white, edge=6)
    p.stroke("M148 190Q176 172 158 146T170 126", INK, 31)
    p.stroke("M148 190Q176 172 158 146T170 126", white.bottom, 20)
    p.solid(oval(174, 124, 20, 18), white, edge=4, line=5.5)
    p.solid(blob("188,116:0 214,126 188,134:0"), tone("#FF9A3D"), edge=3, line=5)
    p.fill(oval(180, 120, 4, 5), INK)
    p.add('<g transform="translate(170 126) scale(.5)">')
    sun_hat_only(p)
    p.end()
    # the boat
    p.solid("M20 214Q60 236 150 234T292 214C330 196 318 150 300 120C282 84 306 52 338 56C372 60 380 96 362 112C350 122 340 112 342 132C356 190 376 262 316 298H76Q26 280 20 214Z", Tone("#FFFFFF", "#FFE3EF", "#FFB9D4", "#D97BA8"), edge=10, inside=lambda: (
        p.stroke("M60 246Q100 276 170 262M84 264Q120 286 190 274", "#F08DB4", 6), p.fill(blob("300,300 330,240 380,240 380,310"), "#F08DB4", .4)))
    p.solid(blob("362,78:0 398,94 362,106:0"), GOLD, edge=4, line=5.5)
    p.fill(oval(342, 84, 6, 8), INK)
    p.solid("M318 58L310 26L328 40L340 18L352 40L368 28L360 62Q338 52 318 58Z", GOLD, edge=4, line=5.5)
    p.save("worlds/utopia/swan-boat")


def sun_hat_only(p):
    straw = tone("#F2CB7A")
    p.solid(blob("-34,-24:0 -30,-58 0,-68 30,-58 34,-26:0"), straw, edge=5, line=9, inside=lambda: p.fill(box(-60, -44, 120, 13), "#8FE3B4"))
    p.solid(blob("-72,-16 -40,-30 0,-32 44,-30 74,-18 44,-10 0,-14 -40,-8"), straw, edge=4, line=9)



if __name__ == "__main__":
    draw_people("worlds/utopia/people", STROLLERS, sys.argv[1:])
    if wanted("swan-boat"):
        swan_boat()
