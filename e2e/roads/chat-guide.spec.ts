/*
 * Takes a guest through the support chat: setting a study reminder, sending free text, and
 * recovering from refusals and lost connections. A shared fixture prepares the server and walks
 * from the start page into the chat. It hands each test a function, so a test can arrange a
 * failure before the chat opens. The tests then compare what the screen shows with the answers
 * that the server has received.
 */
import type { Page } from '@playwright/test';

import { longRoadReplies } from '../../server/features/roads/communication-road/long-road';
import { button, expect, holdBack, learnTab, test as base, type ServerDesk } from '../test';

const OPENING = '/chat_bot/conversation';
const ANSWER = '/chat_bot/chat';

interface Fixtures {
  /** Opens the support chat as a guest on the communication road. */
  openChat: () => Promise<void>;
}

const test = base.extend<Fixtures>({
  openChat: async ({ page, server, baseURL }, provide) => {
    await provide(async () => {
      // The replies are set before the page is opened, so that the first load of the road already
      // finds them. No token is passed to standAt, because this learner is a guest.
      const { home, lessons } = longRoadReplies(3, 2, new URL(baseURL ?? '').host);
      await server.answerWith('/communicate/lessons', lessons);
      await server.answerWith('/communicate/topics', home);
      await server.standAt({ road: 'GIAO_TIEP' });
      await page.goto('/');
      await button(page, 'Bắt đầu ngay').click();
      await button(page, 'Trò chuyện với hỗ trợ').click();
    });
  },
});

test.use({ pageClock: 'fast' });

const field = (page: Page) => page.getByRole('textbox', { name: 'Tin nhắn' });
/**
 * The bodies of the answers in the order that the server desk lists them. Tests pick them by
 * position, so an additional press on a suggestion in the chat shifts the indexes.
 */
const answers = async (server: ServerDesk) =>
  (await server.received(ANSWER)).map(({ body }) => body);

test('a guest sets a study reminder in the chat, and opens a lesson from there', async ({
  page,
  server,
  deviceId,
  openChat,
}) => {
  await openChat();
  await button(page, 'Mình hay quên học quá').click();
  await page.getByLabel('Giờ học').fill('07:05');
  await button(page, 'OK').click();
  await expect(page.getByText('Lời nhắc học chỉ gửi đến điện thoại')).toBeVisible();
  await expect(page.getByText('Học lúc 07:05 phút mỗi ngày')).toBeInViewport();
  await button(page, 'Ừ, học luôn thôi!').click();

  const [opening] = await server.received(OPENING);
  expect(opening?.path).toContain('/kivo-open/');
  expect(opening?.body).toEqual({ conversation_type: 'SUPPORT', device_id: deviceId });
  const topic_name = 'TOPIC_PRACTICE_LEARN_07_05';
  // Index 0 is the press on "Mình hay quên học quá", so the chosen time is at index 1. The time
  // 07:05 is sent as 07_05, and the same form ends the topic name.
  expect((await answers(server))[1]).toMatchObject({
    conversation_type: 'SUPPORT',
    conversation_id: expect.any(String),
    message_id: 'reminded',
    input_data: { notification_time: '07_05', topic_name },
  });
  // Reads the reminder back from the server, which shows that it was stored for this device and
  // not just confirmed in the chat.
  const reminders = await page.request.get(
    `/kivo/api/v1/kivo-open/personal/notification_topics?device_id=${deviceId}`,
  );
  expect((await reminders.json()).data).toEqual({ topics: [topic_name] });

  await button(page, 'Học ngay').click();
  await expect(button(page, 'Học cơ bản')).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(learnTab(page)).toBeVisible();
});

