import GridOnRounded from '@mui/icons-material/GridOnRounded';
import { useState } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { chordPositionOptions } from '../../library/menu_options';
import { ProgressionVoicingsPreferences } from '../../library/progression_voicings_preferences';
import { MusicNote } from '../../theory/notes/music_note';
import { TonalIconButton } from '../../widgets/buttons/filled_icon_button';
import { LabelledSwitch } from '../../widgets/buttons/labelled_switch';
import { Slider } from '../../widgets/gestures/slider';
import { openDialog } from '../../widgets/navigation/navigator';
import { MenuDialog, MenuHeading } from '../../widgets/selectors/menu_dialog';
import styles from './progression_voicings_menu.module.css';
import { OptionRows } from './selectors/option_rows';
import { inRankOrder } from './selectors/option_selection';

interface ProgressionVoicingsMenuProps {
  preferences: ProgressionVoicingsPreferences;
  /** Called with the chosen preferences when the menu closes. */
  onChanged: (preferences: ProgressionVoicingsPreferences) => void;
}

/** Button for the menu that shows or hides the chord diagrams of progressions and determines their voicings. */
export function ProgressionVoicingsMenu({ preferences, onChanged }: ProgressionVoicingsMenuProps) {
  const texts = useTexts();
  const showMenu = async () => {
    const changed = await openDialog<ProgressionVoicingsPreferences>(
      <ProgressionVoicingsDialog preferences={preferences} />,
    );
    onChanged(changed ?? preferences);
  };
  return (
    <TonalIconButton aria-label={texts.pageLibraryMenuChordDiagrams} onClick={showMenu}>
      <GridOnRounded />
    </TonalIconButton>
  );
}

const { from } = ProgressionVoicingsPreferences;

function ProgressionVoicingsDialog(props: { preferences: ProgressionVoicingsPreferences }) {
  const texts = useTexts();
  const [preferences, setPreferences] = useState(props.preferences);
  const [expanded, setExpanded] = useState(false);
  const { show, allowCompatible, fret = 0, seed, voicings } = preferences;
  const change = (changes: Parameters<typeof from>[1]) => setPreferences(from(preferences, changes));
  const isRandom = seed !== undefined;
  const usesFret = show && !isRandom;

  return (
    <MenuDialog
      title={texts.pageLibraryMenuChordDiagrams}
      dismissed={() => from(preferences, { voicings: inRankOrder(voicings) })}
      expanded={expanded}
      onToggleExpanded={() => setExpanded(!expanded)}
    >
      <div className={styles.switches}>
        <LabelledSwitch
          value={show}
          offLabel={texts.pageLibraryProgressionsDiagramHide}
          onLabel={texts.pageLibraryProgressionsDiagramShow}
          onChanged={show => change({ show })}
        />
        <LabelledSwitch
          value={allowCompatible}
          offLabel={texts.pageLibraryProgressionsDiagramStrict}
          onLabel={texts.pageLibraryProgressionsDiagramCompatible}
          onChanged={allowCompatible => change({ allowCompatible })}
          enabled={show}
        />
        <LabelledSwitch
          value={isRandom}
          offLabel={texts.pageLibraryProgressionsDiagramBestMatch}
          onLabel={texts.pageLibraryProgressionsDiagramRandom}
          onChanged={random => change({ random })}
          enabled={show}
        />
      </div>
      <MenuHeading dimmed={!usesFret}>{texts.pageLibraryProgressionsDiagramPreferredFret}</MenuHeading>
      <div className={styles.fret}>
        <Slider
          value={fret}
          min={0}
          max={11}
          valueLabelDisplay="auto"
          disabled={!usesFret}
          aria-label={texts.pageLibraryProgressionsDiagramPreferredFret}
          onChange={(_, fret) => change({ fret: fret as number })}
        />
      </div>
      <MenuHeading dimmed={!show}>{texts.pageLibraryProgressionsDiagramPreferredVoicings}</MenuHeading>
      <OptionRows
        options={chordPositionOptions}
        // Positions have the same name in all musical keys, so any key works here.
        rootKey={MusicNote.c}
        selected={voicings}
        onChanged={voicings => change({ voicings })}
        expanded={expanded}
        enabled={show}
      />
    </MenuDialog>
  );
}
