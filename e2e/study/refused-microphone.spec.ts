import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button } from '../test';

test('what can only be said is passed by without a microphone', async ({ page, server, study }) => {
  const said = {
    sentence_en: 'Green tea',
    phrase: 'Green tea',
    word: 'tea',
    hide_sentence: '___',
    messages: ['Gọi trà', 'Cảm ơn'].map((tip) => ({ type: 'text', tip, true_answer: 'Tea.' })),
  };
  const types = ['LEARNING_CARD', 'SPEAKING_PHRASE', 'SPEAKING_WORD', 'GUESSING_IMAGE'];
  types.push('WEAK_CARD', 'LOOP_SENTENCE', 'REFLEX');
  await server.answerWith('/communicate/weak_card_detail', { phrase: 'green tea' });
  await study.open([...types.map((type) => step(type, said)), plainStep]);
  const pass = button(page, 'Bỏ qua');
  await expect(pass).toBeHidden();
  await button(page, 'Ghi âm').click();
  await button(page, 'Không').click();
  for (const [index] of types.entries()) {
    await pass.click();
    await expect.poll(study.saves).toHaveLength(index + 1);
  }
  await expect(nextQuestion(page)).toBeVisible();
  await expect(pass).toBeHidden();
});

test.describe('with a microphone', () => {
  test.use({ permissions: ['microphone'] });

  test('a step can be passed once its scoring has failed twice', async ({
    page,
    server,
    study,
  }) => {
    const speak = async () => {
      await button(page, 'Ghi âm').click();
      await expect(button(page, 'Dừng ghi âm')).toBeVisible();
      await expect(button(page, 'Ghi âm')).toBeEnabled();
    };
    await server.answer('/speech', { httpStatus: 500, body: { status: 500 }, times: 2 });
    await study.open([step('SPEAKING_WORD', { word: 'tea' }), plainStep]);
    await speak();
    await expect(button(page, 'Bỏ qua')).toBeHidden();
    await speak();
    await expect(button(page, 'Bỏ qua')).toBeVisible();
    // Somebody listens again.
    await speak();
    await expect(button(page, 'Bỏ qua')).toBeHidden();
  });
});
