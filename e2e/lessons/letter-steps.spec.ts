/*
 * Tests the steps in which a word is filled in letter by letter, by tapping pieces, by typing or
 * by voice. Most lessons here hold the exercise under test and then NEXT, so reaching place 2
 * proves that the first one was solved. The clock is switched to real time around moments that are
 * short or measured, and back to fast afterwards where the test goes on.
 */
import type { Page } from '@playwright/test';

import { CommonColors } from '../../src/theme/colors';
import { setClock } from '../fast-clock';
import { exercise, expect, inSight, standsAt, test } from '../lessons';
import { button } from '../test';

test.use({ permissions: ['microphone'] });

/** The exercise that comes after the one under test, to show that the lesson moves on. */
const NEXT = exercise('PRACTICE_WORD_LEVEL_4', { word: 'rain', question: 'I like ____.' });

/**
 * Joins the slots into one string, so a half-filled word can be compared at once, as in
 * 'don_______'.
 */
const line = async (page: Page) =>
  (await inSight(page.getByTestId('letter-slot')).allTextContents()).join('');

/**
 * Turns a colour from the theme into the form that getComputedStyle returns. For '#ff8000', the
 * slices at 1, 3 and 5 are 'ff', '80' and '00', which gives 'rgb(255, 128, 0)'. It needs all six
 * digits; a short form such as '#fff' would not work.
 */
const rgb = (hex: string) =>
  `rgb(${[1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16)).join(', ')})`;

/**
 * Notes each text and colour that the gap in the sentence shows, and whether the recording plays. The test
 * itself could miss some of them, because they last only a moment.
 */
const watchGap = (page: Page) =>
  page.getByText(/^She is very/).evaluate((sentence) => {
    // The same array is put on `window`, so the test can read it by name at the end. It lives in
    // the current document, so watchGap has to run after the lesson is open and would lose its
    // notes on a reload.
    const seen: string[] = [];
    Object.assign(window, { seen });
    // Notes each thing once, at its first appearance. The order of the list is therefore the order
    // in which things first happened.
    const note = (what: string) => seen.includes(what) || seen.push(what);

    // Attributes are observed as well as text, because a change of colour alone may leave the text
    // untouched. Only parts of exactly seven word characters count, which is the length of
    // 'musical'.
    new MutationObserver(() => {
      for (const part of sentence.children) {
        if (part.textContent?.match(/^\w{7}$/)) {
          note(`${part.textContent} ${getComputedStyle(part).color}`);
        }
      }
    }).observe(sentence, { subtree: true, childList: true, attributes: true, characterData: true });

    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      if (this.src.endsWith('.mp3')) note('recording');
      return play.call(this);
    };
  });

test('letters in a wrong order turn red, then the right word appears faintly before the next try', async ({
  page,
  lessons,
  baseURL,
}) => {
  // The pieces are listed in their right order. The test swaps 'u' and 'si', which makes
  // 'msiucal'.
  const musical = exercise('LEARN_LISTEN_ARRANGE_WORD', {
    word: 'musical',
    sentence: 'She is very _______.',
    answers: ['m', 'u', 'si', 'c', 'al'],
    audio: `${baseURL}/media/weekend.mp3`,
  });
  await lessons.openWords([[musical, NEXT]]);
  await setClock(page, 'real');
  await watchGap(page);

  for (const piece of ['m', 'si', 'u', 'c']) await button(page, piece).click();
  // Taken before the last wrong piece is pressed. The next click waits until 'm' can be pressed
  // again, so the difference covers the whole time in which the mistake and the right word are
  // shown.
  const wrongAt = Date.now();
  await button(page, 'al').click();
  await button(page, 'm').click();
  expect(Date.now() - wrongAt).toBeGreaterThanOrEqual(2300);
  for (const piece of ['u', 'si', 'c', 'al']) await button(page, piece).click();

  await standsAt(page, 2);
  const seen = await page.evaluate<string[]>('seen');
  // The recording is left out here because its place among the colours is not fixed.
  expect(seen.filter((what) => what !== 'recording')).toEqual([
    `msiucal ${rgb(CommonColors.red3)}`,
    `musical ${rgb(CommonColors.B_W)}`,
    `musical ${rgb(CommonColors.green)}`,
  ]);
  // With three colours and the recording, the list has four entries. Being among the last two
  // means that the recording first played after the faint word, shortly before or after the green
  // one.
  expect(seen.slice(-2)).toContain('recording');
});

