import AccountCircleRounded from '@mui/icons-material/AccountCircleRounded';
import { useStore } from '@nanostores/react';
import clsx from 'clsx';
import { BackendClient } from '../../backend/client/backend_client';
import { useTexts } from '../../l10n/use_texts';
import { Logo } from '../../widgets/icons/logo';
import styles from './profile_card.module.css';

/** Who learns here. */
export function ProfileCard() {
  const texts = useTexts();
  const account = useStore(BackendClient.instance)?.getEmailOrApple();
  return (
    <section className={styles.card}>
      <span className={clsx(styles.avatar, account && styles.known)}>
        <Logo />
      </span>
      <span className={styles.account}>
        <AccountCircleRounded />
        <span className={styles.name}>{account ?? texts.pageSettingsNotLoggedIn}</span>
      </span>
    </section>
  );
}
