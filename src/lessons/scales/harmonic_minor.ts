/*
 * Assembles the harmonic minor lesson, moving from natural minor and its shortcoming to the
 * altered scale and then to its use in a cadence. The opening chapters are written out here, while
 * fretboardChapters supplies the chapters about the neck, with natural minor as the scale to
 * compare. The quizzes are spread into the content as its remaining fields, next to the recap.
 */
import { chord, row } from '../../blocks/diagram_blocks';
import { scaleDrone } from '../../blocks/sound_blocks';
import { p } from '../../blocks/text_blocks';
import { DominantChordType, MinorChordType } from '../../theory/chords/chord_type';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { DiatonicScale, HarmonicMinorScale } from '../../theory/scales/scale_type';
import { allToggles, chapter, type LessonContent, rootToggle } from '../lesson_content';
import { fretboardChapters, titleOf } from './scale_chapters';
import { stacked, withIntervals } from './scale_formulas';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';

const { harmonicMinor } = HarmonicMinorScale;
/**
 * Natural minor is the reference in both the formulas and the fretboard chapters. Major appears
 * only among the similar sounds of the quizzes.
 */
const { major, minor } = DiatonicScale;
const { a, e } = MusicNote;
/**
 * Valid as the A string interval because harmonic minor contains a fourth. The scale has no major
 * third, so no maj10 is passed for the B string.
 */
const { p11 } = ChordInterval;

/**
 * Harmonic minor differs from natural minor in one note, the seventh, at 11 semitones instead of
 * 10. The chord row shows the effect in A minor: fret 1 on the G string of E7 is G♯, the raised
 * seventh, which resolves to the A of the next chord.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'naturalMinor',
      t => t.lessonScaleHarmonicMinorNaturalMinor,
      rootToggle,
      p(t => t.lessonScaleHarmonicMinorNaturalMinorIntro),
      scaleDrone(minor),
      withIntervals(minor),
      p(t => t.lessonScaleHarmonicMinorNaturalMinorIssue),
      p(t => t.lessonScaleHarmonicMinorOtherMinorScales),
    ),
    chapter(
      'harmonicMinor',
      titleOf(harmonicMinor),
      rootToggle,
      p(t => t.lessonScaleHarmonicMinorHarmonicMinorIntro),
      p(t => t.lessonScaleHarmonicMinorHarmonicMinorDefinition),
      scaleDrone(harmonicMinor),
      p(t => t.lessonScaleHarmonicMinorHarmonicMinorSound),
      stacked(withIntervals(harmonicMinor), withIntervals(minor)),
    ),
    chapter(
      'usage',
      t => t.usage,
      allToggles,
      p(t => t.lessonScaleHarmonicMinorUsage),
      p(t => t.lessonScaleHarmonicMinorUsageTension),
      p(t => t.lessonScaleHarmonicMinorUsageExample),
      row([
        chord(DominantChordType.dom7, '0 2 0 1 0 0', { rootKey: e, legend: 'V7 (E7)' }),
        chord(MinorChordType.min, 'x 0 2 2 1 0', { rootKey: a, legend: 'i (Amin)' }),
      ]),
    ),
    ...fretboardChapters(
      harmonicMinor,
      minor,
      { A: p11 },
      {
        singleString: t => t.lessonScaleHarmonicMinorSingleStringIdea,
        // The melodic minor lesson uses this text and the full fretboard text too, so their
        // wording has to fit both scales.
        ePosition: t => t.lessonScaleHarmonicMinorEPositionIntro,
        fullFretboard: t => t.lessonScaleHarmonicMinorFullFretboardComparison,
      },
    ),
  ],
  recap: scaleRecap([harmonicMinor]),
  ...scaleQuizzes(harmonicMinor, { soundsLike: [minor, harmonicMinor, major] }),
};
