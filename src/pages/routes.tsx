/** The pages that are opened by name. */

import SchoolRounded from '@mui/icons-material/SchoolRounded';
import { useTexts } from '../l10n/use_texts';
import { BackButton } from '../widgets/navigation/back_button';
import { lazyRoute, type Routes } from '../widgets/navigation/routes';
import { UpcomingPage } from './upcoming_page';

export const routes: Routes = {
  lessonIntroduction: lazyRoute(() =>
    import('./lessons/lesson_introduction').then(it => it.LessonIntroduction),
  ),
  lesson: lazyRoute(() => import('./lessons/lesson_page').then(it => it.LessonPage)),
  lessonRecap: lazyRoute(() => import('./lessons/lesson_recap_page').then(it => it.LessonRecapPage)),
  lessonQuizIntroduction: { Page: LessonToCome },
  lessonQuiz: { Page: LessonToCome },
};

function LessonToCome() {
  const title = useTexts().pageLessonLesson;
  return <UpcomingPage title={title} icon={<SchoolRounded fontSize="inherit" />} leading={<BackButton />} />;
}
