import { expect, test } from 'vitest';
import type { Text } from '../blocks/text_blocks';
import { addLessonTexts, englishTexts } from '../l10n/texts';
import { hasContent, loadLesson } from '../lessons/contents';
import { Lesson } from '../lessons/lesson';
import { everyText, strayFrets } from '../pages/lessons/lesson_checks';
import { AnyChordType } from '../theory/chords/any_chord_type';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MiscChordType,
} from '../theory/chords/chord_type';
import { allNotesToMidiBasic, intervalToMidi } from '../theory/neck/midi_keys';
import { ChordInterval } from '../theory/notes/chord_interval';
import { DiatonicScale, MelodicMinorScale, PentatonicScale } from '../theory/scales/scale_type';
import { Enumeration } from '../utils/enumeration';
import { arpeggioChoices } from './arpeggios/arpeggio_choices';
import { arpeggioDecompositionChoices } from './arpeggios/arpeggio_decomposition_choices';
import { audioArpeggioChoices } from './arpeggios/audio_arpeggio_choices';
import {
  audioChordChoices,
  audioChordHybridChoices,
  audioChordInversionChoices,
} from './chords/audio_chord_choices';
import { chordChoices } from './chords/chord_choices';
import { chordFormulaChoices } from './chords/chord_formula_choices';
import { chordHybridChoices, chordInversionChoices } from './chords/chord_inversion_choices';
import { triadFormulaChoices } from './chords/chord_inversion_formula_choices';
import {
  quizCAGEDInversionsVoicings,
  quizCAGEDVoicings,
  quizDropVoicings,
  quizShellVoicings,
  quizTriadVoicings,
} from './chords/chord_pools';
import { dropFormulaChoices } from './chords/drop_formula_choices';
import { audioDroneIntervalChoices, audioRealIntervalChoices } from './intervals/audio_interval_choices';
import { intervalChoices } from './intervals/interval_choices';
import { intervalVoicings } from './intervals/interval_voicing';
import type { QuestionMaker, QuizExample, QuizQuestion } from './question';
import { QuizDifficulty } from './quiz_difficulty';
import { QuizType } from './quiz_type';
import { audioMelodyChoices } from './scales/audio_melody';
import { audioScaleChoices } from './scales/audio_scale';
import { scaleFormulaChoices } from './scales/scale_formula_choices';
import { scaleIntervalChoices, scaleIntervalOrderChoices } from './scales/scale_intervals';
import { scaleVisualIntervalChoices } from './scales/scale_visual_interval';

const { minorPentatonic, majorPentatonic } = PentatonicScale;
const { major } = DiatonicScale;
const { root, maj3, p5, octave } = ChordInterval;
const { maj, maj7 } = MajorChordType;
const { min, min6, min7 } = MinorChordType;
const { dim, aug, dim7 } = AlteredChordType;
const { sus2, sus4 } = MiscChordType;
const { dom7 } = DominantChordType;

const generators: Record<string, QuestionMaker> = {
  scaleVisualIntervalChoices: scaleVisualIntervalChoices(minorPentatonic),
  scaleIntervalChoices: scaleIntervalChoices(minorPentatonic),
  scaleIntervalOrderChoices: scaleIntervalOrderChoices(major),
  scaleFormulaChoices: scaleFormulaChoices([minorPentatonic, majorPentatonic]),
  audioScaleChoices: audioScaleChoices(DiatonicScale.values, { isMode: true }),
  'audioMelodyChoices beyond the octave': audioMelodyChoices(MelodicMinorScale.altered),
  'chordChoices on CAGED shapes': chordChoices(quizCAGEDVoicings([MajorChordType.maj6, min6, dim7, dom7])),
  'chordChoices on shells': chordChoices(quizShellVoicings()),
  chordInversionChoices: chordInversionChoices(quizCAGEDInversionsVoicings(), { sameBass: false }),
  chordHybridChoices: chordHybridChoices(quizDropVoicings([maj7, min7], 2)),
  audioChordChoices: audioChordChoices(quizShellVoicings()),
  audioChordInversionChoices: audioChordInversionChoices(quizCAGEDInversionsVoicings()),
  audioChordHybridChoices: audioChordHybridChoices(quizTriadVoicings([maj, min, dim, aug])),
  chordFormulaChoices: chordFormulaChoices([maj, min, sus2, sus4, dim], [maj, min], { hideIntervals: true }),
  triadFormulaChoices: triadFormulaChoices([maj, min, dim, aug]),
  dropFormulaChoices: dropFormulaChoices([maj7, min7], 3),
  intervalChoices: intervalChoices([
    ...intervalVoicings(octave, ['5 x 7 x x x', '5 x x 2 x x', '5 x x x x 5']),
    ...intervalVoicings(ChordInterval.maj6, ['5 x 4 x x x', '5 x x x 7 x', '5 x x x x 2']),
    ...intervalVoicings(ChordInterval.maj6, ['14 12 x x x x', '2,5 x x x x x', '2 x x 2 x x'], {
      rootOnTop: true,
    }),
  ]),
  'audioRealIntervalChoices, inverted': audioRealIntervalChoices([root, p5, maj3], { inverted: true }),
  audioDroneIntervalChoices: audioDroneIntervalChoices([root, p5, maj3]),
  arpeggioChoices: arpeggioChoices([maj, min, maj7, min7, DominantChordType.dom13]),
  'audioArpeggioChoices without CAGED': audioArpeggioChoices(
    [AlteredChordType.dom7Flat5, min7, DominantChordType.dom13],
    { caged: false },
  ),
  arpeggioDecompositionChoices: arpeggioDecompositionChoices([
    AnyChordType.dom13Sus4With11,
    ...DominantChordType.values,
  ]),
};

