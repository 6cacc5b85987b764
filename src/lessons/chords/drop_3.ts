/*
 * Puts together the first lesson about drop 3 voicings, for the same two chord types as the first
 * drop 2 lesson. A single chapter explains the principle with two pairs of close and dropped
 * formulas. After that, major seventh and minor seventh chords each go through formulas, four
 * inversions and a grid, and `dropLesson` supplies the recap and the quizzes.
 */
import { p } from '../../blocks/text_blocks';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter } from '../lesson_content';
import { chordChapterDrop, chordChapterDropGrid } from './chord_chapters';
import { chapterDropFormulas, closeAndDropFormulas, dropLesson } from './drop_lesson';
import { dropProgression, oneFour, oneFourInMinor } from './drop_progression';

const { maj7 } = MajorChordType;
const { min7 } = MinorChordType;
const { root, first, second, third } = ChordInversion;

/**
 * Used by the four progressions below, which therefore all stay in A. `as const` preserves the
 * literal type 3 for `drop`.
 */
const inA = { drop: 3, key: MusicNote.a } as const;

/**
 * The number 3 is repeated in the chapter calls because each chapter builds its own voicings,
 * formulas and id from it. A call left at 2 would still compile, but would show other voicings
 * than the recap and the quizzes.
 */
export const content = dropLesson(
  3,
  [maj7, min7],
  [
    chapter(
      'drop3Voicings',
      t => t.lessonDrop3VoicingsExplanation,
      ['rootHighlight'],
      p(t => t.lessonDrop3VoicingsParagraph1),
      p(t => t.lessonDrop3VoicingsParagraph2),
      closeAndDropFormulas(maj7, first, 3),
      p(t => t.lessonDrop3VoicingsParagraph3),
      closeAndDropFormulas(maj7, root, 3),
    ),
    chapterDropFormulas('major7Formulas', maj7, 3, t => t.lessonDrop3VoicingsMajor7FormulasParagraph),
    chordChapterDrop(maj7, root, 3, { intro: t => t.lessonDrop3VoicingsMajor7RootPositionParagraph }),
    chordChapterDrop(maj7, first, 3, {
      // Adds only a paragraph. The first inversion gets its progression later, together with the
      // third.
      intro: t => t.lessonDrop3VoicingsMajor7FirstInversionParagraph1,
      extras: [p(t => t.lessonDrop3VoicingsMajor7FirstInversionParagraph2)],
    }),
    chordChapterDrop(maj7, second, 3, {
      // Comes after the root position chapter, so both inversions of the progression are known by
      // now. The paragraph introduces the progression and has to stay in front of it, as extras
      // are shown in the order of the list.
      intro: t => t.lessonDrop3VoicingsMajor7SecondInversionParagraph1,
      extras: [
        p(t => t.lessonDrop3VoicingsMajor7SecondInversionParagraph2),
        dropProgression(oneFour, [root, second], inA),
      ],
    }),
    chordChapterDrop(maj7, third, 3, {
      // Completes the major seventh inversions: the two progressions together use all four of
      // them.
      intro: t => t.lessonDrop3VoicingsMajor7ThirdInversionParagraph1,
      extras: [
        p(t => t.lessonDrop3VoicingsMajor7ThirdInversionParagraph2),
        dropProgression(oneFour, [first, third], inA),
      ],
    }),
    chordChapterDropGrid(maj7, t => t.lessonDrop3VoicingsMajor7VisualizationParagraph, 3),
    chapterDropFormulas('minor7Formulas', min7, 3, t => t.lessonDrop3VoicingsMinor7FormulasParagraph),
    chordChapterDrop(min7, root, 3, { intro: t => t.lessonDrop3VoicingsMinor7RootPositionParagraph }),
    chordChapterDrop(min7, first, 3, { intro: t => t.lessonDrop3VoicingsMinor7FirstInversionParagraph }),
    chordChapterDrop(min7, second, 3, {
      // Mirrors the major chapter with the same pair of inversions and the same key; only the
      // texts and the progression change.
      intro: t => t.lessonDrop3VoicingsMinor7SecondInversionParagraph1,
      extras: [
        p(t => t.lessonDrop3VoicingsMinor7SecondInversionParagraph2),
        dropProgression(oneFourInMinor, [root, second], inA),
      ],
    }),
    chordChapterDrop(min7, third, 3, {
      // With the first inversion covered two chapters earlier, this pair uses nothing new except
      // the third inversion.
      intro: t => t.lessonDrop3VoicingsMinor7ThirdInversionParagraph1,
      extras: [
        p(t => t.lessonDrop3VoicingsMinor7ThirdInversionParagraph2),
        dropProgression(oneFourInMinor, [first, third], inA),
      ],
    }),
    chordChapterDropGrid(min7, t => t.lessonDrop3VoicingsMinor7VisualizationParagraph, 3),
  ],
);
