/*
 * Plays spoken talks from opening to result in a browser: as the last step of a road, as a mission
 * of the vocabulary road, and from the Quibo tab. The helpers bring the page to a talk and speak
 * one turn, while `server` decides where the learner stands and how turns are answered. The first
 * group of tests is granted the microphone. The two tests after it do without that grant, so they
 * end the talk or refuse the prompt instead of speaking.
 */
import type { Page } from '@playwright/test';

import { setClock } from '../fast-clock';
import { listen } from '../open-lines';
import { expect, test } from '../study';
import { button, learnTab, type ServerDesk } from '../test';
import { watchToasts } from '../toasts';

const TURN = '/ai_conversation/chat_audio';

const record = (page: Page) => button(page, 'Ghi âm');

/**
 * The record button must be enabled first, because a turn can't begin earlier. The clock runs at
 * normal speed only during the take. `delay` holds the stop button down for two seconds before its
 * release completes the click, which gives the take a real length. Every turn leaves the clock
 * fast again for what follows.
 */
async function say(page: Page) {
  await expect(record(page)).toBeEnabled({ timeout: 20_000 });
  await setClock(page, 'real');
  await record(page).click();
  await button(page, 'Dừng ghi âm').click({ delay: 2000 });
  await setClock(page, 'fast');
}

async function openTopic(page: Page, name: RegExp) {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await button(page, name).click();
  await button(page, 'Bắt đầu').click();
}

/** Opens the vocabulary road at a talk, which is the last mission of level 8. */
async function openMission(page: Page, server: ServerDesk, token: string) {
  // 807 is the only entry at 0. Finishing the talk from this position is enough to reach level 9,
  // which both callers check at their end.
  const missions = { 801: 5, 802: 5, 803: 3, 804: 3, 805: 2, 806: 1, 807: 0 };
  await server.standAt({ token, road: 'TU_VUNG', level: 8, missions });
  await page.goto('/');
  await button(page, 'Tiếp tục').click();
  await button(page, 'Bắt đầu').click();
}

