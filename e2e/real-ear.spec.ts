import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import type { Page } from '@playwright/test';

import { courseVoice } from '../server/speech/course-voice';
import { SAMPLE_RATE } from '../server/speech/hearing';
import { toWav } from '../src/media/microphone/wav';
import { browserThatHears } from './browser';
import { exercise, expect, standsAt, test } from './lessons';
import { button } from './test';

const PASS = 75;

const file = join(tmpdir(), `lumora-hello-${process.pid}.wav`);

test.use({ launchOptions: browserThatHears(file), permissions: ['microphone'], pageClock: 'real' });

// The file plays from its start whenever the microphone opens: "hello", and then nothing for long.
test.beforeAll(async () => {
  const silence = (seconds: number) => new Int16Array(seconds * SAMPLE_RATE);
  writeFileSync(file, toWav([silence(0.5), await courseVoice('hello'), silence(20)], SAMPLE_RATE));
});
test.afterAll(() => rmSync(file, { force: true }));

test.beforeEach(({ server }) => server.askForRealEar());

async function shownScore(page: Page) {
  const score = page.getByText(/^\d+$/).filter({ visible: true });
  await expect(score).toBeVisible({ timeout: 20_000 });
  return Number(await score.textContent());
}

test('in a word lesson, "hello" passes for "hello" and fails for "goodbye"', async ({
  page,
  server,
  lessons,
}) => {
  await server.answerWith('/learnfeed/level/save-learning-deepl', {});
  await lessons.openWords(
    ['hello', 'goodbye'].map((word, word_id) => [
      exercise('LEARN_SPEAKING_WORD', { word_id: word_id + 1, word, description: 'Nói từ sau' }),
    ]),
  );
  await button(page, 'Ghi âm').click();
  await expect.poll(() => shownScore(page), { timeout: 20_000 }).toBeGreaterThanOrEqual(PASS);

  await button(page, 'Tiếp tục').click();
  await standsAt(page, 2);
  await button(page, 'Ghi âm').click();
  // The step shows no number for a try that is far off, but reports it.
  await expect.poll(() => server.received('POST /pronounce'), { timeout: 20_000 }).toHaveLength(2);
  const [, wrong] = await server.received('POST /pronounce');
  const { text_refs, total_score } = JSON.parse(String(wrong?.body.response_speech));
  expect(text_refs).toBe('goodbye');
  expect(total_score).toBeLessThan(0.5);
  await expect(button(page, 'Tiếp tục')).toBeHidden();
});

for (const [text, passes] of [
  ['hello', true],
  ['goodbye', false],
] as const) {
  test(`scored live, "hello" ${passes ? 'passes' : 'fails'} for "${text}"`, async ({
    page,
    server,
  }) => {
    await page.goto('/NETWORK_LOGGER_SCREEN?widget=SpeechRecognitionWave');
    await page.getByPlaceholder('Câu cần nói').fill(text);
    await page.getByRole('button', { name: 'Nói' }).click();
    // Pieces of 32 ms: the word is over by then.
    await expect.poll(async () => (await server.turns())[0]?.chunks ?? 0).toBeGreaterThan(50);
    await page.getByRole('button', { name: 'Dừng' }).click();
    expect((await shownScore(page)) >= PASS).toBe(passes);
  });
}
