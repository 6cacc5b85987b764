/**
 * Keeps one entry in the browser's history for every open page and dialog, so that the browser's, the phone's and
 * the keyboard's back go through the page stack, and leave the app where nothing is open.
 */
export class HistoryMirror {
  /** How many pages the stack has open, and how many the current history entry stands for. */
  private wanted = 0;
  private reached: number;
  private travelling = false;

  constructor(
    private readonly history: Pick<History, 'state' | 'pushState' | 'go'>,
    /** Closes the topmost page, if it lets itself be closed. */
    private readonly onBack: (event: Partial<PopStateEvent>) => void,
  ) {
    // After a reload the history still holds the pages of the former run.
    this.reached = depthOf(history.state);
    this.adjust();
  }

  follow(depth: number): void {
    this.wanted = depth;
    this.adjust();
  }

  /** To be called with every `popstate` event. */
  arrived(event: Partial<PopStateEvent>): void {
    const left = this.reached;
    this.reached = depthOf(event.state);
    if (!this.travelling) {
      // The history is put right once, after all of them.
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
