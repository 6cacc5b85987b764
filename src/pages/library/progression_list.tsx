import type { ReactElement } from 'react';
import type { ProgressionPreset } from '../../backend/model/progression_preset';
import type { AppLocalizations } from '../../l10n/app_localizations';
import type { ReferenceVoicings } from '../../library/progression_voicings_preferences';
import type { MusicNote } from '../../theory/notes/music_note';
import type { ChordProgression } from '../../theory/progressions/chord_progression';
import { ProgressionElementDuration } from '../../theory/progressions/progression_element_duration';
import { ChordProgressions } from '../../theory/progressions/progression_table';
import { ProgressionRow, type ProgressionRowProps } from './progression_row';
import type { LibraryContentRow, LibraryListSection } from './template/list/library_section';

interface ProgressionListOptions {
  readonly preset: ProgressionPreset;
  readonly rootKey: MusicNote;
  readonly texts: AppLocalizations;
  /** Voicings from which the chord diagrams are chosen. Undefined if the page hides the diagrams. */
  readonly referenceVoicings: ReferenceVoicings | undefined;
}

interface ProgressionSection extends LibraryListSection {
  readonly rows: readonly LibraryContentRow[];
}

/** Creates a section for each selected genre that has matching progressions. */
export function progressionSections({
  preset,
  texts,
  ...options
}: ProgressionListOptions): ProgressionSection[] {
  const { genres, filter, voicingsPreferences } = preset;
  const selected = [...ChordProgressions.entries()].filter(
    ([, { category, baseScale }]) => filter.categories.has(category) && filter.scales.has(baseScale),
  );
  const sections = Array.from(genres, genre => ({
    id: `${genre}`,
    title: genre.str(texts),
    emptyText: texts.pageLibraryNoProgressions,
    rows: selected
      .filter(([, variant]) => variant.genre === genre)
      .map(([index, variant]) => ({
        id: `${index}`,
        title: () => variant.title(texts),
        contents: progressionRows(variant.progressions, { voicingsPreferences, ...options }),
      })),
  }));
  return sections.filter(({ rows }) => rows.length > 0);
}

/** Creates a line for each variant of a progression. The lines have alternating colours. */
function progressionRows(
  progressions: ReadonlySet<ChordProgression>,
  options: Pick<ProgressionRowProps, 'rootKey' | 'referenceVoicings' | 'voicingsPreferences'>,
): (() => ReactElement)[] {
  const bars = Math.max(...Array.from(progressions, countBars));
  return Array.from(progressions, (progression, index) => () => (
    <ProgressionRow
      progression={progression}
      bars={bars}
      colour={index % 2 === 0 ? 'primary' : 'secondary'}
      {...options}
    />
  ));
}

function countBars({ elements }: ChordProgression): number {
  return elements.filter(({ duration }) => duration !== ProgressionElementDuration.secondHalf).length;
}
