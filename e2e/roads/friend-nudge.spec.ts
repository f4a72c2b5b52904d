/*
 * Follows a friend's invitation to a lesson from its first appearance to the scores at the end.
 * The invitation is added to the road's reply by the test, while the answers to it go to the
 * server. The tests cover closing and accepting it, holding it back while another tab is open, and
 * playing the suggested lesson.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '../study';
import { button, changeReply, holdBack, learnTab } from '../test';
import { playLesson } from '../whole-study';

const popup = {
  type: 'NUDGE_PARTNER_SUGGEST_LESSON',
  access_type: 'USER',
  data: {
    lesson: { lesson_id: 101, lesson_name: 'Nice to meet you', has_outline: true },
    detail: {
      title: 'Trang đang dẫn trước!',
      user: { username: 'Minh Anh', score: 45 },
      partner: { username: 'Trang', score: 80 },
    },
  },
};

/**
 * The invitation is added just to loads that say the app has been opened. Loads caused by a press
 * on the tab therefore come without it, and a page reload brings it back.
 */
const meetFriend = (page: Page) =>
  changeReply(page, /\/communicate\/topics\?.*is_open_app=true/, () => ({ popups: [popup] }));

test("a friend's invitation to a lesson can be closed, and accepted at the next start", async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP' });
  await meetFriend(page);

  await page.goto('/');
  // A press beside the card closes it.
  await button(page, 'Đóng')
    .first()
    .click({ position: { x: 5, y: 400 } });
  await expect(page.getByText('Trang đang dẫn trước!')).toBeHidden();
  await expect(learnTab(page)).toBeVisible();

  await page.reload();
  await button(page, 'Vào học ngay').click();
  await expect(button(page, 'Học cơ bản')).toBeVisible();
  // Closing the invitation and then accepting it must lead to one request in total.
  expect(await server.received('PUT /communicate/nudge_action')).toHaveLength(1);
});

test('the invitation waits for a learner who is on another tab', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP' });
  await meetFriend(page);
  // Keeps the reply back until the learner has moved to the Profile tab, so that the invitation
  // arrives while the road is out of sight.
  const release = await holdBack(page, /\/communicate\/topics\?/);
  await page.goto('/');
  await page.getByRole('tab', { name: 'Profile' }).click();
  // The wait is set up before the release, so the reply can't slip past it.
  const road = page.waitForResponse(/\/communicate\/topics\?/);
  release();
  await road;
  const invitation = button(page, 'Vào học ngay');
  // Leaves a second for the invitation to open in the wrong place, because a check for something
  // hidden would pass immediately.
  await page.waitForTimeout(1000);
  await expect(invitation).toBeHidden();

  // This press loads the road again. The new reply contains no invitation, but the one from the first reply
  // must open now.
  await page.getByRole('tab', { name: 'Learn' }).click();
  await expect(invitation).toBeVisible();
});

test.describe('a lesson that a friend has suggested', () => {
  test.use({ permissions: ['microphone'] });
  test.describe.configure({ timeout: 300_000 });

  // The whole lesson is played, hence the long timeout and the microphone. The pattern for the
  // scores accepts 1% to 99%, so the friend's 80% fits and an empty score of 0% doesn't.
  test('ends with the scores of the learner and the friend, who can then be sent a reminder', async ({
    page,
    server,
    signIn,
  }) => {
    const { token } = await signIn();
    await server.standAt({ token, road: 'GIAO_TIEP' });
    await meetFriend(page);
    await page.goto('/');
    await button(page, 'Vào học ngay').click();
    await playLesson(page, server, button(page, 'Học cơ bản'));

    // The learner's score and the friend's. Neither is 0%.
    await expect(page.getByText(/^[1-9]\d?%$/)).toHaveCount(2);
    await button(page, 'Nhắc bạn').click();
    await expect(page.getByText('Lời nhắc của bạn đã được gửi đi 🥰')).toBeVisible();
    await button(page, 'Tiếp tục').click();
    await expect(page.getByText(/^Còn \d bài bạn sẽ tới/)).toBeVisible();
  });
});
