import { twoFourSix } from '../../quizzes/choices';
import { drawn, pick, randomSpelling } from '../../quizzes/draw';
import type { QuestionMaker, QuizQuestionChoice } from '../../quizzes/question';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { PentatonicScale } from '../../theory/scales/scale_type';
import { shuffled } from '../../utils/shuffled';
import { pentatonicBox } from './pentatonic_box';

const scales = [PentatonicScale.minorPentatonic, PentatonicScale.majorPentatonic];

const boxOf = (scale: PentatonicScale, key: MusicNote) =>
  pentatonicBox(scale, key, { hint: DiagramHint.none, rootHighlight: DiagramRootHighlight.first });

/** Shows a pentatonic box with its first tonic marked, and asks which scale in which key it is. */
export const pentatonicBoxChoices: QuestionMaker = drawn((draw, difficulty) => {
  const answer = pick(scales, draw);
  const spelled = randomSpelling(draw);
  const key = pick(MusicNote.chromatic, draw);
  // Leaves out keys that are three semitones away from the answer, because the other scale in that key can have the
  // same notes: A minor and C major pentatonic.
  const others = MusicNote.chromatic.filter(
    other => other !== key && Math.abs(other.index - key.index) !== 3,
  );
  const keys = [key, ...shuffled(others, draw)].slice(0, twoFourSix(difficulty) / scales.length);
  const choices = keys.map(spelled).flatMap(offered =>
    scales.map((scale): QuizQuestionChoice => {
      const correct = scale === answer && offered === spelled(key);
      return {
        text: texts => scale.title(texts, offered),
        correct,
        ...(correct ? {} : { example: boxOf(scale, offered) }),
      };
    }),
  );
  return {
    questionText: { text: texts => texts.pageLessonQuizWhichScale },
    example: boxOf(answer, spelled(key)),
    choices: shuffled(choices, draw),
    randomHash: `${answer.index} ${key.index}`,
  };
});
