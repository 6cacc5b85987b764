import styles from './diagram_symbol.module.css';

interface DiagramSymbolProps {
  text: string;
  color: string;
  textColor: string;
}

/** Dot with a text, drawn like the dots in diagrams. Explains them in a legend. */
export const DiagramSymbol = ({ text, color, textColor }: DiagramSymbolProps) => (
  <span className={styles.symbol} style={{ backgroundColor: color, color: textColor }} lang="en" dir="ltr">
    {text}
  </span>
);
