/** Measures the guitar sound on a simulated mid-range phone: delay after a touch, gaps, and computing time. */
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
    /** Times at which the page sent sound to the audio thread, in milliseconds. */
    sendTimes: number[];
    /** Time of the last click, in milliseconds. */
    clickTime: number;
    play(): void;
  }
}

const SAMPLE_RATE = 44_100;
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
      await page.waitForTimeout(130 + 17 * index);
      touches.push(await measureClick(page));
    }
    return [
      { name: 'first touch to sound output', value: first, unit: 'ms', budget: 100 },
      {
        name: 'slowest later touch to sound output',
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

/** Makes each click on the page strum a chord. Records the input and output of the audio thread. */
async function prepare(page: Page): Promise<void> {
  await page.evaluate(async () => {
    window.recordedBlocks = [];
    window.sendTimes = [];
    const post = MessagePort.prototype.postMessage;
    MessagePort.prototype.postMessage = function (this: MessagePort, message: unknown, ...rest: never[]) {
      if (message instanceof Int16Array) window.sendTimes.push(performance.now());
      return post.call(this, message, ...rest);
    };
    const recorder = `registerProcessor('recorder', class extends AudioWorkletProcessor {
      process([[samples]]) { if (samples) this.port.postMessage(samples.slice()); return true; }
    })`;
    const connect = AudioNode.prototype.connect;
    AudioNode.prototype.connect = function (
      this: AudioNode,
      target: AudioNode & AudioParam,
      ...rest: never[]
    ) {
      if (target instanceof AudioDestinationNode) {
        const { context } = this;
        const url = URL.createObjectURL(new Blob([recorder], { type: 'text/javascript' }));
        void context.audioWorklet.addModule(url).then(() => {
          const node = new AudioWorkletNode(context, 'recorder');
          node.port.onmessage = ({ data }) => window.recordedBlocks.push(data);
          connect.call(this, node as never);
        });
      }
      return connect.call(this, target, ...rest);
    } as typeof connect;

    const { GuitarPlayer }: PlayerModule = await import(`${location.origin}/player.js`);
    await GuitarPlayer.instance.setType(GuitarPlayer.instance.type as never);
    window.play = () => GuitarPlayer.instance.playChordBasic([40, 47, 52, 56, 59, 64]);
    addEventListener('click', ({ timeStamp }) => {
      window.clickTime = timeStamp;
      window.play();
    });
  });
}

/** Clicks on the page, and returns the time until the page sends the first sound to the audio thread. */
async function measureClick(page: Page): Promise<number> {
  await page.evaluate(() => {
    window.clickTime = Number.POSITIVE_INFINITY;
  });
  await page.mouse.click(50, 50);
  await page.waitForFunction(() => (window.sendTimes.at(-1) ?? 0) > window.clickTime);
  return page.evaluate(
    () => (window.sendTimes.find(time => time > window.clickTime) as number) - window.clickTime,
  );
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
