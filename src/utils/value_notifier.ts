import { atom, type WritableAtom } from 'nanostores';

/**
 * Observable value that calls its listeners when the value changes. Components read it with `useStore(notifier)`. It is
 * a Nanostores atom in the form of a class, so that stores can extend it with their own methods.
 */
export class ValueNotifier<T> implements WritableAtom<T> {
  private readonly atom: WritableAtom<T>;

  constructor(readonly init: T) {
    this.atom = (atom as (value: T) => WritableAtom<T>)(init);
    this.atom.eq = (a, b) => (a instanceof Date && b instanceof Date ? +a === +b : Object.is(a, b));
  }

  get value(): T {
    return this.atom.value as T;
  }

  set value(value: T) {
    this.atom.set(value);
  }

  get lc(): number {
    return this.atom.lc;
  }

  get = (): T => this.value;
  set = (value: T): void => this.atom.set(value);
  eq: WritableAtom<T>['eq'] = (a, b) => this.atom.eq(a, b);
  listen: WritableAtom<T>['listen'] = listener => this.atom.listen(listener);
  subscribe: WritableAtom<T>['subscribe'] = listener => this.atom.subscribe(listener);
  notify: WritableAtom<T>['notify'] = oldValue => this.atom.notify(oldValue);
  off = (): void => this.atom.off();
}
