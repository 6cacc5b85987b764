/*
 * Puts together the lesson about diminished and augmented triads. The chapters come from the
 * shared triad functions: single inversions first, then a grid with all of them. Major and minor
 * have no chapters here, but join the recap and the quizzes for comparison.
 */
import { audioChordHybridChoices } from '../../quizzes/chords/audio_chord_choices';
import { chordHybridChoices } from '../../quizzes/chords/chord_inversion_choices';
import { triadFormulaChoices } from '../../quizzes/chords/chord_inversion_formula_choices';
import { quizTriadVoicings } from '../../quizzes/chords/chord_pools';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { AlteredChordType, MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import type { LessonContent } from '../lesson_content';
import { chordChapterTriad, chordChapterTriadGrid } from './chord_chapters';
import { triadRecap } from './triad_recap';

const { maj } = MajorChordType;
const { min } = MinorChordType;
const { dim, aug } = AlteredChordType;
const { root, first, second } = ChordInversion;

/**
 * The recap lists the same four types separately, with `dim` and `aug` first, so a type added here
 * reaches the quizzes but not the recap.
 */
const types = [maj, min, dim, aug];
/**
 * Built once and given to both the visual and the audio quiz, so the two draw on the same
 * voicings.
 */
const voicings = quizTriadVoicings(types);

/**
 * The augmented triad needs just one chapter about a single inversion: its notes are 4 semitones
 * apart, and 4 more lead back to the octave, so each inversion has the same intervals. The
 * diminished triad has steps of 3, 3 and 6, so its three inversions differ and get a chapter each.
 */
export const content: LessonContent = {
  chapters: [
    chordChapterTriad(dim, root, t => t.lessonDiminishedAugmentedTriadsDiminishedParagraph1, {
      introBonus: [
        t => t.lessonDiminishedAugmentedTriadsDiminishedParagraph2,
        t => t.lessonDiminishedAugmentedTriadsDiminishedParagraph3,
      ],
    }),
    chordChapterTriad(dim, first, t => t.lessonDiminishedAugmentedTriadsDiminished1stInvP),
    chordChapterTriad(dim, second, t => t.lessonDiminishedAugmentedTriadsDiminished2ndInvP),
    chordChapterTriadGrid(dim, t => t.lessonDiminishedAugmentedTriadsDiminishedVisualizationP1),
    chordChapterTriad(aug, root, t => t.lessonDiminishedAugmentedTriadsAugmentedParagraph1, {
      introBonus: [t => t.lessonDiminishedAugmentedTriadsAugmentedParagraph3],
    }),
    chordChapterTriadGrid(aug, t => t.lessonDiminishedAugmentedTriadsAugmentedInversionsP1, {
      introBonus: [t => t.lessonDiminishedAugmentedTriadsAugmentedInversionsP2],
    }),
  ],
  recap: triadRecap(dim, aug, maj, min),
  theoryQuiz: triadFormulaChoices(types),
  visualQuiz: chordHybridChoices(voicings),
  audioQuiz: audioChordHybridChoices(voicings),
};
