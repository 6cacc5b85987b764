/*
 * Lays out the lesson about the names and distances of the open strings, and connects it with its
 * three quizzes. Boxes and steps take their sound from `openStringKeys` by position, so a row can
 * show other names without changing what it plays. Diagrams are built once when the module loads,
 * but their `live` wrapper chooses the width from the current orientation. The chapters with these
 * diagrams therefore offer the orientation toggle, as does the recap.
 */
import { type Block, box, live, sideBySide } from '../../blocks/block';
import { diagram, row } from '../../blocks/diagram_blocks';
import { steps } from '../../blocks/note_blocks';
import { bullets, gap, p } from '../../blocks/text_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { chapter, type LessonContent, recap } from '../lesson_content';
import { audioOpenString } from './audio_open_string';
import { openStringNoteChoices } from './open_string_note_choices';
import { openStringKeys, openStringNames, tuning } from './open_strings';
import { tuningChoices } from './tuning_choices';

/** Diagram with note names. A horizontal diagram is wider, so that its dots are as large as in a vertical diagram. */
const noteDiagram = (frets: string): Block =>
  live((_, { vertical }) => [
    row([
      diagram(frets, undefined, {
        length: 6,
        hint: DiagramHint.notes,
        rootHighlight: DiagramRootHighlight.none,
        widthFactor: vertical ? 1 : 1.4,
      }),
    ]),
  ]);

/** Diagram of the frets for tuning a guitar. For example, fret 5 of the low E string sounds like the open A string. */
const sameAsNextString = noteDiagram('0,5 0,5 0,5 0,4 0,5 0,5');

/**
 * The first tuning row replaces the default names to show both outer strings as "E"; the second
 * one uses the lowercase "e" for the high string. The steps pair `openStringNames` with
 * `openStringKeys` by index, so both lists must keep the same order, from low to high. The
 * distances between these keys are 5, 5, 5, 4 and 5 semitones. This is why the fourth group in
 * `sameAsNextString`, the G string, has fret 4 instead of 5.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'lessonStandardTuningNotes',
      t => t.lessonStandardTuningNotes,
      [],
      p(t => t.lessonStandardTuningMostCommon),
      p(t => t.lessonStandardTuningOpenString),
      p(t => t.lessonStandardTuningNotesFollowing),
      tuning({ names: ['E', 'A', 'D', 'G', 'B', 'E'] }),
      p(t => t.lessonStandardTuningBecauseThinnest),
      tuning(),
    ),
    chapter(
      'lessonStandardTuningMnemonics',
      t => t.lessonStandardTuningMnemonics,
      [],
      p(t => t.lessonStandardTuningHereAreSome),
      bullets(
        t => t.lessonStandardTuningMnemonic1,
        t => t.lessonStandardTuningMnemonic2,
        t => t.lessonStandardTuningMnemonic3,
        t => t.lessonStandardTuningMnemonic4,
      ),
    ),
    chapter(
      'lessonStandardTuningStringNames',
      t => t.lessonStandardTuningStringNames,
      [],
      p(t => t.lessonStandardTuningBecauseEach),
      bullets(
        t => t.lessonStandardTuning1stString,
        t => t.lessonStandardTuning2ndString,
        t => t.lessonStandardTuning3rdString,
        t => t.lessonStandardTuning4thString,
        t => t.lessonStandardTuning5thString,
        t => t.lessonStandardTuning6thString,
      ),
    ),
    chapter(
      'lessonStandardTuningStringDistances',
      t => t.lessonStandardTuningStringDistances,
      [],
      p(t => t.lessonStandardTuningStringAlmostAll),
      p(t => t.lessonStandardTuningStringOneException),
      p(t => t.lessonStandardTuningStringFractions),
      steps(
        openStringNames.map((text, string) => ({ text, midiKey: openStringKeys[string] as number })),
        { playable: true, forceLTR: true },
      ),
    ),
    chapter(
      'pageLessonVisualization',
      t => t.pageLessonVisualization,
      ['orientation'],
      p(t => t.lessonStandardTuningStringOnDiagrams),
      noteDiagram('0 0 0 0 0 0'),
      p(t => t.lessonStandardTuningStringYouCanNotice),
      sameAsNextString,
    ),
  ],
  recap: recap({
    start: {},
    toggles: ['orientation'],
    // The recap has no state of its own, so this function takes no arguments. The labels for the
    // thickest and thinnest string are forced to left-to-right order because the tuning row above
    // them is too. Otherwise, they would swap sides in right-to-left languages and point to the
    // wrong strings.
    blocks: () => [
      tuning({ numbered: true, padding: 12 }),
      box(
        { size: 'small' },
        sideBySide(
          [
            p(t => `${t.lessonStandardTuningRecapThickest} ←`),
            p(t => `→ ${t.lessonStandardTuningRecapThinnest}`),
          ],
          { gap: 16, forceLTR: true },
        ),
      ),
      sameAsNextString,
      gap(),
      p(t => t.lessonStandardTuningRecapGToB),
      p(t => t.lessonStandardTuningRecapOthers),
    ],
  }),
  theoryQuiz: tuningChoices,
  visualQuiz: openStringNoteChoices,
  audioQuiz: audioOpenString,
};
