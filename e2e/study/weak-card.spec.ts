import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button } from '../test';

test.use({ permissions: ['microphone'] });

const CARD = '/communicate/weak_card_detail';
const TAKES = '/communicate/save_learning_card_result';
/** Enough time for a take, its upload and its score on a busy machine. */
const SCORED = { timeout: 15_000 };

const letters = (text: string, score: number) =>
  [...text].map((letter) => ({ letter, score, phones: [] }));

test('a learner repeats a weak phrase until it is right', async ({
  page,
  server,
  study,
  baseURL,
}) => {
  await server.answerWith(TAKES, {});
  await server.answer(CARD, { httpStatus: 500, body: {} });
  await study.open([step('WEAK_CARD'), plainStep]);
  await expect(button(page, 'Tiếp tục')).toBeVisible(SCORED);
  await server.answerWith(CARD, {
    phrase: 'green tea',
    meaning_vi: 'trà xanh',
    audio: `${baseURL}/media/voices/hello.mp3`,
  });
  await button(page, /thử lại/i).click();
  await expect(page.getByText('trà xanh')).toBeVisible();
  const goOn = button(page, 'Tiếp tục');
  const slow = button(page, 'Nghe chậm');

  for (const [total_score, verdict, color] of [
    [0.2, 'Có vẻ chưa đúng', 'rgb(216, 50, 50)'],
    [undefined, undefined, undefined],
    [0.2, 'Thử lại nữa nhé', 'rgb(216, 50, 50)'],
    [0.74, 'Gần đúng rồi', 'rgb(255, 184, 1)'],
    [0.75, 'Đúng rồi bạn ơi!', 'rgb(24, 177, 104)'],
  ] as const) {
    await expect(goOn).toBeHidden();
    const words = [{ score: 1, letters: letters('green', total_score ?? 0) }];
    const result = total_score === undefined ? undefined : { total_score, text: '', words };
    await server.answerTurn({ messages: result ? [{ result }] : [] });
    const before = (await server.turns()).length;
    await button(page, 'Ghi âm').click();
    await expect(slow).toBeDisabled();
    const heard = async () => (await server.turns())[before]?.chunks ?? 0;
    await expect.poll(heard, SCORED).toBeGreaterThan(5);
    await button(page, 'Dừng ghi âm').click();
    if (verdict) await page.getByText(verdict).waitFor(SCORED);
    if (color)
      await expect(page.getByText('Green', { exact: true }).last()).toHaveCSS('color', color);
    await expect(slow).toBeEnabled(SCORED);
  }

  await goOn.dblclick();
  await expect(nextQuestion(page)).toBeVisible();
  await expect.poll(study.saves).toHaveLength(1);
  expect(await server.received(TAKES)).toHaveLength(4);
});
