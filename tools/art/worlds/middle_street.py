#!/usr/bin/env python3
"""Writes who and what passes by in the Middle Ages, assets/art/worlds/middle, as townspeople.py and cars.py do at home."""

from middle import *
from townspeople import AHEAD, draw_people, in_far_hand
import cars


def pillory(p, look, top):
    """They let him out at weekends."""
    p.add(f'<g transform="translate(0 17) rotate(-5 108 {num(top + 18)})">')
    p.solid(box(24, top - 2, 174, 40, 7), WOOD, edge=6, line=6, inside=lambda: (
        p.stroke(f"M24 {top + 8}H200M60 {top + 31}H170", WOOD.shade, 3, .7), p.stroke(f"M20 {top + 19}H204", INK, 5), p.fill(oval(108, top - 6, 34, 12), INK)))
    for x in (48, 172):
        p.solid(oval(x, top + 19, 14), tone(people.SKINS[look["skin"]], .45), edge=3, line=5.5)
    p.solid(box(100, top + 12, 22, 20, 5), GOLD, edge=3, line=5)
    p.fill(oval(111, top + 21, 3, 4), INK)
    p.end()


def patched(p, look, top):
    m.plain(p, look, top)
    p.fill(chunk(f"84,{top + 16} 106,{top + 14} 108,{top + 34} 86,{top + 36}", 2), "#D2404A")


def hare_head(p, look):
    """Drawn in the margin. Knows how the story ends."""
    fur = tone("#F6E9C8", .6)
    for d, e in (("-26,-34:0 -58,-86 -52,-138 -28,-136 -12,-90 -6,-40:0", "-36,-52 -46,-90 -40,-122 -28,-92 -20,-54"), ("4,-38:0 0,-92 14,-142 36,-138 34,-88 24,-34:0", "12,-50 10,-90 22,-124 26,-90 20,-52")):
        p.solid(blob(d), fur, edge=5, line=6)
        p.fill(blob(e), "#F2A0AE", .9)
    p.solid(blob("0,-46 32,-38 50,-12 58,12 48,32 22,42 -10,40 -36,28 -46,4 -38,-30"), fur, edge=6)
    p.solid(oval(56, 6, 7, 6), tone("#F07F8A", .5), edge=1.5, line=4)
    dots(p, 12, -8)
    p.stroke("M-2 -24L18 -18M46 -22L34 -18", INK, 5)
    p.solid(box(38, 24, 12, 13, 2), PAPER, edge=1, line=3.5)
    p.stroke("M52 18Q42 26 28 20", INK, 4)


def scut_and_quiver(p, look, top):
    p.solid(oval(70, top + 52, 17), PAPER, edge=4, line=5)
    p.add(f'<g transform="translate(78 {num(top + 22)}) rotate(-24)">')
    for x in (-9, 2, 12):
        p.stroke(f"M{x} -20V-48", INK, 7)
        p.solid(blob(f"{x},-40:0 {x - 8},-58 {x},-68:0 {x + 8},-58"), tone("#D2404A", .5), edge=1.5, line=4)
    p.solid(chunk("-16,-26 18,-26 14,40 -12,40", 5), DARKWOOD, edge=3, line=5)
    p.end()


def armed(p, look, top):
    scut_and_quiver(p, look, top)
    in_far_hand(carrot_lance, 8)(p, look, top)


def carrot_lance(p):
    p.solid(box(-5, -84, 10, 136, 4), WOOD, edge=2, line=5)
    for k in (-1, 0, 1):
        p.solid(blob(f"0,-84:0 {k * 16 - 6},-70 {k * 24},-58:0 {k * 10 + 5},-70"), LEAF, edge=2, line=4.5)
    p.solid(blob("-16,-84 0,-92 16,-84 10,-116 0,-150:0 -10,-116"), tone("#FF9A3D", .5), edge=4, line=5.5, inside=lambda: p.stroke("M-16 -100H-2M4 -116H14M-10 -128H0", "#C9651F", 4))


