/*
 * Tests a free talk, in which the server opens the conversation and answers each recorded take
 * with new lines. A take needs two replies, one with the recognised words and one with the next
 * turn, and both have to be set before the recording. The ids from the opening must come back with
 * each turn, and the progress in a reply decides when the talk is over. The tests cover a full
 * talk with a repeat, recovery from failures, and leaving halfway.
 */
import type { Page } from '@playwright/test';

import type { ConversationContent } from '../../src/features/talks/free-talk/conversation';
import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button, learnTab, type ServerDesk } from '../test';

test.use({ permissions: ['microphone'] });

const OPENING = '/communicate/init_conversation';
const TURN = '/communicate/conversation_response_speech';

/**
 * The address of the recording is built from the base URL of the running test, so this must be
 * called inside a test and not while the file loads.
 */
const line = (conversation_text: string) => ({
  conversation_text,
  conversation_text_translated: `Nghĩa của ${conversation_text}`,
  conversation_audio_url: new URL('/media/voices/hello.mp3', test.info().project.use.baseURL).href,
});

const once = (server: ServerDesk, path: string, data: object) =>
  server.answer(path, { times: 1, body: { status: 200, data } });

/**
 * This reply has no limit on its uses, so it also serves the new opening when the learner repeats
 * the talk.
 */
const opensWith = (server: ServerDesk, ...texts: string[]) =>
  server.answerWith(OPENING, {
    lesson_id: 101,
    lesson_detail_id: 1,
    lesson_turn_play: 7,
    content: { conversation_id: 55, conversation_messages: texts.map(line) },
  });

/**
 * Without content, no reply to the turn is set here, and the turn gets whatever the caller has
 * prepared, such as a failure.
 */
async function say(page: Page, server: ServerDesk, heard: string, content?: ConversationContent) {
  await once(server, '/asr_en', { audio_url: 'take.wav', audio_script: heard });
  if (content) await once(server, TURN, { content });
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click();
}

const text = (page: Page, words: string) => page.getByText(words, { exact: true });

test('a learner is silent at first, finishes the talk, repeats it, and continues with the next step', async ({
  page,
  server,
  study,
}) => {
  await opensWith(server, 'What do you drink?');
  await study.open([step('MINI_PRODUCE'), plainStep, plainStep]);
  await button(page, 'Dịch').click();
  await expect(text(page, 'Nghĩa của What do you drink?')).toBeVisible();

  // This line has the same recording as the line before. The recording must play again.
  await say(page, server, '', { conversation_messages: [line('Once more?')], progress: 0 });
  await expect(text(page, 'Once more?')).toBeVisible();
  // A progress of 100 ends the talk. The result then reads 2/3 sentences, and the score 0.874
  // appears as 87%.
  const last = {
    conversation_messages: [line('Great!'), line('Bye!')],
    progress: 100,
    summary_result: {
      number_of_true_sentence: 2,
      number_of_total_sentence: 3,
      pronounce_score: 0.874,
    },
  };
  await say(page, server, 'i drink tea', last);

  // The recognised "i drink tea" is shown with a capital letter, while the server receives it
  // unchanged.
  for (const words of ['I drink tea', 'Bye!', 'Trả lời đúng 2/3 câu', 'Điểm phát âm đạt 87%']) {
    await expect(text(page, words)).toBeInViewport();
  }
  const turn = { lesson_id: 101, lesson_detail_id: 1, lesson_turn_play: 7, conversation_id: 55 };
  // A take without words is sent as "<silent>", so the conversation can react to it. The
  // comparison also fixes the number and order of the turns.
  expect((await server.received(TURN)).map(({ body }) => body)).toMatchObject([
    { ...turn, message: '<silent>', response_time: 2.1 },
    { ...turn, message: 'i drink tea', message_url: 'take.wav' },
  ]);
  // The talk is saved as soon as it ends, before the learner chooses to repeat it or go on.
  await expect.poll(study.saves).toMatchObject([{ lesson_detail_id: 1, lesson_turn_play: 7 }]);

  await button(page, 'Làm lại').click();
  await expect(text(page, 'Bye!')).toBeHidden();
  await say(page, server, 'i drink tea', last);
  await button(page, 'Hoàn thành').dblclick();
  await expect(nextQuestion(page)).toBeVisible();
  // The first run saved once, and the repeat and the finish bring the total to three. The double
  // press must not add a fourth.
  await expect
    .poll(async () => (await study.saves()).map((save) => save.lesson_detail_id))
    .toEqual([1, 1, 1]);
});

test('a talk continues after a failed opening, a failed turn, and a look at the word to practise', async ({
  page,
  server,
  study,
}) => {
  const failing = { times: 2, httpStatus: 500, body: { status: 500, message: 'Máy chủ đang bận' } };
  await server.answer(OPENING, failing);
  await study.open([step('PRACTICE'), plainStep]);
  await expect(button(page, 'Thử lại')).toBeVisible();
  // Back asks before it leaves the lesson, even if the talk has failed to open.
  await page.goBack();
  await button(page, 'Học tiếp').click();
  await opensWith(server, 'What do you drink?');
  await button(page, 'Thử lại').click();

  await server.answer(TURN, failing);
  await say(page, server, 'tea');
  // The learner's words stay visible although the turn failed, and the microphone must be ready
  // for another take.
  await expect(text(page, 'Tea')).toBeVisible();
  await expect(button(page, 'Ghi âm')).toBeEnabled();

  await say(page, server, 'green tea', {
    conversation_messages: [line('Bye!')],
    progress: 100,
    suggest_improve_word: { practice_data: { meaning_vi: 'trà' }, score: 40 },
  });
  // The label has more text after these words, so the pattern matches just its beginning. Closing
  // the word practice must lead back to the finished talk.
  await button(page, /^Cải thiện phát âm/).click();
  await button(page, 'Đóng').click();
  await button(page, 'Hoàn thành').click();
  await expect(nextQuestion(page)).toBeVisible();
});

test('Back asks once whether to stop, and stopping leads home', async ({ page, server, study }) => {
  await opensWith(server, 'What do you drink?');
  await study.open([step('MINI_PRODUCE'), plainStep]);
  await expect(button(page, 'Ghi âm')).toBeEnabled();

  await page.goBack();
  await expect(text(page, 'Bạn muốn dừng học?')).toBeVisible();
  // Going back once must not open two dialogs on top of each other.
  await expect(button(page, 'Tạm dừng')).toHaveCount(1);
  await button(page, 'Tạm dừng').click();
  await expect(learnTab(page)).toBeVisible();
  // An unfinished talk must not be saved as a completed step.
  expect(await study.saves()).toEqual([]);
});
