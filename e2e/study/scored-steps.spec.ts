/*
 * Tests of the steps that score how a learner pronounces a text, word by word. For a card, the
 * test sets the score, records a take that stops by itself, and checks what the score opens up:
 * practice cards, the button for continuing, or playback of a single word. The phrase is scored
 * live and stopped by hand. Two tests also wrap the page's own media methods before the app loads,
 * since what is being heard can't be read from the screen.
 */
import type { Page } from '@playwright/test';

import { toWav } from '../../src/media/microphone/wav';
import { setClock } from '../fast-clock';
import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button } from '../test';
import { watchToasts } from '../toasts';

test.use({ permissions: ['microphone'] });

const TAKES = '/communicate/save_learning_card_result';
const BANNER = 'Bạn phát âm mãi mà vẫn thấp điểm?';
/** Enough time for a take, its upload and its score on a busy machine. */
const SCORED = { timeout: 15_000 };

/**
 * The two sections are the cards for practice that a low score gives access to.
 */
const card = step('LEARNING_CARD', {
  sentence_en: 'Green tea',
  sentence_vi: 'Trà xanh',
  improve_section: [{ sentence_en: 'Green' }, { sentence_en: 'Tea' }],
});

/**
 * Each word gets the same score and is its own single letter, which is enough for steps that show
 * whole words.
 */
const wordsOf = (text: string, score: number) =>
  text.split(' ').map((word) => ({
    word,
    score,
    letters: [{ letter: word, score, phones: [] }],
  }));

/**
 * The total and the words share one score, so 0.65 for 'Green tea' means 0.65 for both words.
 */
const scored = (text: string, total_score: number) => ({
  total_score,
  result: wordsOf(text, total_score),
});

/** Starts a take. If the text is short, the recording stops by itself. */
const record = (page: Page) => button(page, 'Ghi âm').click();

test('a card offers practice after a low first score, and the learner can continue after two fair takes', async ({
  page,
  server,
  study,
}) => {
  const toasts = await watchToasts(page);
  await server.answerWith(TAKES, {});
  await study.open([card, plainStep]);

  // The first score is low enough for the offer of practice, and one take is not enough to
  // continue.
  await server.answerCheck(scored('Green tea', 0.65));
  await record(page);
  await expect(page.getByText(BANNER)).toBeVisible(SCORED);
  await expect.poll(() => toasts).toContain('Cố lên nhé, sắp chính xác rồi');
  await expect(button(page, 'Next')).toBeHidden();

  // The second score is lower still, yet it brings the button, so what counts here is not an
  // improvement.
  await server.answerCheck(scored('Green tea', 0.45));
  await record(page);
  await expect(button(page, 'Next')).toBeVisible(SCORED);
  await expect(page.getByText(BANNER)).toBeHidden();
  const save = { lesson_turn_play: 7, lesson_detail_id: 1, is_use_socket: false };
  // Both takes are saved with their own scores, in the order in which they were spoken.
  await expect
    .poll(async () => (await server.received(TAKES)).map(({ body }) => body))
    .toMatchObject([
      { ...save, result: { total_score: 0.65 } },
      { ...save, result: { total_score: 0.45 } },
    ]);

  // The second press must not answer or skip the step that follows.
  await button(page, 'Next').dblclick();
  await expect(nextQuestion(page)).toBeVisible();
  await expect.poll(study.saves).toMatchObject([{ is_correct_at_first_try: false }]);
});

test("a step's spoken introduction pauses while the learner is asked whether to stop, and then continues", async ({
  page,
  study,
  baseURL,
}) => {
  // Keeps the element that was played last, so the test can ask for its state. The braces keep
  // `play` out of the page's globals.
  await page.addInitScript(`{
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      window.voice = this;
      return play.call(this);
    };
  }`);
  // A position above 0 is required as well, because an element may count as playing before any
  // sound has come.
  const isHeard = () => page.evaluate('!!window.voice && !voice.paused && voice.currentTime > 0');
  const intro_audio = `${baseURL}/media/weekend.mp3`;
  await study.open([step('SPEAKING_PHRASE', { sentence: 'trà', phrase: 'tea', intro_audio })]);
  // The voice needs real time here, so that it is still speaking when the learner stops.
  await setClock(page, 'real');
  await expect.poll(isHeard).toBe(true);
  await button(page, 'Dừng học').click();
  await expect.poll(isHeard).toBe(false);
  const heardUntil = Number(await page.evaluate('voice.currentTime'));
  await button(page, 'Học tiếp').click();
  await expect.poll(isHeard).toBe(true);
  // A voice that started again from the beginning would be behind the place where it paused.
  expect(await page.evaluate('voice.currentTime')).toBeGreaterThanOrEqual(heardUntil);
});

