#!/usr/bin/env python3
"""Writes who passes by in Sewer City, assets/art/worlds/sewer/people, as townspeople.py does at home."""

from sewer import *
from townspeople import creature, draw_people, two_legs


def bathing_cap(p, look):
    """Took the long slide."""
    p.solid("M-47 -6Q-52 -58 2 -58T49 -14Q0 -30 -47 -6Z", tone(look["hatColour"], .5), edge=6, inside=lambda: [p.fill(oval(x, y, 5), WHITE) for x, y in ((-34, -24), (-16, -42), (8, -48), (30, -38), (-8, -28), (16, -32))])
    p.stroke("M-50 18V-66", INK, 15)
    p.stroke("M-50 18V-66", "#FFB02E", 7)
    p.solid(box(0, -20, 50, 30, 12), tone("#E5604D", .5), edge=3, line=5)
    p.solid(box(7, -14, 36, 18, 7), ICE, edge=1.5, line=4)
    p.fill(oval(18, -4, 4, 6) + oval(34, -4, 4, 6), INK)


def sock(i):
    """Went into the wash with its brother."""
    p = creature()
    green, orange = tone("#8FDB34", .5), "#CB6C3C"
    drop = two_legs(p, i, tone("#CB6C3C", .4), tone("#6B4A3A", .35))
    turn = 0 if i is None else 3 * math.sin(math.tau * i / 8)
    p.add(f'<g transform="translate(0 {num(drop)}) rotate({num(turn)} 0 -40)">')
    p.solid("M-34 -34V-150Q-36 -206 14 -210Q50 -212 76 -196Q104 -182 96 -158Q86 -138 54 -142Q36 -144 36 -128V-34Q0 -24 -34 -34Z", green, edge=9, line=6, inside=lambda: (
        [p.fill(box(-50, y, 100, 15), orange) for y in (-62, -92, -122)],
        p.fill(blob("66,-220 120,-210 120,-130 74,-134 84,-160 82,-184"), orange), p.fill(blob("-50,-164 -22,-160 -8,-186 -20,-220 -50,-220"), orange)))
    p.solid(box(-42, -46, 86, 22, 9), tone("#FFF3A0", .5), edge=4, line=5.5)
    # a darned hole
    p.solid(chunk("-20,-146 4,-148 6,-126 -18,-124", 3), tone("#5FC4E0", .5), edge=2, line=4)
    for x in (26, 54):
        p.solid(oval(x, -196, 15), PAPER, edge=2, line=5)
        p.fill(oval(x + 4, -194, 6, 7), INK)
    p.stroke("M50 -166Q70 -158 92 -168", INK, 5)
    p.end()
    p.end()
    return p


def wrapped_head(p, look):
    """Please don't pull."""
    p.solid(blob("0,-52 34,-44 50,-14 46,18 30,40 0,46 -30,38 -48,14 -48,-16 -32,-44"), PAPER, edge=6, line=6, inside=lambda: (
        p.fill(blob("-60,-18 60,-24 60,6 -60,8"), "#3B4A44"),
        p.stroke("M-50 -36Q0 -20 50 -40M-50 -44Q0 -52 40 -30M-54 20Q0 34 56 14M-50 34Q0 22 50 34", PAPER.shade, 4)))
    for x in (12, 36):
        p.fill(oval(x, -6, 9, 10), WHITE)
        p.fill(oval(x + 2, -4, 4.5, 6), INK)


def wraps(p, look, top):
    p.stroke("".join(f"M66 {top + y}Q106 {top + y + 14 * k} 150 {top + y - 4}" for y, k in ((8, 1), (24, -1), (38, 1), (54, -1))), PAPER.shade, 4)


def loose_end(p, look, top):
    p.solid(blob(f"84,{top + 44}:0 54,{top + 30} 26,{top + 52} -2,{top + 36} -26,{top + 48}:0 -28,{top + 70}:0 -2,{top + 58} 28,{top + 74} 56,{top + 52} 86,{top + 64}:0"), PAPER, edge=4, line=5,
            inside=lambda: p.stroke(f"M10 {top + 30}V{top + 80}M50 {top + 30}V{top + 80}", PAPER.shade, 3))


