/*
 * Renders the title page that precedes a quiz, with one row for each rule of the quiz. Mode,
 * difficulty and question count live in stored settings: the switch writes the mode, the dialogs
 * receive the other two, and a change renders the page again through the store hooks. One rules
 * object supplies both the displayed difficulty and count and the parameters of the quiz route, so
 * the quiz starts with what the page shows. Each row is wrapped in a showcase step, and the keys
 * of these steps also go to the action buttons of the page.
 */
import EmojiEventsRounded from '@mui/icons-material/EmojiEventsRounded';
import FavoriteRounded from '@mui/icons-material/FavoriteRounded';
import LightbulbRounded from '@mui/icons-material/LightbulbRounded';
import NumbersRounded from '@mui/icons-material/NumbersRounded';
import SignalCellularAltRounded from '@mui/icons-material/SignalCellularAltRounded';
import { useStore } from '@nanostores/react';
import { type ReactNode, useEffect } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import type { Setting } from '../../backend/settings/setting';
import { useLessonTexts } from '../../l10n/use_texts';
import { loadLesson } from '../../lessons/load_lesson';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import { ShowcaseSteps } from '../../widgets/alerts/tour/showcase_steps';
import { StepKey, TourHost } from '../../widgets/alerts/tour/tour';
import { LabelledSwitch } from '../../widgets/buttons/labelled_switch';
import { replaceRoute } from '../../widgets/navigation/navigator';
import type { RouteProps } from '../../widgets/navigation/routes';
import { openSettingValues, type SettingSelectValue } from '../../widgets/settings/setting_select';
import { TitlePage } from '../lessons/title_page';
import { IntroductionActions } from './introduction_actions';
import styles from './lesson_quiz_introduction.module.css';
import { quizDifficultyValues } from './quiz_difficulty_values';
import { HEARTS } from './quiz_run';

/** Number of questions and difficulty of every challenge. In a practice quiz, the learner chooses both. */
const challengeRules = { questionCount: 30, difficulty: QuizDifficulty.incremental };

/**
 * Keys are the numbers that the setting stores, and labels are their text, so 20 appears as "20".
 * The 30 questions of a challenge aren't among the choices, because a challenge never opens this
 * dialog.
 */
const questionCounts = new Map([10, 20, 50, 100].map(count => [count, { label: `${count}` }]));

/**
 * The keys are created once, outside the component, so that every render uses the same objects for
 * the rows and for the action buttons. `Object.values` returns them in the order written here,
 * which is also the order of the rows on the page. A new row with a showcase needs a key here as
 * well as its own wrapper below.
 */
const steps = {
  mode: new StepKey('mode'),
  difficulty: new StepKey('difficulty'),
  duration: new StepKey('duration'),
  recap: new StepKey('recap'),
  trophies: new StepKey('trophies'),
  hearts: new StepKey('hearts'),
};

