import { SCREEN_NAME } from '#/constants/route-names';
import { olderLessonScreen } from '#/features/lessons/lessons/lesson-screen';
import { resetToHome } from '#/features/study/study/leaving';
import { replace } from '#/services/navigation';

import { FreeTalkScreen } from './FreeTalkScreen';
import type { FreeTalkScreenParams } from './route-params';

/** The talk without its lesson, as an outline offers it for practice. */
function FreeTalkRoute({ params }: { params: FreeTalkScreenParams }) {
  const { lesson_detail_id, lesson_id, turnPlay, toNextModule = resetToHome } = params;
  const practice = { lesson_detail_id, lesson_id, turnPlay, toNextModule };

  return (
    <FreeTalkScreen
      {...practice}
      learnAgain={() => replace(SCREEN_NAME.FREE_TALK_SCREEN, practice)}
    />
  );
}

export default olderLessonScreen(FreeTalkRoute);
