/** Data types of a lesson's content. README.md explains how to add a lesson. */

import type { Block, Display, Shared } from '../blocks/block';
import type { Text } from '../blocks/text_blocks';
import type { QuestionMaker } from '../quizzes/question';
import type { QuizType } from '../quizzes/quiz_type';

/** Button below a chapter or recap that changes how diagrams are drawn. */
export type Toggle = 'rootHighlight' | 'hints' | 'orientation';

export const allToggles: readonly Toggle[] = ['rootHighlight', 'hints', 'orientation'];
export const rootToggle: readonly Toggle[] = ['rootHighlight'];
export const rootAndOrientation: readonly Toggle[] = ['rootHighlight', 'orientation'];

export interface LessonChapter {
  /** Id of the chapter in the learner's record. Never change an id, even if it is misspelt. */
  id: string;
  title: Text;
  blocks: readonly Block[];
  toggles: readonly Toggle[];
  /** Diagram settings that the chapter explains. The app turns them on when the learner opens the chapter. */
  diagramSettings?: DiagramSettings;
}

export type DiagramSettings = Partial<Pick<Display, 'hint' | 'rootHighlight'>>;

/** Page that summarises a lesson. Its blocks are built again whenever the learner changes a control on the page. */
export interface LessonRecap<Choices extends object = object> {
  /** Initial values of the controls on the page. */
  start: Choices;
  blocks: (choices: Choices, display: Display) => readonly Block[];
  toggles: readonly Toggle[];
  /** True if the blocks fill the width of the page. Otherwise they are centred. */
  stretched?: boolean;
}

export interface LessonContent {
  chapters: readonly LessonChapter[];
  recap: LessonRecap;
  /** Initial values of the key slider and the string slider. Default: the key of A and the low E string. */
  shared?: Partial<Shared>;
  /** Diagram settings that the app turns on when the learner opens the lesson. */
  diagramSettings?: DiagramSettings;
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

/** Creates a recap. The result has the general type `LessonRecap`, because the same component draws all recaps. */
export const recap = <Choices extends object>(recap: LessonRecap<Choices>): LessonRecap =>
  recap as unknown as LessonRecap;
