import type { GuitarSynthType } from '../backend/settings/guitar_synth_type';
import { LocalSettings } from '../backend/settings/local_settings';
import { loadAsset } from '../platform/assets';
import { reportError } from '../platform/error_reports';
import { whenIdle } from '../platform/idle';
import { LOG } from '../platform/logger';
import type { SoundOutput } from '../platform/sound/sound_output';
import { ScheduledSoundOutput } from '../platform/sound/sound_output_scheduled';
import { WorkletSoundOutput } from '../platform/sound/sound_output_worklet';
import { CHUNK_MS, type ChunkAction, none, SAMPLE_RATE, transition } from './chunk_action';
import { assetPath } from './guitar_sounds';
import { GuitarSynth } from './guitar_synth';
import { allNotesToMidi, type MidiNote } from './midi_note';
import {
  addedNoteTimeline,
  chordTimeline,
  fadeOut,
  singleNotesTimeline,
  type TimelineOptions,
} from './timeline';

/** Over how many samples a jump of the gain is spread. */
const GLIDE_SAMPLES = 256;

/** How long the app's start has the processor to itself before the guitar is fetched unasked. */
const START_MS = 2000;

interface Devices {
  readonly output: SoundOutput;
  /** For devices where the first can't open. */
  readonly fallbackOutput: SoundOutput;
  readonly loadBank: (path: string) => Promise<ArrayBuffer>;
}

/** The one shared player of guitar sound. A request replaces what plays; none waits for the sound. */
export class GuitarPlayer {
  private static shared?: GuitarPlayer;

  /** Made on first use; follows the learner's choice of sound. */
  static get instance(): GuitarPlayer {
    if (!GuitarPlayer.shared) {
      const output = new WorkletSoundOutput();
      output.prepare();
      const player = new GuitarPlayer({
        output,
        fallbackOutput: new ScheduledSoundOutput(),
        loadBank: loadAsset,
      });
      GuitarPlayer.shared = player;
      LocalSettings.guitarSynth.subscribe(() => {
        player
          .setType(LocalSettings.guitarSynth.value)
          .catch(error => reportError(error, 'Failed to load guitar sound'));
      });
    }
    return GuitarPlayer.shared;
  }

  /** Fetches the learner's guitar sound once the app has started and has nothing else to do. */
  static prepare(): void {
    setTimeout(() => whenIdle(() => GuitarPlayer.instance), START_MS);
  }

  /** For who leaves: a player that nobody has used yet isn't made for it. */
  static dropPending(): void {
    GuitarPlayer.shared?.dropPending();
  }

  /** As well for who leaves the app: at every reload a new one would hold up the next start. */
  static release(): void {
    void GuitarPlayer.shared?.release();
  }

  private readonly fallbackOutput: SoundOutput;
  private readonly loadBank: Devices['loadBank'];
  private output: SoundOutput;
  private isOpen = false;
  private isPlaying = false;
  private closing: Promise<void> | undefined;

  /** The end gain of the last chunk; when it isn't 0, something still sounds. */
  private gain = 0;
  private chunkCount = 0;
  private queue: ChunkAction[] = [];

  /** How often pending notes were dropped: who still prepares some compares it. */
  drops = 0;

  private synth = new GuitarSynth();
  /** The sound to change to with the next chunk. */
  private nextSynth: GuitarSynth | undefined;
  private latestType: GuitarSynthType | undefined;
  private loadedType: GuitarSynthType | undefined;
  private wantedType: GuitarSynthType | undefined;
  private loading = Promise.resolve();

  constructor({ output, fallbackOutput, loadBank }: Devices) {
    this.output = output;
    this.fallbackOutput = fallbackOutput;
    this.loadBank = loadBank;
  }

  /** The guitar sound that plays, or is being loaded. */
  get type(): GuitarSynthType | undefined {
    return this.latestType;
  }

  /**
   * Loads another guitar sound; what plays goes on. Of several choices the latest counts. Fails when the sound can't
   * be loaded: then the one before stays, and the next request for notes tries again.
   */
  setType(type: GuitarSynthType): Promise<void> {
    if (type === this.latestType) return this.loading;
    this.latestType = type;
    this.wantedType = type;
    const loading: Promise<void> = this.load(type).catch(error => {
      if (this.loading !== loading) return this.loading;
      this.latestType = this.loadedType;
      LOG.warning(`GuitarPlayer: couldn't load ${type}`, error);
      throw error;
    });
    this.loading = loading;
    return loading;
  }

