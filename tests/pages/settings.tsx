/** Test page with a slider. The title shows how often the slider was released. */
import TuneRounded from '@mui/icons-material/TuneRounded';
import { useState } from 'react';
import { integer } from '../../src/backend/settings/setting';
import { SettingSlider } from '../../src/widgets/settings/setting_slider';
import { show } from './show';

const loudness = integer('loudness', 108);

function Loudness() {
  const [releases, setReleases] = useState(0);
  return (
    <SettingSlider
      icon={<TuneRounded />}
      title={`Loudness, released ${releases} times`}
      setting={loudness}
      min={0}
      max={127}
      percent
      onChangeEnd={() => setReleases(releases + 1)}
    />
  );
}

show(<Loudness />);
