import { Fragment, type ReactNode } from 'react';
import { keepTogether } from '../../l10n/typeset';
import { useTexts } from '../../l10n/use_texts';
import { parseTags, type TaggedText } from './inline_tags';
import styles from './styled_text.module.css';

/** How each inline tag is drawn, given what stands inside it. */
export type TextTags = Readonly<Record<string, (content: ReactNode) => ReactNode>>;

/** The tags that every text may hold. */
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
  /** Tags that this text has beside the common ones, such as `question`. */
  extraTags?: TextTags;
}

/** A text of the catalogue with its inline tags drawn as styles; it takes the size and colour of where it stands. */
export function StyledText({ children, extraTags }: StyledTextProps) {
  const { localeName } = useTexts();
  return (
    <>{drawText(parseTags(keepTogether(children, localeName)), { ...tags(localeName), ...extraTags })}</>
  );
}

function drawText(text: TaggedText, styleOf: TextTags): ReactNode {
  return text.map((part, index) => {
    if (typeof part === 'string') return part;
    const content = drawText(part.content, styleOf);
    return <Fragment key={index}>{styleOf[part.tag]?.(content) ?? content}</Fragment>;
  });
}
