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
    const identity = `${e.requestInfo().body.identity}`.trim().toLowerCase();
    const name = `sign-in ${e.realIP()} ${identity}`;
    const now = Date.now();
    let tries = 1;
    $app.store().setFunc(name, former => {
      const isOver = !former || former.end < now;
      if (!isOver) tries = former.tries + 1;
      return { tries, end: isOver ? now + MINUTES * 60_000 : former.end };
    });
    if (tries > TRIES) throw new TooManyRequestsError('Too many wrong passwords. Try again in some minutes.');
    e.next();
    $app.store().remove(name);
  },

  /** Forgets what has run out. */
  tidy() {
    const all = $app.store().getAll();
    for (const name in all) {
      if (name.startsWith('sign-in ') && all[name].end < Date.now()) $app.store().remove(name);
    }
  },
};
