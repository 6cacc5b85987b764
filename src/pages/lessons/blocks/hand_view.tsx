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

/** How wide the hands are drawn, in the units of diagrams. */
const UPRIGHT_HAND = 256;
const LYING_HAND = 240;

/** A chord and the hand that holds it, which lies as the neck of the diagram does. */
export function HandView({ block: { diagram, picture, padding, arrow } }: { block: DiagramAndHand }) {
  const setting = useStore(LocalSettings.diagramOrientation);
  const vertical = diagram.vertical ?? setting;
  return (
    <ConstrainedWidget size={ConstraintSize.small} verticalPadding={padding ? 24 : 0}>
      <div className={vertical ? styles.upright : styles.lying}>
        <div style={{ flexGrow: widthOf(diagram, vertical) }}>
          <DiagramView block={diagram} />
        </div>
        {arrow && <ArrowRightAlt className={styles.arrow} />}
        <div className={styles.picture} style={{ flexGrow: vertical ? UPRIGHT_HAND : LYING_HAND }}>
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
  // Counted so that each change of the orientation is a single quarter turn.
  const quarterTurns = lefty ? (vertical ? 0 : 1) : vertical ? 4 : 3;
  return (
    <AnimatedRotatedBox quarterTurns={quarterTurns}>
      <NoColorSvg asset={`assets/svg/${name}.svg`} />
    </AnimatedRotatedBox>
  );
}
