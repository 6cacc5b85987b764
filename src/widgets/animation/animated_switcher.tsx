import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import styles from './animated_switcher.module.css';
import { animate } from './motion';
import { isEmpty, isSameChild } from './same_child';

export type SwitchAxis = 'vertical' | 'horizontal';

/** Animation with which new content appears. The previous content disappears with the reversed animation. */
export interface SwitchMotion {
  duration: number;
  easing: string;
  /** Directions in which the new content grows from 0 to its full size. */
  reveal: readonly SwitchAxis[];
  /** Style of the new content at the start of the animation. */
  from?: { transform?: string; opacity?: number };
  /** Edge from which the new content is revealed: its start (-1), its middle (0) or its end (1). */
  alignment?: number;
}

interface AnimatedSwitcherProps {
  children?: ReactNode;
  motion: SwitchMotion;
}

interface Entry {
  id: number;
  child: ReactNode;
  /** True if the child appears with an animation. Only the first child of a switcher appears without an animation. */
  enters: boolean;
}

/**
 * Shows one child, and animates the change to a new child. As in React, a child is new if its component type or its key
 * has changed.
 */
export function AnimatedSwitcher({ children: child, motion }: AnimatedSwitcherProps) {
  const shown = useRef(child);
  const [entries, setEntries] = useState<readonly Entry[]>([{ id: 0, child, enters: false }]);
  const current = entries[entries.length - 1] as Entry;

  if (!isSameChild(current.child, child)) {
    const returning = entries.find(entry => isSameChild(entry.child, child));
    const others = entries.filter(entry => entry !== returning);
    setEntries([
      ...others.map(entry => (entry === current ? { ...entry, child: shown.current } : entry)),
      returning ?? { id: Math.max(...entries.map(entry => entry.id)) + 1, child, enters: true },
    ]);
  }
  useLayoutEffect(() => {
    shown.current = child;
  });

  return (
    <div className={styles.switcher}>
      {entries.map(entry => {
        const leaves = entry !== current;
        const content = leaves ? entry.child : child;
        return (
          !isEmpty(content) && (
            <SwitchedChild
              key={entry.id}
              enters={entry.enters}
              leaves={leaves}
              motion={motion}
              onLeft={() =>
                setEntries(all => all.filter(other => other.id !== entry.id || other === all.at(-1)))
              }
            >
              {content}
            </SwitchedChild>
          )
        );
      })}
    </div>
  );
}

interface SwitchedChildProps {
  children: ReactNode;
  enters: boolean;
  leaves: boolean;
  motion: SwitchMotion;
  onLeft: () => void;
}

function SwitchedChild({ children, enters, leaves, motion, onLeft }: SwitchedChildProps) {
  const box = useRef<HTMLDivElement>(null);
  /** Progress of the animation from 0 to 1. If the direction changes, the reversed animation starts from this value. */
  const progress = useRef(enters ? 0 : 1);
  const latest = useRef({ motion, onLeft });
  useLayoutEffect(() => {
    latest.current = { motion, onLeft };
  });

  useLayoutEffect(() => {
    if (leaves && box.current) passFocus(box.current);
  }, [leaves]);

  useLayoutEffect(() => {
    const goal = leaves ? 0 : 1;
    const { duration } = latest.current.motion;
    const arrive = () => {
      progress.current = goal;
      if (leaves) latest.current.onLeft();
      else for (const animation of animations) animation.cancel();
    };
    const animations =
      progress.current === goal || !box.current ? [] : open(box.current, latest.current.motion);
    const [first] = animations;
    if (!first) return arrive();
    for (const animation of animations) {
      animation.currentTime = progress.current * duration;
      if (leaves) animation.reverse();
    }
    first.onfinish = arrive;
    return () => {
      if (first.playState === 'running') progress.current = Number(first.currentTime ?? 0) / duration;
      for (const animation of animations) animation.cancel();
    };
  }, [leaves]);

  return (
    <div ref={box} className={styles.box} inert={leaves}>
      <div className={styles.child}>{children}</div>
    </div>
  );
}

const buttonsIn = (child: Element | null | undefined) => [...(child?.querySelectorAll('button') ?? [])];

/** If a button of the disappearing child has the focus, moves the focus to the same button of the new child. */
function passFocus(leaving: Element): void {
  const position = buttonsIn(leaving).indexOf(document.activeElement as HTMLButtonElement);
  const successor = buttonsIn(leaving.parentElement?.lastElementChild)[position];
  successor?.focus({ preventScroll: true });
}

/** Starts the animation with which new content appears. After the animation, no styles remain on the element. */
function open(
  box: HTMLElement,
  { duration, easing, reveal, from, alignment = 0 }: SwitchMotion,
): Animation[] {
  const { width, height } = getComputedStyle(box);
  const align = alignment < 0 ? 'start' : alignment > 0 ? 'end' : 'center';
  const still = {
    overflow: 'clip',
    justifySelf: 'center',
    alignSelf: align,
    gridTemplate: `${height} / ${width}`,
    placeContent: `${reveal.includes('vertical') ? align : 'center'} ${reveal.includes('horizontal') ? align : 'center'}`,
  };
  const closed = {
    width: reveal.includes('horizontal') ? '0px' : width,
    height: reveal.includes('vertical') ? '0px' : height,
  };
  // `fill: 'both'` keeps the previous child hidden after the animation, until React removes the child.
  const options = { duration, easing, fill: 'both' } as const;
  return [
    animate(
      box,
      [
        { ...still, ...closed },
        { ...still, width, height },
      ],
      options,
    ),
    from && box.firstElementChild ? animate(box.firstElementChild, [from, {}], options) : undefined,
  ].filter(animation => animation !== undefined);
}
