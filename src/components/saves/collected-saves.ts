import type { UnknownAction } from '@reduxjs/toolkit';
import { useState } from 'react';
import { useDispatch } from 'react-redux';

import type { Id } from '#/utils/id';

import type { SavePayload } from './save-progress';

interface Save<Data> {
  data: Data;
  isUnderWay: boolean;
}

type Creator<Data> = (payload: SavePayload<Data>) => UnknownAction;

/**
 * How long the end of a run waits for its saves, in milliseconds. Slower saves continue in the background.
 */
const PATIENCE = 5000;

function collect<Data>(send: (payload: SavePayload<Data>) => void) {
  /** Makes the keys unique to this run: in another run, the same key is for something else. */
  const run = Math.random();
  /**
   * The saves that the server has not accepted yet. A later save with the same key replaces the earlier one.
   */
  const open = new Map<Id | undefined, Save<Data>>();
  /** What the server has accepted for each key, as text. */
  const accepted = new Map<Id | undefined, string>();
  /**
   * Whether the learner may have been told that something isn't saved. They may then press again for a result
   * that the server has accepted. That result isn't sent twice.
   */
  let hasFailed = false;
  let waiting: (() => void)[] = [];
  let tellLate: (() => void) | undefined;

  const isQuiet = () => [...open.values()].every(({ isUnderWay }) => !isUnderWay);

  function save(key: Id | undefined, data: Data) {
    const content = JSON.stringify(data);
    if (hasFailed && accepted.get(key) === content) return;
    accepted.delete(key);
    const own = { data, isUnderWay: true };
    open.set(key, own);
    const end = (isAccepted: boolean) => {
      own.isUnderWay = false;
      if (isAccepted && open.get(key) === own) {
        open.delete(key);
        accepted.set(key, content);
      }
      hasFailed ||= !isAccepted;
      if (!isQuiet()) return;
      const told = waiting;
      waiting = [];
      told.forEach((tell) => tell());
      if (open.size > 0) return;
      tellLate?.();
      tellLate = undefined;
    };
    const accept = () => end(true);
    const thing = `${run} ${key}`;
    send({ data, thing, onSuccess: accept, onSentLate: accept, onFail: () => end(false) });
  }

  /** Sends the failed saves again. */
  function resend() {
    for (const [key, { data, isUnderWay }] of open) if (!isUnderWay) save(key, data);
  }

  return {
    save,
    resend,
    /**
     * Sends the failed saves again, and waits up to five seconds for all saves. Returns whether all have
     * been accepted. If not, `onLate` is called once they are.
     */
    async finish(onLate?: () => void) {
      tellLate = undefined;
      resend();
      if (!isQuiet()) {
        await new Promise<void>((resolve) => {
          waiting.push(resolve);
          setTimeout(resolve, PATIENCE);
        });
      }
      if (open.size === 0) return true;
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
export function useCollectedSaves<Data>(creator: Creator<Data>) {
  const dispatch = useDispatch();
  const [saves] = useState(() => collect<Data>((payload) => dispatch(creator(payload))));
  return saves;
}
