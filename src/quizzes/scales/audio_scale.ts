import { randomKey, type ScaleStep, scaleNotes } from '../../theory/neck/drone_notes';
import { noteToMidi } from '../../theory/neck/midi_keys';
import type { SubScaleType } from '../../theory/scales/scale_type';
import { shuffled } from '../../utils/shuffled';
import { randomChoices, twoUnlessHard } from '../choices';
import { coin, drawn, pick } from '../draw';
import { type QuestionMaker, sound } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';
import { modeFullName } from './mode_names';

const { easy, hard } = QuizDifficulty;
/** Lowest MIDI key for the root of a scale in hard questions, where notes can be an octave below the root. */
const lowestHardStart = 52;

/** Plays a scale over a drone and asks for its name. */
export const audioScaleChoices = (
  scales: readonly SubScaleType[],
  { isMode = false }: { isMode?: boolean } = {},
): QuestionMaker =>
  drawn((draw, difficulty) => {
    const sizes = scales.map(({ intervals }) => intervals.size);
    const length = Math.max(...sizes) + 1;
    const drone = randomKey(draw);
    const answer = pick(scales, draw);
    const upwards = Array.from(
      { length },
      (_, degree): ScaleStep => [degree, difficulty === hard && coin(draw)],
    );
    const isInOrder = difficulty === easy && sizes.every(size => size === length - 1);
    const steps = !isInOrder ? shuffled(upwards, draw) : coin(draw) ? upwards : upwards.toReversed();
    const lowest = noteToMidi(drone, { string: draw(6) });
    const start = difficulty === hard && lowest < lowestHardStart ? lowest + 12 : lowest;
    const play = (scale: SubScaleType) =>
      sound(scaleNotes(scale, steps, start), { chord: true, milliseconds: 200, drone });
    return {
      questionText: {
        text: texts => (isMode ? texts.pageLessonQuizWhichMode : texts.pageLessonQuizWhichScale),
      },
      example: play(answer),
      choices: randomChoices(scales, answer, twoUnlessHard(difficulty), draw).map(([scale, correct]) => ({
        text: isMode ? modeFullName(scale) : texts => scale.str(texts),
        correct,
        example: play(scale),
      })),
      randomHash: start,
    };
  });
