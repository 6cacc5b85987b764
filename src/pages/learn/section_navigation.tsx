import ChevronLeftRounded from '@mui/icons-material/ChevronLeftRounded';
import ButtonBase from '@mui/material/ButtonBase';
import { useStore } from '@nanostores/react';
import clsx from 'clsx';
import { useEffect, useRef, useState } from 'react';
import { animateScroll } from '../../widgets/animation/animate_scroll';
import { animate } from '../../widgets/animation/motion';
import { UnwrapSwitcher } from '../../widgets/animation/unwrap_switcher';
import { dragBeforeScrolling, handleDrags } from '../../widgets/gestures/drag';
import { SectionFollower, type Sections, startOf } from './section_follower';
import styles from './section_navigation.module.css';

interface SectionNavigationProps {
  sections: Sections;
  /** The element that scrolls; it stands in the same positioned element as the navigation. */
  list: HTMLElement | null;
}

/** The strip beside the panel in which a swipe opens it, and by how much one movement of a swipe has to go. */
const STRIP = 70;
const FLICK = 8;

/** A panel beside a long list that names its sections and leads to them. It comes in while the list scrolls. */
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
  useEffect(() => handleFlicks(area.current, follower), [follower]);

  // The heights may become known on the way.
  const scrollToSection = (index: number) =>
    list && animateScroll(list, () => startOf(follower.sections, index));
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
        onClick={() => follower.setExpanded(!expanded)}
      >
        <ChevronLeftRounded />
      </ButtonBase>
      <nav className={styles.panel}>
        <UnwrapSwitcher shown={expanded} axis="horizontal">
          <div className={styles.content}>
            <div className={styles.titles}>
              {titles.map((title, index) => (
                <ButtonBase key={title} className={styles.title} onClick={() => scrollToSection(index)}>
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
                  onClick={() => scrollToSection(index)}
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

/** Jumps from dot to dot, larger on the way. */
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
 * A flick to the left opens the panel and one to the right closes it. Heard on what the panel lies in, so that the
 * list under the strip still gets its touches.
 */
function handleFlicks(area: HTMLElement | null, follower: SectionFollower): void {
  const around = area?.parentElement;
  if (!area || !around) return;
  let armed = false;
  dragBeforeScrolling(around);
  handleDrags(around, {
    axis: 'x',
    start({ x }) {
      const { left, right } = area.getBoundingClientRect();
      armed = x >= left && x <= right && !(follower.expanded.get() && x - left < STRIP);
      return armed;
    },
    move(distance) {
      const expanded = follower.expanded.get();
      if (!armed || (expanded ? distance <= FLICK : distance >= -FLICK)) return;
      armed = false;
      follower.setExpanded(!expanded);
    },
  });
}
