import { olderLessonScreen } from '#/features/lessons/lessons/lesson-screen';

import { PhrasePlayer } from '../player/PhrasePlayer';

const LearnPhraseScreen = olderLessonScreen(PhrasePlayer);

export default LearnPhraseScreen;
