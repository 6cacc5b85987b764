/*
 * Builds the interactive recap at the end of a scale lesson from a list of scales. `recap` holds
 * the current choices, and `blocks` turns them into a drone, selectors, a formula, a diagram and a
 * key slider. The `caged` choice decides whether `fivePositions` or `wholeNeck` draws the selected
 * scale. Both take the intervals from the scale and the root from `key`.
 */
import { type Block, box } from '../../blocks/block';
import { keySlider, segments } from '../../blocks/control_blocks';
import { diagram } from '../../blocks/diagram_blocks';
import { scaleFormula } from '../../blocks/formula_blocks';
import { cagedPositions } from '../../blocks/position_blocks';
import { scaleDrone } from '../../blocks/sound_blocks';
import { gap } from '../../blocks/text_blocks';
import { MusicNote } from '../../theory/notes/music_note';
import { CAGEDScalePosition, FullScalePosition } from '../../theory/scales/scale_system_type';
import { DiatonicScale, type SubScaleType } from '../../theory/scales/scale_type';
import { allToggles, type LessonRecap, recap } from '../lesson_content';

/**
 * The strings 'scale' and 'caged' passed to `segments` below match these field names, so rename
 * them together.
 */
interface Choices {
  scale: SubScaleType;
  /** True to show the five CAGED positions, false to show the whole fretboard. */
  caged: boolean;
  /**
   * Passed only to the diagram functions; the drone and the formula receive just the scale.
   */
  key: MusicNote;
}

/** Recap that plays the scales of a lesson and shows their positions in any key. */
export const scaleRecap = (scales: readonly SubScaleType[]): LessonRecap =>
  recap<Choices>({
    start: { scale: scales[0] ?? DiatonicScale.major, caged: true, key: MusicNote.e },
    toggles: allToggles,
    // The scale selector appears only if there is a choice: a lesson with one scale goes straight
    // from the drone to the CAGED switch.
    blocks: ({ scale, caged, key }) => [
      scaleDrone(scale),
      gap(8),
      ...(scales.length > 1
        ? [
            gap(8),
            segments(
              'scale',
              scale,
              scales.map(scale => [scale, t => scale.str(t)] as const),
            ),
            gap(8),
          ]
        : []),
      segments('caged', caged, [
        [true, t => t.enumCAGED],
        [false, t => t.enumFull],
      ]),
      scaleFormula(scale, { label: '' }),
      caged ? fivePositions(scale, key) : wholeNeck(scale, key),
      keySlider({ accidentals: 'withNotes' }),
    ],
  });

/**
 * The frets are computed for the root A whatever `key` is, and the selected key is handed to
 * `cagedPositions` separately.
 */
const fivePositions = ({ intervals }: SubScaleType, key: MusicNote): Block => {
  const { cPosition, aPosition, gPosition, ePosition, dPosition } = CAGEDScalePosition;
  const frets = (position: CAGEDScalePosition) => position.frets(intervals, MusicNote.a);
  const shapes = {
    C: frets(cPosition),
    A: frets(aPosition),
    G: frets(gPosition),
    E: frets(ePosition),
    D: frets(dPosition),
  };
  return cagedPositions(shapes, { intervals, key, order: 'EDCAG' });
};

/**
 * Unlike `fivePositions`, this asks for the frets in the selected key directly. If there are none,
 * the diagram gets an empty list.
 */
const wholeNeck = ({ intervals }: SubScaleType, rootKey: MusicNote): Block =>
  box(
    { padding: 24 },
    diagram(FullScalePosition.full.frets(intervals, rootKey) ?? [], intervals, {
      rootKey,
      length: 13,
      startFret: 0,
      fretNumbers: true,
      vertical: false,
    }),
  );
