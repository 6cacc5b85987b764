/*
 * Presents the altered scale in three parts: its place among the melodic minor modes, its two ways
 * of naming the same notes, and its patterns on the fretboard. The super Locrian formula is built
 * once and used in the first two chapters. Recap and quizzes come from shared builders that
 * receive the scale.
 */
import { scaleDrone } from '../../blocks/sound_blocks';
import { p } from '../../blocks/text_blocks';
import { DominantChordType } from '../../theory/chords/chord_type';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { DiatonicScale, HarmonicMajorScale, MelodicMinorScale } from '../../theory/scales/scale_type';
import { chapter, type LessonContent, rootToggle } from '../lesson_content';
import { fretboardChapters, titleOf } from './scale_chapters';
import { stacked, withIntervals } from './scale_formulas';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';

const { altered, melodicMinor } = MelodicMinorScale;
const { dom7 } = DominantChordType;
const { dim11 } = ChordInterval;

/** Formula of the super Locrian scale. It has the same notes as the altered scale, but other interval names. */
const superLocrian = withIntervals(ChordInterval.formula('R ♭2 ♭3 ♭4 ♭5 ♭6 ♭7'), {
  // The other formulas here are made from a scale. This one is made from a list of intervals, so
  // its name is passed separately.
  label: t => t.enumMelodicMinorScaleSuperLocrian,
});

/**
 * The list of modes shows `superLocrian` in place of the altered scale, so that its intervals are
 * counted like those of the other modes. The next chapter puts both spellings side by side: ♭4 is
 * 4 semitones above the root, the same note as the major third of a dominant chord.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'harmonicMinorModes',
      t => t.lessonScaleAlteredMelodicModes,
      rootToggle,
      p(t => t.lessonScaleAlteredMelodicMinorModesDescription1),
      p(t => t.lessonScaleAlteredMelodicMinorModesDescription2),
      stacked(
        ...MelodicMinorScale.values.map(mode => (mode === altered ? superLocrian : withIntervals(mode))),
      ),
    ),
    chapter(
      'alteredScale',
      titleOf(altered),
      rootToggle,
      p(t => t.lessonScaleAlteredScaleIntro),
      scaleDrone(altered),
      p(t => t.lessonScaleAlteredSuperLocrian),
      superLocrian,
      p(t => t.lessonScaleAlteredScaleDominantExplanation),
      withIntervals(altered),
    ),
    ...fretboardChapters(
      altered,
      dom7,
      { B: dim11 },
      {
        singleString: t => t.lessonScaleAlteredScalePurpose,
        ePosition: t => t.lessonScaleAlteredEPositionIntro,
        fullFretboard: t => t.lessonScaleAlteredFullFretboardComparison,
      },
    ),
  ],
  recap: scaleRecap([altered]),
  ...scaleQuizzes(altered, {
    soundsLike: [DiatonicScale.mixolydian, altered, melodicMinor, HarmonicMajorScale.harmonicMajor],
  }),
};
