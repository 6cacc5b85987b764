/** As minutes and seconds. More than an hour is no time that says anything. */
export function durationText(seconds: number): string {
  if (seconds > 3600) return '∞';
  const whole = Math.round(seconds);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}
