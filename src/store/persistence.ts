import type { Store } from '@reduxjs/toolkit';

import { sealedStorage } from '#/platform/sealed-storage';
import { keepOthersOut } from '#/platform/tabs';
import { reportProblem } from '#/services/problems';
import { soon } from '#/utils/timing';

import type { RootState } from './state';

/** The slices that survive a restart. */
const PERSISTED_SLICES = [
  'listen',
  'user',
  'rating',
  'setting',
  'mission',
] satisfies (keyof RootState)[];

const STORAGE_NAME = 'root';
export const RESTORED = 'RESTORED';

type Slices = Record<string, object | undefined>;

const persistedPart = (state: Slices) =>
  Object.fromEntries(PERSISTED_SLICES.map((name) => [name, state[name]]));

/**
 * Merges stored fields into the initial state. A field that a newer version of the app has added keeps its
 * initial value. A stored field replaces the initial one completely: objects inside it aren't merged.
 */
export function mergeStored<State extends object>(state: State, stored: unknown): State {
  if (!stored || typeof stored !== 'object') return state;
  const merged = { ...state } as Slices;
  for (const name of PERSISTED_SLICES) {
    const fields = (stored as Slices)[name];
    if (merged[name] && fields && typeof fields === 'object') {
      merged[name] = { ...merged[name], ...fields };
    }
  }
  return merged as State;
}

const parse = (text: string | null): unknown => {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
};

/** Milliseconds between two attempts to read the device's storage. */
const PAUSE = 200;

/**
 * Reads the stored state, and tries again if that fails: the device's storage may be closed or busy for a
 * moment.
 */
async function readStubbornly(left = 2): Promise<unknown> {
  try {
    return parse(await sealedStorage.read(STORAGE_NAME));
  } catch (error) {
    if (left === 0) throw error;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    return readStubbornly(left - 1);
  }
}

/** The access token in a state. Empty for a guest. */
const signInOf = (state: unknown) =>
  (state as { user?: { access_token?: string } }).user?.access_token ?? '';

/** Restores the persisted slices once, then saves them whenever they change. */
export function makePersistor(store: Store<object>) {
  const read = () => persistedPart(store.getState() as Slices);
  let written = '';
  let writing = Promise.resolve();
  let isScheduled = false;
  let isRestored = false;
  /**
   * The access token in the state that this tab has last read or written. Undefined if the tab couldn't read
   * the state, or has signed out while another tab's sign-in was stored.
   */
  let signIn: string | undefined;
  let hasReported = false;

  /** Reports an error once, and not at every change while the device's storage stays closed. */
  function report(error: unknown) {
    if (!hasReported) reportProblem('persistence', error);
    hasReported = true;
  }

  /**
   * Writes the state, unless the stored state belongs to a sign-in that this tab doesn't know of. There are
   * two such cases: another tab has signed in (all tabs of a browser share the storage), or this tab
   * couldn't read the storage at the start. Such a state stays until somebody signs in again in this tab.
   */
  async function save(text: string, now: string) {
    const stored = parse(await sealedStorage.read(STORAGE_NAME));
    const isNewSignIn = now !== '' && now !== signIn;
    if (!stored || isNewSignIn || signInOf(stored) === signIn) {
      await sealedStorage.write(STORAGE_NAME, text);
      written = text;
      signIn = now;
    } else if (!now) {
      // The learner has signed out in this tab only. The next sign-in here counts as new, even with the same
      // token.
      signIn = undefined;
    }
  }

  /** Writes one state after another, so that the newest is written last. */
  const write = () => {
    writing = writing.then(async () => {
      isScheduled = false;
      const state = read();
      const text = JSON.stringify(state);
      if (text === written) return;
      try {
        await keepOthersOut(STORAGE_NAME, () => save(text, signInOf(state)));
        hasReported = false;
      } catch (error) {
        report(error);
      }
    });
    return writing;
  };

  return {
    async restore() {
      let stored: unknown;
      try {
        // Some browsers never open their storage. `soon` gives up after a while.
        stored = await soon(readStubbornly());
        signIn = signInOf(stored ?? {});
      } catch (error) {
        // The app starts without the stored state.
        report(error);
      }
      store.dispatch({ type: RESTORED, payload: stored });
      isRestored = true;
      let last = read();
      store.subscribe(() => {
        const now = read();
        const isSame = PERSISTED_SLICES.every((name) => now[name] === last[name]);
        last = now;
        if (isSame || isScheduled) return;
        isScheduled = true;
        void write();
      });
    },

    /** Resolves when the current state is on the device, or when that takes too long. */
    async flush() {
      if (isRestored) await soon(write()).catch(report);
    },

    /**
     * Whether the device still stores the sign-in of this tab. False if another tab has signed out, or
     * somebody else in. In doubt, it is true. Call this before a sign-out, which empties the stored state.
     */
    async isSignInStored() {
      const known = signIn;
      const stored = await soon(sealedStorage.read(STORAGE_NAME)).then(parse, () => undefined);
      return !stored || known === undefined || signInOf(stored) === known;
    },
  };
}
