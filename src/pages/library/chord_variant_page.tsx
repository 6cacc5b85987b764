import { KeyMenuType } from '../../theory/notes/key_menu_type';
import type { MusicNote } from '../../theory/notes/music_note';
import { ItemPage } from '../../widgets/diagram_page/item_page';
import { useSharedKey } from '../../widgets/diagrams/key_scope';
import { ChordCarousel, type ChordCarouselProps } from './chord_carousel';

interface ChordVariantPageProps extends ChordCarouselProps {
  title: (key: MusicNote) => string;
  subtitle: (key: MusicNote) => string | undefined;
}

/** Page that shows all voicings of a chord from the chord library. */
export function ChordVariantPage({ title, subtitle, ...carousel }: ChordVariantPageProps) {
  const rootKey = useSharedKey();
  return (
    <ItemPage title={title(rootKey)} subtitle={subtitle(rootKey)} keyMenuType={KeyMenuType.root}>
      <ChordCarousel {...carousel} />
    </ItemPage>
  );
}
