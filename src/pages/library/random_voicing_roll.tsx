import CasinoRounded from '@mui/icons-material/CasinoRounded';
import { useTexts } from '../../l10n/use_texts';
import { ProgressionVoicingsPreferences } from '../../library/progression_voicings_preferences';
import { FilledIconButton } from '../../widgets/buttons/filled_icon_button';

interface RandomVoicingRollProps {
  preferences: ProgressionVoicingsPreferences;
  onChanged: (preferences: ProgressionVoicingsPreferences) => void;
}

/** Dice button that chooses new random voicings. Disabled unless random voicings are turned on. */
export function RandomVoicingRoll({ preferences, onChanged }: RandomVoicingRollProps) {
  const texts = useTexts();
  const { show, seed } = preferences;
  return (
    <FilledIconButton
      aria-label={texts.pageLibraryProgressionsDiagramRandom}
      disabled={!show || seed === undefined}
      onClick={() => onChanged(ProgressionVoicingsPreferences.from(preferences, { random: true }))}
    >
      <CasinoRounded />
    </FilledIconButton>
  );
}
