import { lessonScreen } from '#/features/lessons/lessons/lesson-screen';

import { PhrasePlayer } from '../player/PhrasePlayer';

const LearnPhraseScreen = lessonScreen(PhrasePlayer);

export default LearnPhraseScreen;
