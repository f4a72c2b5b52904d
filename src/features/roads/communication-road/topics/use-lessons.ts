import { useEffect, useEffectEvent, useState } from 'react';

import type { TopicLesson } from '#/features/course/learn-feed/topics';
import { GlobalVariable } from '#/services/global-variable';
import { useRequest } from '#/store/use-request';

import { requestTopicDetail } from '../requests';
import type { TopicRecord } from '../road';

interface Answered {
  lessons: TopicLesson[];
  /** Whether the learner was a guest when the lessons were loaded. Some lessons are locked for guests. */
  isGuest: boolean;
}

/**
 * The lessons of a topic. They are cached, and loaded again whenever the learner opens the topic or comes
 * back to it from a lesson.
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
    // The first load doesn't wait for the focus, because a popup that greets the learner may be above the
    // road.
    const isWanted = isOpen && (isFocused || !answered);
    if (isWanted && !isAsking) ask();
  });
  useEffect(() => refresh(), [isOpen, isFocused]);

  const isMissing = !isAsking && (hasFailed || answered?.lessons.length === 0);
  return { ...answered, isMissing, ask };
}
