import type { ReactNode } from 'react';
import styles from './gallery.module.css';

/** One component of a section under its name. */
export const Exhibit = ({ name, children }: { name: string; children: ReactNode }) => (
  <section className={styles.exhibit}>
    <h2>{name}</h2>
    {children}
  </section>
);
