/** What every lesson is called, and how it introduces itself. */

import type { AppLocalizations } from '../l10n/app_localizations';
import { nameOf } from '../l10n/name';
import type { TextKey } from '../l10n/text_key';
import type { LessonName } from './lesson';

type Wording = (texts: AppLocalizations) => string;

interface LessonWording {
  readonly title: Wording;
  readonly introduction: Wording;
}

const introduced = (key: TextKey): Pick<LessonWording, 'introduction'> => ({
  introduction: texts => texts[key],
});

const plain = (title: TextKey, introduction: TextKey): LessonWording => ({
  title: texts => texts[title],
  ...introduced(introduction),
});

const scale = (name: TextKey): LessonWording => ({
  title: texts => texts.lessonScaleTitle(nameOf(name)),
  introduction: texts => texts.lessonScaleIntroduction(nameOf(name)),
});

/** A mode of the major scale, which begins on that degree of it. */
const mode = (name: TextKey, degree: number): LessonWording => ({
  title: texts => texts.lessonScaleModeTitle(nameOf(name)),
  introduction: texts => texts.lessonScaleModeIntroduction(degree, nameOf(name)),
});

const arpeggios = (type: TextKey, longType = type): LessonWording => ({
  title: texts => texts.lessonArpeggiosTitle(nameOf(type)),
  introduction: texts => texts.lessonArpeggiosIntro(nameOf(longType)),
});

/** Arpeggios of chords that are wider than an octave. */
const wideArpeggios = (type: TextKey): LessonWording => ({
  ...arpeggios(type),
  introduction: texts => texts.lessonArpeggiosIntroExt(nameOf(type)),
});

