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
/** Names of presets. One preset has an empty name. */
const PRESETS = ['', ...Array.from({ length: 11 }, (_, index) => `Preset "${index}"`)];

/** Changes that the learner has made on one device since the last account reset on the same device. */
class Actions {
  readonly chapters: string[] = [];
  readonly quizzes: string[] = [];
  /** Maps the name of each preset to a text that its JSON must contain, or to undefined if the preset is deleted. */
  readonly presets = new Map<string, string | undefined>();
  readonly settings = new Map<string, string>();
}

/** Seed and number of changes of each run: ten short runs, and a long run that simulates a holiday without internet. */
const runs = Array.from({ length: 11 }, (_, seed) => [seed, seed === 0 ? 1000 : 40] as const);

test.each(runs)(
  'two devices and the server agree and lose nothing over a bad connection (seed %i, %i changes each)',
  async (seed, edits) => {
    const draw = seededRandomInteger(seed);
    const pick = <T>(items: readonly T[]) => items[draw(items.length)] as T;
    let clock = 0;
    vi.spyOn(Date, 'now').mockImplementation(() => server.now + clock);
    let count = 0;

    const open = async (device: typeof phone) => ({
      ...device,
      client: await install(device),
      actions: new Actions(),
    });
    const clocks = [-HOUR, 2 * HOUR];
    const devices: Awaited<ReturnType<typeof open>>[] = [];
    for (const device of [phone, tablet]) {
      clock = clocks[devices.length] ?? 0;
      devices.push(await open(device));
    }

    const learn = async (device: (typeof devices)[number]) => {
      const { client, actions, Lesson, LessonStatus, quiz } = device;
      server.now += 1000;
      count++;
      if (draw(2) === 0) {
        actions.quizzes.push(`"timestamp":${count}}`);
        await client.save(quiz(count));
      } else {
        actions.chapters.push(`chapter ${count}`);
        const doneChapters = new Set([`chapter ${count}`]);
        await client.save(new LessonStatus(pick(Lesson.values.slice(0, 6)), { doneChapters }));
      }
    };

    const choose = async (device: (typeof devices)[number]) => {
      const { client, actions, preset, RemoteSettings, ThemeMode } = device;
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
          actions.presets.set(name, `\\"seed\\":${count},`);
          return client.save(preset(name, count));
        case 'delete':
          if (await client.delete(preset(name, 0))) actions.presets.set(name, undefined);
          return;
        case 'set':
          actions.settings.set(settings[0], settings[1]);
          return client.save(new RemoteSettings(settings[2]));
      }
    };

    server.trouble = () => 'lostBefore';
    for (const device of devices) {
      clock = clocks[devices.indexOf(device)] ?? 0;
      for (let edited = 0; edited < edits; edited++) {
        await (draw(3) === 0 ? choose(device) : learn(device));
        if (draw(200) === 0) {
          device.actions = new Actions();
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
    // Both devices are offline while the learner makes changes.
    server.trouble = () => 'lostBefore';
    for (const device of devices) await learn(device);
    // Late responses make the devices send some changes twice. At the end, all changes must be marked as sent.
    server.trouble = () => (draw(2) === 0 ? 'late' : undefined);
    await Promise.all(devices.flatMap(device => [device.client.autoRefresh(), synchronise(device)]));
    await quiet();
    expect([await phone.unsent(USER), await tablet.unsent(USER)]).toEqual([[], []]);

    server.trouble = () => undefined;
    for (const device of [phone, tablet, phone, tablet]) await synchronise(device);

    const stored = await phone.contents(USER);
    expect(await tablet.contents(USER)).toEqual(stored);
    expect(serverContents(phone)).toEqual(stored);

    const actions = devices.map(device => device.actions);
    const shows = (collection: string) => (text: string) =>
      stored[collection]?.some(record => record.includes(text)) === true;
    const lost = (collection: string, texts: readonly string[]) =>
      texts.filter(text => !shows(collection)(text));
    expect(
      lost(
        'lesson_status',
        actions.flatMap(({ chapters }) => chapters),
      ),
    ).toEqual([]);
    expect(
      lost(
        'quiz_activity',
        actions.flatMap(({ quizzes }) => quizzes),
      ),
    ).toEqual([]);
    for (const name of PRESETS) {
      const saved = actions.flatMap(({ presets }) => presets.get(name) ?? []);
      const found = stored.presets_progressions?.filter(preset => JSON.parse(preset).name === name) ?? [];
      expect(found).toHaveLength(Math.min(saved.length, 1));
      expect(found.every(preset => saved.some(text => preset.includes(text)))).toBe(true);
    }
    for (const column of ['theme', 'quiz_length', 'language']) {
      const chosen = actions.flatMap(({ settings }) => settings.get(column) ?? []);
      expect(chosen.length === 0 || chosen.some(shows('settings'))).toBe(true);
    }
  },
  60_000,
);

/** Test cases: the device on which the learner resets the account, and the seed of the random changes. */
const resets = Array.from({ length: 20 }, (_, seed) => [seed % 2 ? 'phone' : 'tablet', seed] as const);

test.each(resets)(
  'after an account reset on the %s, while the phone is offline, only new progress is left (seed %i)',
  async (place, seed) => {
    const draw = seededRandomInteger(seed);
    let clock = 0;
    vi.spyOn(Date, 'now').mockImplementation(() => server.now + clock);
    /** Counts the records that the test saves. Each record contains the current count, so that no two are equal. */
    let count = 0;
    const open = async (device: typeof phone) => ({ ...device, client: await install(device) });
    const offline = await open(phone);
    const online = await open(tablet);
    const both = [offline, online, offline, online];

    /** Makes random changes on a device. Returns the chapters that the learner has read on the device. */
    const learn = async (device: typeof offline, changes: number) => {
      const { client, Lesson, LessonStatus, RemoteSettings } = device;
      const chapters: string[] = [];
      for (let left = draw(changes + 1); left > 0; left--) {
        count++;
        server.now += 1000;
        const lesson = Lesson.values[draw(4)] ?? Lesson.modes;
        const kind = draw(5);
        if (kind === 0) await client.save(new RemoteSettings({ quizLength: count }));
        else if (kind === 1) await client.save(new RemoteSettings({ language: `${count}` }));
        else if (kind === 2) await client.save(new LessonStatus(lesson, { audioQuizScore: count }));
        else {
          chapters.push(`c${count}`);
          await client.save(new LessonStatus(lesson, { doneChapters: new Set([`c${count}`]) }));
        }
        if (draw(3) === 0) await quiet();
      }
      return chapters;
    };

    for (const device of both) {
      await learn(device, 10);
      await quiet();
      await synchronise(device);
    }
    await synchronise(offline);
    const lastCommon = count;
    server.trouble = device => (device === 'phone' ? 'lostBefore' : undefined);
    const unsent = await learn(offline, 6);
    const unseen = await learn(online, 6);
    await quiet();
    if (place === 'phone') {
      // The app was restarted offline, so it doesn't know the server's time, and the clock is a day ahead.
      offline.client = await phone.restart();
      clock = 24 * HOUR;
    }
    expect(await (place === 'phone' ? offline : online).client.resetAccount()).toBe(place === 'tablet');
    clock = 0;
    // The reset keeps chapters that its device didn't know.
    const chapters = place === 'phone' ? unseen : unsent;
    chapters.push(...(await learn(online, 6)), ...(await learn(offline, 3)));
    server.trouble = () => (draw(5) === 0 ? troubles[draw(troubles.length)] : undefined);
    for (const device of both) await synchronise(device);
    server.trouble = () => undefined;
    for (const device of both) await synchronise(device);

    const stored = await phone.contents(USER);
    expect(await tablet.contents(USER)).toEqual(stored);
    expect(serverContents(phone)).toEqual(stored);
    const [lessons = [], [settings] = []] = [stored.lesson_status, stored.settings].map(records =>
      records?.map(record => JSON.parse(record)),
    );
    expect(lessons.flatMap(({ done_chapters }) => done_chapters?.split(',') ?? []).sort()).toEqual(
      chapters.sort(),
    );
    const numbers = [settings?.quiz_length, settings?.language, ...lessons.map(row => row.audio_quiz_score)];
    expect(numbers.filter(number => number > 0 && number <= lastCommon)).toEqual([]);
  },
);
