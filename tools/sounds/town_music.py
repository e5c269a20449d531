"""What the town hums while it works. The game plays these pieces in turn, with a breath between them."""

from instruments import (accordion, anvil, banjo, bass, block, brush, chime, clarinet, guitar, marimba, shaker, thump,
                         vibraphone, whistle)
from music import music
from track import Track


@music("music-day", loop=False)
def day():
    """A working morning in town: a marimba tune that strolls, over a plucked guitar and a round bass."""
    track = Track(tempo=100, bars=25, swing=0.16, seed=4, loop=False)

    tune = """g4 c5 e5:2 d5 c5 d5:2 | e5:3 c5 a4:4 | a4 c5 f5:2 e5 d5 c5:2 | d5:3 b4 g4:2 -:2
              | g4 c5 e5:2 d5 c5 e5:2 | g5:3 e5 b4:4 | a4 d5 f5:2 e5 d5 c5:2 | d5:4 -:4"""
    middle = """a5:4 g5:2 f5:2 | g5:3 e5 c5:4 | f5:4 e5:2 d5:2 | e5:3 c5 a4:2 -:2
                | a4 c5 f5 a5 g5:2 f5:2 | e5:2 g5:2 c6:4 | a5 f5 d5:2 f5 e5 d5:2 | g5:3 g4 a4:2 b4:2"""
    home = """c5:2 e5:2 d5 c5 d5:2 | e5:3 c5 a4:4 | a4 c5 f5:2 e5 d5 c5:2 | ab4:2 c5:2 f5:3 -
              | e5:3 d5 c5:2 g4:2 | a4:2 c5:2 e5:4 | d5 f5 e5 d5 c5:2 d5:2 | b4:3 g4 b4:2 d5:2 | c5:8"""
    track.play(marimba, tune, 1, 0.5, 0.15)
    track.play(guitar, middle, 9, 0.42, 0.15)
    track.play(marimba, home, 17, 0.5, 0.15)
    # A second voice answers where the tune rests or holds.
    track.play(chime, "-:4 e6:4 | -:8 | -:8 | -:4 d6:2 g6:2", 5, 0.1, -0.4)
    track.play(marimba, """c4:4 a3:4 | c4:4 e4:4 | a3:4 d4:4 | c4:4 e4:4 | c4:4 a3:4 | c4:4 g4:4 | f4:4 d4:4
                           | b3:8""", 9, 0.26, -0.3)
    track.play(chime, "-:4 g5:4 | -:4 a5:2 e5:2 | -:8 | -:6 c6:2 | -:4 e6:4 | -:8 | -:8 | -:8 | -:2 g5:2 c6:4", 17,
               0.1, -0.4)

    first, second = "C Am7 F G7 C Em7 Dm7 G7", "F C/E Dm7 Am7 F C/E Dm7 G7"
    third = "C Am7 F Fm6 C/G Am7 Dm7 G7"
    track.chords(guitar, "x y z y x z y z", first, 1, 0.15, -0.25)
    track.chords(guitar, "-:2 x+y+z:2 - x+y+z x+y+z:2", second, 9, 0.11, -0.25)
    track.chords(guitar, "x y z y x z y z", third, 17, 0.15, -0.25)
    track.chords(bass, "r:3 r o:4", " ".join((first, second, third)), 1, 0.34)
    track.chords(bass, "r:8", "C", 25, 0.34)
    track.chords(guitar, "x+y+z:8", "C", 25, 0.15, -0.25)

    track.play(shaker, "- c4 " * 4 * 24, 1, 0.2, 0.4)
    track.play(thump, ("c4:4 c4:4 " * 3 + "c4:4 c4:3 c4 ") * 6 + "c4:8", 1, 0.42)
    track.play(block, "-:2 c4:4 c4:2 " * 20, 5, 0.25, -0.5)
    return track.finish(room=0.18, seconds=0.6)


