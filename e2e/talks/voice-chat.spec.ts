/*
 * Checks how the tutor's voice and the chat depend on each other: a message waits for its
 * recording, and the voice stops for popups and for the learner. The first test serves the
 * recordings itself and notes when they are requested. The second watches what sounds or listens
 * while it covers and uncovers the talk.
 */
import { readFileSync } from 'node:fs';

import { setClock } from '../fast-clock';
import { listen } from '../open-lines';
import { button, expect, test } from '../test';

test.use({ permissions: ['microphone'], pageClock: 'fast' });

/**
 * The path is relative to the working directory, so the tests have to be started from the
 * project's root.
 */
const clip = readFileSync('server/course/media/sounds/cafe-greeting.mp3');

test('a message appears once its voice can be played, even if CORS keeps the page from reading the file', async ({
  page,
  server,
  signIn,
}) => {
  const tries: { time: number; token: string | null }[] = [];
  await page.route('https://voices.test/**', async (route) => {
    const request = route.request();
    const { pathname, searchParams } = new URL(request.url());
    const isReadable = pathname === '/late.mp3';
    // Only the page's own fetches count as tries. The audio element requests the same file as
    // another resource type and would otherwise distort the count.
    if (isReadable && request.resourceType() === 'fetch') {
      const token = await request.headerValue('authorization');
      tries.push({ time: Number(searchParams.get('v')), token });
    }
    // The late recording is missing for the first two fetches and found at the third. The closed
    // one always exists but lacks the CORS header, so a fetch can't read it although an audio
    // element can play it.
    await route.fulfill({
      status: isReadable && tries.length < 3 ? 404 : 200,
      contentType: 'audio/mpeg',
      headers: isReadable ? { 'Access-Control-Allow-Origin': '*' } : {},
      body: clip,
    });
  });
  await server.answerWith('POST /ai_conversation', {
    conversation_id: 1,
    messages: [
      { content: 'First', audio: 'https://voices.test/closed.mp3' },
      { content: 'Second', audio: 'https://voices.test/late.mp3' },
      { content: 'Third' },
    ],
  });
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await page.getByRole('button', { name: /Nora/ }).click();
  await button(page, 'Bắt đầu').click();

  await expect(page.getByText('First')).toBeVisible();
  await expect(button(page, 'Ghi âm')).toBeEnabled();
  await expect(page.getByText('Third')).toBeVisible();
  // The second message has to appear after all, once its recording is found.
  await expect(page.getByText('Second')).toBeVisible();

  // The app adds the time of each request to the address, by the page's clock.
  const [first, second, third] = tries.map(({ time }) => time);
  // Consecutive tries must lie at least two seconds apart: times of 1000, 3100 and 5200 would
  // pass, but 1000 and 2500 would not.
  expect(second! - first!).toBeGreaterThanOrEqual(2000);
  expect(third! - second!).toBeGreaterThanOrEqual(2000);
  // The recordings lie on another host, so none of the requests may carry the learner's token.
  expect(tries.map(({ token }) => token)).toEqual([null, null, null]);
});

test('the tutor pauses under a popup, and falls silent when the learner records', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  const openLines = await listen(page);
  const audio = `${baseURL}/media/weekend.mp3`;
  const messages = [
    { content: 'Hello!', audio },
    { content: 'Tea?', audio },
  ];
  await server.answerWith('POST /ai_conversation', { conversation_id: 1, messages });
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await page.getByRole('button', { name: /Nora/ }).click();
  await button(page, 'Bắt đầu').click();
  // At normal speed the recording lasts long enough to be caught while it plays.
  await setClock(page, 'real');
  const voice = expect.stringContaining(audio);

  await expect.poll(openLines).toContainEqual(voice);
  await button(page, 'Đóng').click();
  // Popup and voice exclude each other: the list must become empty, and the voice must return when
  // the popup closes.
  await expect.poll(openLines).toEqual([]);
  await button(page, 'Học tiếp').click();
  await expect.poll(openLines).toContainEqual(voice);

  await button(page, 'Ghi âm').click();
  // An exact match, so the voice has to be gone and the microphone has to be all that is open.
  await expect.poll(openLines).toEqual(['audio']);
  await button(page, 'Đóng').click();
  await expect.poll(openLines).toEqual([]);
});
