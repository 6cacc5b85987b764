import type { MachineSpeed } from './machine_speed';

/** Result of a measurement. */
export interface BenchFigure {
  readonly name: string;
  readonly value: number;
  readonly unit: string;
  /** Largest acceptable value. Budgets for durations apply to the reference machine. */
  readonly budget?: number;
  /** Measured speed of this machine by which the budget is multiplied. Default: `press`. */
  readonly scaledBy?: keyof MachineSpeed;
}