@music("music-workshop", loop=False)
def workshop():
    """Everybody has something to repair. A clarinet looks over their shoulders, and the smithy keeps time."""
    track = Track(tempo=112, bars=33, swing=0.12, seed=21, loop=False)

    tune = """e4 g4 c5:2 b4 a4 g4:2 | a4:3 c5 f4:4 | e4 g4 c5:2 d5 c5 e5:2 | d5:5 -:3
              | e5:2 d5 c5 g4:4 | a4 c5 f5:2 e5 c5 a4:2 | f4 a4 d5:2 c5:2 a4:2"""
    look = """c5:3 b4 a4:4 | b4:3 a4 g4:4 | a4 g4 f4 g4 a4:2 c5:2 | g4:5 -:3
              | c5:3 d5 e5:4 | d5:3 b4 g4:4 | f#4 a4 d5 e5 f#5:2 d5:2 | f5:2 e5:2 d5:2 -:2"""
    track.play(clarinet, tune + " | g4:2 b4:2 d5:2 -:2", 1, 0.2, 0.15)
    track.play(clarinet, look, 9, 0.2, 0.15)
    # Then the marimba knows the tune too, and the clarinet plays around it.
    track.play(marimba, tune + " | g4:2 b4:2 d5:2 -:2", 17, 0.5, -0.15)
    track.play(clarinet, """-:8 | -:4 c5 a4 f4:2 | -:8 | g4 b4 d5 f5 d5:2 -:2
                            | -:4 e5 d5 c5:2 | -:8 | -:8 | -:8""", 17, 0.13, 0.3)
    track.play(clarinet, tune + " | b4 d5 f5:2 e5 d5 b4:2 | c5:7 -", 25, 0.2, 0.15)
    track.play(marimba, "-:8 | -:4 a4 c5 f5:2 | -:8 | -:4 b4 d5 g5:2 | -:8 | -:8 | -:8 | -:8 | e5+g5:8", 25, 0.3, -0.3)

    tune_chords, look_chords = "C F C G7 C F Dm7 G7", "Am Em7 F C/E Am Em7 D7 G7"
    chords = " ".join((tune_chords, look_chords, tune_chords, tune_chords))
    track.chords(banjo, "x z y z x z y z", tune_chords, 1, 0.19, -0.35)
    track.chords(banjo, "-:2 x+y+z:2 -:2 x+y+z y", look_chords, 9, 0.16, -0.35)
    track.chords(banjo, "x z y z x z y z", f"{tune_chords} {tune_chords}", 17, 0.19, -0.35)
    track.chords(bass, "r:4 o:4", chords, 1, 0.36)
    track.chords(bass, "r:8", "C", 33, 0.36)
    track.chords(banjo, "x+y+z:8", "C", 33, 0.19, -0.35)

    track.play(anvil, ("-:8 " * 3 + "-:4 c4 - c4:2 ") * 8, 1, 0.08, 0.5)
    track.play(thump, "c4:4 c4:4 " * 32 + "c4:8", 1, 0.48)
    track.play(brush, "-:2 c4:2 -:2 c4:2 " * 32, 1, 0.3, 0.2)
    track.play(shaker, "c4 " * 8 * 24, 9, 0.1, 0.4)
    return track.finish(room=0.18, seconds=0.5)


