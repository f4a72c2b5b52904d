import { lessonScreen } from '#/features/lessons/lessons/lesson-screen';
import type { ListeningParams } from '#/features/listening/listening/route-params';

import { ListeningPlayer } from './ListeningPlayer';

export default lessonScreen<ListeningParams>(ListeningPlayer);
