import type { MachineSpeed } from './machine_speed';

/** One measured figure beside what it may be at most. */
export interface BenchFigure {
  readonly name: string;
  readonly value: number;
  readonly unit: string;
  readonly budget?: number;
  /** What the time was taken of, if not of a press on a slowed phone. Budgets of other units hold on every machine. */
  readonly of?: keyof MachineSpeed;
}
