import { AlteredChordType, MinorMajor7ChordType } from '../../theory/chords/chord_type';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { DiatonicScale, HarmonicMinorScale, MelodicMinorScale } from '../../theory/scales/scale_type';
import { chord, row } from '../blocks/diagram_blocks';
import { scaleDrone } from '../blocks/sound_blocks';
import { p } from '../blocks/text_blocks';
import { allToggles, chapter, type LessonContent } from '../lesson_content';
import {
  adjacentStrings,
  ePosition,
  fullFretboard,
  furtherPositions,
  onAdjacentStrings,
  plain,
  singleString,
  titleOf,
} from './scale_chapters';
import { stacked, withIntervals } from './scale_formulas';
import { compared } from './scale_positions';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';
import { alongStrings, wholeNeck } from './scale_strips';

const { melodicMinor } = MelodicMinorScale;
const { harmonicMinor } = HarmonicMinorScale;
const { major, minor } = DiatonicScale;
const { d } = MusicNote;
const { octave, p11 } = ChordInterval;

export const content: LessonContent = {
  chapters: [
    chapter(
      'melodicMinor',
      titleOf(melodicMinor),
      plain,
      p(t => t.lessonScaleMelodicMinorIntroduction),
      stacked(withIntervals(minor), withIntervals(harmonicMinor)),
      p(t => t.lessonScaleMelodicMinorProblem),
      scaleDrone(melodicMinor),
      withIntervals(melodicMinor),
      p(t => t.lessonScaleMelodicMinorComparison),
    ),
    chapter(
      'usage',
      t => t.usage,
      allToggles,
      p(t => t.lessonScaleMelodicMinorUsage),
      row([
        chord(MinorMajor7ChordType.minMaj7, 'x 5 7 6 6 x', { rootKey: d, startFret: 4 }),
        chord(AlteredChordType.dom7Sharp9, 'x 5 4 5 6 x', { rootKey: d }),
      ]),
      p(t => t.lessonScaleMelodicMinorAscendingDescending),
    ),
    singleString(
      p(t => t.lessonScaleSingleStringIntro),
      withIntervals(melodicMinor),
      alongStrings(melodicMinor, { E: octave }),
      p(t => t.lessonScaleMelodicMinorSingleStringIdea),
    ),
    adjacentStrings(...onAdjacentStrings(melodicMinor, { A: p11 })),
    ePosition(
      p(t => t.lessonScaleHarmonicMinorEPositionIntro),
      compared(melodicMinor, 'E', minor),
    ),
    ...furtherPositions(melodicMinor, minor),
    fullFretboard(
      p(t => t.lessonScaleFinalFull),
      wholeNeck(melodicMinor),
      p(t => t.lessonScaleHarmonicMinorFullFretboardComparison),
      wholeNeck(minor),
    ),
  ],
  recap: scaleRecap([melodicMinor]),
  ...scaleQuizzes(melodicMinor, { soundsLike: [minor, harmonicMinor, melodicMinor, major] }),
};
