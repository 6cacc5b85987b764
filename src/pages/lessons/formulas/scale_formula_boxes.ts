/** Boxes of a scale formula: one for each semitone, from a degree of the scale to the same degree an octave higher. */

import type { ScaleFormula } from '../../../blocks/formula_blocks';
import { DiagramHint } from '../../../theory/neck/diagram_hint';
import { noteToMidi } from '../../../theory/neck/midi_keys';
import { ChordInterval } from '../../../theory/notes/chord_interval';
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
import { toneAt } from './tone_at';

interface SpelledScale extends Pick<ScaleFormula, 'success' | 'error' | 'given'> {
  intervals: ReadonlySet<ChordInterval>;
  startInterval: ChordInterval;
}

const isSuccess = (scale: SpelledScale, box: ChordInterval) => toneAt(scale.success, box) !== undefined;

const isError = (scale: SpelledScale, box: ChordInterval) => toneAt(scale.error, box) !== undefined;

function intervalName({ intervals, success, error }: SpelledScale, box: ChordInterval): string {
  return (toneAt(intervals, box) ?? toneAt(success, box) ?? toneAt(error, box) ?? box).symbol;
}

export function scaleFormulaBoxes(
  scale: SpelledScale,
  { rootKey, hint, rootHighlight }: FormulaDisplay,
): IntervalFormulaBoxProps[] {
  const { intervals, startInterval } = scale;
  const root = noteToMidi(rootKey);
  const start = startInterval.realIndex;

  /** Returns the colours of a box, or undefined if its note isn't in the scale. */
  const colours = (box: ChordInterval): BoxColours | undefined => {
    if (box === scale.given || isSuccess(scale, box)) return rightColours;
    if (isError(scale, box)) return wrongColours;
    if (box.realIndex === 0) return rootColours(rootHighlight);
    return toneAt(intervals, box) ? toneColours : undefined;
  };
  const text = (symbol: string, box: ChordInterval) => {
    if (hint === DiagramHint.none) return undefined;
    if (hint !== DiagramHint.notes) return symbol;
    return colours(box) ? box.theoreticalNoteName(rootKey) : box.plainNoteName(rootKey);
  };

  const semitones = ChordInterval.values.slice(0, 12).map(box => toneAt(intervals, box) ?? box);
  const boxes = [...semitones.slice(start), ...semitones.slice(0, start)].map(box => {
    const ownColours = colours(box);
    return {
      ...(ownColours ?? otherColours),
      txt: text(intervalName(scale, box), box),
      verdict: isSuccess(scale, box) || (isError(scale, box) ? false : undefined),
      midiKeyOnTap: ownColours && root + box.realIndex + (box.realIndex < start ? 12 : 0),
    };
  });
  return [
    ...boxes,
    {
      ...faded(colours(startInterval) ?? toneColours, 50),
      txt: text(startInterval.symbol, startInterval),
      midiKeyOnTap: root + start + 12,
    },
  ];
}
