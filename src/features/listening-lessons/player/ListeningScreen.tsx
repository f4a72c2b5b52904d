/*
 * Hands `ListeningPlayer` to `lessonScreen`, typed for `ListeningParams`, and exports the result.
 */
import type { ListeningParams } from '#/features/listening/route-params';
import { lessonScreen } from '#/features/lessons/lesson-screen';

import { ListeningPlayer } from './ListeningPlayer';

export default lessonScreen<ListeningParams>(ListeningPlayer);
