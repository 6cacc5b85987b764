/*
 * Builds question makers that play an interval and ask for its name. One maker plays it over a
 * drone, the other as two notes on the fretboard, and a third chooses between these two. Both draw
 * a root and an answer first, then wrong answers from the same list of intervals. All randomness
 * comes from `draw`, so changing the order of the draws changes which question a seed gives.
 */
import { intervalDrone } from '../../blocks/sound_blocks';
import { randomKey } from '../../theory/neck/drone_notes';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { keyName } from '../../theory/notes/key_name';
import { MusicNote } from '../../theory/notes/music_note';
import { randomChoices, twoUnlessHard } from '../choices';
import { coin, drawn, oneOf, pick } from '../draw';
import { type QuestionMaker, sound } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';
import { type IntervalPlace, intervalDiagram, intervalMidiNotes } from './played_interval';

const { easy } = QuizDifficulty;

interface Options {
  /** True if the interval is played downwards from the root. */
  inverted?: boolean;
}

/** Plays an interval and asks for its name. The interval is played over a drone or as two notes. */
export const audioIntervalChoices = (
  intervals: readonly ChordInterval[],
  options: Options = {},
): QuestionMaker =>
  oneOf(audioRealIntervalChoices(intervals, options), audioDroneIntervalChoices(intervals, options));

export const audioDroneIntervalChoices = (
  intervals: readonly ChordInterval[],
  { inverted = false }: Options = {},
): QuestionMaker =>
  drawn((draw, difficulty) => {
    const rootKey = randomKey(draw);
    const answer = pick(intervals, draw);
    // Above the easy level, the shift is -1, 0 or 1 octaves, but only -1 or 0 if inverted.
    const octaveShift = difficulty === easy ? 0 : draw(inverted ? 2 : 3) - 1;
    // The question and all choices share the root, octave shift and direction, so learners hear
    // only the interval change.
    const play = (interval: ChordInterval) => intervalDrone(interval, { rootKey, octaveShift, inverted });
    return {
      questionText: { text: texts => texts.pageLessonQuizWhichIntervalDrone },
      example: play(answer),
      choices: randomChoices(intervals, answer, twoUnlessHard(difficulty), draw).map(
        ([interval, correct]) => ({ text: interval.symbol, correct, example: play(interval) }),
      ),
      randomHash: `${answer.symbol} ${octaveShift}`,
    };
  });

export const audioRealIntervalChoices = (
  intervals: readonly ChordInterval[],
  { inverted = false }: Options = {},
): QuestionMaker =>
  drawn((draw, difficulty) => {
    // The root is on strings 0 to 2, or 3 to 5 if inverted, which leaves strings for the second
    // note on the side where `intervalDiagram` looks for it.
    const string = draw(3) + (inverted ? 3 : 0);
    const key = pick(
      MusicNote.chromatic.filter(key => inverted || key.fret(string) >= 5),
      draw,
    );
    const fret = key.fret(string);
    // An inverted interval can reach 24 semitones below the root. String 4 is MIDI key 59 when
    // open, so at fret 5 the lowest note is 64 - 24 = 40, exactly the open low E string. Lower
    // frets would leave the neck.
    const hasRoom = inverted ? string === 5 || (string === 4 && fret >= 5) : string < 2;
    const octave = difficulty !== easy && hasRoom && coin(draw) ? 1 : 0;
    const place: IntervalPlace = { key, string, octave, inverted };
    const answer = pick(intervals, draw);
    const choices = randomChoices(intervals, answer, twoUnlessHard(difficulty), draw);
    // The key name depends on all offered intervals, so the choices must be drawn before it. All
    // diagrams then share this one name.
    const rootKey = keyName(key, [{ intervals: choices.map(([interval]) => interval) }]);
    return {
      questionText: {
        text: texts =>
          inverted ? texts.pageLessonQuizWhichInvertedInterval : texts.pageLessonQuizWhichInterval,
      },
      example: sound(intervalMidiNotes(answer, place), { chord: true, milliseconds: 200 }),
      choices: choices.map(([interval, correct]) => ({
        text: interval.symbol,
        correct,
        example: intervalDiagram(interval, { ...place, key: rootKey }),
      })),
      randomHash: answer.realIndex,
    };
  });
