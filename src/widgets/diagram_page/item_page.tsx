import clsx from 'clsx';
import type { ReactNode } from 'react';
import type { KeyMenuType } from '../../theory/notes/key_menu_type';
import { HintsToggle, OrientationToggle, RootHighlightToggle } from '../buttons/display_toggles';
import { PageBar } from '../layout/page_bar';
import { PageWithBar } from '../layout/page_with_bar';
import { useLandscape } from '../layout/use_landscape';
import { KeyMenu } from '../selectors/key_menu';
import { StyledText } from '../text/styled_text';
import styles from './item_page.module.css';

export interface ItemPageProps {
  /** None makes the bar at the top transparent. */
  title?: string | undefined;
  /** May hold inline tags. */
  subtitle?: string | undefined;
  /** The item, in the middle of the page. */
  children: ReactNode;
  /** Whether the item takes up the whole width of a page on its side. */
  wide?: boolean | undefined;
  /** What the menu for the shared key calls it. Absent: there is none. */
  keyMenuType?: KeyMenuType | undefined;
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
  wide = false,
  keyMenuType,
  enableOrientation = true,
  enableRootHighlight = true,
  enableHints = true,
  barColor,
  barTextColor,
}: ItemPageProps) {
  const landscape = useLandscape();
  const controls = [
    keyMenuType && <KeyMenu key="key" type={keyMenuType} />,
    enableRootHighlight && <RootHighlightToggle key="rootHighlight" enabled />,
    enableHints && <HintsToggle key="hints" enabled />,
    enableOrientation && <OrientationToggle key="orientation" enabled />,
  ].filter(control => control);
  return (
    <PageWithBar
      header={<PageBar title={title} color={barColor} foregroundColor={barTextColor} />}
      buttons={controls}
    >
      <div
        className={clsx(
          styles.item,
          landscape ? styles.landscape : controls.length === 0 && styles.withoutBar,
        )}
      >
        {subtitle && (
          <p className={clsx(styles.subtitle, landscape && !wide && styles.beside)} dir="auto">
            {/* On a low screen the height belongs to the item. */}
            <StyledText>{landscape && wide ? subtitle.replaceAll('\n', ' · ') : subtitle}</StyledText>
          </p>
        )}
        <div className={styles.body}>{children}</div>
      </div>
    </PageWithBar>
  );
}
