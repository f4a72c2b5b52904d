import { useEffect, useEffectEvent, useState } from 'react';

import { tellFailure } from '#/features/talks/voice-chat/use-leaving';
import { useTimers } from '#/hooks/timers';
import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import { getFinishTaskRolePlay } from './requests';

/** Milliseconds until the server is asked once more. */
const SECOND_TRY = 1000;

/** Milliseconds for which a goodbye can be read at least. Its voice may be missing. */
const GOODBYE_TIME = 3000;

interface Ending {
  /** The goodbye shows. */
  isGoodbye: boolean;
  /** Nothing more is said. */
  isSaid: boolean;
}

/** How the talk went, once it is over. */
export function useVerdict({ isGoodbye, isSaid }: Ending, conversation_id?: Id) {
  const [verdict, setVerdict] = useState<{ choice?: unknown }>();
  const [ask] = useRequest(getFinishTaskRolePlay);
  const after = useTimers();
  const [isRead, setRead] = useState(false);
  const [isLost, setLost] = useState(false);

  useEffect(() => {
    if (isGoodbye) return after(GOODBYE_TIME, () => setRead(true));
  }, [isGoodbye, after]);

  function load() {
    const send = (onFail: () => void) =>
      ask({
        data: { conversation_id },
        onSuccess: (summary) => setVerdict({ choice: summary?.choice_result }),
        onFail,
      });
    const giveUp = () => {
      setLost(true);
      tellFailure();
    };
    send(() => after(SECOND_TRY, () => send(giveUp)));
  }
  const handleFinish = useEffectEvent(load);
  const isOver = isGoodbye && isSaid;
  useEffect(() => {
    if (isOver) handleFinish();
  }, [isOver]);

  return {
    verdict: isRead ? verdict : undefined,
    /** Without a verdict the learner would have to talk anew. */
    askAgain: isLost
      ? () => {
          setLost(false);
          load();
        }
      : undefined,
  };
}
