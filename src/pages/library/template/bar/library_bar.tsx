import { useStore } from '@nanostores/react';
import { useEffect, useSyncExternalStore } from 'react';
import { LocalSettings } from '../../../../backend/settings/local_settings';
import { useTour } from '../../../../widgets/alerts/tour/tour';
import type { TourProps } from '../tour/tour_stop';
import { ControlBar } from './control_bar';
import styles from './library_bar.module.css';
import { isWideBar, type LibraryControl } from './library_control';
import { useBarVisible } from './use_list_scroll';

interface LibraryBarProps {
  menus: readonly LibraryControl[];
  cosmetics: readonly LibraryControl[];
  landscape: boolean;
  scroller: HTMLElement | null;
  tour: TourProps;
}

/** Bar with the controls of a library page. In portrait, the bar is hidden while the learner scrolls down. */
export function LibraryBar({ menus, cosmetics, landscape, scroller, tour }: LibraryBarProps) {
  const powerUser = useStore(LocalSettings.powerUser);
  const [visible, setVisible] = useBarVisible(scroller);
  // Shows the bar when power-user mode changes, because the mode adds or removes controls.
  useEffect(() => LocalSettings.powerUser.listen(() => setVisible(true)), [setVisible]);
  const { step } = useTour();
  useEffect(() => {
    if (step) setVisible(true);
  }, [step, setVisible]);
  const hidden = !landscape && !visible;
  return (
    <div
      ref={landscape ? undefined : leaveWheelToApp}
      className={landscape ? styles.side : styles.bottom}
      data-hidden={hidden}
      inert={hidden}
    >
      <ControlBar
        menus={menus}
        cosmetics={cosmetics}
        powerUser={powerUser}
        landscape={landscape}
        wide={isWideBar(useExtent(landscape), menus.length + cosmetics.length)}
        {...tour}
      />
    </div>
  );
}

/**
 * Keeps the browser from handling the mouse wheel above the bar, because `scrollByWheel` already scrolls the list.
 * Otherwise, Firefox would send the next turns of the wheel to the bar, although the bar is hidden by then.
 */
function leaveWheelToApp(bar: HTMLElement | null): () => void {
  const prevent = (event: WheelEvent) => {
    // With the Ctrl key, the wheel zooms.
    if (!event.ctrlKey) event.preventDefault();
  };
  bar?.addEventListener('wheel', prevent, { passive: false });
  return () => bar?.removeEventListener('wheel', prevent);
}

/** Returns the window's width in pixels, or its height in landscape, because the library bar is vertical there. */
const useExtent = (landscape: boolean) =>
  useSyncExternalStore(followWindow, () => (landscape ? window.innerHeight : window.innerWidth));

function followWindow(onChange: () => void): () => void {
  window.addEventListener('resize', onChange);
  return () => window.removeEventListener('resize', onChange);
}
