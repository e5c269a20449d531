#!/usr/bin/env python3
"""Writes those who protest before the office, assets/art/people/protesters, and their signs, which need no words.

They hold up a fist; where there is a sign, it grips the pole.
"""

from townspeople import *

PROTESTERS = {
    "student": dict(skin="tan", shirt="#B36AE2", trousers="#4A5B8F", hat=beanie, hatColour="#5BC2B0", hair="#EF6FA0", back=long_hair, face=smile, eyes=glasses, clothes=pocket),
    "granny": dict(skin="pale", shirt="#4E9A63", trousers="#5B7FB8", hat=grey_hair, hatColour="#E5604D", hair="#D5DBE6", back=bun, face=granny, clothes=nothing, apron=shawl_short, size=(1, 0.88)),
    "farmer": dict(skin="pale", shirt="#D9573F", trousers="#4A6FB5", hat=sun_hat, hatColour="#4E9A63", hair="#B5652F", face=beard, clothes=overalls, size=(1.12, 0.98)),
    "punk": dict(skin="brown", shirt="#3B4058", trousers="#A33A4E", boots="#2F3448", hat=mohawk, hatColour="#6CCB5F", hair="#3E2F3A", face=grin, clothes=leather, size=(0.94, 1.08)),
    "beaver": dict(skin="pale", shirt="#9A6B4A", trousers="#9A6B4A", hat=beaver, hatColour="#9A6B4A", hair="#E8743B", face=freckles, clothes=belly, behind=flat_tail, size=(1.04, 1)),
    "swimmer": dict(skin="pale", shirt="#F9C9A2", trousers="#4C9BEA", boots="#F9C9A2", hat=snorkel, hair="#8A4B27", face=moustache, clothes=plain, apron=swim_ring),
    "cook": dict(skin="dark", shirt="#F8F0E3", trousers="#5B6377", hat=toque, hair="#2F2A3A", face=smile, clothes=nothing, apron=bakers_apron, size=(1, 0.94)),
    "surfer": dict(skin="tan", shirt="#F2B33D", trousers="#2FA89A", hat=head_band, hatColour="#E5604D", hair="#C9A04A", back=long_hair, face=stubble, eyes=shades, clothes=hawaii, size=(0.94, 1.1)),
}


def protester(look):
    p = Picture(WIDE * SIZE, HIGH * SIZE, LINE, pivot="0.5 0")
    wide, high = look.get("size", (1, 1))
    p.group("person", f"translate({num(WIDE * SIZE / 2)} {num(HIGH * SIZE)}) scale({num2(SIZE * wide)} {num2(SIZE * high)}) translate(-105 -{GROUND + 4})")
    person(p, look, bob=0.3, legs=((-8, 0), (9, 4)), arms=((-30, 40), (80, 130)), stretch=2)
    p.end()
    return p


# --- What the signs show, around (0, 0), within 44 to all sides

def melting_ice(p):
    p.solid(chunk("-13,6 13,6 0,34", 2), WOOD, edge=2, line=4)
    p.solid(blob("-18,8 -20,-12 -8,-26 8,-26 20,-12 19,8 24,24 14,22 12,10 2,14 -6,9 -10,28 -18,26"), tone("#EF8FA8", 0.6), edge=3, line=4)
    p.fill(oval(-22, 36, 7, 4), "#EF8FA8")


def fever(p):
    """A planet that should be in bed."""
    p.solid(oval(-4, 2, 27), BLUE, edge=4, line=4.5, inside=lambda: (
        p.fill(blob("-34,-14 -14,-26 -4,-10 -16,4 -34,8"), "#7DD869"), p.fill(blob("4,6 22,2 26,22 8,30"), "#7DD869")))
    p.stroke("M-16 -4l8 3l-8 3M10 -4l-8 3l8 3", INK, 3.5)
    p.stroke("M-10 14q7 -6 14 0", INK, 3.5)
    p.stroke("M4 12L32 -14", INK, 10)
    p.stroke("M4 12L32 -14", WHITE, 5)
    p.fill(oval(33, -15, 5), "#E5604D")


