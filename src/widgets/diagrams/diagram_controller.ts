type Play = (reversed: boolean) => void;

/** Lets another component, such as a play button, play a diagram: `reversed` starts with the highest note. */
export class DiagramController {
  private callback: Play | undefined;

  play(reversed = false): void {
    this.callback?.(reversed);
  }

  /** Connects a diagram to this controller. Returns a function that disconnects it. */
  attach(callback: Play): () => void {
    this.callback = callback;
    return () => {
      if (this.callback === callback) this.callback = undefined;
    };
  }
}
