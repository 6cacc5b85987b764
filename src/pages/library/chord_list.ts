/** Builds the list of the chord library: its sections, their rows, and the diagrams in each row. */

import type { ReactElement } from 'react';
import type { ChordPreset } from '../../backend/model/chord_preset';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { joinNames } from '../../l10n/typeset';
import { ChordGroupBy } from '../../library/group_by';
import { ChordType } from '../../theory/chords/chord_type';
import type { ChordGroup, ChordVariant } from '../../theory/chords/chord_variant';
import type { ChordVoicing } from '../../theory/chords/chord_voicing';
import { Chords } from '../../theory/chords/chords';
import type { MusicNote } from '../../theory/notes/music_note';
import type { SortRules } from './selectors/sort_menu';
import type { LibraryDiagram, LibraryListSection, LibraryTilesRow } from './template/list/library_section';

/** Chord that the learner has tapped in the chord list. A new page then shows all voicings of the chord. */
export interface ListedChord {
  readonly variant: ChordVariant;
  /** Voicing that the learner has tapped. */
  readonly startVoicing: ChordVoicing;
  readonly title: (key: MusicNote) => string;
  readonly subtitle: (key: MusicNote) => string | undefined;
}

interface ChordListOptions {
  readonly preset: ChordPreset;
  readonly rootKey: MusicNote;
  readonly texts: AppLocalizations;
  /** Creates the page that opens when the learner taps a chord. */
  readonly page: (chord: ListedChord) => ReactElement;
  readonly chords?: readonly ChordVariant[];
}

const { type, subType, inversion, voicing, position } = ChordGroupBy;

interface ChordSection extends LibraryListSection {
  readonly rows: readonly LibraryTilesRow[];
}

export function chordSections(options: ChordListOptions): ChordSection[] {
  const { preset, rootKey, texts, chords = Chords } = options;
  const { subChordTypes, chordFilter } = preset;
  const selected = chords.filter(
    chord =>
      subChordTypes.has(chord.subChordType) &&
      chordFilter.chordInversions.has(chord.inversion) &&
      chordFilter.chordPositions.has(chord.position),
  );
  return chordGroups(preset, preset.chordSort.primaryLevel).map(group => {
    const chords = selected.filter(chord => group.matchesChord(chord));
    const section = { group, title: (key: MusicNote) => group.title(texts, key, { chords }) };
    return {
      id: `${group}`,
      title: section.title(rootKey),
      emptyText: texts.pageLibraryNoChords,
      rows: chordRows(options, section, chords),
    };
  });
}

/** Returns the selected chord types, inversions, kinds of voicings or positions, depending on `level`. */
function chordGroups({ subChordTypes, chordFilter }: ChordPreset, level: ChordGroupBy): ChordGroup[] {
  switch (level) {
    case type:
      return ChordType.values.filter(family => family.subTypes.some(type => subChordTypes.has(type)));
    case subType:
      return [...subChordTypes];
    case inversion:
      return [...chordFilter.chordInversions];
    case voicing:
      return [...chordFilter.chordVoicingTypes];
    default:
      return [...chordFilter.chordPositions];
  }
}

interface Section {
  readonly group: ChordGroup;
  readonly title: (key: MusicNote) => string;
}

function chordRows(
  options: ChordListOptions,
  section: Section,
  chords: readonly ChordVariant[],
): LibraryTilesRow[] {
  const { preset } = options;
  const { secondaryLevel } = preset.chordSort;
  if (!secondaryLevel) return chords.length === 0 ? [] : [chordRow(options, section, undefined, chords)];
  return chordGroups(preset, secondaryLevel).flatMap(group => {
    const rowChords = chords.filter(chord => group.matchesChord(chord));
    return rowChords.length === 0 ? [] : chordRow(options, section, group, rowChords);
  });
}

