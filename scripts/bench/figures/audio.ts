/** Plays the guitar in a browser with a slowed processor, as on a middling phone, and records what comes out. */
import { fileURLToPath } from 'node:url';
import { chromium, type Page } from 'playwright-core';
import { build, preview } from 'vite';
import { findBrowser } from '../../browser/find_browser';
import type { BenchFigure } from '../figure';

type PlayerModule = typeof import('../../../src/audio/guitar_player');
type SynthModule = typeof import('../../../src/audio/guitar_synth');

declare global {
  interface Window {
    /** The samples on their way to the loudspeaker, block by block. */
    heard: Float32Array[];
    /** When blocks of sound were handed to the audio thread, in milliseconds. */
    handed: number[];
    /** When the last click came. */
    touched: number;
    play(): void;
  }
}

const SLOWDOWN = 4;
const SAMPLE_RATE = 44_100;
const outDir = fileURLToPath(new URL('../../../.cache/bench_audio', import.meta.url));
const source = (file: string) => fileURLToPath(new URL(`../../../src/audio/${file}.ts`, import.meta.url));

export async function bench(): Promise<BenchFigure[]> {
  await build({
    configFile: false,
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

    const first = await touch(page);
    const touches: number[] = [];
    for (let index = 0; index < 10; index++) {
      await page.waitForTimeout(130 + 17 * index);
      touches.push(await touch(page));
    }
    return [
      { name: 'first touch to sound handed to the output', value: first, unit: 'ms', budget: 100 },
      {
        name: 'slowest later touch to sound handed over',
        value: Math.max(...touches),
        unit: 'ms',
        budget: 100,
      },
      { name: 'gaps in ten seconds of strumming', value: await gaps(page), unit: 'samples', budget: 0 },
      { name: 'rendering, of the time it lasts', value: await renderingShare(page), unit: '%', budget: 5 },
    ];
  } finally {
    await browser.close();
    await server.close();
  }
}

/** Loads the player, strums at every click and listens at both ends of the audio thread. */
async function prepare(page: Page): Promise<void> {
  await page.evaluate(async () => {
    window.heard = [];
    window.handed = [];
    const post = MessagePort.prototype.postMessage;
    MessagePort.prototype.postMessage = function (this: MessagePort, message: unknown, ...rest: never[]) {
      if (message instanceof Int16Array) window.handed.push(performance.now());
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
          node.port.onmessage = ({ data }) => window.heard.push(data);
          connect.call(this, node as never);
        });
      }
      return connect.call(this, target, ...rest);
    } as typeof connect;

    const { GuitarPlayer }: PlayerModule = await import(`${location.origin}/player.js`);
    await GuitarPlayer.instance.setType(GuitarPlayer.instance.type as never);
    window.play = () => GuitarPlayer.instance.playChordBasic([40, 47, 52, 56, 59, 64]);
    addEventListener('click', ({ timeStamp }) => {
      window.touched = timeStamp;
      window.play();
    });
  });
}

/** The time from a click to the first block handed over after it. */
async function touch(page: Page): Promise<number> {
  await page.evaluate(() => {
    window.touched = Number.POSITIVE_INFINITY;
  });
  await page.mouse.click(50, 50);
  await page.waitForFunction(() => (window.handed.at(-1) ?? 0) > window.touched);
  return page.evaluate(() => (window.handed.find(time => time > window.touched) as number) - window.touched);
}

async function gaps(page: Page): Promise<number> {
  const samples = await page.evaluate(async () => {
    window.play();
    await new Promise(resolve => setTimeout(resolve, 500));
    window.heard = [];
    const strumming = setInterval(window.play, 500);
    await new Promise(resolve => setTimeout(resolve, 10_000));
    clearInterval(strumming);
    return window.heard.flatMap(block => Array.from(block));
  });
  if (samples.length < 9 * SAMPLE_RATE) throw new Error(`Only ${samples.length} samples were heard`);
  let silent = 0;
  let missing = 0;
  for (const sample of samples) {
    silent = sample === 0 ? silent + 1 : 0;
    // The last step of a fade may round to silence.
    if (silent > 64) missing++;
  }
  return missing;
}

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
