import type { MachineSpeed } from './machine_speed';

/** Result of a measurement. */
export interface BenchFigure {
  readonly name: string;
  readonly value: number;
  readonly unit: string;
  /** Largest acceptable value. Budgets for durations apply to the reference machine. */
  readonly budget?: number;
  /** Speed measurement that adjusts a time budget to this machine. Defaults to `press`. */
  readonly scaledBy?: keyof MachineSpeed;
}
