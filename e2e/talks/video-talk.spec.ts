/*
 * Follows a newcomer through the filmed talk with Emma: speaking every answer, leaving without a
 * microphone, and retrying when the talk fails to open. `openTalk` prepares the device on the
 * server and then starts the app, so a test that needs failing requests at the start sets them
 * before calling it. The film runs on the page's fast clock, but its parts still take time to
 * play, hence the long timeouts.
 */
import type { Page } from '@playwright/test';

import { button, expect, learnTab, test as base } from '../test';

const TURN = '/communicate/conversation_response_speech';

/** The timeout for what appears only after a part of the film has played. */
const FILM = { timeout: 30_000 };

/**
 * `openTalk` opens the app for a newcomer who has answered the first questions. The talk then opens on its
 * own.
 */
const test = base.extend<{ openTalk: () => Promise<void> }>({
  pageClock: 'fast',

  openTalk: async ({ page, server, deviceId }, provide) => {
    await provide(async () => {
      await server.onboard('spoken');
      // The answers are stored under the page's own device id before the app loads. The list may
      // be empty; the app then goes to the talk instead of the first questions.
      await page.request.post('/kivo/api/v2/kivo-open/onboarding', {
        data: { device_id: deviceId, onboarding_answers: [] },
      });
      await page.goto('/');
      await button(page, 'Bắt đầu ngay').click();
    });
  },
});

const line = (page: Page, text: string) => page.getByText(text, { exact: true });

test.describe('with a microphone', () => {
  test.use({ permissions: ['microphone'] });
  test.describe.configure({ timeout: 120_000 });

  test('a newcomer talks with Emma, and continues with the first lesson', async ({
    page,
    server,
    openTalk,
  }) => {
    await openTalk();
    // The first take uses up both failures, because the app sends it a second time by itself. Only
    // then is the answer lost and the question asked again.
    await server.answer(TURN, { times: 2, httpStatus: 500, body: { message: 'Máy chủ đang bận' } });
    for (const question of [
      "What's your name?",
      // The first answer is lost, so the question stays.
      "What's your name?",
      'How are you today?',
      'Do you like coffee or tea?',
    ]) {
      await expect(line(page, question)).toBeVisible(FILM);
      await button(page, 'Ghi âm').click();
      // While the learner records, the way back must not be offered.
      await expect(button(page, 'Quay lại')).toBeHidden();
      // A press right after another one counts as a double tap, and is ignored.
      await page.waitForTimeout(500);
      await button(page, 'Dừng ghi âm').click();
      await expect(button(page, 'Dừng ghi âm')).toBeHidden();
    }
    await expect(page.getByRole('heading', { name: /đang chờ bạn/ })).toBeVisible(FILM);
    await expect(page.getByTestId('study-step')).toBeVisible();

    const turns = (await server.received(TURN)).map(({ body }) => body);
    // Four takes make five requests: two for the lost first answer, and one for each of the other
    // three.
    expect(turns).toHaveLength(5);
    for (const turn of turns) {
      // The response time must be text with exactly one decimal, such as '1.4'; a plain number
      // would not match.
      expect(turn).toMatchObject({
        conversation_id: 1,
        lesson_detail_id: 1,
        response_time: expect.stringMatching(/^\d+\.\d$/),
      });
    }
  });
});

test.describe('without a microphone', () => {
  test.use({ permissions: [] });

  test('the learner can leave the talk', async ({ page, openTalk }) => {
    await openTalk();
    // With no permission granted, pressing record leads to a prompt. Refusing it must open the way
    // back.
    await button(page, 'Ghi âm').click();
    await button(page, 'Không').click();
    await button(page, 'Quay lại').click();
    await expect(learnTab(page)).toBeVisible();
  });
});

test('a talk that does not open can be tried again, or left', async ({
  page,
  server,
  openTalk,
}) => {
  // Two requests fail but one press on the retry button is enough, so the app has already tried
  // twice before it shows that button.
  await server.answer('/communicate/init_conversation', { times: 2, httpStatus: 500, body: {} });
  await openTalk();
  await button(page, 'Thử lại').click();
  await button(page, 'Dừng video').click();
  await button(page, 'Quay lại').click();
  await expect(learnTab(page)).toBeVisible();
});
