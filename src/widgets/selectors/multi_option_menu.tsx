import TuneRounded from '@mui/icons-material/TuneRounded';
import { useState } from 'react';
import type { SortableKind } from '../../library/value_map';
import type { MusicNote } from '../../theory/notes/music_note';
import type { SortableEnum } from '../../theory/sortable_enum';
import type { ValueNotifier } from '../../utils/value_notifier';
import { TonalIconButton } from '../buttons/filled_icon_button';
import { openDialog } from '../navigation/navigator';
import { MenuDialog, MenuHeading } from './menu_dialog';
import { OptionRows } from './option_rows';
import { inRankOrder } from './option_selection';
import { useExpansion } from './use_expansion';

interface OptionGroup<T extends SortableEnum = SortableEnum> {
  label: string;
  /** What is chosen from: "ChordInversion". */
  kind: SortableKind;
  selected: ReadonlySet<T>;
}

type Selections<Groups extends readonly OptionGroup[]> = { [I in keyof Groups]: Groups[I]['selected'] };

interface MultiOptionMenuDialogProps<Groups extends readonly OptionGroup[]> {
  /** For the names of the options. */
  rootKey: MusicNote;
  title: string;
  groups: Groups;
  /** The setting that says whether the groups are open; absent: they can't be opened. */
  expanded?: ValueNotifier<boolean>;
}

interface MultiOptionMenuProps<Groups extends readonly OptionGroup[]>
  extends MultiOptionMenuDialogProps<Groups> {
  /** Called whenever the menu closes, with a selection for each group. */
  onChanged: (...selected: Selections<Groups>) => void;
}

/** A button for a menu that holds several independent choices, one under the other. */
export function MultiOptionMenu<const Groups extends readonly OptionGroup[]>({
  onChanged,
  ...menu
}: MultiOptionMenuProps<Groups>) {
  const showMenu = async () => {
    const selected = await openDialog<Selections<Groups>>(<MultiOptionMenuDialog {...menu} />);
    onChanged(...(selected ?? selectionsOf(menu.groups)));
  };
  return (
    <TonalIconButton aria-label={menu.title} onClick={showMenu}>
      <TuneRounded />
    </TonalIconButton>
  );
}

function MultiOptionMenuDialog<Groups extends readonly OptionGroup[]>({
  rootKey,
  title,
  groups,
  expanded,
}: MultiOptionMenuDialogProps<Groups>) {
  const [selected, setSelected] = useState(groups.map(group => group.selected));
  const expansion = useExpansion(expanded);
  return (
    <MenuDialog title={title} dismissed={() => selected.map(inRankOrder)} {...expansion}>
      {groups.map(({ label, kind }, index) => (
        <section key={label}>
          <MenuHeading>{label}</MenuHeading>
          <OptionRows
            kind={kind}
            rootKey={rootKey}
            selected={selected[index] as ReadonlySet<SortableEnum>}
            onChanged={changed => setSelected(selected => selected.with(index, changed))}
            expanded={expansion.expanded}
          />
        </section>
      ))}
    </MenuDialog>
  );
}

function selectionsOf<Groups extends readonly OptionGroup[]>(groups: Groups) {
  return groups.map(group => group.selected) as unknown as Selections<Groups>;
}
