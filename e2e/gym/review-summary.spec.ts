import { button, expect, test } from '../test';

test.use({ pageClock: 'fast' });

test('the progress bar fills quickly once the summary has loaded, and the learner goes on to the exercises', async ({
  page,
  server,
}) => {
  await server.answer('/practice_structure/summary', {
    delay: 1000,
    body: {
      status: 200,
      data: {
        questions: [{ question_en: 'Thank you', question_vi: 'Cảm ơn', practice_after: 2 }],
        buttons: [{ type: 'EXERCISE_FLOW', button_text: 'Làm bài tập' }],
      },
    },
  });
  await page.goto('/NETWORK_LOGGER_SCREEN?widget=ReviewTalk');
  await button(page, 'Kết quả ôn tập').click();
  await expect(page.getByText('Đang tổng hợp kết quả ôn tập của bạn')).toBeVisible();
  await expect(button(page, /^Thank you/)).toContainText('2 ngày');

  await button(page, 'Làm bài tập').click();
  await expect
    .poll(async () => (await server.received('/practice_structure/exercise'))[0]?.query)
    .toMatchObject({ topic_id: '17' });
});
