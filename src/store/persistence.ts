import type { Store } from '@reduxjs/toolkit';

import { sealedStorage } from '#/platform/sealed-storage';
import { keepOthersOut } from '#/platform/tabs';
import { reportProblem } from '#/services/problems';
import { soon } from '#/utils/timing';

import type { RootState } from './state';

/** The slices that survive a restart. */
export const PERSISTED_SLICES = [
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
 * Lays stored fields over the initial ones. A field that a newer version of the app has added keeps
 * its initial value; a field's own contents are taken whole.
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

/** Milliseconds between two tries to read the device's store. */
const PAUSE = 200;

/** The device's store may be closed, or busy, for a moment. */
async function readStubbornly(left = 2): Promise<unknown> {
  try {
    return parse(await sealedStorage.read(STORAGE_NAME));
  } catch (error) {
    if (left === 0) throw error;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    return readStubbornly(left - 1);
  }
}

/** The token of whoever is signed in; empty for a guest. */
const signInOf = (state: unknown) =>
  (state as { user?: { access_token?: string } }).user?.access_token ?? '';

/** Restores the persisted slices once, then keeps them written. */
export function makePersistor(store: Store<object>) {
  const read = () => persistedPart(store.getState() as Slices);
  let written = '';
  let writing = Promise.resolve();
  let isScheduled = false;
  let isRestored = false;
  /** Whose state this tab has last read or written. Nobody's while it could not be read. */
  let signIn: string | undefined;

  /**
   * Tabs share the device's store, and it belongs to the newest sign-in. A tab that knows nothing of that
   * one may neither empty nor overwrite it, and nor may a start that could not read it.
   */
  async function save(text: string, now: string) {
    const stored = parse(await sealedStorage.read(STORAGE_NAME));
    const isNewSignIn = now !== '' && now !== signIn;
    if (!stored || isNewSignIn || signInOf(stored) === signIn) {
      await sealedStorage.write(STORAGE_NAME, text);
      written = text;
      signIn = now;
    } else if (!now) {
      // Signed out here alone: whoever signs in next is new, even with the same token.
      signIn = undefined;
    }
  }

  /** Writes one after the other, so that the last state is the one that stays. */
  const write = () => {
    writing = writing.then(async () => {
      isScheduled = false;
      const state = read();
      const text = JSON.stringify(state);
      if (text === written) return;
      try {
        await keepOthersOut(STORAGE_NAME, () => save(text, signInOf(state)));
      } catch (error) {
        reportProblem('persistence', error);
      }
    });
    return writing;
  };

  return {
    async restore() {
      let stored: unknown;
      try {
        // Some browsers never open it.
        stored = await soon(readStubbornly());
        signIn = signInOf(stored ?? {});
      } catch (error) {
        // The app starts all the same.
        reportProblem('persistence', error);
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

    /** Completes when the state of this moment is on the device, or nobody can wait for it any longer. */
    async flush() {
      if (isRestored) await soon(write()).catch((error) => reportProblem('persistence', error));
    },
  };
}
