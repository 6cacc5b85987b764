import Tooltip from '@mui/material/Tooltip';
import clsx from 'clsx';
import { type ReactNode, useEffect, useState } from 'react';
import { DragBounce } from '../../widgets/animation/drag_bounce';
import { TapBounce } from '../../widgets/animation/tap_bounce';
import styles from './score_page.module.css';

const TOOLTIP_MS = 3000;

interface MetricCardProps {
  value: string;
  /** Name and value of the result for screen readers, such as "Duration: 0:20". */
  label: string;
  icon: ReactNode;
  highlighted?: boolean;
  tooltip?: string;
  /** Called when the learner taps the card or swipes across the card. */
  onTap: () => void;
}

/** Card that shows a result of a quiz, such as the duration. A tap on the card shows the tooltip. */
export function MetricCard({
  value,
  label,
  icon,
  highlighted = false,
  tooltip = '',
  onTap,
}: MetricCardProps) {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => setOpen(false), TOOLTIP_MS);
    return () => clearTimeout(timer);
  }, [isOpen]);
  const tap = () => {
    setOpen(true);
    onTap();
  };
  return (
    <Tooltip
      open={isOpen}
      title={tooltip && <span className={styles.tooltip}>{tooltip}</span>}
      arrow
      disableHoverListener
      disableFocusListener
      disableTouchListener
    >
      <div>
        <DragBounce onDrag={onTap}>
          <TapBounce
            onTap={tap}
            label={label}
            className={clsx(styles.card, highlighted && styles.highlighted)}
          >
            <span className={styles.value}>{value}</span>
            <span className={styles.icon}>{icon}</span>
          </TapBounce>
        </DragBounce>
      </div>
    </Tooltip>
  );
}
