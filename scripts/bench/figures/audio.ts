/** Measures the guitar sound on a simulated mid-range phone: delay until a note is heard, gaps, and computing time. */
import { fileURLToPath } from 'node:url';
import { chromium, type Page } from 'playwright-core';
import { build, preview } from 'vite';
import { findBrowser } from '../../browser/find_browser';
import { sourcePlugins } from '../../build/source_plugins';
import type { BenchFigure } from '../figure';
import { SLOWDOWN } from '../slow_phone';

type PlayerModule = typeof import('../../../src/audio/guitar_player');
type SynthModule = typeof import('../../../src/audio/guitar_synth');

declare global {
  interface Window {
    /** Recorded sound output, in blocks of samples. */
    recordedBlocks: Float32Array[];
    /** Returns the time at which the first recorded block was heard, in milliseconds. */
    firstBlockTime: () => number;
    /** Time of the last click, in milliseconds. */
    clickTime: number;
    play(keys?: readonly number[]): void;
  }
}

const SAMPLE_RATE = 44_100;
/** Frequency of the first note that a click plays, which is MIDI key 87. The chords before the click are much lower. */
const CLICKED_FREQUENCY = 1_244.5;
const outDir = fileURLToPath(new URL('../../../.cache/bench_audio', import.meta.url));
const source = (file: string) => fileURLToPath(new URL(`../../../src/audio/${file}.ts`, import.meta.url));

export async function bench(): Promise<BenchFigure[]> {
  await build({
    configFile: false,
    plugins: sourcePlugins(),
    logLevel: 'error',
    worker: { format: 'es' },
    build: {
      outDir,
      emptyOutDir: true,
      rolldownOptions: {
        input: { player: source('guitar_player'), synth: source('guitar_synth') },
        preserveEntrySignatures: 'strict',
        output: { entryFileNames: '[name].js' },
      },
    },
  });
  const server = await preview({
    configFile: false,
    build: { outDir },
    preview: { port: 0 },
    logLevel: 'error',
  });
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const page = await browser.newPage();
    const origin = server.resolvedUrls?.local[0] ?? '';
    await page.route(`${origin}blank`, route => route.fulfill({ contentType: 'text/html', body: '<body>' }));
    await page.goto(`${origin}blank`);
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    await prepare(page);

    const first = await measureClick(page);
    const touches: number[] = [];
    for (let index = 0; index < 10; index++) {
      await page.evaluate(() => window.play([40, 45]));
      await page.waitForTimeout(430 + 17 * index);
      touches.push(await measureClick(page));
    }
    return [
      { name: 'first touch until a chord is heard', value: first, unit: 'ms', budget: 100 },
      {
        name: 'slowest touch until a chord replaces another chord',
        value: Math.max(...touches),
        unit: 'ms',
        budget: 100,
      },
      {
        name: 'gaps in ten seconds of strumming',
        value: await countMissingSamples(page),
        unit: 'samples',
        budget: 0,
      },
      {
        name: 'computing a chord, share of its duration',
        value: await renderingShare(page),
        unit: '%',
        budget: 5,
      },
    ];
  } finally {
    await browser.close();
    await server.close();
  }
}

/** Makes each click on the page strum a high chord. Records the sound output. */
async function prepare(page: Page): Promise<void> {
  await page.evaluate(async () => {
    window.recordedBlocks = [];
    const recorder = `registerProcessor('recorder', class extends AudioWorkletProcessor {
      process([[samples]]) {
        if (samples) this.port.postMessage({ time: currentTime, samples: samples.slice() });
        return true;
      }
    })`;
    const connect = AudioNode.prototype.connect;
    AudioNode.prototype.connect = function (
      this: AudioNode,
      target: AudioNode & AudioParam,
      ...rest: never[]
    ) {
      if (target instanceof AudioDestinationNode) {
        const context = this.context as AudioContext;
        const url = URL.createObjectURL(new Blob([recorder], { type: 'text/javascript' }));
        void context.audioWorklet.addModule(url).then(() => {
          const node = new AudioWorkletNode(context, 'recorder');
          node.port.onmessage = ({ data: { time, samples } }) => {
            if (window.recordedBlocks.push(samples) > 1) return;
            window.firstBlockTime = () => {
              const { contextTime = 0, performanceTime = 0 } = context.getOutputTimestamp();
              return performanceTime + (time - contextTime) * 1000;
            };
          };
          connect.call(this, node as never);
        });
      }
      return connect.call(this, target, ...rest);
    } as typeof connect;

    const { GuitarPlayer }: PlayerModule = await import(`${location.origin}/player.js`);
    await GuitarPlayer.instance.setType(GuitarPlayer.instance.type as never);
    window.play = (keys = [40, 47, 52, 56, 59, 64]) => GuitarPlayer.instance.playChordBasic(keys);
    addEventListener('click', ({ timeStamp }) => {
      window.clickTime = timeStamp;
      window.play([87, 83, 79]);
    });
  });
}

