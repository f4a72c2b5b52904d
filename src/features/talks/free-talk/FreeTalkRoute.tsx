import { SCREEN_NAME } from '#/constants/route-names';
import { planOf } from '#/features/course/learning-plans/of-plan';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { resetToHome } from '#/features/study/study-lessons/leaving';
import { replace } from '#/services/navigation';

import { FreeTalkScreen } from './FreeTalkScreen';
import type { FreeTalkScreenParams } from './route-params';

/** A free talk, opened for practice without the rest of its lesson. */
function FreeTalkRoute({
  lesson_detail_id,
  lesson_id,
  turnPlay,
  toNextModule = resetToHome,
  ...params
}: FreeTalkScreenParams) {
  const talk = { lesson_detail_id, lesson_id, turnPlay, toNextModule };
  const practice = { ...talk, ...planOf(params) };

  return (
    <FreeTalkScreen
      {...practice}
      learnAgain={() => replace(SCREEN_NAME.FREE_TALK_SCREEN, practice)}
    />
  );
}

export default lessonScreen(SCREEN_NAME.FREE_TALK_SCREEN, FreeTalkRoute);
