import type { Page } from '@playwright/test';

import type { LessonOutline } from '../../src/features/study/study-outline/records';
import { expect, keepLastStep, LESSON, nextQuestion, plainStep, test } from '../study';
import { button, learnTab, placeAtRest, type ServerDesk } from '../test';

const OUTLINE = '/communicate/lesson_outline';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

/** Opens the outline of the next lesson on the road, and returns the server's reply. */
async function openOutline(page: Page) {
  const reply = page.waitForResponse((response) => response.url().includes(OUTLINE));
  await button(page, 'Bắt đầu học').click();
  await placeAtRest(button(page, 'Học cơ bản'));
  return (await (await reply).json()).data as Required<LessonOutline>;
}

/** Makes each part of the lesson consist of one plain step. */
const shorten = (server: ServerDesk, { lesson_id }: LessonOutline) =>
  server.answerWith(LESSON, {
    lesson_id,
    lesson_turn_play: 7,
    lesson_details: [{ ...plainStep, lesson_detail_id: 1 }],
  });

test('a learner swipes to the extended part, which is played alone and earns no points', async ({
  page,
  server,
  study,
}) => {
  await study.openRoad({ isSignedIn: true });
  const outline = await openOutline(page);
  await shorten(server, outline);

  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', x: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y: 330 }] });
  await expect(async () => {
    await touch('touchStart', 340);
    for (let x = 320; x > 20; x -= 30) await touch('touchMove', x);
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    await expect(button(page, 'Học mở rộng')).toBeVisible({ timeout: 2000 });
  }).toPass();

  await button(page, 'Học mở rộng').dblclick();
  await expect(nextQuestion(page)).toBeVisible();
  const { lesson_id, lesson_details } = outline;
  expect(await server.received('/communicate/update_current_learn_lesson')).toHaveLength(1);
  expect(await study.saves()).toMatchObject([
    { lesson_id, lesson_detail_id: lesson_details[1]?.lesson_detail_id },
  ]);
  expect(await server.received(LESSON)).toMatchObject([{ query: { learn_type: 'EXTEND' } }]);

  await nextQuestion(page).click();
  await expect(page.getByText('Các cụm bạn đã học xong')).toBeVisible();
});

test.describe('in a desktop browser', () => {
  test.use({ isMobile: false, hasTouch: false, viewport: { width: 1280, height: 900 } });

  test("dragging from one part to the other moves the tabs' marker along, and presses no sentence", async ({
    page,
    study,
  }) => {
    await study.openRoad();
    await openOutline(page);
    const marker = page.getByTestId('part-marker');
    const start = await placeAtRest(marker);
    const sentence = page.getByRole('button', { expanded: false }).first();
    const { x, y, width } = await placeAtRest(sentence);

    await page.mouse.move(x + width - 10, y + 20);
    await page.mouse.down();
    await page.mouse.move(x + width / 2, y + 20, { steps: 8 });
    const way = (await placeAtRest(marker)).x - start.x;
    expect(way).toBeGreaterThan(start.width * 0.25);
    expect(way).toBeLessThan(start.width * 0.75);
    await page.mouse.move(x - 20, y + 20, { steps: 8 });
    await page.mouse.up();

    await expect(tab(page, 'Mở rộng')).toHaveAttribute('aria-selected', 'true');
    expect((await placeAtRest(marker)).x).toBeCloseTo(start.x + start.width, -1);
    await tab(page, 'Cơ bản').click();
    await expect(button(page, 'Học cơ bản')).toBeVisible();
    await expect(page.getByRole('button', { expanded: true })).toHaveCount(0);
  });
});

const WAYS_OUT = {
  'its arrow': (page: Page) => button(page, 'Quay lại').click(),
  'the Back button': (page: Page) => page.goBack(),
};

for (const [way, leave] of Object.entries(WAYS_OUT)) {
  test(`a learner leaves the summary with ${way}, and the road shows the lesson as done`, async ({
    page,
    study,
  }) => {
    await keepLastStep(page);
    await study.openRoad();
    await openOutline(page);
    await button(page, 'Học cơ bản').click();
    await nextQuestion(page).click();

    await expect(page.getByText(/^Còn \d+ bài bạn sẽ tới$/)).toBeVisible();
    await expect(page.getByRole('img', { name: 'Đã học', exact: true })).toHaveCount(1);
    await placeAtRest(button(page, 'Học cụm mở rộng'));
    await leave(page);
    await expect(learnTab(page)).toBeVisible();
    await expect(page.getByRole('img', { name: 'Đã học xong' })).toHaveCount(1);
  });
}
