/*
 * Checks the two screens on which a learner answers after a lesson: picking a weekly goal and
 * naming a mood. The `finish` fixture tells the server which screens to send, then opens a lesson
 * of one step and ends it, so each test starts where the summary begins. The tests act on those
 * screens as a learner would, and then compare the requests that the server received with the
 * choices made. The swipes depend on the knob's place on the page, so it has to be at rest before
 * each one counts.
 */
import type { Page } from '@playwright/test';

import type { ReturnGoal, RetentionEmotion } from '../../src/features/course/retention/records';
import { setClock } from '../fast-clock';
import { expect, nextQuestion, plainStep, test as base } from '../study';
import { button, joinReturnFlow, learnTab, placeAtRest, type ServerDesk } from '../test';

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

/**
 * Only the second mood has reasons and a popup, so it is the one that leads through the question
 * and on to the message at home.
 */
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

/**
 * `finish` plays a lesson to its end, after which the given screens open. `screens` maps each screen's type
 * to its data.
 */
const test = base.extend<{ finish: (screens: Record<string, object>) => Promise<void> }>({
  finish: async ({ page, server, study }, provide) => {
    // Provides a function instead of a finished state, so each test can choose its own screens.
    // The summary is set before the lesson ends, because ending it is what brings the screens up.
    await provide(async (screens) => {
      await joinReturnFlow(page);
      await server.answerWith('/retention/summary', {
        screens: Object.entries(screens).map(([type, data]) => ({ type, data })),
      });
      await study.open([plainStep], { isSignedIn: true });
      await nextQuestion(page).click();
    });
  },
});

/**
 * Keeps the order in which the requests arrived, which the tests rely on.
 */
const answers = async (server: ServerDesk, path: string) =>
  (await server.received(path)).map(({ body }) => body as object);

/** Drags the knob with the mouse to `beyond` points past the end of the track. */
async function swipe(page: Page, beyond: number) {
  const knob = await page.getByRole('slider').boundingBox();
  const x = knob!.x + knob!.width / 2;
  const y = knob!.y + knob!.height / 2;
  // Measures the track in knob widths. With a knob 60 points wide, the way is 219, so a `beyond`
  // of -2 lets go at 217 and one of 5 at 224.
  const way = 3.65 * knob!.width;
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + way / 2, y, { steps: 4 });
  await page.mouse.move(x + way + beyond, y, { steps: 4 });
  await page.mouse.up();
}

test('the learner picks a goal, promises it three times, and is offered a reminder', async ({
  page,
  server,
  finish,
}) => {
  await finish({ WEEKLY_RETENTION_SUMMARY: { target_title: 'Tuần này' }, RETURN_GOAL: GOAL });
  await button(page, '5 ngày một tuần').dblclick();
  await expect(page.getByText('Vuốt lần một')).toBeVisible();

  // Lets go 2 points short of the end. The first promise must still be pending, so an incomplete
  // swipe doesn't count.
  await swipe(page, -2);
  await expect(page.getByText('Vuốt lần một')).toBeVisible();
  await setClock(page, 'real');
  for (const time of ['một', 'hai', 'ba']) {
    await expect(page.getByText(`Vuốt lần ${time}`)).toBeVisible();
    // `swipe` reads the knob's place once, so a knob that is still sliding back would be missed.
    await placeAtRest(page.getByRole('slider'));
    // The text is shown for only a second, so the test starts to watch for it before the swipe.
    const isDone = page.waitForFunction(
      (text) => document.body.textContent?.includes(text),
      `Xong lần ${time}`,
    );
    await swipe(page, 5);
    await isDone;
  }
  await expect(page.getByText('Quên vào học tiếng Anh?')).toBeVisible();
  // Expects exactly one report, with the id from the goal's `tracking_data`.
  expect(await answers(server, '/retention/tracking_screen')).toMatchObject([{ id: 7 }]);

  await button(page, 'Để sau').click();
  await expect(learnTab(page)).toBeVisible();
  const interactions = await answers(server, '/retention/screen_interaction');
  // Counts from the end, because other screens may have reported earlier. The goal comes last but
  // one, and the refused reminder last.
  expect(interactions.at(-2)).toMatchObject({ screen_type: 'RETURN_GOAL', goal: '5_days' });
  expect(interactions.at(-1)).toMatchObject({ is_enable_noti: false });
});

test('a learner in a bad mood is asked for the reason, and gets an answer on the home screen', async ({
  page,
  server,
  finish,
}) => {
  await finish({ SPEAK_SUMMARY: { current_state: { speak_count: 4 } }, RETENTION_EMOTION: MOOD });
  await button(page, 'Tiếp tục').click();
  const mood = button(page, 'Bực bội');
  // The first child of a mood's button is one of the rings around it, which must be animated.
  await expect(mood.locator('> *').first()).not.toHaveCSS('transform', 'none');
  await mood.click();
  await button(page, 'Xung quanh ồn quá').click();

  // The popup's text is itself a button on the home screen, and pressing it must make it go away.
  await button(page, 'Mai mình cùng gỡ nhé!').click();
  await expect(button(page, 'Mai mình cùng gỡ nhé!')).toBeHidden();
  await expect(learnTab(page)).toBeVisible();
  const type = { emotion_type: 'NEGATIVE_HIGH_ENERGY' };
  // Expects two reports: one for the mood as soon as it is picked, and one that repeats it with
  // the reason.
  expect(await answers(server, '/retention/emotion')).toMatchObject([
    type,
    { ...type, reason: 'Xung quanh ồn quá' },
  ]);
});
