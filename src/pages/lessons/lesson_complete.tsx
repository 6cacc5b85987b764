import { useTexts } from '../../l10n/use_texts';
import styles from './lesson_complete.module.css';

export const LessonComplete = () => (
  <div className={styles.page}>
    <img className={styles.logo} src="assets/icons/icon.svg" alt="" />
    <h2 className={styles.words}>{useTexts().pageLessonComplete}</h2>
  </div>
);
