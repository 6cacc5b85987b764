/*
 * Builds questions that show a chord on the fretboard and ask for its type, its inversion or both.
 * Each exported function prepares its makers once, and the function it returns passes the seed to
 * the one that suits the difficulty. Questions about type alone come from `chordChoices`, while
 * those about inversions take their answers from `invertedChordAnswers`.
 */
import { diagram } from '../../blocks/diagram_blocks';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import type { TypedChordVoicing } from '../../theory/chords/chord_voicing';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { randomKey } from '../../theory/neck/drone_notes';
import { keyName } from '../../theory/notes/key_name';
import { coin, drawn, pick } from '../draw';
import type { QuestionMaker } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';
import { invertedChordAnswers, typeAndInversion } from './chord_answers';
import { chordChoices } from './chord_choices';
import { nearestVoicing } from './nearest_voicing';

const { easy, hard } = QuizDifficulty;

/**
 * Shows a chord on the fretboard and asks for its type and inversion. Easy questions only ask for the type. Hard
 * questions ask for the full name, such as "C/E".
 */
export const chordInversionChoices = (
  voicings: readonly TypedChordVoicing[],
  { sameBass = true }: { sameBass?: boolean } = {},
): QuestionMaker => {
  // Questions about inversions need at least two types, because `invertedChordAnswers` throws if
  // it can't pick another one.
  const types = new Set(voicings.map(({ subChordType }) => subChordType));
  const inversions = new Set(voicings.map(({ inversion }) => inversion));
  const askForType = chordChoices(voicings);
  const askForInversion = drawn((draw, difficulty) => {
    // Draws the inversion before the voicing, so that each inversion is equally likely however
    // many voicings it has.
    const inversion = pick([...inversions], draw);
    const key = randomKey(draw);
    const voicing = pick(
      voicings.filter(voicing => voicing.inversion === inversion),
      draw,
    );
    const preferFlat = coin(draw);
    const right = { type: voicing.subChordType, inversion };
    // Combines two types with two inversions, or with three in hard questions: up to 2 × 3 = 6
    // answers. Each combination needs a voicing, because `nearestVoicing` throws if it finds none.
    const answers = invertedChordAnswers(types, inversions, right, difficulty, draw);
    const offered = answers.map(({ type }) => type);
    // Both types share one root name, so the spelling of the root doesn't hint at the answer.
    const rootKey = keyName(key, offered, { preferFlat });
    const isHard = difficulty === hard;
    const shape = voicing.translated(key);
    // Leaves out the intervals, and in hard questions the root highlight too, since they would
    // reveal the inversion. The answers copy this diagram and add both again.
    const example = diagram(shape.shownNotes, undefined, {
      rootKey,
      length: shape.lowestFret === 0 ? 6 : 5,
      hint: DiagramHint.none,
      rootHighlight: isHard ? DiagramRootHighlight.none : DiagramRootHighlight.all,
      ...(isHard && { fretNumbers: false }),
    });
    return {
      questionText: {
        // Easy questions never get here, so only two texts are needed.
        text: texts => (isHard ? texts.pageLessonQuizWhichChord : texts.pageLessonQuizWhichChordAndInv),
      },
      example,
      choices: answers.map(({ type, inversion, correct }) => ({
        text: isHard ? texts => inversion.chordName(texts, rootKey, type) : typeAndInversion(type, inversion),
        correct,
        example: {
          ...example,
          frets: nearestVoicing(voicings, voicing, { type, inversion, sameBass }).translated(key).shownNotes,
          intervals: type.intervals,
          hint: DiagramHint.intervals,
          rootHighlight: DiagramRootHighlight.all,
        },
      })),
      randomHash: `${right.type.ext} ${inversion.index}`,
    };
  });
  return (seed, difficulty) => (difficulty === easy ? askForType : askForInversion)(seed, difficulty);
};

/**
 * Shows a chord on the fretboard and asks for its type. The chord is in root position in easy questions and inverted
 * in normal ones. Hard questions ask for the full name, such as "C/E".
 */
export const chordHybridChoices = (voicings: readonly TypedChordVoicing[]): QuestionMaker => {
  const isRoot = ({ inversion }: TypedChordVoicing) => inversion === ChordInversion.root;
  const rootPositions = chordChoices(voicings.filter(isRoot));
  // Covers every inversion except root position. If there are no such voicings, the error comes
  // when a normal question is made, not here.
  const inverted = chordChoices(voicings.filter(voicing => !isRoot(voicing)));
  const all = chordInversionChoices(voicings);
  // `all` only receives hard questions, so its own switch to questions about the type has no
  // effect here.
  return (seed, difficulty) =>
    (difficulty === easy ? rootPositions : difficulty === hard ? all : inverted)(seed, difficulty);
};
