const texts: Readonly<Record<number, string>> = { 1: '½', 2: '1', 4: '⁴⁄₂', 5: '⁵⁄₂' };

/** Writes a number of semitones in whole steps: "½" for a half step. */
export const wholeSteps = (semitones: number): string | undefined => texts[semitones];
