import CircularProgress from '@mui/material/CircularProgress';
import { type SyntheticEvent, useRef, useState } from 'react';
import { accountClient } from '../../backend/client/account';
import { useTexts } from '../../l10n/use_texts';
import { reportError } from '../../platform/error_reports';
import { LOG } from '../../platform/logger';
import { RoundButton } from '../../widgets/buttons/round_button';
import { openPage, usePage } from '../../widgets/navigation/navigator';
import { checkEmail, checkPassword } from './credentials';
import styles from './login.module.css';
import { EmailField, PasswordField } from './login_field';
import { LoginPageTemplate } from './login_template';
import { ResetPasswordPage } from './reset_password_page';
import { type Explanation, explainRefusal, isWrongPassword } from './server_errors';
import { SupportLine } from './support_line';

/** Page for signing in or creating an account with an email address. `InitPage` closes the page after the sign-in. */
export function EmailLoginPage() {
  const texts = useTexts();
  const page = usePage();
  const form = useRef<HTMLFormElement>(null);
  const [failedAttempts, setFailedAttempts] = useState(0);
  const [failure, setFailure] = useState<Explanation>();
  const [pending, setPending] = useState<'login' | 'signUp'>();

  /** Reads a field's value from the form, because React misses some values that browsers fill in automatically. */
  const fieldValue = (name: string) => `${new FormData(form.current ?? undefined).get(name) ?? ''}`;

  const enter = async (way: 'login' | 'signUp') => {
    const [email, password] = [fieldValue('email'), fieldValue('password')];
    if (checkEmail(email, texts) ?? checkPassword(password, texts))
      return setFailedAttempts(failedAttempts + 1);
    if (pending) return;
    setPending(way);
    try {
      const client = await accountClient();
      if (way === 'signUp') await client.signUp(email, password);
      // Doesn't sign in if the learner has closed this page in the meantime.
      if (page.isOpen) await client.login(email, password, () => page.isOpen);
    } catch (error) {
      if (!page.isOpen) return;
      setPending(undefined);
      const explanation = explainFailure(error, way);
      setFailure(() => explanation);
    }
  };
  const submit = (event: SyntheticEvent) => {
    event.preventDefault();
    void enter('login');
  };

  const waiting = <CircularProgress size={20} color="inherit" />;
  return (
    <LoginPageTemplate title={texts.pageLoginSignInEmail}>
      <form ref={form} className={styles.form} onSubmit={submit} noValidate>
        <EmailField failedAttempts={failedAttempts} />
        <PasswordField failedAttempts={failedAttempts} />
        <div className={styles.buttons}>
          <RoundButton submits text={texts.pageLoginSignIn} leading={pending === 'login' && waiting} />
          <RoundButton
            text={texts.pageLoginSignUp}
            leading={pending === 'signUp' && waiting}
            backgroundColor="var(--mui-palette-surfaceContainer)"
            foregroundColor="var(--mui-palette-onSurface)"
            debounce={500}
            onPressed={() => void enter('signUp')}
          />
        </div>
      </form>
      <p className={styles.failure} role="alert">
        {failure?.(texts)}
      </p>
      <RoundButton
        text={texts.pageLoginForgotPassword}
        backgroundColor="transparent"
        foregroundColor="var(--mui-palette-primaryText)"
        onPressed={() => void openPage(<ResetPasswordPage email={fieldValue('email')} />, 'popup')}
      />
      <SupportLine />
    </LoginPageTemplate>
  );
}

function explainFailure(error: unknown, way: 'login' | 'signUp'): Explanation {
  const refusal = explainRefusal(error);
  if (refusal) return refusal;
  if (way === 'login' && isWrongPassword(error)) return texts => texts.pageLoginLoginInvalid;
  const message = way === 'login' ? 'Error while logging in' : 'Error while signing up';
  LOG.severe(`${message}: ${error}`, error);
  reportError(error, message);
  return texts => texts.pageLoginLoginKO;
}
