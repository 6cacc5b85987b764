/*
 * Builds the lesson on the modes of the major scale as one static `LessonContent` object. The
 * small helpers at the top fix the hint, label or key of a formula or diagram, and the chapters
 * then mix their results with paragraphs. The chapters run from a recap of the major scale,
 * through one chapter per mode, to a ranking of the modes. Chapter examples use fixed keys, while
 * the recap block is a function of the selected mode and key. Texts are passed as functions of
 * `t`, so no wording is fixed when the module loads.
 */
import { keySlider, segments } from '../../blocks/control_blocks';
import { type DiagramOptions, diagram, row } from '../../blocks/diagram_blocks';
import { scaleFormula } from '../../blocks/formula_blocks';
import { scaleDrone } from '../../blocks/sound_blocks';
import { bullets, gap, p } from '../../blocks/text_blocks';
import { oneOf } from '../../quizzes/draw';
import { audioScaleChoices } from '../../quizzes/scales/audio_scale';
import { modeName, modeTitle } from '../../quizzes/scales/mode_names';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { CAGEDScalePosition } from '../../theory/scales/scale_system_type';
import { DiatonicScale } from '../../theory/scales/scale_type';
import {
  allToggles,
  chapter,
  type LessonContent,
  recap,
  rootAndOrientation,
  rootToggle,
} from '../lesson_content';
import { modeDegreeChoices } from './mode_degree_choices';
import { modeFormulaChoices } from './mode_formula_choices';
import { stacked, withIntervals } from './scale_formulas';

/**
 * `major` and `minor` double as the Ionian and Aeolian modes: the chapters 'ionian' and 'aeolian'
 * use them. Those two chapters therefore take their titles from texts of their own, where the
 * other mode chapters call `str(t)`, which belongs to the scale.
 */
const { major, dorian, phrygian, lydian, mixolydian, minor, locrian } = DiatonicScale;
const { a, c } = MusicNote;

const asMode = (mode: DiatonicScale) => withIntervals(mode, { label: modeTitle(mode) });
/**
 * Calls `scaleFormula` directly, because `withIntervals` would default to interval names and the
 * point here is the notes. With the same root in both formulas, Dorian and Lydian differ only in
 * the notes between.
 */
const inC = (mode: DiatonicScale) => scaleFormula(mode, { rootKey: c, hint: DiagramHint.notes });

/** Seven formulas of the major scale. Each starts on another degree of the scale. */
const fromEachDegree = [...major.intervals].map(startInterval =>
  withIntervals(major, { startInterval, rootKey: a, label: '' }),
);

/**
 * The root key goes both into the fret calculation and into the diagram, and the two must agree,
 * or the marked roots would not match the frets. `options` is spread last, so a `rootKey` in it
 * would change the diagram but not the frets. The single diagram is still wrapped in a row.
 */
const inEPosition = ({ intervals }: DiatonicScale, rootKey: MusicNote, options: DiagramOptions) =>
  row([diagram(CAGEDScalePosition.ePosition.frets(intervals, rootKey), intervals, { rootKey, ...options })]);
const ePosition = (mode: DiatonicScale) => inEPosition(mode, a, { hint: DiagramHint.intervals });

/**
 * Dorian, Phrygian and Locrian are stacked with the minor scale, Lydian and Mixolydian with the
 * major scale, so each comparison is with the familiar scale that has the same third. Chapters
 * without a diagram on the neck use `rootToggle` or no toggles; those with an E position also
 * offer the orientation.
 */
