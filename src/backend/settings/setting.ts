import type { PreferenceValue } from '../../platform/preferences';
import type { Entries } from '../../platform/sealed_entry';
import { type Enumeration, memberFromText } from '../../utils/enumeration';
import { ReadableNotifier } from '../../utils/value_notifier';

/** Converts a setting's value to and from its stored form. */
export interface StoredForm<T> {
  /**
   * Converts the stored entry to the setting's value. Returns undefined for an unknown value, so that the default
   * applies. Throws if the entry has the wrong type.
   */
  read(entry: PreferenceValue): T | undefined;
  write(value: T): PreferenceValue;
}

/** Observable setting. Once loaded, it saves every change on this device. */
export class Setting<T> extends ReadableNotifier<T> {
  private preferences?: Entries;
  private isSaving = false;
  /** Saves a new value in the learner's record. Undefined if accounts don't synchronise the setting. */
  saveInRecord: ((value: T) => void) | undefined;

  constructor(
    readonly key: string,
    defaultValue: T,
    readonly form: StoredForm<T>,
  ) {
    super(defaultValue);
    this.listen(() => this.save());
  }

  /** Changes the setting. If accounts synchronise it, the learner's other devices change too. */
  change(value: T): void {
    this.restore(value);
    this.saveInRecord?.(value);
  }

  /**
   * Sets a default, or a value that was saved earlier on this device or in an account. Doesn't save the value in the
   * learner's record: for a new choice, call `change`.
   */
  restore(value: T): void {
    this.atom.set(value);
  }

  /** Loads the stored value if it is valid, and saves every change from now on. */
  reload(preferences: Entries): void {
    this.preferences = preferences;
    // Stops saving while the stored value is read, so that the loaded value isn't saved again.
    this.release();
    try {
      const entry = preferences.get(this.key);
      const value = entry === undefined ? undefined : this.form.read(entry);
      if (value !== undefined) this.restore(value);
    } finally {
      this.resume();
    }
  }

  /** Saves the current value on this device, except after `release`. */
  save(): void {
    if (this.isSaving) this.preferences?.set(this.key, this.form.write(this.value));
  }

  /** Stops saving changes until the next `reload` or `resume`. */
  release(): void {
    this.isSaving = false;
  }

  /** Saves every change from now on, without loading the stored value. */
  resume(): void {
    this.isSaving = true;
  }
}

function wrongType(expected: string, entry: PreferenceValue): never {
  throw new TypeError(`The stored entry is not ${expected}: ${JSON.stringify(entry)}`);
}

const textOf = (entry: PreferenceValue) => (typeof entry === 'string' ? entry : wrongType('a string', entry));

export const flag = (key: string, defaultValue: boolean) =>
  new Setting<boolean>(key, defaultValue, {
    read: entry => (typeof entry === 'boolean' ? entry : wrongType('a boolean', entry)),
    write: value => value,
  });

export const integer = (key: string, defaultValue: number) =>
  new Setting<number>(key, defaultValue, {
    read: entry => (Number.isInteger(entry) ? (entry as number) : wrongType('an integer', entry)),
    write: value => value,
  });

export const text = (key: string, defaultValue: string) =>
  new Setting<string>(key, defaultValue, { read: textOf, write: value => value });

export const choice = <T extends Enumeration>(key: string, members: readonly T[], defaultValue: T) =>
  new Setting<T>(key, defaultValue, {
    read: entry => memberFromText(members, textOf(entry)),
    write: String,
  });

/** Makes a setting for a time of day, such as "18:30". It is stored as a local time on 1 January 2099. */
export const timeOfDay = (key: string, defaultValue: string) =>
  new Setting<string>(key, defaultValue, {
    read(entry) {
      const date = new Date(textOf(entry));
      return Number.isNaN(+date) ? undefined : date.toTimeString().slice(0, 5);
    },
    write: value => `2099-01-01T${value}:00.000`,
  });
