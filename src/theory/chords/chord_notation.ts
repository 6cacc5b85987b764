/**
 * Reads the chord table. Voicings are written as guitarists write them, with one fret for each string from the low E
 * up:
 *
 *     maj caged
 *     C/1 9 12 11 9 10 9, x x 11 9 10 -12
 *
 * A section starts with a chord type and a kind of voicing. Each further line has a position, its inversion (/1 for
 * the first inversion) and its voicings in A. "x" is a muted string, and a minus marks an optional note.
 */

import { memberFromName } from '../../utils/enumeration';
import { readFrets } from '../neck/frets';
import { ChordInversion } from './chord_inversion';
import { ChordType } from './chord_type';
import { ChordVariant } from './chord_variant';
import { ChordVoicing } from './chord_voicing';
import { ChordVoicingType } from './chord_voicing_type';

const chordTypes = ChordType.values.flatMap(family => family.subTypes);

export function readChordTable(table: string): ChordVariant[] {
  return table.trim().split('\n\n').flatMap(readSection);
}

function readSection(section: string): ChordVariant[] {
  const [heading = '', ...entries] = section.split('\n');
  const [typeName = '', kindName = ''] = heading.split(' ');
  const type = memberFromName(chordTypes, typeName);
  const kind = memberFromName(ChordVoicingType.values, kindName);
  if (!type || !kind) throw new SyntaxError(`Unknown chord type or kind of voicing: ${heading}`);
  return entries.map(entry => {
    const [, letter = '', inversionIndex = 0, voicings = ''] = /^([A-G])(?:\/(\d))? (.+)$/.exec(entry) ?? [];
    const position = kind.positions.find(({ memberName }) => memberName[0] === letter.toLowerCase());
    const inversion = ChordInversion.values[Number(inversionIndex)];
    if (!position || !inversion) throw new SyntaxError(`Invalid entry in the chord table: ${entry}`);
    return new ChordVariant(
      position,
      type.family,
      type,
      inversion,
      voicings.split(', ').map(frets => new ChordVoicing(...readFrets(frets))),
    );
  });
}
