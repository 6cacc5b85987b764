import clsx from 'clsx';
import type { ReactNode } from 'react';
import styles from './group_card.module.css';

interface GroupCardProps {
  title?: string;
  footer?: string;
  children: ReactNode;
  dividers?: boolean;
  padded?: boolean;
}

/** Card with related rows, as on the settings pages. */
export function GroupCard({ title, footer, children, dividers = false, padded = false }: GroupCardProps) {
  const card = clsx(styles.card, dividers && styles.divided, padded && styles.padded);
  return (
    <section className={styles.group}>
      {title && <h2 className={styles.title}>{title}</h2>}
      <div className={card}>{children}</div>
      {footer && <p className={styles.footer}>{footer}</p>}
    </section>
  );
}