test('a message that can’t be sent returns to the text field, and Enter sends it again', async ({
  page,
  server,
  openChat,
}) => {
  await openChat();
  // The refusal is used up by the first press, so the second press on the same suggestion gets
  // through.
  await server.answer(ANSWER, { httpStatus: 500, body: { message: 'Quibo bận rồi' }, times: 1 });
  await button(page, 'Mình muốn góp ý').click();
  await expect(page.getByText('Quibo bận rồi')).toBeVisible();
  await button(page, 'Mình muốn góp ý').click();

  await expect(button(page, 'Gửi')).toBeDisabled();
  await field(page).fill('Thêm bài về du lịch nhé ');
  // Here the request is cut off in the browser and doesn't reach the server, unlike the refusal
  // above. It also happens once, so Enter can send the message.
  await page.route('**/chat_bot/chat?*', (route) => route.abort(), { times: 1 });
  await button(page, 'Gửi').click();
  await expect(page.getByText('đang gặp chút vấn đề')).toBeVisible();
  // The space at the end is part of the check: the text must come back exactly as it was typed,
  // and it is also sent that way.
  await expect(field(page)).toHaveValue('Thêm bài về du lịch nhé ');
  await field(page).press('Enter');

  // A single match shows that the failed attempt left no second copy of the message in the chat.
  await expect(page.getByText('Thêm bài về du lịch nhé')).toHaveCount(1);
  await button(page, 'Về lộ trình học').click();
  await expect(learnTab(page)).toBeVisible();
  expect((await answers(server)).at(-1)?.input_data).toEqual({ text: 'Thêm bài về du lịch nhé ' });
});

test('an answer given offline is sent when the connection is back', async ({
  page,
  context,
  openChat,
}) => {
  await openChat();
  // The chat must have finished opening before the connection is cut, or the test would be about a
  // failed opening instead of a waiting answer.
  await expect(button(page, 'Mình muốn góp ý')).toBeVisible();
  await context.setOffline(true);
  await button(page, 'Mình muốn góp ý').click();
  await expect(page.getByText('Tin nhắn sẽ tự gửi')).toBeInViewport();
  await context.setOffline(false);
  await expect(field(page)).toBeVisible();
  // The answer must appear once, although it was given offline and sent later.
  await expect(page.getByText('Mình muốn góp ý')).toHaveCount(1);
});

test('a chat that failed to open can be retried, and opens when the connection is back', async ({
  page,
  context,
  server,
  openChat,
}) => {
  // This has to be set before openChat, whose last press is the one that opens the conversation.
  await server.answer(OPENING, { httpStatus: 500, body: {}, times: 1 });
  await openChat();
  await expect(button(page, 'Thử lại')).toBeVisible();
  await context.setOffline(true);
  await button(page, 'Thử lại').click();
  await expect(page.getByText('Không có kết nối internet')).toBeVisible();
  await expect(button(page, 'Thử lại')).toBeVisible();
  await context.setOffline(false);
  // Nothing is pressed after the connection returns, so the chat has to open by itself.
  await expect(page.getByText('mình là Quibo')).toBeVisible();

  await expect(button(page, 'Mình hay quên học quá')).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(learnTab(page)).toBeVisible();
});

test('closing the time picker leads home', async ({ page, server, openChat }) => {
  await openChat();
  await button(page, 'Mình hay quên học quá').click();
  await expect(page.getByLabel('Giờ học')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(learnTab(page)).toBeVisible();
  // The one answer is the suggestion that brought up the time picker. Closing the picker must not
  // send another.
  expect(await answers(server)).toHaveLength(1);
});

test('if the server refuses the time, the time picker opens again, but not while a problem report is open', async ({
  page,
  server,
  openChat,
}) => {
  await openChat();
  await button(page, 'Mình hay quên học quá').click();
  const sheet = page.getByLabel('Giờ học');
  await expect(sheet).toBeVisible();
  // The reply is held so that the problem report can be opened before the refusal arrives. Holding
  // starts once the picker is visible, because the answer that brings up the picker goes to the
  // same address.
  const release = await holdBack(page, /chat_bot\/chat\?/);
  await server.answer(ANSWER, { httpStatus: 500, body: {} });
  await button(page, 'OK').click();
  await button(page, 'Báo lỗi').click();
  await page.getByRole('radio', { name: 'Lỗi khác' }).click();
  const report = page.getByPlaceholder('Bạn vui lòng mô tả chi tiết lỗi');
  await report.fill('Sai giờ');

  // Listening starts before the release, since a reply that came in between would be missed.
  const refusal = page.waitForResponse(/chat_bot\/chat\?/);
  release();
  await refusal;
  // toBeHidden passes as soon as the picker is out of sight, so without this pause the check could
  // pass before a picker opened by mistake had time to show.
  await page.waitForTimeout(1000);
  await expect(sheet).toBeHidden();
  await expect(report).toHaveValue('Sai giờ');
  // Sending the report gets it out of the way, and now the picker that was kept back must open.
  await button(page, 'Gửi').click();
  await expect(sheet).toBeVisible();
});
