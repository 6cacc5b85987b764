import clsx from 'clsx';
import type { ReactNode } from 'react';
import { useLanguageOf } from '../../l10n/use_language_of';
import styles from './group_card.module.css';

interface GroupCardProps {
  title?: string;
  footer?: string;
  /** The rows. */
  children: ReactNode;
  dividers?: boolean;
  padded?: boolean;
}

/** A card that groups rows which belong together, as on the settings pages. */
export function GroupCard({ title, footer, children, dividers = false, padded = false }: GroupCardProps) {
  const card = clsx(styles.card, dividers && styles.divided, padded && styles.padded);
  const language = useLanguageOf(title ?? '');
  return (
    <section className={styles.group}>
      {title && (
        <h2 className={styles.title} lang={language}>
          {title}
        </h2>
      )}
      <div className={card}>{children}</div>
      {footer && <p className={styles.footer}>{footer}</p>}
    </section>
  );
}
