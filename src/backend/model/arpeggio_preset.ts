import { ArpeggioSort } from '../../library/arpeggio_sort';
import { ArpeggioGroupBy } from '../../library/group_by';
import {
  arpeggioPositionTypesFromJson,
  arpeggioPositionTypesToJson,
  subChordTypesFromJson,
  subChordTypesToJson,
} from '../../library/type_sets_json';
import type { ArpeggioPositionType } from '../../theory/arpeggios/arpeggio_system_type';
import type { SubChordType } from '../../theory/chords/chord_type';
import { readObject } from '../../utils/json';
import { recordKey, setKey } from './json_key';
import { LibraryPreset, type NameBuilder, PresetSchema } from './library_preset';

export class ArpeggioPreset extends LibraryPreset<ArpeggioPreset> {
  static readonly arpeggioTypesKey = setKey<SubChordType>('arpeggio_types', subChordTypesToJson, json =>
    subChordTypesFromJson(readObject(json)),
  );
  static readonly arpeggioPositionsKey = setKey<ArpeggioPositionType>(
    'arpeggio_positions',
    arpeggioPositionTypesToJson,
    json => arpeggioPositionTypesFromJson(readObject(json)),
  );
  static readonly arpeggioSortKey = recordKey(
    'arpeggio_sort',
    new ArpeggioSort(ArpeggioGroupBy.type, ArpeggioGroupBy.subType),
    json => ArpeggioSort.from(ArpeggioSort.fromJson(json)),
  );

  static readonly modelSchema: PresetSchema<ArpeggioPreset> = new PresetSchema(
    'presets_arpeggios',
    [ArpeggioPreset.arpeggioTypesKey, ArpeggioPreset.arpeggioPositionsKey, ArpeggioPreset.arpeggioSortKey],
    values => new ArpeggioPreset(values),
  );

  readonly subArpeggioTypes = ArpeggioPreset.arpeggioTypesKey.read(this.values);
  readonly arpeggioPositions = ArpeggioPreset.arpeggioPositionsKey.read(this.values);
  readonly arpeggioSort = ArpeggioPreset.arpeggioSortKey.read(this.values);

  get schema(): PresetSchema<ArpeggioPreset> {
    return ArpeggioPreset.modelSchema;
  }

  static internal(
    nameBuilder: NameBuilder | undefined,
    types: ReadonlySet<SubChordType>,
    positions: ReadonlySet<ArpeggioPositionType>,
    sort: ArpeggioSort,
  ): ArpeggioPreset {
    const values = ArpeggioPreset.modelSchema.valuesWith(undefined, types, positions, sort);
    return new ArpeggioPreset(values, nameBuilder);
  }

  static noname(
    types: ReadonlySet<SubChordType>,
    positions: ReadonlySet<ArpeggioPositionType>,
    sort: ArpeggioSort,
  ): ArpeggioPreset {
    return ArpeggioPreset.internal(undefined, types, positions, sort);
  }
}