def small_floe(p):
    p.solid(blob("-34,24:0 -22,14 24,14 36,24:0 20,34 -20,34"), ICE, edge=3, line=4)
    p.solid(blob("0,-32 14,-24 16,0 14,18 -14,18 -16,0 -14,-24"), BLACK, edge=3, line=4, inside=lambda: p.fill(oval(3, 6, 10, 15), WHITE))
    p.fill(oval(-3, -16, 3), WHITE)
    p.fill(oval(7, -16, 3), WHITE)
    p.solid(blob("0,-10:0 14,-8:0 2,-3:0"), YELLOW, edge=1, line=3)


def hot_sun(p):
    p.solid("".join(f"{'L' if i else 'M'}{num((34 if i % 2 == 0 else 23) * math.cos(i * math.pi / 10))} {num((34 if i % 2 == 0 else 23) * math.sin(i * math.pi / 10))}" for i in range(20)) + "Z",
            tone("#FF8A34", 0.5), edge=3, line=4)
    p.solid(oval(0, 0, 20), YELLOW, edge=2, line=0)
    p.stroke("M-12 -8L-3 -3M12 -8L3 -3", INK, 4)
    p.stroke("M-8 10Q0 4 8 10", INK, 4)


def puddle_man(p):
    """He was a snowman."""
    p.solid(blob("-36,26 -18,16 16,15 36,26 18,35 -20,35"), ICE, edge=3, line=4)
    p.solid(chunk("-16,4 12,0 14,20 -14,22", 2), BLACK, edge=2, line=4)
    p.solid(chunk("-26,18 24,14 24,20 -26,25", 2), BLACK, edge=1, line=3.5)
    p.solid(blob("18,26:0 38,30:0 18,33:0"), tone("#FF8A34"), edge=1, line=3)
    p.stroke("M-4 -10q-6 -8 0 -14t0 -14M12 -12q-6 -8 0 -14", "#F2745C", 5)


def no_pickaxe(p):
    p.add('<g transform="scale(0.6) rotate(40) translate(0 34)">')
    pick(p)
    p.end()
    p.stroke(oval(0, 0, 31), INK, 12)
    p.stroke("M-22 -22L22 22", INK, 12)
    p.stroke(oval(0, 0, 31), "#E5604D", 6.5)
    p.stroke("M-22 -22L22 22", "#E5604D", 6.5)


def soup(p):
    """Nobody is sure about this one."""
    p.stroke("M-14 -14q-6 -7 0 -12t0 -12M0 -14q-6 -7 0 -12t0 -12M14 -14q-6 -7 0 -12t0 -12", "#9AA3B5", 4)
    p.solid("M-30 -4H30Q28 28 0 28T-30 -4Z", RED, edge=4, line=4.5)
    p.solid(oval(0, -4, 30, 9), tone("#FFB02E", 0.5), edge=2, line=4)
    p.fill(oval(-8, -5, 4, 2.5), "#6CCB5F")
    p.fill(oval(9, -3, 4, 2.5), "#6CCB5F")


SIGNS = {"ice-cream": melting_ice, "fever": fever, "floe": small_floe, "sun": hot_sun, "puddle": puddle_man, "no-pickaxe": no_pickaxe, "soup": soup}


def sign(picture, tilt):
    """Its pole is gripped at the pivot."""
    p = Picture(140, 180, 4, pivot=f"0.5 {24 / 180:.3f}")
    p.add(f'<g transform="rotate({tilt} 70 156) translate(70 10)">')
    p.solid(box(-4, 60, 8, 106, 3), WOOD, edge=1.5, line=4)
    p.solid(chunk("-44,7 45,4 43,84 -42,86", 5), PAPER, edge=3.5, line=4.5)
    p.add('<g transform="translate(0 45) scale(0.92)">')
    picture(p)
    p.end()
    p.end()
    return p


if __name__ == "__main__":
    for name, look in PROTESTERS.items():
        protester(look).save(f"people/protesters/{name}")
    for i, (name, picture) in enumerate(SIGNS.items()):
        sign(picture, (-5, 4, -3, 6, 3, -6, 2)[i]).save(f"people/signs/{name}")
