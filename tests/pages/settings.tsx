/** Test page with a slider whose title counts how often the slider was released. */
import TuneRounded from '@mui/icons-material/TuneRounded';
import { useState } from 'react';
import { ValueNotifier } from '../../src/utils/value_notifier';
import { SettingSlider } from '../../src/widgets/settings/setting_slider';
import { show } from './show';

const loudness = new ValueNotifier(108);

function Loudness() {
  const [rests, setRests] = useState(0);
  return (
    <SettingSlider
      icon={<TuneRounded />}
      title={`Loudness, at rest ${rests} times`}
      setting={loudness}
      min={0}
      max={127}
      percent
      onChangeEnd={() => setRests(rests + 1)}
    />
  );
}

show(<Loudness />);