/** Creates a row of chords. To save time, the chords are sorted only when the row comes into view. */
function chordRow(
  options: ChordListOptions,
  section: Section,
  group: ChordGroup | undefined,
  chords: readonly ChordVariant[],
): LibraryTilesRow {
  const { preset, rootKey, texts } = options;
  const { inlineVariants = false } = preset.chordSort;
  const title = (key: MusicNote) => group?.subtitle(texts, key, { chords });
  const chordTitle = (key: MusicNote) => pageTitle(preset, section.title(key), title(key));

  let sorted: ShownVoicing[] | undefined;
  const diagram = (index: number): LibraryDiagram => {
    sorted ??= shownVoicings(chords, rootKey, inlineVariants);
    const { variant, voicing, shape } = sorted[index] as ShownVoicing;
    const legend = (key: MusicNote) => chordLegend(options, variant, key);
    return {
      notes: shape.shownNotes,
      intervals: variant.subChordType.intervals,
      length: 6,
      showOpenStrings: true,
      legend,
      heroTag: voicing,
      pageTitle: chordTitle,
      page: () => options.page({ variant, startVoicing: voicing, title: chordTitle, subtitle: legend }),
    };
  };

  const count = inlineVariants
    ? chords.reduce((count, { voicings }) => count + voicings.length, 0)
    : chords.length;
  return {
    id: `${group ?? ''}`,
    title: () => {
      const text = title(rootKey);
      return text === section.title(rootKey) ? undefined : text;
    },
    tiles: Array.from({ length: count }, (_, index) => ({ diagram: () => diagram(index) })),
  };
}

interface ShownVoicing {
  readonly variant: ChordVariant;
  readonly voicing: ChordVoicing;
  /** Voicing transposed to the key of the page. */
  readonly shape: ChordVoicing;
}

/**
 * Returns the voicings that a row of the chord list shows. If `inline` is true, the row shows all voicings, sorted by
 * their lowest fret. Otherwise, the row shows only the first voicing of each chord, and starts with the chords nearest
 * to the nut.
 */
function shownVoicings(chords: readonly ChordVariant[], key: MusicNote, inline: boolean): ShownVoicing[] {
  const ranked = chords
    .map(variant => ({ variant, rank: variant.rank(key) }))
    .sort((a, b) => a.rank - b.rank)
    .flatMap(({ variant }) =>
      (inline ? variant.voicings : variant.voicings.slice(0, 1)).map(voicing => ({
        variant,
        voicing,
        shape: voicing.translated(key),
      })),
    );
  return inline ? ranked.sort((a, b) => a.shape.lowestFret - b.shape.lowestFret) : ranked;
}

const legendLevels: readonly [ChordGroupBy, (chord: ChordVariant) => ChordGroup][] = [
  [subType, chord => chord.subChordType],
  [inversion, chord => chord.inversion],
  [position, chord => chord.position],
];

/**
 * Returns the text below a chord diagram: type, inversion and position. Omits values that a title already shows, and
 * values that are the same for all chords of the list.
 */
function chordLegend(
  { preset, texts }: ChordListOptions,
  chord: ChordVariant,
  key: MusicNote,
): string | undefined {
  const { primaryLevel, secondaryLevel } = preset.chordSort;
  const levels = legendLevels.filter(
    ([level]) => level !== primaryLevel && level !== secondaryLevel && chordGroups(preset, level).length > 1,
  );
  const hasChordName = levels[0]?.[0] === subType;
  const lines = levels
    // Omits the inversion if a chord name, such as "Cmaj7/E", already includes the inversion.
    .filter(([level]) => !(hasChordName && level === inversion))
    .map(([, groupOf]) => groupOf(chord).subtitle(texts, key, { chords: [chord] }));
  return lines.length > 0 ? joinNames(lines, '\n') : undefined;
}

/**
 * Returns the title of the page that a chord opens: section and row, such as "Major - Drop 2". The section is omitted
 * if the row makes it clear: "Cmaj7" instead of "Major - Cmaj7".
 */
function pageTitle({ chordSort }: ChordPreset, section: string, row: string | undefined): string {
  if (row === undefined) return section;
  const { primaryLevel, secondaryLevel } = chordSort;
  const grouped = (a: ChordGroupBy, b: ChordGroupBy) => primaryLevel === a && secondaryLevel === b;
  const rowIsEnough =
    section === row ||
    grouped(type, subType) ||
    grouped(voicing, position) ||
    grouped(subType, inversion) ||
    grouped(inversion, subType);
  return rowIsEnough ? row : joinNames([section, row], ' - ');
}

/** Options of the menu that groups the chord list, and rules that exclude useless combinations. */
export const chordSortRules: SortRules<ChordGroupBy> = {
  levels: ChordGroupBy.values,
  /** Prevents sections and rows from being grouped by the same property, such as the chord type. */
  secondaryBypass(primary, secondary) {
    if (primary !== secondary) return secondary;
    return primary === subType ? inversion : subType;
  },
  ignoreSecondary: (primary, candidate) =>
    candidate === primary ||
    (primary === subType && candidate === type) ||
    (primary === position && candidate === voicing),
};
