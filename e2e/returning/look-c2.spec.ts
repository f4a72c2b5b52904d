/*
 * Plays a lesson to its end, walks through the screens that follow and saves pictures of them
 * under `/tmp/c2real`. The `finish` fixture changes one field of the level reply, opens a lesson
 * of one step and ends it. The test then picks a goal, swipes three times, returns home, and ends
 * another lesson to reach the mood screens. It compares no values: a screen that doesn't come
 * shows up as a button that can't be pressed.
 */
import type { Page } from '@playwright/test';

import type { ReturnGoal, RetentionEmotion } from '../../src/features/course/retention/records';
import { expect, nextQuestion, plainStep, test as base } from '../study';
import { button, learnTab, placeAtRest, type ServerDesk } from '../test';

const SWIPES = ['một', 'hai', 'ba'].map((time) => ({
  pending: `Vuốt lần ${time}`,
  complete: `Xong lần ${time}`,
}));
const GOAL: ReturnGoal = {
  title: 'Đều đặn là <b>bí quyết</b> để nói giỏi',
  repeating_title: 'Vuốt <b>3 lần</b> để khắc ghi mục tiêu nhé',
  question: 'Mục tiêu của bạn',
  target_prefix: 'Mình sẽ học',
  target: [3, 5].map((days) => ({
    text: `${days} ngày một tuần`,
    submit_text: `${days}_days`,
    sliding_description: SWIPES,
  })),
  tracking_data: { id: 7 },
};

const MOOD: RetentionEmotion = {
  description: 'Giờ bạn thấy thế nào?',
  emotions: [
    { type: 'POSITIVE_HIGH_ENERGY', description: 'Hào hứng', response: 'Tuyệt quá!' },
    {
      type: 'NEGATIVE_HIGH_ENERGY',
      description: 'Bực bội',
      response: 'Chuyện gì làm bạn bực thế?',
      reasons: ['Bài học hơi khó', 'Xung quanh ồn quá'],
      popup: { text: 'Mai mình cùng gỡ nhé!' },
    },
    { type: 'POSITIVE_LOW_ENERGY', description: 'Thư thái', response: 'Thích ghê!' },
    { type: 'NEGATIVE_LOW_ENERGY', description: 'Mệt mỏi', response: 'Bạn vất vả rồi.' },
  ],
};

/** Ends a lesson whose summary has these records. */
const test = base.extend<{ finish: (screens: Record<string, object>) => Promise<void> }>({
  finish: async ({ page, server, study }, provide) => {
    await provide(async (screens) => {
      // The pattern demands a question mark after `level`, so paths below it aren't caught. The
      // route has to be set before the lesson opens, or the first reply would pass unchanged.
      await page.route(/\/learnfeed\/level\?/, async (route) => {
        const reply = await (await route.fetch()).json();
        // Replaces a single field and passes the rest of the fetched reply on as it was.
        await route.fulfill({
          json: { ...reply, data: { ...reply.data, retention_ab_type: 'B' } },
        });
      });
      await study.open([plainStep], { isSignedIn: true });
      await nextQuestion(page).click();
    });
  },
});

const answers = async (server: ServerDesk, path: string) =>
  (await server.received(path)).map(({ body }) => body as object);

/** Takes the knob along by the mouse, so many points beyond the track's end. */
async function swipe(page: Page, beyond: number) {
  const knob = await page.getByRole('slider').boundingBox();
  const x = knob!.x + knob!.width / 2;
  const y = knob!.y + knob!.height / 2;
  // Measures the track in knob widths, so the distance grows with the layout: a knob 60 points
  // wide travels 219.
  const way = 3.65 * knob!.width;
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Moves in two stretches of four steps each, so the page sees a drag and not one jump.
  await page.mouse.move(x + way / 2, y, { steps: 4 });
  await page.mouse.move(x + way + beyond, y, { steps: 4 });
  await page.mouse.up();
}


import { setClock } from '../fast-clock';
const shot = (page: Page, name: string) => page.screenshot({ path: `/tmp/c2real/${name}.png` });
test('real', async ({ page, finish, server }) => {
  await finish({});
  // Waits for each button before the picture, so `r0` and `r1` show screens that have loaded.
  for (const [i, b] of ['Tiếp tục', 'Tiếp tục học'].entries()) { await button(page, b).waitFor(); await shot(page, 'r' + i); await button(page, b).click(); }
  await button(page, '5 ngày một tuần').click();
  // A fixed pause comes before each swipe, because `swipe` measures the knob once and would miss
  // it if it were still moving.
  for (let n = 0; n < 3; n++) { await page.waitForTimeout(1500); await swipe(page, 5); }
  await button(page, 'Để sau').click();
  await page.waitForTimeout(3000); await shot(page, 'home');
  await button(page, 'Bắt đầu học').click(); await nextQuestion(page).click();
  await button(page, 'Tiếp tục').click(); await page.waitForTimeout(1500); await shot(page, 'mood');
  await button(page, 'Mệt mỏi').click(); await page.waitForTimeout(1500); await shot(page, 'mood2');
  await button(page, 'Mình thiếu ngủ').click(); await page.waitForTimeout(3000); await shot(page, 'mood3');
});
