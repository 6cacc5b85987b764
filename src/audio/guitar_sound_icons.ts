import type { SvgIconComponent } from '@mui/icons-material';
import BoltRounded from '@mui/icons-material/BoltRounded';
import CastleRounded from '@mui/icons-material/CastleRounded';
import GrassRounded from '@mui/icons-material/GrassRounded';
import LocalBarRounded from '@mui/icons-material/LocalBarRounded';
import ThunderstormRounded from '@mui/icons-material/ThunderstormRounded';
import VolumeMuteRounded from '@mui/icons-material/VolumeMuteRounded';
import WhatshotRounded from '@mui/icons-material/WhatshotRounded';
import { GuitarSynthType } from '../backend/settings/guitar_synth_type';

const icons: ReadonlyMap<GuitarSynthType, SvgIconComponent> = new Map([
  [GuitarSynthType.classical, CastleRounded],
  [GuitarSynthType.folk, GrassRounded],
  [GuitarSynthType.electricClean, BoltRounded],
  [GuitarSynthType.electricJazz, LocalBarRounded],
  [GuitarSynthType.electricOverdrive, WhatshotRounded],
  [GuitarSynthType.electricDistorsion, ThunderstormRounded],
  [GuitarSynthType.muted, VolumeMuteRounded],
]);

export function guitarSoundIcon(type: GuitarSynthType): SvgIconComponent {
  return icons.get(type) ?? GrassRounded;
}
