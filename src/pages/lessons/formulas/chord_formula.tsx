import type { AppLocalizations } from '../../../l10n/app_localizations';
import { useTexts } from '../../../l10n/use_texts';
import { ChordInversion } from '../../../theory/chords/chord_inversion';
import type { SubChordType } from '../../../theory/chords/chord_type';
import { nestedType } from '../../../theory/chords/nested_type';
import type { DiagramHint } from '../../../theory/neck/diagram_hint';
import type { ChordInterval } from '../../../theory/notes/chord_interval';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { chordFormulaBoxes, getLength } from './chord_formula_boxes';
import { type FormulaProps, useFormulaDisplay } from './formula';
import { IntervalFormulaRow } from './interval_formula_row';

export interface ChordFormulaProps extends FormulaProps {
  /** A chord, or bare intervals for one that has no type; the label then names it. */
  type: SubChordType | ReadonlySet<ChordInterval>;
  inversion?: ChordInversion | undefined;
  /** What the roots say. Absent: as all others. */
  rootHint?: DiagramHint | undefined;
  useRootInLabel?: boolean | undefined;
  /** Names the chord by its symbol, such as "maj7". */
  shortName?: boolean | undefined;
  /** How many semitones the row spans, to line up with others. */
  length?: number | undefined;
  /** Whether a swipe plays the notes one after another. */
  isArpeggio?: boolean | undefined;
  /** The tone from which the smaller chord within the chord is shown. 0: the whole chord is. */
  decompositionIndex?: number | undefined;
  /** Shows the tones below that smaller chord too, and says what it is a part of. */
  isQuizExplanation?: boolean | undefined;
}

/** A chord as a row of boxes from its bass up, one for each semitone. */
export function ChordFormula(formula: ChordFormulaProps) {
  const { inversion = ChordInversion.root, isArpeggio = false, padding = 12 } = formula;
  const texts = useTexts();
  const display = useFormulaDisplay(formula);
  const type = 'intervals' in formula.type ? formula.type : undefined;
  const intervals = 'intervals' in formula.type ? formula.type.intervals : formula.type;
  const length = formula.length ?? Math.max(7, getLength(intervals, inversion));
  const decompositionIndex = type ? (formula.decompositionIndex ?? 0) : 0;
  const innerChord = type && nestedType(type, decompositionIndex);
  const isQuizExplanation = type !== undefined && formula.isQuizExplanation === true;
  const chord = { intervals, inversion, length, decompositionIndex, innerChord, isQuizExplanation };

  const root = [...intervals][decompositionIndex];
  const rootName = formula.useRootInLabel ? root?.theoreticalNoteName(display.rootKey) : undefined;
  const name = formula.label ?? chordName(texts, innerChord ?? type, rootName, formula.shortName);
  return (
    <ConstrainedWidget size={ConstraintSize.small} verticalPadding={padding}>
      {/* Shorter rows are narrower, so that their boxes are as large as those of longer ones. */}
      <div style={{ inlineSize: `${(100 * Math.min(length + 1, 12)) / 12}%`, marginInline: 'auto' }}>
        <IntervalFormulaRow
          boxes={chordFormulaBoxes(chord, { ...display, rootHint: formula.rootHint ?? display.hint })}
          compound
          verticalPadding={0}
          horizontalPadding={0}
          playAsChord={!isArpeggio}
          durationMs={isArpeggio ? 200 : 50}
          label={
            isQuizExplanation
              ? texts.lessonArpeggioDecompositionQuizExplanation(name, display.rootKey.symbol + type.ext)
              : name
          }
        />
      </div>
    </ConstrainedWidget>
  );
}

/** "Major 7", "C major 7" or "Cmaj7". */
function chordName(
  texts: AppLocalizations,
  type: SubChordType | undefined,
  root: string | undefined,
  shortName = false,
): string {
  if (!type) return texts.unknown;
  if (shortName) return (root ?? '') + type.ext;
  return root === undefined ? type.str(texts) : texts.enumChordInKey(root, type);
}
