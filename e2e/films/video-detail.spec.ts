/*
 * Plays a library video in a real browser and checks how the player behaves: repeated lines, the
 * end of the film, windows over it, and failed loads. Most tests reach the film through
 * `openLibrary` and `card`, while the mission test comes to it from the learner's road. Whether it
 * plays is read from the `video` element inside the iframe, because the buttons alone wouldn't
 * prove it. A reply for the video has to be set on the server before the press that requests it.
 */
import type { Page } from '@playwright/test';

import { films } from '../../server/features/films/videos/films';
import { button, expect, test } from '../test';

/**
 * The expected name and lines come from the server's own list, so the tests follow a change of
 * that data.
 */
const FILM = films[0]!;
const DETAIL = '/learnext/api/v1/video/detail';
const TRACKING = 'PUT /video/tracking-view';

const card = (page: Page) => button(page, new RegExp(FILM.name)).first();
/**
 * The player is a separate document inside an iframe, so a plain page locator wouldn't find its
 * `video`.
 */
const film = (page: Page) => page.frameLocator('iframe[title]').locator('video');

const isPaused = (page: Page) => film(page).evaluate((video: HTMLVideoElement) => video.paused);

async function openLibrary(page: Page) {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, 'Thư viện video').click();
}

test('a learner has each line played three times, and skips to the next one with an arrow', async ({
  page,
  signIn,
}) => {
  await signIn();
  await openLibrary(page);
  await card(page).click();
  await page.getByRole('switch', { name: 'Lặp câu' }).click();
  await expect(page.getByText('Mỗi câu sẽ được lặp 3 lần')).toBeVisible();

  // The first call adds the listener and gives an empty list. The list is kept on the video
  // element, so later calls find it again and don't add a second listener. Places are rounded to
  // tenths, so that 4.12 and 4.08 both become 4.1 and count as the same place. `evaluate` returns
  // a copy, so newer seeks need a new call.
  const sentTo = () =>
    film(page).evaluate((video: HTMLVideoElement & { sentTo?: number[] }) => {
      if (!video.sentTo) {
        const places: number[] = [];
        video.sentTo = places;
        video.addEventListener('seeking', () =>
          places.push(Math.round(video.currentTime * 10) / 10),
        );
      }
      return video.sentTo;
    });
  // Seeks made before this call are not recorded, so it has to come before the first line is
  // repeated.
  await sentTo();
  const [first, second, third] = FILM.lines.map(({ en }) => page.getByText(en));
  await expect(first!).toBeInViewport();
  await expect(second!).toBeInViewport({ timeout: 20_000 });
  const replays = await sentTo();
  // Three plays of a line take two jumps back. So when the second line appears, the list must hold
  // exactly two equal places.
  expect(replays).toEqual([replays[0], replays[0]]);

  await button(page, 'Câu sau').click();
  await expect(third!).toBeInViewport();
  // The first two entries belong to the first line. The third is the jump made by the arrow, and
  // the fourth is the first repeat of the new line, so the test waits until there are more than
  // three.
  await expect.poll(async () => (await sentTo()).length).toBeGreaterThan(3);
  const [, , start, again] = await sentTo();
  expect(again).toBe(start);
  await expect(second!).not.toBeInViewport();
});

