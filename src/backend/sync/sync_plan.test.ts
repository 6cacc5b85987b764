import { expect, test } from 'vitest';
import { Lesson } from '../../lessons/lesson';
import { LessonStatus } from '../model/lesson_status';
import type { ServerCopy } from '../storage/pocketbase_storage';
import { decide, planSync } from './sync_plan';

const row = { id: 1, updated: 5 };
const chapters = (done: string) => new LessonStatus(Lesson.modes, { doneChapters: new Set(done) });

const unchanged = { synced: true, updated: 5, base: 5 };
const changed = { synced: false, updated: 9, base: 5 };
const deleted = { ...changed, deleted: true };
const created = { synced: false, updated: 9, base: 0 };

/** Columns: test name, record on this device, its state, record on the server, its version, expected change. */
test.each([
  ['a record from another device is added', undefined, undefined, 'a', 7, { add: 'a' }],
  ['a new record is sent to the server', 'a', created, undefined, 0, { create: 'a' }],
  ['an unchanged record stays as it is', 'a', unchanged, 'a', 5, {}],
  [
    'a record that was changed on the server is updated on this device',
    'a',
    unchanged,
    'b',
    7,
    { update: 'b' },
  ],
  [
    'a record that was deleted on the server is removed from this device',
    'a',
    unchanged,
    undefined,
    0,
    { remove: true },
  ],
  ['a changed record replaces the copy on the server', 'b', changed, 'a', 5, { replace: 'b' }],
  ['different changes on both sides are merged', 'b', changed, 'a', 7, { replace: 'ab' }],
  [
    'a changed record that was deleted on the server is sent again',
    'b',
    changed,
    undefined,
    0,
    { create: 'b' },
  ],
  ['a record with the same change on both sides is marked as sent', 'a', changed, 'a', 7, { confirm: 7 }],
  ['a deleted record is deleted on the server', 'a', deleted, 'a', 5, { erase: true }],
  [
    'a deleted record is deleted on the server, even if the response to its last change was lost',
    'a',
    deleted,
    'a',
    7,
    { erase: true },
  ],
  [
    'a record deleted on this device but changed on the server comes back',
    'a',
    deleted,
    'b',
    7,
    { update: 'b' },
  ],
  ['a record that was deleted on both sides is removed', 'a', deleted, undefined, 0, { remove: true }],
  ['a record that is unreadable on the server is sent again', 'a', unchanged, null, 7, { replace: 'a' }],
])('%s', (_, mine, state, theirs, version, expected) => {
  const local = mine ? Object.assign(chapters(mine), state) : undefined;
  const { identity } = chapters('');
  const record = theirs ? Object.assign(chapters(theirs), { updated: version, base: version }) : undefined;
  const remote: ServerCopy<LessonStatus>[] =
    theirs === undefined ? [] : [{ id: 'r', version, identity, record }];
  const plan = planSync(local ? [[row, local]] : [], remote);

  const done = (status?: LessonStatus) => status && [...status.doneChapters].sort().join('');
  const [outgoing] = plan.outgoing;
  const steps = {
    add: done(plan.add[0]),
    update: done(plan.update[0]?.[1]),
    remove: plan.remove.length > 0 || undefined,
    confirm: plan.confirm[0]?.[1].version,
    [outgoing?.copy ? 'replace' : 'create']: done(outgoing?.record),
    erase: plan.erase.length > 0 || undefined,
  };
  expect(steps).toEqual(expected);
});

test('after an account reset, another device sends new progress, but not the deleted progress', () => {
  const mine = Object.assign(chapters('ab'), changed);
  const decision = decide(mine, undefined, { common: new Map([[mine.identity, chapters('a')]]) });
  expect(decision).toMatchObject({ action: 'send', record: { doneChapters: new Set('b') } });
});
