import type { SpessaSynthProcessor } from 'spessasynth_core';
import { CHUNK_SAMPLES, type ChunkAction, SAMPLE_RATE } from './chunk_action';

/** Number of samples between two updates of the volume and of the notes' envelopes. */
const BLOCK_SAMPLES = 64;
const MAX_VOICES = 64;
/** Amplifies the synthesiser's quiet output, so that a strummed chord almost reaches the maximum volume. */
const OUTPUT_GAIN = 3;

/** Renders guitar notes from a SoundFont bank. The synthesiser's code is loaded together with the first bank. */
export class GuitarSynth {
  private synthesiser?: SpessaSynthProcessor;
  private readonly left = new Float32Array(CHUNK_SAMPLES);
  private readonly right = new Float32Array(CHUNK_SAMPLES);

  /** Loads a SoundFont bank. If the bytes are invalid, the promise is rejected and the previous bank stays. */
  async init(bytes: ArrayBuffer): Promise<void> {
    const { SoundBankLoader, SpessaSynthProcessor } = await import('spessasynth_core');
    const bank = SoundBankLoader.fromArrayBuffer(bytes);
    const synthesiser = new SpessaSynthProcessor(SAMPLE_RATE, {
      effectsEnabled: false,
      eventsEnabled: false,
    });
    synthesiser.setSystemParameter('voiceCap', MAX_VOICES);
    synthesiser.setSystemParameter('gain', OUTPUT_GAIN);
    synthesiser.soundBankManager.addSoundBank(bank, 'guitar');
    this.synthesiser = synthesiser;
  }

  /** Starts and ends the notes that `action` lists, and renders the next chunk of sound. */
  playChunk(action: ChunkAction): Int16Array<ArrayBuffer> {
    const synthesiser = this.synthesiser;
    if (!synthesiser) throw new Error('GuitarSynth not initialized');

    if (action.allOff) synthesiser.stopAllChannels();
    for (const key of action.keysOff) synthesiser.noteOff(0, key);
    for (const key of action.keysOn) synthesiser.noteOn(0, key, action.velocity);

    this.left.fill(0);
    this.right.fill(0);
    const samples = new Int16Array(CHUNK_SAMPLES);
    for (let start = 0; start < CHUNK_SAMPLES; start += BLOCK_SAMPLES) {
      synthesiser.process(this.left, this.right, start, BLOCK_SAMPLES);
      const progress = start / CHUNK_SAMPLES;
      const gain = action.startGain * (1 - progress) + action.endGain * progress;
      for (let index = start; index < start + BLOCK_SAMPLES; index++) {
        const sample = toInt16(((this.left[index] ?? 0) + (this.right[index] ?? 0)) / 2);
        samples[index] = gain === 1 ? sample : Math.trunc(sample * gain);
      }
    }
    // Stops notes that still ring after a fade-out. Otherwise they would become audible again in the next chunk.
    if (action.endGain === 0) this.reset();
    return samples;
  }

  /** Stops all notes at once, without letting them fade. */
  reset(): void {
    this.synthesiser?.stopAllChannels(true);
  }
}

const toInt16 = (value: number) => Math.max(-32_768, Math.min(32_767, Math.round(value * 32_767)));
