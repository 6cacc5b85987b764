/*
 * Renders a gallery of fretboards, each group varying one or two props while the rest come from a
 * few base shapes declared at module level. Each base pairs a root and fret positions with a
 * matching interval set, and the exhibits spread it into Diagram with overrides after it. Only the
 * two page tiles open a page. The toggles at the top sit beside samples that leave those props
 * unset as well as samples that fix them.
 */
import Button from '@mui/material/Button';
import { useStore } from '@nanostores/react';
import type { ReactNode } from 'react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import { MajorChordType, MinorChordType } from '../../../theory/chords/chord_type';
import { DiagramHint } from '../../../theory/neck/diagram_hint';
import { DiagramHintCondition } from '../../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../../theory/neck/diagram_root_highlight';
import { readShape, shiftKey } from '../../../theory/neck/frets';
import { ChordInterval } from '../../../theory/notes/chord_interval';
import { KeyMenuType } from '../../../theory/notes/key_menu_type';
import { MusicNote } from '../../../theory/notes/music_note';
import { DiatonicScale, PentatonicScale } from '../../../theory/scales/scale_type';
import { ValueNotifier } from '../../../utils/value_notifier';
import { type DiagramPageOptions, openDiagram } from '../../../widgets/diagram_page/diagram_page';
import { Diagram, type DiagramProps } from '../../../widgets/diagrams/diagram';
import { primaryColours, toneColours } from '../../../widgets/formulas/formula_colours';
import {
  HintsToggle,
  LegendToggle,
  OrientationToggle,
  PowerUserToggle,
  RootHighlightToggle,
} from '../../../widgets/toggles/display_toggles';
import { DiagramSymbol } from '../../lessons/blocks/diagram_symbol';
import { NoColorSvg } from '../../lessons/blocks/svg_picture';
import { Exhibit } from '../exhibit';

/**
 * The shape lists one entry per string from the lowest, so the sounding notes are C E G C E, the
 * 1, 3 and 5 of the major chord. With no fretNumbers set, this base lets the fret number exhibit
 * show the undefined case.
 */
const openC: DiagramProps = {
  rootKey: MusicNote.c,
  notes: readShape('x 3 2 0 1 0'),
  intervals: MajorChordType.maj.intervals,
  showOpenStrings: true,
  length: 6,
};
const barre: DiagramProps = {
  rootKey: MusicNote.a,
  notes: readShape('5 7 7 6 5 5'),
  intervals: MajorChordType.maj.intervals,
};
/**
 * Going by the order of the fret number exhibit, false does not mean "no numbers": undefined gives
 * none, false the first, true all. Removing the line would therefore change what is drawn.
 */
const minorSeventh: DiagramProps = {
  rootKey: MusicNote.a,
  notes: readShape('5 x 5 5 5 x'),
  intervals: MinorChordType.min7.intervals,
  showOpenStrings: true,
  fretNumbers: false,
};
/**
 * One inner array per string, lowest first, each holding two frets. On the low string 5 and 8 are
 * A and C, the root and minor third that the interval set expects.
 */
const pentatonic: DiagramProps = {
  rootKey: MusicNote.a,
  notes: [
    [5, 8],
    [5, 7],
    [5, 7],
    [5, 7],
    [5, 8],
    [5, 8],
  ],
  intervals: PentatonicScale.minorPentatonic.intervals,
};
/**
 * The overrides must follow the spread to win. Root and frets move together because the intervals,
 * which are kept, are counted from the root.
 */
const highPentatonic: DiagramProps = {
  ...pentatonic,
  rootKey: MusicNote.d,
  notes: shiftKey(pentatonic.notes, MusicNote.d),
};
/**
 * For each of six strings, keeps the frets from 0 to 12 that hold a note of F major. A scale note
 * at fret 5 passes at 5, since 5 - 5 is 0. The extra 12 at fret 12 covers open strings: a note at
 * fret 0 passes at 0, and again at 12 because 0 - 12 + 12 is 0. Without it the octave of an open
 * note would be dropped.
 */
const neck: DiagramProps = {
  rootKey: MusicNote.f,
  notes: [0, 1, 2, 3, 4, 5].map(string =>
    Array.from({ length: 13 }, (_, fret) => fret).filter(fret =>
      [...DiatonicScale.major.intervals].some(interval =>
        [0, 12].includes(interval.note(MusicNote.f).fret(string) - fret + (fret === 12 ? 12 : 0)),
      ),
    ),
  ),
  intervals: DiatonicScale.major.intervals,
  length: 13,
  startAtLowestFret: false,
  fretNumbers: true,
};
/**
 * Differs from the barre in one fret: the third entry drops from 7 to 6, turning the doubled root
 * A into G♯, the major seventh. The interval set has to change with it.
 */
const seventh = { ...barre, notes: readShape('5 7 6 6 5 5'), intervals: MajorChordType.maj7.intervals };

/**
 * Lives outside the component, so a key chosen on the opened page is still there after this
 * section unmounts.
 */
const sharedKey = new ValueNotifier(MusicNote.a);

/**
 * Lays its children out in as many equal columns as fit. With the default of 110 and a gap of 24,
 * 500 pixels of room hold three columns, as 3 × 110 + 2 × 24 is 378 and a fourth would need 512;
 * the three then stretch to fill the row.
 */
function Samples({ title, width, children }: { title: string; width?: number; children: ReactNode }) {
  return (
    <Exhibit name={title}>
      <div
        style={{
          display: 'grid',
          gridTemplateColumns: `repeat(auto-fill, minmax(${width ?? 110}px, 1fr))`,
          gap: 24,
          padding: 16,
        }}
      >
        {children}
      </div>
    </Exhibit>
  );
}

