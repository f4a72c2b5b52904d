import type { Page } from '@playwright/test';

import type {
  ExaminerMessage,
  TestOpening,
  TestTurn,
} from '../../src/features/tests/spoken-test/requests';
import { button, expect, learnTab, test, type ServerDesk } from '../test';
import { watchToasts } from '../toasts';

test.use({ permissions: ['microphone'], pageClock: 'fast' });

const OPENING = 'POST /level_test/conversation';
const HISTORY = '/level_test/conversation/55/chat_history';
const TURN = '/level_test/chat_audio';
const ANSWER = '/level_test/chat';

const passed = { is_pass_level_part_test: true };
const failure = { httpStatus: 500, body: {} };
const refusal = (message: string) => ({ body: { status: 201, message } });

/**
 * A message of the examiner. The address of its voice contains the text, so that `voicesHeard` can recognise
 * it.
 */
const line = (content = '') => {
  const voice = new URL('/media/voices/hello.mp3', test.info().project.use.baseURL);
  voice.searchParams.set('line', content);
  return { content, audio: voice.href };
};

const record = (page: Page) => button(page, 'Ghi âm');
const text = (page: Page, words: string) => page.getByText(words, { exact: true });

async function say(page: Page) {
  await expect(record(page)).toBeEnabled();
  await record(page).click();
  // A press that comes too soon after another one is ignored, so the button is held for 400 ms.
  await button(page, 'Dừng ghi âm').click({ delay: 400 });
}

/** Sets what the server understands in the next turn, and what the examiner replies. */
async function prepareTurn(server: ServerDesk, turn: TestTurn, answer: ExaminerMessage = {}) {
  await server.answerWith(TURN, turn);
  await server.answerWith(ANSWER, { ...answer, ...line(answer.content) });
}

/** The data that was sent with each take. */
const turns = async (server: ServerDesk) =>
  (await server.received(TURN)).map(({ body }) =>
    JSON.parse((body as { conversation_message: string }).conversation_message),
  );

/**
 * Returns a set with one address for each time that the line is played. The app makes the address of every
 * play unique.
 */
function voicesHeard(page: Page, words: string) {
  const plays = new Set<string>();
  page.on('request', (request) => {
    const { searchParams, href } = new URL(request.url());
    if (searchParams.get('line') === words) plays.add(href);
  });
  return plays;
}

async function begin(
  page: Page,
  server: ServerDesk,
  signIn: () => Promise<unknown>,
  opening: TestOpening = {},
) {
  await server.answerWith(OPENING, {
    conversation_id: 55,
    message: { question_message_id: 1, ...line('Tea or coffee?') },
    ...opening,
  });
  await server.answerWith('/level_test/outline', { title: 'Kiểm tra A1' });
  await server.answerWith('/campaign/1', {
    id: 8,
    type: 'ROUTE',
    is_open: true,
    title: 'Thi nói nhé?',
    router_button_tab: 'OUTLINE_TEST_SCREEN',
  });
  await signIn();
  await page.goto('/');
  await button(page, 'Xem ngay').click();
  // The road below has a button with the same name, so this waits until the road is hidden.
  await expect(learnTab(page)).toBeHidden();
  await button(page, 'Bắt đầu').click();
}

