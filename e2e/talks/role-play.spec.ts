import type { Page } from '@playwright/test';

import { setClock } from '../fast-clock';
import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button, type ServerDesk } from '../test';
import { watchToasts } from '../toasts';

test.use({ permissions: ['microphone'] });

const OPENING = '/role_play/conversation';
const TURN = '/role_play/chat_audio';
const REPLY = '/role_play/chat';

const VOICE = '/media/voices/hello.mp3';
const scene = step('ROLE_PLAY', { background: '/media/backdrops/coffee-counter-barista.webp' });

const openWith = (server: ServerDesk, messages: object[]) =>
  server.answerWith(OPENING, { conversation_id: 5, messages });

async function say(page: Page) {
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click({ delay: 500 });
}

test('a refused turn can be said again, and the last lines end the role-play', async ({
  page,
  server,
  study,
  deviceId,
}) => {
  const toasts = await watchToasts(page);
  await openWith(server, [
    { type: 'CHAT', text_en: 'Tea or coffee?', text_vi: 'Trà hay cà phê?', text_audio: VOICE },
    { type: 'TASK', text: 'Say: Tea, please.' },
  ]);
  await study.open([scene, plainStep]);
  await expect(page.getByText('Say: Tea, please.')).toBeVisible();
  await expect(page.getByText('Trà hay cà phê?')).toBeHidden();

  await server.answer(TURN, { body: { status: 201, message: 'Hết lượt' } });
  await say(page);
  await expect.poll(() => toasts).toContain('Hết lượt');
  await expect(page.getByText('Ấn vào mic để trả lời')).toBeVisible();
  expect(await server.received(REPLY)).toEqual([]);

  await server.answerWith(TURN, { content: 'Tea, please.', group_bot_message_id: 77 });
  await setClock(page, 'real');
  // The answer is right, but the reply has no messages, so it is still the learner's turn.
  await server.answerWith(REPLY, { is_correct: true, messages: [] });
  await say(page);
  await expect(page.getByLabel('Đúng')).toBeVisible();
  await expect(page.getByText('Ấn vào mic để trả lời')).toBeVisible();

  await server.answerWith(REPLY, {
    is_correct: true,
    is_finish_message: true,
    messages: [{ type: 'CHAT', text_en: 'Here you are.' }],
  });
  await say(page);
  await expect(page.getByLabel('Đúng')).toBeVisible();
  await expect(page.getByText('Tea, please.', { exact: true })).toBeVisible();
  await button(page, 'Hoàn thành').dblclick();
  await expect(nextQuestion(page)).toBeVisible();

  expect(await study.saves()).toHaveLength(1);
  const [opening] = await server.received(OPENING);
  expect(opening!.body).toMatchObject({ lesson_detail_id: 1, turn_play: 7 });
  const turn = (await server.received(TURN)).at(-1)!.body as Record<string, string>;
  expect(turn.device_id).toBe(deviceId);
  expect(JSON.parse(turn.conversation_message!)).toEqual({
    conversation_id: 5,
    device_id: deviceId,
    app_v: expect.any(String),
  });
  const [reply] = await server.received(REPLY);
  expect(reply!.query).toMatchObject({ message_id: '77', device_id: deviceId });
});

test('a learner can retry a role-play that failed to open, and report a problem', async ({
  page,
  server,
  study,
}) => {
  await server.answer(OPENING, { body: { status: 500, message: 'Lỗi' } });
  await study.open([scene, plainStep], { isSignedIn: true });
  await button(page, 'Quay lại').click();
  await button(page, 'Học tiếp').click();
  await openWith(server, []);
  await button(page, 'Thử lại').dblclick();
  await expect(button(page, 'Ghi âm')).toBeVisible();

  // The role-play covers the screen, but the lesson's report sheet opens above it.
  await button(page, 'Mở menu').click({ position: { x: 180, y: 300 } });
  await button(page, 'Báo lỗi').click();
  await expect(page.getByText(/^Bạn đang gặp lỗi/)).toBeInViewport();
});