  private async load(type: GuitarSynthType): Promise<void> {
    if (type === this.loadedType) return;
    LOG.info(`GuitarPlayer: setType type=${type.memberName}`);
    LOG.info('GuitarPlayer: loading SoundFont');
    const bytes = await this.loadBank(assetPath(type));
    LOG.info('GuitarPlayer: init synth');
    const synth = new GuitarSynth();
    await synth.init(bytes);
    if (type !== this.type) return this.loading;
    this.nextSynth = synth;
    this.loadedType = type;
    LOG.info('GuitarPlayer: setType done');
  }

  /** One note after another, each ending when the next begins. */
  playSingleNotes(
    notes: readonly MidiNote[],
    { droneMidiKey, noteDurationMs = 200 }: { droneMidiKey?: MidiNote; noteDurationMs?: number } = {},
  ): void {
    if (notes.length === 0) return;
    try {
      this.play(singleNotesTimeline(notes, noteDurationMs, this.options(droneMidiKey)));
    } catch (error) {
      LOG.warning("GuitarSynth.playSingleNotes: Couldn't feed sound to audio output", error);
    }
  }

  /** Notes that start `strumDelayMs` apart and ring on. Without notes the drone sounds alone. */
  playChord(
    notes: readonly MidiNote[],
    strumDelayMs: number,
    { droneMidiKey }: { droneMidiKey?: MidiNote } = {},
  ): void {
    if (notes.length === 0 && !droneMidiKey) return;
    try {
      this.play(chordTimeline(notes, strumDelayMs, this.options(droneMidiKey)));
    } catch (error) {
      LOG.warning("GuitarSynth.playChord: Couldn't feed sound to audio output", error);
    }
  }

  playChordBasic(keys: readonly number[], { droneMidiKey }: { droneMidiKey?: number } = {}): void {
    const notes = keys.map(midiKey => ({ midiKey }));
    this.playChord(notes, 50, {
      droneMidiKey: droneMidiKey === undefined ? undefined : { midiKey: droneMidiKey },
    });
  }

  /** What a diagram plays: the notes' keys are frets, by string. One note a string is a chord. */
  playAuto(notes: readonly (readonly MidiNote[] | null)[], reversed: boolean): void {
    const flat = allNotesToMidi(notes);
    if (reversed) flat.reverse();
    const isChord = flat.length > 1 && notes.every(onString => onString === null || onString.length === 1);
    if (isChord) this.playChord(flat, flat.length === 2 ? 200 : 50);
    else this.playSingleNotes(flat);
  }

  /** A tapped note, added to what sounds. */
  addNote(note: MidiNote): void {
    const pending = this.queue.map(action => ({
      ...action,
      chunk: Math.max(action.chunk - this.chunkCount, 0),
    }));
    this.play(addedNoteTimeline(note, LocalSettings.guitarVolume.value, pending));
  }

  /** Drops the notes that haven't sounded yet, and lets fade what they would have followed. */
  dropPending(): void {
    this.drops++;
    if (!this.queue.some(({ keysOn }) => keysOn.length > 0)) return;
    this.chunkCount = 0;
    this.queue = this.gain > 0 ? fadeOut() : [];
  }

  /** Ends all sound and gives the output back; the next request opens it again. */
  async release(): Promise<void> {
    LOG.info('GuitarPlayer.release');
    this.chunkCount = 0;
    this.queue = [];
    this.gain = 0;
    if (this.isOpen) {
      LOG.info('GuitarPlayer.release: closing player');
      this.isOpen = false;
      this.synth.reset();
      this.closing = this.output.close().catch(error => {
        LOG.warning("GuitarSynth.release: couldn't release audio output", error);
        reportError(error, "GuitarSynth.release: couldn't release audio output");
      });
    }
    await this.closing;
    LOG.info('GuitarPlayer.release: done');
  }

  private options(drone: MidiNote | undefined): TimelineOptions {
    return {
      gain: this.gain,
      volume: LocalSettings.guitarVolume.value,
      droneVolume: LocalSettings.guitarDroneVolume.value,
      drone,
    };
  }

