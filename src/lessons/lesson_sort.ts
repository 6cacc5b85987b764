import { Enumeration, enumerate } from '../utils/enumeration';

/** What the learn page groups the lessons by. */
export class LessonSort extends Enumeration {
  static readonly theme = new LessonSort();
  static readonly tier = new LessonSort();
  static readonly values = enumerate('LessonSort', LessonSort);
}
