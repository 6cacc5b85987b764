import { atom, onMount } from 'nanostores';
import { isSameDay, startOfDay } from '../utils/calendar';
import { listenToLifecycle } from './lifecycle';

const MINUTE = 60_000;

/** Midnight of the learner's day. It moves on at night, and when they come back to the app on another day. */
export const today = atom(startOfDay(new Date()));

onMount(today, () => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const update = () => {
    const now = new Date();
    if (!isSameDay(now, today.get())) today.set(startOfDay(now));
    clearTimeout(timer);
    const tomorrow = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
    // Timers stand still while the device sleeps, and don't know of a clock that was set.
    timer = setTimeout(update, Math.min(+tomorrow - +now, MINUTE));
  };
  update();
  const stopListening = listenToLifecycle({ resumed: update });
  return () => {
    clearTimeout(timer);
    stopListening();
  };
});
