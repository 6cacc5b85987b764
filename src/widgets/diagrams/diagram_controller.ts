type Play = (reversed: boolean) => void;

/** Plays the diagram that it was given to, from outside: from the bass up, or reversed. */
export class DiagramController {
  private callback: Play | undefined;

  play(reversed = false): void {
    this.callback?.(reversed);
  }

  /** Called by the diagram. Gives the operation that lets go of it again. */
  attach(callback: Play): () => void {
    this.callback = callback;
    return () => {
      if (this.callback === callback) this.callback = undefined;
    };
  }
}
