import { reportError } from '../platform/error_reports';
import { LOG } from '../platform/logger';
import {
  type SoundEffectsEngine,
  SoundEffectsEngineLost,
  WebSoundEffectsEngine,
} from '../platform/sound/sound_effects_engine';
import { SoundEffect } from './sound_effect';

/** Plays the sound effects of quizzes. The methods never throw: after an error, no sound is played. */
export class EffectsPlayer<Source> {
  private readonly engine: SoundEffectsEngine<Source>;
  private readonly loaded = new Map<SoundEffect, Source>();
  /** Resolves when the sound effects engine has started. Undefined while the engine isn't starting. */
  private starting: Promise<void> | undefined;

  constructor(engine: SoundEffectsEngine<Source>) {
    this.engine = engine;
  }

  loadQuizEffects(): Promise<void> {
    return this.loadMany(SoundEffect.values);
  }

  async disposeQuizEffects(): Promise<void> {
    if (!this.engine.isInitialized) return;
    for (const effect of SoundEffect.values) this.dispose(effect);
  }

  /** Plays a sound effect, or nothing if the effect isn't loaded. */
  play(effect: SoundEffect): void {
    const source = this.loaded.get(effect);
    if (source === undefined || !this.engine.isInitialized) return;
    try {
      this.engine.play(source);
    } catch (error) {
      fail(`SoundEffectsPlayer.play: failed to play sound effect ${effect.memberName}`, error);
    }
  }

  /** Reloads the sound effects, because the system may have discarded them while the app was paused. */
  async resumeApp(): Promise<void> {
    if (this.loaded.size === 0) {
      LOG.info('SoundEffectsPlayer.resumeApp: no sounds to resume, skipping');
      return;
    }
    LOG.info(`SoundEffectsPlayer.resumeApp: reloading ${this.loaded.size} sounds`);
    const effects = [...this.loaded.keys()];
    this.loaded.clear();
    await this.restart();
    await this.loadMany(effects);
    LOG.info('SoundEffectsPlayer.resumeApp: done');
  }

  private restart(): Promise<void> {
    this.engine.deinit();
    return this.ensureInitialized({ force: true });
  }

  private async ensureInitialized({ force = false } = {}): Promise<void> {
    if (this.engine.isInitialized && !force) return;
    if (!this.starting || force) this.starting = this.init();
    await this.starting;
  }

  private async init(): Promise<void> {
    try {
      await this.engine.init();
    } catch (error) {
      reportError(error, `Failed to init ${this.engine.name}`);
      LOG.severe(`SoundEffectsPlayer.init: failed to init ${this.engine.name}`, error);
    } finally {
      this.starting = undefined;
    }
  }

  private async loadMany(effects: readonly SoundEffect[], { isRetry = false } = {}): Promise<void> {
    if (!isRetry) await this.ensureInitialized();
    if (!this.engine.isInitialized) return;

    const results = await Promise.allSettled(effects.map(effect => this.load(effect)));
    const errors = results.flatMap(result => (result.status === 'rejected' ? [result.reason] : []));
    if (errors.length === 0) return;

    this.loaded.clear();
    if (!isRetry && errors.some(error => error instanceof SoundEffectsEngineLost)) {
      LOG.warning('SoundEffectsPlayer.loadMany: forcing reinit and retrying once');
      await this.restart();
      await this.loadMany(effects, { isRetry: true });
      if (this.loaded.size > 0) return;
    }
    const error = new AggregateError(errors);
    LOG.warning('SoundEffectsPlayer.loadMany: failed to load sound effects', error);
    reportError(error, 'Failed to load sound effects');
  }

  private async load(effect: SoundEffect): Promise<void> {
    if (!this.loaded.has(effect)) this.loaded.set(effect, await this.engine.load(effect.asset));
  }

  private dispose(effect: SoundEffect): void {
    const source = this.loaded.get(effect);
    if (source === undefined) return;
    try {
      this.engine.dispose(source);
    } catch (error) {
      fail(`SoundEffectsPlayer.dispose: failed to dispose sound effect ${effect.memberName}`, error);
    }
    this.loaded.delete(effect);
  }
}

function fail(message: string, error: unknown): void {
  reportError(error, message);
  LOG.severe(message, error);
}

export const SoundEffectsPlayer = new EffectsPlayer(new WebSoundEffectsEngine());
