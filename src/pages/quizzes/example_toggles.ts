import type { DiagramBlock } from '../../blocks/diagram_blocks';
import type { Formula } from '../../blocks/formula_blocks';
import type { Toggle } from '../../lessons/lesson_content';
import type { QuizExample } from '../../quizzes/question';

/** Returns the toggles for a quiz page: one for each display setting that changes how its examples look. */
export const exampleToggles = (...examples: QuizExample[]): Toggle[] =>
  (['rootHighlight', 'hints', 'orientation'] as const).filter(toggle =>
    examples.flatMap(example => (example.kind === 'box' ? example.blocks : example)).some(isAffected[toggle]),
  );

/** True if a display setting, such as the orientation of diagrams, changes how the picture in a question looks. */
const isAffected: Record<Toggle, (example: QuizExample) => boolean> = {
  rootHighlight: example =>
    example.kind === 'notes'
      ? example.boxes.some(({ look }) => look === 'root')
      : hasTones(example) && example.rootHighlight === undefined,
  hints: example => hasTones(example) && example.kind !== 'dropFormula' && example.hint === undefined,
  orientation: example => example.kind === 'diagram' && example.vertical === undefined,
};

const hasTones = (example: QuizExample): example is DiagramBlock | Formula =>
  example.kind === 'diagram' || /Formulas?$/.test(example.kind);