test('a learner passes both parts of a test, and gets its result', async ({
  page,
  server,
  signIn,
}) => {
  const plays = voicesHeard(page, 'Red or blue?');
  await begin(page, server, signIn);
  await expect(text(page, 'Tea or coffee?')).toBeVisible();

  await prepareTurn(
    server,
    { content: 'tea please', bot_message_id: 2 },
    { content: 'Red or blue?', part_test_summary_data: { ...passed, current_part_test_order: 1 } },
  );
  await say(page);
  await expect(text(page, 'Hoàn thành phần 1')).toBeVisible();
  await expect(text(page, 'Tea please')).toBeVisible();
  await expect(text(page, 'Red or blue?')).toBeHidden();
  await button(page, 'Làm tiếp phần 2').dblclick();
  await expect(text(page, 'Red or blue?')).toHaveCount(1);
  await expect(text(page, 'Hoàn thành phần 1')).toBeHidden();

  await prepareTurn(
    server,
    { content: 'red', bot_message_id: 3 },
    {
      content: 'Well done!',
      is_finish_message: true,
      part_test_summary_data: { ...passed, current_part_test_order: 2 },
    },
  );
  await say(page);
  await expect(text(page, 'Well done!')).toBeVisible();
  await expect(text(page, 'Hoàn thành phần 2')).toBeVisible();
  expect(plays.size).toBe(1);
  const turn = { conversation_id: 55, level_test_id: 1, reflection_time: expect.any(Number) };
  expect(await turns(server)).toMatchObject([
    { ...turn, question_message_id: 1 },
    { ...turn, question_message_id: 2 },
  ]);

  await button(page, 'Xem kết quả').click();
  await expect
    .poll(async () => (await server.received('/level_test/summary')).map(({ query }) => query))
    .toMatchObject([{ conversation_id: '55', level_test_id: '1' }]);
});

test('after a failure, the learner answers the same question again', async ({
  page,
  server,
  signIn,
}) => {
  await begin(page, server, signIn);
  await server.answer(TURN, failure);
  await say(page);
  await expect(page.getByText(/^Xin lỗi bạn, hệ thống bị lỗi/)).toBeVisible();

  await prepareTurn(server, { content: '', message: 'Bạn nói to lên nhé' });
  await say(page);
  await expect(text(page, 'Bạn nói to lên nhé')).toBeVisible();

  await server.answerWith(TURN, { content: 'tea', bot_message_id: 2 });
  await server.answer(ANSWER, refusal('Hết lượt'));
  await say(page);
  await expect(page.getByText(/^Thôi rồi có lỗi gì rồi/)).toBeVisible();

  await prepareTurn(
    server,
    { content: 'tea', bot_message_id: 3 },
    { content: 'Next time!', is_finish_message: true },
  );
  await say(page);
  await expect(text(page, 'Hoàn thành kiểm tra')).toBeVisible();
  expect((await turns(server)).map((turn) => turn.question_message_id)).toEqual([1, 1, 1, 1]);
});

test('a part that can’t be scored, a refused turn and a refused test lead back to the outline', async ({
  page,
  server,
  signIn,
}) => {
  const toasts = await watchToasts(page);
  await begin(page, server, signIn);
  const part_test_summary_data = { ...passed, is_part_has_error: true };
  await prepareTurn(server, { content: 'tea', bot_message_id: 2 }, { part_test_summary_data });
  await say(page);
  await expect(text(page, 'Hệ thống chấm điểm gặp sự cố')).toBeVisible();
  await button(page, 'Làm lại').click();

  await server.answer(TURN, refusal('Hết lượt nói'));
  await button(page, 'Bắt đầu').click();
  await say(page);
  await expect.poll(() => toasts).toContain('Hết lượt nói');

  await server.answer(OPENING, refusal('Hết lượt thi'));
  await button(page, 'Bắt đầu').click();
  await expect.poll(() => toasts).toContain('Hết lượt thi');
  await expect(button(page, 'Bắt đầu')).toBeVisible();
});

test("a continued test doesn't play its last question again, unless the chat history is missing", async ({
  page,
  server,
  signIn,
}) => {
  const plays = voicesHeard(page, 'Tea or coffee?');
  await server.answerWith(HISTORY, {
    messages: [line('Hello!'), { content: 'hi', role: 'USER' }, line('Tea or coffee?')],
  });
  await begin(page, server, signIn, { is_old_conversation: true });
  await expect(text(page, 'Hi')).toBeVisible();
  await expect(record(page)).toBeEnabled();
  expect(plays.size).toBe(0);

  await button(page, 'Đóng').click();
  await expect(text(page, 'Kết quả của bài kiểm tra này sẽ không được ghi nhận')).toBeVisible();
  await button(page, 'Tạm dừng').click();
  await server.answerWith(HISTORY, { messages: [] });
  await button(page, 'Bắt đầu').click();
  await expect(text(page, 'Tea or coffee?')).toBeVisible();
  await expect.poll(() => plays.size).toBe(1);
});
