import TuneRounded from '@mui/icons-material/TuneRounded';
import { useState } from 'react';
import type { Setting } from '../../../backend/settings/setting';
import type { OptionGroup } from '../../../library/menu_options';
import type { MusicNote } from '../../../theory/notes/music_note';
import type { SortableEnum } from '../../../theory/sortable_enum';
import { TonalIconButton } from '../../../widgets/buttons/filled_icon_button';
import { useSharedKey } from '../../../widgets/diagrams/key_scope';
import { openDialog } from '../../../widgets/navigation/navigator';
import { MenuDialog, MenuHeading } from '../../../widgets/selectors/menu_dialog';
import { OptionRows } from './option_rows';
import { inRankOrder } from './option_selection';
import { useExpansion } from './use_expansion';

interface Choice<T extends SortableEnum = SortableEnum> {
  label: string;
  /** Options that the learner can select, such as `chordInversionOptions`. */
  options: readonly OptionGroup<T>[];
  selected: ReadonlySet<T>;
}

type Selections<Choices extends readonly Choice[]> = { [I in keyof Choices]: Choices[I]['selected'] };

interface MultiOptionMenuDialogProps<Choices extends readonly Choice[]> {
  /** Musical key for the names of the options in the menu, such as "Cmaj7" in the key of C. */
  rootKey: MusicNote;
  title: string;
  choices: Choices;
  /** Setting that stores whether the option groups are expanded. If undefined, the groups can't be expanded. */
  expanded?: Setting<boolean>;
}

interface MultiOptionMenuProps<Choices extends readonly Choice[]>
  extends Omit<MultiOptionMenuDialogProps<Choices>, 'rootKey'> {
  /** Called when the menu closes, with the selected options of each list. */
  onChanged: (...selected: Selections<Choices>) => void;
}

/** Button that opens a menu with several independent lists of options. */
export function MultiOptionMenu<const Choices extends readonly Choice[]>({
  onChanged,
  ...menu
}: MultiOptionMenuProps<Choices>) {
  const rootKey = useSharedKey();
  const showMenu = async () => {
    const selected = await openDialog<Selections<Choices>>(
      <MultiOptionMenuDialog {...menu} rootKey={rootKey} />,
    );
    onChanged(...(selected ?? selectionsOf(menu.choices)));
  };
  return (
    <TonalIconButton aria-label={menu.title} onClick={showMenu}>
      <TuneRounded />
    </TonalIconButton>
  );
}

function MultiOptionMenuDialog<Choices extends readonly Choice[]>({
  rootKey,
  title,
  choices,
  expanded,
}: MultiOptionMenuDialogProps<Choices>) {
  const [selected, setSelected] = useState(choices.map(choice => choice.selected));
  const expansion = useExpansion(expanded);
  return (
    <MenuDialog title={title} dismissed={() => selected.map(inRankOrder)} {...expansion}>
      {choices.map(({ label, options }, index) => (
        <section key={label}>
          <MenuHeading>{label}</MenuHeading>
          <OptionRows
            options={options}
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

function selectionsOf<Choices extends readonly Choice[]>(choices: Choices) {
  return choices.map(choice => choice.selected) as unknown as Selections<Choices>;
}
