import type { Page } from '@playwright/test';

import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button, writeStore, type ServerDesk } from '../test';
import { watchToasts } from '../toasts';

test.use({ permissions: ['microphone'] });

const RECORDING = 'http://localhost/recording.wav';
const SAVE_ANSWER = '/communicate/save_onboard_sentence';
const POST = 'POST /kivo-open/onboarding';

const bodies = async (server: ServerDesk, path: string) =>
  (await server.received(path)).map(({ body }) => body);

const question = {
  description: 'Bạn trả lời bằng tiếng Anh nhé',
  sentence_en: 'What do you do in your free time?',
  sentence_vi: 'Bạn làm gì lúc rảnh rỗi?',
  intro_audio: '/media/no-such-file.mp3',
  sentence_audio: '/media/no-such-file.mp3',
};
const ids = { lesson_id: 101, lesson_detail_id: 1, lesson_turn_play: 7 };

/** Records an answer, and waits until its words have been recognised. */
async function speak(page: Page, server: ServerDesk) {
  await server.answerWith('/asr_en', { audio_url: RECORDING, audio_script: 'I like TEA' });
  await button(page, 'Ghi âm').click();
  // The delay is needed because a press that follows another too quickly is ignored.
  await button(page, 'Dừng ghi âm').click({ delay: 400 });
  await expect(button(page, 'Xác nhận')).toBeEnabled();
}

/**
 * Returns a function that lists the state of each microphone that the page has opened: "live", or "ended"
 * once it is released.
 */
async function watchMicrophones(page: Page) {
  await page.addInitScript(() => {
    const microphones: MediaStreamTrack[] = [];
    Object.assign(window, { microphones });
    const { mediaDevices } = navigator;
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      microphones.push(...stream.getTracks());
      return stream;
    };
  });
  return () => page.evaluate<string[]>('microphones.map((track) => track.readyState)');
}

test("Quibo comments on a spoken answer, and the lesson continues even if the answer isn't saved", async ({
  page,
  study,
  server,
}) => {
  await server.answer(SAVE_ANSWER, { httpStatus: 500, body: {} });
  await study.open([
    step('ONBOARD_ANSWER', { ...question, complete_response: 'Ai cũng hiểu bạn.' }),
    plainStep,
  ]);
  await speak(page, server);
  await expect(page.getByText('I like tea')).toBeVisible();
  await button(page, 'Xác nhận').click();
  await expect(page.getByText('Được đấy bạn ơi')).toBeVisible();
  await expect(page.getByText('Ai cũng hiểu bạn.')).toBeVisible();
  await button(page, 'Tiếp tục').dblclick();
  await expect(nextQuestion(page)).toBeVisible();

  const saves = await bodies(server, SAVE_ANSWER);
  expect(saves).toHaveLength(1);
  expect(saves[0]).toMatchObject({
    ...ids,
    answer: 'i like tea',
    answer_url: RECORDING,
    response_time: expect.any(Number),
    device_id: expect.any(String),
  });
  expect(await study.saves()).toHaveLength(1);
});

test("the learner can't confirm an answer that wasn't understood", async ({
  page,
  study,
  server,
}) => {
  await study.open([step('ONBOARD_ANSWER', question), plainStep]);
  await server.answerWith('/asr_en', { audio_url: RECORDING, audio_script: '…' });
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click({ delay: 400 });
  await expect(page.getByText('Mình chưa hiểu ý bạn')).toBeVisible();
  await expect(button(page, 'Xác nhận')).toBeHidden();
});

test('the learner can skip a spoken question, even while recording', async ({
  page,
  study,
  server,
}) => {
  const microphones = await watchMicrophones(page);
  await study.open([step('ONBOARD_ANSWER', question), plainStep]);
  await expect(button(page, 'Mình chưa nói được')).toBeVisible();
  await button(page, 'Ghi âm').click();
  await expect.poll(microphones).toEqual(['live']);
  await button(page, 'Mình chưa nói được').click();
  await expect(page.getByText('Không sao cả')).toBeVisible();
  await expect(page.getByText('để Quibo dạy bạn nha!')).toBeVisible();
  await expect.poll(microphones).toEqual(['ended']);
  await button(page, 'Tiếp tục').click();
  await expect(nextQuestion(page)).toBeVisible();
  expect(await server.received(SAVE_ANSWER)).toEqual([]);
});