@music("music-hills", loop=False)
def hills():
    """A waltz for the way home over the hills: somebody whistles, and an accordion goes along."""
    track = Track(tempo=122, bars=41, beats=3, seed=33, loop=False)

    walk = "e5:4 d5:2 | c5:4 g4:2 | a4:2 c5:2 f5:2 |"
    first = walk + " e5:5 - | e5:4 c5:2 | d5:4 a4:2 | b4:2 c5:2 d5:2 | g4:4 -:2"
    second = walk + " ab5:4 f5:2 | e5:2 g5:2 e5:2 | d5:2 f5:2 b4:2 | c5:5 - |"
    view = """f5:4 a5:2 | g5:4 f5:2 | e5:4 g5:2 | c5:4 -:2
              | d5:4 f5:2 | e5:4 c5:2 | d5:2 f#5:2 a5:2 | g5:4 -:2"""
    track.play(whistle, f"{first} | {second} -:6", 1, 0.26, 0.15)
    track.play(accordion, view, 17, 0.13, -0.2)
    track.play(whistle, "-:6 | -:6 | -:6 | -:2 e5 g5 c6:2 | -:6 | -:6 | -:6 | -:2 b4 c5 d5:2", 17, 0.2, 0.3)
    track.play(accordion, first, 25, 0.13, -0.2)
    track.play(whistle, "g5:6 | e5:6 | f5:4 a5:2 | g5:5 - | -:6 | -:2 f5:4 | d5:6 | -:2 b4:2 d5:2", 25, 0.14, 0.3)
    track.play(whistle, second + " c5:6 | c5:6", 33, 0.26, 0.15)
    track.play(chime, "-:6 | -:2 e5:2 g5:2 | c6:6", 39, 0.12, -0.4)

    first, second = "C C F C Am Dm7 G7 G7", "C C F Fm6 C/G G7 C C"
    chords = " ".join((first, second, "F G7 Em7 Am Dm7 C/E D7 G7", first, second))
    track.chords(guitar, "-:2 x+y+z:2 x+y+z:2", chords, 1, 0.17, -0.3)
    track.chords(bass, "r:5 -", chords, 1, 0.36)
    track.chords(guitar, "r x y z:3", "C", 41, 0.15, -0.3)
    track.play(brush, "-:2 c4:2 c4:2 " * 32, 9, 0.2, 0.3)
    track.play(thump, "c4:6 " * 32, 9, 0.25)
    return track.finish(room=0.25, seconds=0.7)


@music("music-evening", loop=False)
def evening():
    """The lamps are lit, the drills are quiet. Soft metal, and more chords than the day has time for."""
    track = Track(tempo=80, bars=17, swing=0.2, seed=42, loop=False)

    track.play(vibraphone, """a4:3 c5 e5:4 | d5:2 b4:2 g4:4 | f4:3 a4 c5:4 | b4:2 g4:2 e4:2 -:2
                              | a4:3 c5 e5:2 g5:2 | f5:2 d5:2 ab4:4 | g4:2 c5:2 e5:3 d5 | d5:5 -:3
                              | c5:3 b4 a4:2 e5:2 | f#5:3 d5 a4:4 | b4:3 a4 g4:2 d5:2 | e5:5 -:3
                              | a5:3 g5 e5:4 | g5:3 e5 d5:2 b4:2 | c5:2 a4:2 f4:2 a4:2 | b4:2 a4:2 d5:2 -:2
                              | c5:8""", 1, 0.36, 0.12)
    chords = "Fmaj7 Em7 Dm7 C Fmaj7 Fm6 C/G G7 Am7 D7 G C Fmaj7 Em7 Dm7 G7"
    track.chords(guitar, "x:2 y z:2 y x z", chords, 1, 0.13, -0.3)
    track.chords(guitar, "r x y z:5", "C", 17, 0.15, -0.3)
    track.chords(bass, "r:5 o r:2", chords, 1, 0.27)
    track.chords(bass, "r:8", "C", 17, 0.27)
    # Where the tune rests, something answers from the other end of the street.
    track.play(clarinet, "-:4 g4 a4 b4:2 | -:8 | -:8 | -:8 | -:4 g4 a4 b4 d5 | e5:4 -:4", 4, 0.09, 0.45)
    track.play(clarinet, "-:4 e4 g4 b4:2 | c5:4 -:4", 12, 0.09, 0.45)
    track.play(chime, "-:4 e5:2 g5:2", 17, 0.1, -0.4)
    track.play(brush, "-:2 c4:2 -:2 c4 c4 " * 16, 1, 0.14, 0.2)
    track.play(thump, "c4:5 c4:3 " * 12, 5, 0.2)
    return track.finish(room=0.3, seconds=0.9)
