"""The game's short sounds. Each says what is heard and returns it; the file gets the name given here."""

import random

from synth import bell, mallet, noise, note, pluck, ring, tone

# Name of the file: (what makes it, its peak in dB, whether it is a loop).
EFFECTS = {}


def effect(name, peak=-6, loop=False):
    def remember(make):
        EFFECTS[name] = (make, peak, loop)
        return make
    return remember


@effect("button-press", peak=-9)
def button_press():
    """A thumb on a wooden key."""
    return (ring(310, (1, 1, 0.05), (2.7, 0.5, 0.03)) + noise(0.012).low(2500).die(0.01)).cut(0.06)


@effect("button-release", peak=-9)
def button_release():
    """The key springs back, lighter than it went down."""
    return (ring(465, (1, 0.8, 0.045), (2.7, 0.5, 0.025)) + noise(0.008).low(4000).die(0.008)).cut(0.05)


@effect("toggle", peak=-9)
def toggle():
    """A small lever: tick, tock."""
    tick = ring(900, (1, 1, 0.025), (2.3, 0.6, 0.015)) + noise(0.004).high(2000)
    return (tick * 0.6 + ring(620, (1, 1, 0.035), (2.3, 0.5, 0.02)).at(0.035)).cut(0.08)


def tap_rock(size, seed):
    """A pickaxe on stone: the chip's crackle over the rock's own dull knock. Large rocks knock deeper."""
    chip = noise(0.07, seed).band(2600 / size, 0.8).die(0.05)
    grit = noise(0.07, seed + 50).high(4500).die(0.025)
    knock = ring(380 / size, (1, 0.9, 0.07), (1.57, 0.6, 0.05), (2.61, 0.45, 0.035), (4.13, 0.3, 0.02))
    return (chip * 1.2 + grit * 0.5 + knock).cut(0.075, fade=0.015)


for number, size in enumerate((1, 1.12, 0.9, 1.3), 1):
    effect(f"tap-rock-{number}", peak=-7)(lambda size=size, number=number: tap_rock(size, number))


@effect("rock-break", peak=-4)
def rock_break():
    """It cracks, thumps, and the pieces tumble after one another."""
    sound = noise(0.3, 2).low(1800).die(0.25) * 1.2 + tone(130, 45, 0.3).die(0.28) * 1.3 + tap_rock(1.6, 3)
    pieces = random.Random(5)
    when = 0.05
    while when < 0.5:
        sound += tap_rock(pieces.uniform(0.6, 1.5), pieces.randrange(99)).at(when) * (0.7 - when)
        when += pieces.uniform(0.02, 0.08)
    return sound.squeeze(3).room(0.2, 0.15).cut(0.65, fade=0.1)


@effect("coin", peak=-7)
def coin():
    """Two bright rings, the second higher, as a coin turns over."""
    return (bell(note("b5"), 0.25) * 0.6 + bell(note("e6"), 0.4).at(0.055)).cut(0.4, fade=0.05)


@effect("reward", peak=-5)
def reward():
    """A little run of bells up the chord, with strings beneath."""
    run = bell(note("c5"), 0.5)
    for i, name in enumerate(("e5", "g5", "c6"), 1):
        run += bell(note(name), 0.5).at(0.075 * i) * (0.7 + 0.1 * i)
    return (run + pluck(note("c4"), 0.7) * 0.6 + pluck(note("g4"), 0.6).at(0.15) * 0.5).room().cut(0.7, fade=0.15)


@effect("level-up", peak=-4)
def level_up():
    """Three mallet steps to the door, then the whole chord opens."""
    steps = mallet(note("g4"), 0.4) + mallet(note("c5"), 0.4).at(0.09) + mallet(note("e5"), 0.4).at(0.18)
    chord = bell(note("c5"), 0.7) + bell(note("e5"), 0.7) + bell(note("g5"), 0.7) + bell(note("c6"), 0.6) * 0.7
    return (steps + chord.at(0.28) * 0.6 + pluck(note("c3"), 0.8).at(0.28)).room(0.2, 0.3).cut(0.95, fade=0.25)


@effect("window-open", peak=-9)
def window_open():
    """Cloth drawn aside, and a note that rises."""
    cloth = noise(0.2, 8).band(1400).fade(0.04, 0.14)
    return (cloth * 0.35 + mallet(note("g4"), 0.25) * 0.5 + mallet(note("c5"), 0.3).at(0.06) * 0.6).cut(0.3, fade=0.06)


@effect("window-close", peak=-9)
def window_close():
    """The same cloth falling back, the notes the other way round."""
    cloth = noise(0.16, 9).band(900).fade(0.02, 0.12)
    return (cloth * 0.4 + mallet(note("c5"), 0.2) * 0.5 + mallet(note("g4"), 0.25).at(0.05) * 0.5).cut(0.24, fade=0.06)


@effect("error", peak=-8)
def error():
    """Two dull knocks on an empty barrel, the second lower: no, but kindly."""
    knock = ring(note("e3"), (1, 1, 0.2), (2.1, 0.5, 0.08), (3.4, 0.3, 0.04))
    return (knock + ring(note("c3"), (1, 1.1, 0.25), (2.1, 0.5, 0.1), (3.4, 0.3, 0.04)).at(0.11)).cut(0.36, fade=0.06)


@effect("cart-wheels", peak=-9, loop=True)
def cart_wheels():
    """Iron rolling on iron, with the clack of both axles at each joint of the rails."""
    rolling = noise(1.7, 4).low(300).high(60) * 2.2 + noise(1.7, 5).band(1900, 3) * 0.12
    clack = ring(240, (1, 1, 0.09), (2.9, 0.6, 0.05), (5.1, 0.4, 0.04)) + noise(0.03, 6).band(2200).die(0.03)
    joints = clack.at(0.3) + clack.at(0.44) * 0.8 + clack.at(1.1) * 0.9 + clack.at(1.24) * 0.7
    return (rolling * 0.7 + joints * 0.45).loop(1.6)
