/**
 * Maximum number of requests that are handled at the same time. A higher number wouldn't be faster, but would need more
 * memory: up to 20 MB for a long batch or list.
 */
const MAX_HANDLED = 8;

/**
 * Maximum number of requests that are handled or waiting. Each takes 0.7 MB of memory. The apps of 40 learners in a class
 * can send 320 requests when they start.
 */
const MAX_QUEUED = 400;

/**
 * Time in milliseconds after which a queue is deleted if no request has left it: see tavolen.pb.js. This also frees the
 * places of requests that ended with a crash inside PocketBase.
 */
const LIFETIME = 600_000;

/**
 * Queues for sign-ins and for requests that read or change records. Without them, many requests at the same time could fill
 * the memory or keep the processor busy. Each network address has its own queue, so that learners don't have to wait for
 * all requests of others.
 */
module.exports = {
  /** Calls `handle` when it is the request's turn. Refuses the request if the queue is full. */
  handleInTurn(address, handle) {
    const store = $app.store();
    const name = `queue ${address}`;
    const end = () => Date.now() + LIFETIME;
    // `joined` and `left` count the requests that have joined and left the queue so far.
    const update = change =>
      store.setFunc(name, queue => change(queue ?? { joined: 0, left: 0, end: end() }));
    let place;
    update(queue => {
      if (queue.joined - queue.left < MAX_QUEUED) place = queue.joined + 1;
      return { ...queue, joined: place ?? queue.joined };
    });
    if (!place) throw new TooManyRequestsError('Too many requests.');
    try {
      while (place > (store.get(name)?.left ?? place) + MAX_HANDLED) sleep(3);
      return handle();
    } finally {
      // Without the minimum, `left` would exceed `joined` if the queue was deleted in the meantime.
      update(({ joined, left }) => ({ joined, left: Math.min(left + 1, joined), end: end() }));
    }
  },
};
