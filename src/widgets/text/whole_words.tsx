import { Fragment } from 'react';
import { keepTogether } from '../../l10n/typeset';
import { useTexts } from '../../l10n/use_texts';
import styles from './whole_words.module.css';

/**
 * A title with soft hyphens that only a word wider than the page uses. By itself the browser would rather divide words
 * than leave lines uneven.
 */
export function WholeWords({ children }: { children: string }) {
  const { localeName } = useTexts();
  return keepTogether(children, localeName)
    .split(' ')
    .map((word, index) => (
      <Fragment key={index}>
        {index > 0 && ' '}
        <span className={styles.word}>{word}</span>
      </Fragment>
    ));
}
