import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';

import { SoundPlayer } from './SoundPlayer';

export default lessonScreen(SCREEN_NAME.LEARN_IPA_SCREEN, SoundPlayer);
