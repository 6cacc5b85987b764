import { useEffect, useLayoutEffect } from 'react';
import { hasAccounts } from '../../backend/client/account';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { whenIdle } from '../../platform/idle';
import { StyledText } from '../../widgets/text/styled_text';
import { LanguageSetting } from '../settings/language_setting';
import { endFirstPicture } from './first_picture/hand_over';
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

const pages = [
  {
    Picture: WelcomeIllustration,
    title: 'onboardingWelcomeTitle',
    subtitle: 'onboardingWelcomeSubtitle',
    hasLanguages: true,
  },
  {
    Picture: LessonsIllustration,
    title: 'onboardingLessonsTitle',
    subtitle: 'onboardingLessonsSubtitle',
  },
  {
    Picture: ChallengesIllustration,
    title: 'onboardingChallengesTitle',
    subtitle: 'onboardingChallengesSubtitle',
  },
  {
    Picture: ProgressIllustration,
    title: 'onboardingProgressTitle',
    subtitle: 'onboardingProgressSubtitle',
  },
  {
    Picture: LibraryIllustration,
    title: 'onboardingLibraryTitle',
    subtitle: 'onboardingLibrarySubtitle',
  },
] as const;

async function preloadNext() {
  if (!hasAccounts) await import('./setup_wizard');
  else {
    await import('../login/login_page');
    const { askForProviders } = await import('../login/use_providers');
    await askForProviders();
  }
}

/** The first that anybody sees of the app. */
export function Onboarding() {
  const texts = useTexts();
  useLayoutEffect(endFirstPicture, []);
  useEffect(() => whenIdle(() => preloadNext().catch(() => {})), []);
  const end = () => {
    LocalSettings.showedOnboarding.value = true;
  };
  return (
    <StartPages
      onEnd={end}
      pages={pages.map(({ Picture, title, subtitle, ...more }) => (
        <section key={title} className={styles.page}>
          <Illustration>
            <Picture />
          </Illustration>
          <div className={styles.words}>
            <h1 className={styles.title}>
              <StyledText>{texts[title]}</StyledText>
            </h1>
            <div className={styles.rest}>
              <p className={styles.subtitle}>
                <StyledText>{texts[subtitle]}</StyledText>
              </p>
              {'hasLanguages' in more && <LanguageSetting compact />}
            </div>
          </div>
        </section>
      ))}
    />
  );
}
