/** Passwords that may be tried for one account from one network address within `MINUTES`. */
const TRIES = 10;
const MINUTES = 5;

/**
 * Limits guesses by account and network address together. A limit by address alone would lock out a whole school, and
 * a limit by account alone would let strangers lock out its owner.
 */
module.exports = {
  /** Lets a request to sign in pass, or refuses it. */
  guard(e) {
    const { contentLength } = e.request;
    if (contentLength < 0 || contentLength > 10_000)
      throw new BadRequestError('An address and a password are shorter.');
    // Read as the sign-in itself does: a form may name several accounts, of which one counts.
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
      // Refused by network address, no password was tried. Thousands of such requests would fill the memory.
      if (error.value?.status === 429) $app.store().remove(name);
      throw error;
    }
    $app.store().remove(name);
  },

  /** Forgets what has run out. */
  tidy: () => forget((_, { end }) => end < Date.now()),

  /** Lets somebody try anew who has shown that the account is theirs. */
  forgive: email => forget(name => name.endsWith(` ${email.toLowerCase()}`)),
};

function forget(isDue) {
  const all = $app.store().getAll();
  for (const name in all) {
    if (name.startsWith('sign-in ') && isDue(name, all[name])) $app.store().remove(name);
  }
}
