import ArrowRightAlt from '@mui/icons-material/ArrowRightAlt';
import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import type { DiagramAndHand, DiagramBlock } from '../../../blocks/diagram_blocks';
import { getDiagramSize, turnedSize } from '../../../widgets/diagrams/diagram_geometry';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { AnimatedRotatedBox } from './animated_rotated_box';
import { DiagramView } from './diagram_view';
import styles from './hand_view.module.css';
import { NoColorSvg } from './svg_picture';

/** Width of the picture of a hand beside a vertical diagram, in the same units as the width of the diagram. */
const VERTICAL_HAND_WIDTH = 256;
const HORIZONTAL_HAND_WIDTH = 240;

/** Diagram of a chord beside a picture of a hand that plays the chord. Both have the same orientation. */
export function HandView({ block: { diagram, picture, padding, arrow } }: { block: DiagramAndHand }) {
  const setting = useStore(LocalSettings.diagramOrientation);
  const vertical = diagram.vertical ?? setting;
  return (
    <ConstrainedWidget size={ConstraintSize.small} verticalPadding={padding ? 24 : 0}>
      <div className={vertical ? styles.vertical : styles.horizontal}>
        <div style={{ flexGrow: widthOf(diagram, vertical) }}>
          <DiagramView block={diagram} />
        </div>
        {arrow && <ArrowRightAlt className={styles.arrow} />}
        <div
          className={styles.picture}
          style={{ flexGrow: vertical ? VERTICAL_HAND_WIDTH : HORIZONTAL_HAND_WIDTH }}
        >
          <HandPicture name={picture} vertical={vertical} />
        </div>
      </div>
    </ConstrainedWidget>
  );
}

const widthOf = ({ length = 6, fretNumbers }: DiagramBlock, vertical: boolean) =>
  turnedSize(getDiagramSize({ length, fretNumbers }), { vertical, lefty: false }).width;

function HandPicture({ name, vertical }: { name: string; vertical: boolean }) {
  const lefty = useStore(LocalSettings.diagramLefty);
  // Uses 4 quarter turns instead of 0, so that the picture rotates to the horizontal position (3) on the shortest way.
  const quarterTurns = lefty ? (vertical ? 0 : 1) : vertical ? 4 : 3;
  return (
    <AnimatedRotatedBox quarterTurns={quarterTurns}>
      <NoColorSvg asset={`assets/svg/${name}.svg`} />
    </AnimatedRotatedBox>
  );
}
