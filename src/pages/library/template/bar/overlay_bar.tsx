import { PowerUserToggle } from '../../../../widgets/buttons/display_toggles';
import { BackButton } from '../../../../widgets/navigation/back_button';
import styles from './overlay_bar.module.css';
import { useCollapsed } from './use_list_scroll';

interface OverlayBarProps {
  landscape: boolean;
  scroller: HTMLElement | null;
}

/** Shows the back button and the toggle for power-user mode after the page's header has scrolled out of view. */
export function OverlayBar({ landscape, scroller }: OverlayBarProps) {
  const collapsed = useCollapsed(scroller);
  const hasBack = collapsed || landscape;
  return (
    <div className={styles.overlay} data-collapsed={collapsed}>
      <div data-hidden={!hasBack} inert={!hasBack}>
        <BackButton />
      </div>
      <div data-hidden={!collapsed} inert={!collapsed}>
        <PowerUserToggle color="var(--mui-palette-onSurface)" />
      </div>
    </div>
  );
}
