/**
 * Test page that shows any page of the app in any language. To use it, start `npm run dev` and open such an address:
 *
 *     tests/pages/any_page.html#ja/settings                        a page from the table `pages`
 *     tests/pages/any_page.html#ja/majorPentatonic                 first page of a lesson
 *     tests/pages/any_page.html#ja/majorPentatonic/3               third chapter of the lesson, or `recap`
 *     tests/pages/any_page.html#ja/majorPentatonic/visual          first page of a quiz
 *     tests/pages/any_page.html#ja/majorPentatonic/visual/hard/7   a question, with its number from `npm run read`
 */
import { type ReactElement, use } from 'react';
import { LocalSettings } from '../../src/backend/settings/local_settings';
import { loadTexts } from '../../src/l10n/use_texts';
import { Lesson } from '../../src/lessons/lesson';
import { questionMaker } from '../../src/lessons/lesson_content';
import { loadLesson } from '../../src/lessons/load_lesson';
import { AccountFinalWarning } from '../../src/pages/account/account_final_warning';
import { AccountPage } from '../../src/pages/account/account_page';
import { DailyIntroduction } from '../../src/pages/daily/daily_introduction';
import { HomePage } from '../../src/pages/home/home_page';
import { LessonIntroduction } from '../../src/pages/lessons/lesson_introduction';
import { LessonPage } from '../../src/pages/lessons/lesson_page';
import { LessonRecapPage } from '../../src/pages/lessons/lesson_recap_page';
import { ArpeggiosPage } from '../../src/pages/library/arpeggios_page';
import { ChordsPage } from '../../src/pages/library/chords_page';
import { LibraryMainPage } from '../../src/pages/library/library_main_page';
import { ProgressionsPage } from '../../src/pages/library/progressions_page';
import { ScalesPage } from '../../src/pages/library/scales_page';
import {
  arpeggioLibrary,
  chordLibrary,
  progressionLibrary,
  scaleLibrary,
} from '../../src/pages/library/template/library_kind';
import { LibraryMemory } from '../../src/pages/library/template/library_memory';
import { EmailLoginPage } from '../../src/pages/login/email_login_page';
import { LoginPage } from '../../src/pages/login/login_page';
import { NoAccountPage } from '../../src/pages/login/no_account_page';
import { ResetPasswordPage } from '../../src/pages/login/reset_password_page';
import { ProfilePage } from '../../src/pages/profile/profile_page';
import { LessonQuizIntroduction } from '../../src/pages/quizzes/lesson_quiz_introduction';
import { Quiz } from '../../src/pages/quizzes/quiz';
import { Changelog } from '../../src/pages/settings/changelog';
import { SettingsPage } from '../../src/pages/settings/settings_page';
import { Onboarding } from '../../src/pages/start/onboarding';
import { SetupWizard } from '../../src/pages/start/setup_wizard';
import { QuizDifficulty } from '../../src/quizzes/quiz_difficulty';
import { QuizType } from '../../src/quizzes/quiz_type';
import { memberFromName } from '../../src/utils/enumeration';
import { KeyScope } from '../../src/widgets/diagrams/key_scope';
import { show } from './show';

const memory = new LibraryMemory();

const pages: Readonly<Record<string, () => ReactElement>> = {
  learn: () => <HomePage />,
  profile: () => <ProfilePage />,
  library: () => <LibraryMainPage />,
  chords: () => <ChordsPage visit={memory.visit(chordLibrary)} />,
  arpeggios: () => <ArpeggiosPage visit={memory.visit(arpeggioLibrary)} />,
  scales: () => <ScalesPage visit={memory.visit(scaleLibrary)} />,
  progressions: () => <ProgressionsPage visit={memory.visit(progressionLibrary)} />,
  daily: () => <DailyIntroduction />,
  settings: () => <SettingsPage />,
  changelog: () => <Changelog />,
  account: () => <AccountPage />,
  deletion: () => <AccountFinalWarning deletion />,
  reset: () => <AccountFinalWarning deletion={false} />,
  login: () => <LoginPage />,
  email: () => <EmailLoginPage />,
  password: () => <ResetPasswordPage email="name@example.org" />,
  withoutAccount: () => <NoAccountPage />,
  welcome: () => <Onboarding />,
  setup: () => <SetupWizard />,
};

function Question({ lesson, type, difficulty, number }: QuestionProps) {
  const make = questionMaker(use(loadLesson(lesson)), type);
  const questions = [make(number, difficulty)];
  return <Quiz title="" questions={questions} startTime={Date.now()} onEnd={() => {}} completeText="" />;
}

interface QuestionProps {
  lesson: Lesson;
  type: QuizType;
  difficulty: QuizDifficulty;
  number: number;
}

function pageAt([name = '', part = '', level = '', number]: readonly string[]): ReactElement {
  const lesson = memberFromName(Lesson.values, name);
  if (!lesson) return pages[name]?.() ?? <>Choose a lesson or one of: {Object.keys(pages).join(', ')}</>;
  if (part === 'recap') return <LessonRecapPage lesson={lesson} fromQuiz={false} />;
  const type = memberFromName(QuizType.values, part);
  const difficulty = memberFromName(QuizDifficulty.values, level);
  if (type && difficulty)
    return <Question lesson={lesson} type={type} difficulty={difficulty} number={Number(number)} />;
  if (type) return <LessonQuizIntroduction lesson={lesson} quizType={type} />;
  return part ? (
    <LessonPage lesson={lesson} chapter={Number(part) - 1} />
  ) : (
    <LessonIntroduction lesson={lesson} />
  );
}

async function showAddress(): Promise<void> {
  const [language = 'en', ...path] = location.hash.slice(1).split('/');
  await loadTexts(language);
  show(
    <KeyScope key={location.hash} value={memory.rootKey}>
      {pageAt(path)}
    </KeyScope>,
    language,
  );
}

await LocalSettings.loadSettings();
addEventListener('hashchange', showAddress);
await showAddress();
