import { Enumeration, enumerate } from '../utils/enumeration';

/** How the learn page groups the lessons: by theme or by tier (level). */
export class LessonSort extends Enumeration {
  static readonly theme = new LessonSort();
  static readonly tier = new LessonSort();
  static readonly values = enumerate('LessonSort', LessonSort);
}
