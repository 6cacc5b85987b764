import { useTexts } from '../../l10n/use_texts';
import { contactSupport } from '../settings/contact_support';
import styles from './login.module.css';
import { TextLink } from './text_link';

/** Line "Need help? Reach out to us" with a link that opens a new mail to the support team. */
export function SupportLine() {
  const texts = useTexts();
  return (
    <p className={styles.message}>
      {texts.pageLoginResetHaveIssue}{' '}
      <TextLink text={texts.pageLoginResetContactSupport} onClick={() => contactSupport(texts)} />
    </p>
  );
}