const texts = await addLessonTexts(englishTexts);
const difficulties = [QuizDifficulty.easy, QuizDifficulty.normal, QuizDifficulty.hard];
/** From the open low E string to the 24th fret of the high one. */
const [lowestKey, highestKey] = [40, 88];

const say = (text: Text) => (typeof text === 'string' ? text : text(texts));

/** A question as plain text, to compare it. */
const written = (question: QuizQuestion) =>
  JSON.stringify(question, (_, value) => {
    if (typeof value === 'function') return say(value);
    if (value instanceof Enumeration) return `${value}`;
    return value instanceof Set ? [...value] : value;
  });

function keysOf(example: QuizExample): readonly number[] {
  if (example.kind === 'diagram') return allNotesToMidiBasic(example.frets);
  if (example.kind === 'sound') return example.midiKeys;
  if (example.kind === 'melody')
    return example.melody.map(({ interval, octave }) => intervalToMidi(interval, example.key) + 12 * octave);
  return [];
}

function faults({ questionText, example, choices }: QuizQuestion): string[] {
  const examples = [example, ...choices.flatMap(({ example }) => example ?? [])];
  const labels = choices.map(({ text }) => say(text));
  const isTold = [...labels, ...everyText([questionText, examples]).map(say)].every(
    text => typeof text === 'string' && !text.includes('undefined'),
  );
  const checks = {
    'not one right answer': choices.filter(({ correct }) => correct).length !== 1,
    'no choice': choices.length < 2,
    'the same answer twice': new Set(labels).size < labels.length,
    'a text that the catalogue lacks': !isTold,
    'a note that no guitar has': examples.flatMap(keysOf).some(key => key < lowestKey || key > highestKey),
    'a dot beside the neck': examples.some(
      example => example.kind === 'diagram' && strayFrets(example).length > 0,
    ),
  };
  return Object.entries(checks).flatMap(([fault, isFound]) => (isFound ? [fault] : []));
}

function check(make: QuestionMaker, seeds: number) {
  for (const difficulty of difficulties) {
    const hashes = new Set<string | number>();
    for (let index = 0; index < seeds; index++) {
      const seed = Math.imul(index, 0x9e3779b1) >>> 0;
      const question = make(seed, difficulty);
      const found = faults(question);
      if (found.length > 0) expect.fail(`${found} (${difficulty}, seed ${seed}): ${written(question)}`);
      hashes.add(question.randomHash);
    }
    expect(hashes.size, 'different questions').toBeGreaterThan(1);
    expect(written(make(7, difficulty))).toBe(written(make(7, difficulty)));
  }
}

test.each(Object.entries(generators))('%s asks fairly', (_, make) => check(make, 1000));

test.each(Lesson.values.filter(hasContent))('%s has its quizzes, and they ask fairly', async lesson => {
  const { theoryQuiz, visualQuiz, audioQuiz } = await loadLesson(lesson);
  const makers = [theoryQuiz, visualQuiz, audioQuiz];
  expect(QuizType.values.filter(({ index }) => makers[index])).toEqual(lesson.quizTypes);
  for (const make of makers) if (make) check(make, 100);
});
