/**
 * Keeps one entry in the browser history for each open page and dialog. The Back button of the browser or phone then
 * closes the pages and dialogs one by one, and leaves the app from the home page.
 */
export class HistoryMirror {
  /** Number of history entries that the app needs: one for each open page and dialog. */
  private wanted = 0;
  /** Number of open pages and dialogs according to the current entry in the browser history. */
  private reached: number;
  private travelling = false;

  constructor(
    private readonly history: Pick<History, 'state' | 'pushState' | 'go'>,
    /** Called when the learner goes back. Closes the topmost page, unless the page prevents this. */
    private readonly onBack: (event: Partial<PopStateEvent>) => void,
  ) {
    // After a reload, the browser history still has entries for the pages that were open before.
    this.reached = depthOf(history.state);
    this.adjust();
  }

  follow(depth: number): void {
    this.wanted = depth;
    this.adjust();
  }

  /** Handles the browser's `popstate` event, which reports that the current history entry has changed. */
  arrived(event: Partial<PopStateEvent>): void {
    const left = this.reached;
    this.reached = depthOf(event.state);
    if (!this.travelling) {
      // Keeps `adjust` from changing the browser history while several pages are being closed.
      this.travelling = true;
      for (let depth = left; depth > this.reached; depth--) this.onBack(event);
    }
    this.travelling = false;
    this.adjust();
  }

  private adjust(): void {
    if (this.travelling) return;
    while (this.reached < this.wanted) this.history.pushState({ depth: ++this.reached }, '');
    if (this.reached > this.wanted) {
      this.travelling = true;
      this.history.go(this.wanted - this.reached);
    }
  }
}

const depthOf = (state: unknown): number => (state as { depth?: number } | null)?.depth ?? 0;
