/*
 * Shows two quiz settings in one card: when explanations appear, and whether sounds play. The page
 * holds no state of its own, because each row receives its stored setting directly and works on
 * that.
 */
import SchoolRounded from '@mui/icons-material/SchoolRounded';
import VolumeUpRounded from '@mui/icons-material/VolumeUpRounded';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { QuizShowExplanation } from '../../quizzes/quiz_show_explanation';
import { GroupCard } from '../../widgets/layout/group_card';
import { SettingSelect } from '../../widgets/settings/setting_select';
import { SettingSwitch } from '../../widgets/settings/setting_switch';
import { SettingsListPage } from '../../widgets/settings/settings_list_page';

/** Settings page for the explanations and sounds of quizzes. */
export function LessonQuizSettings() {
  const texts = useTexts();
  // The map is built inside the component because its labels come from the texts hook. Its keys
  // are the values of the setting itself, so a new kind of explanation needs an entry here before
  // the learner can select it.
  const explanations = new Map([
    [QuizShowExplanation.never, { label: texts.enumNever }],
    [QuizShowExplanation.onError, { label: texts.enumOnError }],
    [QuizShowExplanation.always, { label: texts.enumAlways }],
  ]);
  return (
    <SettingsListPage title={texts.pageSettingsQuiz}>
      <GroupCard>
        <SettingSelect
          icon={<SchoolRounded />}
          title={texts.pageSettingsQuizExplanation}
          setting={LocalSettings.quizShowExplanation}
          values={explanations}
        />
        <SettingSwitch
          icon={<VolumeUpRounded />}
          title={texts.pageSettingsQuizSound}
          setting={LocalSettings.quizSoundEffects}
        />
      </GroupCard>
    </SettingsListPage>
  );
}
