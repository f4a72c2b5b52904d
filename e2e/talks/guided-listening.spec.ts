/*
 * Tests the listening exercises of a guided lesson, where each activity asks, reacts to the answer
 * and then moves on. Answers reach the server through a history endpoint, separately from the save
 * that completes the lesson. One test uses up all three attempts at a choice, and the other gives
 * one right answer in each of three ways: placing words, speaking and typing. Both compare the
 * saved history with what the learner did.
 */
import type { Page } from '@playwright/test';

import type { MixListenData } from '../../src/features/talks/guided-practice/listening/records';
import { expect, SAVE, step, test } from '../study';
import { button, learnTab, type ServerDesk } from '../test';

test.use({ permissions: ['microphone'] });

const HISTORY = '/communicate/save_lesson_detail_history';

/** The answers that the server was asked to save. */
const kept = async (server: ServerDesk) => (await server.received(HISTORY)).map(({ body }) => body);

// Saving an answer must succeed in each test, so the reply is in place before the lesson opens.
test.beforeEach(({ server }) => server.answerWith(HISTORY, {}));

const bubble = (page: Page, text: string) => page.getByText(text, { exact: true });
const speakers = (page: Page) => button(page, 'Nghe lại');

/**
 * The reactions have texts of their own, so that a test can tell a wrong answer from the last
 * wrong one by the bubble.
 */
const REACTIONS: Partial<MixListenData> = {
  correct_responses: [{ text: 'Well done!' }],
  wrong_responses: [{ text: 'Not quite.' }],
  last_wrong_responses: [{ text: 'Let us go on.' }],
};

test('a question is asked again until the third wrong answer, which is saved', async ({
  page,
  server,
  study,
  baseURL,
}) => {
  const sentence_audio = `${baseURL}/media/voices/hello.mp3`;
  const question = {
    type: 'MIX_LISTEN_CHOICE' as const,
    data: {
      question: 'What does <b>she</b> say?',
      question_audio: `${baseURL}/media/no-such-voice.mp3`,
      title: 'Chọn câu đúng',
      answers: [{ text: 'Goodbye' }, { text: 'Hello', is_true_answer: true }],
      sentence_audio,
    },
  };
  const exercise: MixListenData = { ...REACTIONS, activity: [question] };
  await study.open([step('MIX_LISTEN', exercise)], { isGuided: true });

  for (const attempt of [1, 2, 3]) {
    await expect(bubble(page, 'Chọn câu đúng')).toBeVisible();
    // The sentence, the question and each reaction have their own speaker button.
    await expect(speakers(page)).toHaveCount(3 * attempt - 1);
    // A double press must use up one attempt, not two.
    await button(page, 'Goodbye').dblclick();
    // Bubbles from earlier attempts stay in the talk, so the latest one is checked.
    await expect(bubble(page, attempt === 3 ? 'Let us go on.' : 'Not quite.').last()).toBeVisible();
  }
  await expect(button(page, 'Hoàn thành')).toBeVisible();
  // The list must have exactly one entry: the first two wrong answers aren't saved.
  await expect
    .poll(() => kept(server))
    .toMatchObject([{ lesson_detail_id: 1, turn_play: 7, data: { text: 'Goodbye' } }]);
  await button(page, 'Hoàn thành').dblclick();
  await expect(learnTab(page)).toBeVisible();
  await expect.poll(() => server.received(SAVE)).toHaveLength(1);
});

test('a learner puts words into blanks, says an answer and types one', async ({
  page,
  server,
  study,
}) => {
  const exercise: MixListenData = {
    ...REACTIONS,
    activity: [
      {
        type: 'MIX_LISTEN_FILL_CHOOSING',
        data: {
          question: '__ cat saw __ dog.',
          words: ['the', 'the'],
          sentence: 'the cat saw the dog.',
          title: 'Điền từ',
        },
      },
      {
        type: 'MIX_LISTEN_SPEAK',
        data: { question: 'How are you?', title: 'Trả lời', sentence_suggest: 'I am fine.' },
      },
      {
        type: 'MIX_LISTEN_FILL_TYPING',
        data: { question: 'See you __!', answer: 'soon', title: 'Gõ từ còn thiếu' },
      },
    ],
  };
  await study.open([step('MIX_LISTEN', exercise)], { isGuided: true });

  // With the blanks still empty, there is nothing to check.
  await expect(button(page, 'Kiểm tra')).toBeDisabled();
  // The same word is offered twice, so the two blanks need two different buttons: the first and
  // the last with this label.
  await button(page, 'the').first().click();
  await button(page, 'the').last().click();
  await button(page, 'Kiểm tra').click();

  const answer = (text: string) => server.answerWith('/speak/text_answer', text);
  async function speak() {
    await button(page, 'Ghi âm').click();
    // A press that follows another too quickly is ignored.
    await button(page, 'Dừng ghi âm').click({ delay: 500 });
  }
  // An empty result asks the learner to speak again and must not count as a wrong answer.
  await answer('');
  await button(page, 'Gợi ý').click();
  await expect(bubble(page, 'I am fine.')).toBeVisible();
  await speak();
  await expect(bubble(page, 'Bạn nói nhanh quá, thử lại nhé!')).toBeVisible();

  // A failed check doesn't count as a wrong answer.
  await answer('Fine, thanks.');
  await server.answer('/listen/check_answer', { body: { status: 500 }, times: 1 });
  await speak();
  await expect(bubble(page, 'Fine, thanks.')).toBeVisible();
  // The hint closes once the learner has been heard.
  await expect(bubble(page, 'I am fine.')).toBeHidden();
  await server.answerWith('/listen/check_answer', { is_correct_answer: true });
  // The recognised text is still the one set above, so this take repeats the same answer, now with
  // a check that works.
  await speak();

  // The spaces and the capital letter don't make the answer wrong, but the history keeps the text
  // exactly as it was typed.
  await page.getByRole('textbox').fill(' Soon ');
  await button(page, 'Gửi').click();
  await expect(button(page, 'Hoàn thành')).toBeVisible();
  await expect(bubble(page, 'Well done!')).toHaveCount(3);
  // This proves that neither the silent take nor the failed check was treated as a wrong answer.
  await expect(bubble(page, 'Not quite.')).toHaveCount(0);
  const texts = ['the cat saw the dog.', 'Fine, thanks.', ' Soon '];
  await expect.poll(() => kept(server)).toMatchObject(texts.map((text) => ({ data: { text } })));
});