test.describe('with a microphone', () => {
  test.use({ permissions: ['microphone'] });

  test('a learner finishes a talk on the road, after translating what they want to say', async ({
    page,
    study,
  }) => {
    // Four lessons are given at the start and the talk adds one, which makes the 05/05 at the end.
    await study.openRoad({ isSignedIn: true, lessons: [101, 102, 103, 104] });
    await button(page, 'Học tiếp').click();
    await button(page, 'Bắt đầu').click();
    // Two tooltips have to be tapped away first.
    await expect(async () => {
      // `toPass` repeats the tap and the check until the record button is enabled. The short
      // timeout makes a failed attempt end soon, so the next tap follows quickly.
      await page.touchscreen.tap(180, 200);
      await expect(record(page)).toBeEnabled({ timeout: 500 });
    }).toPass();

    await button(page, 'Dịch').last().click();
    await page.getByLabel('Nhập câu tiếng Việt').fill('Mình đến từ Việt Nam. Mình sống ở Hà Nội.');
    await button(page, 'DỊCH').click();
    await expect(page.getByText("I'm from Vietnam. I live in Hanoi.")).toBeVisible();
    await say(page);
    // The translation serves one turn only: its listen button has to be gone after the learner has
    // spoken.
    await expect(button(page, 'Nghe câu tiếng Anh')).toBeHidden();
    await say(page);
    await say(page);
    await button(page, 'Xem kết quả').click({ timeout: 20_000 });
    await button(page, 'Tiếp tục').click();
    // Even when this button is pressed twice in a row, the survey offer must still be there
    // afterwards.
    await button(page, 'Về màn chính').dblclick();
    // The app first offers a survey.
    await expect(button(page, 'Làm ngay')).toBeVisible();
    await button(page, 'Đóng').click();

    await expect(learnTab(page)).toBeVisible();
    await expect(page.getByText('05/05')).toBeVisible();
  });

  test('a learner finishes a talk that is a mission of the vocabulary road', async ({
    page,
    server,
    signIn,
  }) => {
    const { token } = await signIn();
    await openMission(page, server, token);
    const result = button(page, 'Xem kết quả');
    for (let turn = 0; turn < 3; turn += 1) await say(page);
    await result.click({ timeout: 20_000 });
    await button(page, 'Tiếp tục').click();
    await button(page, 'Về màn chính').click();
    await expect(learnTab(page)).toBeVisible();
    await expect(page.getByText('LEVEL 9', { exact: true })).toBeVisible();
  });

  test('a talk that is covered or left neither speaks nor listens', async ({ page, signIn }) => {
    // `openLines` returns what sounds or listens at that moment. The open microphone appears as
    // 'audio', and an empty list means silence on both sides.
    const openLines = await listen(page);
    await signIn();
    await openTopic(page, /Gọi đồ uống với Nora/);
    await say(page);
    await expect(page.getByText('Sure! One iced latte.')).toBeVisible();
    // Something must be open before the talk is covered. Without this wait, the empty list below
    // could pass just because the tutor had not begun to speak.
    await expect.poll(openLines).not.toEqual([]);
    await button(page, 'Debug tools').click();
    await expect.poll(openLines).toEqual([]);
    await page.goBack();

    await record(page).click();
    // The list must equal 'audio' exactly, so the tutor's voice may not go on beside the
    // microphone.
    await expect.poll(openLines).toEqual(['audio']);
    await button(page, 'Debug tools').click();
    await expect.poll(openLines).toEqual([]);
    await page.goBack();

    await record(page).click();
    await expect.poll(openLines).toEqual(['audio']);
    // Going back in the middle of a take asks whether to leave, and the double press confirms it.
    await page.goBack();
    await button(page, 'Tạm dừng').dblclick();
    await expect(page.getByText('Thật tuyệt vời!')).toBeVisible();
    // Read once and not polled: nothing may still be open by the time the result is visible.
    expect(await openLines()).toEqual([]);
  });

  test('a talk that loses its connection counts without scores, and can start again', async ({
    page,
    server,
    signIn,
  }) => {
    await signIn();
    await openTopic(page, /Trả giá với chị Mai/);
    // The dropped connection holds for every turn until another answer is set for the same path
    // below.
    await server.answer(TURN, { isDropped: true });
    await say(page);
    await expect(page.getByText(/Đường truyền hơi chập chờn/)).toBeVisible();
    await button(page, 'Đóng').click();
    await button(page, 'Tạm dừng').click();
    await expect(page.getByText(/được ghi nhận là hoàn thành/)).toBeVisible();
    // The talk counts as completed, but no turn was ever answered, so the grammar score must be
    // missing from the result.
    await expect(page.getByText('Ngữ pháp')).toBeHidden();

    // Takes the dropped connection away, so that the restarted talk gets the server's usual reply.
    await server.answer(TURN, {});
    await button(page, 'Thử lại').click();
    await button(page, 'Bắt đầu').click();
    await say(page);
    await expect(page.getByText('Only five dollars a kilo, my friend!')).toBeVisible();
  });
});

test('a talk that is stopped before the learner has said anything completes its mission', async ({
  page,
  server,
  signIn,
}) => {
  // The list fills while the test runs, so it has to exist before the talk opens. It is still
  // empty at the end only if neither the early stop nor the double press raised a message.
  const toasts = await watchToasts(page);
  const { token } = await signIn();
  await openMission(page, server, token);
  await button(page, 'Đóng').click();
  await button(page, 'Tạm dừng').dblclick();
  await button(page, 'Về màn chính').click();
  await expect(page.getByText('LEVEL 9', { exact: true })).toBeVisible();
  expect(toasts).toEqual([]);
});

test('a learner who refuses the microphone still hears the tutor, and gets a hint', async ({
  page,
  signIn,
}) => {
  await signIn();
  await openTopic(page, /Uống trà với bà Rose/);
  await record(page).click();
  await button(page, 'Không').click();
  await expect(page.getByText('Tell me, how big is your family?')).toBeVisible();
  // Refusing once does not lock the talk: the learner can press record again.
  await expect(record(page)).toBeEnabled();
  await button(page, 'Gợi ý').click();
  await expect(page.getByText('There are four people in my family.')).toBeVisible();
});
