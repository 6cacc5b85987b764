import { isValidElement } from 'react';
import { expect, test } from 'vitest';
import { englishTexts } from '../../../l10n/texts';
import { Lesson } from '../../../lessons/lesson';
import { learnShowcaseKeys, ShowcaseSteps } from './showcase_steps';

test('for fast learners, the guided tour of the learn page explains the summary instead of the lesson', () => {
  const names = (fastLearner: boolean) => learnShowcaseKeys(fastLearner).map(step => step.name);
  expect(names(false)).toContain('lesson');
  expect(names(true)).toEqual(names(false).filter(name => name !== 'lesson'));
  expect(ShowcaseSteps.lessonExpandKey(true).name).toBe('recap');
  const recap = ShowcaseSteps.lessonRecap(englishTexts, Lesson.noteNames, true, 'button');
  expect(isValidElement<{ title: string }>(recap) && recap.props.title).toBe('Summary');
});

test('the guided tour of the learn page only explains the card of the "Note names" lesson', () => {
  expect(ShowcaseSteps.lessonRow(englishTexts, Lesson.modes, 'card')).toBe('card');
  expect(ShowcaseSteps.lessonRow(englishTexts, Lesson.noteNames, 'card')).not.toBe('card');
});
