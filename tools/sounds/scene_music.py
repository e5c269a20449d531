"""Music that takes the town's place for a while: a boss, a cutscene, a chest, a game. All of it goes round."""

from instruments import (accordion, anvil, banjo, bass, block, brass, brush, chime, clarinet, drum, guitar, hat,
                         marimba, pad, pizzicato, shaker, snare, strings, thump, tuba, whistle)
from music import music
from track import Track


@music("music-space")
def space():
    """Far out, nothing hurries: slow chords that melt into each other, and bells from a long way off."""
    track = Track(tempo=68, bars=16, seed=9)
    for bar, chord in enumerate(("a2+e3+c4+g4", "f2+c3+a3+e4", "c3+g3+e4+b4", "g2+d3+b3+e4",
                                 "a2+e3+c4+d4", "f2+c3+a3+g4", "d3+a3+f4+c5", "g2+d3+c4+a4")):
        track.play(pad, chord + ":16", bar * 2 + 1, 0.16, 0.35 if bar % 2 else -0.35)
        track.play(pad, chord.split("+")[0] + ":16", bar * 2 + 1, 0.25)
    # A bell covers the place where the loop closes.
    far = """e5:8 g5:8 | -:2 c6:6 a5:8 | -:4 b5:4 g5:8 | -:4 d5:4 e5:8
             | -:4 e5:4 c6:8 | -:2 a5:2 g5:4 e5:8 | -:4 f5:4 a5:4 c6:4 | d6:6 b5:10"""
    track.play(chime, far, 1, 0.28, 0.2)
    # Each note comes back softer from the other side, three eighths later.
    echo = far.replace("|", "")
    track.play(chime, "-:3 " + echo, 1, 0.12, -0.6)
    track.play(chime, "-:6 " + echo, 1, 0.05, 0.6)
    return track.finish(room=0.5, seconds=2.5)


@music("music-boss")
def boss():
    """It won't go by itself. Low strings that never let up, drums, and horns that take heart bar by bar."""
    track = Track(tempo=144, bars=24, seed=51)

    track.play(brass, """e4:3 e4 a4:4 | b4:2 c5:2 b4:2 a4:2 | a4:3 f4 c5:4 | b4:2 a4:2 g4:2 b4:2
                         | e4:3 e4 a4:4 | c5:2 d5:2 e5:2 c5:2 | f5:3 e5 d5:2 c5:2 | b4:4 g#4:3 -""", 1, 0.42, 0.15)
    track.play(strings, """f5:3 e5 d5:2 a4:2 | e5:3 d5 c5:2 a4:2 | b4:2 c5:2 d5:2 b4:2 | c5:4 a4:3 -
                           | f5:3 e5 d5:2 f5:2 | e5:3 d5 c5:2 e5:2 | a5:4 f5:4 | e5:4 g#5:3 -""", 9, 0.22, 0.2)
    track.play(brass, "a3+d4:4 f4:4 | a3+c4:4 e4:4 | g#3+b3:4 e4:4 | a3+c4:6 -:2 | a3+d4:4 f4:4 | a3+c4:4 e4:4", 9,
               0.13, -0.3)
    # The boss answers from below, and is answered.
    track.play(brass, """a3 - a3 - c4 b3 a3:2 | -:8 | d4 - d4 - f4 e4 d4:2 | -:8
                         | a3 - a3 - c4 b3 a3:2 | -:8 | d4:2 f4:2 a4:2 d5:2 | e5:4 e4:3 -""", 17, 0.21, -0.15)
    track.play(strings, """-:8 | a4:2 c5:2 f5:3 - | -:8 | g#4:2 b4:2 e5:3 -
                           | -:8 | c5:2 f5:2 a5:3 - | -:8 | g#5:4 b5:3 -""", 17, 0.22, 0.25)

    chords = "Am Am F G Am Am F E Dm Am E Am Dm Am F E Am F Dm E Am F Dm E"
    track.chords(pizzicato, "r r o r r x o r", chords, 1, 0.42, -0.1)
    track.chords(strings, "r r r r r r r r", chords, 1, 0.09, -0.25)
    track.chords(bass, "r:3 r:3 r:2", chords, 1, 0.32)
    track.play(drum, ("c4:3 c4:3 c4:2 " * 3 + "c4:3 c4 c4:2 c4 c4 ") * 6, 1, 0.55)
    track.play(snare, "-:4 c4:4 " * 14 + "-:4 c4 c4 c4 c4 " + "-:4 c4:4 " * 8 + "c4:2 c4:2 c4 c4 c4 c4", 1, 0.42, 0.1)
    track.play(hat, "c4 " * 8 * 24, 1, 0.16, 0.4)
    return track.finish(room=0.2, seconds=0.7)


