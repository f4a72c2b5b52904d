/*
 * Tests a guided step in which the learner answers questions by typing or speaking, and the server
 * turns the answers into a story. Each answer is first turned into English text, then saved when
 * the learner continues, and the story is requested after the last save. The first test holds back
 * the saves to check this order and puts a sentence of the story into a lesson set. The second
 * gives answers that fail, come late or replace each other.
 */
import type { Page } from '@playwright/test';

import type {
  LongSentenceResult,
  StoryData,
} from '../../src/features/talks/guided-practice/story/records';
import { expect, SAVE, step, test } from '../study';
import { button } from '../test';
import { watchToasts } from '../toasts';

test.use({ permissions: ['microphone'] });

const WORDS = '/speak/text_answer';
const ANSWERS = '/communicate/save_lesson_detail_history';
const TEXT = '/speak/long_sentence';

const story: StoryData = {
  sentence_en: 'I talk about my favourite drink.',
  questions: [
    { question: 'What do you <b>drink</b>?', header: 'Món uống' },
    { question: 'When?', header: 'Khi nào' },
  ],
};

const dots = (page: Page) => page.getByRole('progressbar', { name: 'Đang chờ' });
const keyboard = (page: Page) => button(page, 'Trả lời bằng bàn phím');
const said = (page: Page, text: string) => page.getByText(text, { exact: true });

async function type(page: Page, answer: string) {
  await keyboard(page).click();
  // The text is typed into whatever has the focus, so the field must have it before the first key
  // is pressed.
  await expect(page.getByLabel('Câu trả lời')).toBeFocused();
  await page.keyboard.type(answer);
  await button(page, 'Gửi').click();
}

async function speak(page: Page) {
  // Presses that follow each other too quickly are ignored.
  await button(page, 'Ghi âm').click({ delay: 500 });
  await button(page, 'Dừng ghi âm').click({ delay: 500 });
}

test('the learner’s answers make a story, and one of its sentences goes into a lesson set', async ({
  page,
  server,
  study,
}) => {
  const text: LongSentenceResult = {
    title: 'Câu chuyện của bạn',
    text_answer: 'I like tea. I drink it in the morning.',
    separated_sentences: ['I like tea.', 'I drink it in the morning.'],
  };
  await server.answerWith(TEXT, text);
  // The delay keeps the saves unfinished long enough to see that the story isn't requested too
  // early.
  await server.answer(ANSWERS, { body: { status: 200 }, delay: 1500 });
  await server.answerWith(WORDS, 'In the morning.');
  const steps = [
    step('PRACTICE_SPEAKING_SENTENCE', story),
    step('PRACTICE_INTRO', { title: 'Hết' }),
  ];
  await study.open(steps, { isGuided: true });

  await button(page, 'Tiếp tục').dblclick();
  await expect(said(page, 'Món uống')).toBeVisible();
  // The learner types in Vietnamese. The English translation is what appears and what is saved as
  // the answer.
  await type(page, 'Tôi thích trà');
  await expect(said(page, 'I like tea.')).toBeVisible();
  await button(page, 'TIẾP TỤC').dblclick();
  await expect(said(page, 'When?')).toBeVisible();
  await speak(page);
  await expect(said(page, 'In the morning.')).toBeVisible();
  await button(page, 'TIẾP TỤC').dblclick();

  // The story is only requested once all answers have been saved, so that none is missing.
  await expect(button(page, 'Lưu lại')).toBeDisabled();
  await expect.poll(() => server.received(ANSWERS)).toHaveLength(2);
  // Both saves have arrived but are still waiting for their delayed replies, so a request for the
  // story now would be too early.
  expect(await server.received(TEXT)).toHaveLength(0);
  // The question is saved with its markup, as it stands in the lesson data.
  const answers = [
    { question: 'What do you <b>drink</b>?', text: 'I like tea.' },
    { question: 'When?', text: 'In the morning.' },
  ];
  expect((await server.received(ANSWERS)).map(({ body }) => body)).toMatchObject(
    answers.map((data) => ({ lesson_detail_id: 1, turn_play: 7, data })),
  );

  // The press waits until the button is enabled, which happens once the story has arrived.
  await button(page, 'Lưu lại').click();
  await page.getByRole('checkbox', { name: 'I like tea.' }).click();
  await button(page, 'Tiếp tục').click();
  await button(page, 'Tạo mới').click();
  await page.getByLabel('Chủ đề mới').fill('Đồ uống');
  await button(page, 'Tạo mới').click();
  await button(page, 'Xong').click();
  await expect(page.getByText('Hết')).toBeVisible();
  expect((await server.received('/add_sentence')).map(({ body }) => body)).toMatchObject([
    { source: 'QUIBO_SUMMARY', sentences: [{ sentence_en: 'I like tea.' }] },
  ]);
  await expect.poll(() => server.received(SAVE)).toHaveLength(1);
});

test('an answer that fails or is silent can be given again, and the last one counts', async ({
  page,
  server,
  study,
}) => {
  const toasts = await watchToasts(page);
  await study.open([step('PRACTICE_SPEAKING_SENTENCE', story)], { isGuided: true });
  await button(page, 'Tiếp tục').click();

  await type(page, 'Tôi vẽ con voi bay');
  await expect.poll(() => toasts.join()).toContain('Mình chưa dịch được câu này');
  await keyboard(page).click();
  // After a failed translation the text is kept, so the learner can correct it instead of typing
  // it again.
  await expect(page.getByLabel('Câu trả lời')).toHaveValue('Tôi vẽ con voi bay');
  await button(page, 'Trả lời bằng giọng nói').click();

  // The first reply reports an error in its body, and its own message is shown. The second
  // succeeds without any words, and the learner is told to try again.
  for (const [body, toast] of [
    [{ status: 201, message: 'Chưa nghe được' }, 'Chưa nghe được'],
    [{ status: 200, data: '' }, 'Bạn nói nhanh quá, thử lại nhé!'],
  ] as const) {
    await server.answer(WORDS, { body, times: 1 });
    await speak(page);
    await expect.poll(() => toasts.join()).toContain(toast);
    // After each failure the waiting dots must go and the keyboard must be usable again, or the
    // learner would be stuck.
    await expect(dots(page)).toBeHidden();
    await expect(keyboard(page)).toBeEnabled();
  }

  await server.answer(WORDS, { body: { status: 200, data: 'Coffee.' }, delay: 3000, times: 1 });
  await speak(page);
  // The loop made two requests, so the third is the slow "Coffee." one. It must have arrived
  // before the next reply is set, or it could be answered with "Tea." instead.
  await expect.poll(() => server.received(WORDS)).toHaveLength(3);
  await server.answerWith(WORDS, 'Tea.');
  await speak(page);
  // The newer take wins, although the older one is still waiting for its reply.
  await expect(said(page, 'Tea.')).toBeVisible();
  await expect(dots(page)).toBeHidden();
  // The learner continues soon after this take, while "Tea." is already there. The step must still
  // save "Milk.", the last thing said.
  await server.answer(WORDS, { body: { status: 200, data: 'Milk.' }, delay: 1500, times: 1 });
  await speak(page);
  await button(page, 'TIẾP TỤC').click();
  await expect(said(page, 'When?')).toBeVisible();
  await expect(said(page, 'Coffee.')).toBeHidden();
  // The single entry shows that neither "Tea." nor the late "Coffee." was saved as well.
  expect((await server.received(ANSWERS)).map(({ body }) => body)).toMatchObject([
    { data: { text: 'Milk.' } },
  ]);
});
