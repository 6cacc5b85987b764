/** Lets a parent component trigger the animation of a child. A controller is attached to at most one child. */
export class TriggerController {
  private attached: (() => void) | undefined;

  /** Registers a function that starts an animation. Returns a function that removes the registration. */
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
