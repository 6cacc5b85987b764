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

/** As elements that stay the same: no page is drawn anew because another is chosen. */
const destinations = [
  { page: <ProfilePage />, label: 'appBarProfile', Icon: AccountCircleRounded },
  { page: <LearnPage />, label: 'appBarLearn', Icon: SchoolRounded },
  { page: <LibraryMainPage />, label: 'appBarLibrary', Icon: LocalLibraryRounded },
] as const;
const LEARN = 1;

/** The page under all others: three destinations, all kept alive while one is shown. */
export function HomePage() {
  const texts = useTexts();
  const [tab, setTab] = useState(LEARN);
  const [othersToo, setOthersToo] = useState(false);

  // The first page has the start for itself.
  useEffect(() => whenIdle(() => startTransition(() => setOthersToo(true))), []);
  // A new client starts on the first page, unless the learner was quicker than the start of the app.
  const choseEarly = useRef(false);
  useEffect(
    () =>
      BackendClient.instance.listen(client => {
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
      <div className={styles.pages}>
        {destinations.map(({ page, label }, index) => (
          <div key={label} className={clsx(styles.page, index !== tab && styles.away)}>
            <ErrorBoundary attempt={index === tab || undefined}>
              <Suspense>{(index === tab || othersToo) && page}</Suspense>
            </ErrorBoundary>
          </div>
        ))}
      </div>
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
    </div>
  );
}

/** The guitar is fetched before it is first touched, and falls silent while the learner is away. */
function prepareSound(): void {
  import('./home_sound').then(
    ({ followLifecycle }) => followLifecycle(),
    error => LOG.warning('Failed to prepare the sound', error),
  );
}
