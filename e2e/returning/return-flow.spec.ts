/*
 * Plays the screens that come after a lesson and those that greet a learner on the way back in.
 * Server replies decide which screens open, so each test sets them before the step that asks for
 * them. The first test also guards against double presses and checks the timing of a counter,
 * while the other two check that the learner ends up on the Learn tab, after a failed lesson or a
 * practice cut short.
 */
import { setClock } from '../fast-clock';
import { exercise, expect, test } from '../lessons';
import { button, joinReturnFlow, learnTab } from '../test';

/**
 * The test meets the screens in this order. The spoken count goes from 3 to 8, and the learning
 * time from 1 to 4 out of 10.
 */
const SCREENS = [
  {
    type: 'SPEAK_SUMMARY',
    data: { previous_state: { speak_count: 3 }, current_state: { speak_count: 8 } },
  },
  {
    type: 'DAILY_RETENTION_SUMMARY',
    data: {
      description: 'Thêm chút nữa nhé!',
      previous_cumulative_learn_time: 1,
      current_cumulative_learn_time: 4,
      daily_learn_time_target: 10,
    },
  },
  {
    type: 'RETURN_GOAL',
    data: { question: 'Bạn học để làm gì?', target: [{ text: 'Đi du lịch', submit_text: 'TRIP' }] },
  },
];

test('after a lesson, the learner sees how much they have spoken and learned today, and then picks a goal', async ({
  page,
  server,
  lessons,
}) => {
  await joinReturnFlow(page);
  await server.answerWith('/retention/summary', { screens: SCREENS });
  const tea = { word: 'tea', sentence: 'Mình uống tea.', word_en1: 'tea', word_vi1: 'trà' };
  await lessons.openWords([[exercise('LEARN_SENTENCE_CODE_SWITCHING_WORD', tea)]]);
  await button(page, 'trà').click();
  // Switches to real time before the summary opens, because the wait below measures how long the
  // old count stays.
  await setClock(page, 'real');
  // Presses twice here and on the next screens, to show that a hasty second press neither skips a
  // screen nor ends the flow again.
  await button(page, 'Hoàn thành').dblclick();

  // The counter shows two digits, so 3 appears as "03" and 8 as "08".
  const number = page.getByText(/^\d\d$/);
  await expect(number).toHaveText('03');
  await page.waitForTimeout(2000);
  // A timeout of 1 ms leaves no room for retries: the old count must still be there after two
  // seconds. The next line then waits for the change.
  await expect(number).toHaveText('03', { timeout: 1 });
  await expect(number).toHaveText('08');
  await button(page, 'Tiếp tục').dblclick();

  await expect(page.getByText('Thêm chút nữa nhé!')).toBeVisible();
  await button(page, 'Tiếp tục học').dblclick();
  await expect(page.getByText('Đi du lịch')).toBeVisible();
  expect(await server.received('/retention/end_flow')).toHaveLength(1);
});

test("if a campaign above the welcome screen leads to a lesson that can't be loaded, the learner gets to the Learn tab", async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await server.answerWith('/communicate/home_entry_screen', {
    screens: [{ screen_type: 'RETENTION_WELCOME_BACK', data: {} }],
  });
  const router_button_tab = 'COMMUNICATE_STUDY_SCREEN';
  await server.answerWith('/campaign/1', {
    id: 8,
    type: 'ROUTE',
    is_open: true,
    router_button_tab,
  });
  // Makes the lesson behind the campaign fail to load, so its button leads to an error.
  await server.answer('/communicate/lesson_detail_data', { httpStatus: 500, body: {} });
  await page.goto('/');
  // Makes sure that the welcome screen has opened before the campaign above it is followed.
  await expect(page.getByText('Đập tay với Quibo nào!')).toBeVisible();
  await button(page, 'Xem ngay').click();
  await expect(learnTab(page)).toBeVisible();
});

test('after a pause, the learner gives a high five, opens a message in a bottle, and practises a sound that it names', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  const lesson_ipa_data = { id: 1, pronounce: { type_learn: 'HOC_PHAT_AM' } };
  await server.answerWith('/communicate/home_entry_screen', {
    screens: [
      { screen_type: 'RETENTION_WELCOME_BACK', data: {} },
      {
        screen_type: 'RETENTION_SUMMARY_BOTTLE',
        data: {
          title: 'Một ngày đẹp',
          bad_ipa: { ipas: [{ ipa: 'θ', score: 40, lesson_ipa_data }] },
        },
      },
    ],
  });
  await page.goto('/');
  await button(page, 'Đập tay').click();
  await button(page, 'Vào học thôi').click();
  await button(page, 'Mở chai thư').click();

  await expect(page.getByText('Một ngày đẹp')).toBeVisible();
  await button(page, /^Luyện âm/).click();
  // Leaves the practice in three presses. The learner must then land on the Learn tab and not back
  // at the bottle.
  await button(page, 'Dừng học').click();
  await button(page, 'Tạm dừng').click();
  await button(page, 'Đóng').click();
  await expect(learnTab(page)).toBeVisible();
});
