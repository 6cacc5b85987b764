import confetti, { type CreateTypes, type Options } from 'canvas-confetti';
import { useRef } from 'react';

/** Duration of the confetti burst. */
const BURST_MS = 1000;
const SHOT_MS = 50;

/** Returns a ref for the canvas that shows confetti, and a function that starts the confetti. */
export function useConfetti() {
  const canvas = useRef<HTMLCanvasElement>(null);
  const cannon = useRef<CreateTypes>(undefined);
  const throwConfetti = (score: number) => {
    if (!canvas.current) return;
    cannon.current ??= confetti.create(canvas.current, { resize: true, useWorker: true });
    fire(cannon.current, score);
  };
  return { canvas, throwConfetti };
}

/** Shows confetti in the app's colours, from the top of the screen. A higher score gets more confetti. */
function fire(cannon: CreateTypes, score: number): void {
  const count = Math.floor(score / 5);
  const style = getComputedStyle(document.documentElement);
  const colour = (name: string) => style.getPropertyValue(`--mui-palette-${name}-main`).trim();
  const shot: Options = {
    particleCount: Math.max(count, 1),
    colors: [colour('primary'), colour('secondary')],
    shapes: ['square'],
    scalar: 2,
    origin: { x: 0.5, y: 0 },
    spread: 360,
    startVelocity: 20,
    gravity: 0.4,
    decay: 0.95,
    ticks: 300,
    disableForReducedMotion: true,
  };
  const shots = count > 0 ? BURST_MS / SHOT_MS : 1;
  for (let number = 0; number < shots; number++) setTimeout(() => void cannon(shot), number * SHOT_MS);
}
