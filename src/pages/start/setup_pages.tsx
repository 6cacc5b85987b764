/** Pages of the setup wizard. On each page, the learner chooses one setting. */

import MenuBookRounded from '@mui/icons-material/MenuBookRounded';
import RocketRounded from '@mui/icons-material/RocketRounded';
import { useStore } from '@nanostores/react';
import clsx from 'clsx';
import type { ReactNode } from 'react';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { HandednessDiagram } from '../../widgets/diagrams/handedness_diagram';
import { PageTitle } from '../../widgets/navigation/page_title';
import { StyledText } from '../../widgets/text/styled_text';
import { handednessValues } from '../settings/handedness_values';
import { themeValues } from '../settings/theme_values';
import { Choice } from './choice';
import { GuitarCircle } from './guitar_circle';
import styles from './setup_pages.module.css';

interface PageProps {
  title: string;
  /** Contents below the title. On phones in landscape orientation, they are in the same column as the title. */
  head?: ReactNode;
  /**
   * Rendered as a sibling of the head, not inside it, so that the stylesheet can put the two into
   * separate columns.
   */
  children: ReactNode;
  /**
   * The explicit `undefined` lets `Page` accept a missing class even if the compiler checks
   * optional properties strictly. `clsx` leaves out such a value.
   */
  className?: string | undefined;
}

/**
 * Common frame for the pages after the theme page. `StartPages` looks for the first `h1` in a page
 * and announces its text when the learner turns to that page, so the title has to stay in an `h1`.
 */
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

/**
 * Doesn't use `Page`, because the welcome line stands above the title here. A tap changes the
 * setting immediately, and the mark follows from the store. A learner who moves on without a tap
 * therefore leaves the setting untouched. The labels serve as React keys, so no two themes may
 * have the same label.
 */
export function ThemePage() {
  const texts = useTexts();
  const theme = useStore(LocalSettings.theme);
  return (
    <section className={clsx(styles.page, styles.themePage)}>
      <p className={styles.welcome}>{texts.setupWelcome}</p>
      <PageTitle className={styles.title}>
        <StyledText>{texts.setupThemeTitle}</StyledText>
      </PageTitle>
      <div className={styles.themes}>
        {Array.from(themeValues(texts), ([mode, { label, icon }]) => (
          <Choice
            key={label}
            className={styles.theme}
            selected={mode === theme}
            onChoose={() => LocalSettings.theme.change(mode)}
          >
            {icon}
            {label}
          </Choice>
        ))}
      </div>
      <p className={styles.hint}>{texts.setupHint}</p>
    </section>
  );
}

/**
 * Calling the hook inside the JSX is allowed, because it still runs exactly once in every render
 * of this component. Moving it into a condition or a callback would break React's rules for hooks.
 */
export const SoundPage = () => (
  <Page title={useTexts().setupSoundTitle} className={styles.soundPage}>
    <div className={styles.sounds}>
      <GuitarCircle />
    </div>
  </Page>
);

/**
 * Presents one boolean setting as two choices: false is the normal mode and true the fast one.
 * Both marks derive from the same value, one of them negated, so the two choices can't be marked
 * at the same time.
 */
export function LearnModePage() {
  const texts = useTexts();
  const isFast = useStore(LocalSettings.learnActionMode);
  const choose = (value: boolean) => LocalSettings.learnActionMode.change(value);
  return (
    <Page title={texts.setupLearnTitle}>
      <div className={styles.modes}>
        <Choice className={styles.mode} selected={!isFast} onChoose={() => choose(false)}>
          <MenuBookRounded />
          <span>
            <b>{texts.pageSettingsNormalMode}</b>
            <span>
              <StyledText>{texts.setupLearnNormalDescription}</StyledText>
            </span>
            <i>
              <StyledText>{texts.setupLearnNormalBestFor}</StyledText>
            </i>
          </span>
        </Choice>
        <Choice className={styles.mode} selected={isFast} onChoose={() => choose(true)}>
          <RocketRounded />
          <span>
            <b>{texts.pageSettingsFastLearnerMode}</b>
            <span>
              <StyledText>{texts.setupLearnFastDescription}</StyledText>
            </span>
            <i>
              <StyledText>{texts.setupLearnFastBestFor}</StyledText>
            </i>
          </span>
        </Choice>
      </div>
    </Page>
  );
}

/**
 * The choices go into `head` and the diagram into the children, so that in landscape orientation
 * the learner sees the buttons below the title and the diagram in the other column. The diagram
 * gets no props from here: the chosen hand goes only into the `diagramLefty` setting.
 */
export function HandPage() {
  const texts = useTexts();
  const isLefty = useStore(LocalSettings.diagramLefty);
  return (
    <Page
      title={texts.setupHandTitle}
      className={styles.handPage}
      head={
        <>
          <p className={styles.subtitle}>{texts.setupHandSubtitle}</p>
          <div className={styles.hands}>
            {Array.from(handednessValues(texts), ([value, { label, icon }]) => (
              <Choice
                key={label}
                className={styles.hand}
                selected={value === isLefty}
                onChoose={() => LocalSettings.diagramLefty.change(value)}
              >
                {icon}
                {label}
              </Choice>
            ))}
          </div>
        </>
      }
    >
      <div className={styles.demo}>
        <div className={styles.neck}>
          <HandednessDiagram />
        </div>
        <p className={styles.hint}>{texts.setupHandHint}</p>
      </div>
    </Page>
  );
}
