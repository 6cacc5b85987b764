/** Functions that choose the answers to a question about chords. */

import type { Text } from '../../blocks/text_blocks';
import type { ChordInversion } from '../../theory/chords/chord_inversion';
import type { SubChordType } from '../../theory/chords/chord_type';
import { keyName } from '../../theory/notes/key_name';
import { MusicNote } from '../../theory/notes/music_note';
import type { RandomInteger } from '../../utils/random';
import { setEquals } from '../../utils/sets';
import { shuffled } from '../../utils/shuffled';
import { pick } from '../draw';
import { QuizDifficulty } from '../quiz_difficulty';

const { easy, hard } = QuizDifficulty;

interface ChordOnKey {
  type: SubChordType;
  key: MusicNote;
}

/**
 * Returns answers with different chord types and the same root. For hard questions, half of the answers have another
 * root. Each root has the same name in all answers: A♭ and A♭min, not A♭ and G♯min.
 */
export function chordAnswers(
  types: Iterable<SubChordType>,
  right: ChordOnKey,
  { difficulty, preferFlat }: { difficulty: QuizDifficulty; preferFlat: boolean },
  draw: RandomInteger,
): (ChordOnKey & { correct: boolean })[] {
  const others = shuffled(
    [...types].filter(type => type !== right.type),
    draw,
  );
  const count = difficulty === easy ? 1 : difficulty === hard ? 2 : 3;
  const offered = [right.type, ...others.slice(0, count)];
  const notes = notesOf(right);
  // Leaves out roots on which an answer has the same notes as the right one: B♭dim7 is another name for Gdim7.
  const otherKey = pick(
    MusicNote.chromatic.filter(key => !offered.some(type => setEquals(notesOf({ type, key }), notes))),
    draw,
  );
  const keys = difficulty === hard ? [right.key, otherKey] : [right.key];
  const answers = keys.flatMap(key =>
    offered.map(type => ({
      type,
      key: keyName(key, offered, { preferFlat }),
      correct: type === right.type && key === right.key,
    })),
  );
  return shuffled(answers, draw);
}

const notesOf = ({ type, key }: ChordOnKey): ReadonlySet<MusicNote> =>
  new Set(Array.from(type.intervals, interval => interval.note(key)));

interface InvertedChord {
  type: SubChordType;
  inversion: ChordInversion;
}

/** Returns the possible answers to a question about the type and inversion of a chord. */
export function invertedChordAnswers(
  types: Iterable<SubChordType>,
  inversions: Iterable<ChordInversion>,
  right: InvertedChord,
  difficulty: QuizDifficulty,
  draw: RandomInteger,
): (InvertedChord & { correct: boolean })[] {
  const otherType = pick(
    [...types].filter(type => type !== right.type),
    draw,
  );
  const others = shuffled(
    [...inversions].filter(inversion => inversion !== right.inversion),
    draw,
  );
  const answers = [right.type, otherType].flatMap(type =>
    [right.inversion, ...others.slice(0, difficulty === hard ? 2 : 1)].map(inversion => ({
      type,
      inversion,
      correct: type === right.type && inversion === right.inversion,
    })),
  );
  return shuffled(answers, draw);
}

/** Returns the text of an answer with two lines: "Major" and "1st inversion". */
export const typeAndInversion =
  (type: SubChordType, inversion: ChordInversion): Text =>
  texts =>
    `${type.str(texts)}\n${inversion.subtitle(texts, MusicNote.c)}`;
