import { expect, test } from 'vitest';
import { Lesson } from '../../lessons/lesson';
import { LessonStatus } from '../model/lesson_status';
import type { ServerCopy } from '../storage/pocketbase_storage';
import { planSync } from './sync_plan';

const row = { id: 1, updated: 5 };
const chapters = (done: string) => new LessonStatus(Lesson.modes, { doneChapters: new Set(done) });

const unchanged = { synced: true, updated: 5, base: 5 };
const changed = { synced: false, updated: 9, base: 5 };
const deleted = { ...changed, deleted: true };
const created = { synced: false, updated: 9, base: 0 };

/** What is here, and what the server has in which version; then what has to happen. */
test.each([
  ['nothing', undefined, undefined, 'a', 7, { add: 'a' }],
  ['a new record', 'a', created, undefined, 0, { create: 'a' }],
  ['the same', 'a', unchanged, 'a', 5, {}],
  ['an older copy', 'a', unchanged, 'b', 7, { update: 'b' }],
  ['a copy of what is gone', 'a', unchanged, undefined, 0, { remove: true }],
  ['a change', 'b', changed, 'a', 5, { replace: 'b' }],
  ['a change of what was changed elsewhere', 'b', changed, 'a', 7, { replace: 'ab' }],
  ['a change of what is gone', 'b', changed, undefined, 0, { create: 'b' }],
  ['a change that others have made too', 'a', changed, 'a', 7, { confirm: 7 }],
  ['a deletion', 'a', deleted, 'a', 5, { erase: true }],
  ['a deletion of what was changed elsewhere', 'a', deleted, 'b', 7, { update: 'b' }],
  ['a deletion of what is gone', 'a', deleted, undefined, 0, { remove: true }],
  ['a record that is damaged on the server', 'a', unchanged, null, 7, { replace: 'a' }],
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
