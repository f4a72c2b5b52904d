/*
 * Runs the drills of the structure lessons on a small phone: choosing a picture, choosing a
 * sentence, arranging words, and picking several right sentences. Apart from the answers
 * themselves, the tests measure where things stand on the screen, so boxes are taken with
 * placeAtRest. A second step follows each drill, and reaching place 2 shows that the drill ended
 * exactly once.
 */
import type { Locator, Page } from '@playwright/test';

import type { StructStep } from '../../src/features/lessons/structure-lessons/step';
import { setClock } from '../fast-clock';
import { expect, standsAt, test } from '../lessons';
import { placeAtRest } from '../test';

const LEARNED = '/learnfeed/level/save-learning-deepl';
const LONG = 'She is drinking tea because it has been raining all through the long afternoon';

const picture = (name: string) => `/media/pictures/topic-${name}.png`;

/**
 * The words are given in their right order, so the expected sentence can be read from `answers`.
 */
const arranging = (answers: string[]): StructStep => ({
  type: 'LEARN_ARRANGE_STRUCTURE_1',
  data: { description: 'Sắp xếp thành câu', sentence_vi: 'Làm ơn bỏ nó đi', answers },
});

/** The step that comes after the drill under test, to show that the drill has ended. */
const NEXT_STEP = arranging(['The', 'end']);

/**
 * The name of a button grows with its state, for example by ': đúng', so the text may be followed
 * by a comma, a colon or nothing. This also keeps 'it' from matching a longer word that starts
 * with it. The text goes into the pattern as it is, so it must not contain characters with a
 * special meaning there.
 */
const button = (page: Page, text: string) =>
  page.getByRole('button', { name: new RegExp(`^${text}(,|:|$)`) });

/** Presses all the buttons before the page can render again. */
async function pressTogether(page: Page, ...buttons: Locator[]) {
  // The elements are looked up first, so that all the clicks can be made in a single call. These
  // clicks skip Playwright's own checks and reach a button even while it is covered.
  const elements = await Promise.all(buttons.map((each) => each.elementHandle()));
  await page.evaluate((all) => all.forEach((each) => (each as HTMLElement).click()), elements);
}

// This is a small phone. What fits here also fits on larger ones.
test.use({ viewport: { width: 360, height: 640 } });

test('after three wrong pictures, the right one is revealed and the lesson continues', async ({
  page,
  lessons,
}) => {
  const data = {
    question: 'She is drinking coffee',
    question_audio: '/media/nowhere.mp3',
    answers: ['cafe', 'bank', 'beach', 'taxi'].map(picture),
    true_answer: picture('cafe'),
  };
  await lessons.openStructures([[{ type: 'LEARN_CHOOSE_IMAGE_STRUCTURE', data }, NEXT_STEP]]);
  // The pictures have no text to go by, so a card is found by the end of its image's address.
  const card = (name: string) =>
    page.getByRole('button').filter({ has: page.locator(`img[src$="${picture(name)}"]`) });

  await placeAtRest(card('cafe'));
  for (const name of ['cafe', 'bank', 'beach', 'taxi']) {
    await expect(card(name)).toBeInViewport({ ratio: 1 });
  }
  await setClock(page, 'real');
  await card('bank').click();
  await card('beach').click();
  // The waiting starts together with the third wrong choice, because the right picture is marked
  // only for a moment before the lesson moves on.
  await Promise.all([
    card('cafe')
      .and(page.getByRole('button', { name: /^Hình \d: đúng$/ }))
      .waitFor(),
    card('taxi').click(),
  ]);
  await setClock(page, 'fast');
  await standsAt(page, 2);
});

test('long answers are fully visible, and the toast after a mistake neither moves nor covers them', async ({
  page,
  lessons,
}) => {
  const data = {
    word: 'Chủ ngữ và động từ to be + động từ thêm đuôi -ing',
    thumbnail: picture('cafe'),
    description: 'Chọn câu đúng',
    question: 'Cô ấy đang uống trà vì trời mưa cả buổi chiều',
    answers: [LONG, 'She drink', 'She drank', 'She are drinking'],
    true_answer: LONG,
  };
  await lessons.openStructures([[{ type: 'LEARN_CHOOSE_WORD_STRUCTURE', data }, NEXT_STEP]]);
  // Used before and after the mistakes, in the same order of answers, so the two lists can be
  // compared directly.
  const places = () => Promise.all(data.answers.map((text) => placeAtRest(button(page, text))));
  const before = await places();
  for (const text of [data.question, ...data.answers]) {
    await expect(page.getByText(text, { exact: true })).toBeInViewport({ ratio: 1 });
  }
  const question = (await page.getByText(data.question).boundingBox())!;

  await setClock(page, 'real');
  await button(page, 'She drink').click();
  await button(page, 'She drank').click();
  // The toast is recognised by a piece of `data.word`, the structure that it repeats to the
  // learner.
  const toast = (await page.getByRole('alert').filter({ hasText: 'đuôi -ing' }).boundingBox())!;
  // The toast has to fit between the lower edge of the question and the upper edge of the highest
  // answer.
  expect(toast.y).toBeGreaterThanOrEqual(question.y + question.height);
  expect(toast.y + toast.height).toBeLessThanOrEqual(Math.min(...before.map(({ y }) => y)));
  // Two mistakes are enough here for the right answer to be marked. The learner still has to press
  // it.
  await expect(button(page, LONG)).toHaveAccessibleName(/: đúng$/);
  expect(await places()).toEqual(before);

  await setClock(page, 'fast');
  // A right and a wrong answer in the same moment must count as one answer, and the lesson moves
  // on by a single step.
  await pressTogether(page, button(page, LONG), button(page, 'She are drinking'));
  await standsAt(page, 2);
});

