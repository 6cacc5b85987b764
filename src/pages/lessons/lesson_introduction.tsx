import ArrowForwardRounded from '@mui/icons-material/ArrowForwardRounded';
import { useEffect } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { loadLesson } from '../../lessons/contents';
import { TonalIconButton } from '../../widgets/buttons/filled_icon_button';
import { launchPage } from '../../widgets/buttons/launch_page';
import type { RouteProps } from '../../widgets/navigation/routes';
import { StyledText } from '../../widgets/text/styled_text';
import { LessonAppBar } from './lesson_app_bar';
import styles from './lesson_introduction.module.css';

/** The title page of a lesson. */
export function LessonIntroduction({ lesson }: RouteProps['lessonIntroduction']) {
  const texts = useTexts();
  // The first chapter is there when the learner has read the introduction.
  useEffect(() => void loadLesson(lesson).catch(() => {}), [lesson]);
  return (
    <div className={styles.page}>
      <LessonAppBar />
      <main className={styles.words}>
        <h1>{lesson.title(texts)}</h1>
        <p>
          <StyledText>{lesson.introduction(texts)}</StyledText>
        </p>
        <span className={styles.tier}>{lesson.tier.str(texts)}</span>
      </main>
      <TonalIconButton
        className={styles.start}
        color="var(--mui-palette-secondary-contrastText)"
        foregroundColor="var(--mui-palette-secondary-main)"
        aria-label={texts.pageLessonLesson}
        onClick={() => launchPage('lesson', { lesson }, { replace: true })}
      >
        <ArrowForwardRounded />
      </TonalIconButton>
    </div>
  );
}
