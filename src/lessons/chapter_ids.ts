/**
 * The chapters of every lesson, in the order of reading, by the names under which records keep what was read. So no
 * name ever changes, not even a misspelt one. Chapters of one name are read together.
 */

import type { LessonName } from './lesson';

// biome-ignore format: a table
const chapters: Readonly<Record<LessonName, string>> = {
  diagramBasics: `
    diagrams lessonDiagramBasicsTheGrid lessonDiagramBasicsSideNumbers lessonDiagramBasicsTheNut
    lessonDiagramBasicsFingerPlacement lessonDiagramBasicsBasicChord lessonDiagramBasicsAdvancedChord
    lessonDiagramBasicsScaleArpeggio`,
  noteNames: `
    lessonNoteNamesNaturalNotes lessonNoteNamesInternationalNames octave lessonNoteNamesNoteDistance
    lessonNoteNamesSharpsAndFlats lessonNoteNamesCompleteSet pageLessonVisualization`,
  diagramAnnotations: `
    lessonDiagramAnnotationsRoot lessonDiagramAnnotationsNotes lessonDiagramAnnotationsIntervals
    lessonDiagramAnnotationsButtons`,
  standardTuning: `
    lessonStandardTuningNotes lessonStandardTuningMnemonics lessonStandardTuningStringNames
    lessonStandardTuningStringDistances pageLessonVisualization`,
  basicOpenChords: `
    lessonBasicOpenChordsMajorMinor pageLessonFormula pageLessonFormulaApplied
    lessonBasicOpenChordsOpenChords lessonBasicOpenChordsCMajor lessonBasicOpenChordsAMajorMinor
    lessonBasicOpenChordsGMajor lessonBasicOpenChordsEMajorMinor lessonBasicOpenChordsDMajorMinor
    lessonBasicOpenChordsHowTo`,
  scaleBasics: `
    scales pentatonicScales applyingScaleFormulas mood playingScales applyingBoxes minorPentatonicBox
    majorPentatonicBox usingScales`,
  intervalBasics: `
    practicalExample concepts intervalSizes intervalQualities additionalQualities intervalNames
    noteNamesRelation why`,
  fretboardNotes: `
    lessonFretboardNotesOneString lessonFretboardNotesAdjString lessonFretboardNotesOctaves lowStrings
    lessonFretboardNotesAllNotes`,
  basicBarreChords: `
    lessonBasicBarreChordsFormulas lessonBasicBarreChordsBarreChords lessonBasicBarreChordsEShape
    lessonBasicBarreChordsAShape lessonBasicBarreChordsPower lessonBasicBarreChordsPowerShapes`,
  basicArpeggios: `
    arpeggios formulas feel voicings _one_octave _two_octave _caged min_one_octave min_two_octave min_caged
    usage`,
  commonIntervals: `
    priorities feel octave doubleOctave octaveUsage fifth fifthOctave fifthUsage majorThird majorThirdOctave
    majorThirdUsage minorThird minorThirdOctave minorThirdUsage`,
  minorPentatonic: `
    reminder intervals singleString adjacentStrings ePosition applying dPosition cPosition aPosition
    gPosition fullFretboard`,
  suspendedChords: `
    lessonSuspendedChordsTitle pageLessonFormula aPosition lessonSuspendedChordsProgressions dPosition
    ePosition cPosition gPosition`,
  suspendedArpeggios: `
    formulas sus2_one_octave sus2_two_octave sus2_caged sus4_one_octave sus4_two_octave sus4_caged relation`,
  perfectIntervals: 'octave fifth fourth fourthOctave fourthUsage tritone tritoneOctave tritoneUsage',
  majorPentatonic: `
    reminder intervals minorRelation singleString adjacentStrings ePosition dPosition cPosition aPosition
    gPosition fullFretboard`,
  sixthChords: 'majorSixthChords minorSixthChords cPosition aPosition gPosition ePosition dPosition',
  sixthArpeggios: 'formulas 6_one_octave 6_two_octave 6_caged min6_one_octave min6_two_octave min6_caged',
  majorIntervals: `
    majorSecond majorSecondOctave majorSecondUsage majordThird majorSixth majorSixthOctave majorSixthUsage
    majorSeventh majorSeventhOctave majorSeventhUsage`,
  majorScale: `
    intervals relationMajorPentatonic tonalAnalysis singleString adjacentStrings ePosition dPosition
    cPosition aPosition gPosition fullFretboard`,
  basicSeventhChords: `
    seventhChords maj7_formula maj7 min7_formula min7 7_formula 7 minMaj7_formula minMaj7 pageLessonFormulas`,
  seventhArpeggios: `
    formulas superimposition maj7_one_octave maj7_two_octave maj7_caged min7_decomposition min7_one_octave
    min7_two_octave min7_caged 7_decomposition 7_one_octave 7_two_octave 7_caged`,
  minorIntervals: `
    minorSecond minorSecondOctave minorSecondUsage minorThird minorSixth minorSixthOctave minorSixthUsage
    minorSeventh minorSeventhOctave minorSeventhUsage`,
  minorScale: `
    intervals majorRelation mood tonalAnalysis singleString adjacentStrings ePosition dPosition cPosition
    aPosition gPosition fullFretboard`,
  shellVoicings: `
    shellVoicings shellVoicingsTypes maj7_shell_closed maj7_shell_spread min7_shell_closed min7_shell_spread
    7_shell_closed 7_shell_spread sixth`,
  chordInversions: `
    introduction majorInversions _0 _1 _2 thoughExercise example minorInversions min_0 min_1 min_2 breathe`,
  commonIntervalsInversions: `
    intervalInversions inversionRules invertedOctave invertedFifth invertedFifthOctave invertedMajorThird
    invertedMajorThirdOctave invertedMinorThird invertedMinorThirdOctave`,
  basicTriads: `
    lessonBasicTriadsIntroduction lessonBasicTriadsMotivation _0_triad _1_triad _2_triad _triad min_0_triad
    min_1_triad min_2_triad min_triad lessonBasicTriadsMotivationBis`,
  bluesScale: `
    intervals singleString adjacentStrings ePosition dPosition cPosition aPosition gPosition fullFretboard`,
  diminishedAugmentedTriads: 'dim_0_triad dim_1_triad dim_2_triad dim_triad aug_0_triad aug_triad',
  diminishedAugmentedArpeggios: `
    formulas dim_one_octave dim_two_octave dim_caged aug_one_octave aug_two_octave aug_caged`,
  perfectIntervalsInversions: `
    invertedOctave invertedFifth invertedFourth invertedFourthOctave invertedTritone`,
  modes: `
    majorScaleRecap modes modeNames ionian dorian phrygian lydian mixolydian aeolian locrian modeRanking`,
  drop2Voicings: `
    dropVoicings drop2Voicings major7Formulas maj7_0_drop2 maj7_1_drop2 maj7_2_drop2 maj7_3_drop2 maj7_drop2
    minor7Formulas min7_0_drop2 min7_1_drop2 min7_2_drop2 min7_3_drop2 min7_drop2`,
  lydianMode: `
    reminder singleString adjacentStrings ePosition dPosition cPosition aPosition gPosition fullFretboard`,
  majorIntervalsInversions: `
    invertedMajorSecond invertedMajorSecondOctave invertedMajorThird invertedMajorSixth
    invertedMajorSixthOctave invertedMajorSeventh invertedMajorSeventhOctave`,
  drop3Voicings: `
    drop3Voicings major7Formulas maj7_0_drop3 maj7_1_drop3 maj7_2_drop3 maj7_3_drop3 maj7_drop3
    minor7Formulas min7_0_drop3 min7_1_drop3 min7_2_drop3 min7_3_drop3 min7_drop3`,
  mixolydianMode: `
    reminder singleString adjacentStrings ePosition dPosition cPosition aPosition gPosition fullFretboard`,
  drop2VoicingsBis: `
    dominant7Formulas 7_0_drop2 7_1_drop2 7_2_drop2 7_3_drop2 7_drop2 minor7Flat5Chords minor7Flat5Formulas
    min7♭5_0_drop2 min7♭5_1_drop2 min7♭5_2_drop2 min7♭5_3_drop2 min7♭5_drop2`,
  dorianMode: `
    reminder singleString adjacentStrings ePosition dPosition cPosition aPosition gPosition fullFretboard`,
  minorIntervalsInversions: `
    invertedMinorSecond invertedMinorSecondOctave invertedMinorThird invertedMinorSixth
    invertedMinorSixthOctave invertedMinorSeventh invertedMinorSeventhOctave`,
  drop3VoicingsBis: `
    dominant7Formulas 7_0_drop3 7_1_drop3 7_2_drop3 7_3_drop3 7_drop3 minor7Flat5Formulas min7♭5_0_drop3
    min7♭5_1_drop3 min7♭5_2_drop3 min7♭5_3_drop3 min7♭5_drop3`,
  phrygianMode: `
    reminder singleString adjacentStrings ePosition dPosition cPosition aPosition gPosition fullFretboard`,
  compoundIntervals: `
    extendingIntervals use qualities equivalences minorNinthUsage majorNinthUsage perfectEleventhUsage
    augmentedEleventhUsage minorThirteenthUsage majorThirteenthUsage`,
  ninthChords: 'extendedChords ninthChords maj9 min9 9',
  ninthArpeggios: `
    formulas octaves CAGED maj9_decomposition maj9_two_octave maj9_caged min9_decomposition min9_two_octave
    min9_caged 9_decomposition 9_two_octave 9_caged`,
  locrianMode: `
    reminder singleString adjacentStrings ePosition dPosition cPosition aPosition gPosition fullFretboard`,
  ninthChordsVariants: 'addNinthFormulas (add9) min(add9) sixNineFormulas 6/9 min6/9',
  ninthArpeggiosVariants: `
    formulas add9_decomposition (add9)_two_octave (add9)_caged min(add9)_two_octave min(add9)_caged
    69_decomposition 6/9_two_octave 6/9_caged min6/9_two_octave min6/9_caged`,
  eleventhChords: 'eleventhChords majorEleventhDilemma maj9♯11 min11 11',
  eleventhArpeggios: `
    formulas maj9♯11_decomposition maj9♯11_two_octave maj9♯11_caged min11_decomposition min11_two_octave
    min11_caged 11_decomposition 11_two_octave 11_caged`,
  harmonicMinorScale: `
    naturalMinor harmonicMinor usage singleString adjacentStrings ePosition dPosition cPosition aPosition
    gPosition fullFretboard`,
  thirteenthChords: 'thirteenthChords thirteenthSharpEleventhChords omissionRules maj13 maj13♯11 min13 13',
  thirteenthArpeggios: `
    formulas maj13_decomposition maj13_two_octave maj13_caged maj13♯11_decomposition maj13♯11_two_octave
    maj13♯11_caged min13_decomposition min13_two_octave min13_caged 13_decomposition 13_two_octave 13_caged`,
  phrygianDominantMode: `
    harmonicMinorModes phrygianDominant singleString adjacentStrings ePosition dPosition cPosition aPosition
    gPosition fullFretboard`,
  diminishedAugmentedIntervals: `
    diminishedIntervals usefulDiminishedIntervals augmentedIntervals usefulAugmentedIntervals
    diminishedSeventhUsage augmentedSecondUsage augmentedFifthUsage`,
  diminishedChords: 'diminishedChordsIntro dim min7♭5 dim7 diminished7ChordsInversions dim7_drop2 dim7_drop3',
  diminishedSeventhArpeggios: `
    formulas min7♭5_decomposition min7♭5_one_octave min7♭5_two_octave min7♭5_caged dim7_decomposition
    dim7_one_octave dim7_two_octave dim7_caged`,
  melodicMinorScale: `
    melodicMinor usage singleString adjacentStrings ePosition dPosition cPosition aPosition gPosition
    fullFretboard`,
  suspendedDominantChords: 'dominantSuspendedChords extendedDominantSuspendedChords 7sus4 9sus4 13sus4',
  suspendedDominantArpeggios: `
    formulas decomposition 7sus4_one_octave 7sus4_two_octave 7sus4_caged 9sus4_two_octave 9sus4_caged
    13sus4_two_octave 13sus4_caged`,
  alteredScale: `
    harmonicMinorModes alteredScale singleString adjacentStrings ePosition dPosition cPosition aPosition
    gPosition fullFretboard`,
  minorMajor7Chords: 'minorMajor7Chords usage extendedMinorMajor7Chords minMaj7 minMaj9 minMaj11 minMaj13',
  minorMajor7Arpeggios: `
    formulas minMaj7_decomposition minMaj7_one_octave minMaj7_two_octave minMaj7_caged minMaj9_decomposition
    minMaj9_two_octave minMaj9_caged minMaj11_decomposition minMaj11_two_octave minMaj11_caged
    minMaj13_decomposition minMaj13_two_octave minMaj13_caged`,
  wholeToneScale: `
    basicAnalysis purpose singleString adjacentStrings 3nps ePosition dPosition cPosition aPosition
    gPosition fullFretboard`,
  alteredDominantChords: `
    alteredFifth 7♭5 7♯5 alteredNinth 7♭9 7♯9 13♭9 13♯9 alteredEverything 7♭5♭9 7♭5♯9 7♯5♭9 7♯5♯9`,
  alteredDominantArpeggios: `
    formulas 7♭5_one_octave 7♭5_two_octave 7♯5_one_octave 7♯5_two_octave formulas 7♭9_two_octave
    7♯9_two_octave 13♭9_two_octave 13♯9_two_octave formulas 7♭5♭9_two_octave 7♭5♯9_two_octave
    7♯5♭9_two_octave 7♯5♯9_two_octave`,
  diminishedScale: `
    fullyDiminishedScale dominantDiminishedScale singleString adjacentStrings 4nps ePosition dPosition
    cPosition aPosition gPosition fullFretboard`,
};

