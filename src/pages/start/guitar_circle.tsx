/*
 * Shows the guitar sounds as a set of choices and marks the one that is stored in the settings.
 * The component keeps no state of its own: a tap goes to `chooseGuitarSound`, and the mark moves
 * when `LocalSettings.guitarSynth` changes.
 */
import { useStore } from '@nanostores/react';
import type { CSSProperties } from 'react';
import { chooseGuitarSound } from '../../audio/choose_guitar_sound';
import { guitarSoundIcon } from '../../audio/guitar_sound_icons';
import { GuitarSynthType } from '../../backend/settings/guitar_synth_type';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { Choice } from './choice';
import styles from './guitar_circle.module.css';

/**
 * Computed once, when the module loads. The muted type has no button, so no choice is marked while
 * the setting is muted.
 */
const sounds = GuitarSynthType.values.filter(type => type !== GuitarSynthType.muted);

/** Buttons for the guitar sounds, arranged in a circle. A tap selects a sound and plays it. */
export function GuitarCircle() {
  const texts = useTexts();
  const current = useStore(LocalSettings.guitarSynth);
  return (
    <div className={styles.circle}>
      {sounds.map((type, index) => {
        // The capital letter matters, because JSX treats a lower-case tag as an HTML element. The
        // stylesheet gets the position in the circle through `--index`, a custom property that
        // `CSSProperties` doesn't know, hence the cast.
        const Icon = guitarSoundIcon(type);
        return (
          <div key={type.memberName} className={styles.place} style={{ '--index': index } as CSSProperties}>
            <Choice
              className={styles.sound}
              selected={type === current}
              label={type.str(texts)}
              onChoose={() => chooseGuitarSound(type)}
            >
              <Icon />
            </Choice>
          </div>
        );
      })}
    </div>
  );
}
