import { Enumeration, enumerate } from '../utils/enumeration';

/** Order of the lessons on the learn page: by theme or by tier (level). */
export class LessonSort extends Enumeration {
  static readonly theme = new LessonSort();
  static readonly tier = new LessonSort();
  static readonly values = enumerate('LessonSort', LessonSort);
}
