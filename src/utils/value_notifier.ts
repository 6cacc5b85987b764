import { atom, type ReadableAtom, type WritableAtom } from 'nanostores';

/**
 * Observable value that calls its listeners when the value changes. Components read it with `useStore(notifier)`. It is
 * a Nanostores atom in the form of a class, so that stores can extend it with their own methods. Only these methods can
 * change the value. For a value that all code can change, use `ValueNotifier`.
 */
export class ReadableNotifier<T> implements ReadableAtom<T> {
  protected readonly atom: WritableAtom<T>;

  constructor(readonly init: T) {
    this.atom = (atom as (value: T) => WritableAtom<T>)(init);
  }

  get value(): T {
    return this.atom.value as T;
  }

  get lc(): number {
    return this.atom.lc;
  }

  get = (): T => this.value;
  eq: WritableAtom<T>['eq'] = (a, b) => this.atom.eq(a, b);
  listen: WritableAtom<T>['listen'] = listener => this.atom.listen(listener);
  subscribe: WritableAtom<T>['subscribe'] = listener => this.atom.subscribe(listener);
  notify: WritableAtom<T>['notify'] = oldValue => this.atom.notify(oldValue);
  off = (): void => this.atom.off();
}

/** Observable value that can be assigned: `notifier.value = 5`. */
export class ValueNotifier<T> extends ReadableNotifier<T> implements WritableAtom<T> {
  override get value(): T {
    return super.value;
  }

  override set value(value: T) {
    this.atom.set(value);
  }

  set = (value: T): void => this.atom.set(value);
}
