import type { MachineSpeed } from './machine_speed';

/** Result of a measurement. */
export interface BenchFigure {
  readonly name: string;
  readonly value: number;
  readonly unit: string;
  /** Largest acceptable result of the measurement. Budgets for durations apply to the reference machine. */
  readonly budget?: number;
  /**
   * Name of the factor that adapts a time budget to the speed of this machine. "nothing" for frames, because a faster
   * machine doesn't make the screen faster.
   */
  readonly scaledBy?: keyof MachineSpeed | 'nothing';
}
