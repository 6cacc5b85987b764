import { loadOnce } from '../utils/load_once';
import type { Lesson } from './lesson';

/** What a lesson says and asks. */
export const loadLesson = loadOnce((lesson: Lesson) => lesson.fetchContent());
