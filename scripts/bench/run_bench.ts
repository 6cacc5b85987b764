/** Runs all measurements in scripts/bench/figures/ and prints each result with its budget, scaled to this machine. */
import { readdirSync } from 'node:fs';
import { loadavg } from 'node:os';
import type { BenchFigure } from './figure';
import { measureMachine } from './machine_speed';

/** Load average above which other programs slow down the measurements too much. */
const MAX_LOAD = 2;

const all = readdirSync(new URL('./figures/', import.meta.url)).sort();
const [wanted = ''] = process.argv.slice(2);
const files = all.filter(file => file.startsWith(wanted));
if (files.length === 0) {
  const names = all.map(file => file.replace('.ts', '')).join(', ');
  console.error(`There is no measurement "${wanted}". Choose one of these: ${names}`);
  process.exit(1);
}

const loads: number[] = [];
const machine = await measureMachine();
const budgetHere = ({ budget, unit, scaledBy = 'press' }: BenchFigure) =>
  budget !== undefined && unit === 'ms' && scaledBy !== 'nothing' ? budget * machine[scaledBy] : budget;
const rounded = (value: number) => value.toLocaleString('en', { maximumFractionDigits: 2 });
console.log(
  `This machine takes ${rounded(machine.press)} times as long as the reference machine to answer a press, and ` +
    `${rounded(machine.work)} times as long for pure computation. Time budgets are scaled accordingly.\n`,
);

for (const file of files) {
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
console.log(`\nHighest load average during the measurements: ${load.toFixed(1)}`);
if (load > MAX_LOAD)
  console.log(
    `Above a load of ${MAX_LOAD} the times are unreliable. Measure again when no other program is busy.`,
  );
process.exit(0);
