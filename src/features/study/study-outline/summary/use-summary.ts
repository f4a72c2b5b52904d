import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import type { LessonLearnSummary } from '../records';
import { requestLessonResult } from '../requests';
import { startPrompts } from './prompts';

/**
 * Loads the summary of a lesson. It stays hidden while the learner sees other people's ratings of the app.
 */
export function useSummary(lesson_id?: Id) {
  const navigation = useNavigation();
  const [request] = useRequest(requestLessonResult);
  const [summary, setSummary] = useState<LessonLearnSummary>();
  const [hasFailed, setFailed] = useState(false);
  const [isWaiting, setWaiting] = useState(false);

  const load = () =>
    request({
      data: { lesson_id },
      onSuccess(reply) {
        startPrompts(reply, setWaiting);
        setSummary(reply);
      },
      onFail: () => setFailed(true),
    });

  const begin = useEffectEvent(load);
  useEffect(() => begin(), []);

  // The ratings screen calls `onBack` only when the learner presses one of its buttons. If they go back in
  // another way, the summary appears when its own screen gets the focus.
  useEffect(() => navigation.addListener('focus', () => setWaiting(false)), [navigation]);

  function retry() {
    setFailed(false);
    load();
  }

  return { summary: isWaiting ? undefined : summary, hasFailed, retry };
}
