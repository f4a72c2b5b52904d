/*
 * Drives the end of a stage in a real browser against a scripted server. Each test signs in,
 * places the learner at a level with the token from that sign-in, sets the replies, and only then
 * presses the buttons that request them. The first three tests concern the stage's review and its
 * rating: sending it, failing to send it, and looking back without sending it. They finish by
 * checking which rating requests the server received. The last test leaves the review aside and
 * checks a certificate with reduced motion.
 */
import type { Page } from '@playwright/test';

import { button, expect, learnTab, placeAtRest, test } from '../test';

test.use({ pageClock: 'fast' });

const RATING = '/stage-rating';

/** The last level of the first stage, where only the review is left to do. */
const AT_THE_END = {
  road: 'TU_VUNG',
  level: 6,
  missions: { 601: 5, 602: 5, 603: 1, 605: 1 },
} as const;
/**
 * The one mission id of this level that is absent from `AT_THE_END.missions`. The rating request
 * must carry it as `level_mission_user_id`.
 */
const REVIEW = 604;

const sound = (phone_ipa: string, score: number) => ({ phone_ipa, score, better_percent: 3 });

/**
 * Each block of the summary becomes something the first test looks for. Stage 1 gives "+ 10" (1 *
 * 10), stage 6 gives "CHẶNG 6", the last of the ten good sounds gives "/k/", and the sound to
 * improve gives "/θ/". There are enough stages and sounds that the last ones have to be swiped
 * into view.
 */
const review = {
  stage_name: 'Gần gũi quanh ta',
  stage_summary_data: [
    {
      type: 'vocab_reward',
      data: [1, 2, 3, 4, 5, 6].map((id) => ({
        stage_id: id,
        stage_order: id,
        vocab_quantity: id * 10,
      })),
    },
    {
      type: 'ipa_reward',
      data: { score: 82, ipa_reward_data: [...'abdefghijk'].map((sign) => sound(sign, 90)) },
    },
    { type: 'ipa_improve', data: [sound('θ', 41)] },
    { type: 'stage_completion_time', data: { completion_time: 12 } },
  ],
};

/** Swipes across the middle of the page with a finger. */
async function swipe(page: Page, { x = 0, y = 0 }) {
  // Touch events are sent through the DevTools protocol, which ties this helper to Chromium.
  const browser = await page.context().newCDPSession(page);
  // `part` runs from 0 to 1 along the path, whose middle is at (187, 500). With x = -220 the
  // finger starts at 187 + 110 = 297 and ends at 187 - 110 = 77, so a negative x moves it to the
  // left and a negative y moves it up.
  const touch = (type: 'touchStart' | 'touchMove', part: number) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: 187 + x * (part - 0.5), y: 500 + y * (part - 0.5) }],
    });
  await touch('touchStart', 0);
  // Each move is awaited, so the points arrive in order and the page sees a drag through five
  // positions instead of one jump.
  for (const part of [0.1, 0.25, 0.5, 0.75, 1]) await touch('touchMove', part);
  // The finger stops before it is lifted, so that the page isn't flung further.
  await page.waitForTimeout(200);
  // The protocol requires an empty list of points when the touch ends.
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

/**
 * Both steps are needed, because a text can already be 90% in view while its page is still
 * sliding. A swipe that began then could act on the wrong page.
 */
async function expectAtRest(page: Page, text: string) {
  await expect(page.getByText(text)).toBeInViewport({ ratio: 0.9 });
  await placeAtRest(page.getByText(text));
}

test('a learner sees the summary of a stage, rates it, and begins the next one', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, ...AT_THE_END });
  // The lasting reply is set first and the single refusal after it, and the refusal is used first.
  // So the first press of "Tiếp tục" ends in the alert, and the second one gets `review`.
  await server.answerWith('/review-stage', review);
  // A refusal without a message. The app must not show its status or `success` as the reason.
  await server.answer('/review-stage', { body: { status: 201, success: true }, times: 1 });
  await page.goto('/');
  await button(page, 'Tiếp tục').click();
  await expect(page.getByRole('alert').filter({ hasText: 'Đã có lỗi xảy ra' })).toBeVisible();
  await button(page, 'Tiếp tục').click();

  // Swipes scroll the chart and the list inside their pages, but must also turn the pages.
  await expect(page.getByText('Kho từ của bạn đã đạt')).toBeVisible();
  await expect(page.getByText('+ 10')).toBeVisible();
  await placeAtRest(page.getByText('+ 10'));
  // This swipe has to move the chart along to its last stage. The next one, from the same page,
  // has to turn to the list of sounds.
  await swipe(page, { x: -220 });
  await expectAtRest(page, 'CHẶNG 6');
  await swipe(page, { x: -300 });
  await expectAtRest(page, 'Phiên âm phát âm tốt:');
  await swipe(page, { y: -200 });
  await expectAtRest(page, '/k/');
  await swipe(page, { x: -300 });
  await expectAtRest(page, '/θ/');
  // The button to continue must stay hidden until the last page of the summary is reached, so it
  // is checked on the page before that one and again after the next swipe.
  await expect(button(page, 'Tiếp tục')).toBeHidden();
  await swipe(page, { x: -300 });
  await expectAtRest(page, 'Thật tuyệt vời!');
  await expect(button(page, 'Tiếp tục')).toBeVisible();

  // The rating needs the id of its mission, so it waits until the missions have loaded. A double press sends
  // it only once.
  await server.answer('/learnfeed/level/6', { delay: 1500, times: 1 });
  await button(page, 'Tiếp tục').click();
  await page.getByRole('radio', { name: '4 sao' }).click();
  await expect(page.getByText('Hài lòng')).toBeVisible();
  await button(page, 'Tiếp Tục').dblclick();
  await expect(page.getByText(/Đang đánh giá lượng/)).toBeVisible();
  const ratings = await server.received(RATING);
  // Comparing the whole array also proves that the second press of the double click sent nothing.
  // A learner who writes no comment sends an empty `description`, not a missing one.
  expect(ratings.map(({ body }) => body)).toEqual([
    expect.objectContaining({ star: 4, level_mission_user_id: REVIEW, description: '' }),
  ]);

  await button(page, 'Bắt đầu').click();
  // Nothing calls `standAt` again, so level 7 can only be selected here because finishing the
  // review moved the learner on.
  await expect(page.getByRole('tab', { name: /^LEVEL 7/, selected: true })).toBeVisible();
});

