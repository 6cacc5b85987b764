import ScienceIcon from '@mui/icons-material/Science';
import ToggleButton from '@mui/material/ToggleButton';
import ToggleButtonGroup from '@mui/material/ToggleButtonGroup';
import type { ReactNode } from 'react';
import type { IconToggle, KeySlider, Segments, StringSlider, Switch } from '../../../blocks/control_blocks';
import type { TextKey } from '../../../l10n/text_key';
import { RoundIconButton } from '../../../widgets/buttons/filled_icon_button';
import { LabelledSwitch } from '../../../widgets/buttons/labelled_switch';
import styles from './blocks.module.css';
import { useChange } from './choices';
import { NoteSlider } from './note_slider';
import { StringSlider as StringSliderWidget } from './string_slider';
import { useTranslate } from './use_translate';

export const KeySliderView = ({ block: { kind: _, ...slider } }: { block: KeySlider }) => (
  <div className={styles.slider}>
    <NoteSlider {...slider} />
  </div>
);

export function StringSliderView({ block }: { block: StringSlider }) {
  const change = useChange();
  return (
    <div className={styles.slider}>
      <StringSliderWidget
        stringIndex={block.string}
        offset={block.lowestString}
        onChanged={string => change({ string })}
      />
    </div>
  );
}

/** Names of button groups for screen readers, by the choice that the buttons change. */
const groupNames: Readonly<Record<string, TextKey>> = {
  caged: 'enumGroupBySystem',
  interval: 'enumLessonThemeIntervals',
  inversion: 'enumGroupByInversion',
  mode: 'enumGroupByScale',
  position: 'enumGroupByPosition',
  scale: 'enumGroupByScale',
  system: 'enumGroupBySystem',
  type: 'enumGroupByType',
};

export function SegmentsView({ block }: { block: Segments }) {
  const change = useChange();
  const translate = useTranslate();
  const name = groupNames[block.choice];
  return (
    <ToggleButtonGroup
      className={styles.segments}
      aria-label={name && translate(texts => texts[name])}
      exclusive
      value={block.options.findIndex(({ value }) => value === block.value)}
      onChange={(_, index: number | null) => {
        // Ignores a tap on the selected button, so that one button is always selected.
        if (index === null) return;
        const option = block.options[index];
        change({ [block.choice]: option?.value, ...option?.also });
      }}
    >
      {block.options.map(({ label }, index) => (
        <ToggleButton key={index} value={index} dir="auto">
          {translate(label)}
        </ToggleButton>
      ))}
    </ToggleButtonGroup>
  );
}

export function SwitchView({ block }: { block: Switch }) {
  const change = useChange();
  const translate = useTranslate();
  return (
    <LabelledSwitch
      value={block.value}
      offLabel={translate(block.offLabel)}
      onLabel={translate(block.onLabel)}
      onChanged={value => change({ [block.choice]: value })}
    />
  );
}

const icons: Record<IconToggle['icon'], ReactNode> = { decompose: <ScienceIcon /> };

export function IconToggleView({ block: { choice, value, icon, label } }: { block: IconToggle }) {
  const change = useChange();
  const name = useTranslate()(label);
  return (
    <RoundIconButton
      look={value ? 'filled' : 'outlined'}
      color="var(--mui-palette-secondary-main)"
      aria-label={name}
      aria-pressed={value}
      onClick={() => change({ [choice]: !value })}
    >
      {icons[icon]}
    </RoundIconButton>
  );
}
