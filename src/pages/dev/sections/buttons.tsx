/*
 * Gallery section for buttons and switches, with variants that differ in size, colors, icons and
 * length of text. The state lives in the section, so the effect of each control is visible right
 * away.
 */
import MailRounded from '@mui/icons-material/MailRounded';
import PlayArrowRounded from '@mui/icons-material/PlayArrowRounded';
import { useState } from 'react';
import { LabelledSwitch } from '../../../widgets/buttons/labelled_switch';
import { RoundButton } from '../../../widgets/buttons/round_button';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { Exhibit } from '../exhibit';
import styles from './animation.module.css';

export default function ButtonsSection() {
  // Shared by both switches. The second is disabled, so it shows how a disabled switch looks in
  // either position when the first one is changed.
  const [flat, setFlat] = useState(false);
  const [presses, setPresses] = useState(0);
  // All the round buttons share this handler. The number in the heading counts calls of
  // `onPressed` and not taps, so it also shows what `debounce` does to quick taps on the last
  // button.
  const press = () => setPresses(presses + 1);
  return (
    <ConstrainedWidget size={ConstraintSize.medium} horizontalPadding={16}>
      <Exhibit name={`RoundButton, pressed ${presses} times`}>
        <div className={styles.row}>
          <RoundButton text="Tutorial" size={48} trailingIcon={<PlayArrowRounded />} onPressed={press} />
          <RoundButton text="Continue by e-mail" outlined leading={<MailRounded />} onPressed={press} />
          <RoundButton
            text="Not now"
            backgroundColor="transparent"
            foregroundColor="inherit"
            onPressed={press}
          />
          <RoundButton
            text="Daily challenge of today with a very long text"
            size={80}
            radius={32}
            debounce={2000}
            onPressed={press}
          />
        </div>
      </Exhibit>
      <Exhibit name="LabelledSwitch">
        <LabelledSwitch value={flat} onChanged={setFlat} offLabel="♯" onLabel="♭" />
        <LabelledSwitch
          value={flat}
          onChanged={setFlat}
          offLabel="Nearest"
          onLabel="Same position"
          enabled={false}
        />
      </Exhibit>
    </ConstrainedWidget>
  );
}
