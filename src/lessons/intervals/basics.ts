import { box, type Live, live } from '../../blocks/block';
import { keySlider } from '../../blocks/control_blocks';
import { intervalFormula } from '../../blocks/formula_blocks';
import { type NoteBox, notes } from '../../blocks/note_blocks';
import { bullets, gap, meanings, p, spacedBullets, subtitle, type Text } from '../../blocks/text_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter, type LessonContent, recap, rootToggle } from '../lesson_content';
import { intervalBox } from './interval_boxes';
import { intervalLengthChoices } from './interval_length_choices';

const { c } = MusicNote;
const { root, min3, maj3, dim5, octave, doubleOctave } = ChordInterval;

const upToOctave = ChordInterval.values.slice(0, octave.index + 1);

const inNotes = (interval: ChordInterval, rootKey: MusicNote) =>
  intervalFormula(interval, { rootKey, hint: DiagramHint.notes, padding: 24 });

/** Two rows with all semitones of an octave. The first row shows interval names, the second row shows note names. */
const intervalsAndNotes = (options: Parameters<typeof intervalFormula>[1] = {}) => [
  intervalFormula(root, { ...options, hint: DiagramHint.intervals }),
  intervalFormula(root, { ...options, hint: DiagramHint.notes }),
];

const sizes = live(({ key }) => [
  box(
    { width: 0.8, padding: 24 },
    ...intervalsAndNotes({ rootKey: MusicNote.naturals[key.naturalIndex] ?? c, basicView: true }),
    keySlider({ naturalsOnly: true }),
  ),
]);

/** Row with the intervals of an octave. The tritone is shown as "?", because the lesson explains it later. */
const qualities = notes(
  upToOctave.map(interval => {
    if (interval === dim5) return intervalBox('?', interval.realIndexOctave, 'asked');
    return intervalBox(interval.symbol, interval.realIndexOctave, interval.realIndex === 0 ? 'root' : 'tone');
  }),
);

/** Row with two groups of intervals, such as "4 ♯4" and "♭2 2 ♯2". Highlights the altered intervals. */
const alterations = (first: string, second: string): Live =>
  live(({ key }) => {
    const boxes = (symbols: string) =>
      [...ChordInterval.formula(symbols)].map(interval => {
        const isAltered = interval === dim5 || interval.index > doubleOctave.index;
        const symbol = interval.symbol.replace('♭♭', '𝄫');
        return intervalBox(symbol, key.realIndex + interval.realIndexOctave, isAltered ? 'marked' : 'tone');
      });
    const space: NoteBox = { look: 'sign' };
    const or: NoteBox = { text: t => t.or, look: 'sign' };
    return [box({ size: 'small', width: 0.8 }, notes([...boxes(first), space, or, space, ...boxes(second)]))];
  });

