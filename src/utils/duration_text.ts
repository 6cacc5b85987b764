/** Formats the duration of a quiz as "1:05". More than an hour is "∞": the learner probably left the quiz open. */
export function durationText(seconds: number): string {
  if (seconds > 3600) return '∞';
  const whole = Math.round(seconds);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}
