/*
 * Builds questions that show a chord formula and offer chord names, sometimes with "Other" as the
 * last answer. The draws first settle the chord and whether the formula has notes in a random key
 * or is in A. The number of answers and the need for "Other" then decide how many types fit.
 */
import { chordFormula } from '../../blocks/formula_blocks';
import type { SubChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { randomKey } from '../../theory/neck/drone_notes';
import { keyName } from '../../theory/notes/key_name';
import { MusicNote } from '../../theory/notes/music_note';
import { shuffled } from '../../utils/shuffled';
import { twoFourSix } from '../choices';
import { coin, drawn, pick } from '../draw';
import type { QuestionMaker, QuizQuestionChoice } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';

/**
 * Shows the formula of a chord and asks for its type or its full name. If the chord isn't one of the `offered` types,
 * the right answer is "Other".
 */
export const chordFormulaChoices = (
  shown: readonly SubChordType[],
  offered: readonly SubChordType[] = shown,
  { hideIntervals = false }: { hideIntervals?: boolean } = {},
): QuestionMaker =>
  drawn((draw, difficulty) => {
    // Half of the questions take the answer from the offered types, the rest from all shown ones.
    // With three shown and two offered types, "Other" is right in 1/2 × 1/3 = 1/6 of the
    // questions. At least one shown type must be offered, or `pick` can throw.
    const isAmongOffered = coin(draw);
    const answer = pick(
      shown.filter(type => !isAmongOffered || offered.includes(type)),
      draw,
    );
    const isInKey = coin(draw);
    const pitch = isInKey ? randomKey(draw) : MusicNote.a;
    const preferFlat = isInKey && coin(draw);
    const isOffered = offered.includes(answer);
    // Includes "Other": a hard question with it has at most five types.
    const count = twoFourSix(difficulty);
    // "Other" is required if it is right or if there are too few types. Otherwise a coin adds it
    // as a wrong answer, but only if some shown types aren't offered, so its presence doesn't
    // reveal that it is right.
    const hasOther = !isOffered || offered.length < count || (offered.length < shown.length && coin(draw));

    // Shuffled before the split by degree, since filtering keeps the order and so both groups stay
    // random.
    const others = shuffled(offered, draw).filter(type => type !== answer);
    const isSimilar = (type: SubChordType) => topDegree(type) === topDegree(answer);
    // Wrong answers with the same highest degree as the right answer come first, because they look similar.
    const types = [
      ...(isOffered ? [answer] : []),
      ...others.filter(isSimilar),
      ...others.filter(type => !isSimilar(type)),
    ].slice(0, hasOther ? count - 1 : count);

    // Includes the answer even if it isn't offered, because its formula is shown with the same
    // root.
    const rootKey = keyName(pitch, [answer, ...types], { preferFlat });
    const formula = (type: SubChordType, showIntervals: boolean) =>
      chordFormula(type, {
        rootKey,
        hint: isInKey
          ? DiagramHint.notes
          : showIntervals && !hideIntervals
            ? DiagramHint.intervals
            : DiagramHint.none,
        padding: 8,
        label: '',
      });
    const other: QuizQuestionChoice = { text: texts => texts.pageLessonQuizOtherChord, correct: !isOffered };
    return {
      questionText: {
        text: texts => (isInKey ? texts.pageLessonQuizWhichChord : texts.pageLessonQuizWhichChordType),
      },
      example: formula(answer, difficulty === QuizDifficulty.easy),
      choices: [
        ...shuffled(types, draw).map(
          (type): QuizQuestionChoice => ({
            text: texts => (isInKey ? type.title(texts, rootKey) : type.str(texts)),
            correct: type === answer,
            example: formula(type, true),
          }),
        ),
        ...(hasOther ? [other] : []),
      ],
      randomHash: shown.indexOf(answer),
    };
  });

/**
 * Takes the last interval as the highest, so it relies on intervals in ascending order.
 */
const topDegree = ({ intervals }: SubChordType) => [...intervals].at(-1)?.degree;
