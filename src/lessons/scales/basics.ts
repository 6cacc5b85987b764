/*
 * Builds the introductory lesson on scales, from the twelve notes through formulas to pentatonic
 * boxes in several keys. The early chapters use fixed examples, with small helpers for formulas
 * with note names and for diagrams without any. The recap is interactive instead: it rebuilds its
 * blocks from a chosen scale and key. The theory and audio quizzes are both given the two
 * pentatonic scales that the lesson teaches.
 */
import { box, sideBySide } from '../../blocks/block';
import { keySlider, segments } from '../../blocks/control_blocks';
import { diagram, row } from '../../blocks/diagram_blocks';
import { scaleFormula } from '../../blocks/formula_blocks';
import { scaleDrone } from '../../blocks/sound_blocks';
import { gap, p, spacedBullets } from '../../blocks/text_blocks';
import { audioScaleChoices } from '../../quizzes/scales/audio_scale';
import { scaleFormulaChoices } from '../../quizzes/scales/scale_formula_choices';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { PentatonicScale } from '../../theory/scales/scale_type';
import { chapter, type LessonContent, recap, rootAndOrientation, rootToggle } from '../lesson_content';
import { tones } from '../notes/tones';
import { boxInKey } from './pentatonic_box';
import { pentatonicBoxChoices } from './pentatonic_box_choices';
import { stacked } from './scale_formulas';
import { position } from './scale_positions';

const { minorPentatonic, majorPentatonic } = PentatonicScale;
const { a, c, d, e, g } = MusicNote;
/**
 * Shows bare dots, with neither names nor highlighted roots, so that formulas and diagrams can be
 * read as pure shapes.
 */
const unnamed = { hint: DiagramHint.none, rootHighlight: DiagramRootHighlight.none };
/**
 * Differs from `unnamed` by highlighting the first root. This dot is what the learner places on
 * the right fret to move a box to another key.
 */
const anchored = { hint: DiagramHint.none, rootHighlight: DiagramRootHighlight.first };

/**
 * Shows note names for a fixed root. With A, the minor pentatonic scale gives A C D E G; with D,
 * it gives D F G A C.
 */
const inKey = (scale: PentatonicScale, rootKey: MusicNote) =>
  scaleFormula(scale, { rootKey, hint: DiagramHint.notes });

/**
 * Map of the low E string for finding the root of a box: G is at fret 3, A at fret 5 and C at fret
 * 8. The length is 13 because the open string counts as well as frets 1 to 12. It is horizontal
 * even though its chapter has the orientation toggle.
 */
const lowestString = diagram('0,1,2,3,4,5,6,7,8,9,10,11,12 x x x x x', undefined, {
  hint: DiagramHint.notes,
  rootHighlight: DiagramRootHighlight.none,
  length: 13,
  fretNumbers: true,
  vertical: false,
});

/**
 * The order of the chapters matters, as each builds on the one before: formulas come first as
 * shapes, then with notes in two keys per scale, and the boxes follow only after that. The keys
 * are chosen by hand. A minor and C major pentatonic consist of the same five notes, A C D E G, so
 * the diagram with frets 5 to 8 in the chapter on playing scales fits both. Diagrams highlight all
 * roots by default in this lesson, which is why `unnamed` and `anchored` set their own highlight.
 */
