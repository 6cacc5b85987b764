/*
 * Draws the text blocks of a lesson as semantic HTML: paragraphs, lists, tables, definition lists
 * and subtitles. The views pass lesson texts through `useTranslate` before drawing them, and flags
 * of the block only choose between two styles.
 */
import type { BulletList, Paragraph, Subtitle, Sums, Table } from '../../../blocks/text_blocks';
import { StyledText } from '../../../widgets/text/styled_text';
import styles from './blocks.module.css';
import { useTranslate } from './use_translate';

export const ParagraphView = ({ block }: { block: Paragraph }) => (
  <p className={styles.paragraph}>
    <StyledText>{useTranslate()(block.text)}</StyledText>
  </p>
);

/**
 * The hook is called once, outside the loop, and the function it returns is used for each item.
 */
export function BulletsView({ block }: { block: BulletList }) {
  const translate = useTranslate();
  return (
    <ul className={block.spaced ? styles.spacedBullets : styles.bullets}>
      {block.items.map((item, index) => (
        <li key={index}>
          <StyledText>{translate(item)}</StyledText>
        </li>
      ))}
    </ul>
  );
}

/**
 * The cells of a row come from one text, which is split only after translation: "A, B, C" gives
 * three cells. Translations must therefore keep the comma and space as separator, and the words in
 * a row must differ, because they are the keys.
 */
export function TableView({ block }: { block: Table }) {
  const translate = useTranslate();
  return (
    <table className={styles.table}>
      <tbody>
        {block.lines.map(([name, words], index) => (
          <tr key={index}>
            <th scope="row">{translate(name)}</th>
            {translate(words)
              .split(', ')
              .map(word => (
                <td key={word}>{word}</td>
              ))}
          </tr>
        ))}
      </tbody>
    </table>
  );
}

/**
 * `signs` is shown untranslated and isolated as left-to-right, so that its order stays the same
 * within right-to-left text. It is also the key, so each line needs different signs.
 */
export function SumsView({ block }: { block: Sums }) {
  const translate = useTranslate();
  return (
    <dl className={block.isEqual ? styles.meanings : styles.sums}>
      {block.lines.map(([signs, result]) => (
        <div key={signs}>
          <dt>
            <bdi dir="ltr">{signs}</bdi>
          </dt>
          <dd>{translate(result)}</dd>
        </div>
      ))}
    </dl>
  );
}

export const SubtitleView = ({ block }: { block: Subtitle }) => (
  <h3 className={block.padded ? styles.paddedSubtitle : styles.subtitle}>
    <StyledText>{useTranslate()(block.text)}</StyledText>
  </h3>
);
