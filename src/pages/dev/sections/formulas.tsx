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
import { ChordFormula } from '../../../widgets/diagrams/chord_formula';
import { ChordFormulas } from '../../../widgets/diagrams/chord_formulas';
import { DropChordFormula } from '../../../widgets/diagrams/drop_chord_formula';
import { IntervalFormula, IntervalFormulas } from '../../../widgets/diagrams/interval_formula';
import { KeyScope } from '../../../widgets/diagrams/key_scope';
import { NoteSlider } from '../../../widgets/diagrams/note_slider';
import { ScaleFormula, ScaleFormulas } from '../../../widgets/diagrams/scale_formula';
import { StringSlider } from '../../../widgets/diagrams/string_slider';
import { HintsToggle, RootHighlightToggle } from '../../../widgets/toggles/display_toggles';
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
        <IntervalFormula interval={root} hints={hintNotes} />
        <IntervalFormula interval={root} hints={hintNotes} useFlats={false} />
        <IntervalFormula interval={root} basicView hints={hintIntervals} />
        <IntervalFormula interval={maj9} semitoneRange={23} hints={hintIntervals} />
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
          keySlider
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
        <ChordFormula
          intervals={ChordInterval.formula('R 3 5 7 9 11')}
          labelTxt="Major 11"
          rootHint={hintNotes}
        />
      </Exhibit>
      <Exhibit name="Drop 2 voicings">
        <IntervalFormulas>{DropChordFormula.forType(MajorChordType.maj7, 2)}</IntervalFormulas>
      </Exhibit>
      <Exhibit name="Scales: a minor pentatonic, the major one from its sixth, an answer">
        <ScaleFormulas>
          <ScaleFormula type={PentatonicScale.minorPentatonic} padding={0} />
          <ScaleFormula type={PentatonicScale.majorPentatonic} startInterval={maj6} padding={0} />
          <ScaleFormula
            type={DiatonicScale.lydian}
            padding={0}
            success={new Set([root, aug4])}
            error={new Set([octave, min3])}
          />
        </ScaleFormulas>
      </Exhibit>
    </KeyScope>
  );
}
