/** Lets the owner of an animated component set its motion off from outside. Holds one component at most. */
export class TriggerController {
  private attached: (() => void) | undefined;

  /** Returns the operation that detaches the trigger again, unless another one has taken its place. */
  attach(trigger: () => void): () => void {
    this.attached = trigger;
    return () => {
      if (this.attached === trigger) this.attached = undefined;
    };
  }

  protected trigger(): void {
    this.attached?.();
  }
}
