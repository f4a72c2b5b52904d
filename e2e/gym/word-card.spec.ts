import type { Page } from '@playwright/test';

import { scramble } from '../../server/core/scramble';
import defaults from '../../src/constants/setting-defaults.json';
import type { DictionaryWord } from '../../src/features/gym/word-card/records';
import { listen } from '../open-lines';
import { button, expect, test, type ServerDesk } from '../test';

test.use({ permissions: ['microphone'] });

const record: DictionaryWord = {
  id: 1,
  word: 'umbrella',
  pronunciation: '/ʌmˈbrelə/',
  list_videos: [
    { id: 1, youtube_id: 'take-an-umbrella', sentence: 'Take an <b>umbrella</b>.', start: '0.5' },
    {
      id: 2,
      youtube_id: 'a-taxi-to-the-airport',
      sentence: 'A longer <b>video</b>.',
      start: 12,
      duration: 1,
    },
    ...[3, 4, 5].map((id) => ({ id, youtube_id: 'take-your-umbrella', start: 0, duration: 1 })),
  ],
};

async function openWord(page: Page, server: ServerDesk, data = record) {
  const body = (value: unknown) => ({
    body: {
      status: 200,
      data: scramble(process.env.KEY_XOR_ENCODE || defaults.KEY_XOR_ENCODE, value),
    },
  });
  await server.answer(
    '/dictionary/search',
    body({ list_vocabulary: [{ id: 1, word: data.word }] }),
  );
  await server.answer('/dictionary/detail/1', body(data));
  await page.goto('/');
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, /^Từ điển/).click();
  await page.getByRole('textbox').fill('umbrella');
  await button(page, 'umbrella').click();
}

/** The state of the video inside the clip's frame. */
const clip = (page: Page) =>
  page
    .frameLocator('iframe')
    .locator('video')
    .evaluate((video: HTMLVideoElement) => ({ at: video.currentTime, isPlaying: !video.paused }));
const isPlaying = async (page: Page) => (await clip(page)).isPlaying;

test('the learner hears a word in one clip after another', async ({ page, server, signIn }) => {
  await signIn();
  await openWord(page, server);
  await expect(button(page, 'Phát')).toBeVisible();
  // The app ignores messages that don't come from the player's frame.
  await page.evaluate(() => {
    for (const info of [0, 1, 0, 1, 0]) {
      window.postMessage(JSON.stringify({ event: 'onStateChange', info }), '*');
    }
  });
  await page.waitForTimeout(3000);
  await expect(page.getByText('1/5')).toBeVisible();
  expect(await clip(page)).toEqual({ at: 0, isPlaying: false });

  const pressedAt = Date.now();
  await button(page, 'Phát').tap();
  await expect(page.getByText('2/5')).toBeVisible();
  // The clip is played three times, for almost two seconds each.
  expect(Date.now() - pressedAt).toBeGreaterThan(4500);

  // The next clip starts by itself, in the middle of its video.
  await expect.poll(async () => (await clip(page)).at).toBeGreaterThan(10);
  expect(await isPlaying(page)).toBe(true);

  // A tap on the player's frame pauses the clip.
  await page.locator('iframe').tap({ force: true });
  await expect.poll(() => isPlaying(page)).toBe(false);

  await button(page, 'Phát').tap();
  await expect.poll(() => isPlaying(page)).toBe(true);
  await page.getByRole('tab', { name: 'Learn' }).click();
  await expect.poll(() => isPlaying(page)).toBe(false);
});

test('a missing clip shows an error, and the next one still plays', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  const [, ...others] = record.list_videos!;
  const list_videos = [{ id: 1, youtube_id: 'nothing', start: 0, duration: 1 }, ...others];
  await openWord(page, server, { ...record, list_videos });
  await button(page, 'Phát').tap();
  await expect(page.getByRole('alert')).toBeVisible();
  await button(page, 'Clip sau').tap();
  await expect.poll(() => isPlaying(page)).toBe(true);
});

test('the learner says a word, gets a score, and can hear the take again', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await openWord(page, server);
  await button(page, 'Phát').tap();
  await expect.poll(() => isPlaying(page)).toBe(true);

  await server.answer('/speech', { times: 1, httpStatus: 500, body: {} });
  await button(page, 'Ghi âm').tap();
  await expect(button(page, 'Nghe mẫu')).toBeDisabled();
  expect(await isPlaying(page)).toBe(false);
  await expect(button(page, 'Nghe mẫu')).toBeEnabled();

  const letters = [...'umbrella'].map((letter) => ({ letter, score: 0.8, phones: [] }));
  const audio_url = '/media/weekend.mp3';
  await server.answerCheck({ total_score: 0.745, audio_url, result: [{ score: 0.8, letters }] });
  await button(page, 'Ghi âm').tap();
  await expect(page.getByText('75%')).toBeVisible();
  await expect(button(page, 'Nghe lại giọng của bạn')).toBeEnabled();
});

test("playing the word's recording stops the clip, and a tap on the search field stops the take", async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  const openLines = await listen(page);
  await openWord(page, server, { ...record, audio: '/media/weekend.mp3' });
  await button(page, 'Phát').tap();
  await expect.poll(() => isPlaying(page)).toBe(true);
  await button(page, 'Nghe mẫu').tap();
  await expect.poll(openLines).toHaveLength(1);
  expect(await isPlaying(page)).toBe(false);

  await button(page, 'Ghi âm').tap();
  await expect.poll(openLines).toEqual(['audio']);
  await page.getByPlaceholder('Nhập từ để tra cứu').last().tap();
  await expect.poll(openLines).toEqual([]);
});
