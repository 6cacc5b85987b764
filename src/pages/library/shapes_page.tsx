import PaletteSharp from '@mui/icons-material/PaletteSharp';
import TuneRounded from '@mui/icons-material/TuneRounded';
import { useStore } from '@nanostores/react';
import { type ComponentProps, useMemo } from 'react';
import type { LibraryPreset } from '../../backend/model/library_preset';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useTexts } from '../../l10n/use_texts';
import type { LibraryGroupBy } from '../../library/group_by';
import type { MusicNote } from '../../theory/notes/music_note';
import type { SortableEnum } from '../../theory/sortable_enum';
import { useSharedKey } from '../../widgets/diagrams/key_scope';
import { OptionMenu } from './selectors/option_menu';
import { SortMenu } from './selectors/sort_menu';
import { LibraryPage } from './template/library_page';
import type { LibraryVisit } from './template/library_visit';
import type { LibrarySection } from './template/list/library_section';

type OptionMenuProps<T extends SortableEnum> = ComponentProps<typeof OptionMenu<T>>;

interface ShapesPageProps<
  P extends LibraryPreset<P>,
  Type extends SortableEnum,
  Position extends SortableEnum,
  Level extends LibraryGroupBy,
> {
  visit: LibraryVisit<P>;
  /** Creates the list of all arpeggios or scales that are selected in a preset. */
  makeSections: (preset: P, rootKey: MusicNote, texts: AppLocalizations) => readonly LibrarySection[];
  typeMenu: Omit<OptionMenuProps<Type>, 'icon'>;
  positionMenu: Omit<OptionMenuProps<Position>, 'icon' | 'title'>;
  sortMenu: ComponentProps<typeof SortMenu<Level>>;
}

/** Library page of arpeggios or scales, with menus for their types, positions and grouping. */
export function ShapesPage<
  P extends LibraryPreset<P>,
  Type extends SortableEnum,
  Position extends SortableEnum,
  Level extends LibraryGroupBy,
>({ visit, makeSections, typeMenu, positionMenu, sortMenu }: ShapesPageProps<P, Type, Position, Level>) {
  const texts = useTexts();
  const rootKey = useSharedKey();
  const preset = useStore(visit.preset);
  const sections = useMemo(
    () => makeSections(preset, rootKey, texts),
    [makeSections, preset, rootKey, texts],
  );
  return (
    <LibraryPage
      visit={visit}
      sections={sections}
      legends
      menus={[
        { stop: 'palette', menu: <OptionMenu {...typeMenu} icon={<PaletteSharp />} /> },
        {
          stop: 'filters',
          menu: (
            <OptionMenu
              {...positionMenu}
              icon={<TuneRounded />}
              title={texts.pageLibraryMenuSystemsAndPositions}
            />
          ),
        },
        { stop: 'sort', menu: <SortMenu {...sortMenu} /> },
      ]}
    />
  );
}
