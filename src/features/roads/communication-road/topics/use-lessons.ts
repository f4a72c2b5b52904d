import { useEffect, useEffectEvent, useState } from 'react';

import type { TopicLesson } from '#/features/course/learn-feed/topics';
import { GlobalVariable } from '#/services/global-variable';
import { useRequest } from '#/store/use-request';

import { requestTopicDetail } from '../requests';
import type { TopicRecord } from '../road';

interface Answered {
  lessons: TopicLesson[];
  /** Whom the server has answered: to a guest, some lessons are closed. */
  isGuest: boolean;
}

/**
 * A topic's lessons. They are kept from the first answer on, and asked for anew whenever the topic
 * is opened, or the learner comes back to it from a lesson.
 */
export function useLessons(topicId: TopicRecord['id'], isOpen: boolean, isFocused: boolean) {
  const [answered, setAnswered] = useState<Answered>();
  const [hasFailed, setFailed] = useState(false);
  const [request, isAsking] = useRequest(requestTopicDetail);

  function ask() {
    request({
      data: { topic_id: topicId },
      onSuccess({ lessons = [] }) {
        setAnswered({ lessons, isGuest: !GlobalVariable.accessToken });
        setFailed(false);
      },
      onFail: () => setFailed(true),
    });
  }

  const refresh = useEffectEvent(() => {
    // The first lessons load also beneath a window that greets the learner.
    const isWanted = isOpen && (isFocused || !answered);
    if (isWanted && !isAsking) ask();
  });
  useEffect(() => refresh(), [isOpen, isFocused]);

  const isMissing = !isAsking && (hasFailed || answered?.lessons.length === 0);
  return { ...answered, isMissing, ask };
}
