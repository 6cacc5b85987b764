import CheckRounded from '@mui/icons-material/CheckRounded';
import { LocalClient } from '../../backend/client/local_client';
import { useTexts } from '../../l10n/use_texts';
import { FilledIconButton } from '../../widgets/buttons/filled_icon_button';
import { StyledText } from '../../widgets/text/styled_text';
import styles from './login.module.css';
import { LoginPageTemplate } from './login_template';

/** Warning that progress without an account is stored only on this device. The button continues without an account. */
export function NoAccountPage() {
  const texts = useTexts();
  return (
    <LoginPageTemplate title={texts.warning}>
      <div className={styles.words}>
        <p>
          <StyledText>{texts.pageLoginNoAccount1}</StyledText>
        </p>
        <p>
          <StyledText>{texts.pageLoginNoAccount2}</StyledText>
        </p>
      </div>
      <div className={styles.accept}>
        <FilledIconButton aria-label={texts.pageLoginNoAccount} onClick={() => LocalClient.instance.login()}>
          <CheckRounded />
        </FilledIconButton>
      </div>
    </LoginPageTemplate>
  );
}
