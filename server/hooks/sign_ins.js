/** Number of passwords that can be tried for one account from one network address within `MINUTES`. */
const MAX_TRIES = 10;
const MINUTES = 5;

/**
 * Limits wrong passwords for each combination of account and network address. A limit for each address would lock out a
 * whole school, and a limit for each account would let strangers lock out its owner.
 */
module.exports = {
  /** Handles a request to sign in. Responds with status 429 after too many attempts. */
  guard(e) {
    // Reads the email address in the same way as PocketBase. Otherwise, if a request contains two addresses, a wrong
    // password could be counted for the wrong account.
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
    if (tries > MAX_TRIES) {
      const waitMinutes = Math.max(1, Math.ceil((end - now) / 60_000));
      return e.json(429, { status: 429, message: 'Too many wrong passwords.', data: {}, waitMinutes });
    }
    try {
      e.next();
    } catch (error) {
      if (error.value?.status !== 429) throw error;
      // PocketBase received too many requests and didn't check the password. This attempt therefore doesn't count.
      if (tries === 1) $app.store().remove(name);
      else $app.store().setFunc(name, counter => ({ tries: (counter?.tries ?? tries) - 1, end }));
      // The limit for sign-ins in settings.js counts the requests of one minute.
      return e.json(429, { status: 429, message: 'Too many sign-ins.', data: {}, waitMinutes: 1 });
    }
    $app.store().remove(name);
  },

  /** Allows new attempts to sign in after the learner has set a new password by mail. */
  reset(email) {
    const store = $app.store();
    for (const name of store.keys()) {
      if (name.startsWith('sign-in ') && name.endsWith(` ${email.toLowerCase()}`)) store.remove(name);
    }
  },
};
