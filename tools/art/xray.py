#!/usr/bin/env python3
"""Writes what the x-ray at the office's door shows, assets/art/people/xray: the bones of everybody in APPLICANTS, who
stands as townspeople.py draws him, and what he has swallowed, kept or hidden; and the screen that looks through him.

A new applicant is a line here and one in assets/data/office/job-seekers.json.
"""

from townspeople import *

BONE, FLESH, FOUND = "#E8FBFF", "#3E8FC4", "#FFD257"


def bone(p, joints, width=5.5):
    d = "M" + "L".join(f"{num(x)} {num(y)}" for x, y in joints)
    p.stroke(d, BONE, width)
    for x, y in joints:
        p.fill(oval(x, y, width * 0.78), BONE)


def skull(p, size=1):
    p.add(f'<g transform="scale({size})">')
    p.fill(blob("0,-44 28,-38 43,-14 42,10 32,22 30,40 4,42 -4,24 -28,20 -42,4 -42,-18 -28,-38"), BONE)
    p.fill(oval(10, 0, 8, 10) + oval(32, 0, 7, 9), "#17466E")
    p.fill(blob("21,8 25,16 17,16"), "#17466E")
    p.stroke("M8 28H30M13 24V34M19 24V34M25 24V33", "#17466E", 2.6)
    p.end()


def limb_of(p, joints, width):
    p.stroke("M" + "L".join(f"{num(x)} {num(y)}" for x, y in joints), FLESH, width, 0.55)
    bone(p, joints)


def bones(look, inside):
    """The same figure as `townsman(look, None)`, seen through."""
    pose = dict(look["stand"])
    arms = pose.get("arms", ((-6, 14), (8, 22)))
    legs = pose.get("legs", ((-5, 0), (6, 3)))
    lean = pose.get("lean", look.get("walk", {}).get("lean", 0))
    wide, high = look.get("size", (1, 1))
    p = Picture(WIDE * SIZE, HIGH * SIZE, LINE, pivot="0.5 0")
    p.group("bones", f"translate({num(WIDE * SIZE / 2)} {num(HIGH * SIZE)}) scale({num2(SIZE * wide)} {num2(SIZE * high)}) translate(-105 -{GROUND + 4})")
    hip, top = GROUND - 44.7, GROUND - 98
    for x, (angle, bend) in ((113, legs[1]), (97, legs[0])):
        knee = reach((x, hip), angle, 17)
        foot = reach(knee, angle - bend, 20)
        limb_of(p, [(x, hip), knee, foot, (foot[0] + 16, foot[1] + 2)], 22)
    p.add(f'<g transform="rotate({num(lean)} 105 {num(hip)})">')
    p.fill(chunk(f"78,{top}:16 132,{top}:14 142,{top + 34}:14 136,{top + 62}:12 78,{top + 62}:12 72,{top + 34}:14"), FLESH, 0.55)
    bone(p, [(106, top - 2), (106, top + 56)], 6)
    for i, half in enumerate((22, 26, 24)):
        y = top + 8 + i * 10
        p.stroke(f"M{106 - half} {y + 5}Q106 {y - 5} {106 + half} {y + 5}", BONE, 4.5)
    p.fill(blob(f"84,{top + 48} 106,{top + 54} 128,{top + 48} 122,{top + 62} 106,{top + 60} 90,{top + 62}"), BONE)
    for shoulder, turns in (((124, top + 18), arms[1] if len(arms) > 1 else None), ((88, top + 20), arms[0])):
        if turns:
            elbow = reach(shoulder, turns[0], 21)
            limb_of(p, [shoulder, elbow, reach(elbow, turns[1], 20)], 18)
    p.add(f'<g transform="translate(108 {num(top - 28)}) rotate({num(-lean * 0.6)})">')
    p.fill(oval(0, 0, 47), FLESH, 0.55)
    skull(p)
    p.end()
    inside(p, top)
    p.end()
    p.end()
    return p


# --- What else comes to light; the ribs end at top + 34

def at(x, y, turn=0, size=1):
    return f'<g transform="translate({num(x)} {num(y)}) rotate({turn}) scale({size})">'