export const content: LessonContent = {
  shared: { key: c },
  chapters: [
    chapter(
      'practicalExample',
      t => t.lessonIntervalBasicsPracticalExample,
      rootToggle,
      p(t => t.lessonIntervalBasicsPracticalExampleParagraph1),
      inNotes(maj3, c),
      p(t => t.lessonIntervalBasicsPracticalExampleParagraph2),
      p(t => t.lessonIntervalBasicsPracticalExampleParagraph3),
      inNotes(min3, MusicNote.cSharp),
      p(t => t.lessonIntervalBasicsPracticalExampleParagraph4),
      inNotes(maj3, MusicNote.cSharp),
      p(t => t.lessonIntervalBasicsPracticalExampleParagraph5),
    ),
    chapter(
      'concepts',
      t => t.lessonIntervalBasicsConcepts,
      [],
      p(t => t.lessonIntervalBasicsConceptsParagraph1),
      p(t => t.lessonIntervalBasicsConceptsParagraph2),
      p(t => t.lessonIntervalBasicsConceptsParagraph3),
      p(t => t.lessonIntervalBasicsConceptsParagraph4),
    ),
    chapter(
      'intervalSizes',
      t => t.lessonIntervalBasicsIntervalSizes,
      rootToggle,
      p(t => t.lessonIntervalBasicsIntervalSizesParagraph1),
      subtitle(t => t.lessonIntervalBasicsIntervalSizesHeader),
      bullets(
        t => t.lessonIntervalBasicsIntervalSizesBullet1,
        t => t.lessonIntervalBasicsIntervalSizesBullet2,
        t => t.lessonIntervalBasicsIntervalSizesBullet3,
        t => t.lessonIntervalBasicsIntervalSizesBullet4,
        t => t.lessonIntervalBasicsIntervalSizesBullet5,
        t => t.lessonIntervalBasicsIntervalSizesBullet6,
        t => t.lessonIntervalBasicsIntervalSizesBullet7,
      ),
      subtitle(t => t.pageLessonVisualization),
      p(t => t.lessonIntervalBasicsIntervalSizesParagraph2),
      p(t => t.lessonIntervalBasicsIntervalSizesParagraph3),
      sizes,
    ),
    chapter(
      'intervalQualities',
      t => t.lessonIntervalBasicsIntervalQualities,
      rootToggle,
      p(t => t.lessonIntervalBasicsIntervalQualitiesParagraph1),
      p(t => t.lessonIntervalBasicsIntervalQualitiesParagraph2),
      subtitle(t => t.lessonIntervalBasicsIntervalQualitiesPerfectIntervals),
      p(t => t.lessonIntervalBasicsIntervalQualitiesPerfectIntervalsParagraph),
      bullets(
        t => t.lessonIntervalBasicsIntervalQualitiesPerfectIntervalsBullet1,
        t => t.lessonIntervalBasicsIntervalQualitiesPerfectIntervalsBullet2,
        t => t.lessonIntervalBasicsIntervalQualitiesPerfectIntervalsBullet3,
      ),
      subtitle(t => t.lessonIntervalBasicsIntervalQualitiesMinorMajorPairs),
      p(t => t.lessonIntervalBasicsIntervalQualitiesMinorMajorPairsParagraph),
      bullets(
        t => t.lessonIntervalBasicsIntervalQualitiesMinorMajorPairsBullet1,
        t => t.lessonIntervalBasicsIntervalQualitiesMinorMajorPairsBullet2,
        t => t.lessonIntervalBasicsIntervalQualitiesMinorMajorPairsBullet3,
        t => t.lessonIntervalBasicsIntervalQualitiesMinorMajorPairsBullet4,
      ),
      gap(),
      p(t => t.lessonIntervalBasicsIntervalQualitiesSpecialIntervalParagraph),
      qualities,
    ),
    chapter(
      'additionalQualities',
      t => t.lessonIntervalBasicsAdditionalQualities,
      [],
      p(t => t.lessonIntervalBasicsAdditionalQualitiesParagraph1),
      subtitle(t => t.lessonIntervalBasicsAdditionalQualitiesAugmented),
      p(t => t.lessonIntervalBasicsAdditionalQualitiesParagraph2),
      alterations('4 ♯4', '♭2 2 ♯2'),
      subtitle(t => t.lessonIntervalBasicsAdditionalQualitiesDiminished),
      p(t => t.lessonIntervalBasicsAdditionalQualitiesParagraph3),
      alterations('♭5 5', '♭♭7 ♭7 7'),
      p(t => t.lessonIntervalBasicsAdditionalQualitiesParagraph4),
    ),
    chapter(
      'intervalNames',
      t => t.lessonIntervalBasicsSummary,
      rootToggle,
      p(t => t.lessonIntervalBasicsIntervalNamesParagraph1),
      intervalFormula(root, { hint: DiagramHint.intervals, padding: 24 }),
      p(t => t.lessonIntervalBasicsIntervalNamesParagraph2),
      bullets(
        t => t.lessonIntervalBasicsIntervalNamesBullet1,
        t => t.lessonIntervalBasicsIntervalNamesBullet2,
        t => t.lessonIntervalBasicsIntervalNamesBullet3,
        t => t.lessonIntervalBasicsIntervalNamesBullet4,
        t => t.lessonIntervalBasicsIntervalNamesBullet5,
        t => t.lessonIntervalBasicsIntervalNamesBullet6,
        t => t.lessonIntervalBasicsIntervalNamesBullet7,
        t => t.lessonIntervalBasicsIntervalNamesBullet8,
        t => t.lessonIntervalBasicsIntervalNamesBullet9,
        t => t.lessonIntervalBasicsIntervalNamesBullet10,
        t => t.lessonIntervalBasicsIntervalNamesBullet11,
        t => t.lessonIntervalBasicsIntervalNamesBullet12,
      ),
      p(t => t.lessonIntervalBasicsIntervalNamesParagraph3),
    ),
    chapter(
      'noteNamesRelation',
      t => t.lessonIntervalBasicsNoteNamesRelation,
      rootToggle,
      p(t => t.lessonIntervalBasicsNoteNamesRelationParagraph1),
      p(t => t.lessonIntervalBasicsNoteNamesRelationParagraph1Bis),
      p(t => t.lessonIntervalBasicsNoteNamesRelationParagraph2),
      box({ padding: 24 }, ...intervalsAndNotes(), keySlider({ accidentals: 'always' })),
      p(t => t.lessonIntervalBasicsNoteNamesRelationParagraph3),
    ),
    chapter(
      'why',
      t => t.pageLessonWhy,
      [],
      p(t => t.lessonIntervalBasicsWhyParagraph1),
      spacedBullets(
        t => t.lessonIntervalBasicsWhyBullet1,
        t => t.lessonIntervalBasicsWhyBullet2,
        t => t.lessonIntervalBasicsWhyBullet3,
        t => t.lessonIntervalBasicsWhyBullet4,
        t => t.lessonIntervalBasicsWhyBullet5,
      ),
      p(t => t.lessonIntervalBasicsWhyParagraph2),
    ),
  ],
  recap: recap({
    start: { key: c },
    toggles: rootToggle,
    stretched: true,
    blocks: () => [
      box({}, ...intervalsAndNotes(), keySlider({ accidentals: 'always' })),
      gap(),
      meanings(...upToOctave.map((interval): [string, Text] => [interval.symbol, t => interval.str(t)])),
    ],
  }),
  theoryQuiz: intervalLengthChoices,
};
