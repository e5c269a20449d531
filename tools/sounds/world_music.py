"""What is heard in the mines of other worlds. Each has a piece of its own, which comes again after a breath: whoever
has played there knows by the first bars where he is."""

from instruments import (bass, blip, brush, celesta, chime, choir, clap, clarinet, cough, cowbell, drip, drone, drum,
                         far_bell, harp, hat, hoof, lute, marimba, pad, pipe, pizzicato, recorder, saw, shaker,
                         tambourine, thump, twang, vibraphone, whistle)
from music import music
from track import Track


@music("music-moon", loop=False)
def moon():
    """A slow waltz without weight: each phrase jumps high and takes its time to come down. A singing saw leads, glass
    bells dance, and where a town would have drums, dust is stirred."""
    track = Track(tempo=92, bars=40, beats=3, seed=121, loop=False, alive=True)

    leap = "g4:2 e5:4 | d5:3 c5 b4:2 | a4:2 f5:4 | d5:3 c5 ab4:2 | g4:2 g5:4 |"
    open_end = leap + " e5:3 d5 c5:2 | a4:2 d5:2 f#5:2 | f5:3 d5 b4:2"
    landing = leap + " a5:3 g5 e5:2 | f5:3 d5 b4:2 | c5:5 -"
    craters = """e5 a5 c6 a5 e5:2 | d5 g5 b5 g5 d5:2 | c5 f5 a5 f5 c5:2 | c5:2 e5:2 g5:2
                 | f5 a5 d6 a5 f5:2 | e5 g5 c6 g5 e5:2 | f#5:2 a5:2 d6:2 | b5:4 g5:2"""
    track.play(celesta, "g5:2 e6:4 | -:6 | a5:2 f6:4 | -:6", 1, 0.2, 0.3)
    track.play(saw, open_end, 5, 0.16, 0.08)
    track.play(saw, landing, 13, 0.17, 0.08)
    track.play(celesta, craters, 21, 0.26, 0.2)
    track.play(saw, "c5:6 | b4:6 | a4:6 | g4:4 -:2 | a4:6 | c5:6 | d5:4 a4:2 | g4:4 -:2", 21, 0.09, -0.25)
    track.play(saw, landing, 29, 0.17, 0.08)
    # The bells have learnt the tune, but are two beats late: sound has a long way up here.
    track.play(celesta, """-:4 g5:2 | e6:4 d6:2 | -:4 a5:2 | f6:4 d6:2 | -:4 g5:2 | g6:4 e6:2 | -:6
                           | -:2 g5:2 c6:2""", 29, 0.13, 0.45)
    track.play(celesta, "-:4 e6:2 | -:6 | -:4 c6:2 | -:6 | -:4 e6:2 | -:6 | -:6 | -:2 g5:2 c6:2", 13, 0.12, 0.45)
    track.play(celesta, "g5:2 e6:4 | d6:3 c6 ab5:2 | g5:2 c6:2 e6:2 | g6:6", 37, 0.2, 0.3)
    track.play(saw, "-:6 | -:6 | -:6 | c5:6", 37, 0.08, 0.08)

    first, second, third = "C Em7 F Fm6 C/G Am7 D7 G7", "C Em7 F Fm6 C/G Am7 G7 C", "Am Em7 F C/E Dm7 Am7 D7 G7"
    waltz = " ".join((first, second, third, second))
    track.chords(pad, "x+y+z:6", "C Em7 F Fm6 " + waltz + " C Fm6 C C", 1, 0.055, -0.3)
    track.chords(bass, "r:5 -", waltz + " C Fm6 C", 5, 0.27)
    track.chords(bass, "r:6", "C", 40, 0.27)
    track.chords(pizzicato, "-:2 x+y:2 x+z:2", first + " " + second, 5, 0.15, -0.3)
    track.chords(pizzicato, "-:2 x:2 y:2", third, 21, 0.14, -0.3)
    track.chords(pizzicato, "-:2 x+y:2 x+z z", second, 29, 0.16, -0.3)
    # The cow who jumped over it and stayed has kept her bell.
    track.play(cowbell, "-:4 c4 c4", 20, 0.2, -0.45)
    track.play(cowbell, "-:4 c4 c4", 36, 0.2, -0.45)
    track.play(cowbell, "-:3 c4 -:2", 40, 0.09, -0.6)
    track.play(brush, "-:2 c4:2 c4:2 " * 8, 13, 0.1, 0.3)
    track.play(shaker, "-:4 c4 c4 " * 8, 21, 0.08, 0.4)
    track.play(brush, "-:2 c4:2 c4:2 " * 8, 29, 0.12, 0.3)
    track.play(thump, "c4:6 " * 8, 13, 0.2)
    track.play(thump, "c4:6 " * 8, 29, 0.24)
    return track.finish(room=0.4, seconds=1.6)


