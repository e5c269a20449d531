"""What grows on the planets' maps. Each plant stands on 0,0 and is some 60 units high; FLORA says what grows where."""

import random

from hand import *

LINE = 3
DARK = 0.45  # how much ink there is in the outline of what only grows


def shape(p, d, t, ink=None):
    """A plant's part: an outline in its own colour, a shaded side, and a lit one up left."""
    line = ink or mix(t.shade, INK, DARK)
    p.add(f'<path d="{d}" fill="{t.bottom}" stroke="{line}" stroke-width="{LINE}"/>')


def leafy(p, d, t, spots):
    shape(p, d, t)
    for x, y, r in spots:
        p.fill(oval(x, y, r, r * 0.85), t.top)
        p.fill(oval(x - r * 0.2, y - r * 0.25, r * 0.6, r * 0.5), t.lit, 0.7)


def ground_shadow(p, r, x=0):
    p.fill(oval(x + 3, 0, r, r * 0.32), DEEP, 0.22)


# --- Plants

def tree(colour):
    def draw(p):
        ground_shadow(p, 20)
        shape(p, chunk("-4,-18 4,-18 5,1 -5,1", 1), WOOD)
        leafy(p, blob("-23,-26 -21,-45 -6,-58 12,-56 24,-42 22,-22 6,-14 -12,-15"), tone(colour, 0.4), ((-8, -38, 12), (11, -34, 9), (0, -50, 7)))
    return draw


def pine(colour, snow=False):
    def draw(p):
        ground_shadow(p, 17)
        shape(p, chunk("-4,-12 4,-12 4,1 -4,1", 1), DARKWOOD)
        t = tone(colour, 0.35)
        for y, w, h in ((-8, 21, 30), (-24, 17, 27), (-39, 12, 25)):
            shape(p, chunk(f"0,{y - h}:2 {w},{y}:4 {-w},{y}:4"), t)
            if snow:
                p.fill(chunk(f"0,{y - h + 2}:2 {w * 0.62},{y - h * 0.42}:3 {w * 0.2},{y - h * 0.5}:2 {-w * 0.15},{y - h * 0.34}:2 {-w * 0.62},{y - h * 0.42}:3"), "#FFFFFF")
            else:
                p.fill(chunk(f"-2,{y - h + 5}:2 -1,{y - 5}:2 {-w * 0.7},{y - 5}:2"), t.lit, 0.55)
    return draw


def palm(colour):
    def draw(p):
        ground_shadow(p, 16)
        shape(p, blob("-4,1:0 -2,-20 4,-40:0 9,-38 4,-18 4,1:0"), WOOD)
        t = tone(colour, 0.4)
        for d in ("6,-40:0 -6,-50 -20,-46 -28,-34:0 -14,-38 0,-36", "6,-40:0 2,-56 -10,-64 -20,-62:0 -8,-52 -2,-42", "6,-40:0 12,-58 24,-64 34,-58:0 20,-52 12,-42", "6,-40:0 20,-48 32,-42 38,-30:0 24,-36 12,-36"):
            shape(p, blob(d), t)
        p.stroke("M4 -41Q-8 -46 -18 -42M7 -42Q18 -52 26 -56", t.lit, 2, 0.8)
        for x in (2, 9):
            p.fill(oval(x, -37, 3.4), DARKWOOD.shade)
    return draw


def bush(colour, berries=None):
    def draw(p):
        ground_shadow(p, 17)
        leafy(p, blob("-18,0:0 -20,-12 -10,-23 4,-25 17,-16 19,0:0 0,2"), tone(colour, 0.4), ((-7, -12, 7), (7, -14, 6)))
        for x, y in ((-10, -7), (2, -18), (11, -7), (-2, -8)) if berries else ():
            p.fill(oval(x, y, 2.3), berries)
    return draw


def tuft(colour, h=12):
    def draw(p):
        p.stroke(f"M-6 0Q-7 {-h * 0.6} -11 {-h * 0.8}M0 0V{-h}M6 0Q7 {-h * 0.6} 11 {-h * 0.85}", colour, 2.8)
    return draw


