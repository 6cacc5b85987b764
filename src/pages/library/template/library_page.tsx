import HelpRounded from '@mui/icons-material/HelpRounded';
import SettingsRounded from '@mui/icons-material/SettingsRounded';
import IconButton from '@mui/material/IconButton';
import { useStore } from '@nanostores/react';
import { type CSSProperties, type ReactElement, useDeferredValue, useEffect, useMemo, useState } from 'react';
import type { LibraryPreset } from '../../../backend/model/library_preset';
import { LocalSettings } from '../../../backend/settings/local_settings';
import { useTexts } from '../../../l10n/use_texts';
import { StepKey, TourHost, useTour } from '../../../widgets/alerts/tour/tour';
import { PullToRefresh } from '../../../widgets/layout/pull_to_refresh';
import { RoundedAppBar } from '../../../widgets/layout/rounded_app_bar';
import { useLandscape } from '../../../widgets/layout/use_landscape';
import { BackButton } from '../../../widgets/navigation/back_button';
import { openPage, usePage } from '../../../widgets/navigation/navigator';
import { PowerUserToggle } from '../../../widgets/toggles/display_toggles';
import { type TourSteps, TourStop } from './control_bar';
import { tourStops } from './control_rules';
import { LibraryBar } from './library_bar';
import { type LibraryTourStop, libraryTour } from './library_control';
import { LibraryIcon } from './library_icon';
import { LibraryList } from './library_list';
import styles from './library_page.module.css';
import type { LibrarySection } from './library_section';
import { LibrarySettingsPage } from './library_settings_page';
import type { LibraryVisit } from './library_visit';
import type { ListPlace } from './list_place';
import { OverlayBar } from './overlay_bar';
import { useControls } from './use_controls';

/** A menu for power users, between the key menu and the presets, which every page has. */
interface LibraryMenu {
  readonly stop: LibraryTourStop & ('palette' | 'filters' | 'sort' | 'progressionChords');
  readonly menu: ReactElement;
}

export interface LibraryPageProps<P extends LibraryPreset<P>> {
  visit: LibraryVisit<P>;
  /** Make them with `useMemo`: the list is laid out anew whenever they are others. */
  sections: readonly LibrarySection[];
  menus: readonly LibraryMenu[];
  /** Whether diagrams can have legends. */
  legends?: boolean;
  /** False while the page shows no diagrams: the toggles then do nothing. */
  diagrams?: boolean;
  /** The dice of the progressions page. */
  randomRoll?: ReactElement;
}

const HEADER_HEIGHT = 300;

/**
 * The frame of the four library pages: a header that scrolls away, the sections, and a bar with menus and display
 * toggles, at the bottom or, in landscape, at the side.
 *
 *     export function ScalesPage({ visit }: { visit: LibraryVisit<ScalePreset> }) {
 *       const rootKey = useStore(visit.rootKey);
 *       const preset = useStore(visit.preset);
 *       const texts = useTexts();
 *       const sections = useMemo(() => scaleSections(preset, rootKey, texts), [preset, rootKey, texts]);
 *       return <LibraryPage visit={visit} sections={sections} menus={[...]} />;
 *     }
 */
export function LibraryPage<P extends LibraryPreset<P>>(props: LibraryPageProps<P>) {
  const { visit, sections } = props;
  const { kind } = visit;
  const texts = useTexts();
  const landscape = useLandscape();
  const rootKey = useStore(visit.rootKey);
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  const [steps] = useState(makeSteps);
  const { menus, cosmetics } = useControls(props);
  const stops = tourStops(menus, cosmetics);
  useEffect(() => void visit.loadPresets(), [visit]);

  const { keyMenuType } = kind.type;
  const { onKeyChanged } = visit;
  const libraryKey = useMemo(
    () => ({ rootKey, keyMenuType, onKeyChanged }),
    [rootKey, keyMenuType, onKeyChanged],
  );
  const tour = { steps, keyMenuType };
  // The first diagrams come before all that isn't needed at once.
  const isLater = useDeferredValue(true, false);
  const bar = <LibraryBar {...{ menus, cosmetics, landscape, scroller, tour }} />;

  return (
    <TourHost
      onStepStart={(_, step) => step === steps.powerUser && setPowerUser(true)}
      onFinish={() => setPowerUser(false)}
    >
      <div className={styles.page}>
        {landscape && bar}
        <div className={styles.view}>
          <div
            ref={setScroller}
            className={styles.scroller}
            style={{ '--header': `${HEADER_HEIGHT}px` } as CSSProperties}
          >
            <RoundedAppBar
              sliver
              expandedHeight={HEADER_HEIGHT}
              color="var(--mui-palette-secondary-main)"
              foregroundColor="var(--mui-palette-secondary-contrastText)"
              underColor="var(--mui-palette-surfaceContainer)"
              title={texts[kind.title]}
              backgroundPicture={
                <div className={styles.picture}>
                  <LibraryIcon type={kind.type} />
                </div>
              }
              leading={!landscape && <BackButton />}
              actions={
                <>
                  <HelpButton steps={stops.map(stop => steps[stop])} />
                  <IconButton
                    color="inherit"
                    aria-label={texts.appBarSettings}
                    onClick={() => openPage(<LibrarySettingsPage kind={kind} />)}
                  >
                    <SettingsRounded />
                  </IconButton>
                  <TourStop stop="powerUser" {...tour}>
                    <PowerUserToggle />
                  </TourStop>
                </>
              }
            />
            {sections.length === 0 && <p className={styles.empty}>{texts.pageLibraryNoDataFound}</p>}
            {scroller && (
              <LibraryList
                sections={sections}
                rowSize={kind.rowSize}
                libraryKey={libraryKey}
                scroller={scroller}
                top={HEADER_HEIGHT}
                place={placeOf(kind)}
              />
            )}
          </div>
          {isLater && <PullToRefresh scroller={scroller} onRefresh={() => kind.presets.saved.reload()} />}
        </div>
        {(landscape || isLater) && <OverlayBar landscape={landscape} scroller={scroller} />}
        {!landscape && isLater && bar}
      </div>
    </TourHost>
  );
}

function makeSteps(): TourSteps {
  return Object.fromEntries(libraryTour.map(stop => [stop, new StepKey(stop)])) as unknown as TourSteps;
}

const setPowerUser = (on: boolean) => {
  LocalSettings.powerUser.value = on;
};

/** While the app runs, every list opens where it was left. */
const places = new WeakMap<object, ListPlace>();

function placeOf(kind: object): ListPlace {
  const place = places.get(kind) ?? { offset: 0, heights: new Map() };
  places.set(kind, place);
  return place;
}

/** Starts the tour, which begins as everyone sees the page: without power-user mode. */
function HelpButton({ steps }: { steps: readonly StepKey[] }) {
  const texts = useTexts();
  const tour = useTour();
  const page = usePage();
  const start = () => {
    if (!LocalSettings.powerUser.value) return tour.start(steps);
    setPowerUser(false);
    setTimeout(() => page.isOpen && tour.start(steps), 200);
  };
  return (
    <IconButton color="inherit" aria-label={texts.showcaseTutorial} onClick={start}>
      <HelpRounded />
    </IconButton>
  );
}
