/*
 * Runs the video and sound players on their own widget pages, and judges the videos mostly by what
 * the browser reports about the video element. The download tests send the first request for the
 * file to a local server that delivers 40 % and then hangs or breaks off. Whether the video's
 * address is a blob then tells if the player uses a downloaded copy or the network. The remaining
 * tests cover a broken sound file, the controls and a refused automatic start.
 */
import type { Page } from '@playwright/test';
import { readFileSync } from 'node:fs';
import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

import { button, expect, test } from './test';

const open = (page: Page, widget: string) => page.goto(`/NETWORK_LOGGER_SCREEN?widget=${widget}`);

/** The state of the page's video, as the browser reports it. */
const video = (page: Page) =>
  page.locator('video').evaluate((element: HTMLVideoElement) => ({
    time: element.currentTime,
    isPlaying: !element.paused,
    isCopy: element.src.startsWith('blob:'),
  }));
/**
 * Shortens the wait for the end of the video: at rate 5, ten seconds of film take two.
 */
const hurry = (page: Page) =>
  page.locator('video').evaluate((element: HTMLVideoElement) => {
    element.playbackRate = 5;
  });

/**
 * Presses a control of the video. If the controls have already disappeared, a tap brings them back first.
 */
const pressControl = (page: Page, name: string) =>
  expect(async () => {
    // The controls may disappear between this look and the tap. The tap therefore gives up after a
    // second, and toPass starts over with a new look.
    const picture = page.getByLabel('Hiện điều khiển');
    if (await picture.isVisible()) await picture.tap();
    await page.getByLabel(name, { exact: true }).tap({ timeout: 1000 });
  }).toPass();

test.describe('a video that is downloaded first', () => {
  const file = readFileSync(join(__dirname, '../server/course/media/weekend.mp4'));
  /** The progress bar counts at most four times a second, so it may miss the last piece of the 40 %. */
  const PARTLY = /^([1-9]|[1-3]\d|40)$/;
  let server: Server;
  let stop: (response: ServerResponse) => void;

  /** Redirects the next request for the video to a server that stops after 40 % of the file. */
  async function breakDownload(page: Page, how: typeof stop) {
    // The server calls stop once the first part is written, so it has to be set before the page
    // asks for the file. The route below serves a single request, so a second download goes to the
    // usual address and can succeed.
    stop = how;
    const { port } = server.address() as AddressInfo;
    await page.route(
      '**/weekend.mp4',
      (route) => route.continue({ url: `http://localhost:${port}/` }),
      { times: 1 },
    );
  }

  test.beforeEach(async () => {
    server = createServer(async (_, response) => {
      // Announces the length of the whole file although only a part follows. The page can thus
      // work out a percentage, and the browser treats an early close as a failed download.
      response.writeHead(200, { 'Content-Type': 'video/mp4', 'Content-Length': file.length });
      response.flushHeaders();
      // The progress bar ignores what arrives within the first 250 ms.
      await wait(400);
      response.write(file.subarray(0, file.length * 0.4), () => stop(response));
    });
    await new Promise<void>((resolve) => {
      server.listen(0, resolve);
    });
  });
  test.afterEach(() => {
    // A stalled response is never ended, so its connection has to be cut before the server can
    // finish closing.
    server.closeAllConnections();
    server.close();
  });

  test('is downloaded again if the learner left at 40 %, and plays to its end', async ({
    page,
  }) => {
    // Doing nothing here leaves the response open, so the download stays at 40 % until the page is
    // reloaded.
    await breakDownload(page, () => {});
    await open(page, 'DownloadVideoPlayer');
    await button(page, 'Xem trong bài học').click();
    await expect(page.getByText('Đang tải dữ liệu ...')).toBeVisible();
    await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', PARTLY);

    await page.reload();
    await button(page, 'Xem trong bài học').click();
    await expect(page.getByText('Đang phát')).toBeVisible();
    await hurry(page);
    await expect(page.getByText('Đã xem hết')).toBeVisible({ timeout: 10_000 });
    expect(await video(page)).toMatchObject({ isCopy: true });
  });

  test('plays from the network if the download breaks off, and is downloaded the next time', async ({
    page,
  }) => {
    await breakDownload(page, (response) => response.destroy());
    await open(page, 'DownloadVideoPlayer');
    await button(page, 'Xem trong bài học').click();
    await expect(page.getByText('Đang phát')).toBeVisible();
    expect(await video(page)).toMatchObject({ isCopy: false, isPlaying: true });

    await button(page, 'Rời video').click();
    await button(page, 'Xem trong bài học').click();
    await expect(page.getByText('Đang phát')).toBeVisible();
    expect(await video(page)).toMatchObject({ isCopy: true, isPlaying: true });
  });

  test('plays from the network if the download stalls', async ({ page }) => {
    // The clock has to be installed before the page opens, so that the page's timers run on it and
    // fastForward can skip 15 seconds. The server's wait of 400 ms runs in Node and still takes
    // real time.
    await page.clock.install();
    await breakDownload(page, () => {});
    await open(page, 'DownloadVideoPlayer');
    await button(page, 'Xem trong bài học').click();
    await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', PARTLY);
    await page.clock.fastForward(15_000);
    await expect(page.getByText('Đang phát')).toBeVisible();
    expect(await video(page)).toMatchObject({ isCopy: false, isPlaying: true });
  });
});

