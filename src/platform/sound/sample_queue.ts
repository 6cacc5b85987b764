/**
 * The next block of sound is requested when only this many samples (74 ms) are left to play. A higher number delays
 * notes that are added to the current sound, a lower number causes gaps.
 */
export const LOW_SAMPLES = 3_264;
/** Duration over which the volume changes before and after a gap in the sound, in samples (12 ms). */
const GAP_FADE_SAMPLES = 512;
/** Duration of the fade-out of interrupted sound, in samples (49 ms). */
const INTERRUPTION_SAMPLES = 2_176;

/**
 * Queue of 16-bit samples that are waiting to be played. Fades the sound wherever a sudden change in volume would cause
 * a clicking noise.
 */
export class SampleQueue {
  private blocks: Int16Array[] = [];
  private position = 0;
  private samplesLeft = 0;
  /** Falls to 0 before the queue runs out in the middle of a sound, and rises again when the next block arrives. */
  private volume = 1;
  /** Rest of the interrupted sound, which is mixed with the new sound. */
  private fading: Float32Array = new Float32Array();
  private fadingPosition = 0;

  /** Number of samples in the queue, without interrupted sound. */
  get left(): number {
    return this.samplesLeft;
  }

  add(block: Int16Array): void {
    this.blocks.push(block);
    this.samplesLeft += block.length;
  }

  /** Removes the next sample from the queue and returns it. Returns silence if the queue is empty. */
  next(): number {
    const interrupted = this.fading[this.fadingPosition++] ?? 0;
    const block = this.blocks[0];
    if (!block) return interrupted;
    const sample = block[this.position++] ?? 0;
    this.samplesLeft--;
    if (this.position === block.length) {
      this.blocks.shift();
      this.position = 0;
    }
    this.volume = Math.min(1, this.volume + 1 / GAP_FADE_SAMPLES, this.samplesLeft / GAP_FADE_SAMPLES);
    return interrupted + sample * this.volume;
  }

  /** Empties the queue and fades out its sound. The next block starts immediately, while the old sound fades out. */
  interrupt(): void {
    const length = INTERRUPTION_SAMPLES;
    this.fading = Float32Array.from({ length }, (_, index) => this.next() * (1 - (index + 1) / length));
    this.fadingPosition = 0;
    this.blocks = [];
    this.position = 0;
    this.samplesLeft = 0;
    this.volume = 1;
  }
}
