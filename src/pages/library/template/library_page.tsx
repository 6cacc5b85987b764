import SettingsRounded from '@mui/icons-material/SettingsRounded';
import IconButton from '@mui/material/IconButton';
import { type CSSProperties, useDeferredValue, useEffect, useState } from 'react';
import type { LibraryPreset } from '../../../backend/model/library_preset';
import { LocalSettings } from '../../../backend/settings/local_settings';
import { useTexts } from '../../../l10n/use_texts';
import { TourHost } from '../../../widgets/alerts/tour/tour';
import { PowerUserToggle } from '../../../widgets/buttons/display_toggles';
import { PullToRefresh } from '../../../widgets/layout/pull_to_refresh';
import { RoundedAppBar } from '../../../widgets/layout/rounded_app_bar';
import { useLandscape } from '../../../widgets/layout/use_landscape';
import { BackButton } from '../../../widgets/navigation/back_button';
import { openPage } from '../../../widgets/navigation/navigator';
import { SpokenText } from '../../../widgets/text/spoken_text';
import { LibraryBar } from './bar/library_bar';
import { OverlayBar } from './bar/overlay_bar';
import { type ControlsProps, useControls } from './bar/use_controls';
import { LibraryIcon } from './library_icon';
import styles from './library_page.module.css';
import { LibrarySettingsPage } from './library_settings_page';
import { LibraryList } from './list/library_list';
import { countItems, type LibrarySection } from './list/library_section';
import { scrollMemoryOf } from './list/scroll_memory';
import { makeTourSteps, tourStops } from './tour/library_tour';
import { TourButton } from './tour/tour_button';
import { TourStop } from './tour/tour_stop';

interface LibraryPageProps<P extends LibraryPreset<P>> extends ControlsProps<P> {
  /** Content of the list. Create the array with `useMemo`, because each new array causes a new layout of the list. */
  sections: readonly LibrarySection[];
}

const HEADER_HEIGHT = 300;

/**
 * Layout of the four library pages: a header that scrolls away, the list, and a bar with menus and display toggles. The
 * bar is at the bottom in portrait and at the side in landscape.
 *
 *     const sections = useMemo(() => scaleSections(preset, rootKey, texts), [preset, rootKey, texts]);
 *     return <LibraryPage visit={visit} sections={sections} menus={[{ stop: 'sort', menu: <SortMenu ... /> }]} />;
 */
export function LibraryPage<P extends LibraryPreset<P>>(props: LibraryPageProps<P>) {
  const { visit, sections } = props;
  const { kind } = visit;
  const texts = useTexts();
  const landscape = useLandscape();
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  const [steps] = useState(makeTourSteps);
  const { menus, cosmetics } = useControls(props);
  const stops = tourStops(menus, cosmetics);
  useEffect(() => void visit.loadPresets(), [visit]);

  const { keyMenuType } = kind.type;
  const tour = { steps, keyMenuType };
  // False in the first render: the bar is drawn after the first diagrams, so that the page appears sooner.
  const isLater = useDeferredValue(true, false);
  const bar = <LibraryBar {...{ menus, cosmetics, landscape, scroller, tour }} />;

  return (
    <TourHost
      onStepStart={(_, step) => step === steps.powerUser && LocalSettings.powerUser.change(true)}
      onFinish={() => LocalSettings.powerUser.change(false)}
    >
      <div className={styles.page}>
        {/* Both bars come before the list, so that the Tab key and screen readers reach them without passing all diagrams. */}
        {(landscape || isLater) && (
          <>
            <OverlayBar landscape={landscape} scroller={scroller} />
            {bar}
          </>
        )}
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
                  <TourButton steps={stops.map(stop => steps[stop])} />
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
            <p role="status" className={sections.length === 0 ? styles.empty : undefined}>
              {sections.length === 0 ? (
                texts.pageLibraryNoDataFound
              ) : (
                // Tells users of screen readers that another preset or filter has changed the list.
                <SpokenText>{texts.labelAndValue(texts[kind.title], `${countItems(sections)}`)}</SpokenText>
              )}
            </p>
            {scroller && (
              <LibraryList
                sections={sections}
                rowSize={kind.rowSize}
                keyMenuType={keyMenuType}
                scroller={scroller}
                top={HEADER_HEIGHT}
                memory={scrollMemoryOf(kind)}
              />
            )}
          </div>
          {isLater && <PullToRefresh scroller={scroller} onRefresh={() => kind.presets.saved.reload()} />}
        </div>
      </div>
    </TourHost>
  );
}
