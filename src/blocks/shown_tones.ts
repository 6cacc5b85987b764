import type { ChordInterval } from '../theory/notes/chord_interval';
import type { Block } from './block';

export type Tones = ReadonlySet<ChordInterval>;

/** Returns the intervals of a chord or scale. If the argument is already a set of intervals, returns it unchanged. */
export const tonesOf = (named: { readonly intervals: Tones } | Tones): Tones =>
  'intervals' in named ? named.intervals : named;

/** Returns the intervals of each chord or scale that a block shows, plays or names. */
export function tonesIn(block: Block): Tones[] {
  switch (block.kind) {
    case 'diagram':
      return [block.intervals];
    case 'scaleFormula':
    case 'scaleDrone':
      return [tonesOf(block.scale)];
    case 'chordFormula':
      return [tonesOf(block.type)];
    case 'chordFormulas':
    case 'arpeggioDrones':
      return block.types.map(tonesOf);
    case 'intervalFormula':
    case 'intervalDrone':
      return [new Set([block.interval])];
    case 'keySlider':
      return block.type ? [block.type.intervals] : [];
    default:
      return [];
  }
}
