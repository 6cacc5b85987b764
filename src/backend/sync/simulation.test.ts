import { expect, test, vi } from 'vitest';
import { seededRandomInteger } from '../../utils/random';
import { troubles } from '../simulation/simulated_server';
import {
  install,
  phone,
  quiet,
  server,
  serverContents,
  synchronise,
  tablet,
  USER,
} from '../simulation/two_devices';

const HOUR = 3_600_000;
const PRESETS = Array.from({ length: 12 }, (_, index) => `Preset "${index}"`);

/** What a learner did on one device since they last began anew there, as the records show it. */
class Deeds {
  readonly chapters: string[] = [];
  readonly quizzes: string[] = [];
  /** None for a name that was deleted last. */
  readonly presets = new Map<string, string | undefined>();
  readonly settings = new Map<string, string>();
}

/** Seeds: many short stories, and one as long as a holiday without a line. */
const stories = Array.from({ length: 11 }, (_, seed) => [seed, seed === 0 ? 1000 : 40] as const);

test.each(stories)(
  'story %i: after %i edits on each device and a bad line, all agree and nothing is lost',
  async (seed, edits) => {
    const draw = seededRandomInteger(seed);
    const pick = <T>(items: readonly T[]) => items[draw(items.length)] as T;
    let clock = 0;
    vi.spyOn(Date, 'now').mockImplementation(() => server.now + clock);
    let count = 0;

    const open = async (device: typeof phone) => ({
      ...device,
      client: await install(device),
      deeds: new Deeds(),
    });
    const clocks = [-HOUR, 2 * HOUR];
    const devices: Awaited<ReturnType<typeof open>>[] = [];
    for (const device of [phone, tablet]) {
      clock = clocks[devices.length] ?? 0;
      devices.push(await open(device));
    }

    const learn = async (device: (typeof devices)[number]) => {
      const { client, deeds, Lesson, LessonStatus, quiz } = device;
      server.now += 1000;
      count++;
      if (draw(2) === 0) {
        deeds.quizzes.push(`"timestamp":${count}}`);
        await client.save(quiz(count));
      } else {
        deeds.chapters.push(`chapter ${count}`);
        const doneChapters = new Set([`chapter ${count}`]);
        await client.save(new LessonStatus(pick(Lesson.values.slice(0, 6)), { doneChapters }));
      }
    };

    const choose = async (device: (typeof devices)[number]) => {
      const { client, deeds, preset, RemoteSettings, ThemeMode } = device;
      const name = pick(PRESETS);
      const theme = pick([ThemeMode.dark, ThemeMode.light]);
      count++;
      const settings: [string, string, object] = pick([
        ['theme', String(theme), { theme }],
        ['quiz_length', `"quiz_length":${count},`, { quizLength: count }],
        ['language', `"l${count}"`, { language: `l${count}` }],
      ]);
      switch (pick(['save', 'save', 'delete', 'set', 'set'])) {
        case 'save':
          deeds.presets.set(name, `\\"seed\\":${count},`);
          return client.save(preset(name, count));
        case 'delete':
          if (await client.delete(preset(name, 0))) deeds.presets.set(name, undefined);
          return;
        case 'set':
          deeds.settings.set(settings[0], settings[1]);
          return client.save(new RemoteSettings(settings[2]));
      }
    };

    server.trouble = () => 'lostBefore';
    for (const device of devices) {
      clock = clocks[devices.indexOf(device)] ?? 0;
      for (let edited = 0; edited < edits; edited++) {
        await (draw(3) === 0 ? choose(device) : learn(device));
        if (draw(200) === 0) {
          device.deeds = new Deeds();
          await device.client.resetAccount();
        }
      }
    }
    server.trouble = () => (draw(10) === 0 ? pick(troubles) : undefined);
    for (let round = 0; round < 10; round++) {
      clock = pick(clocks);
      await Promise.all([...devices.map(({ client }) => client.catchUp()), learn(pick(devices))]);
      await quiet();
    }
    // When the app starts again, several answers confirm the same: that counts as sent, or a reset would bring it back.
    server.trouble = () => 'lostBefore';
    for (const device of devices) await learn(device);
    server.trouble = () => (draw(2) === 0 ? 'late' : undefined);
    await Promise.all(devices.flatMap(device => [device.client.autoRefresh(), synchronise(device)]));
    await quiet();
    expect([await phone.unsent(USER), await tablet.unsent(USER)]).toEqual([[], []]);

    server.trouble = () => undefined;
    for (const device of [phone, tablet, phone, tablet]) await synchronise(device);

    const held = await phone.contents(USER);
    expect(await tablet.contents(USER)).toEqual(held);
    expect(serverContents(phone)).toEqual(held);

    const deeds = devices.map(device => device.deeds);
    const shows = (collection: string) => (text: string) =>
      held[collection]?.some(record => record.includes(text)) === true;
    const lost = (collection: string, texts: readonly string[]) =>
      texts.filter(text => !shows(collection)(text));
    expect(
      lost(
        'lesson_status',
        deeds.flatMap(({ chapters }) => chapters),
      ),
    ).toEqual([]);
    expect(
      lost(
        'quiz_activity',
        deeds.flatMap(({ quizzes }) => quizzes),
      ),
    ).toEqual([]);
    for (const name of PRESETS) {
      const saved = deeds.flatMap(({ presets }) => presets.get(name) ?? []);
      const found = held.presets_progressions?.filter(preset => JSON.parse(preset).name === name) ?? [];
      expect(found).toHaveLength(Math.min(saved.length, 1));
      expect(found.every(preset => saved.some(text => preset.includes(text)))).toBe(true);
    }
    for (const column of ['theme', 'quiz_length', 'language']) {
      const chosen = deeds.flatMap(({ settings }) => settings.get(column) ?? []);
      expect(chosen.length === 0 || chosen.some(shows('settings'))).toBe(true);
    }
  },
  60_000,
);
