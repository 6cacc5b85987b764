import clsx from 'clsx';
import type { ReactNode } from 'react';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { PageTitle } from '../../widgets/navigation/page_title';
import { WholeWords } from '../../widgets/text/whole_words';
import { LessonAppBar } from './lesson_app_bar';
import { StartButton } from './start_button';
import styles from './title_page.module.css';

interface TitlePageProps {
  lesson: Lesson;
  /** Content below the lesson's title. */
  children: ReactNode;
  /** True to use the primary colour of the theme instead of the secondary colour. */
  primary?: boolean;
  actions?: ReactNode;
  /** Accessible name of the button that starts the lesson or quiz. */
  startLabel: string;
  onStart: () => void;
}

/** First page of a lesson or quiz, with a title, a short text and a start button. */
export function TitlePage({
  lesson,
  children,
  primary = false,
  actions,
  startLabel,
  onStart,
}: TitlePageProps) {
  const texts = useTexts();
  const title = lesson.title(texts);
  return (
    <div className={clsx(styles.page, primary && styles.primary)}>
      <LessonAppBar primary={primary}>{actions}</LessonAppBar>
      <div className={styles.words}>
        <PageTitle>
          <WholeWords>{title}</WholeWords>
        </PageTitle>
        <div className={styles.content}>{children}</div>
        <span className={styles.tier}>{lesson.tier.str(texts)}</span>
      </div>
      <StartButton
        label={startLabel}
        iconColor="var(--title)"
        buttonColor="var(--on-title)"
        onStart={onStart}
      />
    </div>
  );
}
