/*
 * Builds the content of a lesson on shell voicings: chapters that compare them with a full chord,
 * closed and spread variants of three chord types, and a look at sixth chords. The spread chapters
 * also append complete chords for comparison, drawn by a local helper. The recap holds a chosen
 * type, variant and key, and derives its blocks from these three values.
 */
import { labelledSwitch } from '../../blocks/control_blocks';
import { chord, diagram, row } from '../../blocks/diagram_blocks';
import { stringPositions } from '../../blocks/position_blocks';
import { gap, p } from '../../blocks/text_blocks';
import { quizShellVoicings } from '../../quizzes/chords/chord_pools';
import {
  DominantChordType,
  MajorChordType,
  MinorChordType,
  type SubChordType,
} from '../../theory/chords/chord_type';
import { cagedVoicings, closedShellVoicings, spreadShellVoicings } from '../../theory/chords/taught_voicings';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { type FretLists, shiftKey } from '../../theory/neck/frets';
import { MusicNote } from '../../theory/notes/music_note';
import { allToggles, chapter, type LessonContent, recap, rootAndOrientation } from '../lesson_content';
import { chordChapterShell } from './chord_chapters';
import { typeSegments } from './chord_recap';
import { voicingQuizzes } from './voicing_quizzes';

const { maj6, maj7 } = MajorChordType;
const { min, min7 } = MinorChordType;
const { dom7 } = DominantChordType;
const { a, d, fSharp } = MusicNote;
const { intervals: hint } = DiagramHint;

/**
 * Feeds the type selector of the recap. The chapters name their types one by one and
 * quizShellVoicings takes no argument, so a change here does not reach them.
 */
const types = [maj7, min7, dom7];

/** Diagrams of complete chords with their lowest note on the E, A and D strings, for comparison with shell voicings. */
const fullVoicings = (type: SubChordType) => {
  const { E, A, D } = cagedVoicings(type);
  // An undefined shape falls back to an empty list, so the row keeps three diagrams. The default
  // key applies to the voicings on the E and D strings.
  const voicing = (shape: FretLists = [], rootKey = a) =>
    diagram(shiftKey(shape, rootKey), type.intervals, { rootKey, hint });
  // In A, the root is at fret 5 of the E string and fret 7 of the D string, but at fret 0 or 12 of
  // the A string. The key of D puts the root on the A string at fret 5, near the other two.
  return row([voicing(E), voicing(A, d), voicing(D)]);
};

interface Choices {
  type: SubChordType;
  spread: boolean;
  key: MusicNote;
}

export const content: LessonContent = {
  chapters: [
    chapter(
      'shellVoicings',
      t => t.lessonShellVoicingsTitle,
      rootAndOrientation,
      p(t => t.lessonShellVoicingsDescription1),
      p(t => t.lessonShellVoicingsDescription2),
      row([
        chord(maj7, '5 7 6 6 5 5', { hint, legend: t => t.lessonShellVoicingsLegend1 }),
        chord(maj7, '5 x 6 6 x x', { hint, legend: t => t.lessonShellVoicingsLegend2 }),
      ]),
      p(t => t.lessonShellVoicingsDescription3),
    ),
    chapter(
      'shellVoicingsTypes',
      t => t.lessonShellVoicingsTypes,
      rootAndOrientation,
      p(t => t.lessonShellVoicingsTypesDescription1),
      row([
        chord(maj7, '5 4 6 x x x', { legend: t => t.lessonShellVoicingsTypesLegend1 }),
        chord(maj7, '5 x 6 6 x x', { legend: t => t.lessonShellVoicingsTypesLegend2 }),
      ]),
      p(t => t.lessonShellVoicingsTypesDescription2),
      row([diagram('5 x x 6 9 x', maj7.intervals), diagram('5 x x 6 x 4', maj7.intervals)]),
    ),
    chordChapterShell(maj7, 'closed', {
      intro: t => t.lessonShellVoicingsMajor7Paragraph1,
      introBonus: t => t.lessonShellVoicingsMajor7Paragraph2,
    }),
    chordChapterShell(maj7, 'spread', {
      extras: [p(t => t.lessonShellVoicingsMajor7Paragraph3), fullVoicings(maj7)],
    }),
    chordChapterShell(min7, 'closed'),
    chordChapterShell(min7, 'spread', {
      extras: [p(t => t.lessonShellVoicingsCAGEDComparison), fullVoicings(min7)],
    }),
    chordChapterShell(dom7, 'closed'),
    chordChapterShell(dom7, 'spread', {
      extras: [p(t => t.lessonShellVoicingsCAGEDComparison2), fullVoicings(dom7)],
    }),
    chapter(
      'sixth',
      t => t.lessonShellVoicingsSixthChordsTitle,
      rootAndOrientation,
      p(t => t.lessonShellVoicingsSixthChordsDescription1),
      p(t => t.lessonShellVoicingsSixthChordsDescription2),
      row([
        chord(maj6, '5 4 4 x x x', { hint, legend: t => t.lessonShellVoicingsSixthChordsLegend1 }),
        chord(min, '5 4 4 x x x', {
          rootKey: fSharp,
          hint,
          // Both diagrams show frets 5 4 4, the notes A, C♯ and F♯. Counted from A they are 1, 3
          // and 6; counted from F♯ they are ♭3, 5 and 1, which is an F♯ minor triad with its third
          // in the bass.
          legend: t => t.lessonShellVoicingsSixthChordsLegend2,
        }),
      ]),
      p(t => t.lessonShellVoicingsSixthChordsDescription3),
    ),
  ],
  recap: recap<Choices>({
    start: { type: maj7, spread: false, key: a },
    toggles: allToggles,
    // The switch uses the name of the spread field, and its labels are the captions of the closed
    // and the spread diagram in the types chapter. The same flag picks the set of voicings, so the
    // recap starts with closed maj7 voicings in A.
    blocks: ({ type, spread, key }) => [
      typeSegments(type, types, key),
      gap(16),
      labelledSwitch(
        'spread',
        spread,
        t => t.lessonShellVoicingsTypesLegend1,
        t => t.lessonShellVoicingsTypesLegend2,
      ),
      stringPositions(spread ? spreadShellVoicings(type) : closedShellVoicings(type), { type, key }),
    ],
  }),
  ...voicingQuizzes(quizShellVoicings()),
};
