import SignalCellularAlt1BarRounded from '@mui/icons-material/SignalCellularAlt1BarRounded';
import SignalCellularAlt2BarRounded from '@mui/icons-material/SignalCellularAlt2BarRounded';
import SignalCellularAltRounded from '@mui/icons-material/SignalCellularAltRounded';
import TrendingUpRounded from '@mui/icons-material/TrendingUpRounded';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { QuizDifficulty } from '../../quizzes/quiz_difficulty';
import type { SettingSelectValue } from '../../widgets/settings/setting_select';

const icons = [
  [QuizDifficulty.incremental, TrendingUpRounded],
  [QuizDifficulty.easy, SignalCellularAlt1BarRounded],
  [QuizDifficulty.normal, SignalCellularAlt2BarRounded],
  [QuizDifficulty.hard, SignalCellularAltRounded],
] as const;

/** Returns the difficulties with their labels and icons, as options for a `SettingSelect`. */
export function quizDifficultyValues(texts: AppLocalizations): Map<QuizDifficulty, SettingSelectValue> {
  return new Map(
    icons.map(([difficulty, Icon]) => [difficulty, { label: difficulty.str(texts), icon: <Icon /> }]),
  );
}
