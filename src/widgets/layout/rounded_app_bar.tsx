import SettingsRounded from '@mui/icons-material/SettingsRounded';
import IconButton from '@mui/material/IconButton';
import clsx from 'clsx';
import { type CSSProperties, type ReactNode, useRef } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { useStatusBarColour } from '../../theme/status_bar';
import { openRoute } from '../navigation/navigator';
import styles from './rounded_app_bar.module.css';

interface RoundedAppBarProps {
  title: ReactNode;
  leading?: ReactNode;
  /** None shows the button that opens the settings. */
  actions?: ReactNode;
  /** Shown large and faint behind the title. */
  backgroundIcon?: ReactNode;
  /** Shown in place of the icon, in the bar's text colour. */
  backgroundPicture?: ReactNode;
  /** For the top of a scrolling view: a tall header that scrolls away, its buttons last. */
  sliver?: boolean;
  /** How tall such a header is. */
  expandedHeight?: number;
  color?: string;
  foregroundColor?: string;
  /** What lies behind the rounded corners, when it isn't the page itself. */
  underColor?: string;
}

/** The bar at the top of a page, rounded at its lower edge. */
export function RoundedAppBar({
  title,
  leading,
  actions,
  backgroundIcon,
  backgroundPicture,
  sliver = false,
  expandedHeight = 200,
  color,
  foregroundColor,
  underColor,
}: RoundedAppBarProps) {
  const colours = {
    ...(color && { '--bar': color }),
    ...(foregroundColor && { '--on-bar': foregroundColor }),
    ...(underColor && { '--under': underColor }),
    ...(sliver && { '--expanded': `${expandedHeight}px` }),
  } as CSSProperties;
  const look = [styles.bar, sliver ? styles.sliver : styles.plain, underColor && styles.onColour];
  const bar = useRef<HTMLElement>(null);
  useStatusBarColour(bar);
  const heading = <h1 className={styles.title}>{title}</h1>;

  return (
    <header ref={bar} className={clsx(look)} style={colours}>
      <div className={styles.sheet}>
        {backgroundPicture ? (
          <div className={styles.picture}>{backgroundPicture}</div>
        ) : (
          <div className={styles.icon} aria-hidden>
            {backgroundIcon}
          </div>
        )}
      </div>
      <div className={styles.toolbar}>
        <div className={styles.leading}>{leading}</div>
        {!sliver && heading}
        <div className={styles.actions}>{actions ?? <SettingsButton />}</div>
      </div>
      {sliver && heading}
    </header>
  );
}

function SettingsButton() {
  const texts = useTexts();
  return (
    <IconButton color="inherit" aria-label={texts.appBarSettings} onClick={() => openRoute('settings', {})}>
      <SettingsRounded />
    </IconButton>
  );
}
