/*
 * Wraps `ReviewPlayer` with `lessonScreen` to make the practice screen.
 */
import { lessonScreen } from '#/features/lessons/lesson-screen';

import { ReviewPlayer } from '../player/ReviewPlayer';

const LearnPracticeScreen = lessonScreen(ReviewPlayer);

export default LearnPracticeScreen;
