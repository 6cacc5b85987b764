import type { ProgressionPreset } from '../../backend/model/progression_preset';
import type { MusicNote } from '../../enums/music_note';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { ChordProgressions } from '../../library/chord_progressions';
import type { ReferenceVoicings } from '../../types/progression_voicings_preferences';
import { ProgressionRows } from './progression_rows';
import type { LibraryListSection } from './template/library_section';

export interface ProgressionListOptions {
  readonly preset: ProgressionPreset;
  readonly rootKey: MusicNote;
  readonly texts: AppLocalizations;
  /** Absent: the chords have no diagrams. */
  readonly referenceVoicings: ReferenceVoicings | undefined;
}

/** The progressions of each genre that has any, in the order of the selection. */
export function progressionSections({
  preset,
  rootKey,
  texts,
  referenceVoicings,
}: ProgressionListOptions): LibraryListSection[] {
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
        content: () => (
          <ProgressionRows
            progressions={variant.progressions}
            {...{ rootKey, referenceVoicings, voicingsPreferences }}
          />
        ),
      })),
  }));
  return sections.filter(({ rows }) => rows.length > 0);
}
