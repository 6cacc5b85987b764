/**
 * Adds voicings for new chord types to the table of the chord library. README.md explains how to use this program:
 *
 *     npx tsx scripts/chords/make_chords.ts
 */
import { writeFileSync } from 'node:fs';
import { ChordType, type SubChordType } from '../../src/theory/chords/chord_type';
import { ChordVariant } from '../../src/theory/chords/chord_variant';
import { ChordVoicing } from '../../src/theory/chords/chord_voicing';
import { ChordVoicingType } from '../../src/theory/chords/chord_voicing_type';
import { Chords } from '../../src/theory/chords/chords';
import { type Candidate, candidatesFor } from './caged_candidates';
import { chooseVoicings } from './choose_voicings';
import { type CagedEntry, entriesOf } from './coverage';
import { regularVoicings } from './regular_voicings';
import { writeChordTable } from './write_table';

const tablePath = 'src/theory/chords/chord_table.ts';

/** Kinds of voicings in the order of the chord table. CAGED voicings come last. */
const kinds = [...ChordVoicingType.values.slice(1), ChordVoicingType.caged];
const types = ChordType.values.flatMap(family => family.subTypes);

const lacks = (type: SubChordType, kind: ChordVoicingType) =>
  !Chords.some(({ subChordType, voicingType }) => subChordType === type && voicingType === kind);

async function completeTable(): Promise<void> {
  const regular = regularVoicings().filter(it => lacks(it.subChordType, it.voicingType));
  const library = [...Chords, ...regular];
  const entries = types.filter(type => lacks(type, ChordVoicingType.caged)).flatMap(entriesOf);
  const chosen = await chooseVoicings(entries.flatMap(candidatesFor), library);
  const caged = entries.map(entry => cagedChord(entry, chosen)).filter(({ voicings }) => voicings.length > 0);
  const sorted = types.flatMap(type =>
    kinds.flatMap(kind =>
      [...library, ...caged].filter(it => it.subChordType === type && it.voicingType === kind),
    ),
  );
  writeFileSync(
    tablePath,
    `/** Voicings of the chord library, in the notation of chord_notation.ts. Generated: see scripts/chords/README.md. */
export const chordTable = \`
${writeChordTable(sorted)}
\`;
`,
  );
  console.log(writeChordTable([...regular, ...caged]) || 'No chord type lacks voicings.');
}

/**
 * Creates a library entry from its chosen voicings, with common grips first. If lessons teach all of these voicings,
 * uses the order of the lessons instead.
 */
function cagedChord(entry: CagedEntry, chosen: readonly Candidate[]): ChordVariant {
  const candidates = chosen.filter(candidate => candidate.entry === entry);
  const isTaughtWhole = candidates.every(({ required }) => required !== undefined);
  const place = ({ traits, cost, required, usualRank }: Candidate): number => {
    if (isTaughtWhole) return required ?? 0;
    if (usualRank !== undefined) return usualRank - 1000;
    return cost - (required === undefined ? 0 : 4) + (traits.optional.length > 0 ? 100 : 0);
  };
  const voicings = candidates
    .sort((a, b) => place(a) - place(b))
    .map(({ frets }) => new ChordVoicing(...frets));
  return new ChordVariant(entry.position, entry.type.family, entry.type, entry.inversion, voicings);
}

await completeTable();
