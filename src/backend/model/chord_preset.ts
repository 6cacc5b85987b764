import { ChordFilter } from '../../library/chord_filter';
import { ChordSort } from '../../library/chord_sort';
import { ChordGroupBy } from '../../library/group_by';
import { subChordTypesFromJson, subChordTypesToJson } from '../../library/type_sets_json';
import type { SubChordType } from '../../theory/chords/chord_type';
import { readObject } from '../../utils/json';
import { recordKey, setKey } from './json_key';
import { LibraryPreset, type NameBuilder, PresetSchema } from './library_preset';

export class ChordPreset extends LibraryPreset<ChordPreset> {
  static readonly chordTypesKey = setKey<SubChordType>('chord_types', subChordTypesToJson, json =>
    subChordTypesFromJson(readObject(json)),
  );
  static readonly chordFilterKey = recordKey(
    'chord_filter',
    new ChordFilter(new Set(), new Set()),
    ChordFilter.fromJson,
  );
  static readonly chordSortKey = recordKey(
    'chord_sort',
    new ChordSort(ChordGroupBy.type, ChordGroupBy.subType, false),
    ChordSort.fromJson,
  );

  static readonly modelSchema: PresetSchema<ChordPreset> = new PresetSchema(
    'presets_chords',
    [ChordPreset.chordTypesKey, ChordPreset.chordFilterKey, ChordPreset.chordSortKey],
    values => new ChordPreset(values),
  );

  readonly subChordTypes = ChordPreset.chordTypesKey.read(this.values);
  readonly chordFilter = ChordPreset.chordFilterKey.read(this.values);
  readonly chordSort = ChordPreset.chordSortKey.read(this.values);

  get schema(): PresetSchema<ChordPreset> {
    return ChordPreset.modelSchema;
  }

  static internal(
    nameBuilder: NameBuilder | undefined,
    types: ReadonlySet<SubChordType>,
    filter: ChordFilter,
    sort: ChordSort,
  ): ChordPreset {
    return new ChordPreset(ChordPreset.modelSchema.valuesWith(undefined, types, filter, sort), nameBuilder);
  }

  static noname(types: ReadonlySet<SubChordType>, filter: ChordFilter, sort: ChordSort): ChordPreset {
    return ChordPreset.internal(undefined, types, filter, sort);
  }
}
