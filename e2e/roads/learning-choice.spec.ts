import type { Page } from '@playwright/test';

import { setClock } from '../fast-clock';
import { LESSON, nextQuestion, plainStep, SAVE } from '../study';
import { button, expect, test } from '../test';

test.use({ pageClock: 'fast' });

const PLANS = '/learning_by_choice/plans';
const FEEDBACK = '/learning_by_choice/feedback';

test.beforeEach(async ({ page, server, signIn }) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 3, plans: 'B' });
  await page.goto('/');
  await button(page, 'Tự tạo bài học của mình').click();
});

/** One answer to each of the four questions. */
const OPTIONS = ['Chậm mà chắc', 'Nói thật nhiều', 'Phát âm', 'Ăn uống'];

async function chooseIngredients(page: Page, options = OPTIONS) {
  for (const option of options) await button(page, option).dblclick();
}

test('four answers, each pressed twice, make one plan', async ({ page, server }) => {
  await chooseIngredients(page, OPTIONS.slice(0, 3));
  await setClock(page, 'real');
  await chooseIngredients(page, OPTIONS.slice(3));
  await expect(page.getByText('Đã thêm vào bài học!')).toBeVisible();
  await expect(page.getByText('Đợi chúng mình một xíu nhé!')).toBeVisible();
  await expect(button(page, 'Bắt đầu học')).toBeVisible();
  const requests = await server.received(PLANS);
  expect(requests.map(({ body }) => body)).toMatchObject([
    {
      choice_answer: [
        { type: 'LEARNING_PACE' },
        { type: 'SPEAKING_INTENSITY' },
        { type: 'SKILL_TO_IMPROVE' },
        { type: 'INTERESTED_TOPIC' },
      ],
    },
  ]);
});

test('a lesson of the plan ends with a question, and then the plan shows the progress', async ({
  page,
  server,
}) => {
  const lessons = [{ title: 'Món đầu', lesson_data: { lesson_id: 101 } }, { title: 'Món hai' }];
  await server.answerWith(PLANS, {
    learning_by_choice_id: 5,
    plan_details: lessons.map((lesson, index) => ({ ...lesson, is_current: !index })),
  });
  await server.answerWith(LESSON, {
    lesson_id: 101,
    lesson_turn_play: 7,
    lesson_details: [{ lesson_detail_id: 1, ...plainStep }],
  });
  await server.answerWith(SAVE, {});
  await server.answerWith('/learning_by_choice/summary', {
    learning_by_choice_id: 5,
    description: 'Còn một món nữa!',
    plan_details: lessons.map((lesson, index) => ({
      ...lesson,
      is_completed: !index,
      is_current: !!index,
    })),
    progress_feedback: {
      title: 'Món đầu thế nào?',
      options: [
        {
          answer: 'Ngon lắm',
          response: 'Quibo vui quá!',
          redirect_screen: 'LEARNING_CHOICE_PROGRESS_SCREEN',
        },
      ],
    },
  });

  await chooseIngredients(page);
  await button(page, 'Bắt đầu học').click();
  await nextQuestion(page).click();
  await expect(page.getByText('Món đầu thế nào?')).toBeVisible();
  await button(page, 'Ngon lắm').click();
  await expect(page.getByText('Quibo vui quá!')).toBeVisible();
  await expect(page.getByText('Còn một món nữa!')).toBeVisible();
  const answers = await server.received(FEEDBACK);
  expect(answers.map(({ body }) => body)).toMatchObject([
    { learning_choice_plan_id: 5, answer: 'Ngon lắm' },
  ]);

  // The plan is on screen again and offers the next lesson.
  await expect(button(page, 'Học tiếp')).toBeVisible();
});

test('a talk of the plan that is stopped halfway counts as done', async ({ page, server }) => {
  const TALK = '/ai_conversation/summary';
  const talk = { title: 'Món đầu', lesson_data: { lesson_id: 105, type: 'GPT_PRODUCE' } };
  await server.answerWith(PLANS, {
    learning_by_choice_id: 5,
    plan_details: [{ ...talk, is_current: true }],
  });
  await server.answerWith(LESSON, {
    lesson_id: 105,
    lesson_details: [{ lesson_detail_id: 1, type: 'GPT_PRODUCE', data: { id: 31 } }],
  });
  await server.answerWith('POST /ai_conversation', {
    conversation_id: 55,
    messages: [{ content: 'Hello!' }],
  });
  // The server only counts the talk as done once it has received the end of the talk, which takes a moment.
  await server.answer(TALK, { delay: 500, body: { status: 200, data: {} } });
  await page.route(/\/learning_by_choice\/summary\?/, async (route) => {
    const is_completed = (await server.received(TALK)).length === 1;
    const data = { description: is_completed ? 'Xong rồi!' : 'Còn một món!', plan_details: [talk] };
    await route.fulfill({ json: { status: 200, data } });
  });

  await chooseIngredients(page);
  await button(page, 'Bắt đầu học').click();
  await button(page, 'Bắt đầu').click();
  await expect(page.getByText('Hello!')).toBeVisible();
  await button(page, 'Đóng').first().click();
  await expect(page.getByText('Tình huống sẽ được ghi nhận là hoàn thành')).toBeVisible();
  await button(page, 'Tạm dừng').dblclick();
  await expect(page.getByText('Xong rồi!')).toBeVisible();
  const [ending] = await server.received(TALK);
  expect(ending!.query).toMatchObject({ conversation_id: '55', is_active_ending: 'true' });
});
