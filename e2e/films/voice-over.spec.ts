/*
 * Dubs a film line by line and checks both what the learner sees and what the server receives.
 * `dub` prepares the replies and opens the film, `say` records a take with a chosen score, and
 * `goOn` waits for that score before it moves to the next line. The order matters: the score has
 * to be set on the server before the recording starts. The scores also name the sound files, so
 * the saved data show which takes were kept.
 */
import type { Page } from '@playwright/test';

import { button, expect, test, type ServerDesk } from '../test';
import { watchToasts } from '../toasts';

test.use({ permissions: ['microphone'] });

const DUBS = '/learnext/api/v1/video/dub';
/** Enough time for a take, its upload and its score on a busy machine. */
const SCORED = { timeout: 20_000 };

/** The lines are out of order, as the server may send them. */
const scripts = [
  {
    id: 12,
    number_order: 2,
    start_time: '3500',
    end_time: '4000',
    script_en: 'Great',
    script_vi: 'Tuyệt',
  },
  {
    id: 11,
    number_order: 1,
    start_time: 1000,
    end_time: 3000,
    script_en: 'How was your weekend',
    script_vi: 'Cuối tuần thế nào?',
  },
];

interface Clip {
  link: string;
  /**
   * If this is left out, the reply has no such field either, because `dub` spreads the clip into
   * the video.
   */
  link_background?: string;
}

/** Opens a film from the list, and starts to dub it. */
async function dub(page: Page, server: ServerDesk, clip: Clip) {
  // The way to the film starts at this campaign: its button opens the list of films to dub.
  await server.answerWith('/campaign/1', {
    id: 8,
    type: 'ROUTE',
    is_open: true,
    title: 'Lồng tiếng',
    router_button_tab: 'LIST_VOICE_OVER_SCREEN',
    banner_url: '/no-picture.png',
  });
  const video = { id: 7, name: 'The weekend', ...clip };
  // The method is part of the key, as requests with PUT go to addresses under the same path and
  // must not get this reply.
  await server.answerWith(`GET ${DUBS}`, { videos: [video], total_page: 1 });
  await server.answerWith(`GET ${DUBS}/detail`, { turn_play: 5, video: { ...video, scripts } });
  await page.goto('/');
  await button(page, 'Xem ngay').click();
  await page.getByText('The weekend').first().click();
  await button(page, 'Bắt đầu lồng tiếng').click();
}

/** Records the line on the card in the middle. The take gets this score. */
async function say(page: Page, server: ServerDesk, text: string, total_score: number) {
  // Each word gets the score of the whole line. For 0.8, the file is `/0.8.wav`, which can be
  // recognised later in the saved dub.
  const result = text.split(' ').map((word) => ({ word, score: total_score, letters: [] }));
  await server.answerCheck({ total_score, result, audio_url: `/${total_score}.wav` });
  await button(page, 'Ghi âm').click();
}

/** Presses the arrow to the next line. The arrow appears when the take has been scored. */
const goOn = (page: Page) => button(page, 'Câu tiếp theo').click({ force: true, ...SCORED });

test('a learner dubs a film line by line, and saves the dub', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  const link_background = `${baseURL}/media/good-morning.mp4`;
  await signIn();
  await dub(page, server, { link: `${baseURL}/media/weekend.mp4`, link_background });

  // The film pauses when the line has been played.
  await expect(button(page, 'Phát')).toBeVisible();
  // The line with `number_order` 1 comes first, although it was sent second. It runs from 1000 to
  // 3000 milliseconds, which gives 2 seconds for the recording.
  await expect(page.getByText('2s', { exact: true })).toBeVisible();
  await say(page, server, 'how was your weekend', 0.8);
  await expect(button(page, 'Đang ghi âm')).toBeVisible();
  await expect(button(page, 'Phát')).toBeHidden();
  await goOn(page);

  await expect(page.getByText('0.7s', { exact: true })).toBeVisible();
  await button(page, 'Nghe chậm').click();
  // Listening slowly also slows the line down for the take, so the time to record grows from 0.7
  // to 0.9 seconds. The saved dub then has a speed of 0.75 for this line.
  await expect(page.getByText('0.9s', { exact: true })).toBeVisible();
  await say(page, server, 'great', 0.65);
  await goOn(page);
  await button(page, 'Xem video của tôi').click();

  // The average of 0.8 and 0.65 is 0.725, which is shown and saved as 72, not 73.
  await expect(page.getByText('72%')).toBeVisible();
  const [saved] = await server.received(`PUT ${DUBS}/7/finish`);
  // Times are saved as numbers in seconds, whatever their form in the script: 1000 becomes 1, and
  // the text 3500 becomes 3.5. The lines are in the order of the film.
  expect(saved?.body).toMatchObject({
    turn_play: 5,
    score: 72,
    link_background,
    speak_data: [
      { script_id: 11, start_time: 1, end_time: 3, speed: 1, audio_dub: '/0.8.wav' },
      { script_id: 12, start_time: 3.5, end_time: 4, speed: 0.75, audio_dub: '/0.65.wav' },
    ],
  });
  // Apart from the final save, each line is sent once on its own, with the `turn_play` that came
  // with the film.
  const lines = await server.received(`PUT ${DUBS}/7`);
  expect(lines.map(({ body }) => [body.script_id, body.turn_play])).toEqual([
    [11, 5],
    [12, 5],
  ]);
});