def flowers(*colours):
    def draw(p):
        for i, (x, y) in enumerate(((-9, -6), (1, -11), (9, -3), (-1, 1))):
            c = colours[i % len(colours)]
            p.stroke(f"M{x} {y}v6", "#5F9A41", 2)
            p.fill(oval(x, y, 4), c)
            p.fill(oval(x, y, 1.7), "#F5B13D" if c != "#F5B13D" else "#FFF3C4")
    return draw


def rock(colour, s=1.0):
    def draw(p):
        t = tone(colour, 0.5)
        ground_shadow(p, 16 * s)
        d = [(-15, 0, 3), (-14, -11, 4), (-3, -20, 4), (9, -16, 4), (16, -4, 4), (13, 1, 3)]
        shape(p, chunk(" ".join(f"{x * s},{y * s}:{r}" for x, y, r in d)), t)
        p.fill(chunk(" ".join(f"{x * s},{y * s}:2" for x, y in ((-11, -10), (-3, -17), (5, -13), (-2, -7)))), t.lit, 0.8)
    return draw


def pebbles(colour):
    def draw(p):
        for x, y, r in ((-10, -2, 4), (2, -6, 3), (9, 0, 3.6)):
            p.fill(oval(x + 1, y + 1.4, r, r * 0.7), mix(colour, INK, 0.35))
            p.fill(oval(x, y, r, r * 0.7), colour)
    return draw


def patch(colour, alpha=0.5, w=26):
    """Where the ground itself looks a little different."""
    def draw(p):
        p.fill(blob(f"{-w},{w * 0.1} {-w * 0.72},{-w * 0.42} {w * 0.1},{-w * 0.56} {w * 0.8},{-w * 0.3} {w},{w * 0.16} {w * 0.3},{w * 0.52} {-w * 0.5},{w * 0.5}"), colour, alpha * 0.8)
    return draw


def cactus(p):
    t = tone("#5FA869", 0.4)
    ground_shadow(p, 14)
    shape(p, "M-5 -22H-11V-34a4 4 0 0 0 -8 0V-20Q-19 -14 -12 -14H-5Z", t)
    shape(p, "M5 -16H11V-28a4 4 0 0 1 8 0V-14Q19 -8 12 -8H5Z", t)
    shape(p, "M-7 1V-46a7 7 0 0 1 14 0V1Z", t)
    p.stroke("M-2 -46V-4", t.lit, 2.4, 0.8)
    p.fill(oval(0, -53, 4), "#FF7E9D")


def mushroom(cap, spots="#FFF6E8", h=44):
    def draw(p):
        t = tone(cap, 0.45)
        ground_shadow(p, 17)
        shape(p, blob(f"-6,1:0 -4,{-h * 0.4} -6,{-h * 0.7}:0 6,{-h * 0.7}:0 5,{-h * 0.4} 7,1:0"), PAPER)
        shape(p, f"M-23 {num(-h * 0.6)}Q-22 {-h - 8} 0 {-h - 8}T23 {num(-h * 0.6)}Q0 {num(-h * 0.42)} -23 {num(-h * 0.6)}Z", t)
        p.fill(f"M-18 {num(-h * 0.68)}Q-16 {-h - 4} 0 {-h - 4}Q-10 {num(-h * 0.8)} -12 {num(-h * 0.62)}Z", t.lit, 0.6)
        for x, y, r in ((-8, -h * 0.8, 3.4), (4, -h * 0.98, 3), (12, -h * 0.74, 3.6), (2, -h * 0.66, 2.6)):
            p.fill(oval(x, y, r, r * 0.8), spots)
    return draw


def little_mushrooms(cap):
    def draw(p):
        for x, y, s in ((-8, 0, 0.8), (3, -3, 1.1), (10, 2, 0.7)):
            p.stroke(f"M{x} {y}v{num(-8 * s)}", "#F6EBDD", 4 * s)
            p.fill(f"M{num(x - 7 * s)} {num(y - 7 * s)}Q{x} {num(y - 20 * s)} {num(x + 7 * s)} {num(y - 7 * s)}Z", cap)
            p.fill(oval(x - 1.5 * s, y - 11 * s, 1.6 * s), "#FFFFFF", 0.8)
    return draw


