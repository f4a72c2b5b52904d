/*
 * Passes the route's params on as the visit, with a null lesson_id turned into undefined.
 */
import { lessonScreen } from '#/features/lessons/lesson-screen';
import type { OutlineScreenParams } from '#/features/study-requests/outline';

import { Outline } from './Outline';

export default lessonScreen<OutlineScreenParams>(({ params }) => (
  <Outline visit={{ ...params, lesson_id: params.lesson_id ?? undefined }} />
));
