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
  /** Empty where the situation is no lesson. */
  lessonData: SituationLesson;
}

/** The situation of a lesson is its first step, which may name itself or be named by its content. */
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

/** The opener has brought the situation along: nothing is asked of the server. */
const isGiven = (params: Partial<SituationOutlineParams>) =>
  !!params.isPractice || (isLesson(params) && !!params.notNeedCallApi);

function givenIn(params: Partial<SituationOutlineParams>): Situation | undefined {
  const { isPractice, customData, item = {} } = params;
  if (isPractice) return customData && { outline: customData, lessonData: {} };
  return isGiven(params) ? situationOf(item) : undefined;
}

/** What the outline shows. It loads anew whenever the learner comes to the screen. */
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
      // Without one, the server finds no situation either.
      requestTopic({ data: { id: id! }, onSuccess, onFail });
    }
  });
  useEffect(() => {
    if (isFocused) load();
  }, [isFocused]);

  return {
    situation,
    /** What is known already stays, also when the line is lost at a return. */
    hasFailed: hasFailed && !situation && !isTopicLoading && !isLessonLoading,
    /** Until the next load the learner counts as registered for a situation that is still to come. */
    noteJoined: () =>
      setSituation(
        (shown) => shown && { ...shown, outline: { ...shown.outline, popup: 'JOIN_SUCCESS' } },
      ),
  };
}
