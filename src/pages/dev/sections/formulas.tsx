/*
 * Lays out formulas for intervals, chords and scales as block lists, each built by a formula
 * function and drawn by Blocks. A single KeyScope around everything supplies the key, so the
 * sliders and the formulas that name no rootKey of their own share one notifier. The string slider
 * is the exception, as its position is kept in component state.
 */
import { useState } from 'react';
import {
  chordFormula,
  chordFormulas,
  dropFormula,
  intervalFormula,
  scaleFormula,
} from '../../../blocks/formula_blocks';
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
import { Blocks } from '../../lessons/blocks/blocks';
import { NoteSlider } from '../../lessons/blocks/note_slider';
import { StringSlider } from '../../lessons/blocks/string_slider';
import { Exhibit } from '../exhibit';

/**
 * These go into the success and error sets further down. A Set matches objects by identity, so
 * they must be the class's own constants and not equal copies.
 */
const { root, min3, p5, aug4, maj6, maj9, octave } = ChordInterval;
/**
 * Serves both hint, which applies to a whole formula, and rootHint, used on the chord that has no
 * type.
 */
const { intervals: hintIntervals, notes: hintNotes } = DiagramHint;

/**
 * Created once per module load, so the chosen key outlasts a remount of the section. Creating it
 * during render would reset it to C each time.
 */
const sharedKey = new ValueNotifier(MusicNote.c);

/** Intervals, chords and scales spelled in boxes, and the sliders that choose what they show. */
export default function Formulas() {
  // The string slider is controlled: it shows this index and reports changes through onChanged, so
  // without the setter it would have no new value to show.
  const [string, setString] = useState(0);
  // Some arguments depend on theory. A major ninth spans 14 semitones, more than one octave, so
  // its formula gets a range of 23. Maj7 has four notes, hence four inversions for drop 2, taken
  // from the front of the values. C major pentatonic started from its sixth runs A C D E G, the
  // notes of A minor pentatonic. In the Lydian answer the augmented fourth belongs to the scale
  // while the minor third does not. The six-note chord is a bare formula, so its name comes from
  // label.
  return (
    <KeyScope value={sharedKey}>
      <Exhibit name="Toggles">
        <HintsToggle /> <RootHighlightToggle />
      </Exhibit>
      <Exhibit name="Intervals: a fifth, an augmented fourth, right and wrong answers, inverted, descending">
        <Blocks
          blocks={[
            intervalFormula(p5),
            intervalFormula(aug4),
            intervalFormula(p5, { correct: true }),
            intervalFormula(min3, { correct: false }),
            intervalFormula(min3, { inverted: true }),
            intervalFormula(min3, { reversed: true }),
          ]}
        />
      </Exhibit>
      <Exhibit name="A key's notes, its natural degrees, two octaves">
        <Blocks
          blocks={[
            intervalFormula(root, { hint: hintNotes }),
            intervalFormula(root, { hint: hintNotes, useFlats: false }),
            intervalFormula(root, { basicView: true, hint: hintIntervals }),
            intervalFormula(maj9, { semitoneRange: 23, hint: hintIntervals }),
          ]}
        />
      </Exhibit>
      <Exhibit name="Note sliders: notes, chords, natural notes; a string slider">
        <NoteSlider accidentals="always" />
        <NoteSlider type={MinorChordType.min7} />
        <NoteSlider naturalsOnly />
        <StringSlider stringIndex={string} offset={2} onChanged={setString} />
      </Exhibit>
      <Exhibit name="A chord in its inversions">
        <Blocks
          blocks={[
            chordFormulas([MajorChordType.maj], {
              inversions: [ChordInversion.root, ChordInversion.first, ChordInversion.second],
            }),
          ]}
        />
      </Exhibit>
      <Exhibit name="Chords beside each other">
        <Blocks
          blocks={[
            chordFormulas([MajorChordType.maj, DominantChordType.dom7, MajorChordType.maj9]),
            chordFormulas([AlteredChordType.aug, AlteredChordType.dim7], {
              rootKey: MusicNote.a,
              useRootInLabel: true,
            }),
          ]}
        />
      </Exhibit>
      <Exhibit name="A chord within a chord; the same as an explanation; a chord without a type">
        <Blocks
          blocks={[
            chordFormula(MajorChordType.maj9, { isArpeggio: true, useRootInLabel: true }),
            chordFormula(MajorChordType.maj9, {
              decompositionIndex: 1,
              isArpeggio: true,
              useRootInLabel: true,
            }),
            chordFormula(MajorChordType.maj9, {
              decompositionIndex: 1,
              useRootInLabel: true,
              isQuizExplanation: true,
              shortName: true,
            }),
            chordFormula(ChordInterval.formula('R 3 5 7 9 11'), { label: 'Major 11', rootHint: hintNotes }),
          ]}
        />
      </Exhibit>
      <Exhibit name="Drop 2 voicings">
        <Blocks
          blocks={ChordInversion.values
            .slice(0, 4)
            .map(inversion => dropFormula(MajorChordType.maj7, inversion, 2))}
        />
      </Exhibit>
      <Exhibit name="Scales: a minor pentatonic, the major one from its sixth, an answer">
        <Blocks
          blocks={[
            scaleFormula(PentatonicScale.minorPentatonic, { padding: 0 }),
            scaleFormula(PentatonicScale.majorPentatonic, { startInterval: maj6, padding: 0 }),
            scaleFormula(DiatonicScale.lydian, {
              padding: 0,
              success: new Set([root, aug4]),
              error: new Set([octave, min3]),
            }),
          ]}
        />
      </Exhibit>
    </KeyScope>
  );
}
