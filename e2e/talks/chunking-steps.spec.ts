/*
 * Tests steps that build up a dialogue in pieces: filling a gap by voice, and a lesson that goes
 * from hearing a dialogue to questions about it. The gap test scripts the recognised words before
 * each recording and compares whole bubbles, so that the text around the gap is checked as well.
 * The lesson test goes through four different steps in order and finally counts their saves. Both
 * end at a plain step, whose question shows that the lesson has moved on.
 */
import type { Page } from '@playwright/test';

import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button, type ServerDesk } from '../test';
import { watchToasts } from '../toasts';
import { playStep } from '../whole-study';

test.use({ permissions: ['microphone'] });

/** The speech bubble with exactly this text, including the words in its gap. */
const bubble = (page: Page, text: string) => page.getByText(text, { exact: true });

async function say(page: Page, server: ServerDesk, audio_script: string) {
  await server.answerWith('/asr_en', { audio_script });
  await button(page, 'Ghi âm').click();
  // A press that follows another too quickly is ignored.
  await button(page, 'Dừng ghi âm').click({ delay: 500 });
}

test.describe(() => {
  // On the fast clock, a verdict could disappear before the test sees it.
  test.use({ pageClock: 'real' });

  test('a gap shows more of its words after a wrong answer, and is filled by the right one', async ({
    page,
    server,
    study,
  }) => {
    const gap = {
      character_2: 'I want _ _ _ _ _ now',
      is_check_answer: true,
      title_conversion: 'Bạn muốn về nhà',
      sentence_correct: 'I want to go home now',
    };
    const conversation = [{ character_1: 'Tired?' }, gap, { character_1: 'See you!' }];
    await study.open([step('CONVERSATION_COMPLETED', { conversation }), plainStep]);

    await expect(bubble(page, 'I want to ______ now')).toBeVisible();
    await say(page, server, 'to go');
    await expect(page.getByText('Sai rồi bạn ơi')).toBeVisible();
    await expect(bubble(page, 'I want to ______ home now')).toBeVisible();
    // The capital letter and the full stop don't make the answer wrong. The filled bubble shows
    // the words as they were recognised, not as the correct sentence spells them.
    await say(page, server, 'To go home.');
    await expect(page.getByText('Chính xác!')).toBeVisible();
    await expect(bubble(page, 'See you!')).toBeVisible();
    await expect(bubble(page, 'I want To go home. now')).toBeVisible();

    await button(page, 'Tiếp tục').dblclick();
    await expect(nextQuestion(page)).toBeVisible();
    await expect.poll(study.saves).toHaveLength(1);
  });
});

test('a learner hears and translates a dialogue, and then answers questions about it', async ({
  page,
  server,
  study,
  baseURL,
}) => {
  // The list is filled while the page runs, so watching must begin before the lesson opens.
  const toasts = await watchToasts(page);
  const audio = `${baseURL}/media/voices/hello.mp3`;
  const conversations = [
    { character_1: 'Hello!', audio },
    { character_2: 'Hi, Nora!' },
    { character_1: 'Tea?' },
  ];
  const picture = (name: string) => `${baseURL}/media/pictures/gym-${name}.png`;
  const pictures = step('CHOOSE_PICTURE', {
    answer: [
      { answer_image: picture('words'), is_checked: true },
      { answer_image: picture('sets') },
    ],
  });
  const answer = [{ answer: 'Cà phê' }, { answer: 'Trà', is_checked: true }];
  await study.open([
    step('OPEN_DIALOGUE', { conversations }),
    pictures,
    step('WARM_UP', { audio, answer }),
    step('WRAP_UP_KNOWLEDGE', { answers: [{ answer: 'Yes, please.' }] }),
    plainStep,
  ]);

  const translate = button(page, 'Dịch').first();
  await button(page, 'Bắt đầu nghe').click();
  // Just the first translation request fails. The second press on the same button must therefore
  // send a new request and succeed.
  await page.route('**/translate?*', (route) => route.fulfill({ status: 500 }), { times: 1 });
  await translate.click();
  // Joining the toasts into one string lets a part of a message match. On the list itself,
  // toContain would need a whole toast.
  await expect.poll(() => toasts.join()).toContain('đang gặp chút vấn đề');
  await translate.click();
  await expect(page.getByText('Xin chào!')).toBeVisible();
  // The long timeout lets the press wait until the button can be used.
  await button(page, 'Tiếp tục').click({ timeout: 20_000 });

  await playStep(page, server, pictures);
  // This is the wrong answer, so the step must offer another try instead of going on.
  await button(page, 'Cà phê').click();
  // The button covers the last answer, which a double press must not choose.
  await button(page, 'Thử lại').dblclick({ position: { x: 100, y: 4 } });
  await button(page, 'Trà').click();
  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Yes, please.')).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await expect(nextQuestion(page)).toBeVisible();
  // One save for each of the four steps before the plain one. A double press that counted twice
  // would show up here.
  await expect.poll(study.saves).toHaveLength(4);
});
