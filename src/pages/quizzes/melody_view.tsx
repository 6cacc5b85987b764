/*
 * Draws a melody as a row of boxes and plays it over a drone. The boxes supply both the picture
 * and the MIDI keys for the player, so what is seen and heard stays in step. While there is no
 * verdict, the asked note is hidden; the verdict then reveals it and picks its colour.
 */
import { type CSSProperties, useMemo } from 'react';
import { GuitarPlayer } from '../../audio/guitar_player';
import { useTexts } from '../../l10n/use_texts';
import type { QuizMelody } from '../../quizzes/question';
import { TapBounceController } from '../../widgets/animation/tap_bounce';
import { DroneButton } from '../../widgets/buttons/drone_button';
import { rightColours, toneColours, wrongColours } from '../../widgets/formulas/formula_colours';
import { IntervalFormulaBox } from '../../widgets/formulas/interval_formula_box';
import type { ExampleViewProps } from './example_view';
import styles from './examples.module.css';
import { melodyBoxes, melodyDrone } from './melody_boxes';

/** Shows the notes of a melody as boxes, with high notes above low notes. A button plays the melody. */
export function MelodyView({ example, verdict, autoTriggerDelay }: ExampleViewProps<QuizMelody>) {
  const { melody, askedIndex, milliseconds } = example;
  const texts = useTexts();
  const boxes = melodyBoxes(example, verdict === undefined);
  // One controller for each note, in the order of the boxes. They are kept until the melody
  // changes, so a new verdict doesn't replace them during playback.
  const bouncers = useMemo(() => melody.map(() => new TapBounceController()), [melody]);
  const asked = verdict === undefined ? toneColours : verdict ? rightColours : wrongColours;

  // `note` runs once for each box while the list is built, before playback. Its optional callback
  // then runs together with the bounce of the matching box.
  const play = (note: (midiKey: number) => { midiKey: number; callback?: () => void }) =>
    GuitarPlayer.instance.playSingleNotes(
      boxes.map(({ midiKey }, index) => {
        const { callback } = note(midiKey);
        return {
          midiKey,
          callback() {
            callback?.();
            bouncers[index]?.triggerBounce();
          },
        };
      }),
      { noteDurationMs: milliseconds, droneMidiKey: { midiKey: melodyDrone(example) } },
    );

  // `--rows` is the highest top edge of the boxes. If the visible notes lie 28 units apart, the
  // hidden box is 24 + 28 + 2 × 12 = 76 high and sets the value. The fixed direction keeps the
  // notes in playing order from left to right in right-to-left languages too.
  return (
    <div className={styles.melody}>
      <div
        className={styles.boxes}
        dir="ltr"
        style={
          {
            '--columns': boxes.length,
            '--rows': Math.max(...boxes.map(({ bottom, height }) => bottom + height)),
          } as CSSProperties
        }
      >
        {boxes.map(({ text, midiKey, bottom, height }, index) => (
          <IntervalFormulaBox
            key={index}
            {...(index === askedIndex ? asked : toneColours)}
            txt={text}
            midiKeyOnTap={midiKey}
            bottomPadding={bottom}
            height={height}
            controller={bouncers[index]}
          />
        ))}
      </div>
      <DroneButton label={texts.play} play={play} autoTriggerDelay={autoTriggerDelay} />
    </div>
  );
}
