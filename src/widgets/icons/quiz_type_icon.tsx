import HearingRounded from '@mui/icons-material/HearingRounded';
import PsychologyRounded from '@mui/icons-material/PsychologyRounded';
import VisibilityRounded from '@mui/icons-material/VisibilityRounded';
import type { SvgIconProps } from '@mui/material/SvgIcon';
import { QuizType } from '../../quizzes/quiz_type';

const icons = new Map([
  [QuizType.theory, PsychologyRounded],
  [QuizType.visual, VisibilityRounded],
  [QuizType.audio, HearingRounded],
]);

export function QuizTypeIcon({ quizType, ...props }: SvgIconProps & { quizType: QuizType }) {
  const Icon = icons.get(quizType);
  return Icon && <Icon {...props} />;
}
