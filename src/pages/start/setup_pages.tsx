/** The pages of the setup wizard: one choice each. */

import BackHandRounded from '@mui/icons-material/BackHandRounded';
import DarkModeRounded from '@mui/icons-material/DarkModeRounded';
import LightModeRounded from '@mui/icons-material/LightModeRounded';
import MenuBookRounded from '@mui/icons-material/MenuBookRounded';
import RocketRounded from '@mui/icons-material/RocketRounded';
import SmartphoneRounded from '@mui/icons-material/SmartphoneRounded';
import { useStore } from '@nanostores/react';
import clsx from 'clsx';
import type { ReactNode } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { ThemeMode } from '../../backend/settings/theme_mode';
import { settingsNotifier } from '../../backend/state/notifiers';
import { useTexts } from '../../l10n/use_texts';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramHintCondition } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { readShape } from '../../theory/neck/frets';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { Diagram } from '../../widgets/diagrams/diagram';
import { StyledText } from '../../widgets/text/styled_text';
import { Choice } from './choice';
import { GuitarCircle } from './guitar_circle';
import styles from './setup_pages.module.css';

interface PageProps {
  title: string;
  /** What belongs to the title, and stands beside the rest on a low screen. */
  head?: ReactNode;
  children: ReactNode;
  className?: string | undefined;
}

const Page = ({ title, head, children, className }: PageProps) => (
  <section className={clsx(styles.page, className)}>
    <div className={styles.head}>
      <h1 className={styles.title}>
        <StyledText>{title}</StyledText>
      </h1>
      {head}
    </div>
    {children}
  </section>
);

const themes = [
  [ThemeMode.system, SmartphoneRounded, 'pageSettingsThemeAuto'],
  [ThemeMode.light, LightModeRounded, 'pageSettingsThemeLight'],
  [ThemeMode.dark, DarkModeRounded, 'pageSettingsThemeDark'],
] as const;

export function ThemePage() {
  const texts = useTexts();
  const theme = useStore(LocalSettings.theme);
  return (
    <section className={clsx(styles.page, styles.themePage)}>
      <p className={styles.welcome}>{texts.setupWelcome}</p>
      <h1 className={styles.title}>
        <StyledText>{texts.setupThemeTitle}</StyledText>
      </h1>
      <div className={styles.themes}>
        {themes.map(([mode, Icon, label]) => (
          <Choice
            key={label}
            className={styles.theme}
            selected={mode === theme}
            onChoose={() => settingsNotifier.change(LocalSettings.theme, mode)}
          >
            <Icon />
            {texts[label]}
          </Choice>
        ))}
      </div>
      <p className={styles.hint}>{texts.setupHint}</p>
    </section>
  );
}

export const SoundPage = () => (
  <Page title={useTexts().setupSoundTitle} className={styles.soundPage}>
    <div className={styles.sounds}>
      <GuitarCircle />
    </div>
  </Page>
);

export function LearnModePage() {
  const texts = useTexts();
  const isFast = useStore(LocalSettings.learnActionMode);
  const choose = (value: boolean) => settingsNotifier.change(LocalSettings.learnActionMode, value);
  return (
    <Page title={texts.setupLearnTitle}>
      <div className={styles.modes}>
        <Choice className={styles.mode} selected={!isFast} onChoose={() => choose(false)}>
          <MenuBookRounded />
          <span>
            <b>{texts.pageSettingsNormalMode}</b>
            <span>{texts.setupLearnNormalDescription}</span>
            <i>{texts.setupLearnNormalBestFor}</i>
          </span>
        </Choice>
        <Choice className={styles.mode} selected={isFast} onChoose={() => choose(true)}>
          <RocketRounded />
          <span>
            <b>{texts.pageSettingsFastLearnerMode}</b>
            <span>{texts.setupLearnFastDescription}</span>
            <i>{texts.setupLearnFastBestFor}</i>
          </span>
        </Choice>
      </div>
    </Page>
  );
}

export function HandPage() {
  const texts = useTexts();
  const isLefty = useStore(LocalSettings.diagramLefty);
  const choose = (value: boolean) => settingsNotifier.change(LocalSettings.diagramLefty, value);
  return (
    <Page
      title={texts.setupHandTitle}
      className={styles.handPage}
      head={
        <>
          <p className={styles.subtitle}>{texts.setupHandSubtitle}</p>
          <div className={styles.hands}>
            <Choice className={styles.hand} selected={!isLefty} onChoose={() => choose(false)}>
              <BackHandRounded />
              {texts.pageSettingsDiagramsModeRightHanded}
            </Choice>
            <Choice className={styles.hand} selected={isLefty} onChoose={() => choose(true)}>
              <BackHandRounded className={styles.mirrored} />
              {texts.pageSettingsDiagramsModeLeftHanded}
            </Choice>
          </div>
        </>
      }
    >
      <div className={styles.demo}>
        <div className={styles.neck}>
          <Diagram
            rootKey={MusicNote.c}
            notes={openC}
            intervals={major}
            length={5}
            vertical
            startAtLowestFret
            rootHighlight={DiagramRootHighlight.all}
            hint={DiagramHint.notes}
            hintCondition={DiagramHintCondition.matchInterval}
            interactive
            playOnDrag
          />
        </div>
        <p className={styles.hint}>{texts.setupHandHint}</p>
      </div>
    </Page>
  );
}

const openC = readShape('x 3 2 0 1 0');
const major = ChordInterval.formula('R 3 5');
