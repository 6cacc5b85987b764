/*
 * Provides the chapters, recap and three quizzes of the lesson about note names. The rows of notes
 * are derived from three strings of names separated by spaces, which are split and given MIDI keys
 * so that they can be played. The chapters go from the natural notes through octaves and distances
 * to sharps and flats, and end with examples on the guitar. Rows that are needed both in a chapter
 * and in the recap are built once as constants, so a change to one shows in both places.
 */
import { box } from '../../blocks/block';
import { diagram, row } from '../../blocks/diagram_blocks';
import { notes, steps } from '../../blocks/note_blocks';
import { bullets, gap, p, subtitle, table } from '../../blocks/text_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { chapter, type LessonContent, recap } from '../lesson_content';
import { audioNoteComparison } from './audio_note_comparison';
import { noteDistanceChoices } from './note_distance_choices';
import { stringNoteChoices } from './string_note_choices';
import { midiKeyOf, octaveRow, relation, tones, twelveTones } from './tones';

/**
 * Root keys for the diagrams made by `pair`. They match the note at fret 5 of the strings used
 * there: A on the lowest string and E on the fifth one.
 */
const { a, e } = MusicNote;

/**
 * Besides being split into single notes, this string is searched by `hiddenSharps`. The search
 * looks for a substring: "A" is found, but "A♯" is not, since no sharp sign occurs here. Adding
 * one would reveal that note in the row.
 */
const naturals = 'A B C D E F G';
/**
 * The order matters, because the notes are drawn in the order of the names. Both spellings list
 * the same twelve pitches from A upwards, so that A♯ here and B♭ in `withFlats` have the same
 * position.
 */
const withSharps = 'A A♯ B C C♯ D D♯ E F F♯ G G♯';
const withFlats = 'A B♭ B C D♭ D E♭ E F G♭ G A♭';

/**
 * The faint notes at the ends show that the row continues in both directions. They name their
 * octave: a bare "A" at the end would get the same MIDI key as the first A and sound like a step
 * down from G.
 */
const naturalSteps = steps([
  { text: '...G', midiKey: midiKeyOf('G2'), faint: true },
  ...naturals.split(' ').map(text => ({ text, midiKey: midiKeyOf(text) })),
  { text: 'A...', midiKey: midiKeyOf('A3'), faint: true },
]);

/** Row of all twelve notes, with a question mark in place of each sharp. */
const hiddenSharps = notes(
  withSharps.split(' ').map(name => ({
    midiKey: midiKeyOf(name),
    ...(naturals.includes(name) ? { text: name } : { text: '?', look: 'faint' }),
  })),
);

/**
 * The box with sharps comes first and the one with flats second, so notes of equal pitch can be
 * compared position by position.
 */
const bothSpellings = box({ padding: 16, gap: 16 }, twelveTones(withSharps), twelveTones(withFlats));

/** Diagram of two notes on the same string. */
const pair = (frets: string, rootKey: MusicNote, useFlats = false) =>
  diagram(frets, undefined, {
    rootKey,
    useFlats,
    fretNumbers: false,
    hint: DiagramHint.notes,
    rootHighlight: DiagramRootHighlight.none,
  });

/**
 * `LessonEntry.fetchContent` reads this export by the name `content`, and `questionMaker` finds
 * the quizzes by their property names. Texts are passed as functions of the translations, so this
 * object can be created once, when the module is loaded, without knowing the learner's language.
 * Only the chapter with fretboard diagrams offers a toggle, because the others show rows of notes,
 * tables and text, which have no orientation.
 */
