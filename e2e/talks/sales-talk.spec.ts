import type { Page } from '@playwright/test';

import { setClock } from '../fast-clock';
import { expect, SAVE, step, test } from '../study';
import { button, learnTab } from '../test';
import { watchToasts } from '../toasts';
import { playLesson } from '../whole-study';

test.use({ permissions: ['microphone'] });

const OPENING = '/bot_assistant/conversation';
const TURN = '/bot_assistant/chat_audio';
const ANSWER = '/bot_assistant/chat';

const sale = step('SALE_CONVERSATION', { bot_id: 703 });
const outOfTurns = { body: { status: 201, message: 'Hết lượt' } };
const failure = { httpStatus: 500, body: {} };

const record = (page: Page) => button(page, 'Ghi âm');
const dots = (page: Page) => page.getByRole('progressbar', { name: 'Đang chờ' });

async function say(page: Page) {
  await expect(record(page)).toBeEnabled();
  await setClock(page, 'real');
  await record(page).click();
  await button(page, 'Dừng ghi âm').click({ delay: 1500 });
  await setClock(page, 'fast');
}

test('a learner buys apples in a lesson, and gets its survey only the first time', async ({
  page,
  server,
  study,
}) => {
  test.slow();
  await study.openRoad({ topic: 7, lessons: [701, 702] });
  await playLesson(page, server, button(page, 'Học tiếp'));
  await page.getByText('Rất hữu ích').click();
  await button(page, 'Gửi khảo sát').click();
  await expect(learnTab(page)).toBeVisible();
  await expect(page.getByRole('img', { name: 'Đã học xong' })).toHaveCount(3);

  await page.getByRole('button', { name: /Ask for a better price/ }).click();
  await button(page, 'Đóng').click();
  await expect(page.getByText('Bạn muốn kết thúc?')).toBeVisible();
  await button(page, 'Tạm dừng').click();
  await expect(learnTab(page)).toBeVisible();
  await expect.poll(() => server.received(SAVE)).toHaveLength(2);
});

test('a message of the bot appears only when its voice is ready', async ({
  page,
  server,
  study,
  baseURL,
}) => {
  const audio = `${baseURL}/media/voices/hello.mp3?of=bot`;
  await server.answerWith(OPENING, { conversation_id: 5, message: { content: 'Hello!', audio } });
  const tries: number[] = [];
  let isReady = () => {};
  const ready = new Promise<void>((resolve) => {
    isReady = resolve;
  });
  await page.route(/hello\.mp3\?of=bot/, async (route) => {
    tries.push(Number(new URL(route.request().url()).searchParams.get('v')));
    if (tries.length < 3) return route.fulfill({ headers: { 'Content-Length': '0' }, body: '' });
    await ready;
    return route.continue();
  });
  await study.open([sale]);
  await expect.poll(() => tries.length).toBe(3);
  const [first, , third] = tries;
  expect(third! - first!).toBeGreaterThanOrEqual(4000);
  await expect(page.getByText('Hello!')).toBeHidden();
  isReady();
  await expect(page.getByText('Hello!')).toBeVisible();
});

for (const [name, path] of [
  ['opening', OPENING],
  ['turn', TURN],
  ['reply', ANSWER],
] as const) {
  test(`a refused ${name} ends the lesson with the server's reason`, async ({
    page,
    server,
    study,
  }) => {
    const toasts = await watchToasts(page);
    await server.answer(path, outOfTurns);
    await study.open([sale]);
    if (path !== OPENING) await say(page);
    await expect(learnTab(page)).toBeVisible();
    expect(toasts).toContain('Hết lượt');
  });
}

test('a learner can speak again after a lost turn, a silent one, or a lost reply', async ({
  page,
  server,
  study,
}) => {
  const toasts = await watchToasts(page);
  await study.open([sale]);
  await server.answer(TURN, failure);
  await say(page);
  await expect.poll(() => toasts).toContain('Hệ thống quá tải, bạn thử lại sau nha.');
  await expect(dots(page)).toBeHidden();

  await server.answerWith(TURN, { content: '' });
  await say(page);
  await expect(page.getByText('Bạn nói nhanh quá, thử lại nhé!')).toBeVisible();

  await server.answerWith(TURN, { content: 'two dollars', bot_message_id: 7 });
  await server.answer(ANSWER, failure);
  await say(page);
  await expect(page.getByText(/^Thôi rồi có lỗi gì rồi/)).toBeVisible();
  await expect(record(page)).toBeEnabled();

  // Back does nothing here.
  await page.goBack();
  await expect(record(page)).toBeVisible();
  expect(await study.saves()).toEqual([]);
});

test.describe('without a microphone', () => {
  test.use({ permissions: [] });

  test('the learner skips the talk, and it counts', async ({ page, server, study }) => {
    await server.answerWith(OPENING, { conversation_id: 5, message: { content: 'Hello!' } });
    await study.open([sale]);
    await button(page, 'Bỏ qua').dblclick();
    await expect(learnTab(page)).toBeVisible();
    await expect.poll(study.saves).toHaveLength(1);
  });
});
