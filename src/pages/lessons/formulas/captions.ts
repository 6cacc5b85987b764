/** Default captions of formulas. */

import {
  type ChordFormula,
  type ChordFormulas,
  chordFormula,
  type ScaleFormula,
} from '../../../blocks/formula_blocks';
import type { AppLocalizations } from '../../../l10n/app_localizations';
import { ChordInversion } from '../../../theory/chords/chord_inversion';
import type { SubChordType } from '../../../theory/chords/chord_type';
import { nestedType } from '../../../theory/chords/nested_type';
import { DiagramHint } from '../../../theory/neck/diagram_hint';
import type { MusicNote } from '../../../theory/notes/music_note';
import { getLength } from './chord_formula_boxes';
import type { FormulaDisplay } from './formula_display';

export function scaleCaption(
  { scale }: ScaleFormula,
  { hint, rootKey }: Pick<FormulaDisplay, 'hint' | 'rootKey'>,
  texts: AppLocalizations,
): string | undefined {
  const type = 'intervals' in scale ? scale : undefined;
  return hint === DiagramHint.notes ? type?.title(texts, rootKey) : type?.str(texts);
}

/** Returns the caption of a chord formula. The caption contains `label` or, by default, the name of the chord. */
export function chordCaption(
  block: ChordFormula,
  rootKey: MusicNote,
  texts: AppLocalizations,
  label?: string,
): string {
  const type = 'intervals' in block.type ? block.type : undefined;
  if (!type) return label ?? texts.unknown;
  const tone = block.decompositionIndex ?? 0;
  const root = block.useRootInLabel ? [...type.intervals][tone]?.theoreticalNoteName(rootKey) : undefined;
  const name = label ?? chordName(texts, nestedType(type, tone) ?? type, root, block.shortName);
  return block.isQuizExplanation
    ? texts.lessonArpeggioDecompositionQuizExplanation(name, rootKey.symbol + type.ext)
    : name;
}

/** Returns the name of a chord: "Major 7", "C major 7" with a root, or "Cmaj7" as a short name. */
function chordName(
  texts: AppLocalizations,
  type: SubChordType,
  root: string | undefined,
  shortName = false,
): string {
  if (shortName) return (root ?? '') + type.ext;
  return root === undefined ? type.str(texts) : texts.enumChordInKey(root, type);
}

/** Returns a formula for each chord and each inversion. The boxes of all formulas have the same size. */
export function formulasOf(block: ChordFormulas): ChordFormula[] {
  const { kind: _, types, inversions = [ChordInversion.root], ...options } = block;
  const rows = inversions.flatMap(inversion =>
    types.map(type => ({ type, inversion, own: getLength(type.intervals, inversion) })),
  );
  const maxLength = Math.max(7, ...rows.map(row => row.own));
  const defaultLabel = (inversion: ChordInversion) => {
    if (inversions.length > 1) return (texts: AppLocalizations) => inversion.str(texts);
    return types.length > 1 ? undefined : '';
  };
  return rows.map(({ type, inversion, own }) =>
    chordFormula(type, {
      ...options,
      inversion,
      length: own > 11 ? maxLength : Math.min(11, maxLength),
      label: options.label ?? defaultLabel(inversion),
    }),
  );
}
