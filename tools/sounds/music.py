"""The game's music. All of it is in C major or A minor, so any piece may follow another."""

import math

from synth import RATE, Sound, bell, mallet, noise, pluck, ring, tone
from track import Track

# Name of the file: what makes its two channels.
MUSIC = {}


def music(name):
    def remember(make):
        MUSIC[name] = make
        return make
    return remember


# Instruments: a frequency and the length of the note to a Sound.

def marimba(frequency, seconds):
    knock = noise(0.01, 3).low(1800).die(0.01) * 0.15
    return mallet(frequency, min(1.1, 0.5 + 110 / frequency)) + knock


def guitar(frequency, seconds):
    return pluck(frequency, min(2.2, seconds * 1.6 + 0.5), 0.7)


def bass(frequency, seconds):
    return ring(frequency, (1, 1, seconds + 0.4), (2, 0.45, seconds * 0.7 + 0.2), (3, 0.15, 0.3), (4, 0.06, 0.15)).cut(
        seconds + 0.05, fade=0.05)


def chime(frequency, seconds):
    return bell(frequency, 2.5).fade(0.002, 0.5)


def pad(frequency, seconds):
    """Two voices a hair apart, swelling and fading into the next."""
    long = seconds * 1.35
    samples = [0.0] * int(long * RATE)
    for detune, gain in ((0.9982, 0.5), (1.0018, 0.5), (2.001, 0.1), (2.998, 0.04)):
        # A tone that doesn't die away: each sample follows from the two before.
        w = 2 * math.pi * frequency * detune / RATE
        turn, last, before = 2 * math.cos(w), 0.0, -gain * math.sin(w)
        for i in range(len(samples)):
            last, before = turn * last - before, last
            samples[i] += last
    return Sound(samples).fade(long * 0.4, long * 0.45)


# Percussion: the note doesn't matter.

def shaker(_, seconds):
    return noise(0.07, 11).band(6500, 1.2).fade(0.012, 0.05)


def block(_, seconds):
    return ring(720, (1, 1, 0.07), (2.4, 0.3, 0.03)).low(2500)


def thump(_, seconds):
    return tone(95, 48, 0.16).die(0.18).fade(0.002, 0.04)


@music("music-day")
def day():
    """A working morning in town: a marimba tune that strolls, over a plucked guitar and a round bass."""
    track = Track(tempo=100, bars=24, swing=0.16, seed=4)

    tune = """g4 c5 e5:2 d5 c5 d5:2 | e5:3 c5 a4:4 | a4 c5 f5:2 e5 d5 c5:2 | d5:3 b4 g4:2 -:2
              g4 c5 e5:2 d5 c5 e5:2 | g5:3 e5 b4:4 | a4 d5 f5:2 e5 d5 c5:2 | d5:4 -:4"""
    middle = """a5:4 g5:2 f5:2 | g5:3 e5 c5:4 | f5:4 e5:2 d5:2 | e5:3 c5 a4:2 -:2
                a4 c5 f5 a5 g5:2 f5:2 | e5:2 g5:2 c6:4 | a5 f5 d5:2 f5 e5 d5:2 | g5:3 g4 a4:2 b4:2"""
    home = """c5:2 e5:2 d5 c5 d5:2 | e5:3 c5 a4:4 | a4 c5 f5:2 e5 d5 c5:2 | ab4:2 c5:2 f5:3 -
              e5:3 d5 c5:2 g4:2 | a4:2 c5:2 e5:4 | d5 f5 e5 d5 c5:2 d5:2 | b4:4 -:4"""
    track.play(marimba, tune, 1, 0.5, 0.15)
    track.play(guitar, middle, 9, 0.42, 0.15)
    track.play(marimba, home, 17, 0.5, 0.15)
    # A second voice answers where the tune rests or holds.
    track.play(chime, "-:4 e6:4 | -:8 | -:8 | -:4 d6:2 g6:2", 5, 0.1, -0.4)
    track.play(marimba, "c4:4 a3:4 | c4:4 e4:4 | a3:4 d4:4 | c4:4 e4:4 | c4:4 a3:4 | c4:4 g4:4 | f4:4 d4:4 | b3:8", 9,
               0.26, -0.3)
    track.play(chime, "-:4 g5:4 | -:4 a5:2 e5:2 | -:8 | -:6 c6:2 | -:4 e6:4", 17, 0.1, -0.4)

    # For each chord the bass's two notes and the guitar's three.
    chords = {"C": "c3 g2 g3 c4 e4", "Am": "a2 e2 g3 c4 e4", "F": "f2 c3 a3 c4 f4", "G": "g2 d3 g3 b3 f4",
              "Em": "e2 b2 g3 b3 d4", "Dm": "d3 a2 a3 c4 f4", "C/E": "e2 g2 g3 c4 e4", "Fm": "f2 c3 ab3 c4 d4",
              "C/G": "g2 c3 g3 c4 e4"}
    order = "C Am F G C Em Dm G  F C/E Dm Am F C/E Dm G  C Am F Fm C/G Am Dm G".split()
    for bar, name in enumerate(order, 1):
        root, other, low, mid, high = chords[name].split()
        if 9 <= bar <= 16:
            strum = f"{low}+{mid}+{high}"
            track.play(guitar, f"-:2 {strum}:2 - {strum} {strum}:2", bar, 0.11, -0.25)
        else:
            track.play(guitar, f"{low} {mid} {high} {mid} {low} {high} {mid} {high}", bar, 0.15, -0.25)
        track.play(bass, f"{root}:3 {root} {other}:4" if bar % 4 else f"{root}:4 {other}:2 {root}:2", bar, 0.34)

        track.play(shaker, "- c4 " * 4 if bar % 8 else "- c4 - c4 - c4 c4 c4", bar, 0.2, 0.4)
        track.play(thump, "c4:4 c4:3 c4" if bar % 4 == 0 else "c4:4 c4:4", bar, 0.42)
        if bar > 4:
            track.play(block, "-:2 c4:4 c4:2", bar, 0.25, -0.5)
    return track.finish(room=0.18, seconds=0.6)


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
             -:4 e5:4 c6:8 | -:2 a5:2 g5:4 e5:8 | -:4 f5:4 a5:4 c6:4 | d6:6 b5:10"""
    track.play(chime, far, 1, 0.28, 0.2)
    # Each note comes back softer from the other side, three eighths later.
    track.play(chime, "-:3 " + far, 1, 0.12, -0.6)
    track.play(chime, "-:6 " + far, 1, 0.05, 0.6)
    return track.finish(room=0.5, seconds=2.5)
