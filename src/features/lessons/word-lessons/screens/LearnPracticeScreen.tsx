import { olderLessonScreen } from '#/features/lessons/lessons/lesson-screen';

import { ReviewPlayer } from '../player/ReviewPlayer';

const LearnPracticeScreen = olderLessonScreen(ReviewPlayer);

export default LearnPracticeScreen;
