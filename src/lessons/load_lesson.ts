import { loadOnce } from '../utils/load_once';
import type { Lesson } from './lesson';

/** Loads a lesson's chapters, recap and quizzes, and caches them. */
export const loadLesson = loadOnce((lesson: Lesson) => lesson.fetchContent());
