import { SCREEN_NAME } from '#/constants/route-names';
import { openLearnHomeAfter } from '#/features/account/way-in/enter-app';
import { navigate, openLearnHome } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

import { requestSituation } from './requests';

/**
 * Returns a function that opens the learner's first lesson above the Learn home, and whether the lesson is
 * loading. If there is no first lesson, the function opens only the Learn home.
 */
export function useFirstLesson() {
  const [requestLessons, isBusy] = useRequest(requestSituation);

  const openFirstLesson = () =>
    requestLessons({
      data: {},
      onSuccess: (situation) => {
        const lesson_id = situation?.onboard_topic?.current_lesson?.lesson_id;
        openLearnHome();
        if (lesson_id) navigate(SCREEN_NAME.STUDY_SCREEN, { lesson_id, isFromLearnFeed: true });
      },
      onFail: openLearnHomeAfter,
    });

  return [openFirstLesson, isBusy] as const;
}
