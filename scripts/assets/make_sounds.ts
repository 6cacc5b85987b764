/**
 * Synthesises the sound effects of quizzes and writes them as MP3 files. All sounds are short melodies in G major. The
 * melody rises for a right answer and falls for a wrong answer. At the end of a quiz, a better score has a higher and
 * longer melody. Does nothing if the files are newer than this program.
 */

import { existsSync, mkdirSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Mp3Encoder } from '@breezystack/lamejs';
import { SoundEffect } from '../../src/audio/sound_effect';
import { loudness } from './loudness';

const SAMPLE_RATE = 44_100;
/** Loudness of all sounds, in decibels relative to full scale. */
const LOUDNESS = -17;
const BITS_PER_SECOND = 96_000;
/** Silence that the encoder adds before the sound, in samples. */
const ENCODER_DELAY = 576;

interface Note {
  /** Start of the note, in seconds. */
  readonly at: number;
  /** One pitch, or several pitches that sound together: "G4 B4". */
  readonly pitches: string;
  readonly voice: Voice;
  readonly level?: number;
  /** True if this note stops all earlier notes, as when a guitarist changes the chord. */
  readonly damps?: boolean;
}

interface Voice {
  /** Time until a note reaches its full level, in seconds. */
  readonly attack: number;
  /** Overtones of a note. `fade` is the decay time for the note G5, in seconds. Lower notes decay more slowly. */
  readonly partials: readonly { readonly ratio: number; readonly level: number; readonly fade: number }[];
}

/** Sound of a guitar harmonic: a clear, bell-like tone. The two highest overtones imitate the click of the pick. */
const harmonic: Voice = {
  attack: 0.002,
  partials: [
    { ratio: 1, level: 1, fade: 0.45 },
    { ratio: 2, level: 0.4, fade: 0.3 },
    { ratio: 3, level: 0.16, fade: 0.16 },
    { ratio: 4.01, level: 0.08, fade: 0.1 },
    { ratio: 6.7, level: 0.1, fade: 0.012 },
    { ratio: 9.3, level: 0.06, fade: 0.008 },
  ],
};

/** Soft sound of a thumb on a nylon string. */
const thumb: Voice = {
  attack: 0.014,
  partials: [
    { ratio: 1, level: 1, fade: 0.16 },
    { ratio: 2, level: 0.3, fade: 0.09 },
    { ratio: 3, level: 0.08, fade: 0.05 },
  ],
};

/** Plays single notes one after another, `step` seconds apart. */
const run = (start: number, step: number, pitches: string, voice: Voice, level = 1): Note[] =>
  pitches.split(' ').map((pitch, index) => ({ at: start + index * step, pitches: pitch, voice, level }));

/** Strums a chord: its notes start a few milliseconds apart, and earlier notes stop. */
const strum = (start: number, pitches: string, level: number, voice = harmonic): Note[] =>
  run(start, 0.014, pitches, voice, level).map((note, index) => ({ ...note, damps: index === 0 }));

interface Jingle {
  readonly seconds: number;
  readonly notes: readonly Note[];
}

const jingles: ReadonlyMap<SoundEffect, Jingle> = new Map([
  [
    SoundEffect.quizSuccess,
    {
      seconds: 0.8,
      notes: [...run(0, 0.09, 'D5 G5', harmonic, 0.8), ...run(0.104, 0.05, 'B5 G6', harmonic, 0.5)],
    },
  ],
  [
    SoundEffect.quizFailure,
    {
      seconds: 0.6,
      notes: [...run(0, 0.15, 'G4 E4', thumb), { at: 0.15, pitches: 'E3', voice: thumb, level: 0.5 }],
    },
  ],
  [
    SoundEffect.score0,
    {
      seconds: 1,
      notes: [...run(0, 0.17, 'G4 F#4', thumb), ...strum(0.34, 'E3 B3 E4', 0.8, thumb)],
    },
  ],
  [
    SoundEffect.score25,
    { seconds: 1.1, notes: [...strum(0, 'G4', 0.9), ...strum(0.16, 'A4', 1), ...strum(0.36, 'D4 G4', 0.6)] },
  ],
  [
    SoundEffect.score50,
    { seconds: 1.2, notes: [...run(0, 0.13, 'G4 B4 D5', harmonic), ...strum(0.39, 'A4 D5 F#5', 0.6)] },
  ],
  [
    SoundEffect.score75,
    { seconds: 1.4, notes: [...run(0, 0.11, 'G4 B4 D5', harmonic), ...strum(0.33, 'B4 D5 G5', 0.65)] },
  ],
  [
    SoundEffect.score100,
    {
      seconds: 1.7,
      notes: [...run(0, 0.09, 'G4 B4 D5 G5 B5', harmonic, 0.8), ...strum(0.45, 'G4 D5 G5 B5 D6', 0.6)],
    },
  ],
  [
    SoundEffect.scoreMax,
    {
      seconds: 1.95,
      notes: [
        ...[0, 0.1, 0.2].flatMap(at => strum(at, 'B4 D5', 0.5)),
        ...strum(0.3, 'G4 D5 G5', 0.6),
        ...strum(0.54, 'G4 C5 E5 A5', 0.5),
        ...strum(0.72, 'F#4 C5 D5 A5', 0.5),
        ...strum(0.9, 'G4 D5 G5 B5 D6', 0.6),
        ...run(0.98, 0.055, 'D6 G6 B6 D7', harmonic, 0.35),
      ],
    },
  ],
]);

