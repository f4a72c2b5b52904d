import { SCREEN_NAME } from '#/constants/route-names';
import { openLearnHomeAfter } from '#/features/account/way-in/enter-app';
import { navigate, openLearnHome } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

import { requestSituation } from './requests';

/** The way from the onboarding into its first lesson, above the Learn home; there alone without one. */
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
