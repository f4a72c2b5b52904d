/*
 * Tests of the drill in which a learner hears a sentence, repeats its phrases one at a time and
 * then says all of it. The takes are normally scored live: `sayLive` sets the reply for the next
 * turn, records, and stops once the server has received some sound. A good score moves the drill
 * on by itself, and a low one leaves a button for continuing. The other tests disturb this course
 * with a take without a score, a screen on top, a browser that hides its permissions, and scoring
 * by upload.
 */
import type { Page } from '@playwright/test';

import { setClock } from '../fast-clock';
import { listen } from '../open-lines';
import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button, changeReply, type ServerDesk } from '../test';

// With permission given in advance, no question about the microphone interrupts the drill.
test.use({ permissions: ['microphone'] });

const COUNTS = 'PUT /retention/speak';
const TAKES = '/communicate/save_learning_card_result';
const RED = 'rgb(249, 141, 125)';
const GREEN = 'rgb(113, 215, 139)';
/** Enough time for a take, its upload and its score on a busy machine. */
const SCORED = { timeout: 15_000 };

/**
 * The drill has three parts to say: the two phrases and then the sentence that they form. The
 * second phrase has no sound file, so it must go on without one.
 */
const drill = (baseURL = '') =>
  step('LOOP_SENTENCE', {
    image: `${baseURL}/media/pictures/lesson-barista.png`,
    sentence_en: 'Green tea to go, please.',
    sentence_vi: 'Cho tôi trà xanh mang đi.',
    sentence_audio: `${baseURL}/media/voices/hello.mp3`,
    phrases: [
      { phrase: 'Green tea', phrase_audio: `${baseURL}/media/voices/hello.mp3` },
      { phrase: 'to go, please.', phrase_audio: `${baseURL}/media/none.mp3` },
    ],
  });

/** The card with the text that the learner should say next. */
const card = (page: Page, text: string | RegExp) => button(page, text);

/**
 * Records a take that is scored live. Without `total_score`, the server ends the scoring as if it had heard
 * nothing.
 */
async function sayLive(page: Page, server: ServerDesk, total_score?: number) {
  const result = total_score === undefined ? undefined : { total_score, text: '', words: [] };
  await server.answerTurn({ messages: result ? [{ result }] : [] });
  // The number of turns so far is also the index of the one that is about to begin.
  const before = (await server.turns()).length;
  await button(page, 'Ghi âm').click();
  // Until the turn has begun there is no entry for it, which counts as no sound received.
  const heard = async () => (await server.turns())[before]?.chunks ?? 0;
  // Stopping earlier could end the take before enough sound has reached the server.
  await expect.poll(heard, SCORED).toBeGreaterThan(5);
  await button(page, 'Dừng ghi âm').click();
}

test('a learner hears a sentence, says it phrase by phrase, and then says all of it', async ({
  page,
  server,
  study,
  baseURL,
}) => {
  await server.answerWith(TAKES, {});
  await study.open([drill(baseURL), plainStep]);
  const goOn = button(page, 'Tiếp tục');

  await expect(card(page, 'Green tea')).toBeVisible(SCORED);
  // A score of 0.5 is just enough: the next phrase comes without a press.
  await sayLive(page, server, 0.5);
  await expect(card(page, 'to go, please.')).toBeVisible(SCORED);
  await expect(goOn).toBeHidden();

  // A score of 0.49 is just too low: the phrase turns red and stays until the learner continues.
  await sayLive(page, server, 0.49);
  await expect(card(page, 'to go, please.').getByText('to go, please.')).toHaveCSS('color', RED);
  // The second press must not skip the whole sentence, which comes next.
  await goOn.dblclick(SCORED);

  // The pattern needs the start of the whole sentence, so the card of the first phrase doesn't
  // match.
  const whole = card(page, /^Green tea to go, please/);
  await expect(whole).toBeInViewport({ ratio: 1 });
  await sayLive(page, server, 0.8);
  await expect(whole.getByText('Green tea')).toHaveCSS('color', GREEN);
  await expect(button(page, 'Ghi âm')).toBeHidden();
  // After 0.8 no press is needed, as the drill ends by itself.
  await expect(nextQuestion(page)).toBeVisible(SCORED);

  // Every take is counted, the failed one included.
  expect(await server.received(COUNTS)).toHaveLength(3);
  const save = { lesson_turn_play: 7, lesson_detail_id: 1 };
  // The live message is saved as it came, with its own `result` inside, so the score lies two
  // levels deep. The takes are listed in the order in which they were spoken.
  await expect
    .poll(async () => (await server.received(TAKES)).map(({ body }) => body))
    .toMatchObject(
      [0.5, 0.49, 0.8].map((total_score) => ({ ...save, result: { result: { total_score } } })),
    );
  await expect.poll(study.saves).toHaveLength(1);
});

