/*
 * Tests the step in which the learner says a word, with typing as the other way to answer. The
 * server's verdict on a recording is stubbed with answerCheck before each recording, and the tests
 * then follow the score, the toasts and the requests that save or skip a word. Further groups of
 * tests run without a microphone, where only typing or skipping is left, and on a small screen,
 * where the layout is measured.
 */
import type { Page } from '@playwright/test';

import type { LearnStepData } from '../../src/features/lessons/word-lessons/exercise';
import { setClock } from '../fast-clock';
import { exercise, expect, inSight, standsAt, test } from '../lessons';
import { button } from '../test';
import { watchToasts } from '../toasts';

test.use({ permissions: ['microphone'] });

const LEARNED = '/learnfeed/level/save-learning-deepl';
const SKIPPED = '/learnfeed/level/change-practice-deepl-status';

const word = (word_id: number, text: string, meaning_vi: string): LearnStepData => ({
  word_id,
  word: text,
  meaning_vi,
  description: 'Nói từ sau',
  pronunciation: `/${text}/`,
});
const tea = word(1, 'tea', 'trà');
const milk = word(2, 'milk', 'sữa');

/**
 * Both forms make up one step. The lesson opens the spoken one unless `isTyping` is set, and the
 * learner can switch to the other.
 */
const speaking = (data: LearnStepData) => [
  exercise('LEARN_SPEAKING_WORD', data),
  exercise('LEARN_SPEAKING_WORD_TYPE_MODE', data),
];

/**
 * Builds the server's verdict with the same score for the whole text, each word and each letter.
 * 'look forward to it' at 0.8 gives four results, the first with four letters.
 */
const scored = (text: string, score: number) => ({
  success: true,
  total_score: score,
  result: text.split(' ').map((part) => ({
    score,
    letters: [...part].map((letter) => ({ letter, score, phones: [] })),
  })),
});

/** Starts a recording. With a short word, it stops by itself after three seconds. */
const record = (page: Page) => button(page, 'Ghi âm').click();

test('the learner can continue after three weak tries, and the word is saved once', async ({
  page,
  server,
  lessons,
}) => {
  const toasts = await watchToasts(page);
  await server.answerWith(LEARNED, {});
  await lessons.openWords([[speaking(tea)], [speaking(milk)]]);

  // Every pass starts by checking that the learner cannot continue yet and that nothing is saved.
  // Only after the third weak try does the button appear. The toasts are compared in full, so the
  // space at the end of the first one matters.
  for (const [score, toast] of [
    [0.7, 'Cố đạt 75 điểm nhé '],
    [0.34, 'Cố thêm tí nữa nha'],
    [0.1, 'Không ổn rồi'],
  ] as const) {
    await expect(button(page, 'Tiếp tục')).toBeHidden();
    expect(await server.received(LEARNED)).toEqual([]);
    // Set anew in each pass, before the recording, so that every try gets its own score.
    await server.answerCheck(scored('tea', score));
    await record(page);
    // `toasts` keeps growing while the page runs, which is why the same array can be polled. It
    // also holds toasts that have already disappeared.
    await expect.poll(() => toasts, { timeout: 15_000 }).toContain(toast);
    // The screen shows the score in points: 0.34 becomes '34'.
    await expect(page.getByText(String(Math.round(score * 100)), { exact: true })).toBeVisible();
  }

  await button(page, 'Tiếp tục').click();
  await standsAt(page, 2);
  // One element in the array means one save, even though the word was tried three times.
  expect(await server.received(LEARNED)).toMatchObject([
    { body: { word_id: 1, level_mission_user_id: 101, turn_play: 7, type_learn: 'WORD' } },
  ]);
});

