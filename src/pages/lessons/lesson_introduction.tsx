import { useEffect } from 'react';
import { useTexts } from '../../l10n/use_texts';
import { loadLesson } from '../../lessons/load_lesson';
import { replaceRoute } from '../../widgets/navigation/navigator';
import type { RouteProps } from '../../widgets/navigation/routes';
import { StyledText } from '../../widgets/text/styled_text';
import { TitlePage } from './title_page';

export function LessonIntroduction({ lesson }: RouteProps['lessonIntroduction']) {
  const texts = useTexts();
  // Loads the lesson while the learner reads the introduction.
  useEffect(() => void loadLesson(lesson).catch(() => {}), [lesson]);
  return (
    <TitlePage
      lesson={lesson}
      startLabel={texts.pageLessonLesson}
      onStart={() => replaceRoute('lesson', { lesson })}
    >
      <StyledText>{lesson.introduction(texts)}</StyledText>
    </TitlePage>
  );
}
