import ChevronLeftRounded from '@mui/icons-material/ChevronLeftRounded';
import ButtonBase from '@mui/material/ButtonBase';
import { useStore } from '@nanostores/react';
import clsx from 'clsx';
import { useEffect, useRef, useState } from 'react';
import { animateScroll } from '../../widgets/animation/animate_scroll';
import { animate } from '../../widgets/animation/motion';
import { UnwrapSwitcher } from '../../widgets/animation/unwrap_switcher';
import { dragBeforeScrolling, handleDrags, ignoreNextClick } from '../../widgets/gestures/drag';
import { focusHeading } from '../../widgets/navigation/use_heading_focus';
import { SectionFollower, type Sections, startOf } from './section_follower';
import styles from './section_navigation.module.css';

interface SectionNavigationProps {
  sections: Sections;
  /** Element that scrolls the list. */
  list: HTMLElement | null;
}

/** Width of the area at the edge of the screen in which a swipe opens the panel, in pixels. */
const SWIPE_AREA_WIDTH = 70;
/** Minimum speed of a swipe that opens or closes the panel, in pixels per pointer event. */
const MIN_SWIPE_STEP = 8;
/** Duration of the animation that opens or closes the panel. */
const MOVING_MS = 400;

/** Panel with links to the sections of a long list. The button that opens the panel appears during scrolling. */
export function SectionNavigation({ sections, list }: SectionNavigationProps) {
  const [follower] = useState(() => new SectionFollower());
  const area = useRef<HTMLDivElement>(null);
  const currentIndex = useStore(follower.currentIndex);
  const expanded = useStore(follower.expanded);
  const handleVisible = useStore(follower.handleVisible);

  useEffect(() => {
    follower.sections = sections;
  }, [follower, sections]);
  useEffect(() => () => follower.dispose(), [follower]);
  useEffect(() => {
    const scrolled = () => list && follower.onScroll(list.scrollTop);
    list?.addEventListener('scroll', scrolled, { passive: true });
    return () => list?.removeEventListener('scroll', scrolled);
  }, [follower, list]);
  useEffect(() => handleSwipes(area.current, follower), [follower]);

  const goToSection = (index: number) => {
    if (!list) return;
    // Calculates the scroll position again in every frame, because sections can change their height meanwhile.
    animateScroll(list, () => startOf(follower.sections, index));
    const heading = list.querySelectorAll('h2')[index];
    if (heading) focusHeading(heading);
  };
  const toggle = () => {
    follower.setExpanded(!expanded);
    // Ignores the second tap of a double tap, because a different button is now under the finger.
    ignoreNextClick(MOVING_MS);
  };
  const titles = [...sections.keys()];
  const tabLook = [styles.tab, expanded && styles.expanded, !handleVisible && styles.hidden];

  return (
    <div ref={area} className={styles.area}>
      <div className={styles.strip} />
      <ButtonBase
        className={clsx(tabLook)}
        aria-label={titles[currentIndex]}
        aria-expanded={expanded}
        tabIndex={handleVisible ? 0 : -1}
        onClick={toggle}
      >
        <ChevronLeftRounded />
      </ButtonBase>
      <nav className={styles.panel}>
        <UnwrapSwitcher shown={expanded} axis="horizontal">
          <div className={styles.content}>
            <div className={styles.titles}>
              {titles.map((title, index) => (
                <ButtonBase key={title} className={styles.title} onClick={() => goToSection(index)}>
                  {title}
                </ButtonBase>
              ))}
            </div>
            <div className={styles.dots} aria-hidden>
              {titles.map((title, index) => (
                <ButtonBase
                  key={title}
                  className={styles.dot}
                  tabIndex={-1}
                  onClick={() => goToSection(index)}
                />
              ))}
              <CurrentDot index={currentIndex} />
            </div>
          </div>
        </UnwrapSwitcher>
      </nav>
    </div>
  );
}

/** Dot beside the link to the visible section. While the dot moves to another link, it is larger for a moment. */
function CurrentDot({ index }: { index: number }) {
  const dot = useRef<HTMLDivElement>(null);
  const last = useRef(index);
  useEffect(() => {
    if (dot.current && last.current !== index) {
      animate(dot.current, [{ scale: 1 }, { scale: 1.4 }, { scale: 1 }], {
        duration: 300,
        easing: 'ease-in-out',
      });
    }
    last.current = index;
  }, [index]);
  return <div ref={dot} className={styles.current} style={{ transform: `translateY(${index * 32}px)` }} />;
}

/**
 * Opens the section panel after a swipe to the left, and closes the panel after a swipe to the right. Adds the event
 * handlers to the parent element, because the list behind the panel must still receive all touches.
 */
function handleSwipes(area: HTMLElement | null, follower: SectionFollower): void {
  const parent = area?.parentElement;
  if (!area || !parent) return;
  let isWaiting = false;
  dragBeforeScrolling(parent);
  handleDrags(parent, {
    axis: 'x',
    start({ x }) {
      const { left, right } = area.getBoundingClientRect();
      isWaiting = x >= left && x <= right && !(follower.expanded.get() && x - left < SWIPE_AREA_WIDTH);
      return isWaiting;
    },
    move(distance) {
      const expanded = follower.expanded.get();
      if (!isWaiting || (expanded ? distance <= MIN_SWIPE_STEP : distance >= -MIN_SWIPE_STEP)) return;
      isWaiting = false;
      follower.setExpanded(!expanded);
    },
  });
}
