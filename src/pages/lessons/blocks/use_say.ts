import { useLessonTexts } from '../../../l10n/use_texts';
import type { Text } from '../../../lessons/blocks/text_blocks';

/** Puts what a lesson says into the learner's language. */
export function useSay() {
  const texts = useLessonTexts();
  return <T extends Text | undefined>(text: T) =>
    (typeof text === 'function' ? text(texts) : text) as T extends undefined ? string | undefined : string;
}
