/** Delays an action, and cancels it if another action follows within the delay. */
export class Debouncer {
  private timer: ReturnType<typeof setTimeout> | undefined;

  /** `delay` is in milliseconds. */
  constructor(private readonly delay: number) {}

  run(action: () => void): void {
    this.dispose();
    this.timer = setTimeout(action, this.delay);
  }

  dispose(): void {
    clearTimeout(this.timer);
  }
}
