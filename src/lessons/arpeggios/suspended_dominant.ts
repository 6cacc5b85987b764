/*
 * Builds the lesson on suspended dominant arpeggios as one object passed to arpeggioLesson. A
 * chapter of formulas comes first, then a hand-written chapter that splits the larger arpeggios
 * into smaller parts, then the chapters that arpeggioChapters makes for each suspended type. The
 * arrays at the top feed the chapters, the recap and the quizzes, so a change to one of them shows
 * in several places at once.
 */
import { arpeggioFormula } from '../../blocks/arpeggio_blocks';
import { gap, p } from '../../blocks/text_blocks';
import { AnyChordType } from '../../theory/chords/any_chord_type';
import { DominantChordType } from '../../theory/chords/chord_type';
import { chapter } from '../lesson_content';
import { arpeggioChapterFormulas, arpeggioChapters, formulasReminder } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

const { dom7, dom9, dom11, dom13, dom7Sus4, dom9Sus4, dom13Sus4 } = DominantChordType;
/**
 * Stands in for dom13Sus4 where the formula is taken apart from tones 2, 3 and 4, and in the
 * theory quiz. The chapters and the other quiz keep dom13Sus4.
 */
const { dom13Sus4With11 } = AnyChordType;

/**
 * Used in the two quizzes only, as material to tell the suspended chords from. These types get no
 * chapters here.
 */
const unsuspended = [dom7, dom9, dom11, dom13];
/**
 * The order counts: flatMap lays out the chapters type by type in this order, which has to agree
 * with the lesson's entry in chapter_ids.ts.
 */
const suspended = [dom7Sus4, dom9Sus4, dom13Sus4];

export const content = arpeggioLesson({
  chapters: [
    arpeggioChapterFormulas(suspended, formulasReminder('lessonArpeggiosSuspendedDominant')),
    chapter(
      'decomposition',
      t => t.lessonArpeggioDecomp,
      [],
      p(t => t.lessonArpeggiosSuspendedDominantDecomp1),
      p(t => t.lessonArpeggiosSuspendedDominantDecomp2),
      gap(),
      arpeggioFormula(dom9Sus4),
      arpeggioFormula(dom9Sus4, 2),
      gap(),
      p(t => t.lessonArpeggiosSuspendedDominantDecomp3),
      gap(),
      arpeggioFormula(dom13Sus4),
      ...[2, 3, 4].map(tone => arpeggioFormula(dom13Sus4With11, tone)),
    ),
    ...suspended.flatMap(type => arpeggioChapters(type)),
  ],
  recap: [suspended],
  quiz: [...unsuspended, ...suspended],
  theoryQuiz: [dom9Sus4, dom13Sus4With11, ...unsuspended],
});
