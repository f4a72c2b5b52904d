import type { Page } from '@playwright/test';

import type { LessonData } from '../../src/features/study/study-lessons/records';
import { setClock } from '../fast-clock';
import { expect, test } from '../study';
import { button, changeReply, learnTab } from '../test';
import { playSteps } from '../whole-study';
import { createAccount } from './create-account';

test.use({ permissions: ['microphone'] });
test.describe.configure({ timeout: 120_000 });

const POST = 'POST /kivo-open/onboarding';

/** The timeout for what appears only after a part of the film has played. */
const FILM = { timeout: 30_000 };

/** Records for long enough that the server recognises something. */
async function speak(page: Page) {
  await button(page, 'Ghi âm').click({ trial: true, timeout: 30_000 });
  await setClock(page, 'real');
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click({ delay: 1200 });
  await setClock(page, 'fast');
}

async function answerQuestions(page: Page) {
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').click();
  await page.getByPlaceholder('Tên của bạn').fill('Lan');
  await button(page, 'Tiếp tục').click();
  await button(page, 'Sinh viên').click();
  await button(page, 'Mạng xã hội').click();
  await page.getByRole('checkbox', { name: 'Thi cử' }).click();
  await button(page, 'Tiếp tục').click();
  await button(page, 'Mình biết một chút').click();
}

test('a guest answers all questions, talks with Emma on film, and gets into a lesson', async ({
  page,
  server,
}) => {
  await server.onboard('spoken');
  await answerQuestions(page);
  await speak(page);
  await button(page, 'Xác nhận').click();
  await button(page, 'Bắt đầu ngay').click();
  await button(page, 'Để sau').click({ timeout: 30_000 });

  for (const question of [
    "What's your name?",
    'How are you today?',
    'Do you like coffee or tea?',
  ]) {
    await expect(page.getByText(question, { exact: true })).toBeVisible(FILM);
    await speak(page);
  }
  await expect(page.getByRole('heading', { name: /đang chờ bạn/ })).toBeVisible(FILM);
  await expect(page.getByTestId('study-step')).toBeVisible();

  const posts = await server.received(POST);
  expect(posts).toHaveLength(1);
  expect(posts[0]?.body.onboarding_answers).toContainEqual({
    type: 'QUESTION',
    answer: expect.stringMatching(/./),
  });
});

/** How many of a lesson's last steps are played, by the lesson's id. Other journeys play whole lessons. */
const LAST_STEPS: Record<string, number> = { 92: 1, 93: 3 };

test('a guest who signs up talks with the tutor in the second lesson, and finishes it', async ({
  page,
  server,
}) => {
  await server.onboard('spoken');
  await changeReply(
    page,
    '**/lesson_detail_data?*',
    ({ lesson_id, lesson_details }: Required<LessonData>) => ({
      lesson_details: lesson_details.slice(-LAST_STEPS[lesson_id]!),
    }),
  );
  const replies = Object.keys(LAST_STEPS).map((id) =>
    page.waitForResponse((response) => response.url().includes(`lesson_id=${id}`), {
      timeout: 100_000,
    }),
  );

  await answerQuestions(page);
  await button(page, 'Mình chưa nói được').click();
  await button(page, 'Bắt đầu ngay').click();
  await button(page, 'Tạo tài khoản để học').click({ timeout: 30_000 });
  await createAccount(page, server);
  const types: unknown[] = [];
  for (const reply of replies) {
    const lesson = (await (await reply).json()).data as LessonData;
    types.push(...(lesson.lesson_details ?? []).map(({ type }) => type));
    await playSteps(page, server, lesson);
  }
  expect(types).toContain('GPT_PRODUCE');
  await expect(learnTab(page)).toBeVisible();
});
