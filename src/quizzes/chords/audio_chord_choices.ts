/*
 * Builds questions that play a chord and offer chord names, each with a diagram to compare. The
 * outer functions collect the types and inversions of the voicings once, and the makers they
 * return draw a chord, a key and the answers for each seed. The order of the draws matters: a draw
 * that is added or moved changes the question that a seed gives. The hybrid maker draws nothing
 * itself and hands the seed to one of three makers.
 */
import { type DiagramBlock, diagram } from '../../blocks/diagram_blocks';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { AlteredChordType } from '../../theory/chords/chord_type';
import type { TypedChordVoicing } from '../../theory/chords/chord_voicing';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { randomKey } from '../../theory/neck/drone_notes';
import { notesToMidi } from '../../theory/neck/midi_keys';
import { keyName } from '../../theory/notes/key_name';
import { MusicNote } from '../../theory/notes/music_note';
import { randomChoices, twoUnlessHard } from '../choices';
import { drawn, pick } from '../draw';
import { type QuestionMaker, sound } from '../question';
import { QuizDifficulty } from '../quiz_difficulty';
import { typeAndInversion } from './chord_answers';
import { nearestVoicing } from './nearest_voicing';

const { easy, normal, hard } = QuizDifficulty;

/**
 * Different chords can have the same sum: 57 + 61 + 64 and 57 + 60 + 65 are both 182.
 */
const sum = (keys: readonly number[]) => keys.reduce((sum, key) => sum + key, 0);

/** Plays a chord and asks for its type. */
export const audioChordChoices = (voicings: readonly TypedChordVoicing[]): QuestionMaker => {
  const types = new Set(voicings.map(({ subChordType }) => subChordType));
  return drawn((draw, difficulty) => {
    // Draws the type before the voicing, so that a type with many voicings isn't asked more often
    // than a type with few.
    const answer = pick([...types], draw);
    const voicing = pick(
      voicings.filter(({ subChordType }) => subChordType === answer),
      draw,
    );
    // Easy questions stay in A, so the chords differ in type and voicing but not in root.
    const key = difficulty === easy ? MusicNote.a : randomKey(draw);
    const midiKeys = notesToMidi(voicing.translated(key).frets);
    const choices = randomChoices(types, answer, twoUnlessHard(difficulty), draw);
    const offered = choices.map(([type]) => type);
    // The root gets its name after the answers are drawn, because one name has to serve all
    // offered types.
    const rootKey = keyName(key, offered);
    return {
      questionText: { text: texts => texts.pageLessonQuizWhichChordType },
      example: sound(midiKeys, { chord: true }),
      choices: choices.map(([type, correct]) => ({
        text: texts => type.str(texts),
        correct,
        example: shownIn(rootKey, nearestVoicing(voicings, voicing, { type })),
      })),
      randomHash: sum(midiKeys),
    };
  });
};

/** Plays a chord and asks for its type and inversion. Easy questions only ask for the type. */
export const audioChordInversionChoices = (voicings: readonly TypedChordVoicing[]): QuestionMaker => {
  const types = new Set(voicings.map(({ subChordType }) => subChordType));
  const inversions = new Set(voicings.map(({ inversion }) => inversion));
  return drawn((draw, difficulty) => {
    // Draws from all voicings at once, so a type with more voicings is asked more often, unlike in
    // `audioChordChoices`.
    const voicing = pick(voicings, draw);
    const key = randomKey(draw);
    const midiKeys = notesToMidi(voicing.translated(key).frets);
    const isEasy = difficulty === easy;
    const typeChoices = randomChoices(types, voicing.subChordType, 2, draw);
    const offered = typeChoices.map(([type]) => type);
    const rootKey = keyName(key, offered);
    // With one inversion, only the right one is left, so easy answers differ just in type. Two
    // types give 2 × 1 = 2 answers if easy, 2 × 2 = 4 if normal and 2 × 3 = 6 if hard. Each
    // offered pair of type and inversion needs a voicing, because `nearestVoicing` throws if it
    // finds none.
    const inversionChoices = randomChoices(
      inversions,
      voicing.inversion,
      isEasy ? 1 : difficulty === hard ? 3 : 2,
      draw,
    );
    return {
      questionText: {
        text: texts => (isEasy ? texts.pageLessonQuizWhichChordType : texts.pageLessonQuizWhichChordAndInv),
      },
      example: sound(midiKeys, { chord: true }),
      choices: typeChoices.flatMap(([type, isRightType]) => {
        // All inversions of an augmented chord sound the same, so the answer contains no inversion.
        const isAugmented = type === AlteredChordType.aug;
        // An augmented type keeps a single answer, the one with the right inversion, so that its
        // name doesn't appear twice. A hard question with one augmented type has 3 + 1 = 4
        // answers.
        return inversionChoices
          .filter(([, isRightInversion]) => isRightInversion || !isAugmented)
          .map(([inversion, isRightInversion]) => ({
            text: isEasy || isAugmented ? texts => type.str(texts) : typeAndInversion(type, inversion),
            correct: isRightType && isRightInversion,
            example: {
              ...shownIn(rootKey, nearestVoicing(voicings, voicing, { type, inversion, sameBass: false })),
              hint: DiagramHint.intervals,
              rootHighlight: DiagramRootHighlight.all,
            },
          }));
      }),
      randomHash: sum(midiKeys),
    };
  });
};

/**
 * Plays a chord and asks for its type. Easy questions only use chords in root position. Hard questions also ask for
 * the inversion.
 */
export const audioChordHybridChoices = (voicings: readonly TypedChordVoicing[]): QuestionMaker => {
  const rootPositions = audioChordChoices(
    voicings.filter(({ inversion }) => inversion === ChordInversion.root),
  );
  const types = audioChordChoices(voicings);
  const inversions = audioChordInversionChoices(voicings);
  // The makers receive `normal` instead of the real difficulty. Easy questions therefore use
  // random keys too, and hard ones offer two inversions for each type instead of three.
  return (seed, difficulty) =>
    (difficulty === easy ? rootPositions : difficulty === hard ? inversions : types)(seed, normal);
};

const shownIn = (rootKey: MusicNote, voicing: TypedChordVoicing): DiagramBlock =>
  diagram(voicing.translated(rootKey).shownNotes, voicing.subChordType.intervals, {
    rootKey,
    fretNumbers: false,
  });
