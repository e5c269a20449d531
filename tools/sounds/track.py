"""A looping piece of music: instruments play lines of notes onto it, with a player's small unevenness."""

import functools
import math
import random

import measure
from synth import RATE, Sound, note


class Track:
    def __init__(self, tempo, bars, swing=0.0, seed=1):
        """`tempo` in beats a minute, four to a bar. With swing, every second eighth comes later by that share."""
        self.eighth, self.swing = 30 / tempo, swing
        self.length = round(bars * 8 * self.eighth * RATE)
        self.sides = [[0.0] * self.length, [0.0] * self.length]
        self.hand = random.Random(seed)

    def play(self, instrument, line, bar=1, volume=1.0, side=0.0):
        """Plays a line from a bar on. "c4" lasts an eighth, "c4:3" three, "c4+e4+g4" are struck together, "-" rests;
        "|" is for the reader's eye. `side` is -1 for left to 1 for right."""
        at = (bar - 1) * 8
        for word in line.replace("|", " ").split():
            names, _, length = word.partition(":")
            length = float(length or 1)
            for i, name in enumerate(names.split("+") if names != "-" else []):
                late = self.swing if at % 2 == 1 else 0
                # Nobody strikes a chord all at once, nor two notes alike; the first beat weighs a little more.
                seconds = (at + late) * self.eighth + i * 0.012 + self.hand.gauss(0, 0.004)
                weight = (1.12 if at % 8 == 0 else 1.0) * self.hand.uniform(0.82, 1.08)
                self._mix(_sound(instrument, name, length * self.eighth), seconds, volume * weight, side)
            at += length

    def _mix(self, sound, seconds, volume, side):
        """What sounds on after the end is heard at the beginning: so the loop closes."""
        for samples, angle in zip(self.sides, ((1 - side) * math.pi / 4, (1 + side) * math.pi / 4)):
            gain, start, done = volume * math.sin(angle), round(seconds * RATE) % self.length, 0
            while done < len(sound):
                part = sound[done:done + self.length - start]
                samples[start:start + len(part)] = [a + b * gain
                                                    for a, b in zip(samples[start:start + len(part)], part)]
                done, start = done + len(part), 0

    def finish(self, loudness=-16, room=0.2, seconds=0.8):
        """The two channels, set in a room and as loud as all music is."""
        before = int(2 * seconds * RATE)
        channels = []
        for samples, size in zip(self.sides, (1.6, 1.73)):
            wet = Sound(samples[-before:] + samples).room(room, seconds, size)
            channels.append(Sound(wet.samples[before:before + self.length]))
        for _ in range(2):
            gain = 10 ** ((loudness - measure.loudness(channels)) / 20)
            channels = [Sound([_soften(s * gain) for s in c.samples]) for c in channels]
        return channels


def _soften(s):
    """Bends the few highest peaks instead of cutting them off."""
    return s if -0.5 < s < 0.5 else math.copysign(0.5 + 0.35 * math.tanh((abs(s) - 0.5) / 0.35), s)


@functools.cache
def _sound(instrument, name, seconds):
    return instrument(note(name), seconds).samples
