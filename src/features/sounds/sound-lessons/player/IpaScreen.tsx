import { lessonScreen } from '#/features/lessons/lessons/lesson-screen';

import { SoundPlayer } from './SoundPlayer';

const IpaScreen = lessonScreen(SoundPlayer);

export default IpaScreen;
