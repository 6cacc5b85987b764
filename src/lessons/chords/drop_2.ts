/*
 * Puts together the first lesson about drop 2 voicings, for major seventh and minor seventh
 * chords. Two chapters explain what such a voicing is and how it is derived from a close one. Each
 * chord type then follows the same path: formulas, four inversions, and a grid with all of them.
 * `dropLesson` adds the recap and the quizzes, which depend on the two types and not on the
 * chapters.
 */
import { row } from '../../blocks/diagram_blocks';
import { p } from '../../blocks/text_blocks';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter } from '../lesson_content';
import { exampleChord } from './chord_blocks';
import { chordChapterDrop, chordChapterDropGrid } from './chord_chapters';
import { chapterDropFormulas, closeAndDropFormulas, dropLesson } from './drop_lesson';
import { dropProgression, oneFour, oneFourInMinor } from './drop_progression';

const { maj7 } = MajorChordType;
const { min7 } = MinorChordType;
const { root, first, second, third } = ChordInversion;
const { a, c } = MusicNote;
/**
 * Renamed to `hint` so that the options of `exampleChord` can use the shorthand property.
 */
const { intervals: hint } = DiagramHint;

/**
 * Shared by the four progressions in this lesson. `as const` keeps the type of `drop` at the
 * literal 2; without it, the type would widen to `number`.
 */
const inA = { drop: 2, key: a } as const;

/**
 * `maj7` comes first in the pair and is thus the type that the recap starts with. In the first
 * chapter, the two C major seventh diagrams differ only on the highest string: C G B E G loses its
 * doubled G and becomes C G B E, which leaves each note of the chord once.
 */
export const content = dropLesson(
  2,
  [maj7, min7],
  [
    chapter(
      'dropVoicings',
      t => t.lessonDrop2VoicingsDrop,
      ['rootHighlight', 'orientation'],
      p(t => t.lessonDrop2VoicingsParagraph1),
      p(t => t.lessonDrop2VoicingsParagraph2),
      p(t => t.lessonDrop2VoicingsParagraph3),
      row([
        exampleChord(c, maj7, 'x 3 5 4 5 3', { hint, legend: t => t.lessonDrop2VoicingsMaj7Full }),
        exampleChord(c, maj7, 'x 3 5 4 5 x', { hint, legend: t => t.lessonDrop2VoicingsMaj7Drop2 }),
      ]),
    ),
    chapter(
      'drop2Voicings',
      t => t.lessonDrop2VoicingsExplanation,
      ['rootHighlight'],
      p(t => t.lessonDrop2VoicingsParagraph4),
      p(t => t.lessonDrop2VoicingsParagraph5),
      closeAndDropFormulas(maj7, second, 2),
      p(t => t.lessonDrop2VoicingsParagraph6),
      closeAndDropFormulas(maj7, root, 2),
    ),
    chapterDropFormulas(
      'major7Formulas',
      maj7,
      2,
      t => t.lessonDrop2VoicingsMajor7FormulasParagraph1,
      t => t.lessonDrop2VoicingsMajor7FormulasParagraph2,
    ),
    chordChapterDrop(maj7, root, 2, { intro: t => t.lessonDrop2VoicingsMajor7RootPositionParagraph1 }),
    chordChapterDrop(maj7, first, 2, { intro: t => t.lessonDrop2VoicingsMajor7FirstInversionParagraph1 }),
    chordChapterDrop(maj7, second, 2, {
      // The progression needs two inversions, so it waits until the later of them has been
      // introduced. The pair suits chords a fourth apart: Amaj7 in root position and Dmaj7 in
      // second inversion both have A as their lowest note.
      intro: t => t.lessonDrop2VoicingsMajor7SecondInversionParagraph1,
      extras: [
        p(t => t.lessonDrop2VoicingsMajor7SecondInversionParagraph2),
        dropProgression(oneFour, [root, second], inA),
      ],
    }),
    chordChapterDrop(maj7, third, 2, {
      // The other two inversions pair up in the same way: C sharp is the third of Amaj7 and the
      // seventh of Dmaj7, so it is the lowest note of both chords.
      intro: t => t.lessonDrop2VoicingsMajor7ThirdInversionParagraph1,
      extras: [
        p(t => t.lessonDrop2VoicingsMajor7ThirdInversionParagraph2),
        dropProgression(oneFour, [first, third], inA),
      ],
    }),
    chordChapterDropGrid(maj7, t => t.lessonDrop2VoicingsMajor7VisualizationParagraph1, 2),
    chapterDropFormulas('minor7Formulas', min7, 2, t => t.lessonDrop2VoicingsMinor7FormulasParagraph1),
    chordChapterDrop(min7, root, 2, { intro: t => t.lessonDrop2VoicingsMinor7RootPositionParagraph1 }),
    chordChapterDrop(min7, first, 2, { intro: t => t.lessonDrop2VoicingsMinor7FirstInversionParagraph1 }),
    chordChapterDrop(min7, second, 2, {
      // The minor counterpart also shares its lowest note: A is the root of Amin7 and the fifth of
      // Dmin7.
      intro: t => t.lessonDrop2VoicingsMinor7SecondInversionParagraph1,
      extras: [
        p(t => t.lessonDrop2VoicingsMinor7SecondInversionParagraph2),
        dropProgression(oneFourInMinor, [root, second], inA),
      ],
    }),
    chordChapterDrop(min7, third, 2, {
      // Here the common lowest note is C, the third of Amin7 and the seventh of Dmin7.
      intro: t => t.lessonDrop2VoicingsMinor7ThirdInversionParagraph1,
      extras: [
        p(t => t.lessonDrop2VoicingsMinor7ThirdInversionParagraph2),
        dropProgression(oneFourInMinor, [first, third], inA),
      ],
    }),
    chordChapterDropGrid(min7, t => t.lessonDrop2VoicingsMinor7VisualizationParagraph1, 2, {
      extras: [p(t => t.lessonDrop2VoicingsMinor7VisualizationParagraph2)],
    }),
  ],
);
