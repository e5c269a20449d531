"""Listening by numbers: how loud a sound is, where it peaks, whether a loop closes."""

import array
import math
import subprocess
import wave

from synth import RATE, Sound


def decibel(level):
    return 20 * math.log10(max(level, 1e-9))


def peak(channels):
    return max(max(map(abs, c.samples)) for c in channels)


def loudness(channels):
    """Loudness as people hear it, in LUFS (ITU-R BS.1770): quiet passages don't count."""
    block, step, power = int(0.4 * RATE), int(0.1 * RATE), None
    for channel in channels:
        heard = channel.high(38, 0.5)._filter(*_shelf()).samples
        sums = [0.0]
        for s in heard:
            sums.append(sums[-1] + s * s)
        ends = range(block, len(heard) + 1, step) or [len(heard)]
        blocks = [(sums[end] - sums[max(end - block, 0)]) / block for end in ends]
        power = [a + b for a, b in zip(power, blocks)] if power else blocks
    lufs = lambda p: -0.691 + 10 * math.log10(max(p, 1e-12))
    loud = [p for p in power if lufs(p) > -70] or [1e-12]
    gate = lufs(sum(loud) / len(loud)) - 10
    loud = [p for p in loud if lufs(p) > gate] or loud
    return lufs(sum(loud) / len(loud))


def _shelf():
    """The ear's boost of 4 dB from about 1.7 kHz up."""
    a, w = 10 ** (4 / 40), 2 * math.pi * 1682 / RATE
    c, root = math.cos(w), 2 * math.sqrt(a) * math.sin(w) / (2 * 0.71)
    return (a * (a + 1 + (a - 1) * c + root), -2 * a * (a - 1 + (a + 1) * c), a * (a + 1 + (a - 1) * c - root),
            a + 1 - (a - 1) * c + root, 2 * (a - 1 - (a + 1) * c), a + 1 - (a - 1) * c - root)


def silence_in_front(channels):
    """Seconds until a hundredth of the peak is reached."""
    least = peak(channels) / 100
    return min(next(i for i, s in enumerate(c.samples) if abs(s) >= least) for c in channels) / RATE


def seam(channels):
    """How far the tick where a loop's end meets its start stands out, in dB over what is heard around it."""
    worst = -99
    for channel in channels:
        joined = Sound(channel.samples[-8000:] + channel.samples[:8000]).high(3000).high(3000).samples
        tick = max(map(abs, joined[7990:8030]))
        around = max(map(abs, joined[500:7900] + joined[8100:]))
        worst = max(worst, decibel(tick) - max(decibel(around), -75))
    return worst


def read(path):
    """The channels of an Ogg file, as the game will play them."""
    raw = subprocess.run(["oggdec", "-Q", "-o", "-", path], capture_output=True, check=True).stdout
    start = raw.index(b"data") + 8
    samples = array.array("h", raw[start:start + (len(raw) - start) // 2 * 2])
    with wave.open(__import__("io").BytesIO(raw)) as header:
        count = header.getnchannels()
    return [Sound([s / 32768 for s in samples[i::count]]) for i in range(count)]
