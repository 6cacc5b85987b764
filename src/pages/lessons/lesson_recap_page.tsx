import SchoolRounded from '@mui/icons-material/SchoolRounded';
import IconButton from '@mui/material/IconButton';
import clsx from 'clsx';
import { type SyntheticEvent, use, useEffect, useMemo, useRef } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { live } from '../../blocks/block';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import type { LessonRecap } from '../../lessons/lesson_content';
import { loadLesson } from '../../lessons/load_lesson';
import { ShowcaseSteps } from '../../widgets/alerts/tour/showcase_steps';
import { StepKey, TourHost, useTour } from '../../widgets/alerts/tour/tour';
import { useLayoutAnimation } from '../../widgets/diagrams/use_layout_animation';
import { PageBar } from '../../widgets/layout/page_bar';
import { PageWithBar } from '../../widgets/layout/page_with_bar';
import { replaceRoute } from '../../widgets/navigation/navigator';
import type { RouteProps } from '../../widgets/navigation/routes';
import { PageBlocks } from './blocks/blocks';
import { ChoicesScope } from './blocks/choices';
import styles from './lesson_recap_page.module.css';
import { saveRecap } from './save_progress';
import { toggleButtons } from './toggles';
import { useLeaving } from './use_leaving';

const summaryStep = new StepKey('fastLearnSummary');
const lessonStep = new StepKey('fastLearnLesson');

/** Page with the summary of a lesson. In fast learning mode, learners read the summary instead of the chapters. */
export function LessonRecapPage({ lesson, fromQuiz }: RouteProps['lessonRecap']) {
  const { recap } = use(loadLesson(lesson));
  useLeaving(() => saveRecap(lesson));
  return (
    <TourHost>
      {!fromQuiz && <FirstRecapTour />}
      <ChoicesScope start={recap.start}>
        <RecapFrame lesson={lesson} recap={recap} fromQuiz={fromQuiz} />
      </ChoicesScope>
    </TourHost>
  );
}

/** Guided tour that explains the recap page. The tour starts only once, in fast learning mode. */
function FirstRecapTour() {
  const { start } = useTour();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page opens
  useEffect(() => {
    if (!LocalSettings.learnActionMode.value || LocalSettings.showedFastLearnInRecap.value) return;
    LocalSettings.showedFastLearnInRecap.change(true);
    start([summaryStep, lessonStep]);
  }, []);
  return null;
}

function RecapFrame({ lesson, recap, fromQuiz }: { lesson: Lesson; recap: LessonRecap; fromQuiz: boolean }) {
  const texts = useTexts();
  const blocks = useMemo(() => [live(recap.blocks)], [recap]);
  const scroller = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  useLayoutAnimation(content);
  useEffect(() => {
    // Centres the content again, for example after the device was turned.
    const centre = () => scroller.current?.style.removeProperty('--above');
    window.addEventListener('resize', centre);
    return () => window.removeEventListener('resize', centre);
  }, []);
  const lessonButton = (
    <IconButton
      color="inherit"
      aria-label={texts.pageLessonLesson}
      onClick={() => replaceRoute('lessonIntroduction', { lesson })}
    >
      <SchoolRounded />
    </IconButton>
  );
  return (
    <PageWithBar
      header={
        <PageBar
          title={fromQuiz ? texts.pageLessonRecap : lesson.title(texts)}
          color="var(--mui-palette-surface)"
          actions={!fromQuiz && ShowcaseSteps.fastLearnLesson(texts, lessonStep, lessonButton)}
        />
      }
      buttons={toggleButtons(recap.toggles)}
    >
      <div ref={scroller} className={styles.scroller}>
        {ShowcaseSteps.fastLearnSummary(
          texts,
          summaryStep,
          <div
            ref={content}
            className={clsx(styles.content, !recap.stretched && styles.centred)}
            onPointerDownCapture={keepPosition}
            onKeyDownCapture={keepPosition}
          >
            <PageBlocks blocks={blocks} />
          </div>,
        )}
      </div>
    </PageWithBar>
  );
}

/** Keeps the top of the content at its current position, even if the content changes its height. */
function keepPosition({ currentTarget: content }: SyntheticEvent<HTMLElement>) {
  const scroller = content.closest<HTMLElement>(`.${styles.scroller}`);
  if (!scroller) return;
  const above =
    content.getBoundingClientRect().top - scroller.getBoundingClientRect().top + scroller.scrollTop;
  scroller.style.setProperty('--above', `0 1 ${(above / scroller.clientHeight) * 100}%`);
}
