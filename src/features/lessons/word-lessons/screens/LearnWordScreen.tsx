import { olderLessonScreen } from '#/features/lessons/lessons/lesson-screen';

import { WordPlayer } from '../player/WordPlayer';

const LearnWordScreen = olderLessonScreen(WordPlayer);

export default LearnWordScreen;
