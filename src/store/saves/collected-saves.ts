import type { UnknownAction } from '@reduxjs/toolkit';
import { useState } from 'react';
import { useDispatch } from 'react-redux';

import type { Id } from '#/utils/id';

import type { SavePayload } from './save-progress';

interface Save<Data> {
  data: Data;
  /** Undefined while the save is under way, and false if it has failed. */
  isAccepted?: boolean;
  end?: Promise<void>;
}

/**
 * How long the end of a run waits for its saves, in milliseconds. Slower saves continue in the background.
 */
const PATIENCE = 5000;

function collect<Data>(send: (payload: SavePayload<Data>) => void) {
  /** Makes the keys unique to this run: in another run, the same key is for something else. */
  const run = Math.random();
  /** The latest save for each key. */
  const saves = new Map<Id | undefined, Save<Data>>();
  /**
   * Whether the learner may have been told that something isn't saved. They may then press again for a result
   * that the server has accepted. That result isn't sent twice.
   */
  let hasFailed = false;
  let tellLate: (() => void) | undefined;

  const isWhole = () => [...saves.values()].every(({ isAccepted }) => isAccepted);

  function save(key: Id | undefined, data: Data) {
    const known = saves.get(key);
    const isSame = JSON.stringify(known?.data) === JSON.stringify(data);
    if (hasFailed && known?.isAccepted && isSame) return;
    const own: Save<Data> = { data };
    saves.set(key, own);
    own.end = new Promise((resolve) => {
      const end = (isAccepted: boolean) => {
        own.isAccepted = isAccepted;
        hasFailed ||= !isAccepted;
        resolve();
        if (!isWhole()) return;
        tellLate?.();
        tellLate = undefined;
      };
      const accept = () => end(true);
      const thing = `${run} ${key}`;
      send({ data, thing, onSuccess: accept, onSentLate: accept, onFail: () => end(false) });
    });
  }

  return {
    save,
    /**
     * Sends the failed saves again, and waits up to five seconds for all saves. Returns whether all have
     * been accepted. If not, `onLate` is called once they are.
     */
    async finish(onLate?: () => void) {
      tellLate = undefined;
      for (const [key, { data, isAccepted }] of saves) if (isAccepted === false) save(key, data);
      const patience = new Promise((resolve) => setTimeout(resolve, PATIENCE));
      await Promise.race([Promise.all([...saves.values()].map(({ end }) => end)), patience]);
      if (isWhole()) return true;
      hasFailed = true;
      tellLate = onLate;
      return false;
    },
  };
}

/**
 * Collects the saves of one run. Each is sent at once, and only `finish` waits for them. They continue after
 * the screen has closed.
 */
export function useCollectedSaves<Data>(creator: (payload: SavePayload<Data>) => UnknownAction) {
  const dispatch = useDispatch();
  const [saves] = useState(() => collect<Data>((payload) => dispatch(creator(payload))));
  return saves;
}
