#!/usr/bin/python3
"""Makes the game's sounds and music from score.json: tools/sounds/make.py [NAME...]

Needs python3-numpy, and vorbis-tools for the music.

An instrument is a sum of partials, [frequency as a multiple of the note's, level, seconds to fade], or of a whole row
of overtones, [how many, how fast their levels fall, seconds to fade], and of noise around a frequency, [multiple,
level, seconds to fade, width in Hertz]. It may glide into its note, [from how many semitones, in how many seconds],
tremble, [times a second, how deeply], be held until the note ends, and have a place between left (-1) and right (1).
Notes are written "G4:1.5", with their length in beats, "G4+B4" for chords and "-" for silence. The name of a phrase
stands for its notes.

A piece in sections is a loop in stereo. Each section has its beat, one chord for each bar, and parts. A part whose
instrument is followed by a lowest note repeats its text in each bar; numbers in it are steps above the root of the
chord, which is looked for from the lowest note upwards.
"""

import json
import math
import pathlib
import random
import subprocess
import sys
import wave
from functools import cache

import numpy

HERE = pathlib.Path(__file__).resolve().parent
SOUNDS = HERE.parent.parent / "content" / "sounds"
SCORE = json.loads((HERE / "score.json").read_text())
SEMITONES = {"C": -9, "D": -7, "E": -5, "F": -4, "G": -2, "A": 0, "B": 2}
NAMES = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"]
ROOMS = [(0.0297, 0.0371, 0.0411, 0.0437), (0.0311, 0.0353, 0.0419, 0.0461)]  # seconds; left, right


def semitones(note):
    """Above the A of 440 Hertz."""
    return SEMITONES[note[0]] + note.count("#") + 12 * (int(note[-1]) - 4)


def notes_of(text):
    """Each note with its first beat and its length in beats, and where the text ends."""
    notes, beat = [], 0
    words = [word for name in text.split() for word in SCORE["phrases"].get(name, name).split()]
    for word in words:
        chord, _, length = word.partition(":")
        notes += [(beat, float(length or 1), note) for note in chord.split("+") if note != "-"]
        beat += float(length or 1)
    return notes, beat


def in_chord(pattern, chord, lowest):
    """The pattern with the chord's notes in place of its numbers."""
    steps = [0, 2, 3 if chord.endswith("m") else 4, 5, 7, 9, 11]
    root = semitones(chord.removesuffix("m") + "0")
    root += 12 * math.ceil((semitones(lowest) - root) / 12)

    def note(step):
        if not step.isdigit():
            return step
        octave, step = divmod(int(step) - 1, 7)
        place = root + 12 * octave + steps[step] + 57
        return f"{NAMES[place % 12]}{place // 12}"

    words = (word.partition(":") for word in pattern.split())
    return " ".join("+".join(map(note, notes.split("+"))) + colon + length for notes, colon, length in words)


@cache
def tone(name, note, held, rate):
    """One note of an instrument, until nothing is left to hear of it."""
    instrument = SCORE["instruments"][name]
    pitch = 440 * 2 ** (semitones(note) / 12)
    attack = instrument.get("attack", 0.002)
    held = held if instrument.get("held") else 0
    glide, glide_time = instrument.get("glide", [0, 1])
    tremble, depth = instrument.get("tremble", [0, 0])
    count, fall, fading = instrument.get("overtones", [0, 0, 0])
    partials = instrument.get("partials", []) + [[n, n**-fall, fading / n**0.7] for n in range(1, count + 1)]
    waves = []

    def add(wave, level, fade):
        time = numpy.arange(int((held + 6 * fade) * rate)) / rate
        shape = numpy.minimum(1, time / attack) * numpy.exp(-numpy.maximum(0, time - held) / fade)
        if depth:
            shape *= 1 - depth * (0.5 - 0.5 * numpy.cos(2 * math.pi * tremble * time))
        waves.append(level * shape * wave(time))

    def sine(multiple):
        def wave(time):
            bend = 2 ** (glide * numpy.exp(-time / glide_time) / 12) if glide else numpy.ones(len(time))
            return numpy.sin(2 * math.pi * pitch * multiple / rate * numpy.cumsum(bend))

        return wave

    for multiple, level, fade in partials:
        if pitch * multiple < 0.45 * rate:
            add(sine(multiple), level, fade)
    for multiple, level, fade, width in instrument.get("noise", []):
        add(lambda time: noise(min(pitch * multiple, 0.45 * rate), width, len(time), rate), level, fade)
    return sum_of(waves)


def sum_of(waves):
    total = numpy.zeros(max(map(len, waves)))
    for wave in waves:
        total[: len(wave)] += wave
    return total


def noise(pitch, width, length, rate):
    """What a resonator lets pass of white noise."""
    chance = random.Random(pitch)
    white = [chance.uniform(-1, 1) for _ in range(length)]
    radius = math.exp(-math.pi * width / rate)
    turn = 2 * math.pi * pitch / rate
    count = numpy.arange(length)
    answer = radius**count * numpy.sin((count + 1) * turn) / math.sin(turn)
    return 4 * math.sqrt(1 - radius) * (1 - radius * radius) * filtered(white, answer)


