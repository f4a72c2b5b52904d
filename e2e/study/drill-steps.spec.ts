/*
 * Browser tests that play a short lesson as a learner would and then read what the app has saved.
 * The first dismisses a hint in two ways and shows that neither gesture touched the question under
 * it. The second answers six word drills in a row, each with its own kind of input. Both lessons
 * end with a plain step, so the sight of its question means that the drills before it are over;
 * only then are the saves polled.
 */
import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button, placeAtRest } from '../test';

const MEANING = step('LEARNING_MEANING', {
  sentence: 'I drink <b>tea</b>.',
  answers: [
    { text: 'trà', is_true_answer: true },
    { text: 'cơm', is_true_answer: false, description: 'Cơm là <r>rice</r>.' },
    { text: 'cá', is_true_answer: false, description: 'Cá là <r>fish</r>.' },
  ],
});

test('a hint closes after a tap beside it or a press on Back, and neither reaches the screen below', async ({
  page,
  study,
}) => {
  await study.open([MEANING, plainStep]);
  // Measured before the hint opens, because the later tap goes to bare coordinates and not to an
  // element.
  const right = await placeAtRest(button(page, 'trà'));
  const retry = button(page, 'Thử lại');

  await button(page, 'cơm').tap();
  await expect(page.getByText('Cơm là rice.')).toBeVisible();
  // A trial click presses nothing. It waits until the button is still and can be clicked, so the
  // tap comes after the hint has settled.
  await retry.click({ trial: true });
  // This is the middle of the right answer, so a tap that got through would answer the question.
  await page.touchscreen.tap(right.x + right.width / 2, right.y + right.height / 2);
  await expect(retry).toBeHidden();

  await button(page, 'cá').tap();
  await retry.click({ trial: true });
  await page.goBack();
  await expect(retry).toBeHidden();

  await button(page, 'trà').tap();
  await expect(nextQuestion(page)).toBeVisible();
  // Two wrong answers came before the right one, so the step is saved as not right at the first
  // try.
  await expect
    .poll(study.saves)
    .toMatchObject([{ lesson_detail_id: 1, is_correct_at_first_try: false }]);
});

test('the word drills follow one another, and each is saved once, without a verdict', async ({
  page,
  study,
}) => {
  const tea = { answer_en: 'tea', answer_vi: 'trà', is_true_answer: true };
  const answers = [tea, { answer_en: 'rice', answer_vi: 'cơm' }];
  await study.open([
    step('CODE_SWITCHING_WORD', { word: 'tea', sentence: 'Tôi uống tea.', answers }),
    step('LISTEN_ARRANGE_WORD', { word: 'tea', sentence_en: 'Hot ___.', answers: ['t', 'ea'] }),
    step('GUESSING_SENTENCE_WORD', { word: 'tea', hide_sentence: 'Some ___, please.' }),
    step('LISTEN_VIDEO_WORD', { word: 'tea', hide_sentence: 'I drink ___.', answers }),
    step('DRAG_DROP_WORD', { word: 'hot', hide_sentence: '_ tea _', sentence_en: 'Hot tea' }),
    step('LISTEN_AND_CHOOSE_ANSWER_WORD', {
      audio: '/no-such-sound.mp3',
      answers: [{ answer: 'A cup of tea', is_true_answer: true }, { answer: 'A bowl of rice' }],
    }),
    plainStep,
  ]);

  // The first name answers the first drill, and the other two build the word in the second.
  for (const name of ['trà', 't', 'ea']) await button(page, name).click();
  await expect(button(page, 'Dấu cách')).toBeVisible();
  for (const key of 'tea') await button(page, key).tap();
  await button(page, 'tea').click();

  await expect(button(page, 'Chỗ trống 1')).toBeVisible();
  // Raw mouse moves wait for nothing, so both ends of the drag are measured once they are at rest.
  const card = await placeAtRest(page.getByLabel('Từ cần đặt vào câu: hot'));
  const place = await placeAtRest(button(page, 'Chỗ trống 1'));
  await page.mouse.move(card.x + card.width / 2, card.y + card.height / 2);
  await page.mouse.down();
  // Four steps give the page several move events, as in a real drag, and not one jump.
  await page.mouse.move(place.x + place.width / 2, place.y + place.height / 2, { steps: 4 });
  await page.mouse.up();
  await button(page, 'Tiếp tục').click();

  await button(page, 'A cup of tea').click();
  await expect(nextQuestion(page)).toBeVisible();
  // The exact list fails on a missing save, a second save or a wrong order. The plain step is
  // still unanswered, so it has no entry.
  await expect
    .poll(async () =>
      (await study.saves()).map((save) => [save.lesson_detail_id, save.is_correct_at_first_try]),
    )
    .toEqual([1, 2, 3, 4, 5, 6].map((id) => [id, undefined]));
});
