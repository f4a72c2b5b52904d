/*
 * Tests a spoken step in which a learner describes a picture by recording a take. Each test opens
 * the same question with a plain step after it, so that seeing the next question proves that the
 * step has ended. What the learner "says" is the script that the recognition endpoint is told to
 * return, so the reply must be set before the recording starts. The tests cover a right answer,
 * three wrong ones, and takes that can't be recognised.
 */
import type { Page } from '@playwright/test';

import { inSight } from '../lessons';
import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button, type ServerDesk } from '../test';
import { watchToasts } from '../toasts';

test.use({ permissions: ['microphone'] });

const question = step('ANSWER_WITH_PICTURE', {
  title: 'Linh asks what you drink.',
  icon: '/media/faces/cheering.webp',
  sentence_en: 'What are you drinking?',
  audio: '/media/voices/hello.mp3',
  image: '/media/pictures/intro-home.png',
  full_sentence: "It's hot tea, thanks!",
  correct_responses: [{ text: 'Sounds good!', audio: '/media/voices/hello.mp3' }],
  wrong_responses: [{ text: 'Sorry?', audio: '/media/voices/hello.mp3' }],
  last_wrong_responses: [{ text: 'It is hot tea.' }],
});

const line = (page: Page, text: string) => inSight(page.getByText(text, { exact: true }));

async function speak(page: Page) {
  // The second press is held for half a second, which keeps the two presses apart.
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click({ delay: 500 });
}

async function say(page: Page, server: ServerDesk, audio_script: string) {
  await server.answerWith('/asr_en', { audio_script, audio_url: '/media/voices/hello.mp3' });
  await speak(page);
}

test('a learner answers a question about a picture at the second try', async ({
  page,
  server,
  study,
}) => {
  await study.open([question, plainStep]);
  const slot = inSight(page.getByText(/_/));
  const shown = await slot.textContent();
  // The pieces of the sentence are separated by two spaces, and a hidden one contains underscores.
  // Exactly one piece may be readable at first. The test doesn't fix which one.
  expect(shown!.split('  ').filter((word) => !word.includes('_'))).toHaveLength(1);

  await button(page, 'Gợi ý').click();
  await expect(line(page, "It's hot tea, thanks!")).toBeVisible();
  // The hint appears as a line of its own and must leave the gaps as they were.
  await expect(slot).toHaveText(shown!);

  await say(page, server, 'hot tea');
  await expect(line(page, 'hot tea')).toBeVisible();
  await expect(line(page, 'Sorry?')).toBeVisible();
  // The question is put again after a wrong answer, so its text now stands there twice.
  await expect(line(page, 'What are you drinking?')).toHaveCount(2);

  // This differs from the full sentence in case, apostrophe, comma and exclamation mark, and still
  // counts as right.
  await say(page, server, 'its hot tea thanks');
  await expect(line(page, 'Sounds good!')).toBeInViewport();
  await button(page, 'Tiếp tục').dblclick();
  await expect(nextQuestion(page)).toBeVisible();
  // The double press on the button must not save the step twice.
  expect(await study.saves()).toHaveLength(1);
});

test('a failed recognition doesn’t count as a try, and the third wrong answer ends the step', async ({
  page,
  server,
  study,
}) => {
  const toasts = await watchToasts(page);
  await study.open([question, plainStep]);
  await server.answer('/asr_en', { httpStatus: 500, body: { message: 'Máy chủ bận' }, times: 1 });
  await speak(page);
  await expect.poll(() => toasts).toContain('Máy chủ bận');

  // An empty script counts as a wrong answer and appears as "...", so there are 1, 2 and then 3
  // such lines. If the failed request before the loop had counted too, the step would have ended
  // after two rounds, with no third recording.
  for (const tries of [1, 2, 3]) {
    await say(page, server, '');
    await expect(line(page, '...')).toHaveCount(tries);
  }
  await expect(line(page, 'It is hot tea.')).toBeInViewport();
  await expect(button(page, 'Ghi âm')).toBeHidden();
  await button(page, 'Tiếp tục').click();
  await expect(nextQuestion(page)).toBeVisible();
});

test('a learner who can’t be heard may skip the step, unless a take is heard after all', async ({
  page,
  server,
  study,
}) => {
  await study.open([question, plainStep]);
  const pass = button(page, 'Bỏ qua');
  async function failTwice() {
    // Without a limit on its uses, this failure answers both takes and stays in force until say
    // sets another reply.
    await server.answer('/asr_en', { httpStatus: 500, body: {} });
    await speak(page);
    await speak(page);
    await expect(pass).toBeVisible();
  }
  await failTwice();
  await say(page, server, 'hot tea');
  await expect(line(page, 'hot tea')).toBeVisible();
  await expect(pass).toBeHidden();

  await failTwice();
  await pass.click();
  await expect(nextQuestion(page)).toBeVisible();
});
