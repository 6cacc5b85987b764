import type { KeyMenuType } from '../../enums/key_menu_type';
import type { MusicNote } from '../../enums/music_note';

export interface KeyMenuProps {
  value: MusicNote;
  type: KeyMenuType;
  /** Called whenever the menu closes, with the former note too. */
  onChanged: (note: MusicNote) => void;
}

export function KeyMenu(_props: KeyMenuProps) {
  return null;
}
