/**
 * Minimum time between a failed request and the next attempt. React renders a component again after each failure, so
 * without this delay it would send requests endlessly.
 */
const FAILURE_MEMORY_MS = 500;

const failedRequests = new Set<() => void>();

/** Lets all `loadOnce` functions repeat failed requests without a delay. Called by "Try again" buttons. */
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
      // React's `use` reads these properties to render the value at once. Without them, it may wait for 300 ms.
      value => Object.assign(request, { status: 'fulfilled', value }),
      () => {
        const forget = () => {
          // Deletes only the failed request, not a newer request with the same key.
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
