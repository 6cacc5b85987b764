import { twoFourSix } from '../../quizzes/choices';
import { coin, drawn, pick } from '../../quizzes/draw';
import type { QuestionMaker, QuizQuestionChoice } from '../../quizzes/question';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { keyName } from '../../theory/notes/key_name';
import { MusicNote } from '../../theory/notes/music_note';
import { PentatonicScale } from '../../theory/scales/scale_type';
import { shuffled } from '../../utils/shuffled';
import { pentatonicBox } from './pentatonic_box';

const scales = [PentatonicScale.minorPentatonic, PentatonicScale.majorPentatonic];

const boxOf = (scale: PentatonicScale, key: MusicNote) =>
  pentatonicBox(scale, key, { hint: DiagramHint.none, rootHighlight: DiagramRootHighlight.first });

/** Shows the notes of a pentatonic scale and highlights the first tonic. Asks for the key and the type of the scale. */
export const pentatonicBoxChoices: QuestionMaker = drawn((draw, difficulty) => {
  const answer = pick(scales, draw);
  const preferFlat = coin(draw);
  const nameKey = (key: MusicNote) => keyName(key, scales, { preferFlat });
  const key = pick(MusicNote.chromatic, draw);
  // Leaves out keys that are 3 or 9 semitones away. If A minor pentatonic is correct, C major pentatonic isn't offered,
  // because it has the same notes.
  const others = MusicNote.chromatic.filter(
    other => other !== key && Math.abs(other.index - key.index) % 6 !== 3,
  );
  const keys = [key, ...shuffled(others, draw)].slice(0, twoFourSix(difficulty) / scales.length);
  const choices = keys.flatMap(offered =>
    scales.map((scale): QuizQuestionChoice => {
      const correct = scale === answer && offered === key;
      const tonic = nameKey(offered);
      return {
        text: texts => scale.title(texts, tonic),
        correct,
        ...(correct ? {} : { example: boxOf(scale, tonic) }),
      };
    }),
  );
  return {
    questionText: { text: texts => texts.pageLessonQuizWhichScale },
    example: boxOf(answer, nameKey(key)),
    choices: shuffled(choices, draw),
    randomHash: `${answer.index} ${key.index}`,
  };
});
