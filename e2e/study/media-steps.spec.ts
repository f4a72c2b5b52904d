/*
 * Tests of the steps that play or embed media: a film with questions, a survey in a frame, spoken
 * introductions, and the script that is run in survey forms. They check where the media stands,
 * what is loaded and when, and that each step ends once. The film runs on the real clock
 * throughout, while the survey test changes clocks on the way. The last test needs no lesson: it
 * runs the script on a small page of its own and collects what the script reports.
 */
import type { Page } from '@playwright/test';

import { FORM_SCRIPT } from '../../src/features/feedback/reports-and-surveys/hosted-form/form-script';
import { setClock } from '../fast-clock';
import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button } from '../test';

/**
 * Times are in milliseconds and each clip lasts one second, so a start of 8000 gives a clip from
 * 8000 to 9000.
 */
const reply = (answer_en: string, start: number) => ({
  answer_en,
  answer_vi: 'Câu trả lời',
  answer_start_timestamp: start,
  answer_end_timestamp: start + 1000,
});

/** A film that has to jump back, because its second question comes before the replies to the first one. */
const film = (baseURL?: string) =>
  step('INTERACTIVE_VIDEO', {
    video: `${baseURL}/media/weekend.mp4`,
    questions: [
      {
        question_en: 'Are you free?',
        intro_end_timestamp: 1000,
        answers: [reply('Yes, I am.', 7000), reply('No, sorry.', 8000), reply('Maybe.', 9000)],
      },
      {
        question_en: 'Tea or coffee?',
        intro_start_timestamp: 3000,
        intro_end_timestamp: 4000,
        answers: [reply('Tea, please.', 5000)],
        outro_start_timestamp: 11_000,
        outro_end_timestamp: 12_000,
      },
    ],
  });

/**
 * Only these two plain values are copied out of the page. The video reports its position in
 * seconds, unlike the timestamps of the film.
 */
const videoOf = (page: Page) =>
  page
    .getByTestId('film')
    .locator('video')
    .evaluate(({ paused, currentTime }: HTMLVideoElement) => ({ paused, currentTime }));

// The block keeps these settings to the film test; at the top level they would apply to the other
// tests too.
test.describe(() => {
  // On the fast clock, the film would run past the end of its clips on a busy machine.
  test.use({ pageClock: 'real', viewport: { width: 320, height: 568 } });

  test('a film pauses for each question, and Back opens only one exit dialog', async ({
    page,
    study,
    server,
    baseURL,
  }) => {
    await study.open([film(baseURL), plainStep]);
    // A ratio of 1 means that each answer is wholly on the small screen, with no edge cut off.
    for (const answer of ['Yes, I am.', 'No, sorry.', 'Maybe.']) {
      await expect(button(page, `${answer} Câu trả lời`)).toBeInViewport({ ratio: 1 });
    }

    await page.evaluate(() => history.back());
    await expect(page.getByText('Bạn thực sự muốn thoát?')).toHaveCount(1);
    await button(page, 'Học tiếp').click();
    await expect(page.getByText('Bạn thực sự muốn thoát?')).toHaveCount(0);
    // The film waits at its question, and closing the dialog must not start it again.
    expect(await videoOf(page)).toMatchObject({ paused: true });

    await page.getByText('No, sorry.').click();
    await expect(page.getByText('Tea or coffee?')).toBeVisible();
    // The chosen reply begins at 8 seconds and the second question at 3, so a position below 8
    // shows that the film has jumped back.
    expect((await videoOf(page)).currentTime).toBeLessThan(8);
    // A press within a second of the last answer is ignored, so the answer is pressed until it works.
    await expect(async () => {
      await page.getByText('Tea, please.').click();
      await expect(page.getByText('Tea or coffee?')).toBeHidden({ timeout: 2000 });
    }).toPass();
    await expect(button(page, 'Tiếp tục')).toBeVisible();
    // The outro ends at 12 seconds, so the film has played its last clip by the time the button
    // appears.
    expect((await videoOf(page)).currentTime).toBeGreaterThanOrEqual(12);

    await button(page, 'Tiếp tục').click();
    await expect(nextQuestion(page)).toBeVisible();
    // The double dialog, the jump and the repeated presses must still leave a single request.
    expect(await server.received('/communicate/update_current_learn_lesson')).toHaveLength(1);
  });
});

