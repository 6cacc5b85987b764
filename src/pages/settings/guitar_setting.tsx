/*
 * Lets the learner choose a guitar sound and set two volumes, all stored in `LocalSettings`. The
 * select row gets its options from `guitarValues` and shows `Volumes` as its footer. Choosing an
 * option or letting go of a slider also calls the audio code, so that the learner can judge the
 * result by ear.
 */
import { mdiGuitarAcoustic } from '@mdi/js';
import VolumeUpRounded from '@mui/icons-material/VolumeUpRounded';
import { chooseGuitarSound, previewGuitarSound } from '../../audio/choose_guitar_sound';
import { GuitarPlayer } from '../../audio/guitar_player';
import { guitarSoundIcon } from '../../audio/guitar_sound_icons';
import { GuitarSynthType } from '../../backend/settings/guitar_synth_type';
import { LocalSettings } from '../../backend/settings/local_settings';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useTexts } from '../../l10n/use_texts';
import { randomKey } from '../../theory/neck/drone_notes';
import { droneToMidi } from '../../theory/neck/midi_keys';
import { CommunityIcon } from '../../widgets/icons/community_icon';
import { GroupCard } from '../../widgets/layout/group_card';
import { SettingSelect, type SettingSelectValue } from '../../widgets/settings/setting_select';
import { SettingSlider } from '../../widgets/settings/setting_slider';

/** Settings row that opens a page with the guitar sounds and with the volume of the guitar and of drones. */
export function GuitarSetting() {
  const texts = useTexts();
  return (
    <SettingSelect
      icon={<CommunityIcon path={mdiGuitarAcoustic} />}
      title={texts.pageSettingsGuitarSynth}
      setting={LocalSettings.guitarSynth}
      values={guitarValues(texts)}
      footer={<Volumes />}
    />
  );
}

/**
 * Keeps the order of `GuitarSynthType.values`. The map depends on the translated labels, so it is
 * built during rendering and not once for the module.
 */
const guitarValues = (texts: AppLocalizations) =>
  new Map(
    GuitarSynthType.values.map((type): [GuitarSynthType, SettingSelectValue] => {
      const Icon = guitarSoundIcon(type);
      // `onSelect` hands the chosen type to the audio code, in addition to the `setting` that the
      // row is bound to.
      return [type, { label: type.str(texts), icon: <Icon />, onSelect: () => chooseGuitarSound(type) }];
    }),
  );

/**
 * The sound preview reads the current guitar sound when the slider is released, not when the row
 * is rendered. The drone slider passes an empty list of notes with a drone in a random key, so
 * that the drone is heard without a chord.
 */
function Volumes() {
  const texts = useTexts();
  // Shared by both sliders, so that their range and their display as a percentage stay the same.
  const loudness = { icon: <VolumeUpRounded />, min: 0, max: 127, percent: true };
  return (
    <GroupCard dividers>
      <SettingSlider
        {...loudness}
        title={texts.pageSettingsGuitarVolume}
        setting={LocalSettings.guitarVolume}
        onChangeEnd={() => void previewGuitarSound(LocalSettings.guitarSynth.value)}
      />
      <SettingSlider
        {...loudness}
        title={texts.pageSettingsDroneVolume}
        setting={LocalSettings.guitarDroneVolume}
        onChangeEnd={() =>
          GuitarPlayer.instance.playChordBasic([], { droneMidiKey: droneToMidi(randomKey()) })
        }
      />
    </GroupCard>
  );
}
