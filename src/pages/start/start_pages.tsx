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
import icons from '../../widgets/icons/mirrored.module.css';
import { useBackGuard } from '../../widgets/navigation/use_back_guard';
import { Announcement } from '../../widgets/text/announcement';
import styles from './start_pages.module.css';

/** Duration of the animation to the next page, in milliseconds. */
const STEP_MS = 600;

interface StartPagesProps {
  pages: readonly ReactElement[];
  /** Called when the learner presses "Skip" or "Done". */
  onEnd: () => void;
}

/** Pages that the learner can swipe through, with the buttons "Skip" and "Next". Ignores the device's back button. */
export function StartPages({ pages, onEnd }: StartPagesProps) {
  const texts = useTexts();
  const view = useRef<HTMLDivElement>(null);
  const dots = useRef<HTMLDivElement>(null);
  const position = useRef(0);
  const [current, setCurrent] = useState(0);
  /** Title of the current page. Undefined until the learner turns to another page. */
  const [title, setTitle] = useState<string>();
  const last = pages.length - 1;
  // Renders the first page before the others, so that it appears sooner.
  const rendersAll = useDeferredValue(true, false);
  const [isOver, setIsOver] = useState(false);
  useBackGuard(() => {});

  const follow = () => {
    if (!view.current) return;
    const { scrollLeft, clientWidth } = view.current;
    position.current = Math.min(Math.abs(scrollLeft) / clientWidth, last);
    // The next page becomes the current one when more than half of it is visible.
    const page = Math.round(position.current);
    if (page !== current) setTitle(view.current.children[page]?.querySelector('h1')?.textContent);
    setCurrent(page);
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

  // Time of the last tap on "Next". "Done" ignores taps right after this time, because they were meant for "Next".
  const lastStep = useRef(Number.NEGATIVE_INFINITY);
  const goOn = (event: MouseEvent) => {
    lastStep.current = event.timeStamp;
    goTo(current + 1, STEP_MS, cubicOut);
  };
  const finish = (event: MouseEvent) => {
    if (event.timeStamp - lastStep.current > STEP_MS) end();
  };

  // Keeps the current page in view when the learner rotates the phone.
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
      {/* Browsers let the Tab key stop at scrolling elements without buttons, and read all pages there. */}
      <div ref={view} className={styles.view} tabIndex={-1} onScroll={follow}>
        {pages.map((page, index) => (
          <div key={index} className={styles.page} inert={index !== current}>
            {(rendersAll || index <= current) && page}
          </div>
        ))}
      </div>
      <Announcement occasion={current} text={title} />
      <div className={styles.bar}>
        <ButtonBase className={styles.quiet} disableRipple onClick={end}>
          <span>{texts.skip}</span>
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
          // "Next" and "Done" are the same button, so that the button keeps the keyboard focus.
          <ButtonBase
            className={current < last ? styles.quiet : styles.done}
            disableRipple
            aria-label={current < last ? texts.pageLessonNext : undefined}
            onClick={current < last ? goOn : finish}
          >
            {current < last ? <ArrowForwardRounded className={icons.mirrored} /> : <span>{texts.done}</span>}
          </ButtonBase>
        )}
      </div>
    </>
  );
}
