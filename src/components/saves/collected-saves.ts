import type { UnknownAction } from '@reduxjs/toolkit';
import { useState } from 'react';
import { useDispatch } from 'react-redux';

import type { RequestPayload } from '#/store/answer';

import type { SavePayload } from './save-progress';

interface Save<Data> {
  data: Data;
  isUnderWay: boolean;
}

type Creator<Data> = (payload: RequestPayload<Data>) => UnknownAction;

function collect<Data>(send: (payload: SavePayload<Data>) => void) {
  /** What the server has not accepted yet. A later save of the same thing takes its place. */
  const open = new Map<unknown, Save<Data>>();
  let waiting: (() => void)[] = [];

  const isQuiet = () => [...open.values()].every(({ isUnderWay }) => !isUnderWay);

  function save(key: unknown, data: Data) {
    const own = { data, isUnderWay: true };
    open.set(key, own);
    const isLatest = () => open.get(key) === own;
    const end = (isAccepted: boolean) => {
      own.isUnderWay = false;
      if (isAccepted && isLatest()) open.delete(key);
      if (!isQuiet()) return;
      const told = waiting;
      waiting = [];
      told.forEach((tell) => tell());
    };
    const accept = () => end(true);
    send({ data, onSuccess: accept, onSentLate: accept, onFail: () => end(false), isLatest });
  }

  /** Sends again what has failed. */
  function resend() {
    for (const [key, { data, isUnderWay }] of open) if (!isUnderWay) save(key, data);
  }

  return {
    save,
    resend,
    /** Sends again what has failed, and waits for the end of all. Tells whether all are accepted. */
    async finish() {
      resend();
      if (!isQuiet()) await new Promise<void>((resolve) => waiting.push(resolve));
      return open.size === 0;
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
