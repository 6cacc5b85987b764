import { useEffect, useState } from 'react';
import { SpokenText } from './spoken_text';

/** Time after which the text is removed, so that screen readers don't read it again later. */
const CLEAR_DELAY_MS = 1000;

interface AnnouncementProps {
  /** Screen readers read the text again when this value changes, even if the text is the same. */
  occasion: number;
  text: string | undefined;
}

/** Invisible text that screen readers read as soon as it appears, without moving the focus. */
export const Announcement = ({ occasion, text }: AnnouncementProps) => (
  <SpokenText role="status">{text && <BriefText key={occasion} text={text} />}</SpokenText>
);

function BriefText({ text }: { text: string }) {
  const [cleared, setCleared] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setCleared(true), CLEAR_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return cleared ? null : <span>{text}</span>;
}
