/*
 * Runs question makers for scales, chords, intervals and arpeggios through one shared check. A
 * table maps a title to a configured maker, and each entry becomes a test of its own, so a failure
 * names the maker concerned. The makers are built while the module loads, so one that throws
 * during its setup stops the whole file before a test runs. A maker is only covered here if it has
 * an entry in the table.
 */
import { test } from 'vitest';
import { expectFairQuestions } from '../pages/quizzes/question_checks';
import { AnyChordType } from '../theory/chords/any_chord_type';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MiscChordType,
} from '../theory/chords/chord_type';
import { ChordInterval } from '../theory/notes/chord_interval';
import { DiatonicScale, MelodicMinorScale, PentatonicScale } from '../theory/scales/scale_type';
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
import type { QuestionMaker } from './question';
import { audioMelodyChoices } from './scales/audio_melody';
import { audioScaleChoices } from './scales/audio_scale';
import { scaleFormulaChoices } from './scales/scale_formula_choices';
import { scaleIntervalChoices, scaleIntervalOrderChoices } from './scales/scale_intervals';
import { scaleVisualIntervalChoices } from './scales/scale_visual_interval';

const { minorPentatonic, majorPentatonic } = PentatonicScale;
const { major } = DiatonicScale;
const { root, maj3, p5, octave } = ChordInterval;
/**
 * `maj6` is a member of both `MajorChordType` and `ChordInterval`, so the table writes it with its
 * class name.
 */
const { maj, maj7 } = MajorChordType;
const { min, min6, min7 } = MinorChordType;
const { dim, aug, dim7 } = AlteredChordType;
const { sus2, sus4 } = MiscChordType;
const { dom7 } = DominantChordType;

/**
 * The keys become test titles, so a maker that is tested with two configurations needs two
 * different keys, as `chordChoices` has for CAGED shapes and shells. The pool of `intervalChoices`
 * mixes voicings with the root below and on top, which allows explanations below the root for all
 * its questions. It also includes two notes on one string ("2,5 x x x x x") and a shape above the
 * twelfth fret ("14 12 x x x x") that is lowered by an octave. The major sixth is in both groups,
 * so its questions can show the root on either side.
 */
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

// `Object.entries` gives pairs of title and maker. The title only fills `%s`, so the callback
// ignores it. The result of the check is returned, so that Vitest would wait for it if it were a
// promise.
test.each(Object.entries(generators))(
  'all questions of %s have exactly one right answer and valid examples',
  (_, make) => expectFairQuestions(make, 1000),
);
