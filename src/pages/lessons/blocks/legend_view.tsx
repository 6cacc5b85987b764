import CircleIcon from '@mui/icons-material/Circle';
import CircleOutlined from '@mui/icons-material/CircleOutlined';
import CloseIcon from '@mui/icons-material/Close';
import FormatListNumbered from '@mui/icons-material/FormatListNumbered';
import GridOnSharp from '@mui/icons-material/GridOnSharp';
import { Fragment, type ReactNode } from 'react';
import type { DiagramLegend, DiagramSign } from '../../../blocks/diagram_blocks';
import { primaryColours, toneColours } from '../../../widgets/formulas/formula_colours';
import { DiagramSymbol } from './diagram_symbol';
import styles from './legend_view.module.css';
import { useTranslate } from './use_translate';

const signs: Record<Extract<DiagramSign, string>, ReactNode> = {
  grid: <GridOnSharp />,
  fretNumbers: <FormatListNumbered />,
  nut: <span className={styles.nut} />,
  dot: <CircleIcon />,
  openString: <CircleOutlined />,
  mutedString: <CloseIcon />,
  root: <DiagramSymbol text="" color={primaryColours.color} textColor={primaryColours.onColor} />,
};

export function LegendView({ block: { lines } }: { block: DiagramLegend }) {
  const translate = useTranslate();
  return (
    <div className={styles.legend}>
      {lines.map(({ sign, text }, index) => (
        <Fragment key={index}>
          <span className={styles.sign}>
            {typeof sign === 'string'
              ? signs[sign]
              : sign.map(name => (
                  <DiagramSymbol
                    key={name}
                    text={name}
                    color={toneColours.color}
                    textColor={toneColours.onColor}
                  />
                ))}
          </span>
          <p className={styles.text}>{translate(text)}</p>
        </Fragment>
      ))}
    </div>
  );
}
