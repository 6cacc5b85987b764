/*
 * Defines the curriculum as static instances of one class, each with a theme, a level, its quiz
 * types and a record of text keys, chapter ids and a loader for its content. Static fields are
 * initialised from top to bottom, so the lessons must come first, then the list of all lessons,
 * then the map by level that filters this list. Titles and introductions are keys that are looked
 * up in a text table on request, which keeps the table independent of the language. The content
 * modules are loaded only when a lesson's loader is called.
 */
import { QuizType } from '../quizzes/quiz_type';
import { enumerate } from '../utils/enumeration';
import { LessonEntry } from './lesson_entry';
import { LessonTheme } from './lesson_theme';
import { LessonTier } from './lesson_tier';
import { aboutArpeggios, aboutMode, aboutScale, aboutWideArpeggios } from './lesson_titles';

/**
 * Every theme is taken out by name here, so that the first argument of each lesson stays short.
 */
const { diagrams, notes, chords, arpeggios, scales, intervals } = LessonTheme;
const { theory, visual, audio } = QuizType;
/**
 * Many lessons share this one array, so changing it in place would change the quizzes of them all.
 * A type added to QuizType.values reaches these lessons without further edits.
 */
const all = QuizType.values;

/** Ids of chapters that most lessons on scales have in common. */
const fretboardChapters =
  'singleString adjacentStrings ePosition dPosition cPosition aPosition gPosition fullFretboard';

/**
 * All lessons in the order of the curriculum. Learners' records and settings store the names of lessons and the ids
 * of chapters, so never change them.
 */