def snow_hump(p):
    p.fill(blob("-22,2:0 -14,-8 0,-12 14,-8 22,2:0"), "#C3D8E8")
    p.fill(blob("-20,0:0 -14,-8 -2,-12 10,-8 14,0:0"), "#FFFFFF")


def ice_shard(p):
    ground_shadow(p, 13)
    for d in ("-13,1 -15,-16 -8,-26 -2,-12 -3,1", "-5,1 -4,-30 3,-44 10,-26 9,1", "8,1 11,-14 17,-18 17,1"):
        shape(p, chunk(d, 1), ICE)
    p.stroke("M1 -34L-1 -6M-10 -18L-10 -4", "#FFFFFF", 2.4, 0.9)


def bare_tree(colour, leaves=None):
    def draw(p):
        ground_shadow(p, 13)
        d = "M0 1V-26M0 -14L-14 -34M0 -20L13 -40M-8 -26L-20 -30M8 -32L20 -34M0 -26L-3 -46"
        p.stroke(d, mix(colour, INK, 0.55), 8)
        p.stroke(d, colour, 4)
        for x, y in ((-14, -37), (13, -43), (-21, -31), (20, -36), (-3, -49)) if leaves else ():
            p.fill(oval(x, y, 6.5, 5), leaves)
    return draw


def reeds(p):
    for x, h, lean in ((-9, 28, -3), (-2, 38, 1), (6, 32, 4), (12, 22, 6)):
        p.stroke(f"M{x} 1Q{x} {-h * 0.6} {x + lean} {-h}", "#5E7A3C", 2.8)
        p.stroke(f"M{x + lean} {-h}v10", "#7A4F2E", 5.5)


def puddle(water, rim):
    def draw(p):
        p.fill(blob("-30,0 -18,-11 4,-13 26,-8 32,2 14,11 -14,10"), rim)
        p.fill(blob("-26,0 -16,-8 4,-10 23,-6 28,2 12,8 -12,7"), water)
        p.stroke("M-14 -2h10M4 3h12", "#FFFFFF", 2, 0.4)
    return draw


def fern(colour):
    def draw(p):
        ground_shadow(p, 17)
        t = tone(colour, 0.4)
        for a, s in ((-70, 0.8), (70, 0.8), (-38, 1), (38, 1), (0, 1.1)):
            p.add(f'<g transform="rotate({a}) scale({s})">')
            shape(p, "M0 2Q-12 -14 0 -32Q12 -14 0 2Z", t)
            p.stroke("M0 -4V-24", t.lit, 2, 0.8)
            p.end()
    return draw


def big_flower(p):
    ground_shadow(p, 12)
    p.stroke("M0 1Q-4 -14 0 -26", "#3F7A3C", 4.5)
    t = tone("#E8577E", 0.5)
    for a in range(0, 360, 60):
        p.add(f'<g transform="translate(0 -30) rotate({a})">')
        shape(p, oval(0, -9, 6, 9), t)
        p.end()
    p.fill(oval(0, -30, 6), "#FFD257")


def parasol(colour):
    def draw(p):
        p.fill(oval(12, 1, 24, 7), DEEP, 0.2)
        p.stroke("M2 1L-2 -36", "#F6EBDD", 4)
        shape(p, "M-27 -28Q-22 -54 -2 -54T25 -32Q12 -38 0 -31Q-14 -36 -27 -28Z", tone(colour, 0.45))
        p.fill("M-14 -33Q-14 -48 -3 -54Q4 -46 5 -33L0 -31Z", "#FFFFFF", 0.9)
    return draw


def towel(colour):
    def draw(p):
        p.fill(chunk("-20,-8 14,-12 20,4 -15,8", 2), mix(colour, INK, 0.3), extra=' transform="translate(1 3)"')
        p.fill(chunk("-20,-8 14,-12 20,4 -15,8", 2), colour)
        p.stroke("M-10 -9L-5 6M2 -11L7 5", "#FFFFFF", 4, 0.85)
    return draw


