import type { ReactElement } from 'react';
import type { Setting } from '../../backend/setting';
import type { MusicNote } from '../../enums/music_note';
import type { SortableEnum } from '../../enums/sortable_enum';
import type { SortableKind } from '../../enums/value_map';

export interface OptionMenuProps<T extends SortableEnum> {
  /** What is chosen from: "SubChordType", "ScalePositionType". */
  kind: SortableKind;
  /** For the names of the options. */
  rootKey: MusicNote;
  icon: ReactElement;
  title: string;
  selected: ReadonlySet<T>;
  /** Called whenever the menu closes, with the selection in the order of the values. */
  onChanged: (selected: ReadonlySet<T>) => void;
  /** Whether the groups are open; absent: they can't be opened. */
  expanded?: Setting<boolean>;
}

/** A button for a menu that chooses some of the values of a kind, listed under their parents. */
export function OptionMenu<T extends SortableEnum>(_props: OptionMenuProps<T>) {
  return null;
}
