import { beforeEach, expect, it, vi } from 'vitest';
import { connectErrorReports } from '../platform/error_reports';
import { LOG } from '../platform/logger';
import { type SoundEffectsEngine, SoundEffectsEngineLost } from '../platform/sound/sound_effects_engine';
import { SoundEffect } from './sound_effect';
import { EffectsPlayer } from './sound_effects_player';

class FakeEngine implements SoundEffectsEngine<string> {
  readonly name = 'fake engine';
  isInitialized = false;
  starts = 0;
  played: string[] = [];
  load = vi.fn(async (asset: string) => asset);
  dispose = vi.fn();

  async init() {
    await Promise.resolve();
    this.starts++;
    this.isInitialized = true;
  }
  deinit() {
    this.isInitialized = false;
  }
  play(source: string) {
    this.played.push(source);
  }
}

const warnings: string[] = [];
const reports: string[] = [];
LOG.listen(({ level, message }) => level !== 'info' && warnings.push(message));
connectErrorReports((_, message) => reports.push(message));

let engine: FakeEngine;
let player: EffectsPlayer<string>;
beforeEach(() => {
  engine = new FakeEngine();
  player = new EffectsPlayer(engine);
  warnings.length = 0;
  reports.length = 0;
});

it('sound effects are not played before they are loaded or after they are released', async () => {
  player.play(SoundEffect.quizSuccess);
  await Promise.all([player.loadQuizEffects(), player.loadQuizEffects()]);
  player.play(SoundEffect.score75);
  await player.disposeQuizEffects();
  player.play(SoundEffect.quizFailure);
  expect(engine.played).toEqual(['assets/sounds/score75.mp3']);
  expect(engine.starts).toBe(1);
  expect(engine.dispose).toHaveBeenCalledTimes(8);
  expect(warnings).toEqual([]);
});

const failed = 'SoundEffectsPlayer.loadMany: failed to load sound effects';
const retrying = 'SoundEffectsPlayer.loadMany: forcing reinit and retrying once';

it.each([
  ['a sound effects engine that was closed is restarted', new SoundEffectsEngineLost(), 1, [retrying], 2, 1],
  [
    'a sound effects engine that is closed again after a restart stays closed',
    new SoundEffectsEngineLost(),
    9,
    [retrying, failed, failed],
    2,
    0,
  ],
  [
    'a missing sound file does not restart the sound effects engine',
    new Error('no such file'),
    1,
    [failed],
    1,
    0,
  ],
])('%s', async (_, error, failures, expectedWarnings, starts, played) => {
  for (let index = 0; index < failures; index++) engine.load.mockRejectedValueOnce(error);
  await player.loadQuizEffects();
  player.play(SoundEffect.score0);
  expect(warnings).toEqual(expectedWarnings);
  expect(reports).toHaveLength(expectedWarnings.filter(warning => warning === failed).length);
  expect(engine.starts).toBe(starts);
  expect(engine.played).toHaveLength(played);
});

it('resuming the app restarts the sound effects engine and reloads the sound effects', async () => {
  await player.resumeApp();
  expect(engine.starts).toBe(0);
  await player.loadQuizEffects();
  engine.load.mockClear();
  await player.resumeApp();
  expect(engine.starts).toBe(2);
  expect(engine.load.mock.calls.flat()).toEqual(SoundEffect.values.map(({ asset }) => asset));
});

it('an error is reported if the sound effects engine cannot start', async () => {
  engine.init = () => Promise.reject(new Error('no device'));
  await player.loadQuizEffects();
  expect(warnings).toEqual(['SoundEffectsPlayer.init: failed to init fake engine']);
  expect(reports).toEqual(['Failed to init fake engine']);
});