test('switching to typing ends the recording, and three wrong words reveal the answer', async ({
  page,
  server,
  lessons,
}) => {
  const toasts = await watchToasts(page);
  await server.answerWith(LEARNED, {});
  await lessons.openWords([[speaking(word(3, 'go on', 'tiếp diễn'))], [speaking(milk)]]);
  await setClock(page, 'real');
  await record(page);
  // Makes sure that a recording is really running, as otherwise the switch to typing would have
  // nothing to end.
  await expect(button(page, 'Dừng ghi âm')).toBeVisible();
  await page.getByText('Chế độ bấm').click();

  const slots = inSight(page.getByTestId('letter-slot'));
  const line = async () => (await slots.allTextContents()).join('');
  // The space in 'go on' has a slot of its own, so there are five.
  await expect(slots).toHaveCount(5);
  // The mode switch still has the focus. A typed space must not press it.
  for (const wrong of ['xx xx', 'yy yy']) {
    await page.keyboard.type(wrong);
    // Waits until the wrong letters are gone from the slots, so that the next word starts in empty
    // ones.
    await expect.poll(line).not.toContain(wrong[0]);
  }
  await page.keyboard.type('zz zz');
  // After the third mistake the answer itself fills the slots. It stays only for a while, so it is
  // polled every 100 ms, in real time.
  await expect.poll(line, { intervals: [100] }).toBe('go on');
  await setClock(page, 'fast');

  await standsAt(page, 2);
  expect(toasts).toEqual(expect.arrayContaining(['Thử lại bạn nhé!', 'Sai quá rồi']));
  expect(await server.received(LEARNED)).toHaveLength(1);
  // The recording that was cut off by the switch must not be sent for a score.
  expect(await server.received('/speech')).toEqual([]);
});

test('a learner who has reached the daily limit of recordings gets a popup about it, and no toast', async ({
  page,
  server,
  lessons,
}) => {
  const toasts = await watchToasts(page);
  await lessons.openWords([[speaking(tea)]]);
  // The limit is reported as a status inside the answer, and the title of the popup comes from
  // there as well.
  await server.answerCheck({ status: 429, data: { data: { title: 'Mai nói tiếp nhé' } } });
  await record(page);
  await expect(page.getByText('Mai nói tiếp nhé')).toBeVisible({ timeout: 15_000 });
  expect(toasts).not.toContain('Thử lại nhé');
});

test('a skipped word that the server refuses is sent again, and the learner can continue', async ({
  page,
  server,
  lessons,
}) => {
  const toasts = await watchToasts(page);
  await server.answerWith(LEARNED, {});
  // The failing status is in the body, without an `httpStatus`. The app has to notice such a
  // refusal too.
  await server.answer(SKIPPED, { body: { status: 500 } });
  const words = [tea, milk, word(3, 'egg', 'trứng'), word(4, 'rice', 'cơm')];
  await lessons.openWords(
    words.map((data) => [speaking(data)]),
    { isSignedIn: true, isTyping: true },
  );
  // Three words typed correctly in a row lead to the offer to skip. The window opens at the third
  // word, which is why word 3 is the one in the requests below.
  for (const data of words.slice(0, 3)) {
    await expect(page.getByText(data.meaning_vi!, { exact: true })).toBeVisible();
    // A letter that is typed before the slots are there would be lost.
    await expect(inSight(page.getByTestId('letter-slot'))).toHaveCount(data.word!.length);
    await page.keyboard.type(data.word!);
  }

  await button(page, 'Có, bỏ qua từ này').click();
  await expect(page.getByText('cơm', { exact: true })).toBeVisible();
  // The toast comes once saving has been given up. Waiting for it matters, because the requests
  // are read only once after this.
  await expect.poll(() => toasts).toContain('Chưa lưu được tiến trình học của bạn');
  // Two requests for the same word: the first attempt and the one repeat. The lesson goes on to
  // 'cơm' even though both were refused.
  expect(await server.received(SKIPPED)).toMatchObject([
    { body: { word_id: 3, practice_status: 'MEMORIZED' } },
    { body: { word_id: 3 } },
  ]);
});

