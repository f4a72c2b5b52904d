import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';

import { leaveScreen } from '#/components/ScreenContent';
import { showError } from '#/components/toasts/toast-facade';
import type { AIReply } from '#/features/talks/voice-chat/ai-request';
import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';
import { isSuccess } from '#/store/answer';
import { reloadRoad } from '#/store/flags';
import { useRequest } from '#/store/use-request';

import type { ResultParams } from '../situations';
import { conversationSummary, type ConversationSummary } from './requests';

/** The server has nothing to judge, and says why. */
const REFUSED = 201;

const OVERLOADED = 'Hệ thống quá tải, bạn thử lại sau nha.';

/** Has the talk judged. No summary while the server is at it; where it couldn't, the reason alone. */
export function useSummary(talk: Partial<ResultParams>) {
  const [summary, setSummary] = useState<ConversationSummary>();
  const [isFailed, setFailed] = useState(false);
  const [send] = useRequest(conversationSummary);
  const navigation = useNavigation();
  const dispatch = useDispatch();

  function onFail(failure: Failure) {
    if (isSignedOut(failure)) return;
    if (Number(failure.status) === REFUSED) {
      showError({ title: failure.message });
      if (navigation.canGoBack()) navigation.goBack();
      else leaveScreen();
      return;
    }
    showError({ title: OVERLOADED });
    setFailed(true);
    setSummary({ heading: OVERLOADED });
  }

  function onSuccess(reply: AIReply<ConversationSummary>) {
    if (!isSuccess(reply)) return onFail(reply);
    if (talk.isFromLearnfeed) dispatch(reloadRoad());
    setSummary(reply.data ?? {});
  }

  const load = useEffectEvent(() =>
    send({
      data: {
        conversation_id: talk.conversation_id,
        ai_lumora_topic_id: talk.id,
        topic_id: talk.id,
        is_active_ending: talk.is_active_ending,
        fromCreateSituation: talk.fromCreateSituation,
        is_default_topic: talk.is_default_topic,
        onboard_lesson_id: talk.isOnboardFlow ? talk.lessonId : undefined,
      },
      onSuccess,
      onFail,
    }),
  );
  useEffect(() => load(), []);

  return { summary, isFailed };
}
