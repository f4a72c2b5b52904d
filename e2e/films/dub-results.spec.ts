/*
 * Plays, downloads and shares finished dubs from a screen that offers sample results. Sound is
 * checked by counting the open lines, where a dub has two: the film and the take. The download
 * tests control when the server hands out the film's address, then count requests to see whether
 * the app is still asking for it. Two kinds of result are covered: in one the app just waits for
 * the address, in the other it first has to request the film with a PUT.
 */
import type { Page } from '@playwright/test';

import { listen } from '../open-lines';
import { button, expect, skipToEnd, test, type ServerDesk } from '../test';

const DOWNLOAD = '/video/dub/3/download';
const SHARE = '/video/dub/3/finish';

const ready = (baseURL = '') => ({
  link_dub_video: `${baseURL}/media/films/something-green.mp4`,
  link_share_dub_video: `${baseURL}/dub/of-a-learner`,
});

async function open(page: Page, result: string) {
  await page.goto('/NETWORK_LOGGER_SCREEN?widget=Results');
  await button(page, result).click();
  await button(page, 'Để sau').click();
}

/** How many requests for a path arrive within a second. */
async function asked(page: Page, server: ServerDesk, path: string) {
  // Earlier requests are subtracted, so 0 means that the app has stopped asking, however often it
  // asked before.
  const before = (await server.received(path)).length;
  await page.waitForTimeout(1000);
  return (await server.received(path)).length - before;
}

const saved = 'Đã tải xuống bộ nhớ thiết bị';
const failed = /^Úi trời, có lỗi mất rồi/;

const film = (page: Page) => page.locator('video');

test('a dub plays together with its film, and can be played again after the end', async ({
  page,
  signIn,
}) => {
  await signIn();
  // Listening starts before the result opens, because the dub begins to play without a click.
  const openLines = await listen(page);
  await open(page, 'Kết quả của bài học');
  await expect.poll(openLines).toHaveLength(2);
  // The film and the take both pause while a word is looked up.
  await button(page, 'noodles,').click();
  await expect.poll(openLines).toEqual([]);
  await page.goBack();
  await expect.poll(openLines).toHaveLength(2);
  await page.getByLabel('Hiện điều khiển').tap();
  await page.getByLabel('Dừng', { exact: true }).tap();
  await expect.poll(openLines).toEqual([]);

  // Jumps while the dub is paused, so the next tap plays just the end. The play button then comes
  // back and both lines are closed.
  await skipToEnd(film(page));
  await page.getByLabel('Phát', { exact: true }).tap();
  await expect(page.getByLabel('Phát', { exact: true })).toBeVisible();
  expect(await openLines()).toEqual([]);
  await page.getByLabel('Phát', { exact: true }).tap();
  await expect.poll(openLines).toHaveLength(2);
  // A position under 3 seconds shows that the dub started over and didn't resume at its end.
  expect(await film(page).evaluate((video: HTMLVideoElement) => video.currentTime)).toBeLessThan(3);

  await button(page, 'Hoàn thành').click();
  await expect(film(page)).toBeHidden();
  expect(await openLines()).toEqual([]);
});

test('a learner downloads and shares the dub of a lesson, then returns to the list of films', async ({
  page,
  context,
  server,
  signIn,
  baseURL,
}) => {
  await signIn();
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  // The app asks for the film's address until it gets one, with pauses in between. This reply takes longer
  // than such a pause, and the app must still wait for it.
  const answerSlowly = (data: object) =>
    server.answer(DOWNLOAD, { delay: 900, body: { status: 200, data } });
  const { link_dub_video, link_share_dub_video } = ready(baseURL);
  // This reply has the film's address but no address to share. That is enough for the download,
  // while the share button stays hidden until a later reply brings the second address.
  await answerSlowly({ link_dub_video });
  await open(page, 'Kết quả của bài học');
  await expect(page.getByText('Bạn đang bỏ xa 90% học viên')).toBeVisible();

  // The wait is set up before the click, or a quick download could be over before anyone listens
  // for it.
  const download = page.waitForEvent('download');
  await button(page, 'Tải video xuống').click();
  // The file is named after the film 'Món mì xanh', without its accents and with underscores for
  // the spaces.
  expect((await download).suggestedFilename()).toBe('Mon_mi_xanh.mp4');
  await expect(page.getByText(saved)).toBeVisible();
  await expect(button(page, 'Đã tải video')).toBeDisabled();

  await expect(button(page, 'Chia sẻ')).toBeHidden();
  await answerSlowly({ link_dub_video, link_share_dub_video });
  await button(page, 'Chia sẻ').click();
  await expect(page.getByText('Đã copy!')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(
    `U là trời! Tôi vừa tạo ra một video siêu phẩm Món mì xanh trên app THE LUMORA:\n${link_share_dub_video}`,
  );
  // With both addresses known, the app has no reason to ask again.
  expect(await asked(page, server, DOWNLOAD)).toBe(0);

  await server.answerWith('/leaderboard/learn_result', { activity_score: 20 });
  await button(page, 'Hoàn thành').click();
  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Video lồng tiếng')).toBeVisible();
  // The screen that was below the result is still there.
  await page.goBack();
  await expect(button(page, 'Kết quả của bài học')).toBeVisible();
});

test('the server makes the film of a dub only when the learner downloads it, and the learner can cancel that', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  await signIn();
  let downloads = 0;
  // Counts downloads during the whole test, so one that starts after the cancellation is noticed
  // too.
  page.on('download', () => (downloads += 1));
  await server.answerWith(SHARE, {});
  // A reply without an address keeps the app asking, which gives the learner time to cancel.
  await server.answerWith(DOWNLOAD, {});
  await open(page, 'Kết quả lồng tiếng');

  await server.answer(`PUT ${DOWNLOAD}`, { httpStatus: 500, body: {}, times: 1 });
  await button(page, 'Tải video xuống').click();
  await expect(page.getByText(failed)).toBeVisible();

  await button(page, 'Tải video xuống').click();
  // More than one GET shows that the app is repeating its question when the learner cancels.
  await expect
    .poll(async () => (await server.received(`GET ${DOWNLOAD}`)).length)
    .toBeGreaterThan(1);
  await button(page, 'Dừng tải, 1%').click();
  // The address becomes available right after the cancellation. If the app were still asking, it
  // would now get the film and download it, and the checks below would fail.
  await server.answerWith(DOWNLOAD, ready(baseURL));
  await expect(page.getByText(failed)).toBeHidden();
  expect(await asked(page, server, `GET ${DOWNLOAD}`)).toBe(0);
  expect(downloads).toBe(0);

  await button(page, 'Tải video xuống').click();
  await expect(page.getByText(saved)).toBeVisible();
  expect(downloads).toBe(1);
});
