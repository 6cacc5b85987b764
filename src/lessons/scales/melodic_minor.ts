/*
 * Assembles the melodic minor lesson by deriving the scale from natural and harmonic minor. It
 * then shows chords connected with the scale, and leaves the neck to fretboardChapters with
 * natural minor as the comparison. The recap and the quizzes cover melodic minor only, though the
 * other scales serve as similar sounds.
 */
import { chord, row } from '../../blocks/diagram_blocks';
import { scaleDrone } from '../../blocks/sound_blocks';
import { p } from '../../blocks/text_blocks';
import { AlteredChordType, MinorMajor7ChordType } from '../../theory/chords/chord_type';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { DiatonicScale, HarmonicMinorScale, MelodicMinorScale } from '../../theory/scales/scale_type';
import { allToggles, chapter, type LessonContent, rootToggle } from '../lesson_content';
import { fretboardChapters, titleOf } from './scale_chapters';
import { stacked, withIntervals } from './scale_formulas';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';

const { melodicMinor } = MelodicMinorScale;
/**
 * Harmonic minor is the middle step of the derivation. Its sixth and seventh lie three semitones
 * apart (8 and 11), and melodic minor closes that gap by raising the sixth to 9.
 */
const { harmonicMinor } = HarmonicMinorScale;
const { major, minor } = DiatonicScale;
const { d } = MusicNote;
const { p11 } = ChordInterval;

/**
 * Both chord shapes have their root at fret 5 of the A string, which is D, so they must change
 * together with rootKey. The first spells D A C♯ F, a minor chord with a major seventh. The second
 * spells D F♯ C F, where F acts as the ♯9. The first has no fret below 5, and its startFret of 4
 * matches the lowest fret of the second.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'melodicMinor',
      titleOf(melodicMinor),
      rootToggle,
      p(t => t.lessonScaleMelodicMinorIntroduction),
      stacked(withIntervals(minor), withIntervals(harmonicMinor)),
      p(t => t.lessonScaleMelodicMinorProblem),
      withIntervals(melodicMinor),
      scaleDrone(melodicMinor),
      p(t => t.lessonScaleMelodicMinorComparison),
    ),
    chapter(
      'usage',
      t => t.usage,
      allToggles,
      p(t => t.lessonScaleMelodicMinorUsage),
      row([
        chord(MinorMajor7ChordType.minMaj7, 'x 5 7 6 6 x', { rootKey: d, named: true, startFret: 4 }),
        chord(AlteredChordType.dom7Sharp9, 'x 5 4 5 6 x', { rootKey: d, named: true }),
      ]),
      p(t => t.lessonScaleMelodicMinorAscendingDescending),
    ),
    ...fretboardChapters(
      melodicMinor,
      minor,
      { A: p11 },
      {
        singleString: t => t.lessonScaleMelodicMinorSingleStringIdea,
        // This text and the next one are shared with the harmonic minor lesson, so an edit here
        // changes that lesson as well.
        ePosition: t => t.lessonScaleHarmonicMinorEPositionIntro,
        fullFretboard: t => t.lessonScaleHarmonicMinorFullFretboardComparison,
      },
    ),
  ],
  recap: scaleRecap([melodicMinor]),
  ...scaleQuizzes(melodicMinor, { soundsLike: [minor, harmonicMinor, melodicMinor, major] }),
};
