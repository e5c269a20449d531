"""What is heard at the rock: tools, ore, ice, explosives, and what lives deeper down."""

import random

from effects import effect, run
from synth import Sound, bell, glass, horn, mallet, noise, note, pluck, ring, tone


def tap_rock(size, seed):
    """A pickaxe on stone: the chip's crackle over the rock's own dull knock. Large rocks knock deeper."""
    chip = noise(0.07, seed).band(2600 / size, 0.8).die(0.05)
    grit = noise(0.07, seed + 50).high(4500).die(0.025)
    knock = ring(380 / size, (1, 0.9, 0.07), (1.57, 0.6, 0.05), (2.61, 0.45, 0.035), (4.13, 0.3, 0.02))
    return (chip * 1.2 + grit * 0.5 + knock).cut(0.075, fade=0.015)


for number, size in enumerate((1, 1.12, 0.9, 1.3), 1):
    effect(f"tap-rock-{number}", peak=-7)(lambda size=size, number=number: tap_rock(size, number))


@effect("tap-frenzy", peak=-9)
def tap_frenzy():
    """The same stone, but the pickaxe hardly touches it, and it sings."""
    song = mallet(note("g5"), 0.07) * 0.5 + ring(note("d6"), (1, 0.3, 0.05))
    return (tap_rock(0.8, 7) * 0.5 + song).cut(0.06, fade=0.015)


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


@effect("artifact-found", peak=-5)
def artifact_found():
    """The rock falls away, and something very old is humming in it."""
    old = run(pluck, "a3+e4 c5 b4 e5", 0.09, 0.9) + glass(note("a5"), 0.7).at(0.3) * 0.3
    return (rock_break() * 0.5 + old.at(0.1) * 0.6).room(0.25, 0.35).cut(1.0, fade=0.35)


@effect("gold-ore-breaks", peak=-5)
def gold_ore_breaks():
    """It rings as it cracks."""
    return (rock_break() * 0.6 + gold_bar().at(0.08) * 0.5 + gold_bar().at(0.21) * 0.35).cut(0.7, fade=0.15)


@effect("coin", peak=-7)
def coin():
    """Two bright rings, the second higher, as a coin turns over."""
    return (bell(note("b5"), 0.25) * 0.6 + bell(note("e6"), 0.4).at(0.055)).cut(0.4, fade=0.05)


@effect("gold-bar", peak=-7)
def gold_bar():
    """Heavier than a coin, and in no hurry."""
    bar = ring(note("g5"), (1, 1, 0.3), (1.52, 0.5, 0.22), (2.71, 0.45, 0.12), (5.1, 0.2, 0.05))
    return (bar + ring(235, (1, 0.5, 0.06), (2.1, 0.3, 0.04)) + bar.at(0.07) * 0.3).cut(0.38, fade=0.08)


@effect("money-bag", peak=-6)
def money_bag():
    """Cloth with a lot in it hits the hand."""
    sound = noise(0.08, 21).low(700).die(0.08) * 1.6
    shake = random.Random(8)
    for i in range(14):
        jingle = ring(shake.uniform(2600, 5200), (1, 0.4, 0.09), (1.47, 0.3, 0.06))
        sound += jingle.at(0.01 + 0.022 * i + shake.uniform(0, 0.01)) * (0.75 - 0.04 * i)
    return (sound * 0.7 + bell(note("c6"), 0.4).at(0.05) * 0.6).cut(0.5, fade=0.15)


# Ice

def shards(count, seed, length=0.35):
    """Splinters that fall, fewer and fewer."""
    ice, sound = random.Random(seed), Sound([])
    for _ in range(count):
        when = length * ice.random() ** 1.6
        sound += glass(ice.uniform(1900, 5200), ice.uniform(0.05, 0.16)).at(when) * ice.uniform(0.15, 0.4)
    return sound


@effect("ice-breaks", peak=-5)
def ice_breaks():
    """The crust gives way all at once."""
    crack = noise(0.06, 31).band(3200, 0.8).die(0.05) * 1.5 + tone(420, 190, 0.08).die(0.08) * 0.7
    return (crack + shards(22, 5).at(0.015)).cut(0.5, fade=0.12)


@effect("freeze", peak=-6)
def freeze():
    """Frost creeps over everything: it crackles, and the notes grow thin."""
    creep = shards(26, 9, 0.7) * 0.35 + noise(0.8, 32).sweep(1800, 6500, 3).fade(0.25, 0.5) * 0.5
    return (creep + run(glass, "e6 c6 b5 a5", 0.13, 0.8, rise=0.02) * 0.45).room(0.3, 0.4).cut(1.1, fade=0.4)


