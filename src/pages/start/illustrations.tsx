/** The moving pictures of the onboarding. */

import CalendarMonthRounded from '@mui/icons-material/CalendarMonthRounded';
import EmojiEventsRounded from '@mui/icons-material/EmojiEventsRounded';
import HearingRounded from '@mui/icons-material/HearingRounded';
import LightbulbRounded from '@mui/icons-material/LightbulbRounded';
import LocalFireDepartmentRounded from '@mui/icons-material/LocalFireDepartmentRounded';
import PsychologyRounded from '@mui/icons-material/PsychologyRounded';
import SchoolRounded from '@mui/icons-material/SchoolRounded';
import VisibilityRounded from '@mui/icons-material/VisibilityRounded';
import { type ReactNode, useRef } from 'react';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramHintCondition } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { readShape } from '../../theory/neck/frets';
import { CAGEDPosition, NotesGenerator } from '../../theory/neck/notes_generator';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { GrowingWidget } from '../../widgets/animation/growing_widget';
import { HoveringIcon } from '../../widgets/animation/hovering_icon';
import { InfiniteBanner } from '../../widgets/animation/infinite_banner';
import { RotatingIconOrbit } from '../../widgets/animation/rotating_icon_orbit';
import { Diagram, type DiagramProps } from '../../widgets/diagrams/diagram';
import { useFit } from '../../widgets/layout/use_fit';
import styles from './illustrations.module.css';

/** The room for a picture, which becomes smaller where there is little. */
export function Illustration({ children }: { children: ReactNode }) {
  const room = useRef<HTMLDivElement>(null);
  useFit(room);
  return (
    <div ref={room} className={styles.room} aria-hidden>
      {children}
    </div>
  );
}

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

const orbit = [VisibilityRounded, HearingRounded, PsychologyRounded].map(Icon => ({
  icon: <Icon />,
  size: 72,
}));

export const ChallengesIllustration = () => (
  <div data-fits className={styles.challenges}>
    <RotatingIconOrbit
      centerIcon={{ icon: <EmojiEventsRounded color="primary" />, size: 48 }}
      orbitIcons={orbit}
      gap={32}
    />
  </div>
);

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

const minorPentatonic = ChordInterval.formula('R ♭3 4 5 ♭7');
const majorScale = ChordInterval.formula('R 2 3 4 5 6 7');
const { all, none } = DiagramRootHighlight;

const necks: readonly DiagramProps[] = [
  {
    rootKey: MusicNote.c,
    notes: readShape('x 3 2 0 1 0'),
    intervals: ChordInterval.formula('R 3 5'),
    rootHighlight: none,
    hint: DiagramHint.none,
  },
  {
    rootKey: MusicNote.a,
    notes: NotesGenerator.generateCAGED(CAGEDPosition.e, minorPentatonic, MusicNote.a),
    intervals: minorPentatonic,
    rootHighlight: all,
    hint: DiagramHint.none,
  },
  {
    rootKey: MusicNote.d,
    notes: readShape('x 5 7 6 7 5'),
    intervals: ChordInterval.formula('R 3 5 7'),
    rootHighlight: all,
    hint: DiagramHint.notes,
  },
  {
    rootKey: MusicNote.a,
    notes: NotesGenerator.generateCAGED(CAGEDPosition.e, majorScale, MusicNote.a),
    intervals: majorScale,
    rootHighlight: all,
    hint: DiagramHint.intervals,
  },
];

export const LibraryIllustration = () => (
  <div className={styles.library}>
    <InfiniteBanner>
      {necks.map((neck, index) => (
        <div key={index} className={styles.neck}>
          <Diagram
            {...neck}
            length={5}
            vertical
            hintCondition={DiagramHintCondition.matchInterval}
            playOnDrag
          />
        </div>
      ))}
    </InfiniteBanner>
  </div>
);
