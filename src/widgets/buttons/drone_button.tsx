import EqualizerRounded from '@mui/icons-material/EqualizerRounded';
import { useState } from 'react';
import type { MidiNote } from '../../audio/midi_note';
import { RippleController, RippleIconButton } from '../animation/ripple_icon_button';

interface DroneButtonProps {
  /** Called when the button is pressed. Each note created with `note` shows a ripple on the button when it sounds. */
  play: (note: (midiKey: number) => MidiNote) => void;
  label: string;
  autoTriggerDelay?: number;
}

export function DroneButton({ play, label, autoTriggerDelay }: DroneButtonProps) {
  const [controller] = useState(() => new RippleController());
  const callback = () => controller.triggerRipple();
  return (
    <RippleIconButton
      icon={<EqualizerRounded />}
      label={label}
      controller={controller}
      autoTriggerDelay={autoTriggerDelay}
      onPressed={() => play(midiKey => ({ midiKey, callback }))}
    />
  );
}
