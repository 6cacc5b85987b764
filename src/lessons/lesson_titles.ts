/** Titles and introductions that contain the name of the scale, mode or arpeggio type that a lesson teaches. */

import type { AppLocalizations } from '../l10n/app_localizations';
import { nameOf } from '../l10n/name';
import type { TextKey } from '../l10n/text_key';

/** Key of a translated text, or a function that builds the text from several translated texts. */
export type Wording = TextKey | ((texts: AppLocalizations) => string);

export interface LessonTitle {
  title: Wording;
  introduction: Wording;
}

export const aboutScale = (name: TextKey): LessonTitle => ({
  title: texts => texts.lessonScaleTitle(nameOf(name)),
  introduction: texts => texts.lessonScaleIntroduction(nameOf(name)),
});

/** Title and introduction of a lesson about a mode, such as the Dorian mode on degree 2 of the major scale. */
export const aboutMode = (name: TextKey, degree: number): LessonTitle => ({
  title: texts => texts.lessonScaleModeTitle(nameOf(name)),
  introduction: texts => texts.lessonScaleModeIntroduction(degree, nameOf(name)),
});

export const aboutArpeggios = (type: TextKey, longType = type): LessonTitle => ({
  title: texts => texts.lessonArpeggiosTitle(nameOf(type)),
  introduction: texts => texts.lessonArpeggiosIntro(nameOf(longType)),
});

/** Title and introduction of a lesson about arpeggios that span more than an octave, such as ninth arpeggios. */
export const aboutWideArpeggios = (type: TextKey): LessonTitle => ({
  ...aboutArpeggios(type),
  introduction: texts => texts.lessonArpeggiosIntroExt(nameOf(type)),
});
