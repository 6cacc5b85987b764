import clsx from 'clsx';
import type { ReactNode } from 'react';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { WholeWords } from '../../widgets/text/whole_words';
import { LessonAppBar } from './lesson_app_bar';
import { StartButton } from './start_button';
import styles from './title_page.module.css';

interface TitlePageProps {
  lesson: Lesson;
  /** Under the title. */
  children: ReactNode;
  /** The first choice of colours instead of the second. */
  primary?: boolean;
  actions?: ReactNode;
  /** What the button at the bottom leads to. */
  startLabel: string;
  onStart: () => void;
}

/** The first page of a lesson or of one of its quizzes: a title, a few words, and the way in. */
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
        <h1>
          <WholeWords>{title}</WholeWords>
        </h1>
        <div className={styles.content}>{children}</div>
        <span className={styles.tier}>{lesson.tier.str(texts)}</span>
      </div>
      <StartButton
        label={startLabel}
        color="var(--title)"
        foregroundColor="var(--on-title)"
        onStart={onStart}
      />
    </div>
  );
}
