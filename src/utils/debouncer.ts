/** Runs an action after a delay. If another action follows within the delay, only the later action runs. */
export class Debouncer {
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly delayMs: number) {}

  run(action: () => void): void {
    this.dispose();
    this.timer = setTimeout(action, this.delayMs);
  }

  dispose(): void {
    clearTimeout(this.timer);
  }
}
