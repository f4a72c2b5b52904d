import { useNavigation } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';

import { leaveScreen } from '#/components/ScreenContent';
import { showError } from '#/components/toasts/toast-facade';
import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';
import type { RequestPayload } from '#/store/answer';
import { useRequest } from '#/store/use-request';

import type { ConversationSummary } from './requests';

/** The status of a reply that refuses to judge the talk. Its message says why. */
const REFUSED = 201;

const OVERLOADED = 'Hệ thống quá tải, bạn thử lại sau nha.';

/**
 * Has the server judge a talk. `summary` is undefined until the reply arrives. If the request fails,
 * `summary` contains only an error text. If the server refuses to judge the talk, the learner is led back
 * one screen.
 */
export function useSummary<Data>(
  request: (payload: RequestPayload<Data, ConversationSummary | undefined>) => UnknownAction,
  data: Data,
  onJudged?: () => void,
) {
  const [summary, setSummary] = useState<ConversationSummary>();
  const [isFailed, setFailed] = useState(false);
  const [send] = useRequest(request);
  const navigation = useNavigation();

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

  function onSuccess(judged?: ConversationSummary) {
    onJudged?.();
    setSummary(judged ?? {});
  }

  const judge = () => send({ data, onSuccess, onFail });
  const judgeFirst = useEffectEvent(judge);
  useEffect(() => judgeFirst(), []);

  function judgeAgain() {
    setSummary(undefined);
    setFailed(false);
    judge();
  }

  return { summary, isFailed, judgeAgain };
}
