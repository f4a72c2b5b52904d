/*
 * Follows one learner from a conversation through a two-screen survey and back to the home screen.
 * The survey comes with the lesson's record, and the answers go to one address, so the bodies
 * received there show at the end what was saved and in which order. On the way the test makes
 * saving fail, clicks twice, and goes back to an answered screen.
 */
import type { SatisfactionSurvey } from '../../src/features/feedback/satisfaction-survey/records';
import { expect, plainStep, step, test } from '../study';
import { button, learnTab } from '../test';
import { watchToasts } from '../toasts';

const ANSWERS = '/communicate/content_feedback';

const survey: SatisfactionSurvey = {
  screens: [
    { screen_type: 'SATISFACTION_LEVEL', title: 'Bài học hôm nay thế nào?' },
    { screen_type: 'IMPROVEMENT_FEEDBACK', title: 'Mình có thể làm gì tốt hơn?' },
  ],
  summary_title: 'Cảm ơn bạn!',
  summary_description: 'Góp ý của bạn giúp bài học hay hơn.',
};

test('a talk leads to its survey, which saves every answer and ends at home', async ({
  page,
  server,
  study,
}) => {
  // Starts before the lesson, so that a toast which soon disappears is still in the list when it
  // is checked.
  const toasts = await watchToasts(page);
  const talk = step('CONVERSATION', { video_url: '/media/first-talk.mp4' });
  await server.answerWith('/communicate/video_produce_summary', {
    next_lesson: { lesson_id: 504 },
  });
  const record = { lesson_id: 503, feedback_data: survey };
  await study.open([talk, plainStep], { record });
  await button(page, 'Bỏ qua cuộc trò chuyện').click();
  await button(page, 'Học tiếp').click();

  await expect(button(page, 'Tiếp tục')).toBeDisabled();
  await page.getByRole('radio', { name: 'Bình thường' }).click();
  await server.answer(ANSWERS, { times: 2, httpStatus: 500, body: { message: 'Chưa lưu được' } });
  await button(page, 'Tiếp tục').click();
  await expect.poll(() => toasts).toContain('Chưa lưu được');
  await server.answerWith(ANSWERS, {});
  // The second click of the pair must not save the level again.
  await button(page, 'Tiếp tục').dblclick();

  const box = page.getByPlaceholder('Góp ý tại đây nhé');
  await box.fill('Thêm bài về du lịch');
  await page.goBack();
  await expect(page.getByRole('radio', { name: 'Bình thường' })).toBeChecked();
  await button(page, 'Tiếp tục').click();
  await expect(box).toHaveValue('Thêm bài về du lịch');
  await box.fill('');
  await button(page, 'Tiếp tục').click();

  await expect(page.getByText('Cảm ơn bạn!')).toBeVisible();
  await button(page, 'Hoàn thành').dblclick();
  await expect(learnTab(page)).toBeVisible();

  const level = { screen_type: 'SATISFACTION_LEVEL', communicate_lesson_id: 503, level: 4 };
  const comment = { screen_type: 'IMPROVEMENT_FEEDBACK', communicate_lesson_id: 503, feedback: '' };
  const bodies = (await server.received(ANSWERS)).map(({ body }) => body);
  // The level arrives four times: two failed requests for the first click, one for the double
  // click, and one after going back.
  expect(bodies).toMatchObject([level, level, level, level, comment]);
});
