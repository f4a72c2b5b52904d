import { lessonScreen } from '#/features/lessons/lessons/lesson-screen';

import { WordPlayer } from '../player/WordPlayer';

const LearnWordScreen = lessonScreen(WordPlayer);

export default LearnWordScreen;
