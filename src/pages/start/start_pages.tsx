import ArrowForwardRounded from '@mui/icons-material/ArrowForwardRounded';
import ButtonBase from '@mui/material/ButtonBase';
import CircularProgress from '@mui/material/CircularProgress';
import {
  type CSSProperties,
  type MouseEvent,
  type ReactElement,
  useDeferredValue,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { useTexts } from '../../l10n/use_texts';
import { cubicOut } from '../../widgets/animation/animate_scroll';
import { dotBetween } from '../../widgets/animation/page_dot';
import { offsetOfPage, turnToPage } from '../../widgets/animation/turn_page';
import { usePageDrag } from '../../widgets/gestures/drag_pages';
import { useBackGuard } from '../../widgets/navigation/use_back_guard';
import styles from './start_pages.module.css';

/** The way to the next page by the arrow, in milliseconds. */
const STEP = 600;

interface StartPagesProps {
  pages: readonly ReactElement[];
  /** The learner has seen enough, or all. */
  onEnd: () => void;
}

/** Pages to swipe through before the app begins. There is no way back to where nothing was before. */
export function StartPages({ pages, onEnd }: StartPagesProps) {
  const texts = useTexts();
  const view = useRef<HTMLDivElement>(null);
  const dots = useRef<HTMLDivElement>(null);
  const position = useRef(0);
  const [current, setCurrent] = useState(0);
  const last = pages.length - 1;
  // The first page doesn't wait for the others, and a learner who hurries on doesn't wait for the rest.
  const complete = useDeferredValue(true, false);
  const [isOver, setIsOver] = useState(false);
  useBackGuard(() => {});

  const follow = () => {
    if (!view.current) return;
    const { scrollLeft, clientWidth } = view.current;
    position.current = Math.min(Math.abs(scrollLeft) / clientWidth, last);
    // From half-way on the next page counts.
    setCurrent(Math.round(position.current));
    for (const [name, value] of Object.entries(dotBetween(position.current, pages.length)))
      dots.current?.style.setProperty(`--${name}`, `${value}`);
  };

  const end = () => {
    setIsOver(true);
    onEnd();
  };
  const goTo = (page: number, duration: number, curve?: (time: number) => number) => {
    if (view.current) turnToPage(view.current, page, duration, curve);
  };

  // Whoever hurries on with the arrow doesn't mean the button that stands there at the end.
  const lastStep = useRef(Number.NEGATIVE_INFINITY);
  const goOn = (event: MouseEvent) => {
    lastStep.current = event.timeStamp;
    goTo(current + 1, STEP, cubicOut);
  };
  const finish = (event: MouseEvent) => {
    if (event.timeStamp - lastStep.current > STEP) end();
  };

  // The phone is turned, the page stays.
  useLayoutEffect(() => {
    const element = view.current;
    if (!element) return;
    const observer = new ResizeObserver(() => {
      element.scrollLeft = offsetOfPage(element, Math.round(position.current));
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, []);

  usePageDrag(view, page => goTo(page, 300, cubicOut));

  return (
    <>
      <div ref={view} className={styles.view} onScroll={follow}>
        {pages.map((page, index) => (
          <div key={index} className={styles.page} inert={index !== current}>
            {(complete || index <= current) && page}
          </div>
        ))}
      </div>
      <div className={styles.bar}>
        <ButtonBase className={styles.quiet} disableRipple onClick={end}>
          {texts.skip}
        </ButtonBase>
        <div ref={dots} className={styles.dots} style={{ '--count': pages.length } as CSSProperties}>
          {pages.map((_, index) => (
            <button
              key={index}
              type="button"
              aria-label={`${index + 1}/${pages.length}`}
              aria-current={index === current}
              onClick={() => goTo(index, 400)}
            />
          ))}
        </div>
        {isOver ? (
          <CircularProgress className={styles.waiting} size={24} />
        ) : (
          // One button, so that the keyboard's focus stays on it.
          <ButtonBase
            className={current < last ? styles.quiet : styles.done}
            disableRipple
            aria-label={current < last ? texts.pageLessonNext : undefined}
            onClick={current < last ? goOn : finish}
          >
            {current < last ? <ArrowForwardRounded className={styles.arrow} /> : texts.done}
          </ButtonBase>
        )}
      </div>
    </>
  );
}