function frequencyOf(pitch: string): number {
  const [, letter = '', sharp = '', octave] = /^([A-G])(#?)(\d)$/.exec(pitch) ?? [];
  const semitone = 'C D EF G A B'.indexOf(letter) + sharp.length;
  return 440 * 2 ** (Number(octave) - 4 + (semitone - 9) / 12);
}

function addTone(samples: Float64Array, frequency: number, note: Note, end: number): void {
  const { at, voice, level = 1 } = note;
  // High notes fade faster than low notes.
  const ring = Math.sqrt(784 / frequency);
  const first = Math.round(at * SAMPLE_RATE);
  for (let index = first; index < samples.length; index++) {
    const time = (index - first) / SAMPLE_RATE;
    let sample = 0;
    for (const { ratio, level, fade } of voice.partials) {
      sample += level * Math.exp(-time / (fade * ring)) * Math.sin(2 * Math.PI * ratio * frequency * time);
    }
    const attack = Math.min(1, time / voice.attack);
    const damping = Math.exp(-Math.max(0, at + time - end) / 0.02);
    samples[index] = (samples[index] ?? 0) + level * attack * damping * sample;
  }
}

/** Adds the reverb of a small room: short echoes, each softer and duller than the previous echo. */
function addReverb(samples: Float64Array): Float64Array {
  const wet = samples.slice();
  for (const milliseconds of [23.3, 29.7, 35.3, 41.1]) {
    const delay = Math.round((milliseconds * SAMPLE_RATE) / 1000);
    const echo = new Float64Array(samples.length);
    let dark = 0;
    for (let index = delay; index < samples.length; index++) {
      dark += 0.45 * ((samples[index - delay] ?? 0) + 0.7 * (echo[index - delay] ?? 0) - dark);
      echo[index] = dark;
      wet[index] = (wet[index] ?? 0) + 0.06 * dark;
    }
  }
  return wet;
}

function play({ seconds, notes }: Jingle): Int16Array {
  const dry = new Float64Array(Math.round(seconds * SAMPLE_RATE));
  for (const note of notes) {
    // Notes of the same strum start up to 50 ms apart, and must not stop each other.
    const end = notes.find(({ at, damps }) => damps && at > note.at + 0.05)?.at ?? seconds;
    for (const pitch of note.pitches.split(' ')) addTone(dry, frequencyOf(pitch), note, end);
  }
  const samples = addReverb(dry);
  const gain = 10 ** ((LOUDNESS - loudness(samples, SAMPLE_RATE)) / 20);
  const fadeOut = 0.15 * SAMPLE_RATE;
  return Int16Array.from(samples, (sample, index) => {
    return sample * gain * Math.min(1, (samples.length - index) / fadeOut) * 32_767;
  });
}

function encode(samples: Int16Array): Buffer {
  const encoder = new Mp3Encoder(1, SAMPLE_RATE, BITS_PER_SECOND / 1000);
  // Converts each part, because the encoder returns signed bytes, although its types declare unsigned bytes.
  const sound = Buffer.concat(
    [encoder.encodeBuffer(samples), encoder.flush()].map(part => Buffer.from(part)),
  );
  return Buffer.concat([infoFrame(sound), sound]);
}

/**
 * Returns an MP3 frame that tells browsers how much silence the encoder has added at the start. Browsers then skip the
 * silence. Otherwise, every sound would start 25 ms late.
 */
function infoFrame(sound: Buffer): Buffer {
  const length = (144 * BITS_PER_SECOND) / SAMPLE_RATE;
  const frame = Buffer.alloc(Math.floor(length));
  sound.copy(frame, 0, 0, 4);
  // Clears the padding bit of the copied MP3 header, because this frame has no padding byte.
  frame.writeUInt8(frame.readUInt8(2) & ~2, 2);
  frame.write('Info', 21);
  frame.writeUInt32BE(1, 25);
  frame.writeUInt32BE(Math.round(sound.length / length), 29);
  frame.write('LAME', 33);
  frame.writeUInt16BE(ENCODER_DELAY << 4, 54);
  return frame;
}

const self = fileURLToPath(import.meta.url);
const fileOf = (effect: SoundEffect) => join(dirname(self), '../../public', effect.asset);
const isNewer = (file: string) => existsSync(file) && statSync(file).mtimeMs > statSync(self).mtimeMs;

if (!SoundEffect.values.map(fileOf).every(isNewer)) {
  for (const [effect, jingle] of jingles) {
    mkdirSync(dirname(fileOf(effect)), { recursive: true });
    writeFileSync(fileOf(effect), encode(play(jingle)));
  }
}
