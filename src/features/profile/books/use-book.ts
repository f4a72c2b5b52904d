import { useEffect, useEffectEvent, useState } from 'react';

import type {
  getStructureStatistic,
  getWordStatistic,
} from '#/features/account/accounts/store/actions';
import { useTimers } from '#/hooks/timers';
import { useRequest } from '#/store/use-request';

import { groupsOf, type BookGroup, type MemoryBookData } from './memory-book';

/** The loader stays so long after the answer (ms), so that it never only flashes. */
const REST = 500;

type BookRequest = typeof getWordStatistic | typeof getStructureStatistic;

/** Loads a book when it opens. Later changes come at a call only. */
export function useBook(request: BookRequest) {
  const [send, isReloading] = useRequest(request);
  const after = useTimers();
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('loading');
  const [groups, setGroups] = useState<BookGroup[]>([]);

  const ask = () =>
    send({
      onSuccess(data) {
        setGroups(groupsOf(data as MemoryBookData | undefined));
        after(REST, () => setState('ready'));
      },
      onFail: () => after(REST, () => setState('failed')),
    });

  const open = useEffectEvent(ask);
  useEffect(() => open(), []);

  return {
    state,
    groups,
    /** A reload that leaves the book in sight. */
    isReloading: isReloading && state === 'ready',
    load() {
      setState('loading');
      ask();
    },
    reload(onDone: () => void) {
      send({
        onSuccess(data) {
          setGroups(groupsOf(data as MemoryBookData | undefined));
          onDone();
        },
        onFail: () => setState('failed'),
      });
    },
  };
}
