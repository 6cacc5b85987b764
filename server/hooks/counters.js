const MINUTES = 5;

/** Counters of tries or bytes. Each of them starts again at zero after five minutes. */
module.exports = {
  /** Adds `amount` to a counter. Returns its new total, and the number of minutes until it starts again. */
  add(name, amount) {
    const now = Date.now();
    const latestEnd = now + MINUTES * 60_000;
    let counter;
    $app.store().setFunc(name, former => {
      // A later end means that the server's clock was put back.
      const isRunning = former?.end > now && former.end <= latestEnd;
      const { total, end } = isRunning ? former : { total: 0, end: latestEnd };
      // The counter may have started again at zero since the amount to subtract was added.
      counter = { total: Math.max(total + amount, 0), end };
      return counter;
    });
    return { total: counter.total, waitMinutes: Math.ceil((counter.end - now) / 60_000) };
  },
};