test('the learner types on a computer keyboard, which does nothing while a window is open', async ({
  page,
  lessons,
  server,
}) => {
  // The word has a curly apostrophe, while the test types a straight one below. Both have to be
  // accepted as the same character.
  const data = { word: 'don’t know', question: 'Sorry, I __________ her.' };
  // Two forms of one step, to speak and to type. The switch changes between them, and together
  // they take up a single place in the lesson.
  const forms = [
    exercise('LEARN_GUESSING_SENTENCE_WORD_SPEAK_MODE', data),
    exercise('LEARN_GUESSING_SENTENCE_WORD', data),
  ];
  await server.answer('/translate', { body: { sentences: [{ trans: 'xin lỗi' }] } });
  await lessons.openWords([[forms, NEXT]]);

  await setClock(page, 'real');
  await page.getByText('Sorry,').click();
  await expect(page.getByTestId('translation')).toHaveText('xin lỗi');
  await setClock(page, 'fast');

  await page.getByRole('switch', { name: 'Chế độ bấm' }).click();
  await page.keyboard.type('dox');
  await page.keyboard.press('Backspace');
  await button(page, 'Dừng học').click();
  await expect(button(page, 'Học tiếp')).toBeVisible();
  // These letters must be dropped, since the window for stopping the lesson is open. If they
  // reached the slots, the line below would not be 'don_______'.
  await page.keyboard.type('zz');
  await button(page, 'Học tiếp').click();
  await button(page, 'n').click();
  // 'dox' loses its last letter to Backspace, and the tapped 'n' makes it 'don'. Seven empty slots
  // remain for the apostrophe, the space and five letters.
  await expect.poll(() => line(page)).toBe('don_______');

  await page.keyboard.type("'t know");
  // The second click must not carry over into the next step: the lesson has to stand at 2
  // afterwards.
  await button(page, 'Tiếp tục').dblclick();
  await standsAt(page, 2);
});

test('the learner names a picture by voice after a wrong try by typing', async ({
  page,
  lessons,
  server,
}) => {
  const data = { word: 'tea' };
  const forms = [
    exercise('LEARN_GUESSING_IMAGE_WORD_SPEAK_MODE', data),
    exercise('LEARN_GUESSING_IMAGE_WORD', data),
  ];
  await server.answerCheck({ success: true, total_score: 0.6 });
  await lessons.openWords([[forms, NEXT]], { isTyping: true });

  // 'tee' fills all three slots and is wrong. The step must still accept an answer by voice after
  // that.
  for (const key of 'tee') await button(page, key).click();
  await page.getByRole('switch', { name: 'Chế độ bấm' }).click();
  await setClock(page, 'real');
  // The recording stops by itself.
  await button(page, 'Ghi âm').click();
  // The recording runs in real time, hence the longer timeout. The accepted voice answer fills the
  // same slots that typing would.
  await expect.poll(() => line(page), { timeout: 15_000 }).toBe('tea');
  await setClock(page, 'fast');
  await standsAt(page, 2);
});

test.describe('on a short phone', () => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('the learner sees the letters that they type into a long sentence, and its meaning', async ({
    page,
    lessons,
  }) => {
    const data = {
      word: 'tea',
      question:
        'When you come home from a long day at work, and it has been raining for hours, you may want a nice hot cup of _',
      sentence_vi:
        'Khi bạn về nhà sau một ngày làm việc dài, trời thì mưa suốt mấy tiếng, có thể bạn sẽ muốn một tách trà nóng thật ngon.',
    };
    const forms = [
      exercise('LEARN_GUESSING_SENTENCE_WORD_SPEAK_MODE', data),
      exercise('LEARN_GUESSING_SENTENCE_WORD', data),
    ];
    await lessons.openWords([[forms, NEXT]], { isTyping: true });
    await page.keyboard.type('t');
    await expect(inSight(page.getByTestId('letter-slot')).first()).toBeInViewport({ ratio: 0.95 });

    await page.keyboard.type('oo');
    // Waits until the wrong 'too' is cleared. Letters typed while it is still shown could be lost,
    // and the second mistake would not be complete.
    await expect.poll(() => line(page)).not.toContain('too');
    await page.keyboard.type('zzz');
    // After the second wrong word, the meaning is shown and has to fit on the short screen too.
    await expect(page.getByText(data.sentence_vi)).toBeInViewport({ ratio: 0.95 });
  });
});
