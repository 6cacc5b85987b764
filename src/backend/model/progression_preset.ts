import { ProgressionFilter } from '../../library/progression_filter';
import { ProgressionVoicingsPreferences } from '../../library/progression_voicings_preferences';
import { progressionGenresFromJson, progressionGenresToJson } from '../../library/type_sets_json';
import { CAGEDChordVoicing } from '../../theory/chords/chord_voicing_type';
import type { ProgressionGenre } from '../../theory/progressions/progression_genre';
import { readList } from '../../utils/json';
import { recordKey, setKey } from './json_key';
import { LibraryPreset, type NameBuilder, PresetSchema } from './library_preset';

export class ProgressionPreset extends LibraryPreset<ProgressionPreset> {
  static readonly genresKey = setKey<ProgressionGenre>('progression_genres', progressionGenresToJson, json =>
    progressionGenresFromJson(readList(json)),
  );
  static readonly filterKey = recordKey(
    'progression_filter',
    new ProgressionFilter(new Set(), new Set()),
    ProgressionFilter.fromJson,
  );
  static readonly voicingsPreferencesKey = recordKey(
    'progression_voicings_preferences',
    new ProgressionVoicingsPreferences(false, false, 0, undefined, new Set(CAGEDChordVoicing.values)),
    ProgressionVoicingsPreferences.fromJson,
  );

  static readonly modelSchema: PresetSchema<ProgressionPreset> = new PresetSchema(
    'presets_progressions',
    [ProgressionPreset.genresKey, ProgressionPreset.filterKey, ProgressionPreset.voicingsPreferencesKey],
    values => new ProgressionPreset(values),
  );

  readonly genres = ProgressionPreset.genresKey.read(this.values);
  readonly filter = ProgressionPreset.filterKey.read(this.values);
  readonly voicingsPreferences = ProgressionPreset.voicingsPreferencesKey.read(this.values);

  get schema(): PresetSchema<ProgressionPreset> {
    return ProgressionPreset.modelSchema;
  }

  static internal(
    nameBuilder: NameBuilder | undefined,
    genres: ReadonlySet<ProgressionGenre>,
    filter: ProgressionFilter,
    voicingsPreferences: ProgressionVoicingsPreferences,
  ): ProgressionPreset {
    const values = ProgressionPreset.modelSchema.valuesWith(undefined, genres, filter, voicingsPreferences);
    return new ProgressionPreset(values, nameBuilder);
  }

  static noname(
    genres: ReadonlySet<ProgressionGenre>,
    filter: ProgressionFilter,
    voicingsPreferences: ProgressionVoicingsPreferences,
  ): ProgressionPreset {
    return ProgressionPreset.internal(undefined, genres, filter, voicingsPreferences);
  }
}
