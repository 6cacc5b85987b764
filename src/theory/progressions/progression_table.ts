/** Progressions of the library, in the notation of progression_notation.ts. */

import type { TextKey } from '../../l10n/text_key';
import { ChordProgressionVariant } from './chord_progression_variant';
import { ProgressionBaseScale } from './progression_base_scale';
import { ProgressionCategory } from './progression_category';
import { ProgressionGenre } from './progression_genre';
import { readProgression } from './progression_notation';

/**
 * Short names for the rows below; they must be defined before the table, which reads them while
 * the module loads. The scale labels an entry but does not alter its numerals, which count
 * semitones from the tonic whatever the scale is. Minor entries therefore write their flats out:
 * in "i7 iiø7 ♭IIIM7", ♭III lies three semitones above the tonic, which is C in the key of A,
 * while a bare III would be C♯. Changing the scale of a row changes its title, not its chords. Two
 * rows can share a name key, as the suspended cadences in major and minor do.
 */
const { major, minor, dorian, phrygian, lydian, mixolydian } = ProgressionBaseScale;
/**
 * Rows of the same genre stand together in the table, in the order of these names, so a new row
 * belongs next to the others of its genre. The genre is also what separates entries that are
 * otherwise named alike: the descending bassline in minor occurs once under popRock and once under
 * jazz, with the same name key and scale and thus the same title. A title alone does not identify
 * an entry, and a search by title that stops at the first match finds the popRock one. The chords
 * are read the same way in every genre.
 */
const { generic, popRock, classical, blues, jazz, funk } = ProgressionGenre;
/**
 * The category is chosen per row and cuts across genres: cadence marks short formulas in both the
 * generic and the jazz rows, and tune marks single pieces in the classical and blues rows, each
 * with one progression. Rows of different categories are mixed within a genre, so the order of the
 * table does not group them. Here "progression" is a category constant, not a list of chords; the
 * chords are the strings in the last argument of each row. Category has no influence on the title
 * or on how these strings are read.
 */
const { progression, cadence, theory, tune } = ProgressionCategory;

