/** What stands under a formula that doesn't say so itself. */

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

/** The caption with the chord's own name or the given one. */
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

/** "Major 7", "C major 7" or "Cmaj7". */
function chordName(
  texts: AppLocalizations,
  type: SubChordType,
  root: string | undefined,
  shortName = false,
): string {
  if (shortName) return (root ?? '') + type.ext;
  return root === undefined ? type.str(texts) : texts.enumChordInKey(root, type);
}

/** The formulas of several chords and inversions, with boxes of one size. A single one has no caption. */
export function formulasOf(block: ChordFormulas): ChordFormula[] {
  const { kind: _, types, inversions = [ChordInversion.root], ...options } = block;
  const rows = inversions.flatMap(inversion =>
    types.map(type => ({ type, inversion, own: getLength(type.intervals, inversion) })),
  );
  const maxLength = Math.max(7, ...rows.map(row => row.own));
  const usualLabel = (inversion: ChordInversion) => {
    if (inversions.length > 1) return (texts: AppLocalizations) => inversion.str(texts);
    return types.length > 1 ? undefined : '';
  };
  return rows.map(({ type, inversion, own }) =>
    chordFormula(type, {
      ...options,
      inversion,
      length: own > 11 ? maxLength : Math.min(11, maxLength),
      label: options.label ?? usualLabel(inversion),
    }),
  );
}
