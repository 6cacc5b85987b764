/*
 * Builds a maker for visual interval questions from a pool of voicings. For each question it picks
 * an interval, then one of its voicings, and moves that shape to random strings. The right choice
 * explains the same shape, while a wrong one shows where its interval would be near the same root.
 */
import { diagram } from '../../blocks/diagram_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramHintCondition } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import type { FretLists } from '../../theory/neck/frets';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { randomChoices, twoFourSix } from '../choices';
import { drawn, pick } from '../draw';
import { type QuestionMaker, words } from '../question';
import { comparedInterval } from './compared_interval';
import { type IntervalVoicing, neckLength, randomShift } from './interval_voicing';

const { root, octave } = ChordInterval;

/** Shows two notes on the fretboard and asks for the interval between them. */
export const intervalChoices = (voicings: readonly IntervalVoicing[]): QuestionMaker => {
  // The set removes duplicates, so an interval with many voicings isn't asked more often than one
  // with a single voicing.
  const intervals = new Set(voicings.map(({ interval }) => interval));
  // One voicing with the root on top is enough to allow notes below the root in the explanations
  // of the whole pool.
  const downwards = voicings.some(({ rootOnTop }) => rootOnTop);
  return drawn((draw, difficulty) => {
    const answer = pick([...intervals], draw);
    const voicing = pick(
      voicings.filter(({ interval }) => interval === answer),
      draw,
    );
    const shape = randomShift(voicing, draw);
    // The root stays A on any string: "5 7 x x x x" moved up by three strings becomes "x x x 2 5
    // x", with A at fret 2. `comparedInterval` relies on this too.
    const example = diagram(shape, new Set([root]), {
      rootKey: MusicNote.a,
      length: neckLength(shape),
      hint: DiagramHint.intervals,
      hintCondition: DiagramHintCondition.mainRoot,
      rootHighlight: DiagramRootHighlight.first,
    });
    const explained = (interval: ChordInterval, frets: FretLists) => ({
      ...example,
      frets,
      length: neckLength(frets),
      intervals: new Set(interval === octave && downwards ? [root] : [root, interval]),
      hintCondition: DiagramHintCondition.always,
    });
    // The hash uses the frets before the shift, so the same voicing on other strings counts as a
    // repeat.
    return {
      questionText: { text: texts => texts.pageLessonQuizWhichIntervalVisual, mark: 'dot' },
      example,
      choices: randomChoices(intervals, answer, twoFourSix(difficulty), draw).map(([interval, correct]) => {
        const frets = correct
          ? shape
          : comparedInterval(interval, shape, { rootOnTop: voicing.rootOnTop, downwards });
        return {
          text: interval.symbol,
          correct,
          example: frets
            ? explained(interval, frets)
            : words(texts => texts.pageLessonQuizIntervalUnreachable),
        };
      }),
      randomHash: `${answer.symbol} ${JSON.stringify(voicing.frets)}`,
    };
  });
};
