import { live } from '../../blocks/block';
import { type DiagramOptions, diagram, hand, legend, row } from '../../blocks/diagram_blocks';
import { gap, p, subtitle, type Text } from '../../blocks/text_blocks';
import { MajorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { PentatonicScale } from '../../theory/scales/scale_type';
import { chapter, type LessonContent, recap, type Toggle } from '../lesson_content';

const orientationToggle: readonly Toggle[] = ['orientation'];

/** Diagram without note names or highlighted roots, because the lesson hasn't explained them yet. */
const plainDiagram = (frets: string, options: DiagramOptions = {}) =>
  diagram(frets, undefined, {
    hint: DiagramHint.none,
    rootHighlight: DiagramRootHighlight.none,
    ...options,
  });

const upright = { vertical: true, rootHighlight: DiagramRootHighlight.all };

const emptyNeck = (options: DiagramOptions) => ({ ...plainDiagram('x x x x x x', options), frets: [] });

const fretsAndStrings: Text = t => t.lessonDiagramBasicsFretsAndStrings;
const guitarNut: Text = t => t.lessonDiagramBasicsGuitarNut;
const numbered =
  (frets: string): Text =>
  t =>
    t.labelAndValue(t.lessonDiagramBasicsFretNumbers, frets);

const neckPicture = (vertical: boolean) =>
  hand(
    'neck',
    { ...emptyNeck({ vertical, name: fretsAndStrings }), showOpenStrings: false },
    { arrow: true },
  );

const byHand = (right: Text, left: Text) => live((_, { lefty }) => [p(lefty ? left : right)]);

const minorPentatonicBox = '5,8 5,7 5,7 5,7 5,8 5,8';
const cMajor = 'x 3 2 0 1 0';

export const content: LessonContent = {
  chapters: [
    chapter(
      'diagrams',
      t => t.lessonDiagramBasicsDiagrams,
      [],
      p(t => t.lessonDiagramBasicsIntroduction),
      p(t => t.lessonDiagramBasicsApproach),
      row([
        diagram(cMajor, MajorChordType.maj.intervals, {
          rootKey: MusicNote.c,
          ...upright,
          hint: DiagramHint.none,
        }),
        diagram(minorPentatonicBox, PentatonicScale.minorPentatonic.intervals, {
          ...upright,
          hint: DiagramHint.notes,
        }),
        diagram('x 5 7 6 7 5', MajorChordType.maj7.intervals, {
          rootKey: MusicNote.d,
          ...upright,
          hint: DiagramHint.intervals,
        }),
      ]),
      p(t => t.lessonDiagramBasicsRoot),
      p(t => t.lessonDiagramBasicsAdvantages),
      p(t => t.lessonDiagramBasicsFocus),
    ),
    chapter(
      'lessonDiagramBasicsTheGrid',
      t => t.lessonDiagramBasicsTheGrid,
      [],
      p(t => t.lessonDiagramBasicsFirstComponent),
      p(t => t.lessonDiagramBasicsDiagramsCanBe),
      neckPicture(true),
      byHand(
        t => t.lessonDiagramBasicsDiagramsCanAlsoBe,
        t => t.lessonDiagramBasicsDiagramsCanAlsoBeAlt,
      ),
      neckPicture(false),
      p(t => t.lessonDiagramBasicsBothShow),
    ),
    chapter(
      'lessonDiagramBasicsSideNumbers',
      t => t.lessonDiagramBasicsSideNumbers,
      orientationToggle,
      p(t => t.lessonDiagramBasicsTwoWays),
      byHand(
        t => t.lessonDiagramBasicsFirstOne,
        t => t.lessonDiagramBasicsFirstOneAlt,
      ),
      p(t => t.lessonDiagramBasicsSometimesAll),
      p(t => t.lessonDiagramBasicsFret5To9),
      row([
        emptyNeck({ name: numbered('5'), defaultStartFret: 5, fretNumbers: false }),
        emptyNeck({ name: numbered('5 6 7 8 9'), defaultStartFret: 5, fretNumbers: true }),
      ]),
      p(t => t.lessonDiagramBasicsTakeNotice),
    ),
    chapter(
      'lessonDiagramBasicsTheNut',
      t => t.lessonDiagramBasicsTheNut,
      orientationToggle,
      byHand(
        t => t.lessonDiagramBasicsSecondWay,
        t => t.lessonDiagramBasicsSecondWayAlt,
      ),
      p(t => t.lessonDiagramBasicsTwoTightLines),
      p(t => t.lessonDiagramBasicsFret0To5),
      row([
        emptyNeck({ name: guitarNut, length: 6, defaultStartFret: 0, fretNumbers: false }),
        emptyNeck({ name: guitarNut, length: 6, defaultStartFret: 0, fretNumbers: true }),
      ]),
    ),
    chapter(
      'lessonDiagramBasicsFingerPlacement',
      t => t.lessonDiagramBasicsFingerPlacement,
      orientationToggle,
      p(t => t.lessonDiagramBasicsFinalComponent),
      p(t => t.lessonDiagramBasicsEachDot),
      p(t => t.lessonDiagramBasicsFingerOn5),
      row([plainDiagram('x x x x x 5', { fretNumbers: false })]),
      p(t => t.lessonDiagramBasicsNoteCircle),
      p(t => t.lessonDiagramBasicsPlayThinnest),
      live((_, { vertical }) => [
        row([
          // A horizontal diagram is wider, so that its symbols are as large as in the diagram above.
          plainDiagram('x x x x x 0', { length: 6, fretNumbers: false, widthFactor: vertical ? 1 : 1.2 }),
        ]),
      ]),
    ),
    chapter(
      'lessonDiagramBasicsBasicChord',
      t => t.lessonDiagramBasicsBasicChord,
      orientationToggle,
      p(t => t.lessonDiagramBasicsDifferentThings),
      p(t => t.lessonDiagramBasicsOneSymbol),
      p(t => t.lessonDiagramBasicsDotOnEach),
      hand('amajor_barre', plainDiagram('5 7 7 6 5 5', { length: 6, fretNumbers: false })),
      p(t => t.lessonDiagramBasicsNoticeIndex),
      p(t => t.lessonDiagramBasicsStrummingCan),
    ),
    chapter(
      'lessonDiagramBasicsAdvancedChord',
      t => t.lessonDiagramBasicsAdvancedChord,
      orientationToggle,
      p(t => t.lessonDiagramBasicsAlongWith),
      hand('cmajor', plainDiagram(cMajor, { length: 6, fretNumbers: false })),
      p(t => t.lessonDiagramBasicsRingMiddle),
      p(t => t.lessonDiagramBasicsWithExperience),
      p(t => t.lessonDiagramBasicsHint),
    ),
    chapter(
      'lessonDiagramBasicsScaleArpeggio',
      t => t.lessonDiagramBasicsScaleArpeggio,
      orientationToggle,
      p(t => t.lessonDiagramBasicsUnlikeChord),
      p(t => t.lessonDiagramBasicsObiously),
      p(t => t.lessonDiagramBasicsAMinor),
      row([plainDiagram(minorPentatonicBox, { fretNumbers: false })]),
      p(t => t.lessonDiagramBasicsBasicWay),
      p(t => t.lessonDiagramBasicsMoreAdvanced),
      p(t => t.lessonDiagramBasicsEnoughPractice),
    ),
  ],
  recap: recap({
    start: {},
    toggles: orientationToggle,
    blocks: () => [
      subtitle(t => t.pageLessonSymbols),
      legend(
        ['grid', t => t.lessonDiagramBasicsFretsAndStrings],
        ['fretNumbers', t => t.lessonDiagramBasicsFretNumbers],
        ['nut', t => t.lessonDiagramBasicsGuitarNut],
        ['dot', t => t.lessonDiagramBasicsFingerPlacement],
        ['openString', t => t.lessonDiagramBasicsOpenStrings],
        ['mutedString', t => t.lessonDiagramBasicsMute],
      ),
      gap(),
      subtitle(t => t.pageLessonExample, { padded: false }),
      hand(
        'cmajor',
        plainDiagram(cMajor, { length: 6, fretNumbers: true, subtitle: t => t.lessonDiagramBasicsTapNotes }),
      ),
      p(t => t.lessonDiagramBasicsSwipeOrTap),
    ],
  }),
};
