import { scaleFormula } from '../../blocks/formula_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { randomKey } from '../../theory/neck/drone_notes';
import { keyName } from '../../theory/notes/key_name';
import { MusicNote } from '../../theory/notes/music_note';
import { PentatonicScale, type SubScaleType } from '../../theory/scales/scale_type';
import { randomChoices, twoIfEasy } from '../choices';
import { coin, drawn, pick } from '../draw';
import type { QuestionMaker, QuizQuestionChoice } from '../question';

/**
 * Shows the formula of a pentatonic scale and asks for its name. If the scale isn't one of the given `scales`, the
 * right answer is "Other".
 */
export const scaleFormulaChoices = (scales: readonly SubScaleType[]): QuestionMaker =>
  drawn((draw, difficulty) => {
    const isAmongChoices = coin(draw);
    const answer = pick(
      PentatonicScale.values.filter(scale => !isAmongChoices || scales.includes(scale)),
      draw,
    );
    const key = coin(draw)
      ? keyName(randomKey(draw), [answer, ...scales], { preferFlat: coin(draw) })
      : undefined;
    const isOffered = scales.includes(answer);
    const count = twoIfEasy(difficulty);
    const hasOther = !isOffered || scales.length < count || coin(draw);
    const formula = (scale: SubScaleType) =>
      scaleFormula(scale, {
        rootKey: key ?? MusicNote.a,
        hint: key ? DiagramHint.notes : DiagramHint.none,
        padding: 8,
        label: '',
      });
    const other: QuizQuestionChoice = { text: texts => texts.pageLessonQuizOtherScale, correct: !isOffered };
    return {
      questionText: { text: texts => texts.pageLessonQuizWhichScale },
      example: formula(answer),
      choices: [
        ...randomChoices(scales, isOffered ? answer : undefined, hasOther ? count - 1 : count, draw).map(
          ([scale, correct]): QuizQuestionChoice => ({
            text: texts => (key ? scale.title(texts, key) : scale.str(texts)),
            correct,
            example: formula(scale),
          }),
        ),
        ...(hasOther ? [other] : []),
      ],
      randomHash: answer.index,
    };
  });