test('a survey loads only when its step begins, and reacts only to its own form', async ({
  page,
  study,
}) => {
  // The page and the form send this same text later, so only the sender can make the difference.
  const message = JSON.stringify({ success: true });
  let loads = 0;
  // The form is served from here, and every request for it is counted.
  await page.route('https://forms.example/**', (route) => {
    loads += 1;
    const body = `<button onclick='parent.postMessage(\`${message}\`, "*")'>Send</button>`;
    return route.fulfill({ contentType: 'text/html', body });
  });
  const recap = step('INSTRUCTION_FINISH', { text_3_screen_2: 'Nhớ nhé' });
  await study.open([recap, step('SURVEY', { link: 'https://forms.example/a' }), plainStep]);
  await expect(button(page, 'Đã hiểu')).toBeVisible({ timeout: 30_000 });
  // The recap is still on the screen, so a form that was loaded ahead of its step would already be
  // counted.
  expect(loads).toBe(0);
  await button(page, 'Đã hiểu').click();

  await expect(button(page, 'Tiếp tục')).toBeVisible();
  // The page sends this to itself. It doesn't come from the form's frame, so it must not finish
  // the survey.
  await page.evaluate((text) => window.postMessage(text, '*'), message);
  // The survey still asks before it lets the learner leave, and goes on when they decline.
  await button(page, 'Thoát khảo sát').click();
  await button(page, 'Tiếp tục khảo sát').click();
  await expect(page.getByText('Khảo sát chưa kết thúc')).toBeHidden();
  await expect(button(page, 'Thoát khảo sát')).toBeVisible();

  // On the real clock, the notice about continuing can be seen before its time runs out. The fast
  // clock then shortens the wait.
  await setClock(page, 'real');
  await page.frameLocator('iframe').getByText('Send').click();
  await expect(page.getByText('sẽ tự động học tiếp sau')).toBeVisible();
  await setClock(page, 'fast');
  await expect(nextQuestion(page)).toBeVisible();
  // The dialog and the changes of clock must not have loaded the form again.
  expect(loads).toBe(1);
});

test('two introductions in a row play to their end, although some of their files are missing', async ({
  page,
  study,
  baseURL,
}) => {
  // Of the sounds and of the clips, one file exists and one is missing, so the step has to get
  // past both kinds of gap.
  const introduction = step('INSTRUCTION_INTRODUCE', {
    text_1_screen_1: 'Chào buổi sáng',
    audio_text_1_screen_1: `${baseURL}/media/voices/hello.mp3`,
    thumbnail_1: `${baseURL}/media/clips/good-morning-mom.mp4`,
    audio_question_highlight: `${baseURL}/media/none.mp3`,
    thumbnail_2: `${baseURL}/media/none.mp4`,
  });
  // Both steps have the same data, so the second has to start afresh and not pass for the finished
  // first one. Their ids, 1 and 2, tell the saves apart.
  await study.open([introduction, introduction, plainStep]);
  await expect(nextQuestion(page)).toBeVisible({ timeout: 40_000 });
  await expect.poll(study.saves).toMatchObject([{ lesson_detail_id: 1 }, { lesson_detail_id: 2 }]);
});

// The app only uses this script on phones, but a test can only run it in a browser.
test('the script for survey forms removes their header and footer, and reports the thank-you page once', async ({
  page,
}) => {
  // Another class name stands in front, so a match on the start of the attribute would miss the
  // header.
  await page.setContent('<p class="a Header-sc-1">Header</p><main>Question</main>');
  // Takes the place of the phone's web view and keeps each report. As the code is a string, its
  // undeclared names become globals that later calls can read.
  await page.evaluate('told = []; ReactNativeWebView = { postMessage: (text) => told.push(text) }');
  await page.evaluate(FORM_SCRIPT);
  const add = (html: string) =>
    page.evaluate((more) => document.body.insertAdjacentHTML('beforeend', more), html);

  // The footer arrives after the script has started, so one pass over the page at the start would
  // not be enough.
  await add('<p class="footer-wrapperstyles__x">Footer</p>');
  await expect(page.locator('body')).toHaveText('Question');
  // Removing parts of the form must not count as finishing it.
  expect(await page.evaluate('told')).toEqual([]);
  await add('<p data-qa="thank-you-screen-visible other">Thanks</p>');
  // Another change, with the thank-you page still there, must not cause a second report.
  await add('<p>More</p>');
  expect(await page.evaluate('told')).toEqual(['{"success":true}']);
});
