/*
 * Assembles the lesson on open major and minor chords. It explains the formulas, applies them to
 * the roots A and D, and then goes through the fingerings chord by chord with pictures. The
 * fingerings come from OpenChord records, which small helpers turn into diagrams, so that frets
 * and keys are not repeated here. The recap has a state of its own, the chosen chord type, from
 * which it builds its blocks.
 */
import { box } from '../../blocks/block';
import { segments } from '../../blocks/control_blocks';
import { chord, row } from '../../blocks/diagram_blocks';
import { chordFormula, chordFormulas } from '../../blocks/formula_blocks';
import { gap, p } from '../../blocks/text_blocks';
import { chordFormulaChoices } from '../../quizzes/chords/chord_formula_choices';
import {
  AlteredChordType,
  MajorChordType,
  MinorChordType,
  MiscChordType,
  type SubChordType,
} from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { allToggles, chapter, type LessonContent, recap } from '../lesson_content';
import { heldChord } from './chord_blocks';
import { audioOpenChordChoices, openChordChoices } from './open_chord_quizzes';
import {
  aMajor,
  aMinor,
  cMajor,
  cMinor,
  dMajor,
  dMinor,
  eMajor,
  eMinor,
  gMajor,
  gMajorBis,
  gMinor,
  type OpenChord,
} from './open_chords';

const { maj } = MajorChordType;
const { min } = MinorChordType;
/**
 * These two have no chapter. They go into the formula quiz, beside maj and min, together with the
 * diminished chord.
 */
const { sus2, sus4 } = MiscChordType;

/**
 * Shows an open chord with its picture. The picture is given by name and has to be matched to the
 * chord by hand: gMajor goes with 'gmajor', gMajorBis with 'gmajor_bis'. The record calls its root
 * `key`, while the diagram options call it `rootKey`.
 */
const held = (picture: string, { type, frets, key }: OpenChord) =>
  heldChord(picture, type, frets, { rootKey: key });

/**
 * Major and minor formula on the same root, with note names as hints: A major has A, C♯ and E, A
 * minor has A, C and E, so that the middle note is the one that changes.
 */
const formulasOn = (rootKey: MusicNote) =>
  chordFormulas([maj, min], { rootKey, hint: DiagramHint.notes, useRootInLabel: true });

/**
 * Diagram for the rows of the recap, without a picture. It is passed straight to `map`, so a
 * second parameter would receive the index of the chord.
 */
const named = ({ type, frets, key }: OpenChord) =>
  chord(type, frets, { rootKey: key, named: true, hint: DiagramHint.notes });

/**
 * The settings for the lesson highlight all roots and show note names. The first pair of formulas
 * overrides both with `none`, so that it shows bare shapes before the next chapter turns to the
 * root. G major is the one chord with two fingerings, so its chapter has two pictures.
 */