@music("music-sewer", loop=False)
def sewer():
    """Nobody hurries where everything flows by itself. A bass with its hands in its pockets, somebody who plays the
    drains with a slipper, and drops that know the chords."""
    track = Track(tempo=92, bars=37, swing=0.3, seed=131, loop=False, alive=True)

    tune = """a4:3 c5 e5:2 d5:2 | c5:3 a4 -:4 | d5:3 f5 e5:2 d5:2 | c5:3 a4 e4:4
              | f4:3 a4 c5:2 e5:2 | d5:2 b4:2 g#4:4 | b4:3 c5 b4:2 g#4:2 |"""
    light = """f5:3 e5 d5:2 a4:2 | b4:3 d5 g4:4 | e5:3 d5 c5:2 g4:2 | a4:3 c5 e4:4
               | f4 a4 d5:2 f5:4 | e5 d5 b4:2 g4:4 | g#4:2 b4:2 e5:4 | d5 b4 g#4 b4 e4:2 -:2"""
    track.play(pipe, tune + " a4:5 -:3", 5, 0.44, 0.12)
    track.play(pipe, tune + " a4:2 e5:2 a5:2 -:2", 13, 0.46, 0.12)
    # A beam of day falls through the grate, and something clears its throat.
    track.play(clarinet, light, 21, 0.128, 0.2)
    track.play(pipe, "-:4 d4 f4 a4:2 | -:4 g4 b4 d5:2 | -:4 c4 e4 g4:2 | -:4 a4 e4 c4:2 " * 2, 21, 0.24, -0.25)
    track.play(pipe, tune + " a4:5 -:3", 29, 0.46, 0.12)
    track.play(clarinet, """e4:7 - | e4:6 -:2 | f4:7 - | e4:6 -:2 | c4:7 - | b3:4 e4:4 | b3:4 d4:4 | c4:6 -:2""", 29,
               0.075, -0.3)
    drops = "-:5 e6:3 | -:2 a5:6 | -:7 d6 | -:8 | -:3 c6:5 | -:6 b5:2 | -:8 | -:2 e6 a5:5"
    track.play(drip, "-:5 e6:3 | -:2 a5:6 | -:7 c6 | -:3 e5:5 | " + drops, 1, 0.2, 0.5)
    track.play(drip, " | ".join([drops] * 3), 13, 0.2, 0.5)
    track.play(drip, "-:1 " + drops.replace("|", "") + " -:7", 13, 0.07, -0.6)
    track.play(drip, "-:6 a5:2", 37, 0.2, 0.5)

    walk, up = "Am Am Dm7 Am F E E7 Am", "Dm7 G7 C Am Dm7 G7 E E7"
    all_chords = " ".join(("Am Am Am E7", walk, walk, up, walk))
    track.chords(bass, "r:3 r - o:2 r", all_chords, 1, 0.36)
    track.play(bass, "a2:8", 37, 0.36)
    track.play(pipe, "a3+e4:8", 37, 0.34, -0.1)
    track.chords(pizzicato, "-:2 x+y:2 -:3 z", walk + " " + walk + " " + up + " " + walk, 5, 0.16, -0.35)
    track.play(thump, "c4:5 c4:3 " * 16, 5, 0.34)
    track.play(thump, "c4:5 c4:3 " * 8, 29, 0.36)
    track.play(brush, "-:2 c4:2 " * 32, 5, 0.15, 0.25)
    track.play(brush, "-:2 c4:2 " * 16, 29, 0.16, 0.25)
    track.play(shaker, "c4 " * 8 * 8, 29, 0.1, 0.4)
    return track.finish(room=0.42, seconds=1.3)


