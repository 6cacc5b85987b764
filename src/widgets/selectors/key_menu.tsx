import MusicNoteRounded from '@mui/icons-material/MusicNoteRounded';
import ButtonBase from '@mui/material/ButtonBase';
import { useTexts } from '../../l10n/use_texts';
import type { KeyMenuType } from '../../theory/notes/key_menu_type';
import { MusicNote } from '../../theory/notes/music_note';
import { TonalIconButton } from '../buttons/filled_icon_button';
import { openDialog, usePage } from '../navigation/navigator';
import styles from './menu.module.css';
import { MenuDialog } from './menu_dialog';

interface KeyDialogProps {
  value: MusicNote;
  type: KeyMenuType;
}

interface KeyMenuProps extends KeyDialogProps {
  /** Called whenever the menu closes, with the former note too. */
  onChanged: (note: MusicNote) => void;
}

/** A button for the menu that picks the key. */
export function KeyMenu({ onChanged, ...menu }: KeyMenuProps) {
  const texts = useTexts();
  const showMenu = async () =>
    onChanged((await openDialog<MusicNote>(<KeyDialog {...menu} />)) ?? menu.value);
  return (
    <TonalIconButton aria-label={`${menu.type.str(texts)}: ${menu.value.symbol}`} onClick={showMenu}>
      <MusicNoteRounded />
    </TonalIconButton>
  );
}

function KeyDialog({ value, type }: KeyDialogProps) {
  const { close } = usePage();
  const option = (note: MusicNote) => (
    <ButtonBase
      key={note.symbol}
      className={note === value ? `${styles.key} ${styles.current}` : styles.key}
      aria-current={note === value}
      onClick={() => close(note)}
    >
      <bdi>{note.symbol}</bdi>
    </ButtonBase>
  );
  return (
    <MenuDialog title={type.str(useTexts())}>
      {MusicNote.chromatic.map(note =>
        note.flat ? (
          <div key={note.symbol} className={styles.pair}>
            {option(note)}
            {option(note.flat)}
          </div>
        ) : (
          option(note)
        ),
      )}
    </MenuDialog>
  );
}
