/*
 * Binds the boolean setting `diagramLefty` to a select row, where false means right-handed and
 * true left-handed, and places a diagram below the options.
 */
import FlipRounded from '@mui/icons-material/FlipRounded';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { HandednessDiagram } from '../../widgets/diagrams/handedness_diagram';
import { SettingSelect } from '../../widgets/settings/setting_select';
import styles from './handedness_setting.module.css';
import { handednessValues } from './handedness_values';

/** Settings row for choosing diagrams for right-handed or left-handed players. */
export function HandednessSetting() {
  const texts = useTexts();
  // The keys of `handednessValues` must be values that the setting can hold, because they are what
  // a choice stands for.
  return (
    <SettingSelect
      icon={<FlipRounded />}
      title={texts.pageSettingsDiagramsModeLabel}
      setting={LocalSettings.diagramLefty}
      values={handednessValues(texts)}
      footer={
        <div className={styles.diagram}>
          <HandednessDiagram />
        </div>
      }
    />
  );
}
