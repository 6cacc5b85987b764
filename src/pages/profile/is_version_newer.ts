const numbersOf = (version: string) =>
  version.split('.').map(part => (/^\d+$/.test(part) ? Number(part) : Number.NaN));

/**
 * Returns whether the changelog has news in `version` for a learner who last read it in version `lastSeen`. Compares
 * only the first two numbers: 1.6.3 has no news after 1.6.0.
 */
export function isVersionNewer(version: string, lastSeen: string): boolean {
  if (lastSeen === '') return true;
  const [now, seen] = [numbersOf(version), numbersOf(lastSeen)];
  if ([...now, ...seen].some(Number.isNaN)) return false;
  const [major = 0, minor = Number.NaN] = now;
  const [seenMajor = 0, seenMinor = Number.NaN] = seen;
  return major === seenMajor ? minor > seenMinor : major > seenMajor;
}
