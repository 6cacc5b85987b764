import SwapVertRounded from '@mui/icons-material/SwapVertRounded';
import Switch from '@mui/material/Switch';
import { useState } from 'react';
import { useTexts } from '../../../l10n/use_texts';
import type { LibraryGroupBy } from '../../../library/group_by';
import type { LibrarySort } from '../../../library/library_sort';
import { TonalIconButton } from '../../../widgets/buttons/filled_icon_button';
import { openDialog } from '../../../widgets/navigation/navigator';
import { MenuChoice, MenuDialog, MenuHeading } from '../../../widgets/selectors/menu_dialog';
import { MenuOptionRadio } from './menu_option_radio';
import styles from './menu_rows.module.css';

/** Rules for the menu that groups a library list into sections (primary level) and rows (secondary level). */
export interface SortRules<Level extends LibraryGroupBy> {
  /** Properties by which the menu can group the list, such as the chord type. The menu shows them in this order. */
  levels: readonly Level[];
  /**
   * Called when the learner chooses to group the list by `primary`. Returns the new value for `secondary`, the grouping
   * inside each section.
   */
  secondaryBypass: (primary: Level, secondary: Level | undefined) => Level | undefined;
  /** True if the menu hides the option `candidate`, because each section would have only one row. */
  ignoreSecondary: (primary: Level, candidate: Level) => boolean;
}

interface SortDialogProps<Level extends LibraryGroupBy> extends SortRules<Level> {
  value: LibrarySort<Level>;
}

interface SortMenuProps<Level extends LibraryGroupBy> extends SortDialogProps<Level> {
  /** Called with the chosen grouping when the menu closes. */
  onChanged: (sort: LibrarySort<Level>) => void;
}

/** Button that opens the menu for grouping a library list into sections and rows. */
export function SortMenu<Level extends LibraryGroupBy>({ onChanged, ...menu }: SortMenuProps<Level>) {
  const texts = useTexts();
  const showMenu = async () =>
    onChanged((await openDialog<LibrarySort<Level>>(<SortDialog {...menu} />)) ?? menu.value);
  return (
    <TonalIconButton aria-label={texts.pageLibraryGroupBy} onClick={showMenu}>
      <SwapVertRounded />
    </TonalIconButton>
  );
}

function SortDialog<Level extends LibraryGroupBy>({
  levels,
  value,
  secondaryBypass,
  ignoreSecondary,
}: SortDialogProps<Level>) {
  const texts = useTexts();
  const [sort, setSort] = useState<LibrarySort<Level>>({
    primaryLevel: value.primaryLevel,
    secondaryLevel: value.secondaryLevel,
    inlineVariants: value.inlineVariants,
  });
  const { primaryLevel, secondaryLevel, inlineVariants } = sort;
  const clickPrimary = (level: Level) =>
    setSort({ ...sort, primaryLevel: level, secondaryLevel: secondaryBypass(level, secondaryLevel) });
  const clickSecondary = (level: Level | undefined) => setSort({ ...sort, secondaryLevel: level });

  return (
    <MenuDialog title={texts.pageLibraryGroupBy} dismissed={() => sort}>
      <MenuChoice title={texts.pageLibraryGroupByPrimary}>
        {levels.map(level => (
          <MenuOptionRadio
            key={level.str(texts)}
            text={level.str(texts)}
            selected={level === primaryLevel}
            onTap={() => clickPrimary(level)}
          />
        ))}
      </MenuChoice>
      <MenuChoice title={texts.pageLibraryGroupBySecondary}>
        {levels
          .filter(level => !ignoreSecondary(primaryLevel, level))
          .map(level => (
            <MenuOptionRadio
              key={level.str(texts)}
              text={level.str(texts)}
              selected={level === secondaryLevel}
              onTap={() => clickSecondary(level)}
            />
          ))}
        <MenuOptionRadio
          text={texts.pageLibraryGroupByNone}
          selected={secondaryLevel === undefined}
          onTap={() => clickSecondary(undefined)}
        />
      </MenuChoice>
      {inlineVariants !== undefined && (
        <>
          <MenuHeading>{texts.pageLibraryGroupByInlineVariants}</MenuHeading>
          <div className={styles.switch}>
            <Switch
              checked={inlineVariants}
              onChange={(_, checked) => setSort({ ...sort, inlineVariants: checked })}
              slotProps={{ input: { 'aria-label': texts.pageLibraryGroupByInlineVariants } }}
            />
          </div>
        </>
      )}
    </MenuDialog>
  );
}
