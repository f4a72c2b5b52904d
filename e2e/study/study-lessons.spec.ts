import type { Page } from '@playwright/test';

import { standsAt } from '../lessons';
import { expect, keepLastStep, LESSON, nextQuestion, plainStep, SAVE, step, test } from '../study';
import { button, learnTab } from '../test';

const meaning = (right: string, more?: object) =>
  step('LEARNING_MEANING', {
    description: 'Chọn nghĩa đúng',
    sentence: 'I drink <b>tea</b>.',
    answers: [{ answer: right, is_true_answer: true }, { answer: 'bánh mì' }],
    ...more,
  });

const SUMMARY = '/communicate/lesson_learn_summary';

const exitQuestion = (page: Page) => page.getByText('Bạn thực sự muốn thoát?');

test('a guest plays the basic part up to the step that leads back to the outline', async ({
  page,
  server,
  study,
}) => {
  const steps = [
    meaning('trà'),
    step('SOMETHING_NEW'),
    meaning('chè', { is_back_to_outline: true }),
    meaning('nước'),
  ];
  const lesson_details = steps.map((each, index) => ({ ...each, lesson_detail_id: index + 1 }));
  await server.answerWith(LESSON, { lesson_id: 101, lesson_turn_play: 7, lesson_details });
  await server.answerWith(SAVE, {});
  await study.openRoad();
  await button(page, 'Bắt đầu học').click();
  await button(page, 'Học cơ bản').click();

  await standsAt(page, 0);
  await button(page, 'trà').click();
  await standsAt(page, 33);
  await nextQuestion(page).dblclick();
  await standsAt(page, 67);
  await button(page, 'chè').click();

  await expect.poll(() => server.received(SUMMARY)).toHaveLength(1);
  await expect(button(page, 'Dừng học')).toBeHidden();
  expect((await server.received(LESSON))[0]?.query).toMatchObject({ learn_type: 'BASIC' });
  // The first save is for the lesson's outline, not for one of these steps.
  const [, ...saves] = await study.saves();
  expect(
    saves.map((save) => [save.consecutive_correct_answers, save.is_correct_at_first_try]),
  ).toEqual([
    [0, true],
    [0, undefined],
    [0, true],
  ]);
});

test('the header still names the right part of the lesson after steps that open their own screens', async ({
  page,
  study,
}) => {
  const elements = [
    { description: 'Nhớ lại', quantity: 3 },
    { description: 'Luyện nói', quantity: 1 },
  ];
  await study.open([plainStep, step('ANIMATION_BREAK'), step('CONVERSATION'), plainStep], {
    record: { progress_bar: { elements } },
  });
  await nextQuestion(page).click();
  await button(page, 'Tiếp tục').click();
  await nextQuestion(page).click();
  await expect(page.getByRole('progressbar', { name: 'Luyện nói' })).toBeVisible();
  expect(await study.saves()).toHaveLength(3);
});

test('a step whose code fails to load can be loaded again, and Back asks before leaving', async ({
  page,
  study,
}) => {
  await page.route(/\/steps-[^/]*\.js/, (route) => route.fulfill({ status: 404 }));
  await study.open([meaning('trà'), plainStep]);
  await expect(button(page, 'Thử lại')).toBeVisible();
  await page.unroute(/\/steps-[^/]*\.js/);
  await button(page, 'Thử lại').click();
  await expect(button(page, 'trà')).toBeVisible();

  await page.goBack();
  await expect(exitQuestion(page)).toHaveCount(1);
  await button(page, 'Tạm dừng').click();
  await expect(learnTab(page)).toBeVisible();
});

test('a learner sees that the last save has failed twice, and sends it again', async ({
  page,
  server,
  study,
}) => {
  await study.open([plainStep]);
  await server.answer(SAVE, { httpStatus: 500, body: { status: 500 }, times: 2 });
  await nextQuestion(page).click();
  await expect(page.getByText('Chưa lưu được tiến trình học của bạn')).toBeVisible();
  await button(page, 'Thử lại').click();
  await expect.poll(() => server.received(SUMMARY)).toHaveLength(1);
  expect(await study.saves()).toHaveLength(3);
});

test('after the last lesson of a topic, the road opens the next topic', async ({ page, study }) => {
  await keepLastStep(page);
  await study.openRoad({ topic: 2, lessons: [201, 202, 203] });
  await button(page, 'Học tiếp').click();
  await nextQuestion(page).click();
  await button(page, 'Quay lại').click();
  await expect(button(page, 'Bắt đầu học')).toBeInViewport();
});
