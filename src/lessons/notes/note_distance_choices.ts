/*
 * Builds a multiple-choice question about moving up or down from a note. Direction, step size,
 * number of steps and starting note are drawn first and determine the target; `nearbyNotes` then
 * supplies the candidates around it. One drawn spelling applies to the question, the answers and
 * their explanations, so sharps and flats are not mixed.
 */
import { intervalFormula } from '../../blocks/formula_blocks';
import { randomChoices, twoIfEasy } from '../../quizzes/choices';
import { coin, drawn, pick, spelling } from '../../quizzes/draw';
import { type QuestionMaker, words } from '../../quizzes/question';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { modulo } from '../../utils/modulo';
import { nearbyNotes } from './nearby_notes';

const { easy, hard } = QuizDifficulty;

/** Asks which note is a certain number of semitones or whole tones above or below a given note. */
export const noteDistanceChoices: QuestionMaker = drawn((draw, difficulty) => {
  const direction = coin(draw) ? 1 : -1;
  const size = coin(draw) ? 2 : 1;
  // Dividing by the step size limits the distance in semitones. Hard questions reach an octave, as
  // 1 to 12 semitones or 1 to 6 whole tones; normal ones reach 4 semitones, as 1 to 4 semitones or
  // 1 or 2 whole tones.
  const count = difficulty === easy ? 1 : 1 + draw((difficulty === hard ? 12 : 4) / size);
  const given = pick(MusicNote.chromatic, draw);
  const target = MusicNote.aboveA(given.realIndex + direction * count * size);
  // The given note is left out of the candidates unless it is the target itself, which happens at
  // a distance of 12 semitones.
  const candidates = nearbyNotes(target, { given, difficulty });
  const choices = randomChoices(candidates, target, twoIfEasy(difficulty), draw);
  const useFlats = coin(draw);
  const spell = spelling(useFlats);

  const explain = (note: MusicNote, correct: boolean) => {
    // If the answer is the given note itself, the distance is an octave: 12 semitones instead of 0.
    const semitones = modulo(direction * (note.realIndex - given.realIndex), 12) || 12;
    // The list is indexed by semitones upwards, so a downward distance is looked up by its
    // complement and marked as inverted: 3 semitones down uses index 9, and an octave down uses
    // index 0.
    return intervalFormula(
      ChordInterval.values[direction > 0 ? semitones : 12 - semitones] as ChordInterval,
      {
        rootKey: spell(given),
        inverted: direction < 0,
        hint: DiagramHint.notes,
        rootHighlight: DiagramRootHighlight.none,
        useFlats,
        correct,
      },
    );
  };
  return {
    questionText: {
      text: texts => texts.lessonNoteNamesQuizWhichNote,
      subtitle: texts => texts.lessonNoteNamesQuizStepsCount(count, size - 1, direction > 0 ? 1 : 0),
    },
    example: words(spell(given).symbol),
    choices: choices.map(([note, correct]) => ({
      text: spell(note).symbol,
      correct,
      example: explain(note, correct),
    })),
    randomHash: `${given.symbol} ${direction * count} ${size}`,
  };
});
