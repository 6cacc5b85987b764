import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import type { LessonDiagramAndSvg } from '../../../lessons/blocks/diagram_blocks';
import { AnimatedRotatedBox } from '../../../widgets/animation/animated_rotated_box';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { NoColorSvg } from '../../../widgets/layout/svg_picture';
import styles from './blocks.module.css';
import { DiagramView } from './diagram_view';

/** A chord and the hand that holds it. The hand lies as the neck of the diagram does. */
export function HandView({ block }: { block: LessonDiagramAndSvg }) {
  const vertical = useStore(LocalSettings.diagramOrientation);
  return (
    <ConstrainedWidget size={ConstraintSize.medium} verticalPadding={block.padding ? 24 : 0}>
      <div className={styles.row}>
        <div className={styles.held} style={{ flexGrow: vertical ? 7 : 1 }}>
          <DiagramView block={block.diagram} />
        </div>
        <div className={styles.hand} style={{ flexGrow: vertical ? 8 : 1 }}>
          <HandPicture name={block.picture} />
        </div>
      </div>
    </ConstrainedWidget>
  );
}

export function HandPicture({ name }: { name: string }) {
  const vertical = useStore(LocalSettings.diagramOrientation);
  const lefty = useStore(LocalSettings.diagramLefty);
  // Counted so that each change of the orientation is a single quarter turn.
  const quarterTurns = lefty ? (vertical ? 0 : 1) : vertical ? 4 : 3;
  return (
    <AnimatedRotatedBox quarterTurns={quarterTurns}>
      <NoColorSvg asset={`assets/svg/${name}.svg`} />
    </AnimatedRotatedBox>
  );
}
