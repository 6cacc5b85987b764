import SchoolRounded from '@mui/icons-material/SchoolRounded';
import VolumeUpRounded from '@mui/icons-material/VolumeUpRounded';
import { useState } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { settingsNotifier } from '../../backend/state/notifiers';
import { useTexts } from '../../l10n/use_texts';
import { QuizShowExplanation } from '../../quizzes/quiz_show_explanation';
import { ConstrainedSingleChildScrollView } from '../../widgets/layout/constrained';
import { ConstraintSize } from '../../widgets/layout/constraint_size';
import { GroupCard } from '../../widgets/layout/group_card';
import { PageBar } from '../../widgets/layout/page_bar';
import { PullToRefresh } from '../../widgets/layout/pull_to_refresh';
import { SettingSelect } from '../../widgets/settings/setting_select';
import { SettingSwitch } from '../../widgets/settings/setting_switch';
import styles from './lesson_quiz_settings.module.css';

/** How quizzes explain and sound. */
export function LessonQuizSettings() {
  const texts = useTexts();
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  const explanations = new Map([
    [QuizShowExplanation.never, { label: texts.enumNever }],
    [QuizShowExplanation.onError, { label: texts.enumOnError }],
    [QuizShowExplanation.always, { label: texts.enumAlways }],
  ]);
  return (
    <>
      <PageBar title={texts.pageSettingsQuiz} />
      <div className={styles.body}>
        <ConstrainedSingleChildScrollView
          controller={setScroller}
          size={ConstraintSize.medium}
          verticalPadding={16}
        >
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
        </ConstrainedSingleChildScrollView>
        <PullToRefresh scroller={scroller} onRefresh={() => settingsNotifier.reload()} />
      </div>
    </>
  );
}
