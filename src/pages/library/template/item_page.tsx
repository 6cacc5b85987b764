import type { ReactNode } from 'react';
import type { KeyMenuType } from '../../../enums/key_menu_type';
import type { MusicNote } from '../../../enums/music_note';

export interface ItemPageProps {
  /** None makes the bar at the top transparent. */
  title?: string | undefined;
  /** May hold inline tags. */
  subtitle?: string | undefined;
  /** The item, in the middle of the page. */
  children: ReactNode;
  /** Absent: a root. */
  keyMenuType?: KeyMenuType | undefined;
  /** The key menu is there when both the key and its callback are. */
  rootKey?: MusicNote | undefined;
  onKeyChanged?: ((note: MusicNote) => void) | undefined;
  enableOrientation?: boolean;
  enableRootHighlight?: boolean;
  enableHints?: boolean;
  barColor?: string | undefined;
  barTextColor?: string | undefined;
}

/** The frame of a page that shows one item: its name, the item, and a bar with the key and the display toggles. */
export function ItemPage(_props: ItemPageProps) {
  return null;
}
