import { ScaleGroupBy } from '../../library/group_by';
import { ScaleSort } from '../../library/scale_sort';
import {
  scalePositionTypesFromJson,
  scalePositionTypesToJson,
  subScaleTypesFromJson,
  subScaleTypesToJson,
} from '../../library/type_sets_json';
import type { ScalePositionType } from '../../theory/scales/scale_system_type';
import type { SubScaleType } from '../../theory/scales/scale_type';
import { readObject } from '../../utils/json';
import { recordKey, setKey } from './json_key';
import { LibraryPreset, type NameBuilder, PresetSchema } from './library_preset';

export class ScalePreset extends LibraryPreset<ScalePreset> {
  static readonly scaleTypesKey = setKey<SubScaleType>('scale_types', subScaleTypesToJson, json =>
    subScaleTypesFromJson(readObject(json)),
  );
  static readonly scalePositionsKey = setKey<ScalePositionType>(
    'scale_positions',
    scalePositionTypesToJson,
    json => scalePositionTypesFromJson(readObject(json)),
  );
  static readonly scaleSortKey = recordKey(
    'scale_sort',
    new ScaleSort(ScaleGroupBy.scale, ScaleGroupBy.system),
    json => ScaleSort.from(ScaleSort.fromJson(json)),
  );

  static readonly modelSchema: PresetSchema<ScalePreset> = new PresetSchema(
    'presets_scales',
    [ScalePreset.scaleTypesKey, ScalePreset.scalePositionsKey, ScalePreset.scaleSortKey],
    values => new ScalePreset(values),
  );

  readonly subScaleTypes = ScalePreset.scaleTypesKey.read(this.values);
  readonly scalePositions = ScalePreset.scalePositionsKey.read(this.values);
  readonly scaleSort = ScalePreset.scaleSortKey.read(this.values);

  get schema(): PresetSchema<ScalePreset> {
    return ScalePreset.modelSchema;
  }

  static internal(
    nameBuilder: NameBuilder | undefined,
    types: ReadonlySet<SubScaleType>,
    positions: ReadonlySet<ScalePositionType>,
    sort: ScaleSort,
  ): ScalePreset {
    return new ScalePreset(
      ScalePreset.modelSchema.valuesWith(undefined, types, positions, sort),
      nameBuilder,
    );
  }

  static noname(
    types: ReadonlySet<SubScaleType>,
    positions: ReadonlySet<ScalePositionType>,
    sort: ScaleSort,
  ): ScalePreset {
    return ScalePreset.internal(undefined, types, positions, sort);
  }
}
