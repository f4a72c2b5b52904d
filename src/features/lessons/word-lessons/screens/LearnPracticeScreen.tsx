import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';

import { ReviewPlayer } from '../player/ReviewPlayer';

export default lessonScreen(SCREEN_NAME.LEARN_PRACTICE_SCREEN, ReviewPlayer);
