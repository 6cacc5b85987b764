/** Runs only the last of a quick series of actions, once the delay has passed without another. */
export class Debouncer {
  private timer: ReturnType<typeof setTimeout> | undefined;

  /** The delay is in milliseconds. */
  constructor(private readonly delay: number) {}

  run(action: () => void): void {
    this.dispose();
    this.timer = setTimeout(action, this.delay);
  }

  dispose(): void {
    clearTimeout(this.timer);
  }
}
