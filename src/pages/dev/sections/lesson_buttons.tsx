/*
 * Renders the buttons that start a lesson, its recap and its quizzes, once for each stage of
 * progress in a fixed table. Each entry is turned into the props the buttons take: chapter flags,
 * recap state, scores and whether the quizzes are unlocked. One switch expands or collapses the
 * buttons of all stages together. A last row shows the icon variants, which do not follow the
 * switch.
 */
import Switch from '@mui/material/Switch';
import { useState } from 'react';
import { Lesson } from '../../../lessons/lesson';
import { QuizType } from '../../../quizzes/quiz_type';
import { LaunchLessonButton } from '../../../widgets/buttons/launch_lesson_button';
import { LaunchQuizButton } from '../../../widgets/buttons/launch_quiz_button';
import { LaunchRecapButton } from '../../../widgets/buttons/launch_recap_button';
import { ConstrainedWidget } from '../../../widgets/layout/constrained';
import { ConstraintSize } from '../../../widgets/layout/constraint_size';
import { GroupCard } from '../../../widgets/layout/group_card';
import { Exhibit } from '../exhibit';
import styles from './animation.module.css';

const lesson = Lesson.noteNames;
/**
 * The table's read counts are measured against this length, so a sixth chapter would turn the
 * stages with 5 read into unfinished ones.
 */
const chapters = [1, 2, 3, 4, 5];
/**
 * Scores match quiz types by position, and a quiz without an entry gets an undefined score. Only
 * the last entry sets fastLearner; for the others it is undefined and counts as false. Names serve
 * as React keys and must stay distinct.
 */
const states = [
  { name: 'Just begun', read: 2, recapDone: false, scores: [] },
  { name: 'All read', read: 5, recapDone: true, scores: [] },
  { name: 'Quizzes done', read: 5, recapDone: true, scores: [29, 30, 100] },
  { name: 'Fast learner, one quiz', read: 0, recapDone: false, scores: [], fastLearner: true },
];

export default function LessonButtonsSection() {
  const [expanded, setExpanded] = useState(true);
  return (
    <ConstrainedWidget size={ConstraintSize.small} horizontalPadding={16}>
      <Switch checked={expanded} onChange={(_, checked) => setExpanded(checked)} />
      {states.map(({ name, read, recapDone, scores, fastLearner }) => {
        // A fast learner gets the audio quiz alone, and the recap button receives the same list,
        // so both agree on which quizzes exist.
        const quizTypes = fastLearner ? [QuizType.audio] : QuizType.values;
        // With 2 of 5 read this is false and the chapter flags are true, true, false, false,
        // false. With 5 of 5 it is true.
        const chaptersDone = read === chapters.length;
        // Quizzes unlock only when both the chapters and the recap are done. "All read" passes;
        // the fast learner entry, with nothing read and no recap, stays locked. That entry also
        // has no lesson button, so its recap takes the whole width. Elsewhere the lesson button
        // takes the spare width while expanded, and the quiz buttons share their row equally.
        return (
          <Exhibit key={name} name={name}>
            <GroupCard padded>
              <div style={{ display: 'flex', gap: 8, alignItems: 'start' }}>
                {!fastLearner && (
                  <div style={{ flex: expanded ? 1 : undefined }}>
                    <LaunchLessonButton
                      lesson={lesson}
                      chapters={chapters}
                      doneChapters={chapters.map((_, i) => i < read)}
                      expanded={expanded}
                    />
                  </div>
                )}
                <div style={{ flex: fastLearner ? 1 : undefined }}>
                  <LaunchRecapButton
                    lesson={lesson}
                    quizTypes={quizTypes}
                    recapDone={recapDone}
                    chaptersDone={chaptersDone}
                    fastLearner={fastLearner}
                    expanded={expanded}
                  />
                </div>
              </div>
              <div style={{ display: 'flex', gap: 8 }}>
                {quizTypes.map((quizType, i) => (
                  <div key={quizType.index} style={{ flex: expanded ? 1 : undefined }}>
                    <LaunchQuizButton
                      lesson={lesson}
                      quizType={quizType}
                      quizTypes={quizTypes}
                      score={scores[i]}
                      unlocked={chaptersDone && recapDone}
                      expanded={expanded}
                    />
                  </div>
                ))}
              </div>
            </GroupCard>
          </Exhibit>
        );
      })}
      <Exhibit name="Icons: lesson, recap, recap from a quiz, quiz, restart">
        <div className={styles.row}>
          <LaunchLessonButton lesson={lesson} chapters={chapters} doneChapters={[]} iconOnly />
          <LaunchRecapButton lesson={lesson} recapDone={false} chaptersDone iconOnly />
          <LaunchRecapButton lesson={lesson} recapDone={false} chaptersDone fromQuiz />
          <LaunchQuizButton lesson={lesson} quizType={QuizType.audio} iconOnly />
          <LaunchQuizButton lesson={lesson} quizType={QuizType.audio} iconOnly restart />
        </div>
      </Exhibit>
    </ConstrainedWidget>
  );
}
