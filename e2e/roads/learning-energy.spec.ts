import type { Page } from '@playwright/test';

import { button, expect, holdBack, placeAtRest, test } from '../test';

const SWITCH = 'PUT /learning_energy/switch_plan';

const plan = (learning_mode: string, quantity_title: string, is_current = false) => ({
  learning_mode,
  quantity_title,
  is_current,
  tasks: Array.from({ length: 8 }, (_, index) => ({ title: `Việc ${index + 1}` })),
  lesson_data: { lesson_id: 101, has_outline: true },
});

test.use({ hasTouch: true });

test.beforeEach(async ({ page, server, signIn }) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP' });
  await server.answerWith('/campaign/1', {
    id: 8,
    type: 'ROUTE',
    is_open: true,
    title: 'Hôm nay bạn khoẻ không?',
    router_button_tab: 'STUDY_PLAN_SCREEN',
  });
  await server.answerWith('/learning_energy/plans', {
    greeting: 'Chọn nhé!',
    plans: [
      plan('LOW_ENERGY', 'Một bài'),
      plan('MEDIUM_ENERGY', 'Hai bài', true),
      plan('HIGH_ENERGY', 'Ba bài'),
    ],
  });
  await page.goto('/');
  await button(page, 'Xem ngay').click();
});

/** The text of a plan's card. All of it is visible only while the card is in the middle of the screen. */
const card = (page: Page, name: string) => page.getByText(name, { exact: true });

async function drag(page: Page, way: number) {
  await page.mouse.move(190, 400);
  await page.mouse.down();
  await page.mouse.move(190 + way, 400, { steps: 8 });
  await page.mouse.up();
}

/** Swipes with a finger, which the browser can take for scrolling, unlike a drag with the mouse. */
async function swipe(page: Page, x: number, y: number) {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share = 0) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: 190 + x * share, y: 400 + y * share }],
    });
  await touch('touchStart');
  for (let step = 1; step <= 8; step++) await touch('touchMove', step / 8);
  await touch('touchEnd');
}

test('the learner turns a carousel of plans with the mouse, a finger or the arrows, and after the last plan comes the first', async ({
  page,
}) => {
  // Waits until the screen takes presses.
  await card(page, 'Hai bài').click({ trial: true });
  await drag(page, -150);
  await expect(card(page, 'Ba bài')).toBeInViewport({ ratio: 1 });
  await placeAtRest(card(page, 'Ba bài'));
  await swipe(page, -150, 0);
  await expect(card(page, 'Một bài')).toBeInViewport({ ratio: 1 });
  await placeAtRest(card(page, 'Một bài'));
  await button(page, 'Kế hoạch trước').click();
  await expect(card(page, 'Ba bài')).toBeInViewport({ ratio: 1 });
  await button(page, 'Kế hoạch sau').click();
  await placeAtRest(card(page, 'Một bài'));

  // An upward swipe scrolls the card's content.
  await swipe(page, 0, -300);
  await expect(card(page, 'Một bài')).not.toBeInViewport();
});

test('starting a plan from a card that is only partly in view makes it the current plan', async ({
  page,
  server,
}) => {
  await page.getByTestId('__CAROUSEL_ITEM_2__').click({ position: { x: 30, y: 340 } });
  await expect(button(page, 'Học cơ bản')).toBeVisible();
  const told = (await server.received(SWITCH)).map(({ body }) => body);
  expect(told).toMatchObject([{ learning_mode: 'HIGH_ENERGY' }]);

  // The learner comes back from the lesson.
  await page.goBack();
  await expect(page.getByText('Chọn nhé!')).toBeVisible();
  await button(page, 'Đóng').click();
  await expect(page.getByRole('tab', { name: 'Learn' })).toBeVisible();
});

test('the card that the learner has turned to stays in the middle when the plans load late', async ({
  page,
}) => {
  await page.getByTestId('__CAROUSEL_ITEM_1__').getByRole('button').click();
  await expect(button(page, 'Học cơ bản')).toBeVisible();
  const address = /learning_energy\/plans/;
  const release = await holdBack(page, address);
  await page.goBack();
  await button(page, 'Kế hoạch sau').click();
  await placeAtRest(card(page, 'Ba bài'));
  const answer = page.waitForResponse(address);
  release();
  await answer;
  await page.waitForTimeout(1000);
  await expect(card(page, 'Ba bài')).toBeInViewport({ ratio: 1 });
});
