import { useStore } from '@nanostores/react';
import { type CSSProperties, memo, useMemo, useRef } from 'react';
import type { DiagramLook } from '../../blocks/diagram_blocks';
import { useTexts } from '../../l10n/use_texts';
import { DiagramHintCondition } from '../../theory/neck/diagram_hint_condition';
import { type FretLists, shiftNotes } from '../../theory/neck/frets';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import type { MusicNote } from '../../theory/notes/music_note';
import { DragBounce } from '../animation/drag_bounce';
import { useFlight } from '../navigation/flight';
import styles from './diagram.module.css';
import type { DiagramController } from './diagram_controller';
import { describeDiagram } from './diagram_description';
import { type DiagramSpec, layoutDiagram } from './diagram_layout';
import { useSharedKey } from './key_scope';
import { learnersLook } from './learners_look';
import { sameDiagram } from './same_diagram';
import { strumsBackwards } from './strum';
import { useDiagramPlayer } from './use_diagram_player';
import { useTurning } from './use_turning';

export interface DiagramProps extends DiagramLook {
  /** Absent: the shared key. The notes, written in A, then move to it. */
  rootKey?: MusicNote;
  /** The frets played on each string. An empty list shows an empty neck. */
  notes: FretLists;
  /** The intervals that the notes belong to. They name the dots. */
  intervals: ReadonlySet<ChordInterval>;
  /** The colour of highlighted intervals, in place of the theme's. */
  highlight?: string;
  /** Whether a sideways drag plays the whole diagram. */
  playOnDrag?: boolean;
  /** Whether a tap plays the note under the finger. */
  interactive?: boolean;
  controller?: DiagramController;
  /** What the diagram shows, for those who can't see it: a chord or a scale. Absent: found from the intervals. */
  name?: string;
  /** Diagrams of two pages with the same tag are one: it flies from page to page. */
  heroTag?: unknown;
}

/** A set of notes on a guitar neck, to look at and to play. */
export const Diagram = memo(function Diagram(props: DiagramProps) {
  const { name, hint, highlight, playOnDrag = false, interactive = false } = props;
  const texts = useTexts();
  const diagram = useDiagramSpec(props);
  const { size, turn, lines, dots, numbers } = layoutDiagram(diagram);
  // Settings change the drawing alone: the same description is spoken as long as the props are the same.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the diagram changes with the props or in nothing spoken
  const description = useMemo(() => {
    const { whole, dots } = describeDiagram(texts, diagram, { name, fixedHint: hint !== undefined });
    return { whole, dots: interactive ? dots() : [] };
  }, [props, texts, diagram.rootKey]);

  const svg = useRef<SVGSVGElement>(null);
  useTurning(svg, diagram, playOnDrag);
  useFlight(svg, props.heroTag);
  const player = useDiagramPlayer(diagram, dots, props.controller);

  const drawing = (
    <svg
      ref={svg}
      className={numbers.length > 0 ? styles.numbered : styles.diagram}
      viewBox={`0 0 ${size.width} ${size.height}`}
      role={interactive ? 'group' : 'img'}
      aria-label={description.whole || undefined}
      style={highlight ? ({ '--highlight': highlight } as CSSProperties) : undefined}
      {...(interactive && { tabIndex: 0, ...player.touch })}
    >
      <g ref={player.neck} className={styles.neck} transform={turn}>
        {/* Lines grow with the drawing, but never thinner than a pixel. SVG can't say that, so each is drawn twice. */}
        <path className={styles.frame} d={lines.frame} />
        <path className={styles.thinFrame} d={lines.frame} />
        <path className={styles.grid} d={lines.grid} />
        <path className={styles.thinGrid} d={lines.grid} />
        {dots.map(({ string, fret, look, centre }, index) => {
          const key = `${string} ${fret}`;
          const button = interactive && {
            role: 'button',
            tabIndex: -1,
            'aria-label': description.dots[index],
          };
          return look === 'open' ? (
            <g key={key} className={styles.open} {...button}>
              <circle className={styles.ring} cx={centre.x} cy={centre.y} />
              <circle className={styles.thinRing} cx={centre.x} cy={centre.y} />
            </g>
          ) : (
            <circle key={key} className={styles[look]} cx={centre.x} cy={centre.y} {...button} />
          );
        })}
      </g>
      {/* One text for all: the browser lays each text out on its own, and a page may hold thousands of labels. */}
      <text className={styles.labels} aria-hidden>
        {dots.map(
          ({ string, fret, look, x, y, label }) =>
            label && (
              <tspan
                key={`${string} ${fret}`}
                className={styles[look]}
                x={x}
                y={y + 5.3}
                letterSpacing={label.length > 2 ? -1 : undefined}
              >
                {label}
              </tspan>
            ),
        )}
        {numbers.map(({ text, x, y }) => (
          <tspan key={text} className={styles.number} x={x} y={y + 7.5}>
            {text}
          </tspan>
        ))}
      </text>
    </svg>
  );
  if (!playOnDrag) return drawing;
  return (
    <DragBounce className={styles.box} onDrag={delta => player.play(strumsBackwards(delta))}>
      {drawing}
    </DragBounce>
  );
}, sameDiagram);

/** What is drawn: the caller's wishes, else the learner's, else the usual. */
function useDiagramSpec(props: DiagramProps): DiagramSpec {
  const { vertical, hint, rootHighlight, lefty } = useStore(learnersLook);
  const rootKey = useSharedKey(props.rootKey);
  return {
    ...props,
    ...(props.rootKey ? undefined : moved(props, rootKey)),
    rootKey,
    lefty,
    length: props.length ?? 5,
    vertical: props.vertical ?? vertical,
    hint: props.hint ?? hint,
    rootHighlight: props.rootHighlight ?? rootHighlight,
    hintCondition: props.hintCondition ?? DiagramHintCondition.always,
    showOpenStrings: props.showOpenStrings ?? false,
    startAtLowestFret: props.startAtLowestFret ?? true,
    defaultStartFret: props.defaultStartFret ?? 1,
  };
}

/** A shape that is written in A, in another key. */
function moved(
  { notes, startFret }: DiagramProps,
  key: MusicNote,
): Pick<DiagramProps, 'notes' | 'startFret'> {
  if (!notes.some(frets => frets?.length)) return { notes, startFret };
  const [shift, shifted] = shiftNotes(notes, key);
  return { notes: shifted, startFret: startFret === undefined ? undefined : startFret + shift };
}
