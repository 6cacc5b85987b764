import { useState } from 'react';
import { ChordInversion } from '../../../theory/chords/chord_inversion';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
} from '../../../theory/chords/chord_type';
import { DiagramHint } from '../../../theory/neck/diagram_hint';
import { ChordInterval } from '../../../theory/notes/chord_interval';
import { MusicNote } from '../../../theory/notes/music_note';
import { DiatonicScale, PentatonicScale } from '../../../theory/scales/scale_type';
import { ValueNotifier } from '../../../utils/value_notifier';
import { KeyScope } from '../../../widgets/diagrams/key_scope';
import { HintsToggle, RootHighlightToggle } from '../../../widgets/toggles/display_toggles';
import { NoteSlider } from '../../lessons/blocks/note_slider';
import { StringSlider } from '../../lessons/blocks/string_slider';
import { ChordFormula } from '../../lessons/formulas/chord_formula';
import { ChordFormulas } from '../../lessons/formulas/chord_formulas';
import { DropChordFormula } from '../../lessons/formulas/drop_chord_formula';
import { IntervalFormula } from '../../lessons/formulas/interval_formula';
import { ScaleFormula } from '../../lessons/formulas/scale_formula';
import { Exhibit } from '../exhibit';

const { root, min3, p5, aug4, maj6, maj9, octave } = ChordInterval;
const { intervals: hintIntervals, notes: hintNotes } = DiagramHint;

const sharedKey = new ValueNotifier(MusicNote.c);

/** Intervals, chords and scales spelled in boxes, and the sliders that choose what they show. */
export default function Formulas() {
  const [string, setString] = useState(0);
  return (
    <KeyScope value={sharedKey}>
      <Exhibit name="Toggles">
        <HintsToggle /> <RootHighlightToggle />
      </Exhibit>
      <Exhibit name="Intervals: a fifth, an augmented fourth, right and wrong answers, inverted, descending">
        <IntervalFormula interval={p5} />
        <IntervalFormula interval={aug4} />
        <IntervalFormula interval={p5} correct />
        <IntervalFormula interval={min3} correct={false} />
        <IntervalFormula interval={min3} inverted />
        <IntervalFormula interval={min3} reversed />
      </Exhibit>
      <Exhibit name="A key's notes, its natural degrees, two octaves">
        <IntervalFormula interval={root} hint={hintNotes} />
        <IntervalFormula interval={root} hint={hintNotes} useFlats={false} />
        <IntervalFormula interval={root} basicView hint={hintIntervals} />
        <IntervalFormula interval={maj9} semitoneRange={23} hint={hintIntervals} />
      </Exhibit>
      <Exhibit name="Note sliders: notes, chords, natural notes; a string slider">
        <NoteSlider accidentals="always" />
        <NoteSlider type={MinorChordType.min7} />
        <NoteSlider naturalsOnly />
        <StringSlider stringIndex={string} offset={2} onChanged={setString} />
      </Exhibit>
      <Exhibit name="A chord in its inversions">
        <ChordFormulas
          types={[MajorChordType.maj]}
          inversions={[ChordInversion.root, ChordInversion.first, ChordInversion.second]}
        />
      </Exhibit>
      <Exhibit name="Chords beside each other">
        <ChordFormulas types={[MajorChordType.maj, DominantChordType.dom7, MajorChordType.maj9]} />
        <ChordFormulas
          types={[AlteredChordType.aug, AlteredChordType.dim7]}
          rootKey={MusicNote.a}
          useRootInLabel
        />
      </Exhibit>
      <Exhibit name="A chord within a chord; the same as an explanation; a chord without a type">
        <ChordFormula type={MajorChordType.maj9} isArpeggio useRootInLabel />
        <ChordFormula type={MajorChordType.maj9} decompositionIndex={1} isArpeggio useRootInLabel />
        <ChordFormula
          type={MajorChordType.maj9}
          decompositionIndex={1}
          useRootInLabel
          isQuizExplanation
          shortName
        />
        <ChordFormula type={ChordInterval.formula('R 3 5 7 9 11')} label="Major 11" rootHint={hintNotes} />
      </Exhibit>
      <Exhibit name="Drop 2 voicings">
        {ChordInversion.values.slice(0, 4).map(inversion => (
          <DropChordFormula
            key={inversion.memberName}
            type={MajorChordType.maj7}
            inversion={inversion}
            drop={2}
          />
        ))}
      </Exhibit>
      <Exhibit name="Scales: a minor pentatonic, the major one from its sixth, an answer">
        <ScaleFormula scale={PentatonicScale.minorPentatonic} padding={0} />
        <ScaleFormula scale={PentatonicScale.majorPentatonic} startInterval={maj6} padding={0} />
        <ScaleFormula
          scale={DiatonicScale.lydian}
          padding={0}
          success={new Set([root, aug4])}
          error={new Set([octave, min3])}
        />
      </Exhibit>
    </KeyScope>
  );
}
