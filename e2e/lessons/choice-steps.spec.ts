import type { Locator, Page } from '@playwright/test';

import { setClock } from '../fast-clock';
import { exercise, expect, inSight, standsAt, test } from '../lessons';
import { button, placeAtRest } from '../test';

async function middleOf(control: Locator) {
  const { x, y, width, height } = await placeAtRest(control);
  return { x: x + width / 2, y: y + height / 2 };
}

const PHRASES = {
  word: 'say that again',
  word_id: 12,
  word_en1: 'say that again',
  word_vi1: 'nói lại',
  word_en2: 'How much does this one cost, please?',
  word_vi2: 'Cái này giá bao nhiêu tiền vậy bạn?',
  word_en3: 'see you',
  word_vi3: 'hẹn gặp lại',
  word_en4: 'thank you',
  word_vi4: 'cảm ơn',
};

const PLACING = exercise('LEARN_DRAG_DROP_WORD', {
  word: 'occasionally',
  question: 'On Sundays _, my older brother _ visits our grandparents _.',
  answer: 'On Sundays, my older brother occasionally visits our grandparents.',
  structure: 'Chủ ngữ + Trạng từ chỉ tần suất + Động từ + Tân ngữ',
  right_answer_highlight: 'On Sundays, _my older brother| occasionally| visits| our grandparents_.',
  wrong_answer_highlight: 'On Sundays, my older brother _visits our grandparents occasionally_.',
  sentence_vi: 'Chủ nhật, anh tôi thỉnh thoảng về thăm ông bà.',
});

const wordCard = (page: Page) => page.getByLabel('Từ cần đặt vào câu: occasionally');

test('the learner picks an answer: no card moves, and pressing two cards at once saves one result', async ({
  page,
  lessons,
  server,
}) => {
  await lessons.openWords([
    [
      exercise('LEARN_SENTENCE_CODE_SWITCHING_WORD', {
        ...PHRASES,
        sentence: 'Bạn say that again được không?',
      }),
      exercise('PRACTICE_WORD', { ...PHRASES, sentence: 'Please ______________.' }),
    ],
  ]);
  const right = button(page, 'nói lại');
  const place = await placeAtRest(right);
  await setClock(page, 'real');
  await button(page, PHRASES.word_vi2).click();
  await expect(inSight(page.getByText(PHRASES.word_en2))).toBeVisible();
  expect(await right.boundingBox()).toEqual(place);
  await setClock(page, 'fast');
  await right.click();
  await standsAt(page, 2);

  const cards = await Promise.all(
    [PHRASES.word, 'see you'].map((name) => button(page, name).elementHandle()),
  );
  await page.evaluate((both) => both.forEach((card) => (card as HTMLElement).click()), cards);
  await expect
    .poll(() => server.received('/learnfeed/level/save-practice-deepl'))
    .toMatchObject([{ body: { word_id: 12, is_correct_answer: true } }]);
});

test('the learner drags a word by mouse, and only a drop on a gap counts', async ({
  page,
  lessons,
}) => {
  await lessons.openWords([[PLACING]]);
  const card = await middleOf(wordCard(page));
  const last = button(page, 'Chỗ trống 3');
  const place = await middleOf(last);

  await page.mouse.move(card.x, card.y);
  await page.mouse.down();
  await page.mouse.move(place.x, place.y, { steps: 4 });
  await expect.poll(async () => (await last.boundingBox())?.width).toBeGreaterThan(140);
  await page.mouse.move(card.x, card.y - 100, { steps: 4 });
  await expect.poll(async () => (await last.boundingBox())?.width).toBe(48);
  await page.mouse.up();
  await expect(last).toBeEnabled();

  await page.mouse.move(card.x, card.y);
  await page.mouse.down();
  const right = await middleOf(button(page, 'Chỗ trống 2'));
  await page.mouse.move(right.x, right.y, { steps: 2 });
  await page.mouse.up();
  await expect(page.getByText('Trạng từ chỉ tần suất')).toBeVisible();
});

test('the learner drags a word by touch on a small phone, and no labels of the result overlap', async ({
  page,
  lessons,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await lessons.openWords([[PLACING]]);
  const from = await middleOf(wordCard(page));
  const to = await middleOf(button(page, 'Chỗ trống 2'));
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', share: number) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share }],
    });
  await touch('touchStart', 0);
  for (const share of [0.1, 0.5, 0.9, 1]) await touch('touchMove', share);
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });

  const signs = page.getByText('+', { exact: true });
  await expect(signs).toHaveCount(3);
  const labels = page.getByText(/^(Chủ ngữ|Trạng từ chỉ tần suất|Động từ|Tân ngữ)$/);
  const words = page.getByText(/^(Sundays,|my older brother|visits|our grandparents)$/);
  await placeAtRest(labels.last());
  const boxes = await labels
    .or(signs)
    .or(words)
    .evaluateAll((all) => all.map((one) => one.getBoundingClientRect().toJSON() as DOMRect));
  const overlap = (a: DOMRect, b: DOMRect) =>
    Math.min(a.right, b.right) - Math.max(a.left, b.left) > 1 &&
    Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top) > 1;
  expect(boxes).toHaveLength(11);
  expect(boxes.filter(({ left, right }) => left < 0 || right > 360)).toEqual([]);
  expect(boxes.filter((a) => boxes.some((b) => a !== b && overlap(a, b)))).toEqual([]);
});

test('on a short phone, the picture shrinks so that the translation is visible', async ({
  page,
  lessons,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  const sentence_vi =
    'Bạn có thể vui lòng nói lại điều đó một lần nữa, chậm hơn một chút, để tôi kịp ghi vào sổ được không ạ?';
  const sentence = 'Could you please ___, a little more slowly, so that I can write it down?';
  const data = { ...PHRASES, description: 'Chọn cụm từ', sentence, sentence_vi };
  await lessons.openWords([[exercise('LEARN_LISTEN_VIDEO_WORD', data)]]);
  await expect(page.getByText(sentence_vi)).toBeInViewport({ ratio: 0.95 });
});
