import clsx from 'clsx';
import { type ReactNode, use, useRef } from 'react';
import type { KeyMenuType } from '../../theory/notes/key_menu_type';
import { HintsToggle, OrientationToggle, RootHighlightToggle } from '../buttons/display_toggles';
import { useLayoutAnimation } from '../diagrams/use_layout_animation';
import { PageBar } from '../layout/page_bar';
import { PageWithBar } from '../layout/page_with_bar';
import { useLandscape } from '../layout/use_landscape';
import { PageIdContext } from '../navigation/page_handle';
import { titleIdOf } from '../navigation/page_title';
import { KeyMenu } from '../selectors/key_menu';
import { StyledText } from '../text/styled_text';
import styles from './item_page.module.css';

export interface ItemPageProps {
  /** Title in the top bar. Without a title the bar is transparent. */
  title?: string | undefined;
  /** Text above the page's diagram or other item. May contain inline tags. */
  subtitle?: string | undefined;
  /** Item in the centre of the page, such as a diagram. */
  children: ReactNode;
  /** Label of the menu for the musical key. If undefined, the page doesn't have this menu. */
  keyMenuType?: KeyMenuType | undefined;
  enableOrientation?: boolean;
  enableRootHighlight?: boolean;
  enableHints?: boolean;
  barColor?: string | undefined;
  barTextColor?: string | undefined;
}

/** Page for one large item, such as a diagram. Has buttons for the musical key and the display settings. */
export function ItemPage({
  title,
  subtitle,
  children,
  keyMenuType,
  enableOrientation = true,
  enableRootHighlight = true,
  enableHints = true,
  barColor,
  barTextColor,
}: ItemPageProps) {
  const landscape = useLandscape();
  const titleId = titleIdOf(use(PageIdContext));
  const item = useRef<HTMLDivElement>(null);
  useLayoutAnimation(item);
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
        ref={item}
        className={clsx(
          styles.item,
          landscape ? styles.landscape : controls.length === 0 && styles.withoutBar,
        )}
      >
        {subtitle && (
          <p className={styles.subtitle} dir="auto">
            {/* In landscape, one line of text leaves more height for the item. */}
            <StyledText>{landscape ? subtitle.replaceAll('\n', ' · ') : subtitle}</StyledText>
          </p>
        )}
        {/* Without a title, screen readers read the name of the item when the page opens. */}
        <div id={title ? undefined : titleId} className={styles.body}>
          {children}
        </div>
      </div>
    </PageWithBar>
  );
}
