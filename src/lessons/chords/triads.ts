/*
 * Builds the content of a lesson on major and minor triads. Parts of the open C chord introduce
 * the idea, then each triad type goes through its three inversions and ends with a grid that
 * brings them together. The recap repeats both types, and one shared pool of voicings supplies the
 * visual and the audio quiz.
 */
import { diagram, row } from '../../blocks/diagram_blocks';
import { p, spacedBullets } from '../../blocks/text_blocks';
import { audioChordHybridChoices } from '../../quizzes/chords/audio_chord_choices';
import { chordHybridChoices } from '../../quizzes/chords/chord_inversion_choices';
import { quizTriadVoicings } from '../../quizzes/chords/chord_pools';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { MajorChordType, MinorChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter, type LessonContent } from '../lesson_content';
import { chordChapterTriad, chordChapterTriadGrid } from './chord_chapters';
import { triadRecap } from './triad_recap';

const { maj } = MajorChordType;
const { min } = MinorChordType;
/**
 * The inversions differ in their lowest note: for A major, root position has A in the bass, first
 * inversion has C♯ and second inversion has E.
 */
const { root, first, second } = ChordInversion;

/**
 * Computed once when the module loads and given to both quizzes, so they ask about the same
 * voicings. A triad type added to the lesson must be added here and in the call of triadRecap.
 */
const voicings = quizTriadVoicings([maj, min]);

/** Diagram of some or all notes of the open C major chord. */
const partOfC = (frets: string) =>
  diagram(frets, undefined, { rootKey: MusicNote.c, length: 6, hint: DiagramHint.notes });

/**
 * The diagrams in the introduction are all cut from x 3 2 0 1 0, and they preview the inversions:
 * x 3 2 0 x x is C, E, G (root position), x x x 0 1 0 is G, C, E (second inversion) and x x 2 0 1
 * x is E, G, C (first inversion). Their shared length of 6 keeps them comparable. The major
 * chapters come before the minor ones and carry the additional introductions.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'lessonBasicTriadsIntroduction',
      t => t.lessonBasicTriadsIntroTitle,
      ['rootHighlight', 'orientation'],
      p(t => t.lessonBasicTriadsIntroParagraph2),
      p(t => t.lessonBasicTriadsIntroParagraph3),
      row([partOfC('x 3 2 0 1 0'), partOfC('x 3 2 0 x x')]),
      p(t => t.lessonBasicTriadsIntroParagraph4),
      row([partOfC('x x x 0 1 0'), partOfC('x x 2 0 1 x')]),
    ),
    chapter(
      'lessonBasicTriadsMotivation',
      t => t.lessonBasicTriadsMotivation,
      [],
      p(t => t.lessonBasicTriadsMotivationParagraph1),
      p(t => t.lessonBasicTriadsMotivationParagraph2),
      spacedBullets(
        t => t.lessonBasicTriadsMotivationParagraph2a,
        t => t.lessonBasicTriadsMotivationParagraph2b,
      ),
      p(t => t.lessonBasicTriadsMotivationParagraph3),
    ),
    chordChapterTriad(maj, root, t => t.lessonBasicTriadsMajorRootPositionParagraph1, {
      introBonus: [t => t.lessonBasicTriadsMajorRootPositionParagraph2],
    }),
    chordChapterTriad(maj, first, t => t.lessonBasicTriadsMajorFirstInversionParagraph1, {
      introBonus: [t => t.lessonBasicTriadsMajorFirstInversionParagraph2],
    }),
    chordChapterTriad(maj, second, t => t.lessonBasicTriadsMajorSecondInversionParagraph1, {
      introBonus: [t => t.lessonBasicTriadsMajorSecondInversionParagraph2],
    }),
    chordChapterTriadGrid(maj, t => t.lessonBasicTriadsMajorVisualizationParagraph1, {
      introBonus: [
        t => t.lessonBasicTriadsMajorVisualizationParagraph2,
        t => t.lessonBasicTriadsMajorVisualizationParagraph3,
      ],
    }),
    chordChapterTriad(min, root, t => t.lessonBasicTriadsMinorRootPositionParagraph1),
    chordChapterTriad(min, first, t => t.lessonBasicTriadsMinorFirstInversionParagraph1),
    chordChapterTriad(min, second, t => t.lessonBasicTriadsMinorSecondInversionParagraph1),
    chordChapterTriadGrid(min, t => t.lessonBasicTriadsMinorVisualizationParagraph1),
    chapter(
      'lessonBasicTriadsMotivationBis',
      t => t.lessonBasicTriadsMotivationBis,
      [],
      p(t => t.lessonBasicTriadsMotivationBisParagraph1),
      spacedBullets(
        t => t.lessonBasicTriadsMotivationBullet1,
        t => t.lessonBasicTriadsMotivationBullet2,
        t => t.lessonBasicTriadsMotivationBullet3,
        t => t.lessonBasicTriadsMotivationBullet4,
      ),
    ),
  ],
  recap: triadRecap(maj, min),
  visualQuiz: chordHybridChoices(voicings),
  audioQuiz: audioChordHybridChoices(voicings),
};
