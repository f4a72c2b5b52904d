import { lessonScreen } from '#/features/lessons/lesson-screen';

import { SoundPlayer } from './SoundPlayer';

const IpaScreen = lessonScreen(SoundPlayer);

export default IpaScreen;
