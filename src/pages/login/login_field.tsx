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
  /** True to show an error even in a field that the learner hasn't edited yet. */
  showsAllErrors: boolean;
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

function LoginField({ name, label, icon, autoComplete, check, initial = '', showsAllErrors }: FieldProps) {
  const texts = useTexts();
  const problemId = useId();
  const [value, setValue] = useState(initial);
  const [isEdited, setIsEdited] = useState(false);
  const problem = showsAllErrors || isEdited ? check(value, texts) : undefined;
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
      }}
      error={problem !== undefined}
      // The space reserves a line for the error text, so that the fields below don't move when the error appears.
      helperText={
        problem ? (
          <>
            <SpokenText>{label}</SpokenText>
            <span id={problemId}>{problem}</span>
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
          'aria-describedby': problem && problemId,
        },
      }}
    />
  );
}
