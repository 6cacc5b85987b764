/*
 * Builds a multiple-choice question about a dot on the fretboard. It draws a string, a fret and
 * the answers, then chooses the frets that carry hint names and the section of the neck to show.
 * The answers reuse the question's diagram with note names switched on; a wrong answer moves the
 * dots to where its own note lies in that section.
 */
import { diagram } from '../../blocks/diagram_blocks';
import { randomChoices, twoIfEasy } from '../../quizzes/choices';
import { drawn, randomSpelling } from '../../quizzes/draw';
import type { QuestionMaker } from '../../quizzes/question';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramHintCondition, noteAt } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { lowestFretOf, strings } from '../../theory/neck/frets';
import { MusicNote } from '../../theory/notes/music_note';

const { easy, normal } = QuizDifficulty;
const { openString, lowest2String, never, always } = DiagramHintCondition;

/** Asks for the name of a note anywhere on the fretboard. Easy questions show the names of the open strings. */
export const fretboardNoteChoices: QuestionMaker = drawn((draw, difficulty) => {
  const asked = draw(6);
  // Fret 0 is not asked: easy questions use frets 1 to 5, the others 1 to 11.
  const fret = 1 + draw(difficulty === easy ? 5 : 11);
  const note = noteAt(asked, fret);
  const choices = randomChoices(MusicNote.chromatic, note, twoIfEasy(difficulty), draw);
  const spell = randomSpelling(draw);
  // At most one of these is true. Hints on the low strings 0 and 1 require the dot to be on
  // another string, because the named frets include the asked fret and would give the answer away.
  const named = {
    open: difficulty === easy,
    lowStrings: difficulty === normal && asked > 1,
  };
  // Goes back at most four frets and not below 0, so that five frets from here still include the
  // asked one: fret 7 gives a start from 3 to 7, fret 2 a start from 0 to 2.
  const firstNamed = fret - draw(Math.min(fret, 4) + 1);
  // A section that starts with the open strings gets a sixth fret. On easy, frets 0 to 5 then
  // reach the highest fret that can be asked.
  const length = named.open || (named.lowStrings && firstNamed === 0) ? 6 : 5;
  /** Returns the frets on a string at which the diagram shows note names as a hint. */
  const hintFrets = (string: number) => {
    if (named.open) return [0];
    return named.lowStrings && string < 2 ? Array.from({ length }, (_, index) => firstNamed + index) : [];
  };

  const frets = strings.map(string => [...hintFrets(string), ...(string === asked ? [fret] : [])]);
  const startFret = lowestFretOf(frets);
  // The root key follows the spelling drawn for the answers: if G♯ is spelt A♭, the diagram uses
  // flats too, so both show the same names.
  const example = diagram(frets, undefined, {
    rootKey: spell(MusicNote.gSharp) === MusicNote.aFlat ? MusicNote.aFlat : MusicNote.a,
    length,
    fretNumbers: true,
    hint: DiagramHint.notes,
    hintCondition: named.open ? openString : named.lowStrings ? lowest2String : never,
    rootHighlight: DiagramRootHighlight.none,
  });
  return {
    questionText: { text: texts => texts.pageLessonQuizWhichNote, mark: 'dot' },
    example,
    choices: choices.map(([choice, correct]) => {
      // A note recurs 12 frets higher on the same string. Only places inside the shown section are
      // kept: with frets 7 to 11, a lowest fret of 9 stays and 21 is dropped.
      const placesOn = (string: number) => {
        const lowest = choice.fret(string);
        return [lowest, lowest + 12].filter(fret => fret >= startFret && fret < startFret + length);
      };
      return {
        text: spell(choice).symbol,
        correct,
        example: {
          ...example,
          startFret,
          hintCondition: always,
          frets: correct
            ? frets
            : strings.map(string =>
                named.lowStrings && string < 2
                  ? hintFrets(string)
                  : [...new Set([...hintFrets(string), ...placesOn(string)])],
              ),
        },
      };
    }),
    randomHash: `${asked} ${fret}`,
  };
});
