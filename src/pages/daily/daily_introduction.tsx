/*
 * Shows the page that comes before the daily challenge and starts the quiz from it. The settings
 * and the learner's scores flow in through stores and `useDailyChoice`. A chip writes its change
 * to the settings, and the page then renders again with the new choice. The sections unfold one
 * after another, as quiz types, then themes, then difficulty and length become useful. At the
 * bottom is either the start button, which hands the choice to the quiz route, or a hint that says
 * why the learner can't start.
 */
import CircularProgress from '@mui/material/CircularProgress';
import useMediaQuery from '@mui/material/useMediaQuery';
import { useStore } from '@nanostores/react';
import { useEffect } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { settingsNotifier } from '../../backend/state/notifiers';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useTexts } from '../../l10n/use_texts';
import { LessonTheme } from '../../lessons/lesson_theme';
import { loadLesson } from '../../lessons/load_lesson';
import { QuizType } from '../../quizzes/quiz_type';
import { ShowcaseSteps } from '../../widgets/alerts/tour/showcase_steps';
import { StepKey, TourHost } from '../../widgets/alerts/tour/tour';
import { SizeScaleSwitcher } from '../../widgets/animation/size_scale_switcher';
import { UnwrapSwitcher } from '../../widgets/animation/unwrap_switcher';
import { QuizTypeIcon } from '../../widgets/icons/quiz_type_icon';
import { replaceRoute } from '../../widgets/navigation/navigator';
import { PageTitle } from '../../widgets/navigation/page_title';
import { LessonAppBar } from '../lessons/lesson_app_bar';
import { StartButton } from '../lessons/start_button';
import { IntroductionActions } from '../quizzes/introduction_actions';
import { BalanceSection } from './balance_section';
import { ChipSection } from './chip_section';
import { CountSection } from './count_section';
import { setSelected } from './daily_challenge';
import {
  type DailyChoice,
  drawSlots,
  getSelectedQuizTypes,
  getSelectedThemes,
  setSelectedQuizTypes,
  setSelectedThemes,
  useDailyChoice,
} from './daily_choice';
import styles from './daily_introduction.module.css';
import { useDoneToday } from './use_done_today';

/**
 * Each key is used twice: a `ShowcaseSteps` call ties it to a section, and the app bar gets the
 * list from `Object.values`, in the order written here. The keys are created once, outside the
 * component, so that both places share the same objects in every render.
 */
const steps = {
  title: new StepKey('title'),
  quizTypes: new StepKey('quizTypes'),
  topics: new StepKey('topics'),
  difficulty: new StepKey('difficulty'),
  count: new StepKey('count'),
};

/** Media query for phones in landscape, where the page has sections side by side. The CSS file has the same query. */
const lowScreen = '(orientation: landscape) and (max-height: 600px)';

