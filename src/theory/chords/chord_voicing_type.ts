/*
 * Models the places on the neck where a chord can be played, grouped by kind of voicing. Each
 * position is one shared object, held in a static field of its class, and matching compares these
 * objects by identity. The kinds are built from the `values` lists of the position classes, so
 * those classes have to be declared above `ChordVoicingType`. Data also flows the other way: a
 * position finds its sort number in the combined list of the kinds, but reads that list only when
 * `rank` is called, after the module has loaded.
 */
import type { AppLocalizations } from '../../l10n/app_localizations';
import type { TextKey } from '../../l10n/text_key';
import { enumerate } from '../../utils/enumeration';
import { PositionSystem, SystemPosition } from '../neck/position_system';
import { MusicNote } from '../notes/music_note';

/** Position of a chord voicing on the neck: a CAGED shape, or the string of the lowest note. */
export abstract class ChordPositionType extends SystemPosition {
  /**
   * Narrows the type and creates no field. Without `declare`, a class field with define semantics
   * would start as undefined on the instance and hide the inherited value.
   */
  declare readonly system: ChordVoicingType;

  /** Number by which chord positions are sorted: by kind of voicing, then by CAGED shape or string. */
  override get rank(): number {
    // The search is by identity, so the rank follows the order of the kinds in
    // `ChordVoicingType.values` and of the positions within each kind. Reordering either one
    // changes how chords are sorted.
    return ChordVoicingType.all.indexOf(this);
  }

  /**
   * Compares the object, not its name. The E string position of triads and that of shell voicings
   * share a text key but are different objects, so an entry for one doesn't match the other.
   */
  matchesChord({ position }: { position: ChordPositionType }): boolean {
    return position === this;
  }
}

export class CAGEDChordVoicing extends ChordPositionType {
  static readonly cPosition = new CAGEDChordVoicing('enumCPosition', MusicNote.c);
  static readonly aPosition = new CAGEDChordVoicing('enumAPosition', MusicNote.a);
  static readonly gPosition = new CAGEDChordVoicing('enumGPosition', MusicNote.g);
  static readonly ePosition = new CAGEDChordVoicing('enumEPosition', MusicNote.e);
  static readonly dPosition = new CAGEDChordVoicing('enumDPosition', MusicNote.d);
  /**
   * Static fields are set from top to bottom, so the five shapes already exist on the class when
   * it is passed here. A shape declared below this line would not exist yet. The same holds for
   * `values` in the other position classes.
   */
  static readonly values = enumerate('CAGEDChordVoicing', CAGEDChordVoicing);

  /**
   * Being private, it keeps other code from creating a second object for a shape, which would look
   * the same but fail the identity checks in `matchesChord` and `rank`.
   */
  private constructor(
    textKey: TextKey,
    /** Key in which this CAGED shape is played with open strings: C for the "C position". */
    readonly openKey: MusicNote,
  ) {
    super(textKey);
  }
}

/**
 * The lesson shapes put a triad on three adjacent strings, as in 5 4 2 x x x, so with six strings
 * the lowest note can be on four of them. The chord tests expect the `index` of a position to
 * equal the number of its string, counted from 0 for the low E string, so the strings must stay in
 * this order.
 */
export class TriadChordVoicing extends ChordPositionType {
  static readonly eString = new TriadChordVoicing('enumEString');
  static readonly aString = new TriadChordVoicing('enumAString');
  static readonly dString = new TriadChordVoicing('enumDString');
  static readonly gString = new TriadChordVoicing('enumGString');
  static readonly values = enumerate('TriadChordVoicing', TriadChordVoicing);
}

export class SpreadTriadChordVoicing extends ChordPositionType {
  static readonly eString = new SpreadTriadChordVoicing('enumEString');
  static readonly aString = new SpreadTriadChordVoicing('enumAString');
  static readonly dString = new SpreadTriadChordVoicing('enumDString');
  static readonly values = enumerate('SpreadTriadChordVoicing', SpreadTriadChordVoicing);
}

/**
 * Lesson shapes use three adjacent strings (5 4 6 x x x) or skip the string after the bass (5 x 6
 * 6 x x). From the G string only the first form fits, as in x x x 2 2 4, because the second needs
 * four strings.
 */
export class ShellChordVoicing extends ChordPositionType {
  static readonly eString = new ShellChordVoicing('enumEString');
  static readonly aString = new ShellChordVoicing('enumAString');
  static readonly dString = new ShellChordVoicing('enumDString');
  static readonly gString = new ShellChordVoicing('enumGString');
  static readonly values = enumerate('ShellChordVoicing', ShellChordVoicing);
}

