import { useEffect, useEffectEvent, useReducer } from 'react';
import { useDispatch } from 'react-redux';

import { useTimers } from '#/hooks/timers';

import { requestSavePronounQAResult, type SpokenAnswer } from '../../requests';
import { STEP } from './practice';
import { awaitsReply, FIRST_TRY, isRight, tries, type Replies } from './tries';

/** Milliseconds for which the learner sees the verdict before the tutor replies. */
const REPLY_AFTER = 1000;

interface Options {
  ids: Pick<SpokenAnswer, 'lesson_id' | 'lesson_detail_id' | 'lesson_turn_play'>;
  replies: Replies;
  scoreOf: (textsSpoken?: string) => number | undefined;
  /** Whether the hint is visible. Answers are scored only while the hint is hidden. */
  showHint: boolean;
}

/** Scores and saves each answer that is heard, and lets the tutor reply to it. */
export function useTries({ ids, replies, scoreOf, showHint }: Options) {
  const dispatch = useDispatch();
  const [state, send] = useReducer(tries, FIRST_TRY);
  const { past, current } = state;

  const handlerNextStep = useEffectEvent(() => {
    const message = current?.textsSpoken;
    const score = scoreOf(message);
    send({ type: 'scored', score });
    // The server expects the tutor's previous reply here, not the learner's recording.
    const message_url = past.at(-1)?.reply?.audio || undefined;
    const data = { ...ids, message, message_url, is_right_answer: isRight(score) };
    dispatch(requestSavePronounQAResult({ data }));
  });
  const isScoreDue = current?.step === STEP.CHECK && !showHint;
  useEffect(() => {
    if (isScoreDue) handlerNextStep();
  }, [isScoreDue]);

  const reply = useEffectEvent(() => send({ type: 'reply', replies, showHint }));
  const isReplyDue = awaitsReply(state);
  const after = useTimers();
  useEffect(
    () => (isReplyDue ? after(REPLY_AFTER, () => reply()) : undefined),
    [isReplyDue, after],
  );

  return [state, (textsSpoken?: string) => send({ type: 'heard', textsSpoken })] as const;
}
