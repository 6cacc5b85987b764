type Play = (reversed: boolean) => void;

/** Lets another component, such as a play button, play a diagram. */
export class DiagramController {
  private callback: Play | undefined;

  /** Plays the notes from the lowest to the highest, or from the highest to the lowest if `reversed` is true. */
  play(reversed = false): void {
    this.callback?.(reversed);
  }

  /** Registers a function that plays the diagram. Returns a function that removes the registration. */
  attach(callback: Play): () => void {
    this.callback = callback;
    return () => {
      if (this.callback === callback) this.callback = undefined;
    };
  }
}
