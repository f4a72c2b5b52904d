/*
 * Plays a conversation in which the learner has to speak their own lines. The lesson shows a line
 * as blanks, `say` makes the server recognise a chosen text, and the test follows the conversation
 * to the next line. One line is spoken twice, and the last one is passed without speaking.
 */
import type { Page } from '@playwright/test';

import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button, type ServerDesk } from '../test';

test.use({ permissions: ['microphone'] });

const HEARD = 'rgb(91, 220, 186)';

/** Records an answer that the server recognises as this text. */
async function say(page: Page, server: ServerDesk, audio_script: string) {
  await server.answerWith('/asr_en', { audio_script, audio_url: '/media/voices/hello.mp3' });
  await button(page, 'Ghi âm').click();
  // A press that comes too soon after the last one is ignored, so this one is delayed.
  await button(page, 'Dừng ghi âm').click({ delay: 500 });
}

/**
 * The blanks show one underscore for each letter: 'I want some tea.' becomes groups of 1, 4, 4 and
 * 3.
 */
const learnerLine = (true_answer: string, content_en: string) => ({
  type: 'text',
  owner: 'user',
  tip: 'Gọi một tách trà',
  audio: '/media/voices/hello.mp3',
  content_en,
  true_answer,
});

test('a learner says their line on the second try, and the conversation continues', async ({
  page,
  server,
  study,
  baseURL,
}) => {
  await study.open([
    step('REFLEX', {
      messages: [
        { type: 'image', content_en: `${baseURL}/media/pictures/lesson-barista.png` },
        {
          type: 'text',
          content_en: 'Hello! What can I get you?',
          content_vi: 'Xin chào! Bạn dùng gì?',
          audio: `${baseURL}/media/voices/hello.mp3`,
        },
        { type: 'sticker' },
        learnerLine('I want some tea.', '_ ____ ____ ___'),
        { type: 'text', content_en: 'Here you are.', audio: `${baseURL}/media/none.mp3` },
        learnerLine('Thank you!', '_____ ___'),
      ],
    }),
    plainStep,
  ]);
  // The picture, the greeting and the sticker come before the learner's line, hence the long wait.
  await expect(page.getByText('_ ____ ____ ___')).toBeVisible({ timeout: 20_000 });

  await say(page, server, 'two coffees');
  await expect(button(page, 'GỢI Ý')).toBeVisible();
  // Three of the four words are enough here: 'some' is missing, and the conversation still goes
  // on.
  await say(page, server, 'I want tea.');
  await expect(page.getByText('want', { exact: true })).toHaveCSS('color', HEARD);

  // The reply before this line has no sound file, which must not hold up the conversation.
  await expect(page.getByText('_____ ___')).toBeVisible({ timeout: 20_000 });
  await button(page, 'Tiếp tục').dblclick();
  await expect(nextQuestion(page)).toBeVisible();
  // The double press must save the step only once.
  await expect.poll(study.saves).toMatchObject([{ lesson_detail_id: 1 }]);
});
