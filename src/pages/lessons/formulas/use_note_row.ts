import { useMemo } from 'react';
import { GuitarPlayer } from '../../../audio/guitar_player';
import { TapBounceController } from '../../../widgets/animation/tap_bounce';

interface NoteRowOptions {
  forceLTR?: boolean;
  playAsChord?: boolean;
  /** Time from the start of a note to the start of the next note. */
  durationMs?: number;
}

/**
 * Returns a function that plays a row of notes after a swipe. A swipe against the reading direction plays the notes
 * backwards. The box of each note bounces when the note sounds.
 */
export function useNoteRow(
  midiKeys: readonly (number | undefined)[],
  { forceLTR = false, playAsChord = false, durationMs = 200 }: NoteRowOptions = {},
) {
  const controllers = useMemo(
    () => Array.from({ length: midiKeys.length }, () => new TapBounceController()),
    [midiKeys.length],
  );
  const notes = midiKeys.flatMap((midiKey, index) =>
    midiKey === undefined ? [] : { midiKey, callback: () => controllers[index]?.triggerBounce() },
  );
  const play = (delta: number) => {
    const rightToLeft = !forceLTR && document.documentElement.dir === 'rtl';
    const order = delta < 0 === rightToLeft ? notes : notes.toReversed();
    if (playAsChord) GuitarPlayer.instance.playChord(order, durationMs);
    else GuitarPlayer.instance.playSingleNotes(order, { noteDurationMs: durationMs });
  };
  return { controllers, play, silent: notes.length === 0 };
}
