/*
 * Continues the drop 2 voicings with dominant seventh and half-diminished chords. Both types go
 * through formulas, four inversions and a grid, with a comparison of the diminished chord types in
 * between. Progressions accompany the root position, the second and the third inversion of each
 * type, and `dropLesson` derives the recap and the quizzes from the pair of types.
 */
import { chordFormulas } from '../../blocks/formula_blocks';
import { p } from '../../blocks/text_blocks';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { AlteredChordType, DominantChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter } from '../lesson_content';
import { chordChapterDrop, chordChapterDropGrid } from './chord_chapters';
import { chapterDropFormulas, dropLesson } from './drop_lesson';
import { dropProgression, oneFourSevenThree, sixTwoFiveOne } from './drop_progression';

const { dom7 } = DominantChordType;
/**
 * `dim` and `dim7` serve only the comparison of formulas in the chapter that introduces
 * `min7Flat5`. They are not passed to `dropLesson`, so they appear neither in its recap nor in its
 * quizzes.
 */
const { dim, min7Flat5, dim7 } = AlteredChordType;
const { root, first, second, third } = ChordInversion;
const { a, d, dFlat, e } = MusicNote;

/**
 * The chapter about the first inversion of `dom7` passes no options, so it falls back to the
 * default text of `chordChapterDrop`, which is made from the inversion, the type and the drop
 * number.
 */
export const content = dropLesson(
  2,
  [dom7, min7Flat5],
  [
    chapterDropFormulas(
      'dominant7Formulas',
      dom7,
      2,
      t => t.lessonDrop2VoicingsBisFormulaIntro,
      t => t.lessonDrop2VoicingsBisOnToVoicings,
    ),
    chordChapterDrop(dom7, root, 2, {
      // This progression already uses the second inversion, although its chapter comes only two
      // chapters later.
      intro: t => t.lessonDrop2VoicingsBisRootPosition,
      extras: [
        p(t => t.lessonDrop2VoicingsBisProgression),
        dropProgression(sixTwoFiveOne, [root, second], { drop: 2, key: d }),
      ],
    }),
    chordChapterDrop(dom7, first, 2),
    chordChapterDrop(dom7, second, 2, {
      // Same progression and key as in the root position chapter, but with the pair of inversions
      // reversed. It is the only call in this lesson that also passes `string`.
      intro: t => t.lessonDrop2VoicingsBisSecondInversion,
      extras: [
        p(t => t.lessonDrop2VoicingsBisProgressionExample),
        dropProgression(sixTwoFiveOne, [second, root], { drop: 2, key: d, string: 'A' }),
      ],
    }),
    chordChapterDrop(dom7, third, 2, {
      // The remaining two inversions are used here, in E instead of D.
      intro: t => t.lessonDrop2VoicingsBisThirdInversion,
      extras: [
        p(t => t.lessonDrop2VoicingsBisProgressionReplicate),
        dropProgression(sixTwoFiveOne, [third, first], { drop: 2, key: e }),
      ],
    }),
    chordChapterDropGrid(dom7, t => t.lessonDrop2VoicingsBisGridVisualization, 2),
    chapter(
      'minor7Flat5Chords',
      t => t.lessonDrop2VoicingsBisHalfDiminishedChords,
      ['rootHighlight'],
      p(t => t.lessonDrop2VoicingsBisHalfDiminishedIntro),
      p(t => t.lessonDrop2VoicingsBisHalfDiminishedDescription),
      chordFormulas([dim, min7Flat5, dim7], { hint: DiagramHint.intervals }),
      p(t => t.lessonDrop2VoicingsBisHalfDiminishedCommon),
    ),
    chapterDropFormulas(
      'minor7Flat5Formulas',
      min7Flat5,
      2,
      t => t.lessonDrop2VoicingsBisHalfDiminishedFormulas,
      t => t.lessonDrop2VoicingsBisHalfDiminishedVoicings,
    ),
    chordChapterDrop(min7Flat5, root, 2, {
      // The half-diminished chapters repeat the scheme of the dominant ones with another
      // progression: root and second inversion first, then the reversed pair, then third and
      // first. Each of the three has its own key: A, D and D flat.
      intro: t => t.lessonDrop2VoicingsBisRootPositionMin7Flat5,
      extras: [
        p(t => t.lessonDrop2VoicingsBisProgressionExampleMin7Flat5),
        dropProgression(oneFourSevenThree, [root, second], { drop: 2, key: a }),
      ],
    }),
    chordChapterDrop(min7Flat5, first, 2, {
      // Without `extras`, the chapter ends after the diagrams of the voicings.
      intro: t => t.lessonDrop2VoicingsBisFirstInversionMin7Flat5,
    }),
    chordChapterDrop(min7Flat5, second, 2, {
      // The text above the progression is shared with the second drop 3 lesson, where two chapters
      // use it, so its wording has to fit all three places.
      intro: t => t.lessonDrop2VoicingsBisSecondInversionMin7Flat5,
      extras: [
        p(t => t.lessonDrop3VoicingsSameProgressionBut),
        dropProgression(oneFourSevenThree, [second, root], { drop: 2, key: d }),
      ],
    }),
    chordChapterDrop(min7Flat5, third, 2, {
      // D flat is used only for this progression; the pair of inversions is the same as in the
      // third inversion chapter of `dom7`.
      intro: t => t.lessonDrop2VoicingsBisThirdInversionMin7Flat5,
      extras: [
        p(t => t.lessonDrop2VoicingsBisProgressionReplicateMin7Flat5),
        dropProgression(oneFourSevenThree, [third, first], { drop: 2, key: dFlat }),
      ],
    }),
    chordChapterDropGrid(min7Flat5, t => t.lessonDrop2VoicingsBisGridVisualizationMin7Flat5, 2),
  ],
);
