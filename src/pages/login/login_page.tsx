import { mdiApple } from '@mdi/js';
import EmailRounded from '@mui/icons-material/EmailRounded';
import CircularProgress from '@mui/material/CircularProgress';
import { useStore } from '@nanostores/react';
import clsx from 'clsx';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import type { SignInProvider } from '../../backend/client/account_client';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { RoundButton } from '../../widgets/buttons/round_button';
import { CommunityIcon } from '../../widgets/icons/community_icon';
import { launchPrivacyPolicy, launchTermsAndConditions } from '../../widgets/navigation/launch_url';
import { openDialog, openPage, usePage } from '../../widgets/navigation/navigator';
import { NoticeDialog } from '../../widgets/navigation/notice_dialog';
import { PageTitle } from '../../widgets/navigation/page_title';
import { useBackGuard } from '../../widgets/navigation/use_back_guard';
import { StyledText } from '../../widgets/text/styled_text';
import { EmailLoginPage } from './email_login_page';
import { GoogleIcon } from './google_icon';
import styles from './login.module.css';
import { LoginPageTemplate } from './login_template';
import { NoAccountPage } from './no_account_page';
import { signInWith } from './provider_sign_in';
import { TextLink } from './text_link';
import { useProviders } from './use_providers';

/** First page of the app until the learner signs in or chooses to continue without an account. */
export function LoginPage() {
  const texts = useTexts();
  const providers = useProviders();
  useBackGuard(() => {});
  return (
    <LoginPageTemplate>
      <div className={styles.entrance}>
        <div className={styles.brand}>
          <img className={styles.logo} src="assets/icons/icon.svg" alt="" draggable={false} />
          <PageTitle className={styles.name}>TAVOLEN</PageTitle>
        </div>
        <div className={clsx(styles.ways, !providers && styles.unknown)}>
          <RoundButton
            leading={<EmailRounded />}
            text={texts.pageLoginSignInEmail}
            onPressed={() => void openPage(<EmailLoginPage />, 'popup')}
          />
          <ProviderButtons providers={providers ?? []} />
          <RoundButton
            text={texts.pageLoginNoAccount}
            backgroundColor="var(--mui-palette-surfaceContainer)"
            foregroundColor="var(--mui-palette-onSurface)"
            onPressed={() => void openPage(<NoAccountPage />, 'popup')}
          />
          <LegalLine />
        </div>
      </div>
    </LoginPageTemplate>
  );
}

/** Buttons for signing in with Google and Apple, if the account server supports them. */
function ProviderButtons({ providers }: { providers: readonly SignInProvider[] }) {
  const texts = useTexts();
  const page = usePage();
  const attempt = useRef<AbortController>(undefined);
  const [pending, setPending] = useState<SignInProvider>();
  useEffect(() => () => attempt.current?.abort(), []);

  const signIn = async (provider: SignInProvider) => {
    attempt.current?.abort();
    const current = new AbortController();
    attempt.current = current;
    setPending(provider);
    const errorText = await signInWith(provider, current);
    if (attempt.current !== current || !page.isOpen) return;
    setPending(undefined);
    if (errorText) void openDialog(<NoticeDialog title={texts.pageLoginAuthError} text={texts[errorText]} />);
  };
  const waiting = <CircularProgress size={18} color="inherit" />;

  return (
    <>
      {providers.includes('google') && (
        <RoundButton
          leading={pending === 'google' ? waiting : <GoogleIcon />}
          text={texts.pageLoginSignInGoogle}
          backgroundColor="#FFFFFF"
          foregroundColor="rgb(0 0 0 / 0.7)"
          overlayColor="#EEEEEE"
          debounce={2000}
          onPressed={() => void signIn('google')}
        />
      )}
      {providers.includes('apple') && (
        <RoundButton
          leading={pending === 'apple' ? waiting : <CommunityIcon path={mdiApple} />}
          text={texts.pageLoginSignInApple}
          backgroundColor="#000000"
          foregroundColor="#FFFFFF"
          overlayColor="#222222"
          debounce={2000}
          onPressed={() => void signIn('apple')}
        />
      )}
    </>
  );
}

function LegalLine() {
  const texts = useTexts();
  const language = useStore(LocalSettings.language);
  const terms = (text: ReactNode) => (
    <TextLink text={text} onClick={() => void launchTermsAndConditions(language)} />
  );
  const privacy = (text: ReactNode) => (
    <TextLink text={text} onClick={() => void launchPrivacyPolicy(language)} />
  );
  return (
    <p className={styles.legal} dir="auto">
      <StyledText extraTags={{ terms, privacy }}>{texts.pageLoginBySigningIn}</StyledText>
    </p>
  );
}
