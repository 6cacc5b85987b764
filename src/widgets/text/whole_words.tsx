import { Fragment } from 'react';
import { keepTogether } from '../../l10n/typeset';
import { useTexts } from '../../l10n/use_texts';
import styles from './whole_words.module.css';

/**
 * Draws a title and hyphenates only words that are wider than the page. Without this component, the browser would also
 * hyphenate other words to fill its lines.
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
