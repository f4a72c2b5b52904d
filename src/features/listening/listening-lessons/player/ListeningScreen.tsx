import { olderLessonScreen } from '#/features/lessons/lessons/lesson-screen';
import type { ListeningParams } from '#/features/listening/listening/route-params';

import { ListeningPlayer } from './ListeningPlayer';

export default olderLessonScreen<ListeningParams>(ListeningPlayer);