def shells(p):
    for x, y, c in ((-9, -3, "#FF9E80"), (7, 1, "#F7C6D8")):
        p.fill(f"M{x} {y + 5}L{x - 7} {y - 3}Q{x} {y - 11} {x + 7} {y - 3}Z", c)
        p.stroke(f"M{x} {y + 4}V{y - 6}M{x} {y + 4}L{x - 4} {y - 4}M{x} {y + 4}L{x + 4} {y - 4}", mix(c, INK, 0.3), 1.4)


def crystal(colour):
    def draw(p):
        t = tone(colour, 0.6)
        ground_shadow(p, 14)
        for d in ("-14,0 -18,-18 -11,-24 -4,-2", "2,0 8,-22 16,-24 14,0", "-7,1 -8,-34 0,-46 8,-34 7,1"):
            shape(p, chunk(d, 1), t)
        p.fill(chunk("-5,-32 0,-42 0,-4 -4,-4", 1), t.lit, 0.85)
    return draw


def moss(p):
    patch("#8FA86B", 0.55, 30)(p)
    patch("#A4BC7E", 0.6, 17)(p)


def ripples(colour):
    def draw(p):
        for x, y in ((-16, -6), (-4, 3)):
            p.stroke(f"M{x} {y}q10 -7 20 0t20 0", colour, 3, 0.7)
    return draw


def pompom(colour):
    """A tree, as somebody's grandmother remembers trees."""
    def draw(p):
        ground_shadow(p, 17)
        p.stroke("M0 1V-20", "#8A5F7C", 5)
        t = tone(colour, 0.45)
        luck = random.Random(colour)
        rays = "".join(f"M0 -36L{num(21 * math.cos(a / 12 * math.tau) + luck.uniform(-1, 1))} {num(-36 + 20 * math.sin(a / 12 * math.tau))}" for a in range(12))
        p.stroke(rays, mix(t.shade, INK, 0.35), 10)
        p.stroke(rays, t.bottom, 6)
        p.fill(oval(-3, -39, 13), t.top)
        p.stroke("M-10 -42l-4 -4M-2 -46l0 -6M5 -42l5 -4M-8 -34l-6 2M4 -34l6 3", t.lit, 2.4)
    return draw


def fabric(colour, pattern, thread="#FFF6E8"):
    """A field, sewn on."""
    def draw(p):
        luck = random.Random(colour)
        p.fill(box(3, 3, 94, 94, 4), mix(colour, INK, 0.22))
        p.fill(box(2, 1, 94, 94, 4), colour)
        light, dark = mix(colour, "#FFFFFF", 0.32), mix(colour, INK, 0.12)
        if pattern == "dots":
            for x in range(15, 96, 23):
                for y in range(15, 96, 23):
                    p.fill(oval(x, y, 4.5), light, 0.8)
        elif pattern == "stripes":
            p.stroke("".join(f"M{x} 6V90" for x in range(15, 92, 17)), light, 6, 0.6)
        elif pattern == "checks":
            p.stroke("".join(f"M{x} 5V91M6 {x}H92" for x in range(17, 92, 22)), light, 7, 0.45)
        elif pattern == "flowers":
            for _ in range(7):
                x, y = luck.uniform(16, 82), luck.uniform(16, 82)
                for a in range(5):
                    p.fill(oval(x + 4 * math.cos(a * 1.257), y + 4 * math.sin(a * 1.257), 3), light)
                p.fill(oval(x, y, 2.2), dark)
        p.add(f'<path d="{box(8, 7, 82, 82, 3)}" fill="none" stroke="{thread}" stroke-width="2.6" stroke-dasharray="8 6" opacity="0.85"/>')
    return draw


