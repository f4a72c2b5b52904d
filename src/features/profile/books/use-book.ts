import { useEffect, useEffectEvent, useState } from 'react';

import { useSettled } from '#/hooks/settled';
import { useRequest } from '#/store/use-request';

import { groupsOf, type BookGroup } from './memory-book';
import type { BookRequest } from './requests';

/** The loader stays so long after the answer (ms), so that it never only flashes. */
const REST = 500;

/** Loads a book when it opens. Later changes come at a call only. */
export function useBook(request: BookRequest) {
  const [send, isAsking] = useRequest(request);
  const [groups, setGroups] = useState<BookGroup[]>([]);
  const [isFailed, setFailed] = useState(false);
  /** The loader is in place of the book. A reload may take over from what it waits for, and ends it too. */
  const [isLoading, setLoading] = useState(true);
  const isOver = useSettled(!isAsking, REST);
  if (isLoading && isOver) setLoading(false);

  const ask = (onDone?: () => void) =>
    send({
      onSuccess(data) {
        setGroups(groupsOf(data));
        setFailed(false);
        onDone?.();
      },
      onFail: () => setFailed(true),
    });

  const open = useEffectEvent(ask);
  useEffect(() => open(), []);

  return {
    isLoading,
    isFailed,
    groups,
    /** A reload that leaves the book in sight. */
    isReloading: isAsking && !isLoading,
    load() {
      setLoading(true);
      ask();
    },
    reload: ask,
  };
}
