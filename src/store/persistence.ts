import type { Store } from '@reduxjs/toolkit';

import { sealedStorage } from '#/platform/sealed-storage';
import { reportProblem } from '#/services/problems';

/** The slices that survive a restart. */
export const PERSISTED_SLICES = ['listen', 'user', 'rating', 'setting', 'mission'];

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

const parse = (text: string | null) => {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
};

/** Restores the persisted slices once, then keeps them written. */
export function makePersistor(store: Store<object>) {
  const read = () => persistedPart(store.getState() as Slices);
  let written = '';
  let writing = Promise.resolve();
  let isScheduled = false;
  let isRestored = false;

  /** Writes one after the other, so that the last state is the one that stays. */
  const write = () => {
    writing = writing.then(async () => {
      isScheduled = false;
      const text = JSON.stringify(read());
      if (text === written) return;
      try {
        await sealedStorage.write(STORAGE_NAME, text);
        written = text;
      } catch (error) {
        reportProblem('persistence', error);
      }
    });
    return writing;
  };

  return {
    async restore() {
      // A device store that can't be read counts as empty: the app starts all the same.
      const stored = parse(await sealedStorage.read(STORAGE_NAME).catch(() => null));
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

    /** Completes when the state of this moment is on the device. */
    flush: () => (isRestored ? write() : Promise.resolve()),
  };
}
