import clsx from 'clsx';
import type { ReactNode } from 'react';
import { KeyMenuType } from '../../theory/notes/key_menu_type';
import type { MusicNote } from '../../theory/notes/music_note';
import { PageBar } from '../layout/page_bar';
import { RoundedBottomBar } from '../layout/rounded_bottom_bar';
import { useLandscape } from '../layout/use_landscape';
import { KeyMenu } from '../selectors/key_menu';
import { StyledText } from '../text/styled_text';
import { HintsToggle, OrientationToggle, RootHighlightToggle } from '../toggles/display_toggles';
import styles from './item_page.module.css';

export interface ItemPageProps {
  /** None makes the bar at the top transparent. */
  title?: string | undefined;
  /** May hold inline tags. */
  subtitle?: string | undefined;
  /** The item, in the middle of the page. */
  children: ReactNode;
  /** Absent: a root. */
  keyMenuType?: KeyMenuType | undefined;
  /** The key menu is there when both the key and its callback are. */
  rootKey?: MusicNote | undefined;
  onKeyChanged?: ((note: MusicNote) => void) | undefined;
  enableOrientation?: boolean;
  enableRootHighlight?: boolean;
  enableHints?: boolean;
  barColor?: string | undefined;
  barTextColor?: string | undefined;
}

/** The frame of a page that shows one item: its name, the item, and a bar with the key and the display toggles. */
export function ItemPage({
  title,
  subtitle,
  children,
  keyMenuType = KeyMenuType.root,
  rootKey,
  onKeyChanged,
  enableOrientation = true,
  enableRootHighlight = true,
  enableHints = true,
  barColor,
  barTextColor,
}: ItemPageProps) {
  const landscape = useLandscape();
  const controls = [
    rootKey && onKeyChanged && (
      <KeyMenu key="key" value={rootKey} type={keyMenuType} onChanged={onKeyChanged} />
    ),
    enableRootHighlight && <RootHighlightToggle key="rootHighlight" enabled />,
    enableHints && <HintsToggle key="hints" enabled />,
    enableOrientation && <OrientationToggle key="orientation" enabled />,
  ].filter(control => control);
  return (
    <div className={clsx(styles.page, landscape && styles.landscape)}>
      <PageBar title={title} color={barColor} foregroundColor={barTextColor} />
      <main className={styles.item}>
        {subtitle && (
          <p className={styles.subtitle} dir="auto">
            {/* On a low screen the height belongs to the item. */}
            <StyledText>{landscape ? subtitle.replaceAll('\n', ' · ') : subtitle}</StyledText>
          </p>
        )}
        <div className={styles.body}>{children}</div>
      </main>
      <div className={styles.controls}>
        {controls.length > 0 && (
          <RoundedBottomBar landscape={landscape}>
            <div className={styles.buttons}>{controls}</div>
          </RoundedBottomBar>
        )}
      </div>
    </div>
  );
}
