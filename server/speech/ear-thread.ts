import { parentPort } from 'node:worker_threads';

import { recogniseTake, scoreTake } from './judging';
import { openRecogniser } from './recogniser';

export type Job = { samples: Int16Array; name?: string } & (
  { text: string } | { sentences: readonly string[] }
);

// Errors aren't caught here. The decoder can't be trusted after an error, so the thread ends and a new one
// replaces it.
void openRecogniser().then((recogniser) =>
  parentPort?.on('message', async (job: Job) => {
    await recogniser.startTake();
    parentPort?.postMessage(
      'text' in job
        ? scoreTake(recogniser, job.samples, job.text, job.name)
        : recogniseTake(recogniser, job.samples, job.sentences, job.name),
    );
  }),
);
