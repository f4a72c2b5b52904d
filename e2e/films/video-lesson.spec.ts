/*
 * Takes a learner through the film lesson of a mission: watching, answering a question, reading
 * the subtitles on cards and going on to dub. Each test describes the film to the server with
 * `answerWithFilm` before `openMission` opens the lesson, as the lesson is built from that reply.
 * The page runs on a fast clock, and the first test changes to the real one for the states that
 * would pass too quickly. Playback is read from the `video` elements of the page.
 */
import type { Page } from '@playwright/test';

import { setClock } from '../fast-clock';
import { button, expect, skipToEnd, test, type ServerDesk } from '../test';

test.use({ pageClock: 'fast' });

const DETAIL = '/learnext/api/v1/video/dub/detail';
/** The id of the film in the dubbing mission of level 8. */
const FILM = 3;
/**
 * With these missions done, the button on the road leads to the film lesson and not to an earlier
 * mission.
 */
const DONE = { 801: 5, 802: 5, 803: 3, 804: 3, 805: 2 };

/**
 * The `baseURL` fixture can be undefined. The default then leaves a path without a host.
 */
const clip = (baseURL = '', name = 'a-taxi-to-the-airport') => `${baseURL}/media/films/${name}.mp4`;
const clips = (address: string) => ({ link: address, link_background: address });

/**
 * Times are in milliseconds, and a new line starts every ten seconds: the second one runs from
 * 10000 to 19500. The first test relies on these numbers when it checks a jump and when it moves
 * the film. `start_time` is text and `end_time` is a number, so both forms occur.
 */
const scripts = ['Good morning.', 'Two kilos, please.', 'Goodbye.'].map((script_en, place) => ({
  id: place + 1,
  number_order: place + 1,
  start_time: String(place * 10_000),
  end_time: 9500 + place * 10_000,
  script_en,
  script_vi: ['Chào buổi sáng.', 'Cho tôi hai cân.', 'Tạm biệt.'][place],
}));
const qa = {
  question: 'What does she buy?',
  answer_1: 'Two kilos of apples',
  answer_2: 'A new hat',
};

/**
 * `video` is spread after the id, so a test can replace the id with its own.
 */
const answerWithFilm = (server: ServerDesk, video: object) =>
  server.answerWith(DETAIL, { turn_play: 1, video: { id: FILM, ...video } });

async function openMission(page: Page, server: ServerDesk, token: string) {
  await server.standAt({ token, road: 'TU_VUNG', level: 8, missions: DONE });
  await page.goto('/');
  await button(page, 'Tiếp tục').click();
}

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
/** Slows the film down, so that a busy machine has enough time to check the current line. */
const slowDown = (page: Page) =>
  page.locator('video:visible').evaluate((film: HTMLVideoElement) => {
    // At this speed a line of 9.5 seconds takes more than two minutes.
    film.playbackRate = 0.07;
  });
/** How many films are playing. */
const playing = (page: Page) =>
  page
    .locator('video')
    .evaluateAll((films) => films.filter((film) => !(film as HTMLVideoElement).paused).length);

