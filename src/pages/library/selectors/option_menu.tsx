import { type ReactElement, useState } from 'react';
import type { OptionGroup } from '../../../library/menu_options';
import type { MusicNote } from '../../../theory/notes/music_note';
import type { SortableEnum } from '../../../theory/sortable_enum';
import type { ValueNotifier } from '../../../utils/value_notifier';
import { TonalIconButton } from '../../../widgets/buttons/filled_icon_button';
import { useSharedKey } from '../../../widgets/diagrams/key_scope';
import { openDialog } from '../../../widgets/navigation/navigator';
import { MenuDialog } from '../../../widgets/selectors/menu_dialog';
import { OptionRows } from './option_rows';
import { inRankOrder } from './option_selection';
import { useExpansion } from './use_expansion';

interface OptionMenuDialogProps<T extends SortableEnum> {
  /** What is chosen from: `chordTypeOptions`, `scalePositionOptions`. */
  options: readonly OptionGroup<T>[];
  /** For the names of the options. */
  rootKey: MusicNote;
  title: string;
  selected: ReadonlySet<T>;
  /** The setting that says whether the groups are open; absent: they can't be opened. */
  expanded?: ValueNotifier<boolean>;
}

interface OptionMenuProps<T extends SortableEnum> extends Omit<OptionMenuDialogProps<T>, 'rootKey'> {
  icon: ReactElement;
  /** Called whenever the menu closes, with the selection in the order of the library. */
  onChanged: (selected: ReadonlySet<T>) => void;
}

/** A button for a menu that chooses some of the options, listed under their parents. */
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
