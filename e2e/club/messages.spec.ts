import type { Page } from '@playwright/test';

import { button } from '../test';
import { watchToasts } from '../toasts';
import { controlBroker, enterClub, expect, PARTNER, test, waitForChat, watchLines } from './club';

async function meet(page: Page, name: string) {
  await button(page, /^Tin nhắn/).click();
  await button(page, new RegExp(`^${name}.*gửi tin nhắn`)).click();
  await button(page, 'Vẫy tay').click();
  await expect(page.getByText('Đã gửi')).toBeVisible();
}

async function write(page: Page, text: string) {
  await page.getByPlaceholder('Aa').fill(text);
  await button(page, 'Gửi').click();
}

/** The message in the chat. The list of chats, which is still open below, may show the same text. */
const inChat = (page: Page, text: string) => page.getByText(text, { exact: true }).last();

test('a learner gets a notice when another one waves, and then both chat', async ({
  page,
  partner,
  signIn,
}) => {
  await signIn();
  const notices = await watchToasts(partner);
  for (const side of [partner, page]) {
    const lines = watchLines(side);
    await enterClub(side);
    await waitForChat(lines);
  }
  await meet(page, PARTNER);

  await expect.poll(() => notices).toContain('Minh AnHi');
  await button(partner, 'Tin nhắn, 1 chưa đọc').click();
  await button(partner, /^Minh An.*chưa đọc, Hi/).click();
  await expect(inChat(partner, 'Hi')).toBeVisible();

  await write(partner, 'Hello! How are you?');
  await expect(inChat(page, 'Hello! How are you?')).toBeVisible();
  await write(page, 'Fine, thanks.');
  await expect(inChat(partner, 'Fine, thanks.')).toBeVisible();

  await button(partner, 'Quay lại').click();
  await expect(button(partner, /^Minh An.*Fine, thanks/)).toBeVisible();
  await button(partner, 'Quay lại').click();
  await expect(button(partner, 'Tin nhắn')).toBeVisible();
});

test('a lost message is marked as unsent, and the next one arrives after reconnecting', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  const broker = await controlBroker(page);
  const loads = async () => (await server.received('chat/chat_history')).length;
  await enterClub(page);
  await waitForChat([broker]);
  await meet(page, 'Thu Trang');
  // The chat can load its history only now, because the first message has created the conversation.
  await expect.poll(loads).toBe(1);

  // The connection is dead, but the app can't know that yet.
  broker.deafen();
  await write(page, 'Can you hear me?');
  await expect(page.getByText('Đã gửi')).toBeVisible();
  await broker.stop();
  await write(page, 'Are you there?');
  await expect(page.getByText('Không gửi được.')).toBeVisible();
  await page.getByPlaceholder('Aa').fill('Back ag');
  broker.start();
  // The unsent messages stay visible when the chat reloads, and so does the text that the learner is typing.
  await expect.poll(loads, { timeout: 25_000 }).toBe(2);
  await page.getByPlaceholder('Aa').pressSequentially('ain');
  await button(page, 'Gửi').click();
  await expect(inChat(page, 'Back again')).toBeVisible();
  await expect(page.getByText('Đã gửi')).toBeVisible();
  for (const text of ['Can you hear me?', 'Are you there?']) {
    await expect(inChat(page, text)).toBeVisible();
  }
  await expect(page.getByText('Không gửi được.')).toHaveCount(2);
});