def horned_headdress(p, look):
    """Wider than most doors, so she is rarely indoors."""
    m.fringe(p, look)
    p.solid(blob("-86,-58:0 -104,-20 -92,20 -108,56:0 -66,48 -62,0 -58,-40"), tone("#F6E9C8", .7), edge=4, line=5)
    p.solid(blob("-46,-14:0 -74,-34 -100,-58 -100,-90 -70,-94 -36,-66 2,-56 38,-68 66,-98 94,-96 94,-64 70,-40 48,-18:0 0,-34"), tone("#D2404A", .5), edge=7, line=6,
            inside=lambda: [p.stroke(f"M{x} -100l70 90M{x + 70} -100l-70 90", "#FFC83E", 3.5) for x in range(-150, 110, 26)])
    p.solid(blob("-49,-12:0 0,-40 50,-20:0 49,-6:0 0,-24 -46,2:0"), GOLD, edge=3, line=5)


def green_gown(p, look, top):
    m.skirt("#2F7A44", 226, "#8CC152", 10)(p, look, top)
    p.stroke(f"M76 {top + 46}H140", "#FFC83E", 8)


def hooded_hen(p):
    """The falcon is on order."""
    p.add('<g transform="translate(22 22)">')
    brown = tone("#C9814A", .5)
    p.solid(blob("-34,-46:0 -56,-64 -52,-34 -30,-10 6,-4 28,-18 30,-44 10,-46 -10,-34"), brown, edge=5, line=5.5)
    p.solid(blob("-30,-34 -4,-32 2,-16 -18,-12"), brown, edge=3, line=4.5)
    p.solid(blob("8,-40 6,-74 22,-88 40,-78 40,-52 30,-34"), brown, edge=4, line=5)
    p.solid(blob("4,-62:0 6,-88 24,-96 42,-84 42,-64:0"), tone("#3E62B8", .5), edge=4, line=5)
    p.solid(blob("20,-94:0 6,-114 22,-110 32,-118 28,-94:0"), RED, edge=2, line=4.5)
    p.solid("M40 -68L58 -60L38 -54Z", GOLD, edge=1, line=4.5)
    p.solid(oval(38, -44, 6, 8), RED, edge=1.5, line=4)
    p.end()


def farm_hood(p, look):
    cloth = tone(look["hatColour"], .45)
    p.solid("M-48 34Q-66 -56 -4 -62Q40 -62 52 -28Q52 -18 40 -22Q10 -34 -4 -14Q-12 10 2 42Q-30 52 -48 34Z", cloth, edge=6)
    p.solid(blob("-40,-44:0 -78,-52 -92,-18 -84,8:0 -72,-18 -50,-22"), cloth, edge=3, line=5)


def great_turnip(p, look, top):
    """His neighbour's is bigger. He doesn't sleep."""
    for d in ("30,-20:0 6,-60 -34,-74 -24,-42 8,-10", "34,-22:0 28,-76 50,-108 66,-72 48,-20", "44,-18:0 74,-58 104,-62 90,-34 54,-8"):
        p.solid(blob(" ".join(f"{float(w.split(',')[0]) + 14:g},{float(w.split(',')[1].split(':')[0]) + top + 2:g}" + (":0" if ":0" in w else "") for w in d.split())), LEAF, edge=4, line=5.5)
    t = Tone("#FFFFFF", "#FBF2F4", "#EBD6E2", "#B58FAE")
    p.solid(blob(f"50,{top - 26} 96,{top - 10} 104,{top + 30} 78,{top + 62} 40,{top + 74} 12,{top + 100}:0 10,{top + 66} -12,{top + 36} -6,{top - 4} 20,{top - 24}"), t, edge=9, line=6, inside=lambda: (
        p.fill(blob(f"-30,{top - 50} 120,{top - 50} 120,{top + 12} 70,{top + 4} 30,{top + 18} -30,{top + 10}"), "#B5589A"), p.stroke(f"M10 {top + 44}q14 6 26 2M20 {top + 60}q10 4 18 0", t.shade, 4)))