# Explosives

def blast(size, seconds, seed):
    """A push of air, the rumble after it, and dirt that comes down again."""
    push = tone(150 / size, 34, seconds * 0.6).die(seconds * 0.7) * 1.4
    rumble = noise(seconds, seed).low(650 / size).die(seconds) * 3 + noise(0.05, seed + 1).low(3800).die(0.06) * 1.2
    dirt = noise(seconds, seed + 2).band(2400, 0.6).fade(seconds * 0.3, seconds * 0.65) * 0.14
    # Phones have no deep notes to give; squeezing brings out those that they do.
    return (push + rumble + dirt).high(70).squeeze(2.5)


@effect("explosion", peak=-4)
def explosion():
    """Dynamite in the open. Eight in a row must still be bearable, so it is round rather than sharp."""
    return blast(1, 0.8, 41).cut(0.8, fade=0.3)


@effect("planet-blast", peak=-4)
def planet_blast():
    """A door blown open to the next planet: deeper, and the echo comes from far away."""
    return (blast(1.35, 1.0, 44) + run(horn, "c3+g3", 0.1, 0.7).at(0.12) * 0.25).room(0.4, 0.6, 2.5, 1500).cut(
        1.3, fade=0.5)


@effect("dynamite", peak=-6)
def dynamite():
    """A fuse that hisses, and a bang that is only a promise."""
    fuse = noise(0.3, 47).high(4000).fade(0.04, 0.05) * 0.35
    return (fuse + blast(0.7, 0.3, 48).at(0.27) * 0.8).cut(0.6, fade=0.15)


@effect("big-bombs", peak=-5)
def big_bombs():
    """Three iron balls roll out of a chest, each as heavy as it looks."""
    ball = tone(140, 70, 0.12).die(0.14) + ring(320, (1, 0.6, 0.12), (1.59, 0.5, 0.1), (2.83, 0.3, 0.06))
    rolling = ball + ball.at(0.15) * 0.85 + ball.at(0.28) * 0.7
    fuse = noise(0.4, 49).high(4000).fade(0.1, 0.2) * 0.16
    return (rolling + fuse.at(0.2) + run(horn, "a3+e4", 0.1, 0.3).at(0.3) * 0.3).cut(0.75, fade=0.2)


# The boss, and the way down

@effect("boss-appears", peak=-5)
def boss_appears():
    """Something large steps out of the dark. The horns saw it first."""
    step = tone(110, 42, 0.3).die(0.35) * 1.2 + noise(0.1, 51).low(500).die(0.1) * 1.5
    horns = run(horn, "a3+e4 a3+e4 c4+f4", 0.17, 0.34, rise=0.12)
    return (step + step.at(0.34) + horns * 0.4).room(0.3, 0.4).cut(1.1, fade=0.35)


@effect("boss-falls", peak=-4)
def boss_falls():
    """It topples, and the whole town breathes out."""
    fall = blast(1.2, 0.6, 53) + rock_break().at(0.08) * 0.4
    relief = run(horn, "c4+g4 e4+c5", 0.16, 0.5) * 0.45 + run(bell, "c5 e5 g5 c6", 0.06, 0.6).at(0.16) * 0.35
    return (fall * 0.8 + relief.at(0.3)).room(0.25, 0.4).cut(1.3, fade=0.4)


@effect("pit-opens", peak=-6)
def pit_opens():
    """A slab is pushed aside, and the shaft answers from below."""
    slab = noise(0.42, 55).band(520, 1.2).fade(0.08, 0.15) * 1.6 + noise(0.42, 56).low(160).fade(0.05, 0.2) * 2.5
    stop = tone(120, 60, 0.14).die(0.15) + ring(210, (1, 0.5, 0.1), (1.6, 0.3, 0.07))
    sound = slab * 0.8 + stop.at(0.38) + mallet(note("a3"), 0.5).at(0.4) * 0.5
    return sound.room(0.45, 0.6, 2.2, 1800).cut(1.0, fade=0.4)


@effect("pit-reward", peak=-6)
def pit_reward():
    """Found at the bottom: wood and bells, with the rock still around them."""
    return (run(mallet, "c4 g4 e5", 0.08, 0.5) + run(bell, "e5 g5", 0.08, 0.4).at(0.16) * 0.4).room(
        0.35, 0.4, 1.8, 2200).cut(0.75, fade=0.25)
