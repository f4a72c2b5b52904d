/*
 * An empty table whose keys may only be `LessonRealisticListen` values.
 */
import type { LessonRealisticListen } from '#/constants/listening-codes';

import type { ListenStepPlayer } from '../step';

export default {} satisfies Partial<Record<LessonRealisticListen, ListenStepPlayer>>;
