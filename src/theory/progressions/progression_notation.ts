/**
 * Reads progressions as musicians write them: "[IM7 vi7] [ii7 V7] I/1".
 *
 * Each chord is a Roman numeral, in lower case for minor chords, followed by its quality. Two chords in brackets
 * share a bar. /1, /2 and /3 are inversions. "(7)" marks a major chord that can also be played as a seventh chord.
 */
import { ChordInversion } from '../chords/chord_inversion';
import { ChordProgression } from './chord_progression';
import { ProgressionElement } from './progression_element';
import { ProgressionElementDuration } from './progression_element_duration';
import { ProgressionElementFunction } from './progression_element_function';
import { ProgressionElementQuality as Quality } from './progression_element_quality';

const upperCaseQualities: Record<string, Quality> = {
  '': Quality.major,
  '(7)': Quality.majorDominant,
  '6': Quality.major6,
  '69': Quality.major69,
  add9: Quality.majorAdd9,
  M7: Quality.major7,
  M9: Quality.major9,
  '5': Quality.fifth,
  sus2: Quality.sus2,
  sus4: Quality.sus4,
  '7': Quality.dominant,
  '9': Quality.dominant9,
  '13': Quality.dominant13,
  '7sus4': Quality.dominantSus4,
  '7alt': Quality.dominantAlt,
  '7♭9': Quality.dominantFlat9,
  '+': Quality.augmented,
};

const lowerCaseQualities: Record<string, Quality> = {
  '': Quality.minor,
  '6': Quality.minor6,
  '69': Quality.minor69,
  add9: Quality.minorAdd9,
  '7': Quality.minor7,
  '9': Quality.minor9,
  ø7: Quality.minor7flat5,
  o: Quality.diminished,
  o7: Quality.diminished7,
  M7: Quality.minorMajor7,
  M9: Quality.minorMajor9,
};

const chordPattern = /^(\[?)([♭♯]?)([IV]+|[iv]+)([^/]*?)(?:\/(\d))?(\]?)$/;

export function readProgression(notation: string): ChordProgression {
  return new ChordProgression(notation.split(' ').map(readChord));
}

function readChord(notation: string): ProgressionElement {
  const [, opening, accidental = '', numeral = '', symbol = '', inversion = 0, closing] =
    chordPattern.exec(notation) ?? [];
  const upperCase = numeral.toUpperCase();
  const degree = ProgressionElementFunction.values.find(it => it.numeral === accidental + upperCase);
  const quality = (numeral === upperCase ? upperCaseQualities : lowerCaseQualities)[symbol];
  const bass = ChordInversion.values[Number(inversion)];
  if (!degree || !quality || !bass) throw new SyntaxError(`Invalid chord in a progression: ${notation}`);
  const { full, firstHalf, secondHalf } = ProgressionElementDuration;
  return new ProgressionElement(degree, quality, bass, opening ? firstHalf : closing ? secondHalf : full);
}
