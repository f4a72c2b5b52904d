import type { Page } from '@playwright/test';

import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button } from '../test';

test.use({ permissions: ['microphone'] });

const word = (score: number) => ({
  score,
  letters: [...'tea'].map((letter) => ({ letter, score, phones: [] })),
});

async function record(page: Page) {
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click();
}

test('a learner practises a word from a talk until it sounds good, and continues with the next step', async ({
  page,
  server,
  study,
}) => {
  const { href: video } = new URL('/media/good-morning.mp4', test.info().project.use.baseURL);
  await server.answerWith('/communicate/init_conversation', {
    content: { conversation_id: 55, conversation_messages: [{ conversation_text: 'Tea?' }] },
  });
  await server.answerWith('/communicate/conversation_response_speech', {
    content: {
      conversation_messages: [{ conversation_text: 'Bye!' }],
      progress: 100,
      suggest_improve_word: {
        practice_data: { word: 'tea', ipa: '/tiː/', meaning_vi: 'trà', video },
      },
    },
  });
  await study.open([step('MINI_PRODUCE'), plainStep, plainStep]);
  await record(page);

  const card = button(page, /^Cải thiện phát âm/);
  const task = page.getByText('ĐẠT 75 ĐIỂM PHÁT ÂM ĐỂ HỌC TIẾP');
  await card.click();
  await expect(task).toBeVisible();
  await button(page, 'Đóng').click();
  await expect(task).toBeHidden();
  await card.click();

  for (const [score, ring] of [
    [0.749, '74'],
    [0.8, '80'],
  ] as const) {
    await expect(button(page, 'Next')).toBeHidden();
    await server.answerCheck({ success: true, result: [word(score)] });
    await record(page);
    await expect(page.getByText(ring, { exact: true })).toBeVisible();
  }
  await button(page, 'Next').dblclick();
  await expect(nextQuestion(page)).toBeVisible();
  const steps = async () => (await study.saves()).map((save) => save.lesson_detail_id);
  await expect.poll(steps).toEqual([1, 1]);
});
