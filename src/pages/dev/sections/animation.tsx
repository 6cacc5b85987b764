/*
 * Gallery section that shows the animated widgets side by side. One counter drives most of the
 * exhibits that react to a change: the button at the top increases it, and each of them derives
 * its own state from the number, so a single click plays several transitions at once. Other
 * exhibits move by themselves or respond to a tap or drag.
 */
import EqualizerRounded from '@mui/icons-material/EqualizerRounded';
import FavoriteRounded from '@mui/icons-material/FavoriteRounded';
import HearingRounded from '@mui/icons-material/HearingRounded';
import MusicNoteRounded from '@mui/icons-material/MusicNoteRounded';
import SchoolRounded from '@mui/icons-material/SchoolRounded';
import Button from '@mui/material/Button';
import { useState } from 'react';
import { AnimatedProgressBar } from '../../../widgets/animation/animated_progress_bar';
import { DragBounce } from '../../../widgets/animation/drag_bounce';
import { GrowFadeSwitcher } from '../../../widgets/animation/grow_fade_switcher';
import { IconProgress } from '../../../widgets/animation/icon_progress';
import { GrowAndHover, GrowingWidget, HoveringIcon } from '../../../widgets/animation/looping_motion';
import { RippleController, RippleIconButton } from '../../../widgets/animation/ripple_icon_button';
import { SizeScaleSwitcher } from '../../../widgets/animation/size_scale_switcher';
import { TapBounce } from '../../../widgets/animation/tap_bounce';
import { UnwrapSwitcher } from '../../../widgets/animation/unwrap_switcher';
import { AnimatedRotatedBox } from '../../lessons/blocks/animated_rotated_box';
import { CardFlipSwitcher } from '../../quizzes/card_flip_switcher';
import { InfiniteBanner } from '../../start/infinite_banner';
import { RotatingIconOrbit } from '../../start/rotating_icon_orbit';
import { Exhibit } from '../exhibit';
import styles from './animation.module.css';

/**
 * Created outside the component, so the orbit gets the same array in every render and not a new
 * one at each step.
 */
const orbitIcons = [MusicNoteRounded, HearingRounded, SchoolRounded, FavoriteRounded].map(Icon => ({
  icon: <Icon key="icon" />,
  size: 32,
}));

/**
 * The exhibits derive their state from `step` in different ways. The switchers with `step % 2`
 * show their content at even steps and hide it at odd ones. The box goes through 0 to 4 quarter
 * turns, so it completes a full turn at step 4 and gets 0 again at step 5. The progress bar starts
 * at 0.3, reaches 0.9 at step 6 and falls to 0 at step 7, which shows the animation in both
 * directions.
 */
export default function AnimationSection() {
  const [step, setStep] = useState(0);
  // The function makes React keep one controller for as long as the section is mounted. The button
  // and its `onPressed` must share it, because `triggerRipple` acts on the controller that the
  // button was given.
  const [ripples] = useState(() => new RippleController());
  // Undefined until `DragBounce` first reports a value. The heading uses `??`, so a reported 0 is
  // shown as a number and not as 'not dragged yet'.
  const [dragged, setDragged] = useState<number>();
  // Shared by several exhibits, each of which mounts its own copy. It has no key, so a new step
  // only changes the text in place. The children of `CardFlipSwitcher` and `GrowFadeSwitcher` are
  // written out separately because they need `step` as their key: a new key makes them a different
  // child, which is what those switchers are here to animate.
  const card = <div className={styles.card}>Card {step}</div>;
  return (
    <div className={styles.grid}>
      <Button id="next" variant="contained" onClick={() => setStep(step + 1)}>
        Next step ({step})
      </Button>
      <Exhibit name="RippleIconButton">
        <RippleIconButton
          icon={<EqualizerRounded />}
          controller={ripples}
          onPressed={() => ripples.triggerRipple()}
          label="Play"
        />
      </Exhibit>
      <Exhibit name="TapBounce: swells, dips">
        <div className={styles.row}>
          <TapBounce>{card}</TapBounce>
          <TapBounce shrink>{card}</TapBounce>
        </div>
      </Exhibit>
      <Exhibit name={`DragBounce: ${dragged ?? 'not dragged yet'}`}>
        <DragBounce onDrag={setDragged}>{card}</DragBounce>
      </Exhibit>
      <Exhibit name="GrowAndHover, GrowingWidget, HoveringIcon">
        <div className={styles.row}>
          <GrowAndHover icon={<FavoriteRounded sx={{ fontSize: 64 }} />} />
          <GrowingWidget>{card}</GrowingWidget>
          <HoveringIcon icon={<MusicNoteRounded sx={{ fontSize: 64 }} />} />
        </div>
      </Exhibit>
      <Exhibit name="RotatingIconOrbit">
        <div style={{ padding: 48 }}>
          <RotatingIconOrbit
            centerIcon={{ icon: <SchoolRounded />, size: 72 }}
            orbitIcons={orbitIcons}
            gap={32}
          />
        </div>
      </Exhibit>
      <Exhibit name="InfiniteBanner">
        <InfiniteBanner>
          {['Chords', 'Scales', 'Arpeggios'].map(text => (
            <div key={text} className={styles.card}>
              {text}
            </div>
          ))}
        </InfiniteBanner>
      </Exhibit>
      <Exhibit name="CardFlipSwitcher">
        <CardFlipSwitcher>
          <div key={step} className={styles.card}>
            Question {step}
          </div>
        </CardFlipSwitcher>
      </Exhibit>
      <Exhibit name="AnimatedRotatedBox">
        <div className={styles.row}>
          <AnimatedRotatedBox quarterTurns={step % 5}>
            <div className={styles.card}>Turned</div>
          </AnimatedRotatedBox>
          <span>next to it</span>
        </div>
      </Exhibit>
      <Exhibit name="IconProgress">
        <div className={styles.row}>
          {[0, 0.3, 0.75, 1].map(progress => (
            <IconProgress key={progress} progress={progress} icon={<HearingRounded />} size={40} />
          ))}
        </div>
      </Exhibit>
      <Exhibit name="AnimatedProgressBar">
        <AnimatedProgressBar value={((step + 3) % 10) / 10} color="var(--mui-palette-primary-main)" />
      </Exhibit>
      <Exhibit name="UnwrapSwitcher">
        <UnwrapSwitcher shown={step % 2 === 0}>{card}</UnwrapSwitcher>
        <p>What follows moves along.</p>
      </Exhibit>
      <Exhibit name="SizeScaleSwitcher">
        <div className={styles.row}>
          <span>before</span>
          <SizeScaleSwitcher axis="horizontal">{step % 2 === 0 && card}</SizeScaleSwitcher>
          <span>after</span>
        </div>
      </Exhibit>
      <Exhibit name="GrowFadeSwitcher">
        <GrowFadeSwitcher>
          <div key={step} className={styles.card}>
            Look {step}
          </div>
        </GrowFadeSwitcher>
      </Exhibit>
    </div>
  );
}
