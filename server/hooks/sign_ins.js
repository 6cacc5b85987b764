/** Number of passwords that one network address may try for one account within `MINUTES`. */
const TRIES = 10;
const MINUTES = 5;

/**
 * Limits guesses by account and network address together. A limit by address alone would lock out a whole school, and
 * a limit by account alone would let strangers lock out its owner.
 */
module.exports = {
  /** Handles a request to sign in. Answers with status 429 after too many wrong passwords. */
  guard(e) {
    const { contentLength } = e.request;
    if (contentLength < 0 || contentLength > 10_000)
      throw new BadRequestError('The request is too long for an email address and a password.');
    // Reads the body like PocketBase does, so that a form with several addresses can't hide which account is tried.
    const entry = new DynamicModel({ identity: '' });
    e.bindBody(entry);
    const name = `sign-in ${e.realIP()} ${entry.identity.trim().toLowerCase()}`;
    const now = Date.now();
    let tries = 1;
    let end = now + MINUTES * 60_000;
    $app.store().setFunc(name, former => {
      if (former && former.end >= now) {
        tries = former.tries + 1;
        end = former.end;
      }
      return { tries, end };
    });
    if (tries > TRIES) {
      const waitMinutes = Math.max(1, Math.ceil((end - now) / 60_000));
      return e.json(429, { status: 429, message: 'Too many wrong passwords.', data: {}, waitMinutes });
    }
    try {
      e.next();
    } catch (error) {
      // PocketBase's limit by network address refused the request, so no password was checked. Frees the memory.
      if (error.value?.status === 429) $app.store().remove(name);
      throw error;
    }
    $app.store().remove(name);
  },

  /** Removes counters whose time is over. */
  removeExpired: () => removeCounters((_, { end }) => end < Date.now()),

  /** Allows new attempts for an account whose owner has set a new password by mail. */
  reset: email => removeCounters(name => name.endsWith(` ${email.toLowerCase()}`)),
};

function removeCounters(isDue) {
  const all = $app.store().getAll();
  for (const name in all) {
    if (name.startsWith('sign-in ') && isDue(name, all[name])) $app.store().remove(name);
  }
}
