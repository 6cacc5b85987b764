/*
 * Draws a string, then the wrong choices, then whether the note appears on the open string or
 * fretted on its lower neighbor. One diagram without note names serves as the question, and copies
 * of it with names explain the choices.
 */
import { diagram } from '../../blocks/diagram_blocks';
import { randomChoices, twoFourSix } from '../../quizzes/choices';
import { coin, drawn } from '../../quizzes/draw';
import type { QuestionMaker } from '../../quizzes/question';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramHintCondition, noteAt } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { bString, strings } from '../../theory/neck/frets';
import { MusicNote } from '../../theory/notes/music_note';

/** Asks which note an open string plays. The diagram shows this string, or the same note on the next lower string. */
export const openStringNoteChoices: QuestionMaker = drawn((draw, difficulty) => {
  const asked = draw(6);
  const note = noteAt(asked, 0);
  const choices = randomChoices(MusicNote.naturals, note, twoFourSix(difficulty), draw);
  // The lowest string has no lower neighbor, so its note is always shown open.
  const isFretted = asked > 0 && coin(draw);
  // Fret 5 sounds like the next open string, except on the G string, where B is at fret 4. For A
  // (string 1), the dot is on string 0 at fret 5.
  const [string, fret] = isFretted ? [asked - 1, asked === bString ? 4 : 5] : [asked, 0];
  const example = diagram(
    strings.map(other => (other === string ? [fret] : null)),
    undefined,
    {
      length: 6,
      startFret: 0,
      fretNumbers: true,
      hint: DiagramHint.notes,
      hintCondition: DiagramHintCondition.never,
      rootHighlight: DiagramRootHighlight.none,
    },
  );
  return {
    questionText: { text: texts => texts.pageLessonQuizWhichNote, mark: isFretted ? 'dot' : 'openDot' },
    example,
    choices: choices.map(([choice, correct]) => ({
      text: choice.symbol,
      correct,
      example: {
        ...example,
        hintCondition: DiagramHintCondition.always,
        frets: correct ? example.frets : strings.map(other => [choice.fret(other)].filter(fret => fret <= 5)),
      },
    })),
    randomHash: `${asked} ${isFretted}`,
  };
});
