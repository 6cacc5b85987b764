import SettingsRounded from '@mui/icons-material/SettingsRounded';
import IconButton from '@mui/material/IconButton';
import clsx from 'clsx';
import { type CSSProperties, type ReactNode, useRef } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { useStatusBarColour } from '../../theme/status_bar';
import { openRoute } from '../navigation/navigator';
import { PageTitle } from '../navigation/page_title';
import styles from './rounded_app_bar.module.css';

interface RoundedAppBarProps {
  title: ReactNode;
  leading?: ReactNode;
  /** Buttons at the end of the app bar. Default: the settings button. */
  actions?: ReactNode;
  /** Icon that appears large and pale behind the title. */
  backgroundIcon?: ReactNode;
  /** Picture that appears behind the title instead of `backgroundIcon`, in the same colour as the title. */
  backgroundPicture?: ReactNode;
  /** True if the app bar is a tall header that scrolls away with the content of the page. */
  sliver?: boolean;
  /** Height of the header in pixels before the page is scrolled. Only used if `sliver` is true. */
  expandedHeight?: number;
  color?: string;
  foregroundColor?: string;
  /** Colour behind the rounded corners of the bar. Default: colour of the page. */
  underColor?: string;
}

/** Top bar of a main page, with a rounded lower edge. */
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
  const heading = <PageTitle className={styles.title}>{title}</PageTitle>;

  return (
    <header ref={bar} className={clsx(look)} style={colours}>
      <div className={styles.sheet} aria-hidden>
        {backgroundPicture ? (
          <div className={styles.picture}>{backgroundPicture}</div>
        ) : (
          <div className={styles.icon}>{backgroundIcon}</div>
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
