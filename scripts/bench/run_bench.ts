/** Runs every measurement in scripts/bench/ and prints each figure beside its budget, scaled to this machine. */
import { readdirSync } from 'node:fs';
import { loadavg } from 'node:os';
import type { BenchFigure } from './figure';
import { measureMachine } from './machine_speed';

/** Above this load other programs take part in what is measured. */
const QUIET = 2;

const only = process.argv[2];
const loads: number[] = [];
const machine = await measureMachine();
const budgetHere = ({ budget, unit, of = 'press' }: BenchFigure) =>
  budget !== undefined && unit === 'ms' ? budget * machine[of] : budget;
const rounded = (value: number) => value.toLocaleString('en', { maximumFractionDigits: 2 });
console.log(
  `Beside the machine that the budgets were set on, a press takes ${rounded(machine.press)} times as long here, and work ` +
    `alone ${rounded(machine.work)} times. The budgets are scaled to it.\n`,
);

for (const file of readdirSync(new URL('./figures/', import.meta.url)).sort()) {
  if (only && !file.startsWith(only)) continue;
  loads.push(loadavg()[0] ?? 0);
  const module: { bench: () => Promise<BenchFigure[]> } = await import(`./figures/${file}`);
  for (const figure of await module.bench()) {
    const { name, value, unit } = figure;
    const budget = budgetHere(figure);
    const measured = `${rounded(value)} ${unit}`;
    const verdict =
      budget === undefined ? '' : `  (budget ${rounded(budget)} ${unit})${value > budget ? '  OVER' : ''}`;
    console.log(`${name.padEnd(60)} ${measured.padStart(14)}${verdict}`);
  }
}
const load = Math.max(...loads);
console.log(`\nThe machine's load was up to ${load.toFixed(1)}.`);
if (load > QUIET)
  console.log(`Above ${QUIET} the times mean nothing: measure again when the machine is quiet.`);
process.exit(0);
