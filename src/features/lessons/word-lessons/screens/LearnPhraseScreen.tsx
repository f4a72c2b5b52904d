import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';

import { PhrasePlayer } from '../player/PhrasePlayer';

export default lessonScreen(SCREEN_NAME.LEARN_PHRASE_SCREEN, PhrasePlayer);
