/*
 * Condenses a lesson's progress into signs without any tap action: chapters and recap in one row,
 * and one sign per quiz type in a second row if the lesson has quizzes. Each sign is keyed by the
 * value it shows, so a changed value makes React mount a new sign, and GrowFadeSwitcher gets a new
 * child instead of an updated one. Fast learners see no chapter sign, and their recap sign has a
 * text.
 */
import LightbulbRounded from '@mui/icons-material/LightbulbRounded';
import SchoolRounded from '@mui/icons-material/SchoolRounded';
import { useTexts } from '../../l10n/use_texts';
import { PASSING_SCORE } from '../../lessons/lesson_entry';
import { GrowFadeSwitcher } from '../../widgets/animation/grow_fade_switcher';
import { QuizTypeIcon } from '../../widgets/icons/quiz_type_icon';
import { quizNameAndScore } from '../quizzes/quiz_name';
import { type LessonPartsProps, recapName, recapState } from './lesson_parts';
import styles from './lesson_parts.module.css';
import { PartSign } from './part_sign';

/** Small icons on the closed card of a lesson. They show the progress in its chapters, recap and quizzes. */
export function LessonSigns(props: LessonPartsProps) {
  const { lesson, status, doneChapters, fastLearner } = props;
  const texts = useTexts();
  // Serves as key, text and state. [true, false, true] gives 2 of 3, so the state is false.
  const done = doneChapters.filter(Boolean).length;
  // Undefined and false both give the label for an unread recap, but PartSign draws only undefined
  // as faint. The string key keeps the two apart.
  const recap = recapState(props);
  return (
    <div className={styles.parts}>
      <div className={styles.row}>
        {!fastLearner && (
          <GrowFadeSwitcher>
            <PartSign
              key={done}
              icon={<SchoolRounded />}
              state={done === doneChapters.length}
              text={texts.pageLessonDoneChapters(done, doneChapters.length)}
            />
          </GrowFadeSwitcher>
        )}
        <GrowFadeSwitcher>
          <PartSign
            key={`${recap}`}
            icon={<LightbulbRounded />}
            state={recap}
            label={recapName(!!recap, fastLearner, texts)}
            text={fastLearner && texts.pageLessonSummary}
          />
        </GrowFadeSwitcher>
      </div>
      {lesson.hasQuiz && (
        <div className={styles.row}>
          {lesson.quizTypes.map(quizType => {
            // A score of 0 is a real result and appears as "0", because `??` replaces only null
            // and undefined. Without a score, the text is "-" and the state stays undefined.
            const score = status?.quizScore(quizType);
            return (
              <GrowFadeSwitcher key={quizType.index}>
                <PartSign
                  key={score}
                  icon={<QuizTypeIcon quizType={quizType} />}
                  state={score === undefined ? undefined : score >= PASSING_SCORE}
                  text={`${score ?? '-'}`}
                  label={quizNameAndScore(quizType, score, texts)}
                  highlight={score === 100}
                />
              </GrowFadeSwitcher>
            );
          })}
        </div>
      )}
    </div>
  );
}
