/** What lessons are called and how they introduce themselves, where that is made of the name of what they teach. */

import type { AppLocalizations } from '../l10n/app_localizations';
import { nameOf } from '../l10n/name';
import type { TextKey } from '../l10n/text_key';

/** A text of the catalogue, or one that is put together. */
export type Wording = TextKey | ((texts: AppLocalizations) => string);

export interface LessonTitle {
  title: Wording;
  introduction: Wording;
}

export const aboutScale = (name: TextKey): LessonTitle => ({
  title: texts => texts.lessonScaleTitle(nameOf(name)),
  introduction: texts => texts.lessonScaleIntroduction(nameOf(name)),
});

/** A mode of the major scale, which begins on that degree of it. */
export const aboutMode = (name: TextKey, degree: number): LessonTitle => ({
  title: texts => texts.lessonScaleModeTitle(nameOf(name)),
  introduction: texts => texts.lessonScaleModeIntroduction(degree, nameOf(name)),
});

export const aboutArpeggios = (type: TextKey, longType = type): LessonTitle => ({
  title: texts => texts.lessonArpeggiosTitle(nameOf(type)),
  introduction: texts => texts.lessonArpeggiosIntro(nameOf(longType)),
});

/** Arpeggios of chords that are wider than an octave. */
export const aboutWideArpeggios = (type: TextKey): LessonTitle => ({
  ...aboutArpeggios(type),
  introduction: texts => texts.lessonArpeggiosIntroExt(nameOf(type)),
});
