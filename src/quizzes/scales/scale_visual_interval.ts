import { diagram } from '../../blocks/diagram_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramHintCondition, noteAt } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { CAGEDPosition, NotesGenerator } from '../../theory/neck/notes_generator';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import type { SubScaleType } from '../../theory/scales/scale_type';
import { randomChoices } from '../choices';
import { coin, drawn, pick } from '../draw';
import type { QuestionMaker } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';
import { scaleTitle } from './mode_names';

const { easy, normal, hard } = QuizDifficulty;
const { root } = ChordInterval;

/** Shows a scale on the fretboard. Asks for the interval of a marked note, or for the interval that is missing. */
export const scaleVisualIntervalChoices = (
  scale: SubScaleType,
  { isMode = false, isSymmetric = false }: { isMode?: boolean; isSymmetric?: boolean } = {},
): QuestionMaker =>
  drawn((draw, difficulty) => {
    const intervals = [...scale.intervals];
    // Hard questions about symmetric scales always ask which interval is missing from the diagram. Asking for the
    // interval of a marked note would allow several right answers, because hard questions don't show the root.
    const isMissing = coin(draw) || (isSymmetric && difficulty === hard);
    const candidates = difficulty === easy ? intervals.filter(interval => interval !== root) : intervals;
    const asked = pick(candidates, draw);
    const rootKey = pick(MusicNote.values, draw);
    const position = pick(CAGEDPosition.values, draw);

    const others = intervals.filter(interval => interval !== asked && interval !== root);
    const named =
      difficulty === easy ? root : difficulty === normal || isMissing ? pick(others, draw) : undefined;
    const count = difficulty === easy || (difficulty === normal && isMissing) ? 2 : 4;

    const shape = NotesGenerator.generateCAGED(position, scale.intervals, rootKey);
    const isAsked = (string: number, fret: number) => noteAt(string, fret) === asked.note(rootKey);
    const incomplete = shape.map((frets, string) => frets.filter(fret => !isAsked(string, fret)));
    const example = diagram(isMissing ? incomplete : shape, new Set(named && [named]), {
      rootKey,
      hint: DiagramHint.intervals,
      hintCondition: DiagramHintCondition.matchInterval,
      questionIntervals: new Set([asked]),
      ...(named !== root && { rootHighlight: DiagramRootHighlight.none }),
    });
    return {
      questionText: isMissing
        ? {
            text: texts =>
              isMode
                ? texts.pageLessonQuizWhichIntervalMissingMode(scale)
                : texts.pageLessonQuizWhichIntervalMissing(scale),
          }
        : {
            text: texts => texts.pageLessonQuizWhichIntervalVisual,
            mark: 'dot',
            // Names the scale, because learners can't know the scale if the question appears in the daily challenge.
            subtitle: scaleTitle(scale, isMode),
          },
      example,
      choices: randomChoices(candidates, asked, count, draw, { ignore: interval => interval === named }).map(
        ([interval, correct]) => ({
          text: interval.symbol,
          correct,
          example: {
            ...example,
            frets: shape,
            intervals: scale.intervals,
            highlightedIntervals: new Set([interval]),
            rootHighlight: DiagramRootHighlight.all,
          },
        }),
      ),
      randomHash: position.index,
    };
  });
