import clsx from 'clsx';
import styles from './section_header.module.css';

interface LessonSectionHeaderProps {
  text: string;
  /** Sets the number of a level apart from its word. */
  isTier: boolean;
}

export function LessonSectionHeader({ text, isTier }: LessonSectionHeaderProps) {
  const words = text.split(' ');
  const [first, last] = [words[0], words.at(-1)];
  return (
    <h2 className={clsx(styles.header, isTier && styles.tier)} dir="auto">
      {isTier && words.length > 1 ? (
        <>
          <span>{first}</span> <span>{last}</span>
        </>
      ) : (
        text
      )}
    </h2>
  );
}
