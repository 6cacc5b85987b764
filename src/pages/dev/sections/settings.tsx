/*
 * Shows each kind of settings row inside a card, bound to notifiers declared at module level in
 * place of stored settings. The rows read and write those notifiers themselves, while the
 * component keeps only two pieces of its own state, for the slider's title and the delete button's
 * colours.
 */
import BoltRounded from '@mui/icons-material/BoltRounded';
import DeleteForeverRounded from '@mui/icons-material/DeleteForeverRounded';
import TuneRounded from '@mui/icons-material/TuneRounded';
import { useState } from 'react';
import { ValueNotifier } from '../../../utils/value_notifier';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { GroupCard } from '../../../widgets/layout/group_card';
import { SettingButton } from '../../../widgets/settings/setting_button';
import { SettingInfo } from '../../../widgets/settings/setting_info';
import { SettingSelect } from '../../../widgets/settings/setting_select';
import { SettingSlider } from '../../../widgets/settings/setting_slider';
import { SettingSwitch } from '../../../widgets/settings/setting_switch';
import { Exhibit } from '../exhibit';

/**
 * Both the full and the compact select are bound to this notifier, so a choice made in one applies
 * to the other. Its value has to be a key of the map below.
 */
const pace = new ValueNotifier('slow');
/**
 * The two entries differ on purpose: one has an icon and a separate summary, the other only a text
 * in front and no summary.
 */
const paces = new Map([
  [
    'slow',
    { label: 'Slow', summary: 'Slow, with a very long summary that finds no room', icon: <BoltRounded /> },
  ],
  ['fast', { label: 'Fast', leadingText: '🐇' }],
]);
const isLoud = new ValueNotifier(false);
/**
 * Must stay within the slider's 0 to 127; 108 is about 85 percent of that range.
 */
const loudness = new ValueNotifier(108);

/** The rows of settings pages. */
export default function SettingsSection() {
  // Goes up by one per onChangeEnd, so the title tells finished drags apart from the value changes
  // during a drag.
  const [rests, setRests] = useState(0);
  // A press only flips this flag, which swaps text and background colours; nothing is deleted.
  const [isArmed, setArmed] = useState(false);
  return (
    <ConstrainedWidget size={ConstraintSize.medium} horizontalPadding={16}>
      <Exhibit name="Rows">
        <GroupCard dividers>
          <SettingInfo text="learner@example.com" />
          <SettingSelect icon={<TuneRounded />} title="Pace" setting={pace} values={paces} />
          <SettingSwitch icon={<BoltRounded />} title="Loud" setting={isLoud} />
          <SettingSlider
            icon={<TuneRounded />}
            title={`Loudness, at rest ${rests} times`}
            setting={loudness}
            min={0}
            max={127}
            percent
            onChangeEnd={() => setRests(rests + 1)}
          />
          <SettingButton
            icon={<DeleteForeverRounded />}
            title="Delete"
            chevron
            textColor={isArmed ? 'var(--mui-palette-error-contrastText)' : 'var(--mui-palette-error-main)'}
            background={isArmed ? 'var(--mui-palette-error-main)' : 'transparent'}
            onTap={() => setArmed(!isArmed)}
          />
        </GroupCard>
      </Exhibit>
      <Exhibit name="SettingSelect, compact">
        <SettingSelect icon={<TuneRounded />} title="Pace" setting={pace} values={paces} compact />
      </Exhibit>
    </ConstrainedWidget>
  );
}