/**
 * Lesson shapes of this kind fill four adjacent strings, as in 5 7 6 6 x x. The D string is
 * therefore the highest one that can hold the bass: x x 7 9 9 9.
 */
export class Drop2ChordVoicing extends ChordPositionType {
  static readonly eString = new Drop2ChordVoicing('enumEString');
  static readonly aString = new Drop2ChordVoicing('enumAString');
  static readonly dString = new Drop2ChordVoicing('enumDString');
  static readonly values = enumerate('Drop2ChordVoicing', Drop2ChordVoicing);
}

/**
 * The bass is followed by a skipped string and three played ones, as in 5 x 6 6 5 x. That spans
 * five strings, which leaves two choices for the bass.
 */
export class Drop3ChordVoicing extends ChordPositionType {
  static readonly eString = new Drop3ChordVoicing('enumEString');
  static readonly aString = new Drop3ChordVoicing('enumAString');
  static readonly values = enumerate('Drop3ChordVoicing', Drop3ChordVoicing);
}

/**
 * Uses the same text keys as the drop 3 positions. Only the separate objects tell the two kinds
 * apart.
 */
export class Drop24ChordVoicing extends ChordPositionType {
  static readonly eString = new Drop24ChordVoicing('enumEString');
  static readonly aString = new Drop24ChordVoicing('enumAString');
  static readonly values = enumerate('Drop24ChordVoicing', Drop24ChordVoicing);
}

/** Kinds of chord voicings, such as shell or drop 2 voicings. Each kind has several positions. */
export class ChordVoicingType extends PositionSystem<ChordPositionType> {
  /**
   * The list of positions is read while this class is being set up. If `CAGEDChordVoicing` were
   * declared further down, loading the module would throw an error.
   */
  static readonly caged = new ChordVoicingType('enumCAGED', CAGEDChordVoicing.values, {
    title: 'enumCAGEDChordVoicingTitle',
  });
  static readonly triad = new ChordVoicingType('enumChordVoicingTypeTriad', TriadChordVoicing.values, {
    title: 'enumTriadChordVoicingTitle',
    subtitle: 'enumTriadChordVoicingSubitle',
  });
  static readonly spreadTriad = new ChordVoicingType(
    'enumChordVoicingTypeSpreadTriad',
    SpreadTriadChordVoicing.values,
    { title: 'enumSpreadTriadChordVoicingTitle', subtitle: 'enumSpreadTriadChordVoicingSubitle' },
  );
  static readonly shell = new ChordVoicingType('enumChordVoicingTypeShell', ShellChordVoicing.values, {
    title: 'enumShellChordVoicingTitle',
    subtitle: 'enumShellChordVoicingSubitle',
  });
  static readonly drop2 = new ChordVoicingType('enumChordVoicingTypeDrop2', Drop2ChordVoicing.values, {
    title: 'enumDrop2ChordVoicingTitle',
    subtitle: 'enumDrop2ChordVoicingSubitle',
  });
  static readonly drop3 = new ChordVoicingType('enumChordVoicingTypeDrop3', Drop3ChordVoicing.values, {
    title: 'enumDrop3ChordVoicingTitle',
    subtitle: 'enumDrop3ChordVoicingSubitle',
  });
  static readonly drop24 = new ChordVoicingType('enumChordVoicingTypeDrop24', Drop24ChordVoicing.values, {
    title: 'enumDrop24ChordVoicingTitle',
    subtitle: 'enumDrop24ChordVoicingSubitle',
  });
  /**
   * Must come after the kinds and before `all`, which flattens this list. The order of the list is
   * also the first sorting criterion in `rank`.
   */
  static readonly values = enumerate('ChordVoicingType', ChordVoicingType);
  /** Positions of all kinds of chord voicings. */
  static readonly all = ChordVoicingType.values.flatMap(type => type.positions);

  /**
   * The key has no influence, because the name of a kind is the same in all keys. The localized
   * message picks the text from the kind that it receives.
   */
  override title(texts: AppLocalizations, _key: MusicNote): string {
    return texts.enumChordVoicingTitle(this);
  }

  /**
   * Repeats the title by calling `title`, so a change to the title also changes the subtitle.
   */
  override subtitle(texts: AppLocalizations, key: MusicNote): string {
    return this.title(texts, key);
  }

  /**
   * Counterpart of `matchesChord` in the positions. It looks only at the kind, so an entry matches
   * whatever its position on the neck is.
   */
  matchesChord({ voicingType }: { voicingType: ChordVoicingType }): boolean {
    return voicingType === this;
  }
}
