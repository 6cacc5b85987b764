/*
 * Assembles the lesson on chord inversions, first for major and then for minor chords: a chapter
 * with formulas, then a CAGED chapter for the root position, the first and the second inversion.
 * Between the two halves, open C major shapes show how the lowest note decides the inversion. The
 * list `inversions` is shared by the formulas and the recap, and the pool `voicings` by the visual
 * and the audio quiz. Both are built once, when the module loads.
 */
import { chord, row } from '../../blocks/diagram_blocks';
import { chordFormulas } from '../../blocks/formula_blocks';
import { bullets, p } from '../../blocks/text_blocks';
import { audioChordInversionChoices } from '../../quizzes/chords/audio_chord_choices';
import { chordInversionChoices } from '../../quizzes/chords/chord_inversion_choices';
import { chordInversionFormulaChoices } from '../../quizzes/chords/chord_inversion_formula_choices';
import { quizCAGEDInversionsVoicings } from '../../quizzes/chords/chord_pools';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { MajorChordType, MinorChordType, type SubChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { allToggles, chapter, type LessonContent } from '../lesson_content';
import { chordChapterCAGED } from './chord_chapters';
import { chordRecap } from './chord_recap';

const { maj } = MajorChordType;
const { min } = MinorChordType;
const { root, first, second } = ChordInversion;
/**
 * Bound to the name of the diagram option, so that the three helpers below can pass it in
 * shorthand. They set it themselves and do not leave it to the settings of the lesson.
 */
const { all: rootHighlight } = DiagramRootHighlight;

/**
 * The lowest note climbs through the chord in this order: root, third, fifth. The CAGED chapters
 * follow the same order, but they name their inversions one by one, so a change here does not
 * reach them.
 */
const inversions = [root, first, second];
/**
 * The pool is requested without arguments, so its chord types do not follow from the lists in this
 * lesson.
 */
const voicings = quizCAGEDInversionsVoicings();

/**
 * Formulas of a single type in the three inversions. Called with maj and with min, so that both
 * halves of the lesson get the same hints and padding.
 */
const formulas = (type: SubChordType) =>
  chordFormulas([type], { inversions, hint: DiagramHint.intervals, rootHighlight, padding: 12 });

/** Diagram of a C major chord with the given lowest note: "C/E" has an E in the bass. */
const overBass = (frets: string, legend: string) =>
  chord(maj, frets, { rootKey: MusicNote.c, hint: DiagramHint.notes, rootHighlight, legend });

/**
 * Diagram of a C major chord in a given inversion, with `named` where overBass has a legend. The
 * inversion is not derived from the frets here, so the caller has to pass the one that fits the
 * lowest string played: 'x x 2 0 1 0' starts with E, the third, and so needs `first`.
 */
const invertedC = (inversion: ChordInversion, frets: string) =>
  chord(maj, frets, {
    rootKey: MusicNote.c,
    inversion,
    named: true,
    hint: DiagramHint.intervals,
    rootHighlight,
  });

/**
 * The shapes in the example chapter are one open C chord that loses its lowest strings: C is at
 * the bottom of 'x 3 2 0 1 0', E of 'x x 2 0 1 0' and G of 'x x x 0 1 0'. The introduction goes
 * the other way and adds a string below the C: fret 0 gives C/E, fret 3 gives C/G.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'introduction',
      t => t.lessonChordInversionsTitle,
      ['orientation'],
      p(t => t.lessonChordInversionsIntroParagraph1),
      p(t => t.lessonChordInversionsIntroParagraph2),
      row([overBass('x 3 2 0 1 0', 'C'), overBass('0 3 2 0 1 0', 'C/E'), overBass('3 3 2 0 1 0', 'C/G')]),
      p(t => t.lessonChordInversionsIntroParagraph3),
    ),
    chapter(
      'majorInversions',
      t => t.lessonChordInversionsMajorInversions,
      [],
      p(t => t.lessonChordInversionsMajorInversionsParagraph1),
      p(t => t.lessonChordInversionsMajorInversionsParagraph2),
      formulas(maj),
      p(t => t.lessonChordInversionsMajorInversionsParagraph3),
      p(t => t.lessonChordInversionsMajorInversionsParagraph4),
    ),
    chordChapterCAGED(maj, {
      inversion: root,
      // chordChapterCAGED gets the same type in three chapters, so `inversion` is what tells them
      // apart.
      intro: t => t.lessonChordInversionsMajorRootPositionParagraph1,
    }),
    chordChapterCAGED(maj, {
      inversion: first,
      intro: t => t.lessonChordInversionsMajorFirstInversionParagraph1,
      extras: [
        p(t => t.lessonChordInversionsMajorFirstInversionParagraph2),
        p(t => t.lessonChordInversionsMajorFirstInversionParagraph3),
        p(t => t.lessonChordInversionsMajorFirstInversionParagraph4),
      ],
    }),
    chordChapterCAGED(maj, {
      inversion: second,
      intro: t => t.lessonChordInversionsMajorSecondInversionParagraph1,
      extras: [
        p(t => t.lessonChordInversionsMajorSecondInversionParagraph2),
        p(t => t.lessonChordInversionsMajorSecondInversionParagraph3),
      ],
    }),
    chapter(
      'thoughExercise',
      t => t.lessonChordInversionsThoughtExercise,
      allToggles,
      p(t => t.lessonChordInversionsThoughtExerciseParagraph1),
      p(t => t.lessonChordInversionsThoughtExerciseParagraph2),
      bullets(
        t => t.lessonChordInversionsThoughtExerciseBullet1,
        t => t.lessonChordInversionsThoughtExerciseBullet2,
        t => t.lessonChordInversionsThoughtExerciseBullet3,
      ),
      p(t => t.lessonChordInversionsThoughtExerciseParagraph3),
    ),
    chapter(
      'example',
      t => t.pageLessonExample,
      allToggles,
      p(t => t.lessonChordInversionsThoughtExerciseParagraph4),
      p(t => t.lessonChordInversionsThoughtExerciseParagraph5),
      row([
        invertedC(root, 'x 3 2 0 1 0'),
        invertedC(first, 'x x 2 0 1 0'),
        invertedC(second, 'x x x 0 1 0'),
      ]),
    ),
    chapter(
      'minorInversions',
      t => t.lessonChordInversionsMinorInversions,
      [],
      p(t => t.lessonChordInversionsMinorInversionsParagraph1),
      formulas(min),
    ),
    chordChapterCAGED(min, {
      inversion: root,
      intro: t => t.lessonChordInversionsMinorRootPositionParagraph1,
    }),
    chordChapterCAGED(min, {
      inversion: first,
      // The third is the lowest note of a first inversion, so here it is a minor third: E♭ for C
      // minor, where C major has E.
      intro: t => t.lessonChordInversionsMinorFirstInversionParagraph1,
      extras: [p(t => t.lessonChordInversionsMinorFirstInversionParagraph2)],
    }),
    chordChapterCAGED(min, {
      inversion: second,
      intro: t => t.lessonChordInversionsMinorSecondInversionParagraph1,
      extras: [p(t => t.lessonChordInversionsMinorSecondInversionParagraph2)],
    }),
    chapter(
      'breathe',
      t => t.lessonChordInversionsBreathe,
      [],
      p(t => t.lessonChordInversionsBreatheParagraph1),
      p(t => t.lessonChordInversionsBreatheParagraph2),
      p(t => t.lessonChordInversionsBreatheParagraph3),
    ),
  ],
  recap: chordRecap([[maj, min]], { inversions }),
  theoryQuiz: chordInversionFormulaChoices([maj, min]),
  visualQuiz: chordInversionChoices(voicings, { sameBass: false }),
  audioQuiz: audioChordInversionChoices(voicings),
};
