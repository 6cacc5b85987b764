/*
 * Builds questions that show a chord without labels and offer chord names, each with a labeled
 * diagram of a nearby voicing. A type, a key and a voicing are drawn first, then `chordAnswers`
 * supplies the wrong types and, in hard questions, a second root.
 */
import { diagram } from '../../blocks/diagram_blocks';
import type { TypedChordVoicing } from '../../theory/chords/chord_voicing';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { randomKey } from '../../theory/neck/drone_notes';
import { coin, drawn, pick } from '../draw';
import type { QuestionMaker } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';
import { chordAnswers } from './chord_answers';
import { nearestVoicing } from './nearest_voicing';

const { hard } = QuizDifficulty;

/** Shows a chord on the fretboard and asks for its type. Hard questions also ask for its root. */
export const chordChoices = (voicings: readonly TypedChordVoicing[]): QuestionMaker => {
  // Needs at least one voicing: `pick` throws when a question is made from an empty list.
  const types = new Set(voicings.map(({ subChordType }) => subChordType));
  return drawn((draw, difficulty) => {
    const type = pick([...types], draw);
    const key = randomKey(draw);
    const voicing = pick(
      voicings.filter(({ subChordType }) => subChordType === type),
      draw,
    );
    // Drawn at every difficulty, so the later draws for a seed don't depend on whether the
    // question is hard.
    const preferFlat = coin(draw);
    const isHard = difficulty === hard;
    // Has no intervals or hint, which would give the answer away. The answers copy this diagram
    // and replace its frets, intervals, root and hint.
    const example = diagram(voicing.translated(key).shownNotes, undefined, {
      rootKey: key,
      length: 6,
      showOpenStrings: true,
      hint: DiagramHint.none,
      ...(isHard && { fretNumbers: false }),
    });
    return {
      questionText: {
        text: texts => (isHard ? texts.pageLessonQuizWhichChord : texts.pageLessonQuizWhichChordType),
      },
      example,
      choices: chordAnswers(types, { type, key }, { difficulty, preferFlat }, draw).map(
        ({ type, key, correct }) => ({
          // `type` and `key` are those of the answer here, not of the question. In hard questions,
          // `key` can be the other root, and the diagram moves there too.
          text: texts => (isHard ? type.title(texts, key) : type.str(texts)),
          correct,
          example: {
            ...example,
            frets: nearestVoicing(voicings, voicing, { type }).translated(key).shownNotes,
            intervals: type.intervals,
            rootKey: key,
            hint: isHard ? DiagramHint.notes : DiagramHint.intervals,
          },
        }),
      ),
      randomHash: `${type.ext} ${voicing.frets}`,
    };
  });
};