# What grows where, from what covers the ground to what stands high.
FLORA = {
    "maa": ((patch("#85BC4D", 0.6), patch("#A5D566", 0.6), tuft("#69A23F"), flowers("#FFFFFF", "#FFE27A"), flowers("#FF9EBB", "#FFFFFF")),
            (bush("#6FB04C", "#E5604D"), rock("#A5AFC1", 0.7), tuft("#5F9A41", 15)), (tree("#6DAF48"), tree("#82BD4E"), pine("#4F9A6E"))),
    "aavikko": ((patch("#F5CD90", 0.7), patch("#E0A65F", 0.45), ripples("#D2965A"), pebbles("#C98A62"), tuft("#B98A4A", 10)),
                (rock("#C9714B", 0.8), bush("#B5A35A"), rock("#D98A5C")), (cactus, cactus, rock("#C2653F", 1.5))),
    "sieni": ((patch("#8FC4AC", 0.7), patch("#8F8CB8", 0.3), little_mushrooms("#E58AA8"), little_mushrooms("#F2C35B"), tuft("#5B8F83")),
              (little_mushrooms("#B07CE0"), bush("#6E9C9E", "#E9B7FF"), mushroom("#E2A14F", h=26)), (mushroom("#D9534F"), mushroom("#9A6AD6", "#E9D6FF", 52), mushroom("#3FA7A0", "#D6FFF4", 38))),
    "lumi": ((patch("#DCE9F3", 0.9), patch("#FFFFFF", 0.9), snow_hump, pebbles("#A9BFD2"), tuft("#8FAFC6", 10)),
             (snow_hump, bare_tree("#8A7A78"), rock("#9FB2C8", 0.8)), (pine("#3F7F86", True), pine("#4A8C8A", True), ice_shard)),
    "syksy": ((patch("#E9C263", 0.7), patch("#C98F3C", 0.4), flowers("#D9573F", "#F08A3C"), tuft("#A8702E"), flowers("#F5B13D", "#C4483A")),
              (bush("#C4573A", "#FFD257"), bush("#D98A35"), rock("#A79C94", 0.7)), (tree("#DE6B35"), tree("#C8463C"), tree("#EDA83A"))),
    "viidakko": ((patch("#4F9A48", 0.6), patch("#74BE60", 0.6), tuft("#3F8540", 16), flowers("#FF7E9D", "#FFD257"), fern("#5CB356")),
                 (fern("#4AA455"), fern("#6DB846"), big_flower), (palm("#45A050"), tree("#3E8E4B"), palm("#5DB04A"), tree("#56A544"))),
    "suo": ((patch("#6F7F42", 0.6), patch("#A1AE6B", 0.5), tuft("#62713A", 15), puddle("#5C7566", "#5F6B3C"), pebbles("#8C8568")),
            (reeds, puddle("#4F6B5C", "#5F6B3C"), bush("#6F8442")), (bare_tree("#7A6A58"), bare_tree("#6E6250", "#7F9A4E"), reeds, tree("#6B7F45"))),
    "biitsi": ((patch("#F3D596", 0.7), patch("#FFF1CE", 0.9), shells, ripples("#E6C27C"), tuft("#A9B25A", 11)),
               (towel("#4C9BEA"), towel("#F2745C"), shells, bush("#8CBF5E")), (palm("#5DB66A"), palm("#4FA65E"), parasol("#F2745C"), parasol("#4C9BEA"))),
    "kivi": ((patch("#98A1B1", 0.7), patch("#B8C0CC", 0.7), moss, pebbles("#C3CAD5"), tuft("#7F9465", 9)),
             (rock("#8A94A8", 0.9), rock("#A4ADBD", 0.7), moss), (rock("#7D879C", 1.7), crystal("#62B2F2"), crystal("#BE7CEB"), rock("#8E98AB", 1.4))),
    "seka": ((), (), (pompom("#E08BA0"), pompom("#EBC06A"), pompom("#8DB6DC"))),
}
FABRICS = (("#9CC78C", "plain"), ("#86B8A6", "dots"), ("#B9CF8A", "stripes"), ("#D9C98C", "checks"), ("#8FBF7F", "flowers"),
           ("#A5B8D9", "dots"), ("#D9A9A0", "flowers"), ("#C7B0D6", "checks"), ("#9CC78C", "stripes"), ("#86B8A6", "plain"))
