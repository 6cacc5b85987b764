/*
 * Draws a string, a distance and a direction, and derives two frets from them: the given note,
 * whose name is shown, and the asked one. The diagram treats the given note as the root and shows
 * names just for dots that match the root, which leaves the asked dot unnamed. Each choice then
 * gets its own diagram with the given note and the chosen note, both named.
 */
import { diagram } from '../../blocks/diagram_blocks';
import { randomChoices, twoIfEasy } from '../../quizzes/choices';
import { coin, drawn, spelling } from '../../quizzes/draw';
import type { QuestionMaker } from '../../quizzes/question';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramHintCondition, noteAt } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { strings } from '../../theory/neck/frets';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { nearbyNotes } from './nearby_notes';

const { easy, hard } = QuizDifficulty;

/** Shows the name of a note and asks for another note a few frets away on the same string. */
export const stringNoteChoices: QuestionMaker = drawn((draw, difficulty) => {
  const string = draw(6);
  // Distance in frets: 1 if easy, 1 to 4 if hard, otherwise 1 or 2. It is never 0, so the two
  // notes always differ.
  const steps = difficulty === easy ? 1 : 1 + draw(difficulty === hard ? 4 : 2);
  const direction = coin(draw) ? 1 : -1;
  const drawnFret = draw(12);
  // Starts an octave higher if the asked note would be below the open string. For fret 2 and 3
  // steps down, 2 - 3 < 0, so the given fret is 14 and the asked one 11. Both frets stay between 0
  // and 15.
  const givenFret = drawnFret + direction * steps < 0 ? drawnFret + 12 : drawnFret;
  const askedFret = givenFret + direction * steps;
  const given = noteAt(string, givenFret);
  const asked = noteAt(string, askedFret);
  const candidates = nearbyNotes(asked, { given, difficulty });
  const choices = randomChoices(candidates, asked, twoIfEasy(difficulty), draw);
  const useFlats = coin(draw);
  const spell = spelling(useFlats);

  const onString = (...frets: number[]) =>
    strings.map(other => (other === string ? frets.toSorted((a, b) => a - b) : null));
  const example = diagram(onString(givenFret, askedFret), new Set([ChordInterval.root]), {
    rootKey: spell(given),
    useFlats,
    hint: DiagramHint.notes,
    hintCondition: DiagramHintCondition.matchInterval,
    rootHighlight: DiagramRootHighlight.all,
  });
  return {
    questionText: {
      text: texts => texts.pageLessonQuizWhichNote,
      mark: askedFret === 0 ? 'openDot' : 'dot',
    },
    example,
    choices: choices.map(([note, correct]) => {
      // The right choice keeps the frets of the question. A wrong note can be far from the given
      // fret, so one of the two may move by an octave.
      const [fret, other] = correct ? [givenFret, askedFret] : closestFrets(givenFret, note.fret(string));
      return {
        text: spell(note).symbol,
        correct,
        example: {
          ...example,
          frets: onString(fret, other),
          length: Math.max(5, Math.abs(fret - other) + 1),
          hintCondition: DiagramHintCondition.always,
        },
      };
    }),
    randomHash: `${string} ${givenFret} ${askedFret}`,
  };
});

/** Moves one of two frets up an octave (12 frets) if that brings them closer together: 11 and 1 → 11 and 13. */
function closestFrets(fret: number, other: number): [number, number] {
  // Exactly 6 frets apart stays as it is, because a move by 12 would leave them 6 apart again.
  if (fret - other > 6) return [fret, other + 12];
  if (other - fret > 6) return [fret + 12, other];
  return [fret, other];
}