/** Clicks on the page, and returns the time until the first note of the new chord is heard. */
async function measureClick(page: Page): Promise<number> {
  await page.evaluate(() => {
    window.recordedBlocks = [];
  });
  await page.waitForTimeout(100);
  await page.mouse.click(50, 50);
  await page.waitForTimeout(400);
  const { samples, clickMs } = await page.evaluate(() => ({
    samples: window.recordedBlocks.flatMap(block => Array.from(block)),
    clickMs: window.clickTime - window.firstBlockTime(),
  }));
  const clickIndex = (clickMs * SAMPLE_RATE) / 1000;
  return (1000 * (startOfClickedNote(samples, clickIndex) - clickIndex)) / SAMPLE_RATE;
}

/** Returns the index of the first sample at which the note with the frequency `CLICKED_FREQUENCY` is audible. */
function startOfClickedNote(samples: readonly number[], clickIndex: number): number {
  const length = Math.round((10 * SAMPLE_RATE) / CLICKED_FREQUENCY);
  let loudestBefore = 0.0005;
  for (let start = 0; start + length <= samples.length; start += 32) {
    const amplitude = amplitudeAt(CLICKED_FREQUENCY, samples.slice(start, start + length));
    if (start + length <= clickIndex) loudestBefore = Math.max(loudestBefore, amplitude);
    else if (amplitude > 2 * loudestBefore) return start + length / 2;
  }
  throw new Error("The clicked chord wasn't heard");
}

/** Returns how loud one frequency is in a recording. */
function amplitudeAt(frequency: number, samples: readonly number[]): number {
  let [re, im] = [0, 0];
  samples.forEach((sample, index) => {
    const weighted = sample * (1 - Math.cos((2 * Math.PI * index) / samples.length));
    const phase = (2 * Math.PI * frequency * index) / SAMPLE_RATE;
    re += weighted * Math.cos(phase);
    im += weighted * Math.sin(phase);
  });
  return Math.hypot(re, im) / samples.length;
}

/** Strums for ten seconds and returns the number of missing audio samples. */
async function countMissingSamples(page: Page): Promise<number> {
  const samples = await page.evaluate(async () => {
    window.play();
    await new Promise(resolve => setTimeout(resolve, 500));
    window.recordedBlocks = [];
    const strumming = setInterval(window.play, 500);
    await new Promise(resolve => setTimeout(resolve, 10_000));
    clearInterval(strumming);
    return window.recordedBlocks.flatMap(block => Array.from(block));
  });
  if (samples.length < 9 * SAMPLE_RATE) throw new Error(`The page played only ${samples.length} samples`);
  let silent = 0;
  let missing = 0;
  for (const sample of samples) {
    silent = sample === 0 ? silent + 1 : 0;
    // More than 64 zeros in a row are a gap in the sound. Fewer zeros also occur when a note fades out.
    if (silent > 64) missing++;
  }
  return missing;
}

/** Returns the time needed to compute the sound of a chord, in percent of the sound's duration. */
async function renderingShare(page: Page): Promise<number> {
  return page.evaluate(async () => {
    const { GuitarSynth }: SynthModule = await import(`${location.origin}/synth.js`);
    const synth = new GuitarSynth();
    await synth.init(await (await fetch('/assets/soundfonts/electric_clean.sf2')).arrayBuffer());
    const action = { chunk: 0, keysOff: [], allOff: false, startGain: 1, endGain: 1, velocity: 108 };
    const chunks = 60;
    const shares = Array.from({ length: 7 }, () => {
      const start = performance.now();
      synth.reset();
      for (let index = 0; index < chunks; index++) {
        synth.playChunk({ ...action, keysOn: index ? [] : [40, 47, 52, 56, 59, 64] });
      }
      return (performance.now() - start) / ((chunks * 2176) / 44_100) / 10;
    });
    return shares.sort((a, b) => a - b)[3] as number;
  });
}
