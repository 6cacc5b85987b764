/** The list of names under which learners have something stored. It only grows. */
import { readFileSync, writeFileSync } from 'node:fs';

const LIST = 'scripts/names/stored_names.txt';

const storedNames = () => readFileSync(LIST, 'utf8').trim().split('\n');

/** What the list has and the code lacks, and the other way round. */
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
