import { useStore } from '@nanostores/react';
import type { ReactElement } from 'react';
import type { LibraryPreset } from '../../../../backend/model/library_preset';
import {
  HintsToggle,
  LegendToggle,
  OrientationToggle,
  RootHighlightToggle,
} from '../../../../widgets/buttons/display_toggles';
import { KeyMenu } from '../../../../widgets/selectors/key_menu';
import { FavoriteToggle } from '../../selectors/favorite_toggle';
import { PresetMenu } from '../../selectors/preset_menu';
import type { LibraryVisit } from '../library_visit';
import type { LibraryTourStop } from '../tour/library_tour';
import type { LibraryControl } from './library_control';

/** Menu that a library page adds to the common controls. Visible only in power-user mode. */
interface LibraryMenu {
  readonly stop: LibraryTourStop & ('palette' | 'filters' | 'sort' | 'progressionChords');
  readonly menu: ReactElement;
}

/** Options for the controls in the bar of a library page. */
export interface ControlsProps<P extends LibraryPreset<P>> {
  visit: LibraryVisit<P>;
  menus: readonly LibraryMenu[];
  /** Whether the diagrams have legends. If true, the bar has a toggle that shows or hides the legends. */
  legends?: boolean;
  /** Whether the page currently shows diagrams. If not, the display toggles are disabled. */
  diagrams?: boolean;
  /** Dice button that chooses new random voicings. Only the progressions page has this button. */
  randomRoll?: ReactElement;
}

/** Returns all controls in the bar of a library page: its own menus and the controls that all library pages share. */
export function useControls<P extends LibraryPreset<P>>({
  visit,
  menus,
  legends = false,
  diagrams = true,
  randomRoll,
}: ControlsProps<P>): Record<'menus' | 'cosmetics', LibraryControl[]> {
  const preset = useStore(visit.preset);
  const { type, presets } = visit.kind;
  const basic = (id: string, control: ReactElement, stop?: LibraryTourStop) => ({
    id,
    control,
    basic: true,
    stop,
  });
  return {
    menus: [
      basic('key', <KeyMenu type={type.keyMenuType} />, 'root'),
      ...menus.map(({ stop, menu }) => ({ id: stop, control: menu, basic: false, stop })),
      basic('presets', <PresetMenu presets={presets} current={preset} onChanged={visit.select} />, 'presets'),
    ],
    cosmetics: [
      basic('rootHighlight', <RootHighlightToggle enabled={diagrams} />),
      basic('hints', <HintsToggle enabled={diagrams} />),
      ...(legends ? [basic('legend', <LegendToggle />)] : []),
      basic('orientation', <OrientationToggle enabled={diagrams} />),
      ...(randomRoll ? [basic('random', randomRoll, 'random')] : []),
      {
        id: 'favorite',
        control: <FavoriteToggle presets={presets} current={preset} />,
        basic: false,
        stop: 'favorite',
      },
    ],
  };
}
