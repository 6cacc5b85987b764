import type { MachineSpeed } from './machine_speed';

/** Result of a measurement. */
export interface BenchFigure {
  readonly name: string;
  readonly value: number;
  readonly unit: string;
  /** Largest acceptable value. Times are for the reference machine, and scaled to the speed of this machine. */
  readonly budget?: number;
  /** Ratio by which a time budget is multiplied on this machine. Defaults to `press`. */
  readonly scaledBy?: keyof MachineSpeed;
}