// biome-ignore format: a table
export const lessonWordings: Readonly<Record<LessonName, LessonWording>> = {
  diagramBasics: plain('lessonDiagramBasicsTitle', 'lessonDiagramBasicsIntro'),
  noteNames: plain('lessonNoteNamesTitle', 'lessonNoteNamesIntro'),
  diagramAnnotations: plain('lessonDiagramAnnotationsTitle', 'lessonDiagramAnnotationsIntro'),
  standardTuning: plain('lessonStandardTuningTitle', 'lessonStandardTuningIntro'),
  basicOpenChords: plain('lessonBasicOpenChordsTitle', 'lessonBasicOpenChordsIntro'),
  scaleBasics: plain('lessonScaleBasicsTitle', 'lessonScaleBasicsIntroduction'),
  intervalBasics: plain('lessonIntervalBasicsTitle', 'lessonIntervalBasicsIntro'),
  fretboardNotes: plain('lessonFretboardNotesTitle', 'lessonFretboardNotesIntro'),
  basicBarreChords: plain('lessonBasicBarreChordsTitle', 'lessonBasicBarreChordsIntro'),
  basicArpeggios: plain('lessonBasicArpeggios', 'lessonBasicArpeggiosIntro'),
  commonIntervals: plain('lessonCommonIntervalsTitle', 'lessonCommonIntervalsIntro'),
  minorPentatonic: scale('enumPentatonicScaleMinorPentatonic'),
  suspendedChords: plain('lessonSuspendedChordsTitle', 'lessonSuspendedChordsIntro'),
  suspendedArpeggios: arpeggios('lessonArpeggiosSuspended'),
  perfectIntervals: plain('lessonPerfectIntervalsTitle', 'lessonPerfectIntervalsIntro'),
  majorPentatonic: scale('enumPentatonicScaleMajorPentatonic'),
  sixthChords: plain('lessonSixthChordsTitle', 'lessonSixthChordsIntro'),
  sixthArpeggios: arpeggios('lessonArpeggiosSixth'),
  majorIntervals: plain('lessonMajorIntervalsTitle', 'lessonMajorIntervalsIntro'),
  majorScale: scale('enumDiatonicScaleMajor'),
  basicSeventhChords: plain('lessonBasicSeventhChordsTitle', 'lessonBasicSeventhChordsIntro'),
  seventhArpeggios: { ...arpeggios('lessonArpeggiosSeventh'), ...introduced('lessonArpeggiosSeventhMainIntro') },
  minorIntervals: plain('lessonMinorIntervalsTitle', 'lessonMinorIntervalsIntro'),
  minorScale: scale('enumDiatonicScaleMinor'),
  shellVoicings: plain('lessonShellVoicingsTitle', 'lessonShellVoicingsIntro'),
  chordInversions: plain('lessonChordInversionsTitle', 'lessonChordInversionsIntro'),
  commonIntervalsInversions: plain('lessonCommonIntervalsInversionsTitle', 'lessonCommonIntervalsInversionsIntro'),
  basicTriads: plain('lessonBasicTriadsTitle', 'lessonBasicTriadsIntro'),
  bluesScale: scale('enumBluesScale'),
  diminishedAugmentedTriads: plain('lessonDiminishedAugmentedTriadsTitle', 'lessonDiminishedAugmentedTriadsIntro'),
  diminishedAugmentedArpeggios: arpeggios('lessonArpeggiosDiminishedAugmented'),
  perfectIntervalsInversions: plain('lessonPerfectIntervalsInversionsTitle', 'lessonPerfectIntervalsInversionsIntro'),
  modes: plain('lessonScaleModesTitle', 'lessonScaleModesIntro'),
  drop2Voicings: plain('lessonDrop2VoicingsTitle', 'lessonDrop2VoicingsIntro'),
  lydianMode: mode('enumDiatonicScaleLydian', 4),
  majorIntervalsInversions: plain('lessonMajorIntervalsInversionsTitle', 'lessonMajorIntervalsInversionsIntro'),
  drop3Voicings: plain('lessonDrop3VoicingsTitle', 'lessonDrop3VoicingsIntro'),
  mixolydianMode: mode('enumDiatonicScaleMixolydian', 5),
  drop2VoicingsBis: plain('lessonDrop2VoicingsBisTitle', 'lessonDrop2VoicingsBisIntro'),
  dorianMode: mode('enumDiatonicScaleDorian', 2),
  minorIntervalsInversions: plain('lessonMinorIntervalsInversionsTitle', 'lessonMinorIntervalsInversionsIntro'),
  drop3VoicingsBis: plain('lessonDrop3VoicingsBisTitle', 'lessonDrop3VoicingsBisIntro'),
  phrygianMode: mode('enumDiatonicScalePhrygian', 3),
  compoundIntervals: plain('lessonCompoundIntervalsTitle', 'lessonCompoundIntervalsIntro'),
  ninthChords: plain('lessonNinthChordsTitle', 'lessonNinthChordsIntro'),
  ninthArpeggios: wideArpeggios('lessonArpeggiosNinth'),
  locrianMode: mode('enumDiatonicScaleLocrian', 7),
  ninthChordsVariants: plain('lessonNinthChordsVariantsTitle', 'lessonNinthChordsVariantsIntro'),
  ninthArpeggiosVariants: { ...arpeggios('lessonArpeggiosNinthRelated'), ...introduced('lessonArpeggiosNinthRelatedIntro') },
  eleventhChords: plain('lessonEleventhChordsTitle', 'lessonEleventhChordsIntro'),
  eleventhArpeggios: wideArpeggios('lessonArpeggiosEleventh'),
  harmonicMinorScale: scale('enumHarmonicMinorScaleHarmonicMinor'),
  thirteenthChords: plain('lessonThirteenthChordsTitle', 'lessonThirteenthChordsIntro'),
  thirteenthArpeggios: wideArpeggios('lessonArpeggiosThirteenth'),
  phrygianDominantMode: { ...mode('enumHarmonicMinorScalePhrygianDominant', 5), ...introduced('lessonScalePhrygianDominantIntro') },
  diminishedAugmentedIntervals: plain('lessonDiminishedAugmentedIntervalsTitle', 'lessonDiminishedAugmentedIntervalsIntro'),
  diminishedChords: plain('lessonDiminishedChordsTitle', 'lessonDiminishedChordsIntro'),
  diminishedSeventhArpeggios: arpeggios('lessonArpeggiosDiminishedSeventh', 'lessonArpeggiosDiminishedSeventhLong'),
  melodicMinorScale: scale('enumMelodicMinorScaleMelodicMinor'),
  suspendedDominantChords: plain('lessonSuspendedDominantChordsTitle', 'lessonSuspendedDominantChordsIntro'),
  suspendedDominantArpeggios: arpeggios('lessonArpeggiosSuspendedDominant'),
  alteredScale: { ...scale('enumMelodicMinorScaleAltered'), ...introduced('lessonScaleAlteredIntro') },
  minorMajor7Chords: plain('lessonMinorMajor7ChordsTitle', 'lessonMinorMajor7ChordsIntro'),
  minorMajor7Arpeggios: arpeggios('lessonArpeggiosMinorMajorSeventh'),
  wholeToneScale: scale('enumWholeToneScale'),
  alteredDominantChords: plain('lessonAlteredDominantChordsTitle', 'lessonAlteredDominantChordsIntro'),
  alteredDominantArpeggios: { ...arpeggios('lessonArpeggiosAlteredDominant'), ...introduced('lessonArpeggiosAlteredDominantIntro') },
  diminishedScale: { ...scale('enumScaleTypeDiminished'), ...introduced('lessonScaleDiminishedIntroduction') },
};
