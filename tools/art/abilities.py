#!/usr/bin/env python3
"""Writes what an event's player can call, assets/art/icons/abilities: 64 canvas units square, readable inside a ring."""

from hand import *
from icons import drone, pickaxe, star_path

CREAM = Tone("#FFFFFF", "#FFFDF7", "#F0E8DA", "#C3B9AC")


def ability(name, draw):
    p = Picture(64, 64, 3.2)
    draw(p)
    p.save("icons/abilities/" + name)


def coffee(p):
    """So strong that it holds up the spoon, and the miners."""
    p.group("mug", "translate(-3 0)")
    for x, sway in ((21, -5), (32, 5), (43, -5)):
        p.stroke(f"M{x} 21Q{x + sway} 15 {x} 11T{x} 3", INK, 7)
        p.stroke(f"M{x} 21Q{x + sway} 15 {x} 11T{x} 3", "#F4F7FF", 3)
    p.stroke("M47 32Q62 29 59 41T45 50", INK, 10.5)
    p.stroke("M47 32Q62 29 59 41T45 50", RED.bottom, 4.4)
    p.solid(chunk("10,25:3 50,25:3 47,58:8 13,58:8"), RED, edge=3)
    p.fill(box(13.5, 26.5, 33, 4.5, 2), "#5A3524")
    p.solid(chunk("33,33:1 20,46:1 28,46:1 25,56:1 40,42:1 32,42:1 36,33:1"), YELLOW, edge=1, line=2.4)
    p.end()


def ingot(p, x, y):
    p.solid(chunk(f"{x},{y + 21}:3 {x + 8},{y}:3 {x + 36},{y}:3 {x + 44},{y + 21}:3"), GOLD, edge=2.8)
    p.stroke(f"M{x + 13} {y + 6}H{x + 25}", "#FFF6CF", 2.8)


def gold_drones(p):
    p.group("drone", "translate(0 -8)")
    drone(p)
    p.end()
    ingot(p, 10, 37)


def pickaxe_head(p, colours=STEEL):
    p.solid(blob("6,33:0 15,17 30,9 46,12 58,25:0 45,22 33,21 20,24"), colours, edge=2.6)


def smith(p):
    """The next one before the last one is cold."""
    for y, x in ((22, 5), (33, 4), (44, 7)):
        p.stroke(f"M{x} {y}H{x + 13}", "#8AD4F0", 4)
    p.group("new", "translate(9 -1) scale(0.88)")
    pickaxe(p)
    p.end()
    plus = "M46 35V55M36 45H56"
    p.stroke(plus, INK, 14.5)
    p.stroke(plus, GREEN.top, 7.5)
    p.stroke("M44.5 36V43.5H37", GREEN.lit, 2)


def earthquake(p):
    """Someone down there has turned over in bed."""
    p.solid(chunk("3,37 10,17 27,11:2 21,25:1 29,33:1 20,44:1 26,58:2 9,56", 4), tone("#9C8FA8"), edge=3)
    p.solid(chunk("36,9:2 53,14 61,34 58,54 34,60:2 29,45:1 38,34:1 30,25:1", 4), tone("#9C8FA8"), edge=3)
    p.stroke("M10 33L15 39L12 46M52 26L47 32L52 39", INK, 2.4)
    p.solid(chunk("31,3:1 20,26:1 29,33:1 21,45:1 28,61:1 29,45:1 39,34:1 30,25:1 36,4:1"), YELLOW, edge=1, line=2.4)


def drill(p):
    p.group("drill", "translate(-2 3) rotate(40 32 32) scale(0.92)")
    p.solid(box(17, -2, 30, 12, 5), DARKSTEEL, edge=2)
    p.solid(chunk("13,8:5 51,8:5 48,31:5 16,31:5"), YELLOW, edge=3)
    p.fill(oval(26, 18, 2.2, 3), INK)
    p.fill(oval(38, 18, 2.2, 3), INK)
    p.stroke("M28 25Q32 28 36 25", INK, 2.4)

    def thread():
        for y in (35, 44, 53):
            p.stroke(f"M12 {y + 5}L52 {y - 3}", "#6A748B", 3.4)
    p.solid(chunk("18,31:1 46,31:1 33.5,66:1 30.5,66:1"), STEEL, edge=2.6, inside=thread)
    p.end()


def coin(p, x, y, r=9.5):
    p.solid(oval(x, y, r), GOLD, edge=2, line=2.8)
    p.stroke(f"M{num(x)} {num(y - r * 0.35)}v{num(r * 0.7)}", "#B8701C", 2.8)


def rich_ore(p):
    """Whoever bit into it first lost a tooth, and never looked for it."""
    p.solid(chunk("4,40 12,21 29,11 48,16 60,35 56,56 10,58", 5), tone("#8D97AB"), edge=3.4)
    p.fill(blob("16,41 24,30 40,29 49,40 44,51 22,52"), "#3B4258")
    for x, y in ((25, 42), (40, 42), (32.5, 35)):
        coin(p, x, y)
    p.solid(star_path(50, 12, 11, 0.42, 1), YELLOW, edge=1.4, line=2.6)


def dynamite_pickaxe(p):
    """Handle with care, or rather don't."""
    p.stroke("M16 56Q6 60 9 46", INK, 6)
    p.stroke("M16 56Q6 60 9 46", "#E8D3A8", 2.6)
    p.fill(star_path(10.5, 41, 10.5, 0.45, 0.5), "#FF8A34")
    p.fill(star_path(10.5, 41, 5, 0.5, 0.5), "#FFF2B8")
    p.group("pickaxe", "translate(1 0) rotate(42 32 32)")
    p.solid(box(25, 14, 14, 48, 4), RED, edge=2.6)
    p.fill(box(26.5, 32, 11, 5), "#F8F0E3")
    p.fill(box(26.5, 48, 11, 5), "#F8F0E3")
    p.group("head", "translate(0 -4)")
    pickaxe_head(p)
    p.end()
    p.end()


def free_tag(p):
    p.group("tag", "rotate(-14 32 34)")
    p.solid(chunk("8,31:6 24,12:5 58,12:6 58,54:6 24,54:5 8,35:6"), GREEN, edge=3)
    p.solid(oval(19, 33, 4), CREAM, edge=0, line=2.6)
    p.stroke("M42 22a8 11 0 1 0 0.1 0Z", INK, 9.5)
    p.stroke("M42 22a8 11 0 1 0 0.1 0Z", WHITE, 4.6)
    p.end()
    p.stroke("M16 37Q3 24 10 7", INK, 5.5)
    p.stroke("M16 37Q3 24 10 7", "#E8D3A8", 2.2)


def best_miner(p):
    """Employee of the minute. The crown is on loan."""
    p.solid(chunk("14,7:1 23,16:1 32,3:1 41,16:1 50,7:1 47,27:1 17,27:1"), PURPLE, edge=2.2)
    p.solid("M10 48Q8 21 32 21T54 48Z", YELLOW, edge=3.4)
    p.stroke("M32 23V44", YELLOW.shade, 3)
    p.solid(box(3, 45, 58, 10, 5), YELLOW, edge=2.4)
    p.solid(star_path(32, 38, 11.5, 0.5, 1), CREAM, edge=1.4, line=2.8)


def main():
    ability("coffee", coffee)
    ability("gold-drones", gold_drones)
    ability("smith", smith)
    ability("earthquake", earthquake)
    ability("drill", drill)
    ability("rich-ore", rich_ore)
    ability("dynamite-pickaxe", dynamite_pickaxe)
    ability("free-tag", free_tag)
    ability("best-miner", best_miner)


if __name__ == "__main__":
    main()
