/*
 * Builds the lesson on intervals larger than an octave as one data object. The general chapters
 * explain how these intervals extend and are named, and then each of the six intervals gets a
 * usage chapter with a drone and chords that highlight it. The recap and the quizzes at the end
 * work on the same six intervals. The interval constants tie these parts together: they select the
 * sound, the highlighted note and the quiz material, while the fret strings are written by hand
 * and have to agree with them.
 */
import { row } from '../../blocks/diagram_blocks';
import { intervalFormula } from '../../blocks/formula_blocks';
import { bullets, gap, p, subtitle } from '../../blocks/text_blocks';
import { audioIntervalChoices } from '../../quizzes/intervals/audio_interval_choices';
import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MiscChordType,
} from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter, type LessonContent, rootAndOrientation } from '../lesson_content';
import { compoundIntervalChoices } from './compound_interval_choices';
import { chordsWith, chordWith, drone } from './interval_blocks';
import { usage } from './interval_chapters';
import { intervalQuizzes } from './interval_quizzes';
import { intervalRecap } from './interval_recap';

/**
 * These are intervals, and they claim the short names min9, maj9, min13 and maj13, which chord
 * types also use. In this module a bare maj9 is therefore the interval, and the chord is written
 * MajorChordType.maj9.
 */
const { root, maj2, min9, maj9, p11, aug11, min13, maj13, aug5 } = ChordInterval;
/**
 * Two chords use D instead of A to show that the name of an interval doesn't fix its distance. In
 * 'x 5 2 2 2 2' the E highlighted as maj9 is only 2 semitones above the lowest D, while in 'x 5 7
 * 7 5 5' the E highlighted as maj2 is 14 semitones above it.
 */
const { a, d } = MusicNote;
/**
 * The major chords maj9 and maj13 are left out of this list because those names already belong to
 * intervals in this scope.
 */
const { add9, maj69, maj7Sharp11, maj9Sharp11, maj13Sharp11 } = MajorChordType;
/**
 * Two aliases avoid a clash with the intervals min9 and min13, which would otherwise be declared
 * twice.
 */
const { min9: minNinth, min69, min11, min13: minThirteenth } = MinorChordType;
/**
 * The dom11 shape 'x 12 11 12 12 10' appears in two chapters with a different highlight. Counted
 * from the A on fret 12 of the second string, the B on fret 12 is 14 semitones higher (maj9), and
 * the D on fret 10 of the last string is 17 semitones higher (p11).
 */
const { dom9, dom11, dom13 } = DominantChordType;
/**
 * The chords with a sharp fifth illustrate the minor thirteenth, but they highlight aug5, the name
 * that their chord symbol uses. Both names stand for the same key on the piano: in 'x 12 x 12 14
 * 13' the F on the last string is 20 semitones above the low A, which is 8 plus an octave.
 */
const { dom7Flat9, dom13Flat9, dom7Flat5Flat9, dom7Sharp5, dom7Sharp5Flat9, dom7Sharp5Sharp9 } =
  AlteredChordType;

/**
 * Feeds both the interval quizzes and the audio quiz. The recap spells out the same six intervals
 * in its button rows and shapes, so an interval added here has to be added there by hand.
 */
const all = [min9, maj9, p11, aug11, min13, maj13];

/** Formula with all intervals of two octaves. */
const twoOctaves = intervalFormula(root, {
  rootKey: a,
  hint: DiagramHint.intervals,
  semitoneRange: 23,
  padding: 24,
});