@music("music-west", loop=False)
def west():
    """High noon, all day. Somebody rides in, whistles, finds nobody to duel with, and rides on."""
    track = Track(tempo=116, bars=41, seed=141, loop=False, alive=True)

    ride = """e4:2 a4 c5 b4:2 a4:2 | g4:3 a4 c5:4 | d5:2 c5 a4 g4:2 a4:2 | a4:6 -:2
              | f4:2 a4 c5 d5:2 c5:2 | g4:2 c5 e5 d5:2 c5:2 | b4:3 a4 g#4:2 b4:2 |"""
    sun = """c5:4 e5:4 | g5:6 e5:2 | f5:4 c5:4 | e5:6 -:2 | f5:4 a5:4 | g5:4 e5:2 c5:2 | b4:4 d5:2 b4:2 | e5:6 -:2"""
    track.play(twang, "a3:2 e4 a3 c4:2 e4:2 | a3:2 e4 a3 g3:2 b3:2 " * 2, 1, 0.3, -0.2)
    track.play(twang, ride + " a4:6 -:2", 5, 0.42, 0.1)
    track.play(whistle, """-:8 | -:4 e5:2 g5:2 | -:8 | e5:6 -:2 | -:8 | -:4 g5:2 e5:2 | -:8 | c5:6 -:2""", 5, 0.075,
               0.35)
    track.play(whistle, sun, 13, 0.15, 0.15)
    track.play(twang, "a3:8 | c4:8 | f3:8 | c4:8 | f3:8 | c4:8 | e3:8 | e3:4 g#3:4", 13, 0.24, -0.3)
    # He stops. So does the town.
    track.play(twang, "a4:2 -:6 | -:4 e4 g4 a4:2 | -:8 | c5 b4 a4:2 e4:4", 21, 0.4, 0.1)
    track.play(whistle, "-:8 | -:8 | e5 g5 a5:4 -:2 | -:8", 21, 0.128, 0.35)
    track.play(twang, ride + " a4:6 -:2", 25, 0.44, 0.1)
    track.play(whistle, sun, 33, 0.165, 0.15)
    track.play(twang, "c4 e4 g4 e4 c5:2 g4:2 | c4 e4 g4 e4 c5:2 g4:2 | f4 a4 c5 a4 f4:2 c4:2 | c4 e4 g4 e4 c5:2 g4:2 "
               "| f4 a4 c5 a4 f4:2 c4:2 | c4 e4 g4 e4 c5:2 g4:2 | e4 g#4 b4 g#4 e4:2 b3:2 | e4:2 g#4:2 b4:2 -:2",
               33, 0.24, -0.3)
    track.play(twang, "a3+e4+a4:8", 41, 0.4, 0)
    track.play(far_bell, "a4:8", 1, 0.16, 0.5)
    track.play(far_bell, "e4:8 | -:8 | a4:8 | -:8", 21, 0.22, 0.5)
    track.play(far_bell, "a4:8", 41, 0.2, 0.5)

    riding, high = "Am C G Am F C E7 Am", "C C F C F C E E7"
    track.chords(bass, "r:3 - o:3 -", riding + " " + high, 5, 0.32)
    track.chords(bass, "r:3 - o:3 -", riding + " " + high, 25, 0.34)
    track.play(bass, "a2:8", 41, 0.34)
    track.chords(lute, "- x+y+z - x+y+z - x+y+z - x+y+z", riding, 25, 0.08, -0.4)
    track.chords(pad, "x+y+z:8", high, 13, 0.045, -0.3)
    track.chords(pad, "x+y+z:8", high, 33, 0.05, -0.3)
    gallop, trot = "c4 c4:0.5 c4:0.5 " * 4, "c4:2 c4:2 c4:2 c4:2 "
    track.play(hoof, trot * 4, 1, 0.572, 0.3)
    track.play(hoof, gallop * 16, 5, 0.528, 0.3)
    track.play(hoof, "c4:2 c4:6", 21, 0.572, 0.3)
    track.play(hoof, gallop * 16, 25, 0.572, 0.3)
    track.play(hoof, "-:2 c4:2 -:4", 41, 0.352, 0.5)
    track.play(thump, "c4:4 c4:4 " * 16, 25, 0.34)
    return track.finish(room=0.34, seconds=1.4)


def copied(bars):
    """Each bar twice. In the copy, what stands behind a "~" takes the place of the note before it."""
    both = []
    for bar in bars.split("|"):
        words = bar.split()
        both.append(" ".join(word.split("~")[0] for word in words))
        both.append(" ".join(word.split("~")[-1] for word in words))
    return " | ".join(both)


