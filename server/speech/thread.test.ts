/** @jest-environment node */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { openThread } from './thread';

const folder = mkdtempSync(join(tmpdir(), 'thread-'));
afterAll(() => rmSync(folder, { recursive: true }));

const file = join(folder, 'moody.cjs');
// In a worker, `process.exit` ends only the thread. The endless loop never returns to the thread's
// event loop, so only the time limit can stop that job.
writeFileSync(
  file,
  `const { parentPort } = require('node:worker_threads');
  parentPort.on('message', (job) => {
    if (job === 'throws') throw new Error('Broken');
    if (job === 'exits') process.exit();
    while (job === 'never ends');
    parentPort.postMessage(job.toUpperCase());
  });`,
);

it.each(['throws', 'exits', 'never ends'])('fails only the job that %s', async (bad) => {
  // The limit also covers the start of a new thread, because the timer begins right after `wake`.
  // It has to stay below Jest's own time limit for a test.
  const thread = openThread<string>(file, 3000);
  expect(await Promise.allSettled(['before', bad, 'after'].map(thread.run))).toMatchObject([
    { value: 'BEFORE' },
    { status: 'rejected' },
    { value: 'AFTER' },
  ]);
});
