/**
 * Keeps one browser history entry for each open page and dialog. The Back button of the browser or phone then closes
 * them one by one, and leaves the app when none is open.
 */
export class HistoryMirror {
  /** Number of pages and dialogs that are open. */
  private wanted = 0;
  /** Number of pages and dialogs according to the current history entry. */
  private reached: number;
  private travelling = false;

  constructor(
    private readonly history: Pick<History, 'state' | 'pushState' | 'go'>,
    /** Closes the topmost page, unless the page prevents that. */
    private readonly onBack: (event: Partial<PopStateEvent>) => void,
  ) {
    // After a reload, the history still has the entries of the pages that were open before.
    this.reached = depthOf(history.state);
    this.adjust();
  }

  follow(depth: number): void {
    this.wanted = depth;
    this.adjust();
  }

  /** Handles a `popstate` event. */
  arrived(event: Partial<PopStateEvent>): void {
    const left = this.reached;
    this.reached = depthOf(event.state);
    if (!this.travelling) {
      // Prevents `adjust` from running for each closed page. It runs once afterwards.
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
