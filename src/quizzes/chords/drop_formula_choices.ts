/*
 * Builds questions that show the formula of a drop voicing and offer inversions as answers. The
 * question and its answers share one formula, from which normal and hard questions remove labels.
 */
import type { DropFormula } from '../../blocks/formula_blocks';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import type { SubChordType } from '../../theory/chords/chord_type';
import { droppedIntervals } from '../../theory/chords/dropped_intervals';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { randomChoices, twoUnlessHard } from '../choices';
import { drawn, pick } from '../draw';
import type { QuestionMaker } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';

const { easy, hard } = QuizDifficulty;
const { root } = ChordInterval;
/**
 * Four inversions are also the most that a question offers, so hard questions list all of them.
 */
const inversions = ChordInversion.values.slice(0, 4);

/**
 * Shows the formula of a drop voicing and asks for its inversion. In normal and hard questions, only one tone has a
 * label.
 */
export const dropFormulaChoices = (types: readonly SubChordType[], drop: 2 | 3): QuestionMaker =>
  drawn((draw, difficulty) => {
    const type = pick(types, draw);
    const answer = pick(inversions, draw);
    // The answers use this formula unchanged, so they show all labels even if the question hides
    // them.
    const formula = (inversion: ChordInversion): DropFormula => ({
      kind: 'dropFormula',
      type,
      inversion,
      drop,
      rootHighlight: DiagramRootHighlight.all,
      label: '',
    });
    // Drops the first interval, so that a hard question never labels it.
    const [, ...upperVoices] = droppedIntervals(type, answer, drop).intervals;
    // Normal questions label the root. Hard ones label another upper voice and also lose the root
    // highlight, so learners have to work out the root from that tone.
    const named =
      difficulty === hard
        ? pick(
            upperVoices.filter(interval => interval !== root),
            draw,
          )
        : root;
    return {
      questionText: {
        text: texts => texts.pageLessonQuizWhichDropInversionOf(type, drop),
      },
      example: {
        ...formula(answer),
        ...(difficulty !== easy && { shownIntervals: new Set([named]) }),
        ...(difficulty === hard && { rootHighlight: DiagramRootHighlight.none }),
      },
      choices: randomChoices(inversions, answer, twoUnlessHard(difficulty), draw).map(
        ([inversion, correct]) => ({
          text: texts => inversion.str(texts),
          correct,
          example: formula(inversion),
        }),
      ),
      randomHash: answer.index,
    };
  });
