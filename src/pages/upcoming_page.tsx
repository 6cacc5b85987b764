import type { ReactNode } from 'react';
import { useTexts } from '../l10n/use_texts';
import { RoundedAppBar } from '../widgets/layout/rounded_app_bar';
import styles from './upcoming_page.module.css';

interface UpcomingPageProps {
  title: string;
  icon: ReactNode;
  leading?: ReactNode;
  children?: ReactNode;
}

/** Stands where a page of the app is still to come, and says so. */
export function UpcomingPage({ title, icon, leading, children }: UpcomingPageProps) {
  const texts = useTexts();
  return (
    <>
      <RoundedAppBar title={title} backgroundIcon={icon} leading={leading} />
      <div className={styles.message}>
        {icon}
        {texts.changelogUpcoming}
        {children}
      </div>
    </>
  );
}