test('the feedback on a spoken answer opens above the lesson, which then continues', async ({
  page,
  study,
  server,
}) => {
  const microphones = await watchMicrophones(page);
  await server.answerWith(SAVE_ANSWER, { title: 'Tuyệt vời!', description: '<JadeGreen>Hay' });
  const answers = step('ONBOARD_ANSWER_V2', question);
  await study.open([answers, answers, plainStep]);
  await speak(page, server);
  await button(page, 'Xác nhận').click();
  await expect(page.getByText('Tuyệt vời!')).toBeVisible();
  await button(page, 'Bắt đầu ngay').dblclick();

  await expect(page.getByText('I like tea')).toHaveCount(0);
  await button(page, 'Ghi âm').click();
  await expect.poll(async () => (await microphones()).at(-1)).toBe('live');
  await button(page, 'Mình chưa nói được').click();
  await expect(page.getByText('Không sao đâu bạn ơi!')).toBeVisible();
  await expect.poll(async () => (await microphones()).at(-1)).toBe('ended');
  await button(page, 'Bắt đầu ngay').click();
  await expect(nextQuestion(page)).toBeVisible();

  expect(await bodies(server, SAVE_ANSWER)).toMatchObject([{ ...ids, answer: 'i like tea' }]);
  expect(await server.received(POST)).toEqual([]);
});

test.describe('the last question of the onboarding', () => {
  const newProfile = {
    name: 'An',
    age: '18-24',
    level: 'A1',
    motivation: 'work',
    source: 'friend',
  };
  const answers = [
    { type: 'USERNAME', answer: 'An' },
    { type: 'AGE', answer: '18-24' },
    { type: 'LEVEL', answer: 'A1' },
    { type: 'MOTIVATION', answer: 'work' },
    { type: 'SOURCE', answer: 'friend' },
  ];
  const posted = async (server: ServerDesk) =>
    (await bodies(server, POST)).map(({ onboarding_answers }) => onboarding_answers);

  async function open(page: Page) {
    const toasts = await watchToasts(page);
    await writeStore(page, { user: { newProfile } });
    await page.goto('/NETWORK_LOGGER_SCREEN?widget=SpokenQuestion');
    await button(page, 'Trả lời câu hỏi').click();
    return toasts;
  }

  test('is answered aloud, commented on, and sent with the other answers', async ({
    page,
    server,
  }) => {
    await server.answer(SAVE_ANSWER, { times: 1, httpStatus: 500, body: { message: 'Lỗi rồi' } });
    const toasts = await open(page);
    await speak(page, server);
    await button(page, 'Xác nhận').click();
    await expect.poll(() => toasts).toContain('Lỗi rồi');

    await server.answerWith(SAVE_ANSWER, { title: 'Tuyệt vời!' });
    await button(page, 'Xác nhận').click({ delay: 400 });
    await expect(page.getByText('Tuyệt vời!')).toBeVisible();
    expect(await posted(server)).toEqual([]);
    await button(page, 'Bắt đầu ngay').click();
    await expect(page.getByText(/^\d+%$/)).toBeVisible();
    const spoken = { type: 'QUESTION', answer: 'i like tea' };
    expect(await posted(server)).toEqual([[...answers, spoken]]);
  });

  test('can be skipped without losing the other answers', async ({ page, server }) => {
    await server.answer(POST, { times: 1, httpStatus: 500, body: { message: 'Lỗi rồi' } });
    const toasts = await open(page);
    await button(page, 'Mình chưa nói được').click();
    await expect.poll(() => toasts).toContain('Lỗi rồi');
    await server.answer(POST, { times: 1, delay: 1000 });
    await button(page, 'Mình chưa nói được').click({ delay: 400 });
    await expect(page.getByRole('progressbar')).toBeVisible();
    await expect(page.getByText('Không sao đâu bạn ơi!')).toBeVisible();
    // While the server is slow, a second press doesn't send the answers again.
    await server.answer(POST, { times: 1, delay: 1000, body: { status: 200, data: {} } });
    await button(page, 'Bắt đầu ngay').dblclick();
    await expect(page.getByRole('progressbar')).toBeVisible();
    await expect(page.getByText(/^\d+%$/)).toBeVisible();

    expect(await posted(server)).toHaveLength(3);
    const [, skipped, final] = await posted(server);
    expect(skipped).toEqual([...answers, { type: 'QUESTION' }]);
    expect(final).toEqual([...answers, { type: 'QUESTION', answer: '' }]);
  });
});
