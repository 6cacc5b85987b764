/** Runs every measurement in scripts/bench/ and prints each figure beside its budget. */
import { readdirSync } from 'node:fs';
import { loadavg } from 'node:os';
import type { BenchFigure } from './figure';

/** Above this load other programs take part in what is measured. */
const QUIET = 2;

const only = process.argv[2];
const loads: number[] = [];
for (const file of readdirSync(new URL('./figures/', import.meta.url)).sort()) {
  if (only && !file.startsWith(only)) continue;
  loads.push(loadavg()[0] ?? 0);
  const module: { bench: () => Promise<BenchFigure[]> } = await import(`./figures/${file}`);
  for (const { name, value, unit, budget } of await module.bench()) {
    const measured = `${value.toLocaleString('en', { maximumFractionDigits: 2 })} ${unit}`;
    const verdict =
      budget === undefined ? '' : `  (budget ${budget} ${unit})${value > budget ? '  OVER' : ''}`;
    console.log(`${name.padEnd(60)} ${measured.padStart(14)}${verdict}`);
  }
}
const load = Math.max(...loads);
console.log(`\nThe machine's load was up to ${load.toFixed(1)}.`);
if (load > QUIET)
  console.log(`Above ${QUIET} the times mean nothing: measure again when the machine is quiet.`);
process.exit(0);
