/** The form of a lesson: plain values in the order in which a learner reads them. README.md tells how to add one. */

import type { Block, Display, Shared } from '../blocks/block';
import type { Text } from '../blocks/text_blocks';
import type { QuestionMaker } from '../quizzes/question';
import type { QuizType } from '../quizzes/quiz_type';

/** The buttons below a chapter or recap that change how diagrams look. */
export type Toggle = 'rootHighlight' | 'hints' | 'orientation';

export const allToggles: readonly Toggle[] = ['rootHighlight', 'hints', 'orientation'];

export interface LessonChapter {
  /** Stored when the chapter is read, so it never changes, odd spellings included. */
  id: string;
  title: Text;
  blocks: readonly Block[];
  toggles: readonly Toggle[];
  /** Diagram settings that are written when the learner first sees the chapter, which explains them. */
  shows?: DiagramSettings;
}

export type DiagramSettings = Partial<Pick<Display, 'hint' | 'rootHighlight'>>;

/** One page that sums a lesson up, made anew from the learner's choices whenever one changes. */
export interface LessonRecap<Choices extends object = object> {
  /** The choices when the page opens. */
  start: Choices;
  blocks: (choices: Choices, display: Display) => readonly Block[];
  toggles: readonly Toggle[];
  /** Whether the blocks fill the width. Otherwise they are centred. */
  stretched?: boolean;
}

export interface LessonContent {
  chapters: readonly LessonChapter[];
  recap: LessonRecap;
  /** What its chapters share at the start: the key of A and no string, unless said otherwise. */
  shared?: Partial<Shared>;
  /** Diagram settings that are written when the lesson opens. */
  shows?: DiagramSettings;
  theoryQuiz?: QuestionMaker;
  visualQuiz?: QuestionMaker;
  audioQuiz?: QuestionMaker;
}

export function questionMaker(content: LessonContent, quizType: QuizType): QuestionMaker {
  const make = content[`${quizType.memberName}Quiz`];
  if (!make) throw new RangeError(`The lesson has no ${quizType.memberName} quiz`);
  return make;
}

export const chapter = (
  id: string,
  title: Text,
  toggles: readonly Toggle[],
  ...blocks: Block[]
): LessonChapter => ({ id, title, toggles, blocks });

/** The blocks see the choices with their own types; whoever draws the recap needs only their names. */
export const recap = <Choices extends object>(recap: LessonRecap<Choices>): LessonRecap =>
  recap as unknown as LessonRecap;
