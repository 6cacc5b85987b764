/** How often somebody may try a password for one account from one network address. */
const TRIES = 10;
const MINUTES = 5;

/** Whoever tries on is stopped alone: the same address may be a whole school's, and the account somebody else's. */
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
    $app.store().setFunc(name, former => {
      const isOver = !former || former.end < now;
      if (!isOver) tries = former.tries + 1;
      return { tries, end: isOver ? now + MINUTES * 60_000 : former.end };
    });
    if (tries > TRIES) throw new TooManyRequestsError('Too many wrong passwords. Try again in some minutes.');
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
