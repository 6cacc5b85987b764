/** Boxes of a chord formula: one for each semitone, from the lowest note of the chord to the highest. */

import type { ChordFormula } from '../../../blocks/formula_blocks';
import { tonesOf } from '../../../blocks/shown_tones';
import { ChordInversion } from '../../../theory/chords/chord_inversion';
import type { SubChordType } from '../../../theory/chords/chord_type';
import { nestedType } from '../../../theory/chords/nested_type';
import { DiagramHint } from '../../../theory/neck/diagram_hint';
import { noteToMidi } from '../../../theory/neck/midi_keys';
import { ChordInterval } from '../../../theory/notes/chord_interval';
import { modulo } from '../../../utils/modulo';
import { faded, otherColours, rootColours, toneColours } from '../../../widgets/formulas/formula_colours';
import type { IntervalFormulaBoxProps } from '../../../widgets/formulas/interval_formula_box';
import type { FormulaDisplay } from './formula_display';
import { toneAt } from './tone_at';

interface SpelledChord
  extends Required<Pick<ChordFormula, 'inversion' | 'length' | 'decompositionIndex' | 'isQuizExplanation'>> {
  /** Intervals in the order of the chord's root position, even if the formula shows an inversion. */
  intervals: ReadonlySet<ChordInterval>;
  /** Smaller chord, if the formula shows only a part of the whole chord: E minor within C major 7. */
  innerChord?: SubChordType;
}

interface ChordDisplay extends FormulaDisplay {
  /** Text in the boxes of root notes: a note name, an interval or nothing. */
  rootHint: DiagramHint;
}

const { aug9, octave } = ChordInterval;

/** Returns the number of semitones between the lowest and the highest note of a chord. */
export function getLength(intervals: ReadonlySet<ChordInterval>, inversion: ChordInversion): number {
  const tones = [...intervals];
  const last = tones.at(-1) ?? ChordInterval.root;
  const bass = tones[inversion.index];
  if (!bass) return last.realIndexOctave;
  if (reachesOctave(last)) return last.realIndexOctave - bass.realIndex;
  const top = tones.at(inversion.index - 1) ?? last;
  return modulo(top.realIndex - bass.realIndex, 12);
}

/** Returns the intervals and options of the chord in a formula, with default values for missing options. */
export function spelledChord(formula: ChordFormula): SpelledChord {
  const { inversion = ChordInversion.root } = formula;
  const type = 'intervals' in formula.type ? formula.type : undefined;
  const intervals = tonesOf(formula.type);
  const decompositionIndex = type ? (formula.decompositionIndex ?? 0) : 0;
  return {
    intervals,
    inversion,
    length: formula.length ?? Math.max(7, getLength(intervals, inversion)),
    decompositionIndex,
    innerChord: type && nestedType(type, decompositionIndex),
    isQuizExplanation: type !== undefined && formula.isQuizExplanation === true,
  };
}

const reachesOctave = (interval: ChordInterval) =>
  interval === aug9 || (interval.index >= octave.index && interval.index <= ChordInterval.doubleOctave.index);

export function chordFormulaBoxes(chord: SpelledChord, display: ChordDisplay): IntervalFormulaBoxProps[] {
  const { intervals, inversion, length, decompositionIndex, isQuizExplanation } = chord;
  const tones = [...intervals];
  const bass = tones[inversion.index]?.realIndex ?? 0;
  const last = tones.at(-1) ?? ChordInterval.root;
  const top = reachesOctave(last) ? last.realIndexOctave - bass : length;
  const shown = top < length ? Math.max(top, 11) : length;

  const spells = (tone: ChordInterval, box: ChordInterval) => tone === box || tone === box.alias;
  /** Returns true if a box of the formula shows the chord note `tone`, or the same note an octave higher. */
  const isPlayedIn = (tone: ChordInterval, box: ChordInterval) =>
    spells(tone, box) || (tone.realIndexOctave < bass && tone.realIndex === box.realIndex);
  const lit = isQuizExplanation ? tones : tones.slice(decompositionIndex);
  const below = isQuizExplanation ? tones.slice(0, decompositionIndex) : [];
  const innerRoot = tones[decompositionIndex];
  const isRoot = (box: ChordInterval) =>
    decompositionIndex === 0
      ? box === ChordInterval.root || box === octave
      : innerRoot !== undefined && spells(innerRoot, box);

  return ChordInterval.values
    .slice(bass, Math.min(bass + shown, ChordInterval.doubleOctave.index) + 1)
    .map(box => {
      if (box.index > bass + top) return { color: 'transparent' };
      const isLit = lit.some(tone => isPlayedIn(tone, box));
      const txt = boxText(chord, box, isRoot(box) ? { ...display, hint: display.rootHint } : display);
      if (!isLit) return { ...otherColours, txt };
      const colours = isRoot(box) ? rootColours(display.rootHighlight) : toneColours;
      if (below.some(tone => spells(tone, box))) return { ...faded(colours, 30), txt };
      return { ...colours, txt, midiKeyOnTap: noteToMidi(display.rootKey) + box.realIndexOctave };
    });
}

function boxText(
  chord: SpelledChord,
  box: ChordInterval,
  { hint, rootKey }: FormulaDisplay,
): string | undefined {
  if (hint === DiagramHint.none) return undefined;
  if (hint === DiagramHint.intervals) return intervalName(chord, box);
  // A note has the same name in each octave. In Amaj13♯11, both ♯4 and ♯11 are D♯.
  const tone = toneAt(chord.intervals, box);
  return tone
    ? tone.theoreticalNoteName(rootKey)
    : ChordInterval.ofSemitones(box.realIndex).plainNoteName(rootKey);
}

/** Returns an interval with the name that the chord uses for it: ♯4 instead of ♭5. */
function spelledIn({ intervals }: SpelledChord, box: ChordInterval): ChordInterval {
  return box.alias && intervals.has(box.alias) ? box.alias : box;
}

function intervalName(chord: SpelledChord, box: ChordInterval): string {
  const semitones = chord.innerChord ? semitonesAboveInnerRoot(chord, box) : box.realIndexOctave;
  const innerTones = [...(chord.innerChord?.intervals ?? [])];
  const innerTone = innerTones.find(tone => tone.realIndexOctave === semitones);
  if (innerTone) return innerTone.symbol;
  const interval = ChordInterval.ofSemitones(semitones);
  const spelled = spelledIn(chord, interval);
  if (spelled !== interval || [...chord.intervals].some(reachesOctave)) return spelled.symbol;
  return ChordInterval.ofSemitones(interval.realIndex).symbol;
}

function semitonesAboveInnerRoot(chord: SpelledChord, box: ChordInterval): number {
  const from = [...chord.intervals][chord.decompositionIndex]?.realIndexOctave ?? 0;
  return modulo(box.realIndexOctave - from, box.realIndexOctave < from ? 12 : 24);
}
