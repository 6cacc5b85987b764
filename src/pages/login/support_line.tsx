import { useTexts } from '../../l10n/use_texts';
import { contactSupport } from '../settings/contact_support';
import styles from './login.module.css';
import { TextLink } from './text_link';

/** "Need help? Reach out to us", with a link that starts a mail to support. */
export function SupportLine() {
  const texts = useTexts();
  return (
    <p className={styles.message}>
      {texts.pageLoginResetHaveIssue}{' '}
      <TextLink text={texts.pageLoginResetContactSupport} onClick={() => contactSupport(texts)} />
    </p>
  );
}
