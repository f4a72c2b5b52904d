import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';

import { StructurePlayer } from '../player/StructurePlayer';

export default lessonScreen(SCREEN_NAME.STRUCT_PHRASE, StructurePlayer);
