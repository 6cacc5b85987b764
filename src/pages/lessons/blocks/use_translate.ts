import type { Text } from '../../../blocks/text_blocks';
import { useLessonTexts } from '../../../l10n/use_texts';

/** Returns a function that translates a text of a lesson into the learner's language. */
export function useTranslate() {
  const texts = useLessonTexts();
  return <T extends Text | undefined>(text: T) =>
    (typeof text === 'function' ? text(texts) : text) as T extends undefined ? string | undefined : string;
}
