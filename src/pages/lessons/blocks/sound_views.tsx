import type { ArpeggioDrones, IntervalDrone, ScaleDrone } from '../../../blocks/sound_blocks';
import { ArpeggioDroneButton } from '../../../widgets/buttons/arpeggio_drone_button';
import { IntervalDroneButton } from '../../../widgets/buttons/interval_drone_button';
import { ScaleDroneButton } from '../../../widgets/buttons/scale_drone_button';
import styles from './blocks.module.css';

export const ScaleDroneView = ({ block }: { block: ScaleDrone }) => (
  <div className={styles.centred}>
    <ScaleDroneButton scale={block.scale} />
  </div>
);

export const IntervalDroneView = ({ block }: { block: IntervalDrone }) => (
  <div className={styles.centred}>
    <IntervalDroneButton {...block} />
  </div>
);

/** Four buttons stand two by two. */
export const ArpeggioDronesView = ({ block: { types, named } }: { block: ArpeggioDrones }) => (
  <div className={styles.drones}>
    {types.map(type => (
      <div key={type.ext} className={types.length === 4 ? styles.half : undefined}>
        <ArpeggioDroneButton chordType={type} showName={named} />
      </div>
    ))}
  </div>
);