test('a rating that fails keeps its stars and its comment', async ({ page, server, signIn }) => {
  const { token } = await signIn();
  await server.standAt({ token, ...AT_THE_END });
  const stage_summary_video = '/media/good-morning.mp4';
  await server.answerWith('/review-stage', { stage_summary_video });
  await page.goto('/');
  await button(page, 'Tiếp tục').click();

  // The review has no pages here, so the button to continue appears at once.
  await expect(page.getByRole('heading', { name: 'Khởi Động' })).toBeVisible();
  // Set only after the summary is visible, because the failure is meant for the request that
  // follows the next press. It is used up once, so "Thử lại" then gets the level's missions.
  await server.answer('/learnfeed/level/6', { httpStatus: 500, body: {}, times: 1 });
  await button(page, 'Tiếp tục').click();
  await button(page, 'Thử lại').click();

  const star = (count: number) => page.getByRole('radio', { name: `${count} sao` });
  // A rating can't be sent before a star is chosen.
  await expect(button(page, 'Tiếp Tục')).toBeDisabled();
  // Dragging from the fifth star back to the first must leave the first one chosen. Both places
  // are read before the mouse goes down, so that nothing has to be looked up during the drag.
  const [first, last] = [await placeAtRest(star(1)), await placeAtRest(star(5))];
  await page.mouse.move(last.x + 10, last.y + 10);
  await page.mouse.down();
  // The steps make the mouse pass over the stars in between, as a real drag does.
  await page.mouse.move(first.x + 10, first.y + 10, { steps: 8 });
  await page.mouse.up();
  await expect(page.getByText('Rất không phù hợp')).toBeVisible();
  await star(1).focus();
  // The stars must also work as a radio group with the keyboard: one press of the right arrow goes
  // from star 1 to star 2, which is the value expected in the requests below.
  await page.keyboard.press('ArrowRight');
  await expect(star(2)).toBeChecked();
  const comment = page.getByRole('textbox');
  // One character more than the limit: of 201 characters, 200 are kept.
  await comment.fill('x'.repeat(201));
  await expect(comment).toHaveValue('x'.repeat(200));
  await comment.fill('Hơi nhanh');

  await server.answer(RATING, { httpStatus: 500, body: {}, times: 1 });
  await button(page, 'Tiếp Tục').click();
  await button(page, 'Thử lại').click();
  await expect(button(page, 'Đóng')).toBeVisible();
  const ratings = await server.received(RATING);
  const rating = expect.objectContaining({ star: 2, description: 'Hơi nhanh' });
  // The first entry is the request that failed and the second is the retry. They must be equal,
  // which shows that neither the stars nor the comment were lost in between.
  expect(ratings.map(({ body }) => body)).toEqual([rating, rating]);
});

test('a learner looks back at a rated stage, and returns to the road without rating it again', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  // At level 7 the review of level 6 is already done, so its button offers to repeat it.
  await server.standAt({ token, road: 'TU_VUNG', level: 7 });
  await server.answerWith('/review-stage', {});
  await page.goto('/');
  await button(page, 'Một ngày của bạn').click();
  await button(page, 'Chặng 1: Gần gũi quanh ta').click();
  await page.getByRole('tab', { name: /^LEVEL 6/ }).click();
  const lookBack = button(page, 'Học lại: Đánh giá chặng');
  const summary = page.getByRole('heading', { name: 'Khởi Động' });

  // The learner can leave by the button or by going back in the browser. The entries are functions
  // because each way may only be taken once the summary is open again.
  for (const leave of [() => button(page, 'Tiếp tục').click(), () => page.goBack()]) {
    await lookBack.click();
    await expect(summary).toBeVisible();
    await leave();
    await expect(summary).toBeHidden();
    await expect(lookBack).toBeVisible();
  }
  // Checked after both rounds, so neither way of leaving may have sent a rating.
  expect(await server.received(RATING)).toEqual([]);
});

test.describe('with reduced motion', () => {
  test.use({ contextOptions: { reducedMotion: 'reduce' } });

  test('the certificate still appears block by block', async ({ page, server, signIn }) => {
    const { token } = await signIn();
    await server.standAt({ token, road: 'TU_VUNG', level: 18 });
    await server.answerWith('/learnfeed/certificate', {});
    await page.goto('/');
    await button(page, 'Xem chi tiết').click();
    await expect(page.getByRole('heading', { name: 'Congratulations!' })).toBeVisible();
    // The heading is visible while this button isn't yet. That gap is what proves that the blocks
    // come one after another and not all at once.
    await expect(button(page, 'Hoàn thành')).toBeHidden();
    await expect(page.getByText('Thành tích của bạn')).toBeVisible();
    await button(page, 'Hoàn thành').click();
    await expect(learnTab(page)).toBeVisible();
  });
});
