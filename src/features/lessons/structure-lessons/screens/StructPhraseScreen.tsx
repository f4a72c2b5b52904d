import { lessonScreen } from '#/features/lessons/lessons/lesson-screen';

import { StructurePlayer } from '../player/StructurePlayer';

const StructPhraseScreen = lessonScreen(StructurePlayer);

export default StructPhraseScreen;