@music("music-intro")
def intro():
    """Once there was a small mine. A guitar by the fire, and a horn that remembers."""
    track = Track(tempo=84, bars=16, seed=61)

    track.play(brass, """e4:3 f4 g4:4 | b4:3 a4 g4:4 | a4:3 g4 f4:2 a4:2 | g4:6 -:2
                         | f4:3 g4 a4:2 d5:2 | c5:2 b4:2 a4:2 b4:2 | c5:6 -:2""", 1, 0.2, 0.1)
    track.play(marimba, "-:4 g4 b4 d5 g5", 8, 0.3, 0.3)
    track.play(whistle, """c5:3 d5 e5:4 | d5:2 b4:2 g4:4 | a4:3 b4 c5:4 | g4:4 e4:2 -:2""", 9, 0.2, 0.15)
    track.play(brass, "a4:2 c5:2 f5:3 e5 | e5:2 d5:2 c5:4 | a4:2 d5:2 c5:2 a4:2 | b4:6 -:2", 13, 0.2, 0.1)
    track.play(strings, "c4+e4:8 | b3+e4:8 | a3+c4:8 | g3+c4:8 | a3+c4:8 | g3+c4:8 | a3+d4:8 | b3+d4:8", 9, 0.055, -0.3)

    chords = "C Em7 F C/E Dm7 G C G7 Am Em7 F C F C/E Dm7 G7"
    track.chords(guitar, "r x y z o x z y", chords, 1, 0.3, -0.2)
    track.chords(bass, "r:8", chords, 1, 0.28)
    track.play(chime, "-:4 c6:4 | -:8 | -:8 | -:4 e6:2 g6:2", 4, 0.07, 0.4)
    track.play(shaker, "-:2 c4:2 -:2 c4 c4 " * 8, 9, 0.1, 0.35)
    return track.finish(room=0.3, seconds=1.0)


@music("music-new-planet")
def new_planet():
    """The crates are packed, the rocket steams, and the town's band has come to see everybody off."""
    track = Track(tempo=104, bars=16, seed=71)

    track.play(brass, """c5:3 a4 f4:2 a4:2 | b4:3 g4 d5:4 | b4:2 d5:2 e5:3 d5 | c5:6 -:2
                         | a4:2 c5:2 f5:3 e5 | d5:3 b4 g4:2 b4:2 | c5:6 -:2""", 1, 0.17, 0.12)
    track.play(chime, "-:2 g5:2 c6:2 e6:2", 8, 0.12, 0.3)
    track.play(strings, """a5:3 f5 c5:2 f5:2 | g5:3 d5 b4:4 | e5:2 g5:2 b5:3 a5 | a5:4 e5:3 -
                           | f5:2 e5:2 d5:2 a4:2 | c5:2 d5:2 e5:4 | f5:4 a5:4 | g5:6 -:2""", 9, 0.13, 0.2)
    track.play(brass, """c4+f4:8 | b3+d4:8 | b3+e4:8 | c4+e4:6 -:2 | a3+d4:8 | c4+e4:8 | c4+f4:4 c4+f4:4
                         | d4+g4:6 -:2""", 9, 0.1, -0.3)

    chords = "F G Em7 Am F G C C F G Em7 Am Dm7 Am F G"
    track.chords(strings, "x+z x+z x+z:2 x+z x+z x+z:2", chords, 1, 0.05, -0.3)
    track.chords(guitar, "x y z y x y z y", chords, 1, 0.17, 0.35)
    track.chords(bass, "r:3 r r:2 o:2", chords, 1, 0.34)
    track.play(snare, "c4:2 c4 c4 c4:2 c4:2 " * 15 + "c4 c4 c4 c4 c4 c4 c4 c4", 1, 0.22, 0.1)
    track.play(drum, "c4:4 c4:4 " * 16, 1, 0.32)
    return track.finish(room=0.25, seconds=0.8)


