import type { BulletList, Paragraph, Subtitle, Sums, Table } from '../../../blocks/text_blocks';
import { StyledText } from '../../../widgets/text/styled_text';
import styles from './blocks.module.css';
import { useSay } from './use_say';

export const ParagraphView = ({ block }: { block: Paragraph }) => (
  <p className={styles.paragraph}>
    <StyledText>{useSay()(block.text)}</StyledText>
  </p>
);

export function BulletsView({ block }: { block: BulletList }) {
  const say = useSay();
  return (
    <ul className={block.spaced ? styles.spacedBullets : styles.bullets}>
      {block.items.map((item, index) => (
        <li key={index}>
          <StyledText>{say(item)}</StyledText>
        </li>
      ))}
    </ul>
  );
}

export function TableView({ block }: { block: Table }) {
  const say = useSay();
  return (
    <table className={styles.table}>
      <tbody>
        {block.lines.map(([name, words], index) => (
          <tr key={index}>
            <th scope="row">{say(name)}</th>
            {say(words)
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

export function SumsView({ block }: { block: Sums }) {
  const say = useSay();
  return (
    <dl className={block.isEqual ? styles.meanings : styles.sums}>
      {block.lines.map(([signs, result]) => (
        <div key={signs}>
          <dt>
            <bdi dir="ltr">{signs}</bdi>
          </dt>
          <dd>{say(result)}</dd>
        </div>
      ))}
    </dl>
  );
}

export const SubtitleView = ({ block }: { block: Subtitle }) => (
  <h3 className={block.padded ? styles.paddedSubtitle : styles.subtitle}>
    <StyledText>{useSay()(block.text)}</StyledText>
  </h3>
);