test('after a wrong answer, a learner watches the film with both subtitles and goes on to dub it', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  const { token } = await signIn();
  await answerWithFilm(server, { ...clips(clip(baseURL)), scripts, qa });
  await openMission(page, server, token);
  await tab(page, 'Nghe hiểu').click();
  await expect(page.getByText('Xem hết video để trả lời câu hỏi nhé!')).toBeVisible();
  await expect(page.getByText('Phụ đề đang được ẩn.')).toBeVisible();
  await expect.poll(() => playing(page)).toBe(1);

  // The question is answered after the film, so the test skips to its end instead of watching it.
  await skipToEnd(page.locator('video:visible'));
  // With the fast clock, the verdict would disappear before the test could check it.
  await setClock(page, 'real');
  await button(page, qa.answer_2).click();
  await expect(button(page, `${qa.answer_2}: sai`)).toHaveCSS(
    'background-color',
    'rgb(255, 149, 0)',
  );
  // The right answer stays white, so a wrong choice doesn't give it away.
  await expect(button(page, qa.answer_1)).toHaveCSS('background-color', 'rgb(255, 255, 255)');
  await expect(page.getByText('Tiếc ghê 😥')).toBeVisible();

  await button(page, 'Xem lại phụ đề Anh - Việt').click();
  await slowDown(page);
  await expect(page.getByText('Chào buổi sáng.')).toBeInViewport();
  // Pressing a word opens its meaning and pauses the film. Going back closes the meaning, and the
  // film plays on.
  await button(page, 'morning.').click();
  await expect(page.getByText('- buổi sáng')).toBeVisible();
  expect(await playing(page)).toBe(0);
  await page.goBack();
  await expect.poll(() => playing(page)).toBe(1);

  // An arrow key moves the cards, and the film jumps to the new card's line, as after a swipe.
  const goesTo = page.locator('video:visible').evaluate(
    (film: HTMLVideoElement) =>
      new Promise((tell) => {
        film.addEventListener('seeking', () => tell(film.currentTime), { once: true });
      }),
  );
  // The key press goes to the focused element, so the focus must have returned to the card first.
  await expect(button(page, 'morning.')).toBeFocused();
  await page.keyboard.press('ArrowRight');
  // The second line starts at 10000 milliseconds, which is 10 seconds in the film.
  expect(await goesTo).toBe(10);
  await expect(page.getByText('Cho tôi hai cân.')).toBeInViewport({ ratio: 1 });
  // When the film moves on, the cards follow.
  await page.locator('video:visible').evaluate((film: HTMLVideoElement) => {
    // This is after the end of the second line at 19.5 and just before the third at 20. At a speed
    // of 0.07, the missing 0.1 seconds take about 1.4 seconds.
    film.currentTime = 19.9;
  });
  await expect(page.getByText('Tạm biệt.')).toBeInViewport({ ratio: 1 });
  await tab(page, 'Lồng tiếng').click();
  await expect.poll(() => playing(page)).toBe(0);

  await setClock(page, 'fast');
  await tab(page, 'Nghe hiểu').click();
  await button(page, 'Phát').click();
  await skipToEnd(page.locator('video:visible'));
  // The question has been answered by now, so the end of the film no longer offers the subtitles,
  // only the way on to dubbing.
  await expect(button(page, 'Xem lại phụ đề Anh - Việt')).toBeHidden();
  await button(page, 'Luyện tập lồng tiếng').click();
  await expect(page.getByText('Bí kíp lồng tiếng')).toBeVisible();
});

test('a learner can answer the question even if the film does not play', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  const { token } = await signIn();
  // The request succeeds, but its body is text, so the browser has nothing it can play. The route
  // must exist before the lesson asks for the film.
  await page.route(clip(baseURL), (route) => route.fulfill({ body: 'No film.' }));
  await answerWithFilm(server, { ...clips(clip(baseURL)), scripts, qa });
  await openMission(page, server, token);
  await tab(page, 'Nghe hiểu').click();
  await button(page, qa.answer_1).click();
  await expect(button(page, 'Luyện tập lồng tiếng')).toBeVisible();
});

test('a learner can retry a film that cannot be loaded, and leave the lesson', async ({
  page,
  server,
  signIn,
  baseURL,
}) => {
  const { token } = await signIn();
  // The id differs from that of the mission's film, and the lesson must offer a retry instead of
  // showing it.
  await answerWithFilm(server, { id: FILM + 1, ...clips(clip(baseURL)) });
  await openMission(page, server, token);
  const retry = button(page, 'Thử lại');
  await expect(retry).toBeVisible();
  // Now the id is right, but the address leads to a film that doesn't exist.
  await answerWithFilm(server, clips(clip(baseURL, 'missing')));
  await retry.click();
  await expect(retry).toBeVisible();

  // This film has neither lines nor a question.
  await answerWithFilm(server, clips(clip(baseURL)));
  await retry.click();
  await tab(page, 'Nghe hiểu').click();
  await expect.poll(() => playing(page)).toBe(1);
  await page.goBack();
  await expect(page.getByText('Bạn muốn dừng học?')).toBeVisible();
  await button(page, 'Tạm dừng').click();
  await expect(button(page, 'Tiếp tục')).toBeVisible();
  // Leaving must remove the film from the page, and not just pause it.
  await expect(page.locator('video')).toHaveCount(0);
});
