import type { Locator, Page } from '@playwright/test';

import type {
  IpaDetailItem,
  IpaLessonDetail,
} from '../../src/features/sounds/pronunciation/newer-course';
import { button, expect, holdBack, placeAtRest, test, type ServerDesk } from '../test';
import { watchToasts } from '../toasts';

test.use({ permissions: ['microphone'], pageClock: 'fast' });

const SAVED = '/ipa/save_detail_result';
const VIDEO = '/media/good-morning.mp4';

const sheep = { word_en: 'sheep', word_vi: 'con cừu', check_ipa: '/iː/' };
const ship = { word_en: 'ship', word_vi: 'con tàu', check_ipa: '/ɪ/' };
const answers = [{ text: 'Có', is_right_answer: true }, { text: 'Không' }];

/** Opens this lesson of the newer pronunciation course from the Gym tab. */
async function openLesson(page: Page, server: ServerDesk, lesson: IpaLessonDetail) {
  await server.answerWith('/gym/ipa/lesson', { extend_ipa: { lesson_id: 7, button_text: 'Xem' } });
  await server.answerWith('/ipa/outline', { title: 'Âm dài, âm ngắn', button_text: 'Học thôi' });
  await server.answerWith('/ipa/detail_data', { lesson_id: 7, turn_play: 3, ...lesson });
  await server.answerWith('/ipa/lesson_summary', { title: 'Xong rồi' });
  await server.answerWith(SAVED, {});
  await page.goto('/');
  await page.getByRole('tab', { name: 'Gym' }).click();
  await page.getByText('Học phát âm').click();
  await button(page, 'Xem').click();
  await button(page, 'Học thôi').click();
}

/** Records a take in which the sound gets these scores, one for each word. */
async function say(page: Page, server: ServerDesk, sound: string, ...scores: number[]) {
  await server.answerCheck({
    success: true,
    // The app must ignore this total.
    total_score: 0.99,
    audio_url: 'http://localhost/take.wav',
    result: scores.map((score) => {
      const phones = [{ phone_ipa: sound, score }];
      return { score, phones, letters: [{ letter: 'ee', score, phones }] };
    }),
  });
  await button(page, 'Ghi âm').click();
}

/**
 * Drags a word of a pair to the left, which leads back to the first word. These swipes work the other way
 * round than usual.
 */
async function dragToTheLeft(word: Locator) {
  const { x, y } = await placeAtRest(word);
  const { mouse } = word.page();
  await mouse.move(x, y);
  await mouse.down();
  await mouse.move(x - 80, y, { steps: 8 });
  await mouse.up();
}

const saved = async (server: ServerDesk) =>
  (await server.received(SAVED)).map(({ body }) => body as Record<string, unknown>);

test('only the sound under study counts, in both kinds of spoken items', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  const items: IpaDetailItem[] = [
    { type: 'IPA_PAIR', lesson_detail_id: 1, data: { questions: [sheep, ship] } },
    { type: 'IPA_PAIR', lesson_detail_id: 2, data: { questions: [sheep] } },
    {
      type: 'IPA_PRONUNCIATION',
      lesson_detail_id: 3,
      data: { ...sheep, improve_instruction: 'Mẹo' },
    },
    { type: 'IPA_SELECT', lesson_detail_id: 4, data: { word_en: 'ship', answers } },
  ];
  const toasts = await watchToasts(page);
  const told = (text: string) =>
    expect.poll(() => toasts.join('\n'), { timeout: 15_000 }).toContain(text);
  await openLesson(page, server, { data: items });

  await say(page, server, 'iː', 0.75);
  await told('75');
  await button(page, 'Next').click();
  await expect(button(page, 'Next')).toBeHidden();
  await dragToTheLeft(page.getByText('ship', { exact: true }));
  await expect(page.getByRole('tab', { name: '/iː/', selected: true })).toBeVisible();
  await button(page, 'Next').click();
  await expect(button(page, 'Next')).toBeHidden();
  await say(page, server, 'ɪ', 0.4);
  await told('40Cố đạt 75 điểm nhé');
  await say(page, server, 'ɪ', 0.1);
  await told('10Không ổn rồi');
  await button(page, 'Next').click();

  await say(page, server, 'iː', 0.9, 0.5);
  await told('70Cố đạt 75 điểm nhé');
  await expect(page.getByText('Mẹo')).toHaveCount(1);
  await expect(button(page, 'Next')).toBeHidden();
  await say(page, server, 'iː', 0.2);
  await told('20Không ổn rồi');
  await button(page, 'Next').dblclick();
  await button(page, 'Không').dblclick();

  await expect(page.getByText('Xong rồi')).toBeVisible();
  const turn = { lesson_id: 7, turn_play: 3 };
  expect(await saved(server)).toMatchObject([
    { lesson_detail_id: 1, ...turn },
    { lesson_detail_id: 3, ...turn, score: 20, audio_url: 'http://localhost/take.wav' },
    { lesson_detail_id: 4, ...turn },
  ]);
  await button(page, 'Hoàn thành').click();
  await expect(button(page, 'Xem')).toBeVisible();
});

