import CheckRounded from '@mui/icons-material/CheckRounded';
import LightbulbRounded from '@mui/icons-material/LightbulbRounded';
import RefreshRounded from '@mui/icons-material/RefreshRounded';
import { use, useMemo } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { loadLesson } from '../../lessons/load_lesson';
import { AnimatedProgressBar } from '../../widgets/animation/animated_progress_bar';
import { FilledIconButton, TonalIconButton } from '../../widgets/buttons/filled_icon_button';
import { replaceRoute } from '../../widgets/navigation/navigator';
import { PopButton } from '../../widgets/navigation/pop_button';
import type { RouteProps } from '../../widgets/navigation/routes';
import { ChoicesScope } from './blocks/choices';
import { ChapterPager } from './chapter_pager';
import { ChapterView } from './chapter_view';
import { LessonAppBar } from './lesson_app_bar';
import { LessonBottomNavigation } from './lesson_bottom_navigation';
import { LessonComplete } from './lesson_complete';
import styles from './lesson_page.module.css';
import { toggleButtons } from './toggles';
import { useChapterPages } from './use_chapter_pages';
import { useLessonSettings } from './use_lesson_settings';
import { useReadChapters } from './use_read_chapters';

/** Page that shows the chapters of a lesson one at a time, and "Lesson complete" after the last chapter. */
export function LessonPage({ lesson, chapter: start = 0 }: RouteProps['lesson']) {
  const texts = useTexts();
  const content = use(loadLesson(lesson));
  const chapters = useMemo(() => {
    // The chapters depend on the language, because some chapters exist only in English.
    const ids = lesson.chapterIds(texts);
    return content.chapters.filter(({ id }) => ids.includes(id));
  }, [content, lesson, texts]);
  const { page, pages, moreBelow, goBack, goOn, restart } = useChapterPages(chapters, start);
  const chapter = chapters[page];
  const complete = !chapter;
  useLessonSettings(content, chapter);
  useReadChapters(lesson, chapter);

  return (
    <ChoicesScope start={content.shared}>
      <div className={styles.page}>
        <LessonAppBar title={lesson.title(texts)} complete={complete} />
        <AnimatedProgressBar
          value={Math.min(page + 1, chapters.length) / chapters.length}
          color="var(--mui-palette-secondary-main)"
          opacity={complete ? 0 : 1}
        />
        <ChapterPager page={page} count={chapters.length + 1}>
          {index => {
            const chapter = chapters[index];
            const view = pages[index];
            return chapter && view ? <ChapterView chapter={chapter} {...view} /> : <LessonComplete />;
          }}
        </ChapterPager>
        <LessonBottomNavigation
          complete={complete}
          items={
            chapter
              ? toggleButtons(chapter.toggles)
              : [
                  <TonalIconButton key="restart" aria-label={texts.pageLessonLesson} onClick={restart}>
                    <RefreshRounded />
                  </TonalIconButton>,
                  <FilledIconButton
                    key="recap"
                    aria-label={texts.pageLessonRecap}
                    onClick={() => replaceRoute('lessonRecap', { lesson, fromQuiz: false })}
                  >
                    <LightbulbRounded />
                  </FilledIconButton>,
                ]
          }
          showPrevious={page > 0}
          showNext
          moreBelow={moreBelow}
          onPrevious={goBack}
          onNext={goOn}
          next={
            complete ? <PopButton icon={<CheckRounded />} label={texts.pageLessonFinish} filled /> : undefined
          }
        />
      </div>
    </ChoicesScope>
  );
}
