/*
 * Checks what the persistor writes and restores when several tabs share a storage, when reads fail
 * and when the storage opens late. The variable `mockStored` plays the device. `openTab` builds a
 * store with its own persistor and restores it, so a test must call `deviceHolds` first. After
 * that, `set` changes a tab's state and `onDevice` shows what was really stored.
 */
import { configureStore, type UnknownAction } from '@reduxjs/toolkit';

import { sealedStorage } from '#/platform/sealed-storage';

import { makePersistor, mergeStored, RESTORED } from './persistence';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
let mockStored: string | null;
jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: {
    read: jest.fn(async () => mockStored),
    write: async (_: string, text: string) => {
      mockStored = text;
    },
  },
}));
jest.mock('#/services/problems');

interface State {
  user: { access_token: string; theme?: string };
}

const deviceHolds = (user: State['user']) => {
  mockStored = JSON.stringify({ user });
};
const onDevice = () => (JSON.parse(mockStored!) as State).user;

/** Opens the app in a new browser tab. All tabs share the device's storage. */
async function openTab() {
  const store = configureStore({
    reducer(state: State = { user: { access_token: '' } }, action: UnknownAction) {
      // Without this case, the state that the persistor reads would never reach the store.
      if (action.type === RESTORED) return mergeStored(state, action.payload);
      return action.type === 'SET' ? { user: action.user as State['user'] } : state;
    },
  });
  const persistor = makePersistor(store);
  await persistor.restore();
  return {
    user: () => store.getState().user,
    isSignInStored: persistor.isSignInStored,
    // Replaces the whole user, so leaving out `theme` removes it. The promise lets a test wait for
    // the write before it looks at the device.
    set(access_token: string, theme?: string) {
      store.dispatch({ type: 'SET', user: { access_token, theme } });
      return persistor.flush();
    },
  };
}

it('keeps the newest sign-in, whatever a forgotten tab does', async () => {
  deviceHolds({ access_token: 'an' });
  const forgotten = await openTab();
  const used = await openTab();
  await used.set('');
  // This tab still holds the token "an" and changes only its theme. That is no new sign-in, so the
  // sign-out on the device stands.
  await forgotten.set('an', 'dark');
  expect(onDevice()).toEqual({ access_token: '' });
  await used.set('binh');
  await forgotten.set('an', 'light');
  // A sign-out here concerns "an", so it must not remove the sign-in of "binh".
  await forgotten.set('');
  expect(onDevice()).toEqual({ access_token: 'binh' });

  // The learner An signs in again in the forgotten tab. That is now the newest sign-in.
  await forgotten.set('an');
  // The roles are now swapped: this tab's "binh" is the older sign-in, and its new theme isn't
  // stored.
  await used.set('binh', 'dark');
  expect(onDevice()).toEqual({ access_token: 'an' });
});

it('knows whether another tab has signed out', async () => {
  deviceHolds({ access_token: 'an' });
  const used = await openTab();
  const other = await openTab();
  expect(await other.isSignInStored()).toBe(true);
  await used.set('');
  expect(await other.isSignInStored()).toBe(false);
  await used.set('binh');
  // Somebody is signed in on the device, but not with the token of this tab.
  expect(await other.isSignInStored()).toBe(false);
  // A failed read doesn't prove a sign-out, so the tab's sign-in counts as stored.
  jest.mocked(sealedStorage.read).mockRejectedValueOnce(new Error('closed'));
  expect(await other.isSignInStored()).toBe(true);
});

describe('when the stored state can’t be read', () => {
  // Makes the next `times` reads fail; later ones reach `mockStored` again.
  const fail = (times: number) => {
    for (let each = 0; each < times; each += 1) {
      jest.mocked(sealedStorage.read).mockRejectedValueOnce(new Error('closed'));
    }
  };

  it('tries again', async () => {
    deviceHolds({ access_token: 'an' });
    fail(2);
    expect((await openTab()).user()).toEqual({ access_token: 'an' });
  });

  it.each(['an', ''])(
    'keeps that state for the next start, until somebody signs in (stored token: "%s")',
    async (token) => {
      const held = { access_token: token, theme: 'dark' };
      deviceHolds(held);
      // One failure more than in the test above, which uses up the attempts, so the tab starts
      // with the empty state.
      fail(3);
      const tab = await openTab();
      await tab.set('', 'light');
      await tab.set('');
      expect(onDevice()).toEqual(held);
      // A new token is what permits overwriting the state that couldn't be read.
      await tab.set('binh');
      expect(onDevice()).toEqual({ access_token: 'binh' });
    },
  );
});

describe('a storage that doesn’t open in time', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('delays neither the start nor a sign-out for long, and loses nothing when it opens late', async () => {
    deviceHolds({ access_token: 'an', theme: 'dark' });
    let open = () => {};
    const opened = new Promise<void>((resolve) => {
      open = resolve;
    });
    // Each read waits for `open()` and only then looks at `mockStored`, so it returns what is
    // stored at that moment.
    jest.mocked(sealedStorage.read).mockImplementation(() => opened.then(() => mockStored));
    const inSeconds = async <Result>(task: Promise<Result>) => {
      await jest.advanceTimersByTimeAsync(12_000);
      // A task that has settled within the 12 seconds wins, because it comes first in the list;
      // otherwise the result is "too late".
      return Promise.race([task, 'too late']);
    };

    const tab = (await inSeconds(openTab())) as Awaited<ReturnType<typeof openTab>>;
    expect(tab.user()).toEqual({ access_token: '' });
    expect(await inSeconds(tab.set('', 'light'))).toBeUndefined();

    open();
    await jest.advanceTimersByTimeAsync(12_000);
    // The late state doesn't undo the theme chosen meanwhile, and that theme doesn't replace the
    // stored sign-in either.
    expect(tab.user()).toEqual({ access_token: '', theme: 'light' });
    expect(onDevice()).toEqual({ access_token: 'an', theme: 'dark' });
    await tab.set('binh');
    expect(onDevice()).toEqual({ access_token: 'binh' });
  });
});
