import clsx from 'clsx';
import { type CSSProperties, memo, type ReactNode, useId, useState } from 'react';
import { GuitarPlayer } from '../../audio/guitar_player';
import { useTexts } from '../../l10n/use_texts';
import type { VoicedChord } from '../../library/progression_voicings_preferences';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { DiagramHintCondition } from '../../theory/neck/diagram_hint_condition';
import type { MusicNote } from '../../theory/notes/music_note';
import type { ProgressionElement } from '../../theory/progressions/progression_element';
import { ProgressionElementDuration } from '../../theory/progressions/progression_element_duration';
import { DragBounce } from '../../widgets/animation/drag_bounce';
import { openDiagram } from '../../widgets/diagram_page/diagram_page';
import { Diagram, type DiagramProps } from '../../widgets/diagrams/diagram';
import { DiagramController } from '../../widgets/diagrams/diagram_controller';
import { strumsBackwards } from '../../widgets/diagrams/strum';
import { plainKeys, plainType, tonesFromBass } from './plain_chords';
import styles from './progression_row.module.css';

interface ProgressionChordProps {
  element: ProgressionElement;
  root: MusicNote;
  voicing: VoicedChord | undefined;
}

const { firstHalf, secondHalf } = ProgressionElementDuration;

/** Draws a chord of a progression with its diagram, Roman numeral and name. Chords of half a bar are narrower. */
export const ProgressionChord = memo(function ProgressionChord({
  element,
  root,
  voicing,
}: ProgressionChordProps) {
  const texts = useTexts();
  const [controller] = useState(() => new DiagramController());
  const name = element.inversion.chordName(texts, root, plainType(element));

  const play = (reversed = false) => {
    if (voicing) return controller.play(reversed);
    const keys = plainKeys(element, root);
    GuitarPlayer.instance.playChordBasic(reversed ? keys.reverse() : keys);
  };

  const look = [
    styles.chord,
    element.duration === firstHalf && styles.firstHalf,
    element.duration === secondHalf && styles.secondHalf,
  ];
  return (
    <div className={clsx(look)}>
      <DragBounce className={styles.box} onDrag={delta => play(strumsBackwards(delta))}>
        {voicing && <ChordDiagram {...{ root, voicing, name, controller }} />}
        <button type="button" className={styles.caption} onClick={() => play()}>
          <ChordLegend element={element} />
          <span className={styles.name}>
            <FittingText width={letterWidth(name)}>{name}</FittingText>
          </span>
        </button>
      </DragBounce>
    </div>
  );
});

interface ChordDiagramProps {
  root: MusicNote;
  voicing: VoicedChord;
  name: string;
  controller: DiagramController;
}

/** Diagram of a chord in a progression. A tap opens the diagram on a separate page. */
function ChordDiagram({ root, voicing: [type, voicing], name, controller }: ChordDiagramProps) {
  const heroTag = useId();
  const diagram: DiagramProps = {
    rootKey: root,
    notes: voicing.shownNotes,
    intervals: type.intervals,
    length: 6,
    fretNumbers: false,
    showOpenStrings: true,
    hintCondition: DiagramHintCondition.matchInterval,
    name,
    // Unique id for the animation that opens the diagram.
    heroTag,
  };
  return (
    <button type="button" className={styles.diagram} onClick={() => openDiagram(diagram, { title: name })}>
      <Diagram {...diagram} controller={controller} />
    </button>
  );
}

/** Roman numeral of a chord, with its quality as superscript and its bass interval as subscript: V⁷/3. */
function ChordLegend({ element }: { element: ProgressionElement }) {
  const { str, quality, inversion } = element;
  const bass = inversion === ChordInversion.root ? '' : `/${tonesFromBass(element)[0]?.symbol}`;
  return (
    <span className={styles.legend}>
      <FittingText width={letterWidth(str) + 0.54 * letterWidth(quality.symbol, bass)}>
        <span>{str}</span>
        <span className={styles.marks}>
          <sup>{quality.symbol}</sup>
          <sub>{bass}</sub>
        </span>
      </FittingText>
    </span>
  );
}

/** Estimates the width of the widest text as a number of capital letters. Narrow letters such as "I" count half. */
function letterWidth(...texts: string[]): number {
  return Math.max(...texts.map(text => text.length - 0.5 * text.replace(/[^Ii♭/]/g, '').length));
}

/** Text in the box of a chord in the progression library. The font gets smaller if the text is too wide for the box. */
const FittingText = ({ width, children }: { width: number; children: ReactNode }) => (
  <span className={styles.fitting} style={{ '--width': width } as CSSProperties}>
    {children}
  </span>
);