export const content: LessonContent = {
  diagramSettings: { rootHighlight: DiagramRootHighlight.all },
  chapters: [
    chapter(
      'majorScaleRecap',
      t => t.lessonScaleModesMajorRecap,
      rootToggle,
      p(t => t.lessonScaleModesMajorScaleRecap1),
      withIntervals(major),
      p(t => t.lessonScaleModesMajorScaleRecap2),
      stacked(...fromEachDegree),
    ),
    chapter(
      'modes',
      t => t.lessonScaleModesTitle,
      rootToggle,
      p(t => t.lessonScaleModesModes1),
      p(t => t.lessonScaleModesModes2),
      stacked(...DiatonicScale.values.map(asMode)),
      p(t => t.lessonScaleModesModes3),
    ),
    chapter(
      'modeNames',
      t => t.lessonScaleModesNames,
      rootToggle,
      p(t => t.lessonScaleModesModeNames1),
      bullets(
        t => t.lessonScaleModesModeNamesIonian,
        t => t.lessonScaleModesModeNamesDorian,
        t => t.lessonScaleModesModeNamesPhrygian,
        t => t.lessonScaleModesModeNamesLydian,
        t => t.lessonScaleModesModeNamesMixolydian,
        t => t.lessonScaleModesModeNamesAeolian,
        t => t.lessonScaleModesModeNamesLocrian,
      ),
      p(t => t.lessonScaleModesModeNames1Bis),
      stacked(inC(dorian), inC(lydian)),
      p(t => t.lessonScaleModesModeNames2),
    ),
    chapter(
      'ionian',
      t => t.lessonScaleModesIonianTitle,
      rootAndOrientation,
      p(t => t.lessonScaleModesIonian),
      scaleDrone(major),
      asMode(major),
      p(t => t.lessonScaleModesCagedPosition),
      ePosition(major),
    ),
    chapter(
      'dorian',
      t => dorian.str(t),
      rootAndOrientation,
      p(t => t.lessonScaleModesDorian1),
      scaleDrone(dorian),
      p(t => t.lessonScaleModesDorian2),
      p(t => t.lessonScaleModesDorian3),
      stacked(withIntervals(dorian), withIntervals(minor)),
      p(t => t.lessonScaleModesAndHere),
      ePosition(dorian),
    ),
    chapter(
      'phrygian',
      t => phrygian.str(t),
      rootAndOrientation,
      p(t => t.lessonScaleModesPhrygian1),
      scaleDrone(phrygian),
      p(t => t.lessonScaleModesPhrygian2),
      stacked(withIntervals(phrygian), withIntervals(minor)),
      p(t => t.lessonScaleModesAndHere),
      ePosition(phrygian),
      p(t => t.lessonScaleModesPhrygian3),
    ),
    chapter(
      'lydian',
      t => lydian.str(t),
      rootAndOrientation,
      p(t => t.lessonScaleModesLydian1),
      scaleDrone(lydian),
      p(t => t.lessonScaleModesLydian2),
      stacked(withIntervals(lydian), withIntervals(major)),
      p(t => t.lessonScaleModesAndHere),
      ePosition(lydian),
    ),
    chapter(
      'mixolydian',
      t => mixolydian.str(t),
      rootAndOrientation,
      p(t => t.lessonScaleModesMixolydian1),
      scaleDrone(mixolydian),
      p(t => t.lessonScaleModesMixolydian2),
      stacked(withIntervals(mixolydian), withIntervals(major)),
      p(t => t.lessonScaleModesAndHere),
      ePosition(mixolydian),
    ),
    chapter(
      'aeolian',
      t => t.lessonScaleModesAeolianTitle,
      rootAndOrientation,
      p(t => t.lessonScaleModesAeolian),
      scaleDrone(minor),
      asMode(minor),
      p(t => t.lessonScaleModesAndHere),
      ePosition(minor),
    ),
    chapter(
      'locrian',
      t => locrian.str(t),
      rootAndOrientation,
      p(t => t.lessonScaleModesLocrian1),
      scaleDrone(locrian),
      p(t => t.lessonScaleModesLocrian2),
      stacked(withIntervals(locrian), withIntervals(minor)),
      p(t => t.lessonScaleModesLocrian3),
      p(t => t.lessonScaleModesAndHere),
      ePosition(locrian),
    ),
    chapter(
      'modeRanking',
      t => t.lessonScaleModesRanking,
      [],
      p(t => t.lessonScaleModesModeRanking),
      bullets(
        t => t.lessonScaleModesModeRankingLocrian,
        t => t.lessonScaleModesModeRankingPhrygian,
        t => t.lessonScaleModesModeRankingAeolian,
        t => t.lessonScaleModesModeRankingDorian,
        t => t.lessonScaleModesModeRankingMixolydian,
        t => t.lessonScaleModesModeRankingIonian,
        t => t.lessonScaleModesModeRankingLydian,
      ),
    ),
  ],
  recap: recap<{ mode: DiatonicScale; key: MusicNote }>({
    start: { mode: major, key: a },
    toggles: allToggles,
    // The modes are split by hand into rows of three, two and two, each with a gap above it. All
    // three rows get the same field name and the same selected mode, so they act as one choice.
    // The inner `mode` shadows the outer one: labels name the offered mode, while the second
    // argument of `segments` is the selected one. A scale added to `DiatonicScale.values` would
    // reach the 'modes' chapter and the audio quiz, but not these rows.
    blocks: ({ mode, key }) => [
      scaleDrone(mode),
      ...[
        [major, dorian, phrygian],
        [lydian, mixolydian],
        [minor, locrian],
      ].flatMap(modes => [
        gap(8),
        segments(
          'mode',
          mode,
          modes.map(mode => [mode, t => t.enumScaleInKey(key.symbol, modeName(mode))] as const),
        ),
      ]),
      scaleFormula(mode, { rootKey: key, label: '' }),
      inEPosition(mode, key, { fretNumbers: true }),
      keySlider({ accidentals: 'withNotes' }),
    ],
  }),
  theoryQuiz: oneOf(modeDegreeChoices, modeFormulaChoices),
  audioQuiz: audioScaleChoices(DiatonicScale.values, { isMode: true }),
};
