/*
 * Plays the app's sounds on demand: drones through their own buttons, guitar sounds and quiz
 * effects through buttons made from the enum values. The last two go through small async helpers
 * that prepare the player before asking it for a sound.
 */
import Button from '@mui/material/Button';
import { GuitarPlayer } from '../../../audio/guitar_player';
import { guitarSoundIcon } from '../../../audio/guitar_sound_icons';
import { previewChord } from '../../../audio/guitar_sounds';
import { SoundEffect } from '../../../audio/sound_effect';
import { SoundEffectsPlayer } from '../../../audio/sound_effects_player';
import { GuitarSynthType } from '../../../backend/settings/guitar_synth_type';
import { useTexts } from '../../../l10n/use_texts';
import { MajorChordType } from '../../../theory/chords/chord_type';
import { ChordInterval } from '../../../theory/notes/chord_interval';
import { DiatonicScale } from '../../../theory/scales/scale_type';
import { IntervalDroneButton } from '../../../widgets/buttons/interval_drone_button';
import { ArpeggioDroneButton } from '../../lessons/blocks/arpeggio_drone_button';
import { ScaleDroneButton } from '../../lessons/blocks/scale_drone_button';
import { Exhibit } from '../exhibit';

async function preview(type: GuitarSynthType): Promise<void> {
  // The switch is awaited so that the chord does not start while the previous type is still in
  // place. If it fails, the chord is not played.
  await GuitarPlayer.instance.setType(type);
  // The chord is chosen by type, so different guitars can be previewed with different chords.
  GuitarPlayer.instance.playChordBasic(previewChord(type));
}

async function play(effect: SoundEffect): Promise<void> {
  // Requested on each press and awaited, so the effect is not played before loading has finished.
  await SoundEffectsPlayer.loadQuizEffects();
  SoundEffectsPlayer.play(effect);
}

export default function SoundSection() {
  const texts = useTexts();
  return (
    <>
      <Exhibit name="Drone buttons">
        <ScaleDroneButton scale={DiatonicScale.major} />
        <ArpeggioDroneButton chordType={MajorChordType.maj} showName />
        <IntervalDroneButton interval={ChordInterval.p5} />
      </Exhibit>
      <Exhibit name="Guitar sounds">
        {GuitarSynthType.values.map(type => {
          // The capital letter matters: JSX takes a lower-case tag for an HTML element and would
          // not render the component.
          const Icon = guitarSoundIcon(type);
          return (
            <Button key={type.memberName} startIcon={<Icon />} onClick={() => preview(type)}>
              {type.str(texts)}
            </Button>
          );
        })}
      </Exhibit>
      <Exhibit name="Quiz sounds">
        {SoundEffect.values.map(effect => (
          <Button key={effect.memberName} onClick={() => play(effect)}>
            {effect.memberName}
          </Button>
        ))}
      </Exhibit>
    </>
  );
}
