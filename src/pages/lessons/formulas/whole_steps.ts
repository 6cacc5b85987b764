const texts: Readonly<Record<number, string>> = { 1: '½', 2: '1', 4: '⁴⁄₂', 5: '⁵⁄₂' };

/** Converts a distance in semitones to whole steps: 1 → "½". */
export const wholeSteps = (semitones: number): string | undefined => texts[semitones];
