/*
 * Plays listening steps that are built around films, by replacing the steps of the course's first
 * lesson before a guest opens it. The tests cover subtitles and swiping between lines, a film that
 * can't be loaded, and a question answered wrongly twice. Saved scores are read from the requests
 * that reached the server, so they also show when a step was saved too early or twice.
 */
import type { Page } from '@playwright/test';

import { button, expect, skipToEnd, test, type ServerDesk } from '../test';

/** Opens the first lesson of the listening course, but with the given steps. */
async function openLesson(page: Page, server: ServerDesk, steps: object[]) {
  // Ids follow the order of the steps and start at 1.
  const lesson_data = steps.map((step, index) => ({ id: index + 1, ...step }));
  await server.answerWith('/course/listening/lesson/11', { turn_play: 1, lesson_data });
  await page.goto('/');
  await page.getByText('Bắt đầu ngay').click();
  await page.getByRole('tab', { name: 'Gym' }).click();
  await page.getByRole('button', { name: 'Học nghe' }).click();
  await page.getByText('Người bạn mới').click();
}

const savedScores = async (server: ServerDesk) =>
  (await server.received('/listening/lesson-detail')).map(({ body }) => (body as never)['score']);

const FILM = '/media/films/a-taxi-to-the-airport.mp4';

const watching = (video: string) => ({
  type_learn: 'NGHE_THUC_TE_3',
  data: {
    video,
    subtitles: [1, 2, 3, 4].map((line) => ({
      id: line,
      start_time: String(line * 5000),
      end_time: line * 5000 + 4000,
      script_en: `Line ${line}.`,
    })),
  },
});

/**
 * Reads the state from the video element itself, so the tests see what really plays and not only
 * what the buttons say.
 */
const film = (page: Page) =>
  page
    .locator('video')
    .evaluate(({ paused, currentTime }: HTMLVideoElement) => ({ paused, currentTime }));

test('after watching a film once, the learner can turn on subtitles and swipe through its lines', async ({
  page,
  server,
}) => {
  await openLesson(page, server, [watching(FILM)]);
  await expect(page.getByText('Xem qua video một lần để mở phụ đề')).toBeVisible();
  await expect(button(page, 'Tiếp tục')).toBeDisabled();
  await expect.poll(() => film(page)).toMatchObject({ paused: false });
  // Reaching the end counts as having watched the film, which unlocks both the subtitles and the
  // button to continue.
  await skipToEnd(page.locator('video'));
  await expect(button(page, 'Tiếp tục')).toBeEnabled();
  await button(page, 'Phụ đề OFF').click();

  /** Expects the film to play from the given line, and the line's card to be visible. */
  const expectLine = async (line: number) => {
    await expect(page.getByText(`Line ${line}.`)).toBeInViewport({ ratio: 1 });
    await expect.poll(async () => Math.floor((await film(page)).currentTime / 5)).toBe(line);
    expect(await film(page)).toMatchObject({ paused: false });
  };
  // The middle of the first card serves for all swipes.
  const card = (await page.getByText('Line 1.').boundingBox())!;
  const [x, y] = [card.x + card.width / 2, card.y + card.height / 2];

  // Playwright's touchscreen can only tap, so the swipe is sent as raw touch events through the
  // browser's debugging protocol.
  const finger = await page.context().newCDPSession(page);
  // `toLeft` is the distance from the start, which lies 100 pixels right of the card's middle. At
  // 200 the finger is 100 pixels left of it.
  const touch = (type: 'touchStart' | 'touchMove', toLeft: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: x + 100 - toLeft, y }] });
  await touch('touchStart', 0);
  for (let way = 20; way <= 200; way += 20) await touch('touchMove', way);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await expectLine(2);

  // The same gesture with the mouse, 120 pixels to the left, must also move on by one line.
  await page.mouse.move(x + 80, y);
  await page.mouse.down();
  await page.mouse.move(x - 40, y, { steps: 5 });
  await page.mouse.up();
  await expectLine(3);

  await button(page, 'Câu trước').click();
  await expectLine(2);
});

test('the learner can continue if a film is missing', async ({ page, server }) => {
  await openLesson(page, server, [watching('/media/no-such-film.mp4')]);
  // The click waits until the button is enabled, so it only succeeds if the failed film doesn't
  // keep the step locked.
  await button(page, 'Tiếp tục').click();
  await expect.poll(() => savedScores(server)).toEqual([100]);
});

test('after two wrong answers to the last question, only the button below the explanation ends the lesson', async ({
  page,
  server,
}) => {
  await openLesson(page, server, [
    {
      type_learn: 'NGHE_THUC_TE_5',
      data: { question: 'How much is it?', answers: ['Bao nhiêu tiền?', 'Mấy giờ rồi?'] },
    },
    {
      type_learn: 'NGHE_THUC_TE_8',
      data: {
        question: 'Where are they?',
        video: FILM,
        answers: ['At the market', 'At school'],
        tips: 'Chú ý từ _market_.',
      },
    },
  ]);
  await page.getByRole('radio', { name: 'Bao nhiêu tiền?' }).click();
  // The second click of the pair must not save this question twice or disturb the next one.
  await button(page, 'Kiểm tra').dblclick();
  // The question ends by itself.
  await expect(page.getByText('Where are they?')).toBeVisible();

  // The first round ends with another try. The second has no button to press, because the
  // explanation opens after two wrong answers.
  for (const next of ['Thử lại', undefined]) {
    await page.getByRole('radio', { name: 'At school' }).click();
    await button(page, 'Kiểm tra').click();
    await expect(page.getByRole('radio', { name: 'At school: sai' })).toBeVisible();
    if (next) await button(page, next).click();
  }
  await expect(page.getByRole('radio', { name: 'At the market: đúng' })).toBeVisible();
  await expect(page.getByText('Mẹo nghe hiểu')).toBeInViewport();
  // Two buttons have this name now. The upper one stays disabled, and the one below the
  // explanation is used further down.
  await expect(button(page, 'Hoàn thành').first()).toBeDisabled();
  // The last question isn't saved yet, although both tries are used up.
  expect(await savedScores(server)).toEqual([100]);
  // Even a double click may save the 0 and finish the lesson only once.
  await button(page, 'Hoàn thành').last().dblclick();
  await expect.poll(() => savedScores(server)).toEqual([100, 0]);
  await expect.poll(() => server.received('/lesson/lesson-complete')).toHaveLength(1);
});
