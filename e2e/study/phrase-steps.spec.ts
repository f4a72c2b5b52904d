/*
 * Tests of the steps in which a learner speaks a phrase and the server turns the recording into
 * text. The helper `say` prepares the recognised text, records a take and waits until the answer
 * has been saved, so a test can go straight on to its checks. These cover the colours of the
 * words, the verdict in the saved answer, and the layout of long conversations. The recognised
 * text is set by the test, so what the microphone really picks up doesn't matter.
 */
import type { Page } from '@playwright/test';

import { setClock } from '../fast-clock';
import { inSight } from '../lessons';
import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button, type ServerDesk } from '../test';
import { watchToasts } from '../toasts';

test.use({ permissions: ['microphone'] });

const ANSWERS = '/communicate/learn_lesson_detail_response_speech';
const GREEN = 'rgb(22, 156, 148)';
const RED = 'rgb(249, 77, 76)';

// Every take saves its answer here, so the reply has to be ready before any test records.
test.beforeEach(({ server }) => server.answerWith(ANSWERS, {}));

const answers = async (server: ServerDesk) =>
  (await server.received(ANSWERS)).map(({ body }) => body);

/**
 * The match is on the whole text, so 'I' doesn't also find 'I drink' or a longer word with that
 * letter.
 */
const word = (page: Page, text: string) => inSight(page.getByText(text, { exact: true }));

/** Records an answer that the server recognises as this text, and waits until it has been saved. */
async function say(page: Page, server: ServerDesk, audio_script: string) {
  // Counted before the take, so that the wait below is for this take's answer and not for an
  // earlier one.
  const before = (await answers(server)).length;
  await server.answerWith('/asr_en', { audio_script, audio_url: '/media/voices/hello.mp3' });
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click();
  await expect.poll(() => answers(server), { timeout: 15_000 }).toHaveLength(before + 1);
}

test('four of five words are enough to pass a phrase, but don’t count as a right answer', async ({
  page,
  server,
  study,
}) => {
  // Watching starts before the lesson opens, since a toast may be gone by the time a check looks
  // for it.
  const toasts = await watchToasts(page);
  const phrase = { sentence_en: 'I drink tea every day.', sentence_hide: 'I drink _ every day.' };
  await study.open([step('FLEXIBLE_PHRASE', phrase), plainStep]);

  // Only 'every' is missing, which leaves four words of five, and their order is not that of the
  // phrase.
  await say(page, server, 'tea I drink day');
  await expect.poll(() => toasts).toContain('Xuất sắc!');
  await expect(word(page, 'every')).toHaveCSS('color', RED);
  // The word counts as said although the phrase has a full stop after it.
  await expect(word(page, 'day.')).toHaveCSS('color', GREEN);

  await button(page, 'Next').dblclick();
  await expect(nextQuestion(page)).toBeVisible();
  // The step passes at the first try, while the answer itself is saved below as not right. The
  // list of one also shows that the double press saved nothing twice.
  await expect.poll(study.saves).toMatchObject([{ is_correct_at_first_try: true }]);
  expect(await answers(server)).toMatchObject([
    { lesson_id: 101, lesson_detail_id: 1, message: 'tea i drink day', is_right_answer: false },
  ]);
});

test('the answer at the end of a long conversation is in view, and keeps its line break', async ({
  page,
  study,
}) => {
  // Twenty messages are more than a screen holds, so the answer is only in view if the page has
  // scrolled to it.
  const messages = Array(20).fill({ type: 'text', owner: 'lumora', content: 'Tea?' });
  await study.open([step('LEARNING_PHRASE_QNA', { messages, sentence_en: 'Yes, I <xd> do.' })]);

  await expect(word(page, 'do.')).toBeInViewport();
  // The offset doesn't depend on how far the page is scrolled, so equal values mean the same line
  // of text.
  const top = (text: string) =>
    word(page, text).evaluate((it: HTMLElement) => it.parentElement!.offsetTop);
  expect(await top('I')).toBe(await top('Yes,'));
  expect(await top('do.')).toBeGreaterThan(await top('I'));
});

test('the toast after a spoken answer covers neither the phrase nor the recognised words', async ({
  page,
  server,
  study,
}) => {
  const messages = Array(20).fill({ type: 'text', owner: 'lumora', content: 'Tea?' });
  await study.open([step('LEARNING_PHRASE_QNA', { messages, sentence_en: 'Yes, I do.' })]);
  // On the fast clock the toast could vanish before its place is measured.
  await setClock(page, 'real');
  await say(page, server, 'yes I');

  const face = await page.getByRole('alert').filter({ hasText: 'Cố lên nhé' }).boundingBox();
  const [answer, heard] = [word(page, 'do.'), word(page, 'Yes i')];
  const { y, height } = (await answer.boundingBox())!;
  // The lower edge of the phrase may touch the upper edge of the toast but not pass it. The next
  // check does the same for the words below the toast.
  expect(y + height).toBeLessThanOrEqual(face!.y);
  expect((await heard.boundingBox())!.y).toBeGreaterThanOrEqual(face!.y + face!.height);
});

test('a learner sees how to extend an idea, and extends one on the second try', async ({
  page,
  server,
  study,
}) => {
  await study.open([
    plainStep,
    step('INSTRUCTION_EXTEND_IDEA', { link_word: 'so' }),
    step('EXTEND_IDEA_QNA', {
      messages: Array(12).fill({ type: 'text', owner: 'lumora', content: 'Why?' }),
      sentences: ['I am <hide>tired.</hide>', 'I <hide>sleep.</hide>'],
      linking_word: 'so',
      false_replies: [{ text: 'Try again!' }],
      true_replies: [{ text: 'Well done!' }],
    }),
    plainStep,
  ]);
  await nextQuestion(page).click();

  // A press during the animation is ignored, so the arrow is pressed until it has gone.
  await expect(button(page, 'Xem tiếp')).toBeInViewport();
  // The confirmation must wait until the learner has seen the whole animation.
  await expect(button(page, 'Đã hiểu')).toBeHidden();
  await expect(async () => {
    // This check answers at once and doesn't wait, so a round in which the arrow has already gone
    // doesn't hang on a press.
    if (await button(page, 'Xem tiếp').isVisible()) await button(page, 'Xem tiếp').click();
    expect(await button(page, 'Đã hiểu').isVisible()).toBe(true);
  }).toPass({ intervals: [200] });
  await button(page, 'Đã hiểu').click();

  // A wrong take comes first, so the step has to stay open for another one.
  await say(page, server, 'Hello');
  await expect(word(page, 'am')).toBeInViewport();
  await say(page, server, 'I am tired, so I sleep.');
  await expect(word(page, 'Well done!')).toBeInViewport();
  // The first take stays in the conversation after the second has been accepted.
  await expect(word(page, 'hello')).toBeVisible();

  await button(page, 'TIẾP TỤC').click();
  await expect(nextQuestion(page)).toBeVisible();
  // The list has to match in length too: one entry for each take, with the failed one first.
  expect(await answers(server)).toMatchObject([
    { is_right_answer: false },
    { is_right_answer: true },
  ]);
});
