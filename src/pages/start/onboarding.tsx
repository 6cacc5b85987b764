import { type ReactNode, useEffect } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { whenIdle } from '../../platform/idle';
import { usePage } from '../../widgets/navigation/navigator';
import { StyledText } from '../../widgets/text/styled_text';
import { LanguageButton } from '../settings/language_button';
import {
  ChallengesIllustration,
  Illustration,
  LessonsIllustration,
  LibraryIllustration,
  ProgressIllustration,
  WelcomeIllustration,
} from './illustrations';
import styles from './onboarding.module.css';
import { StartPages } from './start_pages';

/** How long the next page may take to come before the learner goes on without it, in milliseconds. */
const PATIENCE = 3000;

/** The first that anybody sees of the app. */
export function Onboarding() {
  const texts = useTexts();
  const page = usePage();
  useEffect(() => whenIdle(() => import('./setup_wizard').catch(() => {})), []);
  const end = () => {
    LocalSettings.showedOnboarding.value = true;
    setTimeout(page.close, PATIENCE);
  };
  return (
    <StartPages
      onEnd={end}
      pages={[
        <Page
          key="welcome"
          illustration={<WelcomeIllustration />}
          title={texts.onboardingWelcomeTitle}
          subtitle={texts.onboardingWelcomeSubtitle}
        >
          <LanguageButton />
        </Page>,
        <Page
          key="lessons"
          illustration={<LessonsIllustration />}
          title={texts.onboardingLessonsTitle}
          subtitle={texts.onboardingLessonsSubtitle}
        />,
        <Page
          key="challenges"
          illustration={<ChallengesIllustration />}
          title={texts.onboardingChallengesTitle}
          subtitle={texts.onboardingChallengesSubtitle}
        />,
        <Page
          key="progress"
          illustration={<ProgressIllustration />}
          title={texts.onboardingProgressTitle}
          subtitle={texts.onboardingProgressSubtitle}
        />,
        <Page
          key="library"
          illustration={<LibraryIllustration />}
          title={texts.onboardingLibraryTitle}
          subtitle={texts.onboardingLibrarySubtitle}
        />,
      ]}
    />
  );
}

interface PageProps {
  illustration: ReactNode;
  title: string;
  subtitle: string;
  /** What stands below the subtitle. */
  children?: ReactNode;
}

const Page = ({ illustration, title, subtitle, children }: PageProps) => (
  <section className={styles.page}>
    <Illustration>{illustration}</Illustration>
    <div className={styles.words}>
      <h1 className={styles.title}>
        <StyledText>{title}</StyledText>
      </h1>
      <div className={styles.rest}>
        <p className={styles.subtitle}>
          <StyledText>{subtitle}</StyledText>
        </p>
        {children}
      </div>
    </div>
  </section>
);