test('a learner can dub a film whose file is missing, and retry a save that has failed', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  // The watching starts before the film opens, so that a message which disappears quickly is still
  // in the list.
  const toasts = await watchToasts(page);
  await signIn();
  await dub(page, server, { link: `${baseURL}/media/no-such-film.mp4` });
  await expect.poll(() => toasts).toContain('Đã có lỗi xảy ra bạn vui lòng thử lại nhé!');

  await say(page, server, 'how was your weekend', 0.8);
  // The first take must have its score before the next reply is set, or it could receive the 0
  // meant for the silent one.
  await expect(button(page, 'Câu tiếp theo')).toBeVisible(SCORED);
  // A silent take doesn't replace the good one.
  await server.answerCheck({ total_score: 0 });
  await button(page, 'Ghi âm').click();
  await expect.poll(() => toasts, SCORED).toContain('Bạn vui lòng thử lại');
  await goOn(page);
  await say(page, server, 'great', 0.65);
  await goOn(page);

  const finish = `PUT ${DUBS}/7/finish`;
  await server.answer(finish, { httpStatus: 500, body: {}, times: 2 });
  await button(page, 'Xem video của tôi').click();
  await expect.poll(() => toasts).toContain('Đã có lỗi xảy ra, bạn thử lại sau nha@');
  await button(page, 'Xem video của tôi').click();
  await expect(page.getByText('72%')).toBeVisible();
  // Two presses lead to three requests, so one failed request is repeated without a press. The
  // score is still 72, which shows that the silent take was not counted.
  expect(await server.received(finish)).toMatchObject([{ body: { score: 72 } }, {}, {}]);
});

test('a learner who leaves during a take is no longer recorded', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  await signIn();
  await dub(page, server, { link: `${baseURL}/media/weekend.mp4` });
  await button(page, 'Ghi âm').click();
  await expect(button(page, 'Đang ghi âm')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Bắt đầu lồng tiếng')).toBeVisible();
  // The first line is recorded for 2 seconds. After 2.5 seconds, a take that was still running
  // would have ended and been sent.
  await page.waitForTimeout(2500);
  expect(await server.received('/speech')).toEqual([]);
});

test.describe('without a microphone', () => {
  // This replaces the permission given at the top, for this group only.
  test.use({ permissions: [] });

  test('a learner can skip lines, and still gets a result', async ({
    page,
    server,
    signIn,
    baseURL,
  }) => {
    await signIn();
    await dub(page, server, { link: `${baseURL}/media/weekend.mp4` });
    await button(page, 'Ghi âm').click();
    // The window that explains the missing microphone may have either of these buttons.
    await button(page, /^(Không|Đã hiểu)$/).click();
    // Each line is recognised by its recording time.
    for (const window of ['2s', '0.7s']) {
      await expect(page.getByText(window, { exact: true })).toBeVisible();
      await button(page, 'Câu tiếp theo').click();
    }
    await button(page, 'Xem video của tôi').click();
    // Skipped lines have no takes, and the result is 0% instead of an error.
    await expect(page.getByText('0%')).toBeVisible();
  });
});
