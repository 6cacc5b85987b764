import { diagram } from '../../blocks/diagram_blocks';
import type { SubChordType } from '../../theory/chords/chord_type';
import { randomKey } from '../../theory/neck/drone_notes';
import { allNotesToMidiBasic } from '../../theory/neck/midi_keys';
import { keyName } from '../../theory/notes/key_name';
import { shuffled } from '../../utils/shuffled';
import { randomChoices, twoIfEasy } from '../choices';
import { coin, drawn, pick } from '../draw';
import { type QuestionMaker, sound } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';
import { arpeggioShape, positions } from './arpeggio_shape';

const { easy, hard } = QuizDifficulty;

/** Plays an arpeggio and asks for its type. */
export const audioArpeggioChoices = (
  types: readonly SubChordType[],
  { caged = true }: { caged?: boolean } = {},
): QuestionMaker =>
  drawn((draw, difficulty) => {
    const answer = pick(types, draw);
    const key = randomKey(draw);
    const isHard = difficulty === hard;
    const system =
      difficulty === easy ? positions.oneOctave : caged && !isHard ? positions.caged : positions.twoOctaves;
    const position = pick(system, draw);
    const keysOf = (type: SubChordType) => allNotesToMidiBasic(arpeggioShape(type, key, position).frets);

    const upwards = keysOf(answer).map((_, index) => index);
    const order = isHard ? shuffled(upwards, draw) : coin(draw) ? upwards.toReversed() : upwards;
    /** Plays the arpeggio of an answer, with its notes in the same order as in the question. */
    const play = (type: SubChordType) => {
      const keys = keysOf(type);
      const place = (index: number) =>
        Math.min(Math.round((index / order.length) * keys.length), keys.length - 1);
      return sound(
        order.map(index => keys[place(index)] as number),
        { drone: key },
      );
    };
    const choices = randomChoices(types, answer, twoIfEasy(difficulty), draw);
    const offered = choices.map(([type]) => type);
    const show = (type: SubChordType) => {
      const { frets, length } = arpeggioShape(type, key, position);
      return diagram(frets, type.intervals, {
        rootKey: keyName(key, offered),
        length,
        fretNumbers: false,
      });
    };
    return {
      questionText: { text: texts => texts.pageLessonQuizWhichArpeggioType },
      example: play(answer),
      choices: choices.map(([type, correct]) => ({
        text: texts => type.str(texts),
        correct,
        example: isHard ? play(type) : show(type),
      })),
      randomHash: play(answer).midiKeys.reduce((sum, key) => sum + key, 0),
    };
  });
