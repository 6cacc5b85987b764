import { diagram } from '../../blocks/diagram_blocks';
import type { SubChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { randomKey } from '../../theory/neck/drone_notes';
import type { MusicNote } from '../../theory/notes/music_note';
import { chordAnswers } from '../chords/chord_answers';
import { coin, drawn, pick } from '../draw';
import type { QuestionMaker } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';
import { arpeggioShape, positions } from './arpeggio_shape';

const { easy, hard } = QuizDifficulty;
const { first, middle, last, all } = DiagramRootHighlight;
const { oneOctave, twoOctaves, caged: cagedPositions } = positions;

/** Shows an arpeggio on the fretboard and asks for its type. Hard questions also ask for its root. */
export const arpeggioChoices = (
  types: readonly SubChordType[],
  { caged = true }: { caged?: boolean } = {},
): QuestionMaker =>
  drawn((draw, difficulty) => {
    const right = { type: pick(types, draw), key: randomKey(draw) };
    const preferFlat = coin(draw);
    const systems = [oneOctave, twoOctaves, ...(caged ? [cagedPositions] : [])];
    const position = pick(difficulty === easy ? oneOctave : pick(systems, draw), draw);
    const isHard = difficulty === hard;
    const shown = (type: SubChordType, key: MusicNote) => {
      const { frets, length } = arpeggioShape(type, key, position);
      return diagram(frets, type.intervals, {
        rootKey: key,
        length,
        ...(isHard && { fretNumbers: false }),
      });
    };
    return {
      questionText: {
        text: texts => (isHard ? texts.pageLessonQuizWhichArpeggio : texts.pageLessonQuizWhichArpeggioType),
      },
      example: {
        ...shown(right.type, right.key),
        hint: DiagramHint.none,
        rootHighlight: pick([first, middle, last], draw),
      },
      choices: chordAnswers(types, right, { difficulty, preferFlat }, draw).map(({ type, key, correct }) => ({
        text: texts => (isHard ? type.title(texts, key) : type.str(texts)),
        correct,
        example: {
          ...shown(type, key),
          hint: isHard ? DiagramHint.notes : DiagramHint.intervals,
          rootHighlight: all,
        },
      })),
      randomHash: `${right.type.ext} ${position}`,
    };
  });
