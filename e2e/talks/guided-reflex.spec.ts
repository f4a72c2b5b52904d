/*
 * Tests a guided talk that trains quick replies, up to its summary. One take starts a chain: the
 * audio is sent to one endpoint, the bot's reply is requested from another with an id from the
 * first, and the summary follows when a reply says that the talk is finished. The first test
 * checks the pace and the requests of a smooth talk. The second lets the links of this chain fail
 * and checks that the learner can go on each time.
 */
import type { Page } from '@playwright/test';

import { setClock } from '../fast-clock';
import { expect, SAVE, step, test } from '../study';
import { button, learnTab } from '../test';
import { watchToasts } from '../toasts';

test.use({ permissions: ['microphone'] });

const OPENING = '/practice_reflex/conversation';
const TURN = '/practice_reflex/chat_audio';
const REPLY = '/practice_reflex/chat';
const CORRECTION = '/practice_reflex/grammar';
const SUMMARY = '/practice_reflex/summary';

const VOICE = '/media/voices/hello.mp3';
const reflex = step('PRACTICE_REFLEX', { practice_reflex_group_id: 3 });

const line = (page: Page, text: string) => page.getByText(text, { exact: true });

async function speak(page: Page) {
  await button(page, 'Ghi âm').click();
  // A press that follows another too quickly is ignored.
  await button(page, 'Dừng ghi âm').click({ delay: 500 });
}

test('the learner has time to read each message, and the end of the talk leads to its result', async ({
  page,
  server,
  study,
}) => {
  await server.answerWith(OPENING, {
    conversation_id: 5,
    messages: [
      { content: { text: 'Hello!' } },
      { content: { text: 'Tea or coffee?', audio: VOICE } },
    ],
  });
  await study.open([reflex], { isGuided: true });
  // The pause is measured with the clock of the test process, so the page must run at normal speed
  // too.
  await setClock(page, 'real');
  await expect(line(page, 'Hello!')).toBeVisible();
  const start = Date.now();
  await expect(line(page, 'Tea or coffee?')).toBeVisible();
  expect(Date.now() - start).toBeGreaterThan(1500);
  // The microphone has to be absent first and appear afterwards: the learner isn't asked to speak
  // the moment the question is shown.
  await expect(button(page, 'Ghi âm')).toBeHidden();
  await expect(button(page, 'Ghi âm')).toBeVisible();
  // The opening brought no suggestion, so there is nothing to offer as a hint.
  await expect(button(page, 'Gợi ý')).toBeHidden();

  // The two ids differ on purpose: the reply must be requested with 77, the id of the bot's
  // message, and not with 8. The end of the test checks this.
  await server.answerWith(TURN, { content: 'Tea', user_message_id: 8, group_bot_message_id: 77 });
  await server.answerWith(REPLY, {
    is_finish_message: true,
    messages: [{ content: { text: 'Here you are.', audio: VOICE } }],
  });
  await server.answerWith(SUMMARY, {
    skills_detail: { pronunciation: { score: 82.5 } },
    improve_words: ['R&B'],
  });
  await speak(page);
  await expect(line(page, 'Here you are.')).toBeVisible();
  await button(page, 'Hoàn thành').dblclick();
  // The double press must save the talk once.
  expect(await study.saves()).toMatchObject([{ lesson_detail_id: 1, lesson_turn_play: 7 }]);

  await expect(line(page, '82.5%')).toBeVisible();
  // Waiting starts before the press, since the request could otherwise be sent before anyone
  // listens for it.
  const voice = page.waitForRequest(/\/synth\?/);
  await button(page, 'R&B').click();
  // The ampersand has to be encoded as %26. Unencoded, it would end the text parameter after "R".
  expect((await voice).url()).toMatch(/locale=en-US&gender=female&text=R%26B$/);

  await button(page, 'Tiếp tục').dblclick();
  await expect(learnTab(page)).toBeVisible();
  // The talk and its result page are saved separately, which makes two, even though both buttons
  // were pressed twice.
  await expect.poll(() => server.received(SAVE)).toHaveLength(2);
  const asked = async (path: string) => (await server.received(path)).map(({ query }) => query);
  expect(await asked(REPLY)).toMatchObject([{ message_id: '77' }]);
  expect(await asked(SUMMARY)).toMatchObject([{ conversation_id: '5' }]);
});

test('a learner can answer again after any failure, and finishes the lesson', async ({
  page,
  server,
  study,
}) => {
  const toasts = await watchToasts(page);
  await server.answerWith(OPENING, {
    conversation_id: 5,
    suggest: 'I would like tea.',
    messages: [
      { type: 'IMAGE', content: { images: ['/media/pictures/intro-home.png'], audio: VOICE } },
    ],
  });
  await study.open([reflex], { isGuided: true });

  await button(page, 'Gợi ý').click();
  await expect(line(page, 'I would like tea.')).toBeVisible();
  // A reply of nothing but a space is treated like silence.
  await server.answerWith(TURN, { content: ' ' });
  await speak(page);
  await expect.poll(() => toasts).toContain('Bạn nói nhanh quá, thử lại nhé!');

  await server.answerWith(TURN, { content: 'me want tea', user_message_id: 8 });
  await server.answerWith(CORRECTION, { fixed_sentence: 'I want tea.' });
  // The learner's words are recognised, but the bot's reply fails. The hint must still close, and
  // the correction of the sentence must stay available.
  await server.answer(REPLY, { body: { status: 500, message: 'Máy chủ bận' }, times: 1 });
  await speak(page);
  await expect.poll(() => toasts).toContain('Máy chủ bận');
  await expect(line(page, 'I would like tea.')).toBeHidden();
  await expect(button(page, 'Ghi âm')).toBeEnabled();

  await button(page, 'Cải thiện').click();
  await expect(line(page, 'I want tea.')).toBeVisible();
  await button(page, 'Đóng').last().click();

  // Only the previous question had a hint.
  await server.answerWith(REPLY, { messages: [{ content: { text: 'Milk?', audio: VOICE } }] });
  await speak(page);
  await expect(line(page, 'Milk?')).toBeVisible();
  await expect(button(page, 'Ghi âm')).toBeVisible();
  await expect(button(page, 'Gợi ý')).toBeHidden();

  // The last reply may have no messages.
  await server.answerWith(REPLY, { is_finish_message: true });
  // The summary keeps failing until another reply is set. Meanwhile the learner may continue or
  // try again, but isn't praised for a result that never loaded.
  await server.answer(SUMMARY, { body: { status: 500 } });
  await speak(page);
  await button(page, 'Hoàn thành').click();
  await expect(button(page, 'Tiếp tục')).toBeVisible();
  await expect(line(page, 'Thật tuyệt vời!')).toBeHidden();
  // The new reply must be in place before the retry, which then replaces the failed result.
  await server.answerWith(SUMMARY, { heading: 'Nói trôi chảy' });
  await button(page, 'Thử lại').click();
  await expect(line(page, 'Nói trôi chảy')).toBeVisible();
  await expect(button(page, 'Thử lại')).toBeHidden();
  await button(page, 'Tiếp tục').click();
  await expect(learnTab(page)).toBeVisible();
});