test('a sequence of sounds continues after a broken file', async ({ page }) => {
  await open(page, 'GlobalAudioSequencePlayer');
  await button(page, 'Có một tệp hỏng').click();
  await expect(page.getByText('tệp 1 · tệp 2 · bỏ qua · tệp 3 · hết')).toBeVisible({
    timeout: 15_000,
  });
});

test('the learner pauses a video, jumps ahead and drags it to another position', async ({
  page,
}) => {
  await open(page, 'GlobalVideoComponent');
  await pressControl(page, 'Dừng');
  const before = await video(page);
  expect(before.isPlaying).toBe(false);
  await pressControl(page, 'Tới 5 giây');
  // With 0 digits, toBeCloseTo accepts a difference of less than 0.5 seconds: after a pause at
  // 2.0, a time between 6.5 and 7.5 passes.
  await expect.poll(async () => (await video(page)).time).toBeCloseTo(before.time + 5, 0);

  const line = await page.getByLabel('Thời gian của video').boundingBox();
  const { x, y, width, height } = line!;
  // Grips the line at 40 % of its width and lets go at 80 %. The steps send moves in between, as a
  // real drag does.
  await page.mouse.move(x + width * 0.4, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width * 0.6, y + height / 2, { steps: 5 });
  await page.mouse.move(x + width * 0.8, y + height / 2, { steps: 5 });
  await page.mouse.up();
  await expect.poll(async () => (await video(page)).time).toBeGreaterThan(11.9);
  await expect(page.getByText('Đã xem hết 1 lần')).toBeVisible({ timeout: 10_000 });
  expect(await video(page)).toMatchObject({ time: 0, isPlaying: false });
});

test("a video has a play button if the browser doesn't let it start by itself", async ({
  page,
}) => {
  await page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    let isTouched = false;
    // Listens in the capture phase, so the flag is already set when a handler further down the
    // page reacts to the same touch and calls play.
    window.addEventListener('pointerdown', () => (isTouched = true), true);
    HTMLMediaElement.prototype.play = function playAfterTouch() {
      if (isTouched) return play.call(this);
      return Promise.reject(new DOMException('Touch the page first.', 'NotAllowedError'));
    };
  });
  await open(page, 'GlobalVideoComponent');
  await page.getByLabel('Phát', { exact: true }).tap();
  await expect.poll(async () => (await video(page)).time).toBeGreaterThan(0.5);
  await expect(page.getByText('Đã xem hết 0 lần')).toBeVisible();
});
