#!/usr/bin/env python3
"""Writes who and what passes by in the Clone Lab, assets/art/worlds/lab, as townspeople.py and cars.py do at home."""

from lab import *
from townspeople import AHEAD, creature, draw_people, in_far_hand, webbed_feet
import cars


def no_head(p, look, *_):
    """The serum works. Now for the one that undoes it."""
    p.solid(blob("-40,44:0 -34,26 0,20 36,26 44,42:0 20,58 -20,58"), tone(PINK), edge=5, line=5.5, inside=lambda: p.stroke("M-40 40Q0 50 44 38", "#FFFFFF", 5, .8))
    p.solid(blob("-38,46:0 -84,40 -98,62:0 -78,60 -92,80:0 -50,70 -34,58"), tone(PINK), edge=4, line=5)
    p.add('<g transform="translate(0 2)">')
    m.shades(p, False, False)
    p.end()
    hat = tone("#8C6FD0", .45)
    p.solid(blob("-40,-36:0 -38,-76 -12,-86 6,-76 28,-82 38,-44:0"), hat, edge=5, line=6, inside=lambda: p.fill(box(-50, -56, 100, 13), INK))
    p.solid(blob("-66,-34 -34,-46 32,-50 70,-28 42,-28 0,-34 -46,-22"), hat, edge=4, line=5.5)


def two_heads(p, look, skin, blink, effort):
    """They took the wrong door, and both know whose idea it was."""
    p.add('<g transform="translate(-34 -4) rotate(-9) scale(-0.94 0.94)">')
    people.head(p, dict(look, hat=m.fringe, hair="#8A4B27", face=people.smile, eyes=m.lashes), skin, blink, effort)
    p.end()
    p.add('<g transform="translate(36 2) rotate(8) scale(0.94)">')
    people.head(p, dict(look, hat=people.cap, hatColour="#29B8D6", hair="#8A4B27", face=m.stubble), skin, blink, effort)
    p.end()


def visitors_badge(p, look, top):
    m.plain(p, look, top)
    p.stroke(f"M90 {top}L104 {top + 22}L118 {top}", "#29B8D6", 4)
    p.solid(box(91, top + 20, 26, 20, 3), PAPER, edge=2, line=4)
    p.fill(oval(99, top + 30, 4) + oval(109, top + 30, 4), "#FF6FB5")


def floor_plan(p):
    p.solid(chunk("-24,-30 0,-24 26,-32 52,-24 52,26 26,18 0,26 -24,20", 2), PAPER, edge=3, line=5, inside=lambda: (
        p.stroke("M0 -40V40M26 -40V40", PAPER.shade, 4), p.stroke("M-14 8V-10H14V6H38V-10", "#FF6FB5", 4.5)))
    p.solid(oval(38, -10, 5), tone("#29B8D6", .5), edge=1, line=3.5)


def cube_hen(i):
    """Hatched from the square egg. Stacks beautifully."""
    p = creature(1.04)
    buff = tone("#FFB8D8", .6)
    turn = webbed_feet(p, i, tone("#FFB02E", .5), x=0, apart=16)
    p.add(f'<g transform="rotate({num(4 * turn)} 0 -40)">')
    for y, c in ((-112, "#5CD3E4"), (-92, "#FF6FB5"), (-72, "#8C6FD0")):
        p.solid(blob(f"-50,{y + 20}:0 -78,{y + 12} -104,{y - 18}:0 -74,{y - 16} -48,{y - 4}:0"), tone(c, .5), edge=4, line=5.5)
    for x, h in ((-30, 20), (-8, 28), (14, 20)):
        p.solid(blob(f"{x - 14},-140:0 {x - 14},{-142 - h} {x},{-152 - h} {x + 14},{-142 - h} {x + 14},-140:0"), RED, edge=4, line=5.5)
    p.solid(chunk("-62,-144 62,-144 62,-32 -62,-32", 14), buff, edge=10, line=6, inside=lambda: [p.fill(oval(x, y, 6, 5), buff.shade, .5) for x, y in ((-44, -122), (-24, -130), (-48, -100), (-20, -112))])
    p.solid(blob("50,-104:0 88,-92 52,-78:0"), tone("#FFB02E", .5), edge=3, line=5.5)
    p.solid(blob("46,-78 60,-76 58,-52 46,-50 40,-64"), RED, edge=3, line=5)
    for x in (10, 40):
        p.solid(oval(x, -110, 14), PAPER, edge=2, line=5)
        p.fill(oval(x + 4, -108, 5.5, 6.5), INK)
    p.solid(chunk("-16,-76 18,-76 18,-44 -16,-44", 9), PAPER, edge=5, line=5)
    p.solid(blob("-54,-86:0 -20,-90 8,-72 -2,-52 -30,-44 -52,-56"), buff, edge=5, line=5.5, inside=lambda: p.stroke("M-40 -66Q-28 -56 -12 -60", buff.shade, 4))
    p.end()
    p.end()
    return p