test('the video returns to its start after the end', async ({ page, server, signIn }) => {
  await signIn();
  await openLibrary(page);
  await card(page).click();
  await expect.poll(() => isPaused(page)).toBe(false);
  // This changes the label from ALL to ENG, so that the check for ALL after the end proves a
  // reset.
  await button(page, 'ALL').click();
  await expect(button(page, 'ENG')).toBeVisible();
  const slider = page.getByRole('slider');
  // The slider does nothing until the player has reported the video's length.
  await expect(slider).not.toHaveAttribute('aria-valuenow', '0');
  // The click lands far along the slider, so only the rest of the film has to play within the 15
  // seconds below.
  await slider.click({ position: { x: 330, y: 16 } });
  await expect(button(page, 'Phát video')).toBeVisible({ timeout: 15_000 });
  await expect(button(page, 'ALL')).toBeVisible();
  await expect(slider).toHaveAttribute('aria-valuenow', '0');
  await expect.poll(() => isPaused(page)).toBe(true);
  await expect(button(page, 'Câu sau')).toBeHidden();

  await expect(page.getByText('Luôn cập nhật những video nóng hổi?')).toBeVisible();
  await button(page, 'Để sau').click();
  await button(page, 'Quay lại').click();
  await expect(page.getByRole('heading', { name: 'Thư viện video' })).toBeVisible();
  await expect.poll(async () => (await server.received(TRACKING)).length).toBe(2);
  const views = (await server.received(TRACKING)).map(({ query }) => query);
  // The order counts: first the report of the time watched, then one with `view_time` 0, because
  // the film has gone back to its start.
  expect(views).toMatchObject([{ status: '1' }, { status: '0', view_time: '0' }]);
  expect(Number(views[0]!.view_time)).toBeGreaterThan(5);

  // `openLibrary` loads the page anew, so the mark for a watched video can't be left over from the
  // earlier screen.
  await openLibrary(page);
  await expect(button(page, new RegExp(`^đã xem.*${FILM.name}`)).first()).toBeVisible();
});

test('a video pauses under a window, and then continues', async ({ page, signIn }) => {
  await signIn();
  await openLibrary(page);
  await card(page).click();
  await expect.poll(() => isPaused(page)).toBe(false);
  await button(page, 'Báo lỗi').click();
  await expect(page.getByText(/^Bạn đang gặp lỗi/)).toBeVisible();
  await expect.poll(() => isPaused(page)).toBe(true);
  // Going back closes the window over the player and not the player itself, so the film must
  // continue.
  await page.goBack();
  await expect.poll(() => isPaused(page)).toBe(false);
  await button(page, 'Dừng video').click();
  await expect.poll(() => isPaused(page)).toBe(true);
});

test("the video of a mission doesn't start until the learner presses play", async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'TU_VUNG', level: 10 });
  await page.goto('/');
  // Only one request fails. The praise must wait for the video, so it is still hidden after the
  // failure and appears after the retry.
  await server.answer(DETAIL, { httpStatus: 500, body: { status: 500 }, times: 1 });
  await button(page, 'Bắt đầu').click();
  const praise = page.getByText('Bạn đã hoàn thành nhiệm vụ tại Thư viện video');
  await button(page, 'Thử lại').waitFor();
  await expect(praise).toBeHidden();
  await button(page, 'Thử lại').click();
  await expect(praise).toBeVisible();
  await button(page, 'Để sau').click();

  await expect(button(page, 'Phát video')).toBeVisible();
  await expect(page.getByRole('progressbar')).toBeHidden();
  // This is read once, without polling, since a poll would also accept a film that starts and then
  // stops.
  expect(await isPaused(page)).toBe(true);
  await button(page, 'Phát video').click();
  await expect.poll(() => isPaused(page)).toBe(false);
});

test('a learner can retry a video that cannot be loaded or played', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await server.answerWith(DETAIL, { name: 'Without a link' });
  // The reply set last is given first. So the first request fails, and the retry gets a video
  // without a link.
  await server.answer(DETAIL, { httpStatus: 500, body: {}, times: 1 });
  await openLibrary(page);
  await card(page).click();
  await button(page, 'Thử lại').click();
  await expect(page.getByText('Video không khả dụng.')).toBeVisible();

  await server.answerWith(DETAIL, { link: 'https://youtu.be/no-such-film' });
  await button(page, 'Thử lại').click();
  // The old message has to disappear first. Otherwise the next check could pass on it before the
  // new link has been tried.
  await expect(page.getByText('Video không khả dụng.')).toBeHidden();
  await expect(page.getByText('Video không khả dụng.')).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(page.getByRole('heading', { name: 'Thư viện video' })).toBeVisible();
});
