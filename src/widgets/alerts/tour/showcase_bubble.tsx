import clsx from 'clsx';
import {
  type CSSProperties,
  type KeyboardEvent,
  type RefObject,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
} from 'react';
import { createPortal } from 'react-dom';
import { useTexts } from '../../../l10n/use_texts';
import { preventScrolling } from '../../gestures/drag';
import { SpokenText } from '../../text/spoken_text';
import { StyledText } from '../../text/styled_text';
import { type Box, placeBubble, type Size } from './bubble_place';
import type { ShowcaseOptions } from './default_showcase';
import styles from './default_showcase.module.css';
import { followTarget } from './target_follower';

interface ShowcaseBubbleProps extends ShowcaseOptions {
  target: RefObject<HTMLElement | null>;
  title: string;
  description: string;
  onNext: () => void;
  onLeave: () => void;
}

/** Width of the bright border around the highlighted element, in pixels. */
const halo = 8;
/** Position of the element that a guided tour explains: near the bottom of the view, below the text bubble. */
const nearBottom = 0.95;
/** Position of the element that a guided tour explains: near the top of the view, above the text bubble. */
const nearTop = 0.05;

/**
 * Step of a guided tour: dims the screen around an element and explains the element in a bubble. A tap anywhere or the
 * Enter key continues the tour. The Escape key ends the tour.
 */
export function ShowcaseBubble({
  target,
  title,
  description,
  rectangle = false,
  extraBottomPadding = false,
  targetAlignment = 0.3,
  onNext,
  onLeave,
}: ShowcaseBubbleProps) {
  const texts = useTexts();
  const id = useId();
  const screen = useRef<HTMLDivElement>(null);
  const hole = useRef<HTMLDivElement>(null);
  const bubble = useRef<HTMLDivElement>(null);

  useEffect(() => {
    if (screen.current) preventScrolling(screen.current);
  }, []);

  useLayoutEffect(() => {
    const element = target.current;
    if (!element) return;
    const sizes = new Map<number, Size>();
    const sizeWithin = (room: number): Size => {
      let size = sizes.get(room);
      if (!size && bubble.current) {
        bubble.current.style.setProperty('--room', `${room}px`);
        size = { width: bubble.current.offsetWidth, height: bubble.current.offsetHeight };
        sizes.set(room, size);
      }
      return size ?? { width: 0, height: 0 };
    };
    const placeBeside = (box: Box) =>
      placeBubble(box, sizeWithin, { width: innerWidth, height: innerHeight });
    const align = (boxAt: (alignment: number) => Box) => {
      const alignments = [targetAlignment, nearBottom, nearTop];
      const covered = alignments.map(alignment => placeBeside(boxAt(alignment)).covered);
      return alignments[covered.indexOf(Math.min(...covered))] ?? targetAlignment;
    };
    const place = (box: Box | undefined) => {
      if (!screen.current || !hole.current || !bubble.current) return;
      screen.current.classList.toggle(styles.searching as string, !box);
      // Forgets the measured sizes of the tour's bubble, because the phone may have been rotated.
      if (!box) return sizes.clear();
      const { style } = hole.current;
      style.translate = `${box.left - halo}px ${box.top - halo}px`;
      style.width = `${box.width + 2 * halo}px`;
      style.height = `${box.height + 2 * halo}px`;
      const { left, top, room, side, arrow } = placeBeside(box);
      bubble.current.style.translate = `${left}px ${top}px`;
      bubble.current.style.setProperty('--room', `${room}px`);
      bubble.current.style.setProperty('--arrow', `${arrow}px`);
      bubble.current.dataset.side = side;
    };
    const stop = followTarget(element, align, place);
    const formerFocus = document.activeElement as HTMLElement | null;
    screen.current?.focus({ preventScroll: true });
    return () => {
      stop();
      formerFocus?.focus({ preventScroll: true });
    };
  }, [target, targetAlignment]);

  const onKeyDown = (event: KeyboardEvent) => {
    event.stopPropagation();
    if (event.key === 'Tab') event.preventDefault();
    if (!['Enter', ' ', 'Escape'].includes(event.key) || event.repeat) return;
    event.preventDefault();
    if (event.key === 'Escape') onLeave();
    else onNext();
  };

  return createPortal(
    <div
      ref={screen}
      role="dialog"
      aria-modal
      aria-labelledby={`${id}title`}
      aria-describedby={`${id}text`}
      tabIndex={-1}
      className={clsx(styles.screen, styles.searching)}
      onClick={event => {
        event.stopPropagation();
        onNext();
      }}
      onPointerDown={event => event.stopPropagation()}
      onKeyDown={onKeyDown}
    >
      <div ref={hole} className={rectangle ? styles.hole : `${styles.hole} ${styles.round}`} />
      <div ref={bubble} className={styles.place}>
        <div className={styles.float}>
          <div
            className={styles.bubble}
            style={{ '--bottom': extraBottomPadding ? '48px' : '24px' } as CSSProperties}
          >
            <h2 id={`${id}title`} className={styles.title}>
              {title}
            </h2>
            <p id={`${id}text`} className={styles.description}>
              <StyledText>{description}</StyledText>
            </p>
            {/* Tells users of screen readers how to continue. `screen` handles the click. */}
            <SpokenText>
              <button type="button" tabIndex={-1}>
                {texts.pageLessonNext}
              </button>
            </SpokenText>
          </div>
        </div>
      </div>
    </div>,
    document.body,
  );
}
