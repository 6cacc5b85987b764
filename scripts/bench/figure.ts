import type { MachineSpeed } from './machine_speed';

/** Result of a measurement. */
export interface BenchFigure {
  readonly name: string;
  readonly value: number;
  readonly unit: string;
  /** Largest acceptable value. Budgets for durations apply to the reference machine. */
  readonly budget?: number;
  /** Property of `MachineSpeed` by which the budget is multiplied on other machines. Default: `press`. */
  readonly scaledBy?: keyof MachineSpeed;
}
