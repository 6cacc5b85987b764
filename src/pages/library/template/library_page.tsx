import type { ReactElement } from 'react';
import type { LibraryPreset } from '../../../backend/model/library_preset';
import type { LibraryTourStop } from './library_control';
import type { LibrarySection } from './library_section';
import type { LibraryVisit } from './library_visit';

/** A menu for power users, between the key menu and the presets, which every page has. */
export interface LibraryMenu {
  readonly stop: LibraryTourStop & ('palette' | 'filters' | 'sort' | 'progressionChords');
  readonly menu: ReactElement;
}

export interface LibraryPageProps<P extends LibraryPreset<P>> {
  visit: LibraryVisit<P>;
  /** Make them with `useMemo`: the list is laid out anew whenever they are others. */
  sections: readonly LibrarySection[];
  menus: readonly LibraryMenu[];
  /** Whether diagrams can have legends. */
  legends?: boolean;
  /** False while the page shows no diagrams: the toggles then do nothing. */
  diagrams?: boolean;
  /** The dice of the progressions page. */
  randomRoll?: ReactElement;
}

/**
 * The frame of the four library pages: a header that scrolls away, the sections, and a bar with menus and display
 * toggles, at the bottom or, in landscape, at the side.
 *
 *     export function ScalesPage({ visit }: { visit: LibraryVisit<ScalePreset> }) {
 *       const rootKey = useStore(visit.rootKey);
 *       const preset = useStore(visit.preset);
 *       const texts = useTexts();
 *       const sections = useMemo(() => scaleSections(preset, rootKey, texts), [preset, rootKey, texts]);
 *       return <LibraryPage visit={visit} sections={sections} menus={[...]} />;
 *     }
 */
export function LibraryPage<P extends LibraryPreset<P>>(_props: LibraryPageProps<P>) {
  return null;
}
