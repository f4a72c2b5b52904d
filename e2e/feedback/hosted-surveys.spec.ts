/*
 * Answers surveys that are shown in a frame, once after a lesson and once on closing a film. Both
 * tests accept and answer the survey with answerSurvey, then check that the learner gets back to
 * where the survey interrupted them.
 */
import type { Page } from '@playwright/test';

import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button } from '../test';

/** Accepts the invitation to a survey, and answers it. The survey is a page of the local server. */
async function answerSurvey(page: Page) {
  await button(page, 'Làm ngay').click();
  // The form is a document of its own, so the page's locators don't reach into it. The thanks
  // below are looked for in the page around it.
  const form = page.frameLocator('iframe');
  await form.getByText('Vừa sức').click();
  await form.getByRole('button').click();
  await expect(page.getByText('sẽ tự động học tiếp sau')).toBeVisible();
}

test("the survey after a lesson is followed by the lesson's summary", async ({
  page,
  server,
  study,
  baseURL,
}) => {
  const survey_screen = { survey_url: `${baseURL}/survey`, description: 'Chỉ mất một phút thôi.' };
  await server.answerWith('/communicate/lesson_learn_summary', { username: 'Lan', survey_screen });
  await study.open([plainStep]);
  await nextQuestion(page).click();
  await expect(page.getByText('Chỉ mất một phút thôi.')).toBeVisible();
  await answerSurvey(page);
  // The second click must not carry the learner past the summary.
  await button(page, 'Tiếp tục').dblclick();
  await expect(page.getByText('Chúc mừng Lan')).toBeVisible();
});

test('closing a film opens a survey the first time, and continues the lesson the second time', async ({
  page,
  study,
  baseURL,
}) => {
  const flexible_onboard_popup_survey = { url_survey: `${baseURL}/survey` };
  await study.open([step('MKT_VIDEO', { flexible_onboard_popup_survey }), plainStep]);
  await button(page, 'Đóng video').click();
  await answerSurvey(page);
  // The frame must be gone before the film is closed again, or the next press could meet the
  // survey.
  await expect(page.locator('iframe')).toHaveCount(0);
  await button(page, 'Đóng video').click();
  await expect(nextQuestion(page)).toBeVisible();
});