/** Title page of a quiz. Shows the rules, and lets the learner choose between a practice quiz and a challenge. */
export function LessonQuizIntroduction({ lesson, quizType }: RouteProps['lessonQuizIntroduction']) {
  const texts = useLessonTexts();
  // The hooks subscribe to the settings. Reading `.value` instead would leave the old rules on the
  // page after the learner uses the switch or a dialog.
  const challenge = useStore(LocalSettings.quizChallenge);
  const difficulty = useStore(LocalSettings.quizDifficulty);
  const questionCount = useStore(LocalSettings.quizQuestionCount);
  // Loads the questions while the learner reads the rules.
  useEffect(() => void loadLesson(lesson).catch(() => {}), [lesson]);
  // A challenge ignores the stored choices but doesn't overwrite them. If the learner has stored
  // 50 questions, the switch to a challenge shows 30, and the switch back shows 50 again.
  const rules = challenge ? challengeRules : { questionCount, difficulty };

  // The seed is read at the moment of the start and not during a render, so a later start gets a
  // different number even if the page hasn't changed. Spreading the rules adds `questionCount` and
  // `difficulty` to the route parameters.
  return (
    <TourHost>
      <TitlePage
        lesson={lesson}
        primary
        actions={<IntroductionActions steps={Object.values(steps)} />}
        startLabel={challenge ? texts.pageLessonQuizChallenge : texts.pageLessonQuizPractice}
        onStart={() =>
          replaceRoute('lessonQuiz', { lesson, quizType, seed: Date.now(), challenge, ...rules })
        }
      >
        <div className={styles.rules}>
          {ShowcaseSteps.quizMode(
            texts,
            steps.mode,
            <div className={styles.mode}>
              <LabelledSwitch
                value={challenge}
                offLabel={texts.pageLessonQuizPractice}
                onLabel={texts.pageLessonQuizChallenge}
                onChanged={value => LocalSettings.quizChallenge.change(value)}
              />
            </div>,
          )}
          {ShowcaseSteps.quizDifficulty(
            texts,
            steps.difficulty,
            <Rule icon={<SignalCellularAltRounded titleAccess={texts.showcaseQuizDifficultyTitle} />}>
              <Choice
                fixed={challenge}
                title={texts.pageSettingsQuizDifficulty}
                description={texts.pageSettingsQuizDifficultyLabel}
                setting={LocalSettings.quizDifficulty}
                values={quizDifficultyValues(texts)}
              >
                {rules.difficulty.str(texts)}
              </Choice>
            </Rule>,
          )}
          {ShowcaseSteps.quizDuration(
            texts,
            steps.duration,
            <Rule icon={<NumbersRounded titleAccess={texts.showcaseQuizDurationTitle} />}>
              <Choice
                fixed={challenge}
                title={texts.pageSettingsQuizQuestionCount}
                setting={LocalSettings.quizQuestionCount}
                values={questionCounts}
              >
                {rules.questionCount}
              </Choice>
            </Rule>,
          )}
          {ShowcaseSteps.quizRecap(
            texts,
            steps.recap,
            <Rule icon={<LightbulbRounded titleAccess={texts.showcaseQuizRecapTitle} />}>
              {challenge ? texts.pageLessonQuizHintsChallenge : texts.pageLessonQuizHintsPractice}
            </Rule>,
          )}
          {ShowcaseSteps.quizTrophies(
            texts,
            steps.trophies,
            <Rule icon={<EmojiEventsRounded titleAccess={texts.showcaseQuizTrophiesTitle} />}>
              {challenge ? texts.pageLessonQuizTrophiesChallenge : texts.pageLessonQuizTrophiesPractice}
            </Rule>,
          )}
          {ShowcaseSteps.quizHearts(
            texts,
            steps.hearts,
            <Rule icon={<FavoriteRounded titleAccess={texts.showcaseQuizHeartsTitle} />}>
              {challenge ? HEARTS : '∞'}
            </Rule>,
          )}
        </div>
      </TitlePage>
    </TourHost>
  );
}

/**
 * The row shows only an icon and a value such as "30". The callers therefore give each icon a
 * `titleAccess`, which tells screen readers what the value means.
 */
const Rule = ({ icon, children }: { icon: ReactNode; children: ReactNode }) => (
  <div className={styles.rule}>
    {icon}
    <span>{children}</span>
  </div>
);

/**
 * `T` ties the setting to the keys of its values, so that a map with keys of another type doesn't
 * compile. `Choice` passes everything except `fixed` and `children` on to the dialog, so a
 * property added here reaches the dialog too.
 */
interface ChoiceProps<T> {
  /** True if the learner can't change this quiz setting, because a challenge has fixed rules. */
  fixed: boolean;
  /**
   * Goes to the dialog only. The page itself displays just the children.
   */
  title: string;
  description?: string;
  setting: Setting<T>;
  values: ReadonlyMap<T, SettingSelectValue>;
  /** Displayed value of the quiz setting. */
  children: ReactNode;
}

/** Value of a quiz setting. In a practice quiz, a tap on the value opens a dialog with the other values. */
const Choice = <T,>({ fixed, children, ...setting }: ChoiceProps<T>) =>
  fixed ? (
    <span>{children}</span>
  ) : (
    <button type="button" className={styles.choice} onClick={() => openSettingValues(setting)}>
      {children}
    </button>
  );
