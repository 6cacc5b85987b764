/**
 * Time for which a failed request is remembered. React renders a component again after a failure and must then get the
 * same promise: a new request for every render would never end.
 */
const FAILURE_MEMORY_MS = 500;

const failedRequests = new Set<() => void>();

/** Lets the next call of every `loadOnce` function repeat a request that has just failed, for "Try again" buttons. */
export function forgetFailures(): void {
  for (const forget of failedRequests) forget();
}

/**
 * Returns a function that loads the value of each key only once. Calls with the same key return the same promise, as
 * React's `use` requires.
 */
export function loadOnce<K, V>(load: (key: K) => Promise<V>): (key: K) => Promise<V> {
  const requests = new Map<K, Promise<V>>();
  return key => {
    const known = requests.get(key);
    if (known) return known;
    const request = load(key);
    requests.set(key, request);
    request.then(
      // With these properties React renders the value at once. Without them it may show a fallback for 300 ms.
      value => Object.assign(request, { status: 'fulfilled', value }),
      () => {
        const forget = () => {
          // A new request may already have replaced the failed one.
          if (requests.get(key) === request) requests.delete(key);
          failedRequests.delete(forget);
        };
        failedRequests.add(forget);
        setTimeout(forget, FAILURE_MEMORY_MS);
      },
    );
    return request;
  };
}