/** Entries of the progression library, in the order of the list. */
export const ChordProgressions: readonly ChordProgressionVariant[] = [
  entry('progressionMajorScaleHarmonization', major, generic, theory, ['IM7 ii7 iii7 IVM7 V7 vi7 viiø7']),
  entry('progressionMinorScaleHarmonization', minor, generic, theory, ['i7 iiø7 ♭IIIM7 iv7 v7 ♭VIM7 ♭VII7']),
  entry('progressionPerfectCadence', major, generic, cadence, ['V(7) I']),
  entry('progressionHalfCadences', major, generic, cadence, [
    'I V(7)',
    'ii V(7)',
    'IV V(7)',
    'vi V(7)',
    'I/1 V(7)',
    'I/2 V(7)',
    '♭VI V(7)',
  ]),
  entry('progressionPlagualCadence', major, generic, cadence, ['IV I']),
  entry('progressionDeceptiveCadence', major, generic, cadence, ['V(7) vi']),
  entry('progressionBackdoorCadence', major, generic, cadence, ['♭VII(7) I']),
  entry('progressionSuspendedCadences', major, generic, cadence, ['Isus4 I', 'Isus2 I']),
  entry('progressionSuspendedCadences', minor, generic, cadence, ['Isus4 i', 'Isus2 i']),
  entry('progressionPicardyCadence', minor, generic, cadence, ['i v I', 'i iv I']),
  entry('progressionAndalusianCadence', phrygian, generic, progression, ['iv ♭III(7) ♭II I']),
  entry('progressionSaddestCadence', major, generic, cadence, ['IV iv I']),
  entry('progressionSecondaryDominants', major, generic, theory, [
    'I I7 IV',
    'ii II7 V(7)',
    'vi VI7 ii',
    'iii III7 vi',
    'viio VII7 iii',
  ]),
  entry('progressionCircleProgression', major, generic, theory, [
    'IM7 vi7 ii7 V7',
    'IM7 IVM7 viiø7 iii7 vi7 ii7 V7 IM7',
  ]),
  entry('progressionCircleProgression', minor, generic, theory, [
    'i7 ♭VIM7 iiø7 v7',
    'i7 iv7 ♭VII7 ♭IIIM7 ♭VIM7 iiø7 v7 i7',
  ]),
  entry('progressionBasic', major, popRock, progression, [
    'I IV',
    'I V(7)',
    'I IV V(7)',
    'I IV V(7) IV',
    'I V(7) IV V(7)',
  ]),
  entry('progressionThe4Chords', major, popRock, progression, [
    'I V(7) vi IV',
    'I vi IV V(7)',
    'I IV vi V(7)',
    'IV I vi V(7)',
    'vi IV I V(7)',
  ]),
  entry('progressionThe4ChordsVariations', major, popRock, progression, [
    'I iii IV V(7)',
    'I vi ii V(7)',
    'I IV ii V(7)',
  ]),
  entry('progressionThe4Chords', minor, popRock, progression, ['i ♭VI ♭III ♭VII(7)']),
  entry('progressionClassicRock', mixolydian, popRock, progression, [
    'I(7) ♭VII IV',
    'I(7) V(7) ♭VII IV',
    'I(7) IV ♭VII IV',
    'I(7) iii ♭VII ii',
  ]),
  entry('progressionLydianPop', lydian, popRock, progression, ['I II(7) IV']),
  entry('progressionAscendingBassline', major, popRock, progression, [
    'I ii',
    'I ii iii',
    'I ii iii IV',
    'I ii I/1 IV',
  ]),
  entry('progressionAscendingBassline', minor, popRock, progression, ['i ♭VI ♭VII(7) V(7)/1']),
  entry('progressionDescendingBassline', major, popRock, progression, [
    'I IM7/3 vi7 I/2',
    'I V(7)/1 vi V(7)',
    'I iii/2 vi IV',
  ]),
  entry('progressionDescendingBassline', minor, popRock, progression, [
    'i ♭VII(7) ♭VI',
    'i ♭VII(7) ♭VI v',
    'i ♭VII(7) ♭VI V(7)',
    'i iM7/3 ♭III/2 IV/1',
    'i i7/3 ♭VI',
    'i i7/3 i6/3 ♭VIM7',
  ]),
  entry('progressionJapanesePop', major, popRock, progression, [
    'IV V(7) iii vi',
    'IVM7 V7 iii7 vi7',
    'IVM7 V7 IM7 vi7',
    'ii7 V7 iii7 vi7',
    'IV V(7) iii vi ii V(7) I',
    'IVM7 V7 iii7 vi7 ii7 V7 IM7',
  ]),
  entry('progressionJapanesePop', minor, popRock, progression, [
    '♭VI ♭VII(7) v i',
    '♭VIM7 ♭VII7 v7 i7',
    'iv7 v7 ♭IIIM7 ♭VIM7',
  ]),
  entry('progressionLaFolia', minor, classical, progression, [
    'i V7 i ♭VII(7) ♭III ♭VII(7) i V7 i V7 i ♭VII(7) ♭III ♭VII(7) [i V7] i',
  ]),
  entry('progressionBergamesca', major, classical, progression, [
    'I IV V(7) I I IV V(7) I I IV V(7) I I IV V(7) I',
  ]),
  entry('progressionPassamezoAntico', minor, classical, progression, [
    'i ♭VII(7) i V(7) ♭III ♭VII(7) [i V(7)] i',
  ]),
  entry('progressionPassamezoRomanesca', minor, classical, progression, [
    '♭III ♭VII(7) i V(7) ♭III ♭VII(7) [i V(7)] i',
  ]),
  entry('progressionPassamezoModerno', major, classical, progression, [
    'I IV I V(7) I IV [I V(7)] I',
    'I [IV I] I V(7) I [IV I] [I V(7)] I',
  ]),
  entry('progressionCanon', major, classical, tune, ['I V(7) vi iii IV I IV V(7)']),
  entry('progressionMoonlightSonata', minor, classical, tune, [
    'i i i7/3 i7/3 ♭VI ♭II/1 [V7 i/2] [Vsus4 V7] i i V7/1 V7/1 i iv ♭III/2 ♭VII7 ♭III ♭III',
  ]),
  entry('progressionSymphonyNo5', minor, classical, tune, [
    'i i V(7)/1 V(7)/1 [i V(7)/1] [i V(7)/1] [i ♭VI7] V(7)',
  ]),
  entry('progressionFuneralMarch', minor, classical, tune, ['i ♭VI/2 i ♭VI/2 Isus2 ♭VI/2 i ♭VI/2']),
  entry('progressionGymnopedieNo1', major, classical, tune, [
    'IVM7 IM7 IVM7 IM7 IVM7 IM7 IVM7 IM7 IVM7 IM7 IVM7 IM7 iii vi ii ii7',
  ]),
  entry('progressionWaltzOfTheFlowers', major, classical, tune, [
    'I iii7/1 ii7 V7 IV/1 V13 IM9 I/2 I iii7/1 ii7 V7 iv/1 IV+/1 ♭VII(7) V7/1',
  ]),
  entry('progression8BarBlues', major, blues, progression, [
    'I(7) I(7) IV(7) IV(7) I(7) V(7) I(7) I(7)',
    'I(7) I(7) I(7) I(7) IV(7) V(7) I(7) V(7)',
    'I(7) I(7) I(7) I(7) IV(7) IV(7) V(7) V(7)',
    'I(7) V(7) IV(7) V(7) I(7) V(7) I(7) V(7)',
    'I(7) V(7) IV(7) IV(7) I(7) V(7) I(7) V(7)',
    'I(7) V(7) IV(7) IV(7) I(7) [V(7) IV(7)] I(7) V(7)',
    'I(7) I(7) IV(7) IV(7) I(7) V(7) [I(7) IV(7)] [I(7) V(7)]',
  ]),
  entry('progression12BarBlues', major, blues, progression, [
    'I(7) I(7) I(7) I(7) IV(7) IV(7) I(7) I(7) V(7) V(7) I(7) I(7)',
    'I(7) I(7) I(7) I(7) IV(7) IV(7) I(7) I(7) V(7) IV(7) I(7) I(7)',
    'I(7) I(7) I(7) I(7) IV(7) IV(7) I(7) I(7) V(7) IV(7) I(7) V(7)',
    'I(7) IV(7) I(7) I(7) IV(7) IV(7) I(7) I(7) V(7) IV(7) I(7) V(7)',
  ]),
  entry('progression12BarBlues', minor, blues, progression, ['i7 i7 i7 i7 iv7 iv7 i7 i7 ♭VI7 V7 i7 i7']),
  entry('progression16BarBlues', major, blues, progression, [
    'I(7) I(7) I(7) I(7) I(7) I(7) I(7) I(7) IV(7) IV(7) I(7) I(7) V(7) IV(7) I(7) V(7)',
    'I(7) I(7) I(7) I(7) IV(7) IV(7) I(7) I(7) V(7) V(7) IV(7) IV(7) I(7) I(7) I(7) I(7)',
    'I(7) I(7) I(7) I(7) IV(7) IV(7) I(7) I(7) V(7) IV(7) V(7) V(7) V(7) IV(7) I(7) I(7)',
  ]),
  entry('progressionRagtime', major, blues, progression, ['I VI7 II7 V7', 'I III7 VI7 II7 V7']),
  entry('progressionAintNobodysBusiness', major, blues, tune, ['I7 III7 IV7 iv7 I7 VI7 II7 V7 I7 IV7 I7 V7']),
  entry('progressionTroubleInMind', major, blues, tune, [
    'I(7) V7 I7 [IV(7) ♯ivo] I(7) [ii7 V7] [I(7) I7] [ii7 V7]',
  ]),
  entry('progressionHowLongHowLongBlues', major, blues, tune, ['I(7) I7 IV(7) IV7 I(7) V7 [I(7) V7] I']),
  entry('progressionNobodyKnowsYou', major, blues, tune, [
    '[I(7) III7] VI7 [ii VI7] ii [IV7 ♯ivo7] [I(7) VI7] II7 V7',
  ]),
  entry('progressionBabyPleaseDontGo', major, blues, tune, ['I(7) I(7) I(7) I(7) I(7) I(7) I(7) IV7']),
  entry('progressionCrossRoadsBlues', major, blues, tune, [
    'I(7) I(7) I(7) I(7) IV7 IV7 I(7) I(7) V(7) IV(7) I(7) V(7)',
  ]),
  entry('progressionKeyToTheHighway', major, blues, tune, [
    'I(7) V7 IV(7) IV(7) I(7) V7 [I(7) IV(7)] [I(7) V7]',
  ]),
  entry('progressionWorriedLifeBlues', major, blues, tune, [
    'I(7) I(7) IV(7) IV(7) I(7) V(7) [I(7) IV(7)] [I(7) V(7)]',
  ]),
  entry('progressionTheThrillIsGone', minor, blues, tune, ['i i i i iv iv i i ♭VI(7) V7 i i']),
  entry('progressionJazzTurnaround', major, jazz, cadence, [
    'ii7 V7 IM7',
    'ii7 ♭II7 IM7',
    'ii7 ♭iio7 IM7',
    'ii7 ♭III+ IM7',
  ]),
  entry('progressionJazzTurnaround', minor, jazz, cadence, ['iiø7 v7 i7', 'iiø7 V7 i7']),
  entry('progressionLongerJazzTurnaround', major, jazz, cadence, [
    'vi7 ii7 V7 IM7',
    'iii7 vi7 ii7 V7 IM7',
    'III7 VI7 II7 V7 IM7',
  ]),
  entry('progressionLongerJazzTurnaround', minor, jazz, cadence, [
    'viø7 iiø7 V7 i7',
    'iiiø7 viø7 iiø7 V7 i7',
  ]),
  entry('progressionBackdoorTurnaround', major, jazz, cadence, [
    'iv7 ♭VII7 IM7',
    'ii7 ♭VII7 IM7',
    '♭VIM7 ♭VII7 IM7',
    'IVM7 iv7 ♭VII7 IM7',
  ]),
  entry('progressionTaddDameronTurnaround', major, jazz, cadence, [
    '♭III7 ♭VI7 ♭II7 IM7',
    '♭IIIM7 ♭VIM7 ♭IIM7 IM7',
  ]),
  entry('progressionDescendingTurnarounds', major, jazz, cadence, [
    'IM7 IM7 i7 IV7 ♭VIIM7 ♭VIIM7 ♭vii7 ♭III7 ♭VIM7 ♭VIM7 ♭vi7 ♭II7',
  ]),
  entry('progressionMontgomeryWardBridge', major, jazz, cadence, [
    'I7 IV7 ii7 V7',
    'v7 I7 IV IV vi7 II7 ii7 V7',
    'v7 I7 IV IV II7 II7 V7 V+',
  ]),
  entry('progressionDiminishedPassingChords', major, jazz, progression, [
    'IM7 ♭iio7 ii7',
    'IM7 ♭iio7 ii7 ♭iiio7 iii7',
  ]),
  entry('progressionTonicToSubdominant', major, jazz, cadence, ['IM7 I7 IVM7', 'IM7 v7 I7 IVM7']),
  entry('progressionSaddestCadenceButItsJazz', major, jazz, cadence, ['IVM7 iv7']),
  entry('progressionTritoneSubstitutions', major, jazz, cadence, [
    'V7 ♭II7',
    'II7 ♭VI7',
    'VI7 ♭III7',
    'III7 ♭VII7',
  ]),
  entry('progressionDescendingBassline', minor, jazz, progression, ['i iM7/3 i7/3 i6/3', 'i7 i7/3 ♭VI7 V7']),
  entry('progressionAscendingInnerVoice', major, jazz, progression, [
    'I I+',
    'I I+ I6',
    'I I+ I6 I7',
    'I I+ I6 I+',
    'I I+ I6 ♭iio7',
  ]),
  entry('progressionDescendingInnerVoice', minor, jazz, progression, [
    'i iM7 i7',
    'i iM7 i7 i6',
    'i iM7 i7 IV',
    'iadd9 iM9 i9 i69',
  ]),
  entry('progressionJazzBlues', major, jazz, progression, [
    'I7 IV7 I7 I7 IV7 IV7 I7 [iii7 VI7] ii7 V7 [I7 VI7] [ii7 V7]',
  ]),
  entry('progressionBebopBlues', major, jazz, progression, [
    'I7 IV7 I7 [V7 I7] IV7 ♯ivo7 I7 VI7♭9 ii7 V7 [I7 VI7♭9] [ii7 V7]',
    'I7 IV7 I7 [v7 I7] IV7 [♯iv7 VII7] [I7 VII7] [♭VII7 VI7♭9] ii7 [V7 iv7] [iii7 VI7] [ii7 V7]',
  ]),
  entry('progressionBirdBlues', major, jazz, progression, [
    'IM7 [viiø7 III7] [vi7 II7] [v7 I7] IV7 [iv7 ♭VII7] [iii7 VI7] [♭iii7 ♭VI7] ii7 V7 [IM7 VI7] [ii7 V7]',
  ]),
  entry('progressionStompProgression', major, jazz, progression, ['I VI7 ii ii [IV VII] [I VI7] [ii7 V7] I']),
  entry('progressionGypsyJazz', major, jazz, progression, ['I69 vi6 ii6 V7', 'I6 vi6 ii6 V9']),
  entry('progressionGypsyJazz', minor, jazz, progression, [
    'i6 ii6',
    'i6 IV9',
    'i6 ii6 i6 ii6 iii6 iii6 ♭iii6 ii6',
    'i6 IV9 i6 i6 V9 IV9 i6 V9',
    'I(7) I(7) I(7) I(7) IV(7) V(7) I(7) V(7)',
    'i6 i6 iv6 i6 V7 V7 i6 i6 iv6 iv6 i6 i6 V7 V7 i6 i6',
  ]),
  entry('progressionRythmChangesASection', major, jazz, progression, [
    '[IM7 vi7] [ii7 V7] [IM7 vi7] [ii7 V7] [IM7 I7] [IV iv7] [IM7 V7] IM7',
    '[IM7 VI7alt] [ii7 V7] [IM7 VI7alt] [ii7 V7] [IM7 I7] [IV iv7] [iii7 VI7alt] [ii7 V7]',
    '[IM7 VI7] [ii7 V7] [iii7 VI7] [ii7 V7] [v7 I7] [IVM7 iv7] [ii7 V7] IM7',
  ]),
  entry('progressionRythmChangesBSection', major, jazz, progression, [
    'III7 III7 VI7 VI7 II7 II7 V7 V7',
    'III7 III7 ♭III7 ♭III7 II7 II7 ♭II7 ♭II7',
    '♭VII7 ♭VII7 VI7 VI7 ♭VI7 ♭VI7 V7 V7',
    '♭VII7 ♭VII7 ♭III7 ♭III7 ♭VI7 ♭VI7 ♭II7 ♭II7',
    'vii7 III7 iii7 VI7 vi7 II7 ii7 V7',
  ]),
  entry('progressionMajorFunk', major, funk, progression, ['IM7 IM7 IVM7 IVM7 IM7 IVM7 IM7 V7']),
  entry('progressionMinorFunk', minor, funk, progression, [
    'i7 i7 i7 i7',
    'i7 i7 i7 i9',
    'i7 i7 iv7 V7',
    '♭VIM7 v7 iv7 v7 i7 i7',
    'i7 i7 I7♭9 I7♭9',
  ]),
  entry('progressionDorianFunk', dorian, funk, progression, [
    'i7 i7 i7 ♭VIIM7',
    'i7 i7 ii7 ii7',
    'i7 i7 IV7 IV7',
    'i7 i7 ♭III ♭III',
    'i7 i7 IV7 V7',
    'i7 v7 IV(7) v7',
    'i7 ♭III v7 IV(7)',
  ]),
  entry('progressionLydianFunk', lydian, funk, progression, [
    'IM7 IM7 vii7 vii7',
    'IM7 vii7 vi7 vii7',
    'IM7 IM7 ♯iv7 ♯iv7',
    'IM7 IM7 ♯iv7 vii7',
  ]),
  entry('progressionMixolydianFunk', mixolydian, funk, progression, [
    'I7 I7 I7 I7',
    'I9 I9 I9 I9',
    'I9 I9 I9 I13',
    'I(7) I7 I6 I7',
    'I9 I9 I9 ♭VII9',
    'I9 I9 ♭VII9 ♭VII9',
    'I9 I9 IV9 IV9',
    'I7 I7 ♭VII7 IVM7',
    'I7 I7 ♭VII7 IV7',
  ]),
];

/**
 * Turns one row of the table into a library entry. Being a function declaration, it is hoisted, so
 * the table above can call it; a const arrow function in this place would not be initialized yet.
 * The strings are parsed while the module loads, and a chord that cannot be read throws a
 * SyntaxError, which makes the import fail. Chords need exactly one space between them, since a
 * double space produces an empty chord and throws. Unpaired brackets do not throw: "[I V7 I]" is
 * read as first half, full bar, second half, and only the test of half bars rejects it.
 */
function entry(
  nameKey: TextKey,
  baseScale: ProgressionBaseScale,
  genre: ProgressionGenre,
  category: ProgressionCategory,
  progressions: readonly string[],
): ChordProgressionVariant {
  return new ChordProgressionVariant(
    nameKey,
    baseScale,
    genre,
    category,
    new Set(progressions.map(readProgression)),
  );
}
