"""The list of the game's short sounds. Each says what is heard and returns it; the file gets the name given here."""

from synth import Sound, note

# Name of the file: (what makes it, its peak in dB, whether it is a loop).
EFFECTS = {}


def effect(name, peak=-6, loop=False):
    def remember(make):
        EFFECTS[name] = (make, peak, loop)
        return make
    return remember


def run(instrument, names, step, seconds=0.5, rise=0.1):
    """Notes after one another, each a little louder than the last: "c5 e5+g5" ends with two at once."""
    sound = Sound([])
    for i, chord in enumerate(names.split()):
        for name in chord.split("+") if chord != "-" else []:
            sound += instrument(note(name), seconds).at(step * i) * (0.7 + rise * i)
    return sound
