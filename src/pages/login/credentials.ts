/** Checks an email address and a password on the device, before they are sent to the account server. */
import type { AppLocalizations } from '../../l10n/app_localizations';

/** Same pattern as browsers use for email addresses, but the domain must contain a dot: "ana@localhost" is invalid. */
const emailPattern = /^[\w.!#$%&'*+/=?^`{|}~-]+@[a-z\d]([a-z\d-]*[a-z\d])?(\.[a-z\d]([a-z\d-]*[a-z\d])?)+$/i;

/** Maximum length of an email address on the account server. */
const MAX_ADDRESS_LENGTH = 255;

/** Maximum length of a password on the account server, in bytes of UTF-8. */
const MAX_PASSWORD_BYTES = 72;

/** Returns the error text for the value of a form field, or undefined if the value is valid. */
export type Check = (value: string, texts: AppLocalizations) => string | undefined;

export const checkEmail: Check = (email, texts) => {
  if (!email) return texts.pageLoginRequired;
  const isValid = email.length <= MAX_ADDRESS_LENGTH && emailPattern.test(email);
  return isValid ? undefined : texts.pageLoginInvalidEmail;
};

export const checkPassword: Check = (password, texts) => {
  if (!password) return texts.pageLoginRequired;
  // Counts characters like the account server: "🎸" is one character, although its `length` is 2.
  const { length } = [...password];
  if (length < 8 || length > 64) return texts.pageLoginPasswordCheck;
  return new TextEncoder().encode(password).length > MAX_PASSWORD_BYTES
    ? texts.pageLoginPasswordTooLong
    : undefined;
};