export const content: LessonContent = {
  diagramSettings: { rootHighlight: DiagramRootHighlight.all },
  chapters: [
    chapter(
      'scales',
      t => t.lessonScaleBasicsChapterScalesTitle,
      [],
      p(t => t.lessonScaleBasicsParagraph1),
      tones('A A♯ B C C♯ D D♯ E F F♯ G G♯'),
      p(t => t.lessonScaleBasicsParagraph2),
      p(t => t.lessonScaleBasicsParagraph3),
      p(t => t.lessonScaleBasicsParagraph4),
    ),
    chapter(
      'pentatonicScales',
      t => t.lessonScaleBasicsChapterPentatonicScalesTitle,
      [],
      p(t => t.lessonScaleBasicsParagraph5),
      p(t => t.lessonScaleBasicsParagraph7),
      stacked(scaleFormula(minorPentatonic, unnamed), scaleFormula(majorPentatonic, unnamed)),
      p(t => t.lessonScaleBasicsParagraph8),
    ),
    chapter(
      'applyingScaleFormulas',
      t => t.lessonScaleBasicsChapterApplyingScaleFormulasTitle,
      rootToggle,
      p(t => t.lessonScaleBasicsParagraph6),
      p(t => t.lessonScaleBasicsParagraph9),
      stacked(inKey(minorPentatonic, a), inKey(minorPentatonic, d)),
      p(t => t.lessonScaleBasicsParagraph10),
      stacked(inKey(majorPentatonic, a), inKey(majorPentatonic, c)),
      p(t => t.lessonScaleBasicsParagraph11),
    ),
    chapter(
      'mood',
      t => t.lessonScaleBasicsScaleMoodTitle,
      [],
      p(t => t.lessonScaleBasicsScaleMoodDescription1),
      p(t => t.lessonScaleBasicsScaleMoodDescription2),
      p(t => t.lessonScaleBasicsScaleMoodDescription2Bis),
      sideBySide([scaleDrone(minorPentatonic), scaleDrone(majorPentatonic)], { forceLTR: true }),
      p(t => t.lessonScaleBasicsScaleMoodDescription3),
    ),
    chapter(
      'playingScales',
      t => t.lessonScaleBasicsChapterPlayingScalesTitle,
      ['orientation'],
      p(t => t.lessonScaleBasicsParagraph12),
      p(t => t.lessonScaleBasicsParagraph13),
      row([diagram('5,8 5,7 5,7 5,7 5,8 5,8', undefined, unnamed)]),
      p(t => t.lessonScaleBasicsParagraph14),
    ),
    chapter(
      'applyingBoxes',
      t => t.lessonScaleBasicsChapterApplyingBoxesTitle,
      ['orientation'],
      p(t => t.lessonScaleBasicsParagraph15),
      p(t => t.lessonScaleBasicsParagraph16),
      row([
        position(minorPentatonic, 'E', anchored),
        position(majorPentatonic, 'G', { rootKey: c, ...anchored }),
      ]),
      p(t => t.lessonScaleBasicsParagraph17),
      box({ size: 'medium', padding: 24 }, lowestString),
    ),
    chapter(
      'minorPentatonicBox',
      t => t.lessonScaleBasicsChapterMinorPentatonicBoxTitle,
      rootAndOrientation,
      p(t => t.lessonScaleBasicsParagraph18),
      row([a, e, d].map(key => boxInKey(minorPentatonic, key))),
      p(t => t.lessonScaleBasicsParagraph19),
    ),
    chapter(
      'majorPentatonicBox',
      t => t.lessonScaleBasicsChapterMajorPentatonicBoxTitle,
      rootAndOrientation,
      p(t => t.lessonScaleBasicsParagraph20),
      row([a, g, c].map(key => boxInKey(majorPentatonic, key))),
      p(t => t.lessonScaleBasicsParagraph21),
      p(t => t.lessonScaleBasicsParagraph22),
    ),
    chapter(
      'usingScales',
      t => t.lessonScaleBasicsChapterUsingScalesTitle,
      [],
      p(t => t.lessonScaleBasicsParagraph23),
      p(t => t.lessonScaleBasicsParagraph24),
      spacedBullets(
        t => t.lessonScaleBasicsBullet1,
        t => t.lessonScaleBasicsBullet2,
        t => t.lessonScaleBasicsBullet3,
        t => t.lessonScaleBasicsBullet4,
        t => t.lessonScaleBasicsBullet5,
      ),
      p(t => t.lessonScaleBasicsParagraph25),
    ),
  ],
  recap: recap<{ scale: PentatonicScale; key: MusicNote }>({
    start: { scale: minorPentatonic, key: a },
    toggles: rootAndOrientation,
    // Starts with A minor pentatonic. The formula and the box read both the scale and the key, so
    // they must get the same pair to show the same notes. The drone depends on the scale alone.
    // `as const` keeps each entry of the segments a pair of value and label; without it,
    // TypeScript would infer an array that mixes both types.
    blocks: ({ scale, key }) => [
      scaleDrone(scale),
      gap(8),
      segments(
        'scale',
        scale,
        [minorPentatonic, majorPentatonic].map(scale => [scale, t => scale.str(t)] as const),
      ),
      scaleFormula(scale, { rootKey: key, hint: DiagramHint.notes, label: '' }),
      row([boxInKey(scale, key)]),
      keySlider({ accidentals: 'always' }),
    ],
  }),
  theoryQuiz: scaleFormulaChoices([minorPentatonic, majorPentatonic]),
  visualQuiz: pentatonicBoxChoices,
  audioQuiz: audioScaleChoices([minorPentatonic, majorPentatonic]),
};
