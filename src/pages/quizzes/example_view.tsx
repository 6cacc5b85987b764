/** Draws the examples of quiz questions and their explanations: diagrams, formulas, texts and buttons for sounds. */

import QuestionMarkRounded from '@mui/icons-material/QuestionMarkRounded';
import { type ComponentType, type CSSProperties, useRef } from 'react';
import { GuitarPlayer } from '../../audio/guitar_player';
import type { DiagramBlock } from '../../blocks/diagram_blocks';
import type { Formula } from '../../blocks/formula_blocks';
import type { NoteBoxes } from '../../blocks/note_blocks';
import type { IntervalDrone } from '../../blocks/sound_blocks';
import { useTexts } from '../../l10n/use_texts';
import type { QuizExample, QuizRows, QuizSound, QuizWords } from '../../quizzes/question';
import { droneToMidi } from '../../theory/neck/midi_keys';
import { DroneButton } from '../../widgets/buttons/drone_button';
import { IntervalDroneButton } from '../../widgets/buttons/interval_drone_button';
import { Diagram } from '../../widgets/diagrams/diagram';
import { useFit } from '../../widgets/layout/use_fit';
import { Blocks } from '../lessons/blocks/blocks';
import { diagramPropsOf } from '../lessons/blocks/diagram_props';
import { useTranslate } from '../lessons/blocks/use_translate';
import styles from './examples.module.css';
import { MelodyView } from './melody_view';

export interface ExampleViewProps<Example extends QuizExample = QuizExample> {
  example: Example;
  /** Whether the example explains a right answer (true) or a wrong answer (false). Undefined in a question. */
  verdict?: boolean | undefined;
  /** Time in milliseconds after which the sound of the example plays automatically. */
  autoTriggerDelay?: number | undefined;
}

type Views = {
  [Kind in QuizExample['kind']]: ComponentType<ExampleViewProps<Extract<QuizExample, { kind: Kind }>>>;
};

const views: Views = {
  diagram: QuizDiagram,
  scaleFormula: BlockExample,
  intervalFormula: BlockExample,
  chordFormula: BlockExample,
  chordFormulas: BlockExample,
  dropFormula: BlockExample,
  notes: BlockExample,
  box: BlockExample,
  words: WordsView,
  questionMark: () => <QuestionMarkRounded className={styles.questionMark} />,
  sound: SoundView,
  melody: MelodyView,
  intervalDrone: IntervalView,
};

export function ExampleView(props: ExampleViewProps) {
  const View = views[props.example.kind] as ComponentType<ExampleViewProps>;
  const isSound = props.example.kind === 'sound' || props.example.kind === 'intervalDrone';
  const view = <View {...props} />;
  // The play button is larger in a question than in an explanation, because a question shows only this button.
  return isSound && props.verdict === undefined ? <div className={styles.large}>{view}</div> : view;
}

function BlockExample({ example }: ExampleViewProps<Formula | NoteBoxes | QuizRows>) {
  // Adds padding, except to drop formulas, which already include padding.
  const block = example.kind === 'dropFormula' ? example : { ...example, padding: 8 };
  return (
    <div className={styles.block}>
      <Blocks blocks={[block]} />
    </div>
  );
}

/** Diagram of a question or explanation. It uses the available space up to a maximum size. */
function QuizDiagram({ example, verdict }: ExampleViewProps<DiagramBlock>) {
  const { length = 5 } = example;
  return (
    <div className={styles.diagram} style={{ '--length': length } as CSSProperties}>
      <Diagram
        {...diagramPropsOf(example)}
        length={length}
        highlight={verdict === false ? 'var(--mui-palette-error-main)' : undefined}
        playOnDrag
        interactive
      />
    </div>
  );
}

function WordsView({ example }: ExampleViewProps<QuizWords>) {
  const room = useRef<HTMLDivElement>(null);
  useFit(room);
  return (
    <div ref={room} className={styles.words}>
      <span data-fits dir="auto">
        {useTranslate()(example.text)}
      </span>
    </div>
  );
}

/**
 * If notes follow each other faster than this, the play button is animated only for every second note, to avoid
 * flickering.
 */
const FAST_MS = 100;

function SoundView({ example, autoTriggerDelay }: ExampleViewProps<QuizSound>) {
  const { midiKeys, chord, milliseconds, drone } = example;
  const texts = useTexts();
  return (
    <DroneButton
      label={texts.play}
      autoTriggerDelay={autoTriggerDelay}
      play={note => {
        const notes = midiKeys.map((midiKey, index) =>
          milliseconds < FAST_MS && index % 2 === 1 ? { midiKey } : note(midiKey),
        );
        const droneMidiKey = drone && note(droneToMidi(drone));
        if (chord) GuitarPlayer.instance.playChord(notes, milliseconds, { droneMidiKey });
        else GuitarPlayer.instance.playSingleNotes(notes, { noteDurationMs: milliseconds, droneMidiKey });
      }}
    />
  );
}

function IntervalView({ example, autoTriggerDelay }: ExampleViewProps<IntervalDrone>) {
  return <IntervalDroneButton {...example} autoTriggerDelay={autoTriggerDelay} />;
}
