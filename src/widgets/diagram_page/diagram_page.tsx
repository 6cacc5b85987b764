import clsx from 'clsx';
import type { MusicNote } from '../../theory/notes/music_note';
import { Diagram, type DiagramProps } from '../diagrams/diagram';
import { KeyScope, type SharedKey, useSharedKey } from '../diagrams/key_scope';
import { openPage } from '../navigation/navigator';
import styles from './diagram_page.module.css';
import { ItemPage, type ItemPageProps } from './item_page';

/** Text, or a function that returns the text for the diagram's current musical key. */
type KeyText = string | ((key: MusicNote) => string | undefined) | undefined;

interface DiagramPageProps extends Pick<ItemPageProps, 'keyMenuType' | 'barColor' | 'barTextColor'> {
  /** Diagram. On a page with a menu for the musical key: a function that returns the diagram in the selected key. */
  diagram: DiagramProps | ((key: MusicNote) => DiagramProps);
  title?: KeyText;
  /** Text above the diagram. Tags such as `<b>` are allowed. */
  subtitle?: KeyText;
}

export interface DiagramPageOptions extends Omit<DiagramPageProps, 'diagram'> {
  /** Musical key of the previous page. If the learner changes the key, it changes on both pages. */
  sharedKey?: SharedKey | undefined;
}

/**
 * Opens a page with a large diagram that the learner can play. The page has a button for each display setting that the
 * diagram doesn't override.
 */
export function openDiagram(
  diagram: DiagramPageProps['diagram'],
  { sharedKey, ...page }: DiagramPageOptions = {},
): void {
  void openPage(
    <KeyScope value={sharedKey}>
      <DiagramPage diagram={diagram} {...page} />
    </KeyScope>,
  );
}

function DiagramPage({ diagram, title, subtitle, ...frame }: DiagramPageProps) {
  const canMove = typeof diagram === 'function';
  const key = useSharedKey(canMove ? undefined : diagram.rootKey);
  const shown = canMove ? diagram(key) : diagram;
  const isWide = (shown.length ?? 0) >= 7;
  return (
    <ItemPage
      {...frame}
      title={inKey(title, key)}
      subtitle={inKey(subtitle, key)}
      enableOrientation={shown.vertical === undefined}
      enableRootHighlight={shown.rootHighlight === undefined}
      enableHints={shown.hint === undefined}
    >
      <div className={clsx(styles.body, isWide && styles.wide, !canMove && styles.low)}>
        <Diagram {...shown} playOnDrag interactive />
      </div>
    </ItemPage>
  );
}

const inKey = (text: KeyText, key: MusicNote) => (typeof text === 'function' ? text(key) : text);