def roll(p):
    p.solid(box(-26, -40, 52, 40, 7), PAPER, edge=4, line=5)
    p.solid(oval(0, -40, 26, 10), PAPER, edge=2, line=4.5)
    p.fill(oval(0, -40, 9, 3.5), "#9A6438")


def roach_head(p, look):
    """Was here before the pipes. Expects to see them out."""
    brown = tone("#A8562E", .5)
    for d in ("M0 -36C-10 -100 -60 -124 -96 -104", "M18 -36C30 -96 74 -124 108 -96"):
        p.stroke(d, INK, 8)
        p.stroke(d, brown.top, 3)
    p.solid(blob("0,-44 32,-36 46,-8 40,24 16,42 -16,40 -38,20 -42,-10 -28,-36"), brown, edge=6)
    dots(p, 10, -8)
    p.stroke(oval(32, -8, 13), INK, 8)
    p.stroke(oval(32, -8, 13), GOLD.top, 4)
    p.stroke("M44 -2Q54 18 44 38", GOLD.shade, 3)
    p.solid(blob("18,18 30,14 42,20 50,14:0 44,32 20,32 6,14:0"), tone("#4A2E2A", .3), edge=2, line=4)
    p.add('<g transform="translate(2 -14) scale(0.74)">')
    m.top_hat(p, dict(hatColour="#3B4A44"))
    p.end()


def wing_case(p, look, top):
    shell = tone("#CB6C3C", .6)
    p.solid(blob(f"104,{top - 10} 62,{top - 8} 34,{top + 26} 28,{top + 64} 46,{top + 88}:0 84,{top + 84} 110,{top + 50}"), shell, edge=7, line=6, inside=lambda: (
        p.stroke(f"M100 {top - 6}Q60 {top + 30} 50 {top + 90}", shell.shade, 5), p.stroke(f"M30 {top + 50}Q60 {top + 44} 80 {top + 60}", shell.shade, 3, .6)))
    p.glint(58, top + 18, 18, -50)


def cane(p):
    p.stroke("M0 0V-62", INK, 12)
    p.stroke("M0 0V-61", "#3B4A44", 6)
    p.solid(oval(0, 4, 9), GOLD, edge=2, line=4.5)