test('a video stops for its questions, and a missing video can be skipped', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  const phone = '0987650002';
  await signIn({ phone });
  const film = (lesson_detail_id: number, video_url: string): IpaDetailItem => ({
    type: 'IPA_INTERACTIVE_VIDEO',
    lesson_detail_id,
    data: {
      video_url,
      questions: [
        { question: 'Môi có tròn không?', timestamp: 500, answers },
        { question: 'Âm có dài không?', timestamp: 999_000, answers },
      ],
    },
  });
  await openLesson(page, server, {
    data: [film(1, baseURL + VIDEO), film(2, `${baseURL}/media/gone.mp4`)],
    drop_survey: { type: 'DROP', screen: 'IPA', feature: 'ipa' },
  });
  const survey = { url: `${baseURL}/survey`, type: 'SURVEY' };
  await server.answerWith('/ipa/lesson_summary', { title: 'Xong rồi', survey });

  await button(page, 'Không').click();
  await expect(button(page, 'Có: đúng')).toBeVisible();
  // A tap during a question shows the controls. The video must continue after the answer all the same.
  await page.getByTestId('film').click({ position: { x: 180, y: 200 } });
  await expect(button(page, 'Tiếp tục')).toBeHidden();
  await expect(page.getByText('Âm có dài không?')).toBeVisible();
  await button(page, 'Có').click();
  await button(page, 'Tiếp tục').click();

  // A survey asks why the learner is leaving, and they stay.
  await button(page, 'Dừng học').click();
  await button(page, 'Tiếp tục học').click();
  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Xong rồi')).toBeVisible();
  expect((await saved(server)).map((result) => result.lesson_detail_id)).toEqual([1, 1, 2]);

  // The survey's address contains the learner's phone number after the "#", so it isn't sent to the server.
  // The frame's title must not contain the number.
  await button(page, 'Hoàn thành').click();
  await expect(page.locator('iframe')).toHaveAttribute('src', new RegExp(`/survey#phone=${phone}`));
  await expect(page.locator('iframe')).toHaveAttribute('title', 'localhost');
});

test('a video and a recording that fail show an error, and load again at the next press', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  await signIn();
  const fail = (file: string, times: number) =>
    page.route(`**/${file}`, (route) => route.fulfill({ status: 404 }), { times });
  const isHeard = () =>
    page.waitForResponse((reply) => reply.url().endsWith('/weekend.mp3') && reply.ok());
  const trouble = page.getByText('THE LUMORA đang gặp chút vấn đề, bạn chờ chút nhé!');
  // The video fails twice: when it starts by itself, which shows no error, and at the first press.
  await fail('good-morning.mp4', 2);
  await fail('weekend.mp3', 1);
  const video_url = baseURL + VIDEO;
  const data = { ...sheep, video_url, audio: `${baseURL}/media/weekend.mp3` };
  await openLesson(page, server, {
    data: [{ type: 'IPA_PRONUNCIATION', lesson_detail_id: 1, data }],
  });

  const film = button(page, 'Phát video');
  await film.waitFor();
  await expect(trouble).toBeHidden();
  await film.click();
  await expect(trouble).toBeVisible();
  await film.click();
  const time = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);
  await expect.poll(time).toBeGreaterThan(0);
  await expect(trouble).toBeHidden();

  const speaker = button(page, 'Nghe mẫu');
  await speaker.click();
  await expect(trouble).toBeVisible();
  await Promise.all([isHeard(), speaker.click()]);
});

test('a lesson that takes long to load can be left', async ({ page, server, signIn }) => {
  await signIn();
  const release = await holdBack(page, /detail_data/);
  await openLesson(page, server, {});
  await expect(page.getByRole('progressbar', { name: 'Đang tải' })).toBeVisible();
  await button(page, 'Quay lại').click();
  await expect(button(page, 'Xem')).toBeVisible();
  release();
});
