import styles from './diagram_symbol.module.css';

interface DiagramSymbolProps {
  text: string;
  color: string;
  textColor: string;
}

/** A dot as in a diagram, for legends. */
export const DiagramSymbol = ({ text, color, textColor }: DiagramSymbolProps) => (
  <span className={styles.symbol} style={{ backgroundColor: color, color: textColor }} lang="en" dir="ltr">
    {text}
  </span>
);