/** Verses to remember the strings by, which no other language has. */
const ENGLISH_ONLY = 'lessonStandardTuningMnemonics';

/**
 * Looks up the lesson's string and cuts it into ids, keeping the order of reading. Nothing is
 * cached, so each call returns a new array. Repeated names stay in the list:
 * alteredDominantArpeggios yields 'formulas' three times, once before each group of chords, so the
 * length counts entries and not distinct names. Code that needs distinct names has to remove the
 * repeats itself, and code that looks up an id by its first index finds just the first of the
 * three.
 */
export function chapterIds(lesson: LessonName, localeName: string): readonly string[] {
  // Any run of spaces and line breaks separates two ids, so the table can be wrapped freely, but
  // an id can't contain a space. The trim is needed because many entries start with a line break
  // and indentation, which would otherwise give an empty first id. For example, 'extendedChords
  // ninthChords maj9 min9 9' gives five ids, the last being the string '9' and not a number. A
  // lesson with an empty entry would give one empty id rather than an empty list, so each lesson
  // needs at least one name.
  const ids = chapters[lesson].trim().split(/\s+/);
  // The comparison is exact: 'en' alone keeps the full list, and any other locale name goes
  // through the filter. The filter matters for one lesson, standardTuning, which has five ids in
  // English and four elsewhere: lessonStandardTuningNotes is then followed directly by
  // lessonStandardTuningStringNames. For the other lessons it drops nothing and returns an equal
  // list. The order of the remaining ids doesn't change, but the index of those after the dropped
  // one does, so a position in the list means the same chapter across languages only up to that
  // point.
  return localeName === 'en' ? ids : ids.filter(id => id !== ENGLISH_ONLY);
}
