import type { Lesson, LessonName } from './lesson';
import type { LessonContent } from './lesson_content';

/** Where each lesson's content lies. It is loaded when the lesson is opened. */
const contents: Readonly<Partial<Record<LessonName, () => Promise<{ content: LessonContent }>>>> = {
  diagramBasics: () => import('./diagrams/diagram_basics'),
  noteNames: () => import('./notes/note_names'),
  diagramAnnotations: () => import('./diagrams/diagram_annotations'),
  standardTuning: () => import('./notes/standard_tuning'),
  fretboardNotes: () => import('./notes/fretboard_notes'),
  basicOpenChords: () => import('./chords/open'),
  basicBarreChords: () => import('./chords/barre'),
  suspendedChords: () => import('./chords/suspended'),
  sixthChords: () => import('./chords/sixth'),
  drop2Voicings: () => import('./chords/drop_2'),
  drop3Voicings: () => import('./chords/drop_3'),
  drop2VoicingsBis: () => import('./chords/drop_2_bis'),
  drop3VoicingsBis: () => import('./chords/drop_3_bis'),
  ninthChords: () => import('./chords/ninth'),
  ninthChordsVariants: () => import('./chords/ninth_related'),
  eleventhChords: () => import('./chords/eleventh'),
  thirteenthChords: () => import('./chords/thirteenth'),
  diminishedChords: () => import('./chords/diminished'),
  suspendedDominantChords: () => import('./chords/suspended_dominant'),
  minorMajor7Chords: () => import('./chords/minor_major_seventh'),
  alteredDominantChords: () => import('./chords/altered_dominant'),
  basicSeventhChords: () => import('./chords/seventh'),
  shellVoicings: () => import('./chords/shell'),
  chordInversions: () => import('./chords/inversions'),
  basicTriads: () => import('./chords/triads'),
  diminishedAugmentedTriads: () => import('./chords/diminished_augmented'),
  intervalBasics: () => import('./intervals/basics'),
  commonIntervals: () => import('./intervals/common'),
  perfectIntervals: () => import('./intervals/perfect'),
  majorIntervals: () => import('./intervals/major'),
  minorIntervals: () => import('./intervals/minor'),
  commonIntervalsInversions: () => import('./intervals/common_inversions'),
  perfectIntervalsInversions: () => import('./intervals/perfect_inversions'),
  majorIntervalsInversions: () => import('./intervals/major_inversions'),
  minorIntervalsInversions: () => import('./intervals/minor_inversions'),
  compoundIntervals: () => import('./intervals/compound'),
  diminishedAugmentedIntervals: () => import('./intervals/diminished_augmented'),
  basicArpeggios: () => import('./arpeggios/basic'),
  suspendedArpeggios: () => import('./arpeggios/suspended'),
  sixthArpeggios: () => import('./arpeggios/sixth'),
  seventhArpeggios: () => import('./arpeggios/seventh'),
  diminishedAugmentedArpeggios: () => import('./arpeggios/diminished_augmented'),
  ninthArpeggios: () => import('./arpeggios/ninth'),
  ninthArpeggiosVariants: () => import('./arpeggios/ninth_variants'),
  eleventhArpeggios: () => import('./arpeggios/eleventh'),
  thirteenthArpeggios: () => import('./arpeggios/thirteenth'),
  diminishedSeventhArpeggios: () => import('./arpeggios/diminished_seventh'),
  suspendedDominantArpeggios: () => import('./arpeggios/suspended_dominant'),
  minorMajor7Arpeggios: () => import('./arpeggios/minor_major_seventh'),
  alteredDominantArpeggios: () => import('./arpeggios/altered_dominant'),
  scaleBasics: () => import('./scales/basics'),
  minorPentatonic: () => import('./scales/minor_pentatonic'),
  majorPentatonic: () => import('./scales/major_pentatonic'),
  majorScale: () => import('./scales/major'),
  minorScale: () => import('./scales/minor'),
  bluesScale: () => import('./scales/blues'),
  modes: () => import('./scales/modes'),
  lydianMode: () => import('./scales/lydian'),
  mixolydianMode: () => import('./scales/mixolydian'),
  dorianMode: () => import('./scales/dorian'),
  phrygianMode: () => import('./scales/phrygian'),
  locrianMode: () => import('./scales/locrian'),
  harmonicMinorScale: () => import('./scales/harmonic_minor'),
  phrygianDominantMode: () => import('./scales/phrygian_dominant'),
  melodicMinorScale: () => import('./scales/melodic_minor'),
  alteredScale: () => import('./scales/altered'),
  wholeToneScale: () => import('./scales/whole_tone'),
  diminishedScale: () => import('./scales/diminished'),
};

const loaded = new Map<Lesson, Promise<LessonContent>>();

export function loadLesson(lesson: Lesson): Promise<LessonContent> {
  const known = loaded.get(lesson);
  if (known) return known;
  const load = contents[lesson.memberName as LessonName];
  if (!load) throw new RangeError(`${lesson} has no content`);
  const loading = load().then(({ content }) => content);
  loaded.set(lesson, loading);
  loading.then(
    // So React draws a page at once that needs the lesson. It would keep it empty for 300 ms even now.
    value => Object.assign(loading, { status: 'fulfilled', value }),
    // The page that asked has to see the failure; whoever comes later tries again.
    () => setTimeout(() => loaded.delete(lesson), 500),
  );
  return loading;
}

export const hasContent = (lesson: Lesson) => contents[lesson.memberName as LessonName] !== undefined;