export class Lesson extends LessonEntry {
  /**
   * An empty list means no quiz. The tests require this for lessons about diagrams and forbid it
   * for the other themes.
   */
  static readonly diagramBasics = new Lesson(diagrams, 0, [], {
    title: 'lessonDiagramBasicsTitle',
    introduction: 'lessonDiagramBasicsIntro',
    chapters: `
      diagrams lessonDiagramBasicsTheGrid lessonDiagramBasicsSideNumbers lessonDiagramBasicsTheNut
      lessonDiagramBasicsFingerPlacement lessonDiagramBasicsBasicChord lessonDiagramBasicsAdvancedChord
      lessonDiagramBasicsScaleArpeggio`,
    // A function rather than a promise: import() runs when it is called, so listing the lessons
    // does not load their content. Later calls get the same module instance.
    content: () => import('./diagrams/diagram_basics'),
  });
  /**
   * The id `octave` also occurs in the lessons on common and perfect intervals, so an id
   * identifies a chapter only together with its lesson.
   */
  static readonly noteNames = new Lesson(notes, 0, all, {
    title: 'lessonNoteNamesTitle',
    introduction: 'lessonNoteNamesIntro',
    chapters: `
      lessonNoteNamesNaturalNotes lessonNoteNamesInternationalNames octave lessonNoteNamesNoteDistance
      lessonNoteNamesSharpsAndFlats lessonNoteNamesCompleteSet pageLessonVisualization`,
    content: () => import('./notes/note_names'),
  });
  /**
   * Starts level 1. Levels may repeat from one lesson to the next but must not go down, or the
   * test of the order fails.
   */
  static readonly diagramAnnotations = new Lesson(diagrams, 1, [], {
    title: 'lessonDiagramAnnotationsTitle',
    introduction: 'lessonDiagramAnnotationsIntro',
    chapters: `
      lessonDiagramAnnotationsRoot lessonDiagramAnnotationsNotes lessonDiagramAnnotationsIntervals
      lessonDiagramAnnotationsButtons`,
    content: () => import('./diagrams/diagram_annotations'),
  });
  /**
   * Lists five ids, yet German shows four chapters. Ask chapterIds(texts) for the chapters instead
   * of counting the words here.
   */
  static readonly standardTuning = new Lesson(notes, 1, all, {
    title: 'lessonStandardTuningTitle',
    introduction: 'lessonStandardTuningIntro',
    chapters: `
      lessonStandardTuningNotes lessonStandardTuningMnemonics lessonStandardTuningStringNames
      lessonStandardTuningStringDistances pageLessonVisualization`,
    content: () => import('./notes/standard_tuning'),
  });
  /**
   * The module is called `open`, not `basicOpenChords`. Module paths need not match the lesson's
   * name, which is the part that is stored.
   */
  static readonly basicOpenChords = new Lesson(chords, 1, all, {
    title: 'lessonBasicOpenChordsTitle',
    introduction: 'lessonBasicOpenChordsIntro',
    chapters: `
      lessonBasicOpenChordsMajorMinor pageLessonFormula pageLessonFormulaApplied
      lessonBasicOpenChordsOpenChords lessonBasicOpenChordsCMajor lessonBasicOpenChordsAMajorMinor
      lessonBasicOpenChordsGMajor lessonBasicOpenChordsEMajorMinor lessonBasicOpenChordsDMajorMinor
      lessonBasicOpenChordsHowTo`,
    content: () => import('./chords/open'),
  });
  static readonly scaleBasics = new Lesson(scales, 1, all, {
    title: 'lessonScaleBasicsTitle',
    introduction: 'lessonScaleBasicsIntroduction',
    chapters: `
      scales pentatonicScales applyingScaleFormulas mood playingScales applyingBoxes minorPentatonicBox
      majorPentatonicBox usingScales`,
    content: () => import('./scales/basics'),
  });
  /**
   * Has a theory quiz only. The tests also use this lesson to tell the two sort orders apart: it
   * precedes majorScale by level (1 against 4) but follows it by theme.
   */
  static readonly intervalBasics = new Lesson(intervals, 1, [theory], {
    title: 'lessonIntervalBasicsTitle',
    introduction: 'lessonIntervalBasicsIntro',
    chapters: `
      practicalExample concepts intervalSizes intervalQualities additionalQualities intervalNames
      noteNamesRelation why`,
    content: () => import('./intervals/basics'),
  });
  /**
   * The only lesson whose single quiz is visual.
   */
  static readonly fretboardNotes = new Lesson(notes, 2, [visual], {
    title: 'lessonFretboardNotesTitle',
    introduction: 'lessonFretboardNotesIntro',
    chapters: `
      lessonFretboardNotesOneString lessonFretboardNotesAdjString lessonFretboardNotesOctaves lowStrings
      lessonFretboardNotesAllNotes`,
    content: () => import('./notes/fretboard_notes'),
  });
  static readonly basicBarreChords = new Lesson(chords, 2, all, {
    title: 'lessonBasicBarreChordsTitle',
    introduction: 'lessonBasicBarreChordsIntro',
    chapters: `
      lessonBasicBarreChordsFormulas lessonBasicBarreChordsBarreChords lessonBasicBarreChordsEShape
      lessonBasicBarreChordsAShape lessonBasicBarreChordsPower lessonBasicBarreChordsPowerShapes`,
    content: () => import('./chords/barre'),
  });
  /**
   * The part before the first underscore names the chord. Ids without such a part are about the
   * major chord, so `_caged` is the major counterpart of `min_caged`, and the leading underscore
   * belongs to the id.
   */
  static readonly basicArpeggios = new Lesson(arpeggios, 2, [visual, audio], {
    title: 'lessonBasicArpeggios',
    introduction: 'lessonBasicArpeggiosIntro',
    chapters: `
      arpeggios formulas feel voicings _one_octave _two_octave _caged min_one_octave min_two_octave min_caged
      usage`,
    content: () => import('./arpeggios/basic'),
  });
  /**
   * Without `theory` in its list, quizDone returns true for that type whatever the score is. A
   * visual score of 29 is not enough, 30 is.
   */
  static readonly commonIntervals = new Lesson(intervals, 2, [visual, audio], {
    title: 'lessonCommonIntervalsTitle',
    introduction: 'lessonCommonIntervalsIntro',
    chapters: `
      priorities feel octave doubleOctave octaveUsage fifth fifthOctave fifthUsage majorThird majorThirdOctave
      majorThirdUsage minorThird minorThirdOctave minorThirdUsage`,
    content: () => import('./intervals/common'),
  });
  /**
   * aboutScale supplies both title and introduction from one key. The shared list of fretboard
   * chapters does not fit here, because `applying` stands between ePosition and dPosition.
   */
  static readonly minorPentatonic = new Lesson(scales, 2, all, {
    ...aboutScale('enumPentatonicScaleMinorPentatonic'),
    chapters: `
      reminder intervals singleString adjacentStrings ePosition applying dPosition cPosition aPosition
      gPosition fullFretboard`,
    content: () => import('./scales/minor_pentatonic'),
  });
  /**
   * Follows its own order of positions, starting with aPosition and with the chapter on
   * progressions in between, so the ids are written out.
   */
  static readonly suspendedChords = new Lesson(chords, 3, all, {
    title: 'lessonSuspendedChordsTitle',
    introduction: 'lessonSuspendedChordsIntro',
    chapters: `
      lessonSuspendedChordsTitle pageLessonFormula aPosition lessonSuspendedChordsProgressions dPosition
      ePosition cPosition gPosition`,
    content: () => import('./chords/suspended'),
  });
  /**
   * Each chord has three ids, for one octave, two octaves and CAGED, with `formulas` before them
   * and `relation` after them.
   */
  static readonly suspendedArpeggios = new Lesson(arpeggios, 3, [visual, audio], {
    ...aboutArpeggios('lessonArpeggiosSuspended'),
    chapters: `
      formulas sus2_one_octave sus2_two_octave sus2_caged sus4_one_octave sus4_two_octave sus4_caged relation`,
    content: () => import('./arpeggios/suspended'),
  });
  /**
   * These eight ids are repeated in the same order by the chapters of the imported module. A
   * chapter added in one place is needed in the other.
   */
  static readonly perfectIntervals = new Lesson(intervals, 3, [visual, audio], {
    title: 'lessonPerfectIntervalsTitle',
    introduction: 'lessonPerfectIntervalsIntro',
    chapters: 'octave fifth fourth fourthOctave fourthUsage tritone tritoneOctave tritoneUsage',
    content: () => import('./intervals/perfect'),
  });
  /**
   * The shared list adds eight ids to the three written here, which makes eleven chapters. Editing
   * that list would change every lesson that inserts it.
   */
  static readonly majorPentatonic = new Lesson(scales, 3, all, {
    ...aboutScale('enumPentatonicScaleMajorPentatonic'),
    chapters: `reminder intervals minorRelation ${fretboardChapters}`,
    content: () => import('./scales/major_pentatonic'),
  });
  static readonly sixthChords = new Lesson(chords, 4, all, {
    title: 'lessonSixthChordsTitle',
    introduction: 'lessonSixthChordsIntro',
    chapters: 'majorSixthChords minorSixthChords cPosition aPosition gPosition ePosition dPosition',
    content: () => import('./chords/sixth'),
  });
  /**
   * Ids are plain words, not identifiers, so they may start with a digit, as `6_caged` does.
   */
  static readonly sixthArpeggios = new Lesson(arpeggios, 4, [visual, audio], {
    ...aboutArpeggios('lessonArpeggiosSixth'),
    chapters: 'formulas 6_one_octave 6_two_octave 6_caged min6_one_octave min6_two_octave min6_caged',
    content: () => import('./arpeggios/sixth'),
  });
  /**
   * The second, sixth and seventh have three chapters each, the third just one, since
   * commonIntervals already treats it in three.
   */
  static readonly majorIntervals = new Lesson(intervals, 4, [visual, audio], {
    title: 'lessonMajorIntervalsTitle',
    introduction: 'lessonMajorIntervalsIntro',
    chapters: `
      majorSecond majorSecondOctave majorSecondUsage majordThird majorSixth majorSixthOctave majorSixthUsage
      majorSeventh majorSeventhOctave majorSeventhUsage`,
    content: () => import('./intervals/major'),
  });
  /**
   * The third word of the list is followed by the shared chapters, so the lesson's own analysis
   * comes before the work on the fretboard.
   */
  static readonly majorScale = new Lesson(scales, 4, all, {
    ...aboutScale('enumDiatonicScaleMajor'),
    chapters: `intervals relationMajorPentatonic tonalAnalysis ${fretboardChapters}`,
    content: () => import('./scales/major'),
  });
  /**
   * Each chord is a pair, its formula first. The id `7` looks like an integer, and JavaScript
   * objects list such keys before others, so keep ids in arrays where their order matters.
   */
  static readonly basicSeventhChords = new Lesson(chords, 5, all, {
    title: 'lessonBasicSeventhChordsTitle',
    introduction: 'lessonBasicSeventhChordsIntro',
    chapters: `
      seventhChords maj7_formula maj7 min7_formula min7 7_formula 7 minMaj7_formula minMaj7 pageLessonFormulas`,
    content: () => import('./chords/seventh'),
  });
  /**
   * `introduction` must stay below the spread: the later property wins, so this text replaces the
   * one from aboutArpeggios while the title is kept.
   */
  static readonly seventhArpeggios = new Lesson(arpeggios, 5, all, {
    ...aboutArpeggios('lessonArpeggiosSeventh'),
    introduction: 'lessonArpeggiosSeventhMainIntro',
    chapters: `
      formulas superimposition maj7_one_octave maj7_two_octave maj7_caged min7_decomposition min7_one_octave
      min7_two_octave min7_caged 7_decomposition 7_one_octave 7_two_octave 7_caged`,
    content: () => import('./arpeggios/seventh'),
  });
  /**
   * Built like majorIntervals: three chapters for each new interval and a single one for the minor
   * third, which commonIntervals covers at length.
   */
  static readonly minorIntervals = new Lesson(intervals, 5, [visual, audio], {
    title: 'lessonMinorIntervalsTitle',
    introduction: 'lessonMinorIntervalsIntro',
    chapters: `
      minorSecond minorSecondOctave minorSecondUsage minorThird minorSixth minorSixthOctave minorSixthUsage
      minorSeventh minorSeventhOctave minorSeventhUsage`,
    content: () => import('./intervals/minor'),
  });
  static readonly minorScale = new Lesson(scales, 5, all, {
    ...aboutScale('enumDiatonicScaleMinor'),
    chapters: `intervals majorRelation mood tonalAnalysis ${fretboardChapters}`,
    content: () => import('./scales/minor'),
  });
  /**
   * Each of the three seventh chords comes in a closed and a spread form, told apart by the end of
   * the id.
   */
  static readonly shellVoicings = new Lesson(chords, 5, [visual, audio], {
    title: 'lessonShellVoicingsTitle',
    introduction: 'lessonShellVoicingsIntro',
    chapters: `
      shellVoicings shellVoicingsTypes maj7_shell_closed maj7_shell_spread min7_shell_closed min7_shell_spread
      7_shell_closed 7_shell_spread sixth`,
    content: () => import('./chords/shell'),
  });
  /**
   * The number in an id is the inversion, with 0 for root position. A triad has three notes and so
   * three positions, `_0` to `_2` for major and `min_0` to `min_2` for minor.
   */
  static readonly chordInversions = new Lesson(chords, 6, all, {
    title: 'lessonChordInversionsTitle',
    introduction: 'lessonChordInversionsIntro',
    chapters: `
      introduction majorInversions _0 _1 _2 thoughExercise example minorInversions min_0 min_1 min_2 breathe`,
    content: () => import('./chords/inversions'),
  });
  /**
   * Most ids are those of commonIntervals with `inverted` in front, such as fifthOctave and
   * invertedFifthOctave. Unlike the later lessons on inversions, this one has every type of quiz.
   */
  static readonly commonIntervalsInversions = new Lesson(intervals, 6, all, {
    title: 'lessonCommonIntervalsInversionsTitle',
    introduction: 'lessonCommonIntervalsInversionsIntro',
    chapters: `
      intervalInversions inversionRules invertedOctave invertedFifth invertedFifthOctave invertedMajorThird
      invertedMajorThirdOctave invertedMinorThird invertedMinorThirdOctave`,
    content: () => import('./intervals/common_inversions'),
  });
  /**
   * Three numbered ids per chord are followed by one without a number, `_triad` and `min_triad`.
   */
  static readonly basicTriads = new Lesson(chords, 6, [visual, audio], {
    title: 'lessonBasicTriadsTitle',
    introduction: 'lessonBasicTriadsIntro',
    chapters: `
      lessonBasicTriadsIntroduction lessonBasicTriadsMotivation _0_triad _1_triad _2_triad _triad min_0_triad
      min_1_triad min_2_triad min_triad lessonBasicTriadsMotivationBis`,
    content: () => import('./chords/triads'),
  });
  static readonly bluesScale = new Lesson(scales, 6, all, {
    ...aboutScale('enumBluesScale'),
    chapters: `intervals ${fretboardChapters}`,
    content: () => import('./scales/blues'),
  });
  /**
   * The augmented triad has no ids for inversions 1 and 2. It divides the octave into 4 + 4 + 4
   * semitones, so each inversion is another augmented triad with the same shape; the diminished
   * triad, 3 + 3 + 6, needs all three.
   */
  static readonly diminishedAugmentedTriads = new Lesson(chords, 7, all, {
    title: 'lessonDiminishedAugmentedTriadsTitle',
    introduction: 'lessonDiminishedAugmentedTriadsIntro',
    chapters: 'dim_0_triad dim_1_triad dim_2_triad dim_triad aug_0_triad aug_triad',
    content: () => import('./chords/diminished_augmented'),
  });
  static readonly diminishedAugmentedArpeggios = new Lesson(arpeggios, 7, [visual, audio], {
    ...aboutArpeggios('lessonArpeggiosDiminishedAugmented'),
    chapters: 'formulas dim_one_octave dim_two_octave dim_caged aug_one_octave aug_two_octave aug_caged',
    content: () => import('./arpeggios/diminished_augmented'),
  });
  /**
   * The ids match the five chapters of the imported module, in the same order.
   */
  static readonly perfectIntervalsInversions = new Lesson(intervals, 7, [visual, audio], {
    title: 'lessonPerfectIntervalsInversionsTitle',
    introduction: 'lessonPerfectIntervalsInversionsIntro',
    chapters: 'invertedOctave invertedFifth invertedFourth invertedFourthOctave invertedTritone',
    content: () => import('./intervals/perfect_inversions'),
  });
  /**
   * The mode names run from ionian to locrian by degree of the major scale. Their places, 1 to 7,
   * are the numbers that the lessons on single modes pass to aboutMode.
   */
  static readonly modes = new Lesson(scales, 7, [theory, audio], {
    title: 'lessonScaleModesTitle',
    introduction: 'lessonScaleModesIntro',
    chapters: `
      majorScaleRecap modes modeNames ionian dorian phrygian lydian mixolydian aeolian locrian modeRanking`,
    content: () => import('./scales/modes'),
  });
  /**
   * A seventh chord has four notes, hence four positions, 0 to 3, and then one id without a number
   * for each chord.
   */
  static readonly drop2Voicings = new Lesson(chords, 8, all, {
    title: 'lessonDrop2VoicingsTitle',
    introduction: 'lessonDrop2VoicingsIntro',
    chapters: `
      dropVoicings drop2Voicings major7Formulas maj7_0_drop2 maj7_1_drop2 maj7_2_drop2 maj7_3_drop2 maj7_drop2
      minor7Formulas min7_0_drop2 min7_1_drop2 min7_2_drop2 min7_3_drop2 min7_drop2`,
    content: () => import('./chords/drop_2'),
  });
  /**
   * The 4 is the degree of the major scale on which the mode starts. It ends up in the
   * introduction as "the 4th mode of the major scale", which a test checks.
   */
  static readonly lydianMode = new Lesson(scales, 8, all, {
    ...aboutMode('enumDiatonicScaleLydian', 4),
    chapters: `reminder ${fretboardChapters}`,
    content: () => import('./scales/lydian'),
  });
  /**
   * The major third has one chapter without an octave variant, because commonIntervalsInversions
   * contains both.
   */
  static readonly majorIntervalsInversions = new Lesson(intervals, 8, [visual, audio], {
    title: 'lessonMajorIntervalsInversionsTitle',
    introduction: 'lessonMajorIntervalsInversionsIntro',
    chapters: `
      invertedMajorSecond invertedMajorSecondOctave invertedMajorThird invertedMajorSixth
      invertedMajorSixthOctave invertedMajorSeventh invertedMajorSeventhOctave`,
    content: () => import('./intervals/major_inversions'),
  });
  /**
   * Shares the ids major7Formulas and minor7Formulas with drop2Voicings, so records must keep the
   * lesson along with the chapter.
   */
  static readonly drop3Voicings = new Lesson(chords, 8, all, {
    title: 'lessonDrop3VoicingsTitle',
    introduction: 'lessonDrop3VoicingsIntro',
    chapters: `
      drop3Voicings major7Formulas maj7_0_drop3 maj7_1_drop3 maj7_2_drop3 maj7_3_drop3 maj7_drop3
      minor7Formulas min7_0_drop3 min7_1_drop3 min7_2_drop3 min7_3_drop3 min7_drop3`,
    content: () => import('./chords/drop_3'),
  });
  /**
   * Fifth degree: in C major, Mixolydian starts on G.
   */
  static readonly mixolydianMode = new Lesson(scales, 8, all, {
    ...aboutMode('enumDiatonicScaleMixolydian', 5),
    chapters: `reminder ${fretboardChapters}`,
    content: () => import('./scales/mixolydian'),
  });
  /**
   * The flat in `min7♭5` is the musical sign, not the letter b. Typing a b would create a
   * different id, one that stored records do not know.
   */
  static readonly drop2VoicingsBis = new Lesson(chords, 9, all, {
    title: 'lessonDrop2VoicingsBisTitle',
    introduction: 'lessonDrop2VoicingsBisIntro',
    chapters: `
      dominant7Formulas 7_0_drop2 7_1_drop2 7_2_drop2 7_3_drop2 7_drop2 minor7Flat5Chords minor7Flat5Formulas
      min7♭5_0_drop2 min7♭5_1_drop2 min7♭5_2_drop2 min7♭5_3_drop2 min7♭5_drop2`,
    content: () => import('./chords/drop_2_bis'),
  });
  /**
   * The number is the mode's degree, not its turn in the curriculum: Dorian is 2 but comes after
   * Lydian (4) and Mixolydian (5).
   */
  static readonly dorianMode = new Lesson(scales, 9, all, {
    ...aboutMode('enumDiatonicScaleDorian', 2),
    chapters: `reminder ${fretboardChapters}`,
    content: () => import('./scales/dorian'),
  });
  static readonly minorIntervalsInversions = new Lesson(intervals, 9, [visual, audio], {
    title: 'lessonMinorIntervalsInversionsTitle',
    introduction: 'lessonMinorIntervalsInversionsIntro',
    chapters: `
      invertedMinorSecond invertedMinorSecondOctave invertedMinorThird invertedMinorSixth
      invertedMinorSixthOctave invertedMinorSeventh invertedMinorSeventhOctave`,
    content: () => import('./intervals/minor_inversions'),
  });
  /**
   * Goes straight to the formulas of the half-diminished chord, as drop2VoicingsBis has already
   * introduced the chord itself in minor7Flat5Chords.
   */
  static readonly drop3VoicingsBis = new Lesson(chords, 9, all, {
    title: 'lessonDrop3VoicingsBisTitle',
    introduction: 'lessonDrop3VoicingsBisIntro',
    chapters: `
      dominant7Formulas 7_0_drop3 7_1_drop3 7_2_drop3 7_3_drop3 7_drop3 minor7Flat5Formulas min7♭5_0_drop3
      min7♭5_1_drop3 min7♭5_2_drop3 min7♭5_3_drop3 min7♭5_drop3`,
    content: () => import('./chords/drop_3_bis'),
  });
  static readonly phrygianMode = new Lesson(scales, 9, all, {
    ...aboutMode('enumDiatonicScalePhrygian', 3),
    chapters: `reminder ${fretboardChapters}`,
    content: () => import('./scales/phrygian'),
  });
  /**
   * After four general chapters, each compound interval has a chapter on its usage, ordered by
   * size from the minor ninth to the major thirteenth.
   */
  static readonly compoundIntervals = new Lesson(intervals, 10, all, {
    title: 'lessonCompoundIntervalsTitle',
    introduction: 'lessonCompoundIntervalsIntro',
    chapters: `
      extendingIntervals use qualities equivalences minorNinthUsage majorNinthUsage perfectEleventhUsage
      augmentedEleventhUsage minorThirteenthUsage majorThirteenthUsage`,
    content: () => import('./intervals/compound'),
  });
  static readonly ninthChords = new Lesson(chords, 10, all, {
    title: 'lessonNinthChordsTitle',
    introduction: 'lessonNinthChordsIntro',
    chapters: 'extendedChords ninthChords maj9 min9 9',
    content: () => import('./chords/ninth'),
  });
  /**
   * There are no ids for one octave, because a major ninth spans 14 semitones and cannot fit into
   * 12.
   */
  static readonly ninthArpeggios = new Lesson(arpeggios, 10, all, {
    ...aboutWideArpeggios('lessonArpeggiosNinth'),
    chapters: `
      formulas octaves CAGED maj9_decomposition maj9_two_octave maj9_caged min9_decomposition min9_two_octave
      min9_caged 9_decomposition 9_two_octave 9_caged`,
    content: () => import('./arpeggios/ninth'),
  });
  /**
   * Seventh degree, the highest number passed to aboutMode: in C major, Locrian starts on B.
   */
  static readonly locrianMode = new Lesson(scales, 10, all, {
    ...aboutMode('enumDiatonicScaleLocrian', 7),
    chapters: `reminder ${fretboardChapters}`,
    content: () => import('./scales/locrian'),
  });
  /**
   * Parentheses and slashes are fine in ids, since whitespace separates them. A comma is not,
   * because records join ids with commas.
   */
  static readonly ninthChordsVariants = new Lesson(chords, 10, all, {
    title: 'lessonNinthChordsVariantsTitle',
    introduction: 'lessonNinthChordsVariantsIntro',
    chapters: 'addNinthFormulas (add9) min(add9) sixNineFormulas 6/9 min6/9',
    content: () => import('./chords/ninth_related'),
  });
  /**
   * Replaces the introduction from aboutArpeggios with its own text, so the override has to follow
   * the spread.
   */
  static readonly ninthArpeggiosVariants = new Lesson(arpeggios, 10, all, {
    ...aboutArpeggios('lessonArpeggiosNinthRelated'),
    introduction: 'lessonArpeggiosNinthRelatedIntro',
    chapters: `
      formulas add9_decomposition (add9)_two_octave (add9)_caged min(add9)_two_octave min(add9)_caged
      69_decomposition 6/9_two_octave 6/9_caged min6/9_two_octave min6/9_caged`,
    content: () => import('./arpeggios/ninth_variants'),
  });
  /**
   * Ids such as `maj9♯11` use the musical sharp sign; a number sign in its place would be a
   * different id.
   */
  static readonly eleventhChords = new Lesson(chords, 11, all, {
    title: 'lessonEleventhChordsTitle',
    introduction: 'lessonEleventhChordsIntro',
    chapters: 'eleventhChords majorEleventhDilemma maj9♯11 min11 11',
    content: () => import('./chords/eleventh'),
  });
  /**
   * Starts at two octaves like the ninths: a perfect eleventh spans 17 semitones.
   */
  static readonly eleventhArpeggios = new Lesson(arpeggios, 11, all, {
    ...aboutWideArpeggios('lessonArpeggiosEleventh'),
    chapters: `
      formulas maj9♯11_decomposition maj9♯11_two_octave maj9♯11_caged min11_decomposition min11_two_octave
      min11_caged 11_decomposition 11_two_octave 11_caged`,
    content: () => import('./arpeggios/eleventh'),
  });
  /**
   * Compares the natural and the harmonic minor scale and shows the usage before the eight shared
   * chapters, eleven in all.
   */
  static readonly harmonicMinorScale = new Lesson(scales, 11, all, {
    ...aboutScale('enumHarmonicMinorScaleHarmonicMinor'),
    chapters: `naturalMinor harmonicMinor usage ${fretboardChapters}`,
    content: () => import('./scales/harmonic_minor'),
  });
  static readonly thirteenthChords = new Lesson(chords, 11, all, {
    title: 'lessonThirteenthChordsTitle',
    introduction: 'lessonThirteenthChordsIntro',
    chapters: 'thirteenthChords thirteenthSharpEleventhChords omissionRules maj13 maj13♯11 min13 13',
    content: () => import('./chords/thirteenth'),
  });
  /**
   * Four chords with three ids each, plus `formulas`, make thirteen chapters.
   */
  static readonly thirteenthArpeggios = new Lesson(arpeggios, 11, all, {
    ...aboutWideArpeggios('lessonArpeggiosThirteenth'),
    chapters: `
      formulas maj13_decomposition maj13_two_octave maj13_caged maj13♯11_decomposition maj13♯11_two_octave
      maj13♯11_caged min13_decomposition min13_two_octave min13_caged 13_decomposition 13_two_octave 13_caged`,
    content: () => import('./arpeggios/thirteenth'),
  });
  /**
   * This is the fifth mode of the harmonic minor scale, not of the major scale, and it has an
   * introduction of its own, placed after the spread to take effect.
   */
  static readonly phrygianDominantMode = new Lesson(scales, 11, all, {
    ...aboutMode('enumHarmonicMinorScalePhrygianDominant', 5),
    introduction: 'lessonScalePhrygianDominantIntro',
    chapters: `harmonicMinorModes phrygianDominant ${fretboardChapters}`,
    content: () => import('./scales/phrygian_dominant'),
  });
  static readonly diminishedAugmentedIntervals = new Lesson(intervals, 11, all, {
    title: 'lessonDiminishedAugmentedIntervalsTitle',
    introduction: 'lessonDiminishedAugmentedIntervalsIntro',
    chapters: `
      diminishedIntervals usefulDiminishedIntervals augmentedIntervals usefulAugmentedIntervals
      diminishedSeventhUsage augmentedSecondUsage augmentedFifthUsage`,
    content: () => import('./intervals/diminished_augmented'),
  });
  /**
   * dim7 has a single id for drop 2 and one for drop 3, where maj7 has five of each. The chord
   * divides the octave into 3 + 3 + 3 + 3 semitones, so its inversions share one shape.
   */
  static readonly diminishedChords = new Lesson(chords, 12, all, {
    title: 'lessonDiminishedChordsTitle',
    introduction: 'lessonDiminishedChordsIntro',
    chapters: 'diminishedChordsIntro dim min7♭5 dim7 diminished7ChordsInversions dim7_drop2 dim7_drop3',
    content: () => import('./chords/diminished'),
  });
  /**
   * The only call of aboutArpeggios with two keys. A test compares the whole introduction, so a
   * change to either text or to the helper shows up there.
   */
  static readonly diminishedSeventhArpeggios = new Lesson(arpeggios, 12, all, {
    ...aboutArpeggios('lessonArpeggiosDiminishedSeventh', 'lessonArpeggiosDiminishedSeventhLong'),
    chapters: `
      formulas min7♭5_decomposition min7♭5_one_octave min7♭5_two_octave min7♭5_caged dim7_decomposition
      dim7_one_octave dim7_two_octave dim7_caged`,
    content: () => import('./arpeggios/diminished_seventh'),
  });
  static readonly melodicMinorScale = new Lesson(scales, 12, all, {
    ...aboutScale('enumMelodicMinorScaleMelodicMinor'),
    chapters: `melodicMinor usage ${fretboardChapters}`,
    content: () => import('./scales/melodic_minor'),
  });
  static readonly suspendedDominantChords = new Lesson(chords, 12, all, {
    title: 'lessonSuspendedDominantChordsTitle',
    introduction: 'lessonSuspendedDominantChordsIntro',
    chapters: 'dominantSuspendedChords extendedDominantSuspendedChords 7sus4 9sus4 13sus4',
    content: () => import('./chords/suspended_dominant'),
  });
  /**
   * Only 7sus4 has a chapter on one octave; 9sus4 and 13sus4 contain notes beyond it and start at
   * two.
   */
  static readonly suspendedDominantArpeggios = new Lesson(arpeggios, 12, all, {
    ...aboutArpeggios('lessonArpeggiosSuspendedDominant'),
    chapters: `
      formulas decomposition 7sus4_one_octave 7sus4_two_octave 7sus4_caged 9sus4_two_octave 9sus4_caged
      13sus4_two_octave 13sus4_caged`,
    content: () => import('./arpeggios/suspended_dominant'),
  });
  /**
   * The title comes from aboutScale, the introduction from the key below the spread.
   */
  static readonly alteredScale = new Lesson(scales, 12, all, {
    ...aboutScale('enumMelodicMinorScaleAltered'),
    introduction: 'lessonScaleAlteredIntro',
    chapters: `harmonicMinorModes alteredScale ${fretboardChapters}`,
    content: () => import('./scales/altered'),
  });
  static readonly minorMajor7Chords = new Lesson(chords, 13, all, {
    title: 'lessonMinorMajor7ChordsTitle',
    introduction: 'lessonMinorMajor7ChordsIntro',
    chapters: 'minorMajor7Chords usage extendedMinorMajor7Chords minMaj7 minMaj9 minMaj11 minMaj13',
    content: () => import('./chords/minor_major_seventh'),
  });
  /**
   * minMaj7 stays within one octave and has a chapter for it. The three extended chords go from
   * their decomposition directly to two octaves.
   */
  static readonly minorMajor7Arpeggios = new Lesson(arpeggios, 13, all, {
    ...aboutArpeggios('lessonArpeggiosMinorMajorSeventh'),
    chapters: `
      formulas minMaj7_decomposition minMaj7_one_octave minMaj7_two_octave minMaj7_caged minMaj9_decomposition
      minMaj9_two_octave minMaj9_caged minMaj11_decomposition minMaj11_two_octave minMaj11_caged
      minMaj13_decomposition minMaj13_two_octave minMaj13_caged`,
    content: () => import('./arpeggios/minor_major_seventh'),
  });
  /**
   * Writes out the fretboard chapters, because `3nps` stands between adjacentStrings and
   * ePosition, which the shared list cannot express.
   */
  static readonly wholeToneScale = new Lesson(scales, 13, all, {
    ...aboutScale('enumWholeToneScale'),
    chapters: `
      basicAnalysis purpose singleString adjacentStrings 3nps ePosition dPosition cPosition aPosition
      gPosition fullFretboard`,
    content: () => import('./scales/whole_tone'),
  });
  /**
   * Moves from one altered note to two: first the fifth, then the ninth, then the four
   * combinations of both, from `7♭5♭9` to `7♯5♯9`.
   */
  static readonly alteredDominantChords = new Lesson(chords, 13, all, {
    title: 'lessonAlteredDominantChordsTitle',
    introduction: 'lessonAlteredDominantChordsIntro',
    chapters: 'alteredFifth 7♭5 7♯5 alteredNinth 7♭9 7♯9 13♭9 13♯9 alteredEverything 7♭5♭9 7♭5♯9 7♯5♭9 7♯5♯9',
    content: () => import('./chords/altered_dominant'),
  });
  /**
   * Chords with only an altered fifth have a chapter on one octave; those with a ninth begin at
   * two octaves.
   */
  static readonly alteredDominantArpeggios = new Lesson(arpeggios, 13, [visual, audio], {
    ...aboutArpeggios('lessonArpeggiosAlteredDominant'),
    introduction: 'lessonArpeggiosAlteredDominantIntro',
    chapters: `
      formulas 7♭5_one_octave 7♭5_two_octave 7♯5_one_octave 7♯5_two_octave formulas 7♭9_two_octave
      7♯9_two_octave 13♭9_two_octave 13♯9_two_octave formulas 7♭5♭9_two_octave 7♭5♯9_two_octave
      7♯5♭9_two_octave 7♯5♯9_two_octave`,
    content: () => import('./arpeggios/altered_dominant'),
  });
  /**
   * Like wholeToneScale, it inserts an extra chapter, here `4nps`, among the fretboard chapters
   * and therefore lists them itself.
   */
  static readonly diminishedScale = new Lesson(scales, 13, all, {
    ...aboutScale('enumScaleTypeDiminished'),
    introduction: 'lessonScaleDiminishedIntroduction',
    chapters: `
      fullyDiminishedScale dominantDiminishedScale singleString adjacentStrings 4nps ePosition dPosition
      cPosition aPosition gPosition fullFretboard`,
    content: () => import('./scales/diminished'),
  });
  /**
   * Must stay below the last lesson: a static field declared further down is still undefined when
   * this line runs.
   */
  static readonly values = enumerate('Lesson', Lesson);

  /** Lessons of each level, in the order of the curriculum. */
  static readonly byTier: ReadonlyMap<LessonTier, readonly Lesson[]> = new Map(
    LessonTier.values.map(tier => [tier, Lesson.values.filter(lesson => lesson.tier === tier)]),
  );
}

/** Name of a lesson, such as "minorPentatonic". Makes TypeScript check that a table has an entry for each lesson. */
export type LessonName = Exclude<
  { [K in keyof typeof Lesson]: (typeof Lesson)[K] extends Lesson ? K : never }[keyof typeof Lesson],
  'prototype'
>;
