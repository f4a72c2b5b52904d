import { lessonScreen } from '#/features/lessons/lessons/lesson-screen';

import { ReviewPlayer } from '../player/ReviewPlayer';

const LearnPracticeScreen = lessonScreen(ReviewPlayer);

export default LearnPracticeScreen;