def cone_head(p, look):
    """Volunteered. Thought it said lunch."""
    p.solid(blob("-30,44:0 -44,10 -74,-62:0 0,-84 84,-50:0 52,14 34,48:0 0,54"), Tone("#FFFFFF", "#E9FBFF", "#B5E3EE", "#6FB2C6"), edge=7, line=6)
    p.fill(blob("-60,-56:0 0,-72 72,-46:0 0,-30"), "#8FCBDB", .55)
    fur = tone("#E8A25A", .5)
    for x in (-30, 26):
        p.solid(oval(x, -34, 14, 12), tone("#C9783A", .4), edge=3, line=5)
    p.solid(blob("0,-46 30,-38 46,-10 42,18 18,34 -14,34 -38,18 -42,-12 -28,-38"), fur, edge=6, inside=lambda: p.fill(blob("-4,-60 22,-56 16,-10 24,40 -2,40 2,-4"), "#FFF8EE"))
    dots(p, 0, -10)
    p.solid(oval(18, 8, 7, 5), tone("#F07F8A", .5), edge=1.5, line=4)
    p.solid(box(11, 16, 14, 11, 2), PAPER, edge=1, line=3.5)
    p.fill(blob("-36,34:0 0,42 40,36:0 34,48:0 0,54 -30,46:0"), "#E9FBFF")
    p.stroke("M-34 36Q0 46 40 36", INK, 5)


def open_gown(p, look, top):
    m.skirt("#BFEAF2", 206, None, 4)(p, look, top)
    for x, y in ((84, 20), (104, 34), (126, 22), (92, 66), (118, 70)):
        p.fill(oval(x, top + y, 4), "#FF6FB5")


def drip_stand(p):
    """Raspberry."""
    p.stroke("M0 52V-104Q0 -116 16 -116", INK, 12)
    p.stroke("M0 52V-104Q0 -116 16 -116", STEEL.top, 5)
    p.stroke("M-18 54H18", INK, 10)
    for x in (-18, 18):
        p.solid(oval(x, 58, 7), DARKSTEEL, edge=2, line=4)
    p.solid(box(4, -112, 30, 48, 9), Tone("#FFFFFF", "#FFD0E6", "#FF8FC4", "#C94A8A"), edge=4, line=5, inside=lambda: p.fill(box(0, -90, 40, 40), "#FF6FB5"))


def rex_head(p, look):
    """From the same tray of eggs. Works in accounting now."""
    t = tone("#29B8D6", .5)
    p.solid(blob("-42,-10 -34,-44 -4,-56 34,-46 78,-38 96,-20 92,6 60,12 40,16 84,18 82,32 44,42 4,46 -30,38"), t, edge=7, line=6, inside=lambda: (
        p.fill(blob("20,20 90,14 90,50 10,54"), "#BDF1F7"), [p.fill(oval(x, y, 6, 5), t.shade, .55) for x, y in ((-26, -22), (-10, -38), (-28, 2), (8, -44))]))
    p.stroke("M26 14Q50 18 90 4", INK, 5)
    for x in (44, 58, 72):
        p.solid(f"M{x - 6} 13L{x} 25L{x + 6} 11Z", PAPER, edge=0, line=3.5)
    p.fill(oval(84, -18, 3.5), INK)
    dots(p, 18, -20)
    p.fill(oval(18, -20, 13) + oval(42, -20, 13), "#D6F4FF", .3)
    p.stroke(oval(18, -20, 14) + oval(44, -20, 13), INK, 4.5)
    p.stroke("M4 -22L-22 -26", INK, 4.5)


