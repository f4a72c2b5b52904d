/*
 * An empty table whose keys may only be `StepListen` values.
 */
import type { StepListen } from '#/constants/listening-codes';

import type { ListenStepPlayer } from '../step';

export default {} satisfies Partial<Record<StepListen, ListenStepPlayer>>;
