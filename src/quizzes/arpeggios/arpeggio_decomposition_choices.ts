import { arpeggioFormula, nestedTones } from '../../blocks/arpeggio_blocks';
import type { SubChordType } from '../../theory/chords/chord_type';
import { nestedType } from '../../theory/chords/nested_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { randomKey } from '../../theory/neck/drone_notes';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { shuffled } from '../../utils/shuffled';
import { coin, drawn, pick, randomKeyNames } from '../draw';
import { type QuestionMaker, words } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';

const { easy, hard } = QuizDifficulty;

/** Asks which smaller arpeggio is part of a larger one: Cmaj7 contains Emin. */
export const arpeggioDecompositionChoices = (types: readonly SubChordType[]): QuestionMaker => {
  const nested = types.flatMap(nestedIn);
  const largeTypes = [...new Set(nested.map(({ type }) => type))];
  return drawn((draw, difficulty) => {
    const large = pick(largeTypes, draw);
    const right = pick(
      nested.filter(({ type }) => type === large),
      draw,
    );
    const key = randomKey(draw);
    const neighbour = MusicNote.aboveA(key.realIndex + (coin(draw) ? 1 : -1));
    const nameKey = randomKeyNames(draw);
    const shownKey = nameKey(key, large);
    const notes = Array.from(large.intervals, interval => interval.note(key));
    /** True if a smaller arpeggio is a wrong answer, because one of its notes isn't in the larger arpeggio. */
    const isWrong = ({ intervals }: Nested, onKey: MusicNote) =>
      intervals.some(interval => !notes.includes(interval.note(onKey)));
    const answersOn = (onKey: MusicNote, all: readonly Nested[]) =>
      all
        .filter(small => (small === right && onKey === key) || isWrong(small, onKey))
        .map(small => ({ small, rootKey: nameKey(onKey, small.type) }));

    const count = difficulty === hard ? 3 : 2;
    const others = shuffled(nested, draw);
    const answers = withoutRepeats(answersOn(key, [right, ...others])).slice(0, count);
    const twins = answersOn(neighbour, [...answers.map(({ small }) => small), ...others]);
    const offered = withoutRepeats([...answers, ...twins]).slice(0, difficulty === easy ? 2 : 2 * count);
    return {
      questionText: { text: texts => texts.lessonArpeggioDecompositionQuiz },
      example:
        difficulty === hard
          ? words(shownKey.symbol + large.ext)
          : {
              ...arpeggioFormula(large),
              rootKey: shownKey,
              hint: DiagramHint.none,
              rootHint: DiagramHint.notes,
              shortName: true,
            },
      choices: shuffled(offered, draw).map(answer => ({
        text: nameOf(answer),
        correct: answer === answers[0],
        example: {
          ...arpeggioFormula(answer.small.type, answer.small.tone),
          rootKey: answer.rootKey,
          shortName: true,
          isQuizExplanation: true,
          padding: 8,
        },
      })),
      randomHash: `${large.ext} ${shownKey}`,
    };
  });
};

/** Smaller arpeggio that is part of a larger arpeggio, such as Emin in Cmaj7. */
interface Nested {
  /** Type of the larger arpeggio: maj7 for Emin in Cmaj7. */
  type: SubChordType;
  /** Index of the smaller arpeggio's root in the larger arpeggio: 1 for Emin in Cmaj7 (C, E, G, B). */
  tone: number;
  intervals: readonly ChordInterval[];
  ext: string;
}

const nestedIn = (type: SubChordType): Nested[] =>
  nestedTones(type).map(tone => ({
    type,
    tone,
    intervals: [...type.intervals].slice(tone),
    ext: nestedType(type, tone)?.ext ?? '',
  }));

interface NestedOnKey {
  small: Nested;
  /** Root of the large arpeggio that contains the small arpeggio: C for Emin in Cmaj7. */
  rootKey: MusicNote;
}

const nameOf = ({ small: { intervals, ext }, rootKey }: NestedOnKey) =>
  `${intervals[0]?.theoreticalNoteName(rootKey)}${ext}`;

/** Removes repeated answers. They occur if several large arpeggios contain the same small arpeggio. */
const withoutRepeats = (answers: readonly NestedOnKey[]): NestedOnKey[] => {
  const sounds = answers.map(
    ({ small: { intervals, ext }, rootKey }) => `${intervals[0]?.note(rootKey)} ${ext}`,
  );
  return answers.filter((_, index) => sounds.indexOf(sounds[index] as string) === index);
};
