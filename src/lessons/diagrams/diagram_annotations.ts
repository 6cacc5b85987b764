import { type DiagramOptions, diagram, legend, row } from '../../blocks/diagram_blocks';
import { gap, p, subtitle } from '../../blocks/text_blocks';
import { MinorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { PentatonicScale } from '../../theory/scales/scale_type';
import { allToggles, chapter, type LessonContent, recap } from '../lesson_content';

/** Diagrams of an A minor chord and an A minor scale. Missing options are replaced by the learner's settings. */
const examples = (options: DiagramOptions = {}) => {
  const inCommon: DiagramOptions = { length: 6, showOpenStrings: true, fretNumbers: false, ...options };
  return row([
    diagram('x 0 2 2 1 0', MinorChordType.min.intervals, inCommon),
    diagram('5,8 5,7 5,7 5,7 5,8 5,8', PentatonicScale.minorPentatonic.intervals, inCommon),
  ]);
};

export const content: LessonContent = {
  chapters: [
    {
      ...chapter(
        'lessonDiagramAnnotationsRoot',
        t => t.lessonDiagramAnnotationsRoot,
        ['rootHighlight'],
        p(t => t.lessonDiagramAnnotationsSomeHighlight),
        p(t => t.lessonDiagramAnnotationsUsuallyLowest),
        p(t => t.lessonDiagramAnnotationsScales),
        p(t => t.lessonDiagramAnnotationsExample),
        examples({ vertical: true, hint: DiagramHint.none }),
        p(t => t.lessonDiagramAnnotationsToggleHighlight),
      ),
      diagramSettings: { rootHighlight: DiagramRootHighlight.all },
    },
    chapter(
      'lessonDiagramAnnotationsNotes',
      t => t.lessonDiagramAnnotationsNotes,
      [],
      p(t => t.lessonDiagramAnnotationsSomeNote),
      examples({ vertical: true, hint: DiagramHint.notes, rootHighlight: DiagramRootHighlight.none }),
    ),
    {
      ...chapter(
        'lessonDiagramAnnotationsIntervals',
        t => t.lessonDiagramAnnotationsIntervals,
        ['hints'],
        p(t => t.lessonDiagramAnnotationsSomeIntervals),
        examples({ vertical: true, rootHighlight: DiagramRootHighlight.none }),
        p(t => t.lessonDiagramAnnotationsToggleHints),
      ),
      diagramSettings: { hint: DiagramHint.intervals },
    },
    chapter(
      'lessonDiagramAnnotationsButtons',
      t => t.lessonDiagramAnnotationsButtons,
      allToggles,
      p(t => t.lessonDiagramAnnotationsAnyCombination),
      p(t => t.lessonDiagramAnnotationsButtonState),
      examples(),
    ),
  ],
  recap: recap({
    start: {},
    toggles: allToggles,
    blocks: () => [
      subtitle(t => t.pageLessonSymbols),
      legend(
        ['root', t => t.lessonDiagramAnnotationsRoot],
        [['A', 'C', 'E'], t => t.lessonDiagramAnnotationsNotes],
        [['R', '♭3', '5'], t => t.lessonDiagramAnnotationsIntervals],
      ),
      gap(),
      subtitle(t => t.pageLessonExample, { padded: false }),
      examples(),
      p(t => t.lessonDiagramAnnotationsTap),
    ],
  }),
};
