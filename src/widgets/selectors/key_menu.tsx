import MusicNoteRounded from '@mui/icons-material/MusicNoteRounded';
import ButtonBase from '@mui/material/ButtonBase';
import { useTexts } from '../../l10n/use_texts';
import type { KeyMenuType } from '../../theory/notes/key_menu_type';
import { MusicNote } from '../../theory/notes/music_note';
import { TonalIconButton } from '../buttons/filled_icon_button';
import { useKeyScope, useSharedKey } from '../diagrams/key_scope';
import { openDialog, usePage } from '../navigation/navigator';
import styles from './key_menu.module.css';
import { MenuDialog } from './menu_dialog';

interface KeyDialogProps {
  value: MusicNote;
  type: KeyMenuType;
}

/** Button with a menu that changes the musical key of the page. */
export function KeyMenu({ type }: { type: KeyMenuType }) {
  const texts = useTexts();
  const scope = useKeyScope();
  const value = useSharedKey();
  const showMenu = async () => {
    const note = await openDialog<MusicNote>(<KeyDialog type={type} value={value} />);
    if (note) scope.value = note;
  };
  return (
    <TonalIconButton aria-label={texts.labelAndValue(type.str(texts), value.symbol)} onClick={showMenu}>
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
