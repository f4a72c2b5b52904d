import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';

import { WordPlayer } from '../player/WordPlayer';

export default lessonScreen(SCREEN_NAME.LEARN_WORD_SCREEN, WordPlayer);