test('the cards for practice slide in one by one', async ({ page, server, study }) => {
  await server.answerWith(TAKES, {});
  await study.open([card, plainStep]);
  await server.answerCheck(scored('Green tea', 0.2));
  await record(page);
  await button(page, 'Cải thiện ngay').dblclick(SCORED);

  // Each pair names the card that is due and a text that must still be out of sight: first the
  // next card, then the card that practice began from.
  for (const [text, other] of [
    ['Green', 'Tea'],
    ['Tea', 'Trà xanh'],
  ] as const) {
    // The same text can be on the page more than once, and the last one is the practice card.
    await expect(page.getByText(text, { exact: true }).last()).toBeInViewport({ ratio: 1 });
    await expect(page.getByText(other, { exact: true })).not.toBeInViewport();
    await server.answerCheck(scored(text, 0.9));
    await record(page);
    await button(page, 'Next').click(SCORED);
  }
  await expect(nextQuestion(page)).toBeVisible();
});

test('a learner who presses a word hears only that word of their take', async ({
  page,
  server,
  study,
}) => {
  // Notes where each playback began and where it was paused. A pause of something that isn't
  // playing is left out, so each playback adds exactly two numbers.
  await page.addInitScript(`{
    const { pause } = HTMLMediaElement.prototype;
    window.heard = [];
    HTMLMediaElement.prototype.pause = function () {
      if (!this.paused) heard.push(this.played.start(0), this.currentTime);
      pause.call(this);
    };
  }`);
  // Six seconds of silence: 6 × 8000 samples at 8000 a second.
  const body = Buffer.from(toWav([new Int16Array(6 * 8000)], 8000));
  // The header tells the browser that it may jump within the file, which playing from the middle
  // needs.
  await page.route('**/take.wav', (route) =>
    route.fulfill({ body, headers: { 'Accept-Ranges': 'bytes' } }),
  );
  await server.answerWith(TAKES, {});
  await study.open([card, plainStep]);
  const [green, tea] = wordsOf('Green tea', 0.8);
  // Only 'tea' gets times, so its part runs from 1.2 to 1.7 seconds of the take.
  const result = [green!, { ...tea!, start_time: 1.2, end_time: 1.7 }];
  await server.answerCheck({ total_score: 0.8, result, audio_url: '/take.wav' });
  await record(page);
  await button(page, 'tea').click(SCORED);

  const ownTake = button(page, 'Nghe lại giọng của bạn');
  // Waits until the button can be pressed, while the fast clock still hurries the opening along.
  await ownTake.click({ trial: true });
  await setClock(page, 'real');
  // Forgets whatever the page has played so far. The array is emptied and not replaced, so the
  // wrapper keeps writing to the same one.
  await page.evaluate('heard.length = 0');
  await ownTake.click();
  await expect.poll(() => page.evaluate('heard.length')).toBe(2);
  const [from, to] = await page.evaluate<number[]>('heard');
  expect(from).toBeCloseTo(1.2);
  expect(to).toBeGreaterThanOrEqual(1.7);
  // The pause may come late on a busy machine, but it must come well before the file ends at 6
  // seconds.
  expect(to).toBeLessThan(4);

  // Back closes only the view of the word, and the card below can still be finished.
  await page.goBack();
  await expect(ownTake).toBeHidden();
  await button(page, 'Next').click();
  await expect(nextQuestion(page)).toBeVisible();
});

test('a phrase is scored while the learner speaks, and after the second take, any score lets them continue', async ({
  page,
  server,
  study,
}) => {
  await server.answerWith(TAKES, {});
  const phrase = { sentence: 'Tôi thích <b>trà xanh</b>', phrase: 'green tea', ipa: '/gri:n ti:/' };
  await study.open([step('SPEAKING_PHRASE', phrase), plainStep]);
  await setClock(page, 'real');

  // In the second round, the first two checks show that one take with 0.2 doesn't let the learner
  // continue, and that the words of that take are hidden again.
  for (const takes of [1, 2]) {
    await expect(button(page, 'TIẾP TỤC')).toBeHidden();
    await expect(button(page, 'green')).toBeHidden();
    const result = { text: 'green tea', total_score: 0.2, words: wordsOf('green tea', 0.2) };
    await server.answerTurn({ delay: 500, messages: [{ result, pass: false }] });
    await record(page);
    // Turns are counted from 0, so take 1 is turn 0. Until it has begun, its sound counts as none.
    await expect
      .poll(async () => (await server.turns())[takes - 1]?.chunks ?? 0, SCORED)
      .toBeGreaterThan(20);
    await button(page, 'Dừng ghi âm').click();
    // One more save for each round shows that this take has been scored before the next begins.
    await expect.poll(() => server.received(TAKES), SCORED).toHaveLength(takes);
    await expect(page.getByText('/gri:n ti:/')).toBeVisible();
  }

  await expect(button(page, 'green')).toBeVisible();
  // The score is still 0.2, so it is the number of takes that opens the way.
  await button(page, 'TIẾP TỤC').click();
  await expect(nextQuestion(page)).toBeVisible();
});
