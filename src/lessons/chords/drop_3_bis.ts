/*
 * Continues the drop 3 voicings with dominant seventh and half-diminished chords. Each type goes
 * through formulas, four inversions and a grid, and progressions place three of the four
 * inversions in a musical context. The pairs of inversions and the keys match those of the second
 * drop 2 lesson, so a change to one progression usually concerns its counterpart too.
 */
import { p } from '../../blocks/text_blocks';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { AlteredChordType, DominantChordType } from '../../theory/chords/chord_type';
import { MusicNote } from '../../theory/notes/music_note';
import { chordChapterDrop, chordChapterDropGrid } from './chord_chapters';
import { chapterDropFormulas, dropLesson } from './drop_lesson';
import { dropProgression, oneFourSevenThree, sixTwoFiveOne } from './drop_progression';

const { dom7 } = DominantChordType;
const { min7Flat5 } = AlteredChordType;
const { root, first, second, third } = ChordInversion;
const { a, d, dFlat, e } = MusicNote;

/**
 * Only the two root position chapters bring their own `intro`. The other six inversion chapters
 * rely on the default text of `chordChapterDrop`, so a change to that text shows up in all of
 * them. Two texts about repeating a progression are also used by both chord types.
 */
export const content = dropLesson(
  3,
  [dom7, min7Flat5],
  [
    chapterDropFormulas(
      'dominant7Formulas',
      dom7,
      3,
      t => t.lessonDrop3VoicingsYouKnowDrill,
      t => t.lessonDrop3VoicingsThisOneList,
    ),
    chordChapterDrop(dom7, root, 3, {
      // The later `dom7` chapters vary this progression: the second inversion reverses the pair
      // and passes `string`, and the third inversion uses the other pair in E.
      intro: t => t.lessonDrop3VoicingsStartingWith,
      extras: [
        p(t => t.lessonDrop3VoicingsTheNowFamiliar),
        dropProgression(sixTwoFiveOne, [root, second], { drop: 3, key: d }),
      ],
    }),
    chordChapterDrop(dom7, first, 3),
    chordChapterDrop(dom7, second, 3, {
      extras: [
        p(t => t.lessonDrop3VoicingsSameProgressionBut),
        dropProgression(sixTwoFiveOne, [second, root], { drop: 3, key: d, string: 'A' }),
      ],
    }),
    chordChapterDrop(dom7, third, 3, {
      extras: [
        p(t => t.lessonDrop3VoicingsSameProgressionBut2),
        dropProgression(sixTwoFiveOne, [third, first], { drop: 3, key: e }),
      ],
    }),
    chordChapterDropGrid(dom7, t => t.lessonDrop3VoicingsGridVis1, 3),
    chapterDropFormulas('minor7Flat5Formulas', min7Flat5, 3, t => t.lessonDrop3VoicingsFormulas),
    chordChapterDrop(min7Flat5, root, 3, {
      // The half-diminished variations move from A to D and D flat, and none of them passes
      // `string`.
      intro: t => t.lessonDrop3VoicingsRootPos,
      extras: [
        p(t => t.lessonDrop3VoicingsTheFamiliar2),
        dropProgression(oneFourSevenThree, [root, second], { drop: 3, key: a }),
      ],
    }),
    chordChapterDrop(min7Flat5, first, 3),
    chordChapterDrop(min7Flat5, second, 3, {
      extras: [
        p(t => t.lessonDrop3VoicingsSameProgressionBut),
        dropProgression(oneFourSevenThree, [second, root], { drop: 3, key: d }),
      ],
    }),
    chordChapterDrop(min7Flat5, third, 3, {
      extras: [
        p(t => t.lessonDrop3VoicingsSameProgressionBut2),
        dropProgression(oneFourSevenThree, [third, first], { drop: 3, key: dFlat }),
      ],
    }),
    chordChapterDropGrid(min7Flat5, t => t.lessonDrop3VoicingsGridVis2, 3),
  ],
);
