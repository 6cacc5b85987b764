/*
 * Connects sound blocks of a lesson to the buttons that play them. The views hold no state and
 * start no sound themselves: they pass data from the block to a button as props and add the layout
 * around it.
 */
import type { ArpeggioDrones, IntervalDrone, ScaleDrone } from '../../../blocks/sound_blocks';
import { IntervalDroneButton } from '../../../widgets/buttons/interval_drone_button';
import { ArpeggioDroneButton } from './arpeggio_drone_button';
import styles from './blocks.module.css';
import { ScaleDroneButton } from './scale_drone_button';

export const ScaleDroneView = ({ block }: { block: ScaleDrone }) => (
  <div className={styles.centred}>
    <ScaleDroneButton scale={block.scale} />
  </div>
);

/**
 * Spreads the block, so its fields must match the props of the button by name.
 */
export const IntervalDroneView = ({ block }: { block: IntervalDrone }) => (
  <div className={styles.centred}>
    <IntervalDroneButton {...block} />
  </div>
);

/** Buttons that play arpeggios. Four buttons are placed in two rows of two. */
export const ArpeggioDronesView = ({ block: { types, named } }: { block: ArpeggioDrones }) => (
  <div className={styles.drones}>
    {types.map(type => (
      <div key={type.ext} className={types.length === 4 ? styles.half : undefined}>
        <ArpeggioDroneButton chordType={type} showName={named} />
      </div>
    ))}
  </div>
);
