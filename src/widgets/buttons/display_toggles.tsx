/** Buttons for the display settings of diagrams. Each shows the current value, and a tap selects the next value. */

import CropLandscape from '@mui/icons-material/CropLandscape';
import CropPortrait from '@mui/icons-material/CropPortrait';
import FlashOffRounded from '@mui/icons-material/FlashOffRounded';
import FlashOnRounded from '@mui/icons-material/FlashOnRounded';
import FontDownload from '@mui/icons-material/FontDownload';
import FontDownloadOff from '@mui/icons-material/FontDownloadOff';
import LooksOne from '@mui/icons-material/LooksOne';
import Park from '@mui/icons-material/Park';
import ParkOutlined from '@mui/icons-material/ParkOutlined';
import Subtitles from '@mui/icons-material/Subtitles';
import SubtitlesOutlined from '@mui/icons-material/SubtitlesOutlined';
import IconButton from '@mui/material/IconButton';
import { useStore } from '@nanostores/react';
import type { ReactNode } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import type { Setting } from '../../backend/settings/setting';
import type { AppLocalizations } from '../../l10n/app_localizations';
import { useTexts } from '../../l10n/use_texts';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { RoundIconButton } from './filled_icon_button';

interface Look<T> {
  icon: ReactNode;
  outlined?: boolean;
  /** New value of the setting when the learner taps the button. */
  next: T;
  label: (texts: AppLocalizations) => string;
  /** True if screen readers describe the button as pressed. Defaults to true for buttons without an outline. */
  pressed?: boolean;
}

interface ToggleProps {
  /** If false, the button shows the current value of the setting but can't change it. */
  enabled?: boolean;
}

function makeToggle<T>(setting: Setting<T>, look: (value: T) => Look<T>) {
  return ({ enabled = true }: ToggleProps) => {
    const { icon, outlined = false, next, label, pressed = !outlined } = look(useStore(setting) as T);
    const texts = useTexts();
    const tap = () => setting.change(next);
    return (
      <RoundIconButton
        look={outlined ? 'outlined' : 'filled'}
        aria-label={label(texts)}
        aria-pressed={pressed}
        disabled={!enabled}
        onClick={tap}
      >
        {icon}
      </RoundIconButton>
    );
  };
}

export const HintsToggle = makeToggle(LocalSettings.diagramHints, hint => {
  if (hint === DiagramHint.none) {
    return {
      icon: <FontDownloadOff />,
      outlined: true,
      next: DiagramHint.notes,
      label: texts => texts.enumLessonThemeNotes,
    };
  }
  if (hint === DiagramHint.notes) {
    return {
      icon: <FontDownload />,
      next: DiagramHint.intervals,
      label: texts => texts.enumLessonThemeNotes,
    };
  }
  return { icon: <LooksOne />, next: DiagramHint.none, label: texts => texts.enumLessonThemeIntervals };
});

export const RootHighlightToggle = makeToggle(LocalSettings.diagramRootHighlight, highlight => {
  const label = (texts: AppLocalizations) => texts.enumMenuRoot;
  return highlight === DiagramRootHighlight.none
    ? { icon: <ParkOutlined />, outlined: true, next: DiagramRootHighlight.all, label }
    : { icon: <Park />, next: DiagramRootHighlight.none, label };
});

export const OrientationToggle = makeToggle(LocalSettings.diagramOrientation, vertical => ({
  icon: vertical ? <CropPortrait /> : <CropLandscape />,
  next: !vertical,
  label: texts => texts.toggleUprightDiagrams,
  pressed: vertical,
}));

export const LegendToggle = makeToggle(LocalSettings.diagramShowLegend, shown => ({
  icon: shown ? <Subtitles /> : <SubtitlesOutlined />,
  outlined: !shown,
  next: !shown,
  label: texts => texts.toggleLegend,
}));

export function PowerUserToggle({ color }: { color?: string | undefined }) {
  const on = useStore(LocalSettings.powerUser);
  const texts = useTexts();
  const tap = () => LocalSettings.powerUser.change(!on);
  return (
    <IconButton
      color="inherit"
      aria-label={texts.showcaseLibraryPowerUserTitle}
      aria-pressed={on}
      onClick={tap}
    >
      {on ? <FlashOnRounded /> : <FlashOffRounded htmlColor={color} />}
    </IconButton>
  );
}
