/*
 * Lets the test play the server for `useCollectedSaves`. The store only records the saves
 * dispatched to it, and `settle` answers the one at a given place in `sent`, where a repeated save
 * has a new place.
 */
import { configureStore, createAction } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { useCollectedSaves } from './collected-saves';
import type { SavePayload } from './save-progress';

const post = createAction<SavePayload<string>>('POST');

function start() {
  const sent: SavePayload<string>[] = [];
  const store = configureStore({
    reducer: (state = null, action) => {
      if (post.match(action)) sent.push(action.payload);
      return state;
    },
    // The payloads carry callbacks, which the serializable check would complain about.
    middleware: (usual) => usual({ serializableCheck: false }),
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const { result } = renderHook(() => useCollectedSaves(post), { wrapper });
  const settle = (place: number, isAccepted: boolean) =>
    act(async () => (isAccepted ? sent[place]!.onSuccess?.(undefined) : sent[place]!.onFail?.({})));
  return { ...result.current, sent, settle };
}

it('sends failed saves again at the end, and reports whether all have been accepted', async () => {
  const { save, finish, sent, settle } = start();
  const answered: boolean[] = [];
  const end = () => void finish().then((isWhole) => answered.push(isWhole));

  save(1, 'slow');
  save(2, 'lost');
  await settle(1, false);
  end();
  // Only 'lost' is repeated, since 'slow' is still under way.
  expect(sent.map(({ data }) => data)).toEqual(['slow', 'lost', 'lost']);
  await settle(2, true);
  expect(answered).toEqual([]);
  // A save that fails while `finish` is waiting isn't sent again by that call, so it answers
  // false.
  await settle(0, false);
  expect(answered).toEqual([false]);

  save(1, 'changed');
  const things = sent.map(({ thing }) => thing);
  // The same key gives the same `thing`, even with other data: places 0 and 3 are key 1, places 1
  // and 2 are key 2.
  expect(things).toEqual([things[0], things[1], things[1], things[0]]);
  expect(things[0]).not.toBe(things[1]);
  end();
  await settle(3, true);
  expect(sent).toHaveLength(4);
  expect(answered).toEqual([false, true]);
  // Skipped, because a failure has occurred and this same data is already accepted.
  save(1, 'changed');
  expect(sent).toHaveLength(4);

  jest.useFakeTimers();
  save(3, 'on a dead line');
  end();
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(answered).toEqual([false, true, false]);
  jest.useRealTimers();
});

it('sends the same result twice, unless the learner has been told that something is not saved', async () => {
  const { save, finish, sent, settle } = start();
  for (const place of [0, 1]) {
    save(1, 'done');
    await settle(place, true);
  }
  expect(sent).toHaveLength(2);

  jest.useFakeTimers();
  save(2, 'slow');
  void finish();
  await act(() => jest.advanceTimersByTimeAsync(5000));
  jest.useRealTimers();
  save(1, 'done');
  // Done, done and slow. The timeout of `finish` counts as bad news for the learner, so the third
  // 'done' isn't sent.
  expect(sent).toHaveLength(3);
});
