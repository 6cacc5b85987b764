/** Functions that create the chapters which arpeggio lessons have in common. */

import {
  arpeggioFormula,
  arpeggioOctaves,
  arpeggioPositions,
  nestedTones,
} from '../../blocks/arpeggio_blocks';
import { live } from '../../blocks/block';
import { keySlider } from '../../blocks/control_blocks';
import { chordFormulas } from '../../blocks/formula_blocks';
import { arpeggioDrones } from '../../blocks/sound_blocks';
import { gap, p, type Text } from '../../blocks/text_blocks';
import type { LessonTexts } from '../../l10n/lesson_texts';
import { nameOf } from '../../l10n/name';
import type { FormatterKey, TextKey } from '../../l10n/text_key';
import type { SubChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { allToggles, chapter, type LessonChapter } from '../lesson_content';

/** Texts of a chapter. `intro` replaces the default introduction. */
interface Paragraphs {
  intro?: Text | undefined;
  introBonus?: Text | undefined;
  after?: Text | undefined;
}

/** Additional texts for the chapters about one arpeggio. */
export interface ArpeggioChapterComments {
  /** Texts of the chapter about the smaller arpeggios within an arpeggio. By default, there is no such chapter. */
  decomposition?: Pick<Paragraphs, 'intro' | 'after'>;
  afterOneOctave?: Text;
  afterTwoOctaves?: Text;
  afterCAGED?: Text;
}

/** Returns all chapters about an arpeggio. Arpeggios wider than an octave have no chapter about one-octave shapes. */
export const arpeggioChapters = (
  type: SubChordType,
  { decomposition, afterOneOctave, afterTwoOctaves, afterCAGED }: ArpeggioChapterComments = {},
): LessonChapter[] => [
  ...(decomposition ? [arpeggioChapterDecomposition(type, decomposition)] : []),
  ...(type.isExtended ? [] : [arpeggioChapterOctave(type, 1, { after: afterOneOctave })]),
  arpeggioChapterOctave(type, 2, { after: afterTwoOctaves }),
  arpeggioChapterCAGED(type, { after: afterCAGED }),
];

/** Chapter with the formulas of several arpeggios, and buttons that play them. */
export const arpeggioChapterFormulas = (
  types: readonly SubChordType[],
  text: Text,
  {
    introBonus,
    after,
    title = texts => texts.pageLessonFormulas,
    vibes = true,
  }: Omit<Paragraphs, 'intro'> & { title?: Text; vibes?: boolean } = {},
): LessonChapter =>
  chapter(
    'formulas',
    title,
    ['rootHighlight'],
    p(text),
    ...paragraph(introBonus),
    chordFormulas(types, { isArpeggio: true, hint: DiagramHint.intervals }),
    ...(vibes ? [p(texts => texts.lessonArpeggioVibeCheckButton), arpeggioDrones(types), gap()] : []),
    ...paragraph(after),
  );

/** Introduction to a chapter about formulas: "As a reminder, here are the formulas for the ninth chords…" */
export const formulasReminder =
  (family: TextKey): Text =>
  texts =>
    texts.lessonArpeggiosFormulas(nameOf(family));

/** Chapter that splits an arpeggio into the smaller arpeggios that it contains. */
const arpeggioChapterDecomposition = (
  type: SubChordType,
  { intro = withName(type, 'lessonArpeggioDecompositionIntro'), after }: Omit<Paragraphs, 'introBonus'> = {},
): LessonChapter =>
  chapter(
    `${type.ext}_decomposition`,
    texts => texts.lessonArpeggioDecomposition(type),
    [],
    p(intro),
    gap(),
    ...[0, ...nestedTones(type)].map(tone => arpeggioFormula(type, tone)),
    keySlider(),
    ...(after ? [gap(), p(after)] : []),
  );

export const arpeggioChapterOctave = (
  type: SubChordType,
  octaves: 1 | 2,
  { intro, introBonus, after }: Paragraphs = {},
): LessonChapter => {
  const usualIntro = type.isExtended ? 'lessonArpeggioTwoOctavesIntroExt' : 'lessonArpeggioTwoOctavesIntro';
  return chapter(
    type.ext + (octaves === 1 ? '_one_octave' : '_two_octave'),
    withName(type, octaves === 1 ? 'lessonArpeggioOneOctave' : 'lessonArpeggioTwoOctaves'),
    allToggles,
    p(intro ?? withName(type, octaves === 1 ? 'lessonArpeggioOneOctaveIntro' : usualIntro)),
    ...paragraph(introBonus),
    live(({ key }) => [arpeggioOctaves(type, key, octaves)]),
    ...paragraph(after),
  );
};

export const arpeggioChapterCAGED = (
  type: SubChordType,
  { intro = withName(type, 'lessonArpeggioCAGEDIntro'), after }: Omit<Paragraphs, 'introBonus'> = {},
): LessonChapter =>
  chapter(
    `${type.ext}_caged`,
    withName(type, 'lessonArpeggioCAGED'),
    allToggles,
    p(intro),
    live(({ key }) => [arpeggioPositions(type, key)]),
    ...paragraph(after),
  );

const paragraph = (text?: Text) => (text === undefined ? [] : [p(text)]);

/** Inserts the name of an arpeggio into a text. */
const withName =
  (type: SubChordType, key: FormatterKey<LessonTexts>): Text =>
  texts =>
    texts[key](type);
