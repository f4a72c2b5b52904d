import { olderLessonScreen } from '#/features/lessons/lessons/lesson-screen';

import { SoundPlayer } from './SoundPlayer';

const IpaScreen = olderLessonScreen(SoundPlayer);

export default IpaScreen;
