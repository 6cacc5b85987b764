import PaletteSharp from '@mui/icons-material/PaletteSharp';
import { useTheme } from '@mui/material/styles';
import { useStore } from '@nanostores/react';
import { useMemo } from 'react';
import { ProgressionPreset } from '../../backend/model/progression_preset';
import { useTexts } from '../../l10n/use_texts';
import {
  progressionBaseScaleOptions,
  progressionCategoryOptions,
  progressionGenreOptions,
} from '../../library/menu_options';
import { ProgressionFilter } from '../../library/progression_filter';
import { referenceVoicings } from '../../library/reference_voicings';
import { useSharedKey } from '../../widgets/diagrams/key_scope';
import { progressionSections } from './progression_list';
import { ProgressionVoicingsMenu } from './progression_voicings_menu';
import styles from './progressions_page.module.css';
import { RandomVoicingRoll } from './random_voicing_roll';
import { MultiOptionMenu } from './selectors/multi_option_menu';
import { OptionMenu } from './selectors/option_menu';
import { LibraryPage } from './template/library_page';
import type { LibraryVisit } from './template/library_visit';

/** Progression library: common chord progressions in any key, with or without diagrams. */
export function ProgressionsPage({ visit }: { visit: LibraryVisit<ProgressionPreset> }) {
  const texts = useTexts();
  const isRightToLeft = useTheme().direction === 'rtl';
  const rootKey = useSharedKey();
  const preset = useStore(visit.preset);
  const { genres, filter, voicingsPreferences } = preset;
  const { show, allowCompatible } = voicingsPreferences;

  const references = useMemo(
    () => (show ? referenceVoicings(allowCompatible) : undefined),
    [show, allowCompatible],
  );
  const sections = useMemo(() => {
    const list = progressionSections({ preset, rootKey, texts, referenceVoicings: references });
    if (!isRightToLeft) return list;
    const message = <p className={styles.message}>{texts.pageLibraryProgressionsLeftToRight}</p>;
    return [{ id: 'direction', message }, ...list];
  }, [preset, rootKey, texts, references, isRightToLeft]);

  const select = (newGenres = genres, newFilter = filter, newPreferences = voicingsPreferences) => {
    visit.select(ProgressionPreset.noname(newGenres, newFilter, newPreferences));
  };

  return (
    <LibraryPage
      visit={visit}
      sections={sections}
      diagrams={show}
      menus={[
        {
          stop: 'palette',
          menu: (
            <OptionMenu
              options={progressionGenreOptions}
              icon={<PaletteSharp />}
              title={texts.pageLibraryMenuGenres}
              selected={genres}
              onChanged={genres => select(genres)}
            />
          ),
        },
        {
          stop: 'filters',
          menu: (
            <MultiOptionMenu
              title={texts.pageLibraryMenuFilters}
              choices={[
                {
                  label: texts.pageLibraryMenuCategories,
                  options: progressionCategoryOptions,
                  selected: filter.categories,
                },
                {
                  label: texts.pageLibraryMenuBaseScalesModes,
                  options: progressionBaseScaleOptions,
                  selected: filter.scales,
                },
              ]}
              onChanged={(categories, scales) => select(genres, new ProgressionFilter(categories, scales))}
            />
          ),
        },
        {
          stop: 'progressionChords',
          menu: (
            <ProgressionVoicingsMenu
              preferences={voicingsPreferences}
              onChanged={preferences => select(genres, filter, preferences)}
            />
          ),
        },
      ]}
      randomRoll={
        <RandomVoicingRoll
          preferences={voicingsPreferences}
          onChanged={preferences => select(genres, filter, preferences)}
        />
      }
    />
  );
}
