import { useState } from 'react';
import type { MusicNote } from '../../theory/notes/music_note';
import { ItemPage } from '../../widgets/diagram_page/item_page';
import { ChordCarousel, type ChordCarouselProps } from './chord_carousel';
import styles from './chord_variant_page.module.css';

interface ChordVariantPageProps extends ChordCarouselProps {
  /** Tells the page behind of another key too. */
  onKeyChanged: (note: MusicNote) => void;
  title: (key: MusicNote) => string;
  subtitle: (key: MusicNote) => string | undefined;
}

/** A chord of the library with all its voicings. */
export function ChordVariantPage({
  rootKey,
  onKeyChanged,
  title,
  subtitle,
  ...carousel
}: ChordVariantPageProps) {
  const [chordKey, setChordKey] = useState(rootKey);
  const changeKey = (note: MusicNote) => {
    onKeyChanged(note);
    setChordKey(note);
  };
  return (
    <ItemPage
      title={title(chordKey)}
      subtitle={subtitle(chordKey)}
      rootKey={chordKey}
      onKeyChanged={changeKey}
    >
      <div className={styles.carousel}>
        <ChordCarousel {...carousel} rootKey={chordKey} />
      </div>
    </ItemPage>
  );
}
