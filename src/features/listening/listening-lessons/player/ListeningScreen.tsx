import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';

import { ListeningPlayer } from './ListeningPlayer';

export default lessonScreen(SCREEN_NAME.LISTENING_SCREEN, ListeningPlayer);
