import EmailRounded from '@mui/icons-material/EmailRounded';
import LockRounded from '@mui/icons-material/LockRounded';
import InputAdornment from '@mui/material/InputAdornment';
import TextField from '@mui/material/TextField';
import { type ReactNode, useState } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { type Check, checkEmail, checkPassword } from './credentials';

interface LoginFieldProps {
  initial?: string;
  /** Whether it says what is wrong before the learner has typed anything. */
  alwaysChecks: boolean;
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
  /** Also the kind of input, which chooses the keyboard. */
  name: 'email' | 'password';
  label: string;
  icon: ReactNode;
  autoComplete: string;
  check: Check;
}

function LoginField({ name, label, icon, autoComplete, check, initial = '', alwaysChecks }: FieldProps) {
  const texts = useTexts();
  const [value, setValue] = useState(initial);
  const [isEdited, setIsEdited] = useState(false);
  const problem = alwaysChecks || isEdited ? check(value, texts) : undefined;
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
      // What stands below stays in its place.
      helperText={problem ?? ' '}
      autoComplete={autoComplete}
      slotProps={{
        input: { startAdornment: <InputAdornment position="start">{icon}</InputAdornment> },
        htmlInput: { dir: 'auto', autoCapitalize: 'none', spellCheck: false },
      }}
    />
  );
}
