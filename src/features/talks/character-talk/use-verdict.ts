import { useEffect, useEffectEvent, useState } from 'react';

import { tellFailure } from '#/features/talks/voice-chat/use-leaving';
import { useTimers } from '#/hooks/timers';
import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import { getFinishTaskRolePlay } from './requests';

/** Milliseconds before a failed request is repeated. */
const SECOND_TRY = 1000;

/**
 * The character's goodbye stays visible for at least this many milliseconds, so that the learner can read it
 * even if its voice is missing.
 */
const GOODBYE_TIME = 3000;

interface Ending {
  /** Whether the goodbye is visible. */
  isGoodbye: boolean;
  /** Whether the character has finished speaking. */
  isSaid: boolean;
}

/**
 * Asks the server for its verdict when the talk is over. Returns the verdict once the learner has had time
 * to read the goodbye.
 */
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
    /**
     * Requests the verdict again after a failure. Without a verdict, the learner would have to repeat the
     * talk.
     */
    askAgain: isLost
      ? () => {
          setLost(false);
          load();
        }
      : undefined,
  };
}