def rope_belt(p, look, top):
    m.plain(p, look, top)
    p.stroke(f"M66 {top + 46}H150", INK, 11)
    p.stroke(f"M66 {top + 46}H150", "#E8C9A0", 5)


def crier_hat(p, look):
    p.solid(blob("-20,-60:0 -60,-92 -92,-84 -84,-60:0 -62,-66 -38,-48"), PAPER, edge=4, line=5)
    hat = tone("#2F5FC8", .45)
    p.solid(blob("-62,-22:0 -56,-56 -16,-74 30,-70 58,-48 66,-18:0 36,-32 0,-36 -36,-32"), hat, edge=6, line=6, inside=lambda: p.stroke("M-62 -22Q-36 -32 0 -36T66 -18", "#FFC83E", 12))
    for x, y in ((-40, 0), (-44, 18)):
        p.solid(oval(x, y, 12, 10), PAPER, edge=3, line=4.5)


def shout(p, look, effort):
    p.stroke("M4 -20L18 -24M44 -22L32 -24", "#8A5A2E", 5)
    p.solid(oval(30, 30, 13, 12), tone("#7A3A3A"), edge=0, line=4.5, inside=lambda: p.fill(oval(30, 40, 9, 6), "#F07F6A"))


def bell(p):
    p.solid(box(-6, -4, 12, 26, 5), DARKWOOD, edge=2, line=5)
    p.solid(oval(0, -50, 8), DARKSTEEL, edge=2, line=5)
    p.solid("M-32 -46H32Q20 -38 18 -20Q16 -2 0 -2T-18 -20Q-20 -38 -32 -46Z", GOLD, edge=5, line=5.5)


def proclamation(p, look, top):
    """Read as far as the middle. The rest is about turnips."""
    p.solid(blob(f"140,{top + 8}:0 174,{top + 4}:0 172,{top + 60} 180,{top + 84} 204,{top + 88}:0 206,{top + 98}:0 168,{top + 100} 144,{top + 82} 142,{top + 50}"), PAPER, edge=4, line=5,
            inside=lambda: p.stroke("".join(f"M148 {top + y}H168" for y in range(18, 80, 10)), "#A8957A", 3.5))
    p.solid(box(134, top + 1, 46, 13, 6), WOOD, edge=2, line=5)


STROLLERS = {
    "pilloried": dict(skin="pale", shirt="#8FB06A", trousers="#8A6248", hat=m.comb_over, hair="#B5652F", face=m.tooth, clothes=patched, over=pillory,
                      walk=dict(arms=((-40, -100), (60, 100))), stand=dict(arms=((-40, -100), (60, 100)), lean=5)),
    "hare": dict(masked(hare_head, shirt="#D2404A", trousers="#F6E9C8", boots="#F6E9C8", clothes=tabard, behind=armed) | dict(skin="#F6E9C8"), size=(.88, .9), swing=44, lift=76,
                 walk=dict(arms=(None, AHEAD), lean=2), stand=dict(arms=((-40, 60), AHEAD))),
    "hen-lady": dict(skin="tan", shirt="#2F7A44", trousers="#2F7A44", boots="#D2404A", hat=horned_headdress, hair="#6B4226", face=m.lips, eyes=m.lashes, clothes=nothing, apron=green_gown, behind=in_far_hand(hooded_hen), size=(.98, 1.08), swing=26, lift=34,
                     walk=dict(arms=((-14, 20), AHEAD), lean=-3), stand=dict(arms=((-40, 70), AHEAD), lean=-5)),
    "turnip-farmer": dict(skin="pale", shirt="#C98F5A", trousers="#6B4F3A", boots="#8A6248", hat=farm_hood, hatColour="#2F7A44", hair="#C9A04A", face=m.stubble, clothes=rope_belt, behind=great_turnip, swing=34,
                          walk=dict(arms=((-40, -20), (-20, 10)), lean=15), stand=dict(arms=((-40, -20), (30, 110)), lean=11)),
    "crier": dict(skin="pale", shirt="#D2404A", trousers="#F6E9C8", boots="#3B3A55", hat=crier_hat, hair="#F1EFE8", face=shout, clothes=m.tailcoat, apron=proclamation, tool=bell, size=(1.2, .98), swing=28, lift=40,
                  walk=dict(arms=((-50, -120), (60, 80)), held=-130, lean=-4), stand=dict(arms=((-60, -150), (60, 80)), held=-150, lean=-8)),
}