@music("music-new-galaxy")
def new_galaxy():
    """Everything that was home fits into one window. Slow and very large."""
    track = Track(tempo=72, bars=16, seed=81)

    chords = "Am7 F C G Am7 F C/E G7 F Fm6 C/G Am7 Dm7 F G G7"
    track.chords(pad, "r:8", chords, 1, 0.3)
    track.chords(pad, "x+y+z:8", chords, 1, 0.13, -0.3)
    track.chords(strings, "x+z:8", chords, 1, 0.045, 0.35)
    track.play(brass, """e4:4 a4:4 | c5:6 a4:2 | g4:4 e5:4 | d5:6 -:2 | e5:4 c5:4 | a4:2 c5:2 f5:4 | e5:4 g4:4
                         | b4:6 -:2""", 1, 0.2, 0.1)
    track.play(strings, """a5:4 f5:4 | ab5:4 f5:4 | g5:4 e5:4 | c5:6 -:2 | f5:3 e5 d5:4 | c5:2 f5:2 a5:4 | b5:8
                           | g5:6 -:2""", 9, 0.12, 0.1)
    # Stars pass by.
    track.chords(chime, "x y z y x z y z", chords, 1, 0.09, 0.5)
    track.play(chime, "-:4 e6:4 | -:8 | -:2 g6:6 | -:8 " * 4, 1, 0.08, -0.5)
    track.play(drum, "c4:8 | -:8 " * 8, 1, 0.3)
    return track.finish(room=0.45, seconds=2.2)


@music("music-car-game")
def car_game():
    """One car, one ramp, no brakes: banjo and bass race each other down the slope."""
    track = Track(tempo=168, bars=32, seed=91)

    down = "c4 e4 g4 a4 c5:2 a4:2 | g4:3 e4 g4:4 | f4 a4 c5 d5 f5:2 d5:2 | c5:3 a4 g4:4 | "
    first = down + "c4 e4 g4 a4 c5:2 e5:2 | d5 c5 a4 c5 a4:4 | f#4 a4 d5 a4 f#4:2 a4:2 | g4 a4 b4 d5 f5:2 d5:2"
    second = down + "a4 c5 f5 c5 a4:2 c5:2 | g4 c5 e5 c5 g4:2 e4:2 | f4 g4 b4 d5 f5 d5 b4 g4 | c5:2 g4:2 c4:2 -:2"
    track.play(banjo, first, 1, 0.42, 0.1)
    track.play(banjo, second, 9, 0.42, 0.1)
    # In the air, time is longer.
    track.play(whistle, """a5:6 g5 f5 | e5:6 -:2 | f5:4 a5:4 | g5:6 -:2
                           | a5:6 g5 f5 | e5:4 c5:4 | d5:2 e5:2 f5:2 a5:2 | g5:6 -:2""", 17, 0.14, 0.2)
    track.play(banjo, second, 25, 0.42, 0.1)
    track.play(accordion, """c5+e5:8 | c5+e5:6 -:2 | c5+f5:8 | c5+e5:6 -:2
                             | c5+f5:8 | c5+e5:8 | b4+f5:8 | c5+e5:3 -:5""", 25, 0.06, -0.3)

    chords = "C C F C C Am D7 G7 C C F C F C G7 C F C F C F Am Dm7 G7 C C F C F C G7 C"
    track.chords(tuba, "r - r - o - r -", chords, 1, 0.2)
    track.chords(guitar, "- x+y+z " * 4, chords, 1, 0.15, -0.3)
    track.play(snare, "c4 c4 c4 c4 " * 64, 1, 0.1, 0.15)
    track.play(snare, "-:2 c4:2 " * 64, 1, 0.3, 0.15)
    track.play(thump, "c4:4 " * 64, 1, 0.5)
    return track.finish(room=0.15, seconds=0.4)


def chest(track, lead, answer, loud):
    """What can be in it? Steps that run upwards and stop just before the answer."""
    track.play(lead, """a4 c5 f5 c5 a5:2 f5:2 | g5 f5 e5 f5 c5:4 | b4 d5 g5 d5 b5:2 g5:2 | a5 g5 f#5 g5 d5:4
                        | g4 b4 e5 b4 g5:2 e5:2 | a4 c5 e5 c5 a5:2 e5:2 | f5 a5 g5 f5 e5 f5 c5:2
                        | d5 e5 f5 a5 g5:2 -:2""", 1, loud, 0.12)
    track.play(lead, """d5:2 - a4 d5:2 f5:2 | e5:2 - c5 e5:2 g5:2 | f5:2 - c5 f5:2 a5:2 | g5 a5 b5 a5 g5:2 -:2
                        | d5 f5 a5 f5 d5:2 f5:2 | e5 g5 c6 g5 e5:2 g5:2 | f5 a5 c6 a5 f5 a5 c6:2
                        | b5:2 - b5 d6:2 -:2""", 9, loud, 0.12)
    track.play(answer, "-:8 | -:4 c5 f5 a5:2 | -:8 | -:4 d5 g5 b5:2 | -:8 | -:8 | -:8 | -:6 g5 b5", 1, loud * 0.3,
               -0.35)
    chords = "F F G G Em7 Am F G7 Dm7 C/E F G Dm7 C/E F G7"
    track.chords(pizzicato, "r x y x r x y z", chords, 1, 0.36, -0.2)
    track.chords(bass, "r:2 -:2 r:2 o:2", chords, 1, 0.34)
    track.play(shaker, "c4 " * 8 * 16, 1, 0.12, 0.4)
    return chords


