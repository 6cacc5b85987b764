import CheckRounded from '@mui/icons-material/CheckRounded';
import LightbulbRounded from '@mui/icons-material/LightbulbRounded';
import RefreshRounded from '@mui/icons-material/RefreshRounded';
import { type RefObject, use, useEffect, useMemo, useRef, useState } from 'react';
import { sharedAtStart } from '../../blocks/block';
import { useTexts } from '../../l10n/use_texts';
import { loadLesson } from '../../lessons/load_lesson';
import { whenIdle } from '../../platform/idle';
import { animateScroll, restingOffset } from '../../widgets/animation/animate_scroll';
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
import { isMoreBelow, nextScreenful } from './next_screenful';
import { saveChapters } from './save_progress';
import { showDiagramsAs } from './show_diagrams_as';
import { toggleButtons } from './toggles';
import { useLeaving } from './use_leaving';

/** The chapters of a lesson, one at a time, and a last page for having read them all. */
export function LessonPage({ lesson, chapter: start = 0 }: RouteProps['lesson']) {
  const texts = useTexts();
  const content = use(loadLesson(lesson));
  const chapters = useMemo(() => {
    // One language may have a chapter that makes no sense in others.
    const ids = lesson.chapterIds(texts);
    return content.chapters.filter(({ id }) => ids.includes(id));
  }, [content, lesson, texts]);
  const [page, setPage] = useState(start);
  const chapter = chapters[page];
  const complete = !chapter;

  useEffect(() => showDiagramsAs(content.shows), [content]);
  const read = useRef(new Set<string>());
  useEffect(() => {
    if (!chapter || read.current.has(chapter.id)) return;
    read.current.add(chapter.id);
    showDiagramsAs(chapter.shows);
  }, [chapter]);
  // Not only when the learner leaves, since a reload gives no time for it.
  useEffect(() => {
    if (chapter) return whenIdle(() => saveChapters(lesson, read.current));
  }, [chapter, lesson]);
  useLeaving(() => saveChapters(lesson, read.current));

  const scrollers = useMemo(
    () => chapters.map((): RefObject<HTMLDivElement | null> => ({ current: null })),
    [chapters],
  );
  const [moreBelow, setMoreBelow] = useState<readonly boolean[]>([]);
  const reports = useMemo(
    () => chapters.map((_, index) => (more: boolean) => setMoreBelow(all => replaced(all, index, more))),
    [chapters],
  );

  const step = (by: number) => setPage(page => Math.min(Math.max(page + by, 0), chapters.length));
  const next = () => {
    const scroller = scrollers[page]?.current;
    const column = scroller?.firstElementChild;
    if (!moreBelow[page] || !scroller || !column) return step(1);
    // Whoever presses again while the page still moves skips nothing of the chapter.
    const from = restingOffset(scroller);
    if (!isMoreBelow(scroller, column, from)) return step(1);
    animateScroll(scroller, nextScreenful(scroller, column, from), 300);
  };
  const restart = () => {
    // Chapters stay where they were scrolled to, which was the end.
    for (const { current } of scrollers) current?.scrollTo(0, 0);
    setPage(0);
  };

  return (
    <ChoicesScope start={{ ...sharedAtStart, ...content.shared }}>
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
            const scroller = scrollers[index];
            const report = reports[index];
            return chapter && scroller && report ? (
              <ChapterView chapter={chapter} scroller={scroller} onMoreBelow={report} />
            ) : (
              <LessonComplete />
            );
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
          moreBelow={moreBelow[page]}
          onPrevious={() => step(-1)}
          onNext={next}
          next={
            complete ? <PopButton icon={<CheckRounded />} label={texts.pageLessonFinish} filled /> : undefined
          }
        />
      </div>
    </ChoicesScope>
  );
}

const replaced = (all: readonly boolean[], index: number, value: boolean) =>
  all[index] === value ? all : Object.assign([...all], { [index]: value });
