/*
 * Ties each scale that a library entry can be based on to a DiatonicScale and to the text key of
 * its display name. ChordProgressionVariant.title compares memberName with 'major' to leave the
 * scale out of a title, so the name of that constant matters.
 */
import type { TextKey } from '../../l10n/text_key';
import { enumerate } from '../../utils/enumeration';
import { DiatonicScale } from '../scales/scale_type';
import { SortableEnumeration } from '../sortable_enum';

/** Scale that the chords of a progression come from. */
export class ProgressionBaseScale extends SortableEnumeration {
  static readonly major = new ProgressionBaseScale(DiatonicScale.major, 'enumProgressionBaseScaleMajor');
  static readonly minor = new ProgressionBaseScale(DiatonicScale.minor, 'enumProgressionBaseScaleMinor');
  static readonly dorian = new ProgressionBaseScale(DiatonicScale.dorian, 'enumDiatonicScaleDorian');
  static readonly phrygian = new ProgressionBaseScale(DiatonicScale.phrygian, 'enumDiatonicScalePhrygian');
  static readonly lydian = new ProgressionBaseScale(DiatonicScale.lydian, 'enumDiatonicScaleLydian');
  static readonly mixolydian = new ProgressionBaseScale(
    DiatonicScale.mixolydian,
    'enumDiatonicScaleMixolydian',
  );
  /**
   * Static fields are initialized from top to bottom, so this must stay below the constants: one
   * declared further down would not exist yet when enumerate runs.
   */
  static readonly values = enumerate('ProgressionBaseScale', ProgressionBaseScale);

  private constructor(
    readonly diatonicScale: DiatonicScale,
    textKey: TextKey,
  ) {
    super(textKey);
  }
}
