/** The look of the last visit, which the next start has before the settings are read. */

export interface KeptLook {
  readonly mode?: string;
  readonly lang?: string;
  readonly dir?: string;
  /** Whether the learner hasn't come past the welcome yet. */
  readonly isNew?: boolean;
}

export const directionOf = (language: string) => (language === 'ar' ? 'rtl' : 'ltr');

/** None at the first visit, and in a browser that keeps nothing. */
export function keptLook(): KeptLook | undefined {
  try {
    return JSON.parse(localStorage.getItem('look') ?? 'null') ?? undefined;
  } catch {
    return undefined;
  }
}

export function keepLook(change: KeptLook): void {
  try {
    localStorage.setItem('look', JSON.stringify({ ...keptLook(), ...change }));
  } catch {
    // Without it the next start shows the default colours for a moment.
  }
}
