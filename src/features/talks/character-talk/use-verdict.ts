import { useEffect, useEffectEvent, useState } from 'react';

import { tellFailure } from '#/features/talks/voice-chat/use-leaving';
import { useTimers } from '#/hooks/timers';
import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import { getFinishTaskRolePlay } from './requests';

/** Milliseconds until the server is asked once more. */
const SECOND_TRY = 1000;

/** How the talk went, once it is over. */
export function useVerdict(isOver: boolean, conversation_id?: Id) {
  const [verdict, setVerdict] = useState<{ choice?: unknown }>();
  const [ask] = useRequest(getFinishTaskRolePlay);
  const after = useTimers();

  const handleFinish = useEffectEvent(() => {
    const send = (onFail: () => void) =>
      ask({
        data: { conversation_id },
        onSuccess: (summary) => setVerdict({ choice: summary?.choice_result }),
        onFail,
      });
    send(() => after(SECOND_TRY, () => send(tellFailure)));
  });
  useEffect(() => {
    if (isOver) handleFinish();
  }, [isOver]);

  return verdict;
}
