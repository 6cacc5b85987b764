import { useStore } from '@nanostores/react';
import { type CSSProperties, type KeyboardEvent, memo, useMemo } from 'react';
import { LocalSettings } from '../../../../backend/settings/local_settings';
import { DiagramHintCondition } from '../../../../theory/neck/diagram_hint_condition';
import type { KeyMenuType } from '../../../../theory/notes/key_menu_type';
import { UnwrapSwitcher } from '../../../../widgets/animation/unwrap_switcher';
import { openDiagram } from '../../../../widgets/diagram_page/diagram_page';
import { Diagram, type DiagramProps } from '../../../../widgets/diagrams/diagram';
import { KeyScope, useKeyScope, useSharedKey } from '../../../../widgets/diagrams/key_scope';
import { openPage } from '../../../../widgets/navigation/navigator';
import type { LibraryTile } from './library_section';
import styles from './library_tile_view.module.css';

/** Diagram in a library list. A tap opens the diagram on its own page. A swipe across the strings plays the notes. */
export const LibraryTileView = memo(function LibraryTileView({
  tile,
  keyMenuType,
}: {
  tile: LibraryTile;
  /** Name of the key menu on the diagram's page, such as "Root" or "Tonic". */
  keyMenuType: KeyMenuType;
}) {
  const vertical = useStore(LocalSettings.diagramOrientation);
  const showLegend = useStore(LocalSettings.diagramShowLegend);
  const { legend, page, pageTitle, transposed, ...shape } = useMemo(() => tile.diagram(), [tile]);
  const sharedKey = useKeyScope();
  const rootKey = useSharedKey();
  const legendText = legend?.(rootKey);
  const diagram: DiagramProps = { ...shape, rootKey, hintCondition: DiagramHintCondition.matchInterval };

  /** Name for screen readers: the legend below the diagram, then the title of the diagram's page. */
  const name = [legendText, pageTitle?.(rootKey)].filter(Boolean).join(', ') || undefined;

  const open = () => {
    if (page) return void openPage(<KeyScope value={sharedKey}>{page()}</KeyScope>);
    openDiagram(
      key => ({ ...diagram, ...transposed?.(key), rootKey: key, fretNumbers: true, showOpenStrings: false }),
      { title: pageTitle ?? (key => key.symbol), subtitle: legend, sharedKey, keyMenuType },
    );
  };
  const press = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    open();
  };

  const side = vertical ? 0 : shape.showOpenStrings ? 4 : 8;
  return (
    // biome-ignore lint/a11y/useSemanticElements: a button can't hold a diagram that is dragged
    <div
      className={tile.wide ? `${styles.tile} ${styles.wide}` : styles.tile}
      style={{ '--side': `${side}px` } as CSSProperties}
      role="button"
      tabIndex={0}
      onClick={open}
      onKeyDown={press}
    >
      <Diagram {...diagram} name={name} fretNumbers={false} playOnDrag />
      {legendText && (
        <UnwrapSwitcher shown={showLegend}>
          <p className={vertical ? `${styles.legend} ${styles.apart}` : styles.legend} dir="auto" aria-hidden>
            {legendText}
          </p>
        </UnwrapSwitcher>
      )}
    </div>
  );
});
