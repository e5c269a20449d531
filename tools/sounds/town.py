"""The street, the sky above it, and the games that are played there."""

import random

from effects import effect, run, takes
from synth import Sound, bell, horn, mallet, noise, note, ring, steady, tone


@takes("cart-wheels", 4, loudness=-28)
def cart_wheels(number, hand):
    """The cart sets off: both axles clack over a joint of the rails, and it has rolled by."""
    rolling = noise(0.4, hand.randrange(999)).band(330, 0.8).fade(0.08, 0.25)
    clack = ring(hand.uniform(235, 265), (1, 1, 0.08), (2.9, 0.4, 0.04)).fade(0.002, 0.02)
    return (rolling + clack.at(0.06) * 0.5 + clack.at(0.06 + hand.uniform(0.09, 0.13)) * 0.4).warm(1.3).cut(
        0.42, fade=0.15)


@effect("car-start", peak=-7)
def car_start():
    """The starter begs three times, the motor clears its throat, and off it goes."""
    cough = steady(230, 0.09, (0.5, 0.6, 0.5, 0.3)).fade(0.02, 0.04) + noise(0.09, 1).band(1100, 2).fade(0.02, 0.05) * 1.2
    sound = cough + cough.at(0.12) + cough.at(0.24)
    # A motor is a row of soft bangs; a phone plays only their upper half.
    bang = ((tone(230, 130, 0.05).die(0.07) + tone(620, 420, 0.05).die(0.05)) * 0.6
            + noise(0.04, 5).band(900, 0.7).die(0.04) * 1.6)
    when, pause = 0.38, 0.05
    while when < 1.15:
        sound += bang.at(when) * min(1, 1.9 - 1.3 * when)
        pause = max(0.021, pause * 0.94)
        when += pause
    return sound.high(230).squeeze(2.5).cut(1.2, fade=0.45)


@effect("money-car", peak=-6)
def money_car():
    """A brass horn that has practised, and a purse that can't keep quiet."""
    coins = run(bell, "e6 g6 c7 g6 e7", 0.055, 0.3, rise=0) * 0.3
    return (run(horn, "c5+e5 c5+e5 - g5+c6", 0.13, 0.24) * 0.7 + coins.at(0.45) + coins.at(0.62) * 0.7).cut(1, fade=0.25)


@effect("car-engine", peak=-9, loop=True)
def car_engine():
    """Two cylinders that take turns; the game plays it faster, the faster the car is."""
    sound = Sound([0.0] * 44100)
    for i in range(24):
        bang = ((tone(240 - 28 * (i % 2), 150, 0.05).die(0.045) + tone(600 - 70 * (i % 2), 400, 0.05).die(0.035)) * 0.6
                + noise(0.04, 40 + i % 6).band(800, 0.7).die(0.03) * 1.6)
        sound += bang.at(i / 24) * (1 if i % 2 else 0.8)
    return sound.high(230).squeeze(2).loop(0.5)


@effect("car-horn", peak=-8, loop=True)
def car_horn():
    """Two brass bells that never quite agreed, for as long as somebody leans on the button."""
    high, low = (steady(note(name), 1.3, (0.5, 0.6, 0.5, 0.35, 0.25, 0.15, 0.1), 0.01) for name in ("a4", "f4"))
    return (high * 0.5 + low * 0.5).loop(1.2)


def propeller(speed, pitch, seconds, seed):
    """Blades that chop the air, and the small motor above."""
    air = noise(seconds, seed).band(pitch * 4, 1) * 1.5 + steady(pitch, seconds, (0.5, 0.3, 0.2, 0.1), 0.01) * 0.5
    return Sound([a * (0.6 + 0.4 * c) for a, c in zip(air.samples, tone(speed, speed, seconds).samples)])


@effect("drone-small", peak=-7)
def drone_small():
    """Caught: it buzzes like a fly in the hand and lets go of its coin."""
    return (propeller(46, 392, 0.2, 91).fade(0.02, 0.12) * 0.5 + run(bell, "g5 c6", 0.06, 0.35).at(0.1) * 0.8).cut(
        0.45, fade=0.12)


@effect("drone-big", peak=-6)
def drone_big():
    """A larger one, with a larger purse."""
    return (propeller(29, 196, 0.32, 92).fade(0.02, 0.2) * 0.8 + run(bell, "c5 g5 e6", 0.07, 0.5).at(0.14) * 0.7
            + mallet(note("c4"), 0.4).at(0.14) * 0.5).cut(0.7, fade=0.2)


@effect("balloon", peak=-6)
def balloon():
    """Pop! And what was in it flies up."""
    pop = noise(0.02, 93).band(1500, 0.6).die(0.025) * 2 + tone(700, 180, 0.05).die(0.05)
    return (pop + run(mallet, "c5 e5 g5 c6", 0.055, 0.35).at(0.05) * 0.7 + bell(note("e6"), 0.4).at(0.24) * 0.3).cut(
        0.62, fade=0.2)


@effect("thunder", peak=-5)
def thunder():
    """It cracks behind the hills and takes its time to roll away."""
    clouds, sound = random.Random(6), noise(0.12, 94).band(1100, 0.5).die(0.12) * 0.9
    for i in range(9):
        roll = noise(0.7, 100 + i).low(clouds.uniform(220, 700)).fade(0.06, 0.6)
        sound += roll.at(0.02 + 0.17 * i + clouds.uniform(0, 0.06)) * (3.2 - 0.3 * i)
    return sound.high(80).squeeze(1.8).room(0.3, 0.6, 2.5, 1500).cut(2.2, fade=0.9)


@effect("crowd", peak=-8, loop=True)
def crowd():
    """People along the race track: a hundred throats, some claps, somebody who can whistle."""
    people, length = random.Random(12), 4.3
    sound = noise(length, 95).band(650, 0.8) * 0.5 + noise(length, 96).band(1500, 1) * 0.25
    for _ in range(70):
        # A voice: a short vowel on a note of its own.
        high, seconds = people.uniform(160, 420), people.uniform(0.25, 0.7)
        voice = steady(high, seconds, (0.4, 0.6, 0.8, 0.5, 0.3, 0.15, 0.1), 0.02).fade(seconds * 0.3, seconds * 0.5)
        sound += voice.at(people.uniform(0, length - seconds)) * people.uniform(0.03, 0.09)
    for _ in range(90):
        clap = noise(0.03, people.randrange(999)).band(people.uniform(900, 1900), 1.5).die(0.03)
        sound += clap.at(people.uniform(0, length - 0.05)) * people.uniform(0.1, 0.3)
    whistle = tone(1500, 2300, 0.16).fade(0.03, 0.03) + tone(2300, 1700, 0.2).fade(0.02, 0.1).at(0.16)
    return (sound + whistle.at(1.9) * 0.06).loop(4)


# The paddle game: its ball is played at many pitches.

@effect("pong", peak=-8)
def pong():
    """Round and dry."""
    return (ring(note("c5"), (1, 1, 0.1), (2, 0.25, 0.05), (3.9, 0.1, 0.02))).cut(0.09, fade=0.02)


@effect("pong-boost", peak=-7)
def pong_boost():
    """The ball gets a kick, or time does."""
    return (tone(330, 990, 0.2).fade(0.02, 0.08) * 0.5 + run(mallet, "c5 g5 c6", 0.05, 0.3) * 0.8).cut(0.36, fade=0.1)
