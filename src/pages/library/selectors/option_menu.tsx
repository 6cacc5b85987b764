import { type ReactElement, useState } from 'react';
import type { Setting } from '../../../backend/settings/setting';
import type { OptionGroup } from '../../../library/menu_options';
import type { MusicNote } from '../../../theory/notes/music_note';
import type { SortableEnum } from '../../../theory/sortable_enum';
import { TonalIconButton } from '../../../widgets/buttons/filled_icon_button';
import { useSharedKey } from '../../../widgets/diagrams/key_scope';
import { openDialog } from '../../../widgets/navigation/navigator';
import { MenuDialog } from '../../../widgets/selectors/menu_dialog';
import { OptionRows } from './option_rows';
import { inRankOrder } from './option_selection';
import { useExpansion } from './use_expansion';

interface OptionMenuDialogProps<T extends SortableEnum> {
  /** Options that the learner can select, such as `chordTypeOptions`. */
  options: readonly OptionGroup<T>[];
  /** Musical key for the names of the options in the menu, such as "Cmaj7" in the key of C. */
  rootKey: MusicNote;
  title: string;
  selected: ReadonlySet<T>;
  /** Setting that stores whether the option groups are expanded. If undefined, the groups can't be expanded. */
  expanded?: Setting<boolean>;
}

interface OptionMenuProps<T extends SortableEnum> extends Omit<OptionMenuDialogProps<T>, 'rootKey'> {
  icon: ReactElement;
  /** Called when the menu closes, with the selected options in the order of the menu. */
  onChanged: (selected: ReadonlySet<T>) => void;
}

/** Button that opens a menu in which the learner can select any number of options. */
export function OptionMenu<T extends SortableEnum>({ icon, onChanged, ...menu }: OptionMenuProps<T>) {
  const rootKey = useSharedKey();
  const showMenu = async () => {
    const selected = await openDialog<ReadonlySet<T>>(<OptionMenuDialog {...menu} rootKey={rootKey} />);
    onChanged(selected ?? menu.selected);
  };
  return (
    <TonalIconButton aria-label={menu.title} onClick={showMenu}>
      {icon}
    </TonalIconButton>
  );
}

function OptionMenuDialog<T extends SortableEnum>({
  title,
  expanded,
  selected: initial,
  ...rows
}: OptionMenuDialogProps<T>) {
  const [selected, setSelected] = useState(initial);
  const expansion = useExpansion(expanded);
  return (
    <MenuDialog title={title} dismissed={() => inRankOrder(selected)} {...expansion}>
      <OptionRows {...rows} selected={selected} onChanged={setSelected} expanded={expansion.expanded} />
    </MenuDialog>
  );
}