def spoon(p, top):
    p.add(at(112, top + 38, 24))
    p.stroke("M0 -4V26", FOUND, 6)
    p.fill(oval(0, -12, 9, 12), FOUND)
    p.end()


def alarm_clock(p, top):
    p.add(at(108, top + 40))
    p.fill(oval(-10, -14, 6) + oval(10, -14, 6) + oval(0, 0, 17), FOUND)
    p.stroke("M0 -9V0L7 4", "#17466E", 4)
    p.end()


def friend(p, top):
    """There are two of them, after all."""
    p.add(at(108, top + 26))
    p.fill(oval(0, 0, 36), "#17466E")
    skull(p, 0.72)
    p.end()


def rabbit(p, top):
    p.add(at(106, top - 92))
    p.stroke("M-8 -10L-14 -38M8 -10L12 -40", BONE, 7)
    p.fill(oval(0, 0, 17, 15), BONE)
    p.fill(oval(-5, -2, 4) + oval(8, -2, 4), "#17466E")
    p.end()


def light_bulb(p, top):
    p.add(at(100, top - 44))
    p.fill(oval(0, 0, 14) + box(-6, 12, 12, 10, 2), FOUND)
    p.stroke("M-22 -8L-28 -12M0 -22V-30M22 -8L28 -12", FOUND, 4)
    p.end()


def doughnut(p, top):
    for x, y in ((98, 30), (116, 40), (100, 50)):
        p.stroke(oval(x, top + y, 7), FOUND, 7)


def fish(p, top):
    p.add(at(108, top + 38, -12))
    p.stroke("M-16 0H16M-8 -8V8M0 -9V9M8 -7V7", FOUND, 4)
    p.fill(blob("14,-8 28,0 14,8") + blob("-14,0:0 -26,-9 -26,9"), FOUND)
    p.end()


def rubber_duck(p, top):
    p.add(at(106, top + 42))
    p.fill(blob("-20,-2 -8,-4 4,-6 20,-8 16,10 -12,12") + oval(-6, -14, 10) + blob("-14,-16:0 -25,-12 -14,-9"), FOUND)
    p.fill(oval(-8, -16, 2.4), "#17466E")
    p.end()


def star(p, top):
    p.fill(f"M108 {top + 16}l6 14l15 2l-11 10l3 15l-13 -8l-13 8l3 -15l-11 -10l15 -2Z", FOUND)


def key(p, top):
    p.add(at(110, top + 40, 35))
    p.stroke(oval(0, -12, 8), FOUND, 6)
    p.stroke("M0 -4V22M0 14H9M0 21H8", FOUND, 6)
    p.end()


APPLICANTS = {"clerk": alarm_clock, "knight": key, "pirate": spoon, "professor": light_bulb, "adult": friend, "magician": rabbit,
              "baker": doughnut, "window-cleaner": rubber_duck, "astronaut": star, "sweep": fish}


def glass():
    """What lies within the screen's frame; it also cuts the bones."""
    p = Picture(128, 66, 4, pivot="0.5 0.5")
    p.fill(box(4, 4, 120, 58, 9), p.gradient("#1B5480", "#123A63"))
    return p


def frame():
    p = Picture(140, 78, 5, pivot="0.5 0.5")
    rim = box(5, 5, 130, 68, 13) + box(14, 14, 112, 50, 6)
    p.add(f'<path d="{rim}" fill="{p.gradient(YELLOW.top, YELLOW.bottom)}" fill-rule="evenodd"/>')
    p.stroke(box(5, 5, 130, 68, 13), INK, 4)
    p.stroke(box(14, 14, 112, 50, 6), INK, 3.5)
    p.stroke("M22 9.5H58", YELLOW.lit, 3)
    p.stroke("M22 24L34 20M22 32L46 24", WHITE, 3, 0.35)
    return p


def main():
    glass().save("people/xray/glass")
    frame().save("people/xray/frame")
    for name, inside in APPLICANTS.items():
        bones(TOWNSPEOPLE[name], inside).save(f"people/xray/{name}")


if __name__ == "__main__":
    main()
