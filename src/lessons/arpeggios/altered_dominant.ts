/*
 * Content of a lesson on dominant arpeggios with altered tones, split into those that change the
 * fifth, the ninth or both. Each group supplies a formulas chapter and the octave chapters after
 * it. The same three arrays also feed the recap and the quiz, so a type added to a group reaches
 * them all.
 */
import { AlteredChordType, DominantChordType } from '../../theory/chords/chord_type';
import { arpeggioChapterFormulas, arpeggioChapterOctave } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

const { dom7Flat5, dom7Sharp5, dom7Flat9, dom7Sharp9, dom13Flat9, dom13Sharp9 } = AlteredChordType;
const { dom7Flat5Flat9, dom7Flat5Sharp9, dom7Sharp5Flat9, dom7Sharp5Sharp9 } = AlteredChordType;
const { dom7, dom9, dom11, dom13 } = DominantChordType;

const fifths = [dom7Flat5, dom7Sharp5];
const ninths = [dom7Flat9, dom7Sharp9, dom13Flat9, dom13Sharp9];
const both = [dom7Flat5Flat9, dom7Flat5Sharp9, dom7Sharp5Flat9, dom7Sharp5Sharp9];

/**
 * No chapter shows CAGED positions, and `hasCAGED: false` keeps them out of the recap and quizzes
 * too. `flatMap` puts the one-octave and two-octave chapters of a type side by side.
 */
export const content = arpeggioLesson({
  chapters: [
    arpeggioChapterFormulas(fifths, t => t.lessonArpeggiosAlteredDominantReminderFifth, {
      title: t => t.lessonArpeggiosAlteredDominantFifthFormulasTitle,
      after: t => t.lessonArpeggiosAlteredDominantOneTwoOctaveNote,
    }),
    ...fifths.flatMap(type => [arpeggioChapterOctave(type, 1), arpeggioChapterOctave(type, 2)]),
    arpeggioChapterFormulas(ninths, t => t.lessonArpeggiosAlteredDominantReminderNinth, {
      title: t => t.lessonArpeggiosAlteredDominantNinthFormulasTitle,
    }),
    ...ninths.map(type => arpeggioChapterOctave(type, 2)),
    arpeggioChapterFormulas(both, t => t.lessonArpeggiosAlteredDominantReminderFifthNinth, {
      title: t => t.lessonArpeggiosAlteredDominantFifthNinthFormulasTitle,
    }),
    ...both.map(type => arpeggioChapterOctave(type, 2)),
  ],
  recap: [fifths, ninths, both],
  quiz: [...fifths, ...ninths, ...both, dom7, dom9, dom11, dom13],
  hasCAGED: false,
});