@music("music-chest")
def common_chest():
    track = Track(tempo=126, bars=16, seed=101)
    chest(track, marimba, chime, 0.45)
    track.play(thump, "c4:4 c4:3 c4 " * 16, 1, 0.45)
    track.play(block, "-:2 c4:2 -:2 c4 c4 " * 16, 1, 0.25, 0.3)
    return track.finish(room=0.2, seconds=0.5)


@music("music-chest-epic")
def epic_chest():
    """The same question, asked by the whole orchestra."""
    track = Track(tempo=126, bars=16, seed=102)
    chords = chest(track, marimba, brass, 0.42)
    track.chords(strings, "x+z x+z x+z:2 x+z x+z x+z:2", chords, 1, 0.06, 0.3)
    track.chords(brass, "y+z:3 y+z:5", chords, 1, 0.1, -0.3)
    track.play(chime, "c6:8 | -:8 | d6:8 | -:8 | e6:8 | -:8 | f6:8 | g6:8", 1, 0.1, 0.4)
    track.play(chime, "f6:8 | -:8 | c6:8 | d6:8 | f6:8 | -:8 | a6:8 | b6:8", 9, 0.1, 0.4)
    track.play(drum, "c4:3 c4:3 c4:2 " * 15 + "c4 c4 c4 c4 c4 c4 c4:2", 1, 0.4)
    track.play(snare, "-:4 c4:4 " * 16, 1, 0.32, 0.1)
    return track.finish(room=0.3, seconds=0.8)


@music("music-rush-hour")
def rush_hour():
    """All of them at once in one narrow street: a clarinet that trips over its own feet, a tuba, and somebody honks."""
    track = Track(tempo=144, bars=24, seed=111)

    trip = """g4 f#4 g4 a4 g4:2 e5:2 | g4 f#4 g4 a4 g4:2 c5:2 | f5 e5 f5 g5 f5:2 d5:2 | b4:2 d5:2 g4:2 -:2
              | a4 g#4 a4 b4 a4:2 f5:2 | e5 d5 c#5 d5 b4:2 g4:2 | c5 e5 g5 e5 c6:2 g5:2 |"""
    track.play(clarinet, trip + " e5 c5 d5 b4 c5:2 -:2", 1, 0.2, 0.12)
    # On tiptoe past the policeman.
    track.play(clarinet, """a4:2 a4 b4 c5:2 e5:2 | d5 c5 b4 c5 b4:2 e4:2 | a4:2 a4 b4 c5:2 a5:2 | e5:3 d5 c5:2 a4:2
                            | a5 g5 f5 e5 f5:2 c5:2 | g5 f5 e5 d5 e5:2 c5:2 | f#4 a4 c5 d5 f#5:2 d5:2
                            | g5:2 -:2 g4 a4 b4 d5""", 9, 0.17, 0.12)
    track.play(clarinet, trip + " c5 g4 e4 g4 c5:2 -:2", 17, 0.2, 0.12)
    track.play(whistle, """e5:4 g5:4 | e5:6 -:2 | d5:4 f5:4 | d5:6 -:2
                           | f5:4 a5:4 | g5:4 f5:4 | e5:4 g5:4 | e5:4 c5:2 -:2""", 17, 0.13, 0.35)

    chords = "C C G7 G7 Dm7 G7 C C Am E7 Am Am F C/E D7 G7 C C G7 G7 Dm7 G7 C C"
    track.chords(tuba, "r:2 -:2 o:2 -:2", chords, 1, 0.2)
    track.chords(accordion, "-:2 x+y+z - -:2 x+y+z -", chords, 1, 0.12, -0.3)
    honk = "-:6 f4+a4 f4+a4"
    track.play(brass, honk, 4, 0.1, -0.5)
    track.play(brass, honk, 20, 0.1, 0.5)
    track.play(thump, "c4:4 c4:4 " * 24, 1, 0.45)
    track.play(brush, "-:2 c4:2 " * 48, 1, 0.3, 0.2)
    track.play(block, "-:7 c4 | -:4 c4 c4 c4 - " * 12, 1, 0.35, 0.4)
    track.play(anvil, "-:6 c4:2", 8, 0.1, 0.4)
    return track.finish(room=0.15, seconds=0.4)