test('after a take without a score, the learner can still continue, and play the phrase', async ({
  page,
  server,
  study,
  baseURL,
}) => {
  await server.answerWith(TAKES, {});
  await study.open([drill(baseURL), plainStep]);
  await expect(card(page, 'Green tea')).toBeVisible(SCORED);
  // On the fast clock, the verdict on the first take would be gone before the second begins.
  await setClock(page, 'real');
  await sayLive(page, server, 0.1);
  // This take begins while the verdict on the last one is still shown.
  await sayLive(page, server);
  // The card can be pressed again, so the missing score has not left the drill waiting.
  await expect(card(page, 'Green tea')).toBeEnabled(SCORED);
  await button(page, 'Tiếp tục').click();
  await expect(card(page, 'to go, please.')).toBeVisible();
  // The button was earned by the takes of the first phrase and must not carry over to the second.
  await expect(button(page, 'Tiếp tục')).toBeHidden();
});

test('a screen that opens above the drill doesn’t end it, but closes the microphone', async ({
  page,
  server,
  study,
}) => {
  // Listening starts before the lesson, so that a line opened at any time is noticed.
  const openLines = await listen(page);
  const data = { sentence_en: 'Green tea', sentence_audio: '/media/weekend.mp3' };
  await study.open([step('LOOP_SENTENCE', data), plainStep]);
  const cover = button(page, 'Debug tools');
  // The drill is covered right at its start, and has to reach the card after the learner returns.
  await cover.click();
  await button(page, 'Back').click();
  await expect(card(page, 'Green tea')).toBeVisible(SCORED);

  await button(page, 'Ghi âm').click(SCORED);
  // The other screen opens only when sound is really arriving, so there is an open microphone to
  // close.
  await expect.poll(async () => (await server.turns())[0]?.chunks, SCORED).toBeGreaterThan(5);
  expect(await openLines()).toEqual(['audio']);
  await cover.click();
  await expect.poll(openLines).toEqual([]);
  await button(page, 'Back').click();
  await expect(card(page, 'Green tea')).toBeVisible();
});

test('the drill continues in a browser that never reports the microphone as allowed', async ({
  page,
  server,
  study,
  baseURL,
}) => {
  // The browser claims that permission is still to be asked for and lists no devices, although
  // recording works. The drill must not wait for either to change.
  await page.addInitScript(() => {
    const status = Object.assign(new EventTarget(), { state: 'prompt' });
    navigator.permissions.query = async () => status as PermissionStatus;
    navigator.mediaDevices.enumerateDevices = async () => [];
  });
  await server.answerWith(TAKES, {});
  await study.open([drill(baseURL), plainStep]);
  await expect(card(page, 'Green tea')).toBeVisible(SCORED);
  await sayLive(page, server, 0.5);
  await expect(card(page, 'to go, please.')).toBeVisible(SCORED);
  await sayLive(page, server, 0.5);
  await expect(card(page, /^Green tea to go, please/)).toBeInViewport({ ratio: 1, ...SCORED });
});

test('takes that are scored by upload are neither counted nor saved', async ({
  page,
  server,
  study,
}) => {
  // Turns live scoring off for this learner, so takes go to the server as files.
  await changeReply(page, '**/learnfeed/branches?*', () => ({ is_use_socket: false }));
  await study.open([step('LOOP_SENTENCE', { sentence_en: 'Green tea' }), plainStep]);

  await setClock(page, 'real');
  // There is no live turn to watch here, so this take doesn't count chunks as `sayLive` does.
  const say = async () => {
    await button(page, 'Ghi âm').click(SCORED);
    await button(page, 'Dừng ghi âm').click();
  };

  await server.answerCheck({ total_score: 0.4 });
  await say();
  const goOn = button(page, 'Tiếp tục');
  await expect(goOn).toBeVisible(SCORED);

  // The delay keeps the failing request open long enough to see the button disabled meanwhile.
  await server.answer('/speech', { httpStatus: 500, body: {}, delay: 1000, times: 1 });
  await say();
  await expect(goOn).toBeDisabled();
  // The failed take gives no score, but the low one before it still lets the learner continue.
  await expect(goOn).toBeEnabled(SCORED);

  await server.answerCheck({ total_score: 0.5 });
  await say();
  await expect(nextQuestion(page)).toBeVisible(SCORED);
  await expect.poll(study.saves).toHaveLength(1);
  // The first upload stands for the rest: it carries the sentence to compare with and the
  // recording as a WAV file.
  const [check] = await server.received('/speech');
  expect(check).toMatchObject({
    body: { 'text-refs': 'Green tea' },
    files: { 'audio-file': { name: 'test.wav', type: 'audio/wav' } },
  });
  // Checked at the end, after three takes, so a late request would have had time to arrive.
  expect(await server.received(COUNTS)).toEqual([]);
  expect(await server.received(TAKES)).toEqual([]);
});