# --- What drives there

def wooden_horse():
    """A present. It doesn't say from whom, and it giggles."""
    w, h = 410, 330
    p = cars.car(w, h)
    for x in (104, 138, 246, 280):
        p.solid(chunk(f"{x - 14},200 {x + 14},200 {x + 10},282 {x - 10},282", 3), DARKWOOD if x in (138, 280) else WOOD, edge=5)
    # a tail of rope
    p.stroke("M86 140Q36 150 42 226", INK, 26)
    p.stroke("M86 140Q36 150 42 226", "#E8C9A0", 15)
    p.stroke("M74 146l-10 -12M56 164l-14 -8M48 188l-14 -4M46 210l-13 0", "#B58A5A", 4)
    # neck and head, from the same old fence
    p.solid(chunk("214,150 206,118 228,118 216,88 242,92 234,60 258,66 258,34 280,46 292,70 262,160", 4), tone("#D2404A", .5), edge=5)
    p.solid(chunk("236,150:8 268,50:10 326,22:8 382,78:12 372,104:10 338,106:8 316,92:6 308,166:10"), WOOD, edge=9, inside=lambda: (
        p.stroke("M250 90L320 70M242 120L316 110", WOOD.shade, 4), p.fill(oval(364, 86, 5), INK)))
    p.solid(chunk("276,46 282,8 306,32", 4), WOOD, edge=4)
    p.solid(oval(322, 58, 13), PAPER, edge=0, line=5)
    p.fill(oval(325, 59, 6), INK)
    p.stroke("M344 98Q356 92 370 96", INK, 5)

    def planks():
        for y in (138, 164, 190):
            p.stroke(f"M60 {y}H330", WOOD.shade, 5)
        for x, y in ((92, 126), (92, 176), (296, 150), (296, 200)):
            p.fill(oval(x, y, 4), INK)
    p.solid(chunk("74,116:24 310,112:24 318,212:24 72,214:24"), WOOD, edge=10, inside=planks)
    # who isn't in there
    p.solid(chunk("98,136 170,134 170,184 98,186", 5), Tone(*["#3A2430"] * 4), edge=0, line=6)
    for x, y in ((114, 152), (132, 152), (140, 172), (157, 172)):
        p.fill(oval(x, y, 6.5, 7.5), WHITE)
        p.fill(oval(x + 2, y + 1, 3, 4), INK)
    p.solid(chunk("92,186 176,184 178,198 92,200", 3), DARKWOOD, edge=3, line=5)
    # the bow
    p.fill(box(204, 116, 20, 97), "#3E62B8")
    p.stroke("M204 116V212M224 116V212", INK, 5)
    for k in (-1, 1):
        p.solid(blob(f"214,118:0 {214 + k * 18},94 {214 + k * 40},94 {214 + k * 40},118 {214 + k * 18},126"), BLUE, edge=4, line=5.5)
    p.solid(oval(214, 118, 11), BLUE, edge=3, line=5.5)
    p.solid(box(40, 270, 320, 22, 7), tone("#2F7A44", .5), edge=5)
    p.save("worlds/middle/wooden-horse")



if __name__ == "__main__":
    draw_people("worlds/middle/people", STROLLERS, sys.argv[1:])
    if wanted("wooden-horse"):
        wooden_horse()
