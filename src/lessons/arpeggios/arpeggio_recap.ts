/*
 * Builds the recap page of arpeggio lessons as a function from the current choices to a list of
 * blocks. The user picks an arpeggio, then a system of shapes or the view with smaller arpeggios.
 * A button sets its own choice and, through `also`, adjusts the others, so that the page isn't
 * left with a system or view that the new arpeggio lacks. At the end, `shapes` turns the choices
 * into diagrams or formulas.
 */
import { arpeggioOctaves, arpeggioPositions, nestedTones } from '../../blocks/arpeggio_blocks';
import { type Block, sideBySide } from '../../blocks/block';
import { iconToggle, keySlider, segments } from '../../blocks/control_blocks';
import { chordFormula } from '../../blocks/formula_blocks';
import { arpeggioDrones } from '../../blocks/sound_blocks';
import { gap, type Text } from '../../blocks/text_blocks';
import { ArpeggioSystemType } from '../../theory/arpeggios/arpeggio_system_type';
import { AnyChordType } from '../../theory/chords/any_chord_type';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  type SubChordType,
} from '../../theory/chords/chord_type';
import { MusicNote } from '../../theory/notes/music_note';
import { formulaLength } from '../chords/formula_length';
import { allToggles, type LessonRecap, recap } from '../lesson_content';

const { caged, oneOctave, twoOctaves } = ArpeggioSystemType;
const { add9, maj6 } = MajorChordType;
const { minAdd9, min6 } = MinorChordType;
const { dom7Sus4, dom13Sus4 } = DominantChordType;
const { dim7, min7Flat5 } = AlteredChordType;

/**
 * The first argument of `segments` and `iconToggle` is the name of one of these properties, so
 * both must be renamed together.
 */
interface Choices {
  type: SubChordType;
  key: MusicNote;
  system: ArpeggioSystemType;
  /** True to show the smaller arpeggios that the selected arpeggio contains. False to show its fretboard diagrams. */
  decomposed: boolean;
}

/**
 * Recap that plays arpeggios and shows their fretboard diagrams. A button replaces the diagrams by the smaller arpeggios
 * that an arpeggio contains, such as Emin in Cmaj7.
 */
export const arpeggioRecap = (
  groups: readonly (readonly SubChordType[])[],
  { hasCAGED = true }: { hasCAGED?: boolean } = {},
): LessonRecap => {
  const types = groups.flat();
  return recap<Choices>({
    start: {
      type: types[0] ?? MajorChordType.maj,
      key: MusicNote.a,
      system: hasCAGED ? caged : oneOctave,
      decomposed: false,
    },
    toggles: allToggles,
    // The rows of buttons all control `type`, so a selection in one row replaces that in another.
    blocks: ({ type, key, system, decomposed }) => [
      arpeggioDrones([type], { named: false }),
      ...groups.flatMap((group, index) => [
        ...(index > 0 ? [gap(8)] : []),
        segments(
          'type',
          type,
          group.map(type => [type, texts => ChordInversion.root.chordName(texts, key, type)] as const),
          {
            // The parameter is the newly selected arpeggio and hides the outer `type`. From one
            // octave, a tap on 9sus4 switches to two octaves. From the decomposed 9sus4, a tap on
            // 7sus4 returns to the diagrams.
            also: type => ({
              // Extended arpeggios, such as ninth arpeggios, have no one-octave shapes.
              system: type.isExtended && system === oneOctave ? twoOctaves : system,
              decomposed: decomposed && canDecompose(type),
            }),
          },
        ),
      ]),
      gap(16),
      sideBySide(
        [
          segments('system', decomposed ? undefined : system, systemsOf(type, hasCAGED), {
            // While the smaller arpeggios are visible, no system is marked as selected, and a tap
            // on a system leaves that view.
            also: () => ({ decomposed: false }),
          }),
          ...(canDecompose(type)
            ? [iconToggle('decomposed', decomposed, 'decompose', texts => texts.lessonArpeggioDecomp)]
            : []),
        ],
        { gap: 8, compact: true },
      ),
      gap(decomposed ? 16 : 8),
      chordFormula(type, {
        isArpeggio: true,
        useRootInLabel: true,
        length: formulaLength(type, types),
        ...(decomposed ? { padding: 12 } : { padding: 24, label: '' }),
      }),
      ...shapes(type, key, decomposed ? undefined : system),
    ],
  });
};

/**
 * These have four notes and would pass the size test in `canDecompose`, which rules out triads, so
 * they are excluded by name.
 */
const indivisible: readonly SubChordType[] = [maj6, min6, dom7Sus4];

/** Returns true if the arpeggio contains smaller arpeggios that are worth learning. */
const canDecompose = (type: SubChordType) =>
  type.intervals.size > 3 &&
  !(type instanceof AlteredChordType && type !== dim7 && type !== min7Flat5) &&
  !indivisible.includes(type);

/**
 * Two octaves are offered for every arpeggio, which is why a switch to an extended one can fall
 * back to them. Without CAGED, an extended arpeggio has just this one button.
 */
function systemsOf(type: SubChordType, hasCAGED: boolean): (readonly [ArpeggioSystemType, Text])[] {
  const systems = [...(hasCAGED ? [caged] : []), ...(type.isExtended ? [] : [oneOctave]), twoOctaves];
  return systems.map(system => [system, texts => system.str(texts)]);
}

/**
 * An undefined `system` stands for the decomposed view. CAGED must be handled first, because the
 * next line treats any other system as one or two octaves.
 */
function shapes(type: SubChordType, key: MusicNote, system: ArpeggioSystemType | undefined): Block[] {
  if (system === caged) return [arpeggioPositions(type, key)];
  if (system) return [arpeggioOctaves(type, key, system === oneOctave ? 1 : 2)];
  // The replacement is used both to find the tones and to draw the formulas, so that the indexes
  // fit the chord on display.
  const whole = type === dom13Sus4 ? AnyChordType.dom13Sus4With11 : type;
  // Index 0 isn't added here, unlike in the decomposition chapters, because the formula of the
  // whole arpeggio is already above.
  const tones = type === add9 || type === minAdd9 ? [1] : nestedTones(whole);
  return [
    ...tones.map(tone =>
      chordFormula(whole, { isArpeggio: true, useRootInLabel: true, padding: 12, decompositionIndex: tone }),
    ),
    keySlider({ accidentals: 'withNotes' }),
    gap(),
  ];
}
