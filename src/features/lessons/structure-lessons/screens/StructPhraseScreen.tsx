import { olderLessonScreen } from '#/features/lessons/lessons/lesson-screen';

import { StructurePlayer } from '../player/StructurePlayer';

const StructPhraseScreen = olderLessonScreen(StructurePlayer);

export default StructPhraseScreen;
