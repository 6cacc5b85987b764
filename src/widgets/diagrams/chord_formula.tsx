import type { AppLocalizations } from '../../l10n/app_localizations';
import { lowerThenCap } from '../../l10n/casing';
import { useTexts } from '../../l10n/use_texts';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import type { SubChordType } from '../../theory/chords/chord_type';
import { nestedType } from '../../theory/chords/nested_type';
import type { DiagramHint } from '../../theory/neck/diagram_hint';
import type { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import type { MusicNote } from '../../theory/notes/music_note';
import { ConstrainedWidget } from '../layout/constrained';
import { ConstraintSize } from '../layout/constraint_size';
import { chordFormulaBoxes, getLength } from './chord_formula_boxes';
import { IntervalFormulaRow } from './interval_formula_row';
import { useSharedKey } from './key_scope';
import { useFormulaDisplay } from './use_formula_display';

export interface ChordFormulaProps {
  type?: SubChordType | undefined;
  /** In place of a type, for chords that have none: their intervals, named by `labelTxt`. */
  intervals?: ReadonlySet<ChordInterval> | undefined;
  inversion?: ChordInversion | undefined;
  /** Absent: the shared key. */
  rootKey?: MusicNote | undefined;
  /** Absent: as the learner likes it. */
  hints?: DiagramHint | undefined;
  /** What the roots say. Absent: as all others. */
  rootHint?: DiagramHint | undefined;
  /** Absent: as the learner likes it. */
  rootHighlight?: DiagramRootHighlight | undefined;
  /** In place of the chord's name. */
  labelTxt?: string | undefined;
  showLabel?: boolean | undefined;
  useInversionForName?: boolean | undefined;
  useRootInLabel?: boolean | undefined;
  /** Names the chord by its symbol, such as "maj7". */
  shortName?: boolean | undefined;
  /** How many semitones the row spans, to line up with others. */
  length?: number | undefined;
  padding?: number | undefined;
  /** Whether a swipe plays the notes one after another. */
  isArpeggio?: boolean | undefined;
  /** The tone from which the smaller chord within the chord is shown. 0: the whole chord is. */
  decompositionIndex?: number | undefined;
  /** Shows the tones below that smaller chord too, and says what it is a part of. */
  isQuizExplanation?: boolean | undefined;
}

const noIntervals: ReadonlySet<ChordInterval> = new Set();

/** A chord as a row of boxes from its bass up, one for each semitone. */
export function ChordFormula(props: ChordFormulaProps) {
  const { type, inversion = ChordInversion.root, padding = 12 } = props;
  const rootKey = useSharedKey(props.rootKey);
  const intervals = type?.intervals ?? props.intervals ?? noIntervals;
  const decompositionIndex = type ? (props.decompositionIndex ?? 0) : 0;
  const length = props.length ?? Math.max(7, getLength(intervals, inversion));
  const chord = {
    intervals,
    inversion,
    rootKey,
    length,
    decompositionIndex,
    innerChord: type && nestedType(type, decompositionIndex),
    isQuizExplanation: type !== undefined && props.isQuizExplanation === true,
  };
  const display = useFormulaDisplay(props);
  const caption = useCaption(props, chord);
  return (
    <ConstrainedWidget size={ConstraintSize.small} verticalPadding={padding}>
      {/* Shorter rows are narrower, so that their boxes are as large as those of longer ones. */}
      <div style={{ inlineSize: `${(100 * Math.min(length + 1, 12)) / 12}%`, marginInline: 'auto' }}>
        <IntervalFormulaRow
          boxes={chordFormulaBoxes(chord, { ...display, rootHint: props.rootHint ?? display.hint })}
          compound
          verticalPadding={0}
          horizontalPadding={0}
          playAsChord={!props.isArpeggio}
          durationMs={props.isArpeggio ? 200 : 50}
          label={caption}
        />
      </div>
    </ConstrainedWidget>
  );
}

ChordFormula.getLength = getLength;

interface ChordFormulaChanges {
  hints?: DiagramHint;
  chordType?: SubChordType;
  inversion?: ChordInversion;
  rootHighlight?: DiagramRootHighlight;
}

/** The formula with other values in place of its own; its length follows them. */
ChordFormula.copyWith = (formula: ChordFormulaProps, changes: ChordFormulaChanges): ChordFormulaProps => ({
  ...formula,
  type: changes.chordType ?? formula.type,
  hints: changes.hints ?? formula.hints,
  inversion: changes.inversion ?? formula.inversion,
  rootHighlight: changes.rootHighlight ?? formula.rootHighlight,
  length: undefined,
});

interface NamedChord {
  intervals: ReadonlySet<ChordInterval>;
  inversion: ChordInversion;
  rootKey: MusicNote;
  decompositionIndex: number;
  innerChord: SubChordType | undefined;
  isQuizExplanation: boolean;
}

function useCaption(props: ChordFormulaProps, chord: NamedChord): string | undefined {
  const texts = useTexts();
  const label = chordLabel(texts, props, chord);
  if (chord.isQuizExplanation) {
    const whole = chord.rootKey.symbol + (props.type?.ext ?? '');
    return texts.lessonArpeggioDecompositionQuizExplanation(label, whole);
  }
  return (props.showLabel ?? true) ? label : undefined;
}

function chordLabel(texts: AppLocalizations, props: ChordFormulaProps, chord: NamedChord): string {
  if (props.useInversionForName) return chord.inversion.str(texts);
  const named = chord.innerChord ?? props.type;
  if (props.useRootInLabel && named) {
    const root = [...chord.intervals][chord.decompositionIndex]?.theoreticalNoteName(chord.rootKey) ?? '';
    return props.shortName ? root + named.ext : lowerThenCap(`${root} ${named.str(texts)}`, texts);
  }
  if (props.labelTxt !== undefined) return props.labelTxt;
  if (!named) return texts.unknown;
  return lowerThenCap(props.shortName ? named.ext : named.str(texts), texts);
}
