/*
 * Checks what follows a video talk: its summary with scores, answers and words to hear again, and
 * the way on to the next lesson. Each test sets the summary first and then calls `finishTalk`,
 * which opens the lesson and skips the film. Failures that happen only once are laid over lasting
 * answers to show that every button works at the second try.
 */
import type { Page } from '@playwright/test';

import type { LessonData } from '../../src/features/study/study-lessons/records';
import type { ProduceVideoSummary } from '../../src/features/talks/video-talk/summary/requests';
import { expect, LESSON, nextQuestion, plainStep, step, test as base } from '../study';
import { button, learnTab } from '../test';
import { watchToasts } from '../toasts';

const SUMMARY = '/communicate/video_produce_summary';
const VOICE = '/text-to-speech';

const test = base.extend<{ finishTalk: (record?: LessonData) => Promise<void> }>({
  /** Opens a lesson with a talk and one more step, and skips to the end of the talk. */
  finishTalk: async ({ page, study }, provide) => {
    // The test receives a function instead of a finished talk, so it can still set the server's
    // answers before the summary is requested.
    await provide(async (record) => {
      const talk = step('CONVERSATION', { video_url: '/media/first-talk.mp4' });
      await study.open([talk, plainStep], { record });
      await button(page, 'Bỏ qua cuộc trò chuyện').click();
    });
  },
});

/**
 * The wait must start before the click that causes the request, or a quick request would be
 * missed. That is why the caller starts both together in `Promise.all`.
 */
const isHeard = (page: Page, file: string) =>
  page.waitForRequest((request) => request.url().endsWith(file));

test('a learner listens to an answer and a word, and continues with the next lesson', async ({
  page,
  server,
  finishTalk,
}) => {
  const toasts = await watchToasts(page);
  // The same answers are used in two places of the summary, at its top and inside `summary_data`.
  const true_sentence = [{ question: 'Hello', user_correct_audio: '/media/voices/hello.mp3' }];
  const summary: ProduceVideoSummary = {
    true_sentence,
    summary_data: { true_sentence, total_sentence: 2, pronounce_score: 0.741, response_time: 2.5 },
    bad_pronounce_words: [{ word: 'brother' }],
    next_lesson: { lesson_id: 102 },
  };
  await server.answerWith(SUMMARY, summary);
  // Set after the lasting answer and limited to one request: the first summary fails, and the
  // retry gets the real one.
  await server.answer(SUMMARY, { times: 1, httpStatus: 500, body: {} });
  await finishTalk();
  await button(page, 'Thử lại').click();
  // The score 0.741 is 74.1 percent and is shown as 75%, so it is not simply rounded to the
  // nearest whole number.
  await expect(page.getByText('75%')).toBeVisible();

  await button(page, 'Xem lại câu trả lời của bạn').click();
  await Promise.all([isHeard(page, 'hello.mp3'), button(page, 'Nghe lại: Hello').click()]);
  await server.answer(VOICE, { times: 1, httpStatus: 500, body: { message: 'Chưa đọc được' } });
  await button(page, 'Brother').click();
  await expect.poll(() => toasts).toContain('Chưa đọc được');
  await server.answerWith(VOICE, { audio_url: '/media/voices/hello.mp3' });
  await button(page, 'Brother').click();
  await button(page, 'Brother').click();
  // The word was pressed three times. The first request failed and the second one succeeded, so
  // the third press must play the voice already received without asking again.
  await expect.poll(async () => (await server.received(VOICE)).length).toBe(2);

  // Opening the next lesson fails once. The learner stays on the summary, where the same button
  // must still work.
  await server.answer(LESSON, { times: 1, httpStatus: 500, body: { message: 'Chưa mở được' } });
  await button(page, 'Học tiếp').click();
  await expect.poll(() => toasts).toContain('Chưa mở được');
  await button(page, 'Học tiếp').click();
  await expect(page.getByTestId('study-step')).toBeVisible();
});

test('guided practice after a talk opens in its own player', async ({
  page,
  server,
  study,
  finishTalk,
}) => {
  await server.answerWith(SUMMARY, { next_lesson: { lesson_id: 104 } });
  await finishTalk();
  // The id 9 differs from the talk's own step, so the save at the end can be traced to the
  // practice.
  const intro = { ...step('PRACTICE_INTRO', { title: 'Luyện nghe' }), lesson_detail_id: 9 };
  await server.answerWith(LESSON, { lesson_id: 104, lesson_details: [intro] });
  await button(page, 'Học tiếp').click();
  await expect(page.getByText('Luyện nghe')).toBeVisible();
  await button(page, 'Bắt đầu').click();
  await expect(learnTab(page)).toBeVisible();
  // Only the last save is compared, because earlier ones may belong to the talk.
  expect((await study.saves()).at(-1)).toMatchObject({ lesson_id: 104, lesson_detail_id: 9 });
});

test('an onboarding lesson continues after the summary of its talk', async ({
  page,
  server,
  study,
  finishTalk,
}) => {
  // An onboarding summary brings ready-made texts instead of scores. `satisfies` checks their
  // shape without changing the type of the object.
  await server.answerWith(SUMMARY, {
    elements: [
      { category: 'Trả lời được', result: '2/3', description: 'Số câu bạn đã trả lời' },
      { category: 'Phát âm', result: '80%', description: 'Độ chính xác trung bình' },
      { category: 'Phản xạ', result: '2.3s', description: 'Thời gian trả lời trung bình' },
    ],
  } satisfies ProduceVideoSummary);
  await finishTalk({ is_onboard_lesson: true });
  await expect(page.getByText('80%')).toBeVisible();
  await button(page, 'Tiếp tục').dblclick();
  await expect(nextQuestion(page)).toBeVisible();
  // Despite the double press there must be exactly one save, the one for the talk's step.
  expect(await study.saves()).toMatchObject([{ lesson_detail_id: 1 }]);
});
