/** The chapters that scale lessons have in common. A lesson fills them in its own order. */

import type { Block } from '../blocks/block';
import type { Text } from '../blocks/text_blocks';
import { chapter, type LessonChapter, type Toggle } from '../lesson_content';

type ChapterMaker = (...blocks: Block[]) => LessonChapter;

const kind =
  (id: string, title: Text, toggles: readonly Toggle[]): ChapterMaker =>
  (...blocks) =>
    chapter(id, title, toggles, ...blocks);

export const plain: readonly Toggle[] = ['rootHighlight'];
/** For chapters whose diagrams stand upright or lie flat, as the learner likes it. */
export const turning: readonly Toggle[] = ['rootHighlight', 'orientation'];

export const reminder = kind('reminder', t => t.lessonScaleReminderTitle, plain);
export const intervals = kind('intervals', t => t.lessonScaleIntervalsTitle, plain);
export const singleString = kind('singleString', t => t.lessonScaleSingleStringTitle, plain);
export const adjacentStrings = kind('adjacentStrings', t => t.lessonScaleAdjacentStringsTitle, plain);
export const ePosition = kind('ePosition', t => t.enumEPosition, turning);
export const dPosition = kind('dPosition', t => t.enumDPosition, turning);
export const cPosition = kind('cPosition', t => t.enumCPosition, turning);
export const aPosition = kind('aPosition', t => t.enumAPosition, turning);
export const gPosition = kind('gPosition', t => t.enumGPosition, turning);
export const fullFretboard = kind('fullFretboard', t => t.lessonScaleFullFretboardTitle, plain);
