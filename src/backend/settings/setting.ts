import type { PreferenceValue } from '../../platform/preferences';
import type { Entries } from '../../platform/sealed_entry';
import { type Enumeration, memberFromText } from '../../utils/enumeration';
import { ValueNotifier } from '../../utils/value_notifier';

/** How a kind of value stands in the preferences. */
export interface StoredForm<T> {
  /** The value of an entry, or none where the default holds. Throws when the entry is of another kind. */
  read(entry: PreferenceValue): T | undefined;
  write(value: T): PreferenceValue;
}

/** One setting: a store that components listen to and that, once loaded, writes its changes back. */
export class Setting<T> extends ValueNotifier<T> {
  private preferences?: Entries;

  constructor(
    readonly key: string,
    defaultValue: T,
    readonly form: StoredForm<T>,
  ) {
    super(defaultValue);
    this.listen(() => this.preferences?.set(this.key, this.form.write(this.value)));
  }

  /** Takes the stored value, if there is a usable one, and stores every change from now on. */
  reload(preferences: Entries): void {
    // What is being read isn't written back.
    this.preferences = undefined;
    try {
      const entry = preferences.get(this.key);
      const value = entry === undefined ? undefined : this.form.read(entry);
      if (value !== undefined) this.value = value;
    } finally {
      this.preferences = preferences;
    }
  }

  /** Stores no change any more until the next `reload`. */
  release(): void {
    this.preferences = undefined;
  }
}

function wrongKind(expected: string, entry: PreferenceValue): never {
  throw new TypeError(`The stored entry is not ${expected}: ${JSON.stringify(entry)}`);
}

const textOf = (entry: PreferenceValue) => (typeof entry === 'string' ? entry : wrongKind('a text', entry));

export const flag = (key: string, defaultValue: boolean) =>
  new Setting<boolean>(key, defaultValue, {
    read: entry => (typeof entry === 'boolean' ? entry : wrongKind('a truth value', entry)),
    write: value => value,
  });

export const integer = (key: string, defaultValue: number) =>
  new Setting<number>(key, defaultValue, {
    read: entry => (Number.isInteger(entry) ? (entry as number) : wrongKind('an integer', entry)),
    write: value => value,
  });

export const text = (key: string, defaultValue: string) =>
  new Setting<string>(key, defaultValue, { read: textOf, write: value => value });

export const choice = <T extends Enumeration>(key: string, members: readonly T[], defaultValue: T) =>
  new Setting<T>(key, defaultValue, {
    read: entry => memberFromText(members, textOf(entry)),
    write: String,
  });

/** A local time, stored without a zone ("2099-01-01T18:30:00.000"): half past six stays half past six abroad. */
export const time = (key: string, defaultValue: Date) =>
  new Setting<Date>(key, defaultValue, {
    read(entry) {
      const date = new Date(textOf(entry));
      return Number.isNaN(+date) ? undefined : date;
    },
    write: value => new Date(+value - value.getTimezoneOffset() * 60_000).toISOString().slice(0, -1),
  });
