import clsx from 'clsx';
import { SizeScaleSwitcher } from '../../../../widgets/animation/size_scale_switcher';
import { UnwrapSwitcher } from '../../../../widgets/animation/unwrap_switcher';
import { RoundedBottomBar } from '../../../../widgets/layout/rounded_bottom_bar';
import { type TourProps, TourStop } from '../tour/tour_stop';
import styles from './control_bar.module.css';
import type { LibraryControl } from './library_control';

interface ControlBarProps extends TourProps {
  menus: readonly LibraryControl[];
  cosmetics: readonly LibraryControl[];
  powerUser: boolean;
  landscape: boolean;
  /** Whether all menus and toggles of the library page fit in one line. */
  wide: boolean;
}

/**
 * Bar with the menus and toggles of a library page. A long bar has one line. A short bar has two lines in power-user
 * mode, and otherwise one line with fewer controls.
 */
export function ControlBar({ menus, cosmetics, powerUser, landscape, wide, ...tour }: ControlBarProps) {
  const toggles = cosmetics.filter(({ basic, stop }) => basic && stop !== 'random');
  const random = cosmetics.filter(({ stop }) => stop === 'random');
  const others = cosmetics.filter(({ basic }) => !basic);
  const axis = landscape ? 'vertical' : 'horizontal';

  const slots = (controls: readonly LibraryControl[], shown: (control: LibraryControl) => boolean) =>
    controls.map(control => (
      <SizeScaleSwitcher key={control.id} axis={axis}>
        {shown(control) && (
          <div className={styles.slot}>
            <TourStop stop={control.stop} {...tour}>
              {control.control}
            </TourStop>
          </div>
        )}
      </SizeScaleSwitcher>
    ));
  const togglesGroup = (shown: boolean) => <div className={styles.group}>{slots(toggles, () => shown)}</div>;

  const look = clsx(styles.bar, landscape && styles.side, wide && styles.wide);
  return (
    <RoundedBottomBar landscape={landscape}>
      <div className={look}>
        <div className={styles.group}>
          {slots(menus, ({ basic }) => basic || powerUser)}
          {!wide && (
            <>
              <TourStop stop="toggles" {...tour}>
                {togglesGroup(!powerUser)}
              </TourStop>
              {slots(random, () => !powerUser)}
            </>
          )}
        </div>
        <UnwrapSwitcher
          shown={wide || powerUser || menus.length === 0}
          axis={landscape ? 'horizontal' : 'vertical'}
          axisAlignment={landscape ? 1 : -1}
        >
          <div className={styles.group}>
            <TourStop stop={wide ? 'toggles' : undefined} {...tour}>
              {togglesGroup(true)}
            </TourStop>
            {slots(random, () => true)}
            {slots(others, () => powerUser)}
          </div>
        </UnwrapSwitcher>
      </div>
    </RoundedBottomBar>
  );
}