export const content: LessonContent = {
  diagramSettings: { rootHighlight: DiagramRootHighlight.all, hint: DiagramHint.notes },
  chapters: [
    chapter(
      'lessonBasicOpenChordsMajorMinor',
      t => t.lessonBasicOpenChordsMajorMinor,
      [],
      p(t => t.lessonBasicOpenChordsGroupOfNotes),
      p(t => t.lessonBasicOpenChordsQualities),
      p(t => t.lessonBasicOpenChordsTypesRefer),
    ),
    chapter(
      'pageLessonFormula',
      t => t.pageLessonFormula,
      [],
      p(t => t.lessonBasicOpenChordsTheory),
      p(t => t.lessonBasicOpenChordsFormulas),
      chordFormulas([maj, min], { hint: DiagramHint.none, rootHighlight: DiagramRootHighlight.none }),
      p(t => t.lessonBasicOpenChordsNoticeMiddle),
    ),
    chapter(
      'pageLessonFormulaApplied',
      t => t.enumChordIntervalRoot,
      ['rootHighlight'],
      p(t => t.lessonBasicOpenChordsApplyFormula),
      formulasOn(MusicNote.a),
      p(t => t.lessonBasicOpenChordsExampleD),
      formulasOn(MusicNote.d),
    ),
    chapter(
      'lessonBasicOpenChordsOpenChords',
      t => t.lessonBasicOpenChordsTitle,
      [],
      p(t => t.lessonBasicOpenChordsChordsCan),
      p(t => t.lessonBasicOpenChordsEasiest),
      p(t => t.lessonBasicOpenChordsTheseVoicings),
      gap(48),
      p(t => t.lessonBasicOpenChordsTheOnes),
    ),
    chapter(
      'lessonBasicOpenChordsCMajor',
      t => t.lessonBasicOpenChordsCMajor,
      allToggles,
      p(t => t.lessonBasicOpenChordsLetsStart),
      p(t => t.lessonBasicOpenChordsCMajorIs),
      held('cmajor', cMajor),
      p(t => t.lessonBasicOpenChordsIfNoteOverlay),
    ),
    chapter(
      'lessonBasicOpenChordsAMajorMinor',
      t => t.lessonBasicOpenChordsAMajorMinor,
      allToggles,
      p(t => t.lessonBasicOpenChordsTheSecond),
      p(t => t.lessonBasicOpenChordsAMajorIs),
      held('amajor', aMajor),
      p(t => t.lessonBasicOpenChordsAMinorIs),
      held('aminor', aMinor),
      p(t => t.lessonBasicOpenChordsNoticeSimilar),
    ),
    chapter(
      'lessonBasicOpenChordsGMajor',
      t => t.lessonBasicOpenChordsGMajor,
      allToggles,
      p(t => t.lessonBasicOpenChordsNextOneIs),
      p(t => t.lessonBasicOpenChordsTwoWays),
      held('gmajor', gMajor),
      held('gmajor_bis', gMajorBis),
    ),
    chapter(
      'lessonBasicOpenChordsEMajorMinor',
      t => t.lessonBasicOpenChordsEMajorMinor,
      allToggles,
      p(t => t.lessonBasicOpenChordsEMajorIs),
      held('emajor', eMajor),
      p(t => t.lessonBasicOpenChordsEMinorIs),
      held('eminor', eMinor),
      p(t => t.lessonBasicOpenChordsLikeA),
    ),
    chapter(
      'lessonBasicOpenChordsDMajorMinor',
      t => t.lessonBasicOpenChordsDMajorMinor,
      allToggles,
      p(t => t.lessonBasicOpenChordsDMajorIs),
      held('dmajor', dMajor),
      p(t => t.lessonBasicOpenChordsDMinorIs),
      held('dminor', dMinor),
      p(t => t.lessonBasicOpenChordsAgain),
    ),
    chapter(
      'lessonBasicOpenChordsHowTo',
      t => t.lessonBasicOpenChordsHowTo,
      allToggles,
      p(t => t.lessonBasicOpenChordsTryMemorize),
      p(t => t.lessonBasicOpenChordsRecommended),
      p(t => t.lessonBasicOpenChordsThenLearn),
      p(t => t.lessonBasicOpenChordsBasicGrasp),
    ),
  ],
  recap: recap<{ type: SubChordType }>({
    start: { type: maj },
    toggles: ['rootHighlight', 'orientation'],
    // Builds the recap from its current state, which starts with maj. The 'type' given to segments
    // is also the name of the field in that state, so the two have to change together.
    blocks: ({ type }) => {
      // Compares by identity, which works because the segments offer the same maj and min objects.
      // Any other type would get the minor chords. The chords are split into two rows because the
      // chapters teach A, E and D in major and minor, but C and G in major alone.
      const isMajor = type === maj;
      return [
        segments('type', type, [
          [maj, t => maj.str(t)],
          [min, t => min.str(t)],
        ]),
        chordFormula(type, { label: '', hint: DiagramHint.none, padding: 24 }),
        row((isMajor ? [aMajor, eMajor, dMajor] : [aMinor, eMinor, dMinor]).map(named), { padding: false }),
        box(
          // Hides the diagrams of C minor and G minor instead of removing them, so that the page keeps its height.
          { hidden: !isMajor },
          row((isMajor ? [cMajor, gMajor] : [cMinor, gMinor]).map(named), {
            expanded: false,
            padding: false,
          }),
        ),
      ];
    },
  }),
  theoryQuiz: chordFormulaChoices([maj, min, sus2, sus4, AlteredChordType.dim], [maj, min], {
    hideIntervals: true,
  }),
  visualQuiz: openChordChoices,
  audioQuiz: audioOpenChordChoices,
};
