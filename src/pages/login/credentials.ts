/** What the login pages say of an address and a password before the server is asked. */
import type { AppLocalizations } from '../../l10n/app_localizations';

/** As browsers check addresses, with a point in the domain: mail from the server has to arrive there. */
const address = /^[\w.!#$%&'*+/=?^`{|}~-]+@[a-z\d]([a-z\d-]*[a-z\d])?(\.[a-z\d]([a-z\d-]*[a-z\d])?)+$/i;

/** Longest address with which the account server lets a learner sign in. */
const MAX_ADDRESS_LENGTH = 255;

/** Longest password that the account server accepts, in bytes of UTF-8. */
const MAX_PASSWORD_BYTES = 71;

/** What is wrong with the text of a field, if anything. */
export type Check = (value: string, texts: AppLocalizations) => string | undefined;

export const checkEmail: Check = (email, texts) => {
  if (!email) return texts.pageLoginRequired;
  const isValid = email.length <= MAX_ADDRESS_LENGTH && address.test(email);
  return isValid ? undefined : texts.pageLoginInvalidEmail;
};

export const checkPassword: Check = (password, texts) => {
  if (!password) return texts.pageLoginRequired;
  if (password.length < 8 || password.length > 64) return texts.pageLoginPasswordCheck;
  return new TextEncoder().encode(password).length > MAX_PASSWORD_BYTES
    ? texts.pageLoginPasswordTooLong
    : undefined;
};
