import clsx from 'clsx';
import { shiftKey } from '../../theory/neck/frets';
import { MusicNote } from '../../theory/notes/music_note';
import { Diagram, type DiagramProps } from '../diagrams/diagram';
import { KeyScope, type SharedKey, useSharedKey } from '../diagrams/key_scope';
import { openPage } from '../navigation/navigator';
import styles from './diagram_page.module.css';
import { ItemPage, type ItemPageProps } from './item_page';

/** Text, or a function that makes the text from the diagram's current key. */
type KeyText = string | ((key: MusicNote) => string | undefined) | undefined;

interface DiagramPageProps extends Pick<ItemPageProps, 'keyMenuType' | 'barColor' | 'barTextColor'> {
  diagram: DiagramProps;
  title?: KeyText;
  /** May contain inline tags. */
  subtitle?: KeyText;
}

export interface DiagramPageOptions extends Omit<DiagramPageProps, 'diagram'> {
  /**
   * Key that this page shares with the page behind it. With a `keyMenuType` the learner can change the key, and the
   * diagram is transposed.
   */
  sharedKey?: SharedKey | undefined;
}

/**
 * Opens a page with a large version of the diagram that can be played. The page has buttons for each display setting
 * that the diagram doesn't fix itself. With the same `heroTag` as a small diagram, that diagram flies to the new page.
 */
export function openDiagram(diagram: DiagramProps, { sharedKey, ...page }: DiagramPageOptions = {}): void {
  void openPage(
    <KeyScope value={sharedKey}>
      <DiagramPage diagram={diagram} {...page} />
    </KeyScope>,
  );
}

function DiagramPage({ diagram, title, subtitle, ...frame }: DiagramPageProps) {
  const canMove = frame.keyMenuType !== undefined;
  const key = useSharedKey(canMove ? undefined : diagram.rootKey);
  const isWide = (diagram.length ?? 0) >= 7;
  return (
    <ItemPage
      {...frame}
      wide={isWide}
      title={inKey(title, key)}
      subtitle={inKey(subtitle, key)}
      enableOrientation={diagram.vertical === undefined}
      enableRootHighlight={diagram.rootHighlight === undefined}
      enableHints={diagram.hint === undefined}
    >
      <div className={clsx(styles.body, isWide && styles.wide, !canMove && styles.low)}>
        <div className={styles.room}>
          <Diagram {...(canMove ? withoutKey(diagram) : diagram)} playOnDrag interactive />
        </div>
      </div>
    </ItemPage>
  );
}

const inKey = (text: KeyText, key: MusicNote) => (typeof text === 'function' ? text(key) : text);

/** Transposes the diagram to A and removes its own key, so that it follows the shared key. */
function withoutKey({ rootKey = MusicNote.a, notes, ...diagram }: DiagramProps): DiagramProps {
  return { ...diagram, notes: shiftKey(notes, MusicNote.aboveA(-rootKey.realIndex)) };
}
