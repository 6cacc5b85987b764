import clsx from 'clsx';
import { useState } from 'react';
import type { FretLists } from '../../theory/neck/frets';
import { MusicNote } from '../../theory/notes/music_note';
import { Diagram, type DiagramProps } from '../diagrams/diagram';
import { openPage } from '../navigation/navigator';
import styles from './diagram_page.module.css';
import { ItemPage, type ItemPageProps } from './item_page';

/** A text that may name the key that the diagram is shown in. */
type KeyText = string | ((key: MusicNote) => string | undefined) | undefined;

export interface DiagramPageOptions extends Pick<ItemPageProps, 'keyMenuType' | 'barColor' | 'barTextColor'> {
  title?: KeyText;
  /** May hold inline tags. */
  subtitle?: KeyText;
  /** Lets the learner move the shape to another key, and tells the page behind of it. */
  onKeyChanged?: ((note: MusicNote) => void) | undefined;
}

/**
 * Shows a diagram large, on a page of its own, to play it and to see it in another light: what it leaves to the
 * learner's settings can be changed there. With the same `heroTag` on the small diagram, that one flies there.
 */
export function openDiagram(diagram: DiagramProps, options: DiagramPageOptions = {}): void {
  void openPage(<DiagramPage diagram={diagram} {...options} />);
}

function DiagramPage({
  diagram,
  title,
  subtitle,
  onKeyChanged,
  ...frame
}: DiagramPageOptions & { diagram: DiagramProps }) {
  const [key, setKey] = useState(diagram.rootKey);
  const changeKey = (note: MusicNote) => {
    onKeyChanged?.(note);
    setKey(note);
  };
  const isWide = (diagram.length ?? 0) >= 7;
  return (
    <ItemPage
      {...frame}
      title={inKey(title, key)}
      subtitle={inKey(subtitle, key)}
      rootKey={key}
      onKeyChanged={onKeyChanged && changeKey}
      enableOrientation={diagram.vertical === undefined}
      enableRootHighlight={diagram.rootHighlight === undefined}
      enableHints={diagram.hint === undefined}
    >
      <div className={clsx(styles.body, isWide && styles.wide, !onKeyChanged && styles.low)}>
        <div className={styles.room}>
          <Diagram
            {...diagram}
            rootKey={key}
            notes={onKeyChanged ? translateNotes(diagram.notes, diagram.rootKey, key) : diagram.notes}
            playOnDrag
            interactive
          />
        </div>
      </div>
    </ItemPage>
  );
}

const inKey = (text: KeyText, key: MusicNote) => (typeof text === 'function' ? text(key) : text);

/** The shape in another key, at the nearest place that starts below the twelfth fret. */
function translateNotes(notes: FretLists, from: MusicNote, to: MusicNote): FretLists {
  return MusicNote.shiftNotes(notes, MusicNote.aboveA(to.realIndex - from.realIndex))[1];
}
