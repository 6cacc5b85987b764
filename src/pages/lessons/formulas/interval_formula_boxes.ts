/** Boxes of an interval formula, with their texts, colours and sounds. */

import type { IntervalFormula } from '../../../blocks/formula_blocks';
import { DiagramHint } from '../../../theory/neck/diagram_hint';
import { noteToMidi } from '../../../theory/neck/midi_keys';
import { ChordInterval } from '../../../theory/notes/chord_interval';
import type { MusicNote } from '../../../theory/notes/music_note';
import {
  type BoxColours,
  faded,
  otherColours,
  rightColours,
  rootColours,
  toneColours,
  wrongColours,
} from '../../../widgets/formulas/formula_colours';
import type { IntervalFormulaBoxProps } from '../../../widgets/formulas/interval_formula_box';
import type { FormulaDisplay } from './formula_display';

/** Returns true for formulas that show all intervals. Other formulas highlight a single interval. */
export const showsAllIntervals = ({ interval, correct }: IntervalFormula) =>
  interval === ChordInterval.root && correct === undefined;

function isRoot(formula: IntervalFormula, box: ChordInterval): boolean {
  if (!formula.inverted) return box === ChordInterval.root;
  return box === (formula.interval.isCompound ? ChordInterval.doubleOctave : ChordInterval.octave);
}

function isOctave(formula: IntervalFormula, box: ChordInterval): boolean {
  if (!formula.inverted) return box === ChordInterval.octave;
  return box === ChordInterval.root || (box === ChordInterval.octave && formula.interval.isCompound);
}

function noteName(formula: IntervalFormula, rootKey: MusicNote, box: ChordInterval): string {
  const { interval, useFlats, basicView = false } = formula;
  const note = box.note(rootKey);
  if (useFlats !== undefined) return ((useFlats && note.flat) || note).symbol;
  // The note has the same name in each octave. Above E, both ♯4 and ♯11 are A♯.
  if (box.realIndex === interval.realIndex) return interval.theoreticalNoteName(rootKey, { basicView });
  const simple = ChordInterval.ofSemitones(box.realIndex);
  return showsAllIntervals(formula)
    ? simple.theoreticalNoteName(rootKey, { basicView })
    : simple.plainNoteName(rootKey);
}

export function intervalFormulaBoxes(
  formula: IntervalFormula,
  { rootKey, hint, rootHighlight }: FormulaDisplay,
): IntervalFormulaBoxProps[] {
  const { interval, semitoneRange = 12, inverted, basicView, correct, reversed } = formula;
  const showsAll = showsAllIntervals(formula);
  const root = rootColours(rootHighlight);
  const isTarget = (box: ChordInterval) => !showsAll && (box === interval || box.alias === interval);

  const colours = (box: ChordInterval): BoxColours => {
    if (isTarget(box)) return correct === undefined ? toneColours : correct ? rightColours : wrongColours;
    if (isOctave(formula, box)) {
      const isMeant = isRoot(formula, interval) || isOctave(formula, interval);
      return isMeant ? root : faded(root, 30);
    }
    if (isRoot(formula, box)) return root;
    return showsAll ? toneColours : otherColours;
  };

  const text = (box: ChordInterval): string | undefined => {
    if (hint === DiagramHint.none) return undefined;
    if (hint === DiagramHint.notes) return noteName(formula, rootKey, box);
    if (inverted && interval !== ChordInterval.root && isRoot(formula, box)) return ChordInterval.root.symbol;
    if (box === ChordInterval.dim5 && showsAll && (semitoneRange > 12 || inverted)) {
      return ChordInterval.aug4.symbol;
    }
    return (box.alias === interval ? interval : box).symbol;
  };

  const boxes = ChordInterval.values
    .slice(0, semitoneRange + 1)
    .filter(box => !basicView || !box.hasSymbol)
    .map(box => {
      const sounds = showsAll || isTarget(box) || isRoot(formula, box);
      const semitones = reversed ? semitoneRange - box.realIndexOctave : box.realIndexOctave;
      return {
        ...colours(box),
        txt: text(box),
        midiKeyOnTap: sounds ? noteToMidi(rootKey) + semitones : undefined,
      };
    });
  return reversed ? boxes.toReversed() : boxes;
}