test.describe('without access to the microphone', () => {
  // Replaces the permission that is granted at the top for the other tests.
  test.use({ permissions: [] });

  test('the learner is asked for access, continues by typing, and skips what cannot be typed', async ({
    page,
    lessons,
  }) => {
    // A locator is looked up anew at each use, so this one serves for both steps.
    const pass = button(page, 'Bỏ qua');
    const sentence = { ...milk, sentence: 'I drink ____.' };
    await lessons.openWords([[speaking(tea), exercise('PRACTICE_WORD_LEVEL_4', sentence)]]);
    await record(page);
    await button(page, 'Không').click();
    // The word can still be typed, so skipping is not offered here. The next exercise has no typed
    // form, and there it is.
    await expect(pass).toBeHidden();
    await button(page, 'Chế độ bấm').dblclick();
    for (const key of 'tea') await button(page, key).click();
    await standsAt(page, 2);
    await pass.click();
    await expect(button(page, 'Hoàn thành')).toBeVisible();
  });

  test('the learner skips phrases that cannot be typed, and no others', async ({
    page,
    lessons,
  }) => {
    const answers = { answer_1: 'trà', answer_2: 'sữa', answer_3: 'nước', answer_4: 'cơm' };
    await lessons.openPhrases([
      [exercise('LEARN_SPEAKING_PHRASE', tea)],
      [exercise('LEARN_GUESSING_IMAGE_WORD', milk)],
      [exercise('LEARN_CHOOSE_MEANING_PHRASE', { ...tea, ...answers })],
    ]);
    await record(page);
    await button(page, 'Không').click();
    // Each skip leads one place further. The third exercise is answered by choosing a meaning, so
    // the button has to be gone there.
    for (const place of [2, 3]) {
      await button(page, 'Bỏ qua').click();
      await standsAt(page, place);
    }
    await expect(button(page, 'trà')).toBeVisible();
    await expect(button(page, 'Bỏ qua')).toBeHidden();
  });
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('everything that appears with a score fits on the screen, and nothing else moves', async ({
    page,
    server,
    lessons,
    baseURL,
  }) => {
    const phrase = {
      ...word(5, 'look forward to it', 'rất mong chờ được gặp lại bạn trong thời gian tới'),
      suggest: `${baseURL}/media/weekend.mp4`,
    };
    await lessons.openWords([[exercise('PRACTICE_WORD_LEVEL_3', phrase)]]);
    const meaning = page.getByText(phrase.meaning_vi!);
    const mic = page.getByLabel('mic-test');
    await server.answerCheck(scored(phrase.word!, 0.8));
    await setClock(page, 'real');
    await record(page);
    // Measured during the recording, before there is a score. The same two boxes are measured
    // again once the score is shown and have to be equal to the pixel.
    const before = [await meaning.boundingBox(), await mic.boundingBox()];
    await button(page, 'Dừng ghi âm').click();
    await expect(button(page, 'Tiếp tục')).toBeVisible({ timeout: 15_000 });
    expect([await meaning.boundingBox(), await mic.boundingBox()]).toEqual(before);

    let bottom = 0;
    // The parts are listed from top to bottom. Each one has to start at or below the end of the
    // one before, so none overlap; starting from 0 also keeps the first one from leaving the
    // screen at the top.
    for (const part of [
      page.getByText('80', { exact: true }),
      page.getByText('ÔN TẬP TỪ VỰNG'),
      meaning,
      page.getByText(phrase.pronunciation!),
      page.getByText(phrase.word!, { exact: true }),
      page.getByRole('button', { name: /video/ }),
      mic,
    ]) {
      const { y, height } = (await part.boundingBox())!;
      expect(y).toBeGreaterThanOrEqual(bottom);
      bottom = y + height;
    }
    // `bottom` is now the lower edge of the microphone, and 640 is the height of the screen.
    expect(bottom).toBeLessThanOrEqual(640);
    // Guards against making room by shrinking the video until it can hardly be seen.
    expect((await page.locator('video').boundingBox())!.height).toBeGreaterThan(100);
  });
});
