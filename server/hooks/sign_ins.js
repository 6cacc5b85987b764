/** Number of passwords that can be tried for one account from one network address within five minutes. */
const MAX_TRIES = 10;

/**
 * Limits wrong passwords for each combination of account and network address. A limit for each address would lock out a
 * whole school, and a limit for each account would let strangers lock out its owner.
 */
module.exports = {
  /** Handles a request to sign in. Responds with status 429 after too many attempts. */
  guard(e) {
    const counters = require(`${__hooks}/counters.js`);
    // Reads the email address in the same way as PocketBase. Otherwise, if a request contains two addresses, a wrong
    // password could be counted for the wrong account.
    const entry = new DynamicModel({ identity: '' });
    e.bindBody(entry);
    const name = `sign-in ${e.realIP()} ${entry.identity.trim().toLowerCase()}`;
    const { total: tries, waitMinutes } = counters.add(name, 1);
    if (tries > MAX_TRIES) {
      return e.json(429, { status: 429, message: 'Too many wrong passwords.', data: {}, waitMinutes });
    }
    try {
      e.next();
    } catch (error) {
      if (error.value?.status !== 429) throw error;
      // PocketBase received too many requests and didn't check the password. This attempt therefore doesn't count.
      if (tries === 1) $app.store().remove(name);
      else counters.add(name, -1);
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
