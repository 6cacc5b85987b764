import { nestedTones, spelled } from '../../lessons/arpeggios/arpeggio_blocks';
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

    const others = shuffled(nested, draw);
    const count = difficulty === hard ? 3 : 2;
    const onKey = unlike([right, ...others.filter(small => isWrong(small, key))]).slice(0, count);
    const onNeighbour = unlike([...onKey, ...others]).filter(small => isWrong(small, neighbour));
    const answers = [
      ...onKey.map(small => ({ small, onKey: spelling(key), correct: small === right })),
      ...onNeighbour.map(small => ({ small, onKey: spelling(neighbour), correct: false })),
    ].slice(0, difficulty === easy ? 2 : 2 * count);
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
      choices: shuffled(answers, draw).map(({ small, onKey, correct }) => ({
        text: nameOf(small, onKey),
        correct,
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

/** Large arpeggios may share smaller ones: the first of each. */
const unlike = (all: readonly Nested[]): Nested[] => {
  const names = all.map(nested => nameOf(nested, MusicNote.a));
  return all.filter((nested, index) => names.indexOf(nameOf(nested, MusicNote.a)) === index);
};
