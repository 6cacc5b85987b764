import { ValueNotifier } from '../../utils/value_notifier';

/** Value notifier that can also ask its listeners to reload while the value stays the same. */
export class RefreshableNotifier<T> extends ValueNotifier<T> {
  private readonly callbacks: (() => Promise<void>)[] = [];

  onRefresh(callback: () => Promise<void>): void {
    this.callbacks.push(callback);
  }

  /** Calls all callbacks without waiting for their results. */
  manualRefresh(): void {
    for (const callback of this.callbacks) void callback();
  }
}