/**
 * A startFret on a chord equals the lowest fret in its row, so that the diagrams line up: 'x 12 11
 * 13 12 x' gets 10 because its neighbour reaches down to fret 10. The recap shapes keep the note
 * name but not always the full distance. For min9 above the root, '5,6 x x x x x' spans 1
 * semitone, '5 x x 3 x x' 13 and '5 x x x x 6' 25. The shapes under "below" have the root A as
 * their higher note. The audioQuiz property comes after the spread, so it wins if both supply one.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'extendingIntervals',
      t => t.lessonCompoundIntervalsExtendingIntervalsTitle,
      rootAndOrientation,
      p(t => t.lessonCompoundIntervalsExtendingIntervalsParagraph1),
      p(t => t.lessonCompoundIntervalsExtendingIntervalsParagraph2),
      { ...twoOctaves, basicView: true },
      p(t => t.lessonCompoundIntervalsExtendingIntervalsParagraph3),
      bullets(
        t => t.lessonCompoundIntervalsExtendingIntervalsBulletList1,
        t => t.lessonCompoundIntervalsExtendingIntervalsBulletList2,
        t => t.lessonCompoundIntervalsExtendingIntervalsBulletList3,
        t => t.lessonCompoundIntervalsExtendingIntervalsBulletList4,
        t => t.lessonCompoundIntervalsExtendingIntervalsBulletList5,
        t => t.lessonCompoundIntervalsExtendingIntervalsBulletList6,
      ),
    ),
    chapter(
      'use',
      t => t.lessonCompoundIntervalsUseTitle,
      rootAndOrientation,
      p(t => t.lessonCompoundIntervalsUseParagraph1),
      p(t => t.lessonCompoundIntervalsUseParagraph2),
      bullets(
        t => t.lessonCompoundIntervalsUseBulletList1,
        t => t.lessonCompoundIntervalsUseBulletList2,
        t => t.lessonCompoundIntervalsUseBulletList3,
        t => t.lessonCompoundIntervalsUseBulletList4,
        t => t.lessonCompoundIntervalsUseBulletList5,
      ),
      p(t => t.lessonCompoundIntervalsUseParagraph3),
      p(t => t.lessonCompoundIntervalsUseParagraph4),
    ),
    chapter(
      'qualities',
      t => t.lessonCompoundIntervalsQualitiesTitle,
      rootAndOrientation,
      p(t => t.lessonCompoundIntervalsQualitiesParagraph1),
      twoOctaves,
      p(t => t.lessonCompoundIntervalsQualitiesParagraph2),
      p(t => t.lessonCompoundIntervalsQualitiesParagraph3),
      p(t => t.lessonCompoundIntervalsQualitiesParagraph4),
    ),
    chapter(
      'equivalences',
      t => t.lessonCompoundIntervalsEquivalencesTitle,
      rootAndOrientation,
      p(t => t.lessonCompoundIntervalsEquivalencesParagraph1),
      p(t => t.lessonCompoundIntervalsEquivalencesParagraph2),
      subtitle(t => t.lessonCompoundIntervalsEquivalencesSubtitle),
      p(t => t.lessonCompoundIntervalsEquivalencesParagraph3),
      p(t => t.lessonCompoundIntervalsEquivalencesParagraph4),
      row([
        chordWith(maj9, MajorChordType.maj9, 'x 5 2 2 2 2', { rootKey: d }),
        chordWith(maj2, MiscChordType.sus2, 'x 5 7 7 5 5', { rootKey: d }),
      ]),
    ),
    usage(
      'minorNinthUsage',
      min9,
      p(t => t.lessonCompoundIntervalsMinorNinthUsageParagraph1),
      p(t => t.lessonCompoundIntervalsMinorNinthUsageParagraph2),
      drone(min9),
      p(t => t.lessonCompoundIntervalsMinorNinthUsageParagraph3),
      chordsWith(
        min9,
        [dom7Flat9, 'x 12 11 12 11 x'],
        [dom13Flat9, 'x 12 11 12 11 14'],
        [dom7Flat5Flat9, 'x 12 11 12 11 11'],
      ),
    ),
    usage(
      'majorNinthUsage',
      maj9,
      p(t => t.lessonCompoundIntervalsMajorNinthUsageParagraph1),
      drone(maj9),
      chordsWith(
        maj9,
        [MajorChordType.maj9, 'x 12 11 13 12 x', { startFret: 10 }],
        [minNinth, 'x 12 10 12 12 x'],
        [dom9, 'x 12 11 12 12 x', { startFret: 10 }],
      ),
      gap(),
      p(t => t.lessonCompoundIntervalsMajorNinthUsageParagraph2),
      chordsWith(
        maj9,
        [add9, 'x 12 11 9 12 x'],
        [maj69, 'x 12 11 11 12 x', { startFret: 9 }],
        [min69, 'x 12 10 11 12 x', { startFret: 9 }],
      ),
      gap(),
      p(t => t.lessonCompoundIntervalsMajorNinthUsageParagraph3),
      chordsWith(
        maj9,
        [MajorChordType.maj13, 'x 12 9 11 9 9'],
        [min11, 'x 12 10 12 12 10', { startFret: 9 }],
        [dom11, 'x 12 11 12 12 10', { startFret: 9 }],
      ),
    ),
    usage(
      'perfectEleventhUsage',
      p11,
      p(t => t.lessonCompoundIntervalsPerfectEleventhUsageParagraph1),
      drone(p11),
      p(t => t.lessonCompoundIntervalsPerfectEleventhUsageParagraph2),
      p(t => t.lessonCompoundIntervalsPerfectEleventhUsageParagraph3),
      chordsWith(p11, [dom11, 'x 12 11 12 12 10', { startFret: 10 }]),
      gap(),
      p(t => t.lessonCompoundIntervalsPerfectEleventhUsageParagraph4),
      chordsWith(p11, [min11, 'x 12 10 12 12 10']),
    ),
    usage(
      'augmentedEleventhUsage',
      aug11,
      p(t => t.lessonCompoundIntervalsAugmentedEleventhUsageParagraph1),
      drone(aug11),
      chordsWith(
        aug11,
        [maj7Sharp11, 'x 12 11 9 9 11'],
        [maj9Sharp11, 'x 12 11 13 12 11', { startFret: 9 }],
        [maj13Sharp11, 'x 12 11 11 12 11', { startFret: 9 }],
      ),
    ),
    usage(
      'minorThirteenthUsage',
      min13,
      p(t => t.lessonCompoundIntervalsMinorThirteenthUsageParagraph1),
      drone(min13),
      p(t => t.lessonCompoundIntervalsMinorThirteenthUsageParagraph2),
      chordsWith(
        aug5,
        [dom7Sharp5, 'x 12 x 12 14 13', { startFret: 11 }],
        [dom7Sharp5Flat9, 'x 12 11 12 11 13'],
        [dom7Sharp5Sharp9, 'x 12 11 12 13 13'],
      ),
    ),
    usage(
      'majorThirteenthUsage',
      maj13,
      p(t => t.lessonCompoundIntervalsMajorThirteenthUsageParagraph1),
      drone(maj13),
      chordsWith(
        maj13,
        [MajorChordType.maj13, 'x 12 14 13 14 14'],
        [minThirteenth, 'x 12 14 12 13 14'],
        [dom13, 'x 12 14 12 14 14'],
      ),
    ),
  ],
  recap: intervalRecap({
    buttonRows: [
      [min9, p11, min13],
      [maj9, aug11, maj13],
    ],
    playInAnyKey: true,
    above: {
      startFret: 3,
      length: 8,
      shapes: [
        [min9, '5,6 x x x x x', '5 x x 3 x x', '5 x x x x 6'],
        [maj9, '5,7 x x x x x', '5 x x 4 x x', '5 x x x x 7'],
        [p11, '5 5 x x x x', '5 x x 7 x x', '5 x x x 3 x'],
        [aug11, '5 6 x x x x', '5 x x 8 x x', '5 x x x 4 x'],
        [min13, '5 8 x x x x', '5 x 3 x x x', '5 x x x 6 x'],
        [maj13, '5 9 x x x x', '5 x 4 x x x', '5 x x x 7 x'],
      ],
    },
    below: {
      startFret: 5,
      length: 9,
      shapes: [
        [min9, '6 x 7 x x x', '6 x x x 10 x', '6 x x x x 5'],
        [maj9, '7 x 7 x x x', '7 x x x 10 x', '7 x x x x 5'],
        [p11, '10 12 x x x x', '10 x 7 x x x', '10 x x x 10 x'],
        [aug11, '11 12 x x x x', '11 x 7 x x x', '11 x x x 10 x'],
        [min13, 'x 8,12 x x x x', 'x 8 7 x x x', 'x 8 x x 10 x'],
        [maj13, 'x 9,12 x x x x', 'x 9 7 x x x', 'x 9 x x 10 x'],
      ],
    },
  }),
  theoryQuiz: compoundIntervalChoices,
  ...intervalQuizzes(all, { below: true }),
  audioQuiz: audioIntervalChoices(all),
};
