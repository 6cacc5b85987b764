import clsx from 'clsx';
import { shiftKey } from '../../theory/neck/frets';
import { MusicNote } from '../../theory/notes/music_note';
import { Diagram, type DiagramProps } from '../diagrams/diagram';
import { KeyScope, type SharedKey, useSharedKey } from '../diagrams/key_scope';
import { openPage } from '../navigation/navigator';
import styles from './diagram_page.module.css';
import { ItemPage, type ItemPageProps } from './item_page';

/** A text that may name the key that the diagram is shown in. */
type KeyText = string | ((key: MusicNote) => string | undefined) | undefined;

interface DiagramPageProps extends Pick<ItemPageProps, 'keyMenuType' | 'barColor' | 'barTextColor'> {
  diagram: DiagramProps;
  title?: KeyText;
  /** May hold inline tags. */
  subtitle?: KeyText;
}

export interface DiagramPageOptions extends Omit<DiagramPageProps, 'diagram'> {
  /**
   * The key that the page shares with the one behind it. With a `keyMenuType` the learner can change it there, and
   * the diagram moves along, whatever key it is written in.
   */
  sharedKey?: SharedKey | undefined;
}

/**
 * Shows a diagram large, on a page of its own, to play it and to see it in another light: what it leaves to the
 * learner's settings can be changed there. With the same `heroTag` on the small diagram, that one flies there.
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

/** The diagram written in A, so that it moves with the shared key. */
function withoutKey({ rootKey = MusicNote.a, notes, ...diagram }: DiagramProps): DiagramProps {
  return { ...diagram, notes: shiftKey(notes, MusicNote.aboveA(-rootKey.realIndex)) };
}
