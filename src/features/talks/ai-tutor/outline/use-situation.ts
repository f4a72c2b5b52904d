import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { requestLessonDetail } from '#/features/study/study-lessons/requests';
import { useRequest } from '#/store/use-request';

import type {
  SituationItem,
  SituationLesson,
  SituationOutline,
  SituationOutlineParams,
} from '../situations';
import { requestSituationOutline } from './requests';

export interface Situation {
  outline: SituationOutline;
  /** Empty if the situation isn't part of a lesson. */
  lessonData: SituationLesson;
}

/**
 * Finds the situation of a lesson, which is the content of its first step. The step's id is on the step
 * itself or in that content.
 */
function situationOf(lesson: SituationItem): Situation | undefined {
  const [step] = lesson.lesson_details ?? [];
  if (!step?.data) return undefined;
  const { lesson_id, lesson_turn_play } = lesson;
  const lesson_detail_id = step.lesson_detail_id ?? step.data.lesson_detail_id;
  return { outline: step.data, lessonData: { lesson_id, lesson_detail_id, lesson_turn_play } };
}

const isLesson = ({
  isFromLearnfeed,
  isCallRequestLessonDetail,
}: Partial<SituationOutlineParams>) => !!isFromLearnfeed || !!isCallRequestLessonDetail;

/** Whether the screen before has passed on the situation, so that it needn't be requested. */
const isGiven = (params: Partial<SituationOutlineParams>) =>
  !!params.isPractice || (isLesson(params) && !!params.notNeedCallApi);

function givenIn(params: Partial<SituationOutlineParams>): Situation | undefined {
  const { isPractice, customData, item = {} } = params;
  if (isPractice) return customData && { outline: customData, lessonData: {} };
  return isGiven(params) ? situationOf(item) : undefined;
}

/**
 * The situation that the outline shows. Unless the screen before has passed it on, it is requested each time
 * the learner comes to the screen.
 */
export function useSituation(params: Partial<SituationOutlineParams>) {
  const isFocused = useIsFocused();
  const [requestTopic, isTopicLoading] = useRequest(requestSituationOutline);
  const [requestLesson, isLessonLoading] = useRequest(requestLessonDetail);
  const [situation, setSituation] = useState(() => givenIn(params));
  const [hasFailed, setFailed] = useState(isGiven(params) && !situation);

  function show(found?: Situation) {
    if (found) setSituation(found);
    setFailed(!found);
  }

  const load = useEffectEvent(() => {
    if (isGiven(params)) return;
    const { id, lesson_id } = params.item ?? {};
    const onFail = () => show();
    if (isLesson(params)) {
      const onSuccess = (lesson: object) => show(situationOf(lesson));
      requestLesson({ data: { lesson_id }, onSuccess, onFail });
    } else {
      const onSuccess = (outline: SituationOutline) => show({ outline, lessonData: {} });
      // If the id is missing, the server finds no situation, and the request fails as it should.
      requestTopic({ data: { id: id! }, onSuccess, onFail });
    }
  });
  useEffect(() => {
    if (isFocused) load();
  }, [isFocused]);

  return {
    situation,
    /**
     * Whether to show an error. A situation that has loaded stays on screen, even if a later request fails.
     */
    hasFailed: hasFailed && !situation && !isTopicLoading && !isLessonLoading,
    /** Marks the learner as registered for an upcoming situation, until the next load. */
    noteJoined: () =>
      setSituation(
        (shown) => shown && { ...shown, outline: { ...shown.outline, popup: 'JOIN_SUCCESS' } },
      ),
  };
}