@music("music-lab", loop=False)
def lab():
    """Every bar is played twice, the second time with one mistake, and nobody says a word about it."""
    track = Track(tempo=120, bars=41, seed=151, loop=False, alive=True)

    first = copied("""c5 e5 g5 e5 c6:2~b5:2 g5:2 | a5 f5 c5 f5~f#5 a5:2 c6:2 | b5 g5 d5 g5 b5:2 d6:2~eb6:2
                      | e5 g5 c6~c#6 g5 e5:2 c5:2""")
    second = copied("""e5 a5 c6 a5 e5:2 a5:2~g#5:2 | f5 a5 c6~b5 a5 f5:2 a5:2 | d5 f5 a5 c6 a5:2~ab5:2 f5:2
                       | g5 b5 d6 b5 g5:2 -:2""")
    track.play(blip, "c6 -:3 g5 -:3 | c6 -:3 f#5 -:3 | c6 -:3 g5 -:3 | c6 - e6 - g5 -:3", 1, 0.26, 0.35)
    track.play(blip, first, 5, 0.3, 0.15)
    track.play(blip, second, 13, 0.3, 0.15)
    # Deeper in the tank, something hums along, and is copied as well.
    hum = copied("c5:4 e5:4 | f5:6~f#5:6 e5:2 | d5:4 b4:4~bb4:4 | c5:8")
    track.play(vibraphone, hum, 21, 0.3, -0.15)
    track.play(blip, "-:6 g5 c6 | -:6 g5 c6 | -:8 | -:8 " * 2, 21, 0.16, 0.5)
    track.play(blip, first, 29, 0.3, 0.15)
    track.play(marimba, copied("""c4:3 g4:3 e4:2 | f4:3 c5:3~b4:3 a4:2 | g4:3 d5:3 b4:2~bb4:2 | c4:3 g4:3 e4:2"""), 29,
               0.3, -0.3)
    track.play(blip, "c6 -:3 g5 -:3 | c6 -:3 f#5 -:3 | c6 -:3 g5 -:3 | e6 - d6 - b5 -:3 | c6:2 -:6", 37, 0.28, 0.35)

    one, two, deep = "C C F F G G C C", "Am Am F F Dm7 Dm7 G G", "C C F F G G C C"
    everything = " ".join((one, two, deep, one))
    track.chords(bass, "r:2 -:2 r - o:2", everything, 5, 0.32)
    track.chords(bass, "r:2 -:6", "C C C G C", 37, 0.32)
    track.chords(pizzicato, "-:2 x+y:2 -:2 x+z:2", one + " " + two, 5, 0.14, -0.3)
    track.chords(pizzicato, "-:2 x+y:2 -:2 x+z:2", one, 29, 0.15, -0.3)
    track.chords(pad, "x+y+z:8", everything, 5, 0.045, -0.3)
    track.play(hat, "-:2 c4 - " * 32, 5, 0.35, 0.4)
    track.play(hat, "- c4 - c4 " * 16, 29, 0.35, 0.4)
    track.play(thump, "c4:4 c4:4 " * 16, 5, 0.36)
    track.play(thump, "c4:4 c4:4 " * 8, 29, 0.38)
    track.play(clap, ("-:4 c4:4 " * 3 + "-:4 c4:2 c4:2 ") * 4, 5, 0.52, 0.2)
    track.play(clap, ("-:4 c4:4 " * 3 + "-:4 c4:2 c4:2 ") * 2, 29, 0.6, 0.2)
    return track.finish(room=0.2, seconds=0.6)


