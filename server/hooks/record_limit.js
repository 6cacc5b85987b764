/**
 * Most records that an account can have in one collection, so that no single account fills the disk. Thirty quizzes a
 * day for ten years are 110,000.
 */
const LIMITS = { quiz_activity: 250_000, daily_activity: 10_000 };
const OTHER_LIMIT = 1000;

/** Counting this many records takes 0.1 ms. */
const QUICKLY_COUNTED = 1000;

module.exports = {
  /** Refuses a new record when its owner's account is full. The app recognises the code `account_full`. */
  check({ app, collection, record }) {
    const limit = LIMITS[collection.name] ?? OTHER_LIMIT;
    const user = record.get('user');
    // Large accounts are counted once, and again when as many records as were missing to the limit have been added.
    const store = $app.store();
    const name = `free records ${collection.name} ${user}`;
    const free = store.get(name) ?? 0;
    if (free > 0) return store.set(name, free - 1);

    const count = app.countRecords(collection.name, $dbx.hashExp({ user }));
    if (count >= limit) {
      const problem = new ValidationError('account_full', `An account can have ${limit} of these records.`);
      throw new BadRequestError('This account is full.', { user: problem });
    }
    if (count > QUICKLY_COUNTED) store.set(name, limit - count - 1);
  },
};
