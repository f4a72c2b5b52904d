import { useEffect, useEffectEvent, useState } from 'react';

import { useTimers } from '#/hooks/timers';
import { useRequest } from '#/store/use-request';

import { groupsOf, type BookGroup } from './memory-book';
import type { BookRequest } from './requests';

/** The loader stays so long after the answer (ms), so that it never only flashes. */
const REST = 500;

/** Loads a book when it opens. Later changes come at a call only. */
export function useBook(request: BookRequest) {
  const [send, isReloading] = useRequest(request);
  const after = useTimers();
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('loading');
  const [groups, setGroups] = useState<BookGroup[]>([]);

  const ask = () =>
    send({
      onSuccess(data) {
        setGroups(groupsOf(data));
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
          setGroups(groupsOf(data));
          onDone();
        },
        onFail: () => setState('failed'),
      });
    },
  };
}
