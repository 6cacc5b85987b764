import type { Setting } from '../../backend/setting';
import type { MusicNote } from '../../enums/music_note';
import type { SortableEnum } from '../../enums/sortable_enum';
import type { SortableKind } from '../../enums/value_map';

export interface OptionGroup<T extends SortableEnum = SortableEnum> {
  label: string;
  kind: SortableKind;
  selected: ReadonlySet<T>;
}

export interface MultiOptionMenuProps<Groups extends readonly OptionGroup[]> {
  /** For the names of the options. */
  rootKey: MusicNote;
  title: string;
  groups: Groups;
  /** Called whenever the menu closes, with a selection for each group. */
  onChanged: (...selected: { [I in keyof Groups]: Groups[I]['selected'] }) => void;
  /** Whether the groups are open; absent: they can't be opened. */
  expanded?: Setting<boolean>;
}

/** A button for a menu that holds several independent choices, one under the other. */
export function MultiOptionMenu<const Groups extends readonly OptionGroup[]>(
  _props: MultiOptionMenuProps<Groups>,
) {
  return null;
}
