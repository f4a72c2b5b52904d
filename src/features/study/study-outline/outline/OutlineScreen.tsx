import { olderLessonScreen } from '#/features/lessons/lessons/lesson-screen';
import type { OutlineScreenParams } from '#/features/study/study-requests/outline';

import { Outline } from './Outline';

export default olderLessonScreen<OutlineScreenParams>(({ params }) => (
  <Outline visit={{ ...params, lesson_id: params.lesson_id ?? undefined }} />
));
