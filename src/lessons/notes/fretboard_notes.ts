/*
 * Provides the chapters, recap and visual quiz of the lesson about finding notes on the fretboard.
 * The diagrams build on one helper that shows note names from the open strings upwards; `strip`
 * turns it into a horizontal box for the chapters about single tricks, and `wholeNecks` into a
 * pair with both spellings. The full-neck pair appears in the last chapter and again in the recap.
 */
import { type Block, box, sideBySide } from '../../blocks/block';
import { type DiagramOptions, diagram } from '../../blocks/diagram_blocks';
import { p } from '../../blocks/text_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter, type LessonContent, recap } from '../lesson_content';
import { fretboardNoteChoices } from './fretboard_note_choices';

const { a, aFlat } = MusicNote;

/**
 * Frets are written string by string, separated by spaces, with commas between frets on one string
 * and `x` for a string without notes. `options` is spread last, so a caller can replace any
 * default.
 */
const named = (frets: string, options: DiagramOptions = {}) =>
  diagram(frets, undefined, {
    startFret: 0,
    length: 13,
    fretNumbers: true,
    hint: DiagramHint.notes,
    rootHighlight: DiagramRootHighlight.none,
    ...options,
  });

/**
 * The length counts from fret 0, so the default of 13 ends at fret 12, and a strip that uses fret
 * 13 has to pass 14. Without a length the property is left out, because an explicit `undefined`
 * would overwrite the default.
 */
const strip = (frets: string, length?: number): Block =>
  box({ size: 'medium', padding: 24 }, named(frets, { vertical: false, ...(length && { length }) }));

const upTo12 = '0,1,2,3,4,5,6,7,8,9,10,11,12';
/**
 * The same list of frets once for each of the six strings.
 */
const allNotes = Array(6).fill(upTo12).join(' ');

/** Two diagrams with all notes of the fretboard: the first written with sharps, the second with flats. */
const wholeNecks = (options: DiagramOptions = {}) => [
  named(allNotes, { rootKey: a, ...options }),
  named(allNotes, { rootKey: aFlat, ...options }),
];

/**
 * `LessonEntry.fetchContent` reads this export by the name `content`. The lesson has only a visual
 * quiz, so `questionMaker` throws a RangeError for the other types.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'lessonFretboardNotesOneString',
      t => t.lessonFretboardNotesOneString,
      [],
      p(t => t.lessonFretboardNotesOneStringDeduce),
      p(t => t.lessonFretboardNotesOneStringIncrement),
      p(t => t.lessonFretboardNotesOneStringLowestExample),
      strip(`${upTo12} x x x x x`),
    ),
    chapter(
      'lessonFretboardNotesAdjString',
      t => t.lessonFretboardNotesAdjString,
      [],
      p(t => t.lessonFretboardNotesAdjStringTrick),
      p(t => t.lessonFretboardNotesAdjString5Frets),
      strip('5 0,5 0,5 0,5 1,5 0', 14),
      p(t => t.lessonFretboardNotesAdjString7Frets),
      strip('5 5,12 5,12 5,12 5,13 12', 14),
    ),
    chapter(
      'lessonFretboardNotesOctaves',
      t => t.lessonFretboardNotesOctaves,
      [],
      p(t => t.lessonFretboardNotesOctavesTrick),
      p(t => t.lessonFretboardNotesOctavesSecond),
      strip('5 x 7 x 10 x', 12),
      p(t => t.lessonFretboardNotesOctavesDiagram),
      strip('5 0 7 2 10 5', 12),
    ),
    chapter(
      'lowStrings',
      t => t.lessonFretboardNotesLowStrings,
      [],
      p(t => t.lessonFretboardNotesAllNotesLowest2),
      strip('0,1,3,5,7,8,10,12 0,2,3,5,7,8,10,12 x x x x'),
      p(t => t.lessonFretboardNotesAllNotesChords),
    ),
    chapter(
      'lessonFretboardNotesAllNotes',
      t => t.lessonFretboardNotesAllNotes,
      [],
      p(t => t.lessonFretboardNotesAllNotesFull),
      p(t => t.lessonFretboardNotesAllNotesWarning),
      box({ size: 'small', padding: 24 }, sideBySide(wholeNecks({ vertical: true }), { gap: 16 })),
      p(t => t.lessonFretboardNotesAllNotesGotcha),
    ),
  ],
  recap: recap({
    start: {},
    toggles: ['orientation'],
    // Follows the learner's orientation setting: upright necks stand next to each other,
    // horizontal ones are stacked. The chapter above fixes `vertical: true` instead and therefore
    // has no orientation toggle.
    blocks: (_, { vertical }) =>
      vertical ? [sideBySide(wholeNecks(), { gap: 16 })] : [box({ gap: 16 }, ...wholeNecks())],
  }),
  visualQuiz: fretboardNoteChoices,
};
