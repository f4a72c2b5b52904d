import { useEffect, useEffectEvent, useState } from 'react';

import { useSettled } from '#/hooks/settled';
import { useRequest } from '#/store/use-request';

import { groupsOf, type BookGroup } from './memory-book';
import type { BookRequest } from './requests';

/** How long the loader stays after the reply, in milliseconds, so that it never just flashes. */
const REST = 500;

/**
 * Loads the learner's book of words or sentence patterns when its screen opens. To show later changes, call
 * `reload`.
 */
export function useBook(request: BookRequest) {
  const [send, isAsking] = useRequest(request);
  const [groups, setGroups] = useState<BookGroup[]>([]);
  const [isFailed, setFailed] = useState(false);
  /**
   * Whether a loader is shown instead of the book. It stays until no request is pending. It can't wait for
   * the first reply, which never comes if a reload has replaced that request.
   */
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
    /** The book is loading again, but stays visible. */
    isReloading: isAsking && !isLoading,
    load() {
      setLoading(true);
      ask();
    },
    reload: ask,
  };
}
