#!/usr/bin/env python3
"""Writes what galaxy brains think of, assets/art/icons/brains, and the galaxies' milestones, assets/art/icons/milestones:
64 canvas units square.

An idea is a brain with something beside it, or on its head. So a new one is one function here, and its name in a list."""

from hand import *
from icons import CREAM, CYAN, pickaxe, plain_brain, star_path

FIRE = tone("#F58A3D")
FOIL = Tone("#FFFFFF", "#DCE4EF", "#B7C2D4", "#8592A8")


def brain_at(p, x, y, size=1.0):
    p.add(f'<g transform="translate({x} {y}) scale({size})">')
    plain_brain(p)
    p.end()


def rod(p, path, colour, width=4.0):
    p.stroke(path, INK, width + 5)
    p.stroke(path, colour, width)


def rock(p, x, y, size=1.0):
    p.add(f'<g transform="translate({x} {y}) scale({size})">')
    p.solid(chunk("1,27 0,13 8,3 21,1 30,11 29,27", 4), GREY, edge=2.4)
    p.end()


def asleep(p, x, y):
    p.stroke(f"M{x} {y}q3 3 6 0M{x + 10} {y}q3 3 6 0", INK, 2.2)


def fire(p, x, y, size=1.0):
    p.add(f'<g transform="translate({x} {y}) scale({size})">')
    p.solid(blob("11,0:0 20,11 24,7:0 28,20 22,30 8,30 1,20 5,12 7,15:0"), FIRE, edge=2)
    p.fill(blob("15,13 20,21 18,28 11,28 9,21"), "#FFE08A")
    p.end()


# -- for more profit --

def bulb(p):
    p.solid(box(41, 50, 12, 12, 3), STEEL, edge=1.6)
    p.solid(oval(47, 39, 14), YELLOW, edge=2.4)
    p.stroke("M42 40L45 45L49 45L52 40", "#C77D1E", 2.4)
    p.glint(41, 32, 6)


def twin(p):
    brain_at(p, 19, 23, 0.76)


