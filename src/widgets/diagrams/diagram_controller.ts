type Play = (reversed: boolean) => void;

/** Lets another component, such as a play button, play a diagram. `reversed` means that the highest note is first. */
export class DiagramController {
  private callback: Play | undefined;

  play(reversed = false): void {
    this.callback?.(reversed);
  }

  /** Sets the function that plays the diagram. Returns a function that undoes this. */
  attach(callback: Play): () => void {
    this.callback = callback;
    return () => {
      if (this.callback === callback) this.callback = undefined;
    };
  }
}
