/*
 * Checks how reads wrapped by `asTold` and changes wrapped by `asChange` affect each other when
 * they overlap. The fake servers let a test choose the order of the replies, and `settle` lets
 * queued promise callbacks run before the next check.
 */
import { beginSession } from '#/services/http/session';

import { asChange, asTold } from './newest-choice';

/** A fake server. Each request waits until the test calls `answer`. */
function server() {
  const waiting: ((answer: string) => void)[] = [];
  return {
    send: () => new Promise<string>((resolve) => waiting.push(resolve)),
    answer(text: string) {
      // Answers the request that has waited longest. One must be waiting, or the call throws.
      waiting.shift()!(text);
      return new Promise(process.nextTick);
    },
    asked: () => waiting.length,
  };
}

const settle = () => new Promise(process.nextTick);

it.each(['change', 'request for the road'])(
  'reads the road again if it was changed meanwhile, even if the %s is answered first',
  async (first) => {
    const news = server();
    const change = server();
    const told = jest.fn();
    void asTold('road', news.send)().then(told);
    await settle();
    // Raises the version now and again when the change ends. The read noted the version before
    // that, so "old road" no longer matches and is dropped.
    const changed = asChange('road', change.send)();

    if (first === 'change') {
      await change.answer('done');
      await news.answer('old road');
    } else {
      await news.answer('old road');
      // The request for the road isn't sent again before the change has ended. Until then, the server may
      // still return the old road.
      expect(news.asked()).toBe(0);
      await change.answer('done');
    }
    await changed;
    await settle();
    expect(told).not.toHaveBeenCalled();
    await news.answer('new road');
    await settle();
    expect(told).toHaveBeenCalledWith('new road');
  },
);

it("stops waiting for a change that hangs, and never waits for another learner's change", async () => {
  // `settle` needs the real `nextTick`; a faked one would leave it waiting.
  jest.useFakeTimers({ doNotFake: ['nextTick'] });
  const told = jest.fn();
  const hang = () => new Promise<never>(() => {});
  void asChange('picture', hang)();
  void asTold('picture', async () => 'mine')().then(told);
  // 4 seconds is within the patience of 5; the 2 seconds added below exceed it.
  await jest.advanceTimersByTimeAsync(4000);
  expect(told).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2000);
  expect(told).toHaveBeenCalledWith('mine');

  // Ends the session of the hanging change, so the next read gets a fresh subject and needs no
  // timer to advance.
  beginSession();
  void asTold('picture', async () => 'theirs')().then(told);
  await settle();
  expect(told).toHaveBeenLastCalledWith('theirs');
  jest.useRealTimers();
});

it('reads a subject even if a change of it has failed, and ignores changes of other subjects', async () => {
  const news = server();
  const told = jest.fn();
  const failed = asChange('road', () => Promise.reject(new Error('no line')))();
  // The failed change still counts as under way here. The read waits until it has settled, and its
  // rejection doesn't reach the read.
  void asTold('road', news.send)().then(told);
  await expect(failed).rejects.toThrow();
  await settle();
  // Never ends, but belongs to another subject, so it neither delays the read nor makes its reply
  // outdated.
  void asChange('profile', () => new Promise(() => {}))();
  await news.answer('road');
  await settle();
  expect(told).toHaveBeenCalledWith('road');
});
