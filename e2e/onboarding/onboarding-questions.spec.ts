import type { Locator, Page } from '@playwright/test';

import { button, expect, test } from '../test';
import { watchToasts } from '../toasts';

test.use({ pageClock: 'fast' });

const LIST = 'GET /kivo-open/onboarding';
const POST = 'POST /kivo-open/onboarding';

const choice = (answer: string, ...display_object: string[]) => ({
  answer,
  submit_answer: answer.toLowerCase(),
  display_object,
});
const name = {
  type: 'USERNAME',
  text: 'Mình gọi bạn là gì nhỉ?',
  data: { black_list_word: ['xau', '('] },
};
const age = {
  type: 'AGE',
  text: 'Chào <g>%username%</g>!',
  data: { answers: [choice('Trẻ'), choice('Lớn')] },
};
const motives = {
  type: 'MOTIVATION',
  text: 'Để làm gì?',
  data: { answers: [choice('Thi', 'trẻ'), choice('Vui', 'trẻ', 'lớn'), choice('Làm', 'lớn')] },
};

const nameField = (page: Page) => page.getByPlaceholder('Tên của bạn');

async function begin(page: Page) {
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').click();
}

test('all answers are sent together, and can be sent again after a failure', async ({
  page,
  server,
}) => {
  const toasts = await watchToasts(page);
  await server.onboard('questions');
  const importance = { ...age, type: 'IMPORTANCE', text: 'Cần không?' };
  const start = { type: 'START', text: 'Sẵn sàng chưa?', data: { text: 'Chạm vào đây' } };
  await server.answerWith(LIST, [{ text: 'Xin chào!' }, start, name, age, importance, motives]);
  await begin(page);
  await button(page, 'Chạm vào đây').dblclick();

  await expect(nameField(page)).toBeFocused();
  await page.keyboard.type('Nam XAU');
  await expect(nameField(page)).toHaveValue('Nam XAU');
  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Chào Nam ***!')).toBeVisible();
  await button(page, 'Lớn').click();
  await expect(page.getByText('Cần không?')).toBeVisible();
  await button(page, 'Trẻ').click();

  await page.getByRole('checkbox', { name: 'Làm' }).click();
  await page.getByRole('checkbox', { name: 'Vui' }).click();
  await expect(page.getByRole('checkbox')).toHaveCount(2);
  await server.answer(POST, {
    httpStatus: 500,
    body: { status: 500, message: 'Máy chủ đang bận' },
    delay: 500,
    times: 1,
  });
  await button(page, 'Tiếp tục').dblclick();
  await expect.poll(() => toasts).toContain('Máy chủ đang bận');
  expect(await server.received(POST)).toHaveLength(1);

  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Quibo đang chuẩn bị lộ trình của bạn')).toBeVisible();
  const posts = await server.received(POST);
  expect(posts.map(({ body }) => body.onboarding_answers)).toEqual(
    Array(2).fill([
      { type: 'USERNAME', answer: 'Nam ***' },
      { type: 'AGE', answer: 'lớn' },
      { type: 'IMPORTANCE', answer: 'trẻ' },
      { type: 'MOTIVATION', answer: 'vui,làm' },
    ]),
  );
});

test('a progress bar counts the questions, and the answers are sent only after the spoken question', async ({
  page,
  server,
}) => {
  await server.onboard('spoken');
  await begin(page);
  await expect(page.getByText('Xin chào! Mình là Quibo')).toBeVisible();
  await expect(page.getByText('/5')).toBeHidden();

  const seen = (count: string) => expect(page.getByText(count, { exact: true })).toBeVisible();
  await seen('1/5');
  await nameField(page).fill('Lan');
  await nameField(page).press('Enter');
  await seen('2/5');
  await button(page, 'Sinh viên').click();
  await seen('3/5');
  await button(page, 'Mạng xã hội').click();
  await seen('4/5');
  await page.getByRole('checkbox', { name: 'Thi cử' }).click();
  await button(page, 'Tiếp tục').click();
  await seen('5/5');
  await button(page, 'Mình biết một chút').click();

  await expect(page.getByText('What do you do in your free time?')).toBeVisible();
  expect(await server.received(POST)).toEqual([]);
  await button(page, 'Mình chưa nói được').click();
  await expect.poll(() => server.received(POST)).toHaveLength(1);
  const [post] = await server.received(POST);
  expect(post?.body.onboarding_answers).toMatchObject([
    { type: 'USERNAME', answer: 'Lan' },
    { type: 'AGE', answer: 'sinh_vien' },
    { type: 'LEVEL', answer: 'biet_mot_chut' },
    { type: 'MOTIVATION', answer: 'thi_cu' },
    { type: 'SOURCE', answer: 'mang_xa_hoi' },
    { type: 'QUESTION' },
  ]);
});

test('questions that failed to load can be loaded again, even if the second reply is slow', async ({
  page,
  server,
}) => {
  await server.onboard('questions');
  await server.answer(LIST, { httpStatus: 500, body: { status: 500 }, times: 1 });
  await begin(page);
  const reload = button(page, 'Thử lại');
  await reload.click({ trial: true });
  await server.answer(LIST, { body: { status: 200, data: [name, age] }, delay: 2500 });
  await reload.click();
  await expect(nameField(page)).toBeFocused();
  await nameField(page).press('Enter');
  await button(page, 'Trẻ').click();
  // The answers are sent after the question about motives, which this list lacks. The learner can only
  // reload the list or leave.
  await reload.click({ trial: true });
  await button(page, 'Quay lại').click();
  await expect(button(page, 'Bắt đầu ngay')).toBeVisible();
});

test('a small phone has room for the keyboard, and for five answers', async ({ page, server }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await server.onboard('questions');
  const answers = ['Một', 'Hai', 'Ba', 'Bốn', 'Năm'].map((answer) => choice(answer, ''));
  const text = 'Bạn học tiếng Anh để làm gì? Chọn nhiều ý cũng được.';
  await server.answerWith(LIST, [name, { ...motives, text, data: { answers } }]);
  await begin(page);
  const isInSight = (control: Locator) => expect(control).toBeInViewport({ ratio: 1 });

  await expect(nameField(page)).toBeFocused();
  await page.setViewportSize({ width: 320, height: 318 });
  await isInSight(nameField(page));
  await isInSight(button(page, 'Tiếp tục'));
  await isInSight(page.getByText(name.text));
  await nameField(page).press('Enter');
  await page.setViewportSize({ width: 320, height: 568 });

  await isInSight(page.getByRole('checkbox').first());
  await isInSight(page.getByRole('checkbox').last());
  await isInSight(button(page, 'Tiếp tục'));
});
