/*
 * Builds the lesson on the Phrygian dominant scale. Two chapters of its own introduce the modes of
 * harmonic minor and the sound of the scale; shared helpers then supply the fretboard chapters,
 * the recap and the quizzes. Phrygian serves as the reference scale on the fretboard.
 */
import { box, live } from '../../blocks/block';
import { notes } from '../../blocks/note_blocks';
import { scaleDrone } from '../../blocks/sound_blocks';
import { p } from '../../blocks/text_blocks';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { DiatonicScale, HarmonicMinorScale } from '../../theory/scales/scale_type';
import { chapter, type LessonContent, rootToggle } from '../lesson_content';
import { midiKeyOf } from '../notes/tones';
import { fretboardChapters } from './scale_chapters';
import { stacked, withIntervals } from './scale_formulas';
import { scaleQuizzes } from './scale_quizzes';
import { scaleRecap } from './scale_recap';

const { harmonicMinor, phrygianDominant } = HarmonicMinorScale;
const { minor, phrygian } = DiatonicScale;
/**
 * Top note on the A string. It is 17 semitones above the root and lands on fret 17, the fret where
 * the octave ends the E string.
 */
const { p11 } = ChordInterval;

/** Short melody that is typical of flamenco, on the low E string. */
const flamencoMotif = box(
  { size: 'small', width: 0.6 },
  live((_, { rootHighlight }) => {
    // The same object opens and closes the melody, so both roots change their look together when
    // the learner switches the highlighting.
    const root = {
      text: 'R',
      midiKey: midiKeyOf('E2'),
      look: rootHighlight === DiagramRootHighlight.all ? 'root' : 'tone',
    } as const;
    const second = { text: '♭2', midiKey: midiKeyOf('F2') };
    // G♯ is four semitones above E, a major third. The step from F to G♯ spans three semitones.
    const third = { text: '3', midiKey: midiKeyOf('G♯2') };
    return [notes([root, second, third, second, root])];
  }),
);

export const content: LessonContent = {
  chapters: [
    chapter(
      'harmonicMinorModes',
      t => t.lessonScalePhrygianDominantHarmonicModes,
      rootToggle,
      p(t => t.lessonScalePhrygianDominantHarmonicMinorModesDescription1),
      p(t => t.lessonScalePhrygianDominantHarmonicMinorModesDescription2),
      stacked(...HarmonicMinorScale.values.map(mode => withIntervals(mode))),
      p(t => t.lessonScalePhrygianDominantHarmonicMinorModesExample),
      p(t => t.lessonScalePhrygianDominantHarmonicMinorModesSuperloc),
    ),
    chapter(
      'phrygianDominant',
      t => t.lessonScaleModeTitle(phrygianDominant),
      rootToggle,
      p(t => t.lessonScalePhrygianDominantUsefulness),
      scaleDrone(phrygianDominant),
      p(t => t.lessonScalePhrygianDominantComparison),
      withIntervals(phrygianDominant),
      p(t => t.lessonScalePhrygianDominantFlamencoSound),
      flamencoMotif,
    ),
    ...fretboardChapters(
      phrygianDominant,
      phrygian,
      { A: p11 },
      {
        // These texts land in different places: the first follows the single-string diagram, the
        // second precedes the comparison in the E position, and the third stands between the whole
        // necks of this scale and of Phrygian.
        singleString: t => t.lessonScalePhrygianDominantSingleString,
        ePosition: t => t.lessonScalePhrygianDominantEPositionIntro,
        fullFretboard: t => t.lessonScalePhrygianDominantFullFretboardComparison,
      },
      true,
    ),
  ],
  recap: scaleRecap([phrygianDominant]),
  ...scaleQuizzes(phrygianDominant, {
    isMode: true,
    soundsLike: [minor, harmonicMinor, phrygian, phrygianDominant],
  }),
};
