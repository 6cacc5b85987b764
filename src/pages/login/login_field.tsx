import EmailRounded from '@mui/icons-material/EmailRounded';
import LockRounded from '@mui/icons-material/LockRounded';
import InputAdornment from '@mui/material/InputAdornment';
import TextField from '@mui/material/TextField';
import { type ReactNode, useId, useState } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { SpokenText } from '../../widgets/text/spoken_text';
import { type Check, checkEmail, checkPassword } from './credentials';

interface LoginFieldProps {
  initial?: string;
  /**
   * Number of times that the learner has pressed a button while a field was invalid. After the first time, the field
   * shows an error even if the learner hasn't edited it yet.
   */
  failedAttempts: number;
}

export const EmailField = (props: LoginFieldProps) => (
  <LoginField
    name="email"
    label={useTexts().pageLoginEmail}
    icon={<EmailRounded />}
    autoComplete="username"
    check={checkEmail}
    {...props}
  />
);

export const PasswordField = (props: LoginFieldProps) => (
  <LoginField
    name="password"
    label={useTexts().pageLoginPassword}
    icon={<LockRounded />}
    autoComplete="current-password"
    check={checkPassword}
    {...props}
  />
);

interface FieldProps extends LoginFieldProps {
  /** Name and `type` of the input element. The type selects the keyboard on phones. */
  name: 'email' | 'password';
  label: string;
  icon: ReactNode;
  autoComplete: string;
  check: Check;
}

function LoginField({ name, label, icon, autoComplete, check, initial = '', failedAttempts }: FieldProps) {
  const texts = useTexts();
  const problemId = useId();
  const [value, setValue] = useState(initial);
  const [isEdited, setIsEdited] = useState(false);
  /** Value of `failedAttempts` at the last change of the text. Undefined after the learner has left the field. */
  const [editedAt, setEditedAt] = useState<number>();
  const problem = failedAttempts > 0 || isEdited ? check(value, texts) : undefined;
  // The error is visible while the learner types, but screen readers wait until the learner leaves the field or presses
  // a button. Otherwise, they would read "Invalid email" after the first letter of a new address.
  const spokenProblem = editedAt === failedAttempts ? undefined : problem;
  return (
    <TextField
      variant="standard"
      name={name}
      type={name}
      label={label}
      value={value}
      onChange={event => {
        setValue(event.target.value);
        setIsEdited(true);
        setEditedAt(failedAttempts);
      }}
      onBlur={() => setEditedAt(undefined)}
      error={problem !== undefined}
      // The space reserves a line for the error text, so that the fields below don't move when the error appears.
      helperText={
        problem ? (
          <>
            <span id={problemId} aria-hidden>
              {problem}
            </span>
            {spokenProblem && (
              <SpokenText key={failedAttempts}>{texts.labelAndValue(label, spokenProblem)}</SpokenText>
            )}
          </>
        ) : (
          ' '
        )
      }
      autoComplete={autoComplete}
      slotProps={{
        input: { startAdornment: <InputAdornment position="start">{icon}</InputAdornment> },
        // Screen readers announce errors when they appear, with the name of the field.
        formHelperText: { 'aria-live': 'polite' },
        htmlInput: {
          dir: 'auto',
          autoCapitalize: 'none',
          spellCheck: false,
          'aria-invalid': spokenProblem !== undefined,
          'aria-describedby': spokenProblem && problemId,
        },
      }}
    />
  );
}