test('the learner builds a sentence with taps, the remove key and a drag, even if it contains the word "remove"', async ({
  page,
  lessons,
}) => {
  await lessons.openStructures([[arranging(['Please', 'remove', 'it']), NEXT_STEP]]);
  await button(page, 'remove').click();
  // 'it' becomes the second word after 'remove'. The remove key then takes away the last word, and
  // the name of 'it' loses its number again.
  await button(page, 'it').click();
  await expect(button(page, 'it')).toHaveAccessibleName(/từ thứ 2/);
  await button(page, 'Xoá từ cuối').click();
  await expect(button(page, 'it')).toHaveAccessibleName('it');

  const to = await placeAtRest(button(page, 'remove'));
  await button(page, 'Please').hover();
  await page.mouse.down();
  // The drop point is 5 pixels inside the left edge of 'remove', so 'Please' lands in front of it
  // and becomes the first word. The move is made in steps, so that the page sees a drag and not a
  // single jump.
  await page.mouse.move(to.x + 5, to.y + to.height / 2, { steps: 5 });
  await page.mouse.up();
  await expect(button(page, 'Please')).toHaveAccessibleName(/từ thứ 1/);
  await button(page, 'it').click();
  await standsAt(page, 2);
});

test('each right sentence disappears once it is chosen, and after the last one, the structure is saved once', async ({
  page,
  lessons,
  server,
}) => {
  const right = [LONG, 'He is cooking', 'I am reading'];
  // One of the `true_answers` is not on the screen. The drill has to end when the three that can
  // be chosen are found.
  const data = {
    word_id: 31,
    question: 'Câu nào nói về việc đang diễn ra?',
    answers: [...right, 'We eats'],
    true_answers: [...right, 'This one is not among the answers'],
  };
  await server.answerWith(LEARNED, {});
  await lessons.openStructures([[{ type: 'LEARN_CHOOSE_MULTIPLE_STRUCTURE', data }, NEXT_STEP]]);
  await setClock(page, 'real');
  /** The top of the column and the gaps between its sentences, in pixels. */
  async function column(texts: string[]) {
    const places = await Promise.all(texts.map((text) => placeAtRest(button(page, text))));
    const [first, ...others] = places.sort((a, b) => a.y - b.y);
    // `others` starts at the second place, so the index `above` points to the sentence before it
    // in `places`. For tops at 100 and 160 and a height of 50, the gap is 160 - 100 - 50 = 10.
    const gaps = others.map(({ y }, above) => y - places[above]!.y - places[above]!.height);
    return [first!.y, ...gaps].map(Math.round);
  }
  // Takes the top and the first gap, measured while all four sentences are there.
  const [top, gap] = await column(data.answers);

  const question = await placeAtRest(page.getByText(data.question));
  // The hint may be gone soon, so the test starts to wait for it before the tap has finished.
  await Promise.all([
    page.getByText('Chọn tất cả đáp án đúng nhé').waitFor(),
    page.touchscreen.tap(question.x + question.width / 2, question.y + question.height / 2),
  ]);

  await setClock(page, 'fast');
  await button(page, LONG).click();
  await expect(button(page, LONG)).toHaveCount(0);
  // Three sentences are left, which makes one top and two gaps. They have to close up to the same
  // distances and start at the same height as before, and the poll gives them time to move.
  await expect.poll(() => column(data.answers.slice(1))).toEqual([top, gap, gap]);

  const [cooking, reading] = [button(page, 'He is cooking'), button(page, 'I am reading')];
  // Each sentence is pressed twice before the page can remove it. The second press must not count,
  // or the structure could be saved more than once.
  await pressTogether(page, cooking, cooking, reading, reading);
  await standsAt(page, 2);
  expect(await server.received(LEARNED)).toMatchObject([
    { body: { word_id: 31, turn_play: 7, type_learn: 'STRUCTURE' } },
  ]);
});
