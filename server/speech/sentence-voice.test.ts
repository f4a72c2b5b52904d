/** @jest-environment node */
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import { samplesOf } from './hearing';
import { realEar } from './real-ear';
import { servedFolder } from './recordings';
import { sentenceVoice } from './sentence-voice';

// Jest runs this before the imports, so the factory has to fetch `mkdtempSync` itself. Only
// `servedFolder` exists in the mocked module. The new folder is empty, so `cutOut` can't find a
// file from an earlier run and has to cut the sentence again.
jest.mock('./recordings', () => {
  const { mkdtempSync } = jest.requireActual<typeof import('node:fs')>('node:fs');
  return { servedFolder: mkdtempSync('/tmp/served-') };
});
afterAll(() => rmSync(servedFolder, { recursive: true }));

const asker = { headers: { host: 'server' }, learner: { id: 1, profile: { username: 'Lan' } } };

it.each([
  ["I'm Emma.", "What's your name?"],
  ['We should go to a concert together.', 'Me too!'],
  ['How long do we cook the soup?', 'Got it!'],
])('cuts "%s" out of the recording of a longer text', async (sentence, other) => {
  const address = (await sentenceVoice(asker, sentence)) ?? '';
  // The path of the address, below `/sentences/`, is also the file's place in `servedFolder`.
  const voice = samplesOf(readFileSync(join(servedFolder, new URL(address).pathname)));
  expect((await realEar.score(voice, sentence))?.total_score).toBeGreaterThan(0.75);
  // Without this second sentence, an ear that gives every voice a high score would pass.
  expect((await realEar.score(voice, other))?.total_score).toBeLessThan(0.6);
});

it('has no voice for a sentence that the course never says', async () => {
  expect(await sentenceVoice(asker, 'My hovercraft is full of eels.')).toBeUndefined();
});