/**
 * Passes the same diagram object to the preview and to the page, so both show one shape and share
 * its heroTag. The two tiles use different tags.
 */
const Tile = ({ diagram, page }: { diagram: DiagramProps; page: DiagramPageOptions }) => (
  <button type="button" style={{ all: 'unset' }} onClick={() => openDiagram(diagram, page)}>
    <Diagram {...diagram} playOnDrag />
  </button>
);

/** Fretboards in every mode. */
export default function Diagrams() {
  const lefty = useStore(LocalSettings.diagramLefty);
  // Several groups map the same values twice, giving equal keys such as "false". That works
  // because React needs keys to be unique only within one array, and each map is an array of its
  // own. The hint condition samples fix the hint to notes so that the condition alone varies. The
  // empty necks have no notes to derive a position from, hence their explicit defaultStartFret.
  return (
    <>
      <Exhibit name="Toggles">
        <div style={{ display: 'flex', gap: 12, flexWrap: 'wrap' }}>
          <HintsToggle />
          <RootHighlightToggle />
          <OrientationToggle />
          <LegendToggle />
          <PowerUserToggle />
          <Button
            onClick={() => {
              // The label is not updated here: it changes when the store notifies useStore and the
              // component renders again.
              LocalSettings.diagramLefty.value = !lefty;
            }}
          >
            {lefty ? 'left-handed' : 'right-handed'}
          </Button>
        </div>
      </Exhibit>
      <Samples title="Pages: one that changes its key, one that is fixed">
        <Tile
          diagram={{ ...pentatonic, heroTag: 'moves' }}
          page={{ title: key => `${key.symbol} minor pentatonic`, sharedKey, keyMenuType: KeyMenuType.key }}
        />
        <Tile diagram={{ ...openC, heroTag: 'fixed' }} page={{ title: 'C' }} />
      </Samples>
      <Samples title="Shapes">
        {[openC, barre, minorSeventh, pentatonic, seventh].map((diagram, index) => (
          <Diagram key={index} {...diagram} playOnDrag interactive />
        ))}
      </Samples>
      <Samples title="Fret numbers: none, the first, all; at the nut and up the neck">
        {[undefined, false, true].map(fretNumbers => (
          <Diagram key={`${fretNumbers}`} {...openC} fretNumbers={fretNumbers} playOnDrag />
        ))}
        {[undefined, false, true].map(fretNumbers => (
          <Diagram key={`${fretNumbers}`} {...highPentatonic} fretNumbers={fretNumbers} playOnDrag />
        ))}
      </Samples>
      <Samples title="Hints: none, notes, intervals">
        {DiagramHint.values.map(hint => (
          <Diagram key={hint.memberName} {...openC} hint={hint} />
        ))}
        {DiagramHint.values.map(hint => (
          <Diagram key={hint.memberName} {...pentatonic} hint={hint} />
        ))}
      </Samples>
      <Samples title="Root highlights: none, first, middle, last, all">
        {DiagramRootHighlight.values.map(rootHighlight => (
          <Diagram key={rootHighlight.memberName} {...pentatonic} rootHighlight={rootHighlight} />
        ))}
      </Samples>
      <Samples title="Hint conditions">
        {DiagramHintCondition.values.map(hintCondition => (
          <Diagram
            key={hintCondition.memberName}
            {...openC}
            hintCondition={hintCondition}
            hint={DiagramHint.notes}
          />
        ))}
      </Samples>
      <Samples title="Highlighted thirds, questions on thirds alone, an empty neck at the nut and at fret 5">
        <Diagram {...seventh} highlightedIntervals={new Set([ChordInterval.maj3])} />
        <Diagram
          {...seventh}
          hint={DiagramHint.intervals}
          hintCondition={DiagramHintCondition.never}
          questionIntervals={new Set([ChordInterval.maj3])}
        />
        <Diagram
          rootKey={MusicNote.dFlat}
          notes={readShape('x 4 3 4 4 6')}
          intervals={ChordInterval.formula('R 3 ♭5 ♭7 ♯9 ♭13')}
        />
        <Diagram
          rootKey={MusicNote.gFlat}
          notes={readShape('2 x 1 2 1 x')}
          intervals={ChordInterval.formula('R ♭3 ♭5 ♭♭7')}
        />
        <Diagram {...barre} notes={[]} defaultStartFret={0} fretNumbers />
        <Diagram {...barre} notes={[]} defaultStartFret={5} fretNumbers />
      </Samples>
      <Samples title="Large" width={300}>
        <Diagram {...openC} fretNumbers interactive playOnDrag />
      </Samples>
      <Exhibit name="Symbols of a legend">
        <DiagramSymbol text="R" color={primaryColours.color} textColor={primaryColours.onColor} />{' '}
        <DiagramSymbol text="♭3" color={toneColours.color} textColor={toneColours.onColor} />
      </Exhibit>
      <Samples title="Pictures" width={150}>
        {['neck', 'cmajor', 'gmajor_bis', 'amajor_barre'].map(name => (
          <NoColorSvg key={name} asset={`assets/svg/${name}.svg`} />
        ))}
      </Samples>
      <Samples title="The whole neck" width={320}>
        <Diagram {...neck} vertical={false} interactive playOnDrag />
        <Diagram {...neck} vertical={false} useFlats={false} hint={DiagramHint.notes} />
      </Samples>
    </>
  );
}
