import { useMemo } from 'react';
import { useTexts } from '../../../l10n/use_texts';
import type { OptionGroup } from '../../../library/menu_options';
import type { MusicNote } from '../../../theory/notes/music_note';
import type { SortableEnum } from '../../../theory/sortable_enum';
import { UnwrapSwitcher } from '../../../widgets/animation/unwrap_switcher';
import { MenuOptionCheck } from './menu_option_check';

interface OptionRowsProps<T extends SortableEnum> {
  options: readonly OptionGroup<T>[];
  /** Musical key for the names of the options in the menu, such as "Cmaj7" in the key of C. */
  rootKey: MusicNote;
  selected: ReadonlySet<T>;
  onChanged: (selected: ReadonlySet<T>) => void;
  /** True to show a menu row for each single option, in addition to the rows for groups of options. */
  expanded?: boolean | undefined;
  enabled?: boolean;
}

/** Menu rows with checkboxes: one for all options, one for each group, and one for each single option. */
export function OptionRows<T extends SortableEnum>({
  options,
  rootKey,
  expanded = false,
  ...choice
}: OptionRowsProps<T>) {
  const texts = useTexts();
  const all = useMemo(() => options.flatMap(({ values }) => values), [options]);
  return (
    <>
      <MenuOptionCheck text={texts.pageLibraryMenuAll} values={all} {...choice} />
      {options.map(({ parent, values }, index) => (
        <div key={index}>
          <MenuOptionCheck text={parent.str(texts)} values={values} {...choice} />
          {values.length > 1 && (
            <UnwrapSwitcher shown={expanded}>
              {values.map((value, index) => (
                <MenuOptionCheck
                  key={index}
                  text={value.subtitle(texts, rootKey, { isMenu: true })}
                  values={[value]}
                  indented
                  {...choice}
                />
              ))}
            </UnwrapSwitcher>
          )}
        </div>
      ))}
    </>
  );
}