def octopus(i):
    """Only wanted to hold a door open, and then somebody gave her a coat."""
    p = creature(1.02)
    t = tone("#E8785A", .55)
    a = 0 if i is None else math.tau * i / 8
    drop = 0 if i is None else 3 * math.cos(2 * a)

    def tentacle(x, foot, up, back):
        d = f"M{num(x)} -78C{num(x * 1.5)} -40 {num(foot - 6)} {num(-38 - up)} {num(foot)} {num(-15 - up)}q12 5 24 -2"
        p.stroke(d, INK, 29)
        p.stroke(d, t.shade if back else t.bottom, 18)
        if not back:
            p.stroke(d, t.top, 9)
    for k, x in enumerate((-22, 2, 26)):
        p.line = 6
        s = a + math.pi * (1 - k % 2)
        tentacle(x, x * 1.3 - 4 + 15 * math.sin(s), max(0, math.cos(s)) * 12 if i is not None else 0, True)
    for k, x in enumerate((-30, -6, 18)):
        s = a + math.pi * (k % 2)
        tentacle(x, x * 1.4 - 6 + 15 * math.sin(s), max(0, math.cos(s)) * 12 if i is not None else 0, False)
    p.add(f'<g transform="translate(0 {num(drop)}) rotate({num(3 * math.sin(a))} 0 -60)">')
    p.solid(blob("0,-214 50,-200 68,-156 56,-116 40,-88 44,-66 0,-58 -44,-66 -38,-88 -56,-118 -66,-158 -48,-200"), t, edge=9, line=6, inside=lambda: [
        p.fill(oval(x, y, r, r * .8), t.shade, .5) for x, y, r in ((-40, -170, 9), (-30, -192, 6), (-46, -146, 6), (-24, -156, 5))])
    for x in (8, 40):
        p.solid(oval(x, -142, 15, 17), PAPER, edge=2, line=5)
        p.fill(oval(x + 4, -140, 6, 8), INK)
    p.fill(oval(-8, -118, 9, 6) + oval(54, -118, 7, 5), "#C9405A", .5)
    p.stroke("M18 -112q10 8 20 0", INK, 5)
    p.add('<g transform="translate(2 -180)">')
    p.solid(blob("-40,-16:0 -34,-44 0,-52 36,-44 44,-18:0"), tone("#5FC4E0", .5), edge=5, line=5.5, inside=lambda: p.fill(box(-60, -32, 120, 11), "#FFF3A0"))
    p.solid(blob("-66,-14 -36,-24 40,-26 70,-16 44,-8 0,-12 -40,-6"), tone("#5FC4E0", .5), edge=3, line=5.5)
    p.end()
    # two arms are left for what she carries
    for d, x, y, what in (("M40 -84Q84 -70 84 -104", 84, -106, coffee), ("M-36 -84Q-84 -84 -82 -58", -82, -56, handbag)):
        p.stroke(d, INK, 25)
        p.stroke(d, t.bottom, 14)
        p.stroke(d, t.top, 7)
        held(p, x, y, 0, what)
        p.solid(oval(x, y, 10), t, edge=2, line=5)
    p.end()
    p.end()
    return p


def coffee(p):
    p.solid(chunk("-14,-38 16,-38 12,6 -10,6", 3), PAPER, edge=2.5, line=4.5, inside=lambda: p.fill(box(-20, -24, 40, 14), "#CB6C3C"))
    p.solid(box(-17, -43, 36, 8, 3), DARKWOOD, edge=1.5, line=4)


def handbag(p):
    p.stroke("M-14 20Q0 -14 14 20", INK, 7)
    p.solid(chunk("-24,16 24,16 28,50 -28,50", 7), tone("#5FA84E", .5), edge=4, line=5)
    p.solid(oval(0, 22, 5), GOLD, edge=1, line=4)


STROLLERS = {
    "bather": dict(skin="pale", shirt="#F8F0E3", trousers="#F9C9A2", boots="#8FDB34", hat=bathing_cap, hatColour="#5FC4E0", hair="#8A4B27", face=m.handlebar, eyes=no_eyes, clothes=m.stripes("#E5604D"), apron=m.swim_ring,
                   size=(1.14, .98), lift=74, walk=dict(arms=((-50, -34), (50, 66)), lean=-3), stand=dict(arms=((-46, 20), (60, 150)))),
    "sock": (sock, .6),
    "paper-mummy": dict(masked(wrapped_head, shirt="#F8F0E3", trousers="#F8F0E3", boots="#EEE2CF", clothes=wraps, behind=loose_end, tool=roll) | dict(skin="#F8F0E3"), size=(.96, 1.12), swing=24, lift=30,
                        walk=dict(arms=((50, 78), (70, 90)), held=64, lean=3), stand=dict(arms=((50, 84), (72, 96)), held=60, lean=-3)),
    "cockroach": dict(masked(roach_head, shirt="#3B4A44", trousers="#6B667A", boots="#3B3240", clothes=m.tailcoat, behind=wing_case, tool=cane) | dict(skin="#A8562E"), size=(.94, 1.06), swing=36,
                      walk=dict(arms=((30, 60),), held=160, lean=2), stand=dict(arms=((34, 50), (-10, 20)), held=176)),
    "octopus": (octopus, .5),
}


if __name__ == "__main__":
    draw_people("worlds/sewer/people", STROLLERS, sys.argv[1:])
