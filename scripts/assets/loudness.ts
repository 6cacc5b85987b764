/** Returns the perceived loudness (ITU-R BS.1770) of the loudest 0.4 seconds of a sound, in decibels. */
export function loudness(samples: ArrayLike<number>, sampleRate: number): number {
  const weighted = filter(filter(Array.from(samples), highShelf(sampleRate)), highPass(sampleRate));
  const window = Math.round(0.4 * sampleRate);
  let energy = 0;
  let loudest = 0;
  weighted.forEach((sample, index) => {
    energy += sample ** 2 - (weighted[index - window] ?? 0) ** 2;
    loudest = Math.max(loudest, energy);
  });
  return 10 * Math.log10(loudest / window) - 0.691;
}

/** Coefficients b0, b1, b2, a1, a2 of a second-order filter. */
type Filter = readonly [number, number, number, number, number];

function filter(samples: readonly number[], [b0, b1, b2, a1, a2]: Filter): number[] {
  let [x1, x2, y1, y2] = [0, 0, 0, 0];
  return samples.map(x => {
    const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
    [x1, x2, y1, y2] = [x, x1, y, y1];
    return y;
  });
}

/** Returns a filter that raises frequencies above 1,500 Hz by 4 dB, to imitate the effect of the listener's head. */
function highShelf(sampleRate: number): Filter {
  const k = Math.tan((Math.PI * 1_681.97) / sampleRate);
  const high = 10 ** (4 / 20);
  const band = high ** 0.4996667741545416;
  const q = 0.7071752369554196;
  const a0 = 1 + k / q + k * k;
  return [
    (high + (band * k) / q + k * k) / a0,
    (2 * (k * k - high)) / a0,
    (high - (band * k) / q + k * k) / a0,
    (2 * (k * k - 1)) / a0,
    (1 - k / q + k * k) / a0,
  ];
}

function highPass(sampleRate: number): Filter {
  const k = Math.tan((Math.PI * 38.1355) / sampleRate);
  const q = 0.5003270373238773;
  const a0 = 1 + k / q + k * k;
  return [1, -2, 1, (2 * (k * k - 1)) / a0, (1 - k / q + k * k) / a0];
}