def filtered(samples, answer, loop=False):
    """What a filter makes of the samples that answers to an impulse so."""
    size = len(samples) if loop else len(samples) + len(answer)
    return numpy.fft.irfft(numpy.fft.rfft(samples, size) * numpy.fft.rfft(answer, size), size)[: len(samples)]


@cache
def room(delays, level, rate):
    """Four echoes that repeat themselves, duller each time, and so become a murmur."""
    answer = numpy.zeros(3 * rate)
    answer[0] = 1
    for delay in delays:
        line, dull = [0.0] * round(delay * rate), 0
        for i in range(len(answer)):
            at = i % len(line)
            answer[i] += level * line[at]
            dull += 0.4 * (line[at] - dull)
            line[at] = (i == 0) + 0.72 * dull
    return answer


def loudness(samples, rate):
    """Decibels of the loudest tenth of a second, without the lows that small speakers swallow."""
    high = samples - filtered(samples, 0.04 * 0.96 ** numpy.arange(rate // 10))
    power = numpy.cumsum(numpy.concatenate([numpy.zeros(rate // 10), high**2]))
    return 10 * math.log10((power[rate // 10 :] - power[: -rate // 10]).max() / (rate // 10))


def effect(piece, rate):
    samples = numpy.zeros(round(piece["seconds"] * rate))
    for instrument, volume, text in piece["parts"]:
        for start, held, note in notes_of(text)[0]:
            rest = samples[round(start * piece["beat"] * rate) :]
            sound = tone(instrument, note, held * piece["beat"], rate)[: len(rest)]
            rest[: len(sound)] += volume * sound
    samples = filtered(samples, room(ROOMS[0], SCORE["room"], rate))
    fade = len(samples) // 2
    return samples * numpy.minimum(1, numpy.arange(len(samples) - 1, -1, -1) / fade) ** 2


def notes_in(piece):
    """Each note of a piece in sections: its instrument, volume, start and length in seconds. Then the piece's length."""
    notes, begin = [], 0
    for section in piece["sections"]:
        chords, beat = section["chords"].split(), section["beat"]
        for instrument, volume, *lowest, text in section["parts"]:
            if lowest:
                text = " ".join(in_chord(text, chord, *lowest) for chord in chords)
            written, end = notes_of(text)
            if end > len(chords) * section["bar"]:
                sys.exit(f"{instrument} plays {end} beats where there are {len(chords) * section['bar']}: {text}")
            notes += [(instrument, volume, begin + start * beat, held * beat, note) for start, held, note in written]
        begin += len(chords) * section["bar"] * beat
    return notes, begin


def music(piece, rate):
    """Stereo. What sounds beyond the end is heard at the beginning."""
    notes, seconds = notes_in(piece)
    length = round(seconds * rate)
    sides = numpy.zeros((2, length + 10 * rate))
    touch = random.Random(1)
    for instrument, volume, start, held, note in notes:
        sound = tone(instrument, note, round(held, 3), rate) * volume * touch.uniform(0.8, 1)
        place = math.pi / 4 * (1 + SCORE["instruments"][instrument].get("place", 0))
        first = round((start + touch.uniform(0, 0.012)) * rate)
        sides[0, first : first + len(sound)] += math.cos(place) * sound
        sides[1, first : first + len(sound)] += math.sin(place) * sound
    sides[:, : 10 * rate] += sides[:, length:]
    return numpy.array([filtered(side, room(delays, piece["room"], rate), True) for side, delays in zip(sides[:, :length], ROOMS)])


def write(file, samples, rate):
    with wave.open(str(file), "wb") as file:
        file.setparams((samples.ndim, 2, rate, 0, "NONE", None))
        file.writeframes(numpy.round(32767 * samples.T).astype("<i2").tobytes())


def make(name, piece):
    rate = 44100 if "sections" in piece else 24000
    samples = music(piece, rate) if "sections" in piece else effect(piece, rate)
    samples *= 10 ** ((SCORE["loudness"] + piece.get("louder", 0) - loudness(samples.reshape(-1), rate)) / 20)
    peak = abs(samples).max()
    if peak > 0.9:
        sys.exit(f"{name} is too sharp: made as loud as the others, it peaks at {peak:.2f}.")
    file = SOUNDS / f"{name}.wav"
    write(file, samples, rate)
    if "sections" in piece:
        subprocess.run(["oggenc", "--quiet", "--quality=4", "--serial=1", file], check=True)
        file.unlink()
    print(f"{name}: {samples.shape[-1] / rate:.2f} s, peak {peak:.2f}")


if __name__ == "__main__":
    for name, piece in SCORE["pieces"].items():
        if len(sys.argv) == 1 or name in sys.argv:
            make(name, piece)
