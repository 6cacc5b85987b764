/*
 * Turns names of display settings into ready-made buttons, in the order of the names.
 */
import type { ReactElement } from 'react';
import type { Toggle } from '../../lessons/lesson_content';
import { HintsToggle, OrientationToggle, RootHighlightToggle } from '../../widgets/buttons/display_toggles';

/**
 * The keys let React tell the buttons apart when they are rendered as an array.
 */
const buttons: Record<Toggle, ReactElement> = {
  rootHighlight: <RootHighlightToggle key="rootHighlight" />,
  hints: <HintsToggle key="hints" />,
  orientation: <OrientationToggle key="orientation" />,
};

export const toggleButtons = (toggles: readonly Toggle[]): readonly ReactElement[] =>
  toggles.map(toggle => buttons[toggle]);
