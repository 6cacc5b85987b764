import CheckRounded from '@mui/icons-material/CheckRounded';
import CircularProgress from '@mui/material/CircularProgress';
import { type SyntheticEvent, useState } from 'react';
import { accountClient } from '../../backend/client/account';
import { useTexts } from '../../l10n/use_texts';
import { reportError } from '../../platform/error_reports';
import { RoundButton } from '../../widgets/buttons/round_button';
import { PopButton } from '../../widgets/navigation/pop_button';
import { checkEmail } from './credentials';
import styles from './login.module.css';
import { EmailField } from './login_field';
import { LoginPageTemplate } from './login_template';
import { type Explanation, explainRefusal, isWithoutMail } from './server_errors';
import { SupportLine } from './support_line';

/** Moves the focus to a message that replaces the form. Screen readers then read the message. */
const focusMessage = (message: HTMLElement | null) => message?.focus();

/** Page on which the learner requests a mail with a link for setting a new password. */
export function ResetPasswordPage({ email }: { email: string }) {
  const texts = useTexts();
  const [failedAttempts, setFailedAttempts] = useState(0);
  const [state, setState] = useState<'asking' | 'waiting' | 'sent' | 'failed' | 'withoutMail'>('asking');
  const [refusal, setRefusal] = useState<Explanation>();

  const reset = async (event: SyntheticEvent<HTMLFormElement>) => {
    event.preventDefault();
    const address = `${new FormData(event.currentTarget).get('email')}`;
    if (checkEmail(address, texts)) return setFailedAttempts(failedAttempts + 1);
    if (state === 'waiting') return;
    setState('waiting');
    try {
      await (await accountClient()).resetPassword(address);
      setState('sent');
    } catch (error) {
      if (isWithoutMail(error)) return setState('withoutMail');
      const explanation = explainRefusal(error);
      setRefusal(() => explanation);
      setState('failed');
      if (!explanation) reportError(error, 'Error while resetting password');
    }
  };

  if (state === 'withoutMail') {
    return (
      <LoginPageTemplate title={texts.pageLoginResetPassword}>
        <p ref={focusMessage} className={styles.message} tabIndex={-1}>
          {texts.pageLoginResetNoMail}
        </p>
        <SupportLine />
      </LoginPageTemplate>
    );
  }
  return (
    <LoginPageTemplate title={texts.pageLoginResetPassword}>
      {state !== 'sent' && (
        <form className={styles.form} onSubmit={reset} noValidate>
          <EmailField initial={email} failedAttempts={failedAttempts} />
          <RoundButton
            submits
            text={texts.pageLoginResetPassword}
            leading={state === 'waiting' && <CircularProgress size={20} color="inherit" />}
          />
        </form>
      )}
      {state === 'sent' ? (
        <p ref={focusMessage} className={styles.message} tabIndex={-1}>
          {texts.pageLoginResetOK}
        </p>
      ) : (
        <p className={state === 'failed' ? styles.failure : styles.message} role="status">
          {state === 'failed' && (refusal?.(texts) ?? texts.pageLoginResetKO)}
        </p>
      )}
      <p className={styles.message}>{texts.pageLoginResetMessage}</p>
      {state === 'sent' && (
        <div className={styles.accept}>
          <PopButton icon={<CheckRounded />} label={texts.done} filled />
        </div>
      )}
    </LoginPageTemplate>
  );
}
