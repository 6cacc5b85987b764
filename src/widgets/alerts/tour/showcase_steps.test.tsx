import { isValidElement } from 'react';
import { expect, test } from 'vitest';
import { englishTexts } from '../../../l10n/texts';
import { Lesson } from '../../../lessons/lesson';
import { learnShowcaseKeys, ShowcaseSteps } from './showcase_steps';

test('in fast learner mode, the guided tour explains the summary of a lesson but not the full lesson', () => {
  const names = (fastLearner: boolean) => learnShowcaseKeys(fastLearner).map(step => step.name);
  expect(names(false)).toContain('lesson');
  expect(names(true)).toEqual(names(false).filter(name => name !== 'lesson'));
  expect(ShowcaseSteps.lessonExpandKey(true).name).toBe('recap');
  const recap = ShowcaseSteps.lessonRecap(englishTexts, Lesson.noteNames, true, 'button');
  expect(isValidElement<{ title: string }>(recap) && recap.props.title).toBe('Summary');
});

test('the guided tour explains the card of the "Note names" lesson, and no other lesson card', () => {
  expect(ShowcaseSteps.lessonRow(englishTexts, Lesson.modes, 'card')).toBe('card');
  expect(ShowcaseSteps.lessonRow(englishTexts, Lesson.noteNames, 'card')).not.toBe('card');
});
