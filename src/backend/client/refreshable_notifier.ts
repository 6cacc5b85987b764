import { ValueNotifier } from '../../utils/value_notifier';

/** A value notifier that others can also ask to look again although the value is the same. */
export class RefreshableNotifier<T> extends ValueNotifier<T> {
  private readonly callbacks: (() => Promise<void>)[] = [];

  onRefresh(callback: () => Promise<void>): void {
    this.callbacks.push(callback);
  }

  /** Starts every callback and waits for none. */
  manualRefresh(): void {
    for (const callback of this.callbacks) void callback();
  }
}
