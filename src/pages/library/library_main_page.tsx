import LocalLibraryRounded from '@mui/icons-material/LocalLibraryRounded';
import ButtonBase from '@mui/material/ButtonBase';
import { type ComponentType, useEffect, useState } from 'react';
import { BackendClient } from '../../backend/client/backend_client';
import type { LibraryPreset } from '../../backend/model/library_preset';
import { LocalSettings } from '../../backend/settings/local_settings';
import { askReviewIfAvailable } from '../../backend/settings/review';
import { useTexts } from '../../l10n/use_texts';
import { KeyScope } from '../../widgets/diagrams/key_scope';
import { RoundedAppBar } from '../../widgets/layout/rounded_app_bar';
import { openPage } from '../../widgets/navigation/navigator';
import { ArpeggiosPage } from './arpeggios_page';
import { ChordsPage } from './chords_page';
import styles from './library_main_page.module.css';
import { ProgressionsPage } from './progressions_page';
import { ScalesPage } from './scales_page';
import { LibraryIcon } from './template/library_icon';
import {
  arpeggioLibrary,
  chordLibrary,
  type LibraryKind,
  progressionLibrary,
  scaleLibrary,
} from './template/library_kind';
import { LibraryMemory } from './template/library_memory';
import type { LibraryVisit } from './template/library_visit';

/** Links to the four library pages. All library pages show the same musical key, such as C. */
export function LibraryMainPage() {
  const texts = useTexts();
  const [memory, setMemory] = useState(() => new LibraryMemory());
  useEffect(() => BackendClient.instance.listen(() => setMemory(new LibraryMemory())), []);

  const link = <P extends LibraryPreset<P>>(
    kind: LibraryKind<P>,
    Page: ComponentType<{ visit: LibraryVisit<P> }>,
  ) => {
    const open = async () => {
      const visit = memory.visit(kind);
      await openPage(
        <KeyScope value={memory.rootKey}>
          <Page visit={visit} />
        </KeyScope>,
      );
      memory.remember(visit);
      const { libraryViewCount } = LocalSettings;
      libraryViewCount.change(libraryViewCount.value + 1);
      if (libraryViewCount.value > 4) void askReviewIfAvailable();
    };
    return (
      <ButtonBase className={styles.link} onClick={open}>
        <span className={styles.icon} aria-hidden>
          <LibraryIcon type={kind.type} />
        </span>
        <span className={styles.title}>{texts[kind.title]}</span>
      </ButtonBase>
    );
  };

  return (
    <>
      <RoundedAppBar title={texts.appBarLibrary} backgroundIcon={<LocalLibraryRounded />} />
      <div className={styles.links}>
        {link(chordLibrary, ChordsPage)}
        {link(arpeggioLibrary, ArpeggiosPage)}
        {link(scaleLibrary, ScalesPage)}
        {link(progressionLibrary, ProgressionsPage)}
      </div>
    </>
  );
}
