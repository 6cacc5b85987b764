import { arpeggioFormula, nestedTones } from '../../blocks/arpeggio_blocks';
import type { SubChordType } from '../../theory/chords/chord_type';
import { nestedType } from '../../theory/chords/nested_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { keyName } from '../../theory/notes/key_name';
import { MusicNote } from '../../theory/notes/music_note';
import { shuffled } from '../../utils/shuffled';
import { coin, drawn, pick } from '../draw';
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
    const preferFlat = coin(draw);
    const nameOf = (key: MusicNote, type: SubChordType) => keyName(key, [type], { preferFlat });
    const key = pick(
      MusicNote.chromatic.filter(key => hasUsualRoot({ small: right, rootKey: nameOf(key, large) })),
      draw,
    );
    // Musical keys for more wrong answers: one semitone above and below the right key. The third key, a whole tone away
    // from the right key, is used only if the others give too few answers.
    const neighbours = (coin(draw) ? [1, -1, 2] : [-1, 1, -2]).map(step =>
      MusicNote.aboveA(key.realIndex + step),
    );
    const shownKey = nameOf(key, large);
    const notes = Array.from(large.intervals, interval => interval.note(key));
    /** True if a smaller arpeggio is a wrong answer, because one of its notes isn't in the larger arpeggio. */
    const isWrong = ({ small, rootKey }: NestedOnKey) =>
      small.intervals.some(interval => !notes.includes(interval.note(rootKey)));
    const answersOn = (onKey: MusicNote, all: readonly Nested[]) =>
      all
        .map(small => ({ small, rootKey: onKey === key ? shownKey : nameOf(onKey, small.type) }))
        .filter(
          answer => (answer.small === right && onKey === key) || (isWrong(answer) && hasUsualRoot(answer)),
        );

    const count = difficulty === hard ? 3 : 2;
    const others = shuffled(nested, draw);
    const answers = compatible(answersOn(key, [right, ...others])).slice(0, count);
    const twins = neighbours.flatMap(onKey =>
      answersOn(onKey, [...answers.map(({ small }) => small), ...others]),
    );
    const offered = compatible([...answers, ...twins]).slice(0, difficulty === easy ? 2 : 2 * count);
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
        text: `${rootOf(answer).name}${answer.small.ext}`,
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
  /** Root of the large arpeggio that contains the small arpeggio: A for C♯min in Amaj7. */
  rootKey: MusicNote;
}

/** Returns the root of the small arpeggio, as a note and with its correct name. */
const rootOf = ({ small: { intervals }, rootKey }: NestedOnKey) => ({
  note: intervals[0]?.note(rootKey),
  name: intervals[0]?.theoreticalNoteName(rootKey),
});

/**
 * False for roots such as C♭ and B𝄫. Such roots would occur mostly in wrong answers, so learners could recognise wrong
 * answers without knowing the notes.
 */
const hasUsualRoot = (answer: NestedOnKey): boolean => !/𝄪|𝄫|[BE]♯|[CF]♭/u.test(rootOf(answer).name ?? '');

/** True if two answers are the same chord, or if they have the same root under two names, such as G♯min and A♭. */
const clash = (one: NestedOnKey, other: NestedOnKey): boolean => {
  const { note, name } = rootOf(other);
  const root = rootOf(one);
  return (
    (note === root.note && (name !== root.name || one.small.ext === other.small.ext)) ||
    (note === one.rootKey.source && name !== one.rootKey.symbol)
  );
};

/** Removes answers that clash with an earlier answer. */
function compatible(answers: readonly NestedOnKey[]): NestedOnKey[] {
  const kept: NestedOnKey[] = [];
  for (const answer of answers)
    if (!kept.some(earlier => clash(earlier, answer) || clash(answer, earlier))) kept.push(answer);
  return kept;
}
