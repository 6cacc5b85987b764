/*
 * Lets the learner replace the library page's current selection with a stored preset. The button
 * awaits the dialog, whose rows end it through `close` with a copy of the tapped preset, and that
 * copy travels through the promise to `onChanged`. Neither component keeps state: the marked row
 * follows from comparing the presets with `current` as it was when the menu opened.
 */
import { LibraryPreset } from '../../../backend/model/library_preset';
import type { PresetCollection } from '../../../backend/state/preset_collections';
import { useTexts } from '../../../l10n/use_texts';
import { TonalIconButton } from '../../../widgets/buttons/filled_icon_button';
import { openDialog, usePage } from '../../../widgets/navigation/navigator';
import { MenuDialog } from '../../../widgets/selectors/menu_dialog';
import { HeartIcon, HeartsIcon } from './heart_icons';
import { MenuOptionRadio } from './menu_option_radio';
import styles from './menu_rows.module.css';
import { presetLabel } from './preset_label';

interface PresetDialogProps<P extends LibraryPreset<P>> {
  presets: PresetCollection<P>;
  /** Current selection of the library page. */
  current: P;
}

interface PresetMenuProps<P extends LibraryPreset<P>> extends PresetDialogProps<P> {
  /** Called with a copy of the preset that the learner has chosen. */
  onChanged: (preset: P) => void;
}

/** Button that opens a menu with the learner's presets and the built-in presets. */
export function PresetMenu<P extends LibraryPreset<P>>({ onChanged, ...menu }: PresetMenuProps<P>) {
  const texts = useTexts();
  const showMenu = async () => {
    const preset = await openDialog<P>(<PresetDialog {...menu} />);
    // A menu that ends without a chosen preset leaves the selection alone, whereas `OptionMenu`
    // reports a selection either way.
    if (preset) onChanged(preset);
  };
  return (
    <TonalIconButton aria-label={texts.pageLibraryMenuPresets} onClick={showMenu}>
      <HeartsIcon />
    </TonalIconButton>
  );
}

function PresetDialog<P extends LibraryPreset<P>>({ presets, current }: PresetDialogProps<P>) {
  const texts = useTexts();
  const { close } = usePage();
  // Saved presets come first, and the divider depends on this list having entries, so a learner
  // without presets sees no stray line above the built-in ones.
  const saved = presets.saved.models;
  return (
    <MenuDialog title={texts.pageLibraryMenuPresets}>
      {saved.map((preset, index) => (
        <MenuOptionRadio
          key={index}
          text={presetLabel(preset, texts)}
          icon={<HeartIcon />}
          selected={preset.equals(current)}
          onTap={() => close(LibraryPreset.from(preset))}
        />
      ))}
      {saved.length > 0 && <hr className={styles.divider} />}
      {presets.builtIn.values.map((preset, index) => (
        <MenuOptionRadio
          key={index}
          text={presetLabel(preset, texts)}
          selected={preset.equals(current)}
          onTap={() => close(LibraryPreset.from(preset))}
        />
      ))}
    </MenuDialog>
  );
}