def rex_tail(p, look, top):
    p.solid(blob(f"92,{top + 30}:0 50,{top + 44} 18,{top + 40} -18,{top + 16}:0 -2,{top + 64} 40,{top + 86} 92,{top + 76}:0"), tone("#29B8D6", .5), edge=6, line=6)


def mug(p):
    """If he drinks from it, nobody has seen how."""
    p.stroke("M14 6q20 0 18 -14t-18 -10", INK, 14)
    p.stroke("M14 6q20 0 18 -14t-18 -10", "#FFD23F", 6)
    p.solid(chunk("-18,-26 18,-26 16,18 -16,18", 5), tone("#FFD23F", .5), edge=4, line=5)


STROLLERS = {
    "nobody": dict(skin="#F4F1F6", shirt="#E8C98A", trousers="#6B5B8F", boots="#3B4058", head=no_head, clothes=m.trench, size=(1, 1.1), apron=m.skirt("#E8C98A", 208, None, 2),
                   walk=dict(), stand=dict(arms=((40, 150), (10, 20)))),
    "two-heads": dict(skin="pale", shirt="#FFD23F", trousers="#8C6FD0", boots="#FF6FB5", head=two_heads, clothes=visitors_badge, tool=floor_plan, size=(1.04, 1.02),
                      walk=dict(arms=((6, 44), (30, 84)), held=0), stand=dict(arms=((6, 50), (30, 84)), held=-6, lean=-4)),
    "cube-hen": (cube_hen, .44),
    "guinea-pig": dict(masked(cone_head, shirt="#BFEAF2", trousers="#E8A25A", boots="#FF6FB5", clothes=nothing, apron=open_gown, behind=in_far_hand(drip_stand)) | dict(skin="#E8A25A"), size=(.92, .86), swing=30, lift=44,
                       walk=dict(arms=(None, AHEAD)), stand=dict(arms=((-20, 30), AHEAD))),
    "accountant": dict(masked(rex_head, shirt="#FFFFFF", trousers="#8C6FD0", boots="#29B8D6", clothes=m.tie, behind=rex_tail, tool=mug) | dict(skin="#29B8D6"), size=(1.14, 1.12), swing=36,
                       walk=dict(arms=((20, 96), (40, 130)), held=0, lean=6), stand=dict(arms=((20, 100), (40, 140)), held=8, lean=2)),
}


# --- What drives there

def capsule(p, wrong):
    p.fill(oval(0, 74, 92, 15), "#FF6FB5", .35)
    p.fill(oval(0, 70, 60, 9), "#FFFFFF", .7)
    p.add('<g transform="scale(1 -1)">' if wrong else "<g>")
    tim = dict(TIM, skin="#9BE07F") if wrong else TIM
    p.solid("M-86 6C-86 -60 -40 -96 4 -96S92 -60 92 6Z", GLASS, edge=0, line=6, inside=lambda: (
        p.solid(chunk("-34,10 -28,-22 26,-24 34,10", 12), tone("#F8F0E3"), edge=4, line=5), cars.rider(p, 4, -42, .6, **tim), p.fill("M-60 -100h22l-44 120h-22Z", WHITE, .4)))
    p.solid("M-104 0H108Q104 58 4 60T-104 0Z", WHITEWARE, edge=9, line=6, inside=lambda: p.fill(box(-110, 22, 230, 12), "#8C6FD0" if wrong else "#FF6FB5"))
    p.solid(box(-112, -9, 226, 18, 9), tone("#8C6FD0" if wrong else "#FF6FB5"), edge=4, line=5.5)
    p.solid(oval(96, 18, 9, 11), cars.LAMP, edge=2, line=5)
    p.end()


def capsules():
    """The first one works. The second one was cheaper."""
    w, h = 540, 230
    p = cars.car(w, h)
    p.stroke("M236 136Q270 152 304 132", INK, 14)
    p.stroke("M236 136Q270 152 304 132", "#FFD23F", 6)
    for x, y, wrong in ((126, 124, True), (410, 124, False)):
        p.add(f'<g transform="translate({x} {y})">')
        capsule(p, wrong)
        p.end()
    p.save("worlds/lab/capsules")



if __name__ == "__main__":
    draw_people("worlds/lab/people", STROLLERS, sys.argv[1:])
    if wanted("capsules"):
        capsules()
