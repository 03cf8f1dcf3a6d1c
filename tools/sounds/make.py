#!/usr/bin/env python3
"""Makes the game's sounds and music from score.json: tools/sounds/make.py [NAME...]

An instrument is a sum of partials, [frequency as a multiple of the note's, level, seconds to fade], and of noise
around a frequency, [multiple, level, seconds to fade, width in Hertz]. It may glide into its note, [from how many
semitones, in how many seconds], tremble, [times a second, how deeply], and be held until the note ends.
Notes are written "G4:1.5", with their length in beats, "G4+B4" for chords and "-" for silence. The name of a phrase
stands for its notes.
"""

import array
import json
import math
import pathlib
import random
import sys
import wave
from functools import cache

HERE = pathlib.Path(__file__).resolve().parent
SOUNDS = HERE.parent.parent / "content" / "sounds"
SCORE = json.loads((HERE / "score.json").read_text())
RATE = 24000
SEMITONES = {"C": -9, "D": -7, "E": -5, "F": -4, "G": -2, "A": 0, "B": 2}


def frequency(note):
    semitones = SEMITONES[note[0]] + note.count("#") + 12 * (int(note[-1]) - 4)
    return 440 * 2 ** (semitones / 12)


def notes_of(text):
    """Each note with its first beat and its length in beats, and where the text ends."""
    notes, beat = [], 0
    words = [word for name in text.split() for word in SCORE["phrases"].get(name, name).split()]
    for word in words:
        chord, _, length = word.partition(":")
        notes += [(beat, float(length or 1), note) for note in chord.split("+") if note != "-"]
        beat += float(length or 1)
    return notes, beat


@cache
def tone(name, note, held):
    """One note of an instrument, until nothing is left to hear of it."""
    instrument = SCORE["instruments"][name]
    pitch = frequency(note)
    attack = instrument.get("attack", 0.002)
    held = held if instrument.get("held") else 0
    glide, glide_time = instrument.get("glide", [0, 1])
    tremble, depth = instrument.get("tremble", [0, 0])
    samples = []

    def add(wave, level, fade):
        length = int((held + 6 * fade) * RATE)
        samples.extend([0.0] * (length - len(samples)))
        for i in range(length):
            time = i / RATE
            shape = min(1, time / attack) * math.exp(-max(0, time - held) / fade)
            shape *= 1 - depth * (0.5 - 0.5 * math.cos(2 * math.pi * tremble * time))
            samples[i] += level * shape * wave(time)

    for multiple, level, fade in instrument.get("partials", []):
        if pitch * multiple < 0.45 * RATE:
            add(sine(pitch * multiple, glide, glide_time), level, fade)
    for multiple, level, fade, width in instrument.get("noise", []):
        add(noise(min(pitch * multiple, 0.45 * RATE), width), level, fade)
    return samples


def sine(pitch, glide, glide_time):
    phase = 0

    def next_sample(time):
        nonlocal phase
        phase += 2 * math.pi * pitch / RATE * (2 ** (glide * math.exp(-time / glide_time) / 12) if glide else 1)
        return math.sin(phase)

    return next_sample


def noise(pitch, width):
    """What a resonator lets pass of white noise."""
    chance = random.Random(pitch)
    radius = math.exp(-math.pi * width / RATE)
    turn = 2 * radius * math.cos(2 * math.pi * pitch / RATE)
    strength = 4 * math.sqrt(1 - radius) * (1 - radius * radius)
    last = before = 0

    def next_sample(_):
        nonlocal last, before
        last, before = strength * chance.uniform(-1, 1) + turn * last - radius * radius * before, last
        return last

    return next_sample


def played(piece):
    """All parts together. A piece without a length of its own is a loop: what sounds beyond its end is heard at its
    beginning."""
    parts = [(instrument, volume, *notes_of(text)) for instrument, volume, text in piece["parts"]]
    beat, loop = piece["beat"], "seconds" not in piece
    length = max(end for *_, end in parts) * beat if loop else piece["seconds"]
    samples = [0.0] * round(length * RATE)
    touch = random.Random(1)
    for instrument, volume, notes, _ in parts:
        for start, held, note in notes:
            strength = volume * (touch.uniform(0.8, 1) if loop else 1)
            first = round(start * beat * RATE)
            for i, sample in enumerate(tone(instrument, note, held * beat), first):
                if i >= len(samples) and not loop:
                    break
                samples[i % len(samples)] += strength * sample
    return samples


def in_a_room(samples, loop):
    """Adds four echoes that repeat themselves, duller each time, and so become a murmur."""

    def echoes(delay):
        line, at, dull = [0.0] * round(delay * RATE), 0, 0
        for _ in range(2 if loop else 1):  # the end of a loop is still heard at its beginning
            heard = []
            for sample in samples:
                heard.append(line[at])
                dull += 0.4 * (line[at] - dull)
                line[at] = sample + 0.72 * dull
                at = (at + 1) % len(line)
        return heard

    room = zip(*(echoes(delay) for delay in (0.0297, 0.0371, 0.0411, 0.0437)))
    return [sample + SCORE["room"] * sum(echo) for sample, echo in zip(samples, room)]


def loudness(samples):
    """Decibels of the loudest tenth of a second, without the lows that small speakers swallow."""
    low = total = loudest = 0
    squares = []
    for sample in samples:
        low += 0.04 * (sample - low)
        squares.append((sample - low) ** 2)
        total += squares[-1] - (squares[-RATE // 10 - 1] if len(squares) > RATE // 10 else 0)
        loudest = max(loudest, total)
    return 10 * math.log10(loudest / (RATE // 10))


def faded_out(samples):
    fade = len(samples) // 2
    return [sample * min(1, (len(samples) - 1 - i) / fade) ** 2 for i, sample in enumerate(samples)]


def make(name, piece):
    loop = "seconds" not in piece
    samples = in_a_room(played(piece), loop)
    if not loop:
        samples = faded_out(samples)
    gain = 10 ** ((SCORE["loudness"] + piece.get("louder", 0) - loudness(samples)) / 20)
    peak = gain * max(map(abs, samples))
    if peak > 0.9:
        sys.exit(f"{name} is too sharp: made as loud as the others, it peaks at {peak:.2f}.")
    with wave.open(str(SOUNDS / f"{name}.wav"), "wb") as file:
        file.setparams((1, 2, RATE, 0, "NONE", None))
        file.writeframes(array.array("h", (round(32767 * gain * sample) for sample in samples)).tobytes())
    print(f"{name}: {len(samples) / RATE:.2f} s, peak {peak:.2f}")


for name, piece in SCORE["pieces"].items():
    if len(sys.argv) == 1 or name in sys.argv:
        make(name, piece)
