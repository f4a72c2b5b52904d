import type { Page } from '@playwright/test';

import type { PracticeConversation } from '../../src/features/gym/review-talk/requests';
import { button, expect, learnTab, test, type ServerDesk } from '../test';

test.use({ pageClock: 'fast', permissions: ['microphone'] });

const PATH = '/communicate/practice_structure';

const opening: PracticeConversation = {
  conversation_id: 55,
  practice_topic_message: 'Bạn đang ở quán trà.',
  messages: [{ content: 'What do you drink?' }],
  bot_suggest_message_id: 1,
  leaderboard_activity: 'ON_TAP_HOI_THOAI',
};
const turn = (content: string) => ({
  content,
  user_message_id: 9,
  group_bot_message_id: 7,
  bot_suggest_message_id: 8,
});

const text = (page: Page, words: string) => page.getByText(words, { exact: true });

async function say(page: Page) {
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click();
}

async function write(page: Page, words: string) {
  await page.getByLabel('Câu trả lời').fill(words);
  await button(page, 'Gửi').click();
}

const answersWith = (server: ServerDesk, content: string, more?: object) =>
  server.answerWith(`GET ${PATH}/chat`, { messages: [{ content, ...more }] });

test.beforeEach(async ({ page, server, signIn }) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 6 });
  await server.answerWith(`${PATH}/conversation`, opening);
  await server.answerWith(`${PATH}/chat/suggest`, { content: 'I like tea.' });
  await page.goto('/');
  await page.getByText('Không hiện thông báo này nữa').click();
  await button(page, 'Ôn tập mẫu câu').click();
  await page.getByRole('radio', { name: 'Trò chuyện với Quibo' }).click();
  await button(page, 'Bắt đầu').click();
  await expect(text(page, 'What do you drink?')).toBeVisible();
});

test('the learner types, is corrected, and continues by typing until the tutor says goodbye', async ({
  page,
  server,
}) => {
  await expect(text(page, 'Bạn đang ở quán trà.')).toBeVisible();
  await button(page, 'Trả lời bằng bàn phím').click();
  await button(page, 'Gợi ý').click();
  await expect(text(page, 'I like tea.')).toBeVisible();

  await server.answerWith(`POST ${PATH}/chat`, turn('i am like tea'));
  await server.answerWith(`${PATH}/grammar`, { fixed_sentence: 'I like green tea.' });
  await answersWith(server, 'Hot or cold?');
  await write(page, ' I am like tea ');
  await expect(text(page, 'Hot or cold?')).toBeVisible();
  await expect(text(page, 'I like tea.')).toBeHidden();
  await expect(page.getByLabel('Câu trả lời')).toBeFocused();

  await button(page, 'Cải thiện').click();
  await expect(text(page, 'I like green tea.')).toBeVisible();
  await button(page, 'Đóng').last().click();

  await answersWith(server, 'Goodbye!', { is_finish_message: true });
  await write(page, 'Hot, please');
  await expect(text(page, 'Hoàn thành ôn tập')).toBeVisible();
  await expect(page.getByLabel('Câu trả lời')).toBeHidden();
  const typed = await server.received(`POST ${PATH}/chat`);
  expect(typed.map(({ body }) => body)).toEqual([
    expect.objectContaining({ conversation_id: 55, message: 'I am like tea' }),
    expect.objectContaining({ conversation_id: 55, message: 'Hot, please' }),
  ]);
});

test('after two failed takes in a row, the talk ends and the learner gets its points', async ({
  page,
  server,
}) => {
  await server.answerWith(`${PATH}/chat_audio`, turn('i like tea'));
  await answersWith(server, 'Hot or cold?');
  await say(page);
  await expect(text(page, 'Hot or cold?')).toBeVisible();

  await server.answer(`${PATH}/chat_audio`, { httpStatus: 500, body: { status: 500 } });
  await say(page);
  await expect(button(page, 'Ghi âm')).toBeEnabled();
  await expect(text(page, 'Hoàn thành ôn tập')).toBeHidden();
  await say(page);
  await server.answerWith('/learn_result', { activity_score: 20 });
  // It is a main button, unlike the pale ones at the end of other talks.
  await expect(text(page, 'Kết thúc')).toHaveCSS('color', 'rgb(255, 255, 255)');
  await button(page, 'Kết thúc').click();
  await button(page, 'Tiếp tục').click();
  await expect
    .poll(async () => (await server.received(`${PATH}/summary`)).map(({ query }) => query))
    .toEqual([expect.objectContaining({ conversation_id: '55', is_active_ending: 'false' })]);
  const points = await server.received('/learn_result');
  expect(points.at(-1)).toMatchObject({
    query: { activity: 'ON_TAP_HOI_THOAI', conversation_id: '55' },
  });
});

test('Back asks for confirmation, and a take that the server refuses leads home', async ({
  page,
  server,
}) => {
  await page.goBack();
  await button(page, 'Học tiếp').click();
  await server.answer(`${PATH}/chat_audio`, { body: { status: 201, message: 'Hết lượt' } });
  await say(page);
  await expect(text(page, 'Hết lượt')).toBeVisible();
  await expect(learnTab(page)).toBeVisible();
});
