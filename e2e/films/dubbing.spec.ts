import type { Page } from '@playwright/test';

import { openDub } from '../dub-mission';
import { listen, playedTogether } from '../open-lines';
import { button, expect, learnTab, placeAtRest, test, type ServerDesk } from '../test';

test.use({ permissions: ['microphone'] });

/**
 * The lines to dub, each with its start and end in the film, in milliseconds. The film usually stops half a
 * second before a line's end. The last line is shorter than that, so it is played to its end.
 */
const LINES = [
  ['Good morning!', 600, 1800],
  ['How are you?', 1800, 3000],
  ['Fine.', 3000, 3400],
] as const;

const FILM_ALONE = { heard: 1, mute: 0 };

/** Whether the film is paused, and its position in milliseconds. */
const filmAt = (page: Page) =>
  page
    .locator('video')
    .first()
    .evaluate((video: HTMLVideoElement) => [video.paused, Math.round(video.currentTime * 1000)]);

/** Records the line on the card in the middle. The take gets this score. */
async function dub(page: Page, server: ServerDesk, place: number, total_score: number) {
  const [text] = LINES[place]!;
  const words = text.toLowerCase().match(/[a-z]+/g)!;
  const result = words.map((word) => ({ word, score: total_score }));
  const audio_url = new URL('/media/good-morning.mp4', page.url()).href;
  await server.answerCheck({ total_score, result, audio_url } as never);
  await button(page, 'Ghi âm').click();
  await expect(button(page, 'Đang ghi âm')).toBeVisible();
  await expect(button(page, 'Ghi âm')).toBeEnabled({ timeout: 10_000 });
}

/** Swipes the card with this word to the right by `way` points. If `way` is negative, swipes to the left. */
async function swipe(page: Page, word: string, way: number) {
  const { x, y } = await placeAtRest(page.getByText(word, { exact: true }));
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + way, y, { steps: 5 });
  await page.mouse.up();
}

/** Swipes to the next card with a finger that starts on the arrow button. */
async function swipeFromArrow(page: Page) {
  const { x, y } = await placeAtRest(button(page, 'Câu tiếp theo'));
  const browser = await page.context().newCDPSession(page);
  for (const way of [0, 10, 100, 200]) {
    await browser.send('Input.dispatchTouchEvent', {
      type: way ? 'touchMove' : 'touchStart',
      touchPoints: [{ x: x - way, y }],
    });
  }
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

const mission = (page: Page) => page.getByText(/^Bạn đã hoàn thành nhiệm vụ/);

test('a learner dubs the film of a mission line by line, and the whole dub is saved', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  const openLines = await listen(page);
  await openDub(page, server, token, LINES);
  await expect(page.getByText('Bí kíp lồng tiếng')).toBeVisible({ timeout: 15_000 });
  await button(page, 'Bắt đầu').click();
  await button(page, 'Tôi hiểu rồi').click();
  await expect(page.getByText('1/3')).toBeVisible();
  await expect(button(page, 'Nghe giọng của bạn')).toBeDisabled();
  // The film has played the line, and is back at the line's start.
  await expect.poll(() => playedTogether(page)).toContainEqual(FILM_ALONE);
  await expect.poll(() => filmAt(page)).toEqual([true, 600]);

  await dub(page, server, 0, 0.8);
  await expect(page.getByText('morning!')).toHaveCSS('color', 'rgba(0, 132, 70, 0.8)');
  // The take plays together with the background sounds, while the film itself is muted.
  await button(page, 'Nghe giọng của bạn').click();
  await expect.poll(() => playedTogether(page)).toContainEqual({ heard: 2, mute: 1 });
  await button(page, 'Câu tiếp theo').click();
  await expect(page.getByText('2/3')).toBeInViewport({ ratio: 1 });
  await expect.poll(() => filmAt(page)).toEqual([true, 1800]);
  await dub(page, server, 1, 0.75);

  const before = (await playedTogether(page)).length;
  await swipe(page, 'How', 200);
  await expect(page.getByText('1/3')).toBeInViewport({ ratio: 1 });
  await expect
    .poll(async () => (await playedTogether(page)).slice(before))
    .toContainEqual(FILM_ALONE);
  await expect.poll(() => filmAt(page)).toEqual([true, 600]);
  await swipe(page, 'morning!', -200);
  await expect(page.getByText('2/3')).toBeInViewport({ ratio: 1 });

  await swipeFromArrow(page);
  await expect.poll(() => filmAt(page)).toEqual([true, 3000]);
  await dub(page, server, 2, 0.9);
  await button(page, 'Câu tiếp theo').click();
  await expect(button(page, 'Ghi âm')).toBeHidden();
  await button(page, 'Xem kết quả').click();
  await expect(mission(page)).toBeVisible();
  expect(await openLines()).toEqual([]);
  expect(await server.received('PUT /finish')).toMatchObject([{ body: { score: 81 } }]);
});

test('the result waits while the learner is asked whether to leave, and is saved once', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await openDub(page, server, token, LINES.slice(0, 1));
  await button(page, 'Bắt đầu').click({ timeout: 15_000 });
  await button(page, 'Tôi hiểu rồi').click();
  await dub(page, server, 0, 0.8);
  await button(page, 'Câu tiếp theo').click();
  await expect(button(page, 'Ghi âm')).toBeHidden();
  await server.answer('PUT /finish', { httpStatus: 500, body: {}, times: 2 });
  await button(page, 'Xem kết quả').click();
  await expect(page.getByText('Đã có lỗi xảy ra, bạn thử lại sau nha@')).toBeVisible();

  // The dub is saved while the learner is asked whether to leave. The result opens after their answer.
  await server.answer('PUT /finish', { delay: 1000, times: 1 });
  const saved = page.waitForResponse(/\/finish/);
  await button(page, 'Xem kết quả').click();
  await page.goBack();
  await saved;
  await page.waitForTimeout(500);
  await expect(mission(page)).toBeHidden();
  await button(page, 'Học tiếp').click();
  await expect(mission(page)).toBeVisible();

  // After coming back from the result, the learner can open it again. Nothing is saved a second time.
  await button(page, 'Để sau').click();
  await expect(mission(page)).toBeHidden();
  await page.goBack();
  await button(page, 'Xem kết quả').click();
  await expect(button(page, 'Hoàn thành')).toBeVisible();
  expect(await server.received('PUT /finish')).toHaveLength(3);

  // The dub is saved, so the learner can leave without being asked.
  await page.goBack();
  await expect(button(page, 'Xem kết quả')).toBeVisible();
  await page.goBack();
  await expect(learnTab(page)).toBeVisible();
});

test.describe('without a microphone', () => {
  test.use({ permissions: [] });

  test('a learner can skip lines, and still gets a result', async ({ page, server, signIn }) => {
    const { token } = await signIn();
    await openDub(page, server, token, LINES);
    await button(page, 'Bắt đầu').click({ timeout: 15_000 });
    await button(page, 'Tôi hiểu rồi').click();
    const next = button(page, 'Câu tiếp theo');
    await button(page, 'Ghi âm').click();
    await button(page, /^(Không|Đã hiểu)$/).click();
    for (const place of LINES.keys()) {
      const counter = page.getByText(`${place + 1}/3`).filter({ visible: true });
      await expect(counter).toBeInViewport({ ratio: 1 });
      // Waits until the arrow button has stopped moving. Otherwise the browser would scroll to it, and move
      // the cards.
      await placeAtRest(next);
      await next.click();
    }
    await button(page, 'Xem kết quả').click();
    await expect(page.getByText('ĐIỂM', { exact: true })).toBeVisible();
  });
});
