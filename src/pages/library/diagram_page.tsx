/** Pages that show one diagram large: to play it, and to see it in another key or another light. */

import clsx from 'clsx';
import { type ReactNode, useState } from 'react';
import type { FretLists } from '../../theory/neck/frets';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { Diagram, type DiagramProps } from '../../widgets/diagrams/diagram';
import { DiagramHintCondition } from '../../widgets/diagrams/diagram_hint_condition';
import styles from './diagram_page.module.css';
import { ItemPage, type ItemPageProps } from './template/item_page';

interface DiagramPageProps extends Pick<ItemPageProps, 'keyMenuType'> {
  title: (key: MusicNote) => string;
  subtitle?: ((key: MusicNote) => string | undefined) | undefined;
  /** The key that the notes are written in, and the one that is shown first. */
  rootKey: MusicNote;
  notes: FretLists;
  intervals: ReadonlySet<ChordInterval>;
  length: number;
  /** Tells the page behind of another key too. */
  onKeyChanged?: ((note: MusicNote) => void) | undefined;
  heroTag?: unknown;
}

/** The shape in another key, at the nearest place that starts below the twelfth fret. */
function translateNotes(notes: FretLists, from: MusicNote, to: MusicNote): FretLists {
  return MusicNote.shiftNotes(notes, MusicNote.aboveA(to.realIndex - from.realIndex))[1];
}

/** A shape of the library, which can be moved to any key. */
export function DiagramPage({
  title,
  subtitle,
  keyMenuType,
  rootKey,
  notes,
  intervals,
  length,
  onKeyChanged,
  heroTag,
}: DiagramPageProps) {
  const [key, setKey] = useState(rootKey);
  const changeKey = (note: MusicNote) => {
    onKeyChanged?.(note);
    setKey(note);
  };
  return (
    <ItemPage
      title={title(key)}
      subtitle={subtitle?.(key)}
      keyMenuType={keyMenuType}
      rootKey={key}
      onKeyChanged={changeKey}
    >
      <DiagramBody wide={length >= 7}>
        <Diagram
          rootKey={key}
          notes={translateNotes(notes, rootKey, key)}
          intervals={intervals}
          length={length}
          fretNumbers
          hintCondition={DiagramHintCondition.matchInterval}
          playOnDrag
          interactive
          heroTag={heroTag}
        />
      </DiagramBody>
    </ItemPage>
  );
}

interface FixedDiagramPageProps
  extends Pick<ItemPageProps, 'title' | 'subtitle' | 'keyMenuType' | 'barColor' | 'barTextColor'> {
  diagram: DiagramProps;
  /** Whether the learner's settings hold here, and can be changed, in place of the diagram's own. */
  enableOrientation: boolean;
  enableRootHighlight: boolean;
  enableHints: boolean;
  /** Leaves no margin at the sides. */
  wide?: boolean;
  heroTag?: unknown;
}

/** A diagram of a lesson or a progression, in its own key. */
export function FixedDiagramPage({ diagram, wide = false, heroTag, ...page }: FixedDiagramPageProps) {
  const { enableOrientation, enableRootHighlight, enableHints } = page;
  return (
    <ItemPage {...page}>
      <DiagramBody wide={wide} low>
        <Diagram
          {...diagram}
          vertical={enableOrientation ? undefined : diagram.vertical}
          rootHighlight={enableRootHighlight ? undefined : diagram.rootHighlight}
          hint={enableHints ? undefined : diagram.hint}
          playOnDrag
          interactive
          heroTag={heroTag}
        />
      </DiagramBody>
    </ItemPage>
  );
}

/** Gives the diagram all the room there is, in width or in height. */
const DiagramBody = ({
  wide,
  low = false,
  children,
}: {
  wide: boolean;
  low?: boolean;
  children: ReactNode;
}) => (
  <div className={clsx(styles.body, wide && styles.wide, low && styles.low)}>
    <div className={styles.room}>{children}</div>
  </div>
);
