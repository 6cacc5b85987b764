/** Theme and language of the last visit, saved so that the next start can apply them before the settings are loaded. */

export interface SavedLook {
  readonly mode?: string;
  readonly lang?: string;
  readonly dir?: string;
  /** True until the learner has finished the welcome pages. */
  readonly isNew?: boolean;
}

export const directionOf = (language: string) => (language === 'ar' ? 'rtl' : 'ltr');

/** Returns the theme and language of the last visit, or undefined if nothing is saved. */
export function savedLook(): SavedLook | undefined {
  try {
    return JSON.parse(localStorage.getItem('look') ?? 'null') ?? undefined;
  } catch {
    return undefined;
  }
}

export function saveLook(change: SavedLook): void {
  try {
    localStorage.setItem('look', JSON.stringify({ ...savedLook(), ...change }));
  } catch {
    // Ignores a failure to save the theme: the next start shows the default colours until the settings are loaded.
  }
}
