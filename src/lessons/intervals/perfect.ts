/*
 * Builds the content of the lesson on the octave, the fifth, the fourth and the tritone: a list of
 * chapters, a recap and the quizzes. Chapters are assembled from small block builders, each given
 * the interval it should show, and text is picked by functions that take a text table. A shape
 * such as '5 7 x x x x' has one entry per string from low to high, a fret or x for a string that
 * is not played. The whole object is built once, when the module is first loaded.
 */
import { box } from '../../blocks/block';
import { diagram, row } from '../../blocks/diagram_blocks';
import { gap, p } from '../../blocks/text_blocks';
import { AlteredChordType, DominantChordType, MiscChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { DiatonicScale } from '../../theory/scales/scale_type';
import type { LessonContent } from '../lesson_content';
import {
  chordsWith,
  drone,
  formula,
  intervalDiagram,
  movableShapes,
  scalesWith,
  titledShapes,
} from './interval_blocks';
import { alreadyCovered, basics, briefWithOctave, usage } from './interval_chapters';
import { intervalQuizzes } from './interval_quizzes';
import { intervalRecap } from './interval_recap';

/**
 * dim5 and aug4 both span 6 semitones but are spelled differently. Chords with a flat fifth use
 * dim5, while the Lydian scale has a raised fourth and so needs aug4. maj3 and min7 serve the last
 * diagram: in '5 7 5 6 5 5' they are the notes at fret 6 and fret 5 on the middle strings, the
 * same pair that 'x x 5 6 x x' shows as a tritone.
 */
const { maj3, p4, dim5, aug4, p5, min7, octave } = ChordInterval;
const { sus4 } = MiscChordType;
/**
 * The three shapes for these chords differ in one note, on the G string: fret 14 doubles the root,
 * 12 is the minor seventh, 11 the diminished seventh. The startFret of 11 on the first two matches
 * the lowest fret of the third.
 */
const { dim, dim7, min7Flat5 } = AlteredChordType;
const { major, minor, lydian } = DiatonicScale;

/**
 * The chapter ids are the same words, in the same order, as in the `chapters` of
 * Lesson.perfectIntervals, so keep both lists in step.
 */
export const content: LessonContent = {
  chapters: [
    basics(
      'octave',
      octave,
      alreadyCovered(octave),
      formula(octave),
      drone(octave),
      movableShapes(octave, { startFret: 2, length: 7 }, '5 x 7 x x x', '5 x x 2 x x', '5 x x x x 5'),
    ),
    basics(
      'fifth',
      p5,
      alreadyCovered(p5),
      formula(p5),
      drone(p5),
      movableShapes(p5, { startFret: 2, length: 7 }, '5 7 x x x x', '5 x 2 x x x', '5 x x x 5 x'),
    ),
    basics(
      'fourth',
      p4,
      p(t => t.lessonPerfectIntervalsFourthParagraph1),
      formula(p4),
      drone(p4),
      p(t => t.lessonPerfectIntervalsFourthParagraph2),
      titledShapes(p4, '5 5 x x x x', 'x x x 2 3 x'),
    ),
    briefWithOctave(
      'fourthOctave',
      p4,
      titledShapes(p4, '5 x x 7 x x', 'x x 7 x x 10'),
      titledShapes(p4, '5 x x x 3 x'),
    ),
    usage(
      'fourthUsage',
      p4,
      p(t => t.lessonPerfectIntervalsFourthUsage1),
      chordsWith(p4, [sus4, '5 7 7 7 5 5'], [sus4, '5 5 2 2 5 5'], [sus4, 'x 12 14 14 15 12']),
      gap(),
      p(t => t.lessonPerfectIntervalsFourthUsage2),
      scalesWith(p4, [major, minor]),
      p(t => t.lessonPerfectIntervalsFourthUsage3),
    ),
    basics(
      'tritone',
      dim5,
      p(t => t.lessonPerfectIntervalsTritoneParagraph1),
      formula(dim5),
      drone(dim5),
      p(t => t.lessonPerfectIntervalsTritoneParagraph2),
      p(t => t.lessonPerfectIntervalsTritoneParagraph3),
      titledShapes(dim5, '5 6 x x x x', 'x x x 2 4 x'),
      titledShapes(dim5, '5 x 1 x x x', 'x x x 14 x 11'),
    ),
    briefWithOctave(
      'tritoneOctave',
      dim5,
      titledShapes(dim5, '5 x x 8 x x', 'x x 7 x x 11'),
      titledShapes(dim5, '5 x x x 4 x'),
      gap(),
      p(t => t.lessonPerfectIntervalsTritoneOctaveParagraph2),
      box(
        { size: 'medium', padding: 24 },
        intervalDiagram(dim5, '11,17 12,18 13,19 14,20 16,22 17,23', { length: 13, vertical: false }),
      ),
    ),
    usage(
      'tritoneUsage',
      dim5,
      p(t => t.lessonPerfectIntervalsTritoneUsageParagraph1),
      chordsWith(
        dim5,
        [dim, 'x 12 13 14 13 x', { startFret: 11 }],
        [min7Flat5, 'x 12 13 12 13 x', { startFret: 11 }],
        [dim7, 'x 12 13 11 13 x'],
      ),
      gap(),
      p(t => t.lessonPerfectIntervalsTritoneUsageParagraph2),
      scalesWith(aug4, [lydian]),
      gap(),
      p(t => t.lessonPerfectIntervalsTritoneUsageParagraph3),
      p(t => t.lessonPerfectIntervalsTritoneUsageParagraph4),
      row([
        intervalDiagram(dim5, 'x x 5 6 x x', {
          rootKey: MusicNote.g,
          highlightedIntervals: ChordInterval.formula('R ♭5'),
          rootHighlight: DiagramRootHighlight.none,
        }),
        diagram('5 7 5 6 5 5', DominantChordType.dom7.intervals, {
          hint: DiagramHint.intervals,
          highlightedIntervals: new Set([maj3, min7]),
        }),
      ]),
    ),
  ],
  recap: intervalRecap({
    above: {
      startFret: 1,
      length: 8,
      shapes: [
        [p4, '5 5 x x x x', '5 x x 7 x x', '5 x x x 3 x'],
        [dim5, '5 6 x x x x', '5 x 1 x x x', '5 x x x 4 x'],
        [p5, '5 7 x x x x', '5 x 2 x x x', '5 x x x 5 x'],
        [octave, '5 x 7 x x x', '5 x x 2 x x', '5 x x x x 5'],
      ],
    },
  }),
  ...intervalQuizzes([octave, p5, p4, dim5]),
};
