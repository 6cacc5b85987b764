/**
 * Maximum number of records that one account can have in a collection, so that no account fills the disk. A learner who
 * takes 30 quizzes a day has 110,000 records after ten years.
 */
const LIMITS = { quiz_activity: 250_000, daily_activity: 10_000 };

/** Maximum for all other collections. Their texts can be long, and the app reads all records in a single list. */
const OTHER_LIMIT = 200;

/** If an account has more records than this, their number is cached. Counting fewer records takes only 0.1 ms. */
const MAX_UNCACHED_COUNT = 1000;

module.exports = {
  /** Refuses a new record when the learner's account is full. The app recognises the code `account_full`. */
  check({ app, collection, record }) {
    const limit = LIMITS[collection.name] ?? OTHER_LIMIT;
    const user = record.get('user');
    // Counting many records is slow, so the number of records that the account may still add is cached.
    const store = $app.store();
    const key = `free records ${collection.name} ${user}`;
    const free = store.get(key) ?? 0;
    if (free > 0) return store.set(key, free - 1);

    const count = app.countRecords(collection.name, $dbx.hashExp({ user }));
    if (count >= limit) {
      const problem = new ValidationError('account_full', `An account can have ${limit} of these records.`);
      throw new BadRequestError('This account is full.', { user: problem });
    }
    if (count > MAX_UNCACHED_COUNT) store.set(key, limit - count - 1);
  },
};