  private play(queue: ChunkAction[]): void {
    this.chunkCount = 0;
    this.queue = queue;
    if (this.wantedType && this.wantedType !== this.type) this.setType(this.wantedType).catch(() => {});
    void this.startPlayLoop();
  }

  private async startPlayLoop(): Promise<void> {
    // The running loop takes the new queue at its next chunk.
    if (this.isPlaying) return;
    this.isPlaying = true;
    while (this.queue.length > 0) {
      if (await this.init()) await this.playQueue();
      else this.queue = [];
      if (this.queue.length > 0) {
        LOG.info('GuitarPlayer.play: new chunks were added during release, restarting playback');
      }
    }
    this.isPlaying = false;
  }

  /** Plays until the queue is empty or the output was released. */
  private async playQueue(): Promise<void> {
    try {
      if (!this.loadedType) await this.loading;
      while (this.isOpen && this.queue.length > 0) {
        const { samples, callback } = this.nextChunk();
        if (callback) {
          const untilHeard = Math.round((this.output.buffered * 1000) / SAMPLE_RATE) + CHUNK_MS;
          setTimeout(callback, untilHeard);
        }
        try {
          await this.output.write(samples);
        } catch (error) {
          LOG.warning("GuitarSynth.play: couldn't feed sound to audio output", error);
        }
      }
    } catch (error) {
      LOG.warning("GuitarPlayer.play: couldn't render sound", error);
    }
    if (this.isOpen) await this.release();
  }

  private nextChunk(): { samples: Int16Array<ArrayBuffer>; callback: (() => void) | undefined } {
    const [head] = this.queue;
    const action = head && this.chunkCount >= head.chunk ? head : none;
    if (action === head) this.queue.shift();
    this.chunkCount++;
    const samples = this.render(action);
    // A note added during a fade brings the gain back up: not at one stroke, that would click.
    if (this.gain > 0 && action.startGain > 0) glide(samples, this.gain / action.startGain);
    this.gain = action.endGain;
    return { samples, callback: action.callback };
  }

  private render(action: ChunkAction): Int16Array<ArrayBuffer> {
    if (!this.nextSynth) return this.synth.playChunk(action);
    const before = this.gain > 0 ? this.synth.playChunk(transition(this.gain)) : undefined;
    this.synth = this.nextSynth;
    this.nextSynth = undefined;
    const samples = this.synth.playChunk(action);
    return before ? samples.map((sample, index) => clamp(sample + (before[index] ?? 0))) : samples;
  }

  /** Opens an output; false when none can be had. */
  private async init(): Promise<boolean> {
    LOG.info('GuitarPlayer.init');
    await this.closing;
    LOG.info('GuitarPlayer.init: opening player');
    this.isOpen = true;
    if (this.output === this.fallbackOutput) return this.initFallback();
    try {
      await this.output.open();
      LOG.info('GuitarPlayer.init: done');
      return true;
    } catch (error) {
      LOG.warning("GuitarSynth.init: couldn't open audio output", error);
      return this.initFallback(error);
    }
  }

  private async initFallback(firstError?: unknown): Promise<boolean> {
    LOG.info('GuitarPlayer.initFallback');
    try {
      await this.fallbackOutput.open();
      this.output = this.fallbackOutput;
      LOG.info('GuitarPlayer.initFallback: done');
      return true;
    } catch (error) {
      this.isOpen = false;
      LOG.warning("GuitarSynth.init: couldn't open alternative audio output", error);
      reportError(error, "GuitarSynth.init: couldn't open alternative audio output");
      if (firstError !== undefined) reportError(firstError, "GuitarSynth.init: couldn't open audio output");
      return false;
    }
  }
}

/** Brings the start of a chunk from the given part of its level up (or down) to the whole. */
function glide(samples: Int16Array, from: number): void {
  if (from === 1) return;
  for (let index = 0; index < GLIDE_SAMPLES; index++) {
    samples[index] = clamp((samples[index] ?? 0) * (from + ((1 - from) * index) / GLIDE_SAMPLES));
  }
}

const clamp = (sample: number) => Math.max(-32_768, Math.min(32_767, sample));
