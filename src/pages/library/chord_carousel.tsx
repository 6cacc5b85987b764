import { useStore } from '@nanostores/react';
import clsx from 'clsx';
import { useState } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import type { ChordVariant } from '../../theory/chords/chord_variant';
import type { ChordVoicing } from '../../theory/chords/chord_voicing';
import { DiagramHintCondition } from '../../theory/neck/diagram_hint_condition';
import { Diagram } from '../../widgets/diagrams/diagram';
import { useSharedKey } from '../../widgets/diagrams/key_scope';
import styles from './chord_carousel.module.css';
import { EndlessPager } from './pager/endless_pager';

export interface ChordCarouselProps {
  variant: ChordVariant;
  /** Voicing that the carousel shows first. */
  startVoicing: ChordVoicing;
  /** True if the chord list shows every voicing separately. The voicings are then sorted by their lowest fret. */
  inlineVariants: boolean;
}

/** Shows the voicings of a chord one at a time. The learner swipes up or down to see the others. */
export function ChordCarousel({ variant, startVoicing, inlineVariants }: ChordCarouselProps) {
  const rootKey = useSharedKey();
  const vertical = useStore(LocalSettings.diagramOrientation);
  // Sorts the voicings only once: a new key changes their lowest frets, but must not reorder the diagrams.
  const [voicings] = useState(() =>
    inlineVariants
      ? variant.voicings.toSorted(
          (a, b) => a.translated(rootKey).lowestFret - b.translated(rootKey).lowestFret,
        )
      : variant.voicings,
  );

  return (
    <div className={clsx(styles.carousel, vertical && styles.upright)}>
      <EndlessPager
        items={voicings}
        first={startVoicing}
        page={(voicing, isShown) => (
          <Diagram
            rootKey={rootKey}
            notes={voicing.translated(rootKey).shownNotes}
            intervals={variant.subChordType.intervals}
            length={6}
            fretNumbers
            showOpenStrings
            hintCondition={DiagramHintCondition.matchInterval}
            playOnDrag
            interactive
            heroTag={isShown ? (inlineVariants ? voicing : startVoicing) : undefined}
          />
        )}
      />
    </div>
  );
}
