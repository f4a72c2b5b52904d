import type { Page } from '@playwright/test';

import { changeReply, expect, placeAtRest, test } from '../test';

const LEVELS = '/learnfeed/level';

const level = (page: Page, order: number) =>
  page.getByRole('tab', { name: new RegExp(`^LEVEL ${order}\\b`) });
const isSelected = (page: Page, order: number) =>
  expect(level(page, order)).toHaveAttribute('aria-selected', 'true');
const start = (page: Page) => page.getByRole('button', { name: 'Bắt đầu', exact: true });

/** Drags sideways with the mouse. */
async function drag(page: Page, from: { x: number; y: number }, by: number) {
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(from.x + by, from.y, { steps: 8 });
  await page.mouse.up();
}

/** Swipes sideways with a finger. */
async function swipe(page: Page, { x, y }: { x: number; y: number }, by: number) {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: object[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: touchPoints as [] });
  await touch('touchStart', { x, y });
  for (const part of [0.25, 0.5, 0.75, 1]) await touch('touchMove', { x: x + by * part, y });
  await touch('touchEnd');
}

test('a guest looks along the road, and comes back to their level', async ({ page, server }) => {
  await page.goto('/');
  await server.standAt({ road: 'TU_VUNG', level: 9 });
  await page.getByRole('button', { name: 'Bắt đầu ngay' }).click();
  await isSelected(page, 9);
  await expect(page.getByRole('button', { name: 'Thông báo' })).toBeHidden();

  // The mouse drags the card without starting a lesson. A finger can swipe it, even over the missions.
  const { x, y } = await placeAtRest(start(page));
  await drag(page, { x: x + 60, y: y + 20 }, 120);
  await isSelected(page, 8);
  await expect(page.getByText('LEVEL 8')).toBeVisible();
  const mission = await placeAtRest(page.getByText('Ôn từ', { exact: true }));
  await swipe(page, { x: mission.x + 150, y: mission.y }, -120);
  await isSelected(page, 9);
  await level(page, 9).focus();
  await page.keyboard.press('ArrowRight');
  await isSelected(page, 10);
  await expect(page.getByText(/Hãy hoàn thành nhiệm vụ các level trước/)).toBeVisible();

  // The mouse drags the row of levels without selecting any.
  const before = await placeAtRest(level(page, 10));
  await drag(page, { x: before.x + 20, y: before.y + 20 }, 80);
  expect((await placeAtRest(level(page, 10))).x).toBeGreaterThan(before.x + 50);
  await isSelected(page, 10);

  await page.getByRole('button', { name: 'Một ngày của bạn' }).click();
  await page.goBack();
  await page.getByRole('tab', { name: 'Learn' }).click();
  await isSelected(page, 9);
  await expect(start(page)).toBeVisible();
});

test("choosing a level on the road's own screen doesn't change the road in the Learn tab", async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'TU_VUNG', level: 3 });
  await page.goto('/HOME_WORD_SCREEN');
  await expect(page.getByRole('heading', { name: 'Lộ trình từ vựng' })).toBeVisible();
  await isSelected(page, 3);
  await level(page, 2).click();
  await isSelected(page, 2);

  await page.getByRole('button', { name: 'Quay lại' }).click();
  await isSelected(page, 3);
  const requests = await server.received(LEVELS);
  const roads = requests.map(({ query }) => query.branch_type);
  expect(roads).toContain('TU_VUNG');
  expect(roads).toContain(undefined);
});

test('a level that has failed to load is loaded again by a second press', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'TU_VUNG', level: 3 });
  await page.goto('/');
  await isSelected(page, 3);
  await server.answer(`${LEVELS}/2`, { httpStatus: 500, body: {}, times: 1 });
  await level(page, 2).click();
  await expect(page.getByRole('button', { name: 'Tải lại' })).toBeVisible();
  await level(page, 2).click();
  await expect(page.getByRole('button', { name: 'Học lại' }).first()).toBeVisible();
});

test('after a lesson, the row shows the level that the learner has reached', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'TU_VUNG', level: 1 });
  await page.goto('/');
  await start(page).click();
  await page.getByRole('button', { name: 'Dừng học' }).click();
  await server.standAt({ token, road: 'TU_VUNG', level: 2 });
  await page.getByRole('button', { name: 'Tạm dừng' }).click();
  await isSelected(page, 2);
  await placeAtRest(level(page, 2));
  await expect(level(page, 2)).toBeInViewport({ ratio: 1 });
});

for (const { areAllInSight, ...viewport } of [
  { width: 375, height: 812, areAllInSight: true },
  { width: 320, height: 568, areAllInSight: false },
]) {
  test.describe(`after a lesson, on a screen ${viewport.width} wide`, () => {
    test.use({ viewport });

    test("no part of the level's card is covered or cut off", async ({ page, server, signIn }) => {
      const { token } = await signIn();
      await server.standAt({ token, road: 'TU_VUNG', level: 3, missions: { 301: 5, 302: 5 } });
      await changeReply(page, /\/learnfeed\/level\?/, () => ({
        number_practice_word_and_phrase: 4,
      }));
      await page.goto('/');

      const main = await placeAtRest(page.getByRole('button', { name: 'Tiếp tục' }));
      const review = await placeAtRest(page.getByRole('button', { name: /^Ôn tập siêu tốc/ }));
      expect(review.y + review.height).toBeLessThan(main.y + 1);

      // If the next mission is out of sight, the list scrolls to it, and must not cut any mission in half.
      await expect(page.getByText('0/1')).toBeInViewport({ ratio: 0.9 });
      const title = page.getByText('Ôn từ', { exact: true });
      await placeAtRest(title);
      for (const part of [title, page.getByText('5/5').last()]) {
        if (areAllInSight) await expect(part).toBeInViewport({ ratio: 0.9 });
        else await expect(part).not.toBeInViewport({ ratio: 0.2 });
      }
    });
  });
}

test('an error is shown if the learner can’t switch to another road', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'TU_VUNG', level: 3 });
  await page.goto('/');
  await isSelected(page, 3);
  await server.answer('PUT /learnfeed/branch', { body: { status: 500, message: 'Chưa đổi được' } });
  await page.getByRole('button', { name: 'LỘ TRÌNH NỀN TẢNG' }).click();
  await expect(page.getByText('Chưa đổi được')).toBeVisible();
});
