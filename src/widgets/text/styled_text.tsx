import { Fragment, type ReactNode } from 'react';
import { keepTogether } from '../../l10n/typeset';
import { useTexts } from '../../l10n/use_texts';
import { parseTags, type TaggedText } from './inline_tags';
import styles from './styled_text.module.css';

/** Maps the name of each inline tag, such as `b`, to a function that draws the tag's content. */
export type TextTags = Readonly<Record<string, (content: ReactNode) => ReactNode>>;

/** Returns the functions that draw the inline tags of all translated texts, such as `<b>`. */
export function tags(localeName: string): TextTags {
  const hasItalics = !/^(ar|ja|ko|zh)/.test(localeName);
  return {
    b: content => <b className={styles.b}>{content}</b>,
    i: content => <i className={hasItalics ? styles.i : styles.dimmed}>{content}</i>,
    hl: content => <b className={styles.hl}>{content}</b>,
    danger: content => <b className={styles.danger}>{content}</b>,
  };
}

export interface StyledTextProps {
  children: string;
  /** Additional inline tags for this text, such as `question`. */
  extraTags?: TextTags;
}

/**
 * Draws a translated text. Inline tags become styles, such as bold. Font size and colour are inherited.
 *
 * Each part of the text has an element of its own. Browsers that translate the page replace bare text between elements,
 * and React could then neither change nor remove it.
 */
export function StyledText({ children, extraTags }: StyledTextProps) {
  const { localeName } = useTexts();
  return (
    <>{drawText(parseTags(keepTogether(children, localeName)), { ...tags(localeName), ...extraTags })}</>
  );
}

function drawText(text: TaggedText, styleOf: TextTags): ReactNode {
  return text.map((part, index) => {
    if (typeof part === 'string') return <span key={index}>{part}</span>;
    const content = drawText(part.content, styleOf);
    return <Fragment key={index}>{styleOf[part.tag]?.(content) ?? content}</Fragment>;
  });
}
