/*
 * Defines example diagrams of chords and scales and lets them pass by in an endless banner. The
 * notes are worked out once, when the module loads, and rendering only adds the settings that all
 * diagrams share. The module imports the diagram and theory code, so it should be loaded lazily,
 * as illustrations.tsx does.
 */
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramHintCondition } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { readShape } from '../../theory/neck/frets';
import { CAGEDPosition, NotesGenerator } from '../../theory/neck/notes_generator';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { Diagram, type DiagramProps } from '../../widgets/diagrams/diagram';
import styles from './illustrations.module.css';
import { InfiniteBanner } from './infinite_banner';

/**
 * Each scale formula is used twice in its diagram, to generate the notes and as the intervals of
 * the diagram. Sharing the constant keeps the two in agreement.
 */
const minorPentatonic = ChordInterval.formula('R ♭3 4 5 ♭7');
const majorScale = ChordInterval.formula('R 2 3 4 5 6 7');
const { all, none } = DiagramRootHighlight;

/**
 * The root, frets and intervals of an entry have to fit together, because they are given
 * separately. For example, `x 5 7 6 7 5` in standard tuning sounds D, A, C♯, F♯ and A, which are
 * the root, 5, 7, 3 and 5 of D, as in the formula `R 3 5 7`. The list never changes, so the index
 * can serve as the React key.
 */
const necks: readonly DiagramProps[] = [
  {
    rootKey: MusicNote.c,
    notes: readShape('x 3 2 0 1 0'),
    intervals: ChordInterval.formula('R 3 5'),
    rootHighlight: none,
    hint: DiagramHint.none,
  },
  {
    rootKey: MusicNote.a,
    notes: NotesGenerator.generateCAGED(CAGEDPosition.e, minorPentatonic, MusicNote.a),
    intervals: minorPentatonic,
    rootHighlight: all,
    hint: DiagramHint.none,
  },
  {
    rootKey: MusicNote.d,
    notes: readShape('x 5 7 6 7 5'),
    intervals: ChordInterval.formula('R 3 5 7'),
    rootHighlight: all,
    hint: DiagramHint.notes,
  },
  {
    rootKey: MusicNote.a,
    notes: NotesGenerator.generateCAGED(CAGEDPosition.e, majorScale, MusicNote.a),
    intervals: majorScale,
    rootHighlight: all,
    hint: DiagramHint.intervals,
  },
];

/** Endless row of fretboards with examples from the library. */
export const PassingNecks = () => (
  <InfiniteBanner>
    {necks.map((neck, index) => (
      <div key={index} className={styles.neck}>
        <Diagram
          {...neck}
          length={5}
          vertical
          hintCondition={DiagramHintCondition.matchInterval}
          playOnDrag
        />
      </div>
    ))}
  </InfiniteBanner>
);
