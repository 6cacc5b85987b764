import clsx from 'clsx';
import styles from './section_header.module.css';

interface LessonSectionHeaderProps {
  text: string;
  /** True for headings such as "Level IV", whose last word has a different letter spacing. */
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
