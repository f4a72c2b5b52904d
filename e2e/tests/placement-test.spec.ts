import type { Page } from '@playwright/test';

import type { LevelTestSections } from '../../src/features/tests/placement-test/records';
import { openStart } from '../placement-test';
import { button, expect, test, type ServerDesk } from '../test';

test.use({ pageClock: 'fast', permissions: ['microphone'] });

const SAVE = '/aptitude-test/save-result';
const RESULT = '/aptitude-test/final-result';

/** A question whose right answer is "Đúng". */
const choice = (question_id: number) => ({
  question_id,
  type: 'knowledge3' as const,
  question: `Câu số ${question_id}`,
  answer_obfuscate: ['Đúng', 'Sai'],
  answer_right: ['Đúng'],
});
const spoken = (question_id: number) => ({
  question_id,
  type: 'speaking1' as const,
  question: `I say ${question_id}.`,
});

const TEST: LevelTestSections = {
  vocabulary: [choice(1), choice(2)],
  grammar: [choice(3), choice(4)],
  listening: [],
  pronunciation: [spoken(5), spoken(6)],
  advance: [choice(7), choice(8)],
};

async function answer(page: Page, ...answers: string[]) {
  for (const name of answers) {
    await button(page, name).click();
    await button(page, 'Câu tiếp theo').click();
  }
}

async function say(page: Page, server: ServerDesk, next: string) {
  await server.answerCheck({ success: true, total_score: 0.8 });
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click();
  await button(page, next).click();
}

const section = (page: Page, name: string) => page.getByRole('progressbar', { name });

test('a strong learner also gets the harder questions, and then the assessment', async ({
  page,
  server,
  signIn,
}) => {
  await signIn({ name: 'Thuỳ Dương', username: 'Dương' });
  await openStart(page, server, TEST);
  await expect(page.getByText(/trình độ của Dương/)).toBeVisible();
  await button(page, 'Bắt đầu').click();
  // The first save fails and is repeated. Meanwhile, the learner can continue.
  await server.answerWith(SAVE, {});
  await server.answer(SAVE, { httpStatus: 500, body: {}, times: 1 });
  await answer(page, 'Đúng', 'Sai', 'Đúng', 'Đúng');
  await expect(section(page, 'Phát âm')).toHaveAttribute('aria-valuemax', '6');
  await say(page, server, 'Câu tiếp theo');
  await say(page, server, 'Câu tiếp theo');
  await expect(page.getByText('Tuyệt vời!')).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await expect(section(page, 'Nâng cao')).toHaveAttribute('aria-valuemax', '8');

  await answer(page, 'Đúng');
  await server.answerWith(RESULT, { listening_score: 90, convert_score: { level: 'A2' } });
  await button(page, 'Đúng').click();
  await button(page, 'Hoàn thành').click();
  await expect(page.getByText('90/100')).toBeVisible();
  const saved = (await server.received(SAVE)).map(({ body }) => body.question_id);
  expect(saved.toSorted()).toEqual([1, 1, 2, 3, 4, 5, 6, 7, 8]);

  await button(page, 'Ấn để tiếp tục').click();
  await expect(page.getByText(/kiến thức bạn cần/)).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Learn' })).toBeVisible({ timeout: 20_000 });
});

test("a weaker learner isn't asked the harder questions, and one who stops the test chooses their own level", async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await server.answerWith(SAVE, {});
  await server.answerWith(RESULT, {});
  await openStart(page, server, TEST);
  await button(page, 'Bắt đầu').click();
  await button(page, 'Đóng').click();
  await button(page, 'Tiếp tục').click();
  await answer(page, 'Đúng', 'Sai', 'Sai', 'Đúng');
  await say(page, server, 'Câu tiếp theo');
  await say(page, server, 'Hoàn thành');
  await expect(page.getByText('A1', { exact: true })).toBeVisible();

  await page.goto('/');
  await openStart(page, server, TEST);
  await button(page, 'Bắt đầu').click();
  await button(page, 'Đóng').click();
  await button(page, 'Dừng lại').click();
  await button(page, 'Mình biết một chút').click();
  await expect(page.getByText(/^\d+%$/)).toBeVisible();
});
