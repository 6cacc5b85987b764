const numbersOf = (version: string) =>
  version.split('.').map(part => (/^\d+$/.test(part) ? Number(part) : Number.NaN));

/** Whether an app of this version has news for somebody who last saw the other one. The third number brings none. */
export function isVersionNewer(version: string, lastSeen: string): boolean {
  if (lastSeen === '') return true;
  const [now, seen] = [numbersOf(version), numbersOf(lastSeen)];
  if ([...now, ...seen].some(Number.isNaN)) return false;
  const [major = 0, minor = Number.NaN] = now;
  const [seenMajor = 0, seenMinor = Number.NaN] = seen;
  return major === seenMajor ? minor > seenMinor : major > seenMajor;
}
