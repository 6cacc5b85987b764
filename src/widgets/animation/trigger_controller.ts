/** Lets the owner of an animated component set its motion off from outside. Holds one component at most. */
export class TriggerController {
  #trigger: (() => void) | undefined;

  /** Returns the operation that detaches the trigger again, unless another one has taken its place. */
  attach(trigger: () => void): () => void {
    this.#trigger = trigger;
    return () => {
      if (this.#trigger === trigger) this.#trigger = undefined;
    };
  }

  protected trigger(): void {
    this.#trigger?.();
  }
}
