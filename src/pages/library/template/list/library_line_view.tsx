import clsx from 'clsx';
import { memo } from 'react';
import type { KeyMenuType } from '../../../../theory/notes/key_menu_type';
import { StyledText } from '../../../../widgets/text/styled_text';
import styles from './library_line_view.module.css';
import type { LibraryLine } from './library_lines';
import type { LibrarySection } from './library_section';
import { LibraryTileView } from './library_tile_view';

interface LibraryLineViewProps {
  line: LibraryLine;
  section: LibrarySection | undefined;
  keyMenuType: KeyMenuType;
}

/** Draws a line of a library list. `LibraryList` draws the headings, because they stay at the top of the view. */
export const LibraryLineView = memo(function LibraryLineView({
  line,
  section,
  keyMenuType,
}: LibraryLineViewProps) {
  switch (line.kind) {
    case 'heading':
      return null;
    case 'message':
      return section && 'message' in section && section.message;
    case 'empty':
      return section && 'emptyText' in section && <p className={styles.empty}>{section.emptyText}</p>;
  }
  const { isFirst, isLast, hasDivider } = line;
  const look = [styles.line, isFirst && styles.first, isLast && styles.last, hasDivider && styles.divided];
  const title = isFirst && line.title?.();
  return (
    <div className={clsx(look)}>
      {title && (
        <h3 className={styles.title} dir="auto">
          <StyledText>{title}</StyledText>
        </h3>
      )}
      {line.kind === 'content' ? (
        line.content()
      ) : (
        <div className={styles.tiles}>
          {line.tiles.map((tile, index) => (
            <LibraryTileView key={line.firstTile + index} tile={tile} keyMenuType={keyMenuType} />
          ))}
        </div>
      )}
    </div>
  );
});
