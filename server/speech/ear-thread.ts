import { parentPort } from 'node:worker_threads';

import { recogniseTake, scoreTake } from './judging';
import { openRecogniser } from './recogniser';

export type Job = { samples: Int16Array; name?: string } & (
  { text: string } | { sentences: readonly string[] }
);

// Nothing is caught here: after a fault the decoder can't be trusted, and a new thread takes over.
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
