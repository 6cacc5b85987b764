import { describe, expect, it, vi } from 'vitest';
import { velocityOf } from '../gestures/drag';
import { HistoryMirror } from './history_mirror';
import { type OpenOptions, PageStack } from './page_stack';
import { endOfSwipe } from './swipe_motion';

/** Fake browser history. `settle` completes the calls of `go`, which are asynchronous in browsers. */
class FakeHistory {
  states: unknown[] = [null];
  index = 0;
  arrived: (event: Partial<PopStateEvent>) => void = () => {};
  private travels: number[] = [];

  get state() {
    return this.states[this.index];
  }
  pushState(state: unknown) {
    this.states = [...this.states.slice(0, ++this.index), state];
  }
  go(steps = 0) {
    this.travels.push(steps);
  }
  settle() {
    for (let steps = this.travels.shift(); steps !== undefined; steps = this.travels.shift()) {
      this.index = Math.min(this.states.length - 1, Math.max(0, this.index + steps));
      this.arrived({ state: this.state });
    }
  }
}

function setUp(history = new FakeHistory()) {
  const stack = new PageStack();
  const mirror = new HistoryMirror(history, () => stack.back());
  history.arrived = event => mirror.arrived(event);
  stack.onDepth = depth => mirror.follow(depth);
  const open = (name: string, kind: 'swipe' | 'popup' | 'dialog' = 'swipe', options?: OpenOptions) =>
    stack.open(<i>{name}</i>, kind, options);
  const shown = () =>
    stack.entries
      .get()
      .map(
        ({ element, status }) =>
          `${(element.props as { children: string }).children}${status === 'open' ? '' : '*'}`,
      );
  const closeTop = (result?: unknown) => {
    const top = stack.entries.get().findLast(({ status }) => status === 'open');
    if (top) stack.close(top.id, result);
  };
  return { history, stack, open, closeTop, shown };
}

describe('releasing a swiped page', () => {
  it.each([
    [0, 0.4, true, 210],
    [0, 0.6, false, 210],
    [0, 0.5, true, 175],
    [0.99, 0.9, false, 315],
    [1, 0.75, true, 87],
    [-1, 0.25, false, 87],
  ])(
    'a page released at %d page widths per second, with %d of it visible, closes: %s',
    (velocity, shown, closes, duration) => {
      expect(endOfSwipe(velocity, shown)).toEqual({ closes, duration });
    },
  );

  it('the speed of a swipe is measured over its last 100 ms', () => {
    const samples = [0, 50, 100, 150, 200].map(time => ({ place: time < 100 ? 0 : time - 100, time }));
    expect(velocityOf(samples, 210)).toBe(1000);
    expect(velocityOf(samples, 300)).toBe(0);
  });
});

describe('the page stack', () => {
  it('opening a page returns a promise for its result, which is undefined if the learner goes back', async () => {
    const { stack, open, closeTop, shown } = setUp();
    const answers = [open('page'), open('dialog', 'dialog')];
    closeTop('yes');
    stack.back();
    expect(await Promise.all(answers)).toEqual([undefined, 'yes']);
    expect(shown()).toEqual([]);
  });

  it('a page can be closed while other pages above it stay open', () => {
    const { stack, open, shown } = setUp();
    void open('a');
    const [first] = stack.entries.get();
    void open('b');
    stack.close(first?.id ?? 0);
    expect(shown()).toEqual(['b']);
  });

  it('a replaced page stays visible until the new page covers it', async () => {
    const { stack, open, shown } = setUp();
    const replaced = open('a');
    void open('b', 'dialog');
    void open('popup', 'popup', { replaces: 'all' });
    expect(shown()).toEqual(['a*', 'b*', 'popup']);
    expect(await replaced).toBeUndefined();
    stack.setSettled(stack.entries.get().at(-1)?.id ?? 0, true);
    expect(shown()).toEqual(['popup']);
  });

  it('whenReturned waits until the learner has closed all pages above the welcome page', async () => {
    const { stack, open, closeTop } = setUp();
    void open('welcome', 'popup');
    await stack.whenReturned();
    void open('languages');
    void open('question', 'dialog');
    const returned = vi.fn();
    const waiting = stack.whenReturned().then(returned);
    closeTop();
    await new Promise(resolve => setTimeout(resolve));
    expect(returned).not.toHaveBeenCalled();
    closeTop();
    await waiting;
  });

  it('closeAll closes all pages, popups and dialogs at once', async () => {
    const { history, stack, open, shown } = setUp();
    const answers = [open('login', 'popup'), open('e-mail', 'popup'), open('notice', 'dialog')];
    expect(shown()).toEqual(['login', 'e-mail', 'notice']);
    stack.closeAll();
    history.settle();
    expect([shown(), history.index]).toEqual([[], 0]);
    expect(await Promise.all(answers)).toEqual([undefined, undefined, undefined]);
  });

  it('neither the Back button nor a swipe closes a page that has its own Back handler', () => {
    const { stack, open, shown } = setUp();
    void open('quiz');
    const id = stack.entries.get()[0]?.id ?? 0;
    stack.setSettled(id, true);
    expect(stack.canSwipe(id)).toBe(true);
    const guard = vi.fn();
    stack.setGuard(id, guard);
    stack.back();
    expect([shown(), guard.mock.calls.length, stack.canSwipe(id)]).toEqual([['quiz'], 1, false]);
  });
});

describe("the browser's history", () => {
  it('going back in the browser closes dialogs and pages one by one', () => {
    const { history, open, shown } = setUp();
    void open('page');
    void open('dialog', 'dialog');
    const seen = [];
    while (history.index > 0) {
      history.go(-1);
      history.settle();
      seen.push(shown());
    }
    expect(seen).toEqual([['page'], []]);
  });

  it('the browser history has one entry for each open page, even after pages close and open quickly', () => {
    const { history, open, closeTop, shown } = setUp();
    void open('a');
    void open('b');
    closeTop();
    closeTop();
    void open('c');
    history.settle();
    expect([history.index, shown()]).toEqual([1, ['c']]);
  });

  it('a page keeps its entry in the browser history while it asks whether the learner wants to leave', () => {
    const { history, stack, open } = setUp();
    void open('quiz');
    stack.setGuard(stack.entries.get()[0]?.id ?? 0, () => void open('question', 'dialog'));
    history.go(-1);
    history.settle();
    expect([history.index, stack.entries.get().length]).toEqual([2, 2]);
  });

  it('after a reload of the app, the browser history returns to its first entry', () => {
    const history = new FakeHistory();
    history.pushState({ depth: 1 });
    history.pushState({ depth: 2 });
    setUp(history);
    history.settle();
    expect(history.index).toBe(0);
  });
});
