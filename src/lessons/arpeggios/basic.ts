/*
 * Content of the introductory lesson on major and minor arpeggios. It first compares chords,
 * arpeggios and a scale in hand-written diagrams, then goes through one octave, two octaves and
 * CAGED positions, for major and afterwards for minor. A chapter on usage closes the lesson. The
 * diagrams share option objects, while the texts are looked up through functions.
 */
import { arpeggio } from '../../blocks/arpeggio_blocks';
import { row } from '../../blocks/diagram_blocks';
import { arpeggioDrones } from '../../blocks/sound_blocks';
import { bullets, gap, p } from '../../blocks/text_blocks';
import { MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { CAGEDPosition } from '../../theory/neck/notes_generator';
import { MusicNote } from '../../theory/notes/music_note';
import { PentatonicScale } from '../../theory/scales/scale_type';
import { chapter, rootAndOrientation } from '../lesson_content';
import { position } from '../scales/scale_positions';
import { arpeggioChapterCAGED, arpeggioChapterFormulas, arpeggioChapterOctave } from './arpeggio_chapters';
import { arpeggioLesson } from './arpeggio_lesson';

const { maj } = MajorChordType;
const { min } = MinorChordType;
const { intervals: hint } = DiagramHint;

/** Options for diagrams with interval names. `fretNumbers: false` shows only the number of the first fret. */
const numbered = { hint, fretNumbers: false };
/**
 * For shapes whose frets are written out for C. In 'x 3 2,5 5 x x', the strings run from low to
 * high, x is an unplayed string and a comma separates frets on the same string: C on the A string,
 * E and G on the D string, C on the G string. The minor shape 'x 3,6 5 5 x x' gives C, E flat, G,
 * C. A different root key would need other frets.
 */
const inC = { ...numbered, rootKey: MusicNote.c };

/**
 * The octave and CAGED chapters are created one by one, because `arpeggioChapters` has no options
 * to replace their introductions. `hasCAGED` is left at its default, so the recap opens with CAGED
 * positions. The frets '5 7 7 5 5 5' spell A minor, in line with `key`, and are drawn without the
 * C options.
 */
export const content = arpeggioLesson({
  key: MusicNote.a,
  chapters: [
    chapter(
      'arpeggios',
      t => t.enumLessonThemeArpeggios,
      rootAndOrientation,
      p(t => t.lessonBasicArpeggiosIntro1),
      p(t => t.lessonBasicArpeggiosIntro2),
      p(t => t.lessonBasicArpeggiosIntro3),
      row([
        arpeggio(maj, 'x 3 5 5 5 3', { ...inC, startFret: 2, legend: t => t.enumLessonThemeChord }),
        arpeggio(maj, 'x 3 2,5 5 x x', { ...inC, legend: t => t.enumLessonThemeArpeggio }),
      ]),
    ),
    arpeggioChapterFormulas([maj, min], t => t.lessonBasicArpeggiosFormulasIntro, {
      // Appears between the introduction and the formulas, whereas `after` follows them. `vibes:
      // false` leaves out the play buttons, which the next chapter offers with texts of its own.
      introBonus: t => t.lessonBasicArpeggiosFormulasIntroBonus,
      after: t => t.lessonBasicArpeggiosFormulasAfter,
      vibes: false,
    }),
    chapter(
      'feel',
      t => t.lessonCommonIntervalsFeel,
      [],
      p(t => t.lessonBasicArpeggiosFeelMoodVibe),
      p(t => t.lessonBasicArpeggiosInternalizeVibe),
      arpeggioDrones([maj, min]),
      gap(),
      p(t => t.lessonBasicArpeggiosLingerVibe),
    ),
    chapter(
      'voicings',
      t => t.lessonBasicArpeggiosPositions,
      rootAndOrientation,
      p(t => t.lessonBasicArpeggiosVoicings1),
      p(t => t.lessonBasicArpeggiosVoicings2),
      row([arpeggio(maj, 'x 3 2,5 5 x x', inC), arpeggio(min, 'x 3,6 5 5 x x', { ...inC, startFret: 2 })]),
      p(t => t.lessonBasicArpeggiosVoicings3),
      row([
        arpeggio(min, '5 7 7 5 5 5', { ...numbered, legend: t => t.enumLessonThemeChord }),
        arpeggio(min, CAGEDPosition.e, { ...numbered, legend: t => t.enumLessonThemeArpeggio }),
        position(PentatonicScale.minorPentatonic, 'E', { ...numbered, legend: t => t.enumLessonThemeScale }),
      ]),
    ),
    arpeggioChapterOctave(maj, 1, {
      // Takes the place of the standard sentence that has the arpeggio's name inserted.
      intro: t => t.lessonBasicArpeggiosOctaveMajorIntro,
      introBonus: t => t.lessonBasicArpeggiosOctaveMajorIntroBonus,
      after: t => t.lessonBasicArpeggiosOctaveMajorExtras,
    }),
    arpeggioChapterOctave(maj, 2, {
      intro: t => t.lessonBasicArpeggiosOctaveMajorTwoIntro,
      introBonus: t => t.lessonBasicArpeggiosOctaveMajorTwoIntroBonus,
      after: t => t.lessonBasicArpeggiosOctaveMajorTwoExtras,
    }),
    arpeggioChapterCAGED(maj, {
      intro: t => t.lessonBasicArpeggiosCAGEDMajorIntro,
      after: t => t.lessonBasicArpeggiosCAGEDMajorExtras,
    }),
    arpeggioChapterOctave(min, 1, {
      intro: t => t.lessonBasicArpeggiosOctaveMinorIntro,
      introBonus: t => t.lessonBasicArpeggiosOctaveMinorIntroBonus,
      after: t => t.lessonBasicArpeggiosOctaveMinorExtras,
    }),
    arpeggioChapterOctave(min, 2, {
      // Without an `after` text, this chapter ends with its diagram.
      intro: t => t.lessonBasicArpeggiosOctaveMinorTwoIntro,
      introBonus: t => t.lessonBasicArpeggiosOctaveMinorTwoIntroBonus,
    }),
    arpeggioChapterCAGED(min, { intro: t => t.lessonBasicArpeggiosCAGEDMinorIntro }),
    chapter(
      'usage',
      t => t.usage,
      [],
      p(t => t.lessonBasicArpeggiosUsageIntro),
      p(t => t.lessonBasicArpeggiosUsageListIntro),
      bullets(
        t => t.lessonBasicArpeggiosUsageBullet1,
        t => t.lessonBasicArpeggiosUsageBullet2,
      ),
    ),
  ],
  recap: [[maj, min]],
  quiz: [maj, min],
});
