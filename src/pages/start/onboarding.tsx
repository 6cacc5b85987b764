/*
 * Introduces the app on a series of pages and uses the time in which the learner reads them to
 * load what comes next. The page list holds only the keys of the texts, which are looked up on
 * each render, so a language chosen on the first page applies to all pages at once. Leaving the
 * pages only records this in the settings and opens nothing directly.
 */
import { useEffect, useLayoutEffect } from 'react';
import { hasAccounts } from '../../backend/client/account';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { whenIdle } from '../../platform/idle';
import { loadLessonTypefaces } from '../../theme/load_typefaces';
import { StyledText } from '../../widgets/text/styled_text';
import { LanguageSetting } from '../settings/language_setting';
import { removeFirstPicture } from './first_picture/hand_over';
import {
  ChallengesIllustration,
  Illustration,
  LessonsIllustration,
  LibraryIllustration,
  ProgressIllustration,
  WelcomeIllustration,
} from './illustrations';
import { HomePage, loadLoginPage, loadSetupWizard } from './next_pages';
import styles from './onboarding.module.css';
import { StartPages } from './start_pages';

/**
 * `as const` keeps the keys as literal types, so that the compiler can check `texts[title]`. It
 * also means that `hasLanguages` exists only in the type of the first entry, which is why the
 * rendering code tests for it with `in`.
 */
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

/** Loads the code of the pages that open after the welcome pages, in the order in which learners see them. */
async function preloadNext(language: string) {
  loadLessonTypefaces(language);
  // Each step waits for the previous one, so that the downloads don't compete and the page needed
  // first arrives first. If one step fails, the later ones are skipped.
  if (hasAccounts) {
    await loadLoginPage();
    const { loadProviders } = await import('../login/use_providers');
    await loadProviders();
  }
  await loadSetupWizard();
  await HomePage.preload();
}

/** Welcome pages that introduce the app to a new learner. */
export function Onboarding() {
  const texts = useTexts();
  // Runs when the real pages are in the document but before the browser paints them, so the
  // buttons that take over from the first picture already exist.
  useLayoutEffect(removeFirstPicture, []);
  // Runs again after a change of language, because the typefaces depend on it. Errors are dropped,
  // since the welcome pages themselves don't need anything that is loaded here.
  useEffect(() => whenIdle(() => preloadNext(texts.localeName).catch(() => {})), [texts.localeName]);
  const end = () => LocalSettings.showedOnboarding.change(true);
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
