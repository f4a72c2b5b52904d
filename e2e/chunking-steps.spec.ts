/*
 * Plays steps of a lesson with replies that the tests choose: a spoken gap in a conversation, and
 * a dialogue followed by questions about it. `study.open` starts a lesson with the given steps,
 * and a plain step at the end shows that the learner has moved on. `study.saves` tells how many
 * results were stored.
 */
import type { Page } from '@playwright/test';

import { expect, nextQuestion, plainStep, step, test } from './study';
import { button, type ServerDesk } from './test';
import { watchToasts } from './toasts';

test.use({ permissions: ['microphone'] });

/** As the learner reads it, with what stands in the gap. */
const bubble = (page: Page, text: string) => page.getByText(text, { exact: true });

/**
 * The reply decides what was heard, whatever the microphone records, so it must be set before the
 * recording ends.
 */
async function say(page: Page, server: ServerDesk, audio_script: string) {
  await server.answerWith('/asr_en', { audio_script });
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click();
}

test.describe(() => {
  // A verdict that is shown for a moment must not be gone before the test looks.
  test.use({ pageClock: 'real' });

  test('a gap gives more of its words after a miss, and closes when they are said', async ({
    page,
    server,
    study,
  }) => {
    // The whole sentence without the visible words leaves "to go home". The five underscores don't
    // stand for the number of words, and the screen shows them as one gap.
    const gap = {
      character_2: 'I want _ _ _ _ _ now',
      is_check_answer: true,
      title_conversion: 'Bạn muốn về nhà',
      sentence_correct: 'I want to go home now',
    };
    const conversation = [{ character_1: 'Tired?' }, gap, { character_1: 'See you!' }];
    await study.open([step('CONVERSATION_COMPLETED', { conversation }), plainStep]);

    await expect(bubble(page, 'I want to ______ now')).toBeVisible();
    // "home" is missing, so the answer is wrong, and the gap then reveals that word.
    await say(page, server, 'to go');
    await expect(page.getByText('Sai rồi bạn ơi')).toBeVisible();
    await expect(bubble(page, 'I want to ______ home now')).toBeVisible();
    // The capital letter and the full stop don't count as mistakes, and the bubble keeps the words
    // as they were heard.
    await say(page, server, 'To go home.');
    await expect(page.getByText('Chính xác!')).toBeVisible();
    await expect(bubble(page, 'See you!')).toBeVisible();
    await expect(bubble(page, 'I want To go home. now')).toBeVisible();

    // The second press must neither skip the next question nor store the result twice.
    await button(page, 'Tiếp tục').dblclick();
    await expect(nextQuestion(page)).toBeVisible();
    await expect.poll(study.saves).toHaveLength(1);
  });
});

test('a dialogue is heard and translated, and what it taught is asked', async ({
  page,
  server,
  study,
  baseURL,
}) => {
  const toasts = await watchToasts(page);
  const audio = `${baseURL}/media/voices/hello.mp3`;
  const conversations = [
    { character_1: 'Hello!', audio },
    { character_2: 'Hi, Nora!' },
    { character_1: 'Tea?' },
  ];
  const answer = [{ answer: 'Cà phê' }, { answer: 'Trà', is_checked: true }];
  await study.open([
    step('OPEN_DIALOGUE', { conversations }),
    step('CHOOSE_PICTURE', { answer: [{ is_checked: true }, {}] }),
    step('WARM_UP', { audio, answer }),
    step('WRAP_UP_KNOWLEDGE', { answers: [{ answer: 'Yes, please.' }] }),
    plainStep,
  ]);

  const translate = button(page, 'Dịch').first();
  await button(page, 'Bắt đầu nghe').click();
  // Only the first translation fails. It shows a toast, and the same button must work when it is
  // pressed again.
  await server.answer('/translate', { httpStatus: 500, body: {}, times: 1 });
  await translate.click();
  await expect.poll(() => toasts).toHaveLength(1);
  await server.answer('/translate', { body: { sentences: [{ trans: 'Xin chào!' }] } });
  await translate.click();
  await expect(page.getByText('Xin chào!')).toBeVisible();
  await button(page, 'Tiếp tục').click({ timeout: 20_000 });

  // Whichever is tapped first, the other one leads on, or this one did.
  await button(page, 'Tranh 1').click();
  await expect(async () => {
    // `isVisible` answers at once without waiting, so the picture may disappear before the click.
    // The short timeouts end such a round quickly, and `toPass` starts the block again.
    if (await button(page, 'Tranh 2').isVisible())
      await button(page, 'Tranh 2').click({ timeout: 1000 });
    await expect(button(page, 'Trà')).toBeVisible({ timeout: 1000 });
  }).toPass();

  await button(page, 'Cà phê').click();
  await button(page, 'Thử lại').click();
  await button(page, 'Trà').click();
  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Yes, please.')).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await expect(nextQuestion(page)).toBeVisible();
  // One result for each of the four steps before the plain one. The wrong answer that was tried
  // again adds none.
  await expect.poll(study.saves).toHaveLength(4);
});
