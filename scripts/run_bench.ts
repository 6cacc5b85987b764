/** Runs every measurement in scripts/bench/ and prints each figure beside its budget. */
import { readdirSync } from 'node:fs';
import type { BenchFigure } from './bench/figure';

const only = process.argv[2];
// The optional argument is a prefix of the file name. The files run one after another in sorted
// order, so they don't disturb each other's figures.
for (const file of readdirSync(new URL('./bench/', import.meta.url)).sort()) {
  if (only && !file.startsWith(only)) continue;
  const module: { bench?: () => Promise<BenchFigure[]> } = await import(`./bench/${file}`);
  for (const { name, value, unit, budget } of (await module.bench?.()) ?? []) {
    const measured = `${value.toLocaleString('en', { maximumFractionDigits: 2 })} ${unit}`;
    // A value equal to its budget still passes; a figure without a budget gets no verdict.
    const verdict =
      budget === undefined ? '' : `  (budget ${budget} ${unit})${value > budget ? '  OVER' : ''}`;
    console.log(`${name.padEnd(60)} ${measured.padStart(14)}${verdict}`);
  }
}
// Ends the process even if a measurement left timers or handles open.
process.exit(0);
