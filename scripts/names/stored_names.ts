/** Reads and extends the list of names under which learners' data is stored. Never removes names from the list. */
import { readFileSync, writeFileSync } from 'node:fs';

const LIST = 'scripts/names/stored_names.txt';

const storedNames = () => readFileSync(LIST, 'utf8').trim().split('\n');

/**
 * Compares the code with the list of names under which learners' data is stored. `lost` names are missing from the
 * code, `added` names are missing from the list.
 */
export function compareNames(inCode: readonly string[]) {
  const stored = storedNames();
  return {
    lost: stored.filter(name => !inCode.includes(name)),
    added: inCode.filter(name => !stored.includes(name)),
  };
}

export function addNames(inCode: readonly string[]): void {
  const names = [...storedNames(), ...compareNames(inCode).added].sort();
  writeFileSync(LIST, `${names.join('\n')}\n`);
}
