/*
 * Makes two kinds of quiz questions about open chords, one that plays a chord and one that shows
 * its diagram. Both pick an answer from `taught`, may swap the fingering of G major, and from then
 * on keep two values: the answer as it stands in the list, and the chord as it is heard or seen.
 */
import { type DiagramOptions, diagram } from '../../blocks/diagram_blocks';
import type { Text } from '../../blocks/text_blocks';
import { randomChoices, twoFourSix, twoUnlessHard } from '../../quizzes/choices';
import { coin, drawn, pick } from '../../quizzes/draw';
import { type QuestionMaker, sound } from '../../quizzes/question';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { readFrets } from '../../theory/neck/frets';
import { notesToMidi } from '../../theory/neck/midi_keys';
import type { RandomInteger } from '../../utils/random';
import {
  aMajor,
  aMinor,
  cMajor,
  cMinor,
  dMajor,
  dMinor,
  eMajor,
  eMinor,
  gMajor,
  gMajorBis,
  gMinor,
  type OpenChord,
} from './open_chords';

/**
 * gMajorBis is left out, or G major could be offered twice in one question. The position in this
 * list also serves as the `randomHash` of a question.
 */
const taught = [cMajor, aMajor, aMinor, gMajor, eMajor, eMinor, dMajor, dMinor];

const nameOf =
  ({ type, key }: OpenChord): Text =>
  texts =>
    type.title(texts, key);

/**
 * The options are spread last, so a root key among them would replace the chord's own.
 */
const shown = ({ frets, type, key }: OpenChord, options: DiagramOptions) =>
  diagram(frets, type.intervals, { rootKey: key, ...options });

/** Options for the chord diagrams that explain the answers of audio questions. */
const explanationOptions: DiagramOptions = { fretNumbers: false };

/** Replaces the fingering of G major by another common fingering in half of the questions. */
const withRandomFingering = (chord: OpenChord, draw: RandomInteger) =>
  chord === gMajor && coin(draw) ? gMajorBis : chord;

/** Plays an open chord and asks which chord it is. Easy questions only ask whether the chord is major or minor. */
export const audioOpenChordChoices: QuestionMaker = drawn((draw, difficulty) => {
  const answer = pick(taught, draw);
  // This can be gMajorBis, which is not in `taught`. The random choices and the hash therefore use
  // `answer`, and both fingerings of G major give the hash 3.
  const heard = withRandomFingering(answer, draw);
  const isEasy = difficulty === QuizDifficulty.easy;
  // Finds the major or minor chord on the root that was heard. `heard` comes first in the list, so
  // the matching type shows the fingering that was played, even for gMajorBis. cMinor and gMinor
  // are added because `taught` has just the major chord on C and G: after C major, the choice
  // "minor" shows cMinor.
  const ofType = (type: OpenChord['type']) =>
    [heard, ...taught, cMinor, gMinor].find(chord => chord.key === heard.key && chord.type === type);
  return {
    questionText: {
      text: texts => (isEasy ? texts.pageLessonQuizWhichChordType : texts.pageLessonQuizWhichChord),
    },
    example: sound(notesToMidi(readFrets(heard.frets)), { chord: true }),
    choices: isEasy
      ? [MajorChordType.maj, MinorChordType.min].map(type => ({
          text: texts => type.str(texts),
          correct: type === heard.type,
          example: shown(ofType(type) ?? heard, explanationOptions),
        }))
      : randomChoices(taught, answer, twoUnlessHard(difficulty), draw).map(([chord, correct]) => ({
          text: nameOf(chord),
          correct,
          example: shown(correct ? heard : chord, explanationOptions),
        })),
    randomHash: taught.indexOf(answer),
  };
});

/** Shows a diagram of an open chord and asks which chord it is. */
export const openChordChoices: QuestionMaker = drawn((draw, difficulty) => {
  const answer = pick(taught, draw);
  const seen = withRandomFingering(answer, draw);
  const look: DiagramOptions = { length: 6, showOpenStrings: true, hint: DiagramHint.none };
  // The diagram of the question gets `undefined` in place of the intervals, whereas the
  // explanations go through `shown`, which passes them. Both use `look`, so that question and
  // explanations have the same format.
  return {
    questionText: { text: texts => texts.pageLessonQuizWhichChord },
    example: diagram(seen.frets, undefined, { rootKey: seen.key, ...look }),
    choices: randomChoices(taught, answer, twoFourSix(difficulty), draw).map(([chord, correct]) => ({
      text: nameOf(chord),
      correct,
      example: shown(correct ? seen : chord, look),
    })),
    randomHash: taught.indexOf(answer),
  };
});
