import { useStore } from '@nanostores/react';
import { useEffect, useState } from 'react';
import { LocalSettings } from '../../../../backend/settings/local_settings';
import type { Setting } from '../../../../backend/settings/setting';
import { useMaxRowSize } from '../use_max_row_size';
import type { ListLayout } from './line_height';

/** Returns the sizes and settings that determine the heights of the lines in a library list. */
export function useListLayout(rowSize: Setting<number>, scroller: HTMLElement): ListLayout {
  const [size, setSize] = useState(() => sizeOf(scroller));
  useEffect(() => {
    const observer = new ResizeObserver(() => {
      const size = sizeOf(scroller);
      setSize(known => (known.width === size.width && known.height === size.height ? known : size));
    });
    observer.observe(scroller);
    return () => observer.disconnect();
  }, [scroller]);
  return {
    ...size,
    // The setting keeps a larger number for wider windows.
    rowSize: Math.min(Math.max(useStore(rowSize), 1), useMaxRowSize()),
    vertical: useStore(LocalSettings.diagramOrientation),
    legends: useStore(LocalSettings.diagramShowLegend),
  };
}

const sizeOf = ({ clientWidth, clientHeight }: HTMLElement) => ({ width: clientWidth, height: clientHeight });
