/** How long a failure is remembered, in milliseconds: who asked has to see it, and who comes later tries again. */
const FAILURE_MS = 500;

/** Loads each thing once. Every render gets the same promise for it, as React's `use` wants it. */
export function loadOnce<K, V>(load: (key: K) => Promise<V>): (key: K) => Promise<V> {
  const requests = new Map<K, Promise<V>>();
  return key => {
    const known = requests.get(key);
    if (known) return known;
    const request = load(key);
    requests.set(key, request);
    request.then(
      // So React draws at once what needs it. It would keep that empty for 300 ms even now.
      value => Object.assign(request, { status: 'fulfilled', value }),
      () => setTimeout(() => requests.delete(key), FAILURE_MS),
    );
    return request;
  };
}
