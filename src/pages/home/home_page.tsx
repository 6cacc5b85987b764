import AccountCircleRounded from '@mui/icons-material/AccountCircleRounded';
import LocalLibraryRounded from '@mui/icons-material/LocalLibraryRounded';
import SchoolRounded from '@mui/icons-material/SchoolRounded';
import ButtonBase from '@mui/material/ButtonBase';
import clsx from 'clsx';
import { Suspense, startTransition, useEffect, useRef, useState } from 'react';
import { BackendClient } from '../../backend/client/backend_client';
import { useTexts } from '../../l10n/use_texts';
import { whenIdle } from '../../platform/idle';
import { LOG } from '../../platform/logger';
import { loadLessonTypefaces } from '../../theme/load_typefaces';
import { ErrorBoundary } from '../../widgets/navigation/error_boundary';
import { lazyView } from '../../widgets/navigation/lazy_view';
import { removeSnackBar } from '../../widgets/navigation/snack_bar';
import { LearnPage } from '../learn/learn_page';
import { useReminder } from '../reminder/use_reminder';
import { preloadRoutes } from '../routes';
import styles from './home_page.module.css';

const ProfilePage = lazyView(() => import('../profile/profile_page').then(it => it.ProfilePage));
const LibraryMainPage = lazyView(() => import('../library/library_main_page').then(it => it.LibraryMainPage));

/** Pages of the three tabs. The elements are constants, so that choosing a tab doesn't render all pages again. */
const destinations = [
  { page: <ProfilePage />, label: 'appBarProfile', Icon: AccountCircleRounded },
  { page: <LearnPage />, label: 'appBarLearn', Icon: SchoolRounded },
  { page: <LibraryMainPage />, label: 'appBarLibrary', Icon: LocalLibraryRounded },
] as const;
const LEARN = 1;

/** Page with three tabs. The pages of hidden tabs keep their state and scroll position. */
export function HomePage() {
  const texts = useTexts();
  const [tab, setTab] = useState(LEARN);
  const [rendersAll, setRendersAll] = useState(false);

  // Renders the two hidden pages later, so that they don't delay the visible page.
  useEffect(() => whenIdle(() => startTransition(() => setRendersAll(true))), []);
  // True if the learner chose a tab while the app was loading. This tab then stays open.
  const choseEarly = useRef(false);
  useEffect(
    () =>
      BackendClient.instance.listen(client => {
        // Opens the "Learn" tab after signing in or out.
        if (client && !choseEarly.current) setTab(LEARN);
        choseEarly.current = false;
      }),
    [],
  );
  useEffect(() => whenIdle(prepareSound), []);
  useEffect(() => whenIdle(() => loadLessonTypefaces(texts.localeName)), [texts.localeName]);
  useEffect(() => void preloadRoutes(), []);
  useReminder();

  const select = (index: number) => {
    removeSnackBar();
    choseEarly.current = BackendClient.instance.value === undefined;
    setTab(index);
  };

  return (
    <div className={styles.home}>
      {/* Before the pages, so that the Tab key reaches the tabs without passing all lessons. */}
      <nav className={styles.tabs}>
        {destinations.map(({ label, Icon }, index) => (
          <ButtonBase
            key={label}
            className={styles.tab}
            aria-current={index === tab ? 'page' : undefined}
            aria-label={texts[label]}
            onClick={() => select(index)}
          >
            <Icon />
            <span>{texts[label]}</span>
          </ButtonBase>
        ))}
      </nav>
      <div className={styles.pages}>
        {destinations.map(({ page, label }, index) => (
          <div key={label} className={clsx(styles.page, index !== tab && styles.away)}>
            <ErrorBoundary attempt={index === tab || undefined}>
              <Suspense>{(index === tab || rendersAll) && page}</Suspense>
            </ErrorBoundary>
          </div>
        ))}
      </div>
    </div>
  );
}

/** Loads the guitar sounds in advance, and stops the sound while the app is in the background. */
function prepareSound(): void {
  import('./home_sound').then(
    ({ followLifecycle }) => followLifecycle(),
    error => LOG.warning('Failed to prepare the sound', error),
  );
}
