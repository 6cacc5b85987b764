/** Animated pictures of the welcome pages. */

import CalendarMonthRounded from '@mui/icons-material/CalendarMonthRounded';
import EmojiEventsRounded from '@mui/icons-material/EmojiEventsRounded';
import HearingRounded from '@mui/icons-material/HearingRounded';
import LightbulbRounded from '@mui/icons-material/LightbulbRounded';
import LocalFireDepartmentRounded from '@mui/icons-material/LocalFireDepartmentRounded';
import PsychologyRounded from '@mui/icons-material/PsychologyRounded';
import SchoolRounded from '@mui/icons-material/SchoolRounded';
import VisibilityRounded from '@mui/icons-material/VisibilityRounded';
import { type ReactNode, useRef } from 'react';
import { GrowingWidget, HoveringIcon } from '../../widgets/animation/looping_motion';
import { useFit } from '../../widgets/layout/use_fit';
import { lazyView, Optional } from '../../widgets/navigation/lazy_view';
import styles from './illustrations.module.css';
import { RotatingIconOrbit } from './rotating_icon_orbit';

/** Area for the picture of a welcome page. Scales the picture down on small screens. */
export function Illustration({ children }: { children: ReactNode }) {
  // The ref is passed on instead of the element, because the element doesn't exist yet during the
  // first render. Screen readers skip the whole picture, so a page has to say everything important
  // in its title and subtitle.
  const room = useRef<HTMLDivElement>(null);
  useFit(room);
  return (
    <div ref={room} className={styles.room} aria-hidden>
      {children}
    </div>
  );
}

/**
 * The empty `alt` marks the logo as decoration. Without `draggable={false}`, a swipe with the
 * mouse that starts on the logo would drag the image instead of turning the page.
 */
export const WelcomeIllustration = () => (
  <GrowingWidget>
    <img className={styles.logo} src="assets/icons/icon.svg" alt="" draggable={false} />
  </GrowingWidget>
);

export const LessonsIllustration = () => (
  <div data-fits className={styles.lessons}>
    <SchoolRounded />
    <HoveringIcon icon={<LightbulbRounded />} />
  </div>
);

/**
 * Built once, when the module loads, so that each render passes the same array and elements to the
 * orbit. The parameter is called `Icon` with a capital letter so that JSX treats it as a
 * component.
 */
const orbit = [VisibilityRounded, HearingRounded, PsychologyRounded].map(Icon => ({
  icon: <Icon />,
  size: 72,
}));

/**
 * The orbiting icons are larger than the trophy in the middle, 72 against 48 pixels. Their centers
 * are 48 + 32 = 80 pixels away from the center of the orbit.
 */
export const ChallengesIllustration = () => (
  <div data-fits className={styles.challenges}>
    <RotatingIconOrbit
      centerIcon={{ icon: <EmojiEventsRounded color="primary" />, size: 48 }}
      orbitIcons={orbit}
      gap={32}
    />
  </div>
);

/**
 * Each string is both the React key and the name of a class in the CSS module. A further flame
 * therefore needs a class with the same name there, or else `styles[place]` is undefined and the
 * flame gets no place of its own.
 */
export const ProgressIllustration = () => (
  <div data-fits className={styles.progress}>
    <CalendarMonthRounded />
    {['start', 'middle', 'end'].map(place => (
      <span key={place} className={styles[place]}>
        <HoveringIcon icon={<LocalFireDepartmentRounded />} />
      </span>
    ))}
  </div>
);

/** Row of fretboards. Loaded separately, so that its code doesn't delay the first welcome page. */
const PassingNecks = lazyView(() => import('./passing_necks').then(it => it.PassingNecks));

export const LibraryIllustration = () => (
  <div className={styles.library}>
    <Optional>
      <PassingNecks />
    </Optional>
  </div>
);
