import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button } from '../test';

const asked = {
  type: 'text',
  owner: 'user',
  tip: 'Gọi trà',
  content_en: 'Tea.',
  true_answer: '___',
};

// No microphone is allowed here.
for (const [type, data] of [
  ['WEAK_CARD', {}],
  ['LOOP_SENTENCE', { sentence_en: 'Green tea' }],
  ['REFLEX', { messages: [asked, { ...asked, tip: 'Cảm ơn' }] }],
] as const) {
  test(`whoever can't be heard may pass ${type}`, async ({ page, server, study }) => {
    await server.answerWith('/communicate/weak_card_detail', { phrase: 'green tea' });
    await study.open([step(type, data), plainStep]);
    const goOn = button(page, 'Tiếp tục');
    await expect(goOn).toBeHidden();
    await button(page, 'Ghi âm').click();
    await button(page, 'Không').click();
    await goOn.click();
    await expect(nextQuestion(page)).toBeVisible();
  });
}
