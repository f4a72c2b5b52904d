/*
 * These tests learn sounds with scores that the server guesses, and reach the lesson from the Gym
 * tab, from a message in a bottle and from the Profile tab. `say` records one take and watches the
 * requests to `CHECK` to see it arrive; `sayUntil` repeats `say` until the way to the next step
 * opens. The guest's test takes its words from the server's own course, so it presses the cards
 * that the lesson really shows. Saves to `SAVED` finally prove the order in which the parts ended.
 */
import type { Page } from '@playwright/test';

import { soundCourse } from '../../server/features/sounds/sound-lessons/course';
import { button, expect, joinReturnFlow, test, type ServerDesk } from '../test';

test.use({ pageClock: 'fast', permissions: ['microphone'] });

const CHECK = '/speech';
/**
 * The course's first sound, which matches the `.first()` buttons that the guest's test presses in
 * the list.
 */
const [SOUND] = soundCourse;
const SAVED = '/gym/ipa/save-result';

/**
 * Says the current word, and waits until the server has received the take. Its score may arrive a moment
 * later.
 */
async function say(page: Page, server: ServerDesk) {
  const checks = async () => (await server.received(CHECK)).length;
  // Counted before the press: a count read afterwards could already include the new take, and the
  // poll would then wait for one that never comes.
  const before = await checks();
  await button(page, 'Ghi âm').click();
  await expect.poll(checks, { timeout: 10_000 }).toBe(before + 1);
}

/**
 * Says the current word until the button that leads on is enabled, and presses that button. The server only
 * guesses the scores here, so a word may need more than one take.
 */
async function sayUntil(page: Page, server: ServerDesk, wayOn: string) {
  // If the button isn't enabled within three seconds of a take, the whole block runs again and
  // records another one.
  await expect(async () => {
    await say(page, server);
    await expect(button(page, wayOn)).toBeEnabled({ timeout: 3000 });
  }).toPass();
  // Waits for this button to disappear, because the next step may have one with the same name.
  const pressed = await button(page, wayOn).elementHandle();
  await pressed!.click();
  // An element that has been removed from the page also counts as hidden, so the step may either
  // hide its button or drop it.
  await pressed!.waitForElementState('hidden');
}

test('a guest learns a sound in three parts, each of which opens the next', async ({
  page,
  server,
}) => {
  test.setTimeout(120_000);
  await server.standAt({ road: 'TU_VUNG', lessons: [1] });
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').click();
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, 'Học phát âm').click();

  // This part is still locked, so the press does nothing.
  const pairs = button(page, 'Phân biệt cặp từ').first();
  await pairs.click();
  await button(page, 'Hướng dẫn phát âm').first().click();
  await button(page, 'Vào luyện tập ngay').click();
  for (const wayOn of ['Tiếp tục', 'Tiếp tục', 'Hoàn thành']) await sayUntil(page, server, wayOn);

  await expect(page.getByRole('heading', { name: 'Phân biệt cặp âm' })).toBeVisible();
  await button(page, 'Tiếp tục').click();
  // The upper card is already open, so its word is said first. The choice by `index` fits a sound
  // with two pairs: index 0 leads to the next pair, and index 1 ends the part.
  for (const [index, [, lower]] of SOUND!.pairs.entries()) {
    await say(page, server);
    await button(page, new RegExp(`^${lower}`)).click();
    await sayUntil(page, server, index ? 'Hoàn thành' : 'Cặp từ tiếp theo');
  }

  await expect(page.getByRole('heading', { name: 'Luyện tập phát âm' })).toBeVisible();
  await button(page, 'Tiếp tục').click();
  // Here the first word of the pair is the right answer, and it has to be chosen before it can be
  // said.
  for (const [index, [answer]] of SOUND!.pairs.entries()) {
    await button(page, answer).click();
    await sayUntil(page, server, index ? 'Hoàn thành' : 'Tiếp tục');
  }

  await expect(page.getByText('Tuyệt vời!')).toBeVisible();
  await button(page, 'Hoàn thành').dblclick();
  await expect(page.getByText('Tuyệt vời!')).toBeHidden();
  await expect(pairs).toBeVisible();
  // The list of sounds is open only once: from there, Back leads to the Gym tab.
  await pairs.click();
  // The same button did nothing at the start of the test; now that the parts are done, it leads to
  // a word to record.
  await expect(button(page, 'Ghi âm')).toBeVisible();
  await page.goBack();
  await button(page, 'Tạm dừng').click();
  await expect(pairs).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(page.getByRole('tab', { name: 'Gym', selected: true })).toBeVisible();

  // `body` has no known type. `Object` lets its fields be read, and turns a missing body into an
  // empty object.
  const ends = (await server.received(SAVED)).filter(({ body }) => Object(body).is_last_question);
  const kinds = ends.map(({ body }) => Object(body).type_learn);
  // A set keeps the order of first appearance, so this checks the order of the parts even if a
  // last word was saved more than once.
  expect([...new Set(kinds)]).toEqual(['HOC_PHAT_AM', 'CAP_TU', 'LUYEN_TAP']);
});

test('a learner practises a weak sound that a message in a bottle names, and then their day is summed up', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await joinReturnFlow(page);
  const lesson_ipa_data = { id: 1, pronounce: { type_learn: 'HOC_PHAT_AM' } };
  const bad_ipa = { ipas: [{ ipa: 'iː', score: 40, lesson_ipa_data }] };
  await server.answerWith('/communicate/home_entry_screen', {
    screens: [{ screen_type: 'RETENTION_SUMMARY_BOTTLE', data: { bad_ipa } }],
  });
  await page.goto('/');
  await button(page, 'Mở chai thư').click();
  await button(page, /^Luyện âm/).click();
  await button(page, 'Vào luyện tập ngay').click();
  for (const wayOn of ['Tiếp tục', 'Tiếp tục', 'Hoàn thành']) await sayUntil(page, server, wayOn);
  await expect(page.getByRole('heading', { name: 'Phân biệt cặp âm' })).toBeVisible();
  await button(page, 'Dừng học').click();
  // Stopping after the finished part must end the return flow, and do so once: a second request
  // would make the length 2.
  await expect.poll(() => server.received('/retention/end_flow')).toHaveLength(1);
});

test('the Profile tab offers a lesson for the weakest sound', async ({ page, server, signIn }) => {
  await signIn();
  await joinReturnFlow(page);
  await server.answerWith('/personal/statistic', {
    learn_ipa_data: {
      data: [{ text: 'iː', score: 41 }],
      lesson_ipa_data: { id: 2, pronounce: { type_learn: 'HOC_PHAT_AM' } },
    },
  });
  await page.goto('/');
  await page.getByRole('tab', { name: 'Profile' }).click();
  const learn = button(page, 'Học IPA để luyện âm yếu');
  await learn.click();
  await button(page, 'Vào luyện tập ngay').click();
  await expect(button(page, 'Ghi âm')).toBeVisible();

  await button(page, 'Dừng học').click();
  // Unlike after a finished part, stopping in the middle of one has to be confirmed. The learner
  // then returns to the tab from which the lesson was opened.
  await button(page, 'Tạm dừng').click();
  await expect(learn).toBeVisible();
});
