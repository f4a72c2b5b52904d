import type { Page } from '@playwright/test';

import type { ScoredWord } from '../src/media/speech/types';
import { expect, test } from './test';

test.use({ permissions: ['microphone'] });

const open = (page: Page, widget: string) => page.goto(`/NETWORK_LOGGER_SCREEN?widget=${widget}`);

const scored = (word: string, score: number): ScoredWord => ({
  score,
  letters: [...word].map((letter) => ({ letter, score, phones: [{ phone_ipa: letter, score }] })),
});

const trouble = (page: Page) => page.getByText('THE LUMORA đang gặp chút vấn đề');

test('live scoring receives the voice while the learner speaks, and shows the score afterwards', async ({
  page,
  server,
}) => {
  const words = [scored('hello', 0.9), scored('world', 0.3)];
  const result = { total_score: 0.82, text: 'hello world', words };
  await server.answerTurn({ delay: 500, messages: [{ result, pass: true }] });
  await open(page, 'SpeechRecognitionWave');
  await page.getByPlaceholder('Câu cần nói').fill('Hello World');
  await page.getByRole('button', { name: 'Nói' }).click();
  await expect.poll(async () => (await server.turns())[0]?.chunks ?? 0).toBeGreaterThan(20);
  expect(await server.turns()).toMatchObject([{ text: 'hello world', hasEnded: false }]);

  await page.getByRole('button', { name: 'Dừng' }).click();
  await expect(page.getByText('82', { exact: true })).toBeVisible();
  expect(await server.turns()).toMatchObject([{ hasEnded: true }]);
  await expect(page.getByText('hello ', { exact: true })).toHaveCSS('color', 'rgb(52, 198, 89)');
  await expect(page.getByText('world', { exact: true })).toHaveCSS('color', 'rgb(255, 59, 48)');
});

test('the local server scores a recording live, and the learner can play it back', async ({
  page,
  server,
}) => {
  await open(page, 'SpeechRecognitionWave');
  await page.getByRole('button', { name: 'Nói' }).click();
  await expect.poll(async () => (await server.turns())[0]?.chunks ?? 0).toBeGreaterThan(40);
  await page.getByRole('button', { name: 'Dừng' }).click();
  await expect(page.getByText(/^\d+$/)).toBeVisible();

  const recording = page.waitForResponse(/\/recordings\/.*\.wav/);
  await page.getByLabel('Nghe lại').click();
  // 40 chunks of 32 ms, at 16,000 samples per second and two bytes per sample.
  expect(Number(await (await recording).headerValue('content-length'))).toBeGreaterThan(40_000);
});

test('speech to text shows the words of a recording', async ({ page, server }) => {
  await server.answerWith('/asr_en', { audio_url: 'a.wav', audio_script: 'First answer' });
  await open(page, 'SpeechRecognitionUpload');
  const speak = page.getByRole('button', { name: 'Nói tiếng Anh' });
  await speak.click();
  await page.waitForTimeout(700);
  await page.getByRole('button', { name: 'Dừng' }).click();
  await expect(page.getByText('First answer')).toBeVisible();
});

async function speak(page: Page) {
  await page.getByRole('button', { name: 'Ghi âm' }).first().click();
  await page.getByRole('button', { name: 'Dừng ghi âm' }).click();
}

test('a pronunciation check shows and reports its score, and works again after a server error', async ({
  page,
  server,
}) => {
  await server.answerCheck({ success: true, total_score: 0.82, text_refs: 'How are you now' });
  await open(page, 'MicSet');
  await speak(page);
  await expect(page.getByText('82 %')).toBeVisible();
  expect(await server.received('POST /pronounce')).toMatchObject([
    { body: { text: 'How are you now' } },
  ]);

  await server.answer('/speech', { httpStatus: 500, body: { status: 500, data: null }, times: 1 });
  await speak(page);
  await expect(trouble(page)).toBeVisible();

  await server.answerCheck({ success: true, total_score: 0.64 });
  await speak(page);
  await expect(page.getByText('64 %')).toBeVisible();
});

const texts = { title: 'Hết 30 lượt nói', description: 'Mai nói tiếp nhé', button: 'Hẹn mai' };

for (const { popup_type, button } of [
  { popup_type: 'SIGN_UP', button: 'Tạo tài khoản miễn phí' },
  { popup_type: 'MOTIVATE', button: texts.button },
] as const) {
  test(`a popup opens when the day's takes are used up: ${popup_type}`, async ({
    page,
    server,
  }) => {
    await server.answerCheck({ status: 429, data: { popup_type, data: texts } });
    await open(page, 'MicSet');
    await speak(page);
    await expect(page.getByText(texts.title)).toBeVisible();
    await expect(page.getByText(texts.description)).toBeVisible();
    await expect(page.getByRole('button', { name: button })).toBeVisible();
    await expect(trouble(page)).toBeHidden();
  });
}
