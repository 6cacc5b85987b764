import CheckRounded from '@mui/icons-material/CheckRounded';
import DoneAllRounded from '@mui/icons-material/DoneAllRounded';
import RemoveRounded from '@mui/icons-material/RemoveRounded';
import ButtonBase from '@mui/material/ButtonBase';
import { useTexts } from '../../../l10n/use_texts';
import styles from './menu_rows.module.css';
import { optionMark, toggleOptions } from './option_selection';
import { useSwipeAside } from './use_swipe_aside';

const marks = {
  all: <DoneAllRounded className={styles.mark} />,
  one: <CheckRounded className={styles.mark} />,
  some: <RemoveRounded className={styles.mark} />,
  none: null,
};

interface MenuOptionCheckProps<T> {
  text: string;
  /** Values that a tap on the row selects: a single value, or all values of a group. */
  values: readonly T[];
  selected: ReadonlySet<T>;
  /** Called with the new selection after a tap or a swipe. */
  onChanged: (selected: ReadonlySet<T>) => void;
  enabled?: boolean;
  /** Whether the row is indented because it belongs to the group above. */
  indented?: boolean;
}

/**
 * Menu row that works as a checkbox for one or several values. A swipe to the side selects these values and deselects
 * all others.
 */
export function MenuOptionCheck<T>({
  text,
  values,
  selected,
  onChanged,
  enabled = true,
  indented = false,
}: MenuOptionCheckProps<T>) {
  const texts = useTexts();
  const frame = useSwipeAside(() => onChanged(new Set(values)), enabled);
  const mark = optionMark(values, selected);
  return (
    <div ref={frame} className={styles.swipeable}>
      <span className={styles.band} aria-hidden>
        {texts.pageLibraryMenuSwipe}
      </span>
      <ButtonBase
        className={indented ? `${styles.row} ${styles.indented}` : styles.row}
        disabled={!enabled}
        role="checkbox"
        aria-checked={mark === 'some' ? 'mixed' : mark !== 'none'}
        onClick={() => onChanged(toggleOptions(values, selected))}
      >
        <span className={styles.text}>
          <bdi>{text}</bdi>
        </span>
        {marks[mark]}
      </ButtonBase>
    </div>
  );
}
