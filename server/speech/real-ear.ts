import { join } from 'node:path';

import type { Ear } from './ear';
import type { Job } from './ear-thread';
import { openThread } from './thread';

/** Milliseconds. The longest take needs a tenth of this where the machine does nothing else. */
const STUCK_AFTER = 25_000;

const thread = openThread<Job>(join(__dirname, 'start-ear-thread.cjs'), STUCK_AFTER);

/** A small recogniser, on a thread of its own so that no other reply waits for it. */
export const realEar: Ear & { wake(): void } = {
  score: (samples, text, name) => thread.run({ samples, text, name }),
  recognise: (samples, sentences, _due, name) => thread.run({ samples, sentences, name }),
  wake: thread.wake,
};