/** Title page of the daily challenge, where the learner chooses the quiz types, themes, difficulty and length. */
export function DailyIntroduction() {
  const texts = useTexts();
  // Takes priority over the choice: after today's challenge is done, the page shows neither the
  // start button nor a hint about missing selections, and loads no lessons in advance.
  const done = useDoneToday();
  // The settings are loaded after the scores, so `isLoaded` also means that the scores are available.
  const isLoaded = useStore(settingsNotifier.loaded);
  // `quizTypes` and `themes` contain only values that are selected and also eligible. The settings
  // can contain more, so don't write these sets back to the settings.
  const choice = useDailyChoice();
  const { eligibleQuizTypes, quizTypes, eligibleThemes, themes, isEnough } = choice;
  const questionCount = useStore(LocalSettings.dailyQuestionCount);
  const balance = useStore(LocalSettings.dailyBalance);
  // A function rather than an object, so that `startTime` is the moment of the call. The quiz
  // measures its duration from this time, and the time spent on this page must not count. The
  // other values are those of the current render.
  const challenge = () => ({ startTime: Date.now(), quizTypes, themes, questionCount, balance });

  // With `noSsr`, the first render already has the real result of the query. Otherwise a phone in
  // landscape would start with the vertical axis and then switch.
  const axis = useMediaQuery(lowScreen, { noSsr: true }) ? 'horizontal' : 'vertical';

  // Loads the lessons of the questions in advance, so that the challenge starts without a delay.
  useEffect(() => {
    // Has no dependency array and so runs after every render, which makes it follow each change of
    // the choice. The draw depends on the day and not on the exact time: a page opened at 9:00 and
    // a quiz started at 9:05 have the same seed and so the same lessons, if the choice and scores
    // are unchanged. The check of `isEnough` is necessary because drawing questions from an empty
    // pool throws a RangeError.
    if (isEnough && !done) for (const { lesson } of drawSlots(challenge())) void loadLesson(lesson);
  });

  // The chip handlers start from the stored selection, not from the filtered sets in `choice`. If
  // A and B are stored but only A is eligible, deselecting A must store B alone; starting from the
  // filtered set would erase B too. The tour gets no steps until the choice is enough, because
  // some of its sections are folded away before that. The key of the hint changes with `done` and
  // `isLoaded`, so React replaces the paragraph when one of them changes, but only updates its
  // text when another selection is missing.
  return (
    <TourHost>
      <div className={styles.page}>
        <LessonAppBar primary>
          <IntroductionActions steps={isEnough ? Object.values(steps) : []} />
        </LessonAppBar>
        <div className={styles.view}>
          <div className={styles.content}>
            {ShowcaseSteps.dailyTitle(
              texts,
              steps.title,
              <PageTitle className={styles.title}>{texts.dailyTitle}</PageTitle>,
            )}
            <UnwrapSwitcher axis={axis} shown={eligibleQuizTypes.length > 0}>
              <div className={styles.first}>
                {ShowcaseSteps.dailyQuizTypes(
                  texts,
                  steps.quizTypes,
                  <ChipSection
                    title={texts.enumQuizTypes}
                    values={QuizType.values}
                    eligible={eligibleQuizTypes}
                    selected={quizTypes}
                    icon={quizType => <QuizTypeIcon quizType={quizType} />}
                    onSelected={(quizType, selected) =>
                      setSelectedQuizTypes(setSelected(getSelectedQuizTypes(), quizType, selected))
                    }
                  />,
                )}
              </div>
            </UnwrapSwitcher>
            <UnwrapSwitcher axis={axis} shown={eligibleThemes.length > 0}>
              <div className={styles.section}>
                {ShowcaseSteps.dailyTopics(
                  texts,
                  steps.topics,
                  <ChipSection
                    title={texts.enumThemes}
                    values={LessonTheme.values}
                    eligible={eligibleThemes}
                    selected={themes}
                    onSelected={(theme, selected) =>
                      setSelectedThemes(setSelected(getSelectedThemes(), theme, selected))
                    }
                  />,
                )}
              </div>
            </UnwrapSwitcher>
            <UnwrapSwitcher shown={isEnough}>
              <div className={styles.pair}>
                <div className={styles.section}>
                  {ShowcaseSteps.dailyDifficulty(texts, steps.difficulty, <BalanceSection />)}
                </div>
                <div className={styles.section}>
                  {ShowcaseSteps.dailyCount(texts, steps.count, <CountSection />)}
                </div>
              </div>
            </UnwrapSwitcher>
          </div>
        </div>
        <div className={styles.bottom}>
          <SizeScaleSwitcher axis="vertical">
            {!done && isEnough ? (
              <div key="start" className={styles.way}>
                <StartButton
                  label={texts.dailyTitle}
                  iconColor="var(--page)"
                  buttonColor="var(--on-page)"
                  onStart={() => replaceRoute('dailyQuiz', challenge())}
                />
              </div>
            ) : (
              <p key={`${done} ${isLoaded}`} className={styles.hint}>
                {done ? (
                  texts.dailyAlreadyDone
                ) : isLoaded ? (
                  whatIsMissing(texts, choice)
                ) : (
                  <CircularProgress color="inherit" size={24} />
                )}
              </p>
            )}
          </SizeScaleSwitcher>
        </div>
      </div>
    </TourHost>
  );
}

/**
 * Explains why no quiz matches. It is called only when the settings are loaded, today's challenge
 * isn't done and `isEnough` is false.
 */
function whatIsMissing(texts: AppLocalizations, { eligibleQuizTypes, quizTypes }: DailyChoice) {
  // This check must come first: without eligible quiz types, `quizTypes` is empty as well, and the
  // next line would ask for a choice that the learner can't make.
  if (eligibleQuizTypes.length === 0) return texts.dailyNotEnoughLessons;
  if (quizTypes.size === 0) return texts.dailyChoose1QuizType;
  // Only the themes are left as a reason. A theme is eligible only if one of its lessons has a
  // score in a selected quiz type, so a single selected theme would already put a quiz into the
  // pool.
  return texts.dailyChoose1Theme;
}
