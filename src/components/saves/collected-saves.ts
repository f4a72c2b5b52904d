import type { UnknownAction } from '@reduxjs/toolkit';
import { useState } from 'react';
import { useDispatch } from 'react-redux';

import type { SavePayload } from './save-progress';

interface Save<Data> {
  data: Data;
  isUnderWay: boolean;
}

type Creator<Data> = (payload: SavePayload<Data>) => UnknownAction;

/** Milliseconds for which the end of a run waits for its saves. They go on after that. */
const PATIENCE = 5000;

function collect<Data>(send: (payload: SavePayload<Data>) => void) {
  /** Keys are for this run alone: what another one saves under the same key is something else. */
  const run = Math.random();
  /** What the server has not accepted yet. A later save of the same thing takes its place. */
  const open = new Map<unknown, Save<Data>>();
  let waiting: (() => void)[] = [];
  let tellLate: (() => void) | undefined;

  const isQuiet = () => [...open.values()].every(({ isUnderWay }) => !isUnderWay);

  function save(key: unknown, data: Data) {
    const own = { data, isUnderWay: true };
    open.set(key, own);
    const end = (isAccepted: boolean) => {
      own.isUnderWay = false;
      if (isAccepted && open.get(key) === own) open.delete(key);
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

  /** Sends again what has failed. */
  function resend() {
    for (const [key, { data, isUnderWay }] of open) if (!isUnderWay) save(key, data);
  }

  return {
    save,
    resend,
    /**
     * Sends again what has failed, and waits for all, but not for long. Tells whether all are accepted. Where
     * they are not, `onLate` runs once they are.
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
      tellLate = onLate;
      return false;
    },
  };
}

/**
 * The saves of one run: each is sent at once, and none is waited for before the end. They go on when
 * the screen has gone.
 */
export function useCollectedSaves<Data>(creator: Creator<Data>) {
  const dispatch = useDispatch();
  const [saves] = useState(() => collect<Data>((payload) => dispatch(creator(payload))));
  return saves;
}