def sums(p):
    p.solid(box(33, 28, 27, 33, 4), DARKSTEEL, edge=2.4)
    p.fill(box(37.5, 32.5, 18, 8, 1.5), "#CDEBB0")
    for k in range(6):
        p.fill(box(37.5 + k % 3 * 6.6, 44 + k // 3 * 7, 4.8, 4.8, 1.2), "#FFD257" if k == 5 else WHITE)


def storm(p):
    p.solid(chunk("30,20 42,20 36,31 43,31 27,48 31,35 25,35", 1), YELLOW, edge=1.6, line=2.8)
    p.solid(blob("10,22 5,15 11,9 19,10 25,2 37,2 44,9 54,10 58,17 53,23"), tone("#8FA0C4"), edge=3)


def glasses(p):
    for x in (22, 43):
        p.solid(oval(x, 41, 9.5), Tone(WHITE, "#F4FCFF", "#D5EFFA", "#9CC4DE"), edge=1.6)
        p.fill(oval(x + 1, 42.5, 3.6, 4.4), INK)
        p.fill(oval(x, 40.5, 1.2), WHITE)
    p.stroke("M31 39Q32.5 37 34 39", INK, 3)


def plan(p):
    p.solid(box(25, 33, 32, 24, 2), BLUE, edge=2)
    p.stroke("M31 51L38 41L44 47L51 38", WHITE, 2.6)
    p.fill(oval(51, 38, 2.8), "#FFD257")
    for x in (22, 54):
        p.solid(box(x, 30, 7, 30, 3.5), PAPER, edge=1.6, line=2.8)


def scholar(p):
    p.solid(chunk("17,17 47,17 46,32 18,32", 2), DARKSTEEL, edge=2)
    p.solid(chunk("32,4 60,15 32,26 4,15", 1.5), tone("#4A5474"), edge=2.4)
    p.stroke("M32 15L52 19V29", "#FFD257", 2.8)
    p.fill(box(49, 28, 6, 8, 1.5), "#FFD257")


def crystal_ball(p):
    p.solid(chunk("36,53 58,53 61,62 33,62", 2.5), WOOD, edge=2)
    p.solid(oval(47, 42, 15), PURPLE, edge=3)
    p.fill(star_path(48, 43, 8), "#FFE58A")
    p.glint(40, 34, 6)


def foil(p):
    p.solid(chunk("34,1:1 55,32:4 10,32:4"), FOIL, edge=3)
    p.stroke("M33 9L27 20L33 30M37 13L43 23L40 31M22 23L18 30", "#8592A8", 2)


def crown(p):
    p.solid(chunk("13,31 8,8 21,18 32,3 43,18 56,8 51,31", 1.5), GOLD, edge=3)
    for x, colour in ((21, "#E0574B"), (32, "#4CC4E6"), (43, "#E0574B")):
        p.fill(oval(x, 25, 3), colour)


def big_picture(p):
    p.solid(box(25, 27, 37, 34, 2), GOLD, edge=2.4)
    p.solid(box(31, 33, 25, 22, 1), tone("#2F3A6B"), edge=0, line=2.4)
    p.fill(oval(43, 44, 6.5), "#7DD869")
    p.stroke("M34 47Q43 50 52 40", "#FFE08A", 2.2)
    p.fill(oval(35.5, 37.5, 1.2) + oval(51, 50.5, 1.2), WHITE)


# -- for softer ores --

def feather(p):
    p.solid(chunk("31,58:1 31,44:5 35,45:1 36,35:6 41,36:1 47,25:8 61,21:2 60,35:8 51,41:1 54,43:4 46,51:1 46,54:3", 2), CREAM, edge=2.4)
    p.stroke("M27 62Q36 44 54 28", "#A99D8C", 2.4)


def sweet_talk(p):
    p.solid(chunk("28,26:6 61,26:6 61,51:6 45,51:1 37,61:1 37,51:1 28,51:6"), CREAM, edge=2)
    p.fill("M45 47C34 40 35 31 40 31Q44 31 45 35Q46 31 50 31C55 31 56 40 45 47Z", "#E8505B")


def lullaby(p):
    rock(p, 31, 34)
    asleep(p, 38, 49)
    p.stroke("M48 29V15L57 12V26", INK, 3.4)
    p.fill(oval(45, 29, 4.4, 3.4) + oval(54, 26, 4.4, 3.4), INK)


def tuning_fork(p):
    rod(p, "M38 27V38Q38 46 46 46Q54 46 54 38V27M46 46V59", "#C9D2E0")
    p.stroke("M30 26V36M62 26V36", "#FFD257", 3)


def long_soak(p):
    rock(p, 33, 25, 0.85)
    asleep(p, 39, 38)
    p.solid(chunk("28,42 62,42 58,62 32,62", 2.5), WOOD, edge=2.4)
    p.stroke("M30 51H60", "#80512D", 2.4)
    for x, y, r in ((33, 42, 5), (42, 43, 4.4), (51, 42, 5.4), (59, 41, 4)):
        p.solid(oval(x, y, r), ICE, edge=1, line=2.2)


def bent_spoon(p):
    rod(p, "M35 60V38Q35 26 44 27Q52 28 51 37", "#C9D2E0")
    p.solid(oval(51, 47, 8.5, 11), FOIL, edge=2.4)
    p.stroke("M47 45Q47 40 51 39", WHITE, 2.4)


# -- for flames --

def match(p):
    rod(p, "M57 57L45 45", "#E0AE78")
    fire(p, 28, 22, 0.92)


def hothead(p):
    fire(p, 13, 0, 1.2)


def chilli(p):
    p.stroke("M36 34Q35 27 41 24", INK, 7)
    p.stroke("M36 34Q35 27 41 24", "#5DBD55", 3)
    p.solid(blob("31,37 38,31 46,35 51,46 62,55:0 49,60 37,52"), RED, edge=2.6)
    p.glint(39, 40, 6, 50)


def pocket_sun(p):
    for k in range(8):
        p.add(f'<g transform="rotate({k * 45} 44 43)">')
        p.solid(chunk("38,33 50,33 44,25", 1), YELLOW, edge=0, line=2.8)
        p.end()
    p.solid(oval(44, 43, 11.5), YELLOW, edge=2.4)
    p.fill(oval(40, 41, 1.7, 2.3) + oval(48, 41, 1.7, 2.3), INK)
    p.stroke("M39.5 46Q44 50 48.5 46", INK, 2.2)


# -- for brains that earn more --

def mirror(p):
    rod(p, "M52 50L57 57", "#C98F5A", 5)
    p.solid(oval(44, 40, 16), GOLD, edge=2.4)
    p.solid(oval(44, 40, 11.5), ICE, edge=0, line=2.2)
    brain_at(p, 32.5, 29.5, 0.35)


def fish(p):
    p.solid(chunk("51,45 62,35 62,57", 2), CYAN, edge=1.6)
    p.solid(blob("24,46:0 33,36 46,36 56,46 46,56 33,56"), CYAN, edge=2.4)
    p.fill(oval(34, 43.5, 2.2, 2.6), INK)
    p.stroke("M42 41Q45 46 42 51", "#2A8CC4", 2.4)


def bee(p):
    for x, y in ((41, 31), (51, 31)):
        p.solid(oval(x, y, 6, 8), ICE, edge=1.2, line=2.6)

    def stripes():
        p.fill(box(42, 30, 5, 30) + box(51, 30, 5, 30), INK)
    p.solid(oval(46, 46, 15, 10.5), YELLOW, edge=2.2, inside=stripes)
    p.fill(oval(36.5, 44.5, 1.8, 2.3), INK)


BESIDE = (bulb, twin, sums, plan, crystal_ball, big_picture, feather, sweet_talk, lullaby, tuning_fork, long_soak, bent_spoon,
          match, chilli, pocket_sun, mirror, fish, bee)
WORN = (storm, glasses, scholar, foil, crown, hothead)


# -- milestones --

def many_ores(p):
    for x, y in ((2, 36), (33, 36), (18, 30)):
        rock(p, x, y, 0.95)
    p.add('<g transform="translate(13 1) scale(0.7)">')
    pickaxe(p)
    p.end()


def bigger_bangs(p):
    p.solid(star_path(32, 34, 31, 0.66, 1), RED, edge=2)
    p.solid(star_path(32, 34, 22, 0.66, 1), YELLOW, edge=0, line=0)
    p.stroke("M38 24Q42 12 51 15", INK, 4)
    p.solid(oval(31, 37, 14), DARKSTEEL, edge=3)
    p.glint(25, 30, 6)
    p.fill(star_path(52, 15, 6), "#FFE58A")


def main():
    for draw in BESIDE + WORN:
        p = Picture(64, 64, 3.2)
        brain_at(p, *((-1, 13, 1.04) if draw in WORN else (-7, -7, 1.04)))
        draw(p)
        p.save("icons/brains/" + draw.__name__.replace("_", "-"))
    for draw in (many_ores, bigger_bangs):
        p = Picture(64, 64, 3.2)
        draw(p)
        p.save("icons/milestones/" + draw.__name__.replace("_", "-"))


if __name__ == "__main__":
    main()
