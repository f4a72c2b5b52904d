import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';

import type { RequestPayload } from '#/store/answer';
import { useRequest } from '#/store/use-request';

/**
 * Loads a lesson when its screen opens. `shape` turns the server's reply into the lesson. If `shape` returns
 * nothing or throws, loading counts as failed. If the reply is already known, pass it as `given`, and no
 * request is sent.
 */
export function useLessonContent<Data, Reply, Lesson>(
  request: (payload: RequestPayload<Data, NoInfer<Reply>>) => UnknownAction,
  data: NoInfer<Data>,
  shape: (reply: Reply) => Lesson | undefined,
  given?: Reply,
) {
  const [send] = useRequest(request);
  const [outcome, setOutcome] = useState<{ lesson?: Lesson } | undefined>(() =>
    given ? { lesson: shape(given) } : undefined,
  );

  function load() {
    send({
      data,
      onSuccess(reply) {
        try {
          setOutcome({ lesson: shape(reply) });
        } catch {
          setOutcome({});
        }
      },
      onFail: () => setOutcome({}),
      onReplaced: () => setOutcome({}),
    });
  }

  const loadFirst = useEffectEvent(() => {
    if (!given) load();
  });
  useEffect(() => loadFirst(), []);

  return {
    lesson: outcome?.lesson,
    isLoading: !outcome,
    isFailed: !!outcome && !outcome.lesson,
    handleInitData() {
      setOutcome(undefined);
      load();
    },
  };
}
