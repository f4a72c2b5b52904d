import type { Page } from '@playwright/test';

import film from '../../server/features/talks/video-talk/first-talk.json';
import { contentOf } from '../../server/features/talks/video-talk/talk-film';
import { setClock } from '../fast-clock';
import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button, learnTab } from '../test';
import { playLesson } from '../whole-study';

const TURN = '/communicate/conversation_response_speech';

/** The timeout for what appears only after a part of the film has played. */
const FILM = { timeout: 30_000 };

const says = (...names: (keyof typeof film.lines)[]) =>
  contentOf(film, 5, names, { check_correct_answer: true });

test.describe.configure({ timeout: 120_000 });
test.use({ permissions: ['microphone'] });

const line = (page: Page, text: string) => page.getByText(text, { exact: true });

test('a learner answers a filmed character, is judged, and sees the result', async ({
  page,
  server,
  study,
}) => {
  await server.answerWith('/communicate/init_conversation', {
    lesson_id: 101,
    lesson_detail_id: 1,
    lesson_turn_play: 7,
    content: says('name'),
  });
  await server.answerWith(TURN, { content: says('goodbye') });
  await server.answerWith('/asr_en', { audio_url: '/take.wav', audio_script: 'hello' });
  const true_sentence = [{ question: 'Hello' }];
  await server.answerWith('/communicate/video_produce_summary', {
    true_sentence,
    summary_data: { true_sentence, pronounce_score: 0.55, response_time: 5.006 },
  });

  await study.open([step('CONVERSATION', { video_url: '/media/first-talk.mp4' })]);
  await expect(line(page, film.lines.name.en)).toBeVisible(FILM);
  await button(page, 'Ghi âm').click(FILM);
  // On the fast clock, the learner's words and the judgement could disappear before the test sees them.
  await setClock(page, 'real');
  await Promise.all([
    line(page, 'Hello').waitFor(FILM),
    page.getByLabel('Chính xác').waitFor(FILM),
    button(page, 'Dừng ghi âm').click(),
  ]);
  await setClock(page, 'fast');
  await expect(line(page, film.lines.goodbye.en)).toBeVisible(FILM);
  await expect(line(page, '55%')).toBeVisible(FILM);
  await expect(line(page, '5.01s')).toBeVisible();

  expect((await server.received(TURN)).map(({ body }) => body)).toEqual([
    expect.objectContaining({
      conversation_id: 5,
      lesson_turn_play: 7,
      message: 'hello',
      message_url: '/take.wav',
      response_time: expect.stringMatching(/^\d+\.\d$/),
    }),
  ]);
  expect(await study.saves()).toHaveLength(1);
  await button(page, 'Đóng').click();
  await expect(learnTab(page)).toBeVisible();
});

test('a learner talks about the family photo, listens to their answers, and fills in a survey', async ({
  page,
  server,
  study,
}) => {
  await study.openRoad({ isSignedIn: true, topic: 5, lessons: [501, 502], hasOutlines: false });
  await playLesson(page, server, button(page, /^(Bắt đầu học|Học tiếp)$/));
  // The points are shown before the talk's summary.
  await button(page, 'Tiếp tục').click(FILM);
  await button(page, 'Xem lại câu trả lời của bạn').click();
  const [recording] = await Promise.all([
    page.waitForResponse(/\.wav/),
    button(page, /^Nghe lại: /)
      .first()
      .click(),
  ]);
  expect(recording.ok()).toBe(true);

  await button(page, 'Học tiếp').click();
  for (const answer of ['Tuyệt vời', 'Rất thú vị!', 'Khá dễ', 'Có']) {
    await page.getByRole('radio', { name: answer, exact: true }).click();
    await button(page, 'Tiếp tục').click();
  }
  await page.getByRole('textbox').fill('Thêm nhiều bài như vậy nhé');
  await button(page, 'Tiếp tục').click();
  await button(page, 'Hoàn thành').click();
  await expect(learnTab(page)).toBeVisible();
});

test('a learner can try again or leave if the talk or its film fails', async ({
  page,
  server,
  study,
}) => {
  const OPENING = '/communicate/init_conversation';
  // Each try sends the request twice, so both have to fail.
  await server.answer(OPENING, { times: 2, httpStatus: 500, body: {} });
  await study.open([step('CONVERSATION', { video_url: '/media/no-such-film.mp4' })]);
  await button(page, 'Thử lại').click(FILM);
  await expect.poll(async () => (await server.received(OPENING)).length).toBe(3);
  await button(page, 'Quay lại').click(FILM);
  await expect(learnTab(page)).toBeVisible();
});

test.describe('without a microphone', () => {
  test.use({ permissions: [] });

  test('the lesson continues without the talk', async ({ page, study }) => {
    await study.open([step('CONVERSATION', { video_url: '/media/first-talk.mp4' }), plainStep]);
    await button(page, 'Ghi âm').click(FILM);
    await button(page, 'Không').click();
    await button(page, 'Bỏ qua').dblclick();
    await expect(nextQuestion(page)).toBeVisible();
    await expect.poll(study.saves).toMatchObject([{ lesson_detail_id: 1 }]);
  });
});
