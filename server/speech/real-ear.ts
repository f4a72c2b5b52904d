import { join } from 'node:path';

import type { Ear } from './ear';
import type { Job } from './ear-thread';
import { openThread } from './thread';

/**
 * Milliseconds after which a take is given up. On an idle machine, even the longest take needs only a tenth
 * of this.
 */
const STUCK_AFTER = 25_000;

const thread = openThread<Job>(join(__dirname, 'start-ear-thread.cjs'), STUCK_AFTER);

/** The ear that really understands words. It runs on its own thread, so that no other reply waits for it. */
export const realEar: Ear & { wake(): void } = {
  score: (samples, text, name) => thread.run({ samples, text, name }),
  recognise: (samples, sentences, _due, name) => thread.run({ samples, sentences, name }),
  wake: thread.wake,
};
