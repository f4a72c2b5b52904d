/*
 * Plays through two daily plans in a row as one signed-in learner and takes a picture of nearly
 * every screen on the way. Each part starts from the screen and the progress that the part before
 * it has left, so the steps can't be reordered or run alone. The lessons are played by shared
 * helpers, except one that is cut down to a single step to save time. At the end the requests that
 * switched the plan are printed.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '../study';
import { button, learnTab } from '../test';
import { playLesson, talkWithTutor } from '../whole-study';

test.use({ permissions: ['microphone'], pageClock: 'fast' });
test.describe.configure({ timeout: 300_000 });

const SLOW = { timeout: 40_000 };

/**
 * The name joins up to 12 characters of the test's title, the time in milliseconds and the given
 * name, so pictures from repeated runs don't replace one another.
 */
const shot = async (page: Page, name: string) =>
  page.screenshot({ path: `/tmp/s2e/${test.info().title.slice(0, 12)}-${Date.now()}-${name}.png` });

const talk = async (page: Page) => {
  await button(page, 'Bắt đầu').click(SLOW);
  await talkWithTutor(page);
  await button(page, 'Xem kết quả').click(SLOW);
  // The praise is optional here. If it doesn't show within 40 seconds, the talk goes on and the
  // picture records what was there instead.
  await expect(page.getByText('Thật tuyệt vời!')).toBeVisible(SLOW).catch(() => {});
  await shot(page, 'result');
};

test('energy', async ({ page, server, signIn }) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 3, plans: 'B' });
  await page.goto('/');
  await button(page, 'Đi loanh quanh xem có gì').click();
  await page.reload();
  await expect(page.locator('img[src*="campaign-energy"]')).toBeVisible(SLOW);
  await shot(page, 'campaign');
  await page.locator('img[src*="campaign-energy"]').click();
  await expect(page.getByText('ơi, hôm nay bạn còn bao nhiêu năng lượng?')).toBeVisible(SLOW);
  await page.waitForTimeout(1500);
  await shot(page, 'plans');
  const start = page.getByRole('button', { name: 'Bắt đầu học' });
  await start.click();
  await shot(page, 'outline');
  await playLesson(page, server, button(page, 'Học cơ bản'));
  await expect(button(page, 'Tiếp tục học')).toBeVisible(SLOW);
  await page.waitForTimeout(1500);
  await shot(page, 'progress');
  await button(page, 'Tiếp tục học').click();
  await talk(page);
  await page.getByRole('button', { name: /^(Tiếp tục|Học tiếp|Về màn chính)/ }).first().click(SLOW);
  await expect(page.getByText('Xong hết rồi, vừa đẹp một ngày!')).toBeVisible(SLOW);
  await page.waitForTimeout(1500);
  await shot(page, 'done');
  await button(page, 'Tiếp tục học').click();
  await page.waitForTimeout(2500);
  await shot(page, 'plans-again');
  await button(page, 'Kế hoạch sau').click();
  await page.waitForTimeout(1500);
  await shot(page, 'high');
  // The locator made for the first plan is looked up afresh, so it finds the start button of the
  // second plan.
  await playLesson(page, server, start);
  await expect(button(page, 'Tiếp tục học')).toBeVisible(SLOW);
  await shot(page, 'high-1');
  // Cuts the lesson down to one step with the content of the first and the id of the last. From
  // steps 11, 12 and 13, one step is left that shows 11 and reports as 13.
  await page.route(/lesson_detail_data/, async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    const { lesson_detail_id } = json.data.lesson_details.at(-1);
    json.data.lesson_details = [{ ...json.data.lesson_details[0], lesson_detail_id }];
    await route.fulfill({ response, json });
  });
  await button(page, 'Tiếp tục học').click();
  await button(page, 'Bắt đầu').click(SLOW);
  // Removed once the short lesson has started, so that the talk after it loads its own steps.
  await page.unroute(/lesson_detail_data/);
  await expect(button(page, 'Tiếp tục học')).toBeVisible(SLOW);
  await page.waitForTimeout(1500);
  await shot(page, 'high-2');
  await button(page, 'Tiếp tục học').click();
  await talk(page);
  await page.getByRole('button', { name: /^(Tiếp tục|Học tiếp|Về màn chính)/ }).first().click(SLOW);
  await expect(page.getByText('Quá đỉnh! Giờ thì nghỉ ngơi thôi!')).toBeVisible(SLOW);
  await page.waitForTimeout(1500);
  await shot(page, 'high-done');
  await button(page, 'Tiếp tục học').click();
  await expect(learnTab(page)).toBeVisible(SLOW);
  await shot(page, 'home');
  console.log(JSON.stringify((await server.received('switch_plan')).map(({ body }) => body)));
});
