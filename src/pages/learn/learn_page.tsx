import CategoryRounded from '@mui/icons-material/CategoryRounded';
import MilitaryTechRounded from '@mui/icons-material/MilitaryTechRounded';
import SchoolRounded from '@mui/icons-material/SchoolRounded';
import IconButton from '@mui/material/IconButton';
import { useStore } from '@nanostores/react';
import { useCallback, useDeferredValue, useEffect, useRef, useState } from 'react';
import { BackendClient } from '../../backend/client/backend_client';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { Lesson } from '../../lessons/lesson';
import { LessonSort } from '../../lessons/lesson_sort';
import { ShowcaseSteps } from '../../widgets/alerts/tour/showcase_steps';
import { type StepKey, TourHost } from '../../widgets/alerts/tour/tour';
import { animateScroll, offsetFor } from '../../widgets/animation/animate_scroll';
import { BelowRoundedBar } from '../../widgets/layout/below_rounded_bar';
import { RoundedAppBar } from '../../widgets/layout/rounded_app_bar';
import { lazyView, Optional } from '../../widgets/navigation/lazy_view';
import { openRoute } from '../../widgets/navigation/navigator';
import { LessonList } from './lesson_list';

const ListControls = lazyView(() => import('./list_controls').then(it => it.ListControls));

/** Vertical position to which a card scrolls after a tap: 0 is the top of the screen, 1 is the bottom. */
const TAPPED_CARD_POSITION = 0.45;

/** Page with the cards of all lessons, grouped by level or by theme. */
export function LearnPage() {
  const texts = useTexts();
  const scroller = useRef<HTMLDivElement>(null);
  const [expanded, setExpanded] = useState<Lesson>();
  // First draws only the visible part of the page, so that the page appears sooner.
  const complete = useDeferredValue(true, false);

  useEffect(() => {
    const lesson = LocalSettings.learnLastViewedLesson.value;
    // Scrolls to the last opened lesson, unless the learner has already scrolled. The first lesson needs no scrolling.
    if (complete && lesson !== Lesson.diagramBasics && scroller.current?.scrollTop === 0)
      showCard(scroller.current, lesson, 0.5, 600);
  }, [complete]);

  // Scrolls back to the top after signing out, because the next learner may be a different person.
  useEffect(
    () =>
      BackendClient.instance.listen(client => {
        if (client) return;
        setExpanded(undefined);
        scroller.current?.scrollTo(0, 0);
      }),
    [],
  );

  const tapCard = useCallback((lesson: Lesson) => {
    showCard(scroller.current, lesson, TAPPED_CARD_POSITION);
    if (LocalSettings.learnActionMode.value && !lesson.hasQuiz) {
      openRoute('lessonRecap', { lesson, fromQuiz: false });
      setExpanded(undefined);
      return;
    }
    LocalSettings.learnLastViewedLesson.change(lesson);
    setExpanded(last => (last === lesson ? undefined : lesson));
  }, []);

  const scrollToTop = () => scroller.current && animateScroll(scroller.current, 0);
  const startStep = (index: number, step: StepKey) => {
    if (index === 0 || step === ShowcaseSteps.lessonProgressKey) setExpanded(undefined);
    if (step === ShowcaseSteps.lessonExpandKey(LocalSettings.learnActionMode.value))
      setExpanded(Lesson.noteNames);
  };
  const finishTour = () => {
    LocalSettings.learnTutorialDone.change(true);
    scrollToTop();
    setExpanded(undefined);
  };

  return (
    <TourHost onStepStart={startStep} onFinish={finishTour}>
      <RoundedAppBar
        title={texts.appBarLearn}
        backgroundIcon={<SchoolRounded fontSize="inherit" />}
        actions={<SortToggle onToggle={scrollToTop} />}
      />
      <BelowRoundedBar>
        <LessonList {...{ scroller, expanded, complete }} onTap={tapCard} />
        <Optional attempt={expanded}>{complete && <ListControls scroller={scroller} />}</Optional>
      </BelowRoundedBar>
    </TourHost>
  );
}

function SortToggle({ onToggle }: { onToggle: () => void }) {
  const texts = useTexts();
  const isByTier = useStore(LocalSettings.lessonSort) === LessonSort.tier;
  const toggle = () => {
    LocalSettings.lessonSort.change(isByTier ? LessonSort.theme : LessonSort.tier);
    onToggle();
  };
  return ShowcaseSteps.lessonRank(
    texts,
    <IconButton color="inherit" aria-label={texts.showcaseLessonRankTitle} onClick={toggle}>
      {isByTier ? <MilitaryTechRounded /> : <CategoryRounded />}
    </IconButton>,
  );
}

/** Scrolls to the card of a lesson, even if other cards change their height during the animation. */
function showCard(scroller: HTMLElement | null, lesson: Lesson, alignment: number, duration?: number): void {
  const card = scroller?.querySelector(`[data-lesson=${lesson.memberName}]`);
  if (scroller && card)
    animateScroll(scroller, () => offsetFor(scroller, card.getBoundingClientRect(), alignment), duration);
}
