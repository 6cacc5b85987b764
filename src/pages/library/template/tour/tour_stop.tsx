import type { ReactNode } from 'react';
import { useTexts } from '../../../../l10n/use_texts';
import type { KeyMenuType } from '../../../../theory/notes/key_menu_type';
import { ShowcaseSteps } from '../../../../widgets/alerts/tour/showcase_steps';
import type { LibraryTourStop, TourSteps } from './library_tour';

export interface TourProps {
  steps: TourSteps;
  keyMenuType: KeyMenuType;
}

interface TourStopProps extends TourProps {
  stop: LibraryTourStop | undefined;
  children: ReactNode;
}

const explanations = {
  presets: ShowcaseSteps.libraryPresets,
  toggles: ShowcaseSteps.libraryToggles,
  random: ShowcaseSteps.libraryRandom,
  powerUser: ShowcaseSteps.libraryPowerUser,
  palette: ShowcaseSteps.libraryPalette,
  filters: ShowcaseSteps.libraryFilters,
  sort: ShowcaseSteps.librarySort,
  progressionChords: ShowcaseSteps.libraryProgressionChords,
  favorite: ShowcaseSteps.libraryFavorite,
};

/** Adds a control to the guided tour. The tour then shows an explanation beside the control. */
export function TourStop({ stop, steps, keyMenuType, children }: TourStopProps) {
  const texts = useTexts();
  if (!stop) return children;
  if (stop === 'root') return ShowcaseSteps.libraryRoot(texts, steps.root, children, keyMenuType.str(texts));
  return explanations[stop](texts, steps[stop], children);
}