@music("music-middle", loop=False)
def middle():
    """A dance in the castle yard. The recorder has learnt it from the lute, which had it from a monk, who hiccuped."""
    track = Track(tempo=138, bars=61, beats=3, seed=161, loop=False, alive=True)

    dance = """a4:2 b4 c5:2 d5 | e5:2 e5 e5:3 | d5:2 c5 b4:2 g4 | a4:3 e4:3
               | a4:2 b4 c5:2 d5 | e5:2 g5 e5:3 | d5:2 c5 b4:2 c5 | a4:5 -"""
    turn = """g5:2 g5 e5:2 c5 | d5:2 e5 d5:3 | e5:2 c5 a4:2 b4 | c5:2 b4 g4:3
              | g5:2 g5 e5:2 c5 | d5:2 e5 f5:3 | e5:2 d5 c5:2 b4 | a4:5 -"""
    track.play(lute, dance, 5, 0.44, -0.15)
    track.play(recorder, dance, 13, 0.2, 0.2)
    track.play(recorder, turn, 21, 0.21, 0.2)
    # Bow to the left, bow to the right.
    track.play(lute, """a4:3 e5:3 | d5:2 c5 b4:3 | c5:3 g4:3 | a4:6 | f4:3 c5:3 | b4:2 a4 g4:3 | a4:3 b4:3 | e5:5 -""",
               29, 0.44, -0.15)
    track.play(recorder, dance, 37, 0.2, 0.2)
    track.play(recorder, turn, 45, 0.22, 0.2)
    track.play(recorder, dance, 53, 0.22, 0.2)
    track.play(recorder, "a4+e5:6", 61, 0.14, 0.2)
    # The second recorder, a third below, joins when it dares.
    track.play(recorder, """e5:2 e5 c5:2 g4 | b4:2 c5 b4:3 | c5:2 a4 e4:2 g4 | a4:2 g4 e4:3
                            | e5:2 e5 c5:2 g4 | b4:2 c5 d5:3 | c5:2 b4 a4:2 g4 | e4:5 -""", 45, 0.12, -0.35)
    track.play(lute, "a3:3 e4:3 | a3:3 e4:3 | a3:3 e4:3 | a3:2 b3 c4:2 d4", 1, 0.34, -0.3)

    steps, bows = "Am Am G Am Am C G Am", "C G Am C C Dm G Am"
    quiet = "Am G C Am F G Am E"
    track.chords(lute, "r:2 x o:2 y", steps + " " + bows, 13, 0.26, -0.3)
    track.chords(lute, "r:3 x+y:3", quiet, 29, 0.14, -0.4)
    track.chords(lute, "r:2 x o:2 y", steps + " " + bows + " " + steps, 37, 0.27, -0.3)
    track.play(lute, "a2+e3+a3+c4+e4:6", 61, 0.34, -0.2)
    track.play(drone, "a2+e3:24 " * 7, 1, 0.039, 0)
    track.play(drone, "a2+e3:48 " * 3 + "a2+e3:6", 37, 0.041, 0)
    track.play(tambourine, "c4:3 c4:2 c4 " * 16, 13, 0.7, 0.4)
    track.play(tambourine, "c4:6 " * 8, 29, 0.49, 0.4)
    track.play(tambourine, "c4:3 c4:2 c4 " * 24 + "c4:6", 37, 0.77, 0.4)
    track.play(drum, "c4:3 -:2 c4 " * 8, 21, 0.24)
    track.play(drum, "c4:3 -:2 c4 " * 24 + "c4:6", 37, 0.28)
    return track.finish(room=0.32, seconds=1.1)


@music("music-utopia", loop=False)
def utopia():
    """Nothing but harps, kind voices and major chords. Every eighth bar somebody coughs."""
    track = Track(tempo=84, bars=33, seed=171, loop=False, alive=True)

    kind = """e5:4 g5:4 | a5:3 g5 f5:4 | d5:4 g5:4 | e5:6 -:2 | c5:4 f5:4 | e5:3 d5 c5:4 | d5:2 e5:2 d5:2 b4:2 |"""
    cloud = """a5:4 c6:4 | b5:3 a5 g5:4 | g5:4 c6:4 | e5:6 -:2 | a5:4 c6:4 | b5:3 c6 d6:4 | c6:2 g5:2 a5:2 b5:2"""
    track.play(celesta, kind + " c5:6 -:2", 5, 0.26, 0.2)
    track.play(choir, kind + " c5:6 -:2", 13, 0.09, 0.1)
    track.play(celesta, "-:4 c6 e6 g6:2 | -:8 | -:4 b5 d6 g6:2 | -:8 " * 2, 13, 0.12, 0.45)
    track.play(celesta, cloud + " | c6:6 -:2", 21, 0.24, 0.2)
    track.play(celesta, "e5:4 g5:4 | a5:3 g5 f5:4 | d5:4 b4:4 | c5:6 -:2", 29, 0.22, 0.2)
    track.play(cough, "-:5 c4:3", 8, 1.5, -0.55)
    track.play(cough, "-:5 c4:3", 16, 1.5, 0.5)
    track.play(cough, "-:5 c4:3", 24, 1.5, -0.3)
    track.play(cough, "-:5 c4:3", 32, 1.8, 0.1)

    kindness, clouds = "C F G C F C/E G C", "F G C/E C F G C/G C"
    everything = " ".join(("C F C/G G", kindness, kindness, clouds, "C F G C"))
    track.chords(harp, "r o x y z y x o", everything, 1, 0.125, -0.2)
    track.play(harp, "c3+g3+c4+e4+g4+c5:8", 33, 0.13, -0.1)
    track.chords(choir, "x+y+z:8", everything + " C", 1, 0.035, -0.15)
    track.chords(bass, "r:8", everything + " C", 1, 0.22)
    track.play(chime, "-:4 g6:4 | -:8 | -:8 | -:8 " * 2, 21, 0.05, 0.5)
    return track.finish(room=0.45, seconds=2.0)
