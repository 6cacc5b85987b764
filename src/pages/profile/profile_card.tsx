import AccountCircleRounded from '@mui/icons-material/AccountCircleRounded';
import ButtonBase from '@mui/material/ButtonBase';
import { useStore } from '@nanostores/react';
import clsx from 'clsx';
import { hasAccounts } from '../../backend/client/account';
import { BackendClient } from '../../backend/client/backend_client';
import { useTexts } from '../../l10n/use_texts';
import { Logo } from '../../widgets/icons/logo';
import { openRoute } from '../../widgets/navigation/navigator';
import { SignInIcon } from '../account/sign_in_icon';
import { signOut } from '../account/sign_out';
import styles from './profile_card.module.css';

/** Card with the learner's email address. A tap opens the account page. The last row signs in or out. */
export function ProfileCard() {
  const texts = useTexts();
  const account = useStore(BackendClient.instance)?.getEmailOrApple();
  return (
    <section className={styles.card}>
      <ButtonBase
        className={styles.cardButton}
        aria-label={texts.pageSettingsAccount}
        onClick={() => openRoute('account', {})}
      />
      <span className={clsx(styles.avatar, account && styles.known)}>
        <Logo />
      </span>
      <div className={styles.rows}>
        <span className={styles.account}>
          <AccountCircleRounded />
          <span className={account ? styles.address : styles.name} dir="auto">
            {account ?? texts.pageSettingsNotLoggedIn}
          </span>
        </span>
        {hasAccounts && (
          <ButtonBase className={clsx(styles.account, styles.signIn)} onClick={signOut}>
            <SignInIcon isSignedIn={!!account} />
            <span className={styles.name}>
              {account ? texts.pageSettingsLogout : texts.pageSettingsLogin}
            </span>
          </ButtonBase>
        )}
      </div>
    </section>
  );
}
