import { chordFormula } from '../../blocks/formula_blocks';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { AlteredChordType, type SubChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { drawn, pick } from '../draw';
import type { QuestionMaker } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';
import { invertedChordAnswers, typeAndInversion } from './chord_answers';
import { chordFormulaChoices } from './chord_formula_choices';

const { easy, hard } = QuizDifficulty;
const inversions = [ChordInversion.root, ChordInversion.first, ChordInversion.second];

/** Shows the formula of a triad and asks for its inversion. Normal and hard questions also ask for its type. */
export const chordInversionFormulaChoices = (types: readonly SubChordType[]): QuestionMaker =>
  drawn((draw, difficulty) => {
    const right = { type: pick(types, draw), inversion: pick(inversions, draw) };
    const isEasy = difficulty === easy;
    // The tones of an augmented chord are evenly spaced, so learners need the marked root to find the inversion.
    const hidesRoot = difficulty === hard && right.type !== AlteredChordType.aug;
    const formula = (type: SubChordType, inversion: ChordInversion) =>
      chordFormula(type, {
        inversion,
        rootKey: MusicNote.a,
        hint: DiagramHint.intervals,
        rootHighlight: DiagramRootHighlight.all,
        padding: 8,
        label: '',
      });
    const answers = isEasy
      ? inversions.map(inversion => ({ ...right, inversion, correct: inversion === right.inversion }))
      : invertedChordAnswers(types, inversions, right, difficulty, draw);
    return {
      questionText: {
        text: texts =>
          isEasy ? texts.pageLessonQuizWhichInversionOf(right.type) : texts.pageLessonQuizWhichChordAndInv,
      },
      example: {
        ...formula(right.type, right.inversion),
        ...(!isEasy && { hint: DiagramHint.none }),
        ...(hidesRoot && { rootHighlight: DiagramRootHighlight.none }),
      },
      choices: answers.map(({ type, inversion, correct }) => ({
        text: isEasy ? texts => inversion.subtitle(texts, MusicNote.c) : typeAndInversion(type, inversion),
        correct,
        example: formula(type, inversion),
      })),
      randomHash: right.inversion.index,
    };
  });

/** Shows the formula of a triad and asks for its type. Normal and hard questions also ask for its inversion. */
export const triadFormulaChoices = (types: readonly SubChordType[]): QuestionMaker => {
  const askForType = chordFormulaChoices(types);
  const askForInversion = chordInversionFormulaChoices(types);
  return (seed, difficulty) => (difficulty === easy ? askForType : askForInversion)(seed, difficulty);
};
