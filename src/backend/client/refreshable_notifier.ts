import { ValueNotifier } from '../../utils/value_notifier';

/** Observable value with a refresh function: `manualRefresh` calls all functions that `onRefresh` has registered. */
export class RefreshableNotifier<T> extends ValueNotifier<T> {
  private readonly callbacks: (() => Promise<void>)[] = [];

  onRefresh(callback: () => Promise<void>): void {
    this.callbacks.push(callback);
  }

  /** Makes all listeners reload their data, without waiting for them. */
  manualRefresh(): void {
    for (const callback of this.callbacks) void callback();
  }
}