export const content: LessonContent = {
  chapters: [
    chapter(
      'lessonNoteNamesNaturalNotes',
      t => t.lessonNoteNamesNaturalNotes,
      [],
      p(t => t.lessonNoteNamesEnglishNotation),
      tones(naturals),
      p(t => t.lessonNoteNamesTapAndSwipe),
      p(t => t.lessonNoteNames7Letters),
    ),
    chapter(
      'lessonNoteNamesInternationalNames',
      t => t.lessonNoteNamesInternationalNames,
      [],
      p(t => t.lessonNoteNamesNotAllCountries),
      table(
        [t => t.lessonNoteNamesEnglish, 'C, D, E, F, G, A, B'],
        [t => t.lessonNoteNamesGerman, 'C, D, E, F, G, A, (B) H'],
        [t => t.lessonNoteNamesLatin, t => t.lessonNoteNamesLatinNotes],
        [t => t.lessonNoteNamesRussian, 'до, ре, ми, фа, соль, ля, си'],
        [t => t.lessonNoteNamesGreek, 'ντο, ρε, μι, φα, σολ, λα, σι'],
        [t => t.lessonNoteNamesJapanese, 'ハ, ニ, ホ, ヘ, ト, イ, ロ'],
        [t => t.lessonNoteNamesKorean, '다, 라, 마, 바, 사, 가, 나'],
        [
          t => t.lessonNoteNamesChinese,
          t => (t.localeName === 'zh_Hant' ? '多, 來, 米, 發, 梭, 拉, 西' : '多, 来, 米, 发, 梭, 拉, 西'),
        ],
        [t => t.lessonNoteNamesArabic, 'دو, ري, مي, فا, صول, لا, سي'],
        [t => t.lessonNoteNamesHindi, 'स, रे, ग, म, प, ध, नि'],
      ),
      p(t => t.lessonNoteNamesMostNotations),
      p(t => t.lessonNoteNamesInTavolen),
    ),
    chapter(
      'octave',
      t => t.enumChordIntervalOctave,
      [],
      p(t => t.lessonNoteNamesOctaveP1),
      p(t => t.lessonNoteNamesOctaveP2),
      gap(),
      ...[2, 3, 4, 5, 6].map(octaveRow),
      gap(),
      p(t => t.lessonNoteNamesOctaveP3),
    ),
    chapter(
      'lessonNoteNamesNoteDistance',
      t => t.lessonNoteNamesNoteDistance,
      [],
      p(t => t.lessonNoteNamesDistanceInPitch),
      naturalSteps,
      p(t => t.lessonNoteNamesTheTrickyPart),
      p(t => t.lessonNoteNamesSlipANote),
      hiddenSharps,
    ),
    chapter(
      'lessonNoteNamesSharpsAndFlats',
      t => t.lessonNoteNamesSharpsAndFlats,
      [],
      p(t => t.lessonNoteNamesEachNatural),
      bullets(
        t => t.lessonNoteNamesSharpsBullet,
        t => t.lessonNoteNamesFlatsBullet,
      ),
      p(t => t.lessonNoteNamesWhetherToUse),
      subtitle(t => t.lessonNoteNamesExamples),
      relation('A → B♭ → B'),
      relation('A → A♯ → B'),
      relation('A♯ = B♭'),
      subtitle(t => t.lessonNoteNamesTrickyPart),
      relation('B♯ ≠ C♭'),
      relation('B = C♭'),
      relation('B♯ = C'),
      gap(),
      p(t => t.lessonNoteNamesDoubleSharps),
    ),
    chapter(
      'lessonNoteNamesCompleteSet',
      t => t.lessonNoteNamesCompleteSet,
      [],
      p(t => t.lessonNoteNamesIfWeCombine),
      p(t => t.lessonNoteNamesThereAre7),
      p(t => t.lessonNoteNamesSharpsOrFlats),
      bothSpellings,
      p(t => t.lessonNoteNamesCSharpBFlat),
    ),
    chapter(
      'pageLessonVisualization',
      t => t.pageLessonVisualization,
      ['orientation'],
      p(t => t.lessonNoteNamesOnTheGuitar),
      subtitle(t => t.lessonNoteNamesExampleHalf),
      row([pair('5,6 x x x x x', a), pair('5,6 x x x x x', a, true), pair('x x x x 5,6 x', e, true)]),
      subtitle(t => t.lessonNoteNamesExampleWhole),
      row([pair('5,7 x x x x x', a), pair('x x x x 5,7 x', e), pair('x x x x 5,7 x', e, true)]),
    ),
  ],
  recap: recap({
    start: {},
    toggles: [],
    stretched: true,
    // Takes neither choices nor display settings, since the page has no controls or toggles:
    // `start` is empty, and the blocks come out the same each time they are built.
    blocks: () => [
      subtitle(t => t.lessonNoteNames7NaturalNotes),
      naturalSteps,
      p(t => t.lessonNoteNamesWholeStep),
      p(t => t.lessonNoteNamesHalfStep),
      gap(),
      subtitle(t => t.lessonNoteNames12NotesTotal),
      bothSpellings,
      p(t => t.lessonNoteNamesSharp),
      p(t => t.lessonNoteNamesFlat),
    ],
  }),
  theoryQuiz: noteDistanceChoices,
  visualQuiz: stringNoteChoices,
  audioQuiz: audioNoteComparison,
};
