import type { Page } from '@playwright/test';

import { expect, holdBack, test } from './test';

const open = (page: Page, widget: string) => page.goto(`/NETWORK_LOGGER_SCREEN?widget=${widget}`);

test("a locked recording plays to its end, and a missing one doesn't block the player", async ({
  page,
}) => {
  await open(page, 'WatchdogAudioPlayer');
  await page.getByText('Phát và khoá').click();
  // This press is ignored, because the first recording is locked.
  await page.getByText('Phát tệp không có').click();
  await expect(page.getByText('Đã hết: câu đã khoá')).toBeVisible();
  await page.getByText('Phát tệp không có').click();
  await expect(page.getByText('Đã hết: câu đã khoá, tệp không có')).toBeVisible();
});

test('a recording that takes more than two seconds to load is still heard', async ({ page }) => {
  await open(page, 'WatchdogAudioPlayer');
  const release = await holdBack(page, /good-morning\.mp4/);
  await page.getByText('Phát câu ngắn').click();
  await page.waitForTimeout(2500);
  await expect(page.getByText('Đã hết: —')).toBeVisible();
  release();
  await expect(page.getByText('Đã hết: câu ngắn')).toBeVisible();
});

test('a recording plays after a missing one, and continues during a sound effect', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      Object.assign(window, { sound: this });
      return play.call(this);
    };
  });
  const sound = () =>
    page.evaluate(() => {
      const { paused, currentTime, src } = (window as unknown as { sound: HTMLAudioElement }).sound;
      return !paused && currentTime > 0 && src.split('/').at(-1);
    });
  await open(page, 'GlobalAudio');
  await page.getByText('Tệp không có').click();
  await page.getByText('Hội thoại từ mạng').click();
  await expect.poll(sound).toBe('weekend.mp3');
  await page.getByText('Đúng').click();
  expect(await sound()).toBe('weekend.mp3');
  await page.getByText('Dừng').click();
  expect(await sound()).toBe(false);
});

test('a lesson video stops under a window, and starts from the beginning afterwards', async ({
  page,
}) => {
  await open(page, 'LessonVideoView');
  const time = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);
  await page.getByRole('button', { name: 'Phát video' }).click();
  await expect.poll(time).toBeGreaterThan(1);

  await page.getByText('Mở cửa sổ').click();
  await page.getByRole('button', { name: 'Học tiếp' }).click();
  const play = page.getByRole('button', { name: 'Phát video' });
  await play.click();
  expect(await time()).toBeLessThan(1);
  await expect(page.getByText('Đã xem hết 1 lần')).toBeVisible();
  await expect(play).toBeVisible();
});

test('the audio player can seek, and shows a play button if the browser blocks the sound', async ({
  page,
}) => {
  // Refuses to play until the page has been touched, as browsers do.
  await page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    let isTouched = false;
    window.addEventListener('pointerup', () => (isTouched = true), true);
    HTMLMediaElement.prototype.play = function () {
      if (isTouched) return play.call(this);
      Object.assign(window, { isRefused: true });
      return Promise.reject(new DOMException('', 'NotAllowedError'));
    };
  });
  await open(page, 'GlobalAudioPlayer');
  await page.waitForFunction(() => 'isRefused' in window);
  await expect(page.getByRole('button', { name: 'Phát' })).toHaveCount(2);

  const panel = page.getByTestId('seek-line').last();
  await expect(page.getByText('00:04')).toBeVisible();
  const { x, y, width, height } = (await panel.boundingBox())!;
  await page.mouse.move(x, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + height / 2, { steps: 5 });
  await expect(page.getByText('00:02')).toBeVisible();
  await page.mouse.up();
  await expect(page.getByRole('button', { name: 'Dừng' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Dừng' })).toBeHidden();
  await expect(page.getByText('00:04')).toHaveCount(2);
});
