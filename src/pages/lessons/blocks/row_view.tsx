import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import type { DiagramRow } from '../../../blocks/diagram_blocks';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import styles from './blocks.module.css';
import { DiagramView } from './diagram_view';
import { layoutRow } from './row_layout';

export const RowView = ({ block }: { block: DiagramRow }) => (
  <ConstrainedWidget size={ConstraintSize.medium} verticalPadding={block.padding ? 24 : 0}>
    <Diagrams row={block} />
  </ConstrainedWidget>
);

function Diagrams({ row }: { row: DiagramRow }) {
  const layout = layoutRow(row, useStore(LocalSettings.diagramOrientation));
  if (layout.kind === 'rows') return layout.rows.map((row, index) => <Diagrams key={index} row={row} />);
  if (layout.kind === 'column')
    return (
      <div className={styles.column} style={{ maxInlineSize: layout.maxWidth }}>
        {row.diagrams.map((diagram, index) => (
          <DiagramView key={index} block={diagram} />
        ))}
      </div>
    );
  const [before, after] = layout.spacers;
  return (
    <div className={styles.row} dir={row.forceLTR ? 'ltr' : undefined}>
      <span style={{ flexGrow: before }} />
      {row.diagrams.map((diagram, index) => (
        <div
          key={index}
          className={styles.cell}
          style={{ flexGrow: layout.share, paddingInline: layout.side }}
        >
          <DiagramView block={diagram} />
        </div>
      ))}
      <span style={{ flexGrow: after }} />
    </div>
  );
}
