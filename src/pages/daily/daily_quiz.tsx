import { useTexts } from '../../l10n/use_texts';
import { PageBar } from '../../widgets/layout/page_bar';
import type { RouteProps } from '../../widgets/navigation/routes';

export const DailyQuiz = (_: RouteProps['dailyQuiz']) => <PageBar title={useTexts().dailyTitle} />;
