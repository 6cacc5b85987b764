import RefreshRounded from '@mui/icons-material/RefreshRounded';
import SchoolRounded from '@mui/icons-material/SchoolRounded';
import IconButton from '@mui/material/IconButton';
import { useTexts } from '../../l10n/use_texts';
import type { Lesson } from '../../lessons/lesson';
import { GrowFadeSwitcher } from '../animation/grow_fade_switcher';
import { TonalIconButton } from './filled_icon_button';
import styles from './launch_buttons.module.css';
import { innerCorner, launchColours, outerCorner } from './launch_colours';
import { launchPage } from './launch_page';
import { LessonCardSymbol } from './lesson_card_symbol';
import { RoundedSquareButton } from './rounded_square_button';

interface LaunchLessonButtonProps {
  lesson: Lesson;
  /** The lesson's chapters, of which only the number matters. */
  chapters: readonly unknown[];
  /** For each chapter whether the learner has read it. */
  doneChapters: readonly boolean[];
  expanded?: boolean;
  /** A single icon; the lesson takes the place of the current page. */
  iconOnly?: boolean;
  /** An icon that leads back to the first chapter. */
  restart?: boolean;
  /** The pager of the lesson page, for `restart`. */
  pageController?: { animateToPage(page: number): void };
}

/** Opens a lesson and shows how much of it is read. */
export function LaunchLessonButton(props: LaunchLessonButtonProps) {
  const { lesson, expanded, iconOnly, restart, pageController } = props;
  const texts = useTexts();
  const label = texts.pageLessonLesson;
  if (restart)
    return (
      <TonalIconButton aria-label={label} onClick={() => pageController?.animateToPage(0)}>
        <RefreshRounded />
      </TonalIconButton>
    );
  if (iconOnly)
    return (
      <IconButton
        color="inherit"
        aria-label={label}
        onClick={() => launchPage('lessonIntroduction', { lesson }, { replace: true })}
      >
        <SchoolRounded />
      </IconButton>
    );
  const done = props.doneChapters.filter(Boolean).length;
  const total = props.chapters.length;
  return (
    <GrowFadeSwitcher>
      {expanded ? (
        <ExpandedLesson key={`expanded ${done}`} {...props} />
      ) : (
        <LessonCardSymbol
          key={`compact ${done}`}
          icon={<SchoolRounded />}
          state={done === total}
          textForTrue={texts.pageLessonDoneChapters(done, total)}
        />
      )}
    </GrowFadeSwitcher>
  );
}

function ExpandedLesson({ lesson, chapters, doneChapters }: LaunchLessonButtonProps) {
  const texts = useTexts();
  const allDone = doneChapters.filter(Boolean).length === chapters.length;
  const color = allDone ? launchColours.done : launchColours.open;
  return (
    <div className={styles.lesson}>
      <RoundedSquareButton
        height={56}
        color={color}
        borderRadius={{
          topStart: outerCorner,
          topEnd: innerCorner,
          bottomStart: innerCorner,
          bottomEnd: innerCorner,
        }}
        onTap={() => launchPage('lessonIntroduction', { lesson })}
      >
        <span className={styles.caption}>
          <SchoolRounded style={{ color }} />
          {texts.pageLessonLesson}
        </span>
      </RoundedSquareButton>
      <div className={styles.chapters} style={{ gap: 40 / chapters.length }}>
        {chapters.map((_, chapter) => (
          <button
            key={chapter}
            type="button"
            className={allDone ? styles.allRead : doneChapters[chapter] ? styles.read : styles.unread}
            aria-label={`${texts.pageLessonLesson} ${chapter + 1}${doneChapters[chapter] ? `, ${texts.done}` : ''}`}
            onClick={() => launchPage('lesson', { lesson, chapter })}
          />
        ))}
      </div>
    </div>
  );
}
