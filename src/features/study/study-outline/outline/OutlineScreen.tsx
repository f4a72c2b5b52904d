/*
 * Registers the outline as a screen of its own, and turns the route's params into a visit.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';

import type { OutlineScreenParams } from '../route-params';
import { Outline } from './Outline';

/**
 * The route may hold `null` as the id, which `Visit` doesn't accept.
 */
const OutlineScreen = ({ lesson_id, ...params }: OutlineScreenParams) => (
  <Outline visit={{ ...params, lesson_id: lesson_id ?? undefined }} />
);

export default lessonScreen(SCREEN_NAME.OUTLINE_SCREEN, OutlineScreen);
