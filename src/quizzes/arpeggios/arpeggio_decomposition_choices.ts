import { nestedTones, spelled } from '../../blocks/arpeggio_blocks';
import type { SubChordType } from '../../theory/chords/chord_type';
import { nestedType } from '../../theory/chords/nested_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { randomKey } from '../../theory/neck/drone_notes';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { shuffled } from '../../utils/shuffled';
import { coin, drawn, pick, randomSpelling } from '../draw';
import { type QuestionMaker, words } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';

const { easy, hard } = QuizDifficulty;

/** Asks which smaller arpeggio is a part of a larger one. */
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
    const spelling = randomSpelling(draw);
    const notes = Array.from(large.intervals, interval => interval.note(key));
    /** What lies within the large arpeggio is no wrong answer, wherever it comes from. */
    const isWrong = ({ intervals }: Nested, onKey: MusicNote) =>
      intervals.some(interval => !notes.includes(interval.note(onKey)));
    const answersOn = (onKey: MusicNote, all: readonly Nested[]) =>
      all
        .filter(small => (small === right && onKey === key) || isWrong(small, onKey))
        .map(small => ({ small, onKey: spelling(onKey), name: nameOf(small, spelling(onKey)) }));

    const count = difficulty === hard ? 3 : 2;
    const others = shuffled(nested, draw);
    const answers = unlike(answersOn(key, [right, ...others])).slice(0, count);
    const twins = answersOn(neighbour, [...answers.map(({ small }) => small), ...others]);
    const offered = unlike([...answers, ...twins]).slice(0, difficulty === easy ? 2 : 2 * count);
    return {
      questionText: { text: texts => texts.lessonArpeggioDecompositionQuiz },
      example:
        difficulty === hard
          ? words(spelling(key).symbol + large.ext)
          : {
              ...spelled(large),
              rootKey: spelling(key),
              hint: DiagramHint.none,
              rootHint: DiagramHint.notes,
              shortName: true,
            },
      choices: shuffled(offered, draw).map(({ small, onKey, name }) => ({
        text: name,
        correct: name === answers[0]?.name,
        example: {
          ...spelled(small.type, small.tone),
          rootKey: onKey,
          shortName: true,
          isQuizExplanation: true,
          padding: 8,
        },
      })),
      randomHash: `${large.ext} ${spelling(key)}`,
    };
  });
};

/** The arpeggio that the tones of a larger one form from this tone upwards. */
interface Nested {
  type: SubChordType;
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

const nameOf = ({ intervals, ext }: Nested, key: MusicNote) =>
  `${intervals[0]?.theoreticalNoteName(key)}${ext}`;

/** The first of each name: large arpeggios may share a smaller one. */
const unlike = <Answer extends { name: string }>(answers: readonly Answer[]): Answer[] =>
  answers.filter(({ name }, index) => answers.findIndex(other => other.name === name) === index);
